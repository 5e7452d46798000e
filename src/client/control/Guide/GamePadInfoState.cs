/*
 * Writes the screen size and a numbered list of input devices into a label, anew in each frame
 * while a developer switch is on.
 */
namespace yxMobile;

/// <summary>For developers: the size of the screen and the input devices.</summary>
public sealed class GamePadInfoState : Behaviour
{
    /// <summary>Left out, it is the label on the same node.</summary>
    public Label? m_label;

    public static void Create(Flow place) => place.Paragraph("GamePadInfo", style: TextStyle.Tiny).Node.Add<GamePadInfoState>();

    protected override void Created() => m_label ??= Node.Get<Label>();

    protected override void Frame()
    {
        if (!Game.IsSwitchedOn(DeveloperSwitches.GamePadInfo))
        {
            // Only the text is emptied; the component stays enabled, so the list returns once the
            // switch is on again.
            m_label?.Text = "";
            return;
        }
        string[] devices = [.. Devices().Select(static (name, index) => $"\n[{index}]{name}")];
        m_label?.Text = $"Screen: {Screen.Width} x {Screen.Height}\nNum: {devices.Length}{string.Concat(devices)}";
    }

    private static IEnumerable<string> Devices()
    {
        (bool Present, string Name)[] builtIn = [(RawInput.HasKeyboard, "Keyboard"), (RawInput.HasMouse, "Mouse"),
            (RawInput.HasTouchScreen, "Touchscreen")];
        // Pads follow the built-in devices, so their numbers depend on those: with only a keyboard
        // present, the first pad is [1].
        return builtIn.Where(static device => device.Present).Select(static device => device.Name).Concat(RawInput.Pads.Select(static pad => pad.Name));
    }
}
