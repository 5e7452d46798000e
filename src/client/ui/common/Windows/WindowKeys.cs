namespace yxMobile;

/// <summary>The keys and pads of a window. While a dialog is up, or an answer is awaited, they leave it alone.</summary>
/// <param name="root">All controls hang below it.</param>
public sealed class WindowKeys(Node root)
{
    private readonly List<ZQUIKeyNavigation> _controls = [];
    private readonly List<DisplayKeyToOnClick> _clicks = [];

    /// <summary>Looks again which controls there are.</summary>
    public void Reset()
    {
        _controls.Clear();
        root.CollectBelow(_controls, true);
    }

    public void Enable(bool enable)
    {
        foreach (ZQUIKeyNavigation control in _controls.Where(static control => control.Live()))
        {
            control.Enabled = enable;
        }

        EnableClicks(enable);
    }

    /// <summary>Only the buttons that have keys of their own.</summary>
    public void EnableClicks(bool enable)
    {
        _clicks.Clear();
        root.CollectBelow(_clicks, true);
        foreach (DisplayKeyToOnClick click in _clicks)
        {
            click.Enabled = enable;
            click.m_GPadBadge?.Node.Active = enable;
        }
    }
}
