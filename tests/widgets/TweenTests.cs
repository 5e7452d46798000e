/*
 * Checks that tweens and springs reach their target, report it once per play and switch themselves
 * off, and that easing curves keep their ends. Frames are run by hand at 0.02 seconds unless a
 * test says otherwise, so 20 of them cover 0.4 seconds.
 */
using Engine;
using Widgets;
using Xunit;

namespace WidgetTests;

public sealed class TweenTests : Ui
{
    [Theory]
    [InlineData(0.2f, 0f, true)]
    [InlineData(0f, 0f, true)]
    [InlineData(0f, 0.1f, true)]
    [InlineData(0.2f, 0f, false)]
    public void Every_play_ends_in_the_handler(float duration, float delay, bool forward)
    {
        MoveTween tween = Root.Add("moved").Add(new MoveTween { Enabled = false, To = new(10, 0, 0), Duration = duration, Delay = delay });
        // Notes the state as the handler sees it: the tween is already off and its factor at the
        // end, so a handler may start it again.
        tween.OnFinished.Add(() => Said.Add($"{tween.Enabled} {tween.Factor}"));
        tween.Play(forward); // backwards it stands at its end already
        Frames(20);
        Assert.Equal(forward ? "False 1" : "False 0", Heard());
        Assert.Equal(forward ? 10 : 0, tween.Node.LocalPosition.X);
        // Now the tween stands at its end in the forward cases too, with no way left to go. It has
        // to finish and call the handler all the same.
        tween.Play(forward);
        Frames(20);
        Assert.Equal(forward ? "False 1" : "False 0", Heard());
    }

    [Fact]
    public void A_tween_shows_its_way_from_the_start_however_long_the_first_frame_took()
    {
        FadeTween tween = FadeTween.Begin(Box("box", 0, 0, 10, 10).Node, 0.2f, 0);
        // This frame is twice as long as the whole fade, yet the alpha must still be on its way: a
        // slow first frame must not swallow the animation.
        Frames(1, 0.4);
        Assert.InRange(tween.Node.Get<Widget>()!.Alpha, 0.5f, 0.99f);
        // The fade ends although the game's time stands still, so it runs on unscaled time. The
        // scale is static and is set back before the next checks.
        FrameTime.Scale = 0;
        Frames(20);
        FrameTime.Scale = 1;
        Assert.Equal(0, tween.Node.Get<Widget>()!.Alpha);
        Assert.False(tween.Enabled);
    }

    [Fact]
    public void Curves_go_through_their_ends_and_may_overshoot()
    {
        var overshoot = new Bezier(0.3f, 1.5f, 0.5f, 1);
        Assert.Equal((0f, 1f), (overshoot.At(0), overshoot.At(1)));
        Assert.InRange(Enumerable.Range(0, 50).Max(i => overshoot.At(i / 50f)), 1.01f, 1.2f);
        // The control points mirror each other around the middle (0.37 = 1 - 0.63), so half the
        // time gives half the way. With both at zero, x and y follow the same cubic and the
        // default curve is a straight line.
        Assert.Equal(0.5f, new Bezier(0.37f, 0, 0.63f, 1).At(0.5f), 3);
        Assert.Equal(0.3f, default(Bezier).At(0.3f), 5);
    }

    [Fact]
    public void A_spring_arrives_and_takes_the_clip_along()
    {
        Panel panel = Root.Add("scroll").Panel();
        panel.Clips = true;
        panel.BaseClip = new(0, 0, 100, 100);
        SpringScroll spring = SpringScroll.Begin(panel.Node, new(0, 200, 0), 12);
        spring.OnFinished.Add(() => Said.Add("there"));
        Frames(60);
        // The clip moves by the opposite of the panel, so the visible window stays where it was
        // while the content goes up by 200. The comparison is exact, so the spring has to land on
        // its target and not merely come close.
        Assert.Equal((new Vector3(0, 200, 0), new Vector2(0, -200), "there"), (panel.Node.LocalPosition, panel.ClipOffset, Heard()));
    }
}
