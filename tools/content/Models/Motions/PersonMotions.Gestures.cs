/*
 * Builds the sketches for emotes. Most go through Gesture, which lays the given pose over a
 * breathing stand and fades it in from the resting pose and out to it again, so that an entry
 * needs to describe only the held part. Those made directly, such as the flip and the loops for
 * pride, gloom and sleep, get no such fade. The small pose functions return the pose, so that
 * entries can chain further turns and reaches.
 */
using static ContentBuilder.Models.Motions.Timing;

namespace ContentBuilder.Models.Motions;

/// <summary>Emotes. They do not loop, because the game waits for the end of one that it plays once.</summary>
public static partial class PersonMotions
{
    private static MotionSketch[] Gestures() => [
        Gesture("welcome", 2, static (p, t) => p.ReachBoth(0.32, 0.55 + Wave(t, 2) * 0.01, 0.14).Turn("chest", -8).Turn("head", -6, 0, 6)),
        Gesture("fury", 2, Fury),
        Gesture("kneel", 2.6, static (p, _) => Kneel(p).Reach(1, 0.17, 0.46, 0.18).Reach(-1, 0, 0.52, 0.12).Turn("head", 18)),
        Gesture("puzzle", 2.4, static (p, t) => p.Reach(-1, 0.05, 0.62, 0.15).Reach(1, 0.17, 0.42, 0.04).Turn("head", 4, 8, Wave(t) * 16)),
        Gesture("salute", 2, static (p, _) => p.Reach(-1, 0.15, 0.77, 0.15).Reach(1, 0.18, 0.34, 0.03).Turn("chest", -6).Turn("head", -4)),
        Gesture("boast", 2.2, Proud),
        Gesture("shy", 2.2, static (p, t) => p.Reach(-1, 0.19, 0.77 + Wave(t, 5) * 0.02, -0.03).Turn("head", 14, 12, -9).Turn("spine", 8, Wave(t) * 8)),
        Gesture("clap", 2, static (p, t) => p.ReachBoth(0.075 + Wave(t, 5) * 0.045, 0.55, 0.18).Turn("head", 3, 0, Wave(t) * 4)),
        Spinning(Gesture("spin", 1.6, static (p, t) => p.ReachBoth(0.36, 0.56, 0).Move("hip", 0, Math.Sin(t * Math.PI) * 0.08)), 0.15, 0.85),
        Gesture("look_about", 3.2, static (p, t) => p.Reach(-1, 0.2, 0.8, 0.04).Turn("chest", 5, Wave(t) * 24).Turn("head", 0, Wave(t) * 26)),
        Gesture("pray", 2.8, static (p, t) => p.ReachBoth(0.03, 0.56, 0.15).Turn("spine", 14 * Math.Sin(t * Math.PI)).Turn("head", 16)),
        Gesture("triumph", 1.8, static (p, t) => p.Reach(1, 0.26, 0.76 + Wave(t, 2) * 0.04, 0.08).Reach(-1, 0.16, 0.42, 0.02).Turn("chest", -8, 0, -6)),
        Gesture("startle", 1.4, static (p, t) =>
            p.ReachBoth(0.27, 0.68, 0.09).Turn("spine", -16).Move("hip", 0, Keys(t, (0.1, 0), (0.25, 0.2), (0.4, 0)), -0.1)),
        Gesture("cry", 2.8, static (p, t) => p.ReachBoth(0.07, 0.7, 0.17).Turn("chest", 10 + Wave(t, 7) * 3).Turn("head", 14, Wave(t, 2) * 9)),
        Gesture("laugh", 2.2, static (p, t) => p.ReachBoth(0.08, 0.43, 0.13).Turn("spine", -10 + Wave(t, 6) * 4).Turn("head", -16 + Wave(t, 6) * 4)),
        Gesture("selfie", 2.6, static (p, _) => p.Reach(1, 0.22, 0.7, 0.22).Reach(-1, 0.17, 0.7, 0.11).Turn("head", -6, 14, 12).Turn("spine", 0, 0, 6)),
        Gesture("pose_point", 2.2, static (p, _) => OneLeg(p).Reach(-1, 0.3, 0.76, 0.1).Reach(1, 0.16, 0.42, 0.02).Turn("spine", 0, 0, 9)),
        Gesture("pose_heart", 2.2, static (p, t) => p.ReachBoth(0.04, 0.54, 0.2).Turn("spine", 8, 0, Wave(t) * 8).Turn("head", -6, 0, 12)),
        Gesture("pose_star", 2.2, static (p, _) => p.ReachBoth(0.31, 0.75, 0.02).Turn("thigh_R", 0, 0, -16).Turn("thigh_L", 0, 0, 16).Turn("head", -8)),
        Gesture("pose_cheek", 2.2, static (p, _) => OneLeg(p).ReachBoth(0.12, 0.67, 0.14).Turn("spine", 10).Turn("head", -8, 0, -12)),
        Gesture("head_bang", 2.4, static (p, t) => p.Reach(-1, 0.26, 0.76, 0.1).Turn("spine", 14 + Wave(t, 5) * 12).Turn("head", 8 + Wave(t, 5, 0.1) * 22)),
        Gesture("pet", 2.6, static (p, t) => Kneel(p).Turn("spine", 16).Reach(-1, 0.08 + Wave(t, 3) * 0.05, 0.5, 0.24).Turn("head", 6, 0, 8)),
        Gesture("tantrum", 3, Tantrum),
        new("flip", 1.2, Flip, Steps: [0.78]),
        new("proud", 4, static (p, t) => Proud(Breathing(p, t), t), Loops: true),
        new("droop", 4, static (p, t) => Kneel(Breathing(p, t)).Turn("spine", 24).Turn("head", 26).ReachBoth(0.14, 0.4, 0.17), Loops: true),
        new("sleep", 4, static (p, t) => Lie(p.Swell("chest", Wave(t) * 0.03, 0).Turn("head", 0, 28), 1))];

