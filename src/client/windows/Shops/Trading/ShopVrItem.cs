using static yxMobile.CVendorWindow;
using static yxMobile.ShopWindow_Base;

namespace yxMobile;

/// <summary>A row of a shop's list: the item with its price, and in a sale with the amount that goes.</summary>
public sealed class ShopVrItem
{
    private const int CoinSize = 22;
    private const string Ticked = "glyph_checkbox-marked", Unticked = "glyph_checkbox-blank-outline";

    private readonly Flow _row;
    private readonly ShopWindow_Base _owner;
    private readonly Label m_priceText, m_count;
    private readonly CurrencyIcon m_priceCurrencyIcon;
    private readonly Button m_checkBox;

    public ShopVrItem(Flow row, ShopWindow_Base owner)
    {
        (_row, _owner) = (row, owner);
        vrItem = new(row, trades: true);
        m_count = vrItem.m_itemCount;
        Flow offer = vrItem.Offer!;
        m_priceText = offer.Text("Price");
        m_priceCurrencyIcon = offer.Icon("Currency", size: CoinSize).Node.Add<CurrencyIcon>();
        m_checkBox = vrItem.m_checkButton!;
        m_checkBox.OnClick.Add(OnClickedCheckBox);
    }

    public ItemWindowVrItem vrItem { get; }

    public ItemDataSet item => vrItem.Item!;

    /// <summary>False once the list has made other rows.</summary>
    public bool IsLive => _row.Live();

    /// <summary>Shows how many the player has, and how many of them go.</summary>
    private int selectItemNum
    {
        set
        {
            string unit = Texts.MES_INDEX_UI_ITEM_LIST_PLAYER_HAVE_UNIT;
            m_count.Text = $"{Game.GetHaveItemNum(item.lItemId)}{unit}"
                + (value != 0 ? "\n" + Tone.Bad.Mark($"(-{value:#,0})") : "");
            m_checkBox.SetIcon(value > 0 ? Ticked : Unticked);
            m_checkBox.Node.Get<ButtonSkin>()!.Kind = value > 0 ? ButtonKind.Yes : ButtonKind.Plain;
        }
    }

    public void SetShopData(ItemDataSet entry, SHOP_TRANSACTION transaction, VendorType vtype)
    {
        bool isSale = transaction == SHOP_TRANSACTION.SELL;
        vrItem.SetItemData(entry);
        vrItem.Values.SetShown(entry.isCategoryEquip() && !isSale);
        vrItem.m_lockButton.SetShown(false); // locks are the bag's matter
        m_checkBox.SetShown(isSale);
        m_priceText.Text = UIUtility.GetNumberInsertCommma(isSale ? entry.nSellPrice : entry.nBuyPrice);
        vrItem.m_buyOrSell!.Text = isSale ? Texts.SHOP_SELL_BUTTON : vtype == VendorType.TradeMedal ? Texts.SHOP_TRADE : Texts.MES_INDEX_UI_ITEM_LIST_BUY;
        m_priceCurrencyIcon.currencyType = isSale ? UIUtility.CurrencyType.MKORB_FREE : VendorMoney.Of(vtype).Currency;
        if (isSale)
        {
            selectItemNum = _owner.ListDataList.Find(data => data.m_itemId == entry.lItemId)?.m_checkBoxNum ?? 0;
        }
    }

    /// <summary>Buys what is shown, or takes this row into the sale and out of it again.</summary>
    public void OnClickedCheckBox()
    {
        if (_owner is ShopSellWindow sale)
        {
            sale.Toggle(item);
        }
        else
        {
            (_owner as ShopBuyWindow)?.OnActionButton();
        }
    }
}
