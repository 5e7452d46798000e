/*
 * Takes a guest through the inn's outcomes: a paid night, too little money, no room, a silent
 * server and a broken connection. The first offer is reached by talking; the later ones are opened
 * directly on the client. Money carries over from step to step, so the sums in the checks depend
 * on the order. GoOut or a wait for the field separates the cases, because each offer needs free
 * controls.
 */
using Scenes.Play;
using Server;
using yxMobile;

namespace Scenes.Items;

/// <summary>A hurt character sleeps at the inn; then one without money, without a free room, and without an answer.</summary>
public sealed class InnDemo : PlayDemo
{
    private bool IsInField => Play.Game.m_controlMode == GameDataSet.CTRLMODE_NORMAL;

    protected override void Steps()
    {
        Act("the offer", () =>
        {
            Play.TravelTo("town");
            // Takes all but one point of health, so the check for full health can only pass if the
            // night has healed.
            Play.OnServer(static me => me.Hurt(me, me.Hp - 1));
            Play.OnServer(static me => Talks.Start(me, "inn")); // face to face she has a request first
            Play.ReadUntil<Dialog_NPCTalkSelect2>();
            Play.Press(KeyCode.Return);
            AwaitYes();
        });
        Act("slept", () =>
        {
            Play.Press(KeyCode.Right);
            Play.Press(KeyCode.Return);
            AwaitMessage();
        });
        // The guest starts with 500, and the exact remainder rules out both a free night and a
        // double charge.
        Check("paid once, and well again", () => Play.OnServer(static me => me.Hp == me.MostHp && me.Belongings.Korb == 500 - InnOffer.Price));
        Act("out of the door", GoOut);
        Check("the field has the input", () => IsInField);
        Act("without money", () =>
        {
            Play.OnServer(static me => me.Belongings.Spend(new Goods(Korb: me.Belongings.Korb)));
            Play.Game.openInnWindow(npcId: -1, InnOffer.Room);
            // The Yes button stays disabled here, so AwaitYes would wait in vain; the notice is
            // awaited instead.
            Play.Until(static () => Scene.Find("NotEnough") is { Active: true });
            Play.Run(0.5);
        });
        Check("nobody can buy on credit", static () => Scene.Find("Yes")!.Get<Button>() is { IsEnabled: false });
        Act("all rooms taken", () =>
        {
            Play.Press(KeyCode.Escape);
            Play.Until(() => IsInField);
            Play.Game.openInnWindow(npcId: -1, innType: 7);
            AwaitMessage();
        });
        Act("no answer", () =>
        {
            GoOut();
            // Stays on through the next two cases, and is lifted only before the guest pays again.
            Play.World.Faults.Silent = true;
            Play.Game.openInnWindow(npcId: -1, InnOffer.Room);
            Play.Run(1);
            Play.Press(KeyCode.Escape);
        });
        // No answer will come, so the message has to come from the client's own time limit, for
        // which the usual 10 seconds may be too short.
        Act("nobody waits for ever", () => AwaitMessage(seconds: 40));
        Act("gone", GoOut);
        Check("the field has the input again", () => IsInField);
        Act("the connection breaks while the guest pays", () =>
        {
            Play.World.Faults.Silent = false;
            // The purse was emptied earlier and nothing has filled it since, so it holds exactly
            // 100 now.
            Play.OnServer(static me => me.Belongings.Grant(new Goods(Korb: 100)));
            Play.Game.openInnWindow(npcId: -1, InnOffer.Room);
            AwaitYes();
            Play.Click(Scene.Find("Yes")!);
            // Cuts the line right after the click, when the request may or may not have reached
            // the server.
            Play.World.Faults.DropSockets();
            Play.Until(() => !Play.IsInWorld && Playthrough.Find<Dialog_Base>() is not null);
            Play.Run(1);
            Play.Press(KeyCode.Return); // connects again
            Play.EnterAgain();
        });
        // Either outcome is allowed: 100 if the request was lost, or one price less if it arrived.
        // A second charge after connecting again would match neither.
        Check("paid once at most, and free", () => IsInField && Playthrough.Find<InnWindowControl>() is null
            && Play.OnServer(static me => me.Belongings.Korb) is 100 or 100 - InnOffer.Price);
    }

    private void AwaitYes()
    {
        // Covers a button that does not exist yet as well as one that is still disabled while the
        // offer is loading.
        Play.Until(static () => Scene.Find("Yes")?.Get<Button>() is { IsEnabled: true }, seconds: 10);
        Play.Run(0.5);
    }

    private void AwaitMessage(int seconds = 10)
    {
        Play.Until(static () => Playthrough.Find<DialogWideWindow>() is not null, seconds);
        Play.Run(0.5);
    }

    private void GoOut()
    {
        // Leaves whatever message is open and returns only when the controls are back, so the next
        // window can be opened at once.
        Play.Press(KeyCode.Escape);
        Play.Until(() => IsInField);
    }
}
