/*
 * Opens one dialog on demand, switches it between a waiting flame and a message with a button, and
 * passes an Ok on to OnClickConfirm.
 */
namespace yxMobile;

/// <summary>The one message over the window: a wait, or what came of it.</summary>
public sealed partial class DegreeWindowControl
{
    private const int FlameRoom = 72;

    private ZQDialogResult? m_dialogObject;

    /// <summary>A wait or a message shows.</summary>
    public bool HasDialog => m_dialogObject.Live();

    public void setDialog(string btnLabel, string msg, bool waitFlag)
    {
        // A dialog that is still open is reused, so a wait turns into its answer in place.
        if (!m_dialogObject.Live())
        {
            m_dialogObject = Popups.Open<ZQDialogResult>(m_popupRoot, ZQDialogResult.Path, Sizes.WindowDepth);
            m_dialogObject.onFinishedCallback = OnConfirmResult;
            m_dialogObject.Window!.Middle.Waiting();
        }
        setDialogWaitFlag(waitFlag, btnLabel, msg);
    }

    public void setDialogWaitFlag(bool flag, string btnLabel, string msg)
    {
        // Without a live dialog the text is dropped; setDialog is what opens one.
        if (m_dialogObject is not { Window: { } paper } dialog || !dialog.Live())
        {
            return;
        }
        dialog.SetMessage(msg);
        dialog.SetButtonLabel(0, btnLabel, defaultSelect: true);
        paper.Middle.Active = flag;
        paper.Answers[0].Node.Active = !flag;
        paper.MiddleHeight = flag ? FlameRoom : 0;
        paper.Fit();
    }

    /// <summary>The dialog goes by itself.</summary>
    private void OnConfirmResult(ZQDialogResult.ResultCode result)
    {
        // Dropped before OnClickConfirm runs, so HasDialog is already false for the listener.
        m_dialogObject = null;
        if (result == ZQDialogResult.ResultCode.Ok)
        {
            OnClickConfirm();
        }
    }
}
