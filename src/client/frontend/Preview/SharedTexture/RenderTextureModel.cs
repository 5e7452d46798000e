namespace yxMobile;

/// <summary>The model that <see cref="RenderModel2D"/> draws.</summary>
public sealed class RenderTextureModel(Node obj)
{
    public Node Target => obj;
}
