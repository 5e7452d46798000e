/*
 * Builds the sketches for stances and attacks from short lists of Moment values. Stance repeats a
 * single moment with some breath, while Blow sets its moments between two guards and interpolates
 * every component over time. Both hand the resulting moment to Take, which is where the numbers
 * become hips, legs, spine and weapon arm. Archery works out its own moment and also ends in Take,
 * and Spinning wraps a finished sketch to add a turn of the whole body. A side of 1 is the right
 * arm and -1 the left.
 */
using static ContentBuilder.Models.Motions.Timing;

namespace ContentBuilder.Models.Motions;

/// <summary>Stances and blows. A blow is a few moments of one arm between two guards.</summary>
public static partial class PersonMotions
{
    /// <summary>
    /// Blows start and end here, and the ready loop holds the same moment, so a change shows in all
    /// of them. It is a property and not a static field, because the order in which static fields
    /// are set up across the parts of a partial class is not defined.
    /// </summary>
    private static Moment OnGuard => new(0, Hand: new(0.17f, 0.45f, 0.17f), Blade: new(0.1f, 0.8f, 0.7f), Twist: 12);

    private static MotionSketch[] Fighting() => [
        Stance("ready", OnGuard, otherHand: new(0.15f, 0.47f, 0.13f)),
        Stance("ready_staff", new(0, new(0.19f, 0.47f, 0.14f), new(0.15f, 1, 0.3f), Twist: 20), otherHand: new(0.06f, 0.52f, 0.18f)),
        Stance("ready_twin", new(0, new(0.22f, 0.45f, 0.14f), new(0.45f, 0.45f, 0.8f), Lean: 8), otherHand: new(0.22f, 0.48f, 0.16f)),
        Stance("ready_shield", new(0, new(0.22f, 0.44f, 0.06f), new(0.3f, 0.6f, 0.8f), Twist: 34), otherHand: new(0.04f, 0.54f, 0.17f)),
        Stance("ready_far", new(0, new(0.14f, 0.5f, 0.17f), new(0.1f, 1, 0.25f), Twist: 22), otherHand: new(0.13f, 0.48f, 0.19f)),
        Slash("slash", 1),
        Slash("slash_left", -1),
        Blow("backhand", 0.8, 1,
            new(0.3, new(-0.04f, 0.52f, 0.15f), new(-1, 0.25f, -0.2f), Twist: -45, Lunge: -0.04),
            new(0.42, new(0.12f, 0.54f, 0.25f), new(0, 0.1f, 1), Lunge: 0.08),
            new(0.54, new(0.33f, 0.55f, 0.1f), new(1, 0.1f, 0), Twist: 45, Lunge: 0.12)),
        Blow("chop", 0.8, 1,
            new(0.33, new(0.24f, 0.79f, 0.04f), new(0.25f, 0.6f, -0.8f), Twist: 22, Lean: -14, Lunge: -0.05),
            new(0.43, new(0.17f, 0.7f, 0.21f), new(0.1f, 0.9f, 0.6f), Lunge: 0.06),
            new(0.54, new(0.1f, 0.5f, 0.24f), new(0, -0.2f, 1), Twist: -22, Lean: 24, Lunge: 0.16)),
        Blow("slant", 0.8, 1,
            new(0.3, new(0.3f, 0.74f, 0), new(0.7f, 0.7f, -0.4f), Twist: 42, Lean: -8, Lunge: -0.04),
            new(0.42, new(0.18f, 0.6f, 0.24f), new(0.2f, 0.35f, 1), Lunge: 0.07),
            new(0.54, new(0.02f, 0.45f, 0.2f), new(-0.85f, -0.3f, 0.45f), Twist: -44, Lean: 18, Lunge: 0.13)),
        Blow("rise", 0.8, 1,
            new(0.3, new(0.26f, 0.39f, 0), new(0.8f, -0.3f, -0.3f), Twist: 44, Lean: 16, Lunge: -0.03),
            new(0.42, new(0.17f, 0.5f, 0.24f), new(0.2f, 0, 1), Lunge: 0.08),
            new(0.54, new(0.08f, 0.66f, 0.25f), new(-0.6f, 0.7f, 0.5f), Twist: -40, Lean: -12, Lunge: 0.1, Hop: 0.08)),
        Blow("thrust", 0.8, 1,
            new(0.32, new(0.2f, 0.48f, -0.03f), new(0, 0.1f, 1), Twist: 46, Lunge: -0.1),
            new(0.48, new(0.2f, 0.57f, 0.26f), new(0, 0, 1), Twist: -34, Lean: 12, Lunge: 0.24)),
        Blow("leap", 1.1, 1,
            new(0.18, new(0.22f, 0.5f, 0.05f), new(0.4f, 0.9f, 0), Twist: 20, Lean: 20),
            new(0.42, new(0.24f, 0.79f, 0.04f), new(0.25f, 0.5f, -0.9f), Twist: 20, Lean: -18, Lunge: 0.1, Hop: 0.55),
            new(0.52, new(0.17f, 0.7f, 0.21f), new(0.1f, 0.9f, 0.6f), Lunge: 0.2, Hop: 0.3),
            new(0.6, new(0.1f, 0.5f, 0.24f), new(0, -0.3f, 1), Twist: -20, Lean: 32, Lunge: 0.28)),
        Spinning(Blow("whirl", 1, 1,
            new(0.22, new(0.32f, 0.52f, -0.04f), new(0.9f, 0.15f, -0.5f), Twist: 40, Lean: 8),
            new(0.45, new(0.36f, 0.57f, 0.06f), new(1, 0.05f, 0.2f), Hop: 0.12),
            new(0.68, new(0.2f, 0.52f, 0.22f), new(0, 0.1f, 1), Twist: -26, Lean: 10)), from: 0.22, to: 0.68),
        Blow("punch", 0.6, -1,
            new(0.25, new(0.18f, 0.5f, 0.02f), new(0, 1, 0.1f), Twist: 30, Lunge: -0.04),
            new(0.45, new(0.18f, 0.58f, 0.27f), new(0, 1, 0.1f), Twist: -36, Lean: 8, Lunge: 0.16)),
        Throw("throw", 1),
        Throw("throw_left", -1),
        Blow("shoot", 0.8, 1,
            new(0.25, new(0.2f, 0.58f, 0.25f), new(0, 1, 0), Twist: -26),
            new(0.42, new(0.2f, 0.58f, 0.25f), new(0, 1, 0), Twist: -26),
            new(0.5, new(0.2f, 0.64f, 0.19f), new(0, 1, -0.6f), Twist: -18, Lean: -7, Lunge: -0.06)),
        Archery("loose", lift: 0),
        Archery("loose_high", lift: 24)];

