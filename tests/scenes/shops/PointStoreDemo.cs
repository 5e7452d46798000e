/*
 * Runs the purchase window against a local store and ad network, through every way a purchase or a
 * film can end. Prepare puts both services in place before the acts, and Leave takes them away
 * again. Each outcome ends in a box with its own close button, ResultClose for packs and AdClose
 * for films, which must be clicked before the next try. Points are checked on the server and in
 * the client's status.
 */
using Kit;
using Scenes.Play;
using Server;
using yxMobile;

namespace Scenes.Shops;

/// <summary>The store for real money, which the game itself keeps closed: bought, declined, left to parents, broken off, and locked afterwards.</summary>
public sealed class PointStoreDemo : ShopPlay
{
    /// <summary>
    /// Both services are static, so they would stay for later scenes if they were not cleared here.
    /// </summary>
    public override void Leave()
    {
        (PurchaseStore.Service, AdNetwork.Service) = (null, null);
        base.Leave();
    }

    protected override void Prepare(LocalWorld world) => (PurchaseStore.Service, AdNetwork.Service) = (new StandInStore(), new StandInAdNetwork());

    protected override void Steps()
    {
        Act("packs of KX", () =>
        {
            // Has to be set before the window opens, as the game keeps the store closed otherwise.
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
        // Declined, cancelled and parental tries came before this, so 18000 also shows that only
        // the bought pack paid.
        Check("the points have come", () => Play.OnServer(static me => me.Belongings.Points.Kx) == 18000 && Play.Game.m_myStatus.m_miniKxPoint.total == 18000);
        Act("locked for a while", () => Click("ResultClose"));
        // Buying is locked for a while after a purchase, so this click brings a result box instead
        // of a trial.
        Act("not yet", () => Click(Packs[0]));
        Act("packs of KORB", () =>
        {
            Click("ResultClose");
            // E turns to the next tab: KORB packs now, videos in the act after.
            Press(KeyCode.E);
        });
        Act("videos", () => Press(KeyCode.E));
        Act("watch?", () => Click(Films[0]));
        Act("the film", () =>
        {
            Click("AdPlay");
            AwaitButton("Watch"); // ads come and end on a thread of their own
        });
        Act("broken off", () => EndFilm("Close"));
        Act("watched to the end", () =>
        {
            Click("AdClose");
            Click(Films[0]);
            Click("AdPlay");
            EndFilm("Watch");
        });
        Act("the next one", () =>
        {
            Click("AdClose");
            Play.Run(1);
        });
        // 18000 + 10 = 18010 with a count of 1: the film that was broken off paid nothing.
        Check("it was paid, and the page knows", () => Play.OnServer(static me => me.Belongings.Points.Kx) == 18010
            && Play.Game.m_rewardAdDataMap?.GetRewardAdData(GameDataSet.RewardAdType.MKX)?.m_rewardedCount == 1);
        Act("no answer", () =>
        {
            Click(Films[0]);
            Click("AdPlay");
            // Silence starts when the film is already running, so it is the claim of the reward
            // that gets no answer.
            Play.World.Faults.Silent = true;
            Click("Watch");
            Play.Run(32);
            AwaitButton("AdClose");
        });
        Act("a shop that is not there", () =>
        {
            Play.World.Faults.Silent = false;
            Click("AdClose");
            Press(KeyCode.Escape);
            // With no store service the window must open with a result box and not wait for packs.
            PurchaseStore.Service = null;
            Open();
            AwaitButton("ResultClose");
        });
        Act("and out", () => Click("ResultClose"));
        Check("the player is free", () => IsInField);
        Act("the banner of an offer", () =>
        {
            LimitedProductItem banner = LimitedProductItem.AddTo(ZQUITools.FindUIRoot(true)!.Add("Offer").Corner(Pivot.Centre));
            banner.SetLimitedShopItemInfo(new());
            // The banner loads its picture over time, and the check after this act needs it
            // complete.
            Play.Until(() => banner.isCompletedLoad, 10);
            Play.Run(0.2);
        });
        Check("it has its picture", static () => Playthrough.Find<LimitedProductItem>()!.Node.GetBelow<Gacha2CacheImage>()!.IsLoadedResource());
    }

    /// <summary>
    /// Collected anew at each use, because the nodes change with tab and window. The indexes follow
    /// the order in which Shown gives them.
    /// </summary>
    private static List<Node> Packs => [.. Shown(UiRoot.Current!.Node).Where(static node => node.Name == "Pack")];

    private static List<Node> Films => [.. Shown(UiRoot.Current!.Node).Where(static node => node.Name == "Play")];

    /// <summary>
    /// Switches the exclusive layer directly, without a way through the menu.
    /// </summary>
    private void Open()
    {
        Play.Game.changeExclusiveLayer(Play.Game.m_purchaseWindow, GameDataSet.CTRLMODE_PURCHASE_WINDOW, true, 0, true);
        Await<PurchaseWindow>();
    }

    private void EndFilm(string how)
    {
        Click(how);
        AwaitButton("AdClose");
    }

    private void End(string how)
    {
        Click(how);
        AwaitButton("ResultClose");
    }
}
