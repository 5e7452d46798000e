namespace yxMobile;

/// <summary>Pictures of the keys and buttons that the player has under the hands.</summary>
public static class KeyGlyphs
{
    private static readonly Dictionary<DisplayKeyCode, string> s_caps = NameCaps();

    /// <returns>The name of a sprite; empty when the device has no such key.</returns>
    public static string Of(DisplayKeyCode key) =>
        InputPoller.ShowsPad ? GPadBtnBadge.GetPadIconName(key) : s_caps.GetValueOrDefault(key, "");

    private static Dictionary<DisplayKeyCode, string> NameCaps()
    {
        var keyboard = new InputPoller.KeyboardControllerData();
        var caps = new Dictionary<DisplayKeyCode, string>();
        foreach (InputPoller.KeyboardKeyData row in keyboard.m_keyTable)
        {
            caps.TryAdd(row.key, CapOf(row.keyCode[0]));
        }
        foreach (InputPoller.KeyboardCombineKeyData row in keyboard.m_combDispKeyMap)
        {
            if (row.extKeys is null or [])
            {
                caps.TryAdd(row.key, caps[row.edgeKey]);
            }
        }
        caps[DisplayKeyCode.KEY_CLEAR] = CapOf(KeyCode.Escape); // two keys go back; this is the one that players know
        return caps;
    }

    private static string CapOf(KeyCode key) => key switch
    {
        KeyCode.Up => "xbox_icon_up",
        KeyCode.Down => "xbox_icon_down",
        KeyCode.Left => "xbox_icon_left",
        KeyCode.Right => "xbox_icon_right",
        KeyCode.Return => "keyboard_Enter",
        KeyCode.Escape => "keyboard_Esc",
        KeyCode.Backspace => "keyboard_Back",
        KeyCode.Delete => "keyboard_Del",
        KeyCode.PageUp => "keyboard_PgUp",
        KeyCode.PageDown => "keyboard_PgDn",
        KeyCode.LeftShift => "keyboard_Shift",
        KeyCode.LeftControl => "keyboard_Ctrl",
        KeyCode.LeftAlt => "keyboard_Alt",
        >= KeyCode.Digit0 and <= KeyCode.Digit9 => $"keyboard_{key - KeyCode.Digit0}",
        >= KeyCode.Keypad0 and <= KeyCode.Keypad9 => $"keyboard_{key - KeyCode.Keypad0}",
        _ => $"keyboard_{key}",
    };
}
