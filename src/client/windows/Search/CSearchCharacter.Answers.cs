/*
 * Sends the search and the player's own profile to the server, and takes in the answers. Search
 * and SaveProfile each open a waiting dialog, start _answer with an action for the case that
 * nothing comes in time, and set m_Task to the matching wait. recvMessage hands each answer on by
 * its type, and the answer ends the wait. m_MyList is the copy being edited; Game.m_MySearchInfo
 * takes the edits only when the server confirms them.
 */
using static Wire.ProtocolIds;

namespace yxMobile;

/// <summary>The requests of the search, and what the server answers.</summary>
public sealed partial class CSearchCharacter : IRecvMessageObserver
{
    private const int MostResults = 30, Saved = 1;

    private readonly List<SearchCharResult> m_CharList = [];

    /// <summary>The profile as the player edits it.</summary>
    private readonly SearchCharResult m_MyList = new();

    /// <summary>How many the server has found; the list may hold fewer. -1 when it could not search.</summary>
    private int m_AllSearchNum;

    public void registerRecvMessage(RecvMessage rm)
    {
        foreach (int id in (int[])[SV_PLSEARCH_RESULT2, SV_PLSEARCH_SETTING_RESULT, SV_PLSEARCH_NOWSETTING_NOTIFY])
        {
            rm.addRecvProcMap(id, this, GameDataSet.GAMEMODE.MAIN, "CSeachCharacter");
        }
    }

    public void recvMessage(int protocolType, BinaryAdapter binAdp)
    {
        // Messages for another character are dropped. The read also moves past the id, so each
        // case below starts at its own first field.
        if (binAdp.readInt32() != Game.m_myCharacterId)
        {
            return;
        }

        switch (protocolType)
        {
            case SV_PLSEARCH_RESULT2:
                TakeResults(binAdp);
                break;
            // Taken only while a save is being waited for. An answer that comes after the wait ran
            // out finds m_Task at TASK_SEARCH_EDITERR and is passed over.
            case SV_PLSEARCH_SETTING_RESULT when m_Task == TASK_SEARCHFILTEREDIT_WAIT:
                TakeSaved(binAdp.readInt32() == Saved);
                break;
            case SV_PLSEARCH_NOWSETTING_NOTIFY:
                // The game's copy is renewed first, because resetMySearchInfo copies from it into
                // m_MyList; only then does editing start.
                SearchCharResult mine = Game.m_MySearchInfo;
                mine.CharacterID = Game.m_myCharacterId;
                mine.HopeFlag = binAdp.readInt32();
                mine.Message = binAdp.readStringS();
                mine.StateFlag = flagToState(mine.HopeFlag);
                resetMySearchInfo();
                ExecuteTask(TASK_SEARCHEDIT);
                break;
        }
    }

    /// <summary>
    /// The reads must keep the order of the message. The fields skipped at the end are not used,
    /// but have to be passed so that the next result starts in the right place.
    /// </summary>
    private static SearchCharResult ReadResult(BinaryAdapter body)
    {
        var player = new SearchCharResult();
        player.CharacterID = body.readInt32();
        player.HopeFlag = body.readInt32();
        player.Class = body.readInt32();
        player.Level = body.readInt32();
        player.Name = body.readStringS();
        player.Message = body.readStringS();
        player.m_NameId = body.readStringS();
        player.m_trackingQuestName = body.readString16S();
        body.skipString16();
        body.skipInt64();
        body.skipInt64();
        return player;
    }

    private void Search()
    {
        View!.OpenDialog(Texts.SEARCH_RUNNING, canClose: false);
        // If no answer comes within Patience, the dialog closes and the task turns to the error
        // state.
        _answer.Begin(late: () =>
        {
            View?.CloseDialog();
            m_Task = TASK_SEARCHERR;
        }, Patience);
        Requests.clientPlayerSearchRequest(m_searchName, m_selectedFlagFilter, m_selectedClassFilter);
        m_Task = TASK_SEARCHWAIT;
    }

    private void SaveProfile()
    {
        View!.OpenDialog(Texts.SEARCH_SAVING, canClose: false);
        _answer.Begin(late: () => FailToSave(Texts.SEARCH_SAVE_NO_ANSWER), Patience);
        Requests.clientPlayerSearchSetting(m_MyList.Message, m_selectedMyFlagFilter, OPTION_ALL_CLASS);
        // The edited copy takes the new flags at once, without waiting for the answer; TakeSaved
        // later passes them on to the game's copy.
        m_MyList.HopeFlag = ConvertFromSearchFlagToHopeFlag(m_selectedMyFlagFilter);
        m_MyList.StateFlag = flagToState(m_MyList.HopeFlag);
        m_Task = TASK_SEARCHFILTEREDIT_WAIT;
    }

    private void TakeResults(BinaryAdapter body)
    {
        // Any negative count becomes -1. With 250 found, this stays 250 while 30 results are read.
        m_AllSearchNum = Math.Max(body.readInt32(), -1);
        m_CharList.Clear();
        // The old results are already cleared, so a null from ReadList leaves the list empty.
        m_CharList.AddRange(body.ReadList(Math.Min(m_AllSearchNum, MostResults), ReadResult) ?? []);
        // An answer outside the wait still fills the list, but leaves the timer and whatever
        // dialog is open alone.
        if (m_Task == TASK_SEARCHWAIT)
        {
            _answer.End();
            View?.CloseDialog();
        }
    }

    private void TakeSaved(bool isSaved)
    {
        // Ends the wait before anything else, so that the action for a late answer does not follow
        // one that came.
        _answer.End();
        View?.CloseDialog();
        if (isSaved)
        {
            // Copies just the three fields that a profile edit concerns; name, class and level
            // stay as they are.
            SearchCharResult mine = Game.m_MySearchInfo;
            (mine.HopeFlag, mine.Message, mine.StateFlag) = (m_MyList.HopeFlag, m_MyList.Message, m_MyList.StateFlag);
        }
        else
        {
            FailToSave(Texts.SEARCH_SAVE_FAILED);
        }
    }

    /// <summary>
    /// Serves both a refusal and a missing answer. The task changes even when there is no View to
    /// show the message.
    /// </summary>
    private void FailToSave(string message)
    {
        View?.TellSaveFailed(message);
        m_Task = TASK_SEARCH_EDITERR;
    }

    /// <summary>
    /// Copies field by field, so that m_MyList stays an object of its own and edits do not reach
    /// the game's copy early.
    /// </summary>
    private void resetMySearchInfo()
    {
        SearchCharResult mine = Game.m_MySearchInfo;
        (m_MyList.CharacterID, m_MyList.Class, m_MyList.Level, m_MyList.Name) = (mine.CharacterID, mine.Class, mine.Level, mine.Name);
        (m_MyList.HopeFlag, m_MyList.StateFlag, m_MyList.Message) = (mine.HopeFlag, mine.StateFlag, mine.Message);
    }
}
