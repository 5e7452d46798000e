/*
 * Plays the box gacha from the menu's banner to the bag and then through its failures: a full bag,
 * a cut line after paying, and a silent server. The acts form one long session, in which each
 * starts from the window and the balance left by the one before. Clicks and keys drive the client,
 * while OnServer reads the world's own books, so the checks do not rest on what the screen says.
 */
using Scenes.Menu;
using Scenes.Play;
using Scenes.Shops;
using Server;
using yxMobile;

namespace Scenes.Gacha;

/// <summary>From the banner in the menu to a prize in the bag: one draw watched, ten skipped, prizes taken out and exchanged; then what can go wrong.</summary>
public sealed class BoxGachaDemo : ShopPlay
{
    protected override void Steps()
    {
        Act("the banner in the menu", () =>
        {
            // Pays for the whole demo: one draw for 100, ten for 900 and one more for 100 leave
            // the 1400 that the last balance check expects.
            Play.OnServer(static me => me.Belongings.Grant(new(Kx: 2500)));
            // The menu is opened only after the banner's data has come, since its button is needed
            // next.
            Play.Until(() => Play.Game.m_menuGachaBannerInfo is not null, 10);
            Play.OpenMenu();
            AwaitButton("GachaBanner");
            Play.Run(1);
        });
        Act("the boxes", () =>
        {
            Click("GachaBanner");
            Await(Gacha2WindowController.State.Top);
            Play.Run(1);
        });
        Act("the notes come first", () => Click(Buttons("Draw")[0]));
        Act("sure?", () =>
        {
            Click("Dismiss");
            AwaitButton("Yes");
        });
        Act("paid", () =>
        {
            Click("Yes");
            Await(Gacha2WindowController.State.Play);
            // Await has already run 0.3 seconds, so this picture falls about 1.0 second into the
            // play, and the next two at about 1.6 and 2.3. A change here moves all three.
            Play.Run(0.7);
        });
        Act("a blow", () => Play.Run(0.6));
        Act("a chest flies out", () => Play.Run(0.7));
        Act("it can be opened", () => AwaitButton("Continue"));
        Act("the chest", () =>
        {
            Click("Continue");
            Play.Run(0.3);
        });
        Act("the prize", () => AwaitButton("CloseResult"));
        Act("back at the box", () =>
        {
            Click("CloseResult");
            Await(Gacha2WindowController.State.Top);
            Play.Run(0.5);
        });
        // 2500 less 100 is 2400, and a box of 100 has 99 left.
        Check("one draw was paid, and one prize waits", () => OnServer == (2400, 99, 1));
        Act("ten at once", () =>
        {
            // The third draw button is the one for ten. The notes do not come up again, so "Yes"
            // follows at once.
            Click(Buttons("Draw")[2]);
            Click("Yes");
            Await(Gacha2WindowController.State.Play);
            Play.Run(2.6);
        });
        Act("skipped", () =>
        {
            Click("Skip");
            Click("Continue");
            Play.Run(2.5);
        });
        Act("all open", () => Click("SkipChests"));
        Act("where the prizes wait", () =>
        {
            Click("ToPrizes");
            AwaitButton("Dismiss");
        });
        Act("one of each is chosen", () =>
        {
            Click("Dismiss");
            Play.Run(0.5);
            Choose();
        });
        Act("taken out", () =>
        {
            Click("TakeOut");
            Click("Yes");
            AwaitButton("Dismiss");
        });
        // One prize from the single draw and ten from the second play make 11 waiting, so fewer
        // means that some have left the box.
        Check("it is in the bag", () => OnServer.Waiting < 11);
        Act("exchanged", () =>
        {
            Click("Dismiss");
            Play.Run(1);
            // The choice is made afresh, because the earlier one was used up by taking out.
            Choose();
            Click("Exchange");
            Play.Run(0.5);
        });
        Act("medals", () =>
        {
            Click("Yes");
            AwaitButton("Dismiss");
        });
        Check("there are medals", () => Play.OnServer(static me => me.Bag.CountOf(BoxTrade.Medal)) > 0);
        Act("with a full bag", () =>
        {
            Play.OnServer(static me =>
            {
                // A capacity equal to the present count makes the bag full without adding items.
                // TellAll then sends it to the client, which would otherwise go on with the old
                // size.
                me.Bag.Capacity = me.Bag.All.Count;
                me.Bag.TellAll(me.Player!);
            });
            Click("Dismiss");
            Play.Run(1);
            Choose();
        });
        Check("prizes can still be exchanged", static () => Buttons("Exchange")[0].Get<Button>()!.IsEnabled);
        Act("back again", () =>
        {
            Press(KeyCode.Escape);
            Await(Gacha2WindowController.State.Top);
            Play.Run(0.5);
        });
        Act("another box, which takes other money", () =>
        {
            // Several shown nodes can bear the name "Cell0"; the last of them is the one wanted.
            Click(Shown(UiRoot.Current!.Node).Last(static node => node.Name == "Cell0"));
            Await(Gacha2WindowController.State.Top);
            Play.Run(1);
        });
        Act("keys lead from the page to the list, and then out", () =>
        {
            // Starts from a known focus: Right goes over to the list, the first Escape back to the
            // page and the second out to the menu, where the banner can be clicked again.
            ZQUIKeyNavigation.SetFocus(Buttons("Notes")[0]);
            Press(KeyCode.Right);
            Press(KeyCode.Escape);
            Press(KeyCode.Escape);
            Click("GachaBanner");
            Await(Gacha2WindowController.State.Top);
        });
        Act("the connection breaks between paying and the prizes", () =>
        {
            // Played on the server behind the client's back, so the price is booked and the prize
            // waits while the client knows of neither.
            Play.OnServer(static me => me.Roster.State<BoxShelf>().Find("lantern")!.Play(me, 1)); // its answer never arrives
            Play.World.Faults.DropSockets();
            // Waits for both, the world left and the dialog up, because the Return below is meant
            // for that dialog.
            Play.Until(() => !Play.IsInWorld && Playthrough.Find<Dialog_Base>() is not null);
            Play.Run(1);
            Play.Press(KeyCode.Return); // connects again
            Play.EnterAgain();
        });
        Act("the next visit shows them", () =>
        {
            Play.Until(() => Play.Game.m_menuGachaBannerInfo is not null, 10);
            Play.OpenMenu();
            // No draw is asked for here; the prizes left from the broken play bring up the message
            // by themselves.
            Click("GachaBanner");
            AwaitButton("Dismiss");
        });
        Act("nothing is paid again", () =>
        {
            Click("Dismiss");
            AwaitButton("CloseResult");
        });
        // After 1, 10 and 1 draws the box holds 88. The waiting count is left open, since it
        // depends on what was taken out and exchanged.
        Check("one draw, one price", () => OnServer is (1400, 88, _));
        Act("nobody answers", () =>
        {
            Click("CloseResult");
            Await(Gacha2WindowController.State.Top);
            Play.Run(0.5);
            Click(Buttons("Draw")[0]);
            // Falls silent only after the draw button has been clicked, so that it is the payment
            // that gets no answer.
            Play.World.Faults.Silent = true;
            Click("Yes");
            // Long enough for the client to give up and show the message that the next act
            // dismisses. The server speaks again afterwards, as leaving may need it.
            Play.Run(31);
            Play.World.Faults.Silent = false;
        });
        Act("out", () =>
        {
            Click("Dismiss");
            Play.Until(() => IsInField);
        });
        Check("the field has the input", () => IsInField);
    }

