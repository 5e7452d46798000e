/*
 * Runs the point store from the server's messages to what stands on the screen. The constructor
 * opens the purchase window over a shop that answers within the call; a test then passes in a list
 * or an ad answer through Take, or fills in the ads itself, and reads packs, labels and buttons
 * back from the node tree. Pack and TakePack write the lists, and Describe turns a shown pack into
 * one short text. The purchase service is static, so it is taken away again after each test.
 */
using Engine;
using Widgets;
using Wire;
using Xunit;
using yxMobile;
using static Wire.ProtocolIds;
using static yxMobile.GameDataSet;

namespace ClientTests;

/// <summary>The point store with what a server may send, and a shop that knows every pack.</summary>
public sealed class PointStoreTests : ProtocolBench, IDisposable
{
    /// <summary>
    /// The shop and the network state are set before openLayer, and the assertion ends a test here
    /// if the window does not open.
    /// </summary>
    public PointStoreTests()
    {
        Receiver.registerRecvMessage();
        Game.setGameMode(GAMEMODE.MAIN, "test");
        UiRoot.Open();
        PurchaseStore.Service = new Shop();
        Device.FixedReachability = Reachability.LocalNetwork;
        Game.m_sellsForMoney = true;
        Assert.True(Game.m_purchaseWindow.openLayer(0));
    }

    private static PurchaseItem[] Packs => [.. Below<PurchaseItem>()];

    /// <summary>
    /// The closing call goes to the inherited Dispose and not back here, because an explicit
    /// implementation cannot be reached by its simple name.
    /// </summary>
    void IDisposable.Dispose()
    {
        PurchaseStore.Service = null;
        Game.m_purchaseWindow.closeLayer();
        Scene.Clear();
        Dispose();
    }

    /// <summary>
    /// The first three codes are 1000 minus the result, so -100 gives 1100; a result of 1 without
    /// packs has 1500 instead.
    /// </summary>
    [Theory]
    [InlineData(-100, 2610, "(1100)")]
    [InlineData(-3, 3741, "(1003)")]
    [InlineData(0, 3727, "(1000)")]
    [InlineData(1, 3727, "(1500)")] // nothing is sold
    public void Without_a_list_the_store_says_why_and_closes(int result, int message, string code)
    {
        Take(SV_BILLING_SHOP_ITEM_LIST_NOTIFY, to => to.I32(result).I32(1).U8(0x80));
        Assert.EndsWith($"{util.Util.getGameMessage(message)}\n{code}", Text("Message01"));
        Button("ResultClose").OnClick.Run();
        Road.Frames(2);
        Assert.False(Game.m_purchaseWindow.isOpenLayer());
    }

    [Fact]
    public void Packs_of_every_kind_and_a_lock_for_all()
    {
        Take(SV_BILLING_SHOP_ITEM_LIST_NOTIFY, static to =>
        {
            to.I32(1);
            int list = to.Open();
            to.U8(4);
            Pack(to, "kx", type: 1, points: 1200, "thumbnail_1_pack3", wait: 0);
            Pack(to, "korb", type: 2, points: 1L << 40, "a_b", wait: 0);
            Pack(to, "other", type: 3, points: 1, "", wait: 0);
            // Cut to 32 bits this wait would be only 5.
            Pack(to, "locked", type: 1, points: 1, "x_y_pack9", wait: (1L << 32) + 5);
            to.Close(list);
        });
        // Type 3 is left out, type 2 comes last though it was sent second, and the pictures a_b
        // and x_y_pack9 end as pack0 of their type. The locked pack has no price.
        Assert.Equal(["1,200 mKX thumbnail_1_pack3 120", "1 mKX thumbnail_1_pack0 -", " mK thumbnail_2_pack0 120"], Packs.Select(Describe));

        Packs[0].OnClickButton(); // the shop says that the player broke it off
        Assert.Equal(util.Texts.POINTS_CANCELLED, Text("Message01"));
        Game.m_purchaseWindow.updatePurchase("kx", 600);
        // A wait told for kx alone takes the price from all three packs.
        Assert.All(Packs, static pack => Assert.EndsWith("-", Describe(pack)));
        Packs[0].OnClickButton();
        Assert.Equal(util.Texts.POINTS_TOO_SOON, Text("Message01"));
        // The shorter wait replaces the 600 seconds, so the price is back after 2.1 seconds of
        // frames.
        Game.m_purchaseWindow.updatePurchase("kx", 2);
        FrameLoop.Run(2.1);
        Assert.EndsWith("120", Describe(Packs[0]));
        Assert.Single(Below<PurchaseTabWindow>()).ChangeTab(PurchaseTabWindow.TAB_INDEX_KORB);
        Road.Frames(2);
        Assert.EndsWith("120", Describe(Packs[2])); // the time has passed there too
    }

