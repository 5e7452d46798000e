/*
 * Stands between the interface's event camera and the engine's input. Registration points the
 * camera's static handlers at the methods here. Key queries first drop controller codes while
 * IgnoreController is set, then ask the pad if the code maps to one of its buttons, else the
 * engine. Axis queries meet in ReadAxis, which chooses between cross, stick and the engine's
 * value.
 */
namespace yxMobile;

/// <summary>How the interface reads keys: its two buttons of a joystick are those that confirm and go back on the player's own pad.</summary>
public sealed partial class InputPoller
{
    private static bool ms_registeredToolkitCameraEvent;

    /// <summary>Once for the process; later calls do nothing.</summary>
    public static void RegisterToolkitCameraEvent()
    {
        if (ms_registeredToolkitCameraEvent)
        {
            return;
        }
        ms_registeredToolkitCameraEvent = true;
        EventCamera.KeyDown = Toolkit_GetKeyDown;
        EventCamera.KeyUp = Toolkit_GetKeyUp;
        EventCamera.Key = Toolkit_GetKey;
        EventCamera.Axis = Toolkit_GetAxis;
        EventCamera.AnyKeyDown = Toolkit_GetAnyKeyDown;
    }

    /// <summary>
    /// A mapped code is answered by the pad alone; the engine is asked only when the conversion
    /// gives Unknown.
    /// </summary>
    public static bool Toolkit_GetKeyDown(KeyCode key) =>
        !IsIgnored(key) && (ConvertGamepadButtonEx(key) is var btn and not GamepadButtonEx.Unknown ? GetGpadButtonDown(btn) : GetKeyDown(key));

    public static bool Toolkit_GetKeyUp(KeyCode key) =>
        !IsIgnored(key) && (ConvertGamepadButtonEx(key) is var btn and not GamepadButtonEx.Unknown ? GetGpadButtonUp(btn) : GetKeyUp(key));

    public static bool Toolkit_GetKey(KeyCode key) =>
        !IsIgnored(key) && (ConvertGamepadButtonEx(key) is var btn and not GamepadButtonEx.Unknown ? GetGpadButton(btn) : GetKey(key));

    public static bool Toolkit_GetAnyKeyDown() => m_gpadAnyDown || RawInput.AnyKeyDown;

    public static float Toolkit_GetAxis(string axis) => EventCamera.IgnoreController ? 0 : ReadAxis(axis, GetAxis(axis));

    [Spare]
    public static void ChangeToolkitKeyAssign_Default(EventCamera? camera)
    {
        if (camera.Live())
        {
            camera.HorizontalAxis = "Horizontal";
            camera.VerticalAxis = "Vertical";
            camera.HorizontalPan = camera.VerticalPan = "";
            camera.ScrollAxis = "Mouse ScrollWheel";
            camera.Submit0 = KeyCode.Return;
            camera.Submit1 = KeyCode.JoystickButton0;
            camera.Cancel0 = KeyCode.Escape;
            camera.Cancel1 = KeyCode.JoystickButton1;
        }
    }

    /// <summary>
    /// Unknown tells callers to use the engine's own reading. It comes back while gpadEnable is off
    /// and for all codes but these two, which follow whatever buttons KEY_CLEAR and KEY_SELECT are
    /// assigned to.
    /// </summary>
    public static GamepadButtonEx ConvertGamepadButtonEx(KeyCode key) => !gpadEnable ? GamepadButtonEx.Unknown : key switch
    {
        KeyCode.JoystickButton1 => GetGpadKeyCode(DisplayKeyCode.KEY_CLEAR),
        KeyCode.JoystickButton0 => GetGpadKeyCode(DisplayKeyCode.KEY_SELECT),
        _ => GamepadButtonEx.Unknown,
    };

    /// <summary>"Submit" and "Cancel" follow the pad.</summary>
    [Spare]
    public static bool EvGetButtonDown(string buttonName)
    {
        GamepadButtonEx btn = !gpadEnable ? GamepadButtonEx.Unknown : buttonName switch
        {
            "Submit" => GetGpadKeyCode(DisplayKeyCode.KEY_SELECT),
            "Cancel" => GetGpadKeyCode(DisplayKeyCode.KEY_CLEAR),
            _ => GamepadButtonEx.Unknown,
        };
        return btn == GamepadButtonEx.Unknown ? GetButtonDown(buttonName) : GetGpadButtonDown(btn);
    }

    /// <summary>
    /// Starts from the raw axis and, unlike Toolkit_GetAxis, does not consult IgnoreController.
    /// </summary>
    public static float EvGetAxisRow(string axisName) => ReadAxis(axisName, GetAxisRaw(axisName));

    /// <summary>
    /// Compares by number: codes from JoystickButton0 upwards count as the controller's, lower ones
    /// stay heard.
    /// </summary>
    private static bool IsIgnored(KeyCode key) => key >= KeyCode.JoystickButton0 && EventCamera.IgnoreController;

    /// <summary>The cross of the pad comes first, then the left stick if it may, then the keyboard.</summary>
    private static float ReadAxis(string name, float engine)
    {
        (GamepadButtonEx less, GamepadButtonEx more, float stick) = name switch
        {
            "Horizontal" => (GamepadButtonEx.DpadLeft, GamepadButtonEx.DpadRight, getAnalogLX()),
            "Vertical" => (GamepadButtonEx.DpadDown, GamepadButtonEx.DpadUp, getAnalogLY()),
            _ => (GamepadButtonEx.Unknown, GamepadButtonEx.Unknown, 0),
        };
        // Other axes, such as the mouse wheel, pass through unchanged.
        if (less == GamepadButtonEx.Unknown || m_analogCount < 1)
        {
            return engine;
        }
        // Opposite directions held together cancel to 0, so the choice falls to the next line's
        // other sources.
        int cross = (GetGpadButton(more) ? 1 : 0) - (GetGpadButton(less) ? 1 : 0);
        // With ms_disableStickLArrowKey off, the stick's value is final, even 0. With it on, a
        // stick at rest lets the engine's value through, while a push of 0.4 gives 0.
        return cross != 0 ? cross : !ms_disableStickLArrowKey ? stick : stick == 0 ? engine : 0;
    }
}
