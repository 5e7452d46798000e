namespace yxMobile;

/// <summary>Which item the windows show in each slot.</summary>
public sealed partial class GameDataSet
{
    /// <returns>An entry for each slot of the table that <see cref="getItemEquipSlotTable"/> gives.</returns>
    public ItemDataSet?[] getEquipList(int classBit, bool isDressUp, bool dispSetup)
    {
        IEnumerable<ItemDataSet> worn = LinkedItems.Concat(OwnItems)
            .Where(item => item.isCategoryEquip() && item.isEquipedClass(classBit) && (item.isDressUpFlagTarget() || item.isDressUpFlag() == isDressUp));
        return FillByTable(getItemEquipSlotTable(isDressUp, dispSetup, false), [.. worn]);
    }

    /// <summary>The looks that a class has chosen, in the order of the dress-up table. The outfit is listed also when it is switched off.</summary>
    public ItemDataSet?[] getAppearanceDataSetList(int jobId, bool dispSetup, bool dispSetupAppearanceOff)
    {
        List<ItemDataSet> looks = [];
        bool setupOff = false;
        foreach (LinkSetItem entry in EntriesOf(m_myStatus.GetLinkSetId(jobId)))
        {
            if (OffItemOf(entry) is { } off)
            {
                looks.Add(off);
                setupOff |= entry.m_equipIndex == ITEM_EQUIP_SLOT_SETUP;
            }
            else if (entry.m_appearanceItemId != 0)
            {
                looks.AddRange(OwnAndLinkedItems.Where(item => item.isCategoryEquip() && item.lItemId == entry.m_appearanceItemId).Take(1));
            }
        }
        return FillByTable(getItemEquipSlotTable(isDressup: true, dispSetup, setupOff), looks);
    }

    /// <summary>Fills two arrays of slots: the equipment that is worn, and the main dress-up items of the own link set.</summary>
    public void getStatusEquipItems(ItemDataSet?[]? equipItems, ItemDataSet?[]? dressupItems)
    {
        if (equipItems?.Length != ITEM_EQUIP_SLOT_MAX || dressupItems?.Length != ITEM_EQUIP_SLOT_MAX)
        {
            return;
        }
        Array.Clear(equipItems);
        Array.Clear(dressupItems);
        foreach (ItemDataSet item in OwnItems)
        {
            if (item.isCategoryEquip() && item.getEquipPoint() is >= ITEM_EQUIP_SLOT_START and < ITEM_EQUIP_SLOT_MAX and var slot)
            {
                equipItems[slot] = item;
            }
        }
        foreach (LinkSetItem entry in EntriesOf(MyLinkSetId))
        {
            PutIntoSlot(dressupItems, entry.m_equipIndex, findItemFromDressUpLinkStorage(entry.m_mainItemId));
        }
    }

    /// <summary>Puts what a link set shows into an array of slots.</summary>
    /// <param name="withNormalEquip">The equipment that is worn fills the slots that stay empty.</param>
    public void getAppearanceLinkSetItemEquipItems(ItemDataSet?[] equipItems, int linkSetId, bool withNormalEquip, bool checkDisableAttachId)
    {
        foreach (LinkSetItem entry in EntriesOf(linkSetId))
        {
            long id = entry.ShownItemId;
            PutIntoSlot(equipItems, entry.m_equipIndex, OffItemOf(entry) ?? OwnAndLinkedItems.LastOrDefault(item => id != 0 && item.lItemId == id));
        }
        foreach (ItemDataSet item in withNormalEquip ? OwnAndLinkedItems : [])
        {
            int slot = SlotOf(item.getEquipPoint());
            if (!item.isDressUpFlagComp() && FitsSlots(item, slot, equipItems, checkDisableAttachId))
            {
                equipItems[slot] ??= item;
            }
        }
    }

    /// <summary>Puts the items that would show into an array of slots.</summary>
    /// <returns>How many empty slots were filled.</returns>
    [Spare]
    public int getDispEquipItems(ItemDataSet?[]? equipItems, ItemDataSet?[]? itemDataSetList, bool checkDisableAttachId)
    {
        if (equipItems is not { Length: >= ITEM_EQUIP_SLOT_MAX })
        {
            return 0;
        }
        int filled = 0;
        foreach (ItemDataSet item in itemDataSetList?.OfType<ItemDataSet>() ?? [])
        {
            int slot = SlotOf(item.isDressUpFlagComp() ? ShownSlotOfMyDressUp(item) : EquipPointOf(item, useEquipBit: true));
            if (FitsSlots(item, slot, equipItems, checkDisableAttachId) && equipItems[slot]?.isDressUpFlagComp() != true)
            {
                filled += equipItems[slot] is null ? 1 : 0;
                equipItems[slot] = item;
            }
        }
        return filled;
    }

    /// <returns>What the own character shows, in the order of the slots; null for nothing. The given list plays no part.</returns>
    public ItemDataSet[]? makeDispEquipInfoItemList(ItemDataSet?[]? itemDataSetList, bool checkDisableAttachId) =>
        makeDispEquipInfoItemList(itemDataSetList, tempEquipItemList: null, checkDisableAttachId);

    /// <summary>The same with an item that is being tried on.</summary>
    public ItemDataSet[]? makeDispEquipInfoItemList(ItemDataSet?[]? itemDataSetList, ItemDataSet? tempEquipItem, bool checkDisableAttachId) =>
        makeDispEquipInfoItemList(itemDataSetList, [tempEquipItem], checkDisableAttachId);

    public ItemDataSet[]? makeDispEquipInfoItemList(ItemDataSet?[]? itemDataSetList, ItemDataSet?[]? tempEquipItemList, bool checkDisableAttachId)
    {
        var slots = new ItemDataSet?[ITEM_EQUIP_SLOT_MAX];
        getAppearanceLinkSetItemEquipItems(slots, MyLinkSetId, withNormalEquip: true, checkDisableAttachId: false);
        foreach (ItemDataSet item in tempEquipItemList?.OfType<ItemDataSet>() ?? [])
        {
            slots[SlotFitting(item)] = item;
        }
        ItemDataSet[] shown = [.. slots.OfType<ItemDataSet>()];
        return shown.Length > 0 ? shown : null;
    }

    /// <summary>An item stands at the first of the slots that it fits.</summary>
    private static ItemDataSet?[] FillByTable(int[] table, List<ItemDataSet> candidates) => Array.ConvertAll(table, slot =>
        candidates.Find(item => item.getEquipPointBitList() is [int first, ..] && ItemDataSet.convertEquipPoint(first) == slot));

    private static void PutIntoSlot(ItemDataSet?[] slots, int slot, ItemDataSet? item)
    {
        if (item is not null && (uint)slot < slots.Length)
        {
            slots[slot] = item;
        }
    }

    private static bool FitsSlots(ItemDataSet item, int slot, ItemDataSet?[] slots, bool checkDisableAttachId) =>
        slot > 0 && slot < slots.Length && (!checkDisableAttachId || AttachList.IsUsable(item.nAttachId));

    /// <param name="useEquipBit">An item that is not worn counts as worn where it fits.</param>
    private static int EquipPointOf(ItemDataSet item, bool useEquipBit) =>
        item.getEquipPoint() is var point && point == 0 && useEquipBit ? SlotFitting(item) : point;

    /// <returns>0 when the own link set does not show it.</returns>
    private int ShownSlotOfMyDressUp(ItemDataSet item) => shouldAttachItem(item, MyLinkSetId) ? SlotFitting(item) : 0;
}
