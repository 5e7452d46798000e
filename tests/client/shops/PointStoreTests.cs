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

    void IDisposable.Dispose()
    {
        PurchaseStore.Service = null;
        Game.m_purchaseWindow.closeLayer();
        Scene.Clear();
        Dispose();
    }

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
            Pack(to, "locked", type: 1, points: 1, "x_y_pack9", wait: (1L << 32) + 5);
            to.Close(list);
        });
        Assert.Equal(["1,200 mKX thumbnail_1_pack3 120", "1 mKX thumbnail_1_pack0 -", " mK thumbnail_2_pack0 120"], Packs.Select(Describe));

        Packs[0].OnClickButton(); // the shop says that the player broke it off
        Assert.Equal(util.Util.getGameMessage(3735), Text("Message01"));
        Game.m_purchaseWindow.updatePurchase("kx", 600);
        Assert.All(Packs, static pack => Assert.EndsWith("-", Describe(pack)));
        Packs[0].OnClickButton();
        Assert.Equal(util.Util.getGameMessage(3742), Text("Message01"));
        Game.m_purchaseWindow.updatePurchase("kx", 0);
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
        Game.m_rewardAdDataMap = new();
        Game.m_rewardAdDataMap.AddRewardAdData(RewardAdType.MKX, ads);
        Game.m_purchaseWindow.View!.InitAdTab();
        AdRewardItem row = Assert.Single(Below<AdRewardItem>());
        Assert.Equal(marks, string.Concat(row.Node.FindBelow("Icons")!.Children.Select(static icon => icon.FindBelow("Next")!.Parent!.Active ? '1' : '0')));
        Assert.Equal(count, row.Node.FindBelow("Left")!.Get<Label>()!.Text + row.Node.FindBelow("Max")!.Get<Label>()!.Text);
        Assert.Equal((plays + 1, plays >= 0), (row.CurrentPlayItemIcon?.RewardData!.m_count ?? 0, row.Node.FindBelow("Play")!.Get<Button>()!.IsEnabled));
    }

    private static List<T> Below<T>() where T : class
    {
        List<T> all = [];
        UiRoot.Current!.Node.CollectBelow(all, inactiveToo: true);
        return all;
    }

    private static Button Button(string name) => UiRoot.Current!.Node.FindBelow(name)!.Get<Button>()!;

    private static string Text(string name) => UiRoot.Current!.Node.FindBelow(name)!.Get<Label>()!.Text;

    private static string Describe(PurchaseItem pack)
    {
        Node texts = pack.Node.Child("Texts")!, title = texts.Child("Title")!, price = texts.Child("Price")!;
        return $"{title.Child("Value")!.Get<Label>()!.Text} {title.Child("Unit")!.Get<Label>()!.Text} {pack.Node.Child("Thumbnail")!.Get<Sprite>()!.SpriteName} "
            + (price.Active ? price.Child("Value")!.Get<Label>()!.Text : "-");
    }

    private static void Pack(ByteWriter to, string id, int type, long points, string picture, long wait)
    {
        int pack = to.Open();
        to.Sz("").Sz(id).U8(type).Sz("").I32(120).Sz(picture).I64(points).I64(0).I32(0).Sz("").Sz("").I64(wait).Close(pack);
    }

    /// <summary>Whoever buys there breaks it off.</summary>
    private sealed class Shop : IPurchaseService, IPurchaseController, IPurchaseExtensions
    {
        private IPurchaseListener? _listener;

        public IReadOnlyList<Product> Products { get; private set; } = [];

        public void Initialize(IReadOnlyList<string> productIds, IPurchaseListener listener)
        {
            Products = [.. productIds.Select(static id => new Product(id) { AvailableToPurchase = true })];
            (_listener = listener).OnInitialized(this, this);
        }

        public void InitiatePurchase(string productId) => _listener!.OnPurchaseFailed(Products.First(product => product.Id == productId), 4);

        public void ConfirmPendingPurchase(Product product)
        {
        }

        public void SetDeferredPurchaseListener(Action<Product> deferred)
        {
        }
    }
}
