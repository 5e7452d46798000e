using System.Collections.Concurrent;

namespace ContentBuilder.Sounds;

/// <summary>Plays single notes of one kind: a few partials that fade, or the breath of noise.</summary>
public sealed class Instrument
{
    public const int Rate = 44100;

    private readonly ConcurrentDictionary<(float Pitch, float Seconds), float[]> _played = new();
    private readonly Func<float, float, float[]> _play;

    private Instrument(Func<float, float, float[]> play) => _play = play;

    /// <summary>The game's voices: wood for touch, glass for light, and a small band for the music.</summary>
    public static readonly IReadOnlyDictionary<string, Instrument> All = new Dictionary<string, Instrument>
    {
        ["wood"] = new((f, _) => Mix(Struck(f, 0.09f, [(1, 1, 1), (3.9f, 0.35f, 0.35f), (9.2f, 0.12f, 0.2f)]), Noise(0.012f, f * 1.5f, f * 4, 0.25f, 11))),
        ["knock"] = new((f, _) => Mix(Struck(f, 0.12f, [(1, 1, 1), (2.4f, 0.5f, 0.5f), (4.1f, 0.2f, 0.3f)]), Noise(0.03f, 300, 1800, 0.3f, 12))),
        ["glass"] = new((f, _) => Struck(f, 0.9f, [(1, 1, 1), (2.76f, 0.28f, 0.5f), (5.4f, 0.12f, 0.25f), (1.003f, 0.5f, 0.9f)])),
        ["chime"] = new((f, _) => Struck(f, 0.36f, [(1, 1, 1), (2.76f, 0.25f, 0.5f), (5.4f, 0.1f, 0.25f)])), // short glass, for touches
        ["bell"] = new((f, _) => Struck(f, 2.2f, [(1, 1, 1), (2, 0.35f, 0.7f), (3.01f, 0.2f, 0.5f), (5.43f, 0.08f, 0.25f), (1.002f, 0.45f, 1)])),
        ["harp"] = new((f, _) => Struck(f, 2.6f * MathF.Pow(220 / f, 0.45f),
            [.. Enumerable.Range(1, 10).Select(n => (n * (1 + 0.0002f * n * n), MathF.Pow(n, -1.7f), 1 / (0.55f + 0.45f * n)))])),
        ["drum"] = new((f, _) => Mix(Falling(f * 1.8f, f, 0.45f), Noise(0.05f, 80, 900, 0.35f, 13))),
        ["flute"] = new((f, s) => Blown(f, s, 0.07f, 0.16f, 0.0035f, [1, 0.22f, 0.13f, 0.04f, 0.02f], breath: 0.02f)),
        ["strings"] = new((f, s) => Blown(f, s, 0.9f, 1.4f, 0.002f, [1, 0.5f, 0.3f, 0.16f, 0.1f, 0.06f, 0.03f], breath: 0)),
        ["horn"] = new((f, s) => Blown(f, s, 0.06f, 0.25f, 0.002f, [0.8f, 1, 0.6f, 0.35f, 0.18f, 0.09f, 0.04f], breath: 0)),
        ["fiddle"] = new((f, s) => Blown(f, s, 0.04f, 0.14f, 0.004f, [1, 0.75f, 0.6f, 0.4f, 0.28f, 0.2f, 0.13f, 0.08f], breath: 0.01f)),
        ["lute"] = new((f, _) => Struck(f, 1.1f * MathF.Pow(220 / f, 0.3f),
            [.. Enumerable.Range(1, 14).Select(n => (n * (1 + 0.0003f * n * n), MathF.Pow(n, -1.1f), 1 / (0.7f + 0.3f * n)))])),
        ["bass"] = new((f, s) => Blown(f, s, 0.025f, 0.2f, 0, [1, 0.35f, 0.1f], breath: 0)),
        // These have no pitch.
        ["shaker"] = new((_, _) => Noise(0.06f, 4500, 14000, 1, 20)),
        ["snare"] = new((_, _) => Mix(Noise(0.16f, 1200, 7000, 1, 21), Falling(260, 180, 0.09f))),
        // The length of these is told; the pitch is the middle of their noise.
        ["paper"] = new((f, s) => Rustle(f, s)),
        ["rush"] = new((f, s) => Sweep(f * 0.5f, f * 2, s, 15)),
        ["sigh"] = new((f, s) => Sweep(f * 2, f * 0.5f, s, 16)),
        ["hit"] = new((f, s) => Noise(s, f * 0.5f, f * 2, 1, 17)),
        ["step"] = new((f, s) => Crunch(f, s)),
        ["steel"] = new((f, _) =>
            Mix(Struck(f, 0.5f, [(1, 1, 1), (1.47f, 0.8f, 0.8f), (2.09f, 0.6f, 0.6f), (2.56f, 0.5f, 0.5f), (3.87f, 0.35f, 0.3f)]),
            Noise(0.03f, 2500, 9000, 0.5f, 18))),
    };

