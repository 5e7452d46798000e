namespace RMQ;

/// <summary>The connection to the game server, whatever carries it. Main thread, except <see cref="pingAsync"/>.</summary>
public interface IRMQ
{
    // Life

    /// <summary>The engine's step, at the start of every frame.</summary>
    void run();

    /// <summary>Once, after creation. Sizes in bytes.</summary>
    bool initialize(int recvBuff, int sendBuff, int tmpResponseSize);
    bool isInitialized();

    /// <summary>Drops the connection and all queued data; a connect request is accepted again.</summary>
    bool cleanup();

    /// <summary>Later in every frame: sends, watches the time, and readies received messages.</summary>
    void proceed();

    /// <summary>Closes the socket at once.</summary>
    bool close();
    void onApplicationPause(bool pause);

    /// <summary>The game begins to pick up where it was, after the program came back.</summary>
    void resumeStart();

    /// <summary>From any thread.</summary>
    void pingAsync();

    // Connecting. Each transport accepts only its own requests.

    bool connectReqHttp(ConnectParameters parameters);
    bool connectReqTcp(ConnectParameters parameters);
    bool connectReqWebSocket(ConnectParameters parameters);

    /// <summary>Moves the session to another game server. Ask again each frame until it answers true.</summary>
    bool secondConnectReqHttp(int nextGSID);
    bool secondConnectReqTcp(int nextGSID);
    bool secondConnectReqWebSocket(int nextGSID);

    /// <summary>Goes on with an interrupted session.</summary>
    bool resumeReqTcp();
    bool resumeReqWebSocket();

    // State

    /// <summary>One of the IRMQ_STATE constants.</summary>
    int getState();
    IRMQState.NET_TYPE getNetType();
    IRMQState.SessionType getSessionType();
    bool isInterruptedIO();

    /// <summary>An error interrupts the session, which can go on, rather than ends it.</summary>
    void setErrorResumeMode(bool resume);

    // Errors

    IRMQState.ERROR_REASON getErrorReason();
    string getErrorReasonMemo();
    string getErrorDate();

    /// <summary>When the last connect request was made.</summary>
    string getConnectReqData();
    string getLastSendDate();
    string getLastRecvDate();

    /// <summary>-1 where the transport keeps none.</summary>
    int getErrCount();
    void setErrCheckRate(int ms);
    DateTime getMainteStartTime();
    DateTime getMainteEndTime();
    void addObserver(IRMQObserver? obs);
    void removeObserver(IRMQObserver? obs);

    /// <summary>Asks every observer. True when one of them took care.</summary>
    bool execErrorObserver(int state);

    // Heartbeat and progress

    /// <summary>True: the next heartbeat is due at once.</summary>
    void setForceHeartBeat(bool force);
    void updateRecvHeartBeatResponseTime();

    /// <summary>Grows as long as the connection lives.</summary>
    int sendRecvCount();

    /// <summary>A periodic notice may be sent.</summary>
    bool sendWaitTest();
    void sendWaitClear();

    /// <summary>The share of a large incoming frame that has arrived.</summary>
    float getProgress();

    /// <summary>Milliseconds since data last arrived.</summary>
    int getStopProgressTime();
    bool isNowResourceDownloading();
    void setNowResourceDownloading(bool downloading);
    void updateResourceRecvTime();

    /// <summary>Milliseconds; 0 when nothing is being fetched.</summary>
    int getStopResourceDownloadTime();

    // Reading: begin, the length, the id, the body, end

    bool readBegin();
    int readInt32();
    int readData(byte[] data, int size);
    bool readEnd();

    // Writing: each writeBegin that answers true needs its writeEnd. Numbers are big-endian.

    bool isWriteOk();
    void setWriteOkMode(bool writeOk);
    bool writeBeginCheck();
    bool writeBegin();
    bool writeInt64(long v);
    bool writeInt32(int v);
    bool writeInt16(int v);
    bool writeInt8(int v);
    bool writeByte(byte v);
    bool writeData(byte[] data, int size);
    bool writeString32(string text);
    bool writeEnd();
}
