namespace drawLib;

/// <summary>The guidance that waits for its turn.</summary>
public sealed partial class MenuNavi
{
    private readonly List<MenuNaviAction> m_actionQueue = [];

    /// <summary>Equal orders keep their arrival order, and an active head is never overtaken.</summary>
    public MenuNaviAction addAction(MenuNaviAction action, int order = RunOrder.Normal)
    {
        action.order = order;
        int later = m_actionQueue.FindIndex(queued => !queued.active && queued.order > order);
        m_actionQueue.Insert(later < 0 ? getActionQueueCount() : later, action);
        return action;
    }

    public bool containsAction(string t)
    {
        foreach (MenuNaviAction action in m_actionQueue)
        {
            if (action.tag == t)
            {
                return true;
            }
        }
        return false;
    }

    public bool containsAction(Mode mode) => containsAction(TagOf(mode));

    /// <returns>False when there is none, or the first one has begun.</returns>
    public bool delAction(Mode mode) =>
        m_actionQueue.Find(action => action.tag == TagOf(mode)) is { active: false } waiting && m_actionQueue.Remove(waiting);

    public int getActionQueueCount() => m_actionQueue.Count;

    /// <returns>That of the head; 0 for an empty queue.</returns>
    public int getRunOrder() => getActionQueueCount() > 0 ? m_actionQueue[0].order : 0;

    private static string TagOf(Mode mode) => Enum.GetName(mode)!;

    /// <summary>Queues it unless one with this tag waits or runs.</summary>
    private void AddOnce(string tag, MenuNaviAction action, int order = RunOrder.Normal)
    {
        if (!containsAction(tag))
        {
            action.tag = tag;
            addAction(action, order);
        }
    }

    /// <summary>Lower runs earlier.</summary>
    public static class RunOrder
    {
        public const int Always = 2, Earlier = 5, Normal = 10, Later = 20, MoreLater = 30;
    }

    /// <summary>One guidance in the queue.</summary>
    /// <param name="delay">Seconds; they pass only while it could start.</param>
    /// <param name="onStart">Opens what it shows, installs its steps, and returns its mode.</param>
    public sealed class MenuNaviAction(float delay, Func<Mode> onStart)
    {
        public Func<Mode> onStart = onStart;

        /// <summary>After a regular end; not when the character's fall breaks it off.</summary>
        public Action? onEnd;

        /// <summary>While it is false, this guidance and all behind it wait.</summary>
        public Func<bool>? isStart;

        /// <summary>It has met its start conditions once: nothing overtakes or removes it any more.</summary>
        public bool active;

        public int order;
        public float delayTime = delay;
        public string tag = "";
    }
}
