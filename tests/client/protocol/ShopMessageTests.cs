/*
 * Plays the server's messages about box draws, item pools and reward ads to the receiver and
 * checks the lists and states kept in the game data. Bodies are built from parts with Part, whose
 * length lets a reader skip fields it doesn't know and notice the ones that are missing. Several
 * tests send messages in sequence, because the result depends on what came before: details
 * complete a listed box, older answers about a pool are dropped, and a reward counts only after
 * the ad was watched.
 */
using Wire;
using Xunit;
using yxMobile;
using static Wire.ProtocolIds;

namespace ClientTests;

/// <summary>Messages of draws, pools of items and ads that give a reward.</summary>
public sealed class ShopMessageTests : ProtocolBench
{
    public ShopMessageTests()
    {
        Receiver.registerRecvMessage();
        Game.setGameMode(GameDataSet.GAMEMODE.MAIN, "test");
    }

    [Fact]
    public void A_box_is_listed_first_and_then_told_in_full()
    {
        // The text at the end of the part is surplus and must be skipped without harm to the rest.
        Take(SV_BOXGACHA_LIST_NOTIFY,
            to => Part(to.I32(1).U8(1),
            box => box.Sz("b1").Sz("Summer").U8(1).I64(10).I64(20).I64(30).Sz("t").I32(4).U8(2).Text8("from a newer server")));
        Gacha2Info listed = Assert.Single(Game.m_gachaInfoList);
        Assert.Equal(("b1", "Summer", true, 30, "t", 4, 2, false),
            (listed.gachaId, listed.gachaName, listed.leftGachaFlag, listed.receiveExpireDate, listed.transactionId, listed.leftPrizeNum,
            listed.priceType, listed.isLoadedDetail));

        // After the three dates comes the number of prices, 2, and then pairs of kind and amount:
        // 1 costs 100 and 10 costs 900.
        Take(SV_BOXGACHA_DETAIL_NOTIFY,
            to => to.I32(1).Sz("b1").Sz("Summer").Sz("note").U8(1).Sz("").U8(0).I32(90).I32(3).I32(10).Sz("").I64(10).I64(20).I64(30)
            .U8(2).U8(1).I32(100).U8(10).I32(900).U8(1).U8(0));
        // The id "b1" is already listed, so the details go into that entry and the list still
        // holds one.
        Gacha2Info full = Assert.Single(Game.m_gachaInfoList);
        Assert.Equal((true, 90, 900, 1, true), (full.isLoadedDetail, full.leftGachaNum, full.priceList[10], full.priceType, full.isNotExchange));
    }

    [Fact]
    public void A_draw_gives_items_and_takes_points()
    {
        Take(SV_BOXGACHA_PLAY_NOTIFY, to =>
        {
            Part(to.I32(1).Sz("b1").Sz("t").U8(2), item => item.I32(5).U8(3).Sz("Crown"));
            // Only this item has the closing byte. The first part ends before it, so its flag
            // reads as false.
            Part(to, item => item.I32(6).U8(1).Sz("Hat").U8(1));
            to.I64(7).I64(8);
        });
        Assert.Equal([("Crown", false, Gacha2RareId.SuperRare), ("Hat", true, Gacha2RareId.Normal)],
            Game.m_gacha2Result!.m_itemList.Select(item => (item.name, item.isNoUseSexBit, item.rareIdAfter)));
        // The two amounts at the end of the message, 7 and 8, are added up.
        Assert.Equal(15, Game.m_myStatus.m_miniKxPoint.total);
    }

    [Fact]
    public void The_banner_goes_when_there_is_no_box()
    {
        Take(SV_BOXGACHA_BANNER_NOTIFY, to => Part(to.I32(1).U8(1), box => box.Sz("b1").Sz("Summer").U8(1).I64(10).I64(20).I64(30)));
        Assert.Equal("Summer", Game.m_menuGachaBannerInfo?.gachaName);
        // A result of -1 says that there is no box, which clears the banner set by the message
        // before.
        Take(SV_BOXGACHA_BANNER_RESULT, to => to.I32(-1));
        Assert.Null(Game.m_menuGachaBannerInfo);
    }

    [Fact]
    public void Pools_that_cost_unknown_money_are_left_out()
    {
        Take(SV_ITEM_POOL_INFO_LIST_NOTIFY, to =>
        {
            Part(to, head => head.I64(1000)).I32(2);
            Part(to, pool => pool.Sz("a").Sz("Ores").Sz("").Sz("mkorb_paid").I64(5).U8(1).I32(0));
            // The currency "shells" is unknown, so this pool is dropped although the head of the
            // list announced two.
            Part(to, pool => pool.Sz("b").Sz("Shells").Sz("").Sz("shells").I64(5));
        });
        ItemPoolGroup pool = Assert.Single(Game.m_itemPoolInfoListData!.m_groupInfoList);
        Assert.Equal(("Ores", UIUtility.CurrencyType.MKORB_PAID, true), (pool.m_name, pool.m_currenyType, pool.m_purchaseFlag));
    }

