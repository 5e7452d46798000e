using drawLib;
using Scenes.Menu;
using Scenes.Play;
using Server;

namespace Scenes.Equipment;

/// <summary>The equipment window in the running game: a better coat is compared, put on and taken off, and what was foreseen comes true.</summary>
public sealed class EquipmentDemo : PlayDemo
{
    private const int Weapon = 0, Chest = 2, Ring = 7, Artisan = 207, Acorn = 381, Halberd = 105, Staff = 102, Wizard = 1;

    private string _foreseen = "";

    protected override string Language => Sample.Language;

    protected override void Steps()
    {
        Act("from the menu", () =>
        {
            Play.OnServer(static me =>
            {
                new RichCommand().Run(me, "");
                me.State<Jobs>().Change(me, Wizard);
                me.State<Jobs>().Change(me, 0);
                me.SetLevel(12);
            });
            Play.Run(1);
            Play.OpenMenu();
            Play.ClickEntry(MenuIds.Equipment);
            Play.Run(1);
        });
        Act("the chest", () => Play.ChooseSlot(Chest));
        Act("a better coat", () =>
        {
            Play.ChooseItem(Artisan);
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
            _foreseen = Values();
            Play.ChooseItem(Artisan);
        });
        Act("taken off", () =>
        {
            Play.Decide();
            Play.Press(KeyCode.Escape);
            Play.Run(0.5);
        });
        Check("the chest is bare", () => !Play.OnServer(static me => me.Bag.OnBody.Any(static item => item.Kind.Wear!.Slot == (int)EquipSlot.Body)));
        Act("it would bring its potential back", () =>
        {
            Play.ChooseSlot(Chest);
            Play.ChooseItem(Artisan);
        });
        Check("as before", () => Values() == _foreseen);
        Act("a halberd is tried", () =>
        {
            Play.Press(KeyCode.Escape);
            Play.Run(0.5);
            Play.ChooseSlot(Weapon);
            Play.ChooseItem(Halberd);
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
        Check("both are armed", () => Play.OnServer(static me => me.Bag.All.Count(static item => item.IsWorn && item.Kind.Id is Halberd or Staff)) == 2);
        Act("back at the slots", () =>
        {
            Play.Press(KeyCode.Escape);
            Play.Run(0.5);
        });
        Act("resistances", () => Play.ClickOn("Tab2"));
        Act("help", () => Play.ClickOn("Help"));
        Act("the menu again", () =>
        {
            Play.Press(KeyCode.Escape);
            Play.Run(0.5);
            Play.Press(KeyCode.Escape);
            Play.Run(1);
        });
        Check("the window is closed", () => !Play.Game.m_EquipWindow.isOpenLayer());
    }

    /// <summary>The numbers of the first page of values.</summary>
    private static string Values()
    {
        List<Label> labels = [];
        Scene.Find("Table")!.CollectBelow(labels, true);
        return string.Join(' ', labels.Where(static label => label.Node.Name == "Value").Select(static label => label.Text));
    }
}
