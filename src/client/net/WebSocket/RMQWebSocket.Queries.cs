/*
 * Answers questions about the connection and passes on small settings. Answers come from this
 * object's own fields, from Engine, or from m_thread, which may be null. The remaining members
 * return constants or do nothing, whatever state the connection is in.
 */
namespace RMQ;

/// <summary>What others ask about the connection. Some questions belong to other kinds of connection and have one answer here.</summary>
public sealed partial class RMQWebSocket
{
    /// <summary>
    /// This object's own state, which is separate from the THREADST values that m_thread reports
    /// and isInterruptedIO compares.
    /// </summary>
    public int getState() => m_state;

    /// <summary>To the game this is a lasting connection like any other.</summary>
    public NET_TYPE getNetType() => NET_TYPE.TCP;

    /// <summary>
    /// Without a thread the left side is null, which equals no number, so the answer is false.
    /// </summary>
    public bool isInterruptedIO() => m_thread?.getState() == RMQWebSocketThread.THREADST_ERR_INTERRUPTEDIO;

    public bool isErrorResumeMode() => Engine.m_errorResumeMode;

    /// <summary>
    /// The flag lives in the engine, so isErrorResumeMode reads back what is set here.
    /// </summary>
    public void setErrorResumeMode(bool resume) => Engine.m_errorResumeMode = resume;

    public SessionType getSessionType() => Engine.getSessionType();

    public int getSessionZoneId() => Engine.getSessionZoneId();

    public int getSessionZoneLoadImageId() => Engine.getSessionZoneLoadImageId();

    public string getSessionZoneName() => Engine.getSessionZoneName();

    public ERROR_REASON getErrorReason() => Engine.getErrorReason();

    public string getErrorReasonMemo() => Engine.getErrorReasonMemo();

    public string getErrorDate() => Engine.getErrorDate();

    public string? getErrMsg() => Engine.getErrMsg();

    public string getConnectReqData() => Engine.getConnectReqData();

    public string getLastSendDate() => Engine.getLastSendDate();

    public string getLastRecvDate() => Engine.getLastRecvDate();

    public DateTime getMainteStartTime() => Engine.getMainteStartTime();

    public DateTime getMainteEndTime() => Engine.getMainteEndTime();

    public float getProgress() => Engine.getProgress();

    public int getStopProgressTime() => Engine.getStopProgressTime();

    public int getTmpResponseSize() => m_tmpResponseSize;

    public int sendRecvCount() => m_sendRecvCount;

    public bool suspendNetwork() => Engine.suspendNetwork();

    public bool resumeNetwork() => Engine.resumeNetwork();

    /// <summary>
    /// Without a thread the call is dropped; nothing remembers the pause for a thread that is made
    /// later.
    /// </summary>
    public void onApplicationPause(bool pause) => m_thread?.onApplicationPause(pause);

    public void resumeStart() => m_thread?.resumeStart();

    public void setForceHeartBeat(bool force) => Engine.setForceHeartBeat(force);

    public void updateRecvHeartBeatResponseTime() => Engine.updateRecvHeartBeatResponseTime();

    /// <summary>The socket pings by itself, more often than anybody asks for it.</summary>
    public void pingAsync()
    {
    }

    /// <summary>
    /// A constant, even while a socket is open, so it cannot serve as a test for a connection.
    /// </summary>
    public string getConnectUrl() => "";

    public int[]? getInfo() => null;

    public int getType() => -1;

    public int getErrCount() => -1;

    public int getStackSize() => -1;

    public bool isForceHeartBeat() => false;

    /// <summary>
    /// True whatever has been sent, so sendWaitClear has no state to reset.
    /// </summary>
    public bool sendWaitTest() => true;

    public void sendWaitClear()
    {
    }

    /// <summary>
    /// Constant as well, which leaves clearNeedGC nothing to clear.
    /// </summary>
    public bool isNeedGC() => false;

    public void clearNeedGC()
    {
    }

    public void EngineLoadFlag(bool flag)
    {
    }

    public void setErrCheckRate(int ms)
    {
    }

    /// <summary>
    /// Downloads are not tracked here: setNowResourceDownloading drops its value, so this stays
    /// false even after true was passed, and getStopResourceDownloadTime stays 0.
    /// </summary>
    public bool isNowResourceDownloading() => false;

    public void setNowResourceDownloading(bool downloading)
    {
    }

    public void updateResourceRecvTime()
    {
    }

    public int getStopResourceDownloadTime() => 0;
}
