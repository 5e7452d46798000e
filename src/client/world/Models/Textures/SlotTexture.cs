namespace zq3d;

/// <summary>A texture as a slot remembers it.</summary>
/// <param name="Index">In the texture registry; -1 for none.</param>
/// <param name="TexId">The number by which it was chosen.</param>
internal readonly record struct SlotTexture(int Index, int TexId, string? UgcResourceName, int AttachId)
{
    public static readonly SlotTexture None = new(-1, 0, null, -1);
}
