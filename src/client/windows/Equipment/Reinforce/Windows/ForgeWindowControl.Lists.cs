using RepairData = yxMobile.ReinforceWindowControl.RepairData;

namespace yxMobile;

/// <summary>The two lists, their rows, and what is chosen in them.</summary>
public abstract partial class ForgeWindowControl
{
    protected readonly List<RepairData> m_selectedMaterialItemList = [];
    protected readonly ItemList<RepairData> m_baseItems, m_materialItems;

    private readonly List<ForgeMaterialItem> m_materialItemViewList = [];
    private List<RepairData> m_baseItemList = [];

    /// <summary>The row that was clicked last: the list comes back to it.</summary>
    private int m_lastIndex;

    protected List<RepairData> m_materialItemList { get; set; } = [];

    protected abstract bool IsSelectingBase { get; }

    /// <summary>The sorted list of materials shows.</summary>
    protected abstract bool IsSelectingMaterial { get; }

    /// <summary>Whether the shown list offers the item at all.</summary>
    protected abstract bool IsOffered(ItemDataSet item, ItemDataSet? baseItem);

    /// <returns>How many of the material can still be chosen.</returns>
    protected abstract int GetMaterialItemUseMax(ItemDataSet baseItem, ItemDataSet item);

    protected abstract ForgeMaterialItem MakeMaterialRow(Flow row);

    protected abstract void Select(ItemDataSet item);

    /// <summary>The player has chosen a material, or put it back.</summary>
    protected abstract void OnClickMaterialItem(RepairData entry);

    /// <returns>How many pieces the player has.</returns>
    protected static int HeldOf(ItemDataSet item) => item.nStackCnt * item.nItemNum;

    /// <summary>The server's answers replace records, so the id counts.</summary>
    protected static bool IsSamePiece(ItemDataSet item, ItemDataSet? other) => item.lItemId == other?.lItemId;

    /// <summary>Things first, the newest before the others, then equipment in the order of the bag.</summary>
    protected List<RepairData> makeList()
    {
        ItemDataSet? baseItem = selectedItem;
        List<RepairData> things = [], equipment = [];
        foreach (ItemDataSet? item in IsForGarments ? Game.mergeDressUpLinkItemDataSet(Game.m_itemList) : Game.m_itemList ?? [])
        {
            if (item is not null && IsOffered(item, baseItem))
            {
                (item.isCategoryEquip() ? equipment : things).Add(EntryOf(item, baseItem));
            }
        }

        things.Reverse();
        return [.. things, .. equipment];
    }

    /// <summary>What is not chosen can be chosen as often as the rest of the choice allows.</summary>
    protected void UpdateMaxima(ItemDataSet baseItem)
    {
        foreach (RepairData entry in m_materialItemList)
        {
            if (entry.m_useNum <= 0)
            {
                entry.m_numMax = GetMaterialItemUseMax(baseItem, entry.m_itemDataSet);
            }
        }

        UpdateRows();
    }

    protected void UpdateRows()
    {
        foreach (ForgeMaterialItem row in m_materialItemViewList)
        {
            if (row.Live() && row.Data is { } entry)
            {
                row.UpdateView(entry);
            }
        }
    }

    protected void ShowMaterials(List<RepairData> entries)
    {
        m_materialItemList = entries;
        m_materialItems.Show(entries);
        m_materialItems.GiveKeys(0);
    }

    /// <summary>Back to the row that was clicked last.</summary>
    private void ShowBaseItems()
    {
        m_baseItems.Show(m_baseItemList);
        if (m_baseItemList.Count == 0)
        {
            return;
        }

        int index = Math.Clamp(m_lastIndex, 0, m_baseItemList.Count - 1);
        m_baseItems.ScrollTo(index);
        List<ReinforceBaseItem> rows = [];
        m_baseItems.Node.CollectBelow(rows);
        Window.Focus.First = rows.Find(row => row.Data == m_baseItemList[index])?.Node;
    }

    private RepairData EntryOf(ItemDataSet item, ItemDataSet? baseItem)
    {
        if (!IsSelectingMaterial)
        {
            return new(item);
        }

        return m_selectedMaterialItemList.Find(chosen => IsSamePiece(chosen.m_itemDataSet, item))
            ?? new(item) { m_numMax = baseItem is null ? 0 : GetMaterialItemUseMax(baseItem, item) };
    }

    private Action<RepairData> BuildBaseRow(Flow row)
    {
        ReinforceBaseItem item = row.Node.Add(new ReinforceBaseItem(row));
        return entry => item.Init(mode, entry);
    }

    private Action<RepairData> BuildMaterialRow(Flow row)
    {
        ForgeMaterialItem item = MakeMaterialRow(row);
        m_materialItemViewList.RemoveAll(static old => !old.Live());
        m_materialItemViewList.Add(item);
        return entry => item.Init(entry, selectedItem);
    }

    private void OnClickBaseItem(RepairData entry)
    {
        m_lastIndex = m_baseItems.Chosen;
        m_baseItems.Chosen = -1;
        if (!isPopupWindowOpen && ReinforceBaseItem.IsActiveView(mode, entry.m_itemDataSet))
        {
            m_selectedBaseItem.baseItemId = entry.m_itemDataSet.lItemId;
            Select(entry.m_itemDataSet);
        }
    }

    private void ClickMaterial(RepairData entry)
    {
        m_materialItems.Chosen = -1;
        if (!isPopupWindowOpen)
        {
            m_materialItemViewList.Find(row => row.Live() && row.Data == entry)?.OnClickButton();
        }
    }
}
