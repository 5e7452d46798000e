namespace yxMobile;

/// <summary>Money, the number of items, and while selling the total of what is chosen.</summary>
public sealed class ItemHeaderControl
{
    private readonly Label m_itemLabel, m_sellKorbLabel;
    private readonly Flow _sale;

    public ItemHeaderControl(Flow row)
    {
        _sale = row.Row("Sale", Sizes.Small).On(Ground.Well).Padded(Sizes.Base, Sizes.Small).Aligned(Pivot.Centre);
        _sale.Text("Caption", Texts.MES_INDEX_UI_ITEM_LIST_SALE_PRICE, tone: Tone.Title);
        m_sellKorbLabel = _sale.Text("Total");
        m_itemLabel = row.Text("Items").Aligned(Pivot.Centre);
        row.Text("Korb").Aligned(Pivot.Centre);
        dispSellKorb = false;
    }

    public bool dispSellKorb
    {
        set => _sale.SetShown(value);
    }

    /// <summary>The price of all that is chosen for sale.</summary>
    public long sellTotalKorb
    {
        get;
        set => (field, m_sellKorbLabel.Text) = (value, $"{value:#,0}");
    }

    /// <summary>How many pieces are chosen for sale.</summary>
    public int sellTotalNum { get; set; }

    [Spare]
    public void setItemNum(int num, int max) => m_itemLabel.Text = $"{Tone.Title.Mark(Texts.ITEM_HEADER)} {num} / {max}";
}
