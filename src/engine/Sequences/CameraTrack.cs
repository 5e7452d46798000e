namespace Engine;

/// <summary>Cuts from camera to camera: exactly one of them is active. Two lists that belong together, so that copies get cameras of their own.</summary>
public sealed class CameraTrack : SequenceTrack
{
    /// <summary>When each camera takes over, in seconds from the start of the sequence.</summary>
    public float[] Times { get; set; } = [];

    public Node?[] Cameras { get; set; } = [];

    protected internal override float Length => Times.Length == 0 ? 0 : Times[^1];

    protected internal override void Show(float time)
    {
        int cuts = Math.Min(Times.Length, Cameras.Length);
        Node? now = null;
        for (int i = 0; i < cuts && Times[i] <= time; i++)
        {
            now = Cameras[i];
        }
        foreach (Node? camera in Cameras)
        {
            if (camera.Live())
            {
                camera.Active = camera == now;
            }
        }
    }
}
