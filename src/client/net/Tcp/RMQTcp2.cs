namespace RMQ;

/// <summary>The connection over plain TCP.</summary>
public sealed class RMQTcp2 : SocketConnection, IRMQ
{
    public static readonly TrafficStatistics Statistics = new();

    private readonly ResourceWatch _resource = new();

    public override bool connectReqTcp(string hostname, string url, string nullgwdocmo, int port, string qlmrAuthSid, string gameUid,
        string siteUid, string baseUid, int platformType, string platformString, string platformUid, string userAgent, string tty,
        string locale, string appId, string appVer, string osVer, string uuid, int worldId, int channelId, int gsId) => Connect(new(url, nullgwdocmo,
            qlmrAuthSid, gameUid, siteUid, baseUid, platformType, platformString, platformUid, userAgent, tty, locale, appId, appVer, osVer, uuid,
            worldId, channelId, gsId)
        {
            m_hostName = hostname,
            m_port = port,
        });

    public override bool secondConnectReqTcp(int nextGSID) => ChangeGameServer(nextGSID);

    public override bool resumeReqTcp() => Resume();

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
