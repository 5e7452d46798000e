namespace orv;

/// <summary>The one set of keys that the whole client speaks of. Devices are turned into them; tables store the numbers.</summary>
public enum DisplayKeyCode
{
    None = -1,

    // Menus, arrow keys, pads and the virtual pad all feed these four.
    KEY_DOWN = 0,
    KEY_LEFT = 1,
    KEY_RIGHT = 2,
    KEY_UP = 3,

    // The number block.
    KEY_0 = 10,
    KEY_1 = 11,
    KEY_2 = 12,
    KEY_3 = 13,
    KEY_4 = 14,
    KEY_5 = 15,
    KEY_6 = 16,
    KEY_7 = 17,
    KEY_8 = 18,
    KEY_9 = 19,

    // Handset and system keys.
    KEY_SELECT = 20,
    KEY_CLEAR = 21,
    KEY_POUND = 22,
    KEY_TOUCH_1 = 30,
    KEY_TOUCH_2 = 31,
    KEY_MENU = 35,
    KEY_HOME = 36,
    KEY_ESCAPE = 37,
    KEY_SOFT1 = 38,
    KEY_SOFT2 = 39,
    KEY_ASTERISK = 40,
    KEY_F1 = 41,

    // Keyboard letters, first block.
    KEY_W = 42,
    KEY_A = 43,
    KEY_S = 44,
    KEY_D = 45,
    KEY_Q = 46,
    KEY_E = 47,
    KEY_R = 48,

    // Keyboard digit row.
    KEY_A0 = 50,
    KEY_A1 = 51,
    KEY_A2 = 52,
    KEY_A3 = 53,
    KEY_A4 = 54,
    KEY_A5 = 55,
    KEY_A6 = 56,
    KEY_A7 = 57,
    KEY_A8 = 58,
    KEY_A9 = 59,

    // Keyboard letters, second block.
    KEY_F = 60,
    KEY_G = 61,
    KEY_H = 62,
    KEY_I = 63,
    KEY_J = 64,
    KEY_K = 65,
    KEY_L = 66,
    KEY_M = 67,
    KEY_N = 68,
    KEY_O = 69,
    KEY_P = 70,
    KEY_T = 71,
    KEY_U = 72,
    KEY_V = 73,
    KEY_X = 74,
    KEY_Y = 75,
    KEY_Z = 76,
    KEY_B = 77,
    KEY_C = 78,

    // Keyboard specials.
    KEY_SPACE = 79,
    KEY_END = 80,
    KEY_SHIFT = 81,
    KEY_CONTROL = 82,
    KEY_ALT = 83,
    KEY_TAB = 84,
    KEY_TAB_L = 85,
    KEY_PERIOD = 171,
    KEY_COMMA = 172,
    KEY_RETURN = 188,
    KEY_BACKSPACE = 189,
    KEY_DELETE = 199,

    // What is printed on the button.
    PAD_L1 = 86,
    PAD_R1 = 87,
    PAD_L2 = 88,
    PAD_R2 = 89,
    PAD_L3 = 90,
    PAD_R3 = 91,
    PAD_A = 92,
    PAD_B = 93,
    PAD_X = 94,
    PAD_Y = 95,
    PAD_EX1 = 96,
    PAD_EX2 = 97,
    PAD_EX3 = 98,
    PAD_EX4 = 99,

    // Where the button lies, whatever is printed on it.
    PAD_NORTH = 139,
    PAD_EAST = 140,
    PAD_SOUTH = 141,
    PAD_WEST = 142,

    // Stick directions.
    PAD_LSTICK_UP = 131,
    PAD_LSTICK_DOWN = 132,
    PAD_LSTICK_LEFT = 133,
    PAD_LSTICK_RIGHT = 134,
    PAD_RSTICK_UP = 135,
    PAD_RSTICK_DOWN = 136,
    PAD_RSTICK_LEFT = 137,
    PAD_RSTICK_RIGHT = 138,

    // Any-key codes.
    PAD_ANY = 130,
    KEY_KB_ANY = 190,

