/*
 * Models the mushroom as simple solids hung on a small rig, and gives it its motions. Make joins
 * the parts and lists the motions; each motion is a function that sets a Pose for a time t from 0
 * to 1. Several share one function with other numbers, and all but the bare pose helper end in
 * Arms, which mirrors the two sides.
 */
using ContentBuilder.Models.Files;
using ContentBuilder.Models.Motions;
using static ContentBuilder.Models.Motions.Timing;

namespace ContentBuilder.Models.Creatures;

/// <summary>A mushroom that walks on two short legs and wears its cap deep.</summary>
public static class Cap
{
    private const string Stem = "FFEBD0", Top = "E9708A";

    /// <summary>
    /// Each bone has a name, its parent and a place, with parents before children. The places match
    /// the shapes in Make, for example 0.34 high for the arms, where their tufts begin; move both
    /// together.
    /// </summary>
    private static readonly Rig s_rig = new("m:", 1.4, ("bone", "", Vector3.Zero), ("body", "bone", new(0, 0.14f, 0)), ("cap", "body", new(0, 0.46f, 0)),
        ("arm_R", "body", new(-0.17f, 0.34f, 0)), ("arm_L", "body", new(0.17f, 0.34f, 0)), ("leg_R", "bone", new(-0.09f, 0.16f, 0)),
            ("leg_L", "bone", new(0.09f, 0.16f, 0)));

    public static Creature Make()
    {
        Shape body = Solids.Lathe([(0.10, 0.09), (0.19, 0.16), (0.20, 0.30), (0.15, 0.46), (0.13, 0.56)], 9, Stem, even: true).As(Finish.Plain)
            + Limbs.Eye(0.065, 0.33, -0.199, 0.036) + Limbs.Eye(-0.065, 0.33, -0.199, 0.036)
            + Solids.Disc(0.115, 0.27, -0.178, 0.024, 0.014, "FFB09C", 6) + Solids.Disc(-0.115, 0.27, -0.178, 0.024, 0.014, "FFB09C", 6);
        // The rim hangs down to 0.42, below the top of the stem at 0.56, so no gap shows when the
        // cap tilts a little. Faces that look down get the pale colour of the underside.
        Shape cap = Solids.Lathe([(0.12, 0.50), (0.42, 0.42), (0.46, 0.50), (0.38, 0.66), (0.20, 0.78), (0, 0.82)], 10, Top, even: true,
            cap: false, rough: 0.03)
            .Each(static f => f.Normal.Y < -0.3f ? f with { Colour = Paint.Hex("F7CFC0") } : f);
        // Spots by angle, distance from the middle, height and size. The face looks to -Z, so
        // angles near 3.14 lie in front: 2.7 at 0.35 gives x 0.15 and z -0.32. The heights are set
        // by hand to fit the cap's profile and must follow it.
        foreach ((double angle, double radius, double y, double size) in ((double, double, double, double)[])[(2.7, 0.35, 0.63, 0.075),
            (4.0, 0.24, 0.735, 0.06), (0.9, 0.34, 0.645, 0.07), (5.2, 0.38, 0.60, 0.05), (1.9, 0.19, 0.765, 0.05)])
        {
            cap += Solids.Blob(size, size * 0.55, size, "FFF6E6", fine: 0).Moved(Math.Sin(angle) * radius, y, Math.Cos(angle) * radius);
        }
        Shape shape = body.Hang(s_rig, "body") + cap.Hang(s_rig, "cap");
        foreach ((int x, string side) in ((int, string)[])[(-1, "_R"), (1, "_L")])
        {
            shape += Solids.Tuft(new(x * 0.16f, 0.34f, 0), new(x * 0.31f, 0.22f, -0.04f), 0.055, Stem, 0.9, 5).Hang(s_rig, "arm" + side)
                + Solids.Stick(new(x * 0.09f, 0.17f, 0), new(x * 0.09f, 0, -0.01f), [(0.05, 0), (0.055, 0.6), (0.07, 1)], 6, Paint.Beam)
                .Hang(s_rig, "leg" + side);
        }
        // The names are those that CreatureMaker's actions ask for. The fall ends with down at 1,
        // where lying stays and getting up begins, so the three join without a jump.
        return new("cap", 1002, 0.55, 1.3, s_rig, s_rig.Stand(shape), [
            new("stand", 2.4, Stand, Loops: true),
            new("walk", 0.8, (p, t) => Waddle(p, t, 26, 9), Loops: true, 0.03, 0.53),
            new("run", 0.47, (p, t) => Waddle(p, t, 44, 15), Loops: true, 0.03, 0.53),
            new("slash", 0.8, (p, t) => Butt(p, Keys(t, (0, 0), (0.32, -1), (0.5, 1), (0.68, 0.9), (1, 0)))),
            new("cast", 1.6, Shake, Loops: true),
            new("hit", 0.6, (p, t) => Butt(p, Keys(t, (0, 0), (0.2, -0.9), (1, 0)))),
            new("fall", 1, (p, t) => Lie(p, Keys(t, (0, 0), (0.6, 1.06), (1, 1)))),
            new("lie", 2, (p, t) => Lie(p.Turn("cap", Wave(t) * 2), 1), Loops: true),
            new("get_up", 1, (p, t) => Lie(p, Keys(t, (0, 1), (0.7, -0.05), (1, 0))))]);
    }

