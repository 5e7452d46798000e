namespace Widgets;

/// <summary>Neighbouring quads with one texture.</summary>
internal readonly record struct QuadRun(Texture? Texture, QuadLook Look, int First);
