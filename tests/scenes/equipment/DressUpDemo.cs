/*
 * Plays through the dress-up window as one long story, in which each act starts from the window
 * and the clothes that the last one left. Acts drive the interface through EquipmentHands, and
 * most checks ask the server what the character wears through Shows. The first set gets a coat and
 * wings, the second a whole costume, and the return to the first proves that the sets are kept
 * apart.
 */
using drawLib;
using Scenes.Menu;
using Scenes.Play;
using Server;
using yxMobile;

namespace Scenes.Equipment;

/// <summary>A set of clothes gets a piece that counts, a look and a name; another set is worn, and the field shows it.</summary>
public sealed class DressUpDemo : PlayDemo
{
    /// <summary>
    /// The first three are rows of the slot list, counted from the top for ChooseSlot; the others
    /// are ids of item kinds.
    /// </summary>
    private const int WholeBody = 0, Chest = 3, Back = 6, FestivalCoat = 394, WhiteWings = 392, Costume = 399, PartOfCostume = 211;

    protected override void Steps()
    {
        Act("from the menu", () =>
        {
            Play.OnServer(static me => new RichCommand().Run(me, ""));
            Options.Set(GameOptionDataSet.SaveData.ID_THUMBNAIL, 1);
            Play.Run(1);
            Play.OpenMenu();
            Play.ClickEntry(MenuIds.DressUp);
            Play.Run(1);
        });
        Act("a festival coat", () =>
        {
            Play.ChooseSlot(Chest);
            Play.ChooseItem(FestivalCoat);
        });
        Act("in the set", () => Play.Decide());
        Check("the character shows it", () => Shows(FestivalCoat));
        // Single also demands that exactly one piece counts; none or two would throw instead of
        // failing the check.
        Check("its values count", () => Play.OnServer(static me => me.State<Wardrobe>().Counting(me).Single().Defence) > 0);
        Act("the looks for the same slot", () => Play.ClickOn("ViewChange"));
        Act("and back", () => Play.ClickOn("ViewChange"));
        Act("the box", () => Play.ClickOn("OpenBox"));
        Act("looks", () =>
        {
            Play.Press(KeyCode.Escape);
            Play.Run(0.5);
            Play.Press(KeyCode.Escape);
            Play.Run(0.5);
            Play.ClickOn("ViewChange");
        });
        Act("wings", () =>
        {
            Play.ChooseSlot(Back);
            Play.ChooseItem(WhiteWings);
        });
        Act("wings on", () =>
        {
            Play.Decide();
            Play.Press(KeyCode.Escape);
            Play.Run(0.5);
        });
        Check("both show", () => Shows(FestivalCoat) && Shows(WhiteWings));
        Act("the sets", () => Play.ClickOn("SetName"));
        // The text goes in through RawInput after the rename field was opened, and is given a
        // moment to arrive before Return confirms it.
        Act("a name", () =>
        {
            Play.ClickOn("Rename");
            RawInput.InjectText(" Feast");
            Play.Run(0.2);
            Play.Press(KeyCode.Return);
            Play.Run(1);
        });
        Act("another set", () =>
        {
            Play.ClickOn("Set2");
            Play.Run(1);
        });
        // Both must be gone, so a set that took over even one piece from the first fails.
        Check("without clothes", () => !Shows(FestivalCoat) && !Shows(WhiteWings));
        Act("a whole costume", () =>
        {
            Play.ClickOn("ViewChange");
            Play.ChooseSlot(WholeBody);
            Play.ChooseItem(Costume);
        });
        Act("in this set", () =>
        {
            Play.Decide();
            Play.Press(KeyCode.Escape);
            Play.Run(0.5);
        });
        // Looks for the wear of another kind, 211, to show that the costume was resolved into its
        // parts.
        Check("all of it shows", () => Shows(PartOfCostume));
        Act("another slot is blocked", () => Play.ChooseSlot(Chest));
        // Hides it with the same RowDecide button that shows it again below, and confirms with
        // Return.
        Act("the costume is hidden", () =>
        {
            Play.Press(KeyCode.Escape);
            Play.Run(0.5);
            Play.ClickOn("ViewChange");
            Play.ChooseSlot(WholeBody);
            Play.ClickOn("RowDecide");
            Play.Run(1);
            Play.Press(KeyCode.Return);
            Play.Run(0.5);
            Play.Press(KeyCode.Escape);
            Play.Run(0.5);
        });
        // Demands that nothing at all is worn, not only that the costume is gone.
        Check("with all else", () => !Play.OnServer(static me => me.Wears.Any()));
        Act("and shown again", () =>
        {
            Play.ChooseSlot(WholeBody);
            Play.ClickOn("RowDecide");
            Play.Run(1);
            Play.Press(KeyCode.Return);
            Play.Run(0.5);
        });
        // This time no Escape was pressed after confirming, so the window itself must have gone
        // back to the slots.
        Check("back at the slots, in the costume", () => Scene.Find("BodySlots")!.ActiveInScene && Shows(PartOfCostume));
        Act("the first one again", () =>
        {
            Play.ClickOn("SetName");
            Play.ClickOn("Set1");
            Play.Run(1);
        });
        Act("in the field", () =>
        {
            Play.Press(KeyCode.Escape);
            Play.Run(1);
            Play.BackToField();
            Play.Run(1);
        });
        // Checked after leaving the menu, so the first set must have kept both pieces while the
        // other was worn.
        Check("dressed", () => Shows(FestivalCoat) && Shows(WhiteWings));
    }

    /// <summary>
    /// Asks the server, not the picture on the screen. The kind must be one that can be worn, as
    /// its Wear is used without a test for null.
    /// </summary>
    private bool Shows(int kind) => Play.OnServer(me => me.Wears.Contains(Catalogue.Find(kind).Wear!));
}
