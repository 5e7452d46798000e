using System.Collections;
using static yxMobile.CharacterListManager;

namespace mainMode;

/// <summary>The player chooses, makes or deletes a character, and goes into the world with it.</summary>
public sealed partial class ModeCharaSel2 : IMainMode, IInputTextObserver
{
    private readonly MultiKeyInput m_keys = new();
    private readonly WaitProgressData m_waitProgress = new();

    private CharacterSelectControl? m_screen;
    private Dialog_Base? m_dialog;

    /// <summary>
    /// The steps of the selection. Each waits for one thing, and these follow on each other:
    /// <code>
    /// CONNECT         LISTS: the connection stands
    /// LISTS, FILES    FILES, DOWNLOAD: the server has told what files there are, and they are here
    /// DOWNLOAD        BANNERS: the characters are known; NO_LIST: the server refuses to tell them
    /// BANNERS         SELECT: the pictures are here, or take too long
    /// SELECT          START, or what the player opens; all of these lead back to it:
    ///                 CREATE, DELETE, ADD_SLOT, SERVER_SELECT, ACCOUNT, OPTIONS, CHALLENGE_CONFIRM
    /// NAME_WARNING    ASK_NAME, CHANGE_NAME (the player types), NAME_CONFIRM, NAME_SENT, CONNECT
    /// START_CONNECT   FILM, START: the connection had to be made anew
    /// FILM            START: the opening film is here, or not wanted
    /// START           the zone
    /// </code>
    /// Whatever waits for the server may end in ERROR, whose question leads to the portal or out of the game.
    /// </summary>
    public enum CHRSEL_MODE
    {
        NONE, CONNECT, LISTS, FILES, DOWNLOAD, BANNERS, SELECT = 10, CREATE, DELETE, CHANGE_NAME, START_CONNECT, START, ERROR, SERVER_SELECT, ADD_SLOT,
        NAME_WARNING, NAME_CONFIRM, NAME_SENT, CHALLENGE_CONFIRM, ACCOUNT, FILM, NO_LIST, OPTIONS, ASK_NAME
    }

    public CHRSEL_MODE m_mode { get; private set; }

    /// <summary>The screen takes the player's choice.</summary>
    public bool IsChoosing => m_mode is CHRSEL_MODE.SELECT or CHRSEL_MODE.NO_LIST;

    /// <summary>Null until a list is known.</summary>
    public CharaSelData? m_charaSelData => OwnCharacters.getCharaSelData();

    /// <summary>The next one to choose a character logs in anew. Everybody does, so there is nothing to remember.</summary>
    public static void SetNeedLogin()
    {
    }

    public void cleanUp()
    {
        m_keys.cleanup();
        (m_mode, m_create) = (CHRSEL_MODE.NONE, null);

        Game.setKeyTimeOutLength(GameDataSet.KEYTIMEOUT_NORMAL_ERROR);
        Game.m_syncItemManager.cleanup();
        Game.m_opening?.loadCharacterIds(GameDataSet.CHARACTER_SLOTMAX);
        Game.m_displayedDressupNaviIds.loadCharacterIds(m_charaSelData?.m_slotMax ?? Game.getMyCharacterSlotMax());
        Game.clearServerErrorRetry();
        Game.m_autoGreeting.deleteObject();
    }

    public void start()
    {
        m_waitProgress.Init();
        Resources.setRequestBlockSizeMax(ResourceManager.REQUEST_BLOCK_SIZE_MAX_TCP_MOVIE); // a film comes in few parts
        Resources.setRequestBlockSize(ResourceManager.getRequestBlockSizeMax());
        Resources.setRequestSomeFileMode(Resources.getRequestSomeFileModeDefault());
        TbxMainThreadDispatcher.Instance.Enqueue(LoadBackgroundImage());
        GameMain.getInstance().setAppFooter(false);
        MenuNavi.initalize();
        m_view.cleanup();
        m_view.setDisableAmbient(false);
        m_view.create(ViewWidth, ViewHeight);
        AutoSignIn.cleanup();
        UseServer(FirstServer());
        Connect();
    }

