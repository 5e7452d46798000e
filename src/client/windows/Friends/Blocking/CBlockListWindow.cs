/*
 * Sends the requests about blocked accounts, times the answers and applies them to Game's copy. An
 * update request is answered by recvBlockListResult and, if that is OK, by recvBlockListNotify
 * with the list; a block or unblock command is answered by recvBlockListCommandResult. Both kinds
 * share the one _answer wait, and m_requestDataCache keeps the account of a command until its
 * answer comes. The view may be closed by then, so Game is changed in any case and the view is
 * told only if it is there.
 */
using static yxMobile.SendMessage;

namespace yxMobile;

/// <summary>
/// The accounts whose words the player does not want to see. The server keeps the list; the copy in the game state changes only when the server
/// has said so. Blocking from another window goes through here too, so requests and answers outlast the view.
/// </summary>
public sealed class CBlockListWindow()
    : WindowLayer<BlockListWindow>(GameDataSet.CTRLMODE_BLOCK_LIST_WINDOW, nameof(CBlockListWindow)), IBlockListRecvMessageObserver
{
    private const float BusyPause = 1; // seconds

    private readonly AnswerWait _answer = new();
    private RequestDataCache? m_requestDataCache;

    public enum BlockListResult
    {
        /// <summary>
        /// Only OK and RETRY have a case of their own in recvBlockListResult; -101, 0 and unlisted
        /// numbers all end as a failure.
        /// </summary>
        BLOCKLIST_RESULT_ERR_BUSY = -101, BLOCKLIST_RESULT_ERR_ETC = 0, BLOCKLIST_RESULT_OK = 1, BLOCKLIST_RESULT_RETRY = 2
    }

    public enum CommandResult
    {
        /// <summary>
        /// The block dialog has its own texts for -1, -2 and -4; other errors, such as -3 and -101,
        /// share a general one.
        /// </summary>
        COMMAND_RESULT_ERR_BUSY = -101, COMMAND_RESULT_ERR_MAX_NUM = -4, COMMAND_RESULT_ERR_NOT_OPERATION = -3, COMMAND_RESULT_ERR_NOT_FOUND = -2,
        COMMAND_RESULT_ERR_EXISTS = -1, COMMAND_RESULT_ERR_ETC = 0, COMMAND_RESULT_OK = 1, COMMAND_RESULT_PROCESSING = 2
    }

    /// <summary>How many accounts the list can hold, as the server said last.</summary>
    public int maxBlockListNum { get; set; }

    /// <summary>The dialog that waits for an answer: this window's, or that of the status window.</summary>
    private PlayerAccountBlockDialog? BlockDialog => View?.BlockDialog ?? Game.m_PlayerStatusWindow.View?.BlockDialog;

    /// <summary>
    /// The view is looked up when the time has run out, not now, so a window closed meanwhile is
    /// simply passed over.
    /// </summary>
    public bool startBlockListUpdateRequest(bool dryRun = false) =>
        Start(dryRun || Requests.clientBlockListRequest(), late: () => View?.OnTimeOutError());

    public bool startBlockListRegisterRequest(string platformAccountId, string platformViewId, bool dryRun = false) =>
        StartCommand(BlockListCommandId.Register, platformAccountId, platformViewId, dryRun);

    public bool startBlockListUnregisterRequest(string platformAccountId, string platformViewId, bool dryRun = false) =>
        StartCommand(BlockListCommandId.Unregister, platformAccountId, platformViewId, dryRun);

    [Spare]
    public bool setBlockUserMemoRequest(string platformAccountId, string platformViewId, string memo) =>
        Remember(Requests.clientBlockListSetMemoRequest(platformAccountId, memo), platformAccountId, platformViewId);

    public override bool keyEventProceed(MultiKeyInput mkeyInput) => View?.KeyEventProceed(mkeyInput) == true;

    public void recvBlockListResult(int result)
    {
        switch ((BlockListResult)result)
        {
            case BlockListResult.BLOCKLIST_RESULT_OK:
                // The wait goes on, because recvBlockListNotify ends it.
                break; // the list itself follows
            case BlockListResult.BLOCKLIST_RESULT_RETRY:
                // The wait is not ended here; the repeated request begins it anew. With the window
                // closed, nothing is repeated.
                View?.RetryBlockListUpdateRequest(BusyPause);
                break;
            default:
                // Ended first, so that the time-out message does not follow the one about the
                // failure.
                _answer.End();
                View?.OnUpdatedBlockListDataCache();
                if (Dialog_confirm.CreateWindow() is { } dialog)
                {
                    dialog.SetMessageText(Texts.MES_INDEX_FINDER_GET_CONTENTS_FAILURE);
                    dialog.SetButtonText(0, Texts.MES_INDEX_PT_RECRUIT_CLOSE_BTN_LABEL);
                    dialog.SetButtonAction(0, dialog.Close);
                }
                break;
        }
    }

    /// <summary>The whole list.</summary>
    public void recvBlockListNotify(BinaryAdapter body)
    {
        int most = body.readInt32();
        // The entries are read in full before Game is touched, so a body that cannot be read
        // leaves the old copy and its dirty flag as they were.
        if (body.ReadList(body.readInt32(), ReadEntry) is not { } entries)
        {
            return;
        }
        Game.ClearBlockListDataCache();
        maxBlockListNum = most;
        Array.ForEach(entries, static entry => Game.AddBlockedUser(entry.AccountId, entry.ViewId));
        // Cleared before the view is told, because NobodyText reads it: an empty list would
        // otherwise be shown as a failed fetch.
        Game.IsDirtyBlockedAccountDataCache = false;
        View?.OnUpdatedBlockListDataCache();
        _answer.End();
    }

    public void recvBlockListCommandResult(BlockListCommandId commandId, int result)
    {
        // Apply takes whatever is not Register for a removal, so an unknown command must stop
        // here.
        if (!Enum.IsDefined(commandId))
        {
            return;
        }
        switch ((CommandResult)result)
        {
            case CommandResult.COMMAND_RESULT_PROCESSING:
                // The final answer is still to come, so this returns and keeps the remembered
                // account for it.
                _answer.Extend();
                return;
            case CommandResult.COMMAND_RESULT_OK:
                BlockDialog?.OpenResult();
                Apply(commandId);
                // UserBlockListObserver looks at this number in each frame and then asks the
                // platform to drop its old copy.
                UserBlockListObserver.Instance.m_updateBlockListCount++;
                break;
            default:
                // The refresh runs only once the player has read the error. By then the flag below
                // is set, so InitAccountList fetches the list instead of showing the copy.
                BlockDialog?.OpenErrorDialog(result, () => View?.InitAccountList());
                Game.IsDirtyBlockedAccountDataCache = true;
                break;
        }
        // Forgotten after use, so a repeated answer finds no account and Apply changes nothing.
        m_requestDataCache = null;
        _answer.End();
    }

    protected override BlockListWindow Open(int param)
    {
        BlockListWindow view = OpenTemplate(BlockListWindow.Path);
        view.Window.HasBack = true;
        // Must come before InitAccountList, which may send a request through it at once.
        view.BlockListObserver = this;
        view.InitAccountList();
        return view;
    }

    private static (string AccountId, string ViewId, string Memo) ReadEntry(BinaryAdapter body)
    {
        BinaryAdapter.ChunkBlock chunk = body.chunkBlockStart();
        string accountId = body.readSz2();
        string viewId = body.readSz2();
        // The memo is optional: an entry that ends after the two ids has 0 bytes left in its chunk
        // and gets an empty one.
        string memo = chunk.leftDataSize > 0 ? body.readSz2() : "";
        chunk.end();
        return (accountId, viewId, memo);
    }

    /// <summary>
    /// A dry run skips both the sending and the remembering, yet the wait begins and can run out.
    /// </summary>
    private bool StartCommand(BlockListCommandId command, string accountId, string viewId, bool dryRun) =>
        Start(dryRun || Remember(Requests.clientBlockListCommandRequest(command, accountId), accountId, viewId), late: () => BlockDialog?.OpenTimeOutError());

    private bool Start(bool isSent, Action late)
    {
        if (isSent)
        {
            _answer.Begin(late);
        }
        else
        {
            // Nothing is under way, so the wait is ended; the caller learns of it from the false
            // and tells the player itself.
            _answer.End();
        }
        return isSent;
    }

    private bool Remember(bool isSent, string accountId, string viewId)
    {
        // A request that was not sent must not replace the account of an earlier one.
        m_requestDataCache = isSent ? new(accountId, viewId) : m_requestDataCache;
        return isSent;
    }

    private void Apply(BlockListCommandId command)
    {
        if (m_requestDataCache is not { } account)
        {
            return;
        }
        if (command == BlockListCommandId.Register)
        {
            Game.AddBlockedUser(account.m_platformAccountId, account.m_platformViewId);
        }
        else
        {
            Game.RemoveBlockedUser(account.m_platformAccountId, account.m_platformViewId);
        }
    }

    /// <summary>Whom the request is about: the answer does not say.</summary>
    private sealed record RequestDataCache(string m_platformAccountId, string m_platformViewId);
}
