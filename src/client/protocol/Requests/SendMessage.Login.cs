namespace yxMobile;

/// <summary>Signing in to the game server, and out of it.</summary>
public sealed partial class SendMessage
{
    public bool loginRequest(string lastGameUid) => Login(CL_LOGIN_REQUEST, lastGameUid);

    public bool loginResourceListRequest(string lastGameUid) => Login(CL_LOGIN_RESOURCE_LIST_REQUEST, lastGameUid);

    /// <summary>Into a zone's own server.</summary>
    public void quickLoginRequest(int characterId, int areaWarpId, int cutsceneVersion) =>
        Begin(CL_QUICKLOGIN_REQUEST).Int32(CLIENT_VERSION).Int32(characterId).Int32(areaWarpId).Text(PortalSession).Int32(cutsceneVersion).Send();

    /// <summary>Back into the same zone.</summary>
    /// <returns>True when the whole message is on its way.</returns>
    public bool reconnectLoginRequest(int characterId) =>
        Begin(CL_RECONNECT_LOGIN_REQUEST).Int32(CLIENT_VERSION).Int32(characterId).Text(PortalSession).SendSurely();

    /// <param name="logoutSec100">How long the player waits for it, in hundredths of a second.</param>
    public bool logoutSeqStartRequest(int logoutSec100) => Begin(CL_LOGOUT_SEQ_START_REQUEST).Int32(logoutSec100).Send();

    /// <param name="logoutKey">What the server gave for it.</param>
    public bool logoutRequest(string logoutKey, string from) => Begin(CL_LOGOUTREQUEST_NOTIFY).Text(logoutKey).Text(from).Send();

    /// <summary>Without the player's wish.</summary>
    /// <param name="second">How long the player did nothing, or a code below 0.</param>
    public bool logoutRequest_NoCtrl(int second, string from) => Begin(CL_LOGOUTREQUEST_NOTIFY_NO_CTRL).Text(from).Int32(second).Send();

    private string? PortalSession => Game.getQuillMarchSessionId();

    private bool Login(int id, string lastGameUid) => Begin(id).Int32(CLIENT_VERSION).Text(PortalSession).Text(lastGameUid).Int32(1).Send();
}
