namespace yxMobile;

/// <summary>The account as the portal knows it. Each connection to a game server passes it on.</summary>
/// <param name="SiteUid">At the portal's site.</param>
/// <param name="BaseUid">At its base service.</param>
/// <param name="PlatformUid">At its platform.</param>
/// <param name="DeviceName">As the portal reports it; so is the user agent.</param>
public sealed record PortalAccount(string SiteUid = "", string BaseUid = "", int PlatformType = 4, string Platform = "connect", string PlatformUid = "",
    string UserAgent = "", string DeviceName = "");
