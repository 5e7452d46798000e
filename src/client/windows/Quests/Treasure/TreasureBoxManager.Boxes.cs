/*
 * Keeps the nodes of one popped box together with its clock. TreasureBoxManager calls Proceed once
 * a frame; this runs each DelayAction whose time has come and reports when the life of the box is
 * over. The manager then calls Destroy, which removes the nodes.
 */
namespace gameMainParts;

public sealed partial class TreasureBoxManager
{
    /// <summary>A box that is alive.</summary>
    private sealed class TreasureBoxDataSet
    {
        private readonly List<DelayAction> m_delayActionList;
        private Node? m_chara, m_effect, m_effect2;
        private float m_timer;
        private int m_proccounter;

        /// <param name="actions">Their nodes are hidden until they run.</param>
        public TreasureBoxDataSet(Node? box, Node? items, Node? particles, List<DelayAction> actions)
        {
            (m_chara, m_effect, m_effect2, m_delayActionList) = (box, items, particles, actions);
            actions.ForEach(static action => ZQUITools.SetObjActive(action.m_gameObject, false));
        }

        /// <returns>False when its time is over.</returns>
        public bool Proceed(float seconds)
        {
            m_timer += m_proccounter > 0 ? seconds : 0; // the frame that made it was long
            if (m_timer > TIME_POP_DURATION)
            {
                return false;
            }
            // Runs backwards so that RemoveAt skips no entry. Each action runs once; one with a
            // delay of 2 runs in the first frame in which the clock is past 2.
            for (int i = m_delayActionList.Count - 1; i >= 0; i--)
            {
                if (m_delayActionList[i].m_delay < m_timer)
                {
                    m_delayActionList[i].Run();
                    m_delayActionList.RemoveAt(i);
                }
            }
            m_proccounter++;
            return true;
        }

        public void Destroy()
        {
            // Things in flight are copies beside the items node, not below it, so the control has
            // to remove them before that node goes.
            m_effect?.Get<TreasureItemControl>()?.Destroy();
            Scene.Destroy(m_chara);
            Scene.Destroy(m_effect);
            Scene.Destroy(m_effect2);
            m_chara = m_effect = m_effect2 = null;
        }
    }

    /// <summary>Shows a node after some seconds, and sets it going.</summary>
    private sealed record DelayAction(float m_delay, Node? m_gameObject, Action<Node> m_action)
    {
        public void Run()
        {
            // The node may be missing if its template was not loaded, and the action is then
            // dropped.
            if (m_gameObject.Live())
            {
                m_gameObject.Active = true;
                m_action(m_gameObject);
            }
        }
    }
}
