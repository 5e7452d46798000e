using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>
/// Asks whether to block or to unblock another player's account, has it done, waits for the answer and tells it. The block list passes the answer
/// on. The opener destroys the dialog when it has finished.
/// </summary>
public sealed class PlayerAccountBlockDialog : BaseFrameBehaviour
{
    public const string Path = "Dialog/PlayerAccountBlockDialog";

    private readonly Node m_loadingWidget;
    private IBlockListRecvMessageObserver m_observer = null!;
    private Action<Result> m_finishCallback = null!;
    private bool m_isBlockedUser;
    private string m_resultMessage = "";

    /// <summary>Empty when only a character is known.</summary>
    private string m_platformAccountId = "", m_platformViewId = "";
    private ResizableConfirmDialog? m_errorDialog;

    private PlayerAccountBlockDialog(Node root)
    {
        root.Panel();
        m_loadingWidget = root.Add("Loading");
        m_loadingWidget.Waiting(dims: true).Say(Texts.MES_INDEX_SP_00101);
        m_loadingWidget.Active = false;
    }

    public enum Result
    {
        Cancel, OK
    }

    /// <param name="popupRoot">The window over which it opens.</param>
    /// <param name="onClose">Once, at the end.</param>
    public static PlayerAccountBlockDialog OpenAccountBlockDialog(IBlockListRecvMessageObserver observer, PlayerDataSet dataSet, Node popupRoot,
        Action<Result> onClose) =>
        OpenAccountBlockDialog(observer, dataSet.GetPlatformAccountId(), dataSet.GetPlatformViewId(), dataSet.isUserBlocked(), popupRoot, onClose);

    /// <param name="isBlockedUser">The account is blocked now: the dialog unblocks it.</param>
    /// <inheritdoc cref="OpenAccountBlockDialog(IBlockListRecvMessageObserver, PlayerDataSet, Node, Action{Result})"/>
    public static PlayerAccountBlockDialog OpenAccountBlockDialog(IBlockListRecvMessageObserver observer, string platformAccountId,
        string platformViewId, bool isBlockedUser, Node popupRoot, Action<Result> onClose)
    {
        PlayerAccountBlockDialog dialog = Create(observer, isBlockedUser, popupRoot, onClose);
        (dialog.m_platformAccountId, dialog.m_platformViewId) = (platformAccountId, platformViewId);
        dialog.OpenConfirm(platformViewId);
        return dialog;
    }

    /// <summary>For a character whose account is unknown. The server blocks accounts alone, so a yes ends in an error.</summary>
    /// <inheritdoc cref="OpenAccountBlockDialog(IBlockListRecvMessageObserver, string, string, bool, Node, Action{Result})"/>
    public static PlayerAccountBlockDialog OpenAccountBlockDialog(IBlockListRecvMessageObserver observer, string characterName, bool isBlockedUser,
        Node popupRoot, Action<Result> onClose)
    {
        PlayerAccountBlockDialog dialog = Create(observer, isBlockedUser, popupRoot, onClose);
        dialog.OpenConfirm(characterName);
        return dialog;
    }

    /// <summary>It is done. An answer that comes after all replaces the message about its delay, whose end would take this dialog with it.</summary>
    public void OpenResult()
    {
        if (m_errorDialog.Live())
        {
            m_errorDialog!.m_finishAction = null;
            m_errorDialog.Close();
        }
        m_loadingWidget.Active = false;
        Tell(m_resultMessage, null, Result.OK);
    }

