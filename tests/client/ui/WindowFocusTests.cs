/*
 * Follows the focus of keys and pad through windows, rows, scrolling lists and text fields. The
 * tests inject input, run frames so that the focus scopes react, and read the focused node from
 * EventCamera.Hovered, by name through At. Most windows come from Open, whose panel depth decides
 * which window is on top. One long random test mixes the devices to reach states that the short
 * ones do not.
 */
using Engine;
using Kit;
using Widgets;
using WidgetTests;
using Xunit;
using yxMobile;

namespace ClientTests;

public sealed class WindowFocusTests : Ui
{
    [Fact]
    public void Keys_begin_at_the_first_control_stay_in_the_top_window_and_come_back()
    {
        // With the controller scheme the focus is shown at once, so the first arrow already moves
        // it.
        EventCamera.Scheme = Scheme.Controller;
        Node first = Open("first", 1, 0, "a", "b");
        Frames(2);
        Assert.Equal("a", At());
        Press(KeyCode.Right);
        Assert.Equal("b", At());
        // Greater depth puts this window on top, and its buttons stand 40 higher, so Down would
        // lead to the buttons of the first window if the search were not kept inside.
        Node second = Open("second", 5, 40, "c", "d");
        Frames(2);
        Assert.Equal("c", At());
        foreach (KeyCode key in (KeyCode[])[KeyCode.Left, KeyCode.Down, KeyCode.Down, KeyCode.Right])
        {
            Press(key);
            Assert.True(EventCamera.Hovered!.IsBelow(second), $"{key} leads to {At()}");
        }
        Assert.Equal("d", At());
        Scene.Destroy(second);
        Frames(2);
        // The lower window had its focus at "b" when it was covered and gets it back there, not at
        // its first control.
        Assert.Equal("b", At());
        first.FindBelow("b")!.Get<Button>()!.IsEnabled = false;
        Frames(2);
        // A control that is switched off cannot keep the focus, which goes to the other one.
        Assert.Equal("a", At());
    }

    [Fact]
    public void After_the_mouse_the_first_arrow_only_shows_where_the_keys_are()
    {
        Open("window", 1, 0, "a", "b");
        MoveMouse(0, 100);
        Frames(2);
        Press(KeyCode.Right);
        // The first arrow brings the focus into view at "a" without moving on; otherwise the
        // player would land on "b" without having seen where they began.
        Assert.Equal("a", At());
        Press(KeyCode.Right);
        Assert.Equal("b", At());
    }

    [Fact]
    public void A_question_marks_an_answer_beside_the_mouse_and_the_first_arrow_goes_on_from_there()
    {
        Node question = Root.Add("question").Dialog("glyph_help", ButtonKind.Plain, 400, 200);
        question.Answer("no", "", ButtonKind.Plain, 0, 2, static () => { });
        question.Answer("yes", "", ButtonKind.Yes, 1, 2, static () => { });
        MoveMouse(0, 100);
        Frames(2);
        Press(KeyCode.Right);
        // One press is enough here, while the plain window in the test above needs two to reach
        // its right button.
        Assert.Equal("yes", At());
    }

    [Fact]
    public void Buttons_in_a_row_are_reached_from_the_row_and_lead_back_to_it()
    {
        EventCamera.Scheme = Scheme.Controller;
        Node window = Root.Add("root").Window("", 800, 400);
        for (int i = 0; i < 3; i++)
        {
            Sprite row = window.Row($"row{i}", -100, 80 - 74 * i, 400);
            row.Click(static () => { });
            row.Node.IconButton($"info{i}", "glyph_help", ButtonKind.Plain, 100, 0, static () => { });
            row.Node.IconButton($"drop{i}", "glyph_close", ButtonKind.Plain, 160, 0, static () => { });
        }
        // Stands at the height of row1, which is 80 - 74 = 6, so Right from that row's last button
        // leads to it.
        window.TextButton("beside", "", ButtonKind.Plain, 250, 6, 200, static () => { });
        Frames(2);
        string way = At();
        foreach (KeyCode key in (KeyCode[])[KeyCode.Down, KeyCode.Right, KeyCode.Right, KeyCode.Right, KeyCode.Left, KeyCode.Right,
            KeyCode.Right, KeyCode.Left, KeyCode.Left, KeyCode.Right, KeyCode.Down])
        {
            Press(key);
            way += $" {At()}";
        }
        // Left from "beside" goes to the row itself and not to its nearest button, while inside
        // the row Left goes back button by button. Down from a button leads to the next row.
        Assert.Equal("row0 row1 info1 drop1 beside row1 info1 drop1 info1 row1 info1 row2", way);
    }

