/*
 * Fills a wrapping list with five hundred items that share ten rows, then moves it by wheel,
 * throw, overpull, scroll bar and jump. Make builds a row once and Show fills it for whichever
 * item it stands for, so the item must be looked up anew at each use. Two drop lists beside it are
 * then worked by mouse and keys. The steps share the chosen item and the scroll position, so they
 * cannot be reordered freely.
 */
using Kit;
using yxMobile;

namespace Scenes.Widgets;

/// <summary>A list of five hundred rows that has only a few, moved in every way.</summary>
public sealed class ListsDemo : Demo
{
    private static readonly string[] s_names = ["木の杖", "火のいし", "Traveller's cloak", "青い鳥の羽", "Old map", "銀のゆびわ", "ねむり草", "Lantern"];

    public override void Build()
    {
        Node page = SampleLook.Open();
        page.Add<FocusRing>();
        Node window = page.Add("Window", -220, 0);
        window.InkPanel(560, 620);
        ZQUIVrWrapContent list = window.List<ZQUIVrWrapContent>("List", -12, -10, 480, 520);
        // No item has the index -1, so nothing starts as chosen. The second number counts calls of
        // Make, which proves that rows are reused.
        int chosen = -1, made = 0;
        void Make(Node row)
        {
            made++;
            Sprite ground = row.Sprite("row", 1);
            ground.Pivot = Pivot.Top;
            ground.SetSize(480, Sizes.Row);
            row.Text("Name", "", TextStyle.Strong, Tones.OnInk.Main, -215, -Sizes.Row / 2f, Pivot.Left, 2);
            ground.Click(() =>
            {
                // Read at the click and not when the row is made, since the row stands for other
                // items as the list moves.
                chosen = row.Get<ZQUIVrItem>()!.ItemIndex;
                // Refreshes all rows, as the one chosen before must lose its colour too.
                list.UpdateAllItems();
            });
        }
        // Sets both text and colour each time, or a reused row would keep those of its last item.
        // Item 9 gives "10  火のいし", as 9 % 8 is 1.
        void Show(Node row, int item)
        {
            Label name = row.Child("Name")!.Get<Label>()!;
            name.Text = $"{item + 1}  {s_names[item % s_names.Length]}";
            name.Colour = item == chosen ? Tones.OnPaper.Main : Tones.OnInk.Main;
        }
        list.Fill(500, Sizes.Row + Sizes.RowGap, Make, Show);
        ScrollView view = list.GetScrollView()!;
        // Finds the row that shows an item now. First throws when the item has no active row, so
        // ask only for items in sight.
        Node Row(int item) => list.Node.Children.First(r => r.Active && r.Get<ZQUIVrItem>()!.ItemIndex == item);
        DropList order = window.Parent!.DropDown("Order", ["新しい順", "レア度の高い順", "名前順 A-Z"], "新しい順", 280, 250, 260, static () => { },
            "glyph_sort-reverse-variant");
        DropList level = window.Parent!.DropDown("Level", [.. Enumerable.Range(1, 60).Select(static n => $"Lv. {n}")], "Lv. 24", 280, -200,
            260, static () => { });

        Step("first rows", static () => { });
        Check("ten rows for five hundred items", () => made == 10 && list.ItemTopIndex == 0);
        Step("the wheel", () =>
        {
            Hand.Point(Hand.On(Row(2)));
            RawInput.InjectWheel(-3);
        }, 1);
        Check("three notches down", () => list.ItemTopIndex is 3 or 4);
        Step("a click chooses", () => Hand.Click(Hand.On(Row(6))));
        Check("that row", () => chosen == 6);
        // Only five moves over a long way, so the list still has speed when the button is let go;
        // a drag must not count as a click.
        Step("thrown", () => Hand.Drag(Hand.On(Row(7)), Hand.On(Row(5), 0, 100), 5), 0.1);
        Step("it glides on", static () => { }, 2);
        Check("and chose nothing", () => chosen == 6 && list.ItemTopIndex > 8);
        Step("pulled over its start", () =>
        {
            view.Reset();
            // A frame after the reset lets the rows take their places before Row(1) is looked up.
            Host.Frame(1 / 30.0);
            Hand.Hold(Hand.On(Row(1)));
            Host.Frame(1 / 30.0);
            // Moves from 78 above the window's middle to 142 below it and keeps the button down;
            // the next step lets go.
            for (int i = 1; i < 12; i++)
            {
                Hand.Point(Hand.On(window, 0, 100 - i * 22));
                Host.Frame(1 / 30.0);
            }
        }, 0.1);
        Step("springs back", Hand.LetGo, 1);
        // The first row must rest 8 below the panel's upper edge, give or take 2.
        Check("to the first row", () => list.ItemTopIndex == 0 && Math.Abs(Row(0).Position.Y - view.Panel.Corners[1].Y + 8) < 2);
        Step("the bar", () =>
        {
            Widget thumb = view.Vertical!.Foreground!;
            Hand.Drag(Hand.On(thumb.Node), Hand.On(thumb.Node, 0, -240));
        });
        Check("half way", () => list.ItemTopIndex is > 200 and < 300);
        Step("a jump to the end", () => list.ScrollTo(499));
        Step("a short choice list", () => Hand.Click(Hand.On(order.Node)));
        Check("it is open", () => DropList.Open == order);
        Step("one further down", static () => RawInput.InjectPress(KeyCode.Down));
        Step("taken by return", static () => RawInput.InjectPress(KeyCode.Return));
        Check("and closed", () => order.Value == "レア度の高い順" && DropList.Open is null);
        Step("a long one", () => Hand.Click(Hand.On(level.Node)));
        // Down only moves the mark. Without Return the value stays, which the last check relies
        // on.
        Step("keys move it along", static () =>
        {
            for (int i = 0; i < 9; i++)
            {
                RawInput.InjectPress(KeyCode.Down);
                Host.Frame(1 / 60.0);
            }
        });
        Step("a press elsewhere closes it", static () => Hand.Click(new(60, 60)));
        Check("without a change", () => level.Value == "Lv. 24" && DropList.Open is null);
    }
}
