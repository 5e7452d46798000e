namespace Widgets;

/// <summary>Measures what stands below a node, also widgets that draw nothing.</summary>
internal static class WidgetBounds
{
    private static readonly List<Widget> s_found = [];

    /// <summary>Grows the bounds by all active widgets of a tree. A panel inside that clips counts as large as its window, not as what it hides.</summary>
    /// <param name="toSpace">From the world into the space of the bounds.</param>
    public static void Add(Node node, in Matrix4x4 toSpace, ref Bounds bounds)
    {
        if (!node.Active)
        {
            return;
        }
        if (node.Get<Panel>() is { Clips: true, Enabled: true } inner)
        {
            foreach (Vector3 corner in inner.Corners)
            {
                bounds = bounds.With(Vector3.Transform(corner, toSpace));
            }
            return;
        }
        int first = s_found.Count;
        node.Collect(s_found);
        for (int i = first; i < s_found.Count; i++)
        {
            if (s_found[i].Enabled)
            {
                (s_found[i] as Label)?.Fit();
                RectF rect = s_found[i].Rect;
                bounds = bounds.With(new Bounds(new(rect.X, rect.Y, 0), new(rect.Right, rect.Top, 0)).Moved(node.LocalToWorld * toSpace));
            }
        }
        s_found.RemoveRange(first, s_found.Count - first);
        foreach (Node child in node.Children)
        {
            Add(child, toSpace, ref bounds);
        }
    }
}
