/*
 * Leads from a button of the quest details to a question, a request and its outcome. A click
 * handler calls Ask; the yes action for tracking or giving up sends the request and calls Wait,
 * while the one for a warp marks the window for closing at once. The recv methods, or the late
 * callback of _answer, end the wait and then show the outcome or set m_closeFlag. Tracking answers
 * are read by m_isTrackingQuest, so it has to match the last request sent.
 */
using static yxMobile.CAdventureNoteWindow;

namespace yxMobile;

/// <summary>What the player does with the quest: a question, a request, and its answer.</summary>
public sealed partial class QuestDetailWindowController
{
    // Of the tracking answer
    private const int NoZone = 200, NoZoneEither = 201, Impossible = 100;

    // One of each at most.
    private ResizableYesOrNoDialog? m_dialogYesOrNo;
    private ResizableConfirmDialog? m_dialogConfirm;
    private Dialog_Wait? m_dialogWait;

    private readonly AnswerWait _answer = new();

    /// <summary>The last request was to track the quest, not to stop that.</summary>
    private bool m_isTrackingQuest;

    /// <summary>A question or an outcome waits for the player.</summary>
    public bool isOpenDialog => m_dialogYesOrNo.Live() || m_dialogConfirm.Live();

    /// <summary>Tracks the quest, or stops that.</summary>
    public void OnClickedSelectButton()
    {
        if (_trackOn.Node.Active)
        {
            // 0 means that no quest is tracked. With 7 tracked and 9 shown the question speaks of
            // a change; with 0 or 9 tracked it is the plain one.
            int tracked = Game.m_myStatus.GetTrackingQuestId();
            Ask(tracked != 0 && tracked != questId ? Texts.MES_INDEX_QUEST_WINDOW_MESSAGE_TRACKING_CHANGE : Texts.MES_INDEX_QUEST_WINDOW_MESSAGE_TRACKING_QUEST,
                focus: 0, OnClickedYesTrackOn);
        }
        else if (_trackOff.Node.Active)
        {
            Ask(Texts.MES_INDEX_QUEST_WINDOW_MESSAGE_TRACKING_STOP, focus: 0, OnClickedYesTrackCancel);
        }
    }

    /// <summary>
    /// Focus 1 starts on the button that only closes the question, so a hasty confirm does not give
    /// the quest up.
    /// </summary>
    public void OnClickedQuestCancelButton() =>
        Ask($"[{Note.getQuestName(questId)}]{Texts.MES_INDEX_YXMOBILE_01003}", focus: 1, OnClickedYesQuestCancel);

    public void OnClickedWarpButton()
    {
        if (Note.getQuestName(questId) is not { } name)
        {
            return;
        }
        WarpType type = Note.getWarpType(questId);
        string? message = type switch
        {
            WarpType.Invalid => Texts.MES_INDEX_SP_00023,
            WarpType.Receive => Texts.MES_INDEX_SP_00020,
            WarpType.Complete => Texts.MES_INDEX_SP_00019,
            _ => null,
        };
        // Warp types other than the three above have no text, so the click does nothing.
        if (message is null)
        {
            return;
        }
        string text = message.Replace("<QUEST_NAME>", Tone.Title.Mark(name));
        if (type == WarpType.Invalid)
        {
            Tell(text, CloseConfirm);
        }
        else
        {
            Ask(text, focus: 1, OnClickedYesWarp);
        }
    }

    public void OnClickedYesTrackOn() => RequestTracking(start: true);

    public void OnClickedYesTrackCancel() => RequestTracking(start: false);

    public void OnClickedYesQuestCancel()
    {
        CloseQuestion();
        Requests.clientQuestCommandNotify(CQuestWindow.QUEST_COMMAND_CANCEL_REQUEST, questId, 0);
        // Giving up a tracked quest also ends its tracking: quest 0 is requested, and the flag is
        // cleared so that the answer reads as an end of tracking.
        if (IsTracked(Game))
        {
            Requests.clientTrackingQuestRequest(0);
            m_isTrackingQuest = false;
        }
        // With these buttons hidden, the quest cannot be given up or tracked again from here while
        // the answer is due.
        _cancelQuest.SetShown(false);
        _trackOn.SetShown(false);
        _trackOff.SetShown(false);
        Wait();
    }

    public void OnClickedYesWarp()
    {
        CloseQuestion();
        Note.LeaveForField();
        onRequestedWarp?.Invoke(questId);
        m_closeFlag = true;
    }

    /// <summary>The player has read the outcome of a tracking request.</summary>
    public void OnClickedConfirmButton()
    {
        if (m_isTrackingQuest)
        {
            Note.LeaveForField();
        }
        CloseWithChange();
    }

