/*
 * Draws one row of the quest list and reports clicks on its two buttons. Show rewrites the whole
 * row from a data set, so the same row can serve one quest after another and nothing of the last
 * may linger. It works out the warp first, because the matching button appears only where no warp
 * is offered. Clicks pass on the row's current Index, not a stored quest.
 */
using static yxMobile.CAdventureNoteWindow;
using static yxMobile.QuestCommonState;

namespace yxMobile;

/// <summary>One quest of the list: what it is, how far it is, and the way to where it goes on.</summary>
public sealed class VrQuestItem : BaseFrameBehaviour
{
    private const int IconSize = 48, ButtonWidth = 168;

    private readonly QuestWindowControl m_control;
    private readonly Sprite _icon, _tracking;
    private readonly Label _name, _level, _time, _status;
    private readonly Button _warp, _matching;
    private readonly PartyRecruitBadgeContorl _badge;

    internal VrQuestItem(QuestWindowControl control, Flow row)
    {
        m_control = control;
        _icon = row.Icon("Icon", size: IconSize);
        Flow lines = row.Column("Lines", Sizes.Hair).Grow().Holding(Pivot.Left);
        Flow head = lines.Row("Head", Sizes.Small);
        _tracking = head.Glyph("Tracking", "glyph_crosshairs-gps", Tone.Title);
        _name = head.Text("Name");
        Flow more = lines.Row("More");
        _level = more.Text("Level", style: TextStyle.Small, tone: Tone.Second);
        _time = more.Text("Time", style: TextStyle.Small, tone: Tone.Second);
        _status = row.Text("Status");
        _warp = row.Button("Warp", Texts.MES_INDEX_SP_00027, height: Sizes.SmallButton).Wide(ButtonWidth);
        _matching = row.Button("Matching", Texts.QUEST_MATCHING, ButtonKind.Plain, "glyph_account-group", Sizes.SmallButton).Wide(ButtonWidth);
        _badge = PartyRecruitBadgeContorl.Create(_matching, PartyRecruitManager.RecruitType.RECRUIT_TYPE_QUEST);
        _warp.OnClick.Add(OnClickWarp);
        _matching.OnClick.Add(OnClickMatching);
    }

    public Action<int>? ClickWarpNotice { get; set; }

    public Action<int>? ClickMatchingNotice { get; set; }

    /// <summary>The place in the list that the row shows now.</summary>
    public int Index => Node.GetAbove<ZQUIVrItem>()!.ItemIndex;

    public ZQUIKeyNavigation keyNavigation => Node.Get<ZQUIKeyNavigation>()!;

    /// <summary>
    /// A row has the focus only while the window has it and the pointer is over this very row.
    /// </summary>
    public override bool CheckFocus() => m_control.CheckFocus() && EventCamera.Hovered == Node;

    public void OnClickWarp() => ClickWarpNotice?.Invoke(Index);

    public void OnClickMatching() => ClickMatchingNotice?.Invoke(Index);

    internal void Show(IDataSet quest)
    {
        int flags = quest.getQuestStateFlags();
        // An id of 0 is ruled out, or a row without a quest id would match a tracking id of 0.
        bool isTracked = quest.getQuestId() != 0 && quest.getQuestId() == Game.m_myStatus.GetTrackingQuestId();
        // Locked takes all three: not active, the title of a condition quest is given, and the
        // NoCondition flag is set. It only pales the texts; the buttons follow their own tests.
        bool isLocked = !quest.isActive() && quest.getConditionQuestTitle().Length > 0 && isQCSFlagNoCondition(flags);
        _icon.SpriteName = IconOf(quest, flags);
        _tracking.SetShown(isTracked);
        _name.Text = quest.getTitle();
        _name.Toned(isLocked ? Tone.Disabled : Tone.Main);
        ShowHints(quest, flags, isLocked);
        (string status, Tone tone) = StatusOf(quest, isTracked);
        Write(_status, status);
        _status.Toned(tone);
        // Entries of other list types get null here, which hides the warp button, and ShowMatching
        // tests the type itself.
        WarpType? warp = quest.getListType() == TYPE_QUEST ? WarpOf(quest, flags) : null;
        ShowWarp(quest, warp);
        ShowMatching(quest, warp);
    }

    /// <summary>
    /// The first match wins, so the order is the ranking: a quest that is both important and daily
    /// gets the important icon. Books are settled before the flags are looked at.
    /// </summary>
    private static string IconOf(IDataSet quest, int flags) =>
        quest.getListType() == TYPE_BOOK ? "ADV_ICON_BOOK"
        : isQCSFlagImportant(flags) ? "ADV_ICON_IMPORTANT"
        : isQCSFlagDailyQuest(flags) ? "ADV_ICON_DAILY"
        : isQCSFlagEventQuest(flags) ? "ADV_ICON_EVENT"
        : isQCSFlagOnce(flags) ? "ADV_ICON_QUEST" : "ADV_ICON_REPEAT";

