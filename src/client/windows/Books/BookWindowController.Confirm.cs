/*
 * Asks before the reward is claimed: one dialog at a time is kept in a field, and its two buttons
 * lead back here. Yes goes on to the owner, which sends the request; the dialog is also closed
 * when the window is destroyed.
 */
namespace yxMobile;

/// <summary>The question before a page's reward is taken.</summary>
public sealed partial class BookWindowController
{
    private ResizableYesOrNoDialog? m_confirmDialog;

    public bool IsOpenConfirmWindow => m_confirmDialog.Live();

    public void OpenConfirmDialog()
    {
        if (IsOpenConfirmWindow)
        {
            return;
        }
        m_confirmDialog = ResizableYesOrNoDialog.CreateWindow();
        m_confirmDialog.SetMessageText(Texts.BOOK_TAKE_REWARD);
        m_confirmDialog.SetButtonText(0, Texts.MES_INDEX_ACHIEVEMENT_BUTTON_REWARD);
        m_confirmDialog.SetButtonText(1, Texts.HINT_BACK);
        m_confirmDialog.SetButtonAction(0, OnClickConfirmYes);
        m_confirmDialog.SetButtonAction(1, OnClickConfirmNo);
    }

    public void OnClickConfirmYes()
    {
        // Comes first because the owner's handler destroys this view, whose Destroyed then finds
        // the field already null.
        CloseConfirm();
        m_owner.OnClickedDivineDialogYes();
    }

    public void OnClickConfirmNo() => CloseConfirm();

    protected override void Destroyed() => CloseConfirm();

    private void CloseConfirm()
    {
        if (m_confirmDialog.Live())
        {
            m_confirmDialog.Close();
        }
        m_confirmDialog = null;
    }
}
