using Scenes.Play;
using Server;
using yxMobile;

namespace Scenes.Ads;

/// <summary>Ads for a reward, watched and broken off, and the ads on the way into a zone.</summary>
public sealed class AdsDemo : PlayDemo
{
    private const string Unit = "rewarded";

    private bool _plays;

    private static bool HasAd => Scene.Find("Watch") is not null || Scene.Find("Click") is not null;

    /// <summary>The button that brings the banner back.</summary>
    private static Node? HiddenBanner => Scene.Find("ShowBanner") is { ActiveInScene: true } button ? button : null;

    private static VideoPlayer? Film => Playthrough.Find<MirelAds.ZQAdController>()?.Node.Get<VideoPlayer>();

    protected override void Prepare(LocalWorld world) => AdNetwork.Service = new StandInAdNetwork();

    protected override void Steps()
    {
        Act("for a reward", () => Watch(GameDataSet.RewardAdSystemType.Mediation, 1));
        Act("watched", () =>
        {
            Play.Click(Scene.Find("Watch")!);
            Play.Until(() => StateOf(1) == GameDataSet.RewardAdAppStatus.REWARD_AVAILABLE, seconds: 10);
        });
        Act("another network", () =>
        {
            Play.OnServer(static me => me.Player!.Roster.State<WatchedAds>().Pay(RewardAd.All[0], me));
            Play.Game.setRewardAdDataMap(new());
            Requests.clientRewardAdStatusRequest();
            Play.Until(() => StateOf(2) == GameDataSet.RewardAdAppStatus.ENABLED, seconds: 10);
            Play.Game.m_googleAdsManager.Initialize();
            Play.Until(() => Play.Game.m_googleAdsManager.isInitialized, seconds: 10);
            Watch(GameDataSet.RewardAdSystemType.MobileAds, 2);
        });
        Act("broken off", () =>
        {
            Play.Click(Scene.Find("Close")!);
            Play.Run(5);
        });
        Check("nothing was earned", () => StateOf(2) == GameDataSet.RewardAdAppStatus.ENABLED && !HasAd);
        Act("the house's own on the way", () =>
        {
            Play.OnServer(static me => ChatCommands.TryRun(me, "!ads"));
            GameDataSet.ms_rewardAdSystemType = GameDataSet.RewardAdSystemType.Mediation;
            Play.TravelTo("town");
            Play.Until(() => (_plays = Film is { Playing: true }) || !Play.Game.m_mirelAdsManager.IsShowAd, seconds: 30);
            Play.Run(4);
        });
        Act("it can be skipped", () =>
        {
            if (_plays)
            {
                Play.Until(static () => Scene.Find("Skip") is { ActiveInScene: true }, seconds: 20);
                do
                {
                    if (HiddenBanner is { } show)
                    {
                        Play.Click(show); // the film came late, and the banner is away
                    }
                    Play.Run(0.5);
                }
                while (HiddenBanner is not null); // it has just gone
            }
        });
        Act("its end", () =>
        {
            if (_plays)
            {
                Play.Click(Scene.Find("Skip")!);
                Play.Run(0.5);
            }
        });
        Act("the network's on the way", () =>
        {
            if (_plays)
            {
                Play.Press(KeyCode.Escape);
            }
            Play.Run(6);
            Play.TravelTo("meadow");
            Play.Until(() => HasAd, seconds: 10);
            Play.Run(0.5);
        });
        Act("closed", () =>
        {
            Play.Press(KeyCode.Escape);
            Play.Run(1);
        });
        Check("the way is free", () => !HasAd && !Play.Game.isWindowBusy() && Play.Game.onMapAdLastShowTime > 0);
    }

    private GameDataSet.RewardAdAppStatus? StateOf(int count) =>
        Play.Game.m_rewardAdDataMap.GetRewardAdData(GameDataSet.RewardAdType.MKX)?.GetRewardData(count)?.m_appStatus;

    private void Watch(GameDataSet.RewardAdSystemType system, int count)
    {
        GameDataSet.ms_rewardAdSystemType = system;
        Play.Game.showRewardVideoAd(GameDataSet.RewardAdType.MKX, Unit, RewardAd.All[count - 1].Transaction, count);
        Play.Until(() => HasAd, seconds: 10);
        Play.Run(0.5);
    }
}
