namespace yxMobile;

/// <summary>Reads items from messages.</summary>
public static partial class ItemDataSetUtil
{
    /// <summary>What all items of a kind have in common.</summary>
    /// <returns>False when it cannot be read.</returns>
    public static bool readItemSrcDataSetBase(ItemDataSet itemDataSet, BinaryAdapter ba, bool isUnbreakableEquipItem) => NotBuilt.Yet<bool>();
}
