/*
 * Reads the current pad once per poll and turns its buttons and sticks into presses and releases
 * of logical keys. UpdateGamePadState picks the pad and its GpadControllerData, lets go of what
 * the former pad held, and hands over to ReadPad, which runs presses, releases, sticks and chords
 * in a fixed order. currentGamepad and m_gpadTypeName say which kind of pad is in use, while
 * s_read and s_readBy remember what the last poll worked with. GetGpadButton and its Down and Up
 * forms bypass the logical keys and ask the pad itself, with Real translating the button.
 */
namespace yxMobile;

public sealed partial class InputPoller
{
    /// <summary>
    /// A push of exactly 0.5 counts as pressed; anything below it releases the stick's key.
    /// </summary>
    private const float StickPressed = 0.5f;

    public static GamePadButtonMode ms_gamePadButtonMode;

    /// <summary>The left stick does not move the focus of the interface.</summary>
    public static bool ms_disableStickLArrowKey;

    /// <summary>
    /// Null until the first UpdateGamePadState, which keeps gpadEnable false until then even with a
    /// pad connected.
    /// </summary>
    private static Dictionary<string, GpadControllerData>? ms_gpadControllerMap;
    private static GamePad? m_lastCurrent;
    /// <summary>
    /// Kept when the pad goes away, so gpadController still answers with the last kind.
    /// </summary>
    private static string m_gpadTypeName = GPADCONTROLLER_TYPE_NAME_DEFAULT;
    private static bool m_gpadAnyDown;

    /// <summary>Of the last poll.</summary>
    private static GamePad? s_read;
    /// <summary>
    /// Stored beside s_read because m_gpadTypeName may already name the new pad's kind when the old
    /// one's keys must be released.
    /// </summary>
    private static GpadControllerData? s_readBy;

    public static GamePadButtonMode gamePadButtonMode
    {
        get => ms_gamePadButtonMode;
        set => ms_gamePadButtonMode = value;
    }

    public static bool disableStickLArrowKey
    {
        get => ms_disableStickLArrowKey;
        set => ms_disableStickLArrowKey = value;
    }

    public static GamePad? currentGamepad
    {
        get
        {
            GamePad? pad = RawInput.Pad;
            // The kind is worked out only when the pad changes. PlayStation 4 and 5 pads both get
            // the DUALSHOCK4 name, any other pad the Xbox one.
            if (pad != m_lastCurrent)
            {
                m_lastCurrent = pad;
                m_gpadTypeName = pad is null ? m_gpadTypeName : HasTouchPad(pad) ? GPADCONTROLLER_TYPE_NAME_DUALSHOCK4 : GPADCONTROLLER_TYPE_NAME_XBOX;
            }
            return pad;
        }
    }

    /// <summary>Null before the first poll.</summary>
    public static GpadControllerData? gpadController
    {
        get
        {
            // Read for its side effect: it brings m_gpadTypeName up to date before the lookup.
            _ = currentGamepad;
            return ms_gpadControllerMap?.GetValueOrDefault(m_gpadTypeName);
        }
    }

    public static bool gpadEnable => ms_gpadControllerMap is not null && currentGamepad is { Connected: true };

    /// <summary>Windows show the signs of pads and where the focus is.</summary>
    public static bool IsPadMode => gpadEnable;

    /// <summary>The pad is connected and was used last: texts and signs name its buttons, not the keys.</summary>
    public static bool ShowsPad => gpadEnable && RawInput.UsesPad;

    public static GamepadCategoryType gamepadCategoryType => currentGamepad is not { Connected: true } ? GamepadCategoryType.None : m_gpadTypeName switch
    {
        GPADCONTROLLER_TYPE_NAME_DUALSHOCK4 or GPADCONTROLLER_TYPE_NAME_DUALSENSE => GamepadCategoryType.PS4,
        GPADCONTROLLER_TYPE_NAME_NSWITCH => GamepadCategoryType.NSwitch,
        _ => GamepadCategoryType.Xbox,
    };

