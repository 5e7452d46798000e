/*
 * Sends fingers, the wheel and clicks to a touch area or a list and checks what comes out. For
 * gestures, Make covers the screen with an area whose ZQTouchEvent reports to a Receiver on the
 * same node, and that writes each call into the shared list. Heard gives the entries since it was
 * last asked, so a call without a check just throws earlier ones away.
 */
using Engine;
using Widgets;
using WidgetTests;
using Xunit;
using yxMobile;

namespace ClientTests;

public sealed class GestureTests : Ui
{
    private Node _area = null!;

    [Fact]
    public void One_finger_slides_and_swipes_and_a_tap_does_neither()
    {
        Make();
        Finger(0, 100, 100, TouchPhase.Began);
        Frames();
        Finger(0, 112, 100, TouchPhase.Moved);
        Frames();
        Finger(0, 114, 100, TouchPhase.Ended);
        Frames(2);
        // The swipe carries the last movement of 2, not the whole way of 14.
        Assert.Equal("press True,slide 0 0,slide 12 0,press False,slide 2 0,swipe 2 0", Heard());
        // Began and Ended reach the same frame, the shortest possible tap.
        Finger(0, 100, 100, TouchPhase.Began);
        Finger(0, 100, 100, TouchPhase.Ended);
        Frames(3);
        Assert.DoesNotContain("swipe", Heard());
    }

    /// <summary>
    /// Fingers moving by 13 and 15 the same way count as a drag of 15. Going apart by 14 each,
    /// their distance grows from 200 to 228, a pinch of 28.
    /// </summary>
    [Theory]
    [InlineData(0, 13, 0, 15, "drag 0 15")]
    [InlineData(0, -13, 0, -15, "drag 0 -15")]
    [InlineData(-14, 0, 14, 0, "pinch 28")]
    [InlineData(14, 0, -14, 0, "pinch -28")]
    public void Two_fingers_drag_when_they_go_the_same_way_and_else_pinch(int ax, int ay, int bx, int by, string gesture)
    {
        Make();
        Finger(0, 500, 300, TouchPhase.Began);
        Finger(1, 700, 300, TouchPhase.Began);
        Frames();
        Heard();
        Finger(0, 500 + ax, 300 + ay, TouchPhase.Moved);
        Finger(1, 700 + bx, 300 + by, TouchPhase.Moved);
        Frames();
        Assert.Equal(gesture, Heard());
    }

    [Fact]
    public void The_wheel_pinches()
    {
        Make();
        MoveMouse(0, 0);
        RawInput.InjectWheel(1);
        Frames();
        Assert.Equal("pinch 30", Heard());
    }

    [Theory]
    [InlineData(ZQUIInClipAreaOnClick.Type.First, 0, 1)]
    [InlineData(ZQUIInClipAreaOnClick.Type.Last, 16, 19)]
    [InlineData(ZQUIInClipAreaOnClick.Type.Center, 8, 11)]
    public void A_click_on_an_item_scrolls_its_list(ZQUIInClipAreaOnClick.Type type, int first, int last)
    {
        Panel panel = Root.Add("list").Panel(1).At(0, 150, 300, 400);
        panel.Clips = true;
        panel.Node.Add<ScrollView>();
        for (int i = 0; i < 20; i++)
        {
            Box($"{i}", 0, 150 - 100 * i, 300, 100, 0, panel.Node).Touch().Node.Add(new ZQUIInClipAreaOnClick { m_type = type });
        }
        Frames();
        // Moves the list by eight items of 100, which puts item 10 under the click.
        panel.Node.Get<ScrollView>()!.Move(new(0, 800, 0));
        Frames();
        Click(0, 90); // on item 10
        Frames(200);
        Assert.True(panel.Shows(panel.Node.Child($"{first}")!.Position) && panel.Shows(panel.Node.Child($"{last}")!.Position));
    }

    private static void Finger(int id, float x, float y, TouchPhase phase) => RawInput.InjectTouch(id, x, y, phase);

    private void Make()
    {
        _area = Box("area", 0, 0, 1280, 720).Touch().Node;
        _area.Add(new ZQTouchEvent { receiveObject = _area });
        _area.Add(new Receiver { Said = Said });
        Frames();
    }

    /// <summary>
    /// These methods are matched by name, as the class overrides nothing and has no interface, so a
    /// new name would silence them.
    /// </summary>
    private sealed class Receiver : Behaviour
    {
        public required List<string> Said { get; init; }

        public void OnTouchPress(bool down) => Said.Add($"press {down}");

        public void OnSlide(Vector2 way) => Said.Add($"slide {way.X:0} {way.Y:0}");

        public void OnSwipe(Vector2 way) => Said.Add($"swipe {way.X:0} {way.Y:0}");

        public void OnDoubleFingerDrag(Vector2 way) => Said.Add($"drag {way.X:0} {way.Y:0}");

        public void OnPinch(float by) => Said.Add($"pinch {by:0}");
    }
}
