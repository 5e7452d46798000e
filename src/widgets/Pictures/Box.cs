namespace Widgets;

/// <summary>Its rectangle in its colour, and nothing else.</summary>
public sealed class Box : Widget
{
    protected internal override void MakeQuads(Quads quads)
    {
        quads.Use(null);
        quads.Add(Rect, default, Tint);
    }
}
