/*
 * Handles the two modes in which a clicked emote is registered and not played. ChangeMode sets the
 * mode, its switch and its help text, and closes the window of a mode that is off. Opening either
 * window goes through BeginRegist, which stores the emote's id and marks its icon; closing either
 * ends in OnCloseRegistWindow, which clears the id, the mark and the hidden arrows. A chosen
 * favourite slot is written and sent here, while the shortcut dialog reports its choice through
 * callbacks.
 */
namespace yxMobile;

/// <summary>Putting an emote into a favourite slot or a shortcut.</summary>
public sealed partial class LeftLogEmoteFlame2
{
    private readonly Flow m_registInfo, m_favoriteWindow, m_favoriteGrid;
    private readonly Label m_registInfoLabel, m_favoriteTips;
    private readonly Action<bool> _favoriteSwitch, _shortcutSwitch;
    private ShortcutRegistWindow? m_shortcutRegistWindow;
    private Mode m_mode;

    /// <summary>The emote for which a slot is being chosen.</summary>
    private int? _registEmoteId;

    public enum Mode
    {
        None, RegistFavorite, RegistShortcut
    }

    /// <summary>An emote that has a slot already changes places with the one in its new slot.</summary>
    public static void PutIntoSlot(List<int> slots, int emoteId, int slot)
    {
        // With slots 5, 7, 9, putting 9 into slot 0 moves 5 to slot 2 and gives 9, 7, 5; putting 4
        // into slot 1 gives 5, 4, 9. The old place must be filled before the new slot is
        // overwritten, or the emote held there would be lost.
        if (slots.IndexOf(emoteId) is >= 0 and int before)
        {
            slots[before] = slots[slot];
        }
        slots[slot] = emoteId;
    }

    public void ChangeMode(Mode mode)
    {
        m_mode = mode;
        // Both setters run on every change, so switching from favourites to shortcuts also closes
        // an open favourite window.
        SetFavoriteMode(mode == Mode.RegistFavorite);
        SetShortcutMode(mode == Mode.RegistShortcut);
        m_registInfo.SetShown(mode != Mode.None);
    }

    /// <returns>False when none was open.</returns>
    public bool CloseRegistWindow()
    {
        // Read before closing, since closing sets the id to null.
        bool wasOpen = _registEmoteId is not null;
        CloseFavoriteRegistWindow();
        CloseShortcutRegistWindow();
        return wasOpen;
    }

    /// <summary>The panel goes under another window: a dialog of the frame must not stay over that.</summary>
    protected override void TurnedOff() => ZQUITools.DestroyGameObject(m_shortcutRegistWindow);

    /// <summary>Ends a registration whose dialog went with the panel.</summary>
    protected override void TurnedOn() => CloseShortcutRegistWindow();

    private void SetFavoriteMode(bool enable)
    {
        _favoriteSwitch(enable);
        if (enable)
        {
            m_registInfoLabel.Text = Texts.MES_INDEX_EMOTE_REGIST_FAVORITE_EXPLANATION;
        }
        else
        {
            CloseFavoriteRegistWindow();
        }
    }

    private void SetShortcutMode(bool enable)
    {
        _shortcutSwitch(enable);
        if (enable)
        {
            m_registInfoLabel.Text = Texts.MES_INDEX_EMOTE_REGIST_SHORTCUT_EXPLANATION;
        }
        else
        {
            CloseShortcutRegistWindow();
        }
    }

    private void CloseFavoriteRegistWindow()
    {
        // SetFavoriteMode calls this whenever its mode is off, so the test keeps marks and focus
        // untouched when no window is open.
        if (m_favoriteWindow.Node.Active)
        {
            m_favoriteWindow.Node.Active = false;
            OnCloseRegistWindow();
        }
    }

    private void CloseShortcutRegistWindow()
    {
        // TurnedOff destroys the dialog but leaves this field set. The test therefore still holds
        // in TurnedOn, and the id, marks and arrows are reset there.
        if (m_shortcutRegistWindow is not null)
        {
            ZQUITools.DestroyGameObject(m_shortcutRegistWindow);
            m_shortcutRegistWindow = null;
            OnCloseRegistWindow();
        }
    }

    private void OnCloseRegistWindow()
    {
        // Cleared before UpdateMarks, because SetMarks compares each icon with this id and a null
        // matches none.
        _registEmoteId = null;
        m_moveTabButtonObj.SetShown(true);
        UpdateMarks();
        FocusSet(Panel.IsTabFocus);
    }

    /// <returns>Shows whether its mode is on.</returns>
    private Action<bool> ModeSwitch(Flow row, Mode mode, string glyph, string name)
    {
        Label label = row.Text($"{mode}Name", name, TextStyle.Small, Tone.Title);
        Button button = LeftLogChatFlame.SmallButton(row, $"{mode}", glyph);
        button.OnClick.Add(() => ChangeMode(m_mode == mode ? Mode.None : mode));
        button.Node.Sounds(CSEManager.JoyConSE.None);
        // This handler is added after the one that changes the mode, so it reads the new mode:
        // Select when it was just turned on, Cancel when it was turned off.
        button.OnClick.Add(() => ControlSounds.Play(m_mode == mode ? CSEManager.JoyConSE.Select : CSEManager.JoyConSE.Cancel));
        return on =>
        {
            label.SetShown(on);
            button.SetIcon(on ? "glyph_check" : glyph);
        };
    }

