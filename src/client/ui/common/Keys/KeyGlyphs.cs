namespace yxMobile;

/// <summary>Pictures of the keys and buttons that the player has under the hands.</summary>
public static class KeyGlyphs
{
    /// <summary>A blank key. With a sign behind it, the key that says so.</summary>
    private const string Cap = "keyboard_";

    private static readonly Dictionary<DisplayKeyCode, KeyCode> s_places = FindPlaces();

    /// <returns>The name of a sprite; empty when the device has no such key.</returns>
    public static string Of(DisplayKeyCode key) =>
        InputPoller.ShowsPad ? GPadBtnBadge.GetPadIconName(key) : s_places.TryGetValue(key, out KeyCode place) ? CapOf(place) : "";

    /// <returns>The name of a sprite, which the atlas has for Latin letters: see <see cref="WithSign"/>.</returns>
    public static string CapOf(KeyCode place) => place switch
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
        >= KeyCode.Keypad0 and <= KeyCode.Keypad9 => $"{Cap}{place - KeyCode.Keypad0}",
        _ => Cap + RawInput.SignOf(place),
    };

    /// <summary>Keyboards say more than the atlas has keys for, such as "É" or ";": then the sign is written on a blank one.</summary>
    public static Sprite WithSign(this Sprite key)
    {
        if (key.Entry is null && key.SpriteName.StartsWith(Cap, StringComparison.Ordinal))
        {
            int size = key.Height / 2;
            key.Node.Text("Sign", key.SpriteName[Cap.Length..], new(size, size, 900), Tones.OnPaper.Main, depth: key.Depth + 1);
            key.SpriteName = Cap;
        }
        return key;
    }

    private static Dictionary<DisplayKeyCode, KeyCode> FindPlaces()
    {
        var keyboard = new InputPoller.KeyboardControllerData();
        var places = new Dictionary<DisplayKeyCode, KeyCode>();
        foreach (InputPoller.KeyboardKeyData row in keyboard.m_keyTable)
        {
            places.TryAdd(row.key, row.keyCode[0]);
        }
        foreach (InputPoller.KeyboardCombineKeyData row in keyboard.m_combDispKeyMap)
        {
            if (row.extKeys is null or [])
            {
                places.TryAdd(row.key, places[row.edgeKey]);
            }
        }
        places[DisplayKeyCode.KEY_CLEAR] = KeyCode.Escape; // two keys go back; this is the one that players know
        return places;
    }
}
