using System.Diagnostics.CodeAnalysis;
using Wire;

namespace RMQ;

/// <summary>
/// Drives the connection: opens the socket, makes or resumes the session, keeps it alive and moves game data both ways. It has no thread of
/// its own: the main thread steps it.
/// </summary>
[SuppressMessage("Design", "CA1001", Justification = "It lives as long as the program. A clean-up closes the socket, a new seed replaces the codec.")]
public sealed partial class RMQWebSocketThread
{
    /// <summary>Seconds between two steps when the game draws faster.</summary>
    private const float StepTime = 0.033f;
    private const int SlowRate = 30;

    /// <summary>Milliseconds of silence before the session is interrupted.</summary>
    public const int TIMEOUT_READ_TIME = 180000;

    private readonly RingBuff m_DPOPRecvBuff = new();
    private readonly RingBuff m_DPOPSendBuff = new();

    /// <summary>Goes out before the messages of the other ring.</summary>
    private readonly RingBuff m_DPOPSendResBuff = new();

    /// <summary>Game frames out of the server's records.</summary>
    private readonly RingBuff m_convertedRecvBuff = new();

    /// <summary>Null before the seed has come.</summary>
    private MessageCodec? _codec;

    /// <summary>Other threads look at it too.</summary>
    private volatile GameSocket? m_websocket;
    private volatile int m_threadState;
    private int m_threadControl;
    private int m_upState;
    private float m_runTime;
    private bool m_suspend;
    private bool m_initialized;

    /// <summary>Clock of the last message.</summary>
    private long m_lastRecvTime;

    /// <summary>The silence counts from the next step on.</summary>
    private bool m_resetLastRecvTime;

    /// <summary>The program has just come back: a bad answer may only mean that the server let go meanwhile.</summary>
    private bool m_resumeAfter1stRecv;

    /// <summary>Game messages may be written.</summary>
    public bool m_writeOkMode { get; set; } = true;

    /// <summary>An error interrupts the session, which can go on, rather than ends it.</summary>
    public bool m_errorResumeMode { get; set; } = true;

    public int getState() => m_threadState;

    public int getUpState() => m_upState;

    /// <param name="recvBuff">Bytes.</param>
    /// <param name="sendBuff">Bytes.</param>
    public void initialize(int recvBuff, int sendBuff)
    {
        if (m_initialized)
        {
            return;
        }
        m_DPOPRecvBuff.init(recvBuff);
        m_convertedRecvBuff.init(recvBuff);
        m_DPOPSendBuff.init(sendBuff);
        m_DPOPSendResBuff.init(sendBuff);
        m_initialized = true;
    }

    /// <summary>First in every frame.</summary>
    public void run()
    {
        if (FrameTime.TargetRate is > SlowRate or < 0)
        {
            m_runTime += FrameTime.RealDelta;
            if (m_runTime >= StepTime)
            {
                m_runTime -= StepTime;
            }
            else if (m_threadControl == THREADCTRL_READY) // who has asked for something may build on it in the next frame
            {
                return;
            }
        }
        if (m_suspend)
        {
            return;
        }
        try
        {
            threadControlProceed();
            threadStateProceed();
        }
        catch (Exception e)
        {
            LogWarn("IRMQWebSocketThread 割り込みを認識しました。" + e.Message);
        }
    }

    /// <summary>Later in every frame.</summary>
    public void proceed()
    {
        if (m_threadState != THREADST_SESSION_UP)
        {
            return;
        }
        if (m_suspend || m_resetLastRecvTime)
        {
            m_lastRecvTime = Now;
            m_resetLastRecvTime = false;
        }
        if (m_suspend)
        {
            return;
        }
        retryGsConnectProc();
        sendProceed();
        WatchSilence();
    }

    public bool suspendNetwork()
    {
        m_suspend = true;
        LogNotice("RMQWebSocketThread.suspendNetwork start.");
        return true;
    }

    public bool resumeNetwork()
    {
        m_suspend = false;
        LogNotice("RMQWebSocketThread.resumeNetwork start.");
        return true;
    }

    public bool isSuspendNetwork() => m_suspend;

    public void onApplicationPause(bool pause)
    {
        LogNotice($"RMQWebSocketThread.onApplicationPause({pause})");
        if (!pause)
        {
            ComeBack();
        }
    }

    public void resumeStart()
    {
        LogNotice("RMQWebSocketThread.resumeStart");
        ComeBack();
    }

    /// <returns>The share of a large frame that has arrived; 0 when there is none.</returns>
    public float getProgress()
    {
        float share = m_recvWaitSize < 1 ? 0 : (float)m_DPOPRecvBuff.stackSize() / m_recvWaitSize;
        return share < 0.0001f ? 0 : share;
    }

    /// <returns>Milliseconds since something arrived.</returns>
    public int getStopProgressTime() => (int)(Now - m_lastRecvTime);

    private static long Now => JavaSystem.currentTimeMillisStatic();

    private void threadStateProceed()
    {
        if (m_threadState == THREADST_SESSION_UP)
        {
            upProceed();
        }
        recvProceed();
    }

    private void ComeBack() => m_resetLastRecvTime = m_resumeAfter1stRecv = m_resetCycleHeartBeatNotify = true;

    private void WatchSilence()
    {
        long silence = Now - m_lastRecvTime;
        if (silence <= TIMEOUT_READ_TIME || m_threadState != THREADST_SESSION_UP)
        {
            return;
        }
        if (m_errCount < m_errCountLimit)
        {
            LogWarn($"一定時間通信が無くなったため、再開を試す。errCount={m_errCount}/{m_errCountLimit}");
            m_errCount += 2;
            m_threadState = THREADST_ERR_INTERRUPTEDIO;
            m_resumeAfter1stRecv = false;
        }
        else
        {
            LogWarn("一定時間通信が無くなったため、メインスレッド側から強制切断");
            socketClose();
            Fail(THREADST_ERR_CONNECTFAIL, IRMQState.ERROR_REASON.TIMEOUT_READ_TIME, $"seekTime={silence}");
        }
    }
}
