namespace gameMainParts;

public sealed partial class AttackKeepAndEffect
{
    /// <summary>The pool of effect records. It never refuses: when it is full, an effect makes way.</summary>
    public sealed class Effect3DList(int max)
    {
        /// <summary>In use, in the order in which they were taken.</summary>
        public readonly List<Effect3D> m_dispList = [];

        private readonly List<Effect3D> m_freeList = [];
        private int m_max = max;

        public int listMax => m_max;

        public int dispCount => m_dispList.Count;

        public void resize(int max)
        {
            m_max = max;
            Drop(m_dispList, Math.Max(m_dispList.Count - max, 0));
            if (m_dispList.Count + m_freeList.Count > max)
            {
                Drop(m_freeList, m_freeList.Count);
            }
        }

        public void destroy()
        {
            Drop(m_dispList, m_dispList.Count);
            Drop(m_freeList, m_freeList.Count);
        }

        /// <returns>A record that may still hold the model of its last effect; null only for a limit of 0.</returns>
        public Effect3D? alloc(int limitNum)
        {
            Effect3D? effect;
            if (m_freeList.Count > 0)
            {
                effect = m_freeList[0];
                m_freeList.RemoveAt(0);
            }
            else if (m_dispList.Count < limitNum)
            {
                effect = new();
            }
            else if ((effect = m_dispList.MinBy(static used => used.m_startTime)) is not null)
            {
                m_dispList.Remove(effect);
                effect.m_disp = false;
                effect.setActiveModel(false);
            }
            else
            {
                return null;
            }
            m_dispList.Add(effect);
            return effect;
        }

        public void free(Effect3D effect)
        {
            m_dispList.Remove(effect);
            if (m_dispList.Count + m_freeList.Count >= m_max)
            {
                effect.clear(detachModel: false);
            }
            else
            {
                m_freeList.Add(effect);
            }
        }

        private static void Drop(List<Effect3D> list, int first)
        {
            for (int i = 0; i < first; i++)
            {
                list[i].clear(detachModel: false);
            }
            list.RemoveRange(0, first);
        }
    }
}
