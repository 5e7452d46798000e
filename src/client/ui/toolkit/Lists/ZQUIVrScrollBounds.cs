namespace yxMobile;

/// <summary>Sizes an unseen widget to all items of a list, so that the scroll view does not only know the few rows there are.</summary>
public class ZQUIVrScrollBounds : Behaviour
{
    private ZQUIVrWrapContent? m_vrWrapContent;

    /// <summary>Also moves the node to half a row above the middle, where the list's rows are counted from.</summary>
    public void Reset()
    {
        Widget widget = Node.GetOrAdd<Widget>();
        m_vrWrapContent ??= Node.Get<ZQUIVrWrapContent>(); // lists are filled while their window is still being built
        if (!m_vrWrapContent.Live())
        {
            widget.SetSize(100, 100);
            return;
        }
        Vector2 size = Vector2.Max(m_vrWrapContent.CalcScrollBounds(), Vector2.Zero);
        if (m_vrWrapContent.IsHorizontal)
        {
            widget.Width = (int)size.X;
            widget.Pivot = widget.Pivot.Offset().X == 0 ? widget.Pivot : Pivot.Left;
            Node.LocalPosition = new(m_vrWrapContent.ItemSize * 0.5f, 0, 0);
        }
        else
        {
            widget.Height = (int)size.Y;
            widget.Pivot = widget.Pivot.Offset().Y == 1 ? widget.Pivot : Pivot.Top;
            Node.LocalPosition = new(0, m_vrWrapContent.ItemSize * 0.5f, 0);
        }
    }

    protected override void Started() => Reset();
}
