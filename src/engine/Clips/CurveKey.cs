namespace Engine;

/// <summary>A point of a <see cref="Curve"/>. In and Out are the slopes before and after it; an infinite one makes a step.</summary>
public readonly record struct CurveKey(float Time, float Value, float In = 0, float Out = 0);
