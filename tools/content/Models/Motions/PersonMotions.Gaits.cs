/*
 * Builds the looping sketches for unusual gaits and for swimming. Most of the walking ones call
 * Stride with their own numbers and then pose the arms or tilt the body on top, so Stride has to
 * come first. The moonwalk needs no function of its own: it feeds Stride the time backwards, as 1
 * - t. Standing and walking zombies share Undead, and treading water and swimming share Swim, told
 * apart by the lean.
 */
using static ContentBuilder.Models.Motions.Timing;

namespace ContentBuilder.Models.Motions;

/// <summary>Other ways to stand and to move, which the server gives to a character for a time.</summary>
public static partial class PersonMotions
{
    private static MotionSketch[] Gaits() => [
        new("dash", 8 / 15.0, Dash, Loops: true, 0.03, 0.53),
        new("skip", 14 / 15.0, Skip, Loops: true, 0.03, 0.53),
        new("moonwalk", 1.2, static (p, t) => Stride(p, 1 - t, step: 20, lift: 26, arms: 8, elbow: 60, lean: 8, bob: 0.004, wag: 2), Loops: true),
        new("waddle", 0.8, Waddle, Loops: true, 0.03, 0.53),
        new("zombie", 3, static (p, t) => Undead(Breathing(p, t), t), Loops: true),
        new("zombie_walk", 1.6, Shamble, Loops: true, 0.03, 0.53),
        new("tread", 2, static (p, t) => Swim(p, t, lean: 12), Loops: true),
        new("swim", 1.2, static (p, t) => Swim(p, t, lean: 68), Loops: true)];

    private static void Dash(Pose p, double t)
    {
        // Arms and elbow are 0 because ReachBoth places the hands below, behind the body.
        Stride(p, t, step: 52, lift: 90, arms: 0, elbow: 0, lean: 26, bob: 0.04, wag: 6);
        p.ReachBoth(0.2, 0.45, -0.2).Turn("cape_1", -30).Turn("hair_1", -24);
    }

    private static void Skip(Pose p, double t)
    {
        // A bob of 0 leaves the height to the line below, whose absolute value lifts the hips
        // twice in a cycle, once for either leg.
        Stride(p, t, step: 32, lift: 80, arms: 48, elbow: 24, lean: 0, bob: 0, wag: 8);
        p.Move("hip", 0, Math.Abs(Wave(t)) * 0.16).Turn("head", -4, 0, Wave(t) * 8);
    }

    private static void Waddle(Pose p, double t)
    {
        Stride(p, t, step: 12, lift: 14, arms: 0, elbow: 0, lean: 0, bob: 0.008, wag: 9);
        p.ReachBoth(0.26, 0.37, -0.02).Turn("root", 0, 0, Wave(t) * 9);
    }

    private static void Shamble(Pose p, double t)
    {
        Stride(p, t, step: 17, lift: 16, arms: 0, elbow: 0, lean: 6, bob: 0.014, wag: 9);
        Undead(p, t);
    }

    private static void Undead(Pose p, double t) =>
        p.Reach(1, 0.13, 0.58 + Wave(t) * 0.025, 0.26).Reach(-1, 0.13, 0.55 - Wave(t) * 0.025, 0.26).Turn("spine", 8, 0, Wave(t) * 5).Turn("head", 6, 0, 18);

    private static void Swim(Pose p, double t, double lean)
    {
        // The head takes back three quarters of the lean: at 68 degrees it turns by -51, so a
        // swimmer still looks ahead.
        p.Move("hip", 0, Wave(t) * 0.03).Turn("hip", lean).Turn("head", -lean * 0.75);
        p.ReachBoth(0.22 + Wave(t) * 0.1, 0.52 + lean * 0.0015 + Wave(t, 1, -0.25) * 0.08, 0.14);
        foreach ((string side, int x) in s_sides)
        {
            // The sign x sends the legs opposite ways, for a flutter kick.
            Leg(p, side, Wave(t, 2) * x * 20, 22, 40);
        }
    }
}