    /// <summary>The player's KX, what is left in the box, and the prizes that wait.</summary>
    private (long Kx, int Left, int Waiting) OnServer => Play.OnServer(static me =>
    {
        PrizeBox box = me.Roster.State<BoxShelf>().Find("lantern")!;
        // Adds up the pieces and not the entries: a prize of three pieces counts as 3.
        return (me.Belongings.Points.Kx, box.Left, box.Waiting.Sum(static item => item.Count));
    });

    /// <summary>
    /// Callers pick by index, so the order in which Shown yields the nodes matters. With no match
    /// the array is empty and an index throws.
    /// </summary>
    private static Node[] Buttons(string name) => [.. Shown(UiRoot.Current!.Node).Where(node => node.Name == name && node.Get<Button>() is not null)];

    /// <summary>Ticks the first prize, and one piece of it where there are several.</summary>
    private void Choose()
    {
        Click(Buttons("Check")[0]);
        // The question about the number comes only for a prize with several pieces; without it the
        // tick alone is enough.
        if (Find("BtnYes") is not null)
        {
            Click("BtnYes");
        }
    }

    private void Await(Gacha2WindowController.State state)
    {
        // The window may not exist yet; null equals no state, so the wait just goes on. The short
        // run after it lets the new state settle.
        Play.Until(() => Play.Game.m_gacha2Window.m_gacha2Window?.m_state == state, 20);
        Play.Run(0.3);
    }
}
