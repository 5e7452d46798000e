namespace yxMobile;

/// <summary>A list that is scrolled by its bar keeps the focus on an item that can be seen.</summary>
public partial class GPadSlider
{
    /// <summary>Holds the items of the list.</summary>
    public Node? m_keyNavigationsRoot;

    /// <param name="dir">-1 towards the start.</param>
    public void AdjustKeyNavigationFocus(int dir)
    {
        if (!m_keyNavigationsRoot.Live())
        {
            return;
        }
        bool vertical = m_type == Type.Vertical;
        List<ZQUIKeyNavigation> items = [];
        m_keyNavigationsRoot.CollectBelow(items);
        if (items.Find(static i => i.Node == EventCamera.Hovered) is not { } focused || focused.CheckScrollInView(vertical) == 0)
        {
            return;
        }
        if (vertical)
        {
            items.Sort((a, b) => (dir < 0 ? 1 : -1) * a.Node.LocalPosition.Y.CompareTo(b.Node.LocalPosition.Y));
        }
        items.Find(i => i.CheckScrollInView(vertical) == 0)?.SetFocus();
    }
}
