namespace yxMobile;

/// <summary>What decides over the item's icon.</summary>
public sealed partial class ItemDataSet
{
    public long lItemId;
    public int nItemSrcId;

    /// <summary>Number of the icon, from 1; 0 for the one of its kind.</summary>
    public int nUseBuffIcon;

    public int nWeaponType;

    /// <summary>Of the item below another look; below 0 for none.</summary>
    public int nBaseWeaponType = -1;

    /// <summary>One bit for each place where it can be worn, from bit 1 on.</summary>
    public int nSrcEquipPointBit;

    public bool isUseItemIcon, isLoadIcon, isDressUpFlagTarget;

    /// <returns>The one place in the mask; 0 when there are several or none.</returns>
    public static int convertEquipPoint(int mask)
    {
        mask &= 0x7FE;
        return BitOperations.PopCount((uint)mask) == 1 ? BitOperations.Log2((uint)mask) : 0;
    }
}
