/*
 * Runs the material step of a limit break, from listing the needed items to sending the request.
 * ShowLimitBreakView builds the entries, has CalculateLimitBreak work out chance, cost and
 * feasibility from them, then fills the list and the footer. The results stay in fields, which
 * OnClickMaterialItem renews on each click and the footer and request read. When the result has
 * been shown, OnLimitBreakEnd picks the next step.
 */
namespace yxMobile;

/// <summary>Limit breaks: what one takes, what raises its chance, and what it costs.</summary>
public sealed partial class ReinforceWindowControl
{
    /// <summary>
    /// Stands for 100%, in the same unit as the success rates.
    /// </summary>
    private const int kLimitBreakRateMax = 10000;

    private bool m_isToLimitBreak;
    private long m_limitBreakTotalCost;

    /// <summary>In 1/10000.</summary>
    private int m_limitBreakTotalSuccess;

    private void ShowLimitBreakView()
    {
        ShowMaterialView(slides: true, isSorted: false);
        List<RepairData> entries = MakeSupportEntries();
        // Must come before CalculateLimitBreak, which goes through this list and not the local
        // one.
        m_materialItemList = entries;
        m_isToLimitBreak = CalculateLimitBreak();
        // The bonus item is offered only when the break is already possible, the chance is below
        // 100% and the player holds at least one. The calculation above therefore has to run
        // first.
        if (m_isToLimitBreak && selectedItem is { nLimitBreakSuccessRate: < kLimitBreakRateMax } baseItem
            && Game.m_reinforceWindow.getLimitBreakSettingDataSet(baseItem.nRareId) is { } limits
            && Game.findItemDataSet(limits.m_bonusItemSrcId) is { } bonus && HeldOf(bonus) > 0)
        {
            entries.Insert(0, new(bonus) { m_numMax = HeldOf(bonus) });
        }

        ShowMaterials(entries);
        SetExecutable(m_isToLimitBreak);
        UpdateFooterNumberForLimitBreak();
    }

    private List<RepairData> MakeSupportEntries()
    {
        List<RepairData> entries = [];
        if (selectedItem is { } baseItem && Game.m_reinforceWindow.getLimitBreakSettingDataSet(baseItem.nRareId) is { } limits)
        {
            // Stops at the first slot without a count or a name, so a slot after a gap is not
            // read.
            foreach (CReinforceWindow.SupportItem support in limits.m_items.TakeWhile(static one => one.m_itemNum != 0 && one.m_itemName.Length > 0))
            {
                ItemDataSet? held = Game.findItemDataSet(support.m_itemSrcId);
                // An item the player lacks still gets a row, built from the name and id in the
                // settings. Its maximum is 0, so a need of 3 makes CalculateLimitBreak report a
                // shortage.
                entries.Add(new(held ?? new() { stName = support.m_itemName, nItemSrcId = support.m_itemSrcId })
                {
                    m_numMax = held is null ? 0 : HeldOf(held),
                    m_useNum = support.m_itemNum,
                });
            }
        }

        return entries;
    }

    /// <returns>Whether materials and money suffice.</returns>
    private bool CalculateLimitBreak()
    {
        (m_limitBreakTotalCost, m_limitBreakTotalSuccess) = (0, 0);
        if (selectedItem is not { } baseItem || Game.m_reinforceWindow.getLimitBreakSettingDataSet(baseItem.nRareId) is not { m_items.Length: > 0 } limits)
        {
            return false;
        }

        bool suffices = true;
        m_limitBreakTotalSuccess = baseItem.nLimitBreakSuccessRate;
        foreach (RepairData entry in m_materialItemList)
        {
            // Bonus pieces only raise the chance and are never checked for shortage. A base of
            // 3000 with 4 pieces at 500 each gives 5000, shown as 50%. The bonus row stands first,
            // so it is counted before a shortage further down ends the loop.
            if (entry.m_itemDataSet.nItemSrcId == limits.m_bonusItemSrcId)
            {
                m_limitBreakTotalSuccess += limits.m_bonusRate * entry.m_useNum;
            }
            else if (entry.m_useNum > entry.m_numMax)
            {
                suffices = false;
                break;
            }
        }

        // Set even when materials are short, so that the footer can still show the price.
        m_limitBreakTotalCost = Game.m_reinforceWindow.getLimitBreakSettingCost(baseItem);
        return suffices && Funds >= m_limitBreakTotalCost;
    }

    private void UpdateFooterNumberForLimitBreak()
    {
        // Whole-number division drops the fraction: 1250 appears as 12%.
        m_limitBreakSuccessRateNum.Text = $"{m_limitBreakTotalSuccess / 100}%";
        m_limitBreakFooterCostNum.Text = $"{UIUtility.GetNumberInsertCommma(m_limitBreakTotalCost)} / {UIUtility.GetNumberInsertCommma(Funds)}";
        m_limitBreakFooterCostNum.Toned(Funds < m_limitBreakTotalCost ? Tone.Bad : Tone.Main);
    }

    private void SendLimitBreakCommandRequest()
    {
        RepairData[] used = [.. m_materialItemList.Where(static entry => entry.m_useNum > 0)];
        if (selectedItem is not { } baseItem || used.Length == 0)
        {
            return;
        }

        // Sends item kinds and counts as two arrays matched by position. Both come from the same
        // filtered array, which keeps them in step.
        Requests.clientLimitBreakCommandRequest(CReinforceWindow.COMMAND_LIMIT_BREAK, baseItem.lItemId, m_limitBreakTotalCost,
            Array.ConvertAll(used, static entry => entry.m_itemDataSet.nItemSrcId), Array.ConvertAll(used, static entry => entry.m_useNum));
        Await<LimitBreakResultController>(LimitBreakResultController.Path, OnLimitBreakEnd, GoBack).Init(mode, baseItem);
        m_state = State.kReinforceCommandRequest;
    }

    /// <summary>On with the next limit of the same item, as long as there is one.</summary>
    private void OnLimitBreakEnd()
    {
        CReinforceWindow rules = Game.m_reinforceWindow;
        // Equal maxima mean that no further limit is left, and the player returns to choosing an
        // item.
        bool hasMore = selectedItem is { } item && rules.getLimitBreakSettingMaxLv(item) != rules.getReinforceSettingMaxLv(item);
        SwitchActiveView(hasMore ? State.kSelectLimitBreakMaterial : State.kSelectBase);
    }
}
