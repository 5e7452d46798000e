/*
 * Looks at the connection's state in each frame and acts on it: log in when it is up, resume when
 * it was interrupted, show a dialog or the error mode when it failed. The login step in
 * m_NetworkManager_lastGameMode_sub is the shared memory between frames: it decides whether LogIn
 * sends, and the error paths set it to ERROR_WAIT. During a zone halt FollowZoneHalt takes over
 * from all this. connectionTypeSet replaces the connection object itself.
 */
namespace yxMobile;

/// <summary>Turns what happens to the connection into what the game does about it.</summary>
public sealed partial class GameMain
{
    /// <summary>Milliseconds that the way to another zone may take.</summary>
    private const int LongestZoneHalt = 30000;

    /// <summary>Every frame.</summary>
    public void networkManager()
    {
        int state = Connection.getState();
        // While the player changes zones, a lost connection leads to the zone login instead of an
        // error screen, so the switch below must not see it.
        if (Game.m_zoneHalt)
        {
            FollowZoneHalt(Connection, Game, state);
            return;
        }
        // A state that is not listed needs no action in this frame.
        switch (state)
        {
            case IRMQState.IRMQ_STATE_UP:
                LogIn(Connection, Game);
                break;
            case IRMQState.IRMQ_STATE_INTERRUPTEDIO:
                Resume(Connection);
                break;
            case IRMQState.IRMQ_STATE_CONNECTFAIL or IRMQState.IRMQ_STATE_CONNECTFAIL_CODE or IRMQState.IRMQ_STATE_CONNECTDOWN
                or IRMQState.IRMQ_STATE_CONNECTDOWN30 or IRMQState.IRMQ_STATE_NO_SERVER or IRMQState.IRMQ_STATE_SESSION_PER_SEC_MAX:
                if (!IsTakenCareOf(Connection, Game, state))
                {
                    // The state was read and recorded before this, so the dialog still gets the
                    // cause although the connection is cleaned up.
                    Connection.cleanup();
                    Game.startServerErrorRetryDialog(state);
                }
                break;
            case IRMQState.IRMQ_STATE_CONGESTION:
                if (!IsTakenCareOf(Connection, Game, state))
                {
                    // The message stays 30 seconds longer than usual.
                    ShowError(Connection, Game, state, Texts.MES_INDEX_SP_03312, 30000);
                }
                break;
            case IRMQState.IRMQ_STATE_SESSION_FAILED:
                if (!IsTakenCareOf(Connection, Game, state))
                {
                    ShowError(Connection, Game, state, Texts.CONNECT_NO_SESSION, 3000);
                }
                break;
            case IRMQState.IRMQ_STATE_MEAINTENANCE:
                if (!IsTakenCareOf(Connection, Game, state))
                {
                    // The maintenance times come from the connection, so the text is built before
                    // ShowError cleans it up.
                    string message = Game.getMaintenanceMessage(Game.getMyCharacterNum(), Connection.getMainteStartTime(), Connection.getMainteEndTime(), false);
                    ShowError(Connection, Game, state, message, 0);
                }
                break;
            case IRMQState.IRMQ_STATE_SOCKETCON or IRMQState.IRMQ_STATE_GSWAIT:
                if (!IsTakenCareOf(Connection, Game, state))
                {
                    Connection.cleanup();
                    // Does the same as ShowError up to this step, but serverErrorSocketCon takes
                    // the place of a message text.
                    Game.m_NetworkManager_lastGameMode_sub = GameDataSet.LASTGAMEMODESUB_ERROR_WAIT;
                    Game.serverErrorSocketCon();
                    ShowErrorMode(Game, state);
                }
                break;
        }
    }

    /// <summary>Goes over to a new connection, which is always a WebSocket.</summary>
    /// <param name="type">What was asked for.</param>
    public void connectionTypeSet(int type)
    {
        // Nothing to do, and a running WebSocket is not interrupted.
        if (Game.m_connectionType == GameDataSet.CONNECTION_WEBSOCKET)
        {
            return;
        }
        // The old connection has to be closed before the new one takes its key; afterwards a
        // lookup finds only the new one.
        Connection.close();
        Game.m_connectionType = GameDataSet.CONNECTION_WEBSOCKET;
        BootOption.setDefaultTcpMode(true);
        Game.m_connectionTCPPort = BootOption.getDefaultStartTCPPort();
        RMQWebSocket rmq = new();
        InstanceManager.getInstance().setInstance(rmq, INSTANCEID.RMQ);
        // The larger request blocks are used only in the character selection, and only with enough
        // memory.
        bool large = Game.m_nowGameMode == GameDataSet.GAMEMODE.CHARASEL2 && !Util.isPoorMemoryTerminal();
        Resources.setRequestBlockSize(large ? ResourceManager.REQUEST_BLOCK_SIZE_MAX_TCP_MOVIE : ResourceManager.REQUEST_BLOCK_SIZE_MAX_TCP);
        // Makes the limit equal to the size just chosen, so the two cannot drift apart.
        Resources.setRequestBlockSizeMax(Resources.getRequestBlockSize());
        // The same three sizes as in initialize, since this object has not been set up yet.
        rmq.initialize(RECVBUFF_SIZE_MAX_TCP, SENDBUFF_SIZE, TMPRESPONSE_SIZE_MAX);
        rmq.cleanup();
        // The receiver is set up anew along with the connection, and its temporary size has to be
        // given again after that.
        m_recvMessage.initialize();
        m_recvMessage.setTempRecvDataSize(RECVBUFF_SIZE_MAX_TCP);
        Services.Find<ModeGraphicTitle>(INSTANCEID.GAMEMODE_GRAPHICTITLE)?.netCleanUp();
    }

