namespace yxMobile;

/// <summary>Slides one layer of a sky. All layers show the same offset.</summary>
[Spare]
public sealed class sky001 : TextureScroll
{
    public static Vector2 uvOffset;

    public int materialIndex;

    /// <summary>This layer moves the offset for all.</summary>
    public bool scrollParent;

    protected override void LateFrame()
    {
        if (scrollParent)
        {
            uvOffset = Advanced(uvOffset);
        }
        if (Drawn is { } renderer)
        {
            Show(renderer, materialIndex, uvOffset);
        }
    }
}
