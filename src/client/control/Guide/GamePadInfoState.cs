namespace yxMobile;

/// <summary>A label for diagnosis: the size of the screen and the input devices, while the game state asks for it.</summary>
[Spare]
public sealed class GamePadInfoState : Behaviour
{
    /// <summary>Left out, it is the label on the same node.</summary>
    public Label? m_label;

    protected override void Created() => m_label ??= Node.Get<Label>();

    protected override void Frame()
    {
        if (m_label is null)
        {
            return;
        }
        m_label.Enabled = Game.IsSwitchedOn(DeveloperSwitches.GamePadInfo);
        if (m_label.Enabled)
        {
            string[] devices = [.. Devices().Select(static (name, index) => $"\n[{index}]{name}")];
            m_label.Text = $"Screen: {Screen.Width} x {Screen.Height}\nNum: {devices.Length}{string.Concat(devices)}";
        }
    }

    private static IEnumerable<string> Devices()
    {
        (bool Present, string Name)[] builtIn = [(RawInput.HasKeyboard, "Keyboard"), (RawInput.HasMouse, "Mouse"),
            (RawInput.HasTouchScreen, "Touchscreen")];
        return builtIn.Where(static device => device.Present).Select(static device => device.Name).Concat(RawInput.Pads.Select(static pad => pad.Name));
    }
}
