/*
 * Shows two rows, a price and the player's balance in the same currency, and refills both on each
 * SetInfo call. The mode decides the currency once and that one flag goes to both rows, so the
 * numbers can be compared at a glance. Nothing here checks whether the balance covers the price.
 */
namespace yxMobile;

/// <summary>What something costs, and what the player has.</summary>
public sealed class ReinforceConfirmMoneyInfo
{
    private readonly Flow _lines;
    private readonly Line _total, _fund;

    internal ReinforceConfirmMoneyInfo(Flow body)
    {
        _lines = body.Column("Money", Sizes.Hair).On(Ground.Well);
        _total = new(_lines, "Total", Texts.FORGE_COST);
        _fund = new(_lines, "Fund", Texts.FORGE_FUNDS);
    }

    public bool IsShown { set => _lines.SetShown(value); }

    /// <param name="mode">Garments are paid for in Kx, equipment in Korb.</param>
    public void SetInfo(long totalMoney, ReinforceWindowControl.Mode mode)
    {
        PlayerDataSet me = Game.m_myStatus;
        // The two dress-up modes choose Kx and every other mode falls to Korb, so a further mode
        // paid in Kx has to be named here.
        bool isKx = mode is ReinforceWindowControl.Mode.REINFORCE_DRESS_UP or ReinforceWindowControl.Mode.REFINE_DRESS_UP;
        _total.Show(totalMoney, isKx);
        _fund.Show(isKx ? me.miniKxPoint.total : me.miniKorb.total, isKx);
    }

    private sealed class Line
    {
        private readonly Sprite _coin;
        private readonly Label _amount, _unit;

        public Line(Flow lines, string name, string caption)
        {
            Flow line = lines.Row(name, Sizes.Small);
            line.Text("Caption", caption, tone: Tone.Second).Grow();
            _coin = line.Icon("Coin", size: Sizes.SmallCoin);
            _amount = line.Text("Amount", style: TextStyle.Strong with { Weight = 900 });
            _unit = line.Text("Unit", style: TextStyle.Small, tone: Tone.Second);
        }

        /// <summary>
        /// One flag sets both coin and unit, so the two cannot disagree.
        /// </summary>
        public void Show(long amount, bool isKx)
        {
            _coin.SpriteName = isKx ? "ICO_MONEY_MINIKX" : "ICO_MONEY_KORB";
            _amount.Text = UIUtility.GetNumberInsertCommma(amount);
            _unit.Text = isKx ? "mKX" : "mK";
        }
    }
}
