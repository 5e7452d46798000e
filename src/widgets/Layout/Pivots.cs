namespace Widgets;

public static class Pivots
{
    /// <summary>From the lower left corner, as a share of the size: 0, 0.5 or 1.</summary>
    public static Vector2 Offset(this Pivot pivot) => new((int)pivot % 3 * 0.5f, 1 - (int)pivot / 3 * 0.5f);
}
