/*
 * Compares the cost of the chosen kits with the player's purse and enables the buy button to
 * match, each time KitOffer reports a new cost.
 */
namespace yxMobile;

/// <summary>What the kits come to, against what the player has.</summary>
public sealed class BuyRepairItemFooter
{
    private readonly RepairMoney _total, _current;
    private readonly Button _buy;

    public BuyRepairItemFooter(Flow paper, bool isDressUp, Action buy)
    {
        this.isDressUp = isDressUp;
        paper.Line();
        _total = RepairMoney.Line(paper, "Total", Texts.REPAIR_TOTAL);
        _current = RepairMoney.Line(paper, "Purse", Texts.BAG_OWNED);
        _buy = paper.Button(isDressUp ? "BuyDressUp" : "BuyEquip", Texts.MES_INDEX_UI_ITEM_LIST_BUY, ButtonKind.Reward, "glyph_cart").Aligned(Pivot.Right);
        _buy.OnClick.Add(buy);
        // Stays off until UpdateFooter is given a cost that can be paid.
        _buy.IsEnabled = false;
    }

    /// <summary>Paid in Kx, not in Korb.</summary>
    public bool isDressUp { get; }

    public void UpdateFooter(long cost)
    {
        // The purse is read afresh on each call, so calling again is enough after it has changed.
        PlayerDataSet me = Game.m_myStatus;
        long current = isDressUp ? me.miniKxPoint.total : me.miniKorb.total;
        _total.Show(cost, isDressUp);
        _current.Show(current, isDressUp, isEnough: current >= cost);
        // A cost of 1000 needs at least 1000 in the purse; a cost of 0 means nothing is chosen.
        _buy.IsEnabled = cost != 0 && current >= cost;
    }
}
