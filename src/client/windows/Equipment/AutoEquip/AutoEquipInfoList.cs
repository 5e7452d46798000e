namespace yxMobile;

/// <summary>Better items that the player may put on: the best one for each slot, handed out oldest first.</summary>
public sealed class AutoEquipInfoList
{
    public const int AUTO_EQUIP_ITEM_MAX = 22;

    private readonly AutoEquipInfo?[] m_infoList = new AutoEquipInfo?[AUTO_EQUIP_ITEM_MAX];
    private int m_addIndexCount;

    public bool isData() => Array.Exists(m_infoList, static offer => offer is not null);

    public void clear()
    {
        Array.Clear(m_infoList);
        m_addIndexCount = 0;
    }

    /// <param name="reregistTop">An offer that is put back keeps its turn.</param>
    /// <param name="overwrite">It takes its slot also from a better offer.</param>
    /// <returns>False when the offer is refused.</returns>
    public bool addInfo(AutoEquipInfo data, bool reregistTop, bool overwrite = false)
    {
        int slot = data.getSlotNo();
        if (!data.isData() || data.isDressUpComp() || slot is < 0 or >= AUTO_EQUIP_ITEM_MAX || !overwrite && m_infoList[slot]?.m_point100 >= data.m_point100)
        {
            return false;
        }
        if (!reregistTop)
        {
            data.m_addIndex = ++m_addIndexCount;
        }
        if (overwrite)
        {
            data.m_registerFromEquipMenuItemId = m_infoList[slot]?.m_registerFromEquipMenuItemId ?? 0;
        }
        m_infoList[slot] = data;
        return true;
    }

    /// <returns>Null when there is none.</returns>
    public AutoEquipInfo? popInfo()
    {
        AutoEquipInfo? oldest = m_infoList.OfType<AutoEquipInfo>().MinBy(static offer => offer.m_addIndex);
        if (oldest is not null)
        {
            m_infoList[oldest.getSlotNo()] = null;
        }
        return oldest;
    }

    /// <summary>One offer, with the values of what it would replace.</summary>
    /// <param name="point100">The new item's damage and defence together, times 100.</param>
    public sealed class AutoEquipInfo(
        long itemId, int slotNo_equipPointBit, int point100,
        int oldWeaponDamage, int oldArmorDef, int newWeaponDamage, int newArmorDef,
        string itemName, int flags)
    {
        public const int FLAG_TYPE_DU_COMP = 1, FLAG_TYPE_DU_TARGET = 2, FLAG_TYPE_TUTORIAL_ITEM_MODE = 4;

        public long m_itemId = itemId;
        public int m_slotNo_equipPointBit = slotNo_equipPointBit, m_point100 = point100;
        public int m_oldWeaponDamage = oldWeaponDamage, m_oldArmorDef = oldArmorDef;
        public int m_newWeaponDamage = newWeaponDamage, m_newArmorDef = newArmorDef;
        public string m_itemName = itemName;
        public int m_flags = flags;

        /// <summary>The order of arrival.</summary>
        public int m_addIndex;

        /// <summary>The item that the equipment window would replace with it; 0 for none.</summary>
        public long m_registerFromEquipMenuItemId;

        public bool isData() => m_itemId != 0;

        public bool isDressUpComp() => (m_flags & FLAG_TYPE_DU_COMP) != 0;

        public bool isDressUpTarget() => (m_flags & FLAG_TYPE_DU_TARGET) != 0;

        public bool isTutorialItemMode() => (m_flags & FLAG_TYPE_TUTORIAL_ITEM_MODE) != 0;

        public bool isRegisterFromEquipMenu() => m_registerFromEquipMenuItemId != 0;

        public int getSlotNo() => isDressUpComp() ? BitOperations.TrailingZeroCount(m_slotNo_equipPointBit) : m_slotNo_equipPointBit;

        public int getEquipPointBit() => isDressUpComp() ? m_slotNo_equipPointBit : 1 << m_slotNo_equipPointBit;
    }
}
