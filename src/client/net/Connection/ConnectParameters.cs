using Wire;

namespace RMQ;

/// <summary>Who connects and to which game server: what the game gives with a connect request.</summary>
/// <param name="m_qlmrAuthSid">The portal session, 32 hex digits. Never log it.</param>
public sealed record ConnectParameters(string m_url, string m_nullgwdocomo, string m_qlmrAuthSid, string m_gameUid, string m_siteUid,
    string m_baseUid, int m_platformType, string m_platformString, string m_platformUid, string m_userAgent, string m_tty, string m_locale,
    string m_appId, string m_appVer, string m_osVer, string m_uuid, int m_worldId, int m_channelId, int m_gsId)
{
    /// <summary>Before the first request.</summary>
    public static readonly ConnectParameters None =
        new("", "", "", "", "", "", 0, "", "", "", "", "", "", "", "", "", m_worldId: -1, m_channelId: -1, m_gsId: -1);

    // Only TCP needs them apart from the address.
    public string m_hostName { get; init; } = "";
    public int m_port { get; init; }

    public static int DeviceKind => Util.isIPhone() ? 6 : 7;

    /// <param name="wishes">More pairs for the server, such as "&amp;useNop=1", or nothing.</param>
    public ConnectGs MakeConnectGs(string wishes) => new()
    {
        World = m_worldId,
        Channel = m_channelId,
        GameServer = m_gsId,
        DeviceLetter = Util.isIPhone() ? 'm' : 'g',
        PlatformType = m_platformType,
        GameUid = m_gameUid,
        SiteUid = m_siteUid,
        BaseUid = m_baseUid,
        Platform = m_platformString,
        PlatformUid = m_platformUid,
        UserAgent = m_userAgent,
        Extra = $"locale={m_locale}&appId={m_appId}&appVer={m_appVer}&deviceName={m_tty}&osVer={m_osVer}&fvud={m_uuid}{wishes}",
    };

    /// <exception cref="FormatException">There is no portal session.</exception>
    public SessionCreate MakeSessionCreate(ConnectGs target)
    {
        byte[] portalSession = new byte[16];
        Util.makeMD5FromString(portalSession, m_qlmrAuthSid.Length >= 32 ? m_qlmrAuthSid : throw new FormatException("The portal session is too short."));
        return new(target)
        {
            DeviceKind = DeviceKind,
            PortalSession = portalSession,
            DeviceName = m_tty,
            PlatformType = m_platformType,
        };
    }

    public override string ToString() => nameof(ConnectParameters);
}
