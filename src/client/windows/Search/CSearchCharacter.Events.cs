/*
 * Turns the player's actions in the search window into moves of a state machine. The handlers look
 * at m_Task, and many answer by setting another task, which proceed later notices and shows
 * through ExecuteTask. The window holds an EventReceiver as its listener, which forwards each
 * event to its owner. Text arrives either from a field in the window or from an input that
 * checkInputText sets up, and both ways end in resultInputText.
 */
namespace yxMobile;

/// <summary>What the player does in the window, by the task that is under way.</summary>
public sealed partial class CSearchCharacter : IInputTextObserver
{
    public const int SEARCH_INPUT_TEXT_ID = 544;

    private const int m_maxInputString = 16;

    /// <summary>The class is being chosen, not the type.</summary>
    private bool _choosesClass;
    /// <summary>
    /// Set by ChooseEntry and cleared by checkInputText when it hands the request over, so that one
    /// choice opens the input once.
    /// </summary>
    private bool m_requestInputKey;

    /// <summary>The row of the results that was chosen last.</summary>
    private int m_nSelectIndex;
    /// <summary>
    /// The first is the last confirmed text, offered again when an input opens; a cancelled input
    /// keeps it, but empties the second while the search menu is shown.
    /// </summary>
    private string m_stInput = "", m_searchName = "";

    public bool checkInputText(ImeParam imeParam)
    {
        // A request made outside the MAIN mode is not lost: the flag stays set until a call gets
        // past this check.
        if (!m_requestInputKey || Game.getGameMode() != GameDataSet.GAMEMODE.MAIN)
        {
            return false;
        }

        m_requestInputKey = false;
        imeParam.initParam(SEARCH_INPUT_TEXT_ID, param: 0, m_maxInputString, isCheckMaxLengthTypeHankaku: true, ImeParam.DISPLAY_MODE_ANY,
            ImeParam.INPUT_MODE_DEFAULT, m_stInput, placeHolderText: "", multiLine: false, forceSubmit: false);
        return true;
    }

    /// <summary>A text for the search, or for the own profile.</summary>
    public void resultInputText(bool result, int id, int param, string text)
    {
        // Results of inputs with another id are not for this window and change nothing here.
        if (id != SEARCH_INPUT_TEXT_ID)
        {
            return;
        }

        m_stInput = result ? text : m_stInput;
        if (m_Task == TASK_SEARCHTOP)
        {
            m_searchName = result ? text : "";
        }
        else if (m_Task == TASK_SEARCHEDIT)
        {
            // Only a confirmed text is checked. A cancelled or refused one leaves the message
            // empty, and a refused one also returns before ExecuteTask, so the dialog's field is
            // not rewritten.
            bool isRefused = result && SwitchNativeUtil.CheckProfanityWords(text);
            m_MyList.Message = result && !isRefused ? text : "";
            if (isRefused)
            {
                return;
            }
        }

        // The task itself has not changed, so proceed would not show it again; this call brings
        // the new text to the window.
        ExecuteTask(m_Task);
    }

    /// <summary>
    /// Besides the back button, the window calls this when the menu of a row or the profile dialog
    /// closes. Tasks without a case, such as the wait for an answer, ignore it.
    /// </summary>
    private void OnClickedBack()
    {
        switch (m_Task)
        {
            case TASK_SEARCHTOP:
                Back();
                break;
            case TASK_SEARCHDETAIL:
                m_Task = TASK_SEARCHLISTSHOW;
                break;
            case TASK_SEARCHEDIT or TASK_SEARCHLISTSHOW or TASK_SEARCHFILTEREDITSEL or TASK_SEARCHFILTERSEL:
                m_Task = TASK_SEARCHTOP;
                break;
        }
    }

    /// <summary>
    /// The window has one event for both buttons, so the task decides whether it means search or
    /// save. When the profile is saved, its text has already come through resultInputText.
    /// </summary>
    private void OnClickedExecuteButton()
    {
        if (m_Task == TASK_SEARCHTOP)
        {
            Search();
        }
        else if (m_Task == TASK_SEARCHEDIT)
        {
            SaveProfile();
        }
    }

    /// <summary>
    /// Entries are recognised by their shown title. The index matters only in the list of results,
    /// where it picks the player.
    /// </summary>
    private void OnClickedWindowListItem(int index, string title)
    {
        switch (m_Task)
        {
            case TASK_SEARCHTOP or TASK_SEARCHEDIT:
                ChooseEntry(title);
                break;
            case TASK_SEARCHFILTEREDITSEL:
                OnSelectedSearchJobNameEdit(title);
                m_Task = TASK_SEARCHEDIT;
                break;
            // Both kinds of filter share this task, so _choosesClass, set by ChooseEntry when the
            // task began, tells which one the title belongs to.
            case TASK_SEARCHFILTERSEL:
                (_choosesClass ? (Action<string>)OnSelectedSearchJobName : OnSelectedSearchFlag)(title);
                m_Task = TASK_SEARCHTOP;
                break;
            // Name and index must fit together. A click with an index outside the list, or on a
            // row whose player has changed meanwhile, matches no case and is dropped.
            case TASK_SEARCHLISTSHOW when m_CharList.ElementAtOrDefault(index)?.Name == title:
                (m_nSelectIndex, m_Task) = (index, TASK_SEARCHDETAIL);
                break;
            // The passed index is not used here: the player is the one remembered from the list,
            // and the title says what to do.
            case TASK_SEARCHDETAIL when m_CharList.ElementAtOrDefault(m_nSelectIndex) is { } player:
                DoWith(player, title);
                break;
        }
    }

