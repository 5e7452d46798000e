/*
 * Turns the buttons, axes and hat of a joystick known by name into Pressed and Released events.
 * checkGamePad calls Read for a joystick it recognises, then EndCheck for the known pads, then
 * ReadSticks for the current one. Read walks the tables, and Follow checks each row against
 * m_keyOnMap, so that only changes are posted. Chords of logical keys come last, because they
 * build on the keys that earlier rows have just put down.
 */
namespace yxMobile;

public sealed partial class InputPoller
{
    public enum GamePadTypeId
    {
        UNKNOWN = 0, GP_G550 = 1, GP_STEELSERIES = 2, GP_WIRELESS_CONTROLLER = 3, GP_XBOXONE = 4,
        GP_DUALSHOCK4_FOR_PS4 = 5, GP_DUALSHOCK4_FOR_PC = 6, GP_DUALSHOCK4_FOR_PC_BT = 7,
    }

    /// <summary>A logical key on a numbered button.</summary>
    /// <param name="extKeyCodeList">Of each of these lists one more button must be held.</param>
    public sealed record CombinationKeyData(DisplayKeyCode key, KeyCode keyCode, KeyCode[][]? extKeyCodeList = null);

    /// <summary>A logical key that is down while an axis is above the threshold.</summary>
    public sealed record GamePadTriggerData(DisplayKeyCode key, string axisName, float threshold);

    /// <summary>A logical key made of others: it goes down when all are, and up with the edge key.</summary>
    public sealed record GamePadCombineDisplayKeyData(DisplayKeyCode key, DisplayKeyCode edgeKey, params DisplayKeyCode[] extKeys);

    /// <summary>A joystick that is known by its name: what its buttons and axes mean, and which of them are down.</summary>
    public sealed class GamePadInfo(string name, GamePadTypeId typeId, string label = "")
    {
        public const float TriggerThreshold = 0.2f;

        /// <summary>
        /// The two ends of an axis exclude each other: 0.6 on X is Right, -0.6 is Left, and exactly
        /// 0.5 is neither.
        /// </summary>
        private const float HatThreshold = 0.5f;

        /// <summary>
        /// The arrow codes only tell PovKey which direction to test; no keyboard key is read for
        /// them.
        /// </summary>
        private static readonly CombinationKeyData[] m_povKeyTable =
            [new(DisplayKeyCode.KEY_LEFT, KeyCode.Left), new(DisplayKeyCode.KEY_RIGHT, KeyCode.Right),
            new(DisplayKeyCode.KEY_UP, KeyCode.Up), new(DisplayKeyCode.KEY_DOWN, KeyCode.Down)];

        /// <summary>
        /// Digit1 selects the axis TriggerR and Digit2 TriggerL, see TriggerKey.
        /// </summary>
        private static readonly CombinationKeyData[] m_trigKeyTable = [new(DisplayKeyCode.KEY_A1, KeyCode.Digit1),
            new(DisplayKeyCode.KEY_A2, KeyCode.Digit2)];

        /// <summary>
        /// m_name becomes a dictionary key: it must equal the name looked up by checkGamePad and be
        /// unique, because ToDictionary throws on a duplicate.
        /// </summary>
        public readonly string m_name = name, m_label = label;
        public readonly GamePadTypeId m_typeId = typeId;

        /// <summary>The buttons that confirm and go back: one list for each convention.</summary>
        public CombinationKeyData[][] m_modeFlipKeyMap = [];

        /// <summary>
        /// GetKeyCode searches m_combKeyMap but not m_keyMap.
        /// </summary>
        public CombinationKeyData[] m_combKeyMap = [], m_keyMap = [];
        public GamePadTriggerData[] m_trigMap = [];
        public GamePadCombineDisplayKeyData[] m_combDispKeyMap = [];
        public bool m_enablePov, m_enableTrig;
        public string m_stickR_HorizonAxisName = "LookX", m_stickR_VerticalAxisName = "LookY";
        /// <summary>
        /// These two feed the left stick; PovKey reads m_nameArrowX and m_nameArrowY instead.
        /// </summary>
        public string m_arrow_HorizonAxisName = "MoveX", m_arrow_VerticalAxisName = "MoveY";
        public string m_nameArrowX = "ArrowX", m_nameArrowY = "ArrowY";

        /// <summary>The rows of the tables that have pressed their key and not released it yet.</summary>
        private readonly HashSet<object> m_keyOnMap = [];

        private readonly HashSet<DisplayKeyCode> m_pressedDispKeyMap = [];

        /// <summary>It was found in the current check.</summary>
        private bool m_update;

        public static bool TriggerKey(KeyCode key) =>
            key is KeyCode.Digit1 or KeyCode.Digit2 && RawInput.RawAxis(key == KeyCode.Digit1 ? "TriggerR" : "TriggerL") > TriggerThreshold;

        public bool PovKey(KeyCode arrow) => arrow switch
        {
            KeyCode.Up => RawInput.RawAxis(m_nameArrowY) < -HatThreshold,
            KeyCode.Down => RawInput.RawAxis(m_nameArrowY) > HatThreshold,
            KeyCode.Left => RawInput.RawAxis(m_nameArrowX) < -HatThreshold,
            KeyCode.Right => RawInput.RawAxis(m_nameArrowX) > HatThreshold,
            _ => false,
        };

