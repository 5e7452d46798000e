/*
 * Asks for a yes or no before a sale, with a scrolling list of the items, an optional warning and
 * the money that comes in. The opener calls SetSellCount for the list and totals and
 * SetWarningText for the warning, then reads the answer kept by ShopQuestion. Count and price are
 * shown as given, not added up from the items.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>The last question before a sale: all that goes, what comes for it, and what may be a mistake.</summary>
public sealed class ShopDialog_SellConfirm : ShopQuestion
{
    public const string Path = "Shop/New/ShopDialog_SellConfirm";

    private const int Lines = 4;

    private readonly Flow m_WorningFrame;
    private readonly Label m_WorningLabel, m_KorbCnt;
    private readonly ScrollColumn m_grid;

    private ShopDialog_SellConfirm(Node root) : base(root, "glyph_swap-horizontal")
    {
        m_grid = Window.Body.ScrollColumn("Items", Sizes.RowGap);
        m_WorningFrame = Window.Body.Row("Warning").On(Ground.Well);
        m_WorningFrame.Glyph("Sign", "glyph_alert", Tone.Bad);
        m_WorningLabel = m_WorningFrame.Paragraph("Text", tone: Tone.Bad);
        Flow price = Window.Body.Row("Price", Sizes.Small).Holding(Pivot.Right);
        price.Icon("Currency", size: Sizes.Coin).Node.Add(new CurrencyIcon { currencyType = UIUtility.CurrencyType.MKORB_FREE });
        m_KorbCnt = price.Text("Amount", style: TextStyle.Title);
    }

    /// <param name="count">Of all pieces together.</param>
    public void SetSellCount(int count, long price, IReadOnlyList<Sold> items)
    {
        m_message.Text = Texts.SHOP_SELL_QUESTION.Replace("<NUM>", $"{count:#,0}");
        m_KorbCnt.Text = UIUtility.GetNumberInsertCommma(price);
        // Fits the list to its rows, up to four: two items give two rows with their gaps plus one
        // gap, while six give the height of four and the rest is scrolled to.
        m_grid.High(Math.Min(items.Count, Lines) * (Sizes.ShortRow + Sizes.RowGap) + Sizes.RowGap);
        // Rows are added without clearing, so a second call would put its items below the first
        // ones.
        foreach (Sold sold in items)
        {
            new SellItemListItem(m_grid.Content.Row("Item").High(Sizes.ShortRow)).SetParam(sold);
        }

        m_grid.ToTop();
    }

    /// <param name="text">Empty for none.</param>
    public void SetWarningText(string text)
    {
        m_WorningLabel.Text = text;
        // The frame is built visible, so a sale without a warning has to pass the empty text to
        // hide the sign.
        m_WorningFrame.SetShown(text.Length > 0);
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new ShopDialog_SellConfirm(root)));

    /// <summary>One item of the sale, and how much of it goes.</summary>
    public sealed record Sold(ItemDataSet Item, int Count);
}
