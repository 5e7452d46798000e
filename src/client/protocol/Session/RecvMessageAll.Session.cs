/*
 * Follows a session from login to its end. TakeSession picks by id: a login result goes on to
 * automatic sign-in or the title screen, and a logout goes to TakeLogout, which chooses by reason
 * and present mode what the player sees next. Endings that close the connection go through
 * CloseSession, which also marks the state for the main loop. A change of zone skips it and moves
 * on to the zone login instead.
 */
namespace yxMobile;

/// <summary>Login and logout.</summary>
public sealed partial class RecvMessageAll
{
    /// <summary>The server keeps this message up for a day: the client is too old.</summary>
    private const int Day = 86400000;

    private bool TakeSession(GameDataSet game, int id, BinaryAdapter body)
    {
        switch (id)
        {
            case SV_LOGIN_REQUEST_RESULT_OK:
                TakeLogin(game, body);
                break;
            case SV_RECONNECT_LOGIN_REQUEST_RESULT_OK:
                game.setReconnectZoneInMode(true);
                break;
            case SV_LOGIN_RESOURCE_LIST_REQUEST_RESULT:
                body.skipInt32(); // the account's number
                string name = body.readStringS();
                int image = body.readInt32();
                // The name and image are read before this and the zone id after it, so the place
                // can only be set once the character id is out of the way.
                game.m_myCharacterId = body.readInt32();
                game.setLastPlace(zoneId: body.readInt32(), name, image);
                game.setLoadingLoginResourceList(false);
                // Comes last, since the file list fills the rest of the body.
                TakeLoginResources(game, body);
                break;
            case SV_LOGOUT_SEQ_START_RESPONSE:
                game.setLogoutKey(body.readStringS());
                break;
            case SV_LOGOUT_REQUEST_ONREASON:
                TakeLogout(game, body.readInt32(), body.readStringS());
                break;
            case SV_HEARTBEAT_RESPONSE:
                Connection.updateRecvHeartBeatResponseTime();
                break;
            default:
                return false;
        }
        return true;
    }

    /// <summary>
    /// The list is optional. With fewer than 4 bytes left, the one held before stays.
    /// </summary>
    private static void TakeLoginResources(GameDataSet game, BinaryAdapter body)
    {
        if (body.leftSize() >= 4)
        {
            game.setLoginResourceIdDataSet(analyzeResourceIdList(body));
        }
    }

    private void TakeLogin(GameDataSet game, BinaryAdapter body)
    {
        body.skipInt32(); // the account's number
        int result = body.readInt32();
        // Taken before the result is tested, so a refused login still delivers its file list.
        TakeLoginResources(game, body);
        if (result != 0)
        {
            game.setErrLogQuickLoginRefused();
            return;
        }
        Requests.clientAccountActionOfflineList();
        // The sub mode tells who started the login. The title screen may be gone by now, and then
        // nobody is told.
        if (game.m_NetworkManager_lastGameMode_sub == GameDataSet.LASTGAMEMODESUB_CONNECTREQ_AUTO_CONNECT)
        {
            AutoSignIn.loginResultOK();
        }
        else
        {
            Services.Find<ModeGraphicTitle>(INSTANCEID.GAMEMODE_GRAPHICTITLE)?.loginResultOK();
        }
    }

    private void TakeLogout(GameDataSet game, int reason, string message)
    {
        GameDataSet.GAMEMODE mode = game.m_nowGameMode;
        game.setErrLogLogout(reason);
        // An error is on the screen already. Whatever the reason, even a change of zone, the
        // session is closed and that screen is left as it is.
        if (mode == GameDataSet.GAMEMODE.ERRMESSAGE)
        {
            CloseSession(game, nameof(LOGOUT_PARAM.LOGOUT_PARAM_SV_DISCONNECT_SILENT));
            return;
        }
        // A reason without a case, such as 5 or 6, is only logged and leaves the connection open.
        switch ((LOGOUT_PARAM)reason)
        {
            case LOGOUT_PARAM.LOGOUT_PARAM_CL_REQUEST:
                TakeAskedLogout(game, message);
                break;
            case LOGOUT_PARAM.LOGOUT_PARAM_CHANGE_ZONE:
                GoToZoneLogin(game);
                break;
            case LOGOUT_PARAM.LOGOUT_PARAM_SV_DISCONNECT_SILENT:
                CloseSession(game, nameof(LOGOUT_PARAM.LOGOUT_PARAM_SV_DISCONNECT_SILENT));
                break;
            case LOGOUT_PARAM.LOGOUT_PARAM_SV_DISCONNECT or LOGOUT_PARAM.LOGOUT_PARAM_PROTOCOL_VERSION:
                TakeDismissal(game, (LOGOUT_PARAM)reason, message);
                break;
        }
    }

