namespace Widgets;

/// <summary>Mouse and fingers.</summary>
public sealed partial class EventCamera
{
    public const int MouseId = -1, RightMouseId = -2, MiddleMouseId = -3, KeysId = -100;

    private static readonly Pointer s_mouse = new(MouseId), s_keys = new(KeysId);
    private static readonly Pointer[] s_otherButtons = [new(RightMouseId), new(MiddleMouseId)];
    private static readonly List<Pointer> s_fingers = [], s_spareFingers = [];

    /// <summary>Each press and release with the node that got it, <see cref="FallThrough"/> too. The other mouse buttons tell only this.</summary>
    public static event Action<Node?, bool>? Pressed;

    /// <summary>The pointer whose event is being told: a finger's number, or one of the numbers here.</summary>
    public static int TouchId { get; private set; } = MouseId;

    /// <summary>Where that pointer is, in pixels from the lower left corner.</summary>
    public static Vector2 TouchPosition { get; private set; }

    /// <summary>Where a mouse or finger was last.</summary>
    public static Vector2 LastPointer { get; private set; }

    /// <summary>Fingers that are down and mouse buttons that are held.</summary>
    public static int ActiveSources =>
        s_fingers.Count + (s_mouse.IsDown ? 1 : 0) + (s_otherButtons[0].IsDown ? 1 : 0) + (s_otherButtons[1].IsDown ? 1 : 0);

    /// <summary>A pointer or key holds this node down.</summary>
    public static bool IsPressed(Node? node)
    {
        if (node is null)
        {
            return false;
        }
        foreach (Pointer finger in s_fingers)
        {
            if (finger.Holds == node)
            {
                return true;
            }
        }
        return s_mouse.Holds == node || s_keys.Holds == node;
    }

    /// <summary>The mouse points at something that its wheel turns.</summary>
    public static bool TakesWheel => Scheme == Scheme.Mouse && Hovered is { } at
        && (Told.Hears(at, nameof(ITouched.OnScroll)) || ScrollView.Above(at) is not null);

    internal static void TellPressed(Node? node, bool down) => Pressed?.Invoke(node, down);

    private static void Tells(Pointer pointer, Vector2 at, EventCamera? eye)
    {
        TouchId = pointer.Id;
        TouchPosition = at;
        s_current = eye;
    }

    private static void PointWithMouse()
    {
        Vector2 at = RawInput.Mouse;
        bool moved = RawInput.MouseMove != Vector2.Zero, down = RawInput.KeyDown(KeyCode.Mouse0), held = RawInput.Key(KeyCode.Mouse0);
        bool others = OtherButton(0) | OtherButton(1);
        float delta = RawInput.Wheel.Y == 0 || Current is not { } main ? 0 : IgnoreController ? RawInput.Axis(main.ScrollAxis) : Axis(main.ScrollAxis);
        if (!moved && !down && (held || !s_mouse.IsDown) && !others && delta == 0)
        {
            return;
        }
        Node? hit = HitTest.At(at, mouse: true, out EventCamera? eye);
        Scheme = Scheme.Mouse;
        LastPointer = at;
        Tells(s_mouse, at, eye);
        s_mouse.Move(at);
        // While something is held down, nothing else lights up.
        Point(s_mouse.Holds is null || s_mouse.Holds == hit || down ? hit : null);
        if (s_mouse.IsDown && (down || !held))
        {
            s_mouse.Release(hit, cancelled: false);
            PointAgain(hit);
        }
        if (down)
        {
            s_mouse.Press(hit);
            if (!held) // a click within one frame
            {
                s_mouse.Release(hit, cancelled: false);
            }
        }
        for (int i = 0; others && i < s_otherButtons.Length; i++)
        {
            s_otherButtons[i].Position = at;
            Tells(s_otherButtons[i], at, eye);
            s_otherButtons[i].PressOnlyWorld(hit, KeyCode.Mouse1 + i);
        }
        if (delta != 0)
        {
            Tells(s_mouse, at, eye);
            Told.Scroll(ScrolledFrom(hit), delta);
        }
    }

    private static bool OtherButton(int i) => RawInput.KeyDown(KeyCode.Mouse1 + i) || (s_otherButtons[i].IsDown && !RawInput.Key(KeyCode.Mouse1 + i));

    /// <summary>The wheel turns what lies under the mouse, also where a button of a row covers the list.</summary>
    private static Node? ScrolledFrom(Node? hit)
    {
        if (hit is null || Told.Hears(hit, nameof(ITouched.OnScroll)))
        {
            return hit ?? FallThrough;
        }
        return ScrollView.Above(hit)?.Node ?? hit;
    }

    private static void PointWithFingers()
    {
        foreach (ref readonly Touch touch in RawInput.Touches)
        {
            Pointer? finger = Finger(touch.Id);
            if (finger is null && touch.Phase != TouchPhase.Began)
            {
                continue; // it came down before there was anything to touch
            }
            Node? hit = HitTest.At(touch.Position, mouse: false, out EventCamera? eye);
            Scheme = Scheme.Touch;
            LastPointer = touch.Position;
            if (touch.Phase == TouchPhase.Began)
            {
                if (finger is null)
                {
                    finger = s_spareFingers.Count > 0 ? s_spareFingers[^1] : new(0);
                    s_spareFingers.Remove(finger);
                    s_fingers.Add(finger);
                }
                finger.Id = touch.Id;
                finger.Position = touch.Position;
                Tells(finger, touch.Position, eye);
                finger.Release(null, cancelled: true); // in case its end got lost
                Point(hit);
                finger.Press(hit);
                continue;
            }
            Tells(finger!, touch.Position, eye);
            finger!.Move(touch.Position);
            if (touch.Phase is TouchPhase.Ended or TouchPhase.Cancelled)
            {
                Lift(finger, hit, touch.Phase == TouchPhase.Cancelled);
            }
        }
        for (int i = s_fingers.Count - 1; i >= 0; i = Math.Min(i, s_fingers.Count) - 1)
        {
            if (!IsTouching(s_fingers[i].Id))
            {
                Lift(s_fingers[i], null, cancelled: true); // its end got lost
            }
        }
    }

    private static void Lift(Pointer finger, Node? hit, bool cancelled)
    {
        s_fingers.Remove(finger);
        s_spareFingers.Add(finger);
        finger.Release(hit, cancelled);
        if (s_fingers.Count == 0)
        {
            PointAgain(null);
        }
    }

    private static bool IsTouching(int id)
    {
        foreach (ref readonly Touch touch in RawInput.Touches)
        {
            if (touch.Id == id)
            {
                return true;
            }
        }
        return false;
    }

    private static Pointer? Finger(int id)
    {
        foreach (Pointer finger in s_fingers)
        {
            if (finger.Id == id)
            {
                return finger;
            }
        }
        return null;
    }
}
