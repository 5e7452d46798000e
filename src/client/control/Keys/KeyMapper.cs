namespace orv;

/// <summary>The state of every logical key. Events feed it, each frame steps it, key handlers ask it. Main thread.</summary>
/// <remarks>Reads that consume are answered to the first reader only.</remarks>
public sealed class KeyMapper
{
    // Milliseconds between two presses that make a double click.
    private const int DBL_CLK_ELAPSED_TIME = 20;
    private const int DBL_CLK_TIME = 500;

    /// <summary>Pictures and sticks have no state.</summary>
    private static readonly string[] s_stateless = ["None", "DISP_", "PAD_LSTICK_", "PAD_RSTICK_"];

    private readonly Dictionary<DisplayKeyCode, BtnStateData> m_btnStateDatas = [];
    private readonly List<DisplayKeyCode> m_onKeyMap = [];
    private readonly List<DisplayKeyCode> m_offKeyMap = [];
    private DisplayKeyCode m_lastPushBtnId = DisplayKeyCode.None;
    private long m_lastPushTime;

    public KeyMapper()
    {
        foreach (DisplayKeyCode id in Enum.GetValues<DisplayKeyCode>())
        {
            string name = id.ToString();
            if (!s_stateless.Any(name.StartsWith))
            {
                m_btnStateDatas[id] = new(name);
            }
        }
    }

    /// <returns>False for a key without a state.</returns>
    public bool onPress(DisplayKeyCode id, long time)
    {
        if (!m_btnStateDatas.TryGetValue(id, out BtnStateData? key))
        {
            return false;
        }
        key.Press(time);
        if (!isAnyKeyId(id))
        {
            if (id == m_lastPushBtnId && time - m_lastPushTime is >= DBL_CLK_ELAPSED_TIME and < DBL_CLK_TIME && key.m_onEdge)
            {
                key.m_dblClk = key.m_oneDblClk = true;
            }
            (m_lastPushBtnId, m_lastPushTime) = (id, time);
        }
        if (!m_onKeyMap.Contains(id))
        {
            m_onKeyMap.Add(id);
        }
        m_offKeyMap.Remove(id);
        return true;
    }

    /// <returns>False for a key without a state.</returns>
    public bool onRelease(DisplayKeyCode id, long time)
    {
        if (!m_btnStateDatas.TryGetValue(id, out BtnStateData? key))
        {
            return false;
        }
        key.Release();
        m_onKeyMap.Remove(id);
        if (!m_offKeyMap.Contains(id))
        {
            m_offKeyMap.Add(id);
        }
        return true;
    }

    /// <summary>Long presses and repeats, every frame.</summary>
    public void proceed()
    {
        foreach (DisplayKeyCode id in m_onKeyMap)
        {
            m_btnStateDatas[id].proceed();
        }
    }

    /// <summary>The end of a frame: presses and releases are no longer new.</summary>
    public void postProceed()
    {
        foreach (DisplayKeyCode id in m_onKeyMap)
        {
            m_btnStateDatas[id].postProceed();
        }
        foreach (DisplayKeyCode id in m_offKeyMap)
        {
            m_btnStateDatas[id].postProceed();
        }
        m_offKeyMap.Clear();
    }

    public void clearState()
    {
        foreach (BtnStateData key in m_btnStateDatas.Values)
        {
            key.clear();
        }
        m_lastPushBtnId = DisplayKeyCode.None;
        m_onKeyMap.Clear();
        m_offKeyMap.Clear();
    }

    /// <summary>Held.</summary>
    public bool checkKey(DisplayKeyCode id) => Get(id) is { m_nowState: true };

    /// <summary>Went down in this frame.</summary>
    public bool edgeKey(DisplayKeyCode id) => Get(id) is { m_onEdge: true };

    /// <summary>Consumes a press. A hold that someone wants as a long press is none.</summary>
    public bool oneCheckKey(DisplayKeyCode id)
    {
        if (Get(id) is not { m_oneEdge: true } key)
        {
            return false;
        }
        key.m_oneEdge = false;
        if (key.m_longPushChecking)
        {
            return false;
        }
        key.m_oneOffEdge = false;
        return true;
    }

    public bool edgeDoubleClick(DisplayKeyCode id) => Get(id) is { m_dblClk: true };

    /// <summary>Consumes a double click.</summary>
    public bool checkDubbleClick(DisplayKeyCode id) => Get(id) is { } key && Take(ref key.m_oneDblClk);

