/*
 * Connects to the zone's game server and logs the character in, a step at each call of proceed.
 * cleanUp must run first: it resets the state and puts the server into cleanUpFlagID. While that
 * is not -1, proceed only tries to connect; after that it waits for the connection, sends the
 * login and watches for the timeout. LogIn also readies the resource manager for the zone's
 * downloads and may ask for stored files under PreloadRequest, which ModeZoneInitialize looks up
 * when it makes its own list.
 */
namespace mainMode;

/// <summary>
/// The way into a zone: connects to its game server, logs the character in, and brings back what is still on the device. The server's
/// answer leads on.
/// </summary>
public sealed class ModeZoneLogin : ZoneEntryMode
{
    /// <summary>Milliseconds.</summary>
    private const int TIMEOUT_QUICK_LOGIN = 60000;

    /// <summary>
    /// Bytes added to the block size for the receiver, so that there is room for more than the
    /// block itself.
    /// </summary>
    private const int ReceiveReserve = 1024;

    /// <summary>Of the request for what is still on the device. The next mode waits for it.</summary>
    internal const int PreloadRequest = ZoneResourceList.REQ_ID_ZONERESOURCELIST;

    private readonly string m_InfoMessage = Texts.WORLD_LEAVING;

    /// <summary>The game server to go to; -1 when the connection leads there already.</summary>
    private int cleanUpFlagID = -1;

    /// <summary>The login was sent.</summary>
    private bool m_requed;

    /// <summary>When something last moved, in milliseconds of the client's clock; 0 before the login.</summary>
    private long m_quickLoginStartTime;

    public override void cleanUp()
    {
        m_requed = false;
        Game.setKeyTimeOutLength(GameDataSet.KEYTIMEOUT_NORMAL_ERROR);
        StartBackground.dispose();
        Game.recordPrevClientErrorLog(false);
        Game.startClientErrorLog();
        Game.EndServerErrorRetry();
        Loading.Restart();
        Game.ClearNaviPathPosList();
        m_quickLoginStartTime = 0;
        ChooseServer(Game);
        TellWhere(Game);
        Game.m_PartyManageInfo.cleanup();
        Game.m_autoGreeting.initTask(0);
        Game.m_autoGreeting.SetTipsMessage();
        GameMain.getInstance().setAppFooter(false);
        Game.m_AdventureNotifier.resetEffects();
        Game.m_progBar.start();
    }

    public override void proceed()
    {
        // Returns even when the connection was accepted, so the login goes out in a later call at
        // the earliest.
        if (cleanUpFlagID != -1)
        {
            Connect(Game, Connection);
            return;
        }
        if (Game.m_opening?.isPlaying() == true)
        {
            Game.m_opening.proceed();
        }
        // The bar stands still only in challenge map mode while the game is being continued by one
        // of the two conditions.
        if (!Game.isChallengeMapMode() || !Game.m_continueGame && !Game.isContinueGameByOpening())
        {
            Game.m_progBar.procceed((int)(Game.m_oneFlameSpeed * 1000));
        }
        Game.m_autoGreeting.proceed();
        if (!IsUp(Connection)) // GameMain.networkManager deals with failures
        {
            // Forgetting the login here makes it go out again once the connection is back.
            m_requed = false;
            return;
        }
        // Set before LogIn so that later calls do not repeat the login while the connection holds.
        if (!m_requed)
        {
            m_requed = true;
            LogIn(Game);
            return;
        }
        if (Resources is { m_downloadInfo: { m_serverReqNum: > 0 } info })
        {
            Loading.ShowCount(Game.m_progBar, info.m_serverCompleteNum, info.m_serverReqNum, Connection.getProgress());
        }
        // The start time is passed by reference, so Patience can move it on while the connection
        // still makes progress. At 0 no login is awaited and nothing can time out.
        if (m_quickLoginStartTime != 0 && Patience.IsOver(Connection, ref m_quickLoginStartTime, TIMEOUT_QUICK_LOGIN))
        {
            Connection.cleanup();
            Game.startServerErrorRetryDialog(IRMQState.IRMQ_STATE_QUICK_LOGIN_TIMEOUT);
        }
    }

    public override void exit() => Game.m_progBar.exit();

    protected override void ShowProgress(GameDataSet game) =>
        Loading.ShowShare(game.m_progBar, LoadingText.Share(Resources, game.m_greetingPeople), m_InfoMessage);

