/*
 * Checks where widgets end up: sides held to another node, roots that fill their parent, the
 * offset that brings a rectangle into a panel, and clipping by nested panels. Held sides are
 * worked out during a frame, so those tests change something, run FrameLoop and then read
 * positions and sizes. Positions are centres, with y going up.
 */
using Engine;
using Widgets;
using Xunit;

namespace WidgetTests;

public sealed class LayoutTests : IDisposable
{
    private readonly Node _root = Page.Open();

    public void Dispose()
    {
        // The screen's size is static and one test changes it, so it is put back for whatever runs
        // next.
        Screen.SetSize(1280, 720);
        Scene.Clear();
    }

    [Fact]
    public void Held_sides_follow_their_target()
    {
        Node frame = _root.Add("frame", 100, 50);
        Widget target = frame.Widget().At(100, 50, 200, 100), moved = _root.Add("moved").Widget().At(0, 0, 40, 40), stretched = frame.Add("stretched").Widget();
        moved.Left = new(frame, 1, 10);
        moved.Top = new(frame, 1, 0);
        stretched.AnchorTo(frame, 5, 5, -5, -5);
        FrameLoop.Run(0.02);
        // The frame's right side is at 100 + 100 = 200; 10 further and half of the 40 wide widget
        // give 230. Its top is at 50 + 50 = 100, less half the height gives 80.
        Assert.Equal(new Vector3(230, 80, 0), moved.Node.LocalPosition);
        Assert.Equal((190, 90), (stretched.Width, stretched.Height));
        frame.LocalPosition = new(0, 0, 0);
        target.Width = 100;
        FrameLoop.Run(0.02);
        Assert.Equal(new Vector3(80, 30, 0), moved.Node.LocalPosition);
        Assert.Equal((90, 90), (stretched.Width, stretched.Height));
        moved.Width = 60;
        FrameLoop.Run(0.02);
        // The left side stays held at 60, so a wider widget grows to the right and its centre
        // moves from 80 to 90.
        Assert.Equal(new Vector3(90, 30, 0), moved.Node.LocalPosition);
    }

    [Fact]
    public void A_root_that_fills_takes_the_size_of_wherever_it_is_hung()
    {
        var template = new Template("Window", static o =>
        {
            o.Panel().Fill();
            o.Add("ground").Widget().Fill(20);
        });
        Node window = template.Open(_root.Child("SafeArea")!);
        Widget ground = window.Child("ground")!.Get<Widget>()!;
        // Right at once, without a frame: the screen of 1280 by 720 less 20 on each side.
        Assert.Equal((1240, 680), (ground.Width, ground.Height));
        Screen.SetSize(1024, 768);
        FrameLoop.Run(0.02);
        // The height in units stays at 720 and the width follows the screen's shape: 720 * 1024 /
        // 768 = 960, less 40. With a reference height of 960 the same shape is 1280 wide.
        Assert.Equal((920, 680), (ground.Width, ground.Height));
        UiRoot.Current!.ReferenceHeight = 960;
        FrameLoop.Run(0.02);
        Assert.Equal((1240, 920), (ground.Width, ground.Height));
        ground.Node.SetParent(_root.Add("smaller").Widget().At(0, 0, 140, 140).Node);
        Assert.Equal((100, 100), (ground.Width, ground.Height));
    }

    [Fact]
    public void Sides_that_hold_on_to_each_other_end()
    {
        Widget a = _root.Add("a").Widget(), b = _root.Add("b").Widget();
        // Each wants to begin 10 behind the other's right side, which no position satisfies. What
        // counts is that the frame comes to an end and leaves a finite number.
        a.Left = new(b.Node, 1, 10);
        b.Left = new(a.Node, 1, 10);
        FrameLoop.Run(0.02);
        Assert.True(float.IsFinite(a.Node.LocalPosition.X));
    }

    [Theory]
    [InlineData(-20, 20, 0)] // inside
    [InlineData(30, 70, -20)] // too far right
    [InlineData(-90, -60, 40)]
    [InlineData(-60, 80, 0)] // larger than the region: covers it
    [InlineData(-40, 100, -10)]
    public void Constraining_moves_a_rectangle_no_more_than_needed(float min, float max, float offset)
    {
        Panel panel = _root.Add("panel").Panel().At(0, 0, 120, 100);
        panel.Softness = new(10, 0);
        // The panel is 120 wide and its softness takes 10 from either side, so the region runs
        // from -50 to 50. A rectangle wider than that cannot fit and has to cover the region
        // instead: -40 to 100 leaves a gap of 10 on the left and moves by -10, while -60 to 80 has
        // no gap and stays.
        if (max - min > 100)
        {
            offset = min > -50 ? -50 - min : max < 50 ? 50 - max : 0;
        }
        Assert.Equal(new Vector3(offset, 0, 0), panel.ConstrainOffset(new(min, -10), new(max, 10)));
    }

    [Fact]
    public void A_point_is_shown_when_no_panel_above_cuts_it()
    {
        Node outer = _root.Add("outer"), inner = outer.Add("inner");
        outer.Panel().At(0, 0, 100, 100);
        Panel panel = inner.Panel().At(50, 0, 100, 40);
        // The outer panel reaches from -50 to 50 and the inner one from 0 to 100. So 40 is in
        // both, 60 is cut by the outer and -10 by the inner.
        Assert.True(panel.Shows(new(40, 10, 0)));
        Assert.False(panel.Shows(new(60, 10, 0)));
        Assert.False(panel.Shows(new(-10, 10, 0)));
        inner.LocalEuler = new(0, 0, 90);
        // Turned by 90 degrees around (50, 0) the inner panel covers x 30 to 70 and y -50 to 50.
        // Height 45 would lie outside the unturned one, which ends at 20.
        Assert.True(panel.Shows(new(40, 45, 0)));
    }
}
