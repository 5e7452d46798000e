/*
 * Gathers thirty characters in a running playthrough and measures frames while the server sends
 * hits, chat lines and effects. Measure drives the frames and calls Fight on the server for every
 * third one, timing the game's part and the engine's part separately. A second pass without news
 * shows what a quiet frame allocates. Drawing is switched off within Measure, so the figures hold
 * the processor's work.
 */
using Scenes.Play;
using Server;
using yxMobile;
using static Wire.ProtocolIds;

namespace Bench;

/// <summary>Thirty characters with name boards, who take 20 hits and say 20 lines a second.</summary>
internal sealed class FightFigures : WorldMeasurement
{
    private const int Characters = 30, Frames = 300, FramesBetweenNews = 3, HitsBetweenEffects = 5;

    public override void Run()
    {
        Host.Open("Bench", hidden: true);
        DrawObjectManager.NoLimitProcessFlag = true; // a slow card would draw fewer
        using (var play = new Playthrough(inStep: false))
        {
            TakeOverFrames();
            int inhabitants = play.OnServer(static me => me.Zone.All.Count - 1);
            play.OnServer(static me => CrowdCommand.Gather(me, Characters));
            // The wait covers the inhabitants and the newcomers, so that no model is still loading
            // when the measurement starts.
            WaitForModels(play.Objects, inhabitants + Characters);

            (double[] game, double[] views, _) = Measure(news => play.OnServer(me => Fight(me, news)));
            Tell($"the game's own work in a fight of {Characters}", game.Average(), "ms", "at most 3");
            Tell("    in its longest frame", game.Max(), "ms");
            Tell("    the engine's, with boards, numbers and effects, without drawing", views.Average(), "ms");
            // Null stands for no news. This pass comes after the fight, with the same characters
            // still there.
            Tell("a frame without news allocates", Median(Measure(null).Bytes), "bytes", "0");
        }
        DrawObjectManager.NoLimitProcessFlag = false;
        Scene.Clear();
        Host.Close();
    }

    /// <param name="tell">Sends the news of that number.</param>
    private static (double[] Game, double[] Views, double[] Bytes) Measure(Action<int>? tell)
    {
        double[] game = new double[Frames], views = new double[Frames], bytes = new double[Frames];
        FrameLoop.Draws = false;
        for (int i = -Frames; i < Frames; i++)
        {
            // At 60 frames a second, every third frame makes 20 news a second. They are numbered
            // from 0 to 199, the first hundred during the warm-up, and are sent before the clock
            // and the byte count start.
            if (i % FramesBetweenNews == 0)
            {
                tell?.Invoke((i + Frames) / FramesBetweenNews);
            }
            int at = Math.Max(0, i); // the first half only warms up
            long before = GC.GetAllocatedBytesForCurrentThread();
            game[at] = Milliseconds(GameFrame);
            views[at] = Milliseconds(EngineFrame);
            bytes[at] = GC.GetAllocatedBytesForCurrentThread() - before;
        }
        // The switch is static and would otherwise leave later frames without a picture.
        FrameLoop.Draws = true;
        return (game, views, bytes);
    }

    private static void Fight(Character me, int news)
    {
        // Counts from the end of the zone's list and goes round its last thirty: news 0 takes the
        // last being, news 31 the second to last.
        Being being = me.Zone.All[^(1 + news % Characters)];
        Speech.Say(being, new(ChatKind.Near, $"Hold on, I will be with you in {news} seconds!"));
        me.Player!.Send(SV_ATTACK_DAMAGE_NOTIFY2, to => to
            .Number("target group", being.Group)
            .Number("target", being.Id)
            .Number("damage", 100 + news)
            .Byte("kind", news % 4));
        // Every fifth hit shows an effect, four a second. As 5 divides 30, they fall on the same
        // six beings in turn.
        if (news % HitsBetweenEffects == 0)
        {
            Effect.Of("slash").ShowOn(being);
        }
    }
}