    private void ChooseServer(GameDataSet game)
    {
        cleanUpFlagID = game.m_gsId;
        // Connecting is skipped only if the connection is up and the direct login is allowed. That
        // permission is used up here, so the next entry connects unless it is granted again.
        if (Connection.getState() == IRMQState.IRMQ_STATE_UP && game.isEnableDirectQuickLogin())
        {
            cleanUpFlagID = -1;
            game.setEnableDirectQuickLogin(false);
            game.setErrLogGsConnect();
            game.setErrLogNetType();
        }
    }

    private static void TellWhere(GameDataSet game)
    {
        UI_ProgressBar bar = game.m_progBar;
        if (bar.isComplete())
        {
            bar.cleanup();
            bar.setProgressRate(1);
        }
        // A name wins over the zone number. Without one, zones 4000 to 4999 keep the label the bar
        // had: 3999 and 5000 get the leaving text, 4000 does not.
        if (game.m_zoneChangeName.Length > 0)
        {
            bar.setLabel(Texts.WORLD_ON_THE_WAY.Replace("<MAP_NAME>", game.m_zoneChangeName));
        }
        else if (game.m_toZoneId is < 4000 or > 4999)
        {
            bar.setLabel(Texts.WORLD_LEAVING);
        }
        bar.setDownLabel("");
        bar.setRealProgress(LoadingText.FirstProgress);
    }

    /// <summary>Asks again every frame until the connection takes it.</summary>
    private void Connect(GameDataSet game, IRMQ rmq)
    {
        rmq.setErrorResumeMode(true);
        // A connection type outside the three is not accepted; cleanUpFlagID then keeps its value
        // and proceed comes back here.
        bool accepted = game.m_connectionType switch
        {
            GameDataSet.CONNECTION_TCP => rmq.secondConnectReqTcp(cleanUpFlagID),
            GameDataSet.CONNECTION_WEBSOCKET => rmq.secondConnectReqWebSocket(cleanUpFlagID),
            GameDataSet.CONNECTION_HTTP => rmq.secondConnectReqHttp(cleanUpFlagID),
            _ => false,
        };
        game.setErrLogNetType();
        m_quickLoginStartTime = 0;
        if (accepted)
        {
            // From now on proceed goes past Connect and waits for the connection to be up.
            cleanUpFlagID = -1;
        }
    }

    private void LogIn(GameDataSet game)
    {
        game.setErrLogGsConnect();
        // Each login gives the zone its refetches anew; fixedResourcesReady counts up from here.
        game.m_zoneInitializeCacheRetry = 0;
        if (game.m_onMapReqCount == 0)
        {
            // Has to come before the lookup below, which reads from what was loaded.
            ZoneResources.load();
        }
        // The stored list counts only if it belongs to the zone being entered. If the last visit
        // on this server was to another zone, this is null and nothing is loaded ahead.
        ResourceIdDataSet[]? stored = ZoneResources.getResourceZoneData(game.m_gsId) is { m_resourceSet: not null } zone
            && zone.m_zoneId == game.m_toZoneId ? zone.loadCache(ZoneResources) : null;
        // A single file that would need downloading is enough to give up loading ahead; an empty
        // list counts as not here.
        bool allHere = stored is { Length: > 0 } && Resources.countNeedDownloadResource(stored) == 0;
        game.EndZoneHalt();
        if (game.isReconnectZoneInMode())
        {
            Requests.reconnectLoginRequest(game.m_myCharacterId);
        }
        else
        {
            Requests.quickLoginRequest(game.m_myCharacterId, game.m_areaWarpId, CSVersion.VERSION);
        }
        m_quickLoginStartTime = JavaSystem.currentTimeMillisStatic();
        Resources.setRequestBlockSize(ResourceManager.getRequestBlockSizeMax());
        Resources.setRequestSomeFileMode(Resources.getRequestSomeFileModeDefault());
        Resources.clearUpdateCache();
        Resources.clearQueue();
        Resources.clearDownloadInfo();
        // Must follow setRequestBlockSize, as it reads the size back: a block of 65536 bytes gives
        // 66560.
        Receiver.setTempRecvDataSize(Resources.getRequestBlockSize() + ReceiveReserve);
        TextureArray.getCommon().destroyAll(); // the previews leave entries behind whose pictures go with the pool
        ResPool.getCommonPool().cleanup();
        if (allHere)
        {
            // Asked for last, because clearQueue above would throw the request away again. The
            // answer goes to ZoneResources, not to this mode.
            Resources.autoDLGetBytesFromResourceIds(stored!, PreloadRequest, "", ResourceManager.ADL_FLAG_DL_SAVE, false, ZoneResources);
        }
    }
}
