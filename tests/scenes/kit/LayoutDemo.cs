/*
 * Builds four kinds of screens from flows, which arrange their children themselves, so the code
 * gives sizes, gaps and corners but no coordinates. Each step in Build gets a root of its own and
 * hands it to the method that fills it. Both lists are given a function that makes the parts of
 * one row or tile and returns another that fills them for an item. The data is invented, and the
 * one thing that reacts to a choice is the item name, which the check reads.
 */
using Kit;
using orv;
using Scenes.Widgets;

namespace Scenes.Kit;

/// <summary>The four kinds of screens that flows are made for, without one place or depth: items, a list, a dialog, the field display.</summary>
public sealed class LayoutDemo : Demo
{
    private static readonly string[] s_icons = ["ITEM_ICON_WEAPON_SWORD", "ITEM_ICON_WEAPON_STAFF", "ITEM_ICON_SHIELD_SMALL", "ITEM_ICON_ARMOR_HEAD"];

    public override void Build()
    {
        Step("list beside detail", static () => Items(Root()));
        // The bag's items are the numbers from 0 up, so the tile Cell2 stands for item 2 and the
        // name becomes Blade 2.
        Step("a tile is chosen", static () => Hand.Click(Hand.On(Scene.Find("Cell2")!)));
        Check("its details show", static () => Scene.Find("ItemName")!.Get<Label>()!.Text == "Blade 2");
        Step("list", static () => Quests(Root(), 200));
        // The same window without quests, which shows the empty text and a disabled button.
        Step("empty list", static () => Quests(Root(), 0));
        Step("dialog", static () => Amount(Root()));
        Step("corners", static () => Field(Root()));
    }

    private static Node Root() => Sample.OpenOverLand("en").Add("View").Panel(100).Node;

    private static void Items(Node root)
    {
        WindowFrame window = root.Window("Items", WindowSize.Large, "sign_bag");
        Flow purse = window.Header.Row().On(Ground.Well).Padded(Sizes.Base, Sizes.Small).Wide(160).Aligned(Pivot.Centre);
        purse.Icon("Coin", "sign_money", 24);
        purse.Text("Money", "128,450").Grow().Aligned(Pivot.Right);

        (Flow left, Flow detail) = window.Body.ListAndDetail(detailWidth: 480);
        left.Tabs("Kinds", ["All", "Weapons", "Armour", "Tools"]);
        Flow tools = left.Row();
        tools.DropDown("Order", ["Rarest first", "Newest first"], "Rarest first", height: Sizes.SmallButton);
        tools.TextField("Search", "Search", 20);
        tools.Text("Count", "35 / 80", tone: Tone.Second);
        // The outer function runs to make a tile, the returned one to show an item in it. The slot
        // is captured in between, so filling needs no lookup.
        ItemList<int> bag = left.Tiles<int>("Bag", static tile =>
        {
            ItemSlot slot = tile.Slot("Slot");
            // Remainders spread few icons and rarities over many items: item 7 gets icon 3, rarity
            // 1 and a count of 7.
            return item => slot.Show(s_icons[item % s_icons.Length], (Rarity)(item % 6), item);
        });

        Flow head = detail.Row(gap: Sizes.Wide);
        head.Slot("Picture", 88).Show(s_icons[0], Rarity.SR);
        Flow names = head.Column(gap: Sizes.Hair);
        Label name = names.Text("ItemName", "Dawnblade", TextStyle.Title);
        Flow kind = names.Row();
        kind.Badge("Rarity", "SR", Rarity.SR.Tone());
        kind.Text("Kind", "Sword, from Lv 22", TextStyle.Small, Tone.Second);
        detail.Line();
        // Each pass of the loop adds exactly four cells, which make up one row. Adding or dropping
        // a text there means changing the 4 here, or the columns shift.
        Flow table = detail.Grid(4, gap: Sizes.Hair);
        table.Gap = new(Sizes.Group, Sizes.Hair);
        foreach ((string value, int before, int after) in ((string, int, int)[])[("Attack", 128, 146), ("Magic", 40, 52), ("Speed", 31, 27)])
        {
            table.Text("Name", value).Grow();
            table.Text("Before", $"{before}", tone: Tone.Second).Aligned(Pivot.Right);
            table.Text("After", $"{after}").Aligned(Pivot.Right);
            // The format has one part for zero and above and one for below: 146 after 128 gives
            // +18, and a loss of 3 would give -3.
            table.Text("Change", $"{after - before:+0;-0}", tone: after > before ? Tone.Good : Tone.Bad).Aligned(Pivot.Right);
        }
        detail.Column().On(Ground.Well).Paragraph("Story", "A blade forged in the light of dawn. Beside a lamp its attack rises by 8 %.");
        detail.Space();
        detail.Value("Price", "Sells for", "1,200");

        // The hints for the tabs are spread into the same list, ahead of the one for closing.
        window.Footer.Hints([.. TabKeys.Hints("Tabs"), (DisplayKeyCode.KEY_CLEAR, "Close")]);
        window.Footer.Button("Sell", "Sell", ButtonKind.Reward);
        window.Footer.Button("Equip", "Equip", ButtonKind.Yes, "glyph_check");

        // Only the name follows the choice. The picture, badge, table and price keep their sample
        // values.
        bag.Picked += item => name.Text = $"Blade {item}";
        bag.Show([.. Enumerable.Range(0, 80)], chosen: 1);
    }

