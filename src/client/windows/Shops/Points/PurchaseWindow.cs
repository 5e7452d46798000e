namespace yxMobile;

/// <summary>The open shop of the account.</summary>
public sealed partial class PurchaseWindow : Behaviour
{
    public void recvBillingShopItemListResult(BinaryAdapter body) => NotBuilt.Yet();

    public void recvBillingShopItemListNotify(BinaryAdapter body) => NotBuilt.Yet();

    public void UpdatePurchaseItem(string productId, bool isPurchased, int lockTime) => NotBuilt.Yet();

    public void sendAdjust(string productId) => NotBuilt.Yet();

    public void InitAdTab() => NotBuilt.Yet();

    /// <summary>The film has ended, one way or another.</summary>
    /// <param name="errorString">What the ads say about a failure.</param>
    public void NotifyAdPlayFinish(GameDataSet.RewardAdType type, string transactionId, GameDataSet.RewardAdFinishStatus status,
        string errorString) => NotBuilt.Yet();

    public void NotifyAdPlayResult(GameDataSet.RewardAdType type, string transactionId, GameDataSet.RewardAdResult result) => NotBuilt.Yet();

    /// <param name="message">What the player got.</param>
    public void NotifyAdObtainRewardResult(GameDataSet.RewardAdType type, string transactionId, GameDataSet.RewardAdResult result,
        string message) => NotBuilt.Yet();
}
