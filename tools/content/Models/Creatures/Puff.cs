/*
 * Builds the round bird and its own set of motions, since it has two feet and a sprout instead of
 * four legs. Make shapes the parts, hangs them on the rig and lists the sketches, whose acts pose
 * the bones by name. The acts end in Wings, which raises the two wings as a mirrored pair, and
 * slash and hit share Peck while fall, lie and get_up share Roll.
 */
using ContentBuilder.Models.Files;
using ContentBuilder.Models.Motions;
using static ContentBuilder.Models.Motions.Timing;

namespace ContentBuilder.Models.Creatures;

/// <summary>A round bird with a sprout on its head. It hops.</summary>
public static class Puff
{
    /// <summary>
    /// The feet hang from "bone" and the rest from "body". A hop moves "bone" and lifts the whole
    /// bird; a peck or a roll moves "body" and leaves the feet to be turned on their own.
    /// </summary>
    private static readonly Rig s_rig = new("m:", 1.5, ("bone", "", Vector3.Zero), ("body", "bone", new(0, 0.06f, 0)), ("sprout", "body", new(0, 0.64f, 0)),
        ("wing_R", "body", new(-0.30f, 0.36f, 0)), ("wing_L", "body", new(0.30f, 0.36f, 0)), ("foot_R", "bone", new(-0.1f, 0.05f, 0)),
            ("foot_L", "bone", new(0.1f, 0.05f, 0)));

    public static Creature Make()
    {
        Shape body = Solids.Blob(0.34, 0.33, 0.33, "FFD9A0", fine: 2, rough: 0.06, seed: 2).Moved(0, 0.34, 0)
            + Solids.Blob(0.22, 0.2, 0.1, "FFF6E6").Moved(0, 0.28, -0.26)
            + Solids.Tuft(new(0, 0.36f, -0.33f), new(0, 0.33f, -0.44f), 0.045, Paint.RoofCoral, 0.7, 5)
            + Limbs.Eye(0.11, 0.42, -0.322, 0.04) + Limbs.Eye(-0.11, 0.42, -0.322, 0.04);
        Shape sprout = Solids.Tuft(new(0, 0.64f, 0), new(-0.16f, 0.86f, 0.04f), 0.075, "58BA86", 0.35, 5)
            + Solids.Tuft(new(0, 0.64f, 0), new(0.17f, 0.82f, 0.02f), 0.07, Paint.LeafTop, 0.35, 5);
        Shape shape = body.Hang(s_rig, "body") + sprout.Hang(s_rig, "sprout");
        foreach ((int x, string side) in ((int, string)[])[(-1, "_R"), (1, "_L")])
        {
            shape += Solids.Tuft(new(x * 0.30f, 0.36f, 0), new(x * 0.50f, 0.30f, 0.08f), 0.10, "F9BC8A", 0.5, 5).Hang(s_rig, "wing" + side)
                + Solids.Stick(new(x * 0.1f, 0.06f, 0), new(x * 0.1f, 0, -0.02f), 0.04, 0.055, 5, Paint.RoofCoral).Hang(s_rig, "foot" + side);
        }
        // Fall ends at 1, where lie holds and get_up begins, so the three join without a jump. The
        // 1.08 rolls a little too far, and the -0.08 swings past upright before it settles.
        return new("puff", 1000, 0.5, 1.3, s_rig, s_rig.Stand(shape), [
            new("stand", 2.4, (p, t) => Breathe(p, t, 1), Loops: true),
            new("walk", 0.6, (p, t) => Hop(p, t, 0.16, 8), Loops: true, 0.95),
            new("run", 0.4, (p, t) => Hop(p, t, 0.26, 14), Loops: true, 0.95),
            new("slash", 0.8, (p, t) => Peck(p, Keys(t, (0, 0), (0.3, -0.6), (0.5, 1), (0.7, 0.8), (1, 0)))),
            new("cast", 1.6, (p, t) => Flutter(p, t), Loops: true),
            new("hit", 0.6, (p, t) => Peck(p.Turn("body", 0, Wave(t, 3) * 10), Keys(t, (0, 0), (0.2, -1), (1, 0)))),
            new("fall", 1, (p, t) => Roll(p, Keys(t, (0, 0), (0.6, 1.08), (1, 1)))),
            new("lie", 2, (p, t) => Roll(p.Turn("sprout", Wave(t) * 3), 1), Loops: true),
            new("get_up", 1, (p, t) => Roll(p, Keys(t, (0, 1), (0.6, -0.08), (1, 0))))]);
    }

    private static void Breathe(Pose p, double t, double calm)
    {
        double breath = Wave(t, 2);
        p.Swell("body", -breath * 0.014, breath * 0.022).Turn("body", 0, Wave(t) * 6, Wave(t, 1, 0.25) * 3).Turn("sprout", breath * 4, 0, Wave(t, 1, 0.4) * 9);
        Wings(p, 4 + breath * 4 * calm);
    }

    private static void Hop(Pose p, double t, double height, double lean)
    {
        // One hop fills one cycle. Air is 0 at both ends and 1 in the middle; land is 1 at both
        // ends and 0 from 0.2 to 0.85, so the last pose meets the first when the motion loops.
        double air = Math.Sin(t * Math.PI), land = Keys(t, (0, 1), (0.2, 0), (0.85, 0), (1, 1));
        // The two parts of the swell have opposite signs, so the body is squashed on landing (0.10
        // and -0.13) and stretched in the air (-0.03 and 0.05).
        p.Move("bone", 0, height * air).Swell("body", land * 0.10 - air * 0.03, -land * 0.13 + air * 0.05).Turn("body", lean + air * 6, 0, Wave(t) * 4);
        p.Turn("sprout", -air * 26 + land * 16).Turn("foot_R", air * 40).Turn("foot_L", air * 40);
        Wings(p, 12 + air * 46);
    }

    /// <summary>
    /// A blow below 0 leans back and above 0 strikes. Max lets only the strike lift the body, while
    /// Abs raises the wings for both: 34 at -0.6 and 50 at 1.
    /// </summary>
    private static void Peck(Pose p, double blow) =>
        Wings(p.Turn("body", blow * 34).Move("body", 0, Math.Max(0, blow) * 0.03, blow * 0.24).Turn("sprout", -blow * 28), 10 + Math.Abs(blow) * 40);

    private static void Flutter(Pose p, double t)
    {
        p.Move("bone", 0, 0.14 + Wave(t, 2) * 0.05).Turn("sprout", Wave(t, 4) * 8);
        Wings(p, 46 + Wave(t, 8) * 36);
    }

    /// <summary>
    /// The body's joint is at 0.06, close to the ground, so the turn alone would swing the round
    /// body down into it; the move up by 0.42 makes room.
    /// </summary>
    private static void Roll(Pose p, double down) =>
        Wings(p.Turn("body", -105 * down).Move("body", 0, 0.42 * down, 0).Turn("foot_R", -40 * down).Turn("foot_L", -60 * down), 44 * down);

    private static void Wings(Pose p, double raise) => p.Turn("wing_R", 0, 0, -raise).Turn("wing_L", 0, 0, raise);
}
