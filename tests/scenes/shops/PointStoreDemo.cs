using Server;
using yxMobile;

namespace Scenes.Shops;

/// <summary>The store for real money, which the game itself keeps closed: bought, declined, left to parents, broken off, and locked afterwards.</summary>
public sealed class PointStoreDemo : ShopPlay
{
    public override void Leave()
    {
        PurchaseStore.Service = null;
        base.Leave();
    }

    protected override void Steps()
    {
        Act("packs of KX", () =>
        {
            PurchaseStore.Service = new TrialStore();
            Play.Game.m_sellsForMoney = true;
            Open();
            AwaitButton("Pack");
        });
        Act("a trial", () => Click(Packs[2]));
        Act("declined", () => End("TrialDecline"));
        Act("broken off", () =>
        {
            Click("ResultClose");
            Click(Packs[2]);
            End("TrialCancel");
        });
        Act("left to parents", () =>
        {
            Click("ResultClose");
            Click(Packs[1]);
            End("TrialAskParents");
        });
        Act("bought", () =>
        {
            Click("ResultClose");
            Click(Packs[5]);
            End("TrialBuy");
        });
        Check("the points have come", () => Play.OnServer(static me => me.Belongings.Points.Kx) == 18000 && Play.Game.m_myStatus.m_miniKxPoint.total == 18000);
        Act("locked for a while", () => Click("ResultClose"));
        Act("not yet", () => Click(Packs[0]));
        Act("packs of KORB", () =>
        {
            Click("ResultClose");
            Press(KeyCode.E);
        });
        Act("videos", () =>
        {
            foreach (var (type, money, name) in new[] { (GameDataSet.RewardAdType.MKX, 10L, "Mini KX"), (GameDataSet.RewardAdType.MKORB, 1200, "Mini KORB"), (GameDataSet.RewardAdType.EAT_BUFF, 0, "A good rest") })
            {
                var set = new RewardAdDataSet { m_rewardAdType = type, m_rewardedCount = 1 };
                for (int i = 1; i < 5; i++)
                {
                    set.m_rewardDataList.Add(new() { m_name = name, m_money = money * i, m_count = i, m_appStatus = i == 1 ? GameDataSet.RewardAdAppStatus.REWARDED : i == 2 ? GameDataSet.RewardAdAppStatus.ENABLED : GameDataSet.RewardAdAppStatus.DISABLED, m_rewardExplain = "Watch a video to get some KX." });
                }
                Play.Game.m_rewardAdDataMap!.AddRewardAdData(type, set);
            }
            Play.Game.m_purchaseWindow.View!.InitAdTab();
            Press(KeyCode.E);
        });
        Act("watch?", () => Click("Play"));
        Act("no", () => Click("AdBack"));
        Act("reward", () => Play.Game.m_purchaseWindow.View!.NotifyAdObtainRewardResult(GameDataSet.RewardAdType.MKX, "", GameDataSet.RewardAdResult.OK, "10 mini KX"));
        Act("rewarded", () => Click("AdClose"));
        Act("a shop that is not there", () =>
        {
            Press(KeyCode.Escape);
            PurchaseStore.Service = null;
            Open();
            AwaitButton("ResultClose");
        });
        Act("and out", () => Click("ResultClose"));
        Check("the player is free", () => IsInField);
    }

    private static List<Node> Packs => [.. Shown(UiRoot.Current!.Node).Where(static node => node.Name == "Pack")];

    private void Open()
    {
        Play.Game.changeExclusiveLayer(Play.Game.m_purchaseWindow, GameDataSet.CTRLMODE_PURCHASE_WINDOW, true, 0, true);
        Await<PurchaseWindow>();
    }

    private void End(string how)
    {
        Click(how);
        AwaitButton("ResultClose");
    }
}
