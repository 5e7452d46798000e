/*
 * Turns the server's answer into the pages of packs. recvBillingShopItemListNotify stores the
 * packs and the ad data, then initInAppPurchase passes the product ids to the shop. OnStoreOpened
 * adds what the shop knows, and makeItemList builds the rows and shows the pages. A failure on the
 * way ends in OpenFailedDialog, whose closing leaves the store.
 */
namespace yxMobile;

/// <summary>The list of packs: the server tells what is sold, the shop for real money what can be bought.</summary>
public sealed partial class PurchaseWindow
{
    /// <summary>Results of the list.</summary>
    public enum ErrorCode
    {
        /// <summary>
        /// Success is 1; 0 is an error like the negative values.
        /// </summary>
        BILLING_SHOP_RESULT_OK = 1, BILLING_SHOP_RESULT_NO_EXIST_DATA = 2, BILLING_SHOP_RESULT_ERR_ETC = 0, BILLING_SHOP_RESULT_ERR_BAN = -3,
        BILLING_SHOP_RESULT_ERR_DATA = -4, BILLING_SHOP_RESULT_MAINTENANCE = -100, BILLING_SHOP_RESULT_BUSY = -101,
        BILLING_SHOP_RESULT_OTHER_REQUEST = -103, BILLING_SHOP_RESULT_ERR_UNKNOWN = -500
    }

    /// <summary>
    /// Only a failure matters here, as the packs come with recvBillingShopItemListNotify.
    /// </summary>
    public void recvBillingShopItemListResult(BinaryAdapter body)
    {
        var result = (ErrorCode)body.readInt32();
        if (result != ErrorCode.BILLING_SHOP_RESULT_OK)
        {
            OpenFailedDialog((int)result);
        }
    }

    /// <summary>
    /// The body is read strictly in sequence: the result, the block with the packs, then the ads.
    /// </summary>
    public void recvBillingShopItemListNotify(BinaryAdapter body)
    {
        var result = (ErrorCode)body.readInt32();
        if (result != ErrorCode.BILLING_SHOP_RESULT_OK)
        {
            OpenFailedDialog((int)result);
            return;
        }
        BinaryAdapter.ChunkBlock block = body.chunkBlockStart();
        foreach (BillingItem item in body.ReadList(body.readInt8(), BillingItem.Read) ?? [])
        {
            // A product id that comes twice keeps the later pack.
            m_productList[item.product_id] = new(item);
        }
        block.end();
        RewardAdDataMap ads = new();
        Game.setRewardAdDataMap(ads);
        ads.Parse(body);
        Game.setMainMenuShopBadge(ads.isShopBadge);
        // Ads alone do not open the store: without a pack the player gets the failure with (1500).
        if (m_productList.Count > 0)
        {
            initInAppPurchase();
            // Does not wait for the shop, and gives the window back the focus that initialize took
            // away.
            InitAdTab();
        }
        else
        {
            OpenFailedDialog((int)ErrorCode.BILLING_SHOP_RESULT_ERR_UNKNOWN);
        }
    }

    private void initInAppPurchase()
    {
        // The waiting sign goes already, but the tabs stay hidden until makeItemList calls
        // ShowPages.
        m_screenMask.SetShown(false);
        InAppPurchaseManager.Instance.InitInAppPurchase([.. m_productList.Keys], OnStoreOpened, code =>
        {
            if (this.Live())
            {
                OpenFailedDialog((int)code);
            }
        });
    }

    /// <summary>The window may be gone by then.</summary>
    private void OnStoreOpened()
    {
        if (!this.Live())
        {
            return;
        }
        foreach (ProductData pack in m_productList.Values)
        {
            // A pack the shop does not know keeps its null price and still gets a row. A receipt
            // that is still there means a purchase that has not ended.
            if (InAppPurchaseManager.Instance.GetProduct(pack.productId) is { } product)
            {
                (pack.m_price, pack.m_available, pack.m_pending) = (pack.m_billingItem.price, product.AvailableToPurchase, product.HasReceipt);
            }
        }
        makeItemList();
    }

    private void makeItemList()
    {
        // Emptied first, or a second run would add the rows twice.
        m_miniKxGrid.Clear();
        m_korbGrid.Clear();
        foreach (ProductData pack in m_productList.Values)
        {
            // Other types have no page and so no row; the null is what UpdatePurchaseItem and Buy
            // check for.
            Flow? page = pack.m_type switch { PurchaseType.mKX => m_miniKxGrid, PurchaseType.mKORB => m_korbGrid, _ => null };
            pack.m_purchaseItem = page is null ? null : PurchaseItem.AddTo(page);
            pack.m_purchaseItem?.initialize(pack, () => Buy(pack), LockTimeNotice);
        }
        ShowPages(true);
    }

    /// <summary>A pack can be bought again.</summary>
    private void LockTimeNotice(string productId)
    {
        // Clears the lock of this pack alone, after which Buy lets it through.
        if (m_productList.TryGetValue(productId, out ProductData? pack))
        {
            pack.m_billingItem.purchase_lock_time = 0;
        }
    }
}
