/*
 * Opens the popups of the status window below its own node and keeps hold of them. The message
 * dialog and the help window are made on first use and then used again, while block and report
 * dialogs are made anew for each opening and replace the one before. Callers pass an onClose
 * action, which runs when their dialog closes.
 */
namespace yxMobile;

/// <summary>What opens over the status window: messages, help, and the dialogs that block or report a player.</summary>
public sealed partial class PlayerStatusWindowControl
{
    private CommonHelpWindowControl? m_commonHelpWindow;

    /// <summary>There is one at a time.</summary>
    public PlayerAccountBlockDialog? BlockDialog
    {
        get => field.Live() ? field : null;
        private set
        {
            // Assigning destroys the dialog held so far, so setting null is also the way to close
            // it. In the overloads below the new dialog is already made when this runs.
            ZQUITools.DestroyGameObject(field);
            field = value;
        }
    }

    public PlayerAccountReportDialog? ReportDialog
    {
        get => field.Live() ? field : null;
        private set;
    }

    private static CBlockListWindow BlockList => Game.m_blockListWindow;

    private DialogWindow Dialog => field ??= Popups.Open<DialogWindow>(Node, DialogWindow.Path, Sizes.WindowDepth);

    public void openApproachErrorDialog(string msg) => Tell(msg);

    /// <param name="button">Gets the focus back.</param>
    public void OpenHelpWindow(string message, Button button)
    {
        m_commonHelpWindow ??= Popups.Open<CommonHelpWindowControl>(Node, CommonHelpWindowControl.Path, Sizes.WindowDepth);
        m_commonHelpWindow.Open(Texts.MES_INDEX_STATALLOCATION_HELP_TITLE_00, Texts.STATUS_HELP_TITLE, message,
            CommonHelpWindowControl.Transition.Scale, isMask: true, () =>
            {
                // The focus goes back to the button first, then the layer learns that the popup is
                // gone.
                ZQUIKeyNavigation.SetFocus(button);
                _layer.OnClosedPopupDialog();
            });
    }

    /// <summary>Blocks the player, or unblocks one who is blocked.</summary>
    public void OpenAccountBlockDialog(PlayerDataSet player, Action onClose) =>
        BlockDialog = PlayerAccountBlockDialog.OpenAccountBlockDialog(BlockList, player, Node, _ => CloseBlockDialog(onClose));

    public void OpenAccountBlockDialog(string characterName, bool isBlocked, Action onClose) =>
        BlockDialog = PlayerAccountBlockDialog.OpenAccountBlockDialog(BlockList, characterName, isBlocked, Node, _ => CloseBlockDialog(onClose));

    public void OpenAccountBlockDialog(string platformAccountId, string platformViewId, bool isBlocked, Action onClose) =>
        BlockDialog = PlayerAccountBlockDialog.OpenAccountBlockDialog(BlockList, platformAccountId, platformViewId, isBlocked, Node,
            _ => CloseBlockDialog(onClose));

    public void OpenAccountReportDialog(PlayerDataSet player, Action onClose) => NewReportDialog(onClose).Open(_layer, player);

    public void OpenAccountReportDialog(int characterId, string charaName, string charaNameId, Action onClose) =>
        NewReportDialog(onClose).Open(_layer, characterId, charaName, charaNameId);

    private void Tell(string message) => Dialog.open(null, message, Texts.MES_INDEX_COMMON_CLOSE_STR, isLoading: false);

    private void CloseBlockDialog(Action onClose)
    {
        // Cleared before the callback, so a block dialog that onClose opens is not destroyed by
        // this line.
        BlockDialog = null;
        onClose();
    }

    private PlayerAccountReportDialog NewReportDialog(Action onClose)
    {
        // Unlike BlockDialog, the setter of ReportDialog destroys nothing, so the previous dialog
        // has to go here.
        ZQUITools.DestroyGameObject(ReportDialog);
        PlayerAccountReportDialog dialog = ReportDialog = PlayerAccountReportDialog.Create(Node);
        // The caller's action runs first, then the dialog is destroyed. The lambda holds this very
        // dialog and not the property, so a new report dialog opened by onClose survives.
        dialog.m_closeAction = onClose + (() => ZQUITools.DestroyGameObject(dialog));
        return dialog;
    }
}
