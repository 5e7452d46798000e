/*
 * Drives InAppPurchaseManager from a purchase to its confirmation, with a fake shop on one side
 * and a local portal server on the other, whose answer each test chooses. A test starts the
 * portal, opens the manager, buys, and lets the shop hand over a paid purchase from another
 * thread. It then polls until the outcome shows in the texts told by the callbacks, in the
 * portal's list of requests or in the shop's list of confirmed products. The shop service, the
 * reachability and the server address are static, so they are set before the manager is opened.
 */
using Engine;
using Xunit;
using yxMobile;
using static yxMobile.InAppPurchaseManager;

namespace ClientTests;

/// <summary>What was paid for is confirmed to the shop when the portal has given it, and never before.</summary>
public sealed class StorePurchaseTests : IDisposable
{
    /// <summary>
    /// One granted purchase, with numbers written both as text and as plain numbers. The points
    /// expected for it are 250 + 7 = 257, and its lock time comes back in "bought a 600".
    /// </summary>
    private const string Grant = """{"result":"1","product_type_id":1,"purchase_lock_time":"600","buy_point":"250","no_charge_point":7}""";

    private readonly GameBench _bench = new();
    private readonly Shop _shop = new();
    /// <summary>
    /// Filled by the callbacks in the order of their calls. A failure without a product leaves its
    /// id empty, so that such an entry starts with a space.
    /// </summary>
    private readonly List<string> _told = [];

    public StorePurchaseTests()
    {
        (AppInfo.buildSetting, Device.FixedReachability) = (AppInfo.BUILD_TYPE.BUILD_CONNECT_DEV, Reachability.LocalNetwork);
        // Has to stand before InitInAppPurchase is called: without a service the manager answers
        // PurchasingUnavailable.
        PurchaseStore.Service = _shop;
    }

    private static InAppPurchaseManager Manager => Instance;

    public void Dispose()
    {
        PurchaseStore.Service = null;
        _bench.Dispose();
        Scene.Clear();
    }

    /// <summary>
    /// An empty list still counts as taken, with a lock time of 0. In the row with a second,
    /// refused entry the first one has already given its 257 points, yet the purchase as a whole
    /// fails and stays unconfirmed. Text that is cut off gives no points, though its first entry is
    /// complete.
    /// </summary>
    [Theory]
    [InlineData("""{"result":1,"list":[""" + Grant + "]}", 257, "bought a 600")]
    [InlineData("""{"result":1,"list":[]}""", 0, "bought a 0")]
    [InlineData("""{"result":1,"list":[""" + Grant + ""","x":1}""", 0, "a SignatureInvalid")] // cut off
    [InlineData("""{"result":1,"list":[""" + Grant + """,{"result":0}]}""", 257, "a SignatureInvalid")]
    [InlineData("""{"result":0,"list":[""" + Grant + "]}", 0, "a SignatureInvalid")]
    [InlineData("""{"result":1}""", 0, "a SignatureInvalid")]
    [InlineData("<html>", 0, "a SignatureInvalid")]
    [InlineData(null, 0, "a SignatureInvalid")] // the portal never answers
    public void Only_a_receipt_that_the_portal_takes_is_confirmed(string? answer, long points, string told)
    {
        using LoopServer portal = Portal(_ => answer is null ? null : (200, answer));
        Open();
        Buy("a");
        _shop.Pay("a");
        Road.Until(() =>
        {
            // Only the silent portal needs the clock moved, by 1 at each check, so that the
            // manager's wait runs out; with an answer it is moved by 0.
            _bench.Clock.Pass(answer is null && portal.All.Count > 0 ? 1 : 0); // the wait must not end before the portal has heard of it
            return _told.Count > 0;
        });
        Assert.Equal(told, Assert.Single(_told));
        Assert.Equal(points, _bench.Game.m_myStatus.m_miniKxPoint.total);
        Assert.Equal(told.StartsWith("bought", StringComparison.Ordinal) ? ["a"] : [], _shop.Confirmed);
        // Single also proves that a refused or unanswered receipt was not sent a second time
        // before the player was told.
        Assert.StartsWith("product_code=a&purchase_token=proof-a&", Assert.Single(portal.All).Body);
    }

    /// <summary>Both are shown to the portal at once. Neither may get the other's answer, nor end the purchase that the player waits for.</summary>
    [Fact]
    public void Purchases_of_an_earlier_day_are_ended_beside_a_new_one()
    {
        using LoopServer portal = Portal(asked => (200, asked.Body.Contains("product_code=b", StringComparison.Ordinal)
            ? """{"result":0}"""
            : """{"result":1,"list":[]}"""));
        Open();
        // The player waits for c, which is never paid here. The payments for a and b arrive
        // without a Buy; the portal takes a and refuses b.
        Buy("c");
        _shop.Pay("a");
        _shop.Pay("b");
        Road.Until(() => portal.All.Count == 2 && _shop.Confirmed.Count > 0);
        // A few more frames, so that a wrong confirmation of b or a wrong call to c's callbacks
        // would have time to show.
        Road.Frames(5);
        Assert.Equal(["a"], _shop.Confirmed);
        Assert.Empty(_told);
        // Products[2] is c. Its failure, code 4, still reaches the callbacks of Buy, which shows
        // that neither a nor b has used them up.
        _shop.Listener!.OnPurchaseFailed(_shop.Products[2], 4);
        Assert.Equal("c UserCancelled", Assert.Single(_told));
    }

