namespace Widgets;

/// <summary>Where one side of an area is held. Without a target the side is free.</summary>
/// <param name="Target">A widget, a panel (its clip region, or the screen) or any other node (a point).</param>
/// <param name="At">0 is the target's left or lower side, 1 the right or upper one.</param>
/// <param name="Offset">In units, to the right or up.</param>
public readonly record struct Edge(Node? Target, float At = 0, float Offset = 0);
