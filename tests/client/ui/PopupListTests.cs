/*
 * Tests the drop-down list: opening, choosing by mouse and keys, scrolling, its place on the
 * screen and its closing. Make builds a short list on a plain box, MakeLong one of 60 items that
 * carry their number as data. The open list is a node of its own in the scene, found by the name
 * "Drop-down List", and DropList.Open holds the one that is open. The tests mostly let frames pass
 * after opening, before they look at rows or click them.
 */
using Engine;
using Kit;
using Widgets;
using WidgetTests;
using Xunit;
using yxMobile;

namespace ClientTests;

public sealed class PopupListTests : Ui
{
    [Fact]
    public void It_opens_beside_its_widget_takes_an_item_and_closes_for_a_press_elsewhere()
    {
        DropList list = Make(200, "a", "b", "c");
        list.OnChange.Add(() => Said.Add(list.Value));
        Click(100, 200);
        Assert.Same(list, DropList.Open);
        Frames(10);
        // The list has other children too, such as its background; only the rows have a Label of
        // their own.
        Node[] rows = [.. Scene.Find("Drop-down List")!.Children.Where(static n => n.Get<Label>() is not null)];
        Assert.Equal(3, rows.Length);
        // The widget is 40 high around 200, so its lower edge is at 180.
        Assert.True(rows[0].Position.Y < 180 && rows[2].Position.Y > 0, "it hangs below its widget");
        // A row's position is its upper edge, so 5 less lies inside it.
        Click(100, rows[1].Position.Y - 5);
        Assert.Equal("b", Heard());
        Assert.Null(DropList.Open);
        Click(100, 200);
        Click(-400, -200);
        Assert.Equal("", Heard());
        Assert.Null(DropList.Open);
        Assert.Null(Scene.Find("Drop-down List"));
    }

    [Fact]
    public void Of_two_equal_texts_the_one_that_was_taken_counts()
    {
        DropList list = Make(200, "a", "a");
        list.Value = "a";
        list.OnChange.Add(() => Said.Add($"{list.SelectedIndex}"));
        // Item 1 is taken twice but told once, since the second time nothing changes. Its text
        // equals that of item 0, so the change must be judged by the index: comparing texts would
        // tell nothing at all.
        foreach (int item in (int[])[1, 1, 0])
        {
            Click(100, 200);
            Frames(10);
            Click(100, Scene.Find("Drop-down List")!.Children.Where(static n => n.Get<Label>() is not null).ElementAt(item).Position.Y - 5);
        }
        Assert.Equal("1,0", Heard());
    }

    [Fact]
    public void Keys_walk_through_a_long_list_near_the_lower_edge()
    {
        DropList list = MakeLong(100, 0, y: -300);
        Click(100, -300);
        Frames(10);
        // From item 0, 25 steps down and one up lead to item 24.
        for (int i = 0; i < 25; i++)
        {
            Press(KeyCode.Down);
            Frames(5);
        }
        Press(KeyCode.Up);
        Frames(40);
        Panel window = Scene.Find("Drop-down List")!.Child("ScrollView")!.Get<Panel>()!;
        Node row = window.Node.Child("Grid")!.Children.First(static r => r.Get<ZQUIVrItem>()!.ItemIndex == 24);
        // Checks a point just below the row's upper edge and one 34 below it, so a row cut off at
        // either end fails.
        Assert.True(window.Shows(row.Position + new Vector3(0, -2, 0)) && window.Shows(row.Position + new Vector3(0, -34, 0)), "the chosen row can be seen");
        Assert.True(window.Corners[0].Y > -300, "it stands above its widget");
        Press(KeyCode.Return);
        Assert.Equal("24", list.Value);
        Click(100, -300);
        Press(KeyCode.Escape);
        Assert.Equal(("24", null), (list.Value, DropList.Open));
    }

    [Fact]
    public void A_value_whose_item_is_gone_is_forgotten_when_the_list_opens()
    {
        DropList list = Make(200, "a", "b");
        list.Value = "b";
        list.Items.Remove("b");
        // Removing the item leaves the value alone; it is checked against the items when the list
        // opens.
        Click(100, 200);
        Press(KeyCode.Escape);
        Assert.Equal("", list.Value);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(31)]
    [InlineData(59)]
    public void A_long_list_opens_with_all_of_its_value_in_sight_and_return_keeps_it(int item)
    {
        ZQUIPopupList list = MakeLong(0, item);
        Click(0, 200);
        Frames(20);
        Node row = Scene.Find("Drop-down List")!.Child("ScrollView/Grid")!.Children.Single(r => r.Active && r.Get<ZQUIVrItem>()!.ItemIndex == item);
        // A result of 0 means that the row needs no scrolling to be wholly in sight.
        Assert.Equal(0, list.CheckScrollInView(row));
        Press(KeyCode.Return);
        Assert.Equal(($"{item}", item, null), (list.value, (int)list.data!, DropList.Open));
    }

