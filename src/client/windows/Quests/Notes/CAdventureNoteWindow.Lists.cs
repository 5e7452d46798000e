/*
 * Keeps the quests the server has told and builds the list on screen from them. resetList and
 * addQuest fill m_topList, and setBookAndQuestCompleteList makes m_bookCompleteList from the
 * finished quests that the details window holds. makeList then copies the entries of one tab to
 * m_dispList and gives them to the view, whose row numbers are indexes into m_dispList. The lists
 * share their page objects, so a state set through Find also changes the page in m_dispList, but
 * the view is filled anew only by makeList.
 */
using static yxMobile.QuestCommonState;
using static yxMobile.QuestFooterIcon;

namespace yxMobile;

/// <summary>The quests that the server has told, and what the list shows of them.</summary>
public sealed partial class CAdventureNoteWindow
{
    /// <summary>Quests to do, done ones, and those of the chosen tab, each in the server's order.</summary>
    private readonly List<QuestPageDataSet> m_topList = [], m_bookCompleteList = [], m_dispList = [];

    /// <summary>
    /// Load calls this before it asks the server again. m_dispList keeps its entries, so the rows
    /// on screen still match their indexes until the next makeList.
    /// </summary>
    public void resetList()
    {
        m_topList.Clear();
        setBookAndQuestCompleteList();
    }

    /// <summary>
    /// Ids are not compared: if one came twice, Find would give the first page and FindAnywhere the
    /// last.
    /// </summary>
    public void addQuest(QuestPageDataSet page) => m_topList.Add(page);

    /// <summary>Takes over the finished quests, once there are any.</summary>
    public void setBookAndQuestCompleteList()
    {
        // Null leaves the earlier list as it is, while an empty list clears it.
        if (Details.m_finishedQuestList is not { } finished)
        {
            return;
        }
        m_bookCompleteList.Clear();
        foreach (CQuestWindow.FinishedQuestData quest in finished)
        {
            int flags = quest.m_questStateFlags;
            // A completed quest that is not once-only gets QUEST_STATE_SATISFY, so
            // isActiveComplete is false for it; the others get QUEST_STATE_COMPLETE. Both count as
            // isActive.
            bool again = !isQCSFlagOnce(flags) && isQCSFlagCompleted(flags);
            var page = new QuestPageDataSet(quest.m_questId, quest.m_name, again ? QUEST_STATE_SATISFY : QUEST_STATE_COMPLETE, RECOMMEND_FLAG_NONE,
                recommendLevelMin: 0, conditionQuestTitle: "", detail: "", flags, startCondition: false, questFlags: 0);
            page.setActiveCompleteRepeat(again);
            m_bookCompleteList.Add(page);
        }
        sortList(m_bookCompleteList);
    }

    /// <summary>
    /// Looks through m_topList only, so a quest known just from the finished list gives false.
    /// </summary>
    public bool isActiveSatisfy(int questId) => Find(questId)?.isActiveSatisfy() == true;

    public bool isActiveComplete(int questId) => Find(questId)?.isActiveComplete() == true;

    public void setActiveSatisfy(int questId) => Find(questId)?.setActiveSatisfy();

    /// <returns>Null for a quest that is not in the list.</returns>
    public string? getQuestName(int questId) => Find(questId)?.getTitle();

    /// <summary>For the road map, which also shows what is done.</summary>
    internal QuestPageDataSet? FindAnywhere(int questId) =>
        m_bookCompleteList.FindLast(page => page.getQuestId() == questId) ?? m_topList.FindLast(page => page.getQuestId() == questId);

    /// <summary>
    /// The order decides: an important quest is Story even if it also takes long. A once-only quest
    /// is Story unless it is a daily one, which falls through to Repeat.
    /// </summary>
    internal static FooterIndex ClassOf(int flags) =>
        isQCSFlagImportant(flags) ? FooterIndex.Story
        : isQCSFlagTimeRequiredLong(flags) ? FooterIndex.Marathon
        : isQCSFlagOnce(flags) && !isQCSFlagDailyQuest(flags) ? FooterIndex.Story
        : FooterIndex.Repeat;

