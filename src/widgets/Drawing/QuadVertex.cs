namespace Widgets;

/// <summary>One corner of a quad as its widget keeps it.</summary>
/// <param name="Place">In units around the widget's node.</param>
/// <param name="Colour">Red in the lowest byte, multiplied with alpha.</param>
internal record struct QuadVertex(Vector2 Place, Vector2 Uv, uint Colour);
