namespace RMQ;

/// <summary>The connection over a WebSocket, the one the game uses.</summary>
public sealed partial class RMQWebSocket : IRMQState, IRMQ
{
    /// <summary>Bytes since the program started.</summary>
    public static long m_totalSendBytes, m_totalRecvBytes;

    /// <summary>Bytes received in the last minute, as a text for error reports.</summary>
    public static string getRecvAveSize60secString() => NotBuilt.Yet<string>();

    public static string getRecvAveSize60secTimeString() => NotBuilt.Yet<string>();

    public void run() => NotBuilt.Yet();
    public bool initialize(int recvBuff, int sendBuff, int tmpResponseSize) => NotBuilt.Yet<bool>();
    public bool isInitialized() => NotBuilt.Yet<bool>();
    public bool cleanup() => NotBuilt.Yet<bool>();
    public void proceed() => NotBuilt.Yet();
    public bool close() => NotBuilt.Yet<bool>();
    public void onApplicationPause(bool pause) => NotBuilt.Yet();
    public void resumeStart() => NotBuilt.Yet();
    public bool suspendNetwork() => NotBuilt.Yet<bool>();
    public bool resumeNetwork() => NotBuilt.Yet<bool>();
    public void pingAsync() => NotBuilt.Yet();

    public bool connectReqHttp(string url, string nullgwdocmo, string qlmrAuthSid, string gameUid, string siteUid, string baseUid, int platformType, string platformString, string platformUid, string userAgent, string tty, string locale, string appId, string appVer, string osVer, string uuid, int worldId, int channelId, int gsId) => NotBuilt.Yet<bool>();
    public bool connectReqTcp(string hostname, string url, string nullgwdocmo, int port, string qlmrAuthSid, string gameUid, string siteUid, string baseUid, int platformType, string platformString, string platformUid, string userAgent, string tty, string locale, string appId, string appVer, string osVer, string uuid, int worldId, int channelId, int gsId) => NotBuilt.Yet<bool>();
    public bool connectReqWebSocket(string url, string nullgwdocmo, string qlmrAuthSid, string gameUid, string siteUid, string baseUid, int platformType, string platformString, string platformUid, string userAgent, string tty, string locale, string appId, string appVer, string osVer, string uuid, int worldId, int channelId, int gsId) => NotBuilt.Yet<bool>();
    public bool secondConnectReqHttp(int nextGSID) => NotBuilt.Yet<bool>();
    public bool secondConnectReqTcp(int nextGSID) => NotBuilt.Yet<bool>();
    public bool secondConnectReqWebSocket(int nextGSID) => NotBuilt.Yet<bool>();
    public bool resumeReqTcp() => NotBuilt.Yet<bool>();
    public bool resumeReqWebSocket() => NotBuilt.Yet<bool>();

    public int getState() => NotBuilt.Yet<int>();
    public int getType() => NotBuilt.Yet<int>();
    public IRMQState.NET_TYPE getNetType() => NotBuilt.Yet<IRMQState.NET_TYPE>();
    public IRMQState.SessionType getSessionType() => NotBuilt.Yet<IRMQState.SessionType>();
    public int getSessionZoneId() => NotBuilt.Yet<int>();
    public int getSessionZoneLoadImageId() => NotBuilt.Yet<int>();
    public string getSessionZoneName() => NotBuilt.Yet<string>();
    public string getConnectUrl() => NotBuilt.Yet<string>();
    public int[]? getInfo() => NotBuilt.Yet<int[]?>();
    public bool isInterruptedIO() => NotBuilt.Yet<bool>();
    public bool isErrorResumeMode() => NotBuilt.Yet<bool>();
    public void setErrorResumeMode(bool resume) => NotBuilt.Yet();
    public bool isNeedGC() => NotBuilt.Yet<bool>();
    public void clearNeedGC() => NotBuilt.Yet();
    public void EngineLoadFlag(bool flag) => NotBuilt.Yet();

    public IRMQState.ERROR_REASON getErrorReason() => NotBuilt.Yet<IRMQState.ERROR_REASON>();
    public string getErrorReasonMemo() => NotBuilt.Yet<string>();
    public string getErrorDate() => NotBuilt.Yet<string>();
    public string getConnectReqData() => NotBuilt.Yet<string>();
    public string getLastSendDate() => NotBuilt.Yet<string>();
    public string getLastRecvDate() => NotBuilt.Yet<string>();
    public string? getErrMsg() => NotBuilt.Yet<string?>();
    public int getErrCount() => NotBuilt.Yet<int>();
    public void setErrCheckRate(int ms) => NotBuilt.Yet();
    public DateTime getMainteStartTime() => NotBuilt.Yet<DateTime>();
    public DateTime getMainteEndTime() => NotBuilt.Yet<DateTime>();
    public void addObserver(IRMQObserver? obs) => NotBuilt.Yet();
    public void removeObserver(IRMQObserver? obs) => NotBuilt.Yet();
    public void removeAllObservers() => NotBuilt.Yet();
    public bool execErrorObserver(int state) => NotBuilt.Yet<bool>();

    public bool isForceHeartBeat() => NotBuilt.Yet<bool>();
    public void setForceHeartBeat(bool force) => NotBuilt.Yet();
    public void updateRecvHeartBeatResponseTime() => NotBuilt.Yet();
    public int sendRecvCount() => NotBuilt.Yet<int>();
    public bool sendWaitTest() => NotBuilt.Yet<bool>();
    public void sendWaitClear() => NotBuilt.Yet();
    public int getStackSize() => NotBuilt.Yet<int>();
    public int getTmpResponseSize() => NotBuilt.Yet<int>();
    public float getProgress() => NotBuilt.Yet<float>();
    public int getStopProgressTime() => NotBuilt.Yet<int>();
    public bool isNowResourceDownloading() => NotBuilt.Yet<bool>();
    public void setNowResourceDownloading(bool downloading) => NotBuilt.Yet();
    public void updateResourceRecvTime() => NotBuilt.Yet();
    public int getStopResourceDownloadTime() => NotBuilt.Yet<int>();

    public bool readBegin() => NotBuilt.Yet<bool>();
    public int readInt32() => NotBuilt.Yet<int>();
    public int readData(byte[] data, int size) => NotBuilt.Yet<int>();
    public bool readEnd() => NotBuilt.Yet<bool>();
    public DownloadResourceInfo? ReadWWW() => NotBuilt.Yet<DownloadResourceInfo?>();

    public bool isWriteOk() => NotBuilt.Yet<bool>();
    public void setWriteOkMode(bool writeOk) => NotBuilt.Yet();
    public bool writeBeginCheck() => NotBuilt.Yet<bool>();
    public bool writeBegin() => NotBuilt.Yet<bool>();
    public bool writeInt64(long v) => NotBuilt.Yet<bool>();
    public bool writeInt32(int v) => NotBuilt.Yet<bool>();
    public bool writeInt16(int v) => NotBuilt.Yet<bool>();
    public bool writeInt8(int v) => NotBuilt.Yet<bool>();
    public bool writeByte(byte v) => NotBuilt.Yet<bool>();
    public bool writeData(byte[] data, int size) => NotBuilt.Yet<bool>();
    public bool writeString32(string text) => NotBuilt.Yet<bool>();
    public bool writeEnd() => NotBuilt.Yet<bool>();
    public bool writeResEnd() => NotBuilt.Yet<bool>();
}
