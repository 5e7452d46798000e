/*
 * Opens the pop-ups of an equipment window: the message dialog, the help and the list of icons.
 * Each is created on first use and held in a member. The message dialog and the help stay there
 * for the next time, while CloseIconInfoDialog lets go of the list, so the next opening creates a
 * new one. While one of them is open IsFree is false, which holds back the actions that test it.
 */
namespace yxMobile;

/// <summary>What opens over the window.</summary>
public abstract partial class EquipWindowControlBase
{
    private DialogWindow? m_dialogWindow;
    private CommonHelpWindowControl? m_commonHelpWindow;

    /// <summary>
    /// Reading this creates the dialog. To find out whether one is open, ask the field, as
    /// isPopupWindowOpen does.
    /// </summary>
    public DialogWindow dialogWindow => m_dialogWindow ??= Popups.Open<DialogWindow>(Node, DialogWindow.Path, Sizes.WindowDepth);

    /// <summary>A list of icons with their texts; null while none is open.</summary>
    protected EquipWindowIconInfoDialogBase? m_infoDialog { get; set; }

    /// <summary>Waits for the server's answer.</summary>
    public void OpenEquipNetworkMsgDialog(Action<DialogWindow.Status> callback) =>
        dialogWindow.open(callback, Texts.MES_INDEX_EQUIP_NETWORK_MSG, Texts.MES_INDEX_COMMON_CLOSE_STR, isLoading: true);

    public void OpenNetworkErrorMsgDialog(Action<DialogWindow.Status>? callback) =>
        dialogWindow.open(callback, Texts.MES_INDEX_SP_30504, Texts.MES_INDEX_COMMON_CLOSE_STR, isLoading: false);

    /// <summary>The answer takes the place of the wait.</summary>
    public void ResetLoadingWait(string message) => dialogWindow.resetLoadingWait(message);

    /// <summary>Lists the potentials of the status panel.</summary>
    public void OpenPotentialListDialog()
    {
        if (!CheckFocus())
        {
            return;
        }

        EquipWindowIconInfoDialogBase dialog = OpenIconInfoDialog(Texts.MES_INDEX_SP_00754);
        dialog.SetButtonAction(0, () =>
        {
            // Closed first, so that the list no longer counts as a pop-up when the focus moves.
            CloseIconInfoDialog();
            m_topStatus.SetFocusOpenPotentialButton();
        });
        dialog.MakeList(m_topStatus.PotentialDataList);
    }

    protected EquipWindowIconInfoDialogBase OpenIconInfoDialog(string title)
    {
        m_infoDialog ??= Popups.Open<EquipWindowIconInfoDialogBase>(Node, EquipWindowIconInfoDialogBase.Path, Sizes.WindowDepth);
        m_infoDialog.SetMessageText(title);
        m_topStatus.OnOpenedDialog();
        m_equipSelectControl.CloseEquipSort();
        return m_infoDialog;
    }

    protected void CloseIconInfoDialog()
    {
        m_infoDialog?.Close();
        m_infoDialog = null;
    }

    protected void OpenHelp(string title, string message)
    {
        m_commonHelpWindow ??= Popups.Open<CommonHelpWindowControl>(Node, CommonHelpWindowControl.Path, Sizes.WindowDepth);
        m_commonHelpWindow.Open(Texts.MES_INDEX_STATALLOCATION_HELP_TITLE_00, title, message, CommonHelpWindowControl.Transition.VScale, isMask: true, onClosed: null);
        // Keeps IsFree false until Frame finds the help closed and sets the scene back to Normal.
        m_scene = Scene.Dialog;
    }
}
