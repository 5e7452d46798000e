using static ContentBuilder.Models.Motions.Timing;

namespace ContentBuilder.Models.Motions;

/// <summary>What people can do. Most motions start and end near the standing pose, so that they blend.</summary>
public static class PersonMotions
{
    public static readonly MotionSketch[] All = [
        new("stand", 4, Rest, Loops: true),
        new("walk", 14 / 15.0, Walk, Loops: true, 0.03, 0.53),
        new("run", 10 / 15.0, Run, Loops: true, 0.03, 0.53),
        new("talk", 3, Talk, Loops: true),
        new("wave", 2, WaveHand),
        new("bow", 2, Bow),
        new("cheer", 1.6, Cheer),
        new("clap", 1.2, Clap, Loops: true),
        new("dance", 2.4, Dance, Loops: true),
        new("sit_down", 1, (p, t) => Sit(p, t, Keys(t, (0, 0), (1, 1)))),
        new("sit", 4, (p, t) => Sit(p, t, 1), Loops: true),
        new("stand_up", 1, (p, t) => Sit(p, t, Keys(t, (0, 1), (1, 0)))),
        new("ready", 2, Ready, Loops: true),
        new("slash", 0.8, Slash),
        new("chop", 0.8, Chop),
        new("thrust", 0.8, Thrust),
        new("punch", 0.6, Punch),
        new("cast", 2, Cast, Loops: true),
        new("gather", 0.4, (p, t) => Hold(p, t, 1 + Keys(t, (0, 0), (1, 0.5)))),
        new("release", 0.8, Release),
        new("lower", 0.6, (p, t) => Hold(p, t, Keys(t, (0, 1), (1, 0)))),
        new("hit", 0.6, Hit),
        new("fall", 1.2, (p, t) => Lie(p, Keys(t, (0, 0), (0.25, 0.12), (0.75, 1), (0.86, 0.95), (1, 1)))),
        new("lie", 2, (p, t) => Lie(p.Turn("chest", Wave(t)), 1), Loops: true),
        new("get_up", 1.4, GetUp),
        new("jump_start", 0.4, (p, t) => Air(p, Keys(t, (0, 0), (0.45, -1), (1, 1)))),
        new("jump", 0.8, (p, t) => Air(p, 1 + 0.08 * Wave(t)), Loops: true),
        new("jump_end", 0.4, (p, t) => Air(p, Keys(t, (0, 1), (0.4, -1), (1, 0))), Steps: [0.3]),
        new("open", 1.4, Open),
        new("carry", 4, Carry, Loops: true)];

    private static readonly (string Side, int Sign)[] s_sides = [("_R", 1), ("_L", -1)];

    /// <summary>Breath, a slow shift of weight, and a look around.</summary>
    private static void Stand(Pose p, double t, double calm = 1)
    {
        double breath = Wave(t, 2) * calm, weight = Wave(t) * calm;
        p.Move("hip", weight * 0.008, breath * 0.004 - 0.003).Turn("hip", 0, weight * 1.5, weight * 1.2).Turn("spine", 0, 0, -weight * 1.6);
        p.Turn("chest", -breath * 1.6).Swell("chest", breath * 0.012, breath * 0.006);
        p.Turn("head", breath * 1.2, Wave(t, 1, 0.2) * 5 * calm, Wave(t, 1, 0.35) * 2);
        foreach ((string side, int x) in s_sides)
        {
            Arm(p, side, x, 3 + breath, -12 + breath * 1.8, 10 + breath * 2);
            Leg(p, side, 0, 0, 0);
            p.Turn("thigh" + side, 0, 0, -weight * 1.2).Turn("item_Hand_0" + side, 20, 0, x * 4);
        }
        Swing(p, breath * 1.5, weight * 2);
    }

    /// <summary>Arms off the body, so that the outline is clear, and what the hands hold upright beside it.</summary>
    private static void Rest(Pose p, double t)
    {
        Stand(p, t);
        foreach ((string side, int x) in s_sides)
        {
            Arm(p, side, x, 4, 17, 20);
            p.Turn("item_Hand_0" + side, 17, 0, x > 0 ? 12 : -1);
        }
    }

    private static void Walk(Pose p, double t) => Stride(p, t, step: 27, lift: 42, arms: 26, elbow: 16, lean: 3, bob: 0.018, wag: 5);

