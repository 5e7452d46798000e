namespace yxMobile;

/// <summary>One purchase at a time, from the player's click to its outcome.</summary>
public sealed partial class InAppPurchaseManager
{
    /// <summary>Of the purchase that runs; empty for none.</summary>
    private string m_buyProductId = "";

    private Action<Product, int>? m_buyProductSuccess;
    private Action<Product?, BuyFailureCode>? m_buyProductFailed;
    private Action<Product>? m_buyProductDeferred;

    /// <summary>
    /// Proofs that the portal is asked about, or has paid for. The shop may hand over a purchase again before it hears that it is confirmed; a
    /// late second answer would confirm the next purchase of the same product, before anybody has paid the points for that.
    /// </summary>
    private readonly HashSet<string> _shownReceipts = [];

    /// <summary>The first eight are the shop's own.</summary>
    public enum BuyFailureCode
    {
        PurchasingUnavailable, ExistingPurchasePending, ProductUnavailable,

        /// <summary>Also when the portal did not take the receipt.</summary>
        SignatureInvalid,
        UserCancelled, PaymentDeclined, DuplicateTransaction, Unknown, NotInitialization, NotReachable, UnknownProduct
    }

    /// <param name="onSuccess">Gets the seconds until the next purchase may follow.</param>
    /// <param name="onFailed">Without a product when there is none.</param>
    /// <param name="onDeferred">Somebody has to approve of it.</param>
    /// <returns>False when it does not start; the failure was told already.</returns>
    public bool BuyProduct(string productId, Action<Product, int>? onSuccess, Action<Product?, BuyFailureCode>? onFailed, Action<Product>? onDeferred)
    {
        if (onSuccess is null || onFailed is null || onDeferred is null)
        {
            return false;
        }
        Product? product = GetProduct(productId);
        BuyFailureCode? refusal = !IsInitialized() ? BuyFailureCode.NotInitialization
            : product is null ? BuyFailureCode.UnknownProduct
            : !product.AvailableToPurchase ? BuyFailureCode.ProductUnavailable
            : !hasNetworkConnection() ? BuyFailureCode.NotReachable
            : null;
        if (refusal is { } reason)
        {
            onFailed(reason == BuyFailureCode.NotReachable ? product : null, reason);
            return false;
        }
        (m_buyProductId, m_buyProductSuccess, m_buyProductFailed, m_buyProductDeferred) = (productId, onSuccess, onFailed, onDeferred);
        m_storeController!.InitiatePurchase(productId);
        return true;
    }

    /// <summary>The player has the points.</summary>
    /// <returns>False when the shop cannot be told now: it hands the purchase over again.</returns>
    public bool ConfirmPendingPurchase(Product product)
    {
        if (!IsInitialized() || !hasNetworkConnection())
        {
            return false;
        }
        m_storeController!.ConfirmPendingPurchase(product);
        return true;
    }

    public PurchaseProcessingResult ProcessPurchase(PurchaseEvent purchaseEvent)
    {
        Dispatcher.EnqueueAuto(() => ShowReceipt(purchaseEvent));
        return PurchaseProcessingResult.Pending;
    }

    public void OnPurchaseFailed(Product product, int reason) => Dispatcher.EnqueueAuto(() =>
        FailPurchase(product, reason is >= 0 and <= (int)BuyFailureCode.Unknown ? (BuyFailureCode)reason : BuyFailureCode.Unknown));

    public void OnDeferred(Product product) => Dispatcher.EnqueueAuto(() =>
    {
        Action<Product>? deferred = m_buyProductDeferred;
        if (!TakeOutcome(product) || deferred is null)
        {
            return;
        }
        deferred(product);
        if (!isDeferred(product.Id))
        {
            m_deferredList.Add(product.Id);
        }
    });

    public void OnPlayStoreDeferred(Product product) => OnDeferred(product);

    private void ShowReceipt(PurchaseEvent purchase)
    {
        (Product product, string token) = purchase;
        if (!_shownReceipts.Add(token))
        {
            return;
        }
        Run(ReceiptApi(product.Id, token,
            onSuccess: lockTime => EndPurchase(purchase, lockTime),
            onFailed: () =>
            {
                _shownReceipts.Remove(token);
                FailPurchase(product, BuyFailureCode.SignatureInvalid);
            }));
    }

    private void EndPurchase(PurchaseEvent purchase, int lockTime)
    {
        Product product = purchase.Product;
        if (!ConfirmPendingPurchase(product))
        {
            _shownReceipts.Remove(purchase.PurchaseToken); // the shop hands it over again
        }
        CPurchaseWindow? window = Game.m_purchaseWindow;
        window?.sendAdjust(product.Id);
        Action<Product, int>? succeeded = m_buyProductSuccess;
        if (TakeOutcome(product))
        {
            succeeded?.Invoke(product, lockTime);
        }
        else
        {
            window?.updatePurchase(product.Id, lockTime);
        }
    }

    private void FailPurchase(Product product, BuyFailureCode reason)
    {
        Action<Product?, BuyFailureCode>? failed = m_buyProductFailed;
        if (TakeOutcome(product))
        {
            failed?.Invoke(product, reason);
        }
    }

    /// <summary>Ends the purchase that runs. An older one, which the shop hands over meanwhile, must not pass for it.</summary>
    private bool TakeOutcome(Product product)
    {
        if (m_buyProductId != product.Id)
        {
            return false;
        }
        (m_buyProductId, m_buyProductSuccess, m_buyProductFailed, m_buyProductDeferred) = ("", null, null, null);
        return true;
    }
}
