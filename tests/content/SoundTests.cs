/*
 * Checks the sounds the builder makes, from the samples to the names the client asks for. Recorded
 * waves are encoded to Ogg and decoded again by NVorbis and by the game's own decoder. Effects and
 * scores are drawn from their text, and the finished effects are compared with the client's
 * tables.
 */
using ContentBuilder.Core;
using ContentBuilder.Sounds;
using Engine;
using NVorbis;
using Xunit;

namespace ContentBuilder.Tests;

public sealed class SoundTests
{
    [Fact]
    public void A_recorded_loop_keeps_its_length_and_its_seam()
    {
        // 100 whole waves: the last sample leads to the first.
        float[] wave = [.. Enumerable.Range(0, 44100).Select(static i => 0.5f * MathF.Cos(MathF.Tau * i / 441))];
        using var reader = new VorbisReader(new MemoryStream(SoundFile.Ogg([wave, wave], 0.3f)));
        // Twice the room that two channels need, so samples too many would show in the count.
        float[] read = new float[wave.Length * 4];
        int count = 0;
        for (int n; (n = reader.ReadSamples(read, count, 4096)) > 0;)
        {
            count += n;
        }
        Assert.Equal(wave.Length * 2, count);
        // Left and right alternate, so sample i of the left is at i * 2. The places lie close to
        // both ends, where a bad seam would be heard.
        Assert.All([0, 1, 500, wave.Length - 500, wave.Length - 1], i => Assert.Equal(wave[i], read[i * 2], 0.03f));
    }

    /// <summary>A song with drum beats has blocks of both lengths, and left and right share what they have in common.</summary>
    [Fact]
    public void The_games_decoder_hears_the_same_as_another_one()
    {
        // A fixed seed gives the same drum beats each time: 300 samples of noise at every
        // 20,000th.
        var random = new Random(3);
        float[][] song = [.. new[] { 441f, 300f }.Select(length => (float[])[.. Enumerable.Range(0, 88_200).Select(i =>
            0.3f * MathF.Cos(MathF.Tau * i / length) + (i % 20_000 < 300 ? random.NextSingle() - 0.5f : 0))])];
        byte[] file = SoundFile.Ogg(song, 0.4f);
        using var other = new VorbisReader(new MemoryStream(file));
        using var own = new VorbisSamples(file);
        float[] expected = new float[song[0].Length * 2 + 4096], heard = new float[expected.Length];
        int count = 0;
        for (int n; (n = other.ReadSamples(expected, count, 4096)) > 0;)
        {
            count += n;
        }
        // One call has to fill the whole array, while the other decoder is asked in a loop.
        Assert.Equal(count, own.Read(heard));
        Assert.All(heard.Zip(expected), static pair => Assert.Equal(pair.Second, pair.First, 0.0001f));
        // A jump into the beat that starts at 60,000, one back to the start, and one to the last
        // frame, which leaves a single pair of samples.
        foreach (int frame in new[] { 60_123, 0, 88_199 })
        {
            own.Seek(frame);
            // Old samples would otherwise stand behind a shorter read, where the comparison
            // expects zeros.
            Array.Clear(heard);
            Assert.Equal(count - frame * 2, own.Read(heard));
            Assert.Equal(expected[(frame * 2)..], heard[..^(frame * 2)], static (a, b) => MathF.Abs(a - b) < 0.0001f);
        }
    }

    [Fact]
    public void An_effect_has_the_asked_peak_and_ends_without_a_click()
    {
        float[] sound = EffectMaker.Draw("wood A5 + glass D6 at 25 loud 0.45", 0.5f);
        // The peak follows the second argument, 0.5, and not the 0.45 in the text.
        Assert.Equal(0.5f, sound.Max(MathF.Abs), 0.001f);
        Assert.True(MathF.Abs(sound[0]) < 0.01f && MathF.Abs(sound[^1]) < 0.01f);
    }

    [Theory]
    [InlineData("flute 0.2 0 : A4:1 D5:2", "The notes fill 3 beats, the part has 4.")]
    [InlineData("flute 0.2 0 : H4:4", "\"H4\" is no note such as F#5.")]
    public void A_wrong_line_of_a_score_is_named(string line, string fault)
    {
        var score = new Score("music/x.txt", "beats 60 in 4\norder a\npart a\nchords D\n" + line);
        ContentException e = Assert.Throws<ContentException>(() => score.Play());
        Assert.Equal((5, fault), (e.Line, e.Message));
    }

    [Fact]
    public void Every_sound_of_the_clients_lists_is_made()
    {
        ContentOutput sources = Sources.Open();
        new EffectMaker().Make(sources);
        string[] made = [.. sources.Files.Select(f => f.Path)];
        string[] effects = [.. CsvSource.Rows(sources.ReadText("tables/Sounds/se_data_tbl.csv")).Select(r => $"Sounds/SE/{r.Fields[4]}.wav")];
        Assert.Empty(effects.Except(made));
        string[] loud = [.. sources.ReadText("tables/Sounds/soundlist.txt").Split('\n').Skip(21).Where(l => l.Length > 0)
            .Select(l => $"Sounds/SE/{l.Split(',')[1]}.wav")];
        // Sorted and not made distinct, so both lists must name each effect equally often.
        Assert.Equal(effects.Order(), loud.Order());
    }
}
