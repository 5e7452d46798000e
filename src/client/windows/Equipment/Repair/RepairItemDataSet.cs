namespace yxMobile;

/// <summary>Items to repair with one kind of kit.</summary>
public sealed class RepairItemDataSet
{
    public ItemDataSet[] m_itemDataSetList = [];

    /// <summary>For clothes: what each is made of; 0 for others.</summary>
    public int[] m_dressUpItemSrcIdList = [];

    /// <summary>0 when money pays.</summary>
    public long m_repairKitItemId;
    public int m_repairKitItemSrcId;

    /// <summary>Kits for all of them together.</summary>
    public int m_repairKitCnt;

    /// <summary>How many items there are.</summary>
    public int m_repairItemDataSetSize;

    public bool Allocate(int size)
    {
        Clear();
        (m_itemDataSetList, m_dressUpItemSrcIdList) = (new ItemDataSet[size], new int[size]);
        return true;
    }

    public void AddRepairItemDataSet(ItemDataSet item, int dressUpItemSrcId, int kitCount)
    {
        if (m_repairItemDataSetSize < m_itemDataSetList.Length)
        {
            (m_itemDataSetList[m_repairItemDataSetSize], m_dressUpItemSrcIdList[m_repairItemDataSetSize]) = (item, dressUpItemSrcId);
            m_repairItemDataSetSize++;
            m_repairKitCnt += kitCount;
        }
    }

    public void Clear()
    {
        (m_itemDataSetList, m_dressUpItemSrcIdList) = ([], []);
        (m_repairKitItemId, m_repairKitItemSrcId, m_repairKitCnt, m_repairItemDataSetSize) = (0, 0, 0, 0);
    }
}