    /// <param name="result">One of <see cref="CBlockListWindow.CommandResult"/>.</param>
    /// <param name="closedCallback">Runs when the player has read it.</param>
    public void OpenErrorDialog(int result, Action? closedCallback)
    {
        m_loadingWidget.Active = false;
        m_errorDialog = Tell((CBlockListWindow.CommandResult)result switch
        {
            CBlockListWindow.CommandResult.COMMAND_RESULT_ERR_EXISTS => Texts.MES_INDEX_PLAYER_ACCOUNT_BLOCK_ERROR_MSG_2,
            CBlockListWindow.CommandResult.COMMAND_RESULT_ERR_NOT_FOUND => Texts.MES_INDEX_PLAYER_ACCOUNT_BLOCK_ERROR_MSG_3,
            CBlockListWindow.CommandResult.COMMAND_RESULT_ERR_MAX_NUM => Texts.MES_INDEX_PLAYER_ACCOUNT_BLOCK_ERROR_MSG_4,
            _ => Texts.MES_INDEX_PLAYER_ACCOUNT_BLOCK_ERROR_MSG_5,
        }, closedCallback, Result.Cancel);
    }

    public void OpenTimeOutError()
    {
        m_loadingWidget.Active = false;
        m_errorDialog = Tell(Texts.MES_INDEX_SP_30220, null, Result.Cancel);
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new PlayerAccountBlockDialog(root)));

    private static PlayerAccountBlockDialog Create(IBlockListRecvMessageObserver observer, bool isBlockedUser, Node popupRoot, Action<Result> onClose)
    {
        PlayerAccountBlockDialog dialog = Popups.Open<PlayerAccountBlockDialog>(popupRoot, Path, Sizes.WindowDepth);
        (dialog.m_observer, dialog.m_isBlockedUser, dialog.m_finishCallback) = (observer, isBlockedUser, onClose);
        return dialog;
    }

    private void OpenConfirm(string displayName)
    {
        string name = ChatText.Name(displayName);
        m_resultMessage = (m_isBlockedUser
            ? Texts.MES_INDEX_PLAYER_ACCOUNT_BLOCK_RESULT_REMOVE_MSG_1
            : Texts.MES_INDEX_PLAYER_ACCOUNT_BLOCK_RESULT_SUCCESS_MSG_1).Replace("<NAME>", name);
        ResizableYesOrNoDialog dialog = ResizableYesOrNoDialog.CreateWindow(Node);
        dialog.SetMessageText((m_isBlockedUser
            ? Texts.MES_INDEX_PLAYER_ACCOUNT_BLOCK_CONFIRM_REMOVE_MSG_1
            : Texts.MES_INDEX_PLAYER_ACCOUNT_BLOCK_CONFIRM_MSG_1).Replace("<NAME>", name));
        dialog.SetButtonText(0, m_isBlockedUser ? Texts.STATUS_UNBLOCK : Texts.STATUS_BLOCK);
        dialog.SetButtonText(1, Texts.DIALOG_NO);
        dialog.SetButtonAction(0, () =>
        {
            dialog.Close();
            m_loadingWidget.Active = true;
            ExecuteSendRequest();
        });
        dialog.SetButtonAction(1, () =>
        {
            dialog.m_finishAction = () => m_finishCallback(Result.Cancel);
            dialog.Close();
        });
        if (!m_isBlockedUser)
        {
            dialog.Window!.Warn("glyph_cancel");
        }
    }

    private void ExecuteSendRequest()
    {
        if (m_platformAccountId.Length == 0 || m_platformViewId.Length == 0)
        {
            OpenErrorDialog((int)CBlockListWindow.CommandResult.COMMAND_RESULT_ERR_NOT_FOUND, null);
            return;
        }
        bool isSent = m_isBlockedUser
            ? m_observer.startBlockListUnregisterRequest(m_platformAccountId, m_platformViewId)
            : m_observer.startBlockListRegisterRequest(m_platformAccountId, m_platformViewId);
        if (!isSent)
        {
            OpenTimeOutError(); // no answer will come
        }
    }

    private ResizableConfirmDialog Tell(string message, Action? read, Result end)
    {
        ResizableConfirmDialog dialog = ResizableConfirmDialog.CreateWindow(Node);
        dialog.freeSize = true;
        dialog.SetMessageText(message);
        dialog.SetButtonText(0, Texts.MES_INDEX_SP_00404);
        dialog.SetButtonAction(0, () =>
        {
            dialog.Close();
            read?.Invoke();
        });
        dialog.m_finishAction = () => m_finishCallback(end);
        return dialog;
    }
}
