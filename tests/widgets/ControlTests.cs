/*
 * Drives sliders, toggles, buttons, grids, tables and scrolling lists with made-up input and
 * checks the values, colours and places that come out. Ui supplies the tools: Box builds a widget,
 * Click, Drag and MoveMouse play the mouse, and Frames lets time pass. Handlers put words into
 * Said, and Heard returns them joined by commas and empties it, so a check covers only what was
 * said since the last one.
 */
using Engine;
using Widgets;
using Xunit;

namespace WidgetTests;

public sealed class ControlTests : Ui
{
    [Theory]
    [InlineData(BarDirection.LeftToRight, 100, 0, 0.75f)]
    [InlineData(BarDirection.RightToLeft, 100, 0, 0.25f)]
    [InlineData(BarDirection.BottomToTop, 0, -50, 0.25f)]
    [InlineData(BarDirection.TopToBottom, 0, -50, 0.75f)]
    public void A_slider_takes_the_value_that_was_touched(BarDirection direction, float x, float y, float expected)
    {
        bool across = direction is BarDirection.LeftToRight or BarDirection.RightToLeft;
        Widget track = Box("slider", 0, 0, across ? 400 : 20, across ? 20 : 200).Touch();
        Widget fill = Box("fill", 0, 0, track.Width, track.Height);
        Widget knob = Box("knob", 0, 0, 30, 30).Touch();
        Slider slider = track.Node.Add(new Slider { Direction = direction, Background = track, Foreground = fill, Thumb = knob.Node });
        slider.OnChange.Add(() => Said.Add($"{slider.Value:0.###}"));
        slider.OnReleased.Add(() => Said.Add("released"));
        Frames();
        Click(x, y);
        // Places count from the middle: 100 on a track of 400 is (100 + 200) / 400 = 0.75, and -50
        // on one 200 high is (-50 + 100) / 200 = 0.25. The two reversed directions give 1 minus
        // that.
        Assert.Equal($"{expected},released", Heard());
        Assert.True((knob.Node.Position - new Vector3(x, y, 0)).Length() < 1, $"{knob.Node.Position}");
        Assert.Equal((int)(expected * (across ? 400 : 200)), across ? fill.Width : fill.Height);
        slider.Steps = 3;
        Drag(x, y, 0, 0); // by its knob
        Assert.Equal("0.5,released", Heard());
    }

    [Fact]
    public void One_of_a_group_is_on()
    {
        Toggle[] toggles = [.. Enumerable.Range(0, 3)
            .Select(i => Box($"{i}", i * 100, 0, 80, 40).Touch().Node.Add(new Toggle { Group = 4, StartsOn = i == 0 }))];
        foreach (Toggle toggle in toggles)
        {
            toggle.OnChange.Add(() => Said.Add($"{toggle.Name} {toggle.Value}"));
        }
        Frames();
        Click(200, 0);
        Click(200, 0);
        // The toggle that goes off is told before the one that comes on, and the second click on
        // the active one says nothing.
        Assert.Equal("0 False,2 True", Heard());
        toggles[1].Set(true, notify: false);
        Assert.Equal("", Heard());
        Assert.Same(toggles[1], Toggle.ActiveOf(4));
    }

    [Fact]
    public void A_button_brightens_under_the_mouse_only_not_when_keys_reach_it()
    {
        Widget box = Box("button", 0, 0, 100, 40).Click(static () => { });
        Button button = box.Node.Get<Button>()!;
        (button.NormalColour, button.HoverColour, button.Duration) = (Colour.White, Colour.Black, 0);
        button.Refresh();
        // Hovered is set directly, without a mouse movement, as when keys reach the button. With a
        // duration of 0 a change of colour would show at once, so no frames are needed.
        EventCamera.Hovered = box.Node;
        Assert.Equal(Colour.White, box.Colour);
        MoveMouse(0, 0);
        Assert.Equal(Colour.Black, box.Colour);
        MoveMouse(200, 0);
        Assert.Equal(Colour.White, box.Colour);
    }

    [Fact]
    public void A_button_tells_its_state_and_forgets_it_when_it_is_hidden()
    {
        Widget box = Box("button", 0, 0, 100, 40).Click(() => Said.Add("click"));
        Button button = box.Node.Get<Button>()!;
        Assert.Equal(ButtonState.Normal, button.State);
        MoveMouse(0, 0);
        Assert.Equal(ButtonState.Hover, button.State);
        Button(true);
        Assert.Equal(ButtonState.Pressed, button.State);
        box.Node.Active = false;
        box.Node.Active = true;
        Assert.Equal(ButtonState.Normal, button.State);
        Button(false);
        button.IsEnabled = false;
        Assert.False(TouchArea.IsOpen(box.Node));
        box.Node.Tell("OnClick");
        Assert.Equal("click", Heard()); // the button was still held when it came back
    }

