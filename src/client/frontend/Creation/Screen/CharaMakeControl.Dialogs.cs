/*
 * Opens a dialog with one or two buttons and passes the answer to the listener as a result code.
 * m_dialogObject holds the one that is open; opening another closes it first, without an answer to
 * the listener.
 */
using static yxMobile.ZQDialogResult;

namespace yxMobile;

/// <summary>One dialog at a time. Its answer goes to the listener.</summary>
public sealed partial class CharaMakeControl
{
    /// <summary>
    /// Only fills the label arguments of InitWindow; SetButtonText then puts the real texts on the
    /// buttons, so it has to come after.
    /// </summary>
    private const int AnyLabel = 743;

    private Dialog_Base? m_dialogObject;

    /// <summary>The options count as one.</summary>
    public bool IsDialogOpen() => m_maskObj.IsShown || m_dialogObject.Live();

    public void setDialog(string msg, string btnLabel)
    {
        CloseDialog();
        ResizableConfirmDialog dialog = ResizableConfirmDialog.CreateWindow();
        dialog.InitWindow(msg, AnyLabel, () => OnConfirmResult(ResultCode.Ok));
        dialog.SetButtonText(0, btnLabel);
        m_dialogObject = dialog;
    }

    public void setDialog(string msg, string btnLabelYes, string btnLabelNo)
    {
        CloseDialog();
        ResizableYesOrNoDialog dialog = ResizableYesOrNoDialog.CreateWindow();
        dialog.InitWindow(0, msg, AnyLabel, AnyLabel, () => OnConfirmResult(ResultCode.Yes), () => OnConfirmResult(ResultCode.No));
        dialog.SetButtonText(0, btnLabelYes);
        dialog.SetButtonText(1, btnLabelNo);
        m_dialogObject = dialog;
    }

    private void OnConfirmResult(ResultCode result)
    {
        // Closes before the listener hears of it. The listener may open the next dialog from its
        // handler, and the other order would close that one at once.
        CloseDialog();
        listener?.OnClickDialog(result);
    }

    private void CloseDialog()
    {
        // The dialog may be null or already gone, and only a live one is closed.
        if (m_dialogObject.Live())
        {
            m_dialogObject.Close();
        }
        m_dialogObject = null;
    }
}