    /// <param name="seconds">For voices that sustain; struck ones ring as long as they do.</param>
    public float[] Play(float pitch, float seconds) => _played.GetOrAdd((pitch, seconds), key => _play(key.Pitch, key.Seconds));

    /// <summary>Partials (ratio, level, length) that die away. Length is the time to a thousandth.</summary>
    private static float[] Struck(float pitch, float seconds, (float Ratio, float Level, float Length)[] partials)
    {
        float[] sound = new float[(int)(seconds * Rate)];
        foreach ((float ratio, float level, float length) in partials)
        {
            if (pitch * ratio > Rate * 0.45f)
            {
                continue;
            }
            // One turn of a shrinking pointer for each sample is much cheaper than a sine.
            float shrink = MathF.Pow(0.001f, 1 / (seconds * length * Rate));
            (float sin, float cos) = MathF.SinCos(MathF.Tau * pitch * ratio / Rate);
            (sin, cos) = (sin * shrink, cos * shrink);
            float re = level, im = 0;
            for (int i = 0; i < sound.Length; i++)
            {
                sound[i] += im;
                (re, im) = (re * cos - im * sin, re * sin + im * cos);
            }
        }
        return Ends(sound, 0.002f, 0.01f);
    }

    private static float[] Blown(float pitch, float seconds, float attack, float release, float vibrato, float[] partials, float breath)
    {
        float[] sound = new float[(int)((seconds + release) * Rate)];
        float phase = 0;
        int heard = Math.Min(partials.Length, (int)(12000 / pitch));
        for (int i = 0; i < sound.Length; i++)
        {
            float t = i / (float)Rate;
            phase += MathF.Tau * pitch / Rate * (1 + vibrato * MathF.Min(1, t / 0.6f) * MathF.Sin(MathF.Tau * 4.8f * t));
            // Each overtone follows from the two below it: sin(n+1)x = 2 cos x sin nx - sin(n-1)x.
            (float sin, float cos) = MathF.SinCos(phase);
            float sample = 0, below = 0;
            for (int n = 0; n < heard; n++)
            {
                sample += partials[n] * sin;
                (below, sin) = (sin, 2 * cos * sin - below);
            }
            sound[i] = sample * 0.6f * Smooth(t / attack) * Smooth((seconds + release - t) / release);
        }
        return breath == 0 ? sound : Mix(sound, Ends(Noise(seconds, pitch, pitch * 4, breath, 14, fades: false), attack, 0.1f));
    }

    private static float[] Falling(float from, float to, float seconds)
    {
        float[] sound = new float[(int)(seconds * Rate)];
        float phase = 0;
        for (int i = 0; i < sound.Length; i++)
        {
            float t = i / (float)sound.Length;
            phase += MathF.Tau / Rate * (to + (from - to) * MathF.Exp(-t * 18));
            sound[i] = MathF.Sin(phase) * MathF.Exp(-t * 6);
        }
        return Ends(sound, 0.002f, 0.02f);
    }

