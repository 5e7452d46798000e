/*
 * Holds the button meanings for each kind of pad, keyed by type name. Confirm makes the pair for
 * going back and confirming, in the order GetGpadKeyCode relies on; Template adds the base buttons
 * and chords common to all kinds. UpdateGamePadState copies the entries on its first call, so an
 * entry added or replaced after that does not reach the pads in use. Chord rows name the edge
 * button first, then those held with it, and their number keeps neighbours apart: PAD_EX1 alone
 * gives KEY_MENU, with PAD_L1 KEY_MESSAGE_LOG_MENU_OPEN, with PAD_L1 and PAD_R1 KEY_SCREEN_SHOT.
 */
using static orv.DisplayKeyCode;

namespace yxMobile;

public sealed partial class InputPoller
{
    /// <summary>
    /// Its template has two lists, so the button mode counts: East confirms under Japan, South
    /// under Global.
    /// </summary>
    public const string GPADCONTROLLER_TYPE_NAME_DUALSHOCK4 = "DUALSHOCK4";
    /// <summary>
    /// Its template has one list, so South confirms and East goes back in either button mode.
    /// </summary>
    public const string GPADCONTROLLER_TYPE_NAME_DUALSENSE = "DUALSENSE";
    /// <summary>
    /// Flips with the button mode in the same way as DUALSHOCK4.
    /// </summary>
    public const string GPADCONTROLLER_TYPE_NAME_NSWITCH = "NSwitch";
    /// <summary>
    /// South confirms in either mode, and the chat mode steps with PAD_L1 and up or down instead of
    /// left or right.
    /// </summary>
    public const string GPADCONTROLLER_TYPE_NAME_XBOX = "Xbox";
    /// <summary>
    /// In force until the first pad is seen, so that gpadController finds an entry after the first
    /// poll even if no pad was ever connected.
    /// </summary>
    public const string GPADCONTROLLER_TYPE_NAME_DEFAULT = GPADCONTROLLER_TYPE_NAME_XBOX;

    /// <summary>What the buttons of each kind of pad mean. The pads in use are copies, made at the first poll.</summary>
    private static Dictionary<string, GpadControllerData> ms_gpadControllerTemplateMap = new()
    {
        [GPADCONTROLLER_TYPE_NAME_DUALSHOCK4] = Template(Confirm(GamepadButtonEx.East), Confirm(GamepadButtonEx.South)),
        [GPADCONTROLLER_TYPE_NAME_DUALSENSE] = Template(Confirm(GamepadButtonEx.South)),
        [GPADCONTROLLER_TYPE_NAME_NSWITCH] = Template(Confirm(GamepadButtonEx.East), Confirm(GamepadButtonEx.South)),
        [GPADCONTROLLER_TYPE_NAME_XBOX] = Template(KEY_UP, KEY_DOWN, Confirm(GamepadButtonEx.South)),
    };

    /// <summary>One of the two lower buttons confirms, the other goes back.</summary>
    private static GpadKeyData[] Confirm(GamepadButtonEx button) =>
        [new(KEY_CLEAR, button == GamepadButtonEx.South ? GamepadButtonEx.East : GamepadButtonEx.South), new(KEY_SELECT, button)];

    /// <summary>
    /// The two arguments before modeFlip are logical keys, so this calls the longer overload, not
    /// itself. With left and right, PAD_L1 and KEY_LEFT step the chat mode and the message log mode
    /// back together; the Xbox entry passes up and down and so keeps the two apart.
    /// </summary>
    private static GpadControllerData Template(params GpadKeyData[][] modeFlip) => Template(KEY_LEFT, KEY_RIGHT, modeFlip);

