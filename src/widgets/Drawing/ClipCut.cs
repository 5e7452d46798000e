namespace Widgets;

/// <summary>One clip rectangle as the shader reads it: from pixels to -1..1 over the rectangle, and how steep the edges fade.</summary>
internal readonly record struct ClipCut(Vector4 ToBox, Vector2 Origin, Vector2 Steepness);