    /// <summary>
    /// Returns its parts because readonly fields can be assigned only in the constructor. The
    /// window hangs on the given node, to the right of the frame's column, and starts inactive.
    /// </summary>
    private (Flow Window, Label Tips, Flow Grid) BuildFavoriteWindow(Node corner)
    {
        const int AboveShortcuts = 80;
        Flow window = Flow.ColumnOn(corner, "FavoriteWindow", Sizes.Small).On(Ground.Plate).Wide(Width);
        window.Widget.Pivot = Pivot.BottomLeft;
        window.Node.LocalPosition = new(Width + Sizes.Small, AboveShortcuts, 0);
        window.Node.Active = false;
        Flow head = window.Row("Head");
        Label tips = head.Paragraph("Tips", style: TextStyle.Small);
        tips.UseCodes = false;
        LeftLogChatFlame.SmallButton(head, "CloseFavorites", "glyph_close").OnClick.Add(CloseFavoriteRegistWindow);
        return (window, tips, window.Grid(EmoteHistoryWindow.Columns, "Slots"));
    }

    private void BeginRegist(EmoteData emote)
    {
        _registEmoteId = emote.EmoteId;
        UpdateMarks();
    }

    private void OpenFavoriteRegistWindow(EmoteData emoteData)
    {
        BeginRegist(emoteData);
        m_favoriteWindow.Node.Active = true;
        m_favoriteTips.Text = Texts.MES_INDEX_EMOTE_REGIST_WINDOW_MESSAGE.Replace("<EMOTE_NAME>", emoteData.Name);
        List<EmoteData> slots = m_characterEmoteDataSet.GetFavoriteEmoteDataList();
        SetFavoriteEmoteData(slots);
        // The tab arrows are hidden while there are slots to choose from. Without slots there is
        // no icon to take the focus below, and the arrows stay.
        m_moveTabButtonObj.SetShown(slots.Count == 0);
        m_favoriteWindow.Node.LetKeysIn(Panel.IsTabFocus);
        m_favoriteGrid.Node.GetBelow<EmoteIcon>()?.SetFocus();
    }

    /// <summary>
    /// The slots are rebuilt at each opening. They pass no focus action, so a page's remembered
    /// icon is unchanged, and their constraint root is this window.
    /// </summary>
    private void SetFavoriteEmoteData(List<EmoteData> emoteDatas)
    {
        m_favoriteGrid.Clear();
        foreach ((int slot, EmoteData held) in emoteDatas.Index())
        {
            EmoteIcon icon = EmoteIcon.Create(m_favoriteGrid.Row($"Slot{slot}"));
            icon.SetEmoteData(held, focusAction: null);
            icon.SetConstraintRoot(m_favoriteWindow.Node);
            icon.Button.OnClick.Add(() => OnRegistFavoriteEmoteClick(slot));
        }
    }

    private void OnRegistFavoriteEmoteClick(int obj_index)
    {
        // The id is set while the window is open, as BeginRegist ran first. It must be used before
        // the close below clears it.
        PutIntoSlot(m_characterEmoteDataSet.GetFavoriteList(), _registEmoteId!.Value, obj_index);
        m_characterEmoteDataSet.SendFavorites();
        // Refills the favourites on the history page; the close that follows updates the star
        // marks on all pages.
        m_emoteHistoryWindow.SetFavoriteEmoteIcons(m_characterEmoteDataSet.GetFavoriteEmoteDataList());
        CloseFavoriteRegistWindow();
    }

    private void OpenShortcutWindow(EmoteData emoteData)
    {
        // Must come before BeginRegist: closing an earlier dialog clears the id that BeginRegist
        // sets.
        CloseShortcutRegistWindow();
        BeginRegist(emoteData);
        // Null means the emote has no shortcut yet; the plain title and palette -1 are then used.
        // A place of 0 and 3 is shown as page 1, number 3, since only the palette is counted from
        // zero in the title.
        int[]? place = ShortcutManager2.getInstance().getShortcutEmote(emoteData.EmoteId);
        string title = place is [int palette, int slot]
            ? Texts.MES_INDEX_SHORTCUT_TITLE2.Replace("<PAGE>", $"{palette + 1}").Replace("<NO>", $"{slot}")
            : Texts.MES_INDEX_SHORTCUT_TITLE;
        m_shortcutRegistWindow = ShortcutRegistWindow.Create();
        m_shortcutRegistWindow.finishedFunc = OnClickRegistFinished;
        m_shortcutRegistWindow.onClosed = CloseShortcutRegistWindow;
        m_shortcutRegistWindow.init(ShortcutManager2.SHORTCUT_TYPE_EMOTE, place?[0] ?? -1, emoteData.EmoteId, Texts.MES_INDEX_SHORTCUT_EMOTE_HELP,
            title.Replace("<NAME>", emoteData.Name));
        m_moveTabButtonObj.SetShown(false);
    }

    /// <summary>
    /// Stores and saves the choice only. Clearing the registration is left to onClosed.
    /// </summary>
    private static void OnClickRegistFinished(int switchNo, int no, int registId)
    {
        ShortcutManager2.getInstance().setShortcutEmote(switchNo, no, registId);
        ShortcutManager2.getInstance().save(saveServerMode: true);
    }
}