    private static void Run(Pose p, double t)
    {
        Stride(p, t, step: 42, lift: 78, arms: 44, elbow: 78, lean: 11, bob: 0.045, wag: 8);
        p.Turn("cape_1", -18).Turn("cape_2", -12 + Wave(t, 2) * 6).Turn("hair_1", -14).Turn("hair_2", -8 + Wave(t, 2, 0.2) * 9);
    }

    /// <param name="step">How far the legs swing.</param>
    /// <param name="lift">How far the knee bends while the foot is in the air.</param>
    private static void Stride(Pose p, double t, double step, double lift, double arms, double elbow, double lean, double bob, double wag)
    {
        foreach ((string side, int x) in s_sides)
        {
            double phase = t + (x > 0 ? 0 : 0.5), swing = Math.Cos(phase * Math.Tau), air = Math.Max(0, -Math.Sin((phase + 0.06) * Math.Tau));
            Leg(p, side, step * swing + lean * 0.5 + air * step * 0.35, 6 + lift * air, -swing * 12 + air * 18);
            Arm(p, side, x, -arms * swing + elbow * 0.12, -10, elbow + Math.Max(0, -swing) * elbow * 0.5);
            p.Turn("skirt" + side, 0, 0, x * 4 * air).Turn("item_Hand_0" + side, elbow * 1.2 - arms * swing * 0.6, 0, x * 6); // what is held stays clear of the head
        }
        double side_ = Wave(t, 1, 0.25);
        p.Move("hip", -side_ * 0.012, bob * Math.Cos((t * 2 + 0.12) * -Math.Tau) - bob * 0.6).Turn("hip", lean * 0.4, -Math.Cos(t * Math.Tau) * wag, side_ * 2);
        p.Turn("spine", lean * 0.6, Math.Cos(t * Math.Tau) * wag * 0.8).Turn("chest", 0, Math.Cos(t * Math.Tau) * wag, -side_ * 2);
        p.Turn("head", -lean * 0.8 + Wave(t, 2) * 1.5, -Math.Cos(t * Math.Tau) * wag * 0.8);
        double front = Math.Abs(Math.Cos(t * Math.Tau));
        p.Turn("skirt_F", front * step * 0.75).Turn("skirt_B", -front * step * 0.5);
        Swing(p, -8 + Wave(t, 2, 0.15) * 5, Wave(t, 1, 0.15) * 7);
    }

    private static void Talk(Pose p, double t)
    {
        Stand(p, t, 0.5);
        double right = Keys(t, (0, 0), (0.15, 1), (0.4, 0.8), (0.55, 0)), left = Keys(t, (0.45, 0), (0.6, 1), (0.85, 0.7), (1, 0));
        Arm(p, "_R", 1, 22 * right, 6 * right, 62 * right + Wave(t, 4) * 9 * right);
        Arm(p, "_L", -1, 18 * left, 8 * left, 58 * left + Wave(t, 4) * 9 * left);
        p.Turn("head", Wave(t, 3) * 4, Wave(t, 1) * 6, Wave(t, 2) * 3).Turn("chest", 2, (right - left) * -4);
    }

    private static void WaveHand(Pose p, double t)
    {
        Stand(p, t, 0.5);
        double up = Keys(t, (0, 0), (0.18, 1), (0.82, 1), (1, 0));
        Arm(p, "_R", 1, 20 * up, 128 * up, 30 * up);
        p.Turn("item_Hand_0_R", 0, 0, 140 * up).Turn("forearm_R", 0, 0, Wave(t, 4) * 26 * up).Turn("head", 0, 4 * up, 7 * up).Turn("chest", 0, 0, -5 * up).Move("hip", 0, Math.Abs(Wave(t, 2)) * 0.012 * up);
    }

    private static void Bow(Pose p, double t)
    {
        double down = Keys(t, (0, 0), (0.3, 1), (0.6, 1), (1, 0));
        Stand(p, t, 0.4);
        p.Turn("hip", 10 * down).Turn("spine", 18 * down).Turn("chest", 14 * down).Turn("head", 12 * down).Move("hip", 0, 0, -0.05 * down);
        foreach ((string side, int x) in s_sides)
        {
            Arm(p, side, x, 34 * down, -8 * down, 6 * down);
            p.Turn("thigh" + side, 10 * down);
        }
    }

    private static void Cheer(Pose p, double t)
    {
        Stand(p, t, 0.3);
        double up = Keys(t, (0, 0), (0.2, 1), (0.85, 1), (1, 0)), hop = Math.Max(0, Wave(t, 3, 0.1)) * up;
        Jumping(p, hop * 0.11, 1 - hop);
        foreach ((string side, int x) in s_sides)
        {
            Arm(p, side, x, 10 * up, (138 + hop * 16) * up, 24 * up * (1 - hop));
            p.Turn("item_Hand_0" + side, 0, 0, x * 155 * up);
        }
        p.Turn("head", -10 * up);
    }

