namespace mainMode;

/// <summary>Asks the server to put the character on the map.</summary>
public sealed partial class ModeZoneInitialize
{
    /// <summary>The game runs in the world: the next start knows whether it ended there.</summary>
    private const int InWorld = 1;

    /// <returns>True when the request left.</returns>
    public bool sendOnMap()
    {
        if (Game is not { } game || Requests is not { } sender)
        {
            return false;
        }
        if (!game.m_lastGameState_First && Options is { } options)
        {
            sender.clientLastGameStateNotify(options.getLastGameState());
            options.setLastGameState(InWorld);
            options.save(false);
            game.m_lastGameState_First = true;
        }
        Receiver?.clearRecvQueueData();
        Receiver?.clearOnMapYourCharacterNotifyData();
        game.m_onMapBlockEnd = false;
        int zone = game.m_zoneId;
        if (game.isReconnectZoneInMode())
        {
            game.clearZoneLastChatLogId(zone);
        }
        int lastPublic = game.getLastChatLogId(CMessageWindow.MESSAGETYPE_PUBLIC, zone),
            lastNear = game.getLastChatLogId(CMessageWindow.MESSAGETYPE_NEAR, zone),
            lastChannel = game.getLastChatLogId(CMessageWindow.MESSAGETYPE_CHANNEL, zone);
        bool sent = game.isReconnectZoneInMode() ? sender.reconnectOnMapRequest(game.m_onMapReqCount, lastPublic, lastNear, lastChannel)
            : sender.onMapRequest(game.m_areaWarpId, OptionText(), game.m_onMapReqCount, game.m_chatMode, game.getLastClientErrorLog(),
                Utilzq3d.getMigrationId(), Utilzq3d.getSmartphoneMigrationId(), lastPublic, lastNear, lastChannel);
        m_onMapRequestStartTime = JavaSystem.currentTimeMillisStatic();
        game.m_errLogOnMapRequest = true;
        return sent;
    }

    /// <returns>How the player has set the game, for the server's records.</returns>
    private string OptionText()
    {
        if (Options is not { } o)
        {
            return "";
        }
        string screen = ResolutionSetting.sNowOrientation switch
        {
            ScreenOrientation.Portrait => "DP1",
            ScreenOrientation.PortraitUpsideDown => "DP2",
            ScreenOrientation.LandscapeLeft => "DL1",
            ScreenOrientation.LandscapeRight => "DL2",
            ScreenOrientation.AutoRotation => "DAR",
            _ => "",
        };
        return $"C{o.getCharaCreateMax()}/R{o.getScreenSetting()}/{screen}/OTP{o.isOperationTallType()}/OTL{o.isOperationWideType()}" +
            $"/SL{Bit(o.isDispSilhouette())}/ATP{Bit(o.isEnableAutoTargetPlayer())}/TXF{Bit(o.isEnableTextureFilter())}";
    }

    private static int Bit(bool on) => on ? 1 : 0;
}
