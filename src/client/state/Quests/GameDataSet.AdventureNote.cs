namespace yxMobile;

/// <summary>What the server tells the adventure note.</summary>
public sealed partial class GameDataSet
{
    // Why a detail page comes.
    private const int PageToShow = 1, PageForGuidance = 2, PageRequested = 3, PageWithoutGuidance = 4;

    /// <summary>Seconds.</summary>
    private const float QuestGuidanceDelay = 0.5f;

    /// <summary>Seconds that the first entry waits for its page.</summary>
    private const double LongestFirstPage = 10;

    private readonly AnswerWait _firstPage = new();

    /// <summary>The player has seen what to do in this zone.</summary>
    public bool m_shownQuestNaviUI;

    public void setReloadAdventureNote() => m_adventureNoteWindow.setReload(true);

    /// <summary>Taken only while the note wants a new list.</summary>
    public void renewAdventureNoteQuestResultFromByte4(byte[] bytes, int length)
    {
        if (!m_adventureNoteWindow.isReload())
        {
            return;
        }
        var body = new BinaryAdapter(bytes, 0, length);
        int count = length > 0 ? body.readInt32() : 0;
        body.skipInt32();
        if (body.ReadList(count, ReadListedQuest) is { } quests)
        {
            m_adventureNoteWindow.resetList();
            Array.ForEach(quests, m_adventureNoteWindow.addQuest);
        }
        m_adventureNoteWindow.recvQuestList();
    }

    public void openAdventureNoteQuestDetailsFromByte(byte[] bytes, int length)
    {
        if (length <= 0)
        {
            return;
        }
        var body = new BinaryAdapter(bytes, 0, length);
        int mode = body.readInt32();
        CAdventureNoteWindow.QuestPageDataSet page = ReadQuestPage(body);
        if (mode is < PageToShow or > PageWithoutGuidance)
        {
            return;
        }
        m_trackingQuestTitle = page.getTitle();
        if (mode is PageForGuidance or PageWithoutGuidance)
        {
            EndWaitForQuestGuidance(wanted: mode == PageForGuidance);
            return;
        }
        if (mode == PageRequested)
        {
            if (!m_myStatus.IsTrackingQuest())
            {
                return;
            }
            if (page.getQuestId() == 0)
            {
                openAdventureNoteWindow();
                return;
            }
        }
        m_adventureNoteWindow.setOpenQuestDetailsData(page);
        m_AdventureNotifier.notifyQuestDetails();
    }

    /// <summary>Leafs to the next of the windows about the character.</summary>
    /// <returns>False after the last, which only closes.</returns>
    public bool changeAdventureWindow()
    {
        switch (m_controlMode)
        {
            case CTRLMODE_ADVENTURE_NOTE_WINDOW:
                openPlayerStatusWindow(0, forcedOffline: false);
                break;
            case CTRLMODE_ST_WINDOW:
                openBuffDetailsWindow();
                break;
            case CTRLMODE_BUFF_DETAILS_WINDOW:
                openBookWindow();
                break;
            case CTRLMODE_BOOK_WINDOW:
                openQuestWindow();
                break;
            case CTRLMODE_QUEST_WINDOW:
                openJobChangeWindow(npcId: -1, eventChangeMode: 0);
                break;
            case CTRLMODE_JOB_CHANGE_WINDOW:
                changeExclusiveLayer(null, CTRLMODE_NORMAL, modeChange: true, 0);
                return false;
            default:
                openAdventureNoteWindow();
                break;
        }
        return true;
    }

    /// <summary>The first entry waits for the page that tells what there is to do.</summary>
    public void AwaitQuestGuidance() => _firstPage.Begin(late: () => EndWaitForQuestGuidance(wanted: false), LongestFirstPage);

    /// <summary>The first entry goes on, with or without guidance. Guidance may take longer than the wait for its page.</summary>
    private void EndWaitForQuestGuidance(bool wanted)
    {
        _firstPage.End();
        m_shownQuestNaviUI = true;
        if (m_controlMode != CTRLMODE_QUEST_NAVI_UI)
        {
            return;
        }
        if (wanted && !isTutorialCoreTime() && Options.getAdventureNoteNotice())
        {
            m_gameMenu.m_menuNavi.registerQuestNavi(QuestGuidanceDelay, skip_icon_anim: false);
            registerQuestNavi = true;
        }
        else
        {
            changeControlMode(CTRLMODE_NORMAL);
        }
    }

    private static CAdventureNoteWindow.QuestPageDataSet ReadListedQuest(BinaryAdapter body)
    {
        int questId = body.readInt32();
        string title = body.readString8S();
        int state = body.readInt8();
        int recommendFlags = body.readInt8();
        int recommendLevelMin = body.readInt8();
        body.skipInt8(); // the highest level that it suits
        body.skipInt8(); // the level from which it can be begun
        string conditionQuestTitle = body.readString8S();
        string detail = body.readStringS();
        int questStateFlags = body.readInt32();
        bool startCondition = body.readInt8() != 0;
        int questFlags = body.readInt32();
        return new(questId, title, state, recommendFlags, recommendLevelMin, conditionQuestTitle, detail, questStateFlags,
            startCondition, questFlags);
    }

    /// <summary>A detail page has no conditions.</summary>
    private static CAdventureNoteWindow.QuestPageDataSet ReadQuestPage(BinaryAdapter body)
    {
        int questId = body.readInt32();
        string title = body.readString8S();
        int state = body.readInt8();
        int recommendFlags = body.readInt8();
        int recommendLevelMin = body.readInt8();
        body.skipInt8(); // the highest level that it suits
        string detail = body.readStringS();
        int questStateFlags = body.readInt32();
        int questFlags = body.leftSize() > 0 ? body.readInt32() : 0;
        return new(questId, title, state, recommendFlags, recommendLevelMin, conditionQuestTitle: "", detail, questStateFlags,
            startCondition: false, questFlags);
    }
}
