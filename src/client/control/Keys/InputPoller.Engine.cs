namespace yxMobile;

/// <summary>The engine's keys, buttons and axes as they are, for code that reads all its input through the poller.</summary>
public sealed partial class InputPoller
{
    [Spare]
    public static bool GetButton(string name) => RawInput.Button(name);

    [Spare]
    public static bool GetButtonDown(string name) => RawInput.ButtonDown(name);

    [Spare]
    public static bool GetButtonUp(string name) => RawInput.ButtonUp(name);

    public static float GetAxis(string name) => RawInput.Axis(name);

    public static float GetAxisRaw(string name) => RawInput.RawAxis(name);

    public static bool GetKey(KeyCode key) => RawInput.Key(key);

    public static bool GetKeyDown(KeyCode key) => RawInput.KeyDown(key);

    public static bool GetKeyUp(KeyCode key) => RawInput.KeyUp(key);

    [Spare]
    public static bool GetKey(string name) => GetKey(KeyNamed(name));

    [Spare]
    public static bool GetKeyDown(string name) => GetKeyDown(KeyNamed(name));

    [Spare]
    public static bool GetKeyUp(string name) => GetKeyUp(KeyNamed(name));

    public static bool GetMouseButton(int button) => GetKey(KeyCode.Mouse0 + button);

    public static bool GetMouseButtonDown(int button) => GetKeyDown(KeyCode.Mouse0 + button);

    [Spare]
    public static bool GetMouseButtonUp(int button) => GetKeyUp(KeyCode.Mouse0 + button);

    /// <param name="name">As in <see cref="KeyCode"/>; case and blanks do not count.</param>
    private static KeyCode KeyNamed(string name) =>
        Enum.TryParse(name is [>= '0' and <= '9'] ? $"Digit{name}" : name.Replace(" ", ""), ignoreCase: true, out KeyCode key) ? key : KeyCode.None;
}
