/*
 * Sends the list and move requests of the storage window and settles what is awaited. RequestList
 * and DoMoveStorageItem start the wait in _answer; an arriving list, a server answer or the
 * timeout ends it in setNetResult, which looks at _step to choose between opening the view,
 * refreshing it and showing a result. A move changes no list here: the view calls for
 * ReloadStorage afterwards. Reloads and details that the sync manager asks for go out without a
 * wait and leave _step alone.
 */
using static yxMobile.SyncItemManager;

namespace yxMobile;

/// <summary>What the window asks of the server, and how the waiting ends.</summary>
public sealed partial class CStorageWindow
{
    private const int ListMask = 1, DetailMask = 2;

    private readonly AnswerWait _answer = new();
    /// <summary>
    /// Raised before each request, for lists and moves alike, so that no two in a row share a
    /// number.
    /// </summary>
    private int m_reqNo;
    /// <summary>
    /// Session and time of the last reload that the sync manager asked for. Both are 0 when none is
    /// remembered.
    /// </summary>
    private int m_lastSyncDataReloadSessionId;
    private long m_lastSyncDataReloadTime;

    private enum NetResult
    {
        Timeout = -1, Failed = 0, Ok = 1
    }

    private static long Now => JavaSystem.currentTimeMillisStatic();

    /// <summary>The player has confirmed the move.</summary>
    /// <returns>False when nothing is chosen; nothing is sent then.</returns>
    public bool DoMoveStorageItem(IStorageOwner.StorageOperation operation, IReadOnlyList<StorageItemList.ListData> entries)
    {
        bool isDeposit = operation == IStorageOwner.StorageOperation.Deposit;
        // Only entries with a count of 1 or more are sent: counts of 0, 3 and 1 give two items.
        SendMessage.MoveStorageItemData[] items =
            [.. entries.Where(static entry => entry.m_checkBoxNum >= 1).Select(static entry => new SendMessage.MoveStorageItemData(entry.m_itemId, entry.m_checkBoxNum))];
        if (items.Length == 0)
        {
            return false;
        }

        ItemListType type = IsPostal ? ItemListType.ITEM_LIST_POSTALSTORAGEBOX : ItemListType.ITEM_LIST_SHAREDSTORAGEBOX;
        // The move names the session of the list the player chose from, so that list must have
        // arrived before. Direction is 1 into the storage and 0 out of it.
        int session = Game.m_syncItemManager.getSyncItemDataList(type)!.m_syncSessionId, direction = isDeposit ? 1 : 0;
        if (IsPostal)
        {
            Requests.clientPostalStorageItemCommandRequest(m_npcId, ++m_reqNo, session, items, items.Length, direction);
        }
        else
        {
            Requests.clientSharedStorageItemCommandRequest(m_npcId, ++m_reqNo, session, items, items.Length, direction);
        }

        // While this step lasts, recvMessage passes over answers of type ListRequest and an
        // updated list does not end the wait.
        _step = Step.Moving;
        BeginRequest();
        return true;
    }

    /// <summary>Fetches the storage again after a move. The view shows that it waits.</summary>
    public void ReloadStorage()
    {
        _step = Step.Reloading;
        RequestList(isFirst: false);
    }

    public void onSyncItemListUpdate(ItemListType itemListType, int reqNo)
    {
        if (!IsStorage(itemListType) || Game.m_syncItemManager.getSyncItemDataList(itemListType) is not { } list)
        {
            return;
        }

        // The snapshot is replaced whatever the step is, so lists that nobody awaits still keep it
        // current.
        m_storageItemListType = itemListType;
        m_storageItemList = [.. (list.m_itemList ?? []).Select(static entry => entry.m_itemDataSet).OfType<ItemDataSet>()];
        (StorageMax, StorageUsed) = (list.m_itemListMaxNum, list.getItemListNum());
        // A list has arrived, so the next reload may go out at once, even for the same session.
        ForgetReload();
        if (_step is not (Step.Loading or Step.Reloading))
        {
            return; // the end of a move has an answer of its own
        }

        // A list can come in portions. With 40 entries here and 100 in all the wait goes on; at
        // 100 of 100 it ends.
        if (StorageUsed == list.getItemListAllNum())
        {
            setNetResult(NetResult.Ok, SharedStorageCommandResult.Ok);
        }
        else
        {
            _answer.Extend(AnswerWait.UsualTime); // the rest is on its way
        }
    }

