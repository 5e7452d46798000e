/*
 * Shares keys and frames between the note and the details that can lie over it. While the note is
 * open, keyEventProceed first looks for the key that changes to the adventure window, then leaves
 * the rest to TakeDetailKeys if details are open. Only without details does it open the tracked
 * quest that the open parameter asked for.
 */
namespace yxMobile;

/// <summary>Keys, for the note and for the details over it.</summary>
public sealed partial class CAdventureNoteWindow
{
    public override bool keyEventProceed(MultiKeyInput mkeyInput)
    {
        if (!m_bOpenFlag)
        {
            return false;
        }
        CQuestWindow details = Details;
        if (!Has(ByTutorial) && !details.isOpenTrackingQuestDialog() && mkeyInput.oneCheckKey(DisplayKeyCode.KEY_9))
        {
            Game.changeAdventureWindow();
            if (details.m_bOpenFlag)
            {
                details.closeWindow();
            }
            return true;
        }
        if (details.m_bOpenFlag)
        {
            return TakeDetailKeys(details, mkeyInput);
        }
        // Waits until the lists are there and no text is on its way. The flag goes before the
        // search, so a tracked quest that is not found is not sought again each frame.
        if (m_mode == Mode.Ready && _awaitedPage is null && Has(OLP_OPEN_TRACKING_QUEST))
        {
            m_openParam &= ~OLP_OPEN_TRACKING_QUEST;
            if (Find(Game.m_myStatus.GetTrackingQuestId()) is { } tracked)
            {
                selectQuestItem(tracked);
            }
        }
        return m_bOpenFlag;
    }

    public override bool proceed(float oneFrameSpeed)
    {
        if (m_bOpenFlag && Details.m_bOpenFlag)
        {
            Details.proceed(oneFrameSpeed);
        }
        return m_bOpenFlag;
    }

    /// <returns>False when the note closes with the details.</returns>
    private bool TakeDetailKeys(CQuestWindow details, MultiKeyInput keys)
    {
        // KEY_CLEAR skips the details' own handling and closes them; other keys close them only
        // when keyEventProceed returns false.
        if (details.isOpenTrackingQuestDialog() || !keys.oneCheckKey(DisplayKeyCode.KEY_CLEAR) && details.keyEventProceed(keys))
        {
            return true;
        }
        // Read before closeWindow, while the details still stand as the player left them.
        bool closesList = details.IsCloseQuestList();
        PlayCancel();
        details.closeWindow();
        if (m_flagCloseButton)
        {
            return false;
        }
        ReturnFromDetails();
        if (closesList && m_questWindowMode == QuestWindowMode.AdventureNote)
        {
            closeQuestMenu();
        }
        return true;
    }

    /// <summary>The quest may have changed.</summary>
    private void ReturnFromDetails()
    {
        // A load that is already running will bring the lists, so no second one is started.
        if (m_reload && !IsLoading)
        {
            Load();
        }
        if (m_questWindowMode == QuestWindowMode.QuestRoadMap)
        {
            m_roadMap?.closeQuestDetail();
        }
    }
}
