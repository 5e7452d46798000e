/*
 * Prepares a mantle that is worn and a costume that already has experience, then strengthens the
 * first and refines the second in their own windows. The server sets up both garments and tells
 * the client; from there ForgeHands does the clicking. At the end the extra values that the client
 * shows must equal those the server holds.
 */
using Scenes.Play;
using Server;

namespace Scenes.Forge;

/// <summary>A garment that is worn is made stronger with fibre until it gets an extra value, and a whole outfit is refined; in each language.</summary>
public sealed class GarmentsDemo : PlayDemo
{
    private const int Mantle = 393, Costume = 399, Fibre = 574;

    private ForgeHands Hands => new(Play);

    protected override string Language => Sample.Language;

    protected override void Steps()
    {
        Act("garments", () =>
        {
            Play.OnServer(static me =>
            {
                // The fifty fibres must last for both windows: Max in the first has to leave some,
                // or the second would have no row of fibre to pick.
                me.Belongings.Grant(new Goods(Kx: 50_000)
                {
                    Items = [(Catalogue.Find(Mantle), 1), (Catalogue.Find(Costume), 1), (Catalogue.Find(Fibre), 50)],
                });
                Item mantle = Owned(me, Mantle), costume = Owned(me, Costume);
                // The costume gets its experience directly on the server, without a window, and
                // TellForged then lets the client know.
                costume.State<Forging>().Learn(ForgeRule.Of(costume.Kind)!, exp: 500, me.Zone.Random);
                me.TellForged(costume);
                me.State<Wardrobe>().Change(me, set: 1, mantle.Kind.Wear!.Slot, new(mantle.Id, 0, HiddenLook.Nothing, []));
                Wearing.Tell(me);
                return true;
            });
            Play.Until(() => Play.Game.findItemDataSet(Fibre) is not null);
            Play.Game.openDressUpReinforceWindow(0);
            Play.Run(0.5);
        });
        Act("fibres", () =>
        {
            Hands.Choose(Mantle);
            Hands.Pick(Fibre);
            Hands.Click("Max");
            Hands.Click("BtnYes");
        });
        Act("stronger", () =>
        {
            Hands.Click("Execute");
            Hands.Click("BtnYes");
            Hands.AwaitResult();
        });
        Act("with an extra value", () => Hands.Click("Dismiss"));
        Act("all there are", () =>
        {
            Hands.Click("Dismiss");
            Hands.Click("Extras");
        });
        Act("refining", () =>
        {
            // The first window is closed before the other opens, since ForgeHands works on
            // whichever forge window it finds.
            Play.Game.m_dressUpReinforceWindow.closeLayer();
            Play.Game.openDressUpRefineWindow();
            Play.Run(0.5);
            Hands.Choose(Costume);
            Hands.Pick(Fibre);
            Hands.Click("Max");
            Hands.Click("BtnYes");
        });
        Act("woven in", () =>
        {
            Hands.Click("Execute");
            Hands.Click("BtnYes");
            Hands.AwaitResult();
        });
        Act("another extra value", () => Hands.Click("Dismiss"));
        // SequenceEqual wants the same values in the same order and number. Single also makes sure
        // that the client has each garment just once.
        Check("both sides have it", () => new[] { Mantle, Costume }.All(kind => Play.Game.mergeDressUpLinkItemDataSet(Play.Game.m_itemList)
            .Single(item => item?.nItemSrcId == kind)!.m_dispEquipReinforceExtParam.Select(static extra => extra.m_value)
            .SequenceEqual(Play.OnServer(me => Owned(me, kind).State<Forging>().Extras.ConvertAll(static one => one.Value)))));
    }

    /// <summary>
    /// A garment may lie in the wardrobe's box or in the bag, so both are searched. It throws
    /// unless exactly one is found, and is called within OnServer because it reads the server's
    /// character.
    /// </summary>
    private static Item Owned(Character me, int kind) => me.State<Wardrobe>().Box.All.Concat(me.Bag.All).Single(item => item.Kind.Id == kind);
}
