namespace yxMobile;

/// <summary>One item: what its kind has in common, and the state of this piece or stack. Main thread.</summary>
public sealed partial class ItemDataSet
{
    /// <summary>Of this piece; in a synchronised list it equals the sync id.</summary>
    public long lItemId;

    /// <summary>Of its kind.</summary>
    public int nItemSrcId;
    public string stName = "", stComment = "Now loading";
    public int nCategory;
    public string stDispCategory = "", stDispCategoryName = "";

    /// <summary>ITEM_FLAG bits.</summary>
    public int nFlag;

    /// <summary>ITEM_INSTANCE_FLAG bits.</summary>
    public int nInstanceFlag;

    /// <summary>The number of its icon, from 1.</summary>
    public int nUseBuffIcon = -1;
    public int nStackCnt, nMaxStackCnt = 1;

    /// <summary>The slots that this entry fills.</summary>
    public int nItemNum = 1;
    public long nBuyPrice, nSellPrice, nStorageMovePrice, nPostalStorageMovePrice;
    public int nLockState;
    public bool bNewBadgeFlag;

    /// <summary>When it was acquired, in seconds since 1970.</summary>
    public long nTimestamp;

    // Using it
    public int nUseFlag, nUseFlagBit;
    public int nUseLimitClassBit, nUseLimitLevel, nUseLimitSexBit;
    public int nUseTargetType, nUseSubTargetType, nUseTargetRange = -1;
    public int nUseBuffLine = -1, nUseCoverSkillGroupId;
    public int nUseHealHp, nUseHealMp, nDownTime;

    // Its entry in a synchronised list
    public int nSortIdx, nSyncFlags, nCrc, nSlotType;
    public bool bDetailInfo, bDeliveryBoxFlag;

    /// <summary>In the delivery box, the low 32 bits of its sync id.</summary>
    public int nPayIndex;
    public int nPayItemId;

    public string stNftTokenId { get; set; } = "";

    public string stNftName { get; set; } = "";

    public string stNftItemId { get; set; } = "";

    public string stNftImageUrl { get; set; } = "";

    /// <summary>The whole world has a limited number of it.</summary>
    public bool isWorldManaged { get; set; }

    /// <summary>The three numbers of the world are known.</summary>
    public bool isWorldManageInfoEnabled { get; private set; }

    public long worldStockNum { get; private set; }

    public long worldQuantityMax { get; private set; }

    public long worldGenerateMax { get; private set; }

    public void setWorldManageInfo(long stock, long quantityMax, long generateMax)
    {
        worldStockNum = stock;
        worldQuantityMax = quantityMax;
        worldGenerateMax = generateMax;
        isWorldManageInfoEnabled = true;
    }

    /// <returns>A shallow copy: it shares the lists, the arrays and the set-up record.</returns>
    [Spare]
    public ItemDataSet Clone() => (ItemDataSet)MemberwiseClone();

    public void SetLockState(bool locked) => nLockState = locked ? 1 : 0;
}
