/*
 * Checks how many particles live, where they are and when an effect counts as ended, by running
 * FrameLoop in fixed steps without a window. Make builds an effect with round numbers, Run lets
 * time pass, and the expected counts and places follow from those numbers.
 */
using Engine;
using Xunit;

namespace EngineTests;

/// <summary>They fly without a window too: effects are waited for by their count.</summary>
public sealed class ParticlesTests : IDisposable
{
    public void Dispose() => Scene.Clear();

    [Fact]
    public void They_are_born_at_their_rate_live_their_time_and_stop_with_all_below()
    {
        Particles particles = Make(new Node("effect"));
        Particles below = Make(new Node("below", particles.Node));
        below.Burst = 7;
        // An effect starts by itself, so this one is stopped and emptied to let the parent's Play
        // begin it anew with its burst.
        below.Stop(children: false);
        below.Clear();
        particles.Play();
        Run(0.5);
        // Twenty a second for half a second make ten, or nine if the last is not yet due.
        Assert.InRange(particles.Count, 9, 10);
        Assert.Equal(7 + particles.Count, below.Count);
        Run(2);
        Assert.InRange(particles.Count, 19, 21); // twenty a second, each for one second
        // Without new ones the rest die within their second, but the effect goes on playing and so
        // counts as alive even when empty.
        particles.Emitting = false;
        Run(1.1);
        Assert.Equal(0, particles.Count);
        Assert.True(particles.Playing && particles.Alive(children: false));
        particles.Stop();
        // Stop reaches the child too, but leaves its sparks flying. Alive() therefore holds
        // through the child alone.
        Assert.True(particles.Stopped && below.Stopped && below.Count > 0 && particles.Alive() && !particles.Alive(children: false));
        Run(1.1);
        Assert.False(particles.Alive());
    }

    [Fact]
    public void A_single_round_ends_by_itself_after_its_last_spark()
    {
        Particles particles = Make(new Node("effect"));
        (particles.Loop, particles.Duration) = (false, 0.5f);
        // Births end at 0.5 seconds, but the last spark lives until about 1.5, so the round is
        // still playing at 0.7 and over at 1.7.
        Run(0.7);
        Assert.True(particles.Playing && particles.Count > 0);
        Run(1);
        Assert.True(particles.Stopped);
        Assert.Equal(0, particles.Count);
    }

    [Fact]
    public void They_fly_along_the_node_fall_and_stay_behind_in_the_world()
    {
        Particles particles = Make(new Node("effect") { Position = new(100, 0, 0), Euler = new(0, 90, 0) });
        particles.Rate = 0;
        particles.Burst = 1;
        particles.Spread = 0;
        // Without size the bounds shrink to the place of the single particle.
        particles.StartSize = 0;
        particles.WorldSpace = true;
        particles.RateOverDistance = 0.5f;
        particles.Stop();
        particles.Play();
        Run(0.5);
        // The turn by 90 degrees points the flight along x: 10 units a second for 0.5 seconds lead
        // from 100 to 105.
        Near(new(105, 0, 0), particles.Bounds.Centre);
        // A jump of 500 units at 0.5 for each gives 250, and the first particle still lives.
        particles.Node.Position = new(100, 500, 0);
        Run(0.02);
        Assert.Equal(251, particles.Count); // one for every two units of the way
        particles.Clear();
        particles.RateOverDistance = 0;
        (particles.Gravity, particles.SpeedLimit) = (10, 20);
        particles.Stop();
        particles.Play();
        Run(0.9);
        Vector3 fallen = particles.Bounds.Centre;
        // At no more than 20 units a second it can fall 18 in 0.9 seconds, and 0.1 is left for
        // rounding.
        Assert.InRange(fallen.Y, 500 - 18.1f, 500 - 10); // the limit holds it back
    }

    private static Particles Make(Node node)
    {
        Particles particles = node.Add<Particles>();
        (particles.Rate, particles.Lifetime, particles.StartSpeed) = (20, 1, 10);
        return particles;
    }

    private static void Run(double seconds)
    {
        // Fifty steps make a second. Rounding keeps a product just below a whole number from
        // losing a step.
        for (int i = 0; i < (int)Math.Round(seconds * 50); i++)
        {
            FrameLoop.Run(0.02);
        }
    }

    /// <summary>
    /// One step at speed 10 covers 0.2 units, so the tolerance allows for a step more or less.
    /// </summary>
    private static void Near(Vector3 expected, Vector3 seen) => Assert.True((expected - seen).Length() < 0.3f, $"{expected} was expected, {seen} was seen.");
}
