/*
 * Shows the blocked accounts from the copy held in Game, and has that copy fetched when it is
 * marked dirty. InitAccountList is the way in: it sets the sorting, then either shows the copy at
 * once or raises the screen mask and sends a request through BlockListObserver, which must be set
 * by then. The outcome comes back through OnUpdatedBlockListDataCache, RetryBlockListUpdateRequest
 * or OnTimeOutError. The window only reads Game's list; the observer changes it. An unblock dialog
 * that ends with OK starts InitAccountList again.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using static yxMobile.GameDataSet;
using static yxMobile.PlayerAccountListItem;

namespace yxMobile;

/// <summary>Lists the blocked accounts, and lets the player unblock them. Its logic fetches the list when the copy in hand is old.</summary>
public sealed class BlockListWindow : PlayerAccountListWindowPanelBase<BlockListAccountDataCache>, IEventListener
{
    public const string Path = nameof(BlockListWindow);

    private const int Heading = 2773;

    private ResizableConfirmDialog? m_errorDialog;
    private Routine? _retry;

    private BlockListWindow(Node root) : base(root.Window("", WindowSize.Medium, "BT_CMN_MENUBLOCK"), isSorted: true)
    {
    }

    /// <summary>There is one at a time.</summary>
    public PlayerAccountBlockDialog? BlockDialog
    {
        // A dialog that was destroyed elsewhere counts as none, so callers need only test for
        // null.
        get => field.Live() ? field : null;
        private set
        {
            // The dialog held before is destroyed on each assignment, so setting null is how a
            // finished dialog is removed.
            ZQUITools.DestroyGameObject(field);
            field = value;
        }
    }

    public required IBlockListRecvMessageObserver BlockListObserver { private get; set; }

    /// <summary>
    /// An empty list means that nobody is blocked only when the copy is fresh. While it is still
    /// dirty, as after a failed fetch, the text tells of the failure instead.
    /// </summary>
    protected override string NobodyText =>
        Game.IsDirtyBlockedAccountDataCache ? Texts.MES_INDEX_FINDER_GET_CONTENTS_FAILURE : Texts.BLOCKING_NOBODY;

    public override bool IsOpenedDialog() => base.IsOpenedDialog() || BlockDialog is not null || m_errorDialog.Live();

    /// <summary>Shows the copy of the list, or asks the server when it is old.</summary>
    public override void InitAccountList()
    {
        InitAccountList(PlayerAccountListSort.SortListType.ACCOUNT, PlayerAccountListSort.eSortType.NAME);
        UpdateDisplayCountMax();
        if (Game.IsDirtyBlockedAccountDataCache)
        {
            // The mask stays up until OnUpdatedBlockListDataCache lowers it, so a new way for a
            // request to end must lead there too.
            m_screenMask = true;
            ExecuteSendRequest();
        }
        else
        {
            OnUpdatedBlockListDataCache();
        }
    }

    /// <summary>Shows the copy of the list as it is now.</summary>
    public void OnUpdatedBlockListDataCache()
    {
        m_screenMask = false;
        // The items are rebuilt before they are drawn, since DispAccountList does not read Game's
        // list of accounts again.
        CreateBlockList();
        DispAccountList();
    }

    public override void DispAccountList()
    {
        UpdateDisplayCountMax();
        base.DispAccountList();
    }

    /// <param name="delay">Seconds of real time.</param>
    public void RetryBlockListUpdateRequest(float delay)
    {
        _retry = Run(Retry());

        IEnumerator Retry()
        {
            yield return Wait.RealSeconds(delay);
            // Only the request is repeated: the sorting, the items and the mask stay as
            // InitAccountList left them.
            ExecuteSendRequest();
        }
    }

    [Spare]
    public void CancelBlockListUpdateRetry() => _retry?.Stop();

    /// <summary>The list stays as it was: the old copy is shown.</summary>
    public void OnTimeOutError()
    {
        // The button closes over the local variable, so it closes its own dialog even if the field
        // has come to hold another.
        ResizableConfirmDialog dialog = m_errorDialog = ResizableConfirmDialog.CreateWindow(Node);
        dialog.freeSize = true;
        dialog.SetMessageText(Texts.MES_INDEX_SP_30220);
        dialog.SetButtonText(0, Texts.MES_INDEX_SP_00404);
        dialog.SetButtonAction(0, () =>
        {
            dialog.Close();
            // Lowers the mask but leaves the dirty flag set, so the next InitAccountList asks the
            // server again.
            OnUpdatedBlockListDataCache();
        });
    }

    public void OpenConfirmUnblockDialog(string platformAccountId, string platformViewId) =>
        BlockDialog = PlayerAccountBlockDialog.OpenAccountBlockDialog(BlockListObserver, platformAccountId, platformViewId, isBlockedUser: true, Node, result =>
        {
            BlockDialog = null;
            if (result == PlayerAccountBlockDialog.Result.OK)
            {
                // The account has left Game's copy by now, so this redraws without a request
                // unless the copy is dirty.
                InitAccountList();
            }
        });

    [ModuleInitializer]
    internal static void Register() =>
        Template.Add(Path, static root => root.Add(new BlockListWindow(root) { BlockListObserver = Game.m_blockListWindow }));

    protected override void ShowItem(PlayerAccountListItem item, BlockListAccountDataCache player)
    {
        item.SetData(player.PlatformAccountId, player.PlatformViewId, player.m_isBlocked, OnlineState.None);
        item.SetMenuCommand(0, CommandType.PlayerStatus, isEnabled: true);
        item.SetMenuCommand(1, CommandType.Unblock, isEnabled: true);
        item.DisplayName = $"ID: {player.PlatformViewId}";
        // The item gets OnlineState.None above, so this text alone tells who is offline.
        item.Info = player.m_isOnline ? "" : "OFFLINE";
        item.SetClickEvent(() => OpenMenu(item));
    }

    protected override string FilteredText(BlockListAccountDataCache player) => player.PlatformViewId;

    protected override int SortByName(BlockListAccountDataCache a, BlockListAccountDataCache b) =>
        CompareNames(a.PlatformViewId, b.PlatformViewId);

    private void ExecuteSendRequest()
    {
        // True leaves the rest to the observer, which calls OnTimeOutError itself if the answer is
        // late.
        if (!BlockListObserver.startBlockListUpdateRequest())
        {
            OnTimeOutError(); // no answer will come
        }
    }

    /// <summary>
    /// Counts Game's accounts and not m_itemList, so the dummies do not raise the number. Three
    /// accounts and two dummies still count as 3.
    /// </summary>
    private void UpdateDisplayCountMax() =>
        UpdateListHeaderTitle(Heading, Game.BlockedAccountDataCache.Count, Game.m_blockListWindow.maxBlockListNum);

    /// <summary>Also those who were unblocked since the list came.</summary>
    private void CreateBlockList()
    {
        // This runs at each refresh, so without clearing, the accounts would pile up twice.
        m_itemList.Clear();
        m_itemList.AddRange(Game.BlockedAccountDataCache);
        if (Game.IsSwitchedOn(DeveloperSwitches.BlockDummies))
        {
            m_itemList.AddRange(DummyPlayers.Blocked());
        }
    }
}
