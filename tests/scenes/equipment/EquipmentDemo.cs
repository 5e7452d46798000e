/*
 * Plays through the equipment window and compares its previews with what follows on the server.
 * Values reads the numbers on the screen as one text; an act stores it before a change, and a
 * later check reads the table again. The acts depend on each other's order, since both the worn
 * items and the stored texts carry over. StepsOfItemStatus comes last because it leaves the menu
 * and puts a view of its own on the field.
 */
using drawLib;
using Kit;
using Scenes.Menu;
using Scenes.Play;
using Server;
using yxMobile;

namespace Scenes.Equipment;

/// <summary>The equipment window in the running game: a better coat is compared, put on and taken off, and what was foreseen comes true.</summary>
public sealed class EquipmentDemo : PlayDemo
{
    /// <summary>
    /// Weapon, Chest and Ring are rows of the slot list from the top, Wizard is a job id, and the
    /// others are ids of item kinds.
    /// </summary>
    private const int Weapon = 0, Chest = 2, Ring = 7, Artisan = 207, Acorn = 381, Halberd = 105, Staff = 102, Wizard = 1, FestivalCoat = 394;

    /// <summary>
    /// Texts taken by Values in one act and compared in a later one. _foreseen is used again for
    /// several comparisons, so a check refers to the latest act that set it.
    /// </summary>
    private string _foreseen = "", _without = "";

    protected override string Language => Sample.Language;

    protected override void Steps()
    {
        Act("from the menu", () =>
        {
            Play.OnServer(static me =>
            {
                // The staff is taken off while its class is active, and only then does the
                // character go back to class 0. That leaves the staff free for the later act that
                // arms the second class.
                new RichCommand().Run(me, "");
                me.State<Jobs>().Change(me, Wizard);
                me.Bag.Wear(me.Bag.All.First(static item => item.Kind.Id == Staff), on: false);
                me.State<Jobs>().Change(me, 0);
                me.SetLevel(12);
            });
            Play.Run(1);
            Play.OpenMenu();
            Play.ClickEntry(MenuIds.Equipment);
            Play.Run(1);
        });
        Act("a key", () => Play.Press(KeyCode.Down));
        Check("keys begin at the first slot", static () => EventCamera.NavTarget?.GetAbove<ZQUIVrItem>() is { ItemIndex: 0 });
        Act("the chest", () => Play.ChooseSlot(Chest));
        Act("a better coat", () =>
        {
            Play.ChooseItem(Artisan);
            // The coat is only chosen here, not yet worn, so the table shows the preview.
            _foreseen = Values();
        });
        Act("put on", () =>
        {
            Play.ClickOn("Decide");
            Play.Run(1);
        });
        Act("back at the items", () =>
        {
            Play.Press(KeyCode.Return);
            Play.Run(0.5);
        });
        // The result was closed first, so the table is read with the coat now worn.
        Check("the server agrees with the preview", () => Values() == _foreseen);
        Check("it is on", () => Play.OnServer(static me => me.Bag.OnBody.Any(static item => item.Kind.Id == Artisan)));
        Act("a ring with a skill", () =>
        {
            Play.Press(KeyCode.Escape);
            Play.Run(0.5);
            Play.ChooseSlot(Ring);
            Play.ClickOn("Tab3");
            Play.ChooseItem(Acorn);
        });
        Act("it is worn, and its skill explained", () =>
        {
            Play.Decide();
            Play.ClickOn("Skill0");
        });
        // Asks the server, so it proves that wearing the ring taught the skill, and not merely
        // that the window explains one.
        Check("the character knows the skill", () => Play.OnServer(static me => Skill.KnownTo(me).Any(static skill => skill.Id == 191)));
        Act("potentials", () =>
        {
            Play.OnServer(static me => new MasterCommand().Run(me, ""));
            Play.Run(1);
            Play.Press(KeyCode.Escape);
            Play.Run(0.5);
            Play.ClickOn("OpenPotential");
        });
        Act("the coat again", () =>
        {
            Play.Press(KeyCode.Escape);
            Play.Run(0.5);
            Play.ClickOn("Tab0");
            Play.ChooseSlot(Chest);
            // Read before the coat is chosen: these are the values as they stand with the coat on,
            // and the base for the next four checks of values.
            _foreseen = Values();
            Play.ChooseItem(Artisan);
        });
        Check("at first what is worn shows the values as they are", () => Values() == _foreseen);
        Act("without it", () =>
        {
            // Choosing the worn coat a second time switches the preview to the values without it.
            Play.ChooseItem(Artisan);
            _without = Values();
        });
        Act("taken off", () =>
        {
            Play.Decide();
            Play.Press(KeyCode.Escape);
            Play.Run(0.5);
        });
        // The second half guards against a preview that never changed, which would make the first
        // half say nothing.
        Check("the values are as they were foreseen without it", () => Values() == _without && _without != _foreseen);
        Check("the chest is bare", () => !Play.OnServer(static me => me.Bag.OnBody.Any(static item => item.Kind.Wear!.Slot == (int)EquipSlot.Body)));
        Act("it would bring its potential back", () =>
        {
            Play.ChooseSlot(Chest);
            Play.ChooseItem(Artisan);
        });
        // The coat is off but chosen again, so the preview must equal the values read while it was
        // worn.
        Check("as before", () => Values() == _foreseen);
        Act("a halberd is tried", () =>
        {
            Play.Press(KeyCode.Escape);
            Play.Run(0.5);
            Play.ChooseSlot(Weapon);
            Play.ChooseItem(Halberd);
            // Replaces the coat's values; from here on the text stands for the halberd's preview.
            _foreseen = Values();
        });
        Act("and held", () => Play.Decide());
        Check("the server agrees again", () => Values() == _foreseen);
        Act("another class", () =>
        {
            Play.Press(KeyCode.Escape);
            Play.Run(0.5);
            Play.ClickOn("JobRight");
        });
        Act("a staff for it", () =>
        {
            Play.ChooseSlot(Weapon);
            Play.ChooseItem(Staff);
            Play.Decide();
        });
        // The pattern takes in both ids before the && applies, so this counts worn items that are
        // either weapon. Two means that each class keeps its own weapon while the other is active.
        Check("both are armed", () => Play.OnServer(static me => me.Bag.All.Count(static item => item.IsWorn && item.Kind.Id is Halberd or Staff)) == 2);
        Act("back at the slots", () =>
        {
            Play.Press(KeyCode.Escape);
            Play.Run(0.5);
        });
        Act("resistances", () => Play.ClickOn("Tab2"));
        Act("from the tabs of the values to the next part", () =>
        {
            // Sets the focus by hand, so that the Tab key starts from a known place.
            ZQUIKeyNavigation.SetFocus(Scene.Find("Tab2"));
            Play.Run(0.2);
            Play.Press(KeyCode.Tab);
            Play.Run(0.2);
        });
        Check("the keys are on the buttons below", static () => EventCamera.NavTarget?.Name == "OpenPotential");
        Act("help", () => Play.ClickOn("Help"));
        Act("the menu again", () =>
        {
            Play.Press(KeyCode.Escape);
            Play.Run(0.5);
            Play.Press(KeyCode.Escape);
            Play.Run(1);
        });
        Check("the window is closed", () => !Play.Game.m_EquipWindow.isOpenLayer());
        StepsOfItemStatus();
    }

