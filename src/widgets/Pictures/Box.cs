namespace Widgets;

/// <summary>Its rectangle in its colour, and nothing else.</summary>
public sealed class Box : Widget
{
    /// <summary>The shares of its alpha at the left and at the right; it fades from one to the other.</summary>
    public (float Left, float Right) Sides { get; init; } = (1, 1);

    protected internal override void MakeQuads(Quads quads)
    {
        quads.Use(null);
        quads.AddSideways(Rect, Tint.WithAlpha(Tint.A * Sides.Left), Tint.WithAlpha(Tint.A * Sides.Right));
    }
}
