/*
 * Decides which items may be used as material, how many of each, and what the choice yields. A
 * click changes m_selectedMaterialItemList, from which experience, count and cost are summed
 * afresh each time, so no running total can go stale. Those sums feed the limits for further
 * picks, the forecast on the base item, the footer and finally the request. Experience and price
 * rules come from the garment or the equipment window, depending on the mode.
 */
namespace yxMobile;

/// <summary>Which materials there are, how many of them can be chosen, and what they give and cost.</summary>
public sealed partial class ReinforceWindowControl
{
    /// <summary>
    /// Counts pieces over the whole choice, not rows in the list.
    /// </summary>
    private const int kSelectMaterialNumMax = 10;

    /// <summary>Of all chosen materials. The base item can take no more than it lacks.</summary>
    public int GetTotalSelectMaterialExp()
    {
        if (selectedItem is not { } baseItem)
        {
            return 0;
        }

        // An offer of 700 with room for 500 counts as 500. The inner Max is needed because
        // Math.Clamp throws when its upper bound lies below the lower one.
        return (int)Math.Clamp(OfferedExp(baseItem), 0, Math.Max(0, RoomOf(baseItem)));
    }

    public int GetTotalSelectMaterialNum() => m_selectedMaterialItemList.Sum(static entry => entry.m_useNum);

    /// <summary>
    /// Charged on the capped experience, so what exceeds the room costs nothing: at a price of 3,
    /// an offer of 700 with room for 500 costs 1500.
    /// </summary>
    public long GetReinforceTotalSelectMaterialCost() => selectedItem is { } baseItem ? PriceOf(baseItem) * GetTotalSelectMaterialExp() : 0;

    /// <returns>What the base item lacks; below 0 when the choice offers more.</returns>
    [Spare]
    public int GetReinforceRemainingExp() => selectedItem is { } baseItem ? int.CreateSaturating(RoomOf(baseItem) - OfferedExp(baseItem)) : 0;

    /// <summary>What one piece gives.</summary>
    internal int ExpOf(ItemDataSet? baseItem, ItemDataSet material) => mode switch
    {
        Mode.REINFORCE_DRESS_UP => Game.m_dressUpReinforceWindow.getReinforceSettingExp(baseItem, material),
        Mode.REINFORCE_EQUIP => Game.m_reinforceWindow.getReinforceSettingExp(baseItem, material),
        _ => 0,
    };

    /// <summary>For each point of experience.</summary>
    internal long PriceOf(ItemDataSet baseItem) => mode switch
    {
        Mode.REINFORCE_DRESS_UP => Game.m_dressUpReinforceWindow.getReinforceSettingCost(baseItem),
        Mode.REINFORCE_EQUIP => Game.m_reinforceWindow.getReinforceSettingCost(baseItem),
        _ => 0,
    };

    protected override bool IsOffered(ItemDataSet item, ItemDataSet? baseItem)
    {
        // Two filters must both pass: this one sorts garments from equipment by mode, the next one
        // depends on the step the window is in.
        bool suits = mode switch
        {
            Mode.REINFORCE_DRESS_UP => item.isDressUpFlagComp() || item.isUniversalFiber(),
            Mode.REINFORCE_EQUIP => Game.m_reinforceWindow.getRareImageId(item.nRareId) != -1 && !item.isDressUpFlagComp(),
            _ => !item.isDressUpFlagComp(), // garments have no limits
        };
        // As material, the base item itself is left out unless its record counts at least two, so
        // that one remains to be worked on. Locked items are left out too, as are worn garments
        // when reinforcing garments.
        return suits && m_state switch
        {
            State.kSelectBase => item.isCategoryEquip()
                && (m_param != CReinforceWindow.Param.ForgingLimit || Game.m_reinforceWindow.getLimitBreakSettingMaxLv(item) >= 1),
            State.kSelectMaterial => !(IsSamePiece(item, baseItem) && item.nItemNum < 2) && !item.IsItemLock()
                && !(mode == Mode.REINFORCE_DRESS_UP && item.nDrAppearanceEquipped != 0),
            _ => true,
        };
    }

    /// <summary>
    /// Returns how many more pieces fit, as the smallest of four limits: pieces held, free places,
    /// missing experience and money. Everything already chosen is subtracted first, so the result
    /// changes with each pick.
    /// </summary>
    protected override int GetMaterialItemUseMax(ItemDataSet baseItem, ItemDataSet item)
    {
        if (item.IsInUse || item.isNoMaterial() || mode is not (Mode.REINFORCE_EQUIP or Mode.REINFORCE_DRESS_UP))
        {
            return 0;
        }

        int exp = ExpOf(baseItem, item), free = kSelectMaterialNumMax - GetTotalSelectMaterialNum();
        long room = RoomOf(baseItem) - GetTotalSelectMaterialExp(), money = Funds - GetReinforceTotalSelectMaterialCost(), price = PriceOf(baseItem) * exp;
        if (exp <= 0 || room <= 0 || free <= 0 || price < 0 || price > money)
        {
            return 0;
        }

        long affordable = price == money ? 1 : price != 0 ? money / price : 0;
        // For the base item's own record one is held back: a count of 3 with a stack of 1 leaves
        // 2.
        int held = IsSamePiece(item, baseItem) ? item.nStackCnt * (item.nItemNum - 1) : HeldOf(item);
        // Room is rounded up, so a last piece may overshoot: 250 missing at 100 each allows 3.
        // With 1000 in money and 300 a piece, money also allows 3.
        return (int)Math.Min(Math.Min(held, free), Math.Min((room + exp - 1) / exp, affordable));
    }

