/*
 * Maps keys of the keyboard to logical keys, and logical keys, alone or with Shift, to commands.
 * UpdateBasePressedKeyMap walks m_keyTable and puts each logical key that has a held physical key
 * into m_basePressedKeyMap, which comes from the base class PressedKeys. m_combDispKeyMap stands
 * one step above: its rows name logical keys, not physical ones, so a key moved in the first table
 * takes its commands with it. Alone and Chord build those rows and differ in what they ask of
 * Shift, Ctrl and Alt.
 */
using static Engine.KeyCode;
using static orv.DisplayKeyCode;

namespace yxMobile;

public sealed partial class InputPoller
{
    /// <summary>The keyboard: which key is which, and what its chords mean.</summary>
    public sealed class KeyboardControllerData : PressedKeys
    {
        /// <summary>Any key was held at the last poll.</summary>
        public bool m_anyKeyPressed;

        /// <summary>
        /// A row takes the logical key first, then one or more physical keys, any one of which is
        /// enough. A physical key may stand in several rows: K gives both KEY_K and
        /// KEY_MESSAGE_LOG_MENU_OPEN in the same pass. KEY_0 to KEY_9 are the number pad and KEY_A0
        /// to KEY_A9 the digit row, so the skill shortcut on KEY_A1 does not answer to Keypad1. A
        /// logical key used in m_combDispKeyMap needs a row here, or UpdateBasePressedKeyMap can
        /// never report it.
        /// </summary>
        public readonly KeyboardKeyData[] m_keyTable =
        [
            new(KEY_UP, Up),
            new(KEY_DOWN, Down),
            new(KEY_LEFT, Left),
            new(KEY_RIGHT, Right),
            new(KEY_RETURN, Return),
            new(KEY_BACKSPACE, Backspace),
            new(KEY_0, Keypad0),
            new(KEY_1, Keypad1),
            new(KEY_2, Keypad2),
            new(KEY_3, Keypad3),
            new(KEY_4, Keypad4),
            new(KEY_5, Keypad5),
            new(KEY_6, Keypad6),
            new(KEY_7, Keypad7),
            new(KEY_8, Keypad8),
            new(KEY_9, Keypad9),
            new(KEY_HOME, Home),
            new(KEY_END, End),
            new(KEY_ESCAPE, Escape),
            new(KEY_F1, F1),
            new(KEY_W, W),
            new(KEY_A, A),
            new(KEY_S, S),
            new(KEY_D, D),
            new(KEY_Q, Q),
            new(KEY_E, E),
            new(KEY_T, T),
            new(KEY_JUMP, F),
            new(KEY_A0, Digit0),
            new(KEY_A1, Digit1),
            new(KEY_A2, Digit2),
            new(KEY_A3, Digit3),
            new(KEY_A4, Digit4),
            new(KEY_A5, Digit5),
            new(KEY_A6, Digit6),
            new(KEY_A7, Digit7),
            new(KEY_A8, Digit8),
            new(KEY_A9, Digit9),
            new(KEY_V, V),
            new(KEY_Z, Z),
            new(KEY_Y, Y),
            new(KEY_X, X),
            new(KEY_C, C),
            new(KEY_R, R),
            new(KEY_H, H),
            new(KEY_J, J),
            new(KEY_G, G),
            new(KEY_K, K),
            new(KEY_B, B),
            new(KEY_N, N),
            new(KEY_M, M),
            new(KEY_SHIFT, LeftShift, RightShift),
            new(KEY_CONTROL, LeftControl, RightControl),
            new(KEY_ALT, LeftAlt, RightAlt),
            new(KEY_TAB, Tab),
            new(KEY_SPACE, Space),
            new(KEY_PERIOD, Period),
            new(KEY_COMMA, Comma),
            new(KEY_MESSAGE_LOG_PAGE_UP, PageUp),
            new(KEY_MESSAGE_LOG_PAGE_DOWN, PageDown),
            new(KEY_MESSAGE_LOG_OPEN, L),
            new(KEY_MESSAGE_LOG_MENU_OPEN, K),
            new(KEY_U, U),
            new(KEY_DELETE, Delete),
        ];