    private static void Resume(IRMQ rmq)
    {
        rmq.resumeReqTcp(); // a connection ignores the request for the other kind
        rmq.resumeReqWebSocket();
    }

    private static void FollowZoneHalt(IRMQ rmq, GameDataSet game, int state)
    {
        // Ending the halt here does not end the method: the state is still handled by the halt's
        // rules in this frame, and by the switch from the next one on.
        if (game.IsZoneHaltOver(LongestZoneHalt))
        {
            game.EndZoneHalt();
        }
        if (state == IRMQState.IRMQ_STATE_INTERRUPTEDIO)
        {
            // An interruption keeps the halt going; only the connection is asked to resume.
            Resume(rmq);
        }
        else if (state != IRMQState.IRMQ_STATE_UP)
        {
            // Reached in any state but up and interrupted. The failure is recorded, the zone login
            // is entered and the halt ends, even if its time was not over.
            Record(rmq, game, state);
            game.setGameMode(GameDataSet.GAMEMODE.ZONELOGIN, $"GameMain.network({state}) zoneHalt");
            game.EndZoneHalt();
        }
    }

    /// <summary>One try a frame until the connection takes the request.</summary>
    private void LogIn(IRMQ rmq, GameDataSet game)
    {
        // Each start step moves on to its CONNECTREQ step once the request is taken, so the login
        // is not sent again. In other steps, such as ERROR_WAIT, nothing happens.
        switch (game.m_NetworkManager_lastGameMode_sub)
        {
            case GameDataSet.LASTGAMEMODESUB_START:
                Services.Find<ModeGraphicTitle>(INSTANCEID.GAMEMODE_GRAPHICTITLE)?.SetConnectOK();
                if (SendLogin(game))
                {
                    game.m_NetworkManager_lastGameMode_sub = GameDataSet.LASTGAMEMODESUB_CONNECTREQ;
                }
                break;
            case GameDataSet.LASTGAMEMODESUB_START_AUTO_CONNECT:
                // A resumed session needs no login: || then skips SendLogin, and the step moves on
                // at once.
                if (rmq.getSessionType() == IRMQState.SessionType.Resession || SendLogin(game))
                {
                    game.StartLoginWait();
                    game.m_NetworkManager_lastGameMode_sub = GameDataSet.LASTGAMEMODESUB_CONNECTREQ_AUTO_CONNECT;
                }
                break;
        }
    }

    private bool SendLogin(GameDataSet game)
    {
        // On false the caller leaves the step as it is, and the next frame tries again.
        if (!Requests.loginRequest(game.getLastGameUid()))
        {
            return false;
        }
        game.StartLoginWait();
        return true;
    }

    /// <summary>Every failure is recorded; then those who connect by themselves may deal with it.</summary>
    private static bool IsTakenCareOf(IRMQ rmq, GameDataSet game, int state)
    {
        // Recorded before the observer and before any cleanup, while the connection still holds
        // the reason and dates of this failure.
        Record(rmq, game, state);
        return rmq.execErrorObserver(state);
    }

    /// <param name="time">Milliseconds that the message stays longer than usual.</param>
    private static void ShowError(IRMQ rmq, GameDataSet game, int state, string message, int time)
    {
        rmq.cleanup();
        // Stops LogIn from sending until another step is set.
        game.m_NetworkManager_lastGameMode_sub = GameDataSet.LASTGAMEMODESUB_ERROR_WAIT;
        game.setServerErrorRetryOff(true); // else the screen waits for a question and shows nothing
        ShowErrorMode(game, state);
        game.setErrMessage(message, extraTime: time);
    }

    private static void ShowErrorMode(GameDataSet game, int state)
    {
        game.setGameMode(GameDataSet.GAMEMODE.ERRMESSAGE, $"GameMain.network({state})");
        game.m_autoGreeting?.deleteObject();
    }

    private static void Record(IRMQ rmq, GameDataSet game, int state)
    {
        IRMQState.ERROR_REASON reason = rmq.getErrorReason();
        // Takes the login step and mode as they were at the failure; ShowError overwrites both
        // afterwards.
        game.setErrLogNet(new()
        {
            State = state,
            Reason = reason,
            ReasonMemo = reason == IRMQState.ERROR_REASON.NONE ? "" : rmq.getErrorReasonMemo(),
            Date = rmq.getErrorDate(),
            RequestDate = rmq.getConnectReqData(),
            LastSendDate = rmq.getLastSendDate(),
            LastRecvDate = rmq.getLastRecvDate(),
            IsNetworkEnabled = Util.isNetworkEnable(),
            SentBytes = RMQWebSocket.Statistics.m_totalSendBytes,
            ReceivedBytes = RMQWebSocket.Statistics.m_totalRecvBytes,
            RecentBytes = RMQWebSocket.Statistics.getRecvAveSize60secString(),
            RecentTimes = RMQWebSocket.Statistics.getRecvAveSize60secTimeString(),
            LoginStep = game.m_NetworkManager_lastGameMode_sub,
            Mode = game.m_nowGameMode,
        });
        // Once this flag is set, the record is also kept as the previous client error log.
        if (game.m_errLogMapIn)
        {
            game.recordPrevClientErrorLog(true);
        }
    }
}
