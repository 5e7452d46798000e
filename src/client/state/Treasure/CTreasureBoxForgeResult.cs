namespace yxMobile;

/// <summary>What a treasure box has made of a piece of equipment. Shares are percent.</summary>
public sealed class CTreasureBoxForgeResult
{
    public string treasureId = "";
    public int seqNo, result;
    public int superCount, normalCount, failedCount, usedPayItemNum;
    public int prevLv, newLv, maxLv, prevExpPct, newExpPct;
    public string statusName1 = "";
    public int prevStatusPct1, newStatusPct1;
    public int equipPoint, forgeItemIdHI, forgeItemIdLO, forgeItemSrcId;
    public string forgeItemName = "";
}
