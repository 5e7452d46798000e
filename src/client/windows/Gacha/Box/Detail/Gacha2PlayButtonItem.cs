/*
 * Puts one draw offer on the page: a button above a row with the currency icon and the price. The
 * constructor lays out the controls and wires the click; SetParam fills in count, price and state,
 * and may be called again to reuse the item.
 */
namespace yxMobile;

/// <summary>Draws so many times, and tells the price.</summary>
public sealed class Gacha2PlayButtonItem
{
    private readonly Flow _column;
    private readonly Button m_button;
    private readonly CurrencyIcon m_priceTypeIcon;
    private readonly Label m_playPrice;
    private int m_playNumCount;

    /// <param name="clicked">Gets the number of draws.</param>
    public Gacha2PlayButtonItem(Flow row, string name, Action<int> clicked)
    {
        _column = row.Column(name, Sizes.Small).Holding(Pivot.Top);
        _column.Grow();
        m_button = _column.Button("Draw", "", ButtonKind.Reward);
        // The count is read when the click comes, not when the handler is added, so one handler
        // serves later offers too.
        m_button.OnClick.Add(() => clicked(m_playNumCount));
        Flow price = _column.Row("Price", Sizes.Small).Aligned(Pivot.Centre);
        m_priceTypeIcon = price.Icon("Currency", size: Sizes.SmallCoin).Node.Add<CurrencyIcon>();
        m_playPrice = price.Text("Amount", style: TextStyle.Strong with { Weight = 900 });
    }

    public bool IsEnabled => m_button.IsOn && m_button.IsEnabled;

    public Node Node => m_button.Node;

    public void SetShown(bool shown) => _column.SetShown(shown);

    public void SetParam(int playNum, UIUtility.CurrencyType currencyType, int price, bool enable)
    {
        m_playNumCount = playNum;
        // Set both ways because the item may be reused: 1 gives Yes, 10 gives Reward.
        m_button.Node.Get<ButtonSkin>()!.Kind = playNum > 1 ? ButtonKind.Reward : ButtonKind.Yes;
        m_button.SetText(Texts.MES_INDEX_GACHA2_PLAY.Replace("<PLAY_NUM>", $"{playNum}"));
        m_button.IsEnabled = enable;
        m_priceTypeIcon.currencyType = currencyType;
        m_playPrice.Text = UIUtility.GetNumberInsertCommma(price);
    }
}
