/*
 * Wires small helpers to each other: dragging the handle moves a list it is no child of, and the
 * button sends that list back to its start while two tweens bring in a star. The steps move the
 * list first, by mouse or by key, so that the spring has a way to go. They then look at everything
 * once in mid-flight and once at rest.
 */
using Kit;
using Scenes.Toolkit;

namespace Scenes.Widgets;

/// <summary>A handle that moves a view it does not stand in, a spring that takes it back, tweens that start together, and events heard from outside.</summary>
public sealed class HelpersDemo : EveryHandDemo
{
    private ScrollView _view = null!;
    private Label _heard = null!;
    private bool _arrived;

    protected override void Fill(Node root)
    {
        // The field outlives a call of Fill, and the check in mid-flight needs it to start as
        // false.
        _arrived = false;
        Node window = root.Window(Say("旅のきろく", "Travel log"), 760, 480, icon: "glyph_book-open-variant");
        _view = window.ScrollArea<ScrollView>("Log", -182, -35, 340, 330);
        for (int i = 0; i < 20; i++)
        {
            // Rows are 54 apart, from 141 down to -885 for the last, far below a view 330 high, so
            // there is something to scroll.
            _view.Node.Add("Day").Sprite("row", 1).At(0, 141 - 54 * i, 340, Sizes.ShortRow)
                .Node.Text("Name", Say($"{i + 1}日め", $"Day {i + 1}"), TextStyle.Strong, Tones.OnInk.Main);
        }
        Node handle = window.Well("Handle", 196, 70, 312, 120).Touch().Node;
        _heard = handle.Text("Heard", Say("ここをひっぱる", "Pull here"), TextStyle.Strong, Tones.OnInk.Second);
        handle.Add(new DragForward { ScrollView = _view });
        handle.Add(new Listener
        {
            OnDragEnd = () => _heard.Text = Say("うごかした", "Moved"),
            OnNavigate = key =>
            {
                // The way without a mouse: it ends in the same text as OnDragEnd, so one check
                // serves both kinds of player.
                if (key == KeyCode.Left)
                {
                    _view.Scroll(-0.1f);
                    _heard.Text = Say("うごかした", "Moved");
                }
            },
        });
        handle.Steered().constraint = yxMobile.ZQUIKeyNavigation.Constraint.Vertical;

        Node star = window.Add("Star").Sprite("emblem", 2).At(196, -70, 90, 90).Node;
        star.Add(new ScaleTween { From = new(0.2f), Duration = Times.Reward, Curve = Times.Overshoot, Enabled = false });
        star.Add(new TurnTween { From = new(0, 0, 90), Duration = Times.Toast, Enabled = false });
        // The star and its tweens are off until the starter plays them, so nothing shows before
        // the button is used.
        star.Active = false;
        TweenStarter starter = window.Add(new TweenStarter { Target = star });
        starter.OnFinished.Add(() => _arrived = true);
        window.TextButton("Top", Say("はじめへ", "To the start"), ButtonKind.Yes, 196, -172, 312, () =>
        {
            // The view's own spring is stopped first, or two would pull at the same list.
            _view.StopSpring();
            SpringScroll.Begin(_view.Node, Vector3.Zero, 12);
            starter.Play(true);
        });
    }

    protected override void Steps()
    {
        Step("the handle moves the list", () =>
        {
            if (Player.Steers)
            {
                Player.Go(KeyCode.Left);
            }
            else
            {
                Player.Drag(Part("Handle"), 0, 100);
            }
        }, 0.4);
        Check("and it was heard", () => _view.Node.LocalPosition.Y > 60 && _heard.Text == Say("うごかした", "Moved"));
        Use("a spring takes it back", "Top", 0.1);
        // Only 0.1 after the press: a longer wait would let the spring or the tweens end and fail
        // this.
        Check("both are on their way", () => _view.Node.LocalPosition.Y > 0 && Part("Star").Active && !_arrived);
        Step("there", static () => { }, 0.8);
        Check("the last tween has ended", () => _arrived && _view.Node.LocalPosition.Y == 0 && _view.Panel.ClipOffset.Length() < 0.01f);
    }
}
