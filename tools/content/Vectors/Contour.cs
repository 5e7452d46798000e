namespace ContentBuilder.Vectors;

/// <summary>One line of an outline. No two neighbouring points are equal.</summary>
public sealed record Contour(Vector2[] Points, bool Closed);