    /// <summary>A second answer for an old purchase would confirm the next one of the same product, for which nobody has got points.</summary>
    [Fact]
    public void A_purchase_that_is_handed_over_again_is_shown_to_the_portal_again_only_when_it_was_refused()
    {
        // The requests add up to 3: the refused a, the a that is taken, and b. The confirmations
        // add up to 2: a once and b once.
        bool takes = false;
        using LoopServer portal = Portal(_ => (200, takes ? """{"result":1,"list":[]}""" : """{"result":0}"""));
        Open();
        Buy("a");
        _shop.Pay("a");
        Road.Until(() => _told.Count == 1);
        takes = true;
        // Handed over twice at nearly the same time, a may cause only one request and one
        // confirmation.
        Await(_shop.Pay("a"), _shop.Pay("a"));
        Road.Until(() => _shop.Confirmed.Count > 0);
        Await(_shop.Pay("a"));
        Road.Frames(1);
        // b serves as a marker: once it is confirmed, a needless request for the a before it would
        // have had its chance to be counted.
        Await(_shop.Pay("b"));
        Road.Until(() => _shop.Confirmed.Contains("b"));
        Assert.Equal((3, 2), (portal.All.Count, _shop.Confirmed.Count));
    }

    /// <summary>
    /// Polls instead of blocking, so that the test's own thread can go on while the shop's threads
    /// finish. A task that failed counts as completed too.
    /// </summary>
    private static void Await(params Task[] all) => Road.Until(() => Array.TrueForAll(all, static one => one.IsCompleted));

    [Fact]
    public void What_cannot_be_bought_says_why()
    {
        // The order matters, since each step meets the manager in another state: not opened,
        // without a service, opening, open, and open but offline. The list at the end names the
        // reasons in the same order.
        Buy("a");
        PurchaseStore.Service = null;
        Manager.InitInAppPurchase(["a"], static () => { }, reason => _told.Add($"{reason}"));
        PurchaseStore.Service = _shop;
        Manager.InitInAppPurchase(["a"], () => _told.Add("open"), reason => _told.Add($"{reason}"));
        // The shop has not answered the call before, so this one meets an opening that is still
        // under way and gets DuplicateError.
        Manager.InitInAppPurchase(["a"], static () => { }, reason => _told.Add($"{reason}"));
        _shop.Answer();
        Road.Until(() => _told.Contains("open"));
        Buy("nothing");
        _shop.Products[1].AvailableToPurchase = false;
        Buy("b");
        Device.FixedReachability = Reachability.None;
        Buy("a");
        Manager.InitInAppPurchase(["a"], static () => { }, reason => _told.Add($"{reason}"));
        Assert.Equal([" NotInitialization", "PurchasingUnavailable", "DuplicateError", "open", " UnknownProduct", " ProductUnavailable", "a NotReachable", "NotReachable"], _told);
        // Still offline, a purchase without callbacks is refused by the return value alone.
        Assert.False(Manager.BuyProduct("a", null, null, null));
    }

    /// <summary>
    /// Starts a server that replies with what the function returns, or not at all on null. The
    /// address must be set before loadAccessUrl, which then builds the addresses from it. The
    /// caller owns the server and disposes of it.
    /// </summary>
    internal static LoopServer Portal(Func<LoopServer.Asked, (int, string)?> answer)
    {
        var portal = new LoopServer(answer);
        ORV_url.LocalServer = new Uri(portal.Url).Authority;
        ORV_url.loadAccessUrl(ORV_url.getCurrentAccessType(), true);
        return portal;
    }

    private void Open()
    {
        bool isOpen = false;
        // Must come before Answer, which needs the listener that is handed over here. A failure is
        // ignored and would leave isOpen false.
        Manager.InitInAppPurchase(["a", "b", "c"], () => isOpen = true, static _ => { });
        _shop.Answer();
        Road.Until(() => isOpen);
    }

    private void Buy(string product) => Manager.BuyProduct(product, (bought, lockTime) => _told.Add($"bought {bought.Id} {lockTime}"),
        (failed, reason) => _told.Add($"{failed?.Id} {reason}"), deferred => _told.Add($"deferred {deferred.Id}"));

    /// <summary>It answers on threads of its own.</summary>
    private sealed class Shop : IPurchaseService, IPurchaseController, IPurchaseExtensions
    {
        public IPurchaseListener? Listener { get; private set; }
        public List<string> Confirmed { get; } = [];
        /// <summary>
        /// The order is fixed: index 0 is a, 1 is b and 2 is c. Tests reach for products by index.
        /// </summary>
        public IReadOnlyList<Product> Products { get; } = [.. "abc".Select(static id => new Product($"{id}") { AvailableToPurchase = true })];

        public void Initialize(IReadOnlyList<string> productIds, IPurchaseListener listener) => Listener = listener;

        public void Answer() => Task.Run(() => Listener!.OnInitialized(this, this));

        /// <summary>
        /// Hands over a paid purchase whether or not Buy was called, with a token made from the id,
        /// such as "proof-a". The task ends when ProcessPurchase returns, which can be before the
        /// portal has answered.
        /// </summary>
        public Task Pay(string product) => Task.Run(() =>
            Listener!.ProcessPurchase(new(Products.First(known => known.Id == product), "proof-" + product)));

        /// <summary>
        /// Does nothing, so that a purchase stays open until the test calls Pay or reports a
        /// failure.
        /// </summary>
        public void InitiatePurchase(string productId)
        {
        }

        public void ConfirmPendingPurchase(Product product) => Confirmed.Add(product.Id);

        public void SetDeferredPurchaseListener(Action<Product> deferred)
        {
        }
    }
}
