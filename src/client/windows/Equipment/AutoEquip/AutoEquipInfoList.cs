namespace yxMobile;

/// <summary>Better items that the player may put on.</summary>
public sealed partial class AutoEquipInfoList
{
    public void clear() => NotBuilt.Yet();

    /// <returns>False when the offer is refused.</returns>
    public bool addInfo(AutoEquipInfo data, bool reregistTop) => NotBuilt.Yet<bool>();

    /// <summary>One offer, with the values of what it would replace.</summary>
    public sealed partial class AutoEquipInfo(
        long itemId, int slotNo_equipPointBit, int point100,
        int oldWeaponDamage, int oldArmorDef, int newWeaponDamage, int newArmorDef,
        string itemName, int flags)
    {
        public long m_itemId = itemId;
        public int m_slotNo_equipPointBit = slotNo_equipPointBit, m_point100 = point100;
        public int m_oldWeaponDamage = oldWeaponDamage, m_oldArmorDef = oldArmorDef;
        public int m_newWeaponDamage = newWeaponDamage, m_newArmorDef = newArmorDef;
        public string m_itemName = itemName;
        public int m_flags = flags;
    }
}