    /// <summary>
    /// The moments are written for the right arm. For slash_left, Blow and Take change the arm and
    /// the sign of the twist, so that 48 degrees of drawing back become -48 for the body.
    /// </summary>
    private static MotionSketch Slash(string name, int side) => Blow(name, 0.8, side,
        new(0.3, new(0.32f, 0.56f, -0.03f), new(0.9f, 0.3f, -0.5f), Twist: 48, Lunge: -0.05),
        new(0.42, new(0.2f, 0.54f, 0.24f), new(0.25f, 0.1f, 1), Lunge: 0.08),
        new(0.54, new(0.02f, 0.52f, 0.22f), new(-1, 0.05f, 0.3f), Twist: -46, Lean: 10, Lunge: 0.13));

    private static MotionSketch Throw(string name, int side) => Blow(name, 0.7, side,
        new(0.3, new(0.27f, 0.72f, -0.08f), new(0.3f, 0.7f, -0.6f), Twist: 40, Lean: -10, Lunge: -0.06),
        new(0.48, new(0.17f, 0.6f, 0.26f), new(0, 0.1f, 1), Twist: -32, Lean: 14, Lunge: 0.14));

    /// <summary>
    /// The other hand goes to a fixed place, while the weapon hand rises and falls with the breath
    /// by 6 millimetres at a breath of 1. The weapon's moment is the same at any time, so the loop
    /// has no seam but that of its waves.
    /// </summary>
    private static MotionSketch Stance(string name, Moment weapon, Vector3 otherHand) => new(name, 2, (p, t) =>
    {
        double breath = Wave(t, 2);
        p.Move("hip", 0, breath * 0.008).Turn("chest", -breath * 2).Reach(-1, otherHand);
        Swing(p, breath * 3, Wave(t) * 3);
        Take(p, 1, weapon with { Hand = weapon.Hand + Vector3.UnitY * (float)breath * 0.006f });
    }, Loops: true);

    /// <summary>The last moment is held a little, so that the eye can catch it.</summary>
    private static MotionSketch Blow(string name, double seconds, int side, params Moment[] moments) => new(name, seconds, (p, t) =>
    {
        // Take multiplies the twist by side once more, so the two signs cancel: for a left-handed
        // blow -12 becomes 12 again. Both kinds of blow thus stand with the body turned the same
        // way while on guard.
        Moment guard = OnGuard with { Twist = OnGuard.Twist * side };
        // For slash the times are 0, 0.3, 0.42, 0.54, 0.68 and 1: the last moment comes twice,
        // 0.14 apart, and is held for 0.112 of the 0.8 seconds. The last time given must stay
        // below 0.86, or the held copy would pass the closing guard. At least one moment is
        // needed, since an empty list fails at moments[^1] once the motion is played.
        Moment[] all = [guard, .. moments, moments[^1] with { At = moments[^1].At + 0.14 }, guard with { At = 1 }];
        // Builds one track of keys from a single number of every moment. Place does so for X, Y
        // and Z apart, which means that a blade's direction between two moments is a mix of
        // components and need not have length 1.
        double Of(Func<Moment, double> value) => Keys(t, [.. all.Select(m => (m.At, value(m)))]);
        Vector3 Place(Func<Moment, Vector3> v) => new((float)Of(m => v(m).X), (float)Of(m => v(m).Y), (float)Of(m => v(m).Z));
        Moment now = new(t, Place(static m => m.Hand), Place(static m => m.Blade), Of(static m => m.Twist), Of(static m => m.Lean),
            Of(static m => m.Lunge), Of(static m => m.Hop));
        // The free hand swings against the weapon: a twist of 48 brings it out to 0.192, and -46
        // takes it back to 0.051.
        p.Reach(-side, 0.17, 0.47, 0.12 + now.Twist * 0.0015);
        Swing(p, now.Lunge * 90, now.Twist * side * 0.3);
        Take(p, side, now);
    });

