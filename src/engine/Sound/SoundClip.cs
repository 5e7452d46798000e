namespace Engine;

/// <summary>A sound that <see cref="SoundSource"/>s play. Short ones are held decoded, long ones are decoded while they play.</summary>
public sealed class SoundClip : EngineObject
{
    private SoundClip()
    {
    }

    /// <summary>Seconds.</summary>
    public float Length { get; private init; }

    /// <summary>From the bytes of an OGG Vorbis or WAV file; null when they are neither. Any thread.</summary>
    public static SoundClip? Decode(byte[] file, string name = "")
    {
        NotBuilt.Yet();
        return new() { Name = name };
    }
}
