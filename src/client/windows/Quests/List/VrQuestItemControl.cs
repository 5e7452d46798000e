/*
 * Shows quests as rows and turns clicks on them into actions. addItem fills the list and focuses
 * the first row, while BuildRow ties the buttons of a new row to the window and to
 * ClickMatchingNotice. A click on the row itself comes through Picked to OnClickItem and leaves
 * through ClickItemNotice. The matching button follows the state of the recruit manager: it opens
 * the running recruitment, offers to join or begin one, or says why not. Rows are known by their
 * index in the list shown last, so an index means nothing after the next addItem or release.
 */
namespace yxMobile;

/// <summary>The rows of the quest list.</summary>
public sealed class VrQuestItemControl : Behaviour
{
    /// <summary>From one row to the next.</summary>
    private const int RowPitch = 90;

    private readonly QuestWindowControl _window;
    private readonly ItemList<CAdventureNoteWindow.IDataSet> _list;

    /// <summary>The row that was clicked last. It has the focus again when the window comes back.</summary>
    private int m_lastItemIndex;

    internal VrQuestItemControl(Flow flow, QuestWindowControl window)
    {
        _window = window;
        // RowPitch includes the gap between rows, so the gap is taken off here, while addItem
        // divides by the whole pitch.
        _list = flow.List<CAdventureNoteWindow.IDataSet>("Quests", BuildRow, RowPitch - Sizes.RowGap);
        _list.EmptyText = Texts.QUEST_LIST_EMPTY;
        _list.Picked += _ => OnClickItem(_list.Chosen);
    }

    /// <summary>Gets the row that was clicked.</summary>
    public Action<int>? ClickItemNotice { get; set; }

    /// <param name="navigationFlag">Only as many rows as can be seen.</param>
    public void addItem(IReadOnlyList<CAdventureNoteWindow.IDataSet> rows, bool navigationFlag)
    {
        // The cast cuts off a row that would be seen only in part: 400 / 90 gives 4 rows, and less
        // than 90 gives none. This way needs a scroll view with a Panel around the rows.
        int most = navigationFlag ? (int)(_list.Rows.GetScrollView()!.Node.Get<Panel>()!.BaseClip.W / RowPitch) : rows.Count;
        // The old index belonged to the rows that are now replaced.
        m_lastItemIndex = 0;
        _list.Show([.. rows.Take(most)]);
        SetFocusKeyNavigation(0);
    }

    public void release() => _list.Show([]);

    public void SetFocusKeyNavigation(int index)
    {
        List<VrQuestItem> rows = [];
        _list.Node.CollectBelow(rows);
        // The row is sought by its own Index, not by its place among the collected nodes. Without
        // such a row, as in an empty list, the focus stays where it is.
        rows.Find(row => row.Index == index)?.keyNavigation.SetFocus();
    }

    public void SetLastFocusItem() => SetFocusKeyNavigation(m_lastItemIndex);

    /// <summary>Offers to find companions for the quest of a row, or tells why that cannot be.</summary>
    public void ClickMatchingNotice(int index)
    {
        if (Game.m_adventureNoteWindow.isNavigationMode() || !Game.m_enablePartyRecruit)
        {
            return;
        }
        // A negative index or one past the end gives null here and ends in the log instead of an
        // exception.
        if (_list.Items.ElementAtOrDefault(index) is not { } quest)
        {
            Log.Error($"quest ClickMatchingNotice()::length={_list.Items.Count}::index={index}");
            return;
        }
        PartyRecruitManager recruits = Game.m_partyRecruitManager;
        bool isForQuest = recruits.isRecruitingQuest(quest.getQuestId());
        if (recruits.isRecruitProcessing())
        {
            if (isForQuest)
            {
                Game.changeExclusiveLayer(Game.m_partyRecruitInfoWindow, Game.m_partyRecruitInfoWindow.getType(), modeChange: true, param: 0);
            }
            else
            {
                Say(recruits.isRecruitLeader()
                    ? Texts.MES_INDEX_PT_RECRUIT_QUESTWINDOW_RECRUIT_PROCESSING_LEADER
                    : Texts.MES_INDEX_PT_RECRUIT_QUESTWINDOW_RECRUIT_PROCESSING_MEMBER);
            }
        }
        else if (Game.isPartyOperation() || isForQuest)
        {
            // Also reached without party operation when the manager already counts this quest as
            // recruiting, though no recruitment is being processed.
            AskForCompanions(quest);
        }
        else
        {
            Say(Texts.MES_INDEX_PT_RECRUIT_QUESTWINDOW_RECRUIT_NOT_RECRUIT_MAP);
        }
    }

    private Action<CAdventureNoteWindow.IDataSet> BuildRow(Flow row)
    {
        VrQuestItem item = row.Node.Add(new VrQuestItem(_window, row));
        item.ClickWarpNotice = _window.OnClickWarp;
        item.ClickMatchingNotice = ClickMatchingNotice;
        return item.Show;
    }

    /// <summary>While a hint stands over the list, the first click only takes it away.</summary>
    private void OnClickItem(int index)
    {
        _list.Chosen = -1; // the next click on the same row opens it again
        if (!_window.CheckFocus())
        {
            _window.CloseTutoralInfo();
            return;
        }
        // Stored before the notice goes out, so that a handler which calls SetLastFocusItem gets
        // this row.
        m_lastItemIndex = index;
        ClickItemNotice?.Invoke(index);
    }

    /// <summary>
    /// The second button is no cancel: it leads to BeginOwn, where the player sets up a recruitment
    /// for the same quest.
    /// </summary>
    private void AskForCompanions(CAdventureNoteWindow.IDataSet quest) => PartyDialogs.Ask(_window.PopupRoot,
        Texts.MES_INDEX_PT_RECRUIT_AUTO_JOIN_QUEST_MESSAGE.Replace("<QUEST>", quest.getTitle()), Texts.MES_INDEX_PT_RECRUIT_AUTO_JOIN_QUEST_BTN_YES,
        Texts.MES_INDEX_PT_RECRUIT_AUTO_JOIN_QUEST_BTN_NO, () => JoinAny(quest), () => BeginOwn(quest));

    private void JoinAny(CAdventureNoteWindow.IDataSet quest)
    {
        // Asked again, because a recruitment may have begun while the dialog stood open.
        if (Game.m_partyRecruitManager.isRecruitProcessing())
        {
            Say(Texts.MES_INDEX_PT_RECRUIT_QUESTWINDOW_AUTOJOIN_ERR_PROCESSING);
        }
        else if (Game.m_partyRecruitManager.recruitAutoJoinRequestForAutoQuest(quest.getQuestId()))
        {
            Game.changeExclusiveLayer(Game.m_partyRecruitRequestWaitWindow, Game.m_partyRecruitRequestWaitWindow.getType(), modeChange: true, param: 0);
        }
    }

    private static void BeginOwn(CAdventureNoteWindow.IDataSet quest)
    {
        // The manager must know the quest before the recruit window opens on it.
        Game.m_partyRecruitManager.setEditQuestRecruitInfo(quest.getQuestId(), quest.getTitle());
        Game.changeExclusiveLayer(Game.m_partyRecruitWindow, Game.m_partyRecruitWindow.getType(), modeChange: true, param: 0);
    }

    private void Say(string message) => _window.dialogWindow.open(null, message, Texts.MES_INDEX_COMMON_CLOSE_STR, isLoading: false);
}
