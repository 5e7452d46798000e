/*
 * Answers questions about axes and buttons by name, on top of the key, mouse and pad state held
 * elsewhere in RawInput. Each axis is a NamedAxis that reads its device when asked. Horizontal and
 * Vertical also listen to keys, and AdvanceAxes must run for their smoothed values to move.
 * Buttons are lists of key codes tested against the state arrays.
 */
namespace Engine;

public static partial class RawInput
{
    /// <summary>
    /// One notch gives 0.1, and 16 pixels of mouse movement give 1.
    /// </summary>
    private const float WheelNotch = 0.1f, MousePixel = 1 / 16f;

    private static readonly Dictionary<string, NamedAxis> s_axes = NameAxes();
    /// <summary>
    /// Only these two have keys and so need advancing. The field must stand below s_axes, because
    /// static fields are initialised in textual order.
    /// </summary>
    private static readonly NamedAxis[] s_pushedAxes = [s_axes["Horizontal"], s_axes["Vertical"]];

    private static readonly Dictionary<string, KeyCode[]> s_buttons = new()
    {
        ["Submit"] = [KeyCode.Return, KeyCode.KeypadEnter, KeyCode.JoystickButton0],
        ["Cancel"] = [KeyCode.Escape, KeyCode.JoystickButton1],
        ["Fire1"] = [KeyCode.LeftControl, KeyCode.Mouse0, KeyCode.JoystickButton0],
    };

    /// <summary>A named axis, -1 to 1, smoothed for keys; 0 for an unknown name.</summary>
    public static float Axis(string name) => s_axes.TryGetValue(name, out NamedAxis? axis) ? axis.Smooth : 0;

    /// <summary>
    /// Without smoothing: a held key gives -1 or 1 at once, and the device counts only when the
    /// keys give 0.
    /// </summary>
    public static float RawAxis(string name) => s_axes.TryGetValue(name, out NamedAxis? axis) ? axis.Raw : 0;

    /// <summary>A named button; false for an unknown name.</summary>
    public static bool Button(string name) => AnyOf(name, s_held, static (held, key) => held[key]);

    /// <summary>
    /// True when one of the keys went down in this frame, even if another was held already.
    /// </summary>
    public static bool ButtonDown(string name) => AnyOf(name, s_downIn, static (downIn, key) => downIn[key] == s_frame);

    /// <summary>
    /// One key going up is enough, even while another still holds the button.
    /// </summary>
    public static bool ButtonUp(string name) => AnyOf(name, s_upIn, static (upIn, key) => upIn[key] == s_frame);

    /// <summary>
    /// The state array is passed in so that one loop serves all three questions with lambdas that
    /// capture nothing.
    /// </summary>
    private static bool AnyOf<T>(string name, T[] states, Func<T[], int, bool> test)
    {
        if (s_buttons.TryGetValue(name, out KeyCode[]? keys))
        {
            foreach (KeyCode key in keys)
            {
                if (test(states, (int)key))
                {
                    return true;
                }
            }
        }
        return false;
    }

    /// <summary>
    /// Keys move the value by 6 a second: at 60 frames a second that is 0.1 a frame, so 1 is
    /// reached after ten frames.
    /// </summary>
    private static void AdvanceAxes()
    {
        foreach (NamedAxis axis in s_pushedAxes)
        {
            axis.Advance(FrameTime.RealDelta);
        }
    }

    private static Dictionary<string, NamedAxis> NameAxes()
    {
        var axes = new Dictionary<string, NamedAxis>
        {
            ["Horizontal"] = new(static () => Pad?.LeftStick.X ?? 0, KeyCode.Right, KeyCode.Left, KeyCode.D, KeyCode.A),
            ["Vertical"] = new(static () => Pad?.LeftStick.Y ?? 0, KeyCode.Up, KeyCode.Down, KeyCode.W, KeyCode.S),
            ["Mouse X"] = new(static () => MouseMove.X * MousePixel),
            ["Mouse Y"] = new(static () => MouseMove.Y * MousePixel),
            ["Mouse ScrollWheel"] = new(static () => Wheel.Y * WheelNotch),
            ["Joystick3rdAxis"] = new(static () => Pad?.RightStick.X ?? 0),
            ["Joystick6thAxis"] = new(static () => Pad?.RightStick.Y ?? 0),
        };
        // The window library already evens out how makers and cables number the axes.
        foreach (string ending in (string[])["", "_ds4_editor", "_ds4_pc_bt"])
        {
            // Each axis gets three names with the same meaning, such as MoveX, MoveX_ds4_editor
            // and MoveX_ds4_pc_bt.
            axes[$"MoveX{ending}"] = new(static () => Pad?.LeftStick.X ?? 0);
            axes[$"MoveY{ending}"] = new(static () => Pad?.LeftStick.Y ?? 0);
            axes[$"LookX{ending}"] = new(static () => Pad?.RightStick.X ?? 0);
            axes[$"LookY{ending}"] = new(static () => Pad?.RightStick.Y ?? 0);
            axes[$"ArrowX{ending}"] = new(static () => Hat(GamePadButton.Right, GamePadButton.Left));
            // Down is the plus side here, so down gives 1 and up gives -1, unlike the sticks,
            // whose y points up.
            axes[$"ArrowY{ending}"] = new(static () => Hat(GamePadButton.Down, GamePadButton.Up));
            axes[$"TriggerL{ending}"] = new(static () => Pad?.LeftTrigger ?? 0);
            axes[$"TriggerR{ending}"] = new(static () => Pad?.RightTrigger ?? 0);
        }
        return axes;
    }

    /// <summary>
    /// Opposite directions held together cancel to 0, as does having no pad.
    /// </summary>
    private static float Hat(GamePadButton plus, GamePadButton minus) =>
        Pad is { } pad ? (pad.Button(plus) ? 1 : 0) - (pad.Button(minus) ? 1 : 0) : 0;
}
