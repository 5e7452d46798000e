namespace drawLib;

/// <summary>The main menu.</summary>
public sealed partial class GameMenu
{
    public const int MID_VIRTUALPAD = 0x10000100, MID_AUTORUNBUTTON = 0x10000300;

    public bool m_easyMoveNaviPlaying;

    public int m_mainMenuSelecting;

    public int m_currentClass;
    public int m_nowMenuRoot;
    public MenuLimitInfo? m_menuLimitInfo;

    /// <summary>Null while the menu is closed.</summary>
    public MainMenuController? m_mainMenuController;
    public MenuNavi m_menuNavi = new();

    public void initialize(MultiKeyInput keyInput, GameDataSet gds) => NotBuilt.Yet();

    public void cleanup()
    {
        NotBuilt.Yet();
        CloseTutorialDialog();
        m_tutorialDialogMsg = "";
        if (Game.isMyDead())
        {
            SetMenuWindowDisp(false, false, false);
        }
        loadMainScreen();
    }

    public void releaseMenu()
    {
        NotBuilt.Yet();
        CloseTutorialDialog();
        release();
    }

    public MenuResult proceed() => NotBuilt.Yet<MenuResult>();

    public void draw(Graphics g) => NotBuilt.Yet();

    public void CreateMainMenu() => NotBuilt.Yet();

    public void DestroyMainMenu() => NotBuilt.Yet();

    public void SaveSelectMenuAndIconNum() => NotBuilt.Yet();

    public void setRootCounter() => NotBuilt.Yet();

    public void directOpenMenu(int menuId, DisplayKeyCode closeShortCutKey) => NotBuilt.Yet();

    public const int MID_MINIMAP = 268435968;

    public bool isPartyMenu() => NotBuilt.Yet<bool>();

    public bool isTopMenu() => NotBuilt.Yet<bool>();
}
