namespace Widgets;

/// <summary>On a camera's node: pointers and keys reach the touch areas that this camera draws.</summary>
public sealed partial class EventCamera : Behaviour
{
    /// <summary>Press and click the focused node.</summary>
    public KeyCode Submit0 { get; set; } = KeyCode.Return;

    public KeyCode Submit1 { get; set; } = KeyCode.JoystickButton0;
    public KeyCode Cancel0 { get; set; } = KeyCode.Escape;
    public KeyCode Cancel1 { get; set; } = KeyCode.JoystickButton1;

    /// <summary>Names of axes as <see cref="Axis"/> knows them; empty for none.</summary>
    public string HorizontalAxis { get; set; } = "Horizontal";

    public string VerticalAxis { get; set; } = "Vertical";
    public string HorizontalPan { get; set; } = "";
    public string VerticalPan { get; set; } = "";
    public string ScrollAxis { get; set; } = "Mouse ScrollWheel";
    public bool UseMouse { get; set; } = true;

    /// <summary>The one whose event is being told; between events the topmost.</summary>
    public static EventCamera? Current => NotBuilt.Yet<EventCamera?>();

    /// <summary>The topmost one that sees the layer.</summary>
    public static EventCamera? Find(int layer) => NotBuilt.Yet<EventCamera?>();

    /// <summary>Under the mouse or finger, or where the keys are.</summary>
    public static Node? Hovered { get; set; }

    /// <summary>Pressed last: the text field that is written in, the button that was chosen.</summary>
    public static Node? Selected { get; set; }

    /// <summary>Where keys and pads go on when nothing is hovered.</summary>
    public static Node? NavTarget { get; set; }

    /// <summary>Gets the presses that no touch area takes.</summary>
    public static Node? FallThrough { get; set; }

    public static Scheme Scheme { get; set; }

    /// <summary>The pointer whose event is being told: a finger, <see cref="MouseId"/> or <see cref="KeysId"/>.</summary>
    public static int TouchId { get; private set; } = MouseId;

    public const int MouseId = -1, RightMouseId = -2, MiddleMouseId = -3, KeysId = -100;

    /// <summary>Fingers that are down and mouse buttons that are held.</summary>
    public static int ActiveSources => NotBuilt.Yet<int>();

    /// <summary>Where the pointer of the event is, in pixels from the lower left corner.</summary>
    public static Vector2 TouchPosition { get; private set; }

    /// <summary>Where any pointer was last.</summary>
    public static Vector2 LastPointer { get; private set; }

    /// <summary>A text field is being written in.</summary>
    public static bool InputSelected => NotBuilt.Yet<bool>();

    /// <summary>Game pads move nothing here.</summary>
    public static bool IgnoreController { get; set; }

    /// <summary>The five ways in which keys are read; the game puts its own here.</summary>
    public static Func<KeyCode, bool> Key { get; set; } = RawInput.Key;

    public static Func<KeyCode, bool> KeyDown { get; set; } = RawInput.KeyDown;
    public static Func<KeyCode, bool> KeyUp { get; set; } = RawInput.KeyUp;
    public static Func<string, float> Axis { get; set; } = RawInput.Axis;
    public static Func<bool> AnyKeyDown { get; set; } = static () => RawInput.AnyKeyDown;

    public static event Action? ScreenResized
    {
        add => Screen.Resized += value;
        remove => Screen.Resized -= value;
    }

    /// <summary>Each press and release with the node that got it, <see cref="FallThrough"/> too.</summary>
    public static event Action<Node?, bool>? Pressed
    {
        add => NotBuilt.Yet();
        remove => NotBuilt.Yet();
    }

    public static bool IsPressed(Node node) => NotBuilt.Yet<bool>();
}