    protected override void OnClickMaterialItem(RepairData entry)
    {
        // A click toggles: Remove returns false for an entry not yet chosen, which is then added.
        if (!m_selectedMaterialItemList.Remove(entry))
        {
            m_selectedMaterialItemList.Add(entry);
        }

        // Limit breaks are worked out from the whole material list, so the experience steps below
        // do not apply.
        if (mode == Mode.BREAK_LIMIT)
        {
            m_isToLimitBreak = CalculateLimitBreak();
            UpdateFooterNumberForLimitBreak();
            return;
        }

        if (selectedItem is { } baseItem)
        {
            // Each pick uses up room, places and money, so the limits of the other entries have to
            // follow.
            UpdateMaxima(baseItem);
        }

        int total = GetTotalSelectMaterialExp();
        m_selectedBaseItem.SetReinforceExp(total, mode == Mode.REINFORCE_DRESS_UP);
        UpdateFooterNumberForReinforce(total);
        SetExecutable(m_selectedMaterialItemList.Count > 0);
    }

    /// <summary>What it lacks up to its highest level.</summary>
    private long RoomOf(ItemDataSet baseItem) => mode == Mode.REINFORCE_EQUIP
        ? baseItem.nReinforceExpMax - baseItem.nReinforceExp
        : baseItem.nDressUpReinforceExpMax - baseItem.nDressUpReinforceExp;

    private long OfferedExp(ItemDataSet baseItem)
    {
        long exp = 0;
        foreach (RepairData entry in m_selectedMaterialItemList)
        {
            // Widened before multiplying, so a large product does not overflow int.
            exp += (long)ExpOf(baseItem, entry.m_itemDataSet) * entry.m_useNum;
        }

        return exp;
    }

    private void UpdateFooterNumberForReinforce(int exp)
    {
        m_materialFooterExpNum.Text = UIUtility.GetNumberInsertCommma(exp);
        m_materialFooterMaterialNum.Text = $"{GetTotalSelectMaterialNum()} / {kSelectMaterialNumMax}";
        m_materialFooterCostNum.Text = $"{UIUtility.GetNumberInsertCommma(GetReinforceTotalSelectMaterialCost())} / {UIUtility.GetNumberInsertCommma(Funds)}";
    }

    private void SendReinforceCommandRequest()
    {
        if (selectedItem is not { } baseItem || m_selectedMaterialItemList.Count == 0)
        {
            return;
        }

        // The request names pieces, not counts: an entry used 3 times puts its id in 3 times. Max
        // guards Enumerable.Repeat, which throws on a negative count.
        long[] ids = [.. m_selectedMaterialItemList.SelectMany(static entry => Enumerable.Repeat(entry.m_itemDataSet.lItemId, Math.Max(0, entry.m_useNum)))];
        // Cost and experience are both taken from the capped sum, so they agree with each other
        // and with the footer.
        long cost = GetReinforceTotalSelectMaterialCost();
        int exp = GetTotalSelectMaterialExp();
        if (mode == Mode.REINFORCE_DRESS_UP)
        {
            Requests.clientDressUpReinforceCommandRequest(CDressUpReinforceWindow.COMMAND_REINFORCE, baseItem.lItemId, cost, exp, ids);
        }
        else
        {
            Requests.clientReinforceCommandRequest(CReinforceWindow.COMMAND_REINFORCE, baseItem.lItemId, cost, exp, ids);
        }

        Await<ReinforceResultController>(ReinforceResultController.Path, OnReinforceEnd, GoAway).Init(mode, baseItem);
        m_state = State.kReinforceCommandRequest;
    }

    private void OnReinforceEnd()
    {
        List<CReinforceWindow.ReinforceExtPrm> extras = Game.m_reinforceWindow.m_resultExtParamList;
        if (extras.Count == 0)
        {
            ReinforceEndProcess();
            return;
        }

        // The spread hands over a copy, because the shared list is cleared on the next line.
        // Without that clearing, the same extras would turn up again after the next reinforcement.
        // The follow-up step is passed along as a callback instead of being called here.
        ShowExtras([.. extras], before: null, ReinforceEndProcess);
        extras.Clear();
    }

    /// <summary>On with the same item, until it can take no more.</summary>
    private void ReinforceEndProcess()
    {
        // Compares levels, not experience; an item at its highest level, or one no longer found,
        // leads back to choosing a base item.
        bool hasRoom = selectedItem is { } item && (mode == Mode.REINFORCE_DRESS_UP
            ? item.nDressUpReinforceLv < Game.m_dressUpReinforceWindow.getReinforceSettingMaxLv(item)
            : item.nReinforceLv < Game.m_reinforceWindow.getReinforceSettingMaxLv(item));
        SwitchActiveView(hasRoom ? State.kSelectMaterial : State.kSelectBase);
    }
}