    private static float[] Noise(float seconds, float low, float high, float level, int seed, bool fades = true)
    {
        var random = new Random(seed);
        var band = new Band();
        float[] sound = new float[(int)(seconds * Rate)];
        for (int i = 0; i < sound.Length; i++)
        {
            sound[i] = band.Next((float)random.NextDouble() * 2 - 1, low, high) * level * (fades ? MathF.Exp(-5f * i / sound.Length) : 1);
        }
        return Ends(sound, 0.001f, 0.005f);
    }

    private static float[] Sweep(float from, float to, float seconds, int seed)
    {
        var random = new Random(seed);
        var band = new Band();
        float[] sound = new float[(int)(seconds * Rate)];
        for (int i = 0; i < sound.Length; i++)
        {
            float t = i / (float)sound.Length, middle = from * MathF.Pow(to / from, t);
            sound[i] = band.Next((float)random.NextDouble() * 2 - 1, middle * 0.7f, middle * 1.4f) * MathF.Sin(MathF.PI * MathF.Sqrt(t));
        }
        return sound;
    }

    /// <summary>Many small creases, thicker in the middle.</summary>
    private static float[] Rustle(float pitch, float seconds)
    {
        var random = new Random(19);
        float[] sound = new float[(int)(seconds * Rate)];
        for (int crease = 0; crease < seconds * 260; crease++)
        {
            float at = ((float)random.NextDouble() + (float)random.NextDouble()) / 2;
            float[] one = Noise(0.004f + 0.01f * (float)random.NextDouble(), pitch * 0.6f, pitch * (1.5f + (float)random.NextDouble()),
                0.3f + (float)random.NextDouble(), crease);
            Add(sound, one, (int)(at * (sound.Length - one.Length)), 1);
        }
        return sound;
    }

    /// <summary>A heel and a sole on loose ground.</summary>
    private static float[] Crunch(float pitch, float seconds)
    {
        float[] sound = new float[(int)(seconds * Rate)];
        Add(sound, Falling(230, 110, seconds * 0.4f), 0, 0.2f);
        Add(sound, Rustle(pitch, seconds * 0.45f), 0, 0.7f);
        Add(sound, Rustle(pitch * 1.2f, seconds * 0.5f), (int)(sound.Length * 0.42f), 0.5f);
        return sound;
    }

    internal static void Add(float[] to, float[] sound, int start, float level)
    {
        for (int i = Math.Max(0, -start); i < sound.Length && start + i < to.Length; i++)
        {
            to[start + i] += sound[i] * level;
        }
    }

    private static float[] Mix(float[] a, float[] b)
    {
        float[] sum = new float[Math.Max(a.Length, b.Length)];
        Add(sum, a, 0, 1);
        Add(sum, b, 0, 1);
        return sum;
    }

    /// <summary>No sound may begin or end with a click.</summary>
    private static float[] Ends(float[] sound, float start, float end)
    {
        for (int i = 0; i < sound.Length; i++)
        {
            sound[i] *= Smooth(i / (start * Rate)) * Smooth((sound.Length - 1 - i) / (end * Rate));
        }
        return sound;
    }

    private static float Smooth(float t)
    {
        t = Math.Clamp(t, 0, 1);
        return t * t * (3 - 2 * t);
    }

    /// <summary>Lets through what lies between two frequencies.</summary>
    private struct Band
    {
        private float _low1, _low2, _high1, _high2;

        public float Next(float sample, float low, float high)
        {
            float l = 1 - MathF.Exp(-MathF.Tau * low / Rate), h = 1 - MathF.Exp(-MathF.Tau * MathF.Min(high, 18000) / Rate);
            _high1 += (sample - _high1) * h;
            _high2 += (_high1 - _high2) * h;
            _low1 += (_high2 - _low1) * l;
            _low2 += (_high2 - _low1 - _low2) * l;
            return _high2 - _low1 - _low2;
        }
    }
}
