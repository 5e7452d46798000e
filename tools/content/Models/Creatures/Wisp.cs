/*
 * Builds one creature out of simple solids and gives it nine clips. Make shapes the cloak, hem,
 * head and arms, hangs each on a joint of the shared rig, and passes the sum with the clips to the
 * Creature. The clips are functions of t, which runs from 0 to 1 over the clip whatever its
 * seconds. They pose the joints through three helpers: Float for hovering, Swoop for blows and
 * Sink for the collapse.
 */
using ContentBuilder.Models.Files;
using ContentBuilder.Models.Motions;
using static ContentBuilder.Models.Motions.Timing;

namespace ContentBuilder.Models.Creatures;

/// <summary>A hooded spirit that floats, and carries a stolen light.</summary>
public static class Wisp
{
    private const string Cloak = "8F6FD0", Hem = "C9A4FF", Light = "9FF5D8";

    /// <summary>
    /// The places fit the heights at which the shapes below are modelled: the hem's joint lies at
    /// 0.42, where its tufts begin. Move a joint and its shape together, or the part turns about
    /// the wrong point.
    /// </summary>
    private static readonly Rig s_rig = new("m:", 1.6,
        ("bone", "", Vector3.Zero), ("body", "bone", new(0, 0.6f, 0)), ("head", "body", new(0, 0.72f, 0)), ("hem", "body", new(0, 0.42f, 0)),
        ("arm_R", "body", new(-0.14f, 0.62f, 0)), ("arm_L", "body", new(0.14f, 0.62f, 0)));

    public static Creature Make()
    {
        Shape body = Solids.Lathe([(0.24, 0.36), (0.19, 0.52), (0.12, 0.72)], 9, Cloak, even: true);
        // Even tufts end at a height of 0.14 and odd ones at 0.21, which makes the edge ragged.
        // Seven is odd, so the last and the first, which are neighbours, both hang low.
        Shape hem = Shape.Of(Enumerable.Range(0, 7).Select(static i =>
            Solids.Tuft(new(0, 0.42f, 0.15f), new(0, 0.14f + i % 2 * 0.07f, 0.23f), 0.085, Hem, 0.8).TurnedY(i * Math.Tau / 7)));
        Shape head = Solids.Blob(0.24, 0.23, 0.23, Cloak).Moved(0, 0.87, 0) + Solids.Tuft(new(0, 0.98f, 0.04f), new(0, 1.24f, 0.26f), 0.13, Cloak, 1, 6)
            + Solids.Blob(0.175, 0.155, 0.12, Paint.EyeDark).Moved(0, 0.85, -0.135);
        Shape arms = Shape.Empty;
        foreach ((int x, string side) in ((int, string)[])[(-1, "_R"), (1, "_L")])
        {
            head += Limbs.GlowingEye(x, new(0.068f, 0.86f, -0.243f), 0.04, Light);
            arms += Solids.Stick(new(x * 0.12f, 0.64f, 0), new(x * 0.3f, 0.54f, -0.16f), 0.045, 0.085, 6, Hem).Hang(s_rig, "arm" + side);
        }
        // Hung on the right arm's joint, so the light follows every turn of that arm.
        arms += Solids.Blob(0.075, 0.11, 0.075, Light, fine: 0).As(Finish.Glow).Moved(-0.35, 0.63, -0.25).Hang(s_rig, "arm_R");
        Shape shape = body.Hang(s_rig, "body") + hem.Hang(s_rig, "hem") + head.Hang(s_rig, "head") + arms;
        // The ends of clips must meet: "fall" ends with Sink at 1, "lie" holds 1, and "get_up"
        // goes from 1 back to 0.
        return new("wisp", 1005, 0.55, 2, s_rig, s_rig.Stand(shape), [
            new("stand", 2.4, static (p, t) => Float(p, t, lean: 0), Loops: true),
            new("walk", 1.6, static (p, t) => Float(p, t, lean: 12), Loops: true),
            new("run", 0.8, static (p, t) => Float(p, t, lean: 28), Loops: true),
            new("slash", 0.9, static (p, t) => Swoop(p, Keys(t, (0, 0), (0.35, -1), (0.52, 1), (0.68, 0.9), (1, 0)))),
            new("cast", 1.6, static (p, t) => Float(p.Turn("arm_R", -70 + Wave(t, 2) * 14).Turn("arm_L", -70 - Wave(t, 2) * 14), t, lean: -10), Loops: true),
            new("hit", 0.6, static (p, t) => Swoop(p, Keys(t, (0, 0), (0.2, -0.9), (1, 0)))),
            new("fall", 1.2, static (p, t) => Sink(p, Keys(t, (0, 0), (0.2, -0.15), (0.8, 1)))),
            new("lie", 2, static (p, _) => Sink(p, 1), Loops: true),
            new("get_up", 1, static (p, t) => Sink(p, Keys(t, (0, 1), (1, 0))))]);
    }

    private static void Float(Pose p, double t, double lean) => p.Move("body", 0, Wave(t) * 0.07).Turn("body", lean, 0, Wave(t, 1, 0.25) * 4)
        .Turn("head", -lean * 0.6, Wave(t) * 8).Turn("hem", lean * 0.7 + Wave(t, 2) * 6, Wave(t) * 14)
        .Turn("arm_R", Wave(t, 1, 0.2) * 9).Turn("arm_L", Wave(t, 1, 0.4) * 9);

    /// <summary>
    /// The sign of the blow reverses the body's move and turn, but the arm's first turn takes the
    /// absolute value and is -40 at both -1 and 1. A blow of 0 is the rest pose.
    /// </summary>
    private static void Swoop(Pose p, double blow) =>
        p.Move("body", 0, -blow * 0.08, blow * 0.4).Turn("body", blow * 24, -blow * 24).Turn("hem", blow * 20).Turn("arm_R", -40 * Math.Abs(blow), -blow * 40);

    /// <summary>Nothing is left but the empty cloak.</summary>
    private static void Sink(Pose p, double down) => p.Move("body", 0, -0.64 * down).Swell("body", 0.2 * down, -0.55 * down).Turn("head", 36 * down);
}
