using static yxMobile.SyncItemManager;

namespace yxMobile;

/// <summary>What the window asks of the server, and how the waiting ends.</summary>
public sealed partial class CStorageWindow
{
    private const int ListMask = 1, DetailMask = 2, SendTimeoutMs = 30000;

    private int m_reqNo;

    /// <summary>An answer is awaited, since then.</summary>
    private bool m_netSending;
    private long m_sendStartTime;

    /// <summary>The server has accepted and takes its time.</summary>
    private bool m_infinityWaiting;

    /// <summary>The next request of the list is the first of this opening.</summary>
    private bool m_open1stReq;

    /// <summary>The list that is awaited follows a move.</summary>
    private bool m_reloadFlag;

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
        changeDispMode(DISP_MODE_COMMUNICATE);
        SendMessage.MoveStorageItemData[] items =
            [.. entries.Where(static entry => entry.m_checkBoxNum >= 1).Select(static entry => new SendMessage.MoveStorageItemData(entry.m_itemId, entry.m_checkBoxNum))];
        if (items.Length == 0)
        {
            return false;
        }

        ItemListType type = IsPostal ? ItemListType.ITEM_LIST_POSTALSTORAGEBOX : ItemListType.ITEM_LIST_SHAREDSTORAGEBOX;
        int session = Game.m_syncItemManager.getSyncItemDataList(type)!.m_syncSessionId, direction = isDeposit ? 1 : 0;
        if (IsPostal)
        {
            Requests.clientPostalStorageItemCommandRequest(m_npcId, ++m_reqNo, session, items, items.Length, direction);
        }
        else
        {
            Requests.clientSharedStorageItemCommandRequest(m_npcId, ++m_reqNo, session, items, items.Length, direction);
        }

        BeginRequest();
        return true;
    }

    /// <summary>Fetches the storage again after a move. The view shows that it waits.</summary>
    public void ReloadStorage()
    {
        m_reloadFlag = true;
        BeginRequest();
        changeDispMode(DISP_MODE_WAIT);
    }

    public void onSyncItemListUpdate(ItemListType itemListType, int reqNo)
    {
        if (!IsStorage(itemListType) || Game.m_syncItemManager.getSyncItemDataList(itemListType) is not { } list)
        {
            return;
        }

        m_storageItemListType = itemListType;
        m_storageItemList = [.. (list.m_itemList ?? []).Select(static entry => entry.m_itemDataSet).OfType<ItemDataSet>()];
        (StorageMax, StorageUsed) = (list.m_itemListMaxNum, list.getItemListNum());
        ForgetReload();
        if (!m_bOpenFlag || m_nDispMode != DISP_MODE_WAIT)
        {
            return; // the end of a move has an answer of its own
        }

        if (StorageUsed == list.getItemListAllNum())
        {
            setNetResult(NetResult.Ok, SharedStorageCommandResult.Ok);
        }
        else if (m_netSending)
        {
            m_sendStartTime = Now; // the rest is on its way
        }
    }

    public void onSyncItemListReload(ItemListType itemListType)
    {
        if (!IsStorage(itemListType))
        {
            return;
        }

        int session = Game.m_syncItemManager.getSyncItemDataList(itemListType)!.m_syncSessionId;
        if (session != m_lastSyncDataReloadSessionId || Now - m_lastSyncDataReloadTime >= SendTimeoutMs)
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

    private void RequestList()
    {
        SendListRequest(IsPostal ? ItemListType.ITEM_LIST_POSTALSTORAGEBOX : ItemListType.ITEM_LIST_SHAREDSTORAGEBOX, ListMask, needAllList: false,
            m_open1stReq, ids: null);
        if (!m_reloadFlag)
        {
            m_open1stReq = false;
            ShowConnecting();
            BeginRequest();
        }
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
            default:
                Requests.clientStorageForDressUpItemListRequest(m_reqNo, mask, needAllList, isFirst, ids);
                break;
        }
    }

    private void BeginRequest() => (m_netSending, m_infinityWaiting, m_sendStartTime) = (true, false, Now);

    private void EndRequest() => m_netSending = m_infinityWaiting = false;

    private void CheckTimeout()
    {
        if (m_netSending && !m_infinityWaiting && Now - m_sendStartTime >= SendTimeoutMs)
        {
            setNetResult(NetResult.Timeout, SharedStorageCommandResult.Err_Etc);
        }
    }

    private void setNetResult(NetResult result, SharedStorageCommandResult code)
    {
        if (!m_bOpenFlag)
        {
            return; // the player has left before the answer came
        }

        ZQUITools.DestroyGameObject(m_dlgConnecting);
        m_dlgConnecting = null;
        if (m_dlgError.Live())
        {
            return;
        }

        EndRequest();
        SharedStorageCommandResult shown = result switch
        {
            NetResult.Ok => SharedStorageCommandResult.Ok,
            NetResult.Timeout => SharedStorageCommandResult.Err_TimeOut,
            _ => code,
        };
        if (m_nDispMode == DISP_MODE_COMMUNICATE)
        {
            changeDispMode(DISP_MODE_ITEM_LIST);
            StorageWindow?.ShowResult(shown);
        }
        else if (m_nDispMode == DISP_MODE_WAIT)
        {
            EndWaitForList(result == NetResult.Ok, shown);
        }
    }

    private void EndWaitForList(bool arrived, SharedStorageCommandResult result)
    {
        if (!m_reloadFlag)
        {
            if (arrived)
            {
                changeDispMode(DISP_MODE_TOP_MENU);
            }
            else
            {
                ShowError();
            }
        }
        else if (arrived)
        {
            m_reloadFlag = false;
            changeDispMode(DISP_MODE_ITEM_LIST);
            StorageWindow?.OnFinishReload();
            StorageWindow?.SelectOperation(StorageWindow.CurrentStorageOperation);
        }
        else
        {
            StorageWindow?.ShowResult(result);
        }
    }
}
