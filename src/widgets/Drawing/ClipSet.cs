namespace Widgets;

/// <summary>All rectangles that cut the widgets of one panel, on the screen of one camera.</summary>
internal sealed class ClipSet
{
    /// <summary>The shader takes this many; more only narrow the frame around them.</summary>
    public const int MostCuts = 3;

    private readonly ClipCut[] _cuts = new ClipCut[MostCuts];

    /// <summary>The innermost panel that clips.</summary>
    public Panel? Owner { get; private set; }

    public ReadOnlySpan<ClipCut> Cuts => _cuts.AsSpan(0, Count);

    public int Count { get; private set; }

    /// <summary>In pixels: nothing outside is seen.</summary>
    public Vector2 Min { get; private set; }

    public Vector2 Max { get; private set; }

    public bool IsEmpty => Min.X >= Max.X || Min.Y >= Max.Y;

    public void Set(Panel? owner, in Eye eye)
    {
        Owner = owner;
        Count = 0;
        (Min, Max) = (Vector2.Zero, eye.Size);
        for (Panel? panel = owner; panel is not null; panel = panel.Panel?.Clipper)
        {
            Add(panel, eye);
        }
    }

    private void Add(Panel panel, in Eye eye)
    {
        SeenPlane plane = eye.Look(panel.Node);
        Vector4 region = panel.ClipRegion;
        Vector2 half = new(region.Z * 0.5f, region.W * 0.5f);
        Vector2 centre = plane.At(new(region.X, region.Y)), x = plane.X * half.X, y = plane.Y * half.Y;
        Vector2 reach = Vector2.Abs(x) + Vector2.Abs(y);
        Min = Vector2.Max(Min, centre - reach);
        Max = Vector2.Min(Max, centre + reach);
        float area = x.X * y.Y - x.Y * y.X;
        if (Math.Abs(area) < 1e-6f)
        {
            Max = Min;
            return;
        }
        if (Count < MostCuts)
        {
            // The inverse of the matrix with the columns x and y.
            Vector4 toBox = new(y.Y / area, -y.X / area, -x.Y / area, x.X / area);
            const float Hard = 10000;
            Vector2 softness = panel.Softness;
            _cuts[Count++] = new(toBox, centre, new(softness.X > 0 ? half.X / softness.X : Hard, softness.Y > 0 ? half.Y / softness.Y : Hard));
        }
    }
}
