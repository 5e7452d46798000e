/*
 * Keeps the three dialogs that take the place of the views. Showing the question or the failure
 * first closes whatever dialog is open, while a live wait dialog stays and only gets a new text.
 * The buttons lead on to the succession window or to closeLayer.
 */
namespace yxMobile;

/// <summary>What the window says while it has no view: the wait, the result, and what went wrong.</summary>
public sealed partial class CJobChangeWindow
{
    private const int ChooseNow = 1018, ChooseLater = 1019, CloseButton = 22;

    /// <summary>
    /// ProceedSitting calls this whenever the shown second changes, so a live dialog is reused
    /// instead of being built again.
    /// </summary>
    private void ShowWait(string text)
    {
        if (!_wait.Live())
        {
            CloseDialogs();
            _wait = Dialog_Wait.CreateWindow();
        }
        _wait.SetMessageText(text);
    }

    private void openJobChangeResultDialog()
    {
        CloseDialogs();
        // Has to be read before createJobListIndex sorts the new class to the front, as the cursor
        // still counts in the old order.
        JobListDataSet? job = getSelectedJob();
        _question = ResizableYesOrNoDialog.CreateWindow();
        string text = FormatTextCodeToUICode.ConvertToUICode(Texts.JOB_CHANGE_DONE);
        _question.InitWindow(0, text.Replace("<JOB_NAME>", job?.m_name).Replace("<LEVEL>", $"{job?.m_level}"),
            ChooseNow, ChooseLater, OpenSuccessionSkillWindow, CloseSuccesionSkillConfirmDialog);
    }

    private void OpenSuccessionSkillWindow()
    {
        CloseDialogs();
        // closeLayer sets m_npcId to 0, so the id is passed on while the layer is still open.
        Game.openSuccessionSkillWindow(m_npcId, m_eventJobChangeMode ? 1 : 0, fromOtherOpen: true);
    }

    private void CloseSuccesionSkillConfirmDialog()
    {
        CloseDialogs();
        closeLayer();
    }

    private void ShowFailure(string text)
    {
        CloseDialogs();
        _failure = ResizableConfirmDialog.CreateWindow();
        _failure.InitWindow(text, CloseButton, CloseSuccesionSkillConfirmDialog);
    }

    private void CloseDialogs()
    {
        ZQUITools.DestroyGameObject(_wait);
        ZQUITools.DestroyGameObject(_question);
        ZQUITools.DestroyGameObject(_failure);
        (_wait, _question, _failure) = (null, null, null);
    }
}
