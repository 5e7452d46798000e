/*
 * Tests how the focus moves between controls by arrow keys and Tab. Control puts a touchable box
 * of 40 by 40 on the screen, with an Ear that writes down the navigation messages and a
 * ZQUIKeyNavigation that is returned. The tests run Frames after building. Some then ask GetRight
 * or GetDown directly, others press keys and look at EventCamera.Hovered. Heard gives what was
 * said since it was last asked, so the order of the checks matters.
 */
using Engine;
using Kit;
using Widgets;
using WidgetTests;
using Xunit;
using yxMobile;
using static yxMobile.ZQUIKeyNavigation;

namespace ClientTests;

public sealed class KeyNavigationTests : Ui
{
    /// <summary>
    /// The rows fit a distance in which the step aside is doubled before squaring: 100² + 60² =
    /// 13600 is nearer than 120² = 14400, but 100² + 80² = 16400 is not. At 50, 50 the angle is
    /// just an eighth of a turn; at 50, 52 it is beyond, so even 400 away wins.
    /// </summary>
    [Theory]
    [InlineData("nearer aside beats further on the line", 100, 30, 120, 0, "a")]
    [InlineData("steps aside count double", 100, 40, 120, 0, "b")]
    [InlineData("an eighth of a turn is still to the right", 50, 50, -10, 0, "a")]
    [InlineData("more is not", 50, 52, 400, 0, "b")]
    [InlineData("of equals the later one", 100, 0, 100, 0, "b")]
    public void The_right_arrow_finds_its_neighbour_by_place(string why, float ax, float ay, float bx, float by, string found)
    {
        ZQUIKeyNavigation from = Control("from", 0, 0);
        Control("a", ax, ay);
        // It must be made after a, because the last row expects the later of two equally near
        // controls.
        Control("b", bx, by);
        Frames();
        Assert.True(found == from.GetRight()?.Name, why);
    }

    [Fact]
    public void A_wide_row_leads_aside_to_what_stands_beside_it_and_down_to_the_next_button_however_far_aside()
    {
        // The row spans -150 to 150, so the box at 120 lies within its width and is not beside it,
        // while the one at 260 is. The lowest box is 400 aside and only 120 down, yet GetDown
        // finds it.
        ZQUIKeyNavigation row = Box("row", 0, 0, 300, 60).Touch().Node.Steered();
        Box("over the row", 120, 60, 60, 30).Touch().Node.Steered();
        Box("beside", 260, 100, 60, 30).Touch().Node.Steered();
        Box("below", 400, -120, 60, 30).Touch().Node.Steered();
        Frames();
        Assert.Equal(("beside", "below"), (row.GetRight()?.Name, row.GetDown()?.Name));
    }

    [Fact]
    public void Neighbours_that_are_set_come_first_unless_they_are_off_and_constraints_forbid_the_search()
    {
        ZQUIKeyNavigation from = Control("from", 0, 0), far = Control("far", -300, 200), near = Control("near", 100, 0);
        Frames();
        from.onRight = far.Node;
        Assert.Same(far.Node, from.GetRight());
        // A set neighbour whose touch area is off is passed over, and the search by place takes
        // its turn.
        far.Node.Get<TouchArea>()!.Enabled = false;
        Assert.Same(near.Node, from.GetRight());
        from.constraint = Constraint.Vertical;
        Assert.Null(from.GetRight());
        // The constraint is still Vertical here: it forbids the search to the right, not a
        // neighbour that was set.
        far.Node.Get<TouchArea>()!.Enabled = true;
        Assert.Same(far.Node, from.GetRight());
        (from.constraint, from.onRight, near.constraint) = (Constraint.None, null, Constraint.Explicit);
        // A control with the constraint Explicit is not found by the search of others either, and
        // far stands to the left.
        Assert.Null(from.GetRight());
        near.constraint = Constraint.None;
        near.Node.Get<Widget>()!.Alpha = 0;
        Assert.Null(from.GetRight());
    }

    [Fact]
    public void A_step_tells_both_ends_and_an_edge_is_refused_aloud_once()
    {
        ZQUIKeyNavigation a = Control("a", 0, 0), b = Control("b", 100, 0);
        Frames();
        a.SetFocus();
        Assert.Equal("a+", Heard());
        Press(KeyCode.Right);
        Assert.Equal("a moved,a-,b+", Heard());
        // Three refused presses in a row give two reports; after 20 quiet frames a refusal is
        // reported again.
        Press(KeyCode.Right);
        Press(KeyCode.Right);
        Press(KeyCode.Down);
        Assert.Equal("b stuck,b stuck", Heard());
        Frames(20);
        Press(KeyCode.Down);
        Assert.Equal("b stuck", Heard());
        Assert.Same(b.Node, EventCamera.Hovered);
    }

