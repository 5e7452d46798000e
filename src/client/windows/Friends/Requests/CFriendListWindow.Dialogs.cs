/*
 * Opens and closes the three dialogs that the steps of a request share, each held in a field that
 * is null while there is none. HasDialog reads these fields and thereby helps to decide whether
 * the layer is open. Waiting also runs the timer in _answer, which can run without a wait dialog.
 */
namespace yxMobile;

/// <summary>The dialogs of a request for friendship: one question, one notice and one wait at most.</summary>
public sealed partial class CFriendListWindow
{
    private const int No = 902, Ok = 876;

    private ResizableYesOrNoDialog? m_resizableYesOrNoDialog;
    private ResizableConfirmDialog? m_resizableConfirmDialog;
    private WaitDialog? m_waitDialog;

    private bool HasDialog => m_resizableYesOrNoDialog.Live() || m_resizableConfirmDialog.Live() || m_waitDialog.Live();

    /// <param name="message">May hold the name of the player whom it is about.</param>
    private static string Message(string message, string name) => message.Replace("<TARGET_NAME>", ChatText.Name(name));

    /// <summary>Keys begin at the no.</summary>
    private void Ask(string message, int yesMessageId, Action yes, Action no)
    {
        ResizableYesOrNoDialog dialog = m_resizableYesOrNoDialog = ResizableYesOrNoDialog.CreateWindow();
        dialog.freeSize = true;
        dialog.InitWindow(1, message, yesMessageId, No, () => Answer(yes), () => Answer(no));

        void Answer(Action action)
        {
            // Closed before the action, which may open the next dialog or close the layer. If it
            // opens none, as with Refuse, HasDialog turns false.
            CloseQuestion();
            action();
        }
    }

    /// <param name="read">After the notice has closed.</param>
    private void Tell(string message, Action read, int buttonMessageId = Ok)
    {
        CloseNotice();
        ResizableConfirmDialog dialog = m_resizableConfirmDialog = ResizableConfirmDialog.CreateWindow();
        dialog.freeSize = true;
        dialog.InitWindow(message, buttonMessageId, () =>
        {
            // Closed first, so that a notice opened by read is not the one that gets closed.
            CloseNotice();
            read();
        });
    }

    private void AskForPatience(string message)
    {
        // Also ends a timer that is still running, so the new wait gets its full 60 seconds.
        CloseWait();
        m_waitDialog = WaitDialog.CreateWindow();
        m_waitDialog.SetMessage(message);
        BeginWait();
    }

    /// <summary>
    /// When time runs out, Leave releases the layer, and cancelRequest then withdraws an
    /// application that is still in MODE_APPLY_WAIT.
    /// </summary>
    private void BeginWait() => _answer.Begin(late: () =>
    {
        Game.addSystemMessage(Texts.FRIENDS_NO_ANSWER);
        Leave();
    }, TimeOut);

    private void CloseDialogs()
    {
        CloseQuestion();
        CloseNotice();
        CloseWait();
    }

    private void CloseQuestion() => Close(ref m_resizableYesOrNoDialog);

    private void CloseNotice() => Close(ref m_resizableConfirmDialog);

    private void CloseWait()
    {
        // Ends the timer even when there is no wait dialog, as after Apply.
        _answer.End();
        Close(ref m_waitDialog);
    }

    private static void Close<T>(ref T? dialog) where T : Dialog_Base
    {
        if (dialog.Live())
        {
            dialog!.Close();
        }
        // Passed by reference so that the caller's field is cleared, also when the dialog is
        // already gone.
        dialog = null;
    }
}