    [Fact]
    public void A_list_that_is_scrolled_leaves_the_focus_on_a_row_that_can_be_seen()
    {
        EventCamera.Scheme = Scheme.Controller;
        Node root = Root.Add("root");
        var list = root.Window("", 600, 500).List<ZQUIVrWrapContent>("list", 0, -30, 400, 340);
        list.Fill(100, 68, static row =>
        {
            Sprite ground = row.Sprite("row", 1);
            ground.Pivot = Pivot.Top;
            ground.SetSize(400, 62);
            ground.Touch();
        }, static (_, _) => { });
        Frames(2);
        Assert.Equal(0, Item());
        for (int i = 1; i < 30; i++)
        {
            list.GetScrollView()!.Move(new(0, 40, 0));
            Frames();
            // After ten steps the list has moved 400, and 400 / 68 is 5 in whole numbers: the
            // focus must be on row 5, which still shows a little, or on row 6.
            Assert.InRange(Item(), i * 40 / 68, i * 40 / 68 + 1);
        }

        // Reads the item from the focused node itself, so it throws if the focus is anywhere but
        // on a row.
        static int Item() => EventCamera.Hovered!.Get<ZQUIVrItem>()!.ItemIndex;
    }

    /// <summary>Whatever a player does with all devices at once: who then takes keys or a pad always sees where they are.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void The_focus_is_never_lost(int seed)
    {
        // The seed stands in the failure message and brings back the same run.
        var random = new System.Random(seed);
        Node root = Root.Add("root");
        root.Panel(1);
        Node window = root.Window("", 900, 600, static () => { });
        window.Tabs("tabs", -420, 200, ["one", "two", "three"]);
        var list = window.List<ZQUIVrWrapContent>("list", -200, -50, 400, 400);
        list.Fill(300, 68, static row =>
        {
            Sprite ground = row.Sprite("row", 1);
            ground.Pivot = Pivot.Top;
            ground.SetSize(400, 62);
            ground.Click(static () => { });
        }, static (_, _) => { });
        window.TextField("field", "", 260, 150, 240, 10);
        window.DropDown("drop", [.. Enumerable.Range(0, 30).Select(static n => $"{n}")], "3", 260, 80, 240, static () => { });
        window.Slider("slider", 0.5f, 260, 20, 240, static () => { });
        Button[] buttons = [.. Enumerable.Range(0, 3)
            .Select(i => window.TextButton($"button{i}", "", ButtonKind.Plain, 260, -60 - 70 * i, 240, static () => { }))];
        Node? dialog = null;
        // Down is in the list three times, a third of all presses, so the walk tends to get
        // further down the list.
        KeyCode[] keys = [KeyCode.Up, KeyCode.Down, KeyCode.Left, KeyCode.Right, KeyCode.Return, KeyCode.Tab, KeyCode.Escape, KeyCode.Down, KeyCode.Down];
        string done = "";
        var places = new HashSet<string>();
        for (int i = 0; i < 1500; i++)
        {
            int what = random.Next(16);
            // Keeps the latest actions, newest first, for the failure message.
            done = $"{what} " + done[..Math.Min(done.Length, 60)];
            switch (what)
            {
                case 0:
                    MoveMouse(random.Next(-640, 640), random.Next(-360, 360));
                    break;
                case 1:
                    Click(random.Next(-450, 450), random.Next(-300, 300));
                    break;
                case 2:
                    RawInput.InjectWheel(random.Next(-5, 5));
                    break;
                case 3:
                    buttons[random.Next(3)].IsEnabled = random.Next(2) == 0;
                    break;
                // When a dialog is already open this case falls through to a key press, and so
                // does the next one when there is none. Together with the numbers from 7 up, more
                // than half of the steps are therefore keys.
                case 4 when dialog is null:
                    dialog = Root.Add("dialog");
                    dialog.Panel(10);
                    dialog.Dialog("glyph_help", ButtonKind.Plain, 400, 200).Answer("yes", "", ButtonKind.Yes, 0, 1, static () => { });
                    break;
                case 5 when dialog is not null:
                    Scene.Destroy(dialog);
                    dialog = null;
                    break;
                case 6:
                    list.GetScrollView()!.Scroll(random.Next(-9, 9) / 3f);
                    break;
                default:
                    Press(keys[random.Next(keys.Length)]);
                    break;
            }
            Frames(random.Next(1, 8));
            // Looks only when keys or a pad are in use. With a text field selected or a drop list
            // open, the input belongs to that and the focus follows other rules.
            if (EventCamera.Scheme == Scheme.Controller && !EventCamera.InputSelected && DropList.Open is null)
            {
                // Gives scrolling time to end, so that the place is judged at rest.
                Frames(30);
                Node? at = EventCamera.Hovered;
                // An open dialog must hold the focus; otherwise anything under the root will do,
                // as long as it can be touched.
                Assert.True(at is not null && TouchArea.IsOpen(at) && at.IsBelow(dialog ?? root), $"seed {seed}, step {i}: the focus is at {at}; last {done}");
                places.Add(at.Name);
                Widget widget = at.Get<Widget>()!;
                // Corners 0 and 2 lie opposite each other, so half their sum is the middle of the
                // widget, which must lie within its panel's clipping.
                Assert.True(widget.Panel!.Shows((widget.Corners[0] + widget.Corners[2]) / 2), $"seed {seed}, step {i}: {at} cannot be seen; last {done}");
            }
        }
        Assert.Equal("", Heard());
        // Shows that the walk really got about; a focus that sat on a few controls would pass the
        // checks above without testing much.
        Assert.True(places.Count > 15, $"it came only to {string.Join(", ", places)}");
    }