    [Fact]
    public void The_highlight_follows_a_list_that_is_scrolled_by_its_bar()
    {
        ZQUIPopupList list = MakeLong(0, 0);
        Click(0, 200);
        Frames(10);
        Scene.Find("Drop-down List")!.GetBelow<ScrollBar>()!.Value = 1;
        Frames(2);
        Press(KeyCode.Return);
        // Moving the bar to its end leaves item 0 out of sight, so Return must take a row near the
        // end. The range allows for small differences in the layout.
        Assert.InRange((int)list.data!, 51, 53);
    }

    [Fact]
    public void It_stays_on_the_screen_and_closes_when_its_items_go()
    {
        ZQUIPopupList list = MakeLong(560, 0);
        list.AddItem("a text that is much wider than the widget from which the list opens");
        Click(560, 200);
        // The pointer's field is 1280 wide, so the right edge of the screen is at 640. The long
        // text would push the list beyond it, as the widget itself already stands at 560.
        Assert.InRange(Scene.Find("Drop-down List")!.Child("Background")!.Get<Widget>()!.Corners[2].X, 600, 640);
        list.Clear();
        Frames(2);
        Assert.Equal(("", null), (Heard(), DropList.Open));
    }

    /// <summary>
    /// At this font size each item adds 28, and 20 come on top: 10 items need 300, 20 need 580. A
    /// limit of 0 means none of its own, so 580 fits, but 30 items would need 860 and are held at
    /// 706. When it scrolls, the view is the height less the border of 8 on both sides, 386 - 16 =
    /// 370.
    /// </summary>
    [Theory]
    [InlineData(10, 400, 300, false)]
    [InlineData(20, 400, 386, true)]
    [InlineData(20, 0, 580, false)]
    [InlineData(30, 0, 706, true)]
    public void It_scrolls_only_above_its_limit(int count, int limit, int height, bool scrolls)
    {
        ZQUIPopupList list = Make(300, [.. Enumerable.Range(0, count).Select(static n => $"{n}")]);
        (list.limitHeight, list.FontSize, list.BackgroundBorder, list.IsAnimated) = (limit, 24, new(8, 8), false);
        list.Show();
        Node open = Scene.Find("Drop-down List")!;
        Assert.Equal((height, scrolls), (open.Child("Background")!.Get<Widget>()!.Height, open.Child("ScrollView") is not null));
        Assert.Equal(scrolls ? height - 16 : null, open.Child("ScrollView")?.Get<Panel>()!.ViewSize.Y);
    }

    [Fact]
    public void A_second_list_does_not_open_over_the_first()
    {
        DropList first = Make(200, "a"), second = Make(-200, "b");
        first.Show();
        second.Show();
        Frames(2);
        Assert.Same(first, DropList.Open);
    }

    [Fact]
    public void Opened_by_its_owner_over_something_else_it_stands_at_the_pointer()
    {
        ZQUIPopupList list = Make(200, "a", "b");
        list.OpenOn = DropOpening.Manual;
        Click(100, 200);
        Assert.Null(DropList.Open);
        Box("other", -300, 100, 80, 80).Click(list.Show);
        Click(-310, 90);
        Frames(2);
        // The widget stands at 100, 200, so this place can only come from the click on the other
        // box.
        Assert.Equal(new(-310, 90, 0), Scene.Find("Drop-down List")!.Position);
    }

    private ZQUIPopupList MakeLong(float x, int chosen, float y = 200)
    {
        Skin.Wear("ja");
        // The value is given before the items exist, and they must be filled in before the list
        // opens, or it would be forgotten.
        ZQUIPopupList list = Root.DropDown("drop", [], $"{chosen}", x, y, 140, static () => { });
        for (int i = 0; i < 60; i++)
        {
            list.AddItem($"{i}", i);
        }
        Frames();
        return list;
    }

    private ZQUIPopupList Make(float y, params string[] items)
    {
        Skin.Wear("ja");
        // The box is 200 wide around 100 and 40 high around y, which is where the tests click.
        ZQUIPopupList list = Box("drop", 100, y, 200, 40).Touch().Node.Add(new ZQUIPopupList());
        list.Items.AddRange(items);
        Frames();
        return list;
    }
}
