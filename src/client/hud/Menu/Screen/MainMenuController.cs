/*
 * Runs one window whose grid is emptied and refilled for each menu level, above a row of fixed
 * icons that stays. Open builds the window from its template, and Setup must follow to hand over
 * the key input and the first level. Levels change in the coroutine ShowLevel, which looks the id
 * up in the map that Register filled, while Frame refreshes icon states, money and guidance.
 * OnMenuOff closes the screen, and GetCurrentSelectMenuExecId tells what was chosen.
 */
using System.Collections;
using System.Runtime.CompilerServices;

namespace drawLib;

/// <summary>The screen of the main menu: a grid of icons, level by level. It records a chosen action, which the main game mode then runs.</summary>
public sealed partial class MainMenuController : WindowView
{
    public const string Path = "prefabs/orvLUMO/MainMenu/MainMenu";
    public const string MENU_ID_ROOT_CHARACTER = "0x00030400";
    public const int MAIN_ICON_DISPLAY_COUNT_MAX = 12;

    private const int Columns = 4, Rows = MAIN_ICON_DISPLAY_COUNT_MAX / Columns;

    /// <summary>Runs after the screen has closed.</summary>
    public Action? m_closeAction;

    /// <summary>
    /// MainMenuLayout.Grid builds new settings at each read, so this one array is kept: Register
    /// writes the parents into these very objects.
    /// </summary>
    private readonly MainMenuIconSetting[] m_iconSettingList = MainMenuLayout.Grid;
    private readonly Dictionary<string, MainMenuIconSetting> m_iconSettingMap = [];
    private readonly List<MainMenuIcon> m_activeMainIconList = [], m_subRootMenuIcons = [];
    private readonly MainMenuIcon m_gmIcon;
    private readonly Flow m_mainGrid;

    private MultiKeyInput m_multiKeyInput = new();
    private int m_selectedMenuExecID = -1;
    private string m_currentMenuParentID = "";
    private bool m_isUpdatingMainMenuList;

    /// <summary>The debug mode, which also shows the icons that are not released.</summary>
    private bool m_allIconOn;

    private MainMenuController(Node root) : base(root.Window(Texts.MAIN_MENU_TITLE, WindowSize.Medium with { Height = 0 }))
    {
        (m_miniKXLabel, m_miniKorbLabel) = BuildMoney(Window.Header);
        // Three rows of tiles and the two gaps between them, 3 * (116 + gap) - gap. The height is
        // fixed, so a level with few icons takes the same room as a full one.
        Flow room = Window.Body.Column("Room").High(Rows * (MainMenuIcon.TileHeight + Sizes.Base) - Sizes.Base);
        m_mainGrid = room.Grid(Columns, gap: Sizes.Base);

        m_gachaBanner = BuildGachaBanner();
        Flow line = Window.Body.Row("Line").On(Ground.Well).High(Sizes.Field);
        _info = line.Text("Info").Grow();
        (m_dropRank, m_dropNow, m_dropMax) = BuildDropInfo(line.Row("Drops", Sizes.Small));

        Flow fixedIcons = Window.Footer.Row("Fixed").Grow();
        m_subRootMenuIcons.AddRange(MainMenuLayout.Fixed.Select(setting => MainMenuIcon.Small(fixedIcons, setting, OnClickedSubMenuIcon)));
        m_gmIcon = MainMenuIcon.Small(fixedIcons, MainMenuLayout.GameMaster, OnClickedGmIcon);
        m_gmIcon.SetShown(false);

        (m_naviMask, m_naviWidget) = BuildGuidance(root);
        Array.ForEach(m_iconSettingList, Register);
        Window.OnBack.Add(OnClickedBackButton);
        Window.OnClose.Add(OnClickedCloseButton);
    }

    /// <summary>An action was chosen.</summary>
    public bool m_isSelected { get; private set; }

    /// <summary>It is destroyed at the end of the frame.</summary>
    public bool IsClosed { get; private set; }

    /// <summary>The id of the level that shows; empty at the top.</summary>
    public string CurrentRootMenuID { get; private set; } = "";

    /// <returns>Null while there is no interface.</returns>
    public static MainMenuController? Open() =>
        ZQUITools.OpenPrefab(null, Template.Find(Path), once: false, addDepth: Sizes.WindowDepth)?.Get<MainMenuController>();

    public void Setup(MultiKeyInput keyInput, string rootMenuID)
    {
        m_allIconOn = Game.mainMenuDebugMode;
        m_multiKeyInput = keyInput;
        Game.m_gameMenu.updateMenuData();
        UpdateMainMenuList(rootMenuID);
        // The first level's tiles come only after ShowLevel has yielded, and it refreshes the
        // states again once they exist.
        UpdateIconStates(forced: true);
        DisableNaviCursor();
        ShowGachaBanner();
    }

