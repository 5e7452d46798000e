namespace zq3d;

/// <summary>The game's view and projection, for those who read them. What is drawn follows the main camera.</summary>
public sealed class ZQ3dEnvironment
{
    private static readonly ZQ3dEnvironment m_env = new();

    private readonly Matrix m_view = new();
    private readonly ViewVolume m_viewVolume = new();

    public static ZQ3dEnvironment getCommon() => m_env;

    public void initialize(Graphics? g) => m_view.setIdentity();

    /// <param name="m">From the world to the camera; it is copied.</param>
    public void setView(Matrix m)
    {
        m_view.copyFrom(m);
        m_viewVolume.setTransform(m_view);
    }

    public ViewVolume getViewVolume() => m_viewVolume;
}
