/*
 * Leads one player through talks in the meadow and the town, reading and answering by key, mouse,
 * pad and touch. A talk opens through Play.Greet, or through Start, which begins it on the server;
 * Play.ReadUntil reads on to a given kind of dialog, and Leave makes the last press. The checks
 * then ask IsFree whether the talk has given control and camera back. A talk left open would spoil
 * the acts after it, so their order matters.
 */
using Server;
using yxMobile;

namespace Scenes.Play;

/// <summary>A new player talks to the people of the meadow and the town, by each kind of input.</summary>
public sealed class TalksDemo : PlayDemo
{
    /// <summary>
    /// Both must hold: a talk whose dialog is gone but whose event camera still runs counts as not
    /// free. The pattern is also false when Play.Game is null.
    /// </summary>
    private bool IsFree => Play.Game is { m_controlMode: GameDataSet.CTRLMODE_NORMAL, m_eventCameraId: GameDataSet.EVENTCAMERA_ID_NONE };

    protected override void Steps()
    {
        Act("greets the trader, while somebody chats beside him", () =>
        {
            Play.OnServer(static me =>
            {
                Villager trader = me.Zone.All.OfType<Villager>().First(static one => one.Key == "trader");
                Traveller other = me.Zone.All.OfType<Traveller>().First();
                // He stands 30 units along X from the trader. The greeting below finds him by the
                // same First() on travellers, so both calls must meet the same one.
                other.At(new(trader.Position + new Vector3(30, 0, 0), 0));
                other.Stay(60);
            });
            Play.Greet("trader", () => Play.Press(KeyCode.Return));
            Play.OnServer(static me => Speech.Say(me.Zone.All.OfType<Traveller>().First(), new(ChatKind.Near, "Good morning!")));
            Play.Run(0.5);
        });
        Act("reads on by keys", () => Play.ReadUntil<Dialog_NPCTalkSelect2>(() => Play.Press(KeyCode.Return)));
        Act("asks the way", () =>
        {
            Play.Press(KeyCode.Down);
            Play.Run(0.3);
            Play.Press(KeyCode.Return);
            Play.Run(1);
        });
        Check("he tells it", static () => Playthrough.Find<Dialog_NPCTalk>() is not null);
        Act("skips the rest", () => Leave(() => Play.Press(KeyCode.Mouse1)));
        Check("the player is free", () => IsFree);
        Act("gets a gift by mouse", () =>
        {
            Play.Greet("well", () => Play.Press(KeyCode.Return));
            Play.ReadUntil<CommonMessageDialog>(() => Play.Click(Playthrough.At(640, 100)));
        });
        Act("closes the message", () => Leave(() => Play.Click(Playthrough.At(640, 360))));
        Check("free again", () => IsFree);
        Act("the cook asks, by pad", () =>
        {
            Play.TravelTo("town");
            Play.Greet("cook", () => Play.Press(GamePadButton.South));
            Play.ReadUntil<Dialog_NPCTalkSelect1>(() => Play.Press(GamePadButton.South));
        });
        // This does not end the talk: the next act reads on to a second choice without a new
        // greeting. That choice is of the same dialog type, so the second of waiting in Leave
        // gives the first one time to go.
        Act("declines the errand", () => Leave(() => Play.Press(GamePadButton.East)));
        Act("is offered soup", () => Play.ReadUntil<Dialog_NPCTalkSelect1>(() => Play.Press(GamePadButton.South)));
        Act("declines that too", () => Leave(() => Play.Press(GamePadButton.East)));
        Check("free once more", () => IsFree);
        Act("the banker, by touch", () =>
        {
            // The key only opens the talk; reading and answering are done by touch.
            Play.Greet("bank", () => Play.Press(KeyCode.Return));
            Play.ReadUntil<Dialog_NPCTalkSelect2>(() => Play.Tap(Playthrough.At(640, 100)));
            Play.Tap(Widgets.Hand.On(Scene.Find("Answer")!));
            Play.Run(1);
            Leave(() => Play.Press(KeyCode.Escape));
        });
        Check("a window that a talk opens lets go", () => IsFree);
        Act("a nap at the inn", () =>
        {
            Start("inn-nap");
            Play.Run(0.7);
        });
        Act("wakes up", () =>
        {
            // Each poll clicks once and then asks, so the number of lines in the talk need not be
            // known; it may take up to 20 seconds.
            Play.Until(() =>
            {
                Play.Click(Playthrough.At(640, 100));
                return IsFree;
            }, seconds: 20);
        });
        Act("is sent to the square", () =>
        {
            Play.OnServer(static me => Talks.Start(me, "warp-square"));
            // X and Z must match exactly, while the height is not compared. IsFree is asked too,
            // since arriving does not prove that the talk has let go.
            Play.Until(() => Play.Position is { X: 6500, Z: 6100 } && IsFree, seconds: 10);
            Play.Run(1);
        });
        Act("the guide", () =>
        {
            Play.Game.setEnableZozavurView(true);
            Start("trial-guide");
            Play.Run(1.5);
        });
        Act("is sent to the meadow", () =>
        {
            Leave(() => Play.Press(KeyCode.Return));
            Play.OnServer(static me => Talks.Start(me, "warp-meadow"));
            // Leaving must be seen first: the player is still in the town's world here, so
            // UntilInWorld alone could be satisfied before the journey begins.
            Play.Until(() => !Play.IsInWorld, seconds: 10);
            Play.UntilInWorld();
        });
        Act("walks under the arch", () =>
        {
            Play.StandAt("trap_arch");
            Play.Until(static () => Npcs.isLastEventEndTimer(), seconds: 10);
            Play.Run(0.5);
        });
        Check("free in the end", () => IsFree);
    }

    /// <summary>
    /// Begins a talk on the server without walking up to anybody, then waits for its dialog on the
    /// client. A dialog still open from an earlier talk would satisfy the wait at once, so call it
    /// only when the player is free.
    /// </summary>
    private void Start(string talk)
    {
        Play.OnServer(me => Talks.Start(me, talk));
        Play.Until(static () => Playthrough.Find<Dialog_NPCTalk>() is not null, seconds: 10);
    }

    /// <summary>
    /// Presses once at most, and not at all when the player is already free, as the press would
    /// then act on the field. The wait runs in both cases, so that a check after it sees a settled
    /// state; whether the press worked is left to that check.
    /// </summary>
    private void Leave(Action press)
    {
        if (!IsFree)
        {
            press();
        }
        Play.Run(1);
    }
}
