namespace Widgets;

/// <summary>On a camera's node: draws the panels whose layer the camera sees, over what the camera has drawn.</summary>
public sealed class UiPainter : Component, ICameraPainter
{
    public void Paint(Camera camera) => NotBuilt.Yet();
}
