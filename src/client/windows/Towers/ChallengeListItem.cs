/*
 * Fills one row of the price list with a title and a fee, and gives both the same tone according
 * to whether the challenge is past, current or still to come.
 */
namespace yxMobile;

/// <summary>The price of one challenge.</summary>
public sealed class ChallengeListItem
{
    private readonly Label _title, _fee;

    public ChallengeListItem(Flow row)
    {
        _title = row.Text("Title").Grow();
        row.Icon("Currency", size: Sizes.SmallCoin).Node.Add<CurrencyIcon>().currencyType = UIUtility.CurrencyType.MKORB_TOTAL;
        _fee = row.Text("Fee", style: TextStyle.Strong with { Weight = 900 });
    }

    public enum Status
    {
        Normal, Past, Current
    }

    public void SetParam(string title, long fee, Status stat)
    {
        (_title.Text, _fee.Text) = (title, UIUtility.GetNumberInsertCommma(fee));
        // Normal and any value not named here fall to the main tone.
        Tone tone = stat switch { Status.Past => Tone.Disabled, Status.Current => Tone.Title, _ => Tone.Main };
        _title.Toned(tone);
        _fee.Toned(tone);
    }
}