    private static void Clap(Pose p, double t)
    {
        Stand(p, t, 0.3);
        double open = 0.5 + 0.5 * Math.Cos(t * 4 * Math.Tau);
        foreach ((string side, int x) in s_sides)
        {
            Arm(p, side, x, 46, -4 + open * 12, 62);
            p.Turn("arm" + side, 0, -x * (34 - open * 24)).Turn("item_Hand_0" + side, 100);
        }
        p.Turn("head", 3 + open * 3, 0, Wave(t) * 4).Move("hip", 0, open * 0.008);
    }

    private static void Dance(Pose p, double t)
    {
        double side = Wave(t), beat = Math.Abs(Wave(t, 2));
        Stand(p, t, 0.2);
        p.Move("hip", side * 0.07, beat * 0.03 - 0.02).Turn("hip", 0, side * 18, side * 7).Turn("chest", 0, -side * 14, -side * 9).Turn("head", beat * 6, -side * 10, side * 8);
        foreach ((string name, int x) in s_sides)
        {
            double high = 0.5 + 0.5 * side * x;
            Arm(p, name, x, 16, 20 + high * 105, 46);
            p.Turn("item_Hand_0" + name, 40, 0, x * (20 + high * 105));
            Leg(p, name, high * 22, high * 36, 0);
        }
        Swing(p, 0, side * 14);
    }

    private static void Sit(Pose p, double t, double down)
    {
        Stand(p, t, 1 - down * 0.5);
        p.Move("hip", 0, -0.50 * down, -0.12 * Math.Sin(down * Math.PI)).Turn("hip", -6 * down + 24 * Math.Sin(down * Math.PI)).Turn("spine", 5 * down);
        foreach ((string side, int x) in s_sides)
        {
            Leg(p, side, 78 * down, 28 * down + 60 * Math.Sin(down * Math.PI), 0);
            p.Turn("thigh" + side, 0, x * 12 * down);
            Arm(p, side, x, 20 * down, -2 * down, 26 * down);
        }
        p.Turn("skirt_F", 70 * down).Turn("skirt_B", -20 * down).Turn("skirt_R", 30 * down, 0, 12 * down).Turn("skirt_L", 30 * down, 0, -12 * down);
        p.Turn("cape_3", -28 * down).Turn("cape_2", -20 * down);
    }

    /// <summary>Knees bent, weapon before the body.</summary>
    private static void Ready(Pose p, double t)
    {
        double breath = Wave(t, 2);
        Guard(p, 1);
        p.Move("hip", 0, breath * 0.006).Turn("chest", -breath * 2);
        Arm(p, "_R", 1, breath * 3, 0, breath * 4);
        Swing(p, breath * 3, Wave(t) * 3);
    }

    private static void Guard(Pose p, double share)
    {
        p.Move("hip", 0, -0.055 * share).Turn("hip", 7 * share, 24 * share).Turn("chest", 4 * share, 4 * share).Turn("head", -8 * share, -26 * share);
        Arm(p, "_R", 1, 26 * share, 10 * share, 58 * share);
        p.Turn("item_Hand_0_R", 53 * share);
        Arm(p, "_L", -1, 34 * share, 6 * share, 72 * share);
        Leg(p, "_R", 6 * share, 34 * share, 0);
        Leg(p, "_L", 38 * share, 36 * share, 0);
        p.Turn("skirt_F", 26 * share).Turn("skirt_B", -8 * share);
    }

    private static void Slash(Pose p, double t)
    {
        double blow = Keys(t, (0, 0), (0.3, -1), (0.5, 1), (0.65, 1.1), (1, 0)), on = Keys(t, (0, 0.6), (0.3, 1), (0.65, 1), (1, 0.6));
        Guard(p, on);
        p.Turn("hip", 0, -blow * 26).Turn("spine", 0, -blow * 14).Turn("chest", 6 * blow, -blow * 24).Turn("head", 0, blow * 42).Move("hip", 0, 0, 0.10 * blow);
        Arm(p, "_R", 1, 40 * on, 52 - blow * 28, -30 + blow * -14);
        p.Turn("arm_R", 0, -blow * 66).Turn("hand_R", 0, 0, blow * 24);
        Swing(p, 0, -blow * 16);
    }

