namespace yxMobile;

/// <summary>What a repair takes: money behind the coin that it is counted in (Korb for equipment, KX for garments), or a repair kit.</summary>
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
        _coin.SetShown(true);
        _coin.SpriteName = isDressUp ? "ICO_MONEY_MINIKX" : "ICO_MONEY_KORB";
        _amount.Toned(isEnough ? Tone.Main : Tone.Bad).Text = UIUtility.GetNumberInsertCommma(amount);
    }

    public void ShowKits(ItemDataSet kit, int count)
    {
        _coin.SetShown(false);
        _amount.Toned(Tone.Main).Text = $"{kit.getName()} ×{count}";
    }
}
