using static yxMobile.QuestFooterIcon;

namespace yxMobile;

/// <summary>The player opens a quest, or another tab.</summary>
public sealed partial class CAdventureNoteWindow
{
    private const int HighestBeginnerLevel = 5;

    /// <summary>Details that the server has pushed, and why; 0 for none.</summary>
    private int m_openQuestDetailsMode;
    private QuestPageDataSet? m_openQuestDetailsData;

    public void OnClickItem(int row)
    {
        if (m_dispList.ElementAtOrDefault(row) is not { } page
            || (isNavigationMode() && (row != 0 || m_navigationType != NavigationType.Tracking)))
        {
            return;
        }
        int index = m_topList.IndexOf(page);
        m_drawTabIndex = index < 0 ? DRAW_TAB_INDEX_BOOK_COMPLETE : DRAW_TAB_INDEX_TOP;
        selectQuestItem(page, index < 0 ? m_bookCompleteList.IndexOf(page) : index);
        if (isNavigationMode())
        {
            m_questWindow?.enableNavigation = false;
        }
    }

    /// <summary>The text of the details has come.</summary>
    public void renewActiveQuestDetailFromByte(byte[] bytes, int length)
    {
        clearWait();
        string text = new BinaryAdapter(bytes, 0, length).readStringS();
        if (m_questWindowMode == QuestWindowMode.QuestRoadMap)
        {
            m_roadMap?.recvQuestDetailText(text);
            return;
        }
        bool isTop = m_drawTabIndex == DRAW_TAB_INDEX_TOP;
        if (text.Length == 0 || (isTop ? m_topList : m_bookCompleteList).ElementAtOrDefault(m_cursorListIndex) is not { } page)
        {
            closeLayer();
            return;
        }
        page.QuestDetailConvertFormattedText(text);
        if (m_mode != MODE_WAIT_DETAIL)
        {
            return;
        }
        (m_mode, m_subMode) = (MODE_NORMAL, SUB_MODE_DETAIL_ACTIVE);
        OpenDetails(page, CQuestWindow.QUESTWINDOW_OPENPARAM_FROM_ADVNOTE, canCancel: isTop && page.isActive());
    }

    /// <summary>The footer of the list.</summary>
    public void OnClickFooter(FooterIndex index)
    {
        QuestFooterControl footer = m_questWindow!.questFooterControl;
        if (isNavigationMode() || index == footer.selectFooterId)
        {
            return;
        }
        footer.dispCursor(index);
        switch (index)
        {
            case FooterIndex.Story:
                closeQuestMenu();
                break;
            case FooterIndex.Book:
                const int plain = 3, fromMenu = 4;
                int how = Has(OLP_HIDE_CLOSE_BUTTON) ? fromMenu : plain;
                m_isReturnMenu = false;
                closeLayer();
                Game.openBookWindow(how);
                break;
            case FooterIndex.Tower:
                OpenTowers();
                break;
            default:
                (m_drawTabIndex, m_cursorListIndex) = (index == FooterIndex.Complete ? DRAW_TAB_INDEX_BOOK_COMPLETE : DRAW_TAB_INDEX_TOP, 0);
                makeList(index);
                break;
        }
    }

    /// <summary>The server has pushed the details of a quest. They open when the screen is free.</summary>
    public void setOpenQuestDetailsData(int mode, QuestPageDataSet page)
    {
        (m_openQuestDetailsMode, m_openQuestDetailsData) = (mode, page);
        Find(page.getQuestId())?.setState(page.m_state);
    }

    public void openOneshotQuestDetails()
    {
        if (m_openQuestDetailsMode == 0 || m_openQuestDetailsData is not { } page)
        {
            return;
        }
        Details.m_detailText = page.getDetailFormatText();
        Game.openQuestDetailsWindow();
        Details.setQuestIDFromADVNote(page.getQuestId());
        (m_openQuestDetailsMode, m_openQuestDetailsData) = (0, null);
    }

