namespace yxMobile;

/// <summary>Draws a model into a texture.</summary>
public sealed partial class RenderModel2D
{
    public static RenderModel2D Main { get; } = new();

    public RenderTextureCamera? Camera => NotBuilt.Yet<RenderTextureCamera?>();
}
