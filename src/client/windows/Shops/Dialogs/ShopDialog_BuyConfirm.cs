/*
 * Asks for a yes or no before a purchase, showing the item, the count and the total price.
 * Register ties the path to a factory, the constructor lays out empty widgets, and SetInfo fills
 * them from the item and the kind of vendor. The answer itself is kept by ShopQuestion, which the
 * opener reads.
 */
using System.Runtime.CompilerServices;
using static yxMobile.CVendorWindow;

namespace yxMobile;

/// <summary>The last question before a purchase: what, how many, and for how much.</summary>
public sealed class ShopDialog_BuyConfirm : ShopQuestion
{
    public const string Path = "Shop/New/ShopDialog_BuyConfirm";

    private const int IconSize = 72;

    private readonly EquipThumbnail m_icon;
    private readonly Label m_name, m_count, m_operation, m_price;
    private readonly CurrencyIcon m_priceCurrencyIcon;

    private ShopDialog_BuyConfirm(Node root) : base(root, "glyph_cart")
    {
        // ShopQuestion hides the title line by default; this question uses it for the heading that
        // SetInfo picks.
        m_title.SetShown(true);
        Flow what = Window.Body.Row("What", Sizes.Wide);
        m_icon = new(what, IconSize);
        Flow names = what.Column("Names", Sizes.Hair).Grow();
        m_name = names.Paragraph("Name", style: TextStyle.Strong);
        m_count = names.Text("Count", tone: Tone.Second);
        Window.Body.Line();
        Flow cost = Window.Body.Row("Cost", Sizes.Small);
        m_operation = cost.Text("Operation", tone: Tone.Second).Grow();
        m_priceCurrencyIcon = cost.Icon("Currency", size: Sizes.Coin).Node.Add<CurrencyIcon>();
        m_price = cost.Text("Price", style: TextStyle.Title);
    }

    /// <param name="payable">How much of that money the player has.</param>
    public void SetInfo(ItemDataSet item, int count, long payable, VendorType vendor)
    {
        VendorMoney money = VendorMoney.Of(vendor);
        // The total, not the price of one: a price of 50 and a count of 3 show 150. The same total
        // decides the colour below.
        long price = MoneyMath.Times(item.nBuyPrice, count);
        m_title.Text = vendor == VendorType.TradeMedal ? Texts.SHOP_TRADE : Texts.SHOP_BUY_TITLE;
        m_message.Text = vendor switch
        {
            VendorType.TradeMedal => Texts.SHOP_TRADE_MEDALS_QUESTION,
            VendorType.PaidMXVendor => Texts.SHOP_BUY_KX_QUESTION,
            _ => Texts.SHOP_BUY_QUESTION,
        };
        m_icon.setIcon(item, item.isDressUpFlag(), thumbnailDownload: false);
        m_name.Text = item.getName();
        m_count.Text = $"{count} {Texts.MES_INDEX_UI_ITEM_LIST_PLAYER_HAVE_UNIT}";
        m_operation.Text = money.Word;
        // Word and currency both come from the vendor's VendorMoney, so the caption and the coin
        // agree.
        m_priceCurrencyIcon.currencyType = money.Currency;
        m_price.Text = UIUtility.GetNumberInsertCommma(price);
        // Turns bad only when the player has less than the total: with 500 payable, a price of 500
        // keeps the main tone and 501 does not. Only the colour changes here.
        m_price.Toned(payable < price ? Tone.Bad : Tone.Main);
    }

    /// <summary>
    /// Runs when the module is initialised, so no other code has to register the path before
    /// opening it.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new ShopDialog_BuyConfirm(root)));
}