    private static void Chop(Pose p, double t)
    {
        double blow = Keys(t, (0, 0), (0.35, -1), (0.52, 1), (0.68, 1.05), (1, 0)), on = Keys(t, (0, 0.6), (0.35, 1), (0.65, 1), (1, 0.6));
        Guard(p, on);
        p.Turn("spine", blow * 15).Turn("chest", blow * 14).Turn("head", -blow * 14).Move("hip", 0, -blow * 0.03, 0.12 * blow);
        Arm(p, "_R", 1, 62 - blow * 64, 0, blow < 0 ? 34 : -34 * blow);
        Arm(p, "_L", -1, 20 - blow * 30, 0, 0);
        Swing(p, -blow * 18, 0);
    }

    private static void Thrust(Pose p, double t)
    {
        double blow = Keys(t, (0, 0), (0.32, -1), (0.48, 1), (0.62, 1), (1, 0)), on = Keys(t, (0, 0.6), (0.35, 1), (0.65, 1), (1, 0.6));
        Guard(p, on);
        p.Turn("hip", 0, -blow * 24).Turn("chest", 4 * blow, -blow * 18).Turn("head", 0, blow * 34).Move("hip", 0, -Math.Max(0, blow) * 0.04, 0.17 * blow);
        Arm(p, "_R", 1, 14 + blow * 34, 0, -blow * 56);
        p.Turn("item_Hand_0_R", Math.Abs(blow) * 85);
        Leg(p, "_L", Math.Max(0, blow) * 18, 0, 0);
    }

    private static void Punch(Pose p, double t)
    {
        double blow = Keys(t, (0, 0), (0.25, -0.5), (0.45, 1), (0.6, 1), (1, 0));
        Guard(p, 0.7);
        p.Turn("hip", 0, blow * 26).Turn("chest", 4, blow * 20).Turn("head", 0, -blow * 40).Move("hip", 0, 0, 0.08 * blow);
        Arm(p, "_L", -1, blow * 54, 0, -blow * 50);
    }

    private static void Cast(Pose p, double t)
    {
        double pulse = Wave(t, 2);
        Hold(p, t, 1 + pulse * 0.08);
        p.Turn("head", pulse * 3);
        Swing(p, -12 + pulse * 6, Wave(t) * 8);
    }

    /// <summary>Both hands before the chest, as far as <paramref name="share"/> says.</summary>
    private static void Hold(Pose p, double t, double share)
    {
        Stand(p, t, 0.4);
        foreach ((string side, int x) in s_sides)
        {
            Arm(p, side, x, 52 * share, 12 * share, 54 * share);
            p.Turn("arm" + side, 0, -x * 12 * share).Turn("item_Hand_0" + side, 92 * share);
            Leg(p, side, 5 * share, 12 * share, 0);
        }
        p.Move("hip", 0, -0.012 * share).Turn("chest", -6 * share).Turn("head", -6 * share);
    }

    /// <summary>A lamp in the right hand, which goes on hanging straight down.</summary>
    private static void Carry(Pose p, double t)
    {
        Stand(p, t);
        double swing = Wave(t, 2, 0.15);
        Arm(p, "_R", 1, 20 + swing, 10, 12);
        p.Turn("item_Hand_0_R", 25 + swing * 3, 0, swing * 2);
    }

    private static void Release(Pose p, double t)
    {
        double push = Keys(t, (0, 0), (0.25, -0.6), (0.45, 1), (0.7, 1), (1, 0));
        Guard(p, 0.5);
        p.Turn("spine", push * 12).Turn("chest", push * 8).Move("hip", 0, 0, push * 0.09);
        foreach ((string side, int x) in s_sides)
        {
            Arm(p, side, x, 42 + push * 26, 4, 22 - push * 56);
        }
        Swing(p, -push * 20, 0);
    }

    private static void Hit(Pose p, double t)
    {
        double back = Keys(t, (0, 0), (0.2, 1), (0.45, 0.75), (1, 0));
        Stand(p, t, 0.2);
        p.Turn("hip", -8 * back).Turn("spine", -16 * back, 10 * back).Turn("chest", -8 * back).Turn("head", 22 * back).Move("hip", 0, -0.03 * back, -0.09 * back);
        foreach ((string side, int x) in s_sides)
        {
            Arm(p, side, x, 24 * back, 34 * back, 40 * back);
            Leg(p, side, 16 * back, 22 * back, 0);
        }
        Swing(p, 24 * back, 0);
    }

