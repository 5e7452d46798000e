/*
 * Opens a quest from its marker, shows help and errors, and tells whether the road map may hold
 * the keys. A tap enters Task.ShowLegacy; an active quest first asks for its text, which arrives
 * in recvQuestDetailText, while another opens at once. OpenDetail hides the road map, and
 * closeQuestDetail brings it back.
 */
namespace QuestRoadMap;

/// <summary>Opening a quest, help and errors, and who has the keys.</summary>
public sealed partial class QuestRoadMapControl
{
    /// <summary>Seconds for which the screen waits for the text of a quest.</summary>
    private const float LongestDetailWait = 20;

    private CAdventureNoteWindow.QuestPageDataSet? m_selectQuestPageDataSet;
    private CommonHelpWindowControl? _help;
    private DialogWindow? _error;

    /// <summary>Nothing lies over the road map.</summary>
    public bool CheckFocusCommon() => _screen.Active && Note.getQuestWindowMode() == CAdventureNoteWindow.QuestWindowMode.QuestRoadMap
        && _error is not { IsOpen: true } && _help is not { IsOpen: true };

    /// <summary>
    /// Stricter than CheckFocusCommon: the markers have the keys only in Task.Main, not while the
    /// list of chapters is open.
    /// </summary>
    public override bool CheckFocus() => m_task == Task.Main && CheckFocusCommon();

    /// <summary>
    /// The "or" belongs to the pattern, so CheckFocusCommon must hold for both tasks.
    /// </summary>
    [Spare]
    public bool CheckFocusForGetPrizeButtonOrQuestListButton() => m_task is Task.Main or Task.ShowChapterList && CheckFocusCommon();

    /// <summary>
    /// Remembers the quest, so that the focus returns to its marker whenever Task.Main begins
    /// again.
    /// </summary>
    public void OnFocusRoadMapItem(int questId)
    {
        if (m_task == Task.Main && Note.FindAnywhere(questId) is { } page)
        {
            (m_selectQuestPageDataSet, m_lastQuestId) = (page, questId);
        }
    }

    public void TapRoadMapItem(int questId)
    {
        if (m_task != Task.Main || Note.FindAnywhere(questId) is not { } page)
        {
            return;
        }
        (m_selectQuestPageDataSet, m_lastQuestId) = (page, questId);
        // Leaving Main before the request makes further taps on markers fall through the check
        // above while the text is awaited.
        ChangeTask(Task.ShowLegacy);
        if (page.isActive())
        {
            Note.RequestText(page, finished: page.isActiveComplete(), LongestDetailWait);
        }
        else
        {
            OpenDetail(page);
        }
    }

    public void recvQuestDetailText(string text)
    {
        // An empty text means there is nothing to open, and the player gets the map back.
        if (text.Length > 0 && m_selectQuestPageDataSet is { } page)
        {
            OpenDetail(page);
        }
        else
        {
            closeQuestDetail();
        }
    }

    public void closeQuestDetail()
    {
        // The task must be Main before the screen comes back, because the setter of dispEnable
        // chooses by it where the focus goes.
        ChangeTask(Task.Main);
        dispEnable = true;
    }

    /// <summary>The text of a quest does not come, or the player has turned to something else.</summary>
    public void StopWaitingForDetail()
    {
        // Once the details are open the screen is hidden, and a late call must not end the task
        // under them.
        if (m_task == Task.ShowLegacy && _screen.Active)
        {
            ChangeTask(Task.Main);
        }
    }

    public void TapHelpButton()
    {
        if (m_task is not (Task.Main or Task.ShowChapterList))
        {
            return;
        }
        ChangeTask(Task.HelpDialog);
        _help ??= Popups.Open<CommonHelpWindowControl>(_popups, CommonHelpWindowControl.Path, Sizes.WindowDepth);
        _help.Open(Texts.ROADMAP_HELP_BUTTON, Texts.ROADMAP_HELP_TITLE, Texts.ROADMAP_HELP,
            CommonHelpWindowControl.Transition.Scale, isMask: true, onClosed: TapHelpBackButton);
    }

    public void TapHelpBackButton()
    {
        if (m_task == Task.HelpDialog)
        {
            // This is Main or ShowChapterList, the two tasks from which TapHelpButton opens help.
            ChangeTask(m_taskOld);
        }
    }

    public void OpenErrorDialog(string message)
    {
        ChangeTask(Task.Error);
        _error ??= Popups.Open<DialogWindow>(_popups, DialogWindow.Path, Sizes.WindowDepth);
        _error.open(_ => TapErrorDialogButton(), message, Texts.MES_INDEX_COMMON_CLOSE_STR, isLoading: false);
    }

    public void TapErrorDialogButton()
    {
        ChangeTask(Task.Closing);
        Note.closeLayer();
    }

    private void OpenDetail(CAdventureNoteWindow.QuestPageDataSet page)
    {
        // Only a quest that is active and not yet complete can be cancelled from here.
        Note.OpenDetails(page, CQuestWindow.QUESTWINDOW_OPENPARAM_FROM_ROADMAP, canCancel: page.isActive() && !page.isActiveComplete());
        dispEnable = false;
    }
}