    /// <summary>Gold for what waits for the player, green for what goes on.</summary>
    private static (string Text, Tone Tone) StatusOf(IDataSet quest, bool isTracked) => quest switch
    {
        _ when quest.getListType() == TYPE_BOOK => quest.isActiveComplete()
            ? (quest.isActiveAccepted() ? Texts.MES_INDEX_BOOK_COMPLETE : Texts.MES_INDEX_ADVENTURE_NOTE_DIVINE_PROTECTION, Tone.Title)
            : ("", Tone.Title),
        _ when !quest.isActive() => (quest.isParty() ? Texts.MES_INDEX_SP_00006 : "", Tone.Title),
        _ when quest.isActiveComplete() => (Texts.MES_INDEX_YXMOBILE_01011, Tone.Title),
        _ when quest.isActiveCompleteRepeat() => (Texts.MES_INDEX_YXMOBILE_01021, Tone.Title),
        _ when quest.isActiveSatisfy() => (Texts.MES_INDEX_SP_00007, Tone.Title),
        _ => (isTracked ? Texts.MES_INDEX_SP_00022 : Texts.MES_INDEX_SP_00008, Tone.Good),
    };

    /// <returns>Null when no way leads on from the list.</returns>
    private static WarpType? WarpOf(IDataSet quest, int flags)
    {
        // A quest already complete for repeating is left out, though it may be satisfied too.
        bool toReport = quest.isActiveSatisfy() && !quest.isActiveCompleteRepeat() && isQCSFlagSatisfyWarp(flags);
        bool toReceive = !quest.isActive() && isQCSFlagStartWarp(flags);
        // Null means no button, Invalid a flat one. An inactive quest with the StartWarp flag
        // gives Receive when its start condition is met, but Invalid when it is not or when
        // isNoWarp holds.
        return !toReport && !toReceive ? null
            : !quest.isStartCondition() || quest.isNoWarp() ? WarpType.Invalid
            : toReport ? WarpType.Complete : WarpType.Receive;
    }

    /// <summary>An empty text takes no room.</summary>
    private static void Write(Label label, string text)
    {
        label.Text = text;
        label.SetShown(text.Length > 0);
    }

    private void ShowHints(IDataSet quest, int flags, bool isLocked)
    {
        // Level and time help to decide on a quest, so they go once it is complete.
        bool hasHints = quest.getListType() == TYPE_QUEST && !quest.isActiveComplete() && !quest.isActiveCompleteRepeat();
        int level = quest.getRecommendLevelMin();
        // A recommended level below 1 counts as none and leaves the label out.
        Write(_level, hasHints && level >= 1 ? Texts.MES_INDEX_SP_00013.Replace("<MIN>", $"{level}") : "");
        // Locked comes before the level test. For a recommended level of 30, a player at 25 sees
        // the bad tone and one at 30 the usual one.
        _level.Toned(isLocked ? Tone.Disabled : Game.m_myStatus.GetLevel() < level ? Tone.Bad : Tone.Second);
        // If both flags are set, the short time wins.
        Write(_time, !hasHints ? ""
            : isQCSFlagTimeRequiredShort(flags) ? Texts.MES_INDEX_SP_00015
            : isQCSFlagTimeRequiredLong(flags) ? Texts.MES_INDEX_SP_00017 : "");
    }

    private void ShowWarp(IDataSet quest, WarpType? warp)
    {
        _warp.SetShown(warp is not null);
        if (warp is { } type)
        {
            // Goes by the quest and not by the warp type, since Invalid alone does not tell
            // whether the way leads to the report or to the start. A satisfied quest with an
            // Invalid warp keeps the report label on a flat button.
            _warp.SetText(quest.isActiveSatisfy() ? Texts.MES_INDEX_SP_00028 : Texts.MES_INDEX_SP_00027);
            WarpButtonLook.Show(_warp, type);
        }
    }

    private void ShowMatching(IDataSet quest, WarpType? warp)
    {
        const int partyMenu = 0x100000;
        // Looking for companions makes sense only for a quest under way: active, not yet satisfied
        // or complete, and with no warp to offer. The window, the game's switch, the quest itself
        // and the menu limit can each rule it out.
        bool shows = quest.getListType() == TYPE_QUEST && warp is null && m_control.IsEnabledMatching && Game.m_enablePartyRecruit && !quest.isNoRecruit()
            && quest.isActive() && !quest.isActiveSatisfy() && !quest.isActiveComplete() && !Game.isMenuLimit(partyMenu);
        _matching.SetShown(shows);
        if (shows)
        {
            PartyRecruitManager recruits = Game.m_partyRecruitManager;
            // A quest that is already recruiting stays usable, even while recruiting is in
            // process. For others nothing may be in process and isPartyOperation must hold; else
            // the button shows flat.
            bool usable = recruits.isRecruitingQuest(quest.getQuestId()) || (!recruits.isRecruitProcessing() && Game.isPartyOperation());
            WarpButtonLook.Show(_matching, ButtonKind.Plain, usable);
            // Set at each Show, because the row may have stood for another quest before.
            _badge.paramId = quest.getQuestId();
            _badge.SetUsable(usable);
        }
    }
}