    /// <param name="chatBack">With the left shoulder it goes to the chat mode before.</param>
    private static GpadControllerData Template(DisplayKeyCode chatBack, DisplayKeyCode chatOn, params GpadKeyData[][] modeFlip) => new()
    {
        m_modeFlipKeyMap = modeFlip,
        m_baseKeyTable =
        [
            new(KEY_LEFT, GamepadButtonEx.DpadLeft),
            new(KEY_RIGHT, GamepadButtonEx.DpadRight),
            new(KEY_UP, GamepadButtonEx.DpadUp),
            new(KEY_DOWN, GamepadButtonEx.DpadDown),
            new(PAD_SOUTH, GamepadButtonEx.South),
            new(PAD_EAST, GamepadButtonEx.East),
            new(PAD_WEST, GamepadButtonEx.West),
            new(PAD_NORTH, GamepadButtonEx.North),
            new(PAD_EX1, GamepadButtonEx.Start),
            new(PAD_EX2, GamepadButtonEx.Select),
            new(PAD_L1, GamepadButtonEx.LeftShoulder),
            new(PAD_R1, GamepadButtonEx.RightShoulder),
            new(PAD_L2, GamepadButtonEx.LeftTrigger),
            new(PAD_R2, GamepadButtonEx.RightTrigger),
            new(PAD_L3, GamepadButtonEx.LeftStick),
            new(PAD_R3, GamepadButtonEx.RightStick),
        ],
        m_combDispKeyMap =
        [
            new(PAD_A, PAD_EAST, true),
            new(PAD_B, PAD_SOUTH, true),
            new(PAD_X, PAD_NORTH, true),
            new(PAD_Y, PAD_WEST, true),
            new(KEY_MENU, PAD_EX1),
            new(KEY_MENU_GROUP, PAD_L2),
            new(KEY_MOVIE_SKIP, PAD_EX1),
            new(KEY_JUMP, PAD_NORTH),
            new(KEY_HELP, PAD_EX1),
            new(KEY_CHARA_VIEW_ACTION, PAD_L3),
            new(KEY_AUTO_RUN, PAD_L3),
            new(KEY_CHAT_OPEN, PAD_R3),
            new(KEY_TAB_L, PAD_L2, PAD_L1),
            new(KEY_SCREEN_SHOT, PAD_EX1, PAD_L1, PAD_R1),
            new(KEY_CAMERA_RESET, PAD_R3, PAD_L1),
            new(KEY_CHAT_MODE_CHANGE_BACKWARD, chatBack, PAD_L1),
            new(KEY_CHAT_MODE_CHANGE_FORWARD, chatOn, PAD_L1),
            new(KEY_MESSAGE_LOG_MODE_CHANGE_BACKWARD, KEY_LEFT, PAD_L1),
            new(KEY_MESSAGE_LOG_MODE_CHANGE_FORWARD, KEY_RIGHT, PAD_L1),
            new(KEY_MESSAGE_LOG_OPEN, KEY_CLEAR, PAD_L1),
            new(KEY_MESSAGE_LOG_MENU_OPEN, PAD_EX1, PAD_L1),
            new(KEY_FAVORITE_EMOTE_1_PLAY, KEY_LEFT, PAD_L1, PAD_R1),
            new(KEY_FAVORITE_EMOTE_2_PLAY, KEY_UP, PAD_L1, PAD_R1),
            new(KEY_FAVORITE_EMOTE_3_PLAY, KEY_RIGHT, PAD_L1, PAD_R1),
            new(KEY_UI_SCALE_CHANGE, PAD_WEST, PAD_L1),
            new(KEY_CAMERA_RESET_FULL, PAD_R3, PAD_L1, PAD_R1),
            new(KEY_SP_COMMAND_1, PAD_R2, PAD_L1),
            new(KEY_SP_COMMAND_2, PAD_EX1, PAD_L1),
            new(KEY_3D_TOUCH, KEY_SELECT, PAD_L1),
            new(KEY_DOF, PAD_EX2, PAD_L1),
            new(KEY_PARTY_MEMBER1_BUFF_INFO, PAD_NORTH, PAD_L1, PAD_R1),
            new(KEY_PARTY_MEMBER2_BUFF_INFO, PAD_WEST, PAD_L1, PAD_R1),
            new(KEY_PARTY_MEMBER3_BUFF_INFO, PAD_SOUTH, PAD_L1, PAD_R1),
            new(KEY_SKILL_CANCEL, PAD_L2, PAD_R2),
            new(KEY_VIDEO_PLAY, PAD_NORTH, true),
            new(KEY_VIDEO_VOLUME_MUTE, PAD_WEST, true),
            new(KEY_VIDEO_AD_JUMP, PAD_R1, true),
            new(KEY_CHANGE_VIEW_MODE, PAD_L3, PAD_L1),
        ],
    };
}