    /// <summary>Opens the details over the note, with what the player can do there.</summary>
    internal void OpenDetails(QuestPageDataSet page, int openParam, bool canCancel)
    {
        CQuestWindow details = Details;
        details.m_detailText = page.getDetailFormatText();
        details.setQuestIDFromADVNote(page.getQuestId());
        details.setStateFlagsFromADVNote(page.getQuestStateFlags());
        details.openLayer(openParam, page.isActive());
        if (canCancel)
        {
            details.setCanncelButton();
        }
        details.setWarpButton(getWarpType(page.getQuestId()));
    }

    /// <param name="index">In the list that the tab shows.</param>
    private void selectQuestItem(QuestPageDataSet page, int index)
    {
        m_cursorListIndex = index;
        if (page.isActive())
        {
            RequestDetail(page);
            return;
        }
        m_subMode = SUB_MODE_DETAIL;
        OpenDetails(page, CQuestWindow.QUESTWINDOW_OPENPARAM_FROM_ADVNOTE, canCancel: false);
    }

    private void RequestDetail(QuestPageDataSet page)
    {
        m_mode = MODE_WAIT_DETAIL;
        m_questWindow?.loadFlag = true;
        Details.setQuestIDFromADVNote(page.getQuestId());
        Details.setStateFlagsFromADVNote(page.getQuestStateFlags());
        Requests.clientQuestDetailRequst(page.getQuestId(), finished: false);
    }

    private void OpenTowers()
    {
        PartyRecruitManager recruits = Game.m_partyRecruitManager;
        int openParam = m_openParam;
        bool isLocked = Game.isMenuLimit(GameMenu.MID_SHORTCUT);
        if (recruits.isRecruitProcessingTower())
        {
            CPartyRecruitInfoWindow info = Game.m_partyRecruitInfoWindow;
            Game.OpenFrom(() => Game.changeExclusiveLayer(info, info.getType(), modeChange: true, param: 0), back: ReopenNote);
        }
        else if (!Game.m_enablePartyRecruit && !Game.isChallengeMapZoneType_LW())
        {
            Say(Texts.NOTE_NO_PARTY_NOW);
        }
        else if (!Game.isPartyOperation() || isLocked)
        {
            Say(isLocked ? Texts.NOTE_PARTY_LATER : Texts.NOTE_NO_PARTY_NOW);
        }
        else if (recruits.isRecruitProcessing())
        {
            Say(Texts.NOTE_RECRUITS_ALREADY);
        }
        else
        {
            Game.OpenFrom(static () => Game.openFinderWindow(isMBox: false), back: ReopenNote);
        }

        void ReopenNote() => Game.openAdventureNoteWindow(openParam);
    }

    private void Say(string message) =>
        m_questWindow!.dialogWindow.open(null, message, Texts.MES_INDEX_COMMON_CLOSE_STR, isLoading: false);

    /// <summary>After it has opened by itself, the note asks whether it should go on doing so.</summary>
    private void openOptionChangeDialog()
    {
        if (!Has(OLP_AUTO_OPEN))
        {
            return;
        }
        m_openParam &= ~OLP_AUTO_OPEN;
        string question = Texts.NOTE_KEEP_OPENING;
        if (question.Length == 0 || !Options.getAdventureNoteNotice() || RecordStore.loadAdventureNoteNoticeAgreement()
            || Game.m_myStatus.GetMaxJobLevel() <= HighestBeginnerLevel)
        {
            return;
        }
        DialogWindow dialog = m_questWindow!.dialogWindow;
        dialog.open(
            status =>
            {
                if (status == DialogWindow.Status.ClickButtonLeft)
                {
                    Options.setAdventureNoteNotice(false);
                    Options.save(false);
                }
                if (dialog.checkAgreement)
                {
                    RecordStore.saveAdventureNoteNoticeAgreement();
                }
            },
            question, Texts.NOTE_KEEP_OPENING_NO, Texts.NOTE_KEEP_OPENING_YES, isLoading: false);
        dialog.enableAgreement = true;
    }
}