        /// <summary>
        /// One edge key may serve several commands, and nothing in the table chooses between them:
        /// Period steps both the chat mode and the message log mode, and M alone gives both
        /// KEY_PARTY_MEMBER3_BUFF_INFO and KEY_VIDEO_VOLUME_MUTE. Shift splits a key in two: A1 is
        /// KEY_SKILL_SHORTCUT_1, Shift with A1 is KEY_SP_COMMAND_1.
        /// </summary>
        public readonly KeyboardCombineKeyData[] m_combDispKeyMap =
        [
            Alone(KEY_SELECT, KEY_RETURN),
            Alone(KEY_CLEAR, KEY_BACKSPACE),
            Alone(KEY_MENU_GROUP, KEY_TAB),
            Chord(KEY_MENU_GROUP_L, KEY_TAB),
            Alone(KEY_CHAT_OPEN, KEY_SPACE),
            Alone(KEY_UI_SCALE_CHANGE, KEY_U),
            Alone(KEY_MENU, KEY_HOME),
            Alone(KEY_CHAT_MODE_CHANGE_FORWARD, KEY_PERIOD),
            Alone(KEY_CHAT_MODE_CHANGE_BACKWARD, KEY_COMMA),
            Alone(KEY_MESSAGE_LOG_MODE_CHANGE_FORWARD, KEY_PERIOD),
            Alone(KEY_MESSAGE_LOG_MODE_CHANGE_BACKWARD, KEY_COMMA),
            Alone(KEY_FAVORITE_EMOTE_1_PLAY, KEY_Z),
            Alone(KEY_FAVORITE_EMOTE_2_PLAY, KEY_X),
            Alone(KEY_FAVORITE_EMOTE_3_PLAY, KEY_C),
            Alone(KEY_SKILL_SHORTCUT_0, KEY_A0),
            Alone(KEY_SKILL_SHORTCUT_1, KEY_A1),
            Alone(KEY_SKILL_SHORTCUT_2, KEY_A2),
            Alone(KEY_SKILL_SHORTCUT_3, KEY_A3),
            Alone(KEY_SKILL_SHORTCUT_4, KEY_A4),
            Alone(KEY_SKILL_SHORTCUT_5, KEY_A5),
            Alone(KEY_SKILL_SHORTCUT_6, KEY_A6),
            Alone(KEY_SKILL_SHORTCUT_7, KEY_A7),
            Alone(KEY_SKILL_SHORTCUT_CHG, KEY_V),
            Alone(KEY_CAMERA_RESET, KEY_R),
            Chord(KEY_CAMERA_RESET_FULL, KEY_R),
            Chord(KEY_MYCHARA_SHADOW_ONLY, KEY_H),
            Chord(KEY_MYCHARA_NAME_SHOW, KEY_J),
            Chord(KEY_SP_COMMAND_1, KEY_A1),
            Chord(KEY_SP_COMMAND_2, KEY_A2),
            Chord(KEY_SP_COMMAND_3, KEY_A3),
            Chord(KEY_SP_COMMAND_4, KEY_A4),
            Chord(KEY_SP_COMMAND_5, KEY_A5),
            Chord(KEY_SP_COMMAND_6, KEY_A6),
            Chord(KEY_SP_COMMAND_7, KEY_A7),
            Chord(KEY_SP_COMMAND_8, KEY_A8),
            Chord(KEY_SP_COMMAND_9, KEY_A9),
            Chord(KEY_SPGM_CMD_1, KEY_HOME),
            Chord(KEY_SPGM_CMD_2, KEY_END),
            Alone(KEY_PARTY_MEMBER1_BUFF_INFO, KEY_B),
            Alone(KEY_PARTY_MEMBER2_BUFF_INFO, KEY_N),
            Alone(KEY_PARTY_MEMBER3_BUFF_INFO, KEY_M),
            Chord(KEY_DOF, KEY_M),
            Alone(KEY_SKILL_CANCEL, KEY_G),
            Alone(KEY_VIDEO_PLAY, KEY_K),
            Alone(KEY_VIDEO_VOLUME_MUTE, KEY_M),
            Alone(KEY_VIDEO_AD_JUMP, KEY_RETURN),
            Chord(KEY_CHANGE_VIEW_MODE, KEY_V),
            Chord(KEY_MY_KILL, KEY_DELETE),
        ];

        /// <summary>Takes what the machine says now.</summary>
        public void UpdateBasePressedKeyMap()
        {
            // The map holds only this moment's state; without the clear, a key let go since the
            // last call would still stand in it.
            m_basePressedKeyMap.Clear();
            foreach (KeyboardKeyData row in m_keyTable)
            {
                // Shift, Ctrl and Alt have a left and a right key; with both held, the same
                // logical key is added twice in this loop.
                foreach (KeyCode key in row.keyCode)
                {
                    if (GetKey(key))
                    {
                        m_basePressedKeyMap.Add(row.key);
                    }
                }
            }
        }

        /// <summary>
        /// Bars Ctrl, Shift and Alt, so that Shift with R gives KEY_CAMERA_RESET_FULL and not
        /// KEY_CAMERA_RESET as well. Letters or arrows held beside the edge key do not matter, as
        /// KeyboardCombineKeyData passes 0 for the number of keys.
        /// </summary>
        private static KeyboardCombineKeyData Alone(DisplayKeyCode key, DisplayKeyCode edge) => new(key, edge, ShiftKeyType.All);

        /// <summary>With Shift, and without any other of its kind.</summary>
        private static KeyboardCombineKeyData Chord(DisplayKeyCode key, DisplayKeyCode edge) => new(key, edge, ShiftKeyType.CtrlAlt, KEY_SHIFT);
    }
}
