using System.Text;
using SDL;

namespace Engine;

/// <summary>What the window library calls keys and buttons, and what we call them.</summary>
internal static class KeyNames
{
    private static readonly Dictionary<SDL_Scancode, KeyCode> s_places = Places();

    public static KeyCode OfPlace(SDL_Scancode place) => s_places.GetValueOrDefault(place);

    /// <summary>The letter or digit that the key says on the player's keyboard; other keys are known by their place.</summary>
    public static KeyCode OfLetter(SDL_Keycode letter, KeyCode place) => letter switch
    {
        >= SDL_Keycode.SDLK_A and <= SDL_Keycode.SDLK_Z => KeyCode.A + (int)(letter - SDL_Keycode.SDLK_A),
        >= SDL_Keycode.SDLK_0 and <= SDL_Keycode.SDLK_9 => KeyCode.Digit0 + (int)(letter - SDL_Keycode.SDLK_0),
        _ when place is >= KeyCode.A and <= KeyCode.Z => KeyCode.None,
        _ => place,
    };

    /// <summary>
    /// Takes the keyboard's layout and tells what the keys say. Digits and Latin letters are kept where a layout also has others, as on French or
    /// Russian keyboards.
    /// </summary>
    public static void TakeLayout()
    {
        PlaceZero(beforeOne: SignAt(SDL_Scancode.SDL_SCANCODE_GRAVE) == SDL_Keycode.SDLK_0);
        foreach ((SDL_Scancode place, KeyCode key) in s_places)
        {
            if (key is >= KeyCode.A and <= KeyCode.Digit9 or KeyCode.Comma or KeyCode.Period)
            {
                var sign = (uint)SignAt(place);
                string text = Rune.TryCreate(sign, out Rune letter) && sign > ' ' ? letter.ToString().ToUpperInvariant() : ""; // a dead key has none
                RawInput.Put(new(InputKind.Sign, (int)key, Text: text));
            }
        }
    }

    public static GamePadButton? OfPad(SDL_GamepadButton button) => button switch
    {
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_SOUTH => GamePadButton.South,
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_EAST => GamePadButton.East,
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_WEST => GamePadButton.West,
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_NORTH => GamePadButton.North,
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_BACK => GamePadButton.Select,
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_GUIDE => GamePadButton.Guide,
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_START => GamePadButton.Start,
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_LEFT_STICK => GamePadButton.LeftStick,
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_RIGHT_STICK => GamePadButton.RightStick,
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_LEFT_SHOULDER => GamePadButton.LeftShoulder,
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_RIGHT_SHOULDER => GamePadButton.RightShoulder,
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_DPAD_UP => GamePadButton.Up,
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_DPAD_DOWN => GamePadButton.Down,
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_DPAD_LEFT => GamePadButton.Left,
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_DPAD_RIGHT => GamePadButton.Right,
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_MISC1 => GamePadButton.Share,
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_RIGHT_PADDLE1 => GamePadButton.RightPaddle1,
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_LEFT_PADDLE1 => GamePadButton.LeftPaddle1,
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_RIGHT_PADDLE2 => GamePadButton.RightPaddle2,
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_LEFT_PADDLE2 => GamePadButton.LeftPaddle2,
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_TOUCHPAD => GamePadButton.TouchPad,
        _ => null,
    };

    /// <summary>Hungarian keyboards have the 0 left of 1, and a letter right of 9. The two keys then stand for each other.</summary>
    private static void PlaceZero(bool beforeOne)
    {
        if (beforeOne == (s_places[SDL_Scancode.SDL_SCANCODE_GRAVE] == KeyCode.Digit0))
        {
            return;
        }
        (s_places[SDL_Scancode.SDL_SCANCODE_GRAVE], s_places[SDL_Scancode.SDL_SCANCODE_0]) =
            (s_places[SDL_Scancode.SDL_SCANCODE_0], s_places[SDL_Scancode.SDL_SCANCODE_GRAVE]);
        LetGo(KeyCode.Digit0);
        LetGo(KeyCode.Backquote);
    }

    /// <summary>A key that is held will go up under its new name. To tell it of another would count as use of the keyboard, beside a pad too.</summary>
    private static void LetGo(KeyCode key)
    {
        if (RawInput.Key(key))
        {
            RawInput.Put(new(InputKind.Key, (int)key));
        }
    }

    private static SDL_Keycode SignAt(SDL_Scancode place) => SDL3.SDL_GetKeyFromScancode(place, SDL_Keymod.SDL_KMOD_NONE, key_event: true);

