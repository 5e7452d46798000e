/*
 * Follows rewarded ads through three server messages: the state of the ads, the result of watching
 * one, and the result of claiming its reward. ListenToAds registers the handlers, which update the
 * ad data in GameDataSet first and then tell the purchase window, if it has a view. Ads on the map
 * go their own way and store just the time of the last showing.
 */
namespace yxMobile;

/// <summary>Ads that the player watches for a reward.</summary>
public sealed partial class RecvMessageMainGame
{
    private void ListenToAds(RecvMessage rm)
    {
        addProtocolFuncMap(rm, SV_REWARD_AD_WATCH_FINISH_RESULT, TakeWatched);
        addProtocolFuncMap(rm, SV_REWARD_AD_WATCH_REWARD_RESULT, TakeReward);
        addProtocolFuncMap(rm, SV_REWARD_AD_STATUS_NOTIFY, static (game, body) =>
        {
            var ads = new RewardAdDataMap();
            // If Parse fails, the former map, badge and tab stay as they are.
            if (ads.Parse(body))
            {
                game.setRewardAdDataMap(ads);
                game.setMainMenuShopBadge(ads.isShopBadge);
                game.m_purchaseWindow.View?.InitAdTab();
            }
        });
    }

    private static void TakeWatched(GameDataSet game, BinaryAdapter body)
    {
        var type = (GameDataSet.RewardAdType)body.readInt32();
        var result = (GameDataSet.RewardAdResult)body.readInt32();
        string transaction = body.readSz2();
        long lastShowTime = 0;
        // The time is an optional end of the message; 0 stands for none and is not stored.
        if (body.leftSize() >= 1)
        {
            body.skipInt8();
            lastShowTime = body.readInt64();
        }
        // Returns before the ad data and the purchase window are touched, whatever the result.
        if (GameDataSet.isOnMapAdType(type))
        {
            if (result is GameDataSet.RewardAdResult.OK or GameDataSet.RewardAdResult.REWARD_AVAILABLE && lastShowTime > 0)
            {
                game.setOnMapAdLastShowTime(lastShowTime);
            }
            return;
        }
        RewardAdDataSet? ads = game.m_rewardAdDataMap.GetRewardAdData(type);
        if (result == GameDataSet.RewardAdResult.REWARD_AVAILABLE)
        {
            ads?.updateAppStatusToRewardAvailable(transaction);
        }
        else if (result == GameDataSet.RewardAdResult.OK)
        {
            ads?.updateAppStatusToFinished(transaction);
        }
        // Reached with other results too: the ad's status then stays, but the window still learns
        // the result.
        game.m_purchaseWindow.View?.NotifyAdPlayResult(type, transaction, result);
    }

    private static void TakeReward(GameDataSet game, BinaryAdapter body)
    {
        BinaryAdapter.ChunkBlock head = body.chunkBlockStart();
        var type = (GameDataSet.RewardAdType)body.readInt32();
        var result = (GameDataSet.RewardAdResult)body.readInt32();
        string transaction = body.readSz2();
        head.end();
        if (result == GameDataSet.RewardAdResult.PROCESSING)
        {
            return;
        }
        string message = "";
        // The reward block is read for OK alone; with other results the window gets an empty
        // message.
        if (result == GameDataSet.RewardAdResult.OK)
        {
            game.m_rewardAdDataMap.GetRewardAdData(type)?.updateAppStatusToRewarded(transaction);
            BinaryAdapter.ChunkBlock reward = body.chunkBlockStart();
            message = body.readSz2();
            reward.end();
        }
        game.m_purchaseWindow.View?.NotifyAdObtainRewardResult(type, transaction, result, message);
    }
}
