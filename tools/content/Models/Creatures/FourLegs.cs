/*
 * Turns three traits of a beast into nine named motions. Motions pairs each name with a length and
 * an act that poses the bones for a time t, with keys that run from 0 to 1. Weight stretches only
 * stand, walk and run, while Height and Sinks matter only to Lie, which fall, lie and get_up
 * share.
 */
using ContentBuilder.Models.Motions;
using static ContentBuilder.Models.Motions.Timing;

namespace ContentBuilder.Models.Creatures;

/// <summary>The motions of beasts that stand on four legs: "body", "head", "tail" and "leg_FR" to "leg_BL".</summary>
/// <param name="Weight">1 for quick ones; more is slower and calmer.</param>
/// <param name="Height">How high the body hangs, in metres.</param>
/// <param name="Sinks">Broad ones go down on their belly; the others fall on their side.</param>
public sealed record FourLegs(double Weight, double Height, bool Sinks = false)
{
    /// <summary>
    /// The phase is a leg's place in the walk cycle: FR and BL step almost together, FL and BR half
    /// a cycle later. Lie also parts the legs by it, at 0.3, and other acts read the letters at 4
    /// and 5 of the name, so a change to either column reaches beyond the walk.
    /// </summary>
    private static readonly (string Leg, double Phase)[] s_legs = [("leg_FR", 0), ("leg_BL", 0.08), ("leg_FL", 0.5), ("leg_BR", 0.58)];

    /// <summary>
    /// The ends have to meet: fall closes on 1, lie holds 1, and get_up leads from 1 back to 0. The
    /// 1.05 and 0.97 in fall are a drop too far and a small bounce.
    /// </summary>
    public MotionSketch[] Motions() => [
        new("stand", 2.4 * Weight, Stand, Loops: true),
        new("walk", 0.93 * Weight, (p, t) => Stride(p, t, 24, 0.02), Loops: true, 0.03, 0.53),
        new("run", 0.53 * Weight, Gallop, Loops: true, 0.05, 0.5),
        new("slash", 0.9, (p, t) => Ram(p, t, Keys(t, (0, 0), (0.35, -1), (0.52, 1), (0.68, 0.9), (1, 0)))),
        new("cast", 1.6, Stamp, Loops: true),
        new("hit", 0.6, (p, t) => Ram(p, t, Keys(t, (0, 0), (0.2, -0.7), (1, 0)))),
        new("fall", 1.2, (p, t) => Lie(p, Keys(t, (0, 0), (0.6, 1.05), (0.8, 0.97), (1, 1)))),
        new("lie", 2.4, (p, t) => Lie(p.Swell("body", Wave(t) * 0.006, 0), 1), Loops: true),
        new("get_up", 1.4, (p, t) => Lie(p, Keys(t, (0, 1), (0.7, 0.02), (1, 0))))];

    private static void Stand(Pose p, double t)
    {
        double breath = Wave(t, 2);
        p.Swell("body", breath * 0.012, breath * 0.008).Turn("head", 3 + breath * 2, Wave(t) * 9, Wave(t, 1, 0.3) * 3).Turn("tail", 0, Wave(t, 3) * 16);
    }

    private static void Stride(Pose p, double t, double step, double bob)
    {
        foreach ((string leg, double phase) in s_legs)
        {
            double at = t + phase;
            // Max drops the positive part of the wave, so a foot lifts for one part of the cycle
            // and never goes below its rest. At step 24 a wave of -1 lifts it by 0.096.
            p.Turn(leg, -step * Math.Cos(at * Math.Tau)).Move(leg, 0, Math.Max(0, -Wave(at)) * step * 0.004);
        }
        p.Move("body", 0, Wave(t, 2, 0.1) * bob).Turn("body", Wave(t, 2) * 1.5, Wave(t) * 3, Wave(t, 1, 0.25) * 2.5);
        p.Turn("head", Wave(t, 2, 0.3) * 4, -Wave(t) * 3).Turn("tail", 0, Wave(t, 2) * 18);
    }

    private static void Gallop(Pose p, double t)
    {
        foreach ((string leg, double _) in s_legs)
        {
            // The gallop has its own offsets: FR 0, FL 0.08, BR 0.42, BL 0.5, so the front pair
            // and the hind pair each go almost as one.
            double at = t + (leg[4] == 'F' ? 0 : 0.42) + (leg[5] == 'R' ? 0 : 0.08);
            p.Turn(leg, -46 * Math.Cos(at * Math.Tau)).Move(leg, 0, Math.Max(0, -Wave(at)) * 0.12);
        }
        p.Move("body", 0, 0.06 + Wave(t, 1, 0.15) * 0.07).Turn("body", Wave(t, 1, 0.35) * 8).Turn("head", -Wave(t, 1, 0.2) * 12)
            .Turn("tail", -30, Wave(t, 2) * 10);
    }

    /// <param name="blow">-1 draws back, 1 is the thrust.</param>
    private static void Ram(Pose p, double t, double blow)
    {
        p.Move("body", 0, -0.03 * Math.Abs(blow), 0.34 * blow).Turn("body", blow * 7).Turn("head", blow < 0 ? -blow * 30 : -blow * 34)
            .Turn("tail", -Math.Abs(blow) * 30, Wave(t, 4) * 8);
        // The legs hang from "bone", not from "body", so the body's move leaves them behind; they
        // follow here by 0.2 against its 0.34.
        foreach ((string leg, double _) in s_legs)
        {
            p.Move(leg, 0, 0, 0.2 * blow).Turn(leg, blow * (leg[4] == 'F' ? -22 : 20));
        }
    }

    private static void Stamp(Pose p, double t)
    {
        double foot = Math.Max(0, Wave(t, 3));
        Stand(p, t);
        p.Turn("leg_FR", -42 * foot).Move("leg_FR", 0, 0.08 * foot).Turn("head", 16 + foot * 8).Turn("body", 4);
    }

    /// <summary>From standing at 0 to lying at 1.</summary>
    private void Lie(Pose p, double down)
    {
        if (Sinks)
        {
            // Only the body sinks, by 0.93 for a Height of 1.5, while the legs stay at their
            // joints and splay to both sides.
            p.Move("body", 0, -Height * 0.62 * down).Turn("body", 4 * down).Turn("head", 34 * down, 12 * down);
            foreach ((string leg, double _) in s_legs)
            {
                p.Turn(leg, 0, 0, (leg[5] == 'R' ? -62 : 62) * down);
            }
            return;
        }
        // Here the root bone tips over, and it takes body and legs along.
        p.Turn("bone", 0, 0, 82 * down).Move("bone", -Height * 0.8 * down, Height * 0.42 * down).Turn("head", 10 * down);
        foreach ((string leg, double phase) in s_legs)
        {
            p.Turn(leg, (phase < 0.3 ? -22 : 14) * down);
        }
    }
}
