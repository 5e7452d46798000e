using drawLib;
using Kit;
using Scenes.Menu;
using Scenes.Play;
using Server;
using yxMobile;

namespace Scenes.Equipment;

/// <summary>The equipment window in the running game: a better piece is compared, put on and taken off.</summary>
public sealed class EquipmentDemo : PlayDemo
{
    private const int Artisan = 207;

    protected override string Language => Sample.Language;

    private EquipWindowControl Window => Play.Game.m_EquipWindow.View!;

    private static ItemList<ItemDataSet> Choice => Scene.Find("FittingItems")!.GetBelow<ItemList<ItemDataSet>>(true)!;

    protected override void Steps()
    {
        Act("from the menu", () =>
        {
            Play.OnServer(static me =>
            {
                new RichCommand().Run(me, "");
                me.SetLevel(12);
            });
            Play.Run(1);
            Play.OpenMenu();
            Play.ClickEntry(MenuIds.Equipment);
            Play.Run(1);
        });
        Act("the chest", () => ClickRow("BodySlots", 2));
        Act("a better coat", () => Pick(Artisan));
        Act("put on", () => Click("Decide"));
        Act("done", () => Play.Run(1));
    }

    private void Pick(int kind)
    {
        int index = Choice.Items.ToList().FindIndex(item => item.nItemSrcId == kind);
        Choice.ScrollTo(index);
        Play.Run(0.3);
        Play.Click(Choice.Rows.GetItem(index)!.Child("Cell0")!);
        Play.Run(0.5);
    }

    private void ClickRow(string list, int index)
    {
        Play.Click(Scene.Find(list)!.GetBelow<ItemList<int>>(true)!.Rows.GetItem(index)!.Child("Cell0")!);
        Play.Run(0.5);
    }

    private void Click(string name)
    {
        Play.Click(Scene.Find(name)!);
        Play.Run(0.5);
    }
}
