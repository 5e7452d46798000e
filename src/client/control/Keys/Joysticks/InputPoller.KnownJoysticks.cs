/*
 * Builds the table of joysticks that initGamePadInfo indexes by name. Simple pads get one list of
 * buttons, while WirelessPad and ConsolePad fill in an object they are given and pass it on to
 * WithTriggersAndChords, which adds the hat, the trigger axes and the chords. The rows only
 * describe a pad; which keys are down is kept in its GamePadInfo, so a new table starts with none
 * pressed.
 */
using static orv.DisplayKeyCode;

namespace yxMobile;

/// <summary>The joysticks that are known by their names.</summary>
public sealed partial class InputPoller
{
    private static GamePadInfo[] KnownJoysticks()
    {
        // The first two pads share these rows. That works because rows do not change and each pad
        // tracks its own presses.
        CombinationKeyData[] basic = Buttons(
            (KEY_CLEAR, 14), (KEY_SELECT, 13), (KEY_MENU, 15), (KEY_F, 12), (KEY_2, 8), (KEY_1, 9), (KEY_0, 0),
            (KEY_UP, 4), (KEY_DOWN, 6), (KEY_LEFT, 7), (KEY_RIGHT, 5));
        return
        [
            new("[basic,wired] joystick 1 by Gamepad", GamePadTypeId.GP_G550) { m_keyMap = basic },
            new("[extended,wireless] joystick 1 by ExtendedGamepad", GamePadTypeId.GP_STEELSERIES)
            {
                m_keyMap = [.. basic, .. Buttons((KEY_3, 10), (KEY_8, 11))],
            },
            WirelessPad(new(WIRELESS_CONTROLLER_DEFAULT, GamePadTypeId.GP_WIRELESS_CONTROLLER, "Wireless Controller"), "_ds4_editor"),
            WirelessPad(new("Wireless Controller[DS4CB]", GamePadTypeId.GP_DUALSHOCK4_FOR_PC, "DualShock4(PC)"), "_ds4_editor"),
            WirelessPad(new("Wireless Controller[DS4BT]", GamePadTypeId.GP_DUALSHOCK4_FOR_PC_BT, "DualShock4(PC BT)"), "_ds4_pc_bt"),
            new("Controller (XBOX One For Windows)", GamePadTypeId.GP_XBOXONE)
            {
                m_enablePov = true,
                m_enableTrig = true,
                m_keyMap = Buttons(
                    (KEY_CLEAR, 0), (KEY_SELECT, 1), (KEY_MENU, 2), (KEY_F, 3), (KEY_2, 4), (KEY_1, 5), (KEY_3, 8), (KEY_4, 9), (KEY_9, 6), (KEY_0, 7),
                    (KEY_UP, 19), (KEY_DOWN, 18), (KEY_LEFT, 17), (KEY_RIGHT, 16)),
            },
            ConsolePad(new("PlayStation4", GamePadTypeId.GP_DUALSHOCK4_FOR_PS4, "DualShock4(PS4)")),
            new("HORIPAD mini4", GamePadTypeId.GP_XBOXONE)
            {
                m_keyMap = Buttons((KEY_CLEAR, 1), (KEY_SELECT, 2)),
                m_stickR_HorizonAxisName = "Joystick3rdAxis",
                m_stickR_VerticalAxisName = "Joystick6thAxis",
            },
        ];
    }

    /// <summary>
    /// Changes the given pad and returns the same object. Call it once per pad, since the endings
    /// are appended: a second call would double them.
    /// </summary>
    private static GamePadInfo WirelessPad(GamePadInfo pad, string axisEnding)
    {
        // FlipList takes the last list for Global and the first otherwise: button 1 is KEY_SELECT
        // in Global and KEY_CLEAR in the other modes.
        pad.m_modeFlipKeyMap = [Buttons((KEY_CLEAR, 1), (KEY_SELECT, 2)), Buttons((KEY_SELECT, 1), (KEY_CLEAR, 2))];
        // A button may stand in several rows, and each posts its own key: button 9 gives KEY_MENU,
        // PAD_EX1, KEY_MOVIE_SKIP and KEY_HELP, in that order.
        pad.m_combKeyMap = Buttons(
            (PAD_EAST, 2), (PAD_SOUTH, 1), (PAD_WEST, 0), (PAD_NORTH, 3), (PAD_L1, 4), (PAD_R1, 5), (PAD_L2, 6), (PAD_R2, 7),
            (PAD_L3, 10), (PAD_R3, 11),
            (KEY_MENU_GROUP, 13), (KEY_MENU, 9), (PAD_EX1, 9), (KEY_MOVIE_SKIP, 9), (KEY_CHAT_OPEN, 11), (KEY_JUMP, 3), (KEY_HELP, 9),
            (KEY_CHARA_VIEW_ACTION, 10), (KEY_AUTO_RUN, 10));
        // The default name gets the ending, so LookX becomes LookX_ds4_editor.
        pad.m_stickR_HorizonAxisName += axisEnding;
        pad.m_stickR_VerticalAxisName += axisEnding;
        pad.m_arrow_HorizonAxisName += axisEnding;
        pad.m_arrow_VerticalAxisName += axisEnding;
        pad.m_nameArrowX += axisEnding;
        pad.m_nameArrowY += axisEnding;
        return WithTriggersAndChords(pad, axisEnding);
    }

