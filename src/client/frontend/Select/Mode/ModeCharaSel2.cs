using static yxMobile.CharacterListManager;

namespace mainMode;

/// <summary>The player chooses, makes or deletes a character, and goes into the world with it.</summary>
public sealed partial class ModeCharaSel2 : IMainMode, IInputTextObserver
{
    private readonly MultiKeyInput m_keys = new();

    // Of the registry, fetched at each entry.
    private GameDataSet? m_iGDS;
    private AutoConnect m_ac = null!;
    private CharacterListManager m_clm = null!;
    private SendMessage m_sm = null!;

    private CharacterSelectControl? m_screen;
    private Node? m_land;
    private Dialog_Base? m_dialog;

    public enum CHRSEL_MODE
    {
        NONE, CONNECT, LISTS, DOWNLOAD, SELECT = 10, CREATE, DELETE, CHANGE_NAME, START_CONNECT, START, ERROR
    }

    /// <summary>What others find when they search for a character.</summary>
    public enum SearchInfoStatus
    {
        None, Update
    }

    public CHRSEL_MODE m_mode { get; private set; }

    public SearchInfoStatus searchInfoStatus { get; set; }

    /// <summary>The place that is chosen. Behind the characters stands a free one.</summary>
    public int SelectedIndex { get; private set; }

    private CharaSelOne[] Characters => m_clm.getCharaSelData()?.m_charaSelList ?? [];

    private CharaSelOne? Selected => Characters.ElementAtOrDefault(SelectedIndex);

    /// <summary>The next one to choose a character logs in anew. Everybody does, so there is nothing to remember.</summary>
    public static void SetNeedLogin()
    {
    }

    public void cleanUp()
    {
        m_iGDS = Services.Get<GameDataSet>(INSTANCEID.GAMEDATASET);
        m_ac = Services.Get<AutoConnect>(INSTANCEID.AUTO_CONNECT);
        m_clm = Services.Get<CharacterListManager>(INSTANCEID.CHARACTER_LIST_MANAGER);
        m_sm = Services.Get<SendMessage>(INSTANCEID.SENDMESSAGE);
        m_keys.cleanup();
        m_mode = CHRSEL_MODE.NONE;
        if (m_iGDS is not { } game)
        {
            return;
        }
        game.setKeyTimeOutLength(GameDataSet.KEYTIMEOUT_NORMAL_ERROR);
        game.m_syncItemManager.cleanup();
        game.m_opening?.loadCharacterIds(GameDataSet.CHARACTER_SLOTMAX);
        game.m_serverErrorRetryFlag = game.m_serverErrorRetryFlagByOpening = false;
        game.m_autoGreeting.deleteObject();
    }

    public void start()
    {
        Services.Find<GameStartBackgroundDraw>(INSTANCEID.GAMESTART_BACKGROUND_DRAW)?.dispose();
        GameMain.getInstance().setAppFooter(false);
        MenuNavi.initalize();
        m_ac.cleanup();
        ChooseServer();
        Connect();
    }

    public void proceed()
    {
        if (m_iGDS is not { } game)
        {
            return;
        }
        m_ac.proceed();
        m_clm.proceed(game.m_oneFlameSpeed);
        if (m_mode != CHRSEL_MODE.CREATE && !m_screen.Live())
        {
            OpenScreen();
        }
        Step(game);
    }

    public void keyEventProceed()
    {
        if (m_iGDS is { m_OpWindow2: { m_bOpenFlag: true } options })
        {
            if (!options.keyEventProceed(m_keys))
            {
                options.closeLayer();
            }
        }
        else if (m_screen.Live() && m_screen.CheckFocus() && m_keys.oneCheckBack())
        {
            TapExit();
        }
    }

    public void exit()
    {
        CloseDialog();
        m_iGDS?.m_charaMakeWindow.closeLayer();
        m_iGDS?.m_OpWindow2.closeLayer();
        CloseScreen();
        Scene.Destroy(m_land);
        m_land = null;
        m_iGDS?.UpdateArmsTimeStamp(equipPoint: -1, isDressup: false); // what a character has when it enters is not new
        m_iGDS?.UpdateArmsTimeStamp(equipPoint: -1, isDressup: true);
        m_ac.setConnectedConnectFailTrapMode(false);
        m_mode = CHRSEL_MODE.NONE;
        MainThread.Post(FigurePackages.Release); // the figures go with the end of this frame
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

    public void rotateSetting()
    {
    }

    private void OpenScreen()
    {
        if (!m_land.Live())
        {
            m_land = ZQUITools.OpenPrefab(ZQUITools.FindUIRoot(false), ZQResources.Load<Template>(LoadingBackground.SelectPath));
        }
        m_screen = ZQResources.Load<Template>(CharacterSelectControl.Path)?.Open(ZQUITools.FindUIRoot(true)!).Get<CharacterSelectControl>();
        if (m_screen is { } screen)
        {
            screen.m_cs2 = this;
            screen.SetServerButtonInfo(GameDataSet.m_GameServerName, m_selectedServerCondition);
            ShowCharacters();
            screen.Wait(m_mode != CHRSEL_MODE.SELECT);
        }
    }

    private void CloseScreen()
    {
        Scene.Destroy(m_screen.Live() ? m_screen.Node : null);
        m_screen = null;
    }

    private void ShowCharacters()
    {
        if (m_screen.Live())
        {
            m_screen.SetCharacters(Characters, m_clm.getCharaSelData()?.m_slotMax ?? 0, SelectedIndex);
            TapCharacterSlotBar(SelectedIndex, false);
        }
    }

    private void ChangeMode(CHRSEL_MODE mode)
    {
        m_mode = mode;
        if (m_screen.Live())
        {
            m_screen.Wait(mode is not (CHRSEL_MODE.SELECT or CHRSEL_MODE.DELETE or CHRSEL_MODE.CHANGE_NAME));
        }
    }

    public void changeTextureFilterMode(TextureFilter filterMode) => NotBuilt.Yet();
}
