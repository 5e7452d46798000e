/*
 * Handles the button clicks of the point window and carries an edit to the server. Outside the
 * tutorial, submitting and closing with pending points ask first; in the tutorial they work
 * without a question, and only at their own step. Submit sends the pending points and switches to
 * MODE_POWERUP, in which further clicks on submit and close are ignored.
 * ResultStatAllocationCommand then either plays the success effects or returns to editing.
 */
using static yxMobile.DialogWindow;

namespace yxMobile;

/// <summary>The buttons that ask first, the request, and its result.</summary>
public sealed partial class StatAllocationControl
{
    private DialogWindow? m_dialogWindow;
    private CommonHelpWindowControl? m_commonHelpWindowControl;

    public void OnClickOsusume()
    {
        if (!CanAct)
        {
            return;
        }
        // With no point left there is nothing to suggest, so a plain message takes the place of
        // the question.
        if (m_leftPoint0 < 1)
        {
            OpenDialog(_ => FocusLastSelect(), Texts.STATPOINTS_NONE, Texts.STATPOINTS_OK);
            return;
        }
        Ask(Texts.STATPOINTS_SUGGEST_QUESTION, beginsAtYes: true, isYes =>
        {
            // The focus goes back for either answer, before the suggestion changes the points.
            FocusLastSelect();
            if (isYes)
            {
                OsusumePoint();
            }
        });
    }

    public void OnClickSubmit()
    {
        if (Mode != MODE_EDIT)
        {
            return;
        }
        if (m_isTutorial)
        {
            if (m_tutorial!.Step == StatAllocationTutorial.STEP_70)
            {
                Submit();
                // Submit can return without sending, and the mode then stays as it was. The
                // tutorial step counts as done only when the request went out.
                if (Mode == MODE_POWERUP)
                {
                    m_tutorial.Done(StatAllocationTutorial.STEP_70);
                }
            }
        }
        else if (GetTotoalAllocatingPoint() > 0)
        {
            Ask(Texts.STATPOINTS_CONFIRM_QUESTION, beginsAtYes: true, isYes =>
            {
                if (isYes)
                {
                    Submit();
                }
                else
                {
                    // Only a refusal gives the focus back here, since after a yes Submit takes
                    // over.
                    FocusLastSelect();
                }
            });
        }
    }

    public void OnClickClose()
    {
        if (Mode != MODE_EDIT)
        {
            return;
        }
        if (m_isTutorial)
        {
            // At other tutorial steps the click does nothing.
            if (m_tutorial!.Step == StatAllocationTutorial.STEP_90)
            {
                m_tutorial.Done(StatAllocationTutorial.STEP_90);
                Close();
            }
        }
        else if (GetTotoalAllocatingPoint() == 0)
        {
            Close();
        }
        else
        {
            // Closing would drop the pending points, so this question begins at no, unlike the
            // other two.
            Ask(Texts.STATPOINTS_CLOSE_QUESTION, beginsAtYes: false, isYes =>
            {
                FocusLastSelect();
                if (isYes)
                {
                    Close();
                }
            });
        }
    }

    public void OnClickHatena()
    {
        if (!CanAct)
        {
            return;
        }
        m_commonHelpWindowControl ??= Popups.Open<CommonHelpWindowControl>(m_popupRoot, CommonHelpWindowControl.Path, Sizes.WindowDepth);
        m_commonHelpWindowControl.Open(Texts.MES_INDEX_STATALLOCATION_HELP_TITLE_00, Texts.STATPOINTS_HELP_TITLE, Texts.STATPOINTS_HELP,
            CommonHelpWindowControl.Transition.Scale, isMask: true, FocusLastSelect);
    }

    public void OnClickOpenInfoAbility() => MoveInfoAbility(opens: true);

    public void OnClickCloseInfoAbility() => MoveInfoAbility(opens: false);

    public void ResultStatAllocationCommand(PlayerDataSet.StatAllocationResult res, SendMessage.StatAllocationCommandId cmd)
    {
        // Results of other commands do not concern this edit.
        if (cmd != SendMessage.StatAllocationCommandId.BULK_ADD_POINT)
        {
            return;
        }
        // Edit mode ends on the buttons for success and failure alike, before the result is looked
        // at.
        m_editButtonList.ForEach(static button => button.ExitEditMode());
        m_subCurrent.SetEditingStatus(-1);
        if (res is not (PlayerDataSet.StatAllocationResult.OK or PlayerDataSet.StatAllocationResult.OK_ADDED))
        {
            // After a failure the player goes back to editing, and no success effect plays.
            EditAgain();
            return;
        }
        m_charaView.ChangeAnimation(ORVPlayerCharacter.MOTION_EMOTE_CHEER);
        m_effectPowerup.StopEffect44Soft();
        m_effectPowerup.StopEffect45();
        m_effectPowerup.PlayPowerUpEffect();
        Sounds.PlaySE(PlaySE_ID.StatAllocationPowerUp);
    }

    private void Submit()
    {
        // Only values with pending points are sent, each with the addition and the new total: 3
        // pending on 10 allocated gives 3 and 13.
        SendMessage.StatAllocationData[] request = [.. m_data.Where(static row => row.m_add_edit > 0).Select(static row =>
            new SendMessage.StatAllocationData((PlayerDataSet.StatusId)row.m_statusId, row.m_add_edit, row.m_add_edit + row.m_allocated))];
        // Without a layer or without pending points nothing is sent, and the mode and buttons stay
        // as they are.
        if (StatAllocationMain.m_exclusiveLayer is not { } layer || request.Length == 0)
        {
            return;
        }
        if (!layer.SendStatAllocationCommandRequest_BulkAddPoint(request))
        {
            Log.Error("SendStatAllocationCommandRequest_BulkAddPoint");
            return;
        }
        // From here on the request is out. The panel and the submit button are switched off
        // together with the change of mode, so the same points are not submitted twice.
        ShowInfoAbility(flag: false, animation: true);
        EnableButtons(submit: false);
        m_mode = MODE_POWERUP;
        _answer.Begin(EditAgain);
    }

    private void MoveInfoAbility(bool opens)
    {
        // A click while the panel is still moving is dropped, so two movements do not overlap.
        if (CanAct && !m_subCurrent.IsPlayingInfoAbility())
        {
            ShowInfoAbility(opens, animation: true);
        }
    }

    /// <summary>
    /// Turns the dialog's status into yes or no: the left button is yes, and any other status
    /// counts as no.
    /// </summary>
    private void Ask(string message, bool beginsAtYes, Action<bool> answered) => Dialog.open(status => answered(status == Status.ClickButtonLeft),
        message, Texts.STATPOINTS_YES, Texts.STATPOINTS_NO, beginsAtYes, isLoading: false);

    private void OpenDialog(Action<Status> answered, string message, string button) => Dialog.open(answered, message, button, isLoading: false);

    /// <summary>
    /// Made at the first question or message and then used again.
    /// </summary>
    private DialogWindow Dialog => m_dialogWindow ??= Popups.Open<DialogWindow>(m_popupRoot, DialogWindow.Path, Sizes.WindowDepth);
}