    public void proceed()
    {
        AutoSignIn.proceed();
        OwnCharacters.proceed(Game.m_oneFlameSpeed);

        // A new character has faded to black: it goes into the world from there.
        bool isLeaving = m_create is not null && m_mode is CHRSEL_MODE.START or CHRSEL_MODE.START_CONNECT or CHRSEL_MODE.FILM;
        if (m_mode is not (CHRSEL_MODE.CREATE or CHRSEL_MODE.ACCOUNT) && !isLeaving && !m_screen.Live())
        {
            OpenScreen();
        }
        ProceedPreview(Game.m_oneFlameSpeed);
        PulseServerName(Game.m_oneFlameSpeed);
        Step(Game);
    }

    public void keyEventProceed()
    {
        if (m_mode == CHRSEL_MODE.OPTIONS && Game.m_OpWindow2 is { } options && !(options.isOpenLayer() && options.keyEventProceed(m_keys)))
        {
            options.closeLayer();
            m_screen?.SetMask(false);
            PopMenu();
        }
    }

    public void exit()
    {
        (m_mode, wwwSearchInfo) = (CHRSEL_MODE.NONE, null);
        _answer.End();
        SkipFilm();
        Resources.setRequestBlockSizeMax(Util.isPoorMemoryTerminal() ? ResourceManager.REQUEST_BLOCK_SIZE_MAX_TCP : ResourceManager.REQUEST_BLOCK_SIZE_MAX_TCP_MOVIE);
        Resources.setRequestBlockSize(ResourceManager.REQUEST_BLOCK_SIZE_DEFAULT);
        CloseDialog();
        CloseQuestion();
        Game.m_accountDataOperationWindow.closeLayer();
        Game.m_accountDataDeleteWindow.closeLayer();
        Game.m_charaMakeWindow.closeLayer();
        Game.m_OpWindow2.closeLayer();
        CloseScreen();
        m_view.exit();
        m_view.delLinkCharaView();
        RenderModel2D.Main.Release();
        Game.UpdateArmsTimeStamp(equipPoint: -1, isDressup: false); // what a character has when it enters is not new
        Game.UpdateArmsTimeStamp(equipPoint: -1, isDressup: true);
        AutoSignIn.setConnectedConnectFailTrapMode(false);
        m_isWebViewOpen = false;
    }

    public void draw()
    {
    }

    public void resumeEventProceed()
    {
    }

    public void exitDraw(GameDataSet.GAMEMODE nextGameMode)
    {
    }

    public void rotateSetting() => Game.m_charaMakeWindow.rotateSetting();

    /// <summary>The start's landscape stands in, should the screen not have come with the first frames.</summary>
    private IEnumerator LoadBackgroundImage()
    {
        yield return null;
        if (m_mode == CHRSEL_MODE.CONNECT && !m_screen.Live())
        {
            StartBackground.loadBgImage();
        }
    }

    private void OpenScreen()
    {
        StartBackground.dispose();
        m_screen = ZQResources.Load<Template>(CharacterSelectControl.Path)?.Open(ZQUITools.FindUIRoot(true)!).Get<CharacterSelectControl>();
        if (m_screen is not { } screen)
        {
            return;
        }
        screen.SetConnectIdLabel(GameDataSet.connectId);
        ShowServers();
        ChangeMode(m_mode);
    }

    private void CloseScreen()
    {
        CloseServerList();
        ForgetModels();
        if (m_screen.Live())
        {
            m_screen.Close();
        }
        m_screen = null;
    }

    private void ChangeMode(CHRSEL_MODE mode)
    {
        m_mode = mode;
        m_waitProgress.m_message = mode == CHRSEL_MODE.ERROR ? "" : Texts.LOADING;
        if (!m_screen.Live())
        {
            return;
        }
        bool waits = mode is < CHRSEL_MODE.SELECT or CHRSEL_MODE.START_CONNECT or CHRSEL_MODE.START or CHRSEL_MODE.FILM or CHRSEL_MODE.NAME_SENT
            or CHRSEL_MODE.ERROR;
        if (IsChoosing)
        {
            ShowMenu(m_screen);
        }
        else if (waits)
        {
            ScreenKeys.HideGuide(CharacterSelectControl.JOYCON_GROUP_ID);
        }
        m_screen.SetWaitMessage(waits ? m_waitProgress.m_message : null);
    }
}
