/*
 * Builds the winged drake and adds wings and a jaw to the shared four-legged motions. Make joins
 * the body and tail with Head and Side, which return shapes already hung on their bones, and then
 * sends each sketch of FourLegs through WithWings. That wrapper first runs the shared act and then
 * poses the bones that FourLegs knows nothing of. It tells the motions apart by name, so the names
 * there and here must agree.
 */
using ContentBuilder.Models.Files;
using ContentBuilder.Models.Motions;
using static ContentBuilder.Models.Motions.Timing;

namespace ContentBuilder.Models.Creatures;

/// <summary>The lord of the dark places: a winged drake, more than twice as tall as a person, that has swallowed the lights.</summary>
public static class GloomDrake
{
    private const string Scale = "5B4F9E", ScaleDark = "41397A", Belly = "D9B8D8", Wing = "B8508A", Horn = "F3E3C8", Ember = "FFB454";

    /// <summary>
    /// The jaw is a child of the head and the wings are children of the body, so they go along with
    /// whatever the shared motions do to those two.
    /// </summary>
    private static readonly Rig s_rig = new("m:", 3.6,
        ("bone", "", Vector3.Zero), ("body", "bone", new(0, 0.55f, 0)), ("head", "body", new(0, 0.72f, -0.34f)), ("tail", "body", new(0, 0.52f, 0.46f)),
        ("jaw", "head", new(0, 0.72f, -0.76f)), ("wing_R", "body", new(-0.2f, 0.8f, -0.08f)), ("wing_L", "body", new(0.2f, 0.8f, -0.08f)),
        ("leg_FR", "bone", new(-0.27f, 0.45f, -0.26f)), ("leg_FL", "bone", new(0.27f, 0.45f, -0.26f)),
        ("leg_BR", "bone", new(-0.29f, 0.45f, 0.3f)), ("leg_BL", "bone", new(0.29f, 0.45f, 0.3f)));

    public static Creature Make()
    {
        Shape body = Solids.Blob(0.35, 0.33, 0.54, Scale, fine: 2, rough: 0.04).Moved(0, 0.56, 0.02)
            + Solids.Blob(0.25, 0.27, 0.24, Belly).Moved(0, 0.53, -0.31)
            + Solids.Blob(0.075, 0.11, 0.05, Ember, fine: 0).As(Finish.Glow).Moved(0, 0.58, -0.54)
            + Shape.Of(Enumerable.Range(0, 4).Select(static i => Crystal(new(0, 0.85f - i * i * 0.012f, -0.1f + i * 0.17f), 0.24f - i * 0.025f)));
        // The hose narrows from 0.2 at the body to 0.02 at the tip, through four points that sag
        // to 0.38 and rise again.
        Shape tail = Solids.Hose([(new(0, 0.54f, 0.42f), 0.2), (new(0, 0.4f, 0.8f), 0.13), (new(0, 0.38f, 1.1f), 0.07), (new(0, 0.5f, 1.32f), 0.02)], 7, Scale)
            + Crystal(new(0, 0.5f, 0.82f), 0.15f) + Crystal(new(0, 0.46f, 1.28f), 0.22f);
        Shape shape = body.Hang(s_rig, "body") + tail.Hang(s_rig, "tail") + Head() + Side(-1, "R") + Side(1, "L");
        return new("gloom_drake", 1006, 2, 4.2, s_rig, s_rig.Stand(shape), [.. new FourLegs(1.5, 1.5, Sinks: true).Motions().Select(WithWings)]) { Span = 4.5 };
    }

    /// <summary>Held low: whoever fights it looks it in the eye, and the target's plate lies above.</summary>
    private static Shape Head()
    {
        // The head is shaped high and then brought down by this step. Its middle goes from (1.13,
        // -0.54) to (0.83, -0.70) in y and z, where it meets the end of the neck at (0.78, -0.66).
        Vector3 low = new(0, -0.3f, -0.16f);
        Shape head = Solids.Blob(0.22, 0.19, 0.22, Scale).Moved(0, 1.13, -0.54)
            + Solids.Stick(new(0, 1.11f, -0.62f), new(0, 1.08f, -0.93f), 0.14, 0.085, 6, Scale)
            + Solids.Tuft(new(0, 1.13f, -0.86f), new(0, 1.27f, -0.9f), 0.035, Horn, 1);
        foreach (int x in (int[])[-1, 1])
        {
            head += Solids.Tuft(new(x * 0.12f, 1.24f, -0.5f), new(x * 0.27f, 1.55f, -0.3f), 0.065, Horn, 1, 5)
                + Solids.Tuft(new(x * 0.18f, 1.1f, -0.48f), new(x * 0.38f, 1.14f, -0.32f), 0.07, Wing)
                + Solids.Tuft(new(x * 0.065f, 1.04f, -0.86f), new(x * 0.07f, 0.94f, -0.87f), 0.02, Paint.White, 1)
                + Limbs.GlowingEye(x, new(0.125f, 1.2f, -0.695f), 0.05, Ember);
        }
        // The neck is shaped in its final place, so it must not be moved by "low".
        Shape neck = Solids.Stick(new(0, 0.66f, -0.28f), new(0, 0.78f, -0.66f), 0.21, 0.14, 8, Scale);
        // The jaw is apart from the head because it has its own bone, yet it needs the same step
        // down: its back end comes to (0.70, -0.72), close to the joint at (0.72, -0.76).
        return (neck + head.Moved(low)).Hang(s_rig, "head")
            + Solids.Stick(new(0, 1, -0.56f), new(0, 0.98f, -0.88f), 0.1, 0.05, 5, Belly).Moved(low).Hang(s_rig, "jaw");
    }

