namespace Engine;

/// <summary>Mixes all voices into one stereo stream.</summary>
internal static class Mixer
{
    public const int VoiceCount = 32;
    public const int Rate = 48_000;

    /// <summary>Frames a second of a clip, and its speed. There is no room for the samples of faster ones.</summary>
    public const int FastestClip = 384_000, HighestPitch = 8;

    /// <summary>In pieces of this many frames, so that changes of volume are smooth.</summary>
    private const int Block = 512;

    /// <summary>The highest sample that leaves the mix as it is.</summary>
    private const float Ceiling = 0.8f;

    /// <summary>How much of the way back to its full volume the mix goes in one piece: most of it in a fifth of a second.</summary>
    private const float Return = 0.08f;

    private static readonly List<Voice> s_voices = new(VoiceCount * 2);
    private static readonly float[] s_spare = new float[(int)(Block * HighestPitch * (double)FastestClip / Rate + 8) * 2];

    /// <summary>Below 1 while too many loud voices sound at once.</summary>
    private static float s_gain = 1;

    public static Lock Gate { get; } = new();

    public static Voice Start(SoundClip clip, double seconds, bool loop, SoundPlace place)
    {
        var voice = new Voice(clip, seconds, loop, place);
        lock (Gate)
        {
            s_voices.Add(voice);
        }
        return voice;
    }

    public static void Clear()
    {
        lock (Gate)
        {
            foreach (Voice voice in s_voices)
            {
                voice.Close();
            }
            s_voices.Clear();
            s_gain = 1;
        }
    }

    /// <summary>Writes the next piece, left and right in turn. Sound thread.</summary>
    public static void Mix(Span<float> into)
    {
        into.Clear();
        lock (Gate)
        {
            for (int start = 0; start < into.Length; start += Block * 2)
            {
                Span<float> block = into[start..Math.Min(start + Block * 2, into.Length)];
                for (int i = s_voices.Count - 1; i >= 0; i--)
                {
                    s_voices[i].Mix(block, s_spare, Rate);
                    if (s_voices[i].Ended)
                    {
                        s_voices[i].Close();
                        s_voices.RemoveAt(i);
                    }
                }
                Limit(block);
            }
        }
    }

    /// <summary>Turns a mix that is too loud down as a whole, which is hardly heard, where cut tops would rattle.</summary>
    private static void Limit(Span<float> block)
    {
        float peak = Ceiling;
        foreach (float sample in block)
        {
            peak = Math.Max(peak, Math.Abs(sample));
        }
        float from = s_gain, fits = Ceiling / peak;
        s_gain = fits < from ? fits : Math.Min(fits, from + (1 - from) * Return);
        s_gain = s_gain > 0.999f ? 1 : s_gain;
        if (from == 1 && s_gain == 1)
        {
            return;
        }
        // Down in a millisecond, back evenly.
        int way = s_gain < from ? Math.Min(block.Length, 96) : block.Length;
        for (int i = 0; i < block.Length; i++)
        {
            block[i] = Soften(block[i] * (i < way ? from + (s_gain - from) * i / way : s_gain));
        }
    }

    /// <summary>What is still too loud in the first millisecond: bent, not cut.</summary>
    private static float Soften(float sample)
    {
        float size = Math.Abs(sample);
        return size <= Ceiling ? sample : MathF.CopySign(Ceiling + (1 - Ceiling) * MathF.Tanh((size - Ceiling) / (1 - Ceiling)), sample);
    }
}
