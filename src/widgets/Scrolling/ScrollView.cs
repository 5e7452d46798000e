namespace Widgets;

/// <summary>
/// On the node of a clipping panel: moves the panel one way and its clip offset the other, so that the window stands still and the content
/// moves.
/// </summary>
/// <remarks>Owners may write both values themselves at any time, so the scrolled place is always read from them.</remarks>
public partial class ScrollView : Behaviour
{
    private Panel? _panel;

    public Axes Moves { get; set; } = Axes.Vertical;

    /// <summary>Which side of the content is its start: <see cref="Reset"/> shows it, and content that fits stays there.</summary>
    public Pivot ContentPivot { get; set; }

    /// <summary>Springs back when it was let go outside its range.</summary>
    public bool KeepInside { get; set; } = true;

    /// <summary>Units from row to row: wheel and keys then leave a whole row at the upper edge. 0 for content without rows.</summary>
    public float RowSize { get; set; }

    public Panel Panel => _panel.Live() ? _panel : _panel = Node.GetOrAdd<Panel>();

    /// <summary>Around all active widgets below, also those that draw nothing, in the panel's space.</summary>
    public Bounds Bounds
    {
        get
        {
            Bounds bounds = Bounds.Empty;
            Matrix4x4 toPanel = Node.WorldToLocal;
            foreach (Node child in Node.Children)
            {
                WidgetBounds.Add(child, toPanel, ref bounds);
            }
            return bounds;
        }
    }

    /// <summary>The content is wider than the view.</summary>
    public bool OverflowsX => MeasureRange().OverflowsX;

    public bool OverflowsY => MeasureRange().OverflowsY;

    /// <summary>The scroll view that a node is moved by: its <see cref="DragForward"/>'s, else the nearest above that can move.</summary>
    public static ScrollView? Above(Node node)
    {
        ScrollView? nearest = null;
        for (Node? at = node; at is not null; at = at.Parent)
        {
            if ((at.Get<DragForward>()?.Target ?? at.Get<ScrollView>()) is { IsOn: true } view)
            {
                if (view.ShouldMove)
                {
                    return view;
                }
                nearest ??= view;
            }
        }
        return nearest;
    }

    /// <summary>Back to the content's start.</summary>
    public void Reset()
    {
        StopSpring();
        SetAmount(ContentPivot.Offset().X, 1 - ContentPivot.Offset().Y, bars: true);
    }

    /// <summary>Keeps the scrolled share after the content has changed.</summary>
    public void UpdatePosition()
    {
        ScrollRange range = MeasureRange();
        if (IsWhereItWasMeasured && (range.Content != _content || range.View != _view))
        {
            MoveBy(Along(new(range.XAt(_amount.X), range.YAt(_amount.Y))));
            UpdateBars();
        }
    }

    /// <summary>0 shows the start (left, top), 1 the end. Only the axes on which it moves follow.</summary>
    /// <param name="bars">The scroll bars follow at once, not only at the end of the frame.</param>
    public void SetAmount(float x, float y, bool bars)
    {
        StopSpring();
        ScrollRange range = MeasureRange();
        MoveBy(Along(new(range.XAt(x), range.YAt(y))));
        if (bars)
        {
            UpdateBars();
        }
    }

    /// <summary>To a share from the upper to the lower end, with a whole row at the upper edge.</summary>
    public void ScrollToRow(float share)
    {
        SetAmount(0, share, bars: false);
        MoveBy(new(0, ToWholeRow(0, share < 0.5f ? MidpointRounding.ToNegativeInfinity : MidpointRounding.ToPositiveInfinity)));
    }

    /// <summary>Brings content that stands outside its range back, at once or by a spring.</summary>
    /// <returns>True when it had to move.</returns>
    public bool KeepWithin(bool instant)
    {
        Vector2 back = Along(MeasureRange().Back);
        if (back.Length() < 0.5f)
        {
            return false;
        }
        if (instant)
        {
            MoveBy(back);
        }
        else
        {
            Vector3 target = Node.LocalPosition + new Vector3(back, 0);
            SpringScroll.Begin(Node, new(MathF.Round(target.X), MathF.Round(target.Y), target.Z), BackStrength);
        }
        return true;
    }

    /// <summary>A way down the content that ends with a whole row at the upper edge, or at an end of the content.</summary>
    /// <param name="way">Units; below 0 it leads up.</param>
    /// <param name="rounding">To the nearest row, or to the next one up or down.</param>
    public float ToWholeRow(float way, MidpointRounding rounding)
    {
        const float AsGoodAsWhole = 0.03f;
        if (RowSize <= 0)
        {
            return way;
        }
        ScrollRange range = MeasureRange();
        float now = -range.YAt(0), rows = (now + way) / RowSize, whole = MathF.Round(rows);
        whole = Math.Abs(rows - whole) < AsGoodAsWhole ? whole : MathF.Round(rows, rounding);
        return Math.Clamp(whole * RowSize, 0, Math.Max(range.Content.Y - range.View.Y, 0)) - now;
    }

    /// <summary>Moves the content by units of the panel's parent.</summary>
    public void Move(Vector3 by)
    {
        Node.LocalPosition += by;
        Panel.ClipOffset -= new Vector2(by.X, by.Y);
    }

    private void MoveBy(Vector2 by)
    {
        if (by != Vector2.Zero)
        {
            Move(new(by, 0));
        }
    }

    internal Vector2 Along(Vector2 way) => new((Moves & Axes.Horizontal) != 0 ? way.X : 0, (Moves & Axes.Vertical) != 0 ? way.Y : 0);

    /// <summary>The view is the clip region less its softness on both sides.</summary>
    private ScrollRange MeasureRange()
    {
        Vector4 clip = Panel.ClipRegion;
        Vector2 soft = Panel.Clips ? Panel.Softness : Vector2.Zero;
        Vector2 half = Vector2.Max(new Vector2(clip.Z, clip.W) / 2 - soft, Vector2.Zero), centre = new(clip.X, clip.Y);
        return new(Bounds, centre - half, centre + half, ContentPivot.Offset());
    }
}
