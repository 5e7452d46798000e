using Scenes.Widgets;
using yxMobile;

namespace Scenes.Play;

/// <summary>Keyboard, mouse, touch screen and pad. Screen places are pixels from the lower left corner; every operation runs its frames.</summary>
public sealed partial class Playthrough
{
    /// <summary>Enough for a click to be noticed and resolved.</summary>
    private const double Reaction = 3 * FrameSeconds;

    private GamePad? _pad;

    private GamePad Pad => _pad ??= RawInput.InjectPad(GamePadKind.Xbox);

    /// <summary>Where a place of the world, in game coordinates, is on the screen.</summary>
    public static Vector2 OnScreen(Vector3 place) => MainCameraUtil.WorldToScreenPointFromMainCamera(place with { X = -place.X }).AsVector2();

    /// <summary>A place on a screen of 1280 by 720, on the present one: scenes run on a smaller screen when they take no pictures.</summary>
    public static Vector2 At(float x, float y) => new(x * Screen.Width / 1280, y * Screen.Height / 720);

    public void Hold(double seconds, params KeyCode[] keys)
    {
        Array.ForEach(keys, static key => RawInput.InjectKey(key, true));
        Run(seconds);
        Array.ForEach(keys, static key => RawInput.InjectKey(key, false));
        Run(Reaction);
    }

    /// <summary>Several keys make a chord.</summary>
    public void Press(params KeyCode[] keys) => Hold(FrameSeconds, keys);

    public void Click(Vector2 at)
    {
        Hand.Point(at);
        Press(KeyCode.Mouse0);
    }

    public void Click(Node widget) => Click(Hand.On(widget));

    /// <summary>Down and up within one frame, as on a slow machine.</summary>
    public void ClickQuickly(Node widget)
    {
        Hand.Point(Hand.On(widget));
        Run(Reaction);
        RawInput.InjectPress(KeyCode.Mouse0);
        Run(Reaction);
    }

    public void Click(DrawObjectManagerObject character) => Click(OnScreen(character.m_nowPos.m_value + new Vector3(0, 15, 0)));

    public void Drag(Vector2 from, Vector2 to, double seconds = 0.5, KeyCode button = KeyCode.Mouse0)
    {
        Hand.Point(from);
        RawInput.InjectKey(button, true);
        Glide(from, to, seconds, Hand.Point);
        RawInput.InjectKey(button, false);
        Run(Reaction);
    }

    /// <param name="notches">Above 0 is away from the player.</param>
    public void Wheel(int notches)
    {
        for (int i = 0; i < Math.Abs(notches); i++)
        {
            RawInput.InjectWheel(Math.Sign(notches));
            Run();
        }
        Run(Reaction);
    }

    public void Tap(Vector2 at) => Swipe(at, at, FrameSeconds);

    /// <param name="rest">Seconds for which the finger then stays down.</param>
    public void Swipe(Vector2 from, Vector2 to, double seconds = 0.5, double rest = 0)
    {
        RawInput.InjectTouch(0, from.X, from.Y, TouchPhase.Began);
        Glide(from, to, seconds, static at => RawInput.InjectTouch(0, at.X, at.Y, TouchPhase.Moved));
        Run(rest);
        RawInput.InjectTouch(0, to.X, to.Y, TouchPhase.Ended);
        Run(Reaction);
    }

    public void Sticks(double seconds, Vector2 left, Vector2 right = default)
    {
        RawInput.InjectPadSticks(Pad, left, right);
        Run(seconds);
        RawInput.InjectPadSticks(Pad, default, default);
        Run(Reaction);
    }

    public void Press(GamePadButton button)
    {
        RawInput.InjectPadButton(Pad, button, true);
        Run();
        RawInput.InjectPadButton(Pad, button, false);
        Run(Reaction);
    }

    private void Glide(Vector2 from, Vector2 to, double seconds, Action<Vector2> move)
    {
        Run();
        int frames = Math.Max((int)Math.Round(seconds / FrameSeconds), 1);
        for (int i = 1; i <= frames; i++)
        {
            move(Vector2.Lerp(from, to, i / (float)frames));
            Run();
        }
    }
}
