/*
 * Shows a vendor's goods and keeps the chosen one for the purchase. SetVendorItemList takes in the
 * goods, Init sets the kind of vendor, and the words and currency follow from that. ItemClick
 * stores the choice in m_SelectItem, which the buy button, the info button and the renewal after a
 * purchase all read. The window is built from a template registered under Path.
 */
using System.Runtime.CompilerServices;
using static yxMobile.CVendorWindow;
using static yxMobile.ItemCategory;

namespace yxMobile;

/// <summary>What a vendor sells, or trades for medals.</summary>
public sealed partial class ShopBuyWindow : ShopWindow_Base
{
    public const string Path = "Shop/New/ShopBuyWindow";

    private readonly Label m_priceOperation, m_price;
    private readonly CurrencyIcon m_priceCurrencyIcon;
    private readonly Button m_actionButton;
    private List<ItemDataSet> m_vendorItemList = [];
    private ItemDataSet? m_SelectItem;

    private ShopBuyWindow(Node root) : base(root, SHOP_TRANSACTION.BUY, "sign_money")
    {
        m_ItemList.EmptyText = Texts.SHOP_NO_GOODS;
        m_priceOperation = m_actionFooter.Text("PriceWord", tone: Tone.Second);
        m_priceCurrencyIcon = m_actionFooter.Icon("Currency", size: Sizes.Coin).Node.Add<CurrencyIcon>();
        m_price = m_actionFooter.Text("Price", style: TextStyle.Button);
        m_actionButton = m_actionFooter.Button("Buy", Texts.SHOP_BUY, ButtonKind.Yes, "glyph_cart");
        // Stays hidden until ItemClick gets an item, as there is no price to show before.
        m_actionFooter.SetShown(false);
    }

    private bool IsTrade => VendorType == VendorType.TradeMedal;

    private string OperationWord => IsTrade ? Texts.SHOP_TRADE : Texts.SHOP_BUY;

    /// <returns>Null while there is no interface.</returns>
    public static WindowBase_1? CreateWindow() => Create<WindowBase_1>(Path);

    protected override ItemWindow_Dialog_Filter.COUNT_TYPE FilterCounts => ItemWindow_Dialog_Filter.COUNT_TYPE.TYPE_CNT;

    /// <summary>
    /// Hands out a new list, so sorting or filtering it leaves the vendor's order alone; the
    /// entries themselves are shared.
    /// </summary>
    public override List<ItemDataSet> CreateDataList() => [.. m_vendorItemList];

    /// <param name="goods">Null only counts anew how many of each the player has.</param>
    public void SetVendorItemList(ItemDataSet[]? goods)
    {
        m_vendorItemList = goods is null ? m_vendorItemList : [.. goods];
        foreach (ItemDataSet item in m_vendorItemList)
        {
            // Written into the vendor's own entries. An item the bag lacks gets 0, so an older
            // count does not linger.
            item.nItemNum = Game.findItemDataSet(item.nItemSrcId)?.nItemNum ?? 0;
        }
    }

    public void Init(VendorType vendorType)
    {
        // Must come first: IsTrade and OperationWord are worked out from it at each read below.
        VendorType = vendorType;
        m_actionButton.SetText(OperationWord);
        m_kxWidget.SetShown(vendorType is not (VendorType.TradeMedal or VendorType.PaidMXVendor));
        Prepare(OperationWord, IsTrade ? Texts.SHOP_CHOOSE : Texts.SHOP_CHOOSE_TO_BUY);
        ItemListUpdate(); // in the vendor's own order
    }

    public override void ItemClick(ItemDataSet? item)
    {
        m_SelectItem = item;
        ShowInfo(item);
        // Choosing null hides the price and the buy button together.
        m_actionFooter.SetShown(item is not null);
        if (item is not null)
        {
            VendorMoney money = VendorMoney.Of(VendorType);
            m_priceOperation.Text = money.Word;
            m_priceCurrencyIcon.currencyType = money.Currency;
            m_price.Text = UIUtility.GetNumberInsertCommma(item.nBuyPrice);
            // Compares with the price of one unit. Exactly enough is enough: 500 against a price
            // of 500 keeps the normal tone, 499 turns it bad.
            m_price.Toned(GetBuyGoldCnt() < item.nBuyPrice ? Tone.Bad : Tone.Main);
        }
    }

    public override void OnClickFilter(eCategoryType category)
    {
        Category = category;
        // Filters the vendor's full list, not the rows shown now, so going from one category to
        // another loses nothing.
        m_LeftWindow_ItemList = GetFilteredItem(category, m_vendorItemList);
        OnClickSortType();
    }

    /// <summary>
    /// A module initializer runs before other code of the module is used, so the template is known
    /// by the time CreateWindow asks for Path. The constructor is private, which leaves this as the
    /// way to build the window.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new ShopBuyWindow(root)));

    protected override void Started()
    {
        base.Started();
        m_actionButton.OnClick.Add(OnActionButton);
        m_equipInfo.OnClickInfoAction = m_itemInfo.OnClickInfoAction = OnClickInfo;
        if (m_SelectItem is not null)
        {
            ItemClick(m_SelectItem); // chosen by the opener: its pane has got its info button only now
        }
    }

    private void OnClickInfo()
    {
        if (!Focus || m_SelectItem is null)
        {
            return;
        }

        // Without focus, both this method and OnActionButton return at once, so no purchase starts
        // behind the details. FinishAction gives the focus back; without it the window would stay
        // deaf to both buttons.
        FocusSet(false);
        ShopDialog_Detail detail = Popups.Open<ShopDialog_Detail>(m_popupRoot, ShopDialog_Detail.Path, AbovePopups);
        detail.FinishAction = () => FocusSet(true);
        detail.Init(m_SelectItem);
    }
}
