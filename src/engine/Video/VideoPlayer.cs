namespace Engine;

/// <summary>Plays a film into a texture. Events run on the main thread.</summary>
public sealed class VideoPlayer : Component
{
    public event Action<VideoPlayer>? Prepared;
    public event Action<VideoPlayer>? Started;

    /// <summary>At the end of the film, also when it begins again, and after a failure.</summary>
    public event Action<VideoPlayer>? Ended;

    /// <summary>With the reason.</summary>
    public event Action<VideoPlayer, string>? Failed;

    /// <summary>A web address or a file.</summary>
    public string Url { get; set; } = "";
    public bool Loop { get; set; }
    public bool IsPrepared => false;
    public bool Playing => false;

    /// <summary>Setting it jumps.</summary>
    public long Frame { get; set; }
    public long FrameCount => 0;
    public float FrameRate => 0;

    /// <summary>Of the first sound track, 0 to 1.</summary>
    public float Volume { get; set; } = 1;
    public bool Mute { get; set; }

    /// <summary>What the film shows now; null before it is prepared.</summary>
    public Texture? Output => null;

    public void Prepare()
    {
        NotBuilt.Yet();
        Failed?.Invoke(this, "");
        Ended?.Invoke(this);
        Prepared?.Invoke(this);
        Started?.Invoke(this);
    }

    public void Play() => NotBuilt.Yet();

    public void Pause() => NotBuilt.Yet();

    public void Stop() => NotBuilt.Yet();
}
