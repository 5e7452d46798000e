/*
 * Checks the mixer, the sources and the decoders by numbers. Most tests make a clip with Tone, put
 * it on a node with Source, record the mix with Hear or Record, and measure it with Level, Height
 * or Steepest. Recordings hold left and right samples in turn, so the measuring loops go in steps
 * of two. Where only the passing of time matters, Run turns frames without recording.
 */
using System.Buffers.Binary;
using Engine;
using Xunit;

namespace EngineTests;

/// <summary>Plays into a file instead of a device and measures what would be heard.</summary>
public sealed class SoundTests : IDisposable
{
    public SoundTests()
    {
        new Node("camera").Add(new Camera { IsMain = true });
        FrameLoop.Run(0);
    }

    public void Dispose() => Scene.Clear();

    /// <summary>
    /// Tone is a sine with a peak of 0.5, whose level is 0.5 / √2, about 0.35. Half way out, both
    /// sides together have √(0.05² + 0.24²), about 0.25, against √(0.35² + 0.35²), about 0.5, at
    /// the listener.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 1, 440, 0.35f, 0.35f)] // not spatial: as loud on both sides as the clip
    [InlineData(1, 0, 1.5f, 660, 0.35f, 0.35f)] // at the listener, half as high again
    [InlineData(1, 250, 1, 440, 0.05f, 0.24f)] // half way out on the right: half as loud, mostly on that side
    [InlineData(1, -250, 1, 440, 0.24f, 0.05f)]
    [InlineData(1, 600, 1, 0, 0, 0)] // out of reach
    public void Height_level_and_side_are_right(float spatial, float x, float pitch, float height, float left, float right)
    {
        SoundSource source = Source(Tone(440, 44_100, 2));
        (source.Spatial, source.Pitch, source.MinDistance, source.Node.Position) = (spatial, pitch, 0, new(x, 0, 0));
        float[] heard = Hear(source, 0.4);
        Assert.InRange(Level(heard, 0), left - 0.015f, left + 0.015f);
        Assert.InRange(Level(heard, 1), right - 0.015f, right + 0.015f);
        Assert.InRange(Height(heard), height - 4, height + 4);
    }

    [Fact]
    public void The_very_beginning_is_heard()
    {
        short[] click = new short[8000];
        click.AsSpan(0, 16).Fill(short.MaxValue / 2);
        // Record and not Hear, which drops the first moments and with them the click: 16 samples
        // at 8000 a second last 2 ms.
        Assert.InRange(Record(Source(SoundClip.Make("click", 1, 8000, click)), 0.2).Max(), 0.45f, 0.6f);
    }

    [Fact]
    public void Loops_have_no_gap_whether_held_or_streamed()
    {
        SoundClip streamed = SoundClip.Decode(File.ReadAllBytes(Path.Combine(AppContext.BaseDirectory, "sounds/hum.ogg")), "hum")!;
        Assert.Equal(11, streamed.Length, 0.01f);
        SoundSource music = Source(streamed);
        music.Loop = true;
        // Starts 0.2 s before the end of the 11 s, so that the seam lies within the recording and
        // the time afterwards is a small one again.
        float[] heard = Hear(music, 0.6, start: 10.8f);
        Assert.InRange(music.Time, 0.05f, 0.8f);
        Assert.InRange(Height(heard), 195, 205);
        // A gap or jump at the seam would show as a large step between neighbouring samples; the
        // lower bound rules out silence.
        Assert.InRange(Steepest(heard), 0.001f, 0.01f);

        // The music would otherwise be mixed into the second recording.
        music.Stop();
        // 200 waves a second for 0.1 s are 20 whole ones, so the end of the clip meets its
        // beginning without a step of its own.
        SoundSource effect = Source(Tone(200, 8000, 0.1));
        effect.Loop = true;
        Assert.InRange(Steepest(Hear(effect, 0.4)), 0.001f, 0.02f);
    }

