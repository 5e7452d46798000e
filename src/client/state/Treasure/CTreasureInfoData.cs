namespace yxMobile;

/// <summary>What is in a treasure box, what it can make better, and what that costs.</summary>
public sealed class CTreasureInfoData
{
    public int type;

    /// <summary>Of the talk with the server.</summary>
    public int seqNo;
    public string treasureId = "", boxName = "", treasureItemName = "", openMessage = "";
    public int treasureItemCount, rare;

    /// <summary>The box itself, as a thing in the world.</summary>
    public int characterId;
    public bool closeBtnOnly;
    public string closeBtnOnlyMessage = "";

    // Items that pay
    public bool enablePayItem;
    public int payItemSrcId, havePayItemNum;
    public string payItemName = "";

    // The piece of equipment
    public int equipPoint, forgeItemIdHI, forgeItemIdLO, forgeItemSrcId, nowLv, maxLv, expPct;
    public bool brokenItem, dressUpItem;
    public string forgeItemName = "";

    public int itemSrcId, haveItemMax, haveItemNum;
    public string itemName = "";
    public bool enableItem;

    public MiniKorbPair totalMiniKorb;
    public long useKorb;

    /// <returns>False when this is about another box.</returns>
    public bool update(int seqNo, string treasureId, int havePayItemNum)
    {
        if (seqNo != this.seqNo || treasureId != this.treasureId)
        {
            return false;
        }
        this.havePayItemNum = havePayItemNum;
        return true;
    }

    [Spare]
    public bool getEnableItem() => enableItem && haveItemNum > 0;
}
