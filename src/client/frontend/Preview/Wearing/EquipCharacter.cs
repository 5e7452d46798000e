namespace yxMobile;

/// <summary>What a previewed character wears: its own equipment, and over it what is being tried on, one item for each equip point.</summary>
public sealed class EquipCharacter
{
    private int m_sexType;
    private ORVPlayerCharacter? m_viewModel;
    private ItemDataSet?[]? m_baseEquipItemList;
    private AdditionalDressUpInfo.Data[]? m_baseAddDressUpInfoList;

    /// <summary>In the order in which they were put on.</summary>
    private List<ItemDataSet> m_addEquipItemList = [];

    /// <summary>What is worn: own items, and tried ones in the places of others.</summary>
    private List<ItemDataSet> m_equipItemList = [];

    private ORVPlayerCharacter.EquipInfo? m_equipInfo;

    public int getSexType() => m_sexType;

    public void setBaseEquip(int sexType, ORVPlayerCharacter? viewModel, ItemDataSet?[]? baseItems, AdditionalDressUpInfo.Data[]? dressUps)
    {
        (m_sexType, m_viewModel) = (sexType, viewModel);
        m_addEquipItemList = [];
        WearBase(baseItems, dressUps);
        makeEquipInfo();
    }

    /// <summary>Other equipment of its own; what is being tried on stays.</summary>
    [Spare]
    public void changeBaseEquip(ItemDataSet?[]? baseItems, AdditionalDressUpInfo.Data[]? dressUps)
    {
        List<ItemDataSet> tried = m_addEquipItemList;
        m_addEquipItemList = [];
        WearBase(baseItems, dressUps);
        tried.ForEach(item => setEquip(item, build: false));
        makeEquipInfo();
    }

    /// <returns>What was tried on at the same equip point before.</returns>
    public ItemDataSet? setEquip(ItemDataSet? item, bool build)
    {
        if (item is null)
        {
            return null;
        }

        ItemDataSet? before = TakeOff(m_addEquipItemList, item.getSrcEquipPoint());
        m_addEquipItemList.Add(item);
        TakeOff(m_equipItemList, item.getSrcEquipPoint());
        m_equipItemList.Add(item);
        if (build)
        {
            makeEquipInfo();
        }

        return before;
    }

    /// <summary>The own item of that equip point comes back.</summary>
    /// <returns>False when nothing was worn there.</returns>
    public bool removeEquip(ItemDataSet? item, bool build)
    {
        if (item is null)
        {
            return false;
        }

        int point = item.getSrcEquipPoint();
        TakeOff(m_addEquipItemList, point);
        if (TakeOff(m_equipItemList, point) is null)
        {
            return false;
        }

        if (findBaseEquipItem(point) is { } own)
        {
            m_equipItemList.Add(own);
        }

        if (build)
        {
            makeEquipInfo();
        }

        return true;
    }

    public ItemDataSet? findBaseEquipItem(int equipPoint) =>
        Array.Find(m_baseEquipItemList ?? [], item => item?.getSrcEquipPoint() == equipPoint);

    /// <returns>Null when nothing is being tried on.</returns>
    public ItemDataSet[]? getAddEquipItemList() => m_addEquipItemList.Count > 0 ? [.. m_addEquipItemList] : null;

    public int makeEquipInfo() => makeEquipInfo(m_equipInfo = new(), [.. m_equipItemList], m_baseAddDressUpInfoList, m_sexType,
        checkDisableAttachId: false, useEquipBit: true, checkCategory: true);

    /// <summary>Fills a list of parts. A complete garment keeps its slot; any other item gives way to a later one.</summary>
    /// <param name="useEquipBit">An item that is not worn counts as worn where it fits.</param>
    /// <returns>The number of parts.</returns>
    public static int makeEquipInfo(ORVPlayerCharacter.EquipInfo result, ItemDataSet?[] items, AdditionalDressUpInfo.Data[]? dressUps, int sexType,
        bool checkDisableAttachId, bool useEquipBit, bool checkCategory)
    {
        var slots = new ItemDataSet?[GameDataSet.ITEM_EQUIP_SLOT_MAX];
        foreach (ItemDataSet item in items.OfType<ItemDataSet>().Where(item => !checkCategory || item.isCategoryEquip()))
        {
            int point = item.getEquipPoint() is var worn && worn == 0 && useEquipBit ? item.getSrcEquipPoint() : worn;
            int slot = point > GameDataSet.ITEM_EQUIP_SLOT_DR_OFFSET ? point - GameDataSet.ITEM_EQUIP_SLOT_DR_OFFSET : point;
            if (slot > 0 && slot < slots.Length && (!checkDisableAttachId || AttachList.IsUsable(item.nAttachId)) && slots[slot]?.isDressUpFlagComp() != true)
            {
                slots[slot] = item;
            }
        }

        AttachList parts = new(result, checkDisableAttachId, isPreview: true);
        parts.AddSlots(slots, sexType);
        foreach (AdditionalDressUpInfo.Data part in dressUps ?? [])
        {
            parts.LayOver(part);
        }

        return result.m_itemInfoCount = parts.Count;
    }

    /// <param name="force">Every part anew; else only what differs.</param>
    public void renewViewModel(bool force) => renewViewModel(m_viewModel, force);

    public void renewViewModel(ORVPlayerCharacter? viewModel, bool force)
    {
        if (viewModel is null || m_equipInfo is null)
        {
            return;
        }

        if (force)
        {
            viewModel.setEquipAll(m_equipInfo);
        }
        else
        {
            viewModel.changeEquipAll(m_equipInfo);
        }
    }

    /// <returns>There was something to forget.</returns>
    [Spare]
    public bool clear()
    {
        bool had = m_equipInfo is not null;
        (m_equipInfo, m_equipItemList) = (null, []);
        return had;
    }

    private static ItemDataSet? TakeOff(List<ItemDataSet> list, int equipPoint)
    {
        ItemDataSet? item = list.Find(one => one.getSrcEquipPoint() == equipPoint);
        if (item is not null)
        {
            list.Remove(item);
        }

        return item;
    }

    private void WearBase(ItemDataSet?[]? items, AdditionalDressUpInfo.Data[]? dressUps)
    {
        (m_baseEquipItemList, m_baseAddDressUpInfoList) = (items, dressUps);
        m_equipItemList = [.. (items ?? []).OfType<ItemDataSet>()];
    }
}
