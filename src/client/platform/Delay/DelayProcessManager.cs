namespace gameMainParts;

/// <summary>Calls back after some seconds, while the player is in the world.</summary>
public sealed class DelayProcessManager : IModeGameMainObserver
{
    private readonly List<DelayData> m_delayDataContainer = [];

    /// <param name="delay">Seconds.</param>
    public void add(object? obj, float delay, IDelayProcessObserver observer, int id) => m_delayDataContainer.Add(new(obj, delay, observer, id));

    public void cleanup() => m_delayDataContainer.Clear();

    /// <summary>What a callback adds is looked at in the same frame.</summary>
    public void proceed(float flameTime)
    {
        for (int i = 0; i < m_delayDataContainer.Count;)
        {
            DelayData entry = m_delayDataContainer[i];
            if (flameTime < entry.m_delay)
            {
                entry.m_delay -= flameTime;
                i++;
                continue;
            }
            try
            {
                entry.m_obs.delayProceed(entry.m_obj, entry.m_id);
            }
            finally
            {
                m_delayDataContainer.Remove(entry); // by itself: the callback may have emptied the list
            }
        }
    }

    public void exit()
    {
    }

    public void keyEventProceed(MultiKeyInput mkeyInp, int mCtrl)
    {
    }

    public void draw(Graphics g, int drawType, int dcFlags)
    {
    }

    private sealed class DelayData(object? obj, float delay, IDelayProcessObserver obs, int id)
    {
        public readonly object? m_obj = obj;
        public readonly IDelayProcessObserver m_obs = obs;
        public readonly int m_id = id;

        /// <summary>Seconds left.</summary>
        public float m_delay = delay;
    }
}
