using System.Runtime.InteropServices;

namespace yxMobile;

/// <summary>One list of items that the server keeps in step. Each message changes it inside an edit, which is committed or dropped whole.</summary>
/// <remarks>An edit shares its entries with the committed list, so a changed field of an item shows at once. Main thread.</remarks>
public sealed class SyncItemDataList(SyncItemManager.ItemListType itemListType)
{
    public readonly SyncItemManager.ItemListType m_itemListType = itemListType;

    /// <summary>The committed entries; null before the first commit.</summary>
    public SyncItemDataSet[]? m_itemList;

    /// <summary>How many items the server holds in the list, and its capacity.</summary>
    public int m_itemListMaxNum;
    private int m_itemListAllNum;
    public int m_syncSessionId;

    /// <summary>The send counter of the last message that was applied.</summary>
    public int m_prevRecvSendCnt;

    private List<SyncItemDataSet>? m_editList;

    /// <summary>From old to new, for the message that is being applied.</summary>
    private readonly Dictionary<long, long> m_replaceSyncDataIdMap = [];

    /// <summary>How often the details of an entry were wanted since they were first requested.</summary>
    private readonly Dictionary<long, int> m_loadingDetailIds = [];

    /// <summary>What lookups see: the edit while one is open.</summary>
    private ReadOnlySpan<SyncItemDataSet> Entries => m_editList is null ? m_itemList : CollectionsMarshal.AsSpan(m_editList);

    /// <returns>False when an edit is open already.</returns>
    public bool beginEdit()
    {
        if (m_editList is not null)
        {
            return false;
        }
        m_editList = [.. m_itemList ?? []];
        return true;
    }

    /// <summary>The open edit goes on from an empty list. The committed entries stay until it is committed.</summary>
    public void RestartEdit()
    {
        m_editList?.Clear();
        m_replaceSyncDataIdMap.Clear();
        m_loadingDetailIds.Clear();
    }

    public bool endEdit(bool cancel)
    {
        if (m_editList is not null && !cancel)
        {
            m_itemList = [.. m_editList];
            foreach (SyncItemDataSet entry in m_itemList)
            {
                if (entry.m_itemDataSet is { bDetailInfo: true })
                {
                    clearLoadingDetail(entry.getSyncDataId());
                }
            }
        }
        m_editList = null;
        return true;
    }

    /// <summary>Replaces the entry with the same sync id, or appends.</summary>
    /// <returns>False without an open edit.</returns>
    public bool setItem(SyncItemDataSet item)
    {
        if (m_editList is not null && IndexOf(item.getSyncDataId()) is var index and >= 0)
        {
            m_editList[index] = item;
            return true;
        }
        return addItem(item);
    }

    public bool addItem(SyncItemDataSet item)
    {
        m_editList?.Add(item);
        return m_editList is not null;
    }

    public bool delItem(long syncDataId)
    {
        if (m_editList is not null && IndexOf(syncDataId) is var index and >= 0)
        {
            m_editList.RemoveAt(index);
            return true;
        }
        return false;
    }

    /// <returns>The wrapping sum of the check values in the open edit.</returns>
    public int calcAllCrc()
    {
        int sum = 0;
        foreach (SyncItemDataSet entry in CollectionsMarshal.AsSpan(m_editList))
        {
            sum = unchecked(sum + (entry.m_itemDataSet?.nCrc ?? 0));
        }
        return sum;
    }

    public int getItemListNum() => m_itemList?.Length ?? 0;

    public int getEditItemListNum() => m_editList?.Count ?? 0;

    public SyncItemDataSet? getSyncItemDataSet(int idx) => (uint)idx < (uint)Entries.Length ? Entries[idx] : null;

    public ItemDataSet? getItemDataSet(int idx) => getSyncItemDataSet(idx)?.m_itemDataSet;

    public SyncItemDataSet? getSyncItemDataSetFromSyncDataId(long id) => getSyncItemDataSet(IndexOf(id));

    public void addReplaceSyncDataId(long fromId, long toId) => m_replaceSyncDataIdMap[fromId] = toId;

    /// <returns>The id that the current message gave the entry; 0 when it kept its own.</returns>
    [Spare]
    public long findReplacedSyncDataId(long id) => m_replaceSyncDataIdMap.GetValueOrDefault(id);

    public void clearReplaceSyncDataIdMap() => m_replaceSyncDataIdMap.Clear();

    public void addLoadingDetail(long syncDataId) => m_loadingDetailIds[syncDataId] = nowLoadingDetail(syncDataId) + 1;

    public int nowLoadingDetail(long syncDataId) => m_loadingDetailIds.GetValueOrDefault(syncDataId);

    public void clearLoadingDetail(long syncDataId) => m_loadingDetailIds.Remove(syncDataId);

    /// <summary>Empties the list; its session and send counter stay.</summary>
    public void clearList()
    {
        m_editList = null;
        m_itemList = null;
        m_itemListAllNum = 0;
        m_itemListMaxNum = 0;
        m_replaceSyncDataIdMap.Clear();
        m_loadingDetailIds.Clear();
    }

    [Spare]
    public void cleanup()
    {
        m_syncSessionId = 0;
        m_prevRecvSendCnt = 0;
        clearList();
    }

    public int getItemListAllNum() => m_itemListAllNum;

    public void setItemListAllNum(int count) => m_itemListAllNum = count;

    public int getItemListMaxNum() => m_itemListMaxNum;

    private int IndexOf(long syncDataId)
    {
        ReadOnlySpan<SyncItemDataSet> entries = Entries;
        for (int i = 0; i < entries.Length; i++)
        {
            if (entries[i].getSyncDataId() == syncDataId)
            {
                return i;
            }
        }
        return -1;
    }
}