    /// <summary>Several of these are told apart by the index of their joystick.</summary>
    private static GamePadInfo ConsolePad(GamePadInfo pad)
    {
        pad.m_modeFlipKeyMap = [OfFirst((KEY_CLEAR, 0), (KEY_SELECT, 1)), OfFirst((KEY_SELECT, 0), (KEY_CLEAR, 1))];
        // PAD_L2 and PAD_R2 have no button here; they come only from the trigger axes added below.
        pad.m_combKeyMap = OfFirst(
            (PAD_EAST, 1), (PAD_SOUTH, 0), (PAD_WEST, 2), (PAD_NORTH, 3), (PAD_L1, 4), (PAD_R1, 5), (PAD_L3, 8), (PAD_R3, 9),
            (KEY_MENU_GROUP, 6), (KEY_MENU, 7), (PAD_EX1, 7), (KEY_MOVIE_SKIP, 7), (KEY_CHAT_OPEN, 9), (KEY_JUMP, 3), (KEY_HELP, 7),
            (KEY_CHARA_VIEW_ACTION, 8), (KEY_AUTO_RUN, 8));
        return WithTriggersAndChords(pad, axisEnding: "");

        // Codes of the first joystick are the ones AdjustJoystickKeyCode can shift: for index 2,
        // button 3 becomes Joystick1Button3 + 40. Codes made by Buttons stay as they are.
        static CombinationKeyData[] OfFirst(params (DisplayKeyCode Key, int Button)[] rows) =>
            Array.ConvertAll(rows, static row => new CombinationKeyData(row.Key, KeyCode.Joystick1Button0 + row.Button));
    }

    private static GamePadInfo WithTriggersAndChords(GamePadInfo pad, string axisEnding)
    {
        // The hat supplies KEY_UP, KEY_DOWN, KEY_LEFT and KEY_RIGHT on these pads; without it the
        // four chords that start from them could not go down.
        pad.m_enablePov = pad.m_enableTrig = true;
        pad.m_trigMap = [new(PAD_L2, "TriggerL" + axisEnding, GamePadInfo.TriggerThreshold),
            new(PAD_R2, "TriggerR" + axisEnding, GamePadInfo.TriggerThreshold)];
        // The edge key is the second argument, the extra keys follow. KEY_SCREEN_SHOT goes down
        // once KEY_MENU, PAD_L1 and PAD_R1 are down together, in whatever order, and up with
        // KEY_MENU. The keys it is made of still post their own events.
        pad.m_combDispKeyMap =
        [
            new(KEY_TAB_L, KEY_MENU_GROUP, PAD_R2),
            new(KEY_SCREEN_SHOT, KEY_MENU, PAD_L1, PAD_R1),
            new(KEY_CAMERA_RESET, PAD_R3, PAD_L1),
            new(KEY_CHAT_MODE_CHANGE_BACKWARD, KEY_UP, PAD_L1),
            new(KEY_CHAT_MODE_CHANGE_FORWARD, KEY_DOWN, PAD_L1),
            new(KEY_MESSAGE_LOG_MODE_CHANGE_BACKWARD, KEY_LEFT, PAD_L1),
            new(KEY_MESSAGE_LOG_MODE_CHANGE_FORWARD, KEY_RIGHT, PAD_L1),
        ];
        return pad;
    }

    /// <summary>Buttons of any joystick.</summary>
    private static CombinationKeyData[] Buttons(params (DisplayKeyCode Key, int Button)[] rows) =>
        Array.ConvertAll(rows, static row => new CombinationKeyData(row.Key, KeyCode.JoystickButton0 + row.Button));
}
