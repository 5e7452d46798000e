namespace yxMobile;

/// <summary>Below the chosen piece: the price, the purse, and the button that mends it.</summary>
public sealed class RepairFooter
{
    private readonly RepairWindow m_repairWindow;
    private readonly BaseItemRepairInfo m_baseRepairInfo;
    private readonly Sprite _money;
    private readonly Label _total, _current;
    private readonly Button _repair;
    private long m_cost;

    public RepairFooter(Flow pane, RepairWindow window, BaseItemRepairInfo info)
    {
        (m_repairWindow, m_baseRepairInfo) = (window, info);
        pane.Space();
        _total = pane.Value("Total", Texts.MES_INDEX_REPAIR_FOOTER_COST);
        Flow purse = pane.Row("Purse", Sizes.Small);
        purse.Text("Caption", Texts.BAG_OWNED, tone: Tone.Second).Grow();
        _money = purse.Icon("Money", size: Sizes.SmallCoin);
        _current = purse.Text("Current");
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
        _money.SpriteName = isDressUp ? "ICO_MONEY_MINIKX" : "ICO_MONEY_KORB";
        _current.Text = UIUtility.GetNumberInsertCommma(current);
        _current.Toned(current < cost ? Tone.Bad : Tone.Main);
        _total.Text = UIUtility.GetNumberInsertCommma(cost);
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
