namespace yxMobile;

/// <summary>What the scene of a draw shows.</summary>
public sealed record Gacha2Data(Gacha2Info gachaInfo, IReadOnlyList<Gacha2DataItem> dataList)
{
    public int count => dataList.Count;

    /// <summary>Some prize ends in such a chest.</summary>
    public bool ContainsRareId(Gacha2RareId id) => dataList.Any(item => item.rareIdAfter == id);
}
