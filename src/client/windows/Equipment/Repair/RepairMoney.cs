namespace yxMobile;

/// <summary>An amount of money in the repair windows, behind the coin that it is counted in: Korb for equipment, KX for garments.</summary>
internal sealed class RepairMoney
{
    private readonly Sprite _coin;
    private readonly Label _amount;

    public RepairMoney(Flow row, TextStyle? style = null)
    {
        _coin = row.Icon("Coin", size: Sizes.SmallCoin);
        _amount = row.Text("Amount", style: style ?? TextStyle.Body);
    }

    /// <summary>A line with a caption.</summary>
    public static RepairMoney Line(Flow column, string name, string caption)
    {
        Flow row = column.Row(name, Sizes.Small);
        row.Text("Caption", caption, tone: Tone.Second).Grow();
        return new(row);
    }

    /// <param name="isEnough">False turns it red.</param>
    public void Show(long amount, bool isDressUp, bool isEnough = true)
    {
        _coin.SpriteName = isDressUp ? "ICO_MONEY_MINIKX" : "ICO_MONEY_KORB";
        _amount.Toned(isEnough ? Tone.Main : Tone.Bad).Text = UIUtility.GetNumberInsertCommma(amount);
    }
}
