namespace yxMobile;

/// <summary>Slides the textures of all materials of its node, at a pace of its own.</summary>
public sealed class UvScroll2 : TextureScroll
{
    public Vector2 uvOffset;

    protected override void LateFrame()
    {
        if (Drawn is not { } renderer)
        {
            return;
        }
        uvOffset = Advanced(uvOffset);
        for (int i = 0; i < renderer.Shared.Length; i++)
        {
            Show(renderer, i, uvOffset);
        }
    }
}