    /// <summary>Closes the screen and gives the input back to the field.</summary>
    public void OnMenuOff()
    {
        if (IsClosed)
        {
            return;
        }
        // Set before the other steps, so that a second call, even one that they cause, does
        // nothing.
        IsClosed = true;
        m_multiKeyInput.cleanup();
        Game.resetInputMyCharacterControl();
        if (Game.m_controlMode == GameDataSet.CTRLMODE_MENU) // a window or a talk that has taken over keeps the input
        {
            Game.changeControlMode(GameDataSet.CTRLMODE_NORMAL);
        }
        // The menu data is cleared only on leaving from the top level with nothing chosen; after a
        // choice, or from a lower level, it stays.
        if (IsOpenedRootMenu() && !m_isSelected)
        {
            Game.m_gameMenu.cleanup();
        }
        ZQUITools.DestroyGameObject(m_gmMenuWindow);
        Node.Active = false;
        Scene.Destroy(Node);
        // Comes last, when input and control mode have been dealt with, so the action starts from
        // a finished close.
        m_closeAction?.Invoke();
    }

    public int GetCurrentSelectMenuExecId() => m_isSelected ? m_selectedMenuExecID : -1;

    public bool IsOpenedRootMenu() => CurrentRootMenuID.Length == 0;

    [Spare]
    public bool IsOpenedCharacterMenu() => CurrentRootMenuID == MENU_ID_ROOT_CHARACTER;

    public GameMenu.MenuData? GetMenuData(MainMenuIconSetting setting) => Game.m_gameMenu.Find(setting.MenuID);

    public override bool CheckFocus() => base.CheckFocus() && !m_checkTutorial;

    /// <summary>
    /// Runs when the module is loaded, before Open can be called, so that Template.Find knows the
    /// path by then.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new MainMenuController(root)));

    protected override void Frame()
    {
        if (IsClosed)
        {
            return;
        }
        // Icons are sifted only while a level is built, so a switch of the debug mode needs a
        // rebuild, which goes back to the top level.
        if (m_allIconOn != Game.mainMenuDebugMode)
        {
            m_allIconOn = Game.mainMenuDebugMode;
            UpdateMainMenuList("");
        }
        m_gmIcon.SetShown(Game.isEnableGMMenu);
        if (m_gmMenuWindow.Live())
        {
            return;
        }
        if (Window.Focus.IsTop && m_multiKeyInput.oneCheckKey(DisplayKeyCode.KEY_MENU) && !m_multiKeyInput.checkKey(DisplayKeyCode.PAD_L1))
        {
            Sounds.PlaySEJoyCon(CSEManager.JoyConSE.Cancel);
            OnClickedCloseButton();
            return;
        }
        UpdateIconStates(forced: Game.m_deadProc);
        ShowMoney();
        FollowFocus();
        MoveNaviCursor();
        ShowDropInfo();
    }

    /// <summary>A second setting with the same id is left out with all below it.</summary>
    private void Register(MainMenuIconSetting setting)
    {
        // An empty id is left out because it stands for the top level, and TryAdd keeps the first
        // setting of an id.
        if (setting.menuID.Length == 0 || !m_iconSettingMap.TryAdd(setting.menuID, setting))
        {
            return;
        }
        foreach (MainMenuIconSetting child in setting.children)
        {
            // The child "0x00030401" gets the parent "0x00030400" here; settings of the top level
            // keep their empty parent.
            child.parentMenuID = setting.menuID;
            Register(child);
        }
    }

    private void UpdateMainMenuList(string rootMenuID) => Run(ShowLevel(rootMenuID));

    private IEnumerator ShowLevel(string rootMenuID)
    {
        // A request that comes during a change waits here frame by frame, so two runs never fill
        // the grid at once.
        while (m_isUpdatingMainMenuList)
        {
            yield return null;
        }
        m_isUpdatingMainMenuList = true;
        m_mainGrid.Widget.Alpha = 0;
        yield return null; // the icon that was clicked is destroyed only after its click is over

        // An empty or unknown id finds nothing and gives the top level. "0x00140000" finds the
        // forge group, so its seven children fill the grid, the back button shows and the parent
        // is empty.
        MainMenuIconSetting? level = m_iconSettingMap.GetValueOrDefault(rootMenuID);
        (CurrentRootMenuID, m_currentMenuParentID) = (level?.menuID ?? "", level?.parentMenuID ?? "");
        Window.HasBack = level is not null;
        Window.Title!.Text = level is null ? Texts.MAIN_MENU_TITLE : Util.getGameMessageFromLabel(level.msgIdx);
        m_activeMainIconList.Clear();
        m_mainGrid.Clear();
        foreach (MainMenuIconSetting setting in level?.children ?? m_iconSettingList)
        {
            AddCreateMainMenuIcon(setting);
        }
        UpdateIconStates(forced: true);
        // The new tiles get one frame while still invisible; only then does the grid show again
        // and the next request may start.
        yield return null;

        m_mainGrid.Widget.Alpha = 1;
        if (!m_checkTutorial)
        {
            Window.Focus.First = m_activeMainIconList.FirstOrDefault()?.Node;
        }
        m_isUpdatingMainMenuList = false;
    }

    private void AddCreateMainMenuIcon(MainMenuIconSetting setting)
    {
        // The debug mode lets disabled settings through as well, but MainMenuIcon.UpdateState
        // still keeps those unusable.
        if (setting is { enabled: true, released: true } || m_allIconOn)
        {
            m_activeMainIconList.Add(MainMenuIcon.Tile(m_mainGrid, setting, OnClickedMenuIcon));
        }
    }
}
