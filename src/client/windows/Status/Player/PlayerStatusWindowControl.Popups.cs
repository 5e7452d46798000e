namespace yxMobile;

/// <summary>What opens over the status window: messages, help, and the dialogs that block or report a player.</summary>
public sealed partial class PlayerStatusWindowControl
{
    private const int PopupDepth = 100, HelpTitle = 2713;

    private CommonHelpWindowControl? m_commonHelpWindow;

    public PlayerAccountBlockDialog? BlockDialog
    {
        get => field.Live() ? field : null;
        private set;
    }

    public PlayerAccountReportDialog? ReportDialog
    {
        get => field.Live() ? field : null;
        private set;
    }

    private static CBlockListWindow BlockList => Services.Get<GameDataSet>(INSTANCEID.GAMEDATASET).m_blockListWindow;

    private DialogWindow Dialog => field ??= Popups.Open<DialogWindow>(Node, DialogWindow.Path, PopupDepth);

    public void openApproachErrorDialog(string msg) => Tell(msg);

    /// <param name="message">The number of the text.</param>
    /// <param name="button">Gets the focus back.</param>
    public void OpenHelpWindow(int message, Button button)
    {
        m_commonHelpWindow ??= Popups.Open<CommonHelpWindowControl>(Node, CommonHelpWindowControl.Path, PopupDepth);
        m_commonHelpWindow.Open(Texts.MES_INDEX_STATALLOCATION_HELP_TITLE_00, Util.getGameMessage(HelpTitle), Util.getGameMessage(message),
            CommonHelpWindowControl.Transition.Scale, isMask: true, () =>
            {
                ZQUIKeyNavigation.SetFocus(button);
                _layer.OnClosedPopupDialog();
            });
    }

    /// <summary>Blocks the player, or unblocks one who is blocked.</summary>
    public void OpenAccountBlockDialog(PlayerDataSet player, Action onClose) => NewBlockDialog(onClose)?.OpenAccountBlockDialog(BlockList, player);

    public void OpenAccountBlockDialog(int characterId, string characterName, bool isBlocked, Action onClose) =>
        NewBlockDialog(onClose)?.OpenAccountBlockDialog(BlockList, characterId, characterName, isBlocked);

    public void OpenAccountBlockDialog(string platformAccountId, string platformViewId, bool isBlocked, Action onClose) =>
        NewBlockDialog(onClose)?.OpenAccountBlockDialog(BlockList, platformAccountId, platformViewId, isBlocked);

    public void OpenAccountReportDialog(PlayerDataSet player, Action onClose) => NewReportDialog(onClose)?.Open(_layer, player);

    public void OpenAccountReportDialog(int characterId, string charaName, string charaNameId, Action onClose) =>
        NewReportDialog(onClose)?.Open(_layer, characterId, charaName, charaNameId, logList: []);

    private void Tell(string message) => Dialog.open(null, message, Texts.MES_INDEX_COMMON_CLOSE_STR, isLoading: false);

    private PlayerAccountBlockDialog? NewBlockDialog(Action onClose)
    {
        ZQUITools.DestroyGameObject(BlockDialog);
        BlockDialog = PlayerAccountBlockDialog.Create(Node);
        BlockDialog?.onClose = onClose + (() => ZQUITools.DestroyGameObject(BlockDialog));
        return BlockDialog;
    }

    private PlayerAccountReportDialog? NewReportDialog(Action onClose)
    {
        ZQUITools.DestroyGameObject(ReportDialog);
        ReportDialog = PlayerAccountReportDialog.Create(Node);
        ReportDialog?.m_closeAction = onClose + (() => ZQUITools.DestroyGameObject(ReportDialog));
        return ReportDialog;
    }
}