    private static void Stand(Pose p, double t)
    {
        double breath = Wave(t, 2);
        p.Swell("body", -breath * 0.015, breath * 0.02).Turn("cap", breath * 2, Wave(t) * 8, Wave(t, 1, 0.3) * 4).Turn("body", 0, 0, Wave(t) * 2);
        Arms(p, breath * 6);
    }

    private static void Waddle(Pose p, double t, double step, double sway)
    {
        // The legs swing against each other: at t 0 and a step of 26 they stand at -26 and 26, at
        // t 0.5 the other way round. The cosine is back at its start when t is 1, so the loop
        // closes.
        double swing = Math.Cos(t * Math.Tau);
        p.Turn("leg_R", -step * swing).Turn("leg_L", step * swing).Move("body", 0, Math.Abs(Wave(t)) * 0.04).Turn("body", 5, 0, Wave(t) * sway);
        p.Turn("cap", Wave(t, 2) * 4, 0, -Wave(t, 1, 0.12) * sway * 0.8);
        Arms(p, 24 + Wave(t, 2) * 14);
    }

    /// <summary>
    /// The sign chooses the direction: the slash draws back to -1 and then strikes to 1, while the
    /// hit only goes to -0.9, a body turn of -36 degrees. Arms get the absolute value, so they rise
    /// either way.
    /// </summary>
    private static void Butt(Pose p, double blow) =>
        Arms(p.Turn("body", blow * 40).Move("body", 0, 0, blow * 0.18).Turn("cap", blow * 16).Turn("leg_R", -blow * 14)
            .Turn("leg_L", blow * 14), 30 * Math.Abs(blow));

    private static void Shake(Pose p, double t) =>
        Arms(p.Turn("cap", 4, 0, Wave(t, 6) * 9).Swell("cap", Wave(t, 3) * 0.04, -Wave(t, 3) * 0.05), 70 + Wave(t, 6) * 12);

    /// <summary>
    /// Turns the root bone, so the whole figure tips over; 0 is upright and 1 is lying. Values a
    /// little outside, such as 1.06 in the fall and -0.05 in getting up, make it swing past and
    /// settle. The cap is left alone, so the lying motion can turn it first.
    /// </summary>
    private static void Lie(Pose p, double down) =>
        Arms(p.Turn("bone", -86 * down).Move("bone", 0, 0.3 * down, 0.2 * down).Turn("leg_R", -20 * down).Turn("leg_L", -44 * down), 50 * down);

    private static void Arms(Pose p, double raise) => p.Turn("arm_R", 0, 0, -raise).Turn("arm_L", 0, 0, raise);
}
