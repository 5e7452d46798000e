namespace Engine;

/// <summary>A single value that a clip moves.</summary>
internal sealed record ClipCurve(string Path, string Property, Curve Curve);