    /// <summary>The logout that this client asked for.</summary>
    private void TakeAskedLogout(GameDataSet game, string message)
    {
        const string from = "RecvMessage.LOGOUT_PARAM_CL_REQUEST";
        GameDataSet.GAMEMODE mode = game.m_nowGameMode;
        bool idle = mode == GameDataSet.GAMEMODE.NOCONTROL_ERROR; // that screen has its own text
        // On the NOCONTROL_ERROR screen the present text is set again, so the server's message
        // does not replace it.
        game.setErrMessage(idle ? game.m_errMessage1 : Lines(message));
        CloseSession(game, nameof(LOGOUT_PARAM.LOGOUT_PARAM_CL_REQUEST));
        if (mode == GameDataSet.GAMEMODE.MAIN)
        {
            game.setErrMessage("");
            // An open logout window is only told that the answer came, and the mode does not
            // change here. Without it the player goes straight to the play diary.
            if (game.m_LogoutWindow.isOpenLayer())
            {
                game.m_LogoutWindow.setLogoutCmdReceived(true);
            }
            else
            {
                Change(game, GameDataSet.GAMEMODE.GO_PLAYDIARY, from);
            }
        }
        else if (AutoSignIn is { UseConnect: AutoConnect.USE_CONNECT.ON or AutoConnect.USE_CONNECT.LOGOUT, ConnectPhase: AutoConnect.CONNECT_PHASE.LOGOUT_WAIT })
        {
            // Automatic sign-in was waiting for this logout and goes on by itself, so no error
            // screen is shown.
            AutoSignIn.logoutRequestOK();
        }
        else if (!idle)
        {
            // Reached in all other modes except NOCONTROL_ERROR, which keeps its own screen.
            game.setErrMessageNoWaitMode(true);
            Change(game, GameDataSet.GAMEMODE.ERRMESSAGE, from);
        }
    }

    /// <summary>The session goes on at the zone's own server.</summary>
    private void GoToZoneLogin(GameDataSet game)
    {
        // Does not call CloseSession, so neither the write mode nor the sub mode is set to an
        // ended state here.
        game.addErrLogDisconnectReason(nameof(LOGOUT_PARAM.LOGOUT_PARAM_CHANGE_ZONE));
        Requests.resetCycle();
        game.setEnableDirectQuickLogin(false);
        if (game.m_nowGameMode == GameDataSet.GAMEMODE.CHARASEL2)
        {
            game.clearClientErrorLogAtZoneLoginFromCharaSel();
        }
        game.setErrLogLogoutChangeZone();
        game.setGameMode(GameDataSet.GAMEMODE.ZONELOGIN, "RecvMessage.LOGOUT_PARAM_CL_REQUEST");
        game.EndZoneHalt();
    }

    /// <summary>The server sends the player away, and says why.</summary>
    private void TakeDismissal(GameDataSet game, LOGOUT_PARAM reason, string message)
    {
        // The extra time is a whole day for a wrong protocol version and 0 for a plain disconnect.
        game.setErrMessage(Lines(message), extraTime: reason == LOGOUT_PARAM.LOGOUT_PARAM_PROTOCOL_VERSION ? Day : 0);
        CloseSession(game, reason.ToString());
        game.m_autoGreeting.deleteObject();
        game.m_opening?.cleanup();
        // Set before the mode changes, so automatic sign-in is already detached when the error
        // screen begins.
        AutoSignIn.UseConnect = AutoConnect.USE_CONNECT.DETACH;
        game.setServerErrorRetryOff(true);
        if (game.m_nowGameMode == GameDataSet.GAMEMODE.CHARASEL2)
        {
            game.clearServerErrorRetry();
        }
        Change(game, GameDataSet.GAMEMODE.ERRMESSAGE, $"RecvMessage.SV_LOGOUT_REQUEST_ONREASON({(int)reason})");
    }

    /// <summary>The main loop then takes the connection as ended by the server.</summary>
    private void CloseSession(GameDataSet game, string reason)
    {
        // The one way to end a session here: log the reason, clean up, then forbid writing, after
        // which SendMessage drops new requests. The sub mode comes last and marks the error state.
        game.addErrLogDisconnectReason(reason);
        Connection.cleanup();
        Connection.setWriteOkMode(false);
        game.m_NetworkManager_lastGameMode_sub = GameDataSet.LASTGAMEMODESUB_ERROR_WAIT;
    }

    /// <summary>The player must see the next screen even when the one before fails to close.</summary>
    private static void Change(GameDataSet game, GameDataSet.GAMEMODE mode, string from)
    {
        try
        {
            game.setGameMode(mode, from);
        }
        catch (Exception e)
        {
            // Logged and not thrown again, so a failing screen does not break off the handling of
            // the logout.
            Utilzq3d.logException(e, from);
        }
    }

    /// <summary>Why the server ends a session.</summary>
    private enum LOGOUT_PARAM
    {
        /// <summary>
        /// The server's number is cast straight to these values, so they are part of the protocol
        /// and must not be renumbered.
        /// </summary>
        LOGOUT_PARAM_SV_DISCONNECT_SILENT = -1, LOGOUT_PARAM_SV_DISCONNECT = 0, LOGOUT_PARAM_CL_REQUEST = 1, LOGOUT_PARAM_CHANGE_ZONE = 2,
        LOGOUT_PARAM_PROTOCOL_VERSION = 4,

        // Nothing to do
        LOGOUT_PARAM_CHARASEL_CHANGE_ZONE = 5, LOGOUT_PARAM_PRE_CHANGE_ZONE = 6
    }
}
