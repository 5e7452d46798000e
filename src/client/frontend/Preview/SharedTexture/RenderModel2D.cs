namespace yxMobile;

/// <summary>The one renderer that draws a model into a texture through the scene's "Model2D Camera".</summary>
public sealed class RenderModel2D
{
    public static RenderModel2D Main { get; } = new();

    public RenderTextureCamera? Camera { get; private set; }

    public RenderTextureModel? Model { get; private set; }

    public Image? Image { get; private set; }

    /// <summary>A texture of the same size is used again.</summary>
    public void Create(int width = CharaViewRenderBase.LeastSide, int height = CharaViewRenderBase.LeastSide)
    {
        if (Image?.texture is not { } texture || !texture.Live() || (texture.Width, texture.Height) != (width, height))
        {
            Release();
            texture = CharaViewRender.NewTexture(width, height, depthBits: Util.isPoorMemoryTerminal() ? 16 : 32);
            Image = new(texture, destroy: true);
        }
        Camera = new(texture);
    }

    public void Release()
    {
        Camera?.Enable = false;
        Image?.dispose();
        (Camera, Image, Model) = (null, null, null);
    }

    [Spare]
    public void AttachModel(Node obj) => Model = new(obj);

    /// <summary>Also puts the camera before the model.</summary>
    [Spare]
    public void AttachModel(Node obj, float default_distance)
    {
        AttachModel(obj);
        Camera?.LookAtModel(obj.Position, obj.Position + obj.Forward * default_distance);
    }

    public void DetachModel() => Model = null;
}