    [Fact]
    public void Grids_and_tables_skip_the_doomed_and_the_hidden()
    {
        Node node = Root.Add("grid");
        for (int i = 0; i < 7; i++)
        {
            Box($"{i}", 0, 0, 20 + i * 10, 20, parent: node);
        }
        // Destroy only dooms the node, which can still be among the children when the grid runs;
        // DestroyNow below takes effect at once.
        Scene.Destroy(node.Child("1"));
        node.Child("3")!.Active = false;
        Grid grid = node.Add(new Grid { PerLine = 3, CellWidth = 100, CellHeight = 50, Pivot = Pivot.Top });
        grid.Reposition();
        // Five boxes remain, three to a line. Pivot.Top centres the columns on the node at -100, 0
        // and 100, and the unfinished second line keeps to those columns.
        Assert.Equal("0 -100 0,2 0 0,4 100 0,5 -100 -50,6 0 -50", Places(node));
        Scene.DestroyNow(grid);
        // The padding of 5 counts on both sides: the widest box of the first column is 80, which
        // makes 90, and lines of 20 become 30 high.
        Table table = node.Add(new Table { Columns = 2, Padding = new(5, 5) });
        table.Reposition();
        // Columns of 90 and 80: half of each box lies left of its node.
        Assert.Equal("0 15 -15,2 115 -15,4 35 -45,5 130 -45,6 45 -75", Places(node));

        static string Places(Node node) =>
            string.Join(',', node.Children.Where(static c => c.Active && !c.IsDoomed)
            .Select(static c => $"{c.Name} {c.LocalPosition.X} {c.LocalPosition.Y}"));
    }

    [Fact]
    public void Pages_stop_in_the_middle_and_a_throw_turns_one()
    {
        Panel panel = Root.Add("view").Panel(2).At(0, 0, 300, 200);
        panel.Clips = true;
        ScrollView view = panel.Node.Add(new ScrollView { Moves = Axes.Horizontal });
        Node pages = panel.Node.Add("pages");
        for (int i = 0; i < 4; i++)
        {
            Box($"{i}", i * 300, 0, 300, 200, parent: pages).Touch();
        }
        CentreSnap snap = pages.Add(new CentreSnap { OnCentre = page => Said.Add(page.Name) });
        snap.OnFinished.Add(() => Said.Add("there"));
        Frames(60);
        Assert.Equal("0,there", Heard());
        // 100 is less than half a page of 300, but in four steps it is fast enough to count as a
        // throw, and the next page comes to the middle.
        Drag(100, 0, 0, 0, steps: 4);
        Frames(60);
        Assert.Equal("1,there", Heard());
        Assert.Equal(-300, view.Node.LocalPosition.X);
        // Here 60 in thirty steps is only 2 a step, too slow for a throw, so page 1 returns and is
        // told again.
        Drag(0, 0, 60, 0, steps: 30);
        MoveMouse(0, 0);
        Frames(60);
        Assert.Equal("1,there", Heard());
        RawInput.InjectWheel(-1);
        Frames(60);
        Assert.Equal("2,there", Heard());
    }

    [Theory]
    [InlineData(74, 1)]
    [InlineData(36, 2)]
    [InlineData(150, 1)]
    public void Each_notch_of_the_wheel_moves_a_list_by_as_many_rows(int rowSize, int rows)
    {
        Panel panel = Root.Add("view").Panel(2).At(0, 0, 300, 450);
        panel.Clips = true;
        ScrollView view = panel.Node.Add(new ScrollView { Moves = Axes.Vertical, RowSize = rowSize });
        Box("content", 0, 0, 300, 100 * rowSize, parent: panel.Node);
        view.Reset();
        float start = view.Node.LocalPosition.Y;
        for (int notch = 1; notch <= 6; notch++)
        {
            // A row of 36 moves by two, 72 a notch, and one of 74 or 150 by one. Six notches pass
            // twelve rows at most out of a hundred, so the end of the list is not reached.
            view.Scroll(-0.1f);
            Frames(60);
            Assert.Equal(start + notch * rows * rowSize, view.Node.LocalPosition.Y, 0.5f);
        }
    }

    /// <summary>A map lies still on a wide screen, although its signs can be pressed and some stand beyond its edge.</summary>
    [Fact]
    public void A_list_that_is_switched_off_does_not_move_after_a_press()
    {
        Panel panel = Root.Add("view").Panel(2).At(0, 0, 300, 200);
        panel.Clips = true;
        ScrollView view = panel.Node.Add(new ScrollView { Moves = Axes.Horizontal, Enabled = false });
        // The sign reaches from 50 to 350 while the view ends at 150, so there is something beyond
        // the edge to move to.
        Box("sign", 200, 0, 300, 200, parent: panel.Node);
        ((ITouched)view).OnPress(true);
        ((ITouched)view).OnPress(false);
        Frames(60);
        Assert.Equal(0, view.Node.LocalPosition.X);
    }
}