    private static Shape Side(int x, string side)
    {
        // The wing and the legs start from the rig's own joints, so they follow when a joint in
        // the table is changed.
        Vector3 root = s_rig.At("wing_" + side), wrist = new(x * 0.6f, 1.36f, 0.02f);
        // The root closes the list: paired with the next, five points give four triangles around
        // the wrist, the last one running back to the shoulder. Only the first three get a finger
        // bone.
        Vector3[] tips = [new(x * 1.22f, 1.22f, 0.2f), new(x * 1.02f, 0.88f, 0.32f), new(x * 0.64f, 0.72f, 0.38f), new(x * 0.22f, 0.76f, 0.26f), root];
        Shape wing = Solids.Stick(root, wrist, 0.06, 0.04, 5, ScaleDark) + Solids.Tuft(wrist, wrist + new Vector3(0, 0.16f, -0.06f), 0.03, Horn, 1)
            + Shape.Of(tips[..3].Select(tip => Solids.Stick(wrist, tip, 0.03, 0.008, 4, ScaleDark)))
            + Solids.Of(tips.Zip(tips.Skip(1), (a, b) => (Vector3[])[wrist, a, b]), Wing).TwoSided();
        Shape shape = wing.Hang(s_rig, "wing_" + side);
        foreach (string leg in (string[])["leg_F" + side, "leg_B" + side])
        {
            // The foot stands straight under the joint on the ground, at Y 0, whatever height the
            // joint has.
            Vector3 top = s_rig.At(leg), foot = top with { Y = 0 };
            shape += (Solids.Stick(top + new Vector3(0, 0.1f, 0), foot, [(0.1, 0), (0.15, 0.25), (0.09, 0.7), (0.12, 1)], 7, ScaleDark)
                + Shape.Of(((float[])[-1, 0, 1]).Select(toe =>
                    Solids.Tuft(foot + new Vector3(toe * 0.06f, 0.05f, -0.06f), foot + new Vector3(toe * 0.09f, 0.01f, -0.22f), 0.032, Horn,
                        1)))).Hang(s_rig, leg);
        }
        return shape;
    }

    /// <summary>
    /// Lean and width grow with the height: a crystal of 0.24 leans back by 0.084 and is 0.067
    /// thick.
    /// </summary>
    private static Shape Crystal(Vector3 at, float height) =>
        Solids.Tuft(at, at + new Vector3(0, height, height * 0.35f), height * 0.28, Ember, 0.7).As(Finish.Glow);

    /// <summary>The wings beat with every motion and droop when it is down; the jaw opens for a bite and for a spell.</summary>
    private static MotionSketch WithWings(MotionSketch motion) => motion with
    {
        Act = (p, t) =>
        {
            motion.Act(p, t);
            // Says how far the drake is down, from 0 to 1. A name that matches no arm counts as
            // standing.
            double down = motion.Name switch { "lie" => 1, "fall" => Keys(t, (0, 0), (0.7, 1)), "get_up" => Keys(t, (0, 1), (0.7, 0)), _ => 0 };
            // A blend, so that the beat fades as the drake goes down: at 0.5 half the beat is left
            // plus 24, and at 1 the wings rest at 48 whatever the wave does.
            double beat = (motion.Name is "cast" or "slash" ? Wave(t, 2) * 26 : Wave(t) * 9) * (1 - down) + 48 * down;
            // The jaw is widest at 0.4, between the draw back at 0.35 and the thrust at 0.52 in
            // the shared slash, and shut again at 0.55. A spell holds it at 0.8 of the full 32.
            double bite = motion.Name switch { "slash" => Keys(t, (0, 0), (0.4, 1), (0.55, 0)), "cast" => 0.8, _ => 0 };
            p.Turn("wing_R", 0, 0, beat).Turn("wing_L", 0, 0, -beat).Turn("jaw", 32 * bite).Turn("head", 30 * down);
        },
    };
}
