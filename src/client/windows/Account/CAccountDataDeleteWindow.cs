/*
 * Runs the dialogs of the deletion one after another on a shared panel. openLayer starts with the
 * first, and proceed, called again and again by the owner, looks at the dialog's state to run it,
 * load the next or close everything. m_no says which dialog shows and goes back to 0 only in
 * openLayer.
 */
namespace yxMobile;

/// <summary>
/// Leads through the deletion of the account: two questions, a countdown that can still be stopped, and the deletion itself. The window that
/// opens it runs it.
/// </summary>
public sealed class CAccountDataDeleteWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_ACCOUNT_DATA_DELETE_WINDOW, "AccountDeleteWindow")
{
    /// <summary>In their order.</summary>
    private static readonly string[] m_dialogPath =
        [AccountDeleteConfirmDialog.Path, AccountDeleteFinalConfirmDialog.Path, AccountDeleteCountDownDialog.Path, AccountDeleteDialog.Path];

    /// <summary>Of the dialog that shows.</summary>
    private int m_no;

    private bool m_needClose;
    private Node? m_panel;
    private IAccountDeleteDialog? m_dialog;

    /// <summary>
    /// The dialog is held by its interface, so it is seen as a Behaviour to learn whether its node
    /// still lives.
    /// </summary>
    private bool ExistsDialog => m_dialog is Behaviour dialog && dialog.Live();

    public override bool openLayer(int param)
    {
        (m_no, m_needClose) = (0, false);
        return LoadDialog();
    }

    public override bool isOpenLayer() => ExistsDialog && !m_needClose;

    public override bool proceed(float oneFrameSpeed)
    {
        // Also the way out after closing: the call that closes still returns true, and the
        // following one ends here with false.
        if (!ExistsDialog)
        {
            return false;
        }
        switch (m_dialog!.State)
        {
            case DeleteDialogState.OPEN:
                m_dialog.proceed();
                return true;
            // Only a yes with a dialog left moves on. On the last one m_no is 3, and 3 + 1 < 4
            // fails, so it falls to the default and closes, as a cancel does.
            case DeleteDialogState.DELETE when existsNextDialog():
                m_no++;
                return LoadDialog();
            default:
                closeLayer();
                return true;
        }
    }

    public bool existsNextDialog() => m_no + 1 < m_dialogPath.Length;

    public override void closeLayer()
    {
        ReleaseDialog();
        Scene.Destroy(m_panel);
        m_panel = null;
        m_needClose = true;
    }

    private void ReleaseDialog()
    {
        if (ExistsDialog)
        {
            m_dialog!.release();
        }
        m_dialog = null;
    }

    private bool LoadDialog()
    {
        // The old dialog is released before the next opens; the panel stays from step to step.
        ReleaseDialog();
        if (!m_panel.Live())
        {
            m_panel = ZQUITools.OpenPrefab(null, Template.Find(AccountDeletePanel.Path), once: true, addDepth: Sizes.OverEverything);
        }
        if (!m_panel.Live())
        {
            return false;
        }
        m_dialog = ZQUITools.OpenPrefab(m_panel, Template.Find(m_dialogPath[m_no]))?.Get<IAccountDeleteDialog>();
        m_dialog?.init();
        return m_dialog is not null;
    }
}
