namespace yxMobile;

/// <summary>The older way to read pads: by the names of joysticks and their numbered buttons. The poll of a frame does not use it.</summary>
public sealed partial class InputPoller
{
    public const string WIRELESS_CONTROLLER_DEFAULT = "Wireless Controller";

    private const int ButtonsPerJoystick = 20, MostJoysticks = 8;

    private static Dictionary<string, GamePadInfo>? m_gamePadInfo;
    private static GamePadInfo? m_currentGamePad;
    private static int m_currentGamePadIndex;
    private static string[] ms_joystickNames = [];

    /// <summary>Two pads report the same name; the debug parameters say which one it is.</summary>
    public enum WirelessControllerType
    {
        Unknown = 0, DualShock4_Cable = 1, DualShock4_Bluetooth = 2
    }

    public static WirelessControllerType wirelessControllerType { get; set; }

    [Spare]
    public static string GetWirelessControllerName() => wirelessControllerType switch
    {
        WirelessControllerType.DualShock4_Cable => "Wireless Controller[DS4CB]",
        WirelessControllerType.DualShock4_Bluetooth => "Wireless Controller[DS4BT]",
        _ => WIRELESS_CONTROLLER_DEFAULT,
    };

    public static void SetJoystickName(int jsIdx, string jsname) => ms_joystickNames[jsIdx] = jsname;

    [Spare]
    public static bool IsExistsGamePadInfo(string jsname) => m_gamePadInfo?.ContainsKey(jsname) == true;

    [Spare]
    public static void initGamePadInfo() => m_gamePadInfo = KnownJoysticks().ToDictionary(static pad => pad.m_name);

    /// <summary>Makes a button of the first joystick the same button of another.</summary>
    [Spare]
    public static KeyCode AdjustJoystickKeyCode(KeyCode keyCode, int jsIdx) =>
        keyCode is >= KeyCode.Joystick1Button0 and <= KeyCode.Joystick1Button19 && jsIdx is > 0 and < MostJoysticks
            ? keyCode + jsIdx * ButtonsPerJoystick
            : keyCode;

    /// <summary>The interface's two joystick buttons become those that confirm and go back on the current joystick.</summary>
    [Spare]
    public static KeyCode ConvertJoystickButton(KeyCode key)
    {
        if (!enableCheckGamePad || m_currentGamePad is null || key is not (KeyCode.JoystickButton0 or KeyCode.JoystickButton1))
        {
            return key;
        }
        DisplayKeyCode meaning = key == KeyCode.JoystickButton0 ? DisplayKeyCode.KEY_SELECT : DisplayKeyCode.KEY_CLEAR;
        KeyCode own = m_currentGamePad.GetKeyCode(meaning, ms_gamePadButtonMode);
        return own == KeyCode.None ? key : AdjustJoystickKeyCode(own, m_currentGamePadIndex);
    }

    /// <summary>Posts the keys of all known joysticks. The last of them becomes the current one and gives the sticks.</summary>
    [Spare]
    public static void checkGamePad()
    {
        if (m_gamePadInfo is null)
        {
            initGamePadInfo();
        }
        (m_currentGamePad, m_currentGamePadIndex, m_analogCount) = (null, 0, 0);
        Array.Resize(ref ms_joystickNames, RawInput.Pads.Count);
        for (int jsIdx = 0; jsIdx < ms_joystickNames.Length; jsIdx++)
        {
            string name = RawInput.Pads[jsIdx].Name;
            Log.Debug($"GamePad: {name}");
            SetJoystickName(jsIdx, name == WIRELESS_CONTROLLER_DEFAULT ? GetWirelessControllerName() : name);
            if (m_gamePadInfo!.TryGetValue(ms_joystickNames[jsIdx], out GamePadInfo? pad))
            {
                pad.Read(jsIdx);
                (m_currentGamePad, m_currentGamePadIndex) = (pad, jsIdx);
                m_analogCount++;
            }
        }
        foreach (GamePadInfo pad in m_gamePadInfo!.Values)
        {
            pad.EndCheck();
        }
        m_analogInfo.Reset();
        m_currentGamePad?.ReadSticks(m_analogInfo);
        for (KeyCode button = KeyCode.JoystickButton0; button <= KeyCode.Joystick8Button19 && !m_disableOnce; button++)
        {
            if (RawInput.KeyDown(button))
            {
                Log.Debug($"key down: {button}");
            }
        }
    }
}
