/*
 * Makes eleven dots and a line of text when created, and moves them each frame to where RawInput
 * reports the mouse and the fingers. Put scales from the real window to the small one.
 */
using Scenes.Widgets;

namespace Scenes.Devices;

/// <summary>The window in small, with the mouse and all fingers on it.</summary>
internal sealed class PointerBoard : Behaviour
{
    private const int Width = 480, Height = 270;
    /// <summary>
    /// Index 0 is the mouse, 1 to 10 are fingers. An eleventh finger gets no dot but is still
    /// counted in the text.
    /// </summary>
    private readonly Sprite[] _dots = new Sprite[11];
    private Label _text = null!;
    private float _wheel;

    protected override void Created()
    {
        Node.Add("screen").Sprite("well").At(0, 0, Width, Height);
        for (int i = 0; i < _dots.Length; i++)
        {
            _dots[i] = Node.Add("dot").Sprite("dot", 2).At(0, 0, i == 0 ? 16 : 44, i == 0 ? 16 : 44);
        }
        _text = Node.Add("text", -Width / 2 + 16, -Height / 2 - 16).Label(15, 2, "", Pivot.TopLeft);
    }

    protected override void Frame()
    {
        _wheel += RawInput.Wheel.Y;
        Put(_dots[0], RawInput.Mouse, RawInput.Key(KeyCode.Mouse0) ? SampleLook.Gold : RawInput.Key(KeyCode.Mouse1) ? Colour.Hex("FF8F8A") : Colour.White);
        ReadOnlySpan<Touch> touches = RawInput.Touches;
        for (int i = 1; i < _dots.Length; i++)
        {
            // Runs over the unused dots too, so that a lifted finger's dot disappears.
            _dots[i].Node.Active = i <= touches.Length;
            if (i <= touches.Length)
            {
                Put(_dots[i], touches[i - 1].Position, Colour.Hex("62DCC3"));
            }
        }
        _text.Text = $"Mouse {RawInput.Mouse.X:0}, {RawInput.Mouse.Y:0}   Wheel {_wheel:0.#}   Fingers {touches.Length}   {FrameTime.RealDelta * 1000:0} ms";
    }

    private static void Put(Sprite dot, Vector2 place, Colour colour)
    {
        // The panel's origin is its middle, hence the half taken off: a quarter of the way across
        // gives (0.25 - 0.5) * 480 = -120.
        dot.Node.LocalPosition = new((place.X / Screen.Width - 0.5f) * Width, (place.Y / Screen.Height - 0.5f) * Height, 0);
        dot.Colour = colour;
    }
}
