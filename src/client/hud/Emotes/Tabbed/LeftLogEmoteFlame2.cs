/*
 * Builds four tabbed pages of emote icons and decides what a click on an icon does. Init fills the
 * pages and opens the one with all emotes; each icon's click comes back to OnEmoteIconClick, which
 * plays the emote or opens a registration window, depending on m_mode. Icons get their marks from
 * SetMarks, both when they are bound and when UpdateMarks goes over the pages. The history is only
 * flagged as stale when an emote is played, and LateFrame refills it.
 */
namespace yxMobile;

/// <summary>The emote frame with tabs. A click plays an emote; in two other modes it goes into a favourite slot or a shortcut instead.</summary>
public sealed partial class LeftLogEmoteFlame2 : EmoteFlame
{
    private const int PageHeight = 264;

    private readonly EmoteTabWindow m_tabWindow;
    private readonly EmoteIconWindow[] m_emoteIconWindows;
    private readonly EmoteHistoryWindow m_emoteHistoryWindow;
    private readonly Flow m_moveTabButtonObj;
    /// <summary>
    /// A flag and not a direct refill, so several emotes in one frame cost a single refill.
    /// </summary>
    private bool _historyIsStale;

    private LeftLogEmoteFlame2(Slide slide, MainScreen_LeftLogChat panel) : base(slide, panel)
    {
        Flow column = slide.Column(Width);
        m_registInfo = column.Column("RegistInfo").On(Ground.Plate);
        m_registInfoLabel = m_registInfo.Paragraph("Text", style: TextStyle.Small);
        Flow plate = column.Column("Plate", Sizes.Small).On(Ground.Plate).Padded(Inside, Sizes.Small);
        TabBar tabs = plate.Tabs("Tabs",
            [Texts.CHAT_EMOTES_HISTORY, Texts.CHAT_EMOTES_ALL, Texts.CHAT_EMOTES_STAMPS, Texts.CHAT_EMOTES_MOTIONS], keys: false);
        Flow pages = plate.Pile("Pages").High(PageHeight);
        Flow history = pages.Column(nameof(EmoteTabType.History)).Grow();
        m_emoteHistoryWindow = history.Node.Add(new EmoteHistoryWindow(history, this));
        // The order must match the tab titles above, because title, button and page are joined by
        // position: index 2 is the stamps in each.
        m_emoteIconWindows = [m_emoteHistoryWindow, Page(EmoteTabType.All), Page(EmoteTabType.Stamp), Page(EmoteTabType.Motion)];
        m_tabWindow = tabs.Node.Add(new EmoteTabWindow
        {
            m_tabWindows = m_emoteIconWindows,
            m_tabButtons = [.. m_emoteIconWindows.Select((page, i) => tabs[i].Ground.Node.Add(new ArrowTabButton { Head = tabs[i], Content = page.Node }))],
            m_changeTabAction = FocusFirstEmoteIcon,
        });
        m_tabWindow.Init();
        // Hung on the tab buttons and not on m_changeTabAction, which does not run after a touch
        // on a tab.
        Array.ForEach(m_tabWindow.m_tabButtons, tab => tab.SetOpenCallback(() => PageShown(tab.Content!)));

        Flow foot = plate.Row("Foot", Sizes.Hair);
        m_moveTabButtonObj = foot.Row("Arrows", Sizes.Hair);
        LeftLogChatFlame.SmallButton(m_moveTabButtonObj, "LeftTab", "glyph_chevron-left").OnClick.Add(m_tabWindow.MoveLeft);
        LeftLogChatFlame.SmallButton(m_moveTabButtonObj, "RightTab", "glyph_chevron-right").OnClick.Add(m_tabWindow.MoveRight);
        foot.Space();
        _favoriteSwitch = ModeSwitch(foot, Mode.RegistFavorite, "glyph_star", Texts.MES_INDEX_EMOTE_FAVORITE_WINDOW_TITLE);
        _shortcutSwitch = ModeSwitch(foot, Mode.RegistShortcut, "glyph_flash", Texts.CHAT_EMOTES_SHORTCUT);
        LeftLogChatFlame.SmallButton(foot, "BackToLog", "glyph_close").OnClick.Add(panel.OnClick_Emote);
        (m_favoriteWindow, m_favoriteTips, m_favoriteGrid) = BuildFavoriteWindow(slide.Node);
        // Comes last because it uses the switches, the info row and the favourite window. Neither
        // registration window is open yet, so no focus is moved here.
        ChangeMode(Mode.None);

        EmoteIconWindow Page(EmoteTabType type)
        {
            Flow page = pages.Column($"{type}").Grow();
            return page.Node.Add(new EmoteListWindow(page, type, this));
        }
    }

    public enum EmoteTabType
    {
        History, All, Stamp, Motion
    }