    internal QuestPageDataSet? Find(int questId) => m_topList.Find(page => page.getQuestId() == questId);

    /// <summary>Exchanges only entries of one kind, so that kinds stay apart.</summary>
    private static void sortList(List<QuestPageDataSet> list)
    {
        // QuestPageDataSet.compare returns -1 for each pair, so lists of quests pass through
        // unchanged and keep the server's order.
        for (int i = 0; i < list.Count; i++)
        {
            for (int j = list.Count - 1; j > i; j--)
            {
                if (list[i].getListType() == list[j].getListType() && list[i].compare(list[j]) > 0)
                {
                    (list[i], list[j]) = (list[j], list[i]);
                }
            }
        }
    }

    private void makeList(FooterIndex footer)
    {
        QuestWindowControl view = m_questWindow!;
        m_dispList.Clear();
        m_dispList.AddRange(footer == FooterIndex.Complete ? m_bookCompleteList
            : m_topList.Where(page => footer == FooterIndex.All || ClassOf(page.getQuestStateFlags()) == footer));
        // Needs the filled m_dispList, and comes before addItem because it can clear
        // OLP_OPEN_NAVIGATION.
        LeadNewPlayer(view);
        view.dispWindow = m_questWindowMode == QuestWindowMode.AdventureNote;
        view.questItemControl.addItem(m_dispList, isNavigationMode());
        ShowFooter(view.questFooterControl, footer);
        if (Has(OLP_OPEN_TRACKING_WARP))
        {
            int tracked = Game.m_myStatus.GetTrackingQuestId();
            int row = tracked == 0 ? -1 : m_dispList.FindIndex(page => page.getQuestId() == tracked);
            if (row < 0)
            {
                // Drops all the open flags, not just the one for the warp, so
                // openOptionChangeDialog below has nothing to ask either.
                m_openParam = OLP_NONE;
            }
            else
            {
                openDialogWarp(row);
            }
        }
        openOptionChangeDialog();
    }

    /// <summary>Tells a new player what to press. Without anything to tell, the guidance is over.</summary>
    private void LeadNewPlayer(QuestWindowControl view)
    {
        // Stays empty outside navigation mode, for an empty list, for other warp types and when a
        // quest is already tracked; each of these ends the guidance below.
        string text = "";
        if (isNavigationMode() && m_dispList.Count > 0)
        {
            QuestPageDataSet first = m_dispList[0];
            WarpType warp = getWarpType(first.getQuestId());
            if (warp == WarpType.Receive)
            {
                text = Texts.NOTE_WARP_TO_RECEIVE.Replace("<NAME>", first.getTitle());
                m_navigationType = NavigationType.Warp;
            }
            else if (warp == WarpType.Nop)
            {
                text = Game.m_myStatus.IsTrackingQuest() ? "" : Texts.NOTE_CHOOSE_QUEST;
                m_navigationType = NavigationType.Tracking;
            }
        }
        view.navigationLabel = text;
        view.enableNavigation = text.Length > 0;
        if (text.Length == 0)
        {
            m_openParam &= ~OLP_OPEN_NAVIGATION;
        }
    }

    private void ShowFooter(QuestFooterControl footer, FooterIndex shown)
    {
        foreach (FooterIndex tab in (ReadOnlySpan<FooterIndex>)[FooterIndex.All, FooterIndex.Story, FooterIndex.Repeat, FooterIndex.Marathon, FooterIndex.Complete])
        {
            // Counts the full lists, not the tab on screen. With a single Story quest to do and
            // none finished, All and Story are enabled and the other three disabled.
            bool any = tab switch
            {
                FooterIndex.All => m_topList.Count > 0,
                FooterIndex.Complete => m_bookCompleteList.Count > 0,
                _ => m_topList.Exists(page => ClassOf(page.getQuestStateFlags()) == tab),
            };
            footer.setStatus(tab, any ? Status.Enable : Status.Disable);
        }
        footer.dispCursor(shown);
    }
}
