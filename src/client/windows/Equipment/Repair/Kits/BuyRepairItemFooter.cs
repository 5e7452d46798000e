namespace yxMobile;

/// <summary>What the kits come to, against what the player has.</summary>
public sealed class BuyRepairItemFooter
{
    private readonly Label _total, _current;
    private readonly Button _buy;

    public BuyRepairItemFooter(Flow paper, bool isDressUp, Action buy)
    {
        this.isDressUp = isDressUp;
        paper.Space();
        _total = paper.Value("Total", Texts.REPAIR_TOTAL);
        Flow purse = paper.Row("Purse", Sizes.Small);
        purse.Text("Caption", Texts.BAG_OWNED, tone: Tone.Second).Grow();
        purse.Icon("Money", isDressUp ? "ICO_MONEY_MINIKX" : "ICO_MONEY_KORB", Sizes.SmallCoin);
        _current = purse.Text("Current");
        _buy = paper.Button(isDressUp ? "BuyDressUp" : "BuyEquip", Texts.MES_INDEX_UI_ITEM_LIST_BUY, ButtonKind.Reward, "glyph_cart").Aligned(Pivot.Right);
        _buy.OnClick.Add(buy);
        _buy.IsEnabled = false;
    }

    /// <summary>Paid in Kx, not in Korb.</summary>
    public bool isDressUp { get; }

    public void UpdateFooter(long cost)
    {
        PlayerDataSet me = Game.m_myStatus;
        long current = isDressUp ? me.miniKxPoint.total : me.miniKorb.total;
        _total.Text = UIUtility.GetNumberInsertCommma(cost);
        _current.Text = UIUtility.GetNumberInsertCommma(current);
        _current.Toned(current < cost ? Tone.Bad : Tone.Main);
        _buy.IsEnabled = cost != 0 && current >= cost;
    }
}
