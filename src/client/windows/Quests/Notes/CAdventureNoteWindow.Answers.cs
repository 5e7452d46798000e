namespace yxMobile;

/// <summary>What the note has asked the server for: its lists, and the texts of quests.</summary>
public sealed partial class CAdventureNoteWindow
{
    private readonly AnswerWait _lists = new(), _text = new();

    /// <summary>Whose texts are on their way. The answers name no quest, but come in the order of the requests.</summary>
    private readonly Queue<QuestPageDataSet> _askedTexts = [];

    /// <summary>The player waits to read it; null for none.</summary>
    private QuestPageDataSet? _awaitedPage;

    /// <summary>How many texts were on their way when the last one was asked for.</summary>
    private int _textsDue;

    /// <summary>After a time-out: what has not come.</summary>
    private AwaitedLists _awaitedLists;

    /// <summary>While the note loads.</summary>
    [Flags]
    private enum AwaitedLists
    {
        None = 0, Current = 1, Finished = 2
    }

    /// <summary>The quests to do are known, though finished ones may be missing.</summary>
    private bool HasQuests => (_awaitedLists & AwaitedLists.Current) == 0;

    /// <summary>All quests of the list have come.</summary>
    public void recvQuestList() => TakeList(AwaitedLists.Current);

    /// <summary>The finished quests have come.</summary>
    public void recvFinishedQuestList()
    {
        setBookAndQuestCompleteList();
        TakeList(AwaitedLists.Finished);
    }

    /// <summary>The text of the details has come.</summary>
    /// <returns>False when the note has asked for none.</returns>
    public bool renewActiveQuestDetailFromByte(byte[] bytes, int length)
    {
        if (!_askedTexts.TryDequeue(out QuestPageDataSet? page))
        {
            return false;
        }
        string text = new BinaryAdapter(bytes, 0, length).readStringS();
        if (text.Length > 0)
        {
            page.QuestDetailConvertFormattedText(text);
        }
        if (page != _awaitedPage)
        {
            return true; // the player has gone on to something else
        }
        EndTextWait();
        if (m_questWindowMode == QuestWindowMode.QuestRoadMap)
        {
            m_roadMap?.recvQuestDetailText(text);
        }
        else if (text.Length == 0)
        {
            closeLayer();
        }
        else
        {
            OpenDetails(page, CQuestWindow.QUESTWINDOW_OPENPARAM_FROM_ADVNOTE, canCancel: page.isActive() && m_topList.Contains(page));
        }
        return true;
    }

    /// <summary>The server has changed what is tracked, without a window that asked.</summary>
    public void recvTrackingQuestResultFromByte(BinaryAdapter body)
    {
        if (body.leftSize() > 0)
        {
            TrackingResult.Read(body).Apply(Game);
        }
    }

    /// <summary>Asks for the text of a quest, which opens when it comes.</summary>
    /// <param name="seconds">For the answer.</param>
    internal void RequestText(QuestPageDataSet page, bool finished, double seconds = AnswerWait.UsualTime)
    {
        _awaitedPage = page;
        _askedTexts.Enqueue(page);
        _textsDue = _askedTexts.Count;
        m_questWindow?.loadFlag = true;
        Requests.clientQuestDetailRequst(page.getQuestId(), finished);
        _text.Begin(TextIsLate, seconds);
    }

    /// <summary>Asks for what is out of date, and shows the lists when all is there.</summary>
    private void Load()
    {
        _awaitedLists = AwaitedLists.None;
        if (m_reload)
        {
            resetList();
            _awaitedLists |= AwaitedLists.Current;
            Requests.clientAdventureNoteQuestRequest();
        }
        if (Game.m_enablePartyRecruit)
        {
            Game.m_partyRecruitManager.recruitCountMapRequest(PartyRecruitManager.RecruitType.RECRUIT_TYPE_QUEST);
        }
        if (Details.checkUpdateRequestFinishedList())
        {
            _awaitedLists |= AwaitedLists.Finished;
            Details.requestFinishedListCommand();
        }
        if (_awaitedLists == AwaitedLists.None)
        {
            ShowLists();
            return;
        }
        m_mode = Mode.Loading;
        _lists.Begin(ListsAreLate);
        bool showsMeanwhile = HasQuests && !isStoryQuestMode(); // the road map comes in its place
        m_questWindow?.loadFlag = !showsMeanwhile;
        if (showsMeanwhile)
        {
            makeList(QuestFooterIcon.FooterIndex.All);
        }
    }

    private void TakeList(AwaitedLists list)
    {
        if (!IsLoading || (_awaitedLists & list) == 0)
        {
            return;
        }
        m_reload &= list != AwaitedLists.Current;
        _awaitedLists &= ~list;
        if (_awaitedLists == AwaitedLists.None)
        {
            _lists.End();
            setBookAndQuestCompleteList();
            ShowLists();
        }
    }

    private void ShowLists()
    {
        m_mode = Mode.Ready;
        m_questWindow?.loadFlag = _text.IsOn;
        if (isStoryQuestMode())
        {
            m_openParam &= ~OLP_STORY_QUEST; // later the player chooses the face
            closeQuestMenu();
        }
        makeList(QuestFooterIcon.FooterIndex.All);
    }

    private void ListsAreLate()
    {
        (m_mode, m_reload) = (Mode.Failed, true);
        Details.updateQuestList();
        m_questWindow?.loadFlag = false;
        if (HasQuests && isStoryQuestMode())
        {
            makeList(QuestFooterIcon.FooterIndex.All);
        }
        if (m_questWindowMode == QuestWindowMode.QuestRoadMap)
        {
            m_roadMap?.OpenErrorDialog(Texts.NOTE_NO_ANSWER);
        }
        else
        {
            Say(Texts.NOTE_NO_ANSWER);
        }
    }

    private void TextIsLate()
    {
        if (_askedTexts.Count < _textsDue)
        {
            _askedTexts.Clear(); // the server answers, so what is missing was lost; else it comes late, and still in order
        }
        bool isList = m_questWindowMode == QuestWindowMode.AdventureNote;
        ForgetAwaitedText();
        if (isList)
        {
            Say(Texts.NOTE_NO_ANSWER);
        }
    }

    /// <summary>The player turns to something else: the text is kept when it comes, and nothing opens.</summary>
    private void ForgetAwaitedText()
    {
        EndTextWait();
        m_roadMap?.StopWaitingForDetail();
    }

    private void EndTextWait()
    {
        _awaitedPage = null;
        _text.End();
        m_questWindow?.loadFlag = IsLoading && !HasQuests;
    }

    private void StopWaiting()
    {
        _awaitedPage = null;
        _text.End();
        _lists.End();
    }
}