    /// <summary>For a window that shows its entries as a list too. Today's raises this event for the players found, and has buttons for the rest.</summary>
    private void ChooseEntry(string title)
    {
        // The text entry has another title in each task: the name in the search menu, the message
        // in the profile.
        if (title == (m_Task == TASK_SEARCHTOP ? Texts.SEARCH_ENTER_NAME : Texts.SEARCH_WRITE_MESSAGE))
        {
            m_requestInputKey = true;
        }
        else if (m_Task == TASK_SEARCHTOP && (title == Texts.SEARCH_CHOOSE_CLASS || title == Texts.SEARCH_CHOOSE_PURPOSE))
        {
            (_choosesClass, m_Task) = (title == Texts.SEARCH_CHOOSE_CLASS, TASK_SEARCHFILTERSEL);
        }
        else if (m_Task == TASK_SEARCHEDIT && title == Texts.SEARCH_CHOOSE_WISH)
        {
            m_Task = TASK_SEARCHFILTEREDITSEL;
        }
    }

    private void DoWith(SearchCharResult player, string title)
    {
        if (title == Texts.SEARCH_SHOW_STATUS)
        {
            View!.OpenStatusWindow(player.CharacterID, isBlocked: false, isOnline: true);
        }
        else if (title == Texts.SEARCH_INVITE_TO_PARTY)
        {
            View!.OpenPartyInvitaion(player.CharacterID, player.Name, player.m_NameId);
        }
        else if (title == Texts.SEARCH_BACK_TO_LIST)
        {
            m_Task = TASK_SEARCHLISTSHOW;
        }
    }

    private void OnUpdatePlayerInfo(SearchCharacterWindowPlayerListItem row, int index)
    {
        // An index outside the list leaves the row as it is.
        if (m_CharList.ElementAtOrDefault(index) is not { } player)
        {
            return;
        }

        row.SetData(player.CharacterID, player.Name, player.m_NameId, isBlocked: false, PlayerAccountListItem.OnlineState.On);
        row.DisplayName = player.Name;
        row.SetMenuCommand(0, PlayerAccountListItem.CommandType.PlayerStatus, isEnabled: true);
        row.SetMenuCommand(1, PlayerAccountListItem.CommandType.PartyInvitation, isEnabled: true);
        // One mark is shown even if several bits are set: friend goes before party, and party
        // before beginner. Flags 5 (1 + 4) give the friend mark and no quest; flags 6 (2 + 4) give
        // the party mark and the quest name.
        bool looksForParty = !player.IsHopeFlag(HOPE_FRIEND) && player.IsHopeFlag(HOPE_PT_JOIN);
        row.IconLabel = player.IsHopeFlag(HOPE_FRIEND) ? Texts.SEARCH_MARK_FRIEND : looksForParty ? Texts.SEARCH_MARK_PARTY
            : player.IsHopeFlag(HOPE_BEGINNER) ? Texts.SEARCH_MARK_BEGINNER : "";
        row.Quest = looksForParty ? player.m_trackingQuestName : "";
        row.NameID = $"({player.m_NameId})";
        row.ClassLevel = $"{Texts.SEARCH_LEVEL}{player.Level} {GameDataSet.getClassName(player.Class, bFullName: true)}";
        row.Message = player.Message.Length > 0 ? player.Message : Texts.SEARCH_NO_MESSAGE;
    }

    /// <summary>
    /// A name that no filter has keeps the present choice.
    /// </summary>
    private void OnSelectedSearchJobName(string jobName) =>
        m_selectedClassFilter = m_classFilterValues.Find(filter => filter.m_titleName == jobName)?.m_filterValue ?? m_selectedClassFilter;

    private void OnSelectedSearchFlag(string flagName) => m_selectedFlagFilter = m_flagFilterValues.GetValueOrDefault(flagName, m_selectedFlagFilter);

    /// <summary>
    /// Keeps a SEARCH filter value, not a HOPE bit. A name that is not in the table is still
    /// stored, with the value 0, which equals SEARCH_NONE.
    /// </summary>
    private void OnSelectedSearchJobNameEdit(string flagName) =>
        (m_selectedMyFlagName, m_selectedMyFlagFilter) = (flagName, m_flagFilterValues.GetValueOrDefault(flagName));

    /// <summary>Brings the window's events to the task that is under way.</summary>
    private sealed class EventReceiver(CSearchCharacter owner) : SearchCharacterWindow.IEventListener
    {
        public void OnBack() => owner.OnClickedBack();

        public void OnClose() => owner.closeLayer();

        public void OnExecute() => owner.OnClickedExecuteButton();

        public void OnClickedWindowListItem(int index, string title) => owner.OnClickedWindowListItem(index, title);

        public void OnUpdateWindowListItem(SearchCharacterWindowPlayerListItem row, int index) => owner.OnUpdatePlayerInfo(row, index);

        /// <summary>
        /// Passes the id that resultInputText asks for, and counts as confirmed, since the window
        /// reports no cancelled text this way.
        /// </summary>
        public void OnInputTextResult(string text) => owner.resultInputText(result: true, SEARCH_INPUT_TEXT_ID, param: 0, text);

        /// <summary>
        /// This and the next two only store the choice; the task stays, unlike when the same choice
        /// comes through a list entry.
        /// </summary>
        public void OnSelectedSearchJobName(string jobName) => owner.OnSelectedSearchJobName(jobName);

        public void OnSelectedSearchFlag(string flagName) => owner.OnSelectedSearchFlag(flagName);

        public void OnSelectedSearchJobNameEdit(string jobName) => owner.OnSelectedSearchJobNameEdit(jobName);
    }
}
