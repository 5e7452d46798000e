namespace Engine;

public static partial class RawInput
{
    private const int KeyLimit = (int)KeyCode.Joystick8Button19 + 1;
    private static readonly bool[] s_held = new bool[KeyLimit];
    private static readonly long[] s_downIn = new long[KeyLimit], s_upIn = new long[KeyLimit];
    private static readonly bool[] s_upAfterPress = new bool[KeyLimit];
    private static long s_frame = 1, s_anyDownIn, s_keyDownIn;
    private static int s_keysHeld;
    private static bool s_keyboardSeen;

    /// <summary>Any key of the keyboard is held.</summary>
    public static bool AnyKey => s_keysHeld > 0;

    /// <summary>Any key, mouse button or joystick button went down.</summary>
    public static bool AnyKeyDown => s_anyDownIn == s_frame;

    public static Vector2 Mouse { get; private set; }

    public static Vector2 MouseMove { get; private set; }

    /// <summary>Notches; y is positive away from the player.</summary>
    public static Vector2 Wheel { get; private set; }

    /// <summary>A key or a button of mouse or joystick is held.</summary>
    public static bool Key(KeyCode key) => (uint)key < KeyLimit && s_held[(int)key];

    /// <summary>It went down in this frame. Repeats of a held key do not count.</summary>
    public static bool KeyDown(KeyCode key) => (uint)key < KeyLimit && s_downIn[(int)key] == s_frame;

    /// <summary>It went up in this frame, which can be the one in which it went down.</summary>
    public static bool KeyUp(KeyCode key) => (uint)key < KeyLimit && s_upIn[(int)key] == s_frame;

    /// <summary>It went up in this frame, and was still held when a key went down in the same frame.</summary>
    public static bool KeyUpAfterPress(KeyCode key) => KeyUp(key) && s_upAfterPress[(int)key];

    private static void ApplyKey(in InputEvent e)
    {
        bool keyboard = e.Code < (int)KeyCode.Mouse0;
        UsesPad = false;
        s_keyboardSeen |= keyboard;
        if (keyboard && e.Down)
        {
            s_typed.Add(new("", e.Meant == KeyCode.None ? (KeyCode)e.Code : e.Meant, e.Modifiers, e.Repeat));
        }
        if (!e.Repeat)
        {
            SetKey(e.Code, e.Down);
        }
    }

    private static void SetKey(int key, bool down)
    {
        if ((uint)key >= KeyLimit || s_held[key] == down)
        {
            return;
        }
        s_held[key] = down;
        (down ? s_downIn : s_upIn)[key] = s_frame;
        if (down)
        {
            s_anyDownIn = s_frame;
        }
        if (key < (int)KeyCode.Mouse0)
        {
            s_keysHeld += down ? 1 : -1;
            s_upAfterPress[key] = !down && s_keyDownIn == s_frame;
            s_keyDownIn = down ? s_frame : s_keyDownIn;
        }
    }
}
