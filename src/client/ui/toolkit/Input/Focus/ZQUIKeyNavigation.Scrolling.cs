namespace yxMobile;

/// <summary>Keeps the focus inside the part of a list that is seen.</summary>
public partial class ZQUIKeyNavigation
{
    private const float SpringStrength = 6;

    /// <summary>A held key takes a row each eighth of a second: by then the list has to be nearly there.</summary>
    private const float Hurry = 3;

    /// <summary>The scroll that any of them started last.</summary>
    private static SpringScroll? m_springPanel;

    internal static bool IsScrolling => m_springPanel is { IsOn: true };

    [Spare]
    public static void CancelSpringPanel()
    {
        if (m_springPanel is { IsOn: true })
        {
            m_springPanel.Enabled = false;
        }
    }

    public void ScrollInView() => ScrollInView(Node);

    /// <summary>Scrolls the list around a node so far that all of the node is seen.</summary>
    public virtual void ScrollInView(Node go)
    {
        if (go.Get<Widget>() is not { } item || go.GetAbove<ScrollView>() is not { } view)
        {
            return;
        }
        Panel panel = view.Panel;
        Vector3 start = view.Node.LocalPosition, to = start, place = Vector3.Transform(go.Position, view.Node.WorldToLocal);
        Vector4 clip = panel.ClipRegion;
        Vector2 pivot = item.Pivot.Offset(), half = panel.ViewSize / 2;
        if (constraint != Constraint.Horizontal && (view.Moves & Axes.Vertical) != 0)
        {
            int soft = (int)panel.Softness.Y;
            float below = clip.Y - half.Y - (place.Y - pivot.Y * item.Height), above = place.Y + (1 - pivot.Y) * item.Height - (clip.Y + half.Y);
            to.Y += place.Y < clip.Y
                ? below > 0 ? view.ToWholeRow(below + soft, MidpointRounding.ToPositiveInfinity) : 0
                : above > 0 ? view.ToWholeRow(-above - soft, MidpointRounding.ToNegativeInfinity) : 0;
        }
        if (constraint != Constraint.Vertical && (view.Moves & Axes.Horizontal) != 0)
        {
            float before = clip.X - half.X - (place.X - pivot.X * item.Width), after = place.X + (1 - pivot.X) * item.Width - (clip.X + half.X);
            to.X += place.X < clip.X ? Math.Max(before, 0) : -Math.Max(after, 0);
        }
        SetSpringPanel(view.Node, new((int)to.X, (int)to.Y, 0), SpringStrength);
    }

    /// <returns>-1 or 1 when the node lies outside the part that is seen, on that axis; else 0.</returns>
    public int CheckScrollInView(bool isVertical)
    {
        if (!m_scrollInView || Node.Get<Widget>() is not { } item || Node.GetAbove<Panel>() is not { } panel || panel.Node.Get<ScrollView>() is null)
        {
            return 0;
        }
        Vector3 place = Vector3.Transform(Node.Position, panel.Node.WorldToLocal);
        Vector4 clip = panel.ClipRegion;
        Vector2 half = panel.ViewSize / 2;
        if (isVertical)
        {
            return constraint == Constraint.Horizontal ? 0
                : place.Y >= clip.Y ? (place.Y + item.Height / 2f > clip.Y + half.Y ? -1 : 0)
                : place.Y - item.Height < clip.Y - half.Y ? 1 : 0;
        }
        return constraint == Constraint.Vertical ? 0
            : place.X > clip.X ? (place.X + item.Width / 2f > clip.X + half.X ? -1 : 0)
            : place.X - item.Width / 2f < clip.X - half.X ? 1 : 0;
    }

    /// <summary>Draws a scrolled panel to a place.</summary>
    public void SetSpringPanel(Node obj, Vector3 pos, float strength) => m_springPanel = SpringScroll.Begin(obj, pos, strength * Hurry);

    /// <summary>The next one is looked for where it will stand.</summary>
    private static void FinishScrolling()
    {
        if (m_springPanel is { IsOn: true })
        {
            m_springPanel.Finish();
        }
    }
}
