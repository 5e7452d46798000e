/*
 * Builds the window's controls and decides which of them are visible. Register puts the
 * constructor behind Path, CPlayerStatusWindow opens that template, and it must call initialize
 * before the buttons are used, because their handlers go through _layer. setModeProfile then
 * chooses between the full window and the small note. The visible page follows from the chosen tab
 * and from playerStatusEquipInfo.disp, so code that changes disp calls ShowTab afterwards.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>The status window: the profile at the left, and at the right the tabs of values and equipment.</summary>
public sealed partial class PlayerStatusWindowControl : WindowView
{
    public const string Path = "prefabs/orvLUMO/PlayerStatus2/StatusWindow";

    /// <summary>
    /// These numbers are compared with m_tabWindow.Chosen, so they have to follow the order of the
    /// titles given to Tabs in the constructor.
    /// </summary>
    private const int TAB_INDEX_STATUS_BASE = 0, TAB_INDEX_STATUS_DETAIL = 1, TAB_INDEX_STATUS_EQUIP = 2;
    private const int PagesWidth = 580;

    /// <summary>Of a player who is blocked or offline it only says so.</summary>
    private static readonly WindowSize s_noteSize = new(WindowSize.Medium.Width, Height: 0);

    private readonly Flow _pages;
    private readonly TabBar m_tabWindow;

    /// <summary>Set by <see cref="initialize"/>, before any handler can run.</summary>
    private CPlayerStatusWindow _layer = null!;

    private PlayerStatusWindowControl(Node root) : base(root.Window(Texts.STATUS_TITLE, WindowSize.Large, "BT_CMN_MENUMYPAGE"))
    {
        Flow both = Window.Body.Row("ProfileAndPages", Sizes.Group).Grow();
        playerStatusProfile = new(both, Window.Footer, this);
        _pages = both.Column("Pages").Wide(PagesWidth).Aligned(Pivot.Top);
        m_tabWindow = _pages.Tabs("Tabs", [Texts.STATUS_TAB_BASE, Texts.STATUS_TAB_DETAIL, Texts.STATUS_TAB_EQUIP]);
        m_tabWindow.OnChange.Add(ShowTab);
        m_tabWindow[0].Ground.Node.Get<ZQUIKeyNavigation>()!.onLeft = playerStatusProfile.EditButton;
        playerStatusCapability = new(_pages, this);
        playerStatusCapability2 = new(_pages, this);
        playerStatusEquipControl = new(_pages);
        playerStatusEquipInfo = new();
        // No tab has changed yet, so OnChange has not run; this call sets the first visible page.
        ShowTab();
    }

    public PlayerStatusProfileControl playerStatusProfile { get; }

    public PlayerStatusCapability playerStatusCapability { get; }

    public PlayerStatusCapability2 playerStatusCapability2 { get; }

    public PlayerStatusEquipControl playerStatusEquipControl { get; }

    public PlayerStatusPotentialControl playerStatusPotentialControl => playerStatusEquipControl.Potentials;

    public PlayerStatusEquipInfo playerStatusEquipInfo { get; }

    public void initialize(CPlayerStatusWindow layer)
    {
        _layer = layer;
        // Another window to return to is enough for a back button. Without one, isReturnMenu is
        // true for the own character, who goes back to the menu, and false for another player.
        Window.HasBack = layer.isReturnMenu() || Game.HasWayBack;
        Window.OnBack.Add(OnClickBack);
        Window.OnClose.Add(OnClickClose);
        // The layer cuts the edited text to three lines and writes it back into the profile
        // through setMessage.
        playerStatusProfile.CommentEdited = layer.setPlayerComment;
        playerStatusProfile.Approach.Pressed = layer.OnClickApproach;
        playerStatusEquipControl.PageChanged = mode => layer.EquipListMode = mode;
    }

    /// <param name="url">Of the portal's avatar image.</param>
    public void setModeProfile(int sex, string url, bool isBlocked, bool isOffline)
    {
        playerStatusProfile.avatarLoad(sex, url);
        // Has to come before ShowTab below, which would otherwise hide the tab's page in favour of
        // an item detail.
        playerStatusEquipInfo.disp = false;
        bool isKnown = !isBlocked && !isOffline;
        // For a blocked or offline player the whole column of tabs and pages is hidden, and the
        // window shrinks to the note.
        _pages.SetShown(isKnown);
        Window.Size = isKnown ? WindowSize.Large : s_noteSize;
        ShowTab();
    }

    /// <summary>The item detail takes the place of the tab's page.</summary>
    public void setModeEquipInfo() => ShowTab();

    public void OnClosedEquipInfoDetailDialog()
    {
        _layer.OnClosedPopupDialog();
        playerStatusEquipInfo.disp = false;
        ShowTab();
    }

    /// <returns>False when the report dialog says so.</returns>
    public bool KeyEventProceed(MultiKeyInput keys)
    {
        if (playerStatusEquipInfo.disp)
        {
            playerStatusEquipInfo.TakeKeys(keys);
        }
        // Without a report dialog the call yields null, and null != false is true.
        return ReportDialog?.KeyEventProceed(keys) != false;
    }

    /// <summary>
    /// While the item detail is shown it gets the keys in KeyEventProceed, so the window itself
    /// reports no focus.
    /// </summary>
    public override bool CheckFocus() => base.CheckFocus() && !playerStatusEquipInfo.disp;

    /// <summary>
    /// The runtime calls this when the module loads, so the template is known before the layer
    /// looks up Path.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new PlayerStatusWindowControl(root)));

    protected override void Destroyed() => playerStatusProfile.release();

    private void ShowTab()
    {
        // While the item detail is shown, -1 matches none of the three tabs, and all three pages
        // are hidden.
        int tab = playerStatusEquipInfo.disp ? -1 : m_tabWindow.Chosen;
        playerStatusCapability.disp = tab == TAB_INDEX_STATUS_BASE;
        playerStatusCapability2.disp = tab == TAB_INDEX_STATUS_DETAIL;
        playerStatusEquipControl.disp = tab == TAB_INDEX_STATUS_EQUIP;
    }
}
