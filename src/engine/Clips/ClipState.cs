namespace Engine;

/// <summary>How a player plays one of its clips.</summary>
public sealed class ClipState
{
    internal ClipState(string name, Clip clip) => (Name, Clip) = (name, clip);

    public string Name { get; }
    public Clip Clip { get; }

    /// <summary>Seconds from the start of the clip. Grows on with each loop.</summary>
    public float Time { get; set; }

    public float Length => Clip.Length;

    /// <summary>0 pauses, below 0 plays backwards.</summary>
    public float Speed { get; set; } = 1;

    public float Weight { get; set; }
    public WrapMode Wrap { get; set; }
    public bool Playing { get; internal set; }
}
