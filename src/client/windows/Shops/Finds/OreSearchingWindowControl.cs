/*
 * Shows the items of the ore pool with their stock, the price of a search and the button that buys
 * one. The pool is not kept here: m_detailData reads it from the game's ore layer at each use, and
 * InitData must run for the price and the rows to follow a change. Rows look up their stock as
 * they are filled, and Ask opens the confirm window with the same pool.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>What a search for ore can bring, how much of it is left, and the button that pays for a search.</summary>
public sealed class OreSearchingWindowControl : FindsView
{
    public const string Path = "OreSearching/OreSearchingWindow";

    private const int BagFullMessage = 521;

    private readonly Label m_buyInfoDescLabel, m_buyInfoDateLabel, m_buyInfoPriceLabel;
    private readonly CurrencyIcon m_buyInfoCurrencyIcon;

    private OreSearchingWindowControl(Node root) : base(root, "sign_ore", Texts.SHOP_BUY)
    {
        m_buyInfoDateLabel = _tools.Text("StockDate", style: TextStyle.Small, tone: Tone.Second);
        m_buyInfoDescLabel = Price.Text("Description", tone: Tone.Second);
        m_buyInfoCurrencyIcon = Price.Icon("Currency", size: Sizes.Coin).Node.Add<CurrencyIcon>();
        m_buyInfoPriceLabel = Price.Text("Amount", style: TextStyle.Button);
        SetTexts(Texts.ORE_TITLE, Texts.ORE_HINT);
    }

    protected override bool SharesOrder => false;

    private static ItemPoolInfoDetailData? m_detailData => Game.m_oreSearchingWindow.Pool;

    /// <summary>The pool has come, or a search has changed it.</summary>
    public void InitData()
    {
        SetBuyInfo();
        ShowItems();
    }

    /// <summary>
    /// Makes a new list at each call, so changes to it leave the pool's own list alone. No pool
    /// gives an empty list.
    /// </summary>
    public override List<ItemDataSet> CreateDataList() => [.. m_detailData?.m_itemList ?? []];

    /// <summary>An empty pool leaves the bag its category.</summary>
    public override void OnClickFilter(ItemCategory.eCategoryType category)
    {
        base.OnClickFilter(category);
        // The test is on the whole pool, not on what the chosen category leaves of it.
        if (CreateDataList().Count == 0)
        {
            Game.ItemFilterType = Category = category;
        }
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new OreSearchingWindowControl(root)));

    protected override Action<ItemDataSet> BuildRow(Flow row)
    {
        // The row's parts are built once; the returned action refills them for each entry. A pool
        // without stock data passes null on, which the row shows as unknown.
        var item = new OreInfoVrItem(row);
        return entry => item.SetItemData(entry, m_detailData?.m_stockData?.GetStockData(entry.nItemSrcId));
    }

    protected override int ShortageMessage(State asked) => asked == State.LoadInfo ? FailedMessage : 3757;

    /// <summary>
    /// A full bag is named only when a purchase has failed: with 100 of 100 slots used the player
    /// reads message 521, otherwise the general one.
    /// </summary>
    protected override int FailureMessage(State asked) =>
        asked == State.BuyInfo && Game.getItemUsedSlotNum() >= Game.getItemSlotMax() ? BagFullMessage : FailedMessage;

    protected override ShopQuestion Ask()
    {
        OreSearchingConfirmWindow question = Popups.Open<OreSearchingConfirmWindow>(m_popupRoot, OreSearchingConfirmWindow.Path, AbovePopups);
        // Needs a pool, since OpenWindow reads its cost at once.
        question.OpenWindow(m_detailData!);
        return question;
    }

    private void SetBuyInfo()
    {
        if (m_detailData is not { } pool)
        {
            return;
        }

        m_buyInfoCurrencyIcon.currencyType = pool.m_currenyType;
        m_buyInfoPriceLabel.Text = UIUtility.GetNumberInsertCommma(pool.m_cost);
        m_buyInfoDescLabel.Text = pool.m_purchaseFlag ? Texts.ORE_BUY_QUESTION : Texts.ORE_NOT_NOW;
        m_buyInfoDateLabel.SetShown(pool.m_stockData is not null);
        m_buyInfoDateLabel.Text = string.Format(Texts.ORE_STOCK_DATE, $"{pool.m_stockData?.m_getDate:t}");
        // Funds equal to the cost are enough. A currency without a purse gives null, and null >=
        // cost is false, so the button stays off.
        m_buttonBuy.IsEnabled = pool.m_purchaseFlag && OreSearchingConfirmWindow.GetMyFunds(pool.m_currenyType) >= pool.m_cost;
    }
}