    public void onSyncItemListReload(ItemListType itemListType)
    {
        if (!IsStorage(itemListType))
        {
            return;
        }

        int session = Game.m_syncItemManager.getSyncItemDataList(itemListType)!.m_syncSessionId;
        // Holds back repeated reloads of one session until UsualTime has passed; the factor 1000
        // turns its seconds into the milliseconds of Now. A new session is let through at once.
        if (session != m_lastSyncDataReloadSessionId || Now - m_lastSyncDataReloadTime >= AnswerWait.UsualTime * 1000)
        {
            SendListRequest(itemListType, ListMask, needAllList: true, isFirst: false, ids: null);
            (m_lastSyncDataReloadSessionId, m_lastSyncDataReloadTime) = (session, Now);
        }
    }

    public void onSyncItemListDetailLoad(ItemListType itemListType, long[] loadIds)
    {
        if (IsStorage(itemListType))
        {
            SendListRequest(itemListType, DetailMask, needAllList: false, isFirst: false, loadIds);
        }
    }

    private static bool IsStorage(ItemListType type) => type is ItemListType.ITEM_LIST_STORAGEBOX or ItemListType.ITEM_LIST_SHAREDSTORAGEBOX
        or ItemListType.ITEM_LIST_STORAGEBOXFORDRESSUP or ItemListType.ITEM_LIST_POSTALSTORAGEBOX;

    private void ForgetReload() => (m_lastSyncDataReloadSessionId, m_lastSyncDataReloadTime) = (0, 0);

    private void RequestList(bool isFirst)
    {
        SendListRequest(IsPostal ? ItemListType.ITEM_LIST_POSTALSTORAGEBOX : ItemListType.ITEM_LIST_SHAREDSTORAGEBOX, ListMask, needAllList: false,
            isFirst, ids: null);
        BeginRequest();
    }

    private void SendListRequest(ItemListType type, int mask, bool needAllList, bool isFirst, long[]? ids)
    {
        m_reqNo++;
        switch (type)
        {
            case ItemListType.ITEM_LIST_POSTALSTORAGEBOX:
                Requests.clientPostalStorageItemListRequest(m_npcId, m_reqNo, mask, needAllList, isFirst, ids);
                break;
            case ItemListType.ITEM_LIST_SHAREDSTORAGEBOX:
                Requests.clientSharedStorageItemListRequest(m_npcId, m_reqNo, mask, needAllList, isFirst, ids);
                break;
            case ItemListType.ITEM_LIST_STORAGEBOX:
                Requests.clientStorageItemListRequest2(m_reqNo, mask, needAllList, isFirst, ids);
                break;
            // Callers pass only the four types of IsStorage, so what is left here is the storage
            // for dressing up.
            default:
                Requests.clientStorageForDressUpItemListRequest(m_reqNo, mask, needAllList, isFirst, ids);
                break;
        }
    }

    /// <summary>
    /// The code given here is not shown: setNetResult turns a timeout into Err_TimeOut.
    /// </summary>
    private void BeginRequest() => _answer.Begin(late: () => setNetResult(NetResult.Timeout, SharedStorageCommandResult.Err_Etc));

    /// <summary>The end of what is awaited. Answers to anything else come while nothing is.</summary>
    private void setNetResult(NetResult result, SharedStorageCommandResult code)
    {
        // Ends the wait before the step is looked at. In Closed, Failed and Choosing nothing more
        // happens, so a late answer changes neither the step nor the view.
        _answer.End();
        SharedStorageCommandResult shown = result switch
        {
            NetResult.Ok => SharedStorageCommandResult.Ok,
            NetResult.Timeout => SharedStorageCommandResult.Err_TimeOut,
            _ => code,
        };
        switch (_step)
        {
            case Step.Loading:
                // Takes the connecting dialog away before the view or the error dialog opens.
                CloseDialogs();
                if (result == NetResult.Ok)
                {
                    _step = Step.Choosing;
                    ShowStorage();
                }
                else
                {
                    _step = Step.Failed;
                    ShowError();
                }

                break;
            // Choosing the current operation again makes the view take up the new list. A reload
            // that fails goes to the next case and shows its code instead.
            case Step.Reloading when result == NetResult.Ok:
                _step = Step.Choosing;
                StorageWindow?.OnFinishReload();
                StorageWindow?.SelectOperation(StorageWindow.CurrentStorageOperation);
                break;
            // A move ends here whether it succeeded or not; the view gets the code and tells the
            // player.
            case Step.Moving or Step.Reloading:
                _step = Step.Choosing;
                StorageWindow?.ShowResult(shown);
                break;
        }
    }
}