    /// <summary>No window shows these lines yet.</summary>
    private void StepsOfItemStatus()
    {
        // Filled by the first act and shared by the later ones, so that act must run before them.
        EquipInfoItem view = null!;
        // Searches the client's own list, which may have empty places, hence the ?. in the test.
        // The item must be there, as the result is used without a check.
        ItemDataSet Own(int kind) => Play.Game.m_itemList!.First(item => item?.nItemSrcId == kind)!;
        void Show(ItemDataSet item, ItemDataSet worn, bool isDressUp, EquipDressupWindowControl.EquipType type) =>
            view.setStatus(jobId: 0, item, worn, isDressUp, type, totalCost: 0);

        Act("an item line by line", () =>
        {
            Play.BackToField();
            Node page = Scene.Find("SafeArea")!.Add("ItemStatus");
            view = new(page.Window("", WindowSize.Small).Body);
            view.setItemName(Own(Staff).getName(), isEquipMark: false, isEquipOtherMark: true, enable: false);
            // The staff is set against the halberd for job 0, which gives both the lower attack
            // and the wrong class that the next check looks for.
            Show(Own(Staff), Own(Halberd), isDressUp: false, EquipDressupWindowControl.EquipType.None);
            Play.Run(0.5);
        });
        Check("a weaker weapon, for another class", () => TonesOf("Attack", "Classes") == "Bad Bad");
        Act("a garment that counts", () =>
        {
            view.setItemName(Own(FestivalCoat).getName(), isEquipMark: true, isEquipOtherMark: false, enable: true);
            // The item is compared with itself here and in the next two acts, so only the
            // EquipType changes what is shown.
            Show(Own(FestivalCoat), Own(FestivalCoat), isDressUp: true, EquipDressupWindowControl.EquipType.Main);
            Play.Run(0.5);
        });
        Act("one beside it", () =>
        {
            Show(Own(FestivalCoat), Own(FestivalCoat), isDressUp: true, EquipDressupWindowControl.EquipType.Sub);
            Play.Run(0.5);
        });
        Act("a look", () =>
        {
            Show(Own(FestivalCoat), Own(FestivalCoat), isDressUp: true, EquipDressupWindowControl.EquipType.Appearance);
            Play.Run(0.5);
        });
        Check("has no values", () => !view.dispInfo);
    }

    /// <summary>The numbers of the first page of values.</summary>
    private static string Values()
    {
        // Keeps the labels named Value in the order they are collected, giving a text such as "12
        // 30 5". Comparing two of them therefore also compares order and format.
        List<Label> labels = [];
        Scene.Find("Table")!.CollectBelow(labels, true);
        return string.Join(' ', labels.Where(static label => label.Node.Name == "Value").Select(static label => label.Text));
    }

    /// <summary>The tones of the lines' values.</summary>
    private static string TonesOf(params string[] lines) => string.Join(' ', lines.Select(static line =>
    {
        // A line whose value can scroll keeps its label below the EquipScrollLabel; other lines
        // have it directly in their Value child.
        Colour colour = Scene.Find("ItemStatus")!.FindBelow(line)!.GetBelow<EquipScrollLabel>() is { } running
            ? running.Node.GetBelow<Label>()!.Colour
            : Scene.Find("ItemStatus")!.FindBelow(line)!.Child("Value")!.Get<Label>()!.Colour;
        // Finds the tone by its exact colour. A colour that belongs to no tone throws, and of two
        // tones with the same colour the first is given.
        return Enum.GetValues<Tone>().First(tone => tone.On(paper: false) == colour);
    }));
}
