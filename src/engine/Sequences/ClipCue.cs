namespace Engine;

public sealed class ClipCue
{
    /// <summary>Seconds from the start of the sequence.</summary>
    public float Time { get; set; }

    public Clip? Clip { get; set; }

    /// <summary>Seconds; 0 cuts.</summary>
    public float Fade { get; set; } = 0.3f;
}
