namespace yxMobile;

/// <summary>Better items that the player may put on: the best one for each slot, handed out oldest first.</summary>
public sealed class AutoEquipInfoList
{
    public const int AUTO_EQUIP_ITEM_MAX = 22;

    /// <summary>By slot; an empty offer where there is none.</summary>
    private readonly AutoEquipInfo[] m_infoList = new AutoEquipInfo[AUTO_EQUIP_ITEM_MAX];
    private bool m_isData;
    private int m_addIndexCount;

    public AutoEquipInfoList() => clear();

    /// <summary>Some slot has an offer.</summary>
    public bool isData() => m_isData;

    public void clear()
    {
        for (int slot = 0; slot < m_infoList.Length; slot++)
        {
            m_infoList[slot] = new();
        }
        (m_isData, m_addIndexCount) = (false, 0);
    }

    /// <param name="reregistTop">An offer that is put back keeps its turn.</param>
    /// <param name="overwrite">It takes its slot also from a better offer.</param>
    /// <returns>False when the offer is refused.</returns>
    public bool addInfo(AutoEquipInfo data, bool reregistTop, bool overwrite = false)
    {
        int slot = data.getSlotNo();
        if (!data.isData() || data.isDressUpComp() || slot is < 0 or >= AUTO_EQUIP_ITEM_MAX)
        {
            return false;
        }
        AutoEquipInfo old = m_infoList[slot];
        if (old.isData() && old.m_point100 >= data.m_point100 && !overwrite)
        {
            return false;
        }
        if (!reregistTop)
        {
            data.m_addIndex = ++m_addIndexCount;
        }
        if (overwrite)
        {
            data.m_registerFromEquipMenuItemId = old.m_registerFromEquipMenuItemId;
        }
        m_infoList[slot] = data;
        m_isData = true;
        return true;
    }

    /// <returns>An empty offer when there is none.</returns>
    public AutoEquipInfo popInfo()
    {
        if (m_infoList.Where(static offer => offer.isData()).MinBy(static offer => offer.m_addIndex) is not { } oldest)
        {
            return new();
        }
        m_infoList[oldest.getSlotNo()] = new();
        updateData();
        return oldest;
    }

    /// <summary>Call after an offer was emptied in its place.</summary>
    public void updateData() => m_isData = Array.Exists(m_infoList, static offer => offer.isData());

    /// <summary>One offer, with the values of what it would replace.</summary>
    /// <param name="point100">The new item's damage and defence together, times 100.</param>
    public sealed class AutoEquipInfo(
        long itemId, int slotNo_equipPointBit, int point100,
        int oldWeaponDamage, int oldArmorDef, int newWeaponDamage, int newArmorDef,
        string itemName, int flags)
    {
        public const int FLAG_TYPE_NONE = 0, FLAG_TYPE_DU_COMP = 1, FLAG_TYPE_DU_TARGET = 2, FLAG_TYPE_TUTORIAL_ITEM_MODE = 4;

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

        /// <summary>An empty offer.</summary>
        public AutoEquipInfo() : this(0, 0, 0, 0, 0, 0, 0, "", FLAG_TYPE_NONE)
        {
        }

        /// <summary>Empties it.</summary>
        [Spare]
        public void init()
        {
            (m_itemId, m_slotNo_equipPointBit, m_point100, m_itemName, m_flags) = (0, 0, 0, "", FLAG_TYPE_NONE);
            (m_oldWeaponDamage, m_oldArmorDef, m_newWeaponDamage, m_newArmorDef) = (0, 0, 0, 0);
            (m_addIndex, m_registerFromEquipMenuItemId) = (0, 0);
        }

        public bool isData() => m_itemId != 0;

        public bool isDressUpComp() => (m_flags & FLAG_TYPE_DU_COMP) != 0;

        public bool isTutorialItemMode() => (m_flags & FLAG_TYPE_TUTORIAL_ITEM_MODE) != 0;

        public bool isRegisterFromEquipMenu() => m_registerFromEquipMenuItemId != 0;

        public int getSlotNo() => isDressUpComp() ? BitOperations.TrailingZeroCount(m_slotNo_equipPointBit) : m_slotNo_equipPointBit;

        [Spare]
        public int getEquipPointBit() => isDressUpComp() ? m_slotNo_equipPointBit : 1 << m_slotNo_equipPointBit;
    }
}
