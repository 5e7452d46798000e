namespace Engine;

public enum RollOff
{
    Linear, Curve
}

/// <summary>A place in the scene that can play one clip. Sources are cheap: only the most important ones that play get a real voice.</summary>
public sealed class SoundSource : Component
{
    public SoundClip? Clip { get; set; }
    public SoundGroup Group { get; set; } = SoundGroup.Effects;
    public bool Loop { get; set; }

    /// <summary>0 to 1.</summary>
    public float Volume { get; set; } = 1;
    public bool Mute { get; set; }

    /// <summary>1 plays at the clip's own speed and height.</summary>
    public float Pitch { get; set; } = 1;

    /// <summary>0 is everywhere, 1 comes fully from the node's place.</summary>
    public float Spatial { get; set; }

    /// <summary>Within this distance the sound is at its full volume.</summary>
    public float MinDistance { get; set; } = 1;

    /// <summary>Beyond it nothing is heard of a spatial source.</summary>
    public float MaxDistance { get; set; } = 500;
    public RollOff RollOff { get; set; }

    /// <summary>How much movement bends the pitch; 0 for not at all.</summary>
    public float Doppler { get; set; }

    /// <summary>0 to 256; lower ones keep their voice when there are too many.</summary>
    public int Priority { get; set; } = 128;

    /// <summary>Seconds into the clip.</summary>
    public float Time { get; set; }

    /// <summary>True from <see cref="Play"/> to the end of the clip, the wait of <see cref="PlayAfter"/> included.</summary>
    public bool Playing => false;

    /// <summary>From the beginning.</summary>
    public void Play() => NotBuilt.Yet();

    public void PlayAfter(float seconds) => NotBuilt.Yet();

    public void Stop() => NotBuilt.Yet();
}