    /// <param name="corner">The lower left corner of the chat panel.</param>
    public static LeftLogEmoteFlame2 Create(Node corner, MainScreen_LeftLogChat panel)
    {
        Slide slide = Slide.Create(corner, "Emotes", above: 1);
        return slide.Node.Add(new LeftLogEmoteFlame2(slide, panel));
    }

    /// <summary>
    /// An id without emote data counts as no favourite, even if the list still holds it.
    /// </summary>
    public static bool IsFavoriteEmote(int emoteId) => IsKnown(emoteId) && m_characterEmoteDataSet.GetFavoriteList().Contains(emoteId);

    public static bool IsShortcutEmote(int emoteId) =>
        IsKnown(emoteId) && ShortcutManager2.getInstance().IsShortcutData(ShortcutManager2.SHORTCUT_TYPE_EMOTE, emoteId);

    public override void Close()
    {
        // Ends any open registration before the frame closes, so the next opening starts with
        // clicks that play.
        ChangeMode(Mode.None);
        base.Close();
    }

    public override void FocusSet(bool set)
    {
        if (set)
        {
            // Taking the focus away needs nothing here. OnCloseRegistWindow also calls this to
            // bring the focus back to the page.
            m_tabWindow.GetSelectEmoteIcon()?.SetFocus();
        }
    }

    /// <summary>Call when an emote was played.</summary>
    public void EmoteHistoryUpdate() => _historyIsStale = true;

    /// <summary>Call when the shortcuts have changed.</summary>
    public void SetIsShortcutEmote() => UpdateMarks();

    public void OnEmoteIconClick(EmoteIcon emoteIcon, EmoteData emoteData)
    {
        // With a controller, a click counts only while the panel has the tab focus.
        if (EventCamera.Scheme == Scheme.Controller && !Panel.IsTabFocus)
        {
            return;
        }
        // Runs before the check, so an icon whose emote is unknown still shows its frame and name,
        // but does nothing more.
        emoteIcon.EnableFrameAndName(true);
        if (!IsKnown(emoteData.EmoteId))
        {
            return;
        }
        switch (m_mode)
        {
            case Mode.None:
                Game.StartEmote(emoteData.EmoteId);
                break;
            case Mode.RegistFavorite:
                OpenFavoriteRegistWindow(emoteData);
                break;
            case Mode.RegistShortcut:
                OpenShortcutWindow(emoteData);
                break;
        }
    }

    internal void SetMarks(EmoteIcon icon)
    {
        // The icon must hold an emote: Bind sets it first, and m_EmoteIconList leaves out icons
        // without one.
        int id = icon.m_EmoteData!.EmoteId;
        icon.SetFavorite(IsFavoriteEmote(id));
        icon.SetShortCut(IsShortcutEmote(id));
        icon.SetRegist(id == _registEmoteId);
    }

    protected override void Init()
    {
        foreach (EmoteIconWindow page in m_emoteIconWindows)
        {
            page.Node.Active = true; // a list that is hidden has no size
            page.CreateEmoteIcons(m_characterEmoteDataSet);
        }
        _historyIsStale = true;
        // Comes after the loop, which has made every page active, so that the tabs settle on one
        // page.
        m_tabWindow.ChangeTabWindow(EmoteTabType.All);
    }

    protected override void LateFrame()
    {
        base.LateFrame();
        if (_historyIsStale)
        {
            _historyIsStale = false;
            List<int> history = m_characterEmoteDataSet.GetEmoteHistoryList();
            // FindAll returns a separate list, so entries can be removed while it is walked. With
            // history 4, 8, 6 and 8 unknown, 4 and 6 remain. The next line counts on this, as it
            // takes the data of each id to be present.
            history.FindAll(static id => !IsKnown(id)).ForEach(m_characterEmoteDataSet.RemoveEmoteHistoty);
            m_emoteHistoryWindow.SetHistoryEmoteIcons(history.ConvertAll(static id => Game.GetEmoteData(id)!));
        }
    }

    private static bool IsKnown(int emoteId) => Game.GetEmoteData(emoteId) is not null;

    private void PageShown(Node page)
    {
        // Laid out again each time its tab opens, and keys are let in only while the panel has the
        // tab focus.
        page.Get<Flow>()!.Arrange();
        page.LetKeysIn(Panel.IsTabFocus);
    }

    private void FocusFirstEmoteIcon()
    {
        // With nothing hovered the left side is null, which differs from true, so the page still
        // takes the focus.
        if (EventCamera.Hovered?.IsBelow(m_moveTabButtonObj.Node) != true) // keys that step through the tabs stay on the arrow
        {
            m_tabWindow.InitFocus();
        }
    }

    private void UpdateMarks() => Array.ForEach(m_emoteIconWindows, page => page.m_EmoteIconList.ForEach(SetMarks));
}
