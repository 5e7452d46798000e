namespace yxMobile;

/// <summary>One entry of a synchronised list of items.</summary>
public sealed class SyncItemDataSet(long syncDataId = SyncItemDataSet.INVALID_SYNCDATA_ID, ItemDataSet? item = null)
{
    public const long INVALID_SYNCDATA_ID = 0;

    private long m_syncDataId = syncDataId;

    /// <summary>Null for a placeholder.</summary>
    public ItemDataSet? m_itemDataSet { get; private set; } = item;

    public long getSyncDataId() => m_syncDataId;

    public void setSyncDataId(long id) => m_syncDataId = id;
}
