namespace Engine;

/// <summary>Values that may differ from one thing to the next within a draw call. Follows the place in the instance buffer.</summary>
internal readonly record struct SurfaceRecord(Vector4 Colour, Vector4 Flash, Vector4 Placement, Vector4 SkinLight, Vector4 SkinShade);
