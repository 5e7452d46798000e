/*
 * Signs a player up for a challenge through the finder window, withdraws, loses an answer and is
 * at last taken to the challenge's zone. Each round goes through OpenFinder and ClickYes, and the
 * client's m_finderInfo.id tells the state: the id of the challenge, or -1 when not signed up. The
 * rounds build on each other, since the finder offers BtnStart or BtnCancel depending on that
 * state.
 */
using Scenes.Menu;
using Scenes.Play;
using Scenes.Shops;
using Server;
using yxMobile;

namespace Scenes.Social;

/// <summary>A player signs up for a challenge, changes their mind, signs up again and is taken there with companions.</summary>
public sealed class FinderDemo : ShopPlay
{
    private const int PartyEntry = 0x30D00, FinderEntry = 0x10100, NoteEntry = 0x30B00;

    protected override void Steps()
    {
        Act("from the quests, and back to them", () =>
        {
            Play.OpenMenu();
            Play.ClickEntry(NoteEntry);
            Click("Tower");
            Play.Run(1);
            Press(KeyCode.Escape);
        });
        // Escape must lead from the tower back to the quest window, with the menu it came from
        // already gone.
        Check("no menu lies below", () => Play.Menu() is null && Play.Game.m_adventureNoteWindow.m_bOpenFlag);
        Act("the challenges", () =>
        {
            Play.BackToField();
            OpenFinder();
        });
        // Nothing was clicked yet, so an enabled BtnStart means that the window chose an entry by
        // itself.
        Check("the first is chosen", static () => Playthrough.Find<FinderController>()!.Node.FindBelow("BtnStart")!.Get<Button>()!.IsEnabled);
        Act("one of them", () => ClickText("The Old One of Glimmer Hollow"));
        Act("sure?", () => Click("BtnStart"));
        Act("signed up", () =>
        {
            ClickYes();
            // The finder closes itself once the answer is in; the id is only checked after that.
            Play.Until(() => Play.Game.m_exclusiveLayer is null);
        });
        Check("it is known", () => Play.Game.m_finderInfo.id == 2);
        Act("waiting", OpenFinder);
        Act("no longer?", () => Click("BtnCancel"));
        Act("withdrawn", () =>
        {
            ClickYes();
            Play.Until(() => Play.Game.m_exclusiveLayer is null);
        });
        Check("free again", () => Play.Game.m_finderInfo.id == -1);
        Act("no answer", () =>
        {
            OpenFinder();
            ClickText("Boars of the Meadow");
            Click("BtnStart");
            // Switched on between BtnStart and Yes, so only the answer to the sign-up is lost. The
            // server still takes the request.
            Play.World.Faults.Silent = true;
            ClickYes();
            Play.OnServer(static me => me.Zone.World.Feature<MatchMaking>().Withdraw(me)); // or it would take the player along
            Play.Run(31);
        });
        Act("not signed up", () =>
        {
            // Answers must flow again before the next round, which needs them to be matched.
            Play.World.Faults.Silent = false;
            Click("Btn2");
            Play.Run(0.5);
        });
        Check("the player does not wait", () => Play.Game is { m_finderInfo.id: -1, m_exclusiveLayer: null });
        Act("matched", () =>
        {
            OpenFinder();
            ClickText("The Old One of Glimmer Hollow");
            Click("BtnStart");
            ClickYes();
            // The zone number alone is not enough; the player must also have arrived in the world.
            Play.Until(() => Play.Game.m_zoneId == 30 && Play.IsInWorld);
            Play.Run(2);
        });
        // Three members counting the player, and the sign-up has ended with the journey.
        Check("with company", () => Play.OnServer(static me => Party.Of(me)!.Members.Count) == 3 && Play.Game.m_finderInfo.id == -1);
    }

    /// <summary>
    /// FinderEntry is reached through PartyEntry, so the order of the two clicks is fixed.
    /// </summary>
    private void OpenFinder()
    {
        Play.OpenMenu();
        Play.ClickEntry(PartyEntry);
        Play.ClickEntry(FinderEntry);
        Play.Run(1);
    }

    /// <summary>
    /// Goes by the label and does not wait, so the question must already be on screen.
    /// </summary>
    private void ClickYes() => ClickText("Yes");
}
