namespace yxMobile;

/// <summary>Entering a zone.</summary>
public sealed partial class SendMessage
{
    /// <summary>Characters of the error log that fit a message. Without this a player with many errors could not enter a map.</summary>
    private const int MostErrorLog = 4000;

    /// <param name="param">The player's options in short.</param>
    /// <param name="lastChatLogIdPublic">The last line of each kind that the player has seen in the zone.</param>
    public bool onMapRequest(int areaWarpId, string param, int onMapRequestCount, int chatMode, string lastClientErrorLog,
        string migrationId, string smartphoneMigrationId,
        int lastChatLogIdPublic, int lastChatLogIdNear, int lastChatLogIdChannel)
    {
        GameDataSet? ad = Game is { isShowOnMapAd: true, isShowNextOnMapAd: true } ? Game : null;
        GameRequest request = Begin(CL_ONMAP_REQUEST).Int32(CLIENT_VERSION).Int32(areaWarpId).Text(param)
            .Int32(0).Int32(0).Int32(0).Int32(0).Int32(onMapRequestCount).Int32(chatMode).Int32(0)
            .Text(lastClientErrorLog.Length > MostErrorLog ? lastClientErrorLog[..MostErrorLog] : lastClientErrorLog);
        Versions(request, [12, 10]);
        request.Text(migrationId).Text(smartphoneMigrationId).Int32(lastChatLogIdPublic).Int32(lastChatLogIdNear);
        Versions(request, [2, 4, 2, (byte)(Util.isLowMemoryTerminal() ? 0 : 5), 4, 6, 3, 1, 1, 2, 1,
            (byte)(CAchievementWindow.isEnableAchievement() ? 2 : 0), 1, 1, 1]);
        request.Int32(lastChatLogIdChannel);
        Versions(request, [1, 2, 2, 1, 1]);
        return request.Text(ad?.onMapAdTransactionId).Text("").Int32((int)(ad?.onMapAdRewardAdType ?? 0)).Text(ad?.onMapAdVideoId)
            .Byte((int)GameDataSet.ms_rewardAdSystemType).Send();
    }

    public bool reconnectOnMapRequest(int onMapRequestCount, int lastChatLogIdPublic, int lastChatLogIdNear, int lastChatLogIdChannel) =>
        Begin(CL_RECONNECT_ONMAP_REQUEST).Int32(CLIENT_VERSION).Int32(onMapRequestCount).Int32(lastChatLogIdPublic).Int32(lastChatLogIdNear)
            .Int32(lastChatLogIdChannel).Send();

    /// <summary>The player sees the map.</summary>
    public void onMapReadyNotify() => Begin(CL_ONMAP_READY_NOTIFY).Send();

    public void zoneChangeRequestResultOk() => Begin(CL_ZONE_CHANGE_REQUEST_RESULT_OK).Send();

    public void changeGameModeRequest() => Begin(CL_CHANGE_GAMEMODE_REQUEST).Send();

    public void clientLastGameStateNotify(int lastGameState) => Begin(CL_LAST_GAME_STATE_NOTIFY).Byte(lastGameState).Send();

    [Spare]
    public void clientLastGameStateExNotify_NoCtrl() => Begin(CL_LAST_GAME_STATE_EX_NOTIFY_NO_CTRL).Send();

    [Spare]
    public void clientLastGameStateExNotify_CancelNoCtrl() => Begin(CL_LAST_GAME_STATE_EX_NOTIFY_CANCEL_NO_CTRL).Send();

    /// <summary>Which form of each feature this client speaks.</summary>
    private static void Versions(GameRequest to, ReadOnlySpan<byte> versions)
    {
        foreach (byte version in versions)
        {
            to.Byte(version);
        }
    }
}
