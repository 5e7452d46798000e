/*
 * Takes a pack from the click to the result of its purchase. Buy marks the pack as pending, shows
 * the waiting panel and starts the purchase; OnBought, OnBuyFailed or OnBuyDeferred then puts a
 * result in place of the wait. These callbacks can outlast the window, so they check Live before
 * they touch it. Both the pending mark and the lock time reach the rows through
 * UpdatePurchaseItem.
 */
using Failure = yxMobile.InAppPurchaseManager.BuyFailureCode;

namespace yxMobile;

/// <summary>Buying a pack, from the click to what came of it.</summary>
public sealed partial class PurchaseWindow
{
    private const int KxAdded = 3739, KorbAdded = 3740;

    /// <summary>The shop refused to begin.</summary>
    private const int RefusedStart = 99;

    /// <summary>For a lock that stays as it is.</summary>
    private const int SameLock = -1;

    /// <param name="pending">A purchase of the pack has not ended.</param>
    /// <param name="lockTime">Seconds until any pack can be bought; -1 changes nothing about that.</param>
    public void UpdatePurchaseItem(string productId, bool pending, int lockTime)
    {
        // The row is redrawn only when the mark changes. It is null for a pack without a page,
        // whose mark is still kept.
        if (m_productList.TryGetValue(productId, out ProductData? pack) && pack.m_pending != pending)
        {
            pack.m_pending = pending;
            pack.m_purchaseItem?.UpdateItem(pack);
        }
        if (lockTime == SameLock)
        {
            return;
        }
        // The lock counts for the whole store: buying one pack puts the same seconds on all of
        // them.
        foreach (ProductData each in m_productList.Values)
        {
            each.m_billingItem.purchase_lock_time = lockTime;
            each.m_purchaseItem?.UpdateItem(each);
        }
        SetMyPoint();
    }

    /// <summary>Tells of a confirmed purchase.</summary>
    public void sendAdjust(string productId)
    {
        if (m_productList.GetValueOrDefault(productId)?.m_billingItem.adjust_event_id is { Length: > 0 } token)
        {
            GameDataSet.sendAdjustEvent(token);
        }
    }

    private void Buy(ProductData pack)
    {
        // LockTimeNotice sets this back to 0; until then the click only brings a notice.
        if (pack.m_billingItem.purchase_lock_time != 0)
        {
            OpenDialog();
            ShowNotice(Texts.POINTS_TOO_SOON);
            return;
        }
        if (pack.m_pending || pack.m_purchaseItem is null)
        {
            return;
        }
        // Marked before the shop is asked, so that another click on the pack is dropped by the
        // check above.
        UpdatePurchaseItem(pack.productId, true, SameLock);
        OpenDialog();
        ShowWait(Texts.POINTS_RUNNING);
        // False means that no purchase has begun, so the mark is taken back here. The player sees
        // the code 99 as (2099).
        if (!InAppPurchaseManager.Instance.BuyProduct(pack.productId, OnBought, (_, reason) => OnBuyFailed(pack, reason), _ => OnBuyDeferred(pack)))
        {
            ShowPurchaseFailure(RefusedStart);
            UpdatePurchaseItem(pack.productId, false, SameLock);
        }
    }

    /// <summary>The answers may come when the window is gone. Another one may be open by then.</summary>
    private void OnBought(Product product, int lockTime)
    {
        if (!this.Live())
        {
            Game.m_purchaseWindow.updatePurchase(product.Id, lockTime);
            return;
        }
        if (!m_productList.TryGetValue(product.Id, out ProductData? pack))
        {
            return;
        }
        (UserActionLog.ActionKpiType kind, string unit, int about) = pack.m_type == PurchaseType.mKX
            ? (UserActionLog.ActionKpiType.APP_PURCHASE_MKX, "mKX", KxAdded)
            : (UserActionLog.ActionKpiType.APP_PURCHASE_MKORB, "mK", KorbAdded);
        // A number too large for an int, such as 3000000000, is logged as 0, and the message then
        // shows the unit alone.
        int points = ProductData.Number(pack.m_billingItem.add_point) ?? 0;
        Game.m_userActionLog.addUserActionLogKpiAppPurchase(kind, points, Game.m_stLocale);
        string message = Texts.POINTS_ADDED.Replace("{0}", pack.addPoint + unit);
        ShowBought(message, Util.getGameMessage(about), pack.m_billingItem.thumbnail_name);
        UpdatePurchaseItem(pack.productId, false, lockTime);
    }

    private void OnBuyFailed(ProductData pack, Failure reason)
    {
        if (!this.Live())
        {
            return;
        }
        // Cancelling is the player's own choice and gets a plain notice without a code.
        if (reason == Failure.UserCancelled)
        {
            ShowNotice(Texts.POINTS_CANCELLED);
        }
        else
        {
            ShowPurchaseFailure((int)reason);
        }
        UpdatePurchaseItem(pack.productId, false, SameLock);
    }

    /// <summary>
    /// The purchase has neither failed nor succeeded, so the pack stays pending and Buy keeps
    /// turning clicks away.
    /// </summary>
    private void OnBuyDeferred(ProductData pack)
    {
        if (this.Live())
        {
            ShowNotice(Texts.POINTS_WAITS_FOR_APPROVAL);
            UpdatePurchaseItem(pack.productId, true, SameLock);
        }
    }
}
