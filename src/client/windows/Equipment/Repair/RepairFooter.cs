/*
 * Shows what mending the chosen piece costs beside what the player has to pay with, and opens the
 * confirmation. RepairMenu fills the shared BaseItemRepairInfo first and then calls Init, because
 * the state of the button depends on that object's baseItem. The cost is kept until the click,
 * which passes it on together with the piece.
 */
namespace yxMobile;

/// <summary>Below the chosen piece: the price, the purse, and the button that mends it.</summary>
public sealed class RepairFooter
{
    private readonly RepairWindow m_repairWindow;
    private readonly BaseItemRepairInfo m_baseRepairInfo;
    private readonly RepairMoney _total, _current;
    private readonly Button _repair;
    private long m_cost;

    public RepairFooter(Flow pane, RepairWindow window, BaseItemRepairInfo info)
    {
        (m_repairWindow, m_baseRepairInfo) = (window, info);
        pane.Space();
        _total = RepairMoney.Line(pane, "Total", Texts.MES_INDEX_REPAIR_FOOTER_COST);
        _current = RepairMoney.Line(pane, "Purse", Texts.BAG_OWNED);
        _repair = pane.Button("Repair", Texts.REPAIR_DO, ButtonKind.Yes, "glyph_anvil").Aligned(Pivot.Right);
        _repair.OnClick.Add(OnClickedRepairButton);
    }

    /// <param name="cost">0 for a piece that needs nothing.</param>
    public void Init(long cost)
    {
        PlayerDataSet me = Game.m_myStatus;
        bool isDressUp = m_repairWindow.IsDressUp;
        long current = isDressUp ? me.miniKxPoint.total : me.miniKorb.total;
        m_cost = cost;
        if (m_repairWindow.Kit is { } kit)
        {
            // A kit pays whatever the price is, so the balance is set equal to the cost and the
            // check below cannot fail for lack of money.
            current = cost;
            _current.ShowKits(kit, Game.getHaveItemNum(kit.nItemSrcId));
            _total.ShowKits(kit, count: cost == 0 ? 0 : 1);
        }
        else
        {
            _current.Show(current, isDressUp, isEnough: current >= cost);
            _total.Show(cost, isDressUp);
        }

        // A piece at 40 of 100 that costs 250 can be mended with 300 in the purse but not with
        // 200; a cost of 0 or full durability disables the button even when a kit pays.
        _repair.IsEnabled = cost != 0 && current >= cost && m_baseRepairInfo.baseItem is { } item && item.nDurability != item.nDurabilityMax;
    }

    public void OnClickedRepairButton()
    {
        if (m_baseRepairInfo.baseItem is { } item)
        {
            Popups.Open<RepairConfirmWindow>(m_repairWindow.m_popupRoot, RepairConfirmWindow.Path, Sizes.WindowDepth).Init(item,
                m_repairWindow, m_cost);
        }
    }
}
