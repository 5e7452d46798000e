/*
 * Checks what the ad managers tell a receiver about an ad, and in which order, against a network
 * that answers when a test says so. The constructor puts the fake Network into the static
 * AdNetwork.Service; a manager calls Load on it, which stores the callback, and the test hands
 * over an ad or an error with Answer. Raise then fires the events of that ad, the manager turns
 * them into calls on Receiver, and Told joins these into one string. Comparing the whole string
 * catches missing, doubled and late calls alike.
 */
using Engine;
using MirelAds;
using Xunit;
using yxMobile;

namespace ClientTests;

public sealed class AdManagerTests : IDisposable
{
    private readonly Network _network = new();

    /// <summary>
    /// The service is static and one test leaves it null. xUnit builds a new instance for each
    /// case, so each one starts with its own network here.
    /// </summary>
    public AdManagerTests() => AdNetwork.Service = _network;

    public void Dispose()
    {
        Scenes.SharedState.Reset();
        Scene.Clear();
    }

    /// <summary>
    /// The id is the unit and the creative id, "u_c". The network's reward of gold 5 is told as
    /// EAT_BUFF 1, and after a failure neither the reward nor the close gets through. "Diaplay" is
    /// the name of the FailedType value as it is printed, so the text has to match it.
    /// </summary>
    [Theory]
    [InlineData("open paid count click reward close", "start u_c, opened, paid, clicked, rewarded EAT_BUFF 1, closed, gone, over u_c")]
    [InlineData("fail reward close", "start u_c, failed Diaplay ad failed to display/dark, gone, over u_c")]
    [InlineData("empty", "failed Load ad failed to load/none, gone, over ")]
    public void Mediation_tells_a_rewarded_ad_to_its_end_and_nothing_after(string what, string told)
    {
        var ads = new MediationAdsManager();
        var receiver = new Receiver();
        ads.ShowRewardedAd(receiver); // not ready yet
        ads.Initialize();
        ads.ShowRewardedAd(receiver);
        Play(what);
        Assert.Equal(told, receiver.Told);
        // The placement joins the reward type and the 3 that Receiver passes to its base. Ad.Show
        // is what writes it, so it stays "" when no ad came.
        Assert.Equal(what == "empty" ? "" : "EAT_BUFF_3", _network.Placement);
    }

    /// <summary>
    /// Here the id is the response id "r", and the network's own gold 5 is passed on. A close
    /// without a reward brings neither "gone" nor "over", as the reward may still follow it, which
    /// the second case shows. After a failed load "over" has an empty id, because no ad ever
    /// started.
    /// </summary>
    [Theory]
    [InlineData("open paid count close", "start r, opened, paid, counted, closed")]
    [InlineData("open close reward", "start r, opened, closed, rewarded gold 5, over r, gone")]
    [InlineData("fail", "start r, failed Diaplay dark/dark, gone")]
    [InlineData("empty", "failed Load none/none, gone, over ")]
    [InlineData("nothing", "failed Load ad=null/ad=null, gone, over ")]
    public void A_single_network_leaves_the_end_of_a_broken_off_ad_open(string what, string told)
    {
        var ads = new MobileAdsManager();
        var receiver = new Receiver();
        ads.Initialize();
        ads.ShowRewardedAd("u", receiver);
        Play(what);
        // Two frames pass before the list is read, so that a call put off to a later frame is in
        // it too.
        FrameLoop.Run(0.03);
        FrameLoop.Run(0.03);
        Assert.Equal(told, receiver.Told);
    }

    /// <summary>
    /// A load that succeeds tells its receiver nothing, so loads stays empty. The unit "v" is not
    /// the loaded "u", the second show adds no second start, and "paid" after the close is dropped.
    /// </summary>
    [Fact]
    public void An_interstitial_is_shown_only_for_the_unit_that_was_loaded_and_only_once()
    {
        var ads = new MediationAdsManager();
        Receiver loads = new(), other = new("v"), shows = new();
        ads.Initialize();
        ads.LoadInterstitialAd("u", loads);
        Assert.True(ads.isInterstitialAdLoading);
        _network.Answer(new Ad(_network), null);
        Assert.False(ads.isInterstitialAdLoading);
        ads.ShowInterstitialAd(other);
        ads.ShowInterstitialAd(shows);
        _network.Last!.Raise("open");
        ads.ShowInterstitialAd(shows);
        _network.Last.Raise("close");
        _network.Last.Raise("paid");
        Assert.Equal(("", "", "start u_c, opened, closed, gone, over u_c"), (loads.Told, other.Told, shows.Told));
    }

    [Fact]
    public void A_load_ends_even_when_the_network_never_answers()
    {
        var ads = new MobileAdsManager();
        var receiver = new Receiver();
        ads.Initialize();
        ads.LoadInterstitialAd("u", receiver, loadedAction: null);
        FrameLoop.Run(0.03);
        // This step alone is longer than AdNetwork.Patience, so the load is given up without an
        // answer.
        FrameLoop.Run(AdNetwork.Patience + 1);
        FrameLoop.Run(0.03);
        Assert.False(ads.isInterstitialAdLoading);
        _network.Answer(new Ad(_network), null);
        // No test step showed the late ad, so CanShowAd is false because the manager destroyed it.
        // The receiver hears nothing more of it.
        Assert.Equal(("failed Load no answer/no answer, gone, over ", false), (receiver.Told, _network.Last!.CanShowAd()));

        // Without a service the load fails inside the call itself: no frame runs before the check.
        AdNetwork.Service = null;
        ads.LoadInterstitialAd("u", receiver = new(), loadedAction: null);
        Assert.StartsWith("failed Load not available", receiver.Told);
    }

