namespace Widgets;

/// <summary>On a camera's node: draws the panels whose layer the camera sees, over what the camera has drawn.</summary>
public sealed class UiPainter : Component, ICameraPainter
{
    private UiFrame _frame = new();

    /// <summary>What the last drawing took.</summary>
    public UiStatistics Statistics { get; } = new();

    public void Paint(Camera camera)
    {
        _frame.Collect(camera);
        Statistics.Take(_frame);
        if (_frame.BatchCount > 0 && Gpu.Gl is { } gl)
        {
            UiDevice.Draw(gl, camera, _frame);
        }
    }

    protected override void Copied() => _frame = new();
}
