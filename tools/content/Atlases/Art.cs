using ContentBuilder.Vectors;

namespace ContentBuilder.Atlases;

/// <summary>One finished picture of an atlas.</summary>
/// <param name="Border">What keeps its size when the picture is stretched: top, right, bottom, left, in units.</param>
/// <param name="Reach">How far it is drawn beyond its widget, in the same order.</param>
public sealed record Art(Canvas Picture, int[]? Border = null, int[]? Reach = null);