    /// <summary>
    /// Below 33 the answer is true whatever the source says, be it a limited id at 32 or an
    /// exception at -1. From 33 on it takes an id that is neither empty nor limited, and a source
    /// that throws counts as no consent.
    /// </summary>
    [Theory]
    [InlineData(-1, null, false, true)]
    [InlineData(32, "id", true, true)]
    [InlineData(33, "id", false, true)]
    [InlineData(33, "id", true, false)]
    [InlineData(33, "", false, false)]
    [InlineData(33, null, false, false)]
    public void From_one_version_on_the_owner_of_a_phone_decides_what_ads_may_know(int android, string? id, bool isLimited, bool consents)
    {
        AdvertisingId.Source = () => new(id ?? throw new InvalidOperationException("there is no such service"), isLimited);
        Assert.Equal(consents, MediationAdsManager.HasUserConsent(android));
    }

    /// <summary>
    /// Needs a manager that has already called Load, since Answer uses the stored callback. "empty"
    /// gives an error without an ad, "nothing" gives neither; other texts are split into steps for
    /// one new ad.
    /// </summary>
    private void Play(string what)
    {
        if (what is "empty" or "nothing")
        {
            _network.Answer(null, what == "empty" ? new("none") : null);
            return;
        }
        _network.Answer(new Ad(_network), null);
        foreach (string step in what.Split(' '))
        {
            _network.Last!.Raise(step);
        }
    }

    private sealed class Receiver(string unit = "u") : RewardedAdDelegate(unit, 3, GameDataSet.RewardAdType.EAT_BUFF, "t")
    {
        private readonly List<string> _told = [];

        public string Told => string.Join(", ", _told);

        public override void OnStartAd(string id, GameDataSet.RewardAdType type, string transaction) => _told.Add($"start {id}");

        public override void OnOpend(string id, GameDataSet.RewardAdType type, string transaction) => _told.Add("opened");

        public override void OnAdPaid(string id, GameDataSet.RewardAdType type, string transaction) => _told.Add("paid");

        public override void OnAdImpressionRecorded(string id, GameDataSet.RewardAdType type, string transaction) => _told.Add("counted");

        public override void OnAdClicked(string id, GameDataSet.RewardAdType type, string transaction) => _told.Add("clicked");

        public override void OnClosed(string id, GameDataSet.RewardAdType type, string transaction) => _told.Add("closed");

        public override void OnFailed(string id, GameDataSet.RewardAdType type, string transaction, FailedType failed, string error, string detail) =>
            _told.Add($"failed {failed} {error}/{detail}");

        public override void OnRewarded(string id, GameDataSet.RewardAdType type, string transaction, AdReward? reward) =>
            _told.Add($"rewarded {reward!.Type} {reward.Amount}");

        public override void OnDestoryed() => _told.Add("gone");

        public override void OnShowFinished(string id, GameDataSet.RewardAdType type, string transaction) => _told.Add($"over {id}");
    }

    /// <summary>Answers when the test says.</summary>
    private sealed class Network : IAdNetwork
    {
        private Action<INetworkAd?, LoadAdError?>? _loaded;

        public Ad? Last { get; private set; }
        public string Placement { get; set; } = "";
        public bool HasUserConsent { get; set; }
        public bool IsShowing => false;

        /// <summary>
        /// Calls back at once, so a manager's Initialize needs no frame to hear of it.
        /// </summary>
        public void Initialize(Action initialized) => initialized();

        public void Load(AdKind kind, string adUnitId, Action<INetworkAd?, LoadAdError?> loaded) => _loaded = loaded;

        public void Answer(Ad? ad, LoadAdError? error)
        {
            Last = ad;
            _loaded!(ad, error);
        }
    }

    private sealed class Ad(Network network) : INetworkAd
    {
        private bool _isUsed;

        public event Action<AdValue>? OnAdPaid;
        public event Action? OnAdClicked;
        public event Action? OnAdImpressionRecorded;
        public event Action? OnAdFullScreenContentOpened;
        public event Action? OnAdFullScreenContentClosed;
        public event Action<AdError?>? OnAdFullScreenContentFailed;
        public event Action<AdReward>? OnRewarded;

        public string ResponseId => "r";
        public string CreativeId => "c";

        public bool CanShowAd() => !_isUsed;

        /// <summary>
        /// The events stay connected and Raise still fires them after this, which is how the tests
        /// can check that a manager ignores what comes too late.
        /// </summary>
        public void Destroy() => _isUsed = true;

        /// <summary>
        /// Showing raises no event. An ad has opened, for the manager, when the test raises "open".
        /// </summary>
        public void Show(string placement) => (_isUsed, network.Placement) = (true, placement);

        public void Raise(string what)
        {
            switch (what)
            {
                case "open": OnAdFullScreenContentOpened?.Invoke(); break;
                case "paid": OnAdPaid?.Invoke(new()); break;
                case "count": OnAdImpressionRecorded?.Invoke(); break;
                case "click": OnAdClicked?.Invoke(); break;
                case "reward": OnRewarded?.Invoke(new("gold", 5)); break;
                case "close": OnAdFullScreenContentClosed?.Invoke(); break;
                case "fail": OnAdFullScreenContentFailed?.Invoke(new("dark")); break;
            }
        }
    }
}