    /// <summary>On the back, from standing at 0 to lying at 1.</summary>
    private static void Lie(Pose p, double down)
    {
        double knees = Math.Sin(down * Math.PI);
        p.Turn("root", -88 * down).Move("root", 0, 0.14 * down, 0.42 * down).Move("hip", 0, -0.10 * knees).Turn("spine", 20 * knees).Turn("head", 16 * down);
        foreach ((string side, int x) in s_sides)
        {
            Arm(p, side, x, 40 * knees, -12 + 44 * down, 14 + 26 * knees);
            Leg(p, side, 30 * knees + (x > 0 ? 10 * down : 0), 44 * knees + (x > 0 ? 22 * down : 4 * down), 0);
            p.Turn("thigh" + side, 0, x * 14 * down);
        }
        p.Turn("cape_1", 8 * down).Turn("cape_2", 8 * down).Turn("skirt_F", 12 * knees);
        p.Turn("hand_R", 78 * down); // a blade lies down too
    }

    private static void GetUp(Pose p, double t)
    {
        double down = Keys(t, (0, 1), (0.62, 0.1), (1, 0)), crouch = Math.Sin(Math.Clamp(t * 1.15, 0, 1) * Math.PI);
        Lie(p, down);
        p.Turn("spine", 34 * crouch).Turn("head", 10 * crouch).Move("hip", 0, -0.22 * crouch * (1 - down));
        foreach ((string side, int x) in s_sides)
        {
            Leg(p, side, 46 * crouch, 70 * crouch, 0);
            Arm(p, side, x, 20 * crouch, 0, 20 * crouch);
        }
    }

    /// <param name="up">-1 crouches, 0 stands, 1 flies.</param>
    private static void Air(Pose p, double up)
    {
        double low = Math.Max(0, -up), high = Math.Max(0, up);
        Jumping(p, 0, low * 2.6);
        p.Turn("chest", low * 16 - high * 6).Turn("head", -low * 10 + high * 6);
        foreach ((string side, int x) in s_sides)
        {
            Arm(p, side, x, -34 * low + 20 * high, -12 + 76 * high, 14 + 20 * high);
            Leg(p, side, (x > 0 ? 42 : 8) * high, (x > 0 ? 70 : 34) * high, -20 * high);
        }
        p.Turn("skirt_F", 24 * high + 20 * low).Turn("skirt_B", -18 * high);
        Swing(p, 26 * high, 0);
    }

    private static void Open(Pose p, double t)
    {
        double down = Keys(t, (0, 0), (0.3, 1), (0.7, 1), (1, 0)), lift = Keys(t, (0.4, 0), (0.7, 1), (1, 0));
        Jumping(p, 0, down * 3);
        p.Turn("spine", 22 * down - 14 * lift).Turn("chest", 12 * down).Turn("head", 6 * down);
        foreach ((string side, int x) in s_sides)
        {
            Arm(p, side, x, 40 * down + 34 * lift, -12, 22 + 10 * lift);
        }
    }

    /// <summary>The feet stay where they are while the hips go down, or both go up.</summary>
    private static void Jumping(Pose p, double height, double crouch)
    {
        p.Move("hip", 0, height - 0.04 * crouch);
        foreach ((string side, int _) in s_sides)
        {
            Leg(p, side, 21 * crouch, 42 * crouch, 0);
        }
    }

    /// <param name="forward">Swings the arm before the body.</param>
    /// <param name="raise">Lifts it sideways.</param>
    /// <param name="bend">Of the elbow.</param>
    private static void Arm(Pose p, string side, int x, double forward, double raise, double bend) =>
        p.Turn("arm" + side, -forward, 0, -x * raise).Turn("forearm" + side, -bend);

    /// <param name="knee">How far it bends; the foot stays level with the ground.</param>
    private static void Leg(Pose p, string side, double forward, double knee, double toes) =>
        p.Turn("thigh" + side, -forward).Turn("shin" + side, knee).Turn("foot" + side, forward - knee + toes);

    /// <summary>Hair and cape follow late.</summary>
    private static void Swing(Pose p, double back, double side)
    {
        p.Turn("hair_1", -back, 0, side).Turn("hair_2", -back * 0.7, 0, side * 0.8).Turn("hair_3", -back * 0.5, 0, side * 0.6);
        p.Turn("cape_1", -back * 0.5, 0, side * 0.3).Turn("cape_2", -back * 0.6, 0, side * 0.3).Turn("cape_3", -back * 0.6, 0, side * 0.3);
    }
}
