namespace yxMobile;

/// <summary>Finds what the character wears, in its bag and in the storage of linked dress-up items.</summary>
public sealed partial class GameDataSet
{
    public bool HasEquipSetupItem => HasDressUpItemFor(ITEM_EQUIP_SLOT_SETUP);

    private SyncItemDataSet[] LinkStorage =>
        m_syncItemManager.getSyncItemDataList(SyncItemManager.ItemListType.ITEM_LIST_STORAGEBOXDRESSUPLINK)?.m_itemList ?? [];

    private IEnumerable<ItemDataSet> LinkedItems => LinkStorage.Select(static entry => entry?.m_itemDataSet).OfType<ItemDataSet>();

    private IEnumerable<ItemDataSet> OwnItems => m_itemList?.OfType<ItemDataSet>() ?? [];

    private IEnumerable<ItemDataSet> OwnAndLinkedItems => OwnItems.Concat(LinkedItems);

    /// <returns>The linked items, then the given ones.</returns>
    public ItemDataSet?[] mergeDressUpLinkItemDataSet(ItemDataSet?[]? itemDataSetList) => [.. LinkedItems, .. itemDataSetList ?? []];

    public ItemDataSet? findItemFromDressUpLinkStorage(long itemId)
    {
        foreach (SyncItemDataSet entry in LinkStorage)
        {
            if (entry?.m_itemDataSet is { } item && item.lItemId == itemId)
            {
                return item;
            }
        }
        return null;
    }

    public ItemDataSet? getEquipSlotItem(int equipSlotId)
    {
        foreach (ItemDataSet? item in m_itemList ?? [])
        {
            if (item?.nEquipPoint == equipSlotId)
            {
                return item;
            }
        }
        return null;
    }

    /// <summary>The item in a slot; for a dress-up slot, the one that the own link set shows.</summary>
    public ItemDataSet? findEquipSlotItem(int equipSlotId, out AppearanceOffMode resultAppearanceOffMode)
    {
        resultAppearanceOffMode = AppearanceOffMode.NONE;
        if (equipSlotId <= ITEM_EQUIP_SLOT_DR_OFFSET)
        {
            return equipSlotId > 0 ? getEquipSlotItem(equipSlotId) : null;
        }
        if (getLinkSetItem(MyLinkSetId, SlotOf(equipSlotId)) is not { } entry)
        {
            return null;
        }
        resultAppearanceOffMode = entry.m_appearanceOffMode;
        if (resultAppearanceOffMode != AppearanceOffMode.NONE || entry.ShownItemId == 0)
        {
            return null;
        }
        return findItemFromDressUpLinkStorage(entry.ShownItemId) ?? (entry.m_appearanceItemId != 0 ? findItemDataSet(entry.m_appearanceItemId) : null);
    }

    /// <returns>The position among the linked and then the own items; -1 for none. A dress-up item counts where no other is worn.</returns>
    public int findItemEquipIndexFromSlot(int slot)
    {
        ItemDataSet?[] items = mergeDressUpLinkItemDataSet(m_itemList);
        int index = Array.FindIndex(items, item => item?.getEquipPoint() == slot);
        return index >= 0 ? index : Array.FindLastIndex(items, item => item?.getEquipPoint() == slot + ITEM_EQUIP_SLOT_DR_OFFSET);
    }

    /// <summary>The weapon that shows: a whole outfit's, else a dress-up one, else the one that is worn.</summary>
    public ItemDataSet? getItemListIndexCache_RightHand()
    {
        ItemDataSet? shown = findEquipSlotItem(ITEM_EQUIP_SLOT_DR_SETUP, out AppearanceOffMode off);
        if (shown is null && off is not (AppearanceOffMode.ALL_OFF or AppearanceOffMode.DR_OFF))
        {
            shown = findEquipSlotItem(ITEM_EQUIP_SLOT_DR_R_HAND, out off);
        }
        bool showsWorn = off != AppearanceOffMode.ALL_OFF && m_itemListIndexCache_RightHand >= 0;
        return shown ?? (showsWorn ? getEquipSlotItem(ITEM_EQUIP_SLOT_RIGHTHAND) : null);
    }

    public bool isLongRangeAttack() =>
        m_myStatus.isAdditionalDressUpInfoLongRangeAttack() || getItemListIndexCache_RightHand()?.isWeaponTypeGun() == true;

    public bool isUnexpectedTwistAttack() =>
        m_myStatus.isAdditionalDressUpInfoUnexpectedTwistAttack() || getItemListIndexCache_RightHand()?.isWeaponTypeKunai() == true;

    private bool HasDressUpItemFor(int slot) =>
        OwnAndLinkedItems.Any(item => item.isDressUpFlag() && !item.isDressUpFlagTarget() && item.nSrcEquipPointBit == 1 << slot);
}