    /// <summary>The bow is in the left hand; the right one draws the string to the cheek and lets go.</summary>
    private static MotionSketch Archery(string name, double lift) => new(name, 1, (p, t) =>
    {
        // Two tracks: up raises the bow and lowers it again, draw pulls the string. The string is
        // full from 0.45 to 0.52 and then jumps to 1.4, which throws the right hand back past the
        // cheek as the arrow leaves.
        double up = Keys(t, (0, 0), (0.2, 1), (0.75, 1), (1, 0)), draw = Keys(t, (0.15, 0), (0.45, 1), (0.52, 1), (0.58, 1.4), (1, 0.3));
        // With the bow fully up, the right hand's X goes from -0.06 undrawn to 0.09 at full draw
        // and 0.15 after the release. While up is 0 the hand stays on guard whatever draw says, so
        // the remaining 0.3 of draw at the end does not show.
        Vector3 hand = Vector3.Lerp(OnGuard.Hand, new(-0.06f + 0.15f * (float)draw, 0.59f, 0.16f - 0.02f * (float)draw), (float)up);
        p.Reach(-1, Vector3.Lerp(new(0.15f, 0.47f, 0.13f), new(0.3f, 0.59f, 0.18f), (float)up));
        // A lift of 24 leans the body back by 24 degrees and gives the arrow's direction a Y of
        // 0.48 beside a Z of 1; the bow below is tipped by the same 0.48. A lift of 0 leaves both
        // level.
        Take(p, 1, new(t, hand, Vector3.Lerp(OnGuard.Blade, new(-0.2f, (float)lift / 50, 1), (float)up), Twist: 12 + 46 * up, Lean: -lift * up));
        p.Aim(-1, Vector3.Lerp(Hands.Upright, new(0.1f, 1, (float)-lift / 50), (float)up));
    });

    /// <summary>Once around to the left, between two times.</summary>
    private static MotionSketch Spinning(MotionSketch motion, double from, double to) => motion with
    {
        Act = (p, t) =>
        {
            // The wrapped motion poses the body first and the turn goes to the root, which Take
            // does not touch. The blow therefore keeps its own twist while the whole figure goes
            // round. A full 360 degrees brings the figure back to where it faced.
            motion.Act(p, t);
            p.Turn("root", 0, Keys(t, (from, 0), (to, -360)));
        },
    };

    /// <summary>Knees bent and feet apart; the head keeps looking at the foe.</summary>
    private static void Take(Pose p, int side, Moment m)
    {
        // From here on twist is in the body's terms and no longer in the weapon arm's. A lunge of
        // 0.16 metres gives a stride of 17.6 degrees.
        double twist = m.Twist * side, stride = m.Lunge * 110;
        // Hips sink by 5 centimetres in any stance and by more in a forward lunge: 0.16 makes it
        // 0.074. A negative lunge, as in drawing back, does not lower them further.
        p.Move("hip", 0, m.Hop - 0.05 - Math.Max(0, m.Lunge) * 0.15, m.Lunge).Turn("hip", 5, twist * 0.4);
        // The twist is shared out as 0.4, 0.3 and 0.3, which adds up to the whole, and the head
        // takes back 0.8 of it. Of a twist of 45 degrees the head thus keeps 9. Change one share
        // and the others must follow.
        p.Turn("spine", m.Lean * 0.5, twist * 0.3).Turn("chest", m.Lean * 0.5, twist * 0.3).Turn("head", -5 - m.Lean * 0.6, -twist * 0.8);
        // The right leg trails and the left one leads, whichever arm strikes. For a lunge of 0.16
        // the thighs stand at -13.6 and 41.28 degrees, and the front knee bends by 53.6.
        Leg(p, "_R", 4 - stride, 32 + m.Hop * 60, 0);
        Leg(p, "_L", 36 + stride * 0.3 + m.Hop * 50, 36 + Math.Max(0, stride) + m.Hop * 60, 0);
        p.Reach(side, m.Hand).Aim(side, m.Blade);
    }

    /// <param name="At">From 0 to 1.</param>
    /// <param name="Hand">See <see cref="Hands"/>.</param>
    /// <param name="Blade">Where the weapon points.</param>
    /// <param name="Twist">Degrees by which the weapon's shoulder is drawn back.</param>
    /// <param name="Lean">Degrees forward.</param>
    /// <param name="Lunge">Metres forward.</param>
    /// <param name="Hop">Metres up.</param>
    private sealed record Moment(double At, Vector3 Hand, Vector3 Blade, double Twist = 0, double Lean = 0, double Lunge = 0, double Hop = 0);
}
