namespace mainMode;

/// <summary>Between the news, an error or the end of a game and the choice of a character: makes everything as at the start, and passes on.</summary>
public sealed partial class ModeGraphicTitle : IMainMode
{
    /// <summary>Milliseconds after which the usual kind of connection is tried again.</summary>
    private const long ConnectionPause = 86400000, DebugConnectionPause = 180000;

    private const int TASK_TITLE_OPENING = 0x20000001, TASK_CONNECT_OK = 0x20000016, TASK_LOGIN_RESULT_OK = 0x20000020, TASK_TITLE_IDLE = 0x200001f0;

    private readonly MultiKeyInput m_iInputKey = new();

    public int m_nTaskIndex { get; private set; } = TASK_TITLE_IDLE;

    public void cleanUp()
    {
        Resources.clearQueue();
        Game.setKeyTimeOutLength(GameDataSet.KEYTIMEOUT_NORMAL_ERROR);
        Game.m_connectionTCPPort = BootOption.getDefaultStartTCPPort();
        ApplySound(Options);
        m_iInputKey.cleanup();
        m_nTaskIndex = TASK_TITLE_OPENING;
        ResetMenus();
        Connection.cleanup();
        Game.setContinueGame(false);
        Game.setContinueGameByOpening(false);
        Game.m_progBar.cleanup();
        httpChangeTimeCheck(Game, Options);
        Game.ChangeConnection(Game.isNetConnectionType() ? GameDataSet.CONNECTION_TCP : GameDataSet.CONNECTION_HTTP);
        Game.setServerErrorRetryOff(false);
        GameMain.getInstance().setAppFooter(Game.getMyCharacterNum() > 0);
        ModeGameMain.TidyMemory(); // the landscape of the selection comes beside what a zone has left
    }

    public void start()
    {
    }

    public void proceed()
    {
        if (Game.m_serverErrorRetryFlag && Game.m_autoGreeting.isStarted())
        {
            Game.m_autoGreeting.proceed();
        }
        Game.setGameMode(GameDataSet.GAMEMODE.CHARASEL2, "ModeGrapchisTitle.proceed(TITLE_SKIP)");
    }

    public void draw()
    {
        if (Game is { m_serverErrorRetryFlag: true })
        {
            if (Game.m_autoGreeting.isStarted())
            {
                Game.m_autoGreeting.draw();
            }
        }
        else if (!Game.m_serverErrorRetryFlagByOpening)
        {
            StartBackground.draw(nameof(ModeGraphicTitle));
        }
    }

    public void exit()
    {
        Game.setMiniMailRecvNum(0);
        m_nTaskIndex = TASK_TITLE_IDLE;
    }

    [Spare]
    public void resumeEventProceed()
    {
        Game.setMiniMailRecvNum(0);
        if (m_nTaskIndex == TASK_TITLEMENU)
        {
            makeMenu();
        }
    }

    public void exitDraw(GameDataSet.GAMEMODE nextGameMode)
    {
    }

    public void rotateSetting()
    {
    }

    /// <summary>The connection stands; the main loop sends the login.</summary>
    public void SetConnectOK() => m_nTaskIndex = TASK_CONNECT_OK;

    /// <summary>The server has let the player in.</summary>
    public void loginResultOK() => m_nTaskIndex = TASK_LOGIN_RESULT_OK;

    /// <summary>Takes the connection anew.</summary>
    public void netCleanUp()
    {
        Connection.cleanup();
    }

    private static void ApplySound(GameOptionDataSet? options)
    {
        if (options is null)
        {
            return;
        }
        Sounds.SetVolume(options.getSeVolume());
        Sounds.SetFlag(options.isSeEnable());
        Music.SetFlag(options.isEnableBgm());
        Music.SetVolume(options.getBgmVolume());
    }

    /// <summary>A connection that had to be made in another way is made in the usual one again after a day.</summary>
    private static void httpChangeTimeCheck(GameDataSet game, GameOptionDataSet? options)
    {
        long pause = Util.DEBUG_HTTPCHANGE_TIME ? DebugConnectionPause : ConnectionPause;
        if (options?.isHttpChangeTime() is { } since and not 0 && JavaSystem.wallTimeMillis() - since > pause)
        {
            game.setNetConnectionType(true);
            options.setConnectionType(true);
            options.setHttpChangeTime(0);
            options.save(false);
        }
    }
}
