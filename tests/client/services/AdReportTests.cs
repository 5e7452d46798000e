/*
 * Checks which messages about a rewarded ad go to the server and when, and how long pings keep the
 * connection awake. Tests call the callbacks of the delegate by hand; Frame then advances the
 * frame loop and works off the list of delayed reports, and Sent reads the message ids from what
 * went over the line. Pings come from a thread that follows the bench's clock, so PingsAfter moves
 * that clock and then waits in real time.
 */
using Engine;
using RMQ;
using Xunit;
using yxMobile;
using static Wire.ProtocolIds;
using Reports = yxMobile.GameDataSet.SendRewardAdEventDelegate;

namespace ClientTests;

/// <summary>What the server hears of an ad, and when.</summary>
public sealed class AdReportTests : ProtocolBench
{
    private const GameDataSet.RewardAdType Type = GameDataSet.RewardAdType.MKX;

    [Fact]
    public void Reports_wait_for_the_end_of_the_ad_and_for_the_world()
    {
        var ad = new Reports(Type, "t", useThread: false);
        // The callbacks arrive on a thread other than the one that runs the frames. Join comes
        // before the first Frame, so the order of events is the same in each run.
        var network = new Thread(() =>
        {
            ad.OnStartAd("r", Type, "t");
            ad.OnStartAd("r", Type, "t");
            ad.OnOpend("r", Type, "t");
            ad.OnRewarded("r", Type, "t", new("gold", 0)); // worth nothing
            ad.OnRewarded("r", Type, "t", new("gold", 1));
            ad.OnClosed("r", Type, "t");
        });
        network.Start();
        network.Join();
        Frame();
        Assert.Empty(Sent());
        ad.OnShowFinished("r", Type, "t");
        // The ad is over by now, but reports are still held back while the zone initializes. MAIN
        // lets them go in one frame, and the doubled start yields a single request.
        Game.m_nowGameMode = GameDataSet.GAMEMODE.ZONEINITIALIZE;
        Frame();
        Assert.Empty(Sent());
        Game.m_nowGameMode = GameDataSet.GAMEMODE.MAIN;
        Frame();
        Assert.Equal([CL_REWARD_AD_WATCH_START_REQUEST, CL_REWARD_AD_WATCH_EVENT_NOTIFY, CL_REWARD_AD_WATCH_FINISH_REQUEST], Sent());
        // The last message as hex text: the status as eight digits, directly followed by four zero
        // bytes.
        Assert.Contains($"{(int)GameDataSet.RewardAdFinishStatus.REWARDED:x8}00000000", Line.Last);
    }

    [Fact]
    public void An_ad_whose_network_forgets_its_end_is_over_after_a_while()
    {
        Game.m_nowGameMode = GameDataSet.GAMEMODE.MAIN;
        var ad = new Reports(Type, "t", useThread: true);
        ad.OnStartAd("r", Type, "t");
        ad.OnClosed("r", Type, "t");
        Frame();
        Assert.Empty(Sent());
        // OnShowFinished was never called. The close is 0.03 seconds old at the first check, where
        // nothing is sent, and about 4.1 seconds old at the last, where the ad counts as finished
        // and its pings have stopped.
        Frame(4);
        Frame();
        Frame();
        Assert.Equal(CL_REWARD_AD_WATCH_FINISH_REQUEST, Sent()[^1]);
        Assert.Equal(0, PingsAfter(11));
    }

    [Fact]
    public void An_ad_that_never_begins_has_failed()
    {
        Game.m_nowGameMode = GameDataSet.GAMEMODE.MAIN;
        GameDataSet.ms_rewardAdSystemType = GameDataSet.RewardAdSystemType.Mediation;
        Game.showRewardVideoAd(Type, adUnitId: "", "t", adCount: 1); // the manager takes no ad without a unit
        Frame();
        Assert.Empty(Sent());
        // Longer than the network's patience. As no ad began, the finish request goes out without
        // a start request before it.
        Frame(AdNetwork.Patience + 2);
        Frame();
        Frame();
        Assert.Equal([CL_REWARD_AD_WATCH_FINISH_REQUEST], Sent());
    }

    [Fact]
    public void The_connection_is_kept_awake_as_long_as_the_ad()
    {
        var ad = new Reports(Type, "t", useThread: true);
        ad.OnStartAd("r", Type, "t");
        // The calls run from left to right and share one clock: 11 seconds bring a ping, 2 more
        // are too few, and another 11 bring the next.
        Assert.Equal((1, 0, 1), (PingsAfter(11), PingsAfter(2), PingsAfter(11)));
        ad.OnDestoryed();
        Frame();
        Assert.Equal(0, PingsAfter(11));

        new Reports(Type, "t", useThread: true).OnStartAd("r", Type, "t");
        Line.Answers["getState"] = IRMQState.IRMQ_STATE_SESSION_FAILED;
        Assert.Equal(0, PingsAfter(11));
        Line.Answers["getState"] = IRMQState.IRMQ_STATE_UP;
        Assert.Equal(0, PingsAfter(11)); // a new connection is none of its business
    }

    [Fact]
    public void An_ad_on_the_map_that_cannot_be_loaded_is_not_announced()
    {
        // Switched on first, so that the final check shows the failed load has switched it off.
        Game.setShowNextOnMapAd(true);
        var ad = new Reports(GameDataSet.RewardAdType.ONMAP_MIREL, "t", useThread: false);
        ad.OnFailed("", GameDataSet.RewardAdType.ONMAP_MIREL, "t", RewardedAdDelegate.FailedType.Load, "Parse error.", "Parse error.");
        Frame();
        Assert.False(Game.isShowNextOnMapAd);
    }

    private static void Frame(double seconds = 0.03)
    {
        FrameLoop.Run(seconds);
        GameDataSet.sendRewardAdDelayListProceed();
    }

    /// <summary>
    /// The first four bytes of a message are its id, big-endian. The list grows over the whole
    /// test, so an expected list has to name all messages so far.
    /// </summary>
    private int[] Sent() => [.. Line.Sent.Select(static message => System.Buffers.Binary.BinaryPrimitives.ReadInt32BigEndian(message))];

    /// <summary>The thread looks at the clock five times a second, on a busy machine later.</summary>
    private int PingsAfter(double seconds)
    {
        int before = Pings();
        Bench.Clock.Pass(seconds);
        // Real time, because the thread does not run with the frames. At five looks a second this
        // leaves room for about seven.
        Thread.Sleep(1500);
        return Pings() - before;

        int Pings() => Line.Asked.Count(static name => name == nameof(IRMQ.pingAsync));
    }
}
