namespace zq3d;

/// <summary>Something with a pose in the game's space, and the stores that all such things share.</summary>
public class Drawable
{
    public const int BLEND_NORMAL = 0, BLEND_ALPHA = 1, BLEND_ADD = 2;

    /// <summary>From the model into the world.</summary>
    private readonly Matrix m_pose = new();

    protected static TextureArray ta => TextureArray.getCommon();

    protected static ObjPool pool => ObjPool.getCommonPool();

    protected static ResPool resPool => ResPool.getCommonPool();

    public Matrix getTransform() => m_pose;
}