    /// <summary>The portal's answer comes when the window of the purchase is closed and another one is open.</summary>
    [Fact]
    public void A_purchase_ends_in_the_window_that_is_open()
    {
        // Holds the portal's answer back until the second window is open and has its list.
        using var answers = new ManualResetEventSlim();
        AppInfo.buildSetting = AppInfo.BUILD_TYPE.BUILD_CONNECT_DEV;
        using LoopServer portal = StorePurchaseTests.Portal(_ =>
        {
            answers.Wait();
            return (200, """{"result":1,"list":[{"result":1,"product_type_id":1,"purchase_lock_time":0,"buy_point":1200,"no_charge_point":0}]}""");
        });
        TakePack(Shop.Paid);
        Packs[0].OnClickButton();
        // The first window may close only after the request has reached the portal, or nothing
        // would be under way.
        Road.Until(() => portal.All.Count > 0);
        Game.m_purchaseWindow.closeLayer();
        Road.Frames(2);
        Game.m_purchaseWindow.openLayer(0);
        TakePack(Shop.Paid);
        // No price yet, as the purchase still runs; the answer's buy_point of 1200 then becomes
        // the total, and the price is back.
        Assert.EndsWith("-", Describe(Packs[0]));
        answers.Set();
        Road.Until(() => Game.m_myStatus.m_miniKxPoint.total == 1200);
        Assert.EndsWith("120", Describe(Packs[0]));
    }

    /// <summary>The last one that can be watched is played. One that was watched waits for its reward.</summary>
    [Theory]
    [InlineData(new[] { RewardAdAppStatus.REWARDED, RewardAdAppStatus.ENABLED, RewardAdAppStatus.DISABLED }, 1, "010", "2/3", 1)]
    [InlineData(new[] { RewardAdAppStatus.ENABLED, RewardAdAppStatus.BUFF_ALREADY }, 0, "11", "2/2", 1)]
    [InlineData(new[] { RewardAdAppStatus.FINISHED, RewardAdAppStatus.REWARD_AVAILABLE }, 0, "00", "2/2", -1)]
    public void A_row_of_ads_shows_what_can_be_watched(RewardAdAppStatus[] states, int rewarded, string marks, string count, int plays)
    {
        var ads = new RewardAdDataSet { m_rewardedCount = rewarded };
        ads.m_rewardDataList.AddRange(states.Select(static (state, i) => new RewardAdDataSet.RewardData { m_appStatus = state, m_count = i + 1 }));
        Game.setRewardAdDataMap(new());
        Game.m_rewardAdDataMap.AddRewardAdData(RewardAdType.MKX, ads);
        Game.m_purchaseWindow.View!.InitAdTab();
        AdRewardItem row = Assert.Single(Below<AdRewardItem>());
        Assert.Equal(marks, string.Concat(row.Node.FindBelow("Icons")!.Children.Select(static icon => icon.FindBelow("Next")!.Parent!.Active ? '1' : '0')));
        Assert.Equal(count, row.Node.FindBelow("Left")!.Get<Label>()!.Text + row.Node.FindBelow("Max")!.Get<Label>()!.Text);
        // m_count starts at 1, so plays + 1 is the count of the icon expected to play, and -1
        // becomes the 0 used when there is none.
        Assert.Equal((plays + 1, plays >= 0), (row.CurrentPlayItemIcon?.RewardData!.m_count ?? 0, row.Node.FindBelow("Play")!.Get<Button>()!.IsEnabled));
    }

