/*
 * One dialog frame holds two panels, one for waiting and one for results, and ShowPanel lets only
 * one of them be seen. BuildDialog has to run first, as it creates the controls that the other
 * methods fill. OpenDialog then brings up the frame, and ShowWait, ShowNotice or ShowBought
 * changes what stands in it, so a purchase goes from wait to result without a second opening.
 * OpenFailedDialog does both steps itself for a list that cannot be used.
 */
using System.Globalization;

namespace yxMobile;

/// <summary>The dialog over the pages: it asks for patience, and tells how a purchase or the list has ended.</summary>
public sealed partial class PurchaseWindow
{
    private const int NoList = 3727, Maintenance = 2610, Banned = 3741, ResultIcon = 80;

    private readonly CommonHelpWindowControl m_dialogWindow;
    /// <summary>
    /// Set by BuildDialog, which the constructor calls; being assigned outside the constructor,
    /// they cannot be readonly.
    /// </summary>
    private Flow m_waitDialog = null!, m_resultDialog = null!;
    private Label m_waitMessage = null!, m_resultMessage01 = null!, m_resultMessage02 = null!, m_resultInfoMessage = null!;
    private Sprite m_resultIcon = null!;
    private Button m_resultButton = null!;

    /// <summary>The button of the result.</summary>
    public void OnCloseResultDialog()
    {
        m_dialogWindow.TapCloseButton();
        // With both panels hidden, nothing of the old result is seen until ShowPanel picks one
        // again.
        m_waitDialog.SetShown(false);
        m_resultDialog.SetShown(false);
    }

    private void BuildDialog(WindowFrame dialog)
    {
        // The frame's own message gives way to the two panels below.
        m_dialogWindow.m_message!.SetShown(false);
        m_waitDialog = dialog.Body.Column("Wait").Holding(Pivot.Top);
        m_waitMessage = m_waitDialog.Paragraph("Message", style: TextStyle.Button).Aligned(Pivot.Centre);
        Flow flame = m_waitDialog.Row("Flame").Padded(0, Sizes.Small).Aligned(Pivot.Centre); // it breathes
        flame.Put(flame.Node.Waiting(depth: flame.Depth));
        m_resultDialog = dialog.Body.Column("Result").Holding(Pivot.Top);
        m_resultIcon = m_resultDialog.Icon("Icon", size: ResultIcon).Aligned(Pivot.Centre);
        m_resultMessage01 = m_resultDialog.Paragraph("Message01", style: TextStyle.Button).Aligned(Pivot.Centre);
        m_resultMessage02 = m_resultDialog.Paragraph("Message02", style: TextStyle.Button).Aligned(Pivot.Centre);
        m_resultInfoMessage = m_resultDialog.Paragraph("Info", style: TextStyle.Strong, tone: Tone.Second).Aligned(Pivot.Centre);
        m_resultButton = dialog.Footer.Button("ResultClose", Texts.MES_INDEX_COMMON_CLOSE_STR).Cancels();
        m_resultButton.OnClick.Add(OnCloseResultDialog);
    }

    /// <param name="closed">Once, when the player has closed it.</param>
    private void OpenDialog(Action? closed = null) =>
        m_dialogWindow.Open(null, null, null, CommonHelpWindowControl.Transition.None, isMask: true, closed);

    private void ShowWait(string message)
    {
        m_waitMessage.Text = message;
        ShowPanel(isResult: false);
    }

    /// <summary>One line.</summary>
    private void ShowNotice(string message) => ShowResult(message, "", "", "");

    private void ShowBought(string message, string about, string picture) => ShowResult("", message, about, picture);

    private void ShowResult(string notice, string message, string about, string picture)
    {
        (m_resultMessage01.Text, m_resultMessage02.Text, m_resultInfoMessage.Text, m_resultIcon.SpriteName) = (notice, message, about, picture);
        // An empty text hides its control, so nothing of an earlier result stays behind: a notice
        // after a purchase shows no picture.
        m_resultMessage01.SetShown(notice.Length > 0);
        m_resultMessage02.SetShown(message.Length > 0);
        m_resultInfoMessage.SetShown(about.Length > 0);
        m_resultIcon.SetShown(picture.Length > 0);
        ShowPanel(isResult: true);
    }

    private void ShowPanel(bool isResult)
    {
        m_waitDialog.SetShown(!isResult);
        m_resultDialog.SetShown(isResult);
        // The button goes with the result, so it is not offered while a purchase is running.
        m_resultButton.SetShown(isResult);
    }

    /// <summary>
    /// The leading 2 marks a failed purchase, the 1 in OpenFailedDialog a failed list: code 7 gives
    /// (2007) here and (1007) there.
    /// </summary>
    private void ShowPurchaseFailure(int code) => ShowNotice(WithCode(Texts.POINTS_FAILED, 2, code));

    /// <summary>Nothing can be sold: closing the dialog closes the store.</summary>
    private void OpenFailedDialog(int code)
    {
        // Only maintenance and a ban have their own message. A result of -3 brings message 3741
        // with (1003), while -500 brings 3727 with (1500).
        int message = (ErrorCode)code switch
        {
            ErrorCode.BILLING_SHOP_RESULT_MAINTENANCE => Maintenance,
            ErrorCode.BILLING_SHOP_RESULT_ERR_BAN => Banned,
            _ => NoList,
        };
        // No list is awaited any more, so the waiting sign over the pages goes.
        m_screenMask.SetShown(false);
        OpenDialog(Close);
        ShowNotice(WithCode(Util.getGameMessage(message), 1, Math.Abs(code)));
    }

    /// <summary>Players tell the code when they ask for help.</summary>
    private static string WithCode(string message, int kind, int code) =>
        string.Create(CultureInfo.InvariantCulture, $"{message}\n({kind}{code:000})");
}
