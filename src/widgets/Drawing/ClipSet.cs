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

    public void Clear() => Owner = null;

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

    /// <summary>
    /// One rectangle for the shaders of 3D models, over a screen that runs from -1 to 1: minus its centre and half its size; steepness,
    /// sine and cosine.
    /// </summary>
    public (Vector4 Range, Vector4 Args) ForModels(in Eye eye)
    {
        SeenPlane plane = eye.Look(Owner!.Node);
        Vector2 centre = (Min + Max) * 0.5f, half = (Max - Min) * 0.5f, along = new(1, 0);
        if (Count == 1)
        {
            // Only a single one can be turned; several give the rectangle that all leave open.
            Vector4 region = Owner.ClipRegion;
            centre = _cuts[0].Origin;
            half = new(plane.X.Length() * region.Z * 0.5f, plane.Y.Length() * region.W * 0.5f);
            along = Vector2.Normalize(plane.X);
        }
        Vector2 screen = eye.Size * 0.5f, middle = centre / screen - Vector2.One, size = half / screen;
        return (new(-middle, size.X, size.Y), new(_cuts[0].Steepness, -along.Y, along.X));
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