    [Fact]
    public void A_window_takes_the_keys_from_a_text_field_below_it_and_gives_them_back()
    {
        TextInput field = Open("form", 1, 0, "a", "b").Child("Window")!.TextField("field", "", 0, 80, 200, 12);
        Frames(10);
        field.IsSelected = true;
        Type("x");
        Node notice = Open("notice", 5, 0, "ok", "no");
        notice.FindBelow("ok")!.Get<Button>()!.OnClick.Add(() => Said.Add("ok"));
        Frames(10);
        Type("y");
        Press(KeyCode.Return);
        // The field stays at "x" because the "y" was typed while the notice had the keys, and
        // Return pressed the notice's first button.
        Assert.Equal(("x", "ok"), (field.Value, Heard()));
        Scene.Destroy(notice);
        Frames(2);
        // Emptied so that the text afterwards holds only what was typed since the notice closed.
        // The field is not selected again by the test; it has to get the keys back by itself.
        field.Value = "";
        Type("z");
        Assert.Equal("z", field.Value);

        static void Type(string text)
        {
            RawInput.InjectText(text);
            Frames();
        }
    }

    [Fact]
    public void An_open_window_costs_no_memory()
    {
        Node window = Open("window", 1, 0, "a", "b").Child("Window")!;
        window.Slider("slider", 0.5f, 0, 80, 200, static () => { });
        window.List<ZQUIVrWrapContent>("list", 0, -80, 200, 100).Fill(100, 40, static row => row.Widget(), static (_, _) => { });
        EventCamera.Scheme = Scheme.Controller;
        // The lambda is static and captures nothing, so the measuring call adds no closure of its
        // own to the count.
        Assert.Equal(0, Garbage.Of(60, static () => Frames()));
    }

    /// <summary>
    /// Gives a word instead of null, so that a failed comparison tells that nothing had the focus.
    /// </summary>
    private static string At() => EventCamera.Hovered?.Name ?? "nowhere";

    /// <summary>
    /// Puts two buttons side by side at height y, so Left and Right lead from one to the other. It
    /// returns the outer node, and destroying that takes the panel and the window with it.
    /// </summary>
    private Node Open(string name, int depth, float y, string left, string right)
    {
        Node root = Root.Add(name);
        root.Panel(depth);
        Node window = root.Window("", 600, 300, static () => { });
        window.TextButton(left, "", ButtonKind.Plain, -150, y, 200, static () => { });
        window.TextButton(right, "", ButtonKind.Plain, 150, y, 200, static () => { });
        return root;
    }
}
