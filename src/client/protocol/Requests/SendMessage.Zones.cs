namespace yxMobile;

public sealed partial class SendMessage
{
    public bool quickLoginRequest(int characterId, int areaWarpId, int cutsceneVersion) => NotBuilt.Yet<bool>();

    public bool reconnectLoginRequest(int characterId) => NotBuilt.Yet<bool>();

    public bool onMapRequest(int areaWarpId, string option, int onMapRequestCount, int chatMode, string lastClientErrorLog, string migrationId, string smartphoneMigrationId, int lastChatLogIdPublic, int lastChatLogIdNear, int lastChatLogIdChannel) => NotBuilt.Yet<bool>();

    public bool reconnectOnMapRequest(int onMapRequestCount, int lastChatLogIdPublic, int lastChatLogIdNear, int lastChatLogIdChannel) => NotBuilt.Yet<bool>();

    public void onMapReadyNotify() => NotBuilt.Yet();

    public void clientLastGameStateNotify(int lastGameState) => NotBuilt.Yet();

    /// <summary>When it is due.</summary>
    public bool sendSafeHeartBeatNotify() => NotBuilt.Yet<bool>();

    /// <summary>The next request asks for everything around.</summary>
    public void forceRenewObjectRequest() => NotBuilt.Yet();
}
