/*
 * Decides which items can be refined and with what, and keeps the choice, the footer and the
 * execute button in step. IsOffered filters items by m_state; a click on a material changes the
 * selected list and m_refineMode, after which CalculationMaterials renews maxima, totals and
 * footer. One piece of the same kind suffices alone, whereas mithril or fibre must reach
 * Requirement in experience and the fee must be covered. Whether garment or equipment tables are
 * read depends on the mode.
 */
using static yxMobile.ReinforceWindowControl;

namespace yxMobile;

/// <summary>What can be refined, with what, and whether the choice suffices.</summary>
public sealed partial class RefineWindowControl
{
    /// <summary>
    /// CanRefine divides a rarity id in whole numbers by each base attribute and wants 1: 1300000
    /// passes by the first and 4300000 by the second, both leaving 300000 for the SR test. 2300000
    /// gives 2 and 0, so it fails.
    /// </summary>
    private const int GREATER_THAN_SR = 300000, RarityStep = 1000000, GarmentStep = 10000, GarmentFromSr = 3000, NotRefinedDigit = 7;

    /// <summary>Ids of rarities from one of these up to its double belong to equipment.</summary>
    private static readonly int[] BASE_EQUIP_ATTRIBUTES = [1000000, 3000000];

    /// <summary>
    /// After a click it mirrors the selected list: None when empty, SameItem for a single piece of
    /// the base item's kind, Mithril for anything else. SwitchActiveView sets it back to None.
    /// </summary>
    private RefineMode m_refineMode;

    /// <summary>Either one more of the same kind, or mithril and fibre in any number.</summary>
    public enum RefineMode
    {
        None, SameItem, Mithril
    }

    /// <summary>What the materials must give together.</summary>
    private int Requirement => selectedItem is { } baseItem && Layer.getReinforceExpTable() is { Length: > 0 } table
        ? table[Math.Clamp(LevelOf(baseItem), 1, table.Length) - 1]
        : 0;

    private RefineLayer Layer => mode == Mode.REFINE_DRESS_UP ? Game.m_dressUpRefineWindow : Game.m_refineWindow;

    /// <summary>Below 0 when the choice gives more than is needed.</summary>
    public int GetReinforceRemainingExp() => Requirement - m_selectedMaterialItemList.Where(entry => !IsSameKind(entry.m_itemDataSet)).Sum(OfferedBy);

    /// <summary>Of all chosen materials, but no more than is needed.</summary>
    public int GetTotalSelectMaterialExp() => m_selectedMaterialItemList.Sum(OfferedBy) + Math.Min(0, GetReinforceRemainingExp());

    /// <summary>It depends on the item alone.</summary>
    public long GetReinforceTotalSelectMaterialCost() => selectedItem is { } baseItem
        ? Layer.getRefineCost((int)(mode == Mode.REFINE_DRESS_UP && baseItem.isEquipSetupItem() ? ItemDataSet.RareNameId.Max : baseItem.rareNameId), LevelOf(baseItem))
        : 0;

    /// <summary>Equipment from SR on that has a level.</summary>
    public static bool CanRefine(ItemDataSet item) => item.isCategoryEquip() && item.nReinforceLv >= 1
        && BASE_EQUIP_ATTRIBUTES.Any(attribute => item.nRareId / attribute == 1) && item.nRareId % RarityStep >= GREATER_THAN_SR;

    /// <summary>
    /// The last four digits of the rank must reach 3000 and must not end in 7: 13001 passes, 12999
    /// fails with 2999, and 13007 fails by its last digit.
    /// </summary>
    public static bool CanRefineGarment(ItemDataSet item) => item is { nDressUpFlag: ItemDataSet.DressUpComposite, nDressUpReinforceLv: >= 1 }
        && item.isCategoryEquip() && item.nDressUpRank % GarmentStep >= GarmentFromSr && item.nDressUpRank % 10 != NotRefinedDigit;

    protected override bool IsOffered(ItemDataSet item, ItemDataSet? baseItem)
    {
        bool isGarment = mode == Mode.REFINE_DRESS_UP;
        // For equipment, a rarity id for which getRareImageId gives -1 and composite garments are
        // refused whatever the state.
        if (!isGarment && (Game.m_reinforceWindow.getRareImageId(item.nRareId) == -1 || item.isDressUpFlagComp()))
        {
            return false;
        }

        // The arm for locked items and a missing base must stay ahead of those that read baseItem.
        // The base item's own stack serves as equipment material only from 2 pieces on, so that
        // one remains to be refined. In the request states nothing more is filtered.
        return m_state switch
        {
            State.kSelectBase => isGarment ? CanRefineGarment(item) : CanRefine(item),
            State.kSelectMaterial when item.IsItemLock() || baseItem is null => false,
            State.kSelectMaterial when isGarment => !IsSamePiece(item, baseItem) && (IsSameKind(item) || item.isUniversalFiber()),
            State.kSelectMaterial => !item.isNoMaterial() && !(IsSamePiece(item, baseItem) && item.nItemNum < 2) && (item.nItemSrcId == baseItem.nItemSrcId || item.IsMithril()),
            _ => true,
        };
    }

