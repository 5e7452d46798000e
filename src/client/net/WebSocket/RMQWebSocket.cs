namespace RMQ;

/// <summary>The connection over a WebSocket: the one that the game uses.</summary>
public sealed class RMQWebSocket : SocketConnection, IRMQ
{
    public static readonly TrafficStatistics Statistics = new();

    public override bool connectReqWebSocket(ConnectParameters parameters) => Connect(parameters);

    public override bool secondConnectReqWebSocket(int nextGSID) => ChangeGameServer(nextGSID);

    public override bool resumeReqWebSocket() => Resume();

    public override SessionType getSessionType() => Engine.getSessionType();

    public override string getErrorReasonMemo() => Engine.Report!.Memo;

    public override string getErrorDate() => Engine.Report!.Date;

    public override string getConnectReqData() => Engine.Report!.ConnectDate;

    public string getLastSendDate() => Engine.getLastSendDate();

    public string getLastRecvDate() => Engine.getLastRecvDate();

    public override bool writeEnd() => m_state == IRMQ_STATE_UP ? base.writeEnd() : Refuse("[writeEnd]STATEがUPのときのみwriteEnd()できます");

    /// <summary>The socket pings by itself, more often than anybody asks for it.</summary>
    public void pingAsync()
    {
    }

    protected override SocketEngine MakeEngine() => new RMQWebSocketThread();
}
