namespace yxMobile;

/// <summary>
/// Writes every message to the game server. While the connection takes nothing, a request is dropped and answers false; trying again is up
/// to the caller. Main thread.
/// </summary>
public sealed partial class SendMessage : PROTOCOL_ID
{
    private static readonly int ms_clientVersion = 0x20004;

    /// <summary>Counts the actions of the player.</summary>
    private int m_reqNo = 100000000;

    /// <summary>Milliseconds. One time for all messages of a frame.</summary>
    private long m_currentClientTime;

    /// <summary>The frame of that time.</summary>
    private long _timedFrame;

    /// <summary>What the server knows this client by.</summary>
    public static int CLIENT_VERSION => ms_clientVersion;

    public long currentClientTime
    {
        get
        {
            if (_timedFrame != FrameTime.Count)
            {
                setCurrentClientTime(); // a window's button sends before the game's own frame begins
            }
            return m_currentClientTime;
        }
    }

    private static GameMain Main => GameMain.getInstance();

    public void initialize()
    {
        m_positionNotifyCycle = m_cycleHeartBeatNotify = 0;
        Game.clearOneLoopMotion();
        m_observer.Clear();
        m_observerEx.Clear();
        m_changedAttackMode = false;
        setCurrentClientTime();
    }

    /// <summary>First in every frame.</summary>
    public void setCurrentClientTime() => (m_currentClientTime, _timedFrame) = (JavaSystem.currentTimeMillisStatic(), FrameTime.Count);

    /// <summary>The same in a frame that takes long.</summary>
    public void setSecondCurrentClientTime()
    {
        long now = JavaSystem.currentTimeMillisStatic();
        if (now > currentClientTime + 500)
        {
            m_currentClientTime = now;
        }
    }

    /// <param name="id">One of the CL_ ids.</param>
    private GameRequest Begin(int id)
    {
        if (!Connection.isWriteOk() || !Connection.writeBegin())
        {
            return default;
        }
        return new GameRequest(Connection).Int32(id);
    }
}