    // Only names of pictures; no device sends them.
    DISP_PAD_UPDOWN = 106,
    DISP_PAD_LEFTRIGHT = 107,
    DISP_PAD_ARROW = 108,
    DISP_STICK_L = 109,
    DISP_STICK_R = 110,
    DISP_PAD_UP = 111,
    DISP_PAD_DOWN = 112,
    DISP_PAD_LEFTRIGHTUP = 118,
    DISP_PAD_LEFT = 123,
    DISP_PAD_RIGHT = 124,

    // Commands: chat, movie, help, movement.
    KEY_CHAT_OPEN = 100,
    KEY_MOVIE_SKIP = 101,
    KEY_JUMP = 102,
    KEY_HELP = 103,
    KEY_CHARA_VIEW_ACTION = 104,
    KEY_AUTO_RUN = 105,

    // Commands: screenshot and camera.
    KEY_SCREEN_SHOT = 113,
    KEY_CAMERA_RESET = 114,
    KEY_SCREEN_SHOT_SHUTTER = 117,
    KEY_CAMERA_RESET_FULL = 174,
    KEY_CHANGE_VIEW_MODE = 198,
    KEY_DOF = 192,
    KEY_3D_TOUCH = 191,

    // Commands: chat and message log.
    KEY_CHAT_MODE_CHANGE_FORWARD = 115,
    KEY_CHAT_MODE_CHANGE_BACKWARD = 116,
    KEY_MESSAGE_LOG_PAGE_UP = 119,
    KEY_MESSAGE_LOG_PAGE_DOWN = 120,
    KEY_MESSAGE_LOG_MODE_CHANGE_FORWARD = 121,
    KEY_MESSAGE_LOG_MODE_CHANGE_BACKWARD = 122,
    KEY_MESSAGE_LOG_OPEN = 150,
    KEY_MESSAGE_LOG_MENU_OPEN = 151,

    // Commands: favourite emotes.
    KEY_FAVORITE_EMOTE_1_PLAY = 152,
    KEY_FAVORITE_EMOTE_2_PLAY = 153,
    KEY_FAVORITE_EMOTE_3_PLAY = 154,

    // Commands: skill shortcuts.
    KEY_SKILL_SHORTCUT_0 = 160,
    KEY_SKILL_SHORTCUT_1 = 161,
    KEY_SKILL_SHORTCUT_2 = 162,
    KEY_SKILL_SHORTCUT_3 = 163,
    KEY_SKILL_SHORTCUT_4 = 164,
    KEY_SKILL_SHORTCUT_5 = 165,
    KEY_SKILL_SHORTCUT_6 = 166,
    KEY_SKILL_SHORTCUT_7 = 167,
    KEY_SKILL_SHORTCUT_CHG = 168,
    KEY_SKILL_CANCEL = 195,

    // Commands: menus and screen.
    KEY_MENU_GROUP = 169,
    KEY_MENU_GROUP_L = 170,
    KEY_UI_SCALE_CHANGE = 173,
    KEY_MYCHARA_SHADOW_ONLY = 175,
    KEY_MYCHARA_NAME_SHOW = 202,

    // Commands: party buff details.
    KEY_PARTY_MEMBER1_BUFF_INFO = 177,
    KEY_PARTY_MEMBER2_BUFF_INFO = 178,
    KEY_PARTY_MEMBER3_BUFF_INFO = 179,

    // Commands: special commands.
    KEY_SP_COMMAND_1 = 176,
    KEY_SP_COMMAND_2 = 180,
    KEY_SP_COMMAND_3 = 181,
    KEY_SP_COMMAND_4 = 182,
    KEY_SP_COMMAND_5 = 183,
    KEY_SP_COMMAND_6 = 184,
    KEY_SP_COMMAND_7 = 185,
    KEY_SP_COMMAND_8 = 186,
    KEY_SP_COMMAND_9 = 187,
    KEY_SPGM_CMD_1 = 193,
    KEY_SPGM_CMD_2 = 194,

    // Commands: video and other.
    KEY_VIDEO_PLAY = 196,
    KEY_VIDEO_VOLUME_MUTE = 197,
    KEY_VIDEO_AD_JUMP = 201,
    KEY_MY_KILL = 200,
}
