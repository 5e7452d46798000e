namespace Engine;

/// <summary>A component on a camera's node that draws with OpenGL of its own, after the camera has drawn its renderers.</summary>
public interface ICameraPainter
{
    /// <summary>The target and the viewport are set. Set all other state that you need, and expect none.</summary>
    void Paint(Camera camera);
}
