/*
 * Shows a star that answers to simulated fingers, wheel and taps, and checks how it was turned,
 * enlarged and moved. Build puts ZQTouchEvent on the area with the area as its receiver, and
 * Turning on the same node answers there by changing the star and the label. The steps share one
 * star, so its changes add up until the double tap puts it back.
 */
using Kit;
using Scenes.Widgets;
using yxMobile;

namespace Scenes.Toolkit;

/// <summary>A picture that fingers and the mouse turn, drag and enlarge.</summary>
public sealed class GesturesDemo : Demo
{
    private Node _star = null!;

    public override void Build()
    {
        Node page = Sample.Open("en");
        page.Add("Ground").Add(new Box { Colour = Tones.Plain, Depth = -20 }).Fill();
        Node area = page.Add("Area");
        area.InkPanel(900, 560);
        Sprite star = area.Add("Star").Sprite("emblem", 2);
        star.SetSize(160, 160);
        _star = star.Node;
        Label said = area.Text("Said", "", TextStyle.Strong, Tones.OnInk.Title, 0, -240);
        area.Add(new ZQTouchEvent { receiveObject = area });
        area.Add(new Turning { Star = _star, Said = said });
        Step("one finger turns", () => Hand.Drag(Hand.On(area, -150), Hand.On(area, 150)));
        Check("it is turned", () => Math.Abs(_star.LocalEuler.Z) > 20);
        // The fingers start 100 apart and each goes 4 outwards in 20 moves, which ends at 260
        // apart.
        Step("two fingers part", () => Fingers(new(-4, 0), new(4, 0)));
        Check("it is larger", () => _star.LocalScale.X > 1.3f);
        // Both fingers go the same way, so their distance stays the same and this isn't a pinch.
        // The whole way is 100 by 60, and the check asks for more than 60 by 30.
        Step("two fingers drag", () => Fingers(new(5, 3), new(5, 3)));
        Check("it moved", () => _star.LocalPosition.X > 60 && _star.LocalPosition.Y > 30);
        Step("the wheel makes it smaller", () =>
        {
            Hand.Point(Hand.On(area));
            RawInput.InjectWheel(-2);
        });
        Step("a double tap puts it back", () =>
        {
            Hand.Click(Hand.On(area));
            Hand.Click(Hand.On(area));
        });
        // Exact comparison works because the double tap assigns the pose and doesn't calculate
        // back to it.
        Check("where it was", () => _star.LocalPosition == Vector3.Zero && _star.LocalScale == Vector3.One);
    }

    /// <summary>
    /// Moves two fingers from 50 left and right of the screen's middle, by a and b in each of 20
    /// frames. The steps are in units of the UI and are divided by PixelSize to become screen
    /// pixels.
    /// </summary>
    private static void Fingers(Vector2 a, Vector2 b)
    {
        float pixel = 1 / UiRoot.Current!.PixelSize;
        Vector2 middle = new Vector2(Screen.Width, Screen.Height) / 2, one = middle - new Vector2(50, 0) * pixel, two = middle + new Vector2(50, 0) * pixel;
        void Tell(TouchPhase phase)
        {
            RawInput.InjectTouch(1, one.X, one.Y, phase);
            RawInput.InjectTouch(2, two.X, two.Y, phase);
            // The frame runs after both fingers have reported, so they begin, move and end
            // together.
            Host.Frame(1 / 60.0);
        }
        Tell(TouchPhase.Began);
        for (int i = 0; i < 20; i++)
        {
            (one, two) = (one + a * pixel, two + b * pixel);
            Tell(TouchPhase.Moved);
        }
        Tell(TouchPhase.Ended);
    }

    private sealed class Turning : Behaviour
    {
        public required Node Star { get; init; }
        public required Label Said { get; init; }

        /// <summary>
        /// Nothing calls these methods directly and no base method is overridden, so their names
        /// are what ties them to the touch events.
        /// </summary>
        public void OnSlide(Vector2 way)
        {
            Star.LocalEuler += new Vector3(0, 0, -way.X / 3);
            Say($"slide {way.X:0}", way != Vector2.Zero);
        }

        public void OnDoubleFingerDrag(Vector2 way)
        {
            Star.LocalPosition += new Vector3(way, 0) * UiRoot.Current!.PixelSize;
            Say($"drag {way.X:0} {way.Y:0}", true);
        }

        public void OnPinch(float by)
        {
            // The factor builds on the present size: 20 gives 1.1, and another 20 gives 1.21.
            Star.LocalScale *= 1 + by / 200;
            Say($"pinch {by:0}", by != 0);
        }

        public void OnDoubleTap()
        {
            Star.SetLocalPose(Vector3.Zero, Quaternion.Identity, Vector3.One);
            Say("double tap", true);
        }

        /// <summary>
        /// An event without movement leaves the last text standing.
        /// </summary>
        private void Say(string text, bool counts) => Said.Text = counts ? text : Said.Text;
    }
}
