namespace ScreenShot;

/// <summary>Up to four widgets, one for each edge of the screen. What stands there hangs on them, and moves when the screen is turned.</summary>
public sealed class SSWidget : Behaviour
{
    public Widget? top, bottom, left, right;

    /// <summary>They hold on to this node from now on, each side as before.</summary>
    public void Init(Node safeArea)
    {
        foreach (Widget? edge in (Widget?[])[left, right, top, bottom])
        {
            if (edge is not null)
            {
                edge.Left = edge.Left with { Target = safeArea };
                edge.Right = edge.Right with { Target = safeArea };
                edge.Bottom = edge.Bottom with { Target = safeArea };
                edge.Top = edge.Top with { Target = safeArea };
            }
        }
    }

    public void Init()
    {
        if (ZQUITools.FindUIRoot(true) is { } safeArea)
        {
            Init(safeArea);
        }
    }

    /// <summary>For a screen that is wider than high.</summary>
    public void UpdateHorizontalPosition() => Place(left: 399, leftTop: -249, top: -249, right: -399, rightTop: -249);

    public void UpdateVerticalPosition() => Place(left: 410, leftTop: -350, top: -270, right: -410, rightTop: -250);

    private void Place(float left, float leftTop, float top, float right, float rightTop)
    {
        if (this.left is { } leftEdge)
        {
            leftEdge.Left = leftEdge.Left with { Offset = left };
            leftEdge.Top = leftEdge.Top with { Offset = leftTop };
        }
        if (this.top is { } topEdge)
        {
            topEdge.Top = topEdge.Top with { Offset = top };
        }
        if (this.right is { } rightEdge)
        {
            rightEdge.Right = rightEdge.Right with { Offset = right };
            rightEdge.Top = rightEdge.Top with { Offset = rightTop };
        }
    }
}
