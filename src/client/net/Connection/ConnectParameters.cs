using Wire;

namespace RMQ;

/// <summary>Who connects and to which game server: what the game gives with a connect request.</summary>
public sealed record ConnectParameters
{
    /// <summary>Before the first request.</summary>
    public static readonly ConnectParameters None = new();

    public string m_url { get; init; } = "";

    // Only TCP needs them apart from the address.
    public string m_hostName { get; init; } = "";
    public int m_port { get; init; }

    /// <summary>For the gateways of mobile phone networks.</summary>
    public string m_nullgwdocomo { get; init; } = "";

    /// <summary>The portal session, 32 hex digits. Never log it.</summary>
    public string m_qlmrAuthSid { get; init; } = "";

    // The player, as the portal knows them.
    public string m_gameUid { get; init; } = "";
    public string m_siteUid { get; init; } = "";
    public string m_baseUid { get; init; } = "";
    public int m_platformType { get; init; }
    public string m_platformString { get; init; } = "";
    public string m_platformUid { get; init; } = "";

    // The device and the program.
    public string m_userAgent { get; init; } = "";
    public string m_tty { get; init; } = "";
    public string m_locale { get; init; } = "";
    public string m_appId { get; init; } = "";
    public string m_appVer { get; init; } = "";
    public string m_osVer { get; init; } = "";
    public string m_uuid { get; init; } = "";

    public int m_worldId { get; init; } = -1;
    public int m_channelId { get; init; } = -1;
    public int m_gsId { get; init; } = -1;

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
