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
        EventCamera.Scheme = Scheme.Controller;
        Node first = Open("first", 1, 0, "a", "b");
        Frames(2);
        Assert.Equal("a", At());
        Press(KeyCode.Right);
        Assert.Equal("b", At());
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
        Assert.Equal("b", At());
        first.FindBelow("b")!.Get<Button>()!.IsEnabled = false;
        Frames(2);
        Assert.Equal("a", At());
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
            Assert.InRange(Item(), i * 40 / 68, i * 40 / 68 + 1);
        }

        static int Item() => EventCamera.Hovered!.Get<ListRow>()!.ItemIndex;
    }

    private static string At() => EventCamera.Hovered?.Name ?? "nowhere";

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
