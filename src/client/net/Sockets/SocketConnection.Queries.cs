namespace RMQ;

/// <summary>What others ask about the connection. Some questions belong to other kinds of connection and have one answer here.</summary>
public abstract partial class SocketConnection
{
    public int getState() => m_state;

    /// <summary>To the game a WebSocket is a lasting connection like any other.</summary>
    public NET_TYPE getNetType() => NET_TYPE.TCP;

    public bool isInterruptedIO() => m_thread?.getState() == SocketEngine.THREADST_ERR_INTERRUPTEDIO;

    public void setErrorResumeMode(bool resume) => Engine.m_errorResumeMode = resume;

    public ERROR_REASON getErrorReason() => Engine.getErrorReason();

    public DateTime getMainteStartTime() => Engine.getMainteStartTime();

    public DateTime getMainteEndTime() => Engine.getMainteEndTime();

    public float getProgress() => m_thread?.getProgress() ?? 0;

    public int getStopProgressTime() => Engine.getStopProgressTime();

    public int sendRecvCount() => m_sendRecvCount;

    [Spare]
    public bool suspendNetwork() => Engine.suspendNetwork();

    [Spare]
    public bool resumeNetwork() => Engine.resumeNetwork();

    public void onApplicationPause(bool pause) => m_thread?.onApplicationPause(pause);

    public void resumeStart() => m_thread?.resumeStart();

    public void setForceHeartBeat(bool force) => Engine.setForceHeartBeat(force);

    public void updateRecvHeartBeatResponseTime() { }

    public int getErrCount() => -1;

    public bool sendWaitTest() => true;

    public void sendWaitClear()
    {
    }
}