    [Fact]
    public void The_newest_answer_about_a_pool_counts()
    {
        TakePool(time: 1000, "all", stock: 7);
        // 900 is older than the 1000 already held, so the stock of 8 is ignored.
        TakePool(time: 900, "all", stock: 8);
        Assert.Equal(7, Stock());
        // Two stocks are announced but only one is written. The whole answer is dropped, and not
        // even the stock that could be read is taken.
        TakePool(time: 1050, "all", stock: 9, toldStocks: 2); // cut short
        Assert.Equal(7, Stock());
        // An answer with the item list only says nothing of stocks, so the 7 stays. The next one
        // is of type "all" and has none, which does remove it.
        TakePool(time: 1100, ItemPoolInfoDetailData.ItemListOnly, stock: null);
        Assert.Equal(7, Stock());
        TakePool(time: 1200, "all", stock: null);
        Assert.Null(Stock());
        TakePool(time: int.MaxValue, "all", stock: 0); // the clock is ahead, and then set right
        // 1300 is far below the time held now and is still accepted, unlike the small step back
        // from 1000 to 900. Otherwise one wrong clock would block all later answers.
        TakePool(time: 1300, "all", stock: 10);
        Assert.Equal(10, Stock());
        TakePool(time: 1400, ItemPoolInfoDetailData.ItemListOnly, stock: null);
        Assert.Equal(10, Stock());

        // Null stands both for missing stock data and for data without the entry 50, the id that
        // TakePool writes.
        long? Stock() => Game.getItemPoolInfoDetailData("a")!.m_stockData?.GetStockData(50)?.m_stock;
    }

    [Fact]
    public void An_ad_is_watched_and_then_rewarded()
    {
        Take(SV_REWARD_AD_STATUS_NOTIFY, to => Part(to, body =>
        {
            body.I32(RewardAdDataMap.FLAG_SHOP_BADGE).I32(1).I32(0).I32((int)GameDataSet.RewardAdType.MKX).I32(0).I32(0).I32(3).I32(1).U8(1);
            Part(body, ad => ad.I32(1).I32((int)GameDataSet.RewardAdAppStatus.ENABLED).Sz("unit").Sz("t").Sz("Gold").I64(50));
        }));
        RewardAdDataSet ads = Game.m_rewardAdDataMap.GetRewardAdData(GameDataSet.RewardAdType.MKX)!;
        Assert.Equal((true, 3, 50), (Game.isMainMenuShopBadge, ads.m_listMax, ads.m_rewardDataList[0].m_money));

        // This OK comes before the ad was watched, so it must not count as a reward. The same
        // answer counts at the end, after the finish message.
        Answer(SV_REWARD_AD_WATCH_REWARD_RESULT, GameDataSet.RewardAdResult.OK);
        Assert.Equal(0, ads.m_rewardedCount);
        Take(SV_REWARD_AD_WATCH_FINISH_RESULT, to => to.I32((int)GameDataSet.RewardAdType.MKX).I32((int)GameDataSet.RewardAdResult.REWARD_AVAILABLE).Sz("t"));
        // PROCESSING is no decision yet: the ad stays at REWARD_AVAILABLE and can still be
        // rewarded by a later OK.
        Answer(SV_REWARD_AD_WATCH_REWARD_RESULT, GameDataSet.RewardAdResult.PROCESSING);
        Assert.Equal((1, GameDataSet.RewardAdAppStatus.REWARD_AVAILABLE), (ads.m_watchCount, ads.m_rewardDataList[0].m_appStatus));
        Answer(SV_REWARD_AD_WATCH_REWARD_RESULT, GameDataSet.RewardAdResult.OK);
        Assert.Equal((1, GameDataSet.RewardAdAppStatus.REWARDED), (ads.m_rewardedCount, ads.m_rewardDataList[0].m_appStatus));

        void Answer(int id, GameDataSet.RewardAdResult result) =>
            Take(id, to => Part(Part(to, body => body.I32((int)GameDataSet.RewardAdType.MKX).I32((int)result).Sz("t")), body => body.Sz("50 gold")));
    }

    [Theory]
    [InlineData(GameDataSet.RewardAdResult.OK, 400)]
    [InlineData(GameDataSet.RewardAdResult.ERR_OVER_LIMIT, 0)]
    public void An_ad_on_the_map_rests_after_it_was_watched(GameDataSet.RewardAdResult result, long rests)
    {
        // The time of 400 is in the message in both cases, but only an OK stores it.
        Take(SV_REWARD_AD_WATCH_FINISH_RESULT, to => to.I32((int)GameDataSet.RewardAdType.ONMAP).I32((int)result).Sz("t").U8(0).I64(400));
        Assert.Equal(rests, Game.onMapAdLastShowTime);
    }

    /// <summary>
    /// Writes one part: the mark that Open returns has to go to Close after the body is written.
    /// The writer is returned so that parts can be nested and chained.
    /// </summary>
    private static ByteWriter Part(ByteWriter to, Action<ByteWriter> body)
    {
        int opened = to.Open();
        body(to);
        return to.Close(opened);
    }

    private void TakePool(long time, string getType, long? stock, int toldStocks = 1) => Take(SV_ITEM_POOL_INFO_DETAIL_NOTIFY, to =>
    {
        Part(to, head => head.I64(time).Sz("a").Sz("Ores").Sz("").Sz("mkorb").I64(5).Sz(getType));
        Part(to, items => items.I32(0));
        Part(to, stocks =>
        {
            // A null stock writes a count of 0 and no entry. With toldStocks at 2 the count
            // exceeds the single entry, which makes the message look cut short.
            stocks.I32(stock is null ? 0 : toldStocks);
            _ = stock is { } left ? Part(stocks, entry => entry.I32(50).I64(left).I32(0).I64(0)) : stocks;
        });
    });
}