    [Fact]
    public void A_late_answer_fetches_the_reward_of_its_own_film()
    {
        var ads = new RewardAdDataSet();
        ads.m_rewardDataList.Add(new() { m_appStatus = RewardAdAppStatus.ENABLED, m_adTransactionId = "b" });
        Game.setRewardAdDataMap(new());
        Game.m_rewardAdDataMap.AddRewardAdData(RewardAdType.MKX, ads);
        Game.m_purchaseWindow.View!.InitAdTab();
        Assert.Single(Below<AdRewardItem>()).OnClickPlay();
        Take(SV_REWARD_AD_WATCH_FINISH_RESULT, static to => to.I32((int)RewardAdType.MKORB).I32((int)RewardAdResult.REWARD_AVAILABLE).Sz("a"));
        // The film just started is b, but the request must name the a of the answer, written as
        // length 1 and byte 61.
        Assert.Equal((CL_REWARD_AD_WATCH_REWARD_REQUEST, "00000002" + "0000000161"), (Line.LastId, Line.Last));
    }

    private static List<T> Below<T>() where T : class
    {
        List<T> all = [];
        UiRoot.Current!.Node.CollectBelow(all, inactiveToo: true);
        return all;
    }

    private static Button Button(string name) => UiRoot.Current!.Node.FindBelow(name)!.Get<Button>()!;

    private static string Text(string name) => UiRoot.Current!.Node.FindBelow(name)!.Get<Label>()!.Text;

    /// <summary>
    /// The price node is switched off while a pack is locked, which shows here as a dash.
    /// </summary>
    private static string Describe(PurchaseItem pack)
    {
        Node texts = pack.Node.Child("Texts")!, title = texts.Child("Title")!, price = texts.Child("Price")!;
        return $"{title.Child("Value")!.Get<Label>()!.Text} {title.Child("Unit")!.Get<Label>()!.Text} {pack.Node.Child("Thumbnail")!.Get<Sprite>()!.SpriteName} "
            + (price.Active ? price.Child("Value")!.Get<Label>()!.Text : "-");
    }

    private void TakePack(string id) => Take(SV_BILLING_SHOP_ITEM_LIST_NOTIFY, to =>
    {
        int list = to.I32(1).Open();
        Pack(to.U8(1), id, type: 1, points: 1200, "", wait: 0);
        to.Close(list);
    });

    /// <summary>
    /// Writes the fields in a fixed order without names, so one moved field shifts all behind it.
    /// The 120 in the expected texts is the price set here.
    /// </summary>
    private static void Pack(ByteWriter to, string id, int type, long points, string picture, long wait)
    {
        int pack = to.Open();
        to.Sz("").Sz(id).U8(type).Sz("").I32(120).Sz(picture).I64(points).I64(0).I32(0).Sz("").Sz("").I64(wait).Close(pack);
    }

    /// <summary>Whoever buys there breaks it off, but for one product.</summary>
    private sealed class Shop : IPurchaseService, IPurchaseController, IPurchaseExtensions
    {
        public const string Paid = "paid";

        private IPurchaseListener? _listener;
        /// <summary>
        /// Set by a purchase of the paid product, so that a second window's Initialize lists its
        /// products with a receipt, as after an unfinished purchase.
        /// </summary>
        private bool _isPending;

        public IReadOnlyList<Product> Products { get; private set; } = [];

        public void Initialize(IReadOnlyList<string> productIds, IPurchaseListener listener)
        {
            Products = [.. productIds.Select(id => new Product(id) { AvailableToPurchase = true, HasReceipt = _isPending })];
            (_listener = listener).OnInitialized(this, this);
        }

        /// <summary>
        /// Calls the listener before it returns: the paid product is delivered with a proof,
        /// another one fails. Initialize must have run, since it sets the listener and the
        /// products.
        /// </summary>
        public void InitiatePurchase(string productId)
        {
            Product sold = Products.First(product => product.Id == productId);
            _isPending = productId == Paid;
            if (_isPending)
            {
                _listener!.ProcessPurchase(new(sold, "proof"));
            }
            else
            {
                _listener!.OnPurchaseFailed(sold, 4);
            }
        }

        public void ConfirmPendingPurchase(Product product)
        {
        }

        public void SetDeferredPurchaseListener(Action<Product> deferred)
        {
        }
    }
}