    /// <summary>Eases from standing into what is asked, and back.</summary>
    private static MotionSketch Gesture(string name, double seconds, Action<Pose, double> act) => new(name, seconds, (p, t) =>
    {
        const double EaseSeconds = 0.35;
        act(Breathing(p, t), t);
        // The weight is that of the resting pose: 1 at both ends and 0 between. For 2 seconds it
        // reaches 0 at 0.175 and leaves it at 0.825. A gesture must last longer than 0.7 seconds,
        // or the two middle keys would change places; the shortest, startle, has 1.4. What act
        // does in the first and last 0.35 seconds shows only in part.
        p.HoldUpright().Towards(Resting(t), Keys(t, (0, 1), (EaseSeconds / seconds, 0), (1 - EaseSeconds / seconds, 0), (1, 1)));
    });

    private static Pose Breathing(Pose p, double t)
    {
        Stand(p, t, 0.3);
        return p;
    }

    /// <summary>
    /// Makes a new pose at each call, to blend towards without touching the one being built. It
    /// takes the time so that breath and weight match the stand at that moment. HoldUpright is
    /// applied here as well as to the gesture's own pose, so that both sides of the blend have
    /// their hands settled.
    /// </summary>
    private static Pose Resting(double t)
    {
        Pose rest = new();
        Rest(rest, t);
        return rest.HoldUpright();
    }

    /// <summary>
    /// Serves twice: faded in and out as boast, and laid over Breathing as the proud loop.
    /// </summary>
    private static void Proud(Pose p, double t) => p.ReachBoth(0.16, 0.42, 0.03).Turn("chest", -10).Turn("head", -8, Wave(t) * 8);

    private static void Fury(Pose p, double t)
    {
        foreach ((string side, int x) in s_sides)
        {
            // The sign x makes one foot's stamp positive while the other's is cut off at 0, so the
            // feet leave the ground in turn. At a stamp of 1 the thigh lifts by 40 degrees, the
            // knee bends by 60 and the hand on that side rises from 0.58 to 0.70.
            double stamp = Math.Max(0, Wave(t, 3) * x);
            Leg(p, side, 40 * stamp, 60 * stamp, 0);
            p.Reach(x, 0.24, 0.58 + stamp * 0.12, 0.1);
        }
        p.Turn("spine", 12).Turn("head", -4, Wave(t, 6) * 8);
    }

    private static Pose Kneel(Pose p)
    {
        // The left foot is planted in front and the right knee goes down behind. Leg sets the foot
        // to forward - knee + toes, so the 100 for the right one gives -4 - 92 + 100 = 4, with the
        // toes bent under. The hips sink by 0.23 to suit these angles, so change them together.
        Leg(p, "_L", 84, 92, 0);
        Leg(p, "_R", -4, 92, 100);
        return p.Move("hip", 0, -0.23).Turn("spine", 8).Turn("cape_3", -20);
    }

    /// <summary>
    /// Turns thigh and shin directly and not through Leg, so the lifted foot hangs as the shin
    /// carries it and is not levelled.
    /// </summary>
    private static Pose OneLeg(Pose p) => p.Turn("thigh_L", 8).Turn("shin_L", 80);

    private static void Tantrum(Pose p, double t)
    {
        Lie(p, 1);
        foreach ((string side, int x) in s_sides)
        {
            // Runs between 0 and 1, opposite for the two sides. The arm takes 1 - kick, so on one
            // side the arm is up while the leg is down.
            double kick = 0.5 + 0.5 * Wave(t, 6) * x;
            Leg(p, side, 50 * kick, 40 * kick, 0);
            Arm(p, side, x, 60 * (1 - kick), 20, 10);
        }
    }

    private static void Flip(Pose p, double t)
    {
        // Crouch at 0.18, body tucked from 0.32 to 0.66, crouch again at 0.8 to take up the
        // landing.
        Air(p, Keys(t, (0, 0), (0.18, -1), (0.32, 1), (0.66, 1), (0.8, -1), (1, 0)));
        // Goes from 0 to 1 between 0.22 and 0.78, and the clamp keeps the height at 0 before and
        // after. At 0.5 the flight is half over: 0.85 metres up and half way round. The turn below
        // uses the same two times, and the step in the sketch falls on the landing at 0.78, so all
        // of them must move together.
        double flight = Math.Clamp((t - 0.22) / 0.56, 0, 1);
        p.HoldUpright().Move("hip", 0, Math.Sin(flight * Math.PI) * 0.85).Turn("hip", Keys(t, (0.22, 0), (0.78, -360)));
    }
}
