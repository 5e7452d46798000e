namespace Engine;

/// <summary>The lists and buffers of one camera, kept from frame to frame so that they grow only once.</summary>
internal sealed class CameraPass
{
    public DrawPass Draw { get; } = new();
    public QuadStream Stream { get; } = new();
    public List<Renderer> Visible { get; } = [];
    public List<ICameraPainter> Painters { get; } = [];

    /// <summary>For <see cref="SceneRenderer.Draw"/>, one for each time that it is called in a frame.</summary>
    public List<CameraPass> OnDemand { get; } = [];

    public int OnDemandCount { get; set; }

    /// <summary>Of what is drawn on demand; the world's bones are shared by all cameras.</summary>
    public FloatBuffer Bones { get; } = new();

    public void Free()
    {
        Draw.Free();
        Stream.Free();
        Bones.Free();
        foreach (CameraPass pass in OnDemand)
        {
            pass.Free();
        }
    }
}
