using System.Runtime.CompilerServices;
using static yxMobile.ItemCategory;

namespace yxMobile;

/// <summary>The bag in a shop: the player ticks what is to be sold, and sells it all at once.</summary>
public sealed partial class ShopSellWindow : ShopWindow_Base
{
    public const string Path = "Shop/New/ShopSellWindow";

    private readonly Toggle m_cashItemToggle;
    private readonly Label m_sellPriceCnt;
    private readonly Button m_sellBtn;
    private ItemDataSet? m_currentSelectItem;

    private ShopSellWindow(Node root) : base(root, SHOP_TRANSACTION.SELL, "sign_bag")
    {
        m_actionFooter.Text("CashCaption", Texts.SHOP_CASH_ITEMS, TextStyle.Small);
        m_cashItemToggle = m_actionFooter.Switch("CashItems");
        m_actionFooter.Icon("Currency", size: Sizes.Coin).Node.Add(new CurrencyIcon { currencyType = UIUtility.CurrencyType.MKORB_FREE });
        m_sellPriceCnt = m_actionFooter.Text("Total", "0", TextStyle.Button);
        m_sellBtn = m_actionFooter.Button("Sell", Texts.SHOP_SELL_BUTTON, ButtonKind.Yes, "glyph_swap-horizontal");
    }

    /// <returns>Null while there is no interface.</returns>
    public static WindowBase_1? CreateWindow() => Create<WindowBase_1>(Path);

    public override List<ItemDataSet> CreateDataList() => [.. (Game.m_itemList ?? []).OfType<ItemDataSet>()];

    public void Init()
    {
        Prepare(Texts.SHOP_SELL, Texts.SHOP_CHOOSE_TO_SELL);
        OnClickFilter(Category);
    }

    /// <summary>Also takes everything out of the sale. A category without items gives way to all of them.</summary>
    public override void OnClickFilter(eCategoryType category)
    {
        m_cashItemToggle.Value = false;
        List<ItemDataSet> all = CreateDataList(), kept = GetFilteredItem(category, all);
        Category = kept.Count > 0 ? category : eCategoryType.ALL;
        m_ItemList.EmptyText = Texts.SHOP_NOTHING_TO_SELL;
        List(kept.Count > 0 ? kept : all);
    }

    /// <summary>Lists only what is good for nothing but money, and takes all of it into the sale; or lists everything again.</summary>
    public void OnToggleChange(bool on)
    {
        if (!on)
        {
            OnClickFilter(Category);
            return;
        }

        m_ItemList.EmptyText = Texts.SHOP_NO_CASH_ITEMS;
        List(CreateDataList().FindAll(static item => item.isCashItem()));
        m_LeftWindow_ItemList.ForEach(item => Choose(item, FullQuantity(item)));
        ItemClick(m_LeftWindow_ItemList.FirstOrDefault());
    }

    public override void ItemClick(ItemDataSet? item)
    {
        m_currentSelectItem = item;
        ShowInfo(item);
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new ShopSellWindow(root)));

    protected override void Started()
    {
        base.Started();
        m_cashItemToggle.OnChange.Add(() => OnToggleChange(m_cashItemToggle.Value));
        m_sellBtn.OnClick.Add(OnClickSell);
    }

    private void List(List<ItemDataSet> items)
    {
        m_ItemList.ResetList();
        CreateDataList().ForEach(item => ListDataList.Add(new(item.lItemId)));
        m_LeftWindow_ItemList = items;
        OnClickSortType();
        UpdateInformation();
    }

    private void UpdateInformation()
    {
        MoneyUpdate();
        m_sellPriceCnt.Text = UIUtility.GetNumberInsertCommma(GetTotalPrice());
        m_sellBtn.IsEnabled = GetTotalSelectNum(isTotalNum: false) > 0;
        m_ItemList.Refresh();
    }
}