    public void recvTrackingQuestResultFromByte(BinaryAdapter body)
    {
        EndWait();
        // An empty body carries no result to apply, so the tracking state stays as it is and only
        // the error is told.
        if (body.leftSize() <= 0)
        {
            Tell(Texts.MES_INDEX_QUEST_WINDOW_MESSAGE_TRACKING_ERR, OnClickedConfirmButton);
            return;
        }
        TrackingResult answer = TrackingResult.Read(body);
        if (answer.QuestId != 0 && !m_isTrackingQuest)
        {
            Game.setTrackingQuestTitle(answer.Title); // another quest goes on being tracked
        }
        else
        {
            // Reached after a request to track, or when the answer names quest 0.
            answer.Apply(Game);
        }
        Tell(MessageOf(answer), OnClickedConfirmButton);
    }

    /// <param name="result">0 when the server refuses.</param>
    public void recvQuestCommandResult(int command, int result)
    {
        EndWait();
        // Only a refused cancel, or a refusal under command 0, writes the system message; the
        // window closes whatever the result.
        if (result == 0 && command is 0 or CQuestWindow.QUEST_COMMAND_CANCEL_REQUEST)
        {
            Game.addSystemMessage(Texts.MES_INDEX_QUEST_WINDOW_ERR_CANCEL_WAIT);
        }
        m_closeFlag = true;
    }

    /// <summary>
    /// The first match wins, so the order matters. After a request to track, quest 5 with result
    /// 200 and X 0 gives the text for no zone, not the one for no target; with another result, X
    /// 120 and Z 0 gives no target, as one zero is enough.
    /// </summary>
    private string MessageOf(TrackingResult answer) =>
        !m_isTrackingQuest ? Texts.MES_INDEX_QUEST_WINDOW_MESSAGE_TRACKING_END
        : answer.QuestId == 0 ? answer.Result == Impossible
            ? Texts.MES_INDEX_QUEST_WINDOW_MESSAGE_TRACKING_IMPOSSIBLE
            : Texts.MES_INDEX_QUEST_WINDOW_MESSAGE_TRACKING_ERR
        : answer.Result is NoZone or NoZoneEither ? Texts.MES_INDEX_QUEST_WINDOW_MESSAGE_TRACKING_NO_ZONE
        : answer.X == 0 || answer.Z == 0 ? Texts.MES_INDEX_QUEST_WINDOW_MESSAGE_TRACKING_NO_TARGET
        : Texts.MES_INDEX_QUEST_WINDOW_MESSAGE_TRACKING_START;

    /// <summary>
    /// Quest 0 in the request stops the tracking.
    /// </summary>
    private void RequestTracking(bool start)
    {
        Requests.clientTrackingQuestRequest(start ? questId : 0);
        m_isTrackingQuest = start;
        CloseQuestion();
        Wait();
    }

    /// <summary>
    /// Replaces a question still open. Button 0 runs the given action, which has to call
    /// CloseQuestion itself, as each yes handler here does; button 1 just closes.
    /// </summary>
    private void Ask(string question, int focus, Action yes)
    {
        CloseQuestion();
        m_dialogYesOrNo = ResizableYesOrNoDialog.CreateWindow(_popupRoot);
        m_dialogYesOrNo.SetMessageText(question);
        m_dialogYesOrNo.SetButtonText(0, Texts.MES_INDEX_DRAWLIB_03001);
        m_dialogYesOrNo.SetButtonText(1, Texts.MES_INDEX_DRAWLIB_03002);
        m_dialogYesOrNo.SetButtonAction(0, yes);
        m_dialogYesOrNo.SetButtonAction(1, CloseQuestion);
        m_dialogYesOrNo.SetFocus(focus);
        m_dialogYesOrNo.enableScreenMask = true;
    }

    /// <summary>
    /// The action given as read has to close the dialog, directly or through CloseWithChange.
    /// </summary>
    private void Tell(string message, Action read)
    {
        CloseConfirm();
        m_dialogConfirm = ResizableConfirmDialog.CreateWindow(_popupRoot);
        m_dialogConfirm.freeSize = true;
        m_dialogConfirm.SetMessageText(message);
        m_dialogConfirm.SetButtonText(0, Texts.MES_INDEX_COMMON_CONFIRM_STR);
        m_dialogConfirm.SetButtonAction(0, read);
    }

    private void Wait()
    {
        EndWait();
        m_dialogWait = Dialog_Wait.CreateWindow(_popupRoot);
        m_dialogWait.SetLoopText(Texts.MES_INDEX_SP_00101);
        // Without an answer in time the outcome is unknown, so the note is marked for reloading
        // once the player has read the message.
        _answer.Begin(late: () =>
        {
            EndWait();
            Tell(Texts.NOTE_NO_ANSWER, CloseWithChange);
        });
    }

    /// <summary>The quest may be another one now.</summary>
    private void CloseWithChange()
    {
        CloseConfirm();
        Note.setReload(true);
        m_closeFlag = true;
    }

    private void CloseQuestion()
    {
        m_dialogYesOrNo?.Close();
        m_dialogYesOrNo = null;
    }

    private void CloseConfirm()
    {
        m_dialogConfirm?.Close();
        m_dialogConfirm = null;
    }

    /// <summary>
    /// Also runs when nothing is waiting, as Wait calls it first to clear an earlier wait.
    /// </summary>
    private void EndWait()
    {
        _answer.End();
        m_dialogWait?.Close();
        m_dialogWait = null;
    }
}
