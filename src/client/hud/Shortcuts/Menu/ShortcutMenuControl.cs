/*
 * Holds two fixed icons, for guide and quests, and a switch that stays hidden. Frame works out
 * from the game's state whether the menu is visible and lets makeList follow the wide view, which
 * Game.m_gameMenu owns. Clicks go to that menu by id. When the tab focus leaves, OnFocus remembers
 * the icon, and TakeFocus returns to it later. Quest text is merely stored here, and the quest
 * icon fetches it in its own Frame.
 */
namespace yxMobile;

/// <summary>The small menu below the map: the guide to the controls, and the quests with the progress of the tracked one.</summary>
public sealed class ShortcutMenuControl : Behaviour
{
    /// <summary>
    /// The two negative ids are marks for m_lastId: no icon so far, and the switch, which is no
    /// ShortcutMenuIcon and so has no id of its own.
    /// </summary>
    private const int TabId = 22, ID_NONE = -1, ID_SWITCH = -2;

    public bool dispFlag;

    private readonly Flow m_windowWidget;
    private readonly ShortcutMenuIcon[] _icons;
    private readonly Button _switch;
    private readonly ZQUIKeyNavigation m_switchKeyNavigation;
    private readonly TabFocusItem _focusStop;
    private bool m_isTabFocus, _isWide;

    /// <summary>The icon that had the focus last.</summary>
    private int m_lastId = ID_NONE;

    private ShortcutMenuControl(Flow place)
    {
        m_windowWidget = place.Column("ShortcutMenu", Sizes.Small).Holding(Pivot.TopRight);
        Flow icons = m_windowWidget.Row("Icons", Sizes.Small).Aligned(Pivot.Right);
        _switch = icons.IconButton("Switch", "SHORTCUT_MENU_ICON_OPEN").InField();
        _switch.OnClick.Add(OnClickSwitch);
        _switch.SetShown(false); // it is for entries beyond the fixed icons, and the game has none
        m_switchKeyNavigation = _switch.Node.Get<ZQUIKeyNavigation>()!;
        ShortcutMenuIcon guide = ShortcutMenuIcon.Create(icons, ShortcutMenuIcon.ShortcutID.Navi, "glyph_help-circle", this);
        ShortcutMenuIcon quests = ShortcutMenuIcon.Create(icons, ShortcutMenuIcon.ShortcutID.Quest, "glyph_clipboard-text", this);
        quests.AddInfo(m_windowWidget);
        // Gives the first focus a target: m_lastId is still ID_NONE then, and TakeFocus finds no
        // icon for it.
        quests.m_keyNavigation.startsSelected = true;
        _icons = [guide, quests];
        _focusStop = m_windowWidget.FocusStop(TabId);
        _focusStop.m_onChangeEvent = OnFocus;
    }

    public string m_questInfo { get; private set; } = "";

    public static ShortcutMenuControl Create(MainScreen screen) => screen.QuestPlace.Node.Add(new ShortcutMenuControl(screen.QuestPlace));

    /// <summary>The goal of a jewel's flight. Null: no icon here stands for the draws.</summary>
    public static Node? m_GachaJewelGetEffectEndPointObject => null;

    public void updateQuestInfo(string infoList) => m_questInfo = infoList;

    public void makeList(bool forced)
    {
        // Runs in each frame, so it returns early unless the view has changed or the caller forces
        // it.
        bool isWide = Game.m_gameMenu.m_GuiShortCutCtlWiedView;
        if (!forced && isWide == _isWide)
        {
            return;
        }
        _isWide = isWide;
        _switch.SetIcon(isWide ? "SHORTCUT_MENU_ICON_CLOSE" : "SHORTCUT_MENU_ICON_OPEN");
        if (m_isTabFocus)
        {
            TakeFocus();
        }
    }

    /// <summary>The panel follows its corner by itself.</summary>
    public void rotateSetting()
    {
    }

    /// <summary>
    /// Asks the game menu for the other view. _isWide changes later, when makeList reads the menu's
    /// flag.
    /// </summary>
    public void OnClickSwitch() => Game.m_gameMenu.OnClickShortcutMenu(_isWide ? GameMenu.SHORTCUT_ID_ICONCLOSE : GameMenu.SHORTCUT_ID_ICONOPEN);

    public void OnFocus(bool focus)
    {
        m_isTabFocus = focus;
        if (focus)
        {
            TakeFocus();
            return;
        }
        // Prefers what is hovered now, the switch or an icon. With neither, the earlier id stays,
        // so the focus can still return there.
        m_lastId = EventCamera.Hovered == _switch.Node ? ID_SWITCH : Array.Find(_icons, static icon => icon.Node == EventCamera.Hovered)?.m_id ?? m_lastId;
        // m_isTabFocus is already false here, so a forced rebuild does not take the focus back.
        makeList(forced: _isWide);
        _focusStop.ClearKeyNavigations();
    }

    public void ClearTabFocus() => _focusStop.ClearTabFocus();

    protected override void Frame()
    {
        bool isMapOpen = Stage.isWorldMapOpened();
        // Computed anew in each frame, so a value written from outside does not last.
        dispFlag = !Game.isBattleMode() && !isMapOpen && !IsHeldBy(Game.m_gameMenu.m_menuNavi) && !Game.isUIHide()
            && Game.m_controlMode != GameDataSet.CTRLMODE_MENU;
        m_windowWidget.Node.Active = dispFlag; // hiding it clears its focus
        makeList(forced: false);
    }

    /// <summary>
    /// A guide that is not enabled does not hold the menu, whatever its mode. Of the enabled ones,
    /// GachaJewel leaves it visible and the slide guide decides by its own flag.
    /// </summary>
    private static bool IsHeldBy(MenuNavi guide) => guide.enable && guide.m_mode switch
    {
        MenuNavi.Mode.GachaJewel => false,
        MenuNavi.Mode.EasyMoveOperationSlide => !Game.m_gameMenu.m_menuNaviOperationSlide_DispShortcutMenu,
        _ => true,
    };

    private void TakeFocus()
    {
        _focusStop.FocusKeyNavigations();
        // The switch takes the focus only when visible, and then if the view is wide or it had the
        // focus last. An id without an icon leaves the focus unset here.
        if (_switch.Node.Active && (_isWide || m_lastId == ID_SWITCH))
        {
            m_switchKeyNavigation.SetFocus();
        }
        else
        {
            Array.Find(_icons, icon => icon.m_id == m_lastId)?.m_keyNavigation.SetFocus();
        }
    }
}
