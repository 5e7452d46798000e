namespace yxMobile;

/// <summary>Pictures of the keys and buttons that the player really has.</summary>
public static class KeyGlyphs
{
    /// <param name="key">KEY_SELECT or KEY_CLEAR.</param>
    /// <returns>The name of a sprite.</returns>
    public static string Of(DisplayKeyCode key)
    {
        if (!InputPoller.gpadEnable)
        {
            return key == DisplayKeyCode.KEY_SELECT ? "keyboard_Enter" : "keyboard_Esc";
        }
        bool lower = InputPoller.GetGpadKeyCode(key) == GamepadButtonEx.South;
        return InputPoller.gamepadButtonImageType switch
        {
            GamepadButtonImageType.PS4 or GamepadButtonImageType.PS5 => lower ? "ps4_icon_cross" : "ps4_icon_circle",
            GamepadButtonImageType.NSwitch => lower ? "nicon_B" : "nicon_A",
            _ => lower ? "xbox_icon_A" : "xbox_icon_B",
        };
    }
}
