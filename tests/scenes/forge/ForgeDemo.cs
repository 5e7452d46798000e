/*
 * Leads one sword through three windows: making it stronger with ore, raising its level limit with
 * stones and a clover, and refining it with mithril. The goods are granted on the server, and
 * every later step clicks or presses keys through ForgeHands. Each step starts from what the one
 * before left open or selected, so their order is fixed. The checks compare the client's own items
 * and labels with what the window foretold, or with the character on the server.
 */
using Scenes.Play;
using Server;
using yxMobile;

namespace Scenes.Forge;

/// <summary>A player's way with a sword at the smith's: stronger with ore, past its limit with bad and good luck, and refined.</summary>
public sealed class ForgeDemo : PlayDemo
{
    /// <summary>
    /// These numbers serve on both sides: the server finds the goods by them in its catalogue, and
    /// ForgeHands.Pick finds the client's item whose nItemSrcId is the same.
    /// </summary>
    private const int Katana = 115, Ore = 505, Mithril = 571, Stone = 572, Clover = 573;

    /// <summary>
    /// Looked up anew at each use, so it is whatever the open window has selected now. It needs an
    /// open forge window with a selected item.
    /// </summary>
    private static ItemDataSet Item => ForgeHands.Window.selectedItem!;

    private ForgeHands Hands => new(Play);

    protected override void Steps()
    {
        // Both outlive their steps: attack is read before the forging and foreseen from the
        // preview, and the check after the result needs the two.
        int attack = 0, foreseen = 0;
        Act("the smith's list", () =>
        {
            Play.OnServer(static me =>
            {
                me.SetLevel(30);
                me.Belongings.Grant(new Goods(Korb: 90_000) { Items = [(Catalogue.Find(Katana), 2), .. Things(20)] });
            });
            // The goods are granted on the server, so the step waits until the client has heard of
            // them before it travels.
            Play.Until(() => Play.Game.findItemDataSet(Clover) is not null);
            Play.TravelTo("town");
            Play.Greet("forge");
            Play.ReadUntil<Dialog_NPCTalkSelect2>();
            Play.Press(KeyCode.Return);
            Play.Until(static () => Playthrough.Find<ForgeWindowControl>() is not null);
            Play.Run(0.5);
        });
        Act("a filter", () =>
        {
            Hands.Click("Filter");
            Hands.Click("BODY");
        });
        Act("clothes alone", () => Hands.Click("Apply"));
        // Visible does not go below inactive nodes, so this counts only rows that a player can
        // see. One piece of clothing must remain.
        Check("the rest is hidden", static () => ForgeHands.Visible(ForgeHands.Window.Node).Count(static node => node.Get<ReinforceBaseItem>() is not null) == 1);
        Act("weak ones first", () =>
        {
            // The filter must be lifted before the sword is chosen: Pick clicks only visible
            // labels and would find no row of that name among clothes alone.
            Hands.Click("Filter");
            Hands.Click("Reset");
            Hands.Click("Apply");
            Hands.Click("Reverse");
        });
        Act("materials", () =>
        {
            Hands.Choose(Katana);
            attack = Item.GetEquipWeaponDmg();
        });
        Act("how many?", () => Hands.Pick(Ore));
        Act("ten ores", () =>
        {
            Hands.Click("Max");
            Hands.Click("BtnYes");
            // Read before Execute, while the window still shows the preview.
            foreseen = ForeseenAttack();
        });
        Act("sure?", () => Hands.Click("Execute"));
        Act("stronger", () =>
        {
            Hands.Click("BtnYes");
            Hands.AwaitResult();
        });
        Check("the result is what was foreseen", () => Item.GetEquipWeaponDmg() == foreseen && foreseen > attack);
        Act("the next time", () => Hands.Press(KeyCode.Return));
        Check("keys go on with the first material", static () => EventCamera.NavTarget?.Get<ForgeMaterialItem>() is not null);
        Act("new effects", () =>
        {
            Hands.Click("Extras");
            Hands.Click("BtnParamList");
        });
        Act("another time without an answer", () =>
        {
            Hands.Click("Dismiss");
            Hands.Pick(Ore);
            Hands.Click("BtnYes");
            Hands.Click("Execute");
            // Silence begins only after Execute, so that it is the confirmed order which gets no
            // answer. The 31 seconds let the game give up waiting; then the world must speak again
            // for the steps that follow.
            Play.World.Faults.Silent = true;
            Hands.Click("BtnYes");
            Play.Run(31);
            Play.World.Faults.Silent = false;
        });
        Act("the window has closed", () => Hands.Press(KeyCode.Return));
        // Only the answer was lost, not the work: 90,000 Korb less the 50 spent leave 89,950, and
        // the experience counts the unanswered time as well. Max finds the forged sword among the
        // two.
        Check("what was paid has its worth", () => Play.OnServer(static me => (me.Belongings.Korb, me.Bag.All.Max(static item => item.State<Forging>().Exp)))
            == (89_950, 550));
        Act("limits", () =>
        {
            Play.Game.openReinforceWindow((int)CReinforceWindow.Param.ForgingLimit);
            Play.Run(0.5);
        });
        Act("stones and a clover", () =>
        {
            Hands.Pick(Katana);
            Hands.Pick(Clover);
            Hands.Click("BtnYes");
        });
        Act("dare it?", () => Hands.Click("Execute"));
        Act("bad luck", () =>
        {
            // Luck is set before the confirming click, as that click sends the order off.
            Play.OnServer(static me => me.State<Luck>().Always = false);
            Hands.Click("BtnYes");
            Hands.AwaitResult();
        });
        Act("good luck", () =>
        {
            Play.OnServer(static me => me.State<Luck>().Always = true);
            // Nothing is picked again here: sword and materials must still be selected after the
            // failure for Execute to work.
            Hands.Click("Dismiss");
            Hands.Click("Execute");
            Hands.Click("BtnYes");
            Hands.AwaitResult();
        });
        // One failure and one success must together raise the limit by a single level, to 31.
        Check("one more level is possible", () => Play.Game.m_reinforceWindow.getReinforceSettingMaxLv(Item) == 31);
        Act("refining", () =>
        {
            Hands.Click("Dismiss");
            Hands.Press(KeyCode.Escape);
            Hands.Press(KeyCode.Escape);
            Play.Game.openRefineWindow();
            Play.Run(0.5);
        });
        Act("mithril", () =>
        {
            Hands.Choose(Katana);
            Hands.Pick(Mithril);
        });
        Act("melted in", () =>
        {
            Hands.Click("Execute");
            Hands.Click("BtnYes");
            Hands.AwaitResult();
        });
        Act("other effects", () => Hands.Click("Dismiss"));
        Act("left", () =>
        {
            Hands.Press(KeyCode.Escape);
            Hands.Press(KeyCode.Escape);
            Hands.Press(KeyCode.Escape);
            Hands.Press(KeyCode.Escape);
        });
    }

    /// <summary>
    /// Gives each of the four materials the same count, so Things(20) adds 20 of each beside the
    /// two swords.
    /// </summary>
    private static IEnumerable<(ItemKind, int)> Things(int count) => new[] { Ore, Mithril, Stone, Clover }.Select(id => (Catalogue.Find(id), count));

    /// <summary>
    /// Takes the number from the text on the screen instead of working it out, so the check holds
    /// the window to what it showed the player. It throws if no such row is visible or its text is
    /// not a whole number.
    /// </summary>
    private static int ForeseenAttack() =>
        int.Parse(ForgeHands.Visible(ForgeHands.Window.Node).First(static node => node.Name == "3330").Child("Value")!.Get<Label>()!.Text);
}
