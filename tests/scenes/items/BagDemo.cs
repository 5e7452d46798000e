using Scenes.Menu;
using Scenes.Play;
using Server;
using yxMobile;

namespace Scenes.Items;

/// <summary>The bag in the running game, filled with some of everything: reading, locking, a shortcut, more room, using, and a drop.</summary>
public sealed class BagDemo : PlayDemo
{
    private const int RedPotion = 402;

    private static ItemWindowControl_New Bag => ItemWindowControl_New.Instance!;

    private static IReadOnlyList<ItemDataSet> Listed => List.Items;

    private static global::Kit.ItemList<ItemDataSet> List => Bag.Node.GetBelow<global::Kit.ItemList<ItemDataSet>>()!;

    protected override void Steps()
    {
        long locked = 0;
        int potions = 0;
        Act("from the menu", () =>
        {
            Play.OnServer(static me => new RichCommand().Run(me, ""));
            Play.Run(0.5);
            Play.OpenMenu();
            Play.ClickEntry(MenuIds.Item);
            Play.Run(0.5);
        });
        Act("equipment", () =>
        {
            Pick(static item => item.isWeapon());
            Play.Run(1.5);
        });
        Act("zoomed", () => Click("Zoom"));
        Act("locked", () =>
        {
            Click("Zoom");
            Click("Turn");
            locked = Bag.selectedItem!.lItemId;
            Click("Lock");
        });
        Act("filter", () =>
        {
            Press(KeyCode.Escape);
            Click("Filter");
        });
        Act("a potion", () =>
        {
            Click("POTION");
            Pick(static item => item.nItemSrcId == RedPotion);
        });
        Act("shortcut", () =>
        {
            Click("Register");
            Click("Switch");
            Click("Slot2");
        });
        Act("more room", () =>
        {
            Click("Yes");
            Click("Enlarge");
        });
        Check("the potion is on the second page", static () => ShortcutManager2.getInstance().getShortcutItem(RedPotion) is [1, 2]);
        Act("bought", () => Click("Buy"));
        Check("both sides have the room", () => Play.Game.m_itemSlotMax == 160 && Play.OnServer(static me => me.Bag.Capacity) == 160);
        Act("use it?", () =>
        {
            Press(KeyCode.Escape);
            potions = Play.Game.getHaveItemNum(RedPotion);
            Click("Use");
        });
        Act("used, and a drop", () =>
        {
            Click("Btn0");
            Play.Game.m_MainUI.m_itemDropGetEffect.Add("You got Dawnblade!", ItemDataSet.RareNameId.LegendRare, withTreasureBox: false, extraEffect: 0);
            Play.Run(1.3);
        });
        Check("one potion went, and the bag closed", () => Play.Game.getHaveItemNum(RedPotion) == potions - 1 && ItemWindowControl_New.Instance is null);
        Check("the server has the lock", () => Play.OnServer(me => me.Bag.Find(locked).IsLocked));
        Act("again, by keys", () =>
        {
            Play.OpenMenu();
            Play.ClickEntry(MenuIds.Item);
            Play.Run(0.5);
            Press(KeyCode.Down);
            Press(KeyCode.Down);
            Press(KeyCode.Return);
        });
        Check("the filter is kept and a row is chosen", static () => Listed.All(static item => item.isCategoryUse()) && Bag.selectedItem is not null);
        Act("left", () =>
        {
            Press(KeyCode.Escape);
            Press(KeyCode.Escape);
        });
        Check("the field has the input", () => ItemWindowControl_New.Instance is null && Play.Game.m_controlMode == GameDataSet.CTRLMODE_NORMAL);
    }

    private static IEnumerable<Node> Shown(Node node) => node.Active ? node.Children.SelectMany(Shown).Prepend(node) : [];

    private void Click(string name) => Click(Shown(Bag.Node).Last(node => node.Name == name && node.Get<TouchArea>() is not null));

    private void Click(Node control)
    {
        Play.Click(control);
        Play.Run(0.45);
    }

    private void Press(KeyCode key)
    {
        Play.Press(key);
        Play.Run(0.45);
    }

    private void Pick(Func<ItemDataSet, bool> wanted)
    {
        ItemDataSet item = Listed.First(wanted);
        List.ScrollTo(Listed.ToList().IndexOf(item));
        Play.Run(0.2);
        Click(Shown(List.Node).First(node => node.Get<Label>()?.Text == item.getName()));
    }
}
