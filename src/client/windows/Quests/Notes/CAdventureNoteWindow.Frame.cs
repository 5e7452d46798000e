namespace yxMobile;

/// <summary>Keys, time, and the answers that the note waits for.</summary>
public sealed partial class CAdventureNoteWindow
{
    public override bool keyEventProceed(MultiKeyInput mkeyInput)
    {
        if (!m_bOpenFlag)
        {
            return false;
        }
        CQuestWindow details = Details;
        if (!m_tutorialFlg && !details.isOpenTrackingQuestDialog() && mkeyInput.oneCheckKey(DisplayKeyCode.KEY_9))
        {
            Game.changeAdventureWindow();
            if (details.m_bOpenFlag)
            {
                details.closeWindow();
            }
            return true;
        }
        if (Game.m_BookWindow.m_openFlag)
        {
            return TakeBookKeys(Game.m_BookWindow, mkeyInput);
        }
        if (details.m_bOpenFlag)
        {
            return TakeDetailKeys(details, mkeyInput);
        }
        if (m_mode == MODE_WAIT && m_questListNetStat && details.m_questCompleteListNetStat)
        {
            ShowArrivedLists();
        }
        else if (m_mode == MODE_NORMAL && Has(OLP_OPEN_TRACKING_QUEST) && m_subMode != SUB_MODE_DETAIL)
        {
            m_openParam &= ~OLP_OPEN_TRACKING_QUEST;
            if (Find(Game.m_myStatus.GetTrackingQuestId()) is { } tracked)
            {
                selectQuestItem(tracked, m_topList.IndexOf(tracked));
            }
        }
        return m_bOpenFlag;
    }

    public override bool proceed(float oneFrameSpeed)
    {
        if (!m_bOpenFlag)
        {
            return false;
        }
        if (Details.m_bOpenFlag)
        {
            Details.proceed(oneFrameSpeed);
        }
        else if (Game.m_BookWindow.m_openFlag)
        {
            Game.m_BookWindow.proceed(oneFrameSpeed);
        }
        else if (m_mode == MODE_WAIT)
        {
            WatchWait();
        }
        return m_bOpenFlag;
    }

    /// <summary>The server has changed what is tracked, without a window that asked.</summary>
    public void recvTrackingQuestResultFromByte(BinaryAdapter body)
    {
        if (m_mode != MODE_WAIT) // giving up a tracked quest ends in this and in a new list: the note goes on waiting for that
        {
            clearWait();
            m_mode = MODE_NORMAL;
        }
        if (body.leftSize() > 0)
        {
            TrackingResult.Read(body).Apply(Game);
        }
        m_bTrackingDialogOpenFlag = false;
    }

    private bool TakeBookKeys(CBookWindow2 book, MultiKeyInput keys)
    {
        if (book.keyEventProceed(keys))
        {
            return true;
        }
        book.closeLayer();
        m_flagCloseButton |= !book.isReturnMenu();
        return !m_flagCloseButton;
    }

    /// <returns>False when the note closes with the details.</returns>
    private bool TakeDetailKeys(CQuestWindow details, MultiKeyInput keys)
    {
        if (details.isOpenTrackingQuestDialog())
        {
            details.keyEventProceed(keys);
            if (!m_flagCloseButton)
            {
                return true;
            }
            CloseDetails(details);
            m_reload = true;
            return false;
        }
        if (!keys.oneCheckKey(DisplayKeyCode.KEY_CLEAR) && details.keyEventProceed(keys))
        {
            return true;
        }
        bool closesList = details.IsCloseQuestList();
        PlayCancel();
        CloseDetails(details);
        if (closesList && !m_flagCloseButton && m_questWindowMode == QuestWindowMode.AdventureNote)
        {
            closeQuestMenu();
        }
        return !m_flagCloseButton; // a warp sets it too, and needs the field
    }

    private void CloseDetails(CQuestWindow details)
    {
        details.closeWindow();
        m_subMode = SUB_MODE_NORMAL;
        setAdvNoteReturn();
    }

    /// <summary>The player is back from the details, where the quest may have changed.</summary>
    private void setAdvNoteReturn()
    {
        if (m_reload && m_mode != MODE_WAIT)
        {
            RequestList();
        }
        if (m_questWindowMode == QuestWindowMode.QuestRoadMap)
        {
            m_roadMap?.closeQuestDetail();
        }
    }

    private void ShowArrivedLists()
    {
        clearWait();
        (m_reload, m_mode, m_subMode, m_cursorListIndex) = (false, MODE_NORMAL, SUB_MODE_NORMAL, 0);
        setBookAndQuestCompleteList();
        makeList(QuestFooterIcon.FooterIndex.All);
        if (isStoryQuestMode())
        {
            closeQuestMenu();
        }
    }

    private void WatchWait()
    {
        long now = JavaSystem.currentTimeMillisStatic();
        if (m_waitTimeoutTimer == 0)
        {
            m_waitTimeoutTimer = now;
        }
        else if (now - m_waitTimeoutTimer > NETWORK_TIME_OUT)
        {
            clearWait();
            Say(Texts.NOTE_NO_ANSWER);
            (m_reload, m_mode) = (true, MODE_ERROR);
        }
    }
}