    public static GamepadButtonImageType gamepadButtonImageType =>
        currentGamepad is not { Connected: true } ? GamepadButtonImageType.None : m_gpadTypeName switch
        {
            GPADCONTROLLER_TYPE_NAME_DUALSHOCK4 => GamepadButtonImageType.PS4,
            GPADCONTROLLER_TYPE_NAME_DUALSENSE => GamepadButtonImageType.PS5,
            GPADCONTROLLER_TYPE_NAME_NSWITCH => GamepadButtonImageType.NSwitch,
            _ => GamepadButtonImageType.Xbox,
        };

    /// <returns>The button that confirms or goes back; Unknown for any other key.</returns>
    public static GamepadButtonEx GetGpadKeyCode(DisplayKeyCode keyCode) =>
        gpadController?.ModeFlip(ms_gamePadButtonMode) is not { Length: > 1 } list ? GamepadButtonEx.Unknown : keyCode switch
        {
            DisplayKeyCode.KEY_CLEAR => list[0].keyCode,
            DisplayKeyCode.KEY_SELECT => list[1].keyCode,
            _ => GamepadButtonEx.Unknown,
        };

    /// <summary>Held.</summary>
    public static bool GetGpadButton(GamepadButtonEx btn) => currentGamepad is { } pad && Real(pad, btn) is { } button && pad.Button(button);

    public static bool GetGpadButtonDown(GamepadButtonEx btn) => currentGamepad is { } pad && Real(pad, btn) is { } button && pad.ButtonDown(button);

    public static bool GetGpadButtonUp(GamepadButtonEx btn) => currentGamepad is { } pad && Real(pad, btn) is { } button && pad.ButtonUp(button);

    public static void UpdateGamePadState()
    {
        // The copies are shallow, so the rows and their on flags are the same objects as in the
        // templates.
        ms_gpadControllerMap ??= ms_gpadControllerTemplateMap.ToDictionary(static t => t.Key, static t => t.Value.Clone());
        m_analogCount = 0;
        m_gpadAnyDown = false;
        // Zeroed before the pad is looked at, so that a pad that went away does not leave a stick
        // pushed.
        m_analogInfo.Reset();
        GamePad? now = currentGamepad;
        // Runs for a swap, a first pad and a lost one; on a loss both fields become null and the
        // reading below is skipped.
        if (now != s_read)
        {
            s_readBy?.LetGo(); // it can no longer say that its buttons went up
            (s_read, s_readBy) = (now, now is null ? null : gpadController);
        }
        if (now is { } pad && s_readBy is { } controller)
        {
            m_analogCount = 1;
            m_gpadAnyDown = pad.AnyDown;
            (m_analogInfo.m_analogLX, m_analogInfo.m_analogLY) = (Within(pad.LeftStick.X), Within(pad.LeftStick.Y));
            (m_analogInfo.m_analogRX, m_analogInfo.m_analogRY) = (Within(pad.RightStick.X), Within(pad.RightStick.Y));
            ReadPad(pad, controller);
        }
    }

