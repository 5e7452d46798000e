namespace yxMobile;

/// <summary>A list that is scrolled by its bar keeps the focus on an item that can be seen.</summary>
public partial class GPadSlider
{
    /// <summary>Holds the items of the list.</summary>
    public Node? m_keyNavigationsRoot;

    private readonly List<ZQUIKeyNavigation> _items = [];

    /// <param name="dir">-1 towards the start: then the lowest item that is seen takes the focus, else the highest.</param>
    public void AdjustKeyNavigationFocus(int dir)
    {
        bool vertical = m_type == Type.Vertical;
        if (!m_keyNavigationsRoot.Live() || EventCamera.Hovered is not { } hovered || !hovered.IsBelow(m_keyNavigationsRoot)
            || hovered.Get<ZQUIKeyNavigation>() is not { } focused || focused.CheckScrollInView(vertical) == 0)
        {
            return;
        }
        _items.Clear();
        m_keyNavigationsRoot.CollectBelow(_items);
        ZQUIKeyNavigation? first = null;
        foreach (ZQUIKeyNavigation item in _items)
        {
            bool isEarlier = first is null || (vertical && (dir < 0 ? -1 : 1) * (item.Node.LocalPosition.Y - first.Node.LocalPosition.Y) > 0);
            first = isEarlier && item.CheckScrollInView(vertical) == 0 ? item : first;
        }
        first?.SetFocus();
    }
}