        public bool GetDispKey(DisplayKeyCode key) => m_pressedDispKeyMap.Contains(key);

        /// <returns>The button of a logical key, or none.</returns>
        public KeyCode GetKeyCode(DisplayKeyCode key, GamePadButtonMode mode) =>
            FlipList(mode).Concat(m_combKeyMap).FirstOrDefault(row => row.key == key)?.keyCode ?? KeyCode.None;

        internal void Read(int jsIdx)
        {
            m_update = true;
            foreach (CombinationKeyData row in m_enablePov ? m_povKeyTable : [])
            {
                // Only the press is blocked by m_disableOnce, so a key can still be released. A
                // direction that stays held is pressed by the next read without the block.
                Follow(row, row.key, press: PovKey(row.keyCode) && !m_disableOnce, held: PovKey(row.keyCode));
            }
            foreach (CombinationKeyData row in m_enableTrig ? m_trigKeyTable : [])
            {
                Follow(row, row.key, press: TriggerKey(row.keyCode) && !m_disableOnce, held: TriggerKey(row.keyCode));
            }
            foreach (GamePadTriggerData row in m_trigMap)
            {
                bool pulled = RawInput.Axis(row.axisName) > row.threshold;
                Follow(row, row.key, press: pulled, held: pulled);
            }
            updateCombinationKeys(FlipList(ms_gamePadButtonMode), jsIdx);
            updateCombinationKeys(m_combKeyMap, jsIdx);
            updateCombinationKeys(m_keyMap, jsIdx);
            foreach (GamePadCombineDisplayKeyData row in m_combDispKeyMap)
            {
                // The extra keys count only for the press. With KEY_MENU_GROUP as edge key and
                // PAD_R2 as extra, letting go of PAD_R2 keeps the chord down until KEY_MENU_GROUP
                // goes up.
                Follow(row, row.key, press: GetDispKey(row.edgeKey) && row.extKeys.All(GetDispKey), held: GetDispKey(row.edgeKey));
            }
        }

        /// <summary>A joystick that has gone away forgets its keys; no releases are posted for them.</summary>
        internal void EndCheck()
        {
            if (!m_update)
            {
                // A row left here could swallow a press, or post a late release, when the joystick
                // comes back.
                m_keyOnMap.Clear();
                m_pressedDispKeyMap.Clear();
            }
            m_update = false;
        }

        internal void ReadSticks(AnalogInfo sticks)
        {
            sticks.m_analogLX = Math.Clamp(RawInput.RawAxis(m_arrow_HorizonAxisName), -1, 1);
            sticks.m_analogLY = Math.Clamp(RawInput.RawAxis(m_arrow_VerticalAxisName), -1, 1);
            sticks.m_analogRX = Math.Clamp(RawInput.RawAxis(m_stickR_HorizonAxisName), -1, 1);
            sticks.m_analogRY = Math.Clamp(RawInput.RawAxis(m_stickR_VerticalAxisName), -1, 1);
        }

        /// <summary>
        /// Global takes the last list, another mode the first, so a single list serves them all.
        /// Empty is handled first because ^1 would throw on it.
        /// </summary>
        private CombinationKeyData[] FlipList(GamePadButtonMode mode) =>
            m_modeFlipKeyMap.Length == 0 ? [] : m_modeFlipKeyMap[mode == GamePadButtonMode.Global ? ^1 : 0];

        private void updateCombinationKeys(CombinationKeyData[] list, int jsIdx)
        {
            foreach (CombinationKeyData row in list)
            {
                // No list means no condition, since null differs from false. [[A, B], [C]] needs A
                // or B, and also C.
                bool chordHeld = row.extKeyCodeList?.All(anyOf => anyOf.Any(Held)) != false;
                // The chord must be held already when the button goes down; completing it later
                // presses nothing.
                bool wentDown = RawInput.KeyDown(AdjustJoystickKeyCode(row.keyCode, jsIdx));
                Follow(row, row.key, press: wentDown && chordHeld && !m_disableOnce, held: Held(row.keyCode));
            }

            bool Held(KeyCode button) => RawInput.Key(AdjustJoystickKeyCode(button, jsIdx));
        }

        /// <summary>
        /// One call can post both events: a button that went down and up within a frame gives
        /// press, then release, and IsDue holds the release back until the next frame.
        /// </summary>
        private void Follow(object row, DisplayKeyCode key, bool press, bool held)
        {
            // Add answers false for a row that is on already, so a lasting hold posts one press.
            // Rows are records and compare by value, not by reference.
            if (press && m_keyOnMap.Add(row))
            {
                PostKeyEvent(DisplayEventType.Pressed, key);
                m_pressedDispKeyMap.Add(key);
            }
            if (!held && m_keyOnMap.Remove(row))
            {
                PostKeyEvent(DisplayEventType.Released, key);
                m_pressedDispKeyMap.Remove(key);
            }
        }
    }
}
