namespace Widgets;

/// <summary>On a camera's node: pointers and keys reach the touch areas that this camera draws.</summary>
/// <remarks>All events of a frame are told before the first <see cref="Behaviour.Frame"/>.</remarks>
public sealed partial class EventCamera : Behaviour
{
    private static readonly List<EventCamera> s_on = [];
    private static EventCamera? s_current;

    static EventCamera() => FrameLoop.On(FrameStage.Events, TellAll);

    /// <summary>These two press and click where the keys are.</summary>
    public KeyCode Submit0 { get; set; } = KeyCode.Return;

    public KeyCode Submit1 { get; set; } = KeyCode.JoystickButton0;
    public KeyCode Cancel0 { get; set; } = KeyCode.Escape;
    public KeyCode Cancel1 { get; set; } = KeyCode.JoystickButton1;

    /// <summary>Names of axes as <see cref="Axis"/> knows them; empty for none.</summary>
    public string HorizontalAxis { get; set; } = "Horizontal";

    public string VerticalAxis { get; set; } = "Vertical";

    /// <summary>These two drag what the keys are on.</summary>
    public string HorizontalPan { get; set; } = "";

    public string VerticalPan { get; set; } = "";
    public string ScrollAxis { get; set; } = "Mouse ScrollWheel";
    public bool UseMouse { get; set; } = true;

    /// <summary>The one whose event is being told; between events the topmost.</summary>
    public static EventCamera? Current => s_current.Live() ? s_current : All.Count > 0 ? All[0] : null;

    /// <summary>All that are on, the topmost first.</summary>
    internal static List<EventCamera> All
    {
        get
        {
            for (int i = 1; i < s_on.Count; i++)
            {
                if (Depth(s_on[i]) > Depth(s_on[i - 1]))
                {
                    s_on.Sort(static (a, b) => Depth(b).CompareTo(Depth(a)));
                    break;
                }
            }
            return s_on;
        }
    }

    internal Camera? Camera { get; private set; }

    /// <summary>The topmost one that sees the layer.</summary>
    public static EventCamera? Find(int layer)
    {
        foreach (EventCamera eye in All)
        {
            if (eye.Camera is { } camera && (camera.Mask & (1u << layer)) != 0)
            {
                return eye;
            }
        }
        return null;
    }

    /// <summary>What a click at a place of the screen, in pixels from the lower left corner, would reach. Null for the world.</summary>
    public static Node? At(Vector2 screen) => HitTest.At(screen, mouse: true, out _);

    protected override void TurnedOn()
    {
        Camera = Node.Get<Camera>();
        s_on.Add(this);
    }

    protected override void TurnedOff() => s_on.Remove(this);

    private static float Depth(EventCamera eye) => eye.Camera?.Depth ?? float.MinValue;

    private static void TellAll()
    {
        if (s_on.Count == 0)
        {
            return;
        }
        ForgetTheDead();
        Node? field = TextInput.Writing?.Node;
        bool composes = TextInput.Writing?.TakeTyping() == true;
        PointWithFingers();
        PointWithMouse();
        if (!composes)
        {
            TellKeys(field);
        }
        s_current = null;
    }
}