    /// <summary>Consumes a tick: at once, after half a second, then eight times a second.</summary>
    public bool repeatCheckKey(DisplayKeyCode id) => Get(id) is { } key && Take(ref key.m_repeatPushed);

    /// <summary>Held for half a second.</summary>
    public bool checkLongPressKey(DisplayKeyCode id) => Get(id)?.checkLongPressTime() ?? false;

    /// <summary>Consumes a long press.</summary>
    public bool oneCheckLongPressKey(DisplayKeyCode id)
    {
        if (Get(id) is not { } key)
        {
            return false;
        }
        key.m_longPushChecking = true;
        return Take(ref key.m_longPushed);
    }

    /// <summary>Went up in this frame, and was no long press.</summary>
    [Spare]
    public bool checkOffKey(DisplayKeyCode id) => Get(id) is { m_offEdge: true };

    /// <summary>Consumes a release.</summary>
    public bool oneCheckOffKey(DisplayKeyCode id)
    {
        if (Get(id) is not { } key || !Take(ref key.m_oneOffEdge))
        {
            return false;
        }
        key.m_oneEdge = false;
        return true;
    }

    /// <returns>None for an unknown name.</returns>
    [Spare]
    public DisplayKeyCode GetDisplayKeyCode(string name) =>
        Enum.TryParse(name, out DisplayKeyCode id) && Get(id)?.m_idName == name ? id : DisplayKeyCode.None;

    public static bool isAnyKeyId(DisplayKeyCode id) => id is DisplayKeyCode.PAD_ANY or DisplayKeyCode.KEY_KB_ANY;

    private BtnStateData? Get(DisplayKeyCode id) => m_btnStateDatas.GetValueOrDefault(id);

    private static bool Take(ref bool flag)
    {
        bool was = flag;
        flag = false;
        return was;
    }

    /// <summary>One key.</summary>
    private sealed class BtnStateData(string idName)
    {
        // Milliseconds.
        private const int LONG_PUSH_TIME = 500;
        private const int REPEAT_PHASE1_TIME = 500;
        private const int REPEAT_PHASE2_TIME = 125;

        public readonly string m_idName = idName;
        public bool m_nowState;

        // New in this frame for everyone, and for the first reader.
        public bool m_onEdge, m_oneEdge, m_offEdge, m_oneOffEdge, m_dblClk, m_oneDblClk;

        /// <summary>Someone has asked whether this hold is a long press.</summary>
        public bool m_longPushChecking;
        public bool m_longPushed;
        public bool m_repeatPushed;

        // When the hold began and when its next events are due; 0 for never.
        private long m_startTime, m_longTime, m_repeatTime;

        /// <summary>A key that is held already does not change.</summary>
        public void Press(long time)
        {
            if (!m_nowState)
            {
                m_offEdge = m_oneOffEdge = m_longPushChecking = m_longPushed = false;
                m_nowState = m_onEdge = m_oneEdge = m_repeatPushed = true;
                (m_startTime, m_longTime, m_repeatTime) = (time, time + LONG_PUSH_TIME, time + REPEAT_PHASE1_TIME);
            }
        }

        public void Release()
        {
            if (m_nowState)
            {
                bool isTap = !m_longPushed;
                clear();
                m_offEdge = m_oneOffEdge = isTap;
            }
        }

        public void proceed()
        {
            long now = JavaSystem.currentTimeMillisStatic();
            if (m_longTime != 0 && now >= m_longTime)
            {
                (m_longPushed, m_longTime) = (true, 0);
            }
            if (m_repeatTime != 0 && now >= m_repeatTime)
            {
                (m_repeatPushed, m_repeatTime) = (true, now + REPEAT_PHASE2_TIME);
            }
        }

        public void postProceed() => m_onEdge = m_oneEdge = m_offEdge = m_oneOffEdge = m_dblClk = m_oneDblClk = false;

        public bool checkLongPressTime()
        {
            m_longPushChecking = true;
            return m_startTime != 0 && JavaSystem.currentTimeMillisStatic() - m_startTime >= LONG_PUSH_TIME;
        }

        public void clear()
        {
            m_nowState = m_longPushChecking = m_longPushed = m_repeatPushed = false;
            postProceed();
            m_startTime = m_longTime = m_repeatTime = 0;
        }
    }
}