    [Fact]
    public void A_handler_may_ask_for_the_focus_again()
    {
        ZQUIKeyNavigation a = Control("a", 0, 0);
        int told = 0;
        // The count must stay 1: if the nested SetFocus told the handler again, the two would call
        // each other without end.
        a.onFocusNavigate = _ =>
        {
            told++;
            a.SetFocus();
        };
        Frames();
        a.SetFocus();
        Assert.Equal((1, a.Node), (told, EventCamera.NavTarget));
    }

    [Fact]
    public void Tab_goes_on_to_the_next_field_and_shift_tab_back()
    {
        TextInput first = Root.TextField("first", "", 0, 100, 200, 10), second = Root.TextField("second", "", 0, 0, 200, 10);
        Frames();
        first.IsSelected = true;
        Press(KeyCode.Tab);
        Assert.True(second.IsSelected);
        Press(KeyCode.Tab, KeyModifiers.Shift);
        Assert.True(first.IsSelected);
        Press(KeyCode.Down);
        Assert.True(first.IsSelected, "arrows belong to the field");
        // Escape takes the keyboard from the field, so the next Down moves on to the second one.
        Press(KeyCode.Escape);
        Press(KeyCode.Down);
        Assert.Same(second.Node, EventCamera.Hovered);
    }

    [Theory]
    [InlineData(0.02)]
    [InlineData(0.13)]
    public void A_held_arrow_goes_through_a_long_list_and_back_and_its_row_is_always_seen(double seconds)
    {
        ZQUIVrWrapContent list = Root.List<ZQUIVrWrapContent>("list", 0, 0, 300, 400);
        Control("below", 0, -280);
        list.Fill(60, 68, static row =>
        {
            Widget widget = row.Widget(1);
            widget.Pivot = Pivot.Top;
            widget.SetSize(300, 62);
            widget.Touch();
        }, static (_, _) => { });
        Frames();
        SetFocus(list.GetViewInTopItem());
        Assert.Equal(0, ItemAtFocus());
        for (int i = 1; i < 60; i++)
        {
            // One press for each frame of the given length, so the list must keep up with a step
            // in every frame.
            RawInput.InjectPress(KeyCode.Down);
            Frames(1, seconds);
            Assert.Equal(i, ItemAtFocus());
            // Only the run with frames of 0.13 seconds checks at each step that the row is in
            // sight.
            Assert.True(seconds < 0.1 || IsSeen(), $"row {i} is seen");
        }
        Press(KeyCode.Down);
        Assert.Equal("below", EventCamera.Hovered!.Name);
        Frames(40);
        Press(KeyCode.Up);
        for (int i = 58; i >= 0; i--)
        {
            RawInput.InjectPress(KeyCode.Up);
            Frames(1, seconds);
            Assert.Equal(i, ItemAtFocus());
        }
        Frames(40);
        Widget top = EventCamera.Hovered!.Get<Widget>()!;
        // The list is 400 high around 0, so its upper edge is at 200; the first row may stand at
        // most 1 over it and less than 20 under it.
        Assert.True(top.Corners[1].Y is <= 201 and > 180, $"the first row stands at the upper end, not at {top.Corners[1].Y}");

        static bool IsSeen() => EventCamera.Hovered!.Get<Widget>() is { } row && row.Panel!.Shows((row.Corners[0] + row.Corners[2]) / 2);

        static int ItemAtFocus() => EventCamera.Hovered!.Get<ZQUIVrItem>()!.ItemIndex;
    }

    private ZQUIKeyNavigation Control(string name, float x, float y)
    {
        Node node = Box(name, x, y, 40, 40).Touch().Node;
        node.Add(new Ear { Said = Said });
        return node.Add<ZQUIKeyNavigation>();
    }

    /// <summary>
    /// Its two handlers override nothing and belong to no interface, so they are reached by name;
    /// renaming them would silence the tests.
    /// </summary>
    private sealed class Ear : Behaviour
    {
        public required List<string> Said { get; init; }

        public void OnNavigateMoveKey(bool moved) => Said.Add($"{Node.Name} {(moved ? "moved" : "stuck")}");

        public void OnFocusNavigate(bool isFocus) => Said.Add($"{Node.Name}{(isFocus ? "+" : "-")}");
    }
}