    protected override int GetMaterialItemUseMax(ItemDataSet baseItem, ItemDataSet item)
    {
        if (item.IsInUse)
        {
            return 0;
        }

        // A piece of the same kind replaces the whole requirement, so one is enough and experience
        // is not looked at.
        if (IsSameKind(item))
        {
            return 1;
        }

        // The missing experience already deducts the pieces chosen so far, so it falls below 1
        // once the choice suffices.
        int missing = GetReinforceRemainingExp(), exp = mode == Mode.REFINE_DRESS_UP
            ? Game.m_dressUpReinforceWindow.getReinforceSettingExp(baseItem, item)
            : Game.m_reinforceWindow.getReinforceSettingExp(baseItem, item);
        // Rounds up, so that the last piece may overshoot: with 250 missing and 100 for each
        // piece, (250 + 99) / 100 gives 3, limited by what is held. Testing exp first also keeps
        // the division from meeting 0.
        return missing < 1 || exp < 1 || item.isNoMaterial() ? 0 : Math.Min(HeldOf(item), (missing + exp - 1) / exp);
    }

    /// <summary>One more of the same kind excludes everything else, and the other way round.</summary>
    protected override void OnClickMaterialItem(RepairData entry)
    {
        bool isSame = IsSameKind(entry.m_itemDataSet);
        if (m_selectedMaterialItemList.Remove(entry))
        {
            // A piece of the same kind stands alone in the list, so whatever is left after a
            // removal must be mithril or fibre.
            m_refineMode = m_selectedMaterialItemList.Count > 0 ? RefineMode.Mithril : RefineMode.None;
        }
        else
        {
            if (isSame || m_refineMode == RefineMode.SameItem)
            {
                // Clear empties only the list; the entries would keep their counts if these were
                // not set to 0 first.
                m_selectedMaterialItemList.ForEach(static chosen => chosen.m_useNum = 0);
                m_selectedMaterialItemList.Clear();
            }

            m_selectedMaterialItemList.Add(entry);
            m_refineMode = isSame ? RefineMode.SameItem : RefineMode.Mithril;
        }

        CalculationMaterials();
    }

    /// <summary>
    /// Garments are looked up by the item, equipment by its rarity id. An item without a setting
    /// gives 0.
    /// </summary>
    private static int OfferedByPiece(ItemDataSet item, bool isGarment) => isGarment
        ? Game.m_dressUpReinforceWindow.getReinforceSettingDataSet(item)?.m_exp ?? 0
        : Game.m_reinforceWindow.getReinforceSettingDataSet(item.nRareId)?.m_materialExp ?? 0;

    private int OfferedBy(RepairData entry) => OfferedByPiece(entry.m_itemDataSet, mode == Mode.REFINE_DRESS_UP) * entry.m_useNum;

    private int LevelOf(ItemDataSet item) => mode == Mode.REFINE_DRESS_UP ? item.nDressUpReinforceLv : item.nReinforceLv;

    /// <summary>All set-ups count as one kind.</summary>
    private bool IsSameKind(ItemDataSet item) =>
        selectedItem is { } baseItem && (item.nItemSrcId == baseItem.nItemSrcId || (item.isVeskeSetup() && baseItem.isVeskeSetup()));

    /// <summary>
    /// Runs after each click on a material and on entry to the material view, so footer and button
    /// follow the current choice.
    /// </summary>
    private void CalculationMaterials()
    {
        if (selectedItem is { } baseItem)
        {
            UpdateMaxima(baseItem);
        }

        // The surplus is already cut off: with 100 required and 120 offered, the remainder is -20
        // and the total 100, which still meets the requirement below.
        int exp = GetTotalSelectMaterialExp();
        UpdateFooterNumberForReinforce(exp);
        // A piece of the same kind passes whatever the experience or the funds; otherwise both
        // must suffice, and an exact match is enough.
        SetExecutable(m_refineMode == RefineMode.SameItem
            || (m_refineMode == RefineMode.Mithril && exp >= Requirement && Funds >= GetReinforceTotalSelectMaterialCost()));
    }

    private void UpdateFooterNumberForReinforce(int exp)
    {
        _numbers.SetShown(m_refineMode != RefineMode.None);
        m_unselectMessageLabel.SetShown(m_refineMode == RefineMode.None);
        if (m_refineMode == RefineMode.Mithril)
        {
            Compare(m_materialFooterExpNum, exp, Requirement, suffices: exp >= Requirement);
            long cost = GetReinforceTotalSelectMaterialCost();
            Compare(m_materialFooterCostNum, cost, Funds, suffices: Funds >= cost);
        }
        else if (m_refineMode == RefineMode.SameItem)
        {
            m_materialFooterExpNum.Text = m_materialFooterCostNum.Text =
                mode == Mode.REFINE ? Texts.MES_INDEX_REFINE_DONT_NEED : Texts.MES_INDEX_DRESSUP_REFINE_DONT_NEED;
            m_materialFooterExpNum.Toned(Tone.Main);
            m_materialFooterCostNum.Toned(Tone.Main);
        }
    }

    /// <summary>
    /// The caller says what suffices, because experience must reach the second number while a cost
    /// must stay within it. The number pattern still prints 0 as a digit.
    /// </summary>
    private static void Compare(Label label, long value, long other, bool suffices)
    {
        label.Text = $"{value:#,0} / {other:#,0}";
        label.Toned(suffices ? Tone.Main : Tone.Bad);
    }
}
