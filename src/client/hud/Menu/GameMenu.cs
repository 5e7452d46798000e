namespace drawLib;

/// <summary>The main menu.</summary>
public sealed partial class GameMenu
{
    public const int MID_VIRTUALPAD = 0x10000100, MID_AUTORUNBUTTON = 0x10000300;

    /// <summary>The tutorial lets the player act.</summary>
    public bool m_flagTutorialActionEnable = true;

    public bool m_easyMoveNaviPlaying;

    public int m_mainMenuSelecting;

    /// <summary>The step of the shortcut menu's animation, 0 at rest, and whether it is spread out.</summary>
    public int m_GuiShortCutControlProc_Mode;

    public bool m_GuiShortCutCtlWiedView;

    public ActionButtonControl? m_actionButtonControl;

    public ChatMenuController? m_chatMenuControl;

    public ShortcutControl? m_shortcutControl;

    public TabFocusControl? m_tabFocusControl;

    /// <summary>A hint shows.</summary>
    public bool m_flagTutorialEnable;
    public int m_tutorialType;
    public int m_currentClass;
    public int m_nowMenuRoot;
    public MenuLimitInfo? m_menuLimitInfo;

    /// <summary>Null while the menu is closed.</summary>
    public MainMenuController? m_mainMenuController;
    public MenuNavi m_menuNavi = new();
    public Node? m_spriteForUI_HIDE_PORTION, m_mainMenuButtonForUI_HIDE;
    public Button? m_mainMenuButton;

    public bool isTabFocus => NotBuilt.Yet<bool>();

    public void initialize(MultiKeyInput keyInput, GameDataSet gds) => NotBuilt.Yet();

    public void cleanup() => NotBuilt.Yet();

    public void releaseMenu() => NotBuilt.Yet();

    public MenuResult proceed() => NotBuilt.Yet<MenuResult>();

    public void draw(Graphics g) => NotBuilt.Yet();

    public void rotateSetting() => NotBuilt.Yet();

    public void SetMenuWindowDisp(bool bDisp, bool bDispMenu, bool bDispChat) => NotBuilt.Yet();

    public void SetMainMenuDisp(bool show) => NotBuilt.Yet();

    public void subWindowDelete() => NotBuilt.Yet();

    public bool shortcutDialogPlay(MultiKeyInput keys) => NotBuilt.Yet<bool>();

    public void CreateMainMenu() => NotBuilt.Yet();

    public void DestroyMainMenu() => NotBuilt.Yet();

    public void SaveSelectMenuAndIconNum() => NotBuilt.Yet();

    public void setRootCounter() => NotBuilt.Yet();

    public void directOpenMenu(int menuId, DisplayKeyCode closeShortCutKey) => NotBuilt.Yet();

    public void SetMainScreenShowMode(MainScreenShowMode mode) => NotBuilt.Yet();

    public void setTutorialMessage(string message) => NotBuilt.Yet();

    public void SetTutorialEnable(int type, bool enable, bool log) => NotBuilt.Yet();

    /// <param name="lines">Null when there is nothing to tell.</param>
    public void updateTrackingQuestInfo(string[]? lines, string mapName, int type) => NotBuilt.Yet();

    public const int MID_MINIMAP = 268435968;

    public void ChangeMainScreenShowMode() => NotBuilt.Yet();

    public bool isPartyMenu() => NotBuilt.Yet<bool>();

    public bool isTopMenu() => NotBuilt.Yet<bool>();
}
