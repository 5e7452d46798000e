namespace Widgets;

/// <summary>Keys and game pads: submit, directions, and all other keys.</summary>
public sealed partial class EventCamera
{
    private const double FirstRepeat = 0.5, NextRepeat = 0.125;
    private const float Pushed = 0.5f, PanDeadZone = 0.2f, PanSpeed = 900; // units a second

    private static KeyCode s_direction;

    /// <summary>An arrow key that was let go: the smoothed axis still leans its way for a moment.</summary>
    private static KeyCode s_fading;

    private static double s_repeatAt;

    /// <summary>Game pads move nothing here.</summary>
    public static bool IgnoreController { get; set; }

    /// <summary>The five ways in which keys are read; the game puts its own here.</summary>
    public static Func<KeyCode, bool> Key { get; set; } = static key => IsRead(key) && RawInput.Key(key);

    public static Func<KeyCode, bool> KeyDown { get; set; } = static key => IsRead(key) && RawInput.KeyDown(key);
    public static Func<KeyCode, bool> KeyUp { get; set; } = static key => IsRead(key) && RawInput.KeyUp(key);
    public static Func<string, float> Axis { get; set; } = RawInput.Axis;
    public static Func<bool> AnyKeyDown { get; set; } = static () => RawInput.AnyKeyDown;

    /// <summary>An open choice list, else what is hovered if it hears this event, else where the keys were.</summary>
    private static Node? Listening(string operation) =>
        DropList.Open is { } list ? list.Node : Hovered is { } hovered && Told.Hears(hovered, operation) ? hovered : NavTarget ?? Hovered;

    private static bool IsRead(KeyCode key) => key < KeyCode.JoystickButton0 || !IgnoreController;

    /// <param name="field">The text field that had the keys when the frame began; what it did with them must not count twice.</param>
    private static void TellKeys(Node? field)
    {
        if (Current is not { } eye)
        {
            return;
        }
        s_current = eye;
        TouchId = KeysId;
        if (field is null)
        {
            Submit(eye);
            Navigate(eye);
            Pan(eye);
        }
        if (AnyKeyDown())
        {
            TellOtherKeys(eye, field);
        }
        if (Scheme == Scheme.Controller && Hovered is null && TouchArea.IsOpen(NavTarget))
        {
            Hovered = NavTarget;
        }
    }

    /// <summary>Return never clicks what merely lies under a resting mouse.</summary>
    private static void Submit(EventCamera eye)
    {
        bool down = KeyDown(eye.Submit0) || KeyDown(eye.Submit1);
        if (down && DropList.Open is { } list)
        {
            list.Choose();
        }
        else if (down)
        {
            Node? target = Hovered is { } hovered && !s_isPointed ? hovered : NavTarget;
            if (TouchArea.IsOpen(target))
            {
                Scheme = Scheme.Controller;
                Hovered = target;
                s_keys.Position = TouchPosition = LastPointer;
                s_keys.Press(target);
            }
        }
        if (s_keys.IsDown && !Key(eye.Submit0) && !Key(eye.Submit1))
        {
            s_keys.Release(s_keys.Holds, cancelled: false);
        }
    }

    private static void Navigate(EventCamera eye)
    {
        KeyCode pressed = KeyDown(KeyCode.Up) ? KeyCode.Up : KeyDown(KeyCode.Down) ? KeyCode.Down
            : KeyDown(KeyCode.Left) ? KeyCode.Left : KeyDown(KeyCode.Right) ? KeyCode.Right : KeyCode.None;
        KeyCode held = pressed != KeyCode.None ? s_fading = pressed : Held(eye);
        if (held == KeyCode.None)
        {
            s_direction = KeyCode.None;
            return;
        }
        if (pressed == KeyCode.None && held == s_direction && FrameTime.RealNow < s_repeatAt)
        {
            return;
        }
        s_repeatAt = FrameTime.RealNow + (pressed == KeyCode.None && held == s_direction ? NextRepeat : FirstRepeat);
        s_direction = held;
        Node? ringed = Scheme != Scheme.Controller && DropList.Open is null && TouchArea.IsOpen(Marked) ? Marked : null;
        if ((ringed ?? Listening(nameof(ITouched.OnNavigate))) is not { } target || IsOutOfReach(target))
        {
            return;
        }
        bool isSeen = Scheme == Scheme.Controller || target == Hovered || target == Marked || DropList.Open is not null;
        Scheme = Scheme.Controller;
        if (isSeen)
        {
            target.Tell(nameof(ITouched.OnNavigate), held);
        }
        else
        {
            Hovered = target; // after the mouse, the first press only shows where the keys are
        }
    }

    /// <summary>A control with its navigation switched off that merely lies under the mouse.</summary>
    private static bool IsOutOfReach(Node node) => node != NavTarget && Told.Hears(node, nameof(ITouched.OnNavigate)) && !Told.Navigates(node);

    /// <summary>The direction that is held, by arrow key or pad.</summary>
    private static KeyCode Held(EventCamera eye)
    {
        if (s_direction != KeyCode.None && Key(s_direction))
        {
            return s_fading = s_direction;
        }
        // The axes also follow the letters that make the player's figure walk.
        if (Key(KeyCode.W) || Key(KeyCode.A) || Key(KeyCode.S) || Key(KeyCode.D))
        {
            return KeyCode.None;
        }
        float x = Read(eye.HorizontalAxis), y = Read(eye.VerticalAxis);
        KeyCode leans = Math.Max(Math.Abs(x), Math.Abs(y)) < Pushed ? KeyCode.None
            : Math.Abs(x) > Math.Abs(y) ? (x > 0 ? KeyCode.Right : KeyCode.Left)
            : y > 0 ? KeyCode.Up : KeyCode.Down;
        if (leans != KeyCode.None && leans == s_fading)
        {
            return KeyCode.None;
        }
        s_fading = KeyCode.None;
        return leans;
    }

    private static float Read(string axis) => axis.Length == 0 || IgnoreController ? 0 : Axis(axis);

    private static void Pan(EventCamera eye)
    {
        var push = new Vector2(Read(eye.HorizontalPan), Read(eye.VerticalPan));
        if (push.Length() > PanDeadZone && (Hovered ?? NavTarget) is { } at && ScrollView.Above(at) is { ShouldMove: true } view)
        {
            view.Move(new(view.Along(push * -PanSpeed * FrameTime.RealDelta), 0));
            view.KeepWithin(instant: true);
        }
    }

    private static void TellOtherKeys(EventCamera eye, Node? field)
    {
        for (KeyCode key = KeyCode.None + 1; key <= KeyCode.JoystickButton19; key++)
        {
            bool isMouse = key is >= KeyCode.Mouse0 and <= KeyCode.Mouse6;
            bool isWritten = field is not null && key != KeyCode.Tab && key != eye.Submit1 && key != eye.Cancel0 && key != eye.Cancel1;
            if (!isMouse && !isWritten && KeyDown(key))
            {
                (field ?? Listening(nameof(ITouched.OnKey)))?.Tell(nameof(ITouched.OnKey), key);
            }
        }
    }
}