    [Fact]
    public void Music_that_claims_a_rate_beyond_the_mixer_is_refused()
    {
        byte[] file = File.ReadAllBytes(Path.Combine(AppContext.BaseDirectory, "sounds/hum.ogg"));
        // In the first Vorbis header the rate follows the 6 letters, 4 bytes of version and 1 of
        // channels, hence 11.
        BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(file.AsSpan().IndexOf("vorbis"u8) + 11), 500_000_000);
        // The last Ogg page tells the length in samples, 6 bytes into its header. 5,000,000,000 at
        // 500,000,000 a second are 10 s, so the length looks ordinary and the rate is what stands
        // out.
        BinaryPrimitives.WriteInt64LittleEndian(file.AsSpan(file.AsSpan().LastIndexOf("OggS"u8) + 6), 5_000_000_000);
        Assert.Null(SoundClip.Decode(file, "hum"));
    }

    [Fact]
    public void Without_a_device_time_goes_on_and_sounds_end()
    {
        SoundSource source = Source(Tone(440, 8000, 1));
        // A source that waits counts as playing, with its time at 0. After 0.4 + 0.6 s the sound
        // is 0.5 s in, and 0.8 s later its 1 s is over.
        source.PlayAfter(0.5f);
        Run(0.4);
        Assert.Equal((true, 0f), (source.Playing, source.Time));
        Run(0.6);
        Assert.InRange(source.Time, 0.3f, 0.6f);
        Run(0.8);
        Assert.False(source.Playing);
        source.Loop = true;
        source.Play();
        // 2.5 s of a loop of 1 s end in the middle of the third round.
        Run(2.5);
        Assert.InRange(source.Time, 0.4f, 0.6f);
        source.Node.Active = false;
        Assert.False(source.Playing);
    }

    [Fact]
    public void A_crowd_of_loud_sounds_is_turned_down_instead_of_cut()
    {
        SoundClip loud = Tone(440, 8000, 3);
        // With the recorded one there are ten equal tones, which would add up to a peak of 5.
        // Cutting that off would leave steep flanks, which the last check would find.
        for (int i = 0; i < 9; i++)
        {
            Source(loud).Play();
        }
        float[] heard = Hear(Source(loud), 0.4);
        Assert.InRange(heard.Max(), 0.75f, 0.85f);
        Assert.InRange(Steepest(heard), 0.02f, 0.06f); // still a round wave
    }

    [Fact]
    public void The_most_important_of_many_sources_are_heard()
    {
        SoundClip quiet = Tone(3000, 8000, 3), important = Tone(440, 8000, 3);
        // If these took up the places in the mixer, the 440 would be missing from the recording.
        // Their tiny volume keeps those that are mixed from disturbing the measurement.
        for (int i = 0; i < 100; i++)
        {
            SoundSource other = Source(quiet);
            (other.Volume, other.Priority) = (0.001f, 200);
            other.Play();
        }
        Assert.InRange(Height(Hear(Source(important), 0.3)), 430, 450);
    }

    [Theory]
    [InlineData(1, 16, 1, true)]
    [InlineData(3, 32, 2, true)]
    [InlineData(1, 8, 1, false)]
    [InlineData(1, 16, 0, false)]
    public void Wav_files_are_read_or_refused_and_a_cut_one_never_throws(int kind, int bits, int channels, bool known)
    {
        byte[] wav = new byte[44 + 800];
        "RIFF    WAVEfmt "u8.CopyTo(wav);
        BinaryPrimitives.WriteInt32LittleEndian(wav.AsSpan(16), 16);
        BinaryPrimitives.WriteInt16LittleEndian(wav.AsSpan(20), (short)kind);
        BinaryPrimitives.WriteInt16LittleEndian(wav.AsSpan(22), (short)channels);
        BinaryPrimitives.WriteInt32LittleEndian(wav.AsSpan(24), 100);
        BinaryPrimitives.WriteInt16LittleEndian(wav.AsSpan(34), (short)bits);
        "data"u8.CopyTo(wav.AsSpan(36));
        BinaryPrimitives.WriteInt32LittleEndian(wav.AsSpan(40), 800);
        // 16 bits on one channel give 800 / 2 / 100 = 4 s, 32 bits on two give 800 / 8 / 100 = 1
        // s.
        Assert.Equal(known ? 800f / (bits / 8 * channels) / 100 : null, SoundClip.Decode(wav)?.Length);
        // The cuts fall within the whole header and the first bytes of sound; the result may be
        // anything but an exception.
        for (int cut = 0; cut < 60; cut++)
        {
            SoundClip.Decode(wav[..cut]);
        }
    }

    private static SoundClip Tone(double height, int rate, double seconds)
    {
        short[] samples = new short[(int)(rate * seconds)];
        for (int i = 0; i < samples.Length; i++)
        {
            samples[i] = (short)(0.5 * short.MaxValue * Math.Sin(i * height / rate * Math.Tau));
        }
        return SoundClip.Make("tone", 1, rate, samples);
    }

    private static SoundSource Source(SoundClip clip)
    {
        var source = new SoundSource { Clip = clip };
        new Node("source").Add(source);
        return source;
    }

    private static void Run(double seconds)
    {
        // The small margin keeps rounding in the sum of steps from adding a frame: 0.4 s are 8
        // frames and not 9.
        for (double t = 0; t < seconds - 1e-9; t += 0.05)
        {
            FrameLoop.Run(0.05);
        }
    }

    /// <summary>Without the silence before, and without the first and last moments.</summary>
    private static float[] Hear(SoundSource source, double seconds, float start = 0)
    {
        float[] all = Record(source, seconds, start);
        int first = Array.FindIndex(all, static s => s != 0);
        // Halving and doubling makes the cut begin with a left sample: a first sound at index 7
        // gives (3 + 200) * 2 = 406. The recording must be long enough to lose 4096 values at its
        // end as well.
        return first < 0 ? all : all[((first / 2 + 200) * 2)..^4096];
    }

    private static float[] Record(SoundSource source, double seconds, float start = 0) => Recording.Take(seconds, () =>
    {
        source.Play();
        source.Time = start;
    });

    /// <summary>
    /// The root mean square of one side, 0 for left and 1 for right.
    /// </summary>
    private static float Level(float[] heard, int side)
    {
        double sum = 0;
        for (int i = side; i < heard.Length; i += 2)
        {
            sum += heard[i] * heard[i];
        }
        return (float)Math.Sqrt(sum / (heard.Length / 2));
    }

    /// <summary>Times a second that the sum of both sides rises through zero.</summary>
    private static double Height(float[] heard)
    {
        int rises = 0, first = 0, last = 0;
        for (int i = 2; i < heard.Length - 1; i += 2)
        {
            if (heard[i - 2] + heard[i - 1] < 0 && heard[i] + heard[i + 1] >= 0)
            {
                first = rises == 0 ? i : first;
                last = i;
                rises++;
            }
        }
        // Counts whole waves between the first and the last rise: three rises at 2, 202 and 402
        // are two waves in 200 sample pairs, so Rate / 100. Fewer than two rises span no wave and
        // give 0, as silence does.
        return rises < 2 ? 0 : (rises - 1) * (double)Recording.Rate / ((last - first) / 2);
    }

    /// <summary>
    /// The largest step between neighbouring samples of the left side, a measure for clicks and
    /// cut-off waves.
    /// </summary>
    private static float Steepest(float[] heard)
    {
        float most = 0;
        for (int i = 2; i < heard.Length; i += 2)
        {
            most = Math.Max(most, Math.Abs(heard[i] - heard[i - 2]));
        }
        return most;
    }
}