    private static Dictionary<SDL_Scancode, KeyCode> Places()
    {
        var places = new Dictionary<SDL_Scancode, KeyCode>
        {
            [SDL_Scancode.SDL_SCANCODE_0] = KeyCode.Digit0,
            [SDL_Scancode.SDL_SCANCODE_KP_0] = KeyCode.Keypad0,
            [SDL_Scancode.SDL_SCANCODE_RETURN] = KeyCode.Return,
            [SDL_Scancode.SDL_SCANCODE_ESCAPE] = KeyCode.Escape,
            [SDL_Scancode.SDL_SCANCODE_BACKSPACE] = KeyCode.Backspace,
            [SDL_Scancode.SDL_SCANCODE_TAB] = KeyCode.Tab,
            [SDL_Scancode.SDL_SCANCODE_SPACE] = KeyCode.Space,
            [SDL_Scancode.SDL_SCANCODE_INSERT] = KeyCode.Insert,
            [SDL_Scancode.SDL_SCANCODE_DELETE] = KeyCode.Delete,
            [SDL_Scancode.SDL_SCANCODE_HOME] = KeyCode.Home,
            [SDL_Scancode.SDL_SCANCODE_END] = KeyCode.End,
            [SDL_Scancode.SDL_SCANCODE_PAGEUP] = KeyCode.PageUp,
            [SDL_Scancode.SDL_SCANCODE_PAGEDOWN] = KeyCode.PageDown,
            [SDL_Scancode.SDL_SCANCODE_UP] = KeyCode.Up,
            [SDL_Scancode.SDL_SCANCODE_DOWN] = KeyCode.Down,
            [SDL_Scancode.SDL_SCANCODE_LEFT] = KeyCode.Left,
            [SDL_Scancode.SDL_SCANCODE_RIGHT] = KeyCode.Right,
            [SDL_Scancode.SDL_SCANCODE_MINUS] = KeyCode.Minus,
            [SDL_Scancode.SDL_SCANCODE_EQUALS] = KeyCode.Equal,
            [SDL_Scancode.SDL_SCANCODE_LEFTBRACKET] = KeyCode.LeftBracket,
            [SDL_Scancode.SDL_SCANCODE_RIGHTBRACKET] = KeyCode.RightBracket,
            [SDL_Scancode.SDL_SCANCODE_BACKSLASH] = KeyCode.Backslash,
            [SDL_Scancode.SDL_SCANCODE_NONUSHASH] = KeyCode.Backslash,
            [SDL_Scancode.SDL_SCANCODE_NONUSBACKSLASH] = KeyCode.Backslash,
            [SDL_Scancode.SDL_SCANCODE_SEMICOLON] = KeyCode.Semicolon,
            [SDL_Scancode.SDL_SCANCODE_APOSTROPHE] = KeyCode.Quote,
            [SDL_Scancode.SDL_SCANCODE_GRAVE] = KeyCode.Backquote,
            [SDL_Scancode.SDL_SCANCODE_COMMA] = KeyCode.Comma,
            [SDL_Scancode.SDL_SCANCODE_PERIOD] = KeyCode.Period,
            [SDL_Scancode.SDL_SCANCODE_SLASH] = KeyCode.Slash,
            [SDL_Scancode.SDL_SCANCODE_INTERNATIONAL1] = KeyCode.Underscore,
            [SDL_Scancode.SDL_SCANCODE_INTERNATIONAL2] = KeyCode.Kana,
            [SDL_Scancode.SDL_SCANCODE_INTERNATIONAL3] = KeyCode.Yen,
            [SDL_Scancode.SDL_SCANCODE_INTERNATIONAL4] = KeyCode.Convert,
            [SDL_Scancode.SDL_SCANCODE_INTERNATIONAL5] = KeyCode.NonConvert,
            [SDL_Scancode.SDL_SCANCODE_PRINTSCREEN] = KeyCode.PrintScreen,
            [SDL_Scancode.SDL_SCANCODE_SCROLLLOCK] = KeyCode.ScrollLock,
            [SDL_Scancode.SDL_SCANCODE_PAUSE] = KeyCode.Pause,
            [SDL_Scancode.SDL_SCANCODE_CAPSLOCK] = KeyCode.CapsLock,
            [SDL_Scancode.SDL_SCANCODE_NUMLOCKCLEAR] = KeyCode.NumLock,
            [SDL_Scancode.SDL_SCANCODE_APPLICATION] = KeyCode.Menu,
            [SDL_Scancode.SDL_SCANCODE_KP_PERIOD] = KeyCode.KeypadPeriod,
            [SDL_Scancode.SDL_SCANCODE_KP_DIVIDE] = KeyCode.KeypadDivide,
            [SDL_Scancode.SDL_SCANCODE_KP_MULTIPLY] = KeyCode.KeypadMultiply,
            [SDL_Scancode.SDL_SCANCODE_KP_MINUS] = KeyCode.KeypadMinus,
            [SDL_Scancode.SDL_SCANCODE_KP_PLUS] = KeyCode.KeypadPlus,
            [SDL_Scancode.SDL_SCANCODE_KP_ENTER] = KeyCode.KeypadEnter,
            [SDL_Scancode.SDL_SCANCODE_KP_EQUALS] = KeyCode.KeypadEqual,
            [SDL_Scancode.SDL_SCANCODE_LSHIFT] = KeyCode.LeftShift,
            [SDL_Scancode.SDL_SCANCODE_RSHIFT] = KeyCode.RightShift,
            [SDL_Scancode.SDL_SCANCODE_LCTRL] = KeyCode.LeftControl,
            [SDL_Scancode.SDL_SCANCODE_RCTRL] = KeyCode.RightControl,
            [SDL_Scancode.SDL_SCANCODE_LALT] = KeyCode.LeftAlt,
            [SDL_Scancode.SDL_SCANCODE_RALT] = KeyCode.RightAlt,
            [SDL_Scancode.SDL_SCANCODE_LGUI] = KeyCode.LeftCommand,
            [SDL_Scancode.SDL_SCANCODE_RGUI] = KeyCode.RightCommand,
        };
        Row(places, SDL_Scancode.SDL_SCANCODE_A, KeyCode.A, 26);
        Row(places, SDL_Scancode.SDL_SCANCODE_1, KeyCode.Digit1, 9);
        Row(places, SDL_Scancode.SDL_SCANCODE_KP_1, KeyCode.Keypad1, 9);
        Row(places, SDL_Scancode.SDL_SCANCODE_F1, KeyCode.F1, 12);
        return places;
    }

    private static void Row(Dictionary<SDL_Scancode, KeyCode> places, SDL_Scancode first, KeyCode key, int count)
    {
        for (int i = 0; i < count; i++)
        {
            places[first + i] = key + i;
        }
    }
}
