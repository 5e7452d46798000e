namespace drawLib;

/// <summary>
/// The main menu of one stay in a zone: its entries, the screen that shows them, the field display and the guidance.
/// The main game mode makes a new one whenever it starts.
/// </summary>
public sealed partial class GameMenu
{
    public readonly MenuNavi m_menuNavi = new();

    /// <summary>Null locks nothing.</summary>
    public MenuLimitInfo? m_menuLimitInfo;

    /// <summary>The guide to the quest button shows.</summary>
    public bool m_easyMoveNaviPlaying;

    /// <summary>A beginner's lesson is about the shortcut icons, so they show although guidance runs.</summary>
    public bool m_menuNaviOperationSlide_DispShortcutMenu;

    /// <summary>Above 0 from the press that opened the menu until that press is over.</summary>
    public int m_mainMenuSelecting;

    /// <summary>The entry whose children show; 0 is the top level.</summary>
    private int m_nowMenuRoot;

    private int m_topMenuRoot;
    private MultiKeyInput m_keyInput = new();

    /// <summary>The level from which the last action was chosen: the way back from its window leads there.</summary>
    public string m_mainMenuCurrentRootMenuID { get; set; } = "";

    /// <summary>Null while the menu is closed.</summary>
    public MainMenuController? m_mainMenuController
    {
        get => field.Live() && !field.IsClosed ? field : null;
        private set;
    }

    public void initialize(MultiKeyInput keyInput)
    {
        m_keyInput = keyInput;
        loadBaseMenuData();
        buildMenu();
    }

    /// <summary>Returns to the state of a closed menu.</summary>
    public void cleanup()
    {
        m_topMenuRoot = m_nowMenuRoot = 0;
        buildMenu();
        CloseTutorialDialog();
        m_tutorialDialogMsg = "";
        if (Game.isMyDead())
        {
            SetMenuWindowDisp(bDisp: false, bDispMenu: false, bDispChat: false);
        }
        loadMainScreen();
        m_mainMenuCurrentRootMenuID = "";
    }

    public void releaseMenu()
    {
        CloseTutorialDialog();
        m_menuNavi.cleanup();
        DestroyMainMenu(); // before the field display goes: closing the top level loads it
        release();
    }

    /// <summary>Never a choice: the screen reports those itself.</summary>
    public MenuResult proceed() => new(MenuResult.Nothing, 0, "");

    [Spare]
    public void directOpenMenu(int menuId)
    {
        m_topMenuRoot = m_nowMenuRoot = menuId;
        buildMenu();
    }

    public bool isTopMenu() => m_topMenuRoot == m_nowMenuRoot;

    public int getMenuRoot() => m_nowMenuRoot;

    /// <summary>Opens the menu's screen at the level of the last choice, and gives it the input.</summary>
    public void CreateMainMenu()
    {
        m_mainMenuController ??= MainMenuController.Open();
        if (m_mainMenuController is not { } screen)
        {
            return;
        }
        screen.Setup(m_keyInput, m_mainMenuCurrentRootMenuID);
        SetMenuWindowDisp(bDisp: false, bDispMenu: true, bDispChat: false);
        Game.changeControlMode(GameDataSet.CTRLMODE_MENU);
    }

    public void DestroyMainMenu() => m_mainMenuController?.OnMenuOff();

    public void SaveSelectMenuAndIconNum() => m_mainMenuCurrentRootMenuID = m_mainMenuController?.CurrentRootMenuID ?? "";
}
