namespace yxMobile;

/// <summary>Something in a list of the gacha's window that keys can reach.</summary>
public abstract class GachaElement : Behaviour
{
    public ZQUIKeyNavigation? m_keyNavigation;

    [Spare]
    public void SetKeyNavigationConstraintRoot(Node? root, bool startsSelected)
    {
        if (m_keyNavigation is { } way)
        {
            (way.constraintRoot, way.startsSelected) = (root, startsSelected);
        }
    }

    [Spare]
    public void SetKeyNavigationEnabled(bool enable)
    {
        if (m_keyNavigation is { } way && way.Enabled != enable)
        {
            way.Enabled = enable;
        }
    }

    /// <summary>Makes the whole row a button.</summary>
    private protected Button ListenTo(Component control, Action click)
    {
        Button button = control.Clickable();
        button.OnClick.Add(click);
        m_keyNavigation = control.Node.Get<ZQUIKeyNavigation>();
        return button;
    }
}
