namespace Engine;

/// <summary>Mixes all voices into one stereo stream.</summary>
internal static class Mixer
{
    public const int VoiceCount = 32;
    public const int Rate = 48_000;

    /// <summary>In pieces of this many frames, so that changes of volume are smooth.</summary>
    private const int Block = 512;

    private static readonly List<Voice> s_voices = new(VoiceCount * 2);
    private static readonly float[] s_spare = new float[(int)(Block * 8 * 384_000.0 / Rate + 8) * 2];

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
            }
        }
        foreach (ref float sample in into)
        {
            sample = Soften(sample);
        }
    }

    /// <summary>Many loud voices at once bend the tops instead of cutting them.</summary>
    private static float Soften(float sample)
    {
        const float knee = 0.8f;
        float size = Math.Abs(sample);
        return size <= knee ? sample : MathF.CopySign(knee + (1 - knee) * MathF.Tanh((size - knee) / (1 - knee)), sample);
    }
}
