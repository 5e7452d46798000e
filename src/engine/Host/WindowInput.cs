/*
 * Turns SDL events into InputEvent records and hands them to RawInput.Put, converting places to
 * pixels with y pointing up. Take is the way in for one event and passes mouse moves, fingers and
 * new pads on to helpers. Two tables outlive a single event: s_pads links SDL's pad ids to GamePad
 * objects, and s_fingers links SDL's finger ids to small finger numbers. Forget empties both when
 * the window goes, after reporting each pad as gone.
 */
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>Turns the window's events into raw input: keys by their place, places in pixels from the lower left corner.</summary>
internal static unsafe class WindowInput
{
    private static readonly Dictionary<SDL_JoystickID, GamePad> s_pads = [];
    /// <summary>
    /// The index is the finger number that the game sees. A default entry marks a free number.
    /// </summary>
    private static readonly List<SDL_FingerID> s_fingers = [];

    public static void Take(in SDL_Event e, float density)
    {
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_KEY_DOWN:
            case SDL_EventType.SDL_EVENT_KEY_UP:
                KeyCode key = KeyNames.OfPlace(e.key.scancode);
                RawInput.Put(new(InputKind.Key, (int)key, e.key.down, Meant: KeyNames.OfLetter(e.key.key, key),
                    Modifiers: ModifiersOf(e.key.mod), Repeat: e.key.repeat));
                break;
            case SDL_EventType.SDL_EVENT_KEYMAP_CHANGED:
                KeyNames.TakeLayout();
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                Move(e.motion.x, e.motion.y, density);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN:
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP:
                // The click carries its own place, so the pointer is moved there before the button
                // changes.
                Move(e.button.x, e.button.y, density);
                // SDL counts from 1 as left, middle, right, while the key codes go left, right,
                // middle from 0. Side button 4 becomes 3.
                int button = e.button.button switch
                {
                    1 => 0,
                    2 => 2, // the middle one comes third
                    3 => 1,
                    _ => e.button.button - 1,
                };
                // Only Mouse0 to Mouse6 exist, so higher buttons are dropped.
                if (button < 7)
                {
                    RawInput.Put(new(InputKind.Key, (int)KeyCode.Mouse0 + button, e.button.down));
                }
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                RawInput.Put(new(InputKind.Wheel, X: e.wheel.x, Y: e.wheel.y));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_DOWN:
            case SDL_EventType.SDL_EVENT_FINGER_MOTION:
            case SDL_EventType.SDL_EVENT_FINGER_UP:
            case SDL_EventType.SDL_EVENT_FINGER_CANCELED:
                TakeFinger(e.tfinger);
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                RawInput.Put(new(InputKind.Text, Text: TextOf(e.text.text)));
                break;
            case SDL_EventType.SDL_EVENT_TEXT_EDITING:
                string text = TextOf(e.edit.text);
                // Start and length arrive in characters. With one emoji before "ab", start 1 and
                // length 1 become unit 2 and length 1. A negative start or length counts as 0.
                int start = UnitsOf(text, e.edit.start);
                RawInput.Put(new(InputKind.Composing, X: start, Y: UnitsOf(text, e.edit.start + Math.Max(e.edit.length, 0)) - start, Text: text));
                break;
            case SDL_EventType.SDL_EVENT_GAMEPAD_ADDED:
                AddPad(e.gdevice.which);
                break;
            case SDL_EventType.SDL_EVENT_GAMEPAD_REMOVED:
                // An id that AddPad did not register, or that was removed already, is ignored.
                if (s_pads.Remove(e.gdevice.which, out GamePad? gone))
                {
                    SDL_CloseGamepad(SDL_GetGamepadFromID(e.gdevice.which));
                    RawInput.Put(new(InputKind.PadGone, Pad: gone));
                }
                break;
            case SDL_EventType.SDL_EVENT_GAMEPAD_BUTTON_DOWN:
            case SDL_EventType.SDL_EVENT_GAMEPAD_BUTTON_UP:
                if (s_pads.TryGetValue(e.gbutton.which, out GamePad? pressed) && KeyNames.OfPad(e.gbutton.Button) is { } pressedButton)
                {
                    RawInput.Put(new(InputKind.PadButton, (int)pressedButton, e.gbutton.down, Pad: pressed));
                }
                break;
            case SDL_EventType.SDL_EVENT_GAMEPAD_AXIS_MOTION:
                // The cast below needs PadAxis to keep SDL's order, and axes beyond the right
                // trigger have no counterpart.
                if (s_pads.TryGetValue(e.gaxis.which, out GamePad? moved) && e.gaxis.Axis <= SDL_GamepadAxis.SDL_GAMEPAD_AXIS_RIGHT_TRIGGER)
                {
                    var axis = (PadAxis)e.gaxis.axis;
                    // The range is -32768 to 32767, so the lowest value would give slightly less
                    // than -1 without the limit.
                    float value = Math.Max(e.gaxis.value / 32767f, -1);
                    // SDL's stick y grows downwards, so it is negated. Triggers and x keep their
                    // sign.
                    RawInput.Put(new(InputKind.PadAxis, (int)axis, X: axis is PadAxis.LeftY or PadAxis.RightY ? -value : value, Pad: moved));
                }
                break;
        }
    }

    /// <summary>The window is gone, and with it all that was plugged in.</summary>
    public static void Forget()
    {
        foreach ((SDL_JoystickID id, GamePad pad) in s_pads)
        {
            SDL_CloseGamepad(SDL_GetGamepadFromID(id));
            RawInput.Put(new(InputKind.PadGone, Pad: pad));
        }
        s_pads.Clear();
        s_fingers.Clear();
        RawInput.LetGo();
    }

    /// <summary>
    /// Window coordinates times density give pixels. With height 1080 and density 2, y = 100
    /// becomes 1080 - 1 - 200 = 879, and the top row 0 becomes 1079.
    /// </summary>
    private static void Move(float x, float y, float density) =>
        RawInput.Put(new(InputKind.MouseMove, X: x * density, Y: Screen.Height - 1 - y * density));

    private static void TakeFinger(in SDL_TouchFingerEvent e)
    {
        SDL_FingerID id = e.fingerID;
        int finger = s_fingers.IndexOf(id);
        TouchPhase phase = e.type switch
        {
            SDL_EventType.SDL_EVENT_FINGER_DOWN => TouchPhase.Began,
            SDL_EventType.SDL_EVENT_FINGER_MOTION => TouchPhase.Moved,
            SDL_EventType.SDL_EVENT_FINGER_UP => TouchPhase.Ended,
            _ => TouchPhase.Cancelled,
        };
        // Only a beginning touch may claim a number. Moves and ends of an unknown finger, such as
        // one still down after Forget, are dropped.
        if (finger < 0)
        {
            if (phase != TouchPhase.Began)
            {
                return;
            }
            // The first free number is reused before the list grows: if fingers 0 and 1 are down
            // and 0 lifts, the next touch is 0 again while 1 keeps its number.
            finger = s_fingers.IndexOf(default);
            if (finger < 0)
            {
                finger = s_fingers.Count;
                s_fingers.Add(default);
            }
            s_fingers[finger] = id;
        }
        if (phase is TouchPhase.Ended or TouchPhase.Cancelled)
        {
            // The number is free for the next touch, but the local copy still labels this last
            // event.
            s_fingers[finger] = default;
        }
        // Finger places are fractions of the window from its upper left corner, so they need no
        // density.
        RawInput.Put(new(InputKind.Touch, finger, X: e.x * Screen.Width, Y: (1 - e.y) * Screen.Height, Phase: phase));
    }

    private static void AddPad(SDL_JoystickID id)
    {
        // A known id is not opened twice, and a pad that fails to open is not registered.
        SDL_Gamepad* pad = s_pads.ContainsKey(id) ? null : SDL_OpenGamepad(id);
        if (pad is null)
        {
            return;
        }
        GamePadKind kind = SDL_GetRealGamepadType(pad) switch
        {
            SDL_GamepadType.SDL_GAMEPAD_TYPE_XBOX360 or SDL_GamepadType.SDL_GAMEPAD_TYPE_XBOXONE => GamePadKind.Xbox,
            SDL_GamepadType.SDL_GAMEPAD_TYPE_PS3 or SDL_GamepadType.SDL_GAMEPAD_TYPE_PS4 => GamePadKind.PlayStation4,
            SDL_GamepadType.SDL_GAMEPAD_TYPE_PS5 => GamePadKind.PlayStation5,
            >= SDL_GamepadType.SDL_GAMEPAD_TYPE_NINTENDO_SWITCH_PRO and <= SDL_GamepadType.SDL_GAMEPAD_TYPE_NINTENDO_SWITCH_JOYCON_PAIR => GamePadKind.Switch,
            _ => GamePadKind.Other,
        };
        // The handle is looked up by id at each call, so no pointer to a closed pad is kept.
        // GamePad.Rumble has already limited the strengths to 0 to 1; 0.25 seconds become 250
        // milliseconds.
        s_pads[id] = RawInput.AddPad(SDL_GetGamepadName(pad) ?? "", kind, (low, high, seconds) =>
            SDL_RumbleGamepad(SDL_GetGamepadFromID(id), (ushort)(low * ushort.MaxValue), (ushort)(high * ushort.MaxValue), (uint)(seconds * 1000)));
    }

    private static KeyModifiers ModifiersOf(SDL_Keymod mod) =>
        ((mod & SDL_Keymod.SDL_KMOD_SHIFT) != 0 ? KeyModifiers.Shift : 0) | ((mod & SDL_Keymod.SDL_KMOD_CTRL) != 0 ? KeyModifiers.Control : 0) |
        ((mod & SDL_Keymod.SDL_KMOD_ALT) != 0 ? KeyModifiers.Alt : 0) | ((mod & SDL_Keymod.SDL_KMOD_GUI) != 0 ? KeyModifiers.Command : 0);

    /// <summary>
    /// Copies the text into a managed string, since SDL's buffer does not outlast the event for
    /// long. A null pointer gives an empty text.
    /// </summary>
    private static string TextOf(byte* utf8) => System.Runtime.InteropServices.Marshal.PtrToStringUTF8((nint)utf8) ?? "";

    /// <summary>The window library counts whole characters, our texts count UTF-16 units.</summary>
    private static int UnitsOf(string text, int characters)
    {
        int units = 0;
        for (int left = characters; left > 0 && units < text.Length; left--)
        {
            // A surrogate pair is one character but two units. A count beyond the end stops at the
            // text's length.
            units += char.IsSurrogatePair(text, units) ? 2 : 1;
        }
        return units;
    }
}
