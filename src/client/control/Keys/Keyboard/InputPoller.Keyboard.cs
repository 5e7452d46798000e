namespace yxMobile;

public sealed partial class InputPoller
{
    private static readonly KeyboardControllerData ms_keyboardController = new();

    public static void changeKeyboardLayout(KeyboardLayoutType type)
    {
    }

    public static void changeShortcutKeyboardLayout(ShortcutKeyboardLayoutType type)
    {
    }

    private static void UpdateKeyboardState()
    {
        KeyboardControllerData keyboard = ms_keyboardController;
        if (RawInput.HasKeyboard && RawInput.AnyKey != keyboard.m_anyKeyPressed)
        {
            keyboard.m_anyKeyPressed = RawInput.AnyKey;
            PostKeyEvent(RawInput.AnyKey ? DisplayEventType.Pressed : DisplayEventType.Released, DisplayKeyCode.KEY_KB_ANY);
        }
        keyboard.UpdateBasePressedKeyMap();
        foreach (KeyboardKeyData row in keyboard.m_keyTable)
        {
            UpdatePress(keyboard, row);
        }
        UpdateReleases(keyboard, afterPress: false);
        keyboard.UpdateCombinations(keyboard.m_combDispKeyMap); // also for a tap within one frame, and a chord whose Shift goes up in it
        UpdateReleases(keyboard, afterPress: true);
        keyboard.UpdateCombinations(keyboard.m_combDispKeyMap);
    }

    private static void UpdatePress(KeyboardControllerData keyboard, KeyboardKeyData row)
    {
        foreach (KeyCode key in row.keyCode)
        {
            if (!m_disableOnce && GetKeyDown(key))
            {
                Note("KeyDown", key, row.key);
                keyboard.Press(row.key);
                break;
            }
        }
    }

    /// <param name="afterPress">Only keys that were held when one went down in this frame, or only the others.</param>
    private static void UpdateReleases(KeyboardControllerData keyboard, bool afterPress)
    {
        foreach (KeyboardKeyData row in keyboard.m_keyTable)
        {
            if (Array.Exists(row.keyCode, RawInput.KeyUpAfterPress) == afterPress)
            {
                UpdateRelease(keyboard, row);
            }
        }
    }

    private static void UpdateRelease(KeyboardControllerData keyboard, KeyboardKeyData row)
    {
        KeyCode up = KeyCode.None;
        bool held = false;
        foreach (KeyCode key in row.keyCode)
        {
            held |= GetKey(key);
            up = GetKeyUp(key) && !GetKey(key) ? key : up; // one that is down again already is still held
        }
        if (up != KeyCode.None || keyboard.IsPressed(row.key) && !held)
        {
            Note("KeyUp", up, row.key);
            keyboard.Release(row.key);
        }
    }

    /// <summary>What is typed into a field may be a password: it stays out of the log.</summary>
    private static void Note(string what, KeyCode key, DisplayKeyCode logical)
    {
        if (!TextInput.IsWriting)
        {
            Log.Debug($"{what}: {key} key={logical}");
        }
    }
}
