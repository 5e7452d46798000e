/*
 * Puts the game's connection interface on plain TCP: connect, server change and resume go to the
 * base class, MakeEngine supplies the engine, and questions about resource downloads go to a watch
 * that belongs to this object.
 */
namespace RMQ;

/// <summary>The connection over plain TCP.</summary>
public sealed class RMQTcp2 : SocketConnection, IRMQ
{
    /// <summary>
    /// Static, because each RMQTcpThread hands this same object to its base, so the totals run on
    /// across connections.
    /// </summary>
    public static readonly TrafficStatistics Statistics = new();

    private readonly ResourceWatch _resource = new();

    public override bool connectReqTcp(ConnectParameters parameters) => Connect(parameters);

    public override bool secondConnectReqTcp(int nextGSID) => ChangeGameServer(nextGSID);

    public override bool resumeReqTcp() => Resume();

    /// <summary>
    /// The engine is asked for one time covering both directions, so this and getLastRecvDate give
    /// the same answer.
    /// </summary>
    public string getLastSendDate() => Engine.getLastSendRecvTime();

    public string getLastRecvDate() => Engine.getLastSendRecvTime();

    public override bool isNowResourceDownloading() => _resource.m_nowDownloading;

    public override void setNowResourceDownloading(bool downloading) => _resource.m_nowDownloading = downloading;

    public override void updateResourceRecvTime() => _resource.updateResourceRecvTime();

    public override int getStopResourceDownloadTime() => _resource.getStopResourceDownloadTime(getStopProgressTime());

    /// <summary>A lasting connection needs none.</summary>
    public void pingAsync()
    {
    }

    protected override SocketEngine MakeEngine() => new RMQTcpThread();
}
