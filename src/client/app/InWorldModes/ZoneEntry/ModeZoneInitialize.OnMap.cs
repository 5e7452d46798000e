/*
 * Sends the request that puts the character on the zone's map. sendOnMap first reports how the
 * last run ended, then empties the receiver, reads the last chat ids and picks the reconnect or
 * the normal request. cleanUp calls it early when nothing has to be fetched and nothing changed,
 * so it can run while the zone is still being built. The start time it stores is what the wait for
 * the answer is measured from.
 */
namespace mainMode;

/// <summary>Asks the server to put the character on the map.</summary>
public sealed partial class ModeZoneInitialize
{
    /// <summary>The game runs in the world: the next start knows whether it ended there.</summary>
    private const int InWorld = 1;

    /// <returns>True when the request left.</returns>
    public bool sendOnMap()
    {
        if (!Game.m_lastGameState_First)
        {
            // The stored state goes out before it is overwritten; in the other order the server
            // would be told InWorld whatever the last run had left.
            Requests.clientLastGameStateNotify(Options.getLastGameState());
            Options.setLastGameState(InWorld);
            Options.save(false);
            Game.setLastGameStateSent();
        }
        // Emptied before the request leaves, so that the clearing cannot throw away the answer to
        // it.
        Receiver.clearRecvQueueData();
        Receiver.clearOnMapYourCharacterNotifyData();
        int zone = Game.m_zoneId;
        if (Game.isReconnectZoneInMode())
        {
            // Must come before the three ids are read below, so that the reconnect request carries
            // what is left after the clearing.
            Game.clearZoneLastChatLogId(zone);
        }
        int lastPublic = Game.getLastChatLogId(CMessageWindow.MESSAGETYPE_PUBLIC, zone),
            lastNear = Game.getLastChatLogId(CMessageWindow.MESSAGETYPE_NEAR, zone),
            lastChannel = Game.getLastChatLogId(CMessageWindow.MESSAGETYPE_CHANNEL, zone);
        bool sent = Game.isReconnectZoneInMode() ? Requests.reconnectOnMapRequest(Game.m_onMapReqCount, lastPublic, lastNear, lastChannel)
            : Requests.onMapRequest(Game.m_areaWarpId, OptionText(), Game.m_onMapReqCount, Game.m_chatMode, Game.getLastClientErrorLog(),
                Utilzq3d.getMigrationId(), Utilzq3d.getSmartphoneMigrationId(), lastPublic, lastNear, lastChannel);
        // Set whether or not the request left; only the returned value tells the caller that.
        m_onMapRequestStartTime = JavaSystem.currentTimeMillisStatic();
        Game.setErrLogOnMapRequest();
        return sent;
    }

    /// <returns>How the player has set the game, for the server's records.</returns>
    private string OptionText()
    {
        string screen = ResolutionSetting.sNowOrientation switch
        {
            ScreenOrientation.Portrait => "DP1",
            ScreenOrientation.PortraitUpsideDown => "DP2",
            ScreenOrientation.LandscapeLeft => "DL1",
            ScreenOrientation.LandscapeRight => "DL2",
            ScreenOrientation.AutoRotation => "DAR",
            _ => "",
        };
        // The last three switches go through Bit and read 1 or 0. An orientation outside the five
        // adds nothing, so two slashes meet before OTP.
        return $"C{Options.getCharaCreateMax()}/R{Options.getScreenSetting()}/{screen}/OTP{Options.isOperationTallType()}/OTL{Options.isOperationWideType()}" +
            $"/SL{Bit(Options.isDispSilhouette())}/ATP{Bit(Options.isEnableAutoTargetPlayer())}/TXF{Bit(Options.isEnableTextureFilter())}";
    }

    private static int Bit(bool on) => on ? 1 : 0;
}