    private static void ReadPad(GamePad pad, GpadControllerData controller)
    {
        controller.UpdateBasePressedKeyMap(pad);
        // The same button may stand in both tables: with South confirming, it drives KEY_SELECT
        // here and PAD_SOUTH in the base table.
        GpadKeyData[] flipped = controller.ModeFlip(ms_gamePadButtonMode) ?? [];
        ReadPresses(pad, controller, flipped);
        ReadPresses(pad, controller, controller.m_baseKeyTable);
        // Releases go in two passes around the first chord check. Say South confirms and L1 is
        // held: if South goes down and then L1 up within one frame, L1 waits for the second pass,
        // so the first check still finds it together with KEY_SELECT. A button let go before the
        // press is released here and takes no part.
        ReadReleases(pad, controller, flipped, afterPress: false);
        ReadReleases(pad, controller, controller.m_baseKeyTable, afterPress: false);
        AnalogInfo sticks = m_analogInfo;
        // Negated so that a push towards the key's side is positive: LX -0.7 gives 0.7 for left
        // and -0.7 for right, so only left ends up pressed.
        ReadStick(controller, DisplayKeyCode.PAD_LSTICK_LEFT, -sticks.m_analogLX);
        ReadStick(controller, DisplayKeyCode.PAD_LSTICK_RIGHT, sticks.m_analogLX);
        ReadStick(controller, DisplayKeyCode.PAD_LSTICK_UP, sticks.m_analogLY);
        ReadStick(controller, DisplayKeyCode.PAD_LSTICK_DOWN, -sticks.m_analogLY);
        ReadStick(controller, DisplayKeyCode.PAD_RSTICK_LEFT, -sticks.m_analogRX);
        ReadStick(controller, DisplayKeyCode.PAD_RSTICK_RIGHT, sticks.m_analogRX);
        ReadStick(controller, DisplayKeyCode.PAD_RSTICK_UP, sticks.m_analogRY);
        ReadStick(controller, DisplayKeyCode.PAD_RSTICK_DOWN, -sticks.m_analogRY);
        // Pressed is posted on every poll with AnyDown set, Released once on the first poll
        // without it.
        if (m_gpadAnyDown || controller.m_pressedAnyKey)
        {
            PostKeyEvent(m_gpadAnyDown ? DisplayEventType.Pressed : DisplayEventType.Released, DisplayKeyCode.PAD_ANY);
            controller.m_pressedAnyKey = m_gpadAnyDown;
        }
        controller.UpdateCombinations(controller.m_combDispKeyMap); // also for a tap within one frame, and a chord whose first button goes up in it
        ReadReleases(pad, controller, flipped, afterPress: true);
        ReadReleases(pad, controller, controller.m_baseKeyTable, afterPress: true);
        controller.UpdateCombinations(controller.m_combDispKeyMap); // else the next tap would find them still held
    }

    private static void ReadPresses(GamePad pad, GpadControllerData controller, GpadKeyData[] table)
    {
        foreach (GpadKeyData row in table)
        {
            // The on flag is set by a press alone, so a button whose press was not seen here sends
            // no release either.
            if (Real(pad, row.keyCode) is { } button && pad.ButtonDown(button))
            {
                controller.Press(row.key);
                row.on = true;
            }
        }
    }

    /// <param name="afterPress">Only buttons that were held when one went down in this frame, or only the others.</param>
    private static void ReadReleases(GamePad pad, GpadControllerData controller, GpadKeyData[] table, bool afterPress)
    {
        foreach (GpadKeyData row in table)
        {
            if (row.on && Real(pad, row.keyCode) is { } button && pad.ButtonUpAfterPress(button) == afterPress
                && !pad.Button(button)) // one that is down again already is still held
            {
                controller.Release(row.key);
                // Cleared so that the second pass does not release the key again.
                row.on = false;
            }
        }
    }

    /// <param name="push">Towards the key's side.</param>
    private static void ReadStick(GpadControllerData controller, DisplayKeyCode key, float push)
    {
        bool pressed = push >= StickPressed;
        // Acts only on a change; a stick held at 0.8 sends one press, not one each poll.
        if (pressed == controller.IsPressed(key))
        {
            return;
        }
        if (pressed)
        {
            controller.Press(key);
        }
        else
        {
            controller.Release(key);
        }
    }

    private static float Within(float stick) => Math.Clamp(stick, -1, 1);

    private static bool HasTouchPad(GamePad pad) => pad.Kind is GamePadKind.PlayStation4 or GamePadKind.PlayStation5;

    /// <returns>Null when the pad has no such button.</returns>
    private static GamePadButton? Real(GamePad pad, GamepadButtonEx button) => button switch
    {
        GamepadButtonEx.DualShockTouchPadButton => HasTouchPad(pad) ? GamePadButton.TouchPad : null,
        GamepadButtonEx.Unknown => null,
        _ => (GamePadButton)button,
    };
}
