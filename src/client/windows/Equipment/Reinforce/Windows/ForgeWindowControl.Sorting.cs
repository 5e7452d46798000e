/*
 * Makes, orders and shows whichever list is current, and keeps its order in the options. One sort
 * control serves both lists: InitSort loads the stored order of the shown list into it, so an
 * order that was not saved is lost when the step changes. UpdateList takes the entries of makeList
 * through sorting, the class check and the filter, and Show hands the result to the right list.
 * Changing the sort type or the class display runs all of this again, while reversing only turns
 * the present list round.
 */
using RepairData = yxMobile.ReinforceWindowControl.RepairData;

namespace yxMobile;

/// <summary>The order of the lists. The windows for reinforcing and refining share their options.</summary>
public abstract partial class ForgeWindowControl
{
    /// <summary>
    /// Until InitSort has run, the sort control does not hold the stored order, and saving it would
    /// overwrite the player's options.
    /// </summary>
    private bool _isSortLoaded;

    private List<RepairData> ShownList => IsSelectingMaterial ? m_materialItemList : m_baseItemList;

    /// <summary>Keeps how the shown list is sorted.</summary>
    public virtual void SaveStateSort()
    {
        // With neither list showing, the switch below would take the case of the base list and
        // store an order that does not belong to it.
        if (!_isSortLoaded || (!IsSelectingBase && !IsSelectingMaterial))
        {
            return;
        }

        // The pair is material list first, garments second. Garments have no option for other
        // classes, so their cases store two values instead of three.
        switch (IsSelectingMaterial, IsForGarments)
        {
            case (false, false):
                Options.SetEquipReinforceBaseOtherJobDisplay(m_sort.IsOtherJobDisplay);
                Options.SetEquipReinforceBaseSortMode(m_sort.SortTypeIndex);
                Options.SetEquipReinforceBaseIsAscending(m_sort.IsLow);
                break;
            case (false, true):
                Options.SetDressUpReinforceBaseSortMode(m_sort.SortTypeIndex);
                Options.SetDressUpReinforceBaseIsAscending(m_sort.IsLow);
                break;
            case (true, false):
                Options.SetEquipReinforceMaterialOtherJobDisplay(m_sort.IsOtherJobDisplay);
                Options.SetEquipReinforceMaterialSortMode(m_sort.SortTypeIndex);
                Options.SetEquipReinforceMaterialIsAscending(m_sort.IsLow);
                break;
            default:
                Options.SetDressUpReinforceMaterialSortMode(m_sort.SortTypeIndex);
                Options.SetDressUpReinforceMaterialIsAscending(m_sort.IsLow);
                break;
        }

        Options.save(false);
    }

    public virtual void LoadStateSort()
    {
        // The cases mirror those of SaveStateSort, and each pair must read the options that the
        // other writes. Only the material list passes the selected item on to the sort control.
        switch (IsSelectingMaterial, IsForGarments)
        {
            case (false, false):
                m_sort.Init(Options.GetEquipReinforceBaseOtherJobDisplay(), Options.GetEquipReinforceBaseSortMode(),
                    Options.GetEquipReinforceBaseIsAscending(), baseItemData: null);
                break;
            case (false, true):
                m_sort.Init(Options.GetDressUpReinforceBaseSortMode(), Options.GetDressUpReinforceBaseIsAscending(), baseItemData: null);
                break;
            case (true, false):
                m_sort.Init(Options.GetEquipReinforceMaterialOtherJobDisplay(), Options.GetEquipReinforceMaterialSortMode(),
                    Options.GetEquipReinforceMaterialIsAscending(), selectedItem);
                break;
            default:
                m_sort.Init(Options.GetDressUpReinforceMaterialSortMode(), Options.GetDressUpReinforceMaterialIsAscending(), selectedItem);
                break;
        }
    }

    /// <summary>After another choice of the order, the classes or the filter.</summary>
    public void ShowAnew() => Show(UpdateList());

    /// <summary>Makes the shown list anew: what it offers, in order, without what the class or the filter hides.</summary>
    protected List<RepairData> UpdateList()
    {
        List<RepairData> list = ExecuteSort(makeList());
        // The text for an empty list is chosen after the class check but before the filter. If 4
        // entries are left here and the filter hides them all, the player reads that all are
        // filtered; if none are left here, that there are no materials or items.
        list = m_sort.IsOtherJobDisplay ? list : HideJob(list);
        (IsSelectingMaterial ? m_materialItems : m_baseItems).EmptyText = list.Count > 0 ? Texts.EQUIP_ALL_FILTERED
            : IsSelectingMaterial ? Texts.FORGE_NO_MATERIALS : _noItems;
        return ExecuteFilter(list);
    }

    private static List<RepairData> HideJob(List<RepairData> list)
    {
        int classBit = GameDataSet.getClassBit(Game.m_myStatus.GetClassID());
        // Things that are not equipment stay, whatever the class.
        return list.FindAll(entry => !entry.m_itemDataSet.isCategoryEquip() || entry.m_itemDataSet.checkEquipLimitClass(classBit));
    }

    private List<RepairData> ExecuteSort(List<RepairData> list)
    {
        // The sorter knows items only, so each record is found again by its item afterwards. This
        // keeps the same record objects, and with them the chosen counts. ToDictionary throws on a
        // repeated key, so of several records with one item only the first is kept.
        Dictionary<ItemDataSet, RepairData> entries = list.DistinctBy(static entry => entry.m_itemDataSet).ToDictionary(static entry => entry.m_itemDataSet);
        return m_sort.Operator.Sort(entries.Keys, m_sort.IsLow).ConvertAll(item => entries[item]);
    }

    private void InitSort()
    {
        LoadStateSort();
        _isSortLoaded = true;
    }

    private void InitSortHandlers()
    {
        // Reversing works in place on the records already shown, without reading the bag or
        // filtering again.
        m_sort.AddOnClickReverse(() =>
        {
            ShownList.Reverse();
            Show(ShownList);
        });
        m_sort.OnClickSortTypeItem(ShowAnew);
        m_sort.AddOnClickOtherJobDisplay(ShowAnew);
    }

    private void Show(List<RepairData> list)
    {
        if (IsSelectingMaterial)
        {
            ShowMaterials(list);
        }
        else
        {
            // The list is stored as well as shown, because ShowBaseItems and the reversing go by
            // m_baseItemList. ShowMaterials does the same for materials and also gives them the
            // keys.
            m_baseItemList = list;
            m_baseItems.Show(list);
        }
    }
}
