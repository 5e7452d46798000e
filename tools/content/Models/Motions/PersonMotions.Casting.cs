/*
 * Builds the sketches for spells. The two loops and the two transitions share one pose function,
 * Conjure, and differ in the time and height they pass to it, so a change there moves all four.
 * The release and the summoning are ordinary blows made by Blow, and so begin and end on guard.
 */
using static ContentBuilder.Models.Motions.Timing;

namespace ContentBuilder.Models.Motions;

/// <summary>Spells: holding one, gathering it, letting it go, and giving it up.</summary>
public static partial class PersonMotions
{
    private static MotionSketch[] Casting() => [
        new("cast", 2, (p, t) => Conjure(p, t, 0), Loops: true),
        new("cast_high", 2, (p, t) => Conjure(p, t, 1), Loops: true),
        new("gather", 0.4, (p, t) => Conjure(p, 0, Keys(t, (0, 0), (1, 0.7)))),
        new("lower", 0.6, (p, t) =>
        {
            // Time stands still at 0 here, so this begins exactly where the cast loop begins, and
            // only the weight of the resting pose moves, from 0 to 1.
            Conjure(p, 0, 0);
            p.HoldUpright().Towards(Resting(0), Keys(t, (0, 0), (1, 1)));
        }),

        // The game ends a spell's release after one second.
        Blow("release", 1, 1,
            new(0.2, new(0.22f, 0.7f, 0.08f), new(0.2f, 1, -0.3f), Twist: 22, Lean: -12, Lunge: -0.05),
            new(0.38, new(0.13f, 0.6f, 0.26f), new(0, 0.55f, 1), Twist: -20, Lean: 14, Lunge: 0.14)),
        Blow("summon", 1, 1,
            new(0.2, new(0.15f, 0.44f, 0.15f), new(0.1f, 1, 0.5f), Lean: 22),
            new(0.42, new(0.26f, 0.8f, 0.08f), new(0.15f, 1, 0.1f), Twist: -10, Lean: -16, Hop: 0.12))];

    /// <param name="high">0 holds the spell before the chest, 1 lifts it up.</param>
    private static void Conjure(Pose p, double t, double high)
    {
        double pulse = Wave(t, 2);
        Stand(p, t, 0.4);
        Jumping(p, 0, 0.4);
        p.Turn("chest", -4 - 8 * high).Turn("head", 4 - 16 * high + pulse * 2);
        // With high going from 0 to 1 the right hand rises from 0.54 to 0.77 and comes in from
        // 0.22 to 0.10.
        p.Reach(1, 0.15 + 0.11 * high, 0.54 + 0.23 * high + pulse * 0.008, 0.22 - 0.12 * high);
        p.Reach(-1, 0.07 + 0.2 * high + Wave(t, 2, 0.25) * 0.02, 0.53 + 0.1 * high + pulse * 0.02, 0.19 - 0.05 * high);
        Swing(p, 12 + pulse * 6, Wave(t) * 8);
        p.Aim(1, new(0.2f, 1, 0.3f));
    }
}
