namespace yxMobile;

/// <summary>Slides the texture of one material. All of them move one offset, so two run twice as fast.</summary>
[Spare]
public sealed class UvScroll : TextureScroll
{
    public static Vector2 uvOffset;

    public int materialIndex;

    protected override void LateFrame()
    {
        if (Drawn is { } renderer)
        {
            uvOffset = Advanced(uvOffset);
            Show(renderer, materialIndex, uvOffset);
        }
    }
}
