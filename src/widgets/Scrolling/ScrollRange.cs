namespace Widgets;

/// <summary>How the content of a scroll view lies in it at one moment. All in the panel's space.</summary>
/// <param name="start">The content's side that is its start, as a share from the lower left.</param>
internal readonly struct ScrollRange(Bounds content, Vector2 viewMin, Vector2 viewMax, Vector2 start)
{
    private readonly Vector2 _min = content.IsEmpty ? viewMin : new(content.Min.X, content.Min.Y);
    private readonly Vector2 _max = content.IsEmpty ? viewMax : new(content.Max.X, content.Max.Y);

    public Vector2 View => viewMax - viewMin;
    public Vector2 Content => _max - _min;

    public bool OverflowsX => Content.X > View.X;
    public bool OverflowsY => Content.Y > View.Y;

    /// <summary>The scrolled share: 0 at the start (left, top), 1 at the end; beyond both while it is pulled over.</summary>
    public Vector2 Amount => new(
        OverflowsX ? (viewMin.X - _min.X) / (Content.X - View.X) : 0,
        OverflowsY ? (_max.Y - viewMax.Y) / (Content.Y - View.Y) : 0);

    /// <summary>How far the content must move to lie in its range.</summary>
    public Vector2 Back => new(
        OverflowsX ? Cover(_min.X, _max.X, viewMin.X, viewMax.X) : Fit(_min.X, _max.X, viewMin.X, viewMax.X, start.X),
        OverflowsY ? Cover(_min.Y, _max.Y, viewMin.Y, viewMax.Y) : Fit(_min.Y, _max.Y, viewMin.Y, viewMax.Y, start.Y));

    /// <summary>How far the content must move to show that share.</summary>
    public float XAt(float amount) => OverflowsX
        ? viewMin.X - _min.X - amount * (Content.X - View.X)
        : Fit(_min.X, _max.X, viewMin.X, viewMax.X, start.X);

    public float YAt(float amount) => OverflowsY
        ? viewMax.Y - _max.Y + amount * (Content.Y - View.Y)
        : Fit(_min.Y, _max.Y, viewMin.Y, viewMax.Y, start.Y);

    private static float Cover(float min, float max, float viewMin, float viewMax) =>
        min > viewMin ? viewMin - min : max < viewMax ? viewMax - max : 0;

    private static float Fit(float min, float max, float viewMin, float viewMax, float at) =>
        (viewMin - min) * (1 - at) + (viewMax - max) * at;
}
