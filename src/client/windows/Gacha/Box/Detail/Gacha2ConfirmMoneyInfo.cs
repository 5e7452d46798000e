/*
 * Shows two lines, cost and funds, each with an icon, a number and a unit. The lines are built
 * empty, and SetInfo fills both from the same box, so that they can be compared in one currency.
 */
namespace yxMobile;

/// <summary>The price of a draw, and the player's funds.</summary>
public sealed class Gacha2ConfirmMoneyInfo(Flow column)
{
    private readonly (CurrencyIcon Icon, Label Number, Label Unit) _cost = AddLine(column, "Cost", Texts.GACHA2_COST), _funds = AddLine(column, "Funds", Texts.GACHA2_FUNDS);

    public void SetInfo(Gacha2Info info, int playNum)
    {
        // A number of draws that is not in the price list shows a cost of 0.
        Show(_cost, info, info.priceList.GetValueOrDefault(playNum));
        Show(_funds, info, Gacha2Detail.FundsFor(info));
    }

    private static (CurrencyIcon, Label, Label) AddLine(Flow column, string name, string caption)
    {
        Flow line = column.Row(name, Sizes.Small);
        line.Text("Caption", caption, tone: Tone.Second).Grow();
        return (line.Icon("Currency", size: Sizes.SmallCoin).Node.Add<CurrencyIcon>(), line.Text("Number", style: TextStyle.Button),
            line.Text("Unit", tone: Tone.Second));
    }

    private static void Show((CurrencyIcon Icon, Label Number, Label Unit) line, Gacha2Info info, long amount)
    {
        // Each type but 1 counts as korb points here, just as in Gacha2Detail.FundsFor, so icon
        // and amount agree.
        line.Icon.currencyType = info.priceType == 1 ? UIUtility.CurrencyType.MKX_POINT_PAID : UIUtility.CurrencyType.MKORB_POINT_PAID;
        line.Number.Text = UIUtility.GetNumberInsertCommma(amount);
        line.Unit.Text = info.GetSuffix();
    }
}
