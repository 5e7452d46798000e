namespace Widgets;

/// <summary>On a camera's node: draws the panels whose layer the camera sees, over what the camera has drawn.</summary>
public sealed class UiPainter : Component, ICameraPainter
{
    private static readonly List<Camera> s_cameras = [];

    private UiFrame _frame = new();
    private Camera? _camera;

    /// <summary>What the last drawing took.</summary>
    public UiStatistics Statistics { get; private set; } = new();

    /// <summary>The first half of <see cref="Paint"/>: finds out what is to be drawn. It needs no window.</summary>
    public void Gather(Camera camera)
    {
        _frame.Collect(camera);
        Statistics.Take(_frame);
    }

    public void Paint(Camera camera)
    {
        Gather(camera);
        if (_frame.BatchCount > 0 && Gpu.Gl is { } gl)
        {
            UiDevice.Draw(gl, camera, _frame);
        }
    }

    /// <summary>A bit for each layer whose panels are drawn by some camera.</summary>
    internal static uint Layers
    {
        get
        {
            uint layers = 0;
            foreach (Camera camera in s_cameras)
            {
                layers |= camera.Mask;
            }
            return layers;
        }
    }

    protected override void TurnedOn()
    {
        _camera = Node.Get<Camera>();
        if (_camera is not null)
        {
            s_cameras.Add(_camera);
        }
    }

    protected override void TurnedOff()
    {
        if (_camera is not null)
        {
            s_cameras.Remove(_camera);
        }
    }

    protected override void Copied() => (_frame, Statistics) = (new(), new());
}
