using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A sound that <see cref="SoundSource"/>s play. Short ones are held decoded, long music is decoded while it plays.</summary>
public sealed class SoundClip : EngineObject
{
    /// <summary>Longer OGG files are streamed: a minute would take 10 MB and a second of work.</summary>
    private const double StreamedSeconds = 4;

    /// <summary>The data of all clips, by its sum.</summary>
    private static readonly Dictionary<uint, WeakReference> s_held = [];

    private SoundClip(int channels, int rate, long frames) =>
        (Channels, Rate, Frames, Length) = (channels, rate, frames, (float)(frames / (double)rate));

    /// <summary>Seconds.</summary>
    public float Length { get; }

    /// <summary>1 or 2.</summary>
    internal int Channels { get; }

    /// <summary>Frames a second; a frame holds one sample of each channel.</summary>
    internal int Rate { get; }

    internal long Frames { get; }

    /// <summary>Null when the clip is streamed.</summary>
    internal short[]? Samples { get; private set; }

    /// <summary>What decodes a streamed clip; one for each voice.</summary>
    internal Func<ISampleReader>? Open { get; private set; }

    /// <summary>From the bytes of an OGG Vorbis or WAV file; null when they are neither. Any thread. The bytes must not change afterwards.</summary>
    public static SoundClip? Decode(byte[] file, string name = "")
    {
        try
        {
            SoundClip? clip = file.AsSpan().StartsWith("OggS"u8) ? ReadOgg(file) : ReadWav(file);
            if (clip is not null)
            {
                clip.Name = name;
                return clip;
            }
            Log.Warning($"The sound \"{name}\" is no OGG or WAV file that can be played.");
        }
        catch (Exception e) when (e is not OutOfMemoryException)
        {
            Log.Warning($"The sound \"{name}\" cannot be read: {e.Message}");
        }
        return null;
    }

    /// <summary>From samples, those of all channels in turn.</summary>
    public static SoundClip Make(string name, int channels, int rate, short[] samples) =>
        new(channels, rate, samples.Length / channels) { Name = name, Samples = samples };

    internal static SoundClip Stream(string name, int channels, int rate, long frames, Func<ISampleReader> open) =>
        new(channels, rate, frames) { Name = name, Open = open };

    protected override void Release() => (Samples, Open) = (null, null);

    private static SoundClip? ReadWav(byte[] file) =>
        WavFile.Read(file) is { } wav ? Make("", wav.Channels, wav.Rate, Share(wav.Samples)) : null;

    /// <summary>One sound may ship with the client and come in many packages: it is held once.</summary>
    private static T[] Share<T>(T[] data) where T : unmanaged, IEquatable<T>
    {
        uint sum = Crc32.Of(MemoryMarshal.AsBytes(data.AsSpan()));
        lock (s_held)
        {
            if (s_held.TryGetValue(sum, out WeakReference? known) && known.Target is T[] same && same.AsSpan().SequenceEqual(data))
            {
                return same;
            }
            s_held[sum] = new(data);
            return data;
        }
    }

    private static SoundClip? ReadOgg(byte[] file)
    {
        if (VorbisHead.Read(file) is not { Channels: 1 or 2, Rate: > 0 and <= Mixer.FastestClip, Frames: > 0 } head)
        {
            return null;
        }
        if (head.Frames > head.Rate * StreamedSeconds)
        {
            byte[] shared = Share(file);
            return Stream("", head.Channels, head.Rate, head.Frames, () => new VorbisSamples(shared));
        }
        using var reader = new VorbisSamples(file);
        short[] samples = new short[(int)head.Frames * head.Channels];
        float[] piece = new float[4096 * head.Channels];
        int at = 0, got;
        while (at < samples.Length && (got = reader.Read(piece)) > 0)
        {
            for (int i = 0; i < got && at < samples.Length; i++)
            {
                samples[at++] = WavFile.ToShort(piece[i]);
            }
        }
        return Make("", head.Channels, head.Rate, Share(samples));
    }
}
