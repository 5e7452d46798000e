namespace yxMobile;

/// <summary>The camera that draws a model into a texture.</summary>
public sealed partial class RenderTextureCamera
{
    public void Enable(bool enable) => NotBuilt.Yet();
}
