/*
 * Records 3.8 seconds of the mixed output while music starts, changes at 1 second and is joined by
 * an effect at 3, then measures the samples for jumps, gaps and loudness. The recording calls back
 * with the current time, which starts the steps that are due and moves the music on.
 */
using dozUtil;
using Engine;
using Xunit;
using yxMobile;

namespace ClientTests;

/// <summary>The game's own music and effects as they come out of the speakers.</summary>
public sealed class HeardTests : IDisposable
{
    public void Dispose() => Scene.Clear();

    [Fact]
    public void Music_changes_without_a_gap_or_a_jump_and_lies_below_the_effects()
    {
        Scene.Clear();
        new Node("camera").Add(new Camera { IsMain = true });
        var music = new MusicManager();
        var effects = new CSEManager();
        music.initialize();
        effects.initialize();
        effects.LoadAudioClip();
        music.SetVolume(70);
        effects.SetVolume(70);
        (double At, Action Do)[] steps =
        [
            (0, () => music.play(SoundData.MUSIC_TITLE, 0, 0, 0, 0)),
            (1, () => music.play(SoundData.MUSIC_CHARASEL, 0, -1, -1, 0)),
            (3, () => effects.PlaySE(PlaySE_ID.QuestClear)),
        ];
        int next = 0;
        float[] heard = Recording.Take(3.8, static () => { }, now =>
        {
            // Steps that are due run once and in order, even when several fall into one callback.
            for (; next < steps.Length && now >= steps[next].At; next++)
            {
                steps[next].Do();
            }
            music.proceed();
        });
        float steepest = 0;
        // Samples of two channels alternate, so i - 2 is the previous one of the same channel, and
        // starting at Rate skips the first half second. The lower bound rules out silence, the
        // upper one a click.
        for (int i = Recording.Rate; i < heard.Length; i++)
        {
            steepest = Math.Max(steepest, Math.Abs(heard[i] - heard[i - 2]));
        }
        Assert.InRange(steepest, 0.005f, 0.1f);
        Assert.InRange(heard.Max(Math.Abs), 0.05f, 0.9f);
        for (double t = 0.5; t < 2.8; t += 0.2)
        {
            // Windows of 0.4 seconds overlap by half, so a gap at the change of music would pull
            // one below the lower bound.
            Assert.InRange(Level(heard, t, 0.4), 0.01f, 0.1f);
        }
        Assert.True(Level(heard, 3.3, 0.3) > 1.4f * Level(heard, 2.6, 0.4));
    }

    private static float Level(float[] heard, double from, double seconds)
    {
        // Multiplying by 2 after the cast keeps the start on a whole pair of samples. The result
        // is the root of the mean square.
        ReadOnlySpan<float> part = heard.AsSpan((int)(from * Recording.Rate) * 2, (int)(seconds * Recording.Rate) * 2);
        double sum = 0;
        foreach (float sample in part)
        {
            sum += sample * sample;
        }
        return (float)Math.Sqrt(sum / part.Length);
    }
}
