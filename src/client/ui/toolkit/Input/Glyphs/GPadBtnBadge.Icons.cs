/*
 * Turns a logical key into the sprite name of the matching button on the pad in use. One table
 * holds a row per key with a name ending for each pad family; when the class is initialised it is
 * spread into one dictionary per controller name, with a prefix put in front. GetPadIconName asks
 * for the current controller, takes its dictionary and looks the key up there, with confirm and
 * cancel exchanged where pad and button mode call for it. A missing pad or key ends as an empty
 * string.
 */
using static orv.DisplayKeyCode;

namespace yxMobile;

/// <summary>Which picture stands for a logical key on which pad.</summary>
public partial class GPadBtnBadge
{
    /// <summary>For each key the end of its picture's name on the three families of pads.</summary>
    private static readonly (DisplayKeyCode Key, string Switch, string Shapes, string Xbox)[] s_icons =
    [
        (KEY_SELECT, "A", "circle", "A"),
        (KEY_CLEAR, "B", "cross", "B"),
        (KEY_UP, "up", "up", "up"),
        (KEY_DOWN, "down", "down", "down"),
        (KEY_LEFT, "left", "left", "left"),
        (KEY_RIGHT, "right", "right", "right"),
        (PAD_A, "A", "circle", "B"),
        (PAD_B, "B", "cross", "A"),
        (PAD_X, "X", "triangle", "Y"),
        (PAD_Y, "Y", "square", "X"),
        (PAD_L1, "L", "L1", "LB"),
        (PAD_R1, "R", "R1", "RB"),
        (PAD_L2, "ZL", "L2", "LT"),
        (PAD_R2, "ZR", "R2", "RT"),
        (PAD_L3, "Stick_L_on", "L3", "Stick_L3"),
        (PAD_R3, "Stick_R_on", "R3", "Stick_R3"),
        (PAD_EX1, "Plus", "options", "start"),
        (PAD_EX2, "Minus", "share", "select"),
        (PAD_EX3, "ScreenShot", "share", "start"),
        (PAD_EX4, "Minus", "share", "select"),
        (KEY_MENU, "Plus", "options", "start"),
        (KEY_TAB, "ZL", "L2", "LT"),
        (KEY_MENU_GROUP, "ZL", "L2", "LT"),
        (KEY_MOVIE_SKIP, "Plus", "options", "start"),
        (KEY_CHAT_OPEN, "Plus", "R3", "Stick_R3"),
        (KEY_AUTO_RUN, "Stick_L_on", "L3", "Stick_L3"),
        (DISP_PAD_UPDOWN, "updown", "updown", "updown"),
        (DISP_PAD_LEFTRIGHT, "leftright", "leftright", "leftright"),
        (DISP_PAD_ARROW, "AllArrow", "AllArrow", "AllArrow"),
        (DISP_STICK_L, "Stick_L", "Stick_L", "Stick_L"),
        (DISP_STICK_R, "Stick_R", "Stick_R", "Stick_R"),
        (DISP_PAD_UP, "up", "up", "up"),
        (DISP_PAD_DOWN, "down", "down", "down"),
        (DISP_PAD_LEFT, "left", "left", "left"),
        (DISP_PAD_RIGHT, "right", "right", "right"),
        (DISP_PAD_LEFTRIGHTUP, "leftrightup", "leftrightup", "leftrightup"),
        (PAD_NORTH, "X", "triangle", "Y"),
        (PAD_EAST, "A", "circle", "B"),
        (PAD_SOUTH, "B", "cross", "A"),
        (PAD_WEST, "Y", "square", "X"),
        (KEY_SCREEN_SHOT, "Minus", "options", "start"),
        (KEY_SCREEN_SHOT_SHUTTER, "ScreenShot", "share", "select"),
        (KEY_HELP, "Minus", "options", "start"),
        (KEY_PARTY_MEMBER1_BUFF_INFO, "X", "triangle", "Y"),
        (KEY_PARTY_MEMBER2_BUFF_INFO, "Y", "square", "X"),
        (KEY_PARTY_MEMBER3_BUFF_INFO, "B", "cross", "A"),
    ];

    /// <summary>
    /// Must stay below s_icons, because static fields are initialised in the order they are written
    /// and this one reads the table. ToDictionary throws on a repeated key, so a second row for the
    /// same key would make the whole class fail to initialise. DualSense shares the DualShock4
    /// pictures except for confirm and cancel: KEY_SELECT gives ps4_icon_cross there, not
    /// ps4_icon_circle.
    /// </summary>
    private static readonly Dictionary<string, PadIconInfo> ms_controllerMap = new()
    {
        [CONTROLLER_TYPE_NAME_NSWITCH] = new(s_icons.ToDictionary(static i => i.Key, static i => $"nicon_{i.Switch}")),
        [CONTROLLER_TYPE_NAME_DUALSHOCK4] = new(s_icons.ToDictionary(static i => i.Key, static i => $"ps4_icon_{i.Shapes}")),
        [CONTROLLER_TYPE_NAME_DUALSENSE] = new(s_icons.ToDictionary(static i => i.Key, static i => i.Key switch
        {
            KEY_SELECT => "ps4_icon_cross",
            KEY_CLEAR => "ps4_icon_circle",
            _ => $"ps4_icon_{i.Shapes}",
        })),
        [CONTROLLER_TYPE_NAME_XBOX] = new(s_icons.ToDictionary(static i => i.Key, static i => $"xbox_icon_{i.Xbox}")),
    };

    /// <summary>
    /// Null for a name without an entry, which includes the empty one that GetControllerName gives
    /// without a pad.
    /// </summary>
    public static PadIconInfo? GetPadIconInfo(string name) => ms_controllerMap.GetValueOrDefault(name);

    /// <returns>Empty without a pad, and for keys that have no button.</returns>
    public static string GetPadIconName(DisplayKeyCode keyCode)
    {
        string name = GetControllerName();
        // The exchange needs both a pad that allows it and the Global button mode. On NSwitch in
        // that mode KEY_SELECT is looked up as KEY_CLEAR and gives nicon_B, while on DualSense it
        // stays ps4_icon_cross.
        return GetPadIconInfo(name)?.GetSpriteName(keyCode, IsControllerExchangeSelectKey(name)) ?? "";
    }

    /// <summary>The pictures of one pad.</summary>
    public sealed class PadIconInfo(Dictionary<DisplayKeyCode, string> keyToSprNameMap)
    {
        public readonly Dictionary<DisplayKeyCode, string> m_keyToSprNameMap = keyToSprNameMap;

        /// <param name="isExchange">Confirm and cancel may have changed places.</param>
        public string GetSpriteName(DisplayKeyCode keyCode, bool isExchange) =>
            m_keyToSprNameMap.GetValueOrDefault(!isExchange || !IsGlobal
                ? keyCode
                : keyCode switch { KEY_SELECT => KEY_CLEAR, KEY_CLEAR => KEY_SELECT, _ => keyCode }, "");
    }
}