    private static void Quests(Node root, int count)
    {
        WindowFrame window = root.Window("Quest board", WindowSize.Medium, "sign_quests");
        window.HasBack = true;
        window.Body.Tabs("States", ["Open", "Running", "Done"]);
        // As in the bag, the parts are made once for a row and captured by the function that fills
        // it. That function must set whatever differs between quests, because a row may have shown
        // another one before.
        ItemList<int> list = window.Body.List<int>("Quests", static row =>
        {
            row.Icon("Icon", s_icons[0]);
            Flow lines = row.Column(gap: 0).Grow();
            Label title = lines.Text("Title"), place = lines.Text("Place", style: TextStyle.Small, tone: Tone.Second);
            Label isNew = row.Badge("New", "NEW", Tones.Danger);
            row.Icon("Coin", "sign_money", 24);
            Label reward = row.Text("Reward").Wide(64).Aligned(Pivot.Right);
            return quest =>
            {
                // Titles repeat the sentence one to four times to try rows with short and long
                // texts: quest 3 has four, quest 4 one again.
                title.Text = string.Concat(Enumerable.Repeat("Gather seven moon acorns. ", quest % 4 + 1));
                (place.Text, reward.Text) = ($"Lamp Bay, Lv {quest + 1}", $"{quest * 640:#,0}");
                // The badge call returns the label inside, so its parent is switched to hide the
                // whole badge. Quests 0, 3, 6 and so on show it.
                isNew.Node.Parent!.Active = quest % 3 == 0;
            };
        });
        window.Footer.Button("Accept", "Accept the quest", ButtonKind.Yes).IsEnabled = count > 0;
        list.EmptyText = "Nobody needs help today.";
        // The chosen index is 1 even when the count is 0, so Show has to cope with an index
        // outside the list.
        list.Show([.. Enumerable.Range(0, count)], chosen: 1);
    }

    private static void Amount(Node root)
    {
        WindowFrame dialog = root.Dialog("glyph_check", ButtonKind.Reward);
        dialog.Body.Paragraph("Question", "How many of these potions would you like to sell to the harbour smith?", TextStyle.Button);
        Flow amount = dialog.Body.Row();
        amount.IconButton("Less", "glyph_minus");
        // The number sits in a row of its own that grows to take up the room between the two
        // buttons.
        amount.Row().On(Ground.Well).Padded(0, 0).Holding(Pivot.Centre).Grow().Text("Amount", "12", TextStyle.Number);
        amount.IconButton("More", "glyph_plus");
        dialog.Body.Slider("Slider", 0.5f);
        dialog.Footer.Button("No", "Cancel").Cancels();
        dialog.Footer.Button("Yes", "Sell", ButtonKind.Reward);
    }

    private static void Field(Node root)
    {
        // Each group hangs on a corner or edge of the root and is laid out apart from the others,
        // so one can grow without moving the rest.
        Flow own = root.Corner(Pivot.TopLeft).Row().Holding(Pivot.TopLeft);
        own.Slot("Face", 80).Pinned(Pivot.BottomRight).Badge("Level", "24", Tones.Reward);
        Flow bars = own.Column(gap: Sizes.Hair).Wide(240);
        bars.Text("Name", "Linnea");
        Gauge health = bars.Gauge("Hp", Tones.Gauges.Hp);
        health.Set(0.8f);
        // The text lies over the bar and is set apart from it: changing the fill doesn't change
        // the numbers, nor the other way round.
        health.Pinned(Pivot.Centre).Text("Value", "1,184 / 1,420", TextStyle.Small);
        bars.Gauge("Mp", Tones.Gauges.Mp, 14).Set(0.5f);

        Flow target = root.Corner(Pivot.Top).Column(gap: Sizes.Hair).On(Ground.Plate).Wide(376);
        target.Value("Target", "Moss Boar", "Lv 26");
        target.Gauge("Hp", Tones.Gauges.EnemyHp).Set(0.62f);

        Flow right = root.Corner(Pivot.TopRight);
        right.IconButton("Menu", "glyph_menu").Pinned(Pivot.TopRight).Badge("News", "3", Tones.Danger);
        Flow quests = right.Column(gap: 0).On(Ground.Plate).Wide(240);
        quests.Text("Quest", "Trouble on the road", tone: Tone.Title);
        quests.Value("Task", "Defeat boars", "2 / 5");

        Flow shortcuts = root.Corner(Pivot.Bottom).Row(gap: Sizes.SlotGap);
        for (int i = 0; i < s_icons.Length; i++)
        {
            ItemSlot slot = shortcuts.Slot($"Shortcut{i}");
            slot.Show(s_icons[i]);
            // Keys count from 1 while the icons count from 0, so the four slots read 1 to 4.
            slot.Pinned(Pivot.TopLeft).Badge("Key", $"{i + 1}", Tones.Paper);
        }
        root.Corner(Pivot.BottomRight).IconButton("Attack", "glyph_crossed-swords", ButtonKind.Paper, 104);
    }
}
