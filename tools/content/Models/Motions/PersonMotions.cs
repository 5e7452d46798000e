/*
 * Gathers every motion of a person into All and holds the everyday ones along with the helpers
 * that the rest of the class builds on. A sketch is a name, a length in seconds and a function
 * that poses the body for a time from 0 to 1. These functions usually begin with Stand or another
 * base pose and then turn, move or reach further, so later calls build on earlier ones. Stride
 * drives the gaits, Jumping bends the knees, and Arm, Leg and Swing turn plain angles into bone
 * turns. Holding wraps each sketch last, to settle the hands and the skirt.
 */
using static ContentBuilder.Models.Motions.Timing;

namespace ContentBuilder.Models.Motions;

/// <summary>What people can do. Most motions start and end near the standing pose, so that they blend.</summary>
public static partial class PersonMotions
{
    /// <summary>
    /// The suffix of the bone names and the sign of that side. The same sign picks the hand in
    /// Reach and Aim, and mirrors sideways angles.
    /// </summary>
    private static readonly (string Side, int Sign)[] s_sides = [("_R", 1), ("_L", -1)];

    /// <summary>
    /// A sketch has to be in one of these five lists to be seen, and goes through Holding here, so
    /// the functions themselves need not care for the skirt.
    /// </summary>
    public static MotionSketch[] All { get; } = [.. Everyday().Concat(Fighting()).Concat(Casting()).Concat(Gestures()).Concat(Gaits()).Select(Holding)];

    /// <summary>
    /// Neighbours share a pose function so that they join without a jump: sit_down ends at the 1
    /// that sit holds and stand_up starts from, fall ends at the 1 of lie, and jump_start ends at
    /// the 1 around which jump sways and from which jump_end comes down.
    /// </summary>
    private static MotionSketch[] Everyday() => [
        new("stand", 4, Rest, Loops: true),
        new("walk", 14 / 15.0, Walk, Loops: true, 0.03, 0.53),
        new("run", 10 / 15.0, Run, Loops: true, 0.03, 0.53),
        new("talk", 3, Talk, Loops: true),
        new("wave", 2, WaveHand),
        new("bow", 2, Bow),
        new("cheer", 1.6, Cheer),
        Gesture("dance", 3.2, Dance),
        new("sit_down", 1, (p, t) => Sit(p, t, Keys(t, (0, 0), (1, 1)))),
        new("sit", 4, (p, t) => Sit(p, t, 1), Loops: true),
        new("stand_up", 1, (p, t) => Sit(p, t, Keys(t, (0, 1), (1, 0)))),
        new("hit", 0.6, (p, t) => Hit(p, t, 1)),
        new("stagger", 0.9, (p, t) => Hit(p, t, 1.7)),
        new("fall", 1.2, (p, t) => Lie(p, Keys(t, (0, 0), (0.25, 0.12), (0.75, 1), (0.86, 0.95), (1, 1)))),
        new("lie", 2, (p, t) => Lie(p.Turn("chest", Wave(t)), 1), Loops: true),
        new("get_up", 1.4, GetUp),
        new("jump_start", 0.4, (p, t) => Air(p, Keys(t, (0, 0), (0.45, -1), (1, 1)))),
        new("jump", 0.8, (p, t) => Air(p, 1 + 0.08 * Wave(t)), Loops: true),
        new("jump_end", 0.4, (p, t) => Air(p, Keys(t, (0, 1), (0.4, -1), (1, 0))), Steps: [0.3]),
        new("open", 1.4, Open),
        new("carry", 4, Carry, Loops: true)];

    /// <summary>Where a motion does not aim what the hands hold, it stays upright and clear of the head.</summary>
    private static MotionSketch Holding(MotionSketch motion) => motion with
    {
        Act = (p, t) =>
        {
            // The order matters: the motion first, then the hands it left alone, and the skirt
            // last, because Drape reads where the thighs have ended up.
            motion.Act(p, t);
            p.HoldUpright();
            Drape(p);
        },
    };

    /// <summary>A tunic lies on the thighs: each side follows its own, the front the one that is lifted further, and the back the other.</summary>
    private static void Drape(Pose p)
    {
        // Leg turns a thigh lifted forward by a negative angle, so the smaller X is the leg that
        // is further forward. With the right thigh 30 degrees forward and the left one 20 back,
        // the front follows the right and the back the left.
        Quaternion right = p.Turned("thigh_R"), left = p.Turned("thigh_L");
        (Quaternion front, Quaternion back) = right.X < left.X ? (right, left) : (left, right);
        p.Set("skirt_R", right).Set("skirt_L", left);
        // The front panel follows only a thigh that is lifted forward, and the back one only a
        // thigh that goes backward. When sitting, with both thighs forward, the back panel hangs
        // straight.
        p.Set("skirt_F", front.X < 0 ? front : Quaternion.Identity).Set("skirt_B", back.X > 0 ? back : Quaternion.Identity);
    }

    /// <summary>Breath, a slow shift of weight, and a look around.</summary>
    private static void Stand(Pose p, double t, double calm = 1)
    {
        // Nearly everything below is scaled by calm, so callers pass less than 1 to quieten the
        // stand beneath their own pose. The head's tilt is not scaled and goes on in full.
        double breath = Wave(t, 2) * calm, weight = Wave(t) * calm;
        p.Move("hip", weight * 0.008, breath * 0.004 - 0.003).Turn("hip", 0, weight * 1.5, weight * 1.2).Turn("spine", 0, 0, -weight * 1.6);
        p.Turn("chest", -breath * 1.6).Swell("chest", breath * 0.012, breath * 0.006);
        p.Turn("head", breath * 1.2, Wave(t, 1, 0.2) * 5 * calm, Wave(t, 1, 0.35) * 2);
        foreach ((string side, int x) in s_sides)
        {
            Arm(p, side, x, 3 + breath, -12 + breath * 1.8, 10 + breath * 2);
            Leg(p, side, 0, 0, 0);
            // Takes back the 1.2 degrees by which the hips tilt sideways, so the legs stay upright
            // while the weight shifts.
            p.Turn("thigh" + side, 0, 0, -weight * 1.2);
        }
        Swing(p, breath * 1.5, weight * 2);
    }

    /// <summary>Elbows a little bent, so that what the hands hold crosses the fist and not the sleeve.</summary>
    private static void Rest(Pose p, double t)
    {
        Stand(p, t);
        foreach ((string side, int x) in s_sides)
        {
            // Comes on top of the arms that Stand has set. The raise of 12 undoes the -12 there,
            // and the elbows end near 46 degrees on the right and 38 on the left.
            Arm(p, side, x, -2, 12, x > 0 ? 36 : 28);
        }
    }

    private static void Walk(Pose p, double t) => Stride(p, t, step: 27, lift: 42, arms: 26, elbow: 30, lean: 3, bob: 0.018, wag: 5);

    private static void Run(Pose p, double t)
    {
        Stride(p, t, step: 42, lift: 78, arms: 44, elbow: 78, lean: 11, bob: 0.045, wag: 8);
        // The cape and the hair stream behind in addition to what Swing does at the end of Stride.
        p.Turn("cape_1", -18).Turn("cape_2", -12 + Wave(t, 2) * 6).Turn("hair_1", -14).Turn("hair_2", -8 + Wave(t, 2, 0.2) * 9);
    }

    /// <param name="step">How far the legs swing.</param>
    /// <param name="lift">How far the knee bends while the foot is in the air.</param>
    private static void Stride(Pose p, double t, double step, double lift, double arms, double elbow, double lean, double bob, double wag)
    {
        foreach ((string side, int x) in s_sides)
        {
            // The left leg runs half a cycle behind the right. A swing of 1 is furthest forward,
            // at phase 0, and -1 furthest back, at 0.5. The foot is in the air for phases 0.44 to
            // 0.94, a little ahead of the forward swing, so that it lifts before the leg comes
            // through and is down again before it is fully forward.
            double phase = t + (x > 0 ? 0 : 0.5), swing = Math.Cos(phase * Math.Tau), air = Math.Max(0, -Math.Sin((phase + 0.06) * Math.Tau));
            // For a walk at phase 0 the thigh is at 27 + 1.5 = 28.5 degrees and the knee at 6. At
            // 0.69, where air reaches 1, the knee is at 48 and the thigh near 1, so the foot
            // passes under the body.
            Leg(p, side, step * swing + lean * 0.5 + air * step * 0.35, 6 + lift * air, -swing * 12 + air * 18);
            // The minus sets the arm against the leg on its own side. The elbow closes more as the
            // arm comes forward: in a run from 78 up to 117 degrees.
            Arm(p, side, x, -arms * swing + elbow * 0.12, -4, elbow + Math.Max(0, -swing) * elbow * 0.5);
        }
        double side_ = Wave(t, 1, 0.25);
        // The hips rise and fall twice per cycle, once per step. Taking off 0.6 of the bob puts
        // most of it below standing height: a walk's 0.018 runs from -0.0288 to 0.0072. A higher
        // middle would pull the feet off the ground.
        p.Move("hip", -side_ * 0.012, bob * Math.Cos((t * 2 + 0.12) * -Math.Tau) - bob * 0.6).Turn("hip", lean * 0.4, -Math.Cos(t * Math.Tau) * wag, side_ * 2);
        // The turns of hip, spine, chest and head have the factors -1, 0.8, 1 and -0.8, which add
        // up to 0: the shoulders go against the hips and the face stays ahead. Keep that sum when
        // changing one of them.
        p.Turn("spine", lean * 0.6, Math.Cos(t * Math.Tau) * wag * 0.8).Turn("chest", 0, Math.Cos(t * Math.Tau) * wag, -side_ * 2);
        p.Turn("head", -lean * 0.8 + Wave(t, 2) * 1.5, -Math.Cos(t * Math.Tau) * wag * 0.8);
        Swing(p, -8 + Wave(t, 2, 0.15) * 5, Wave(t, 1, 0.15) * 7);
    }

    private static void Talk(Pose p, double t)
    {
        Stand(p, t, 0.5);
        // The right hand speaks first and the left one takes over; between 0.45 and 0.55 the one
        // sinks while the other rises. Both are at 0 at the ends, so the loop closes.
        double right = Keys(t, (0, 0), (0.15, 1), (0.4, 0.8), (0.55, 0)), left = Keys(t, (0.45, 0), (0.6, 1), (0.85, 0.7), (1, 0));
        Arm(p, "_R", 1, 22 * right, 6 * right, 62 * right + Wave(t, 4) * 9 * right);
        Arm(p, "_L", -1, 18 * left, 8 * left, 58 * left + Wave(t, 4) * 9 * left);
        p.Turn("head", Wave(t, 3) * 4, Wave(t, 1) * 6, Wave(t, 2) * 3).Turn("chest", 2, (right - left) * -4);
    }

    private static void WaveHand(Pose p, double t)
    {
        Stand(p, t, 0.5);
        // The arm, the head's and chest's turns and the bounce are multiplied by this, so the
        // motion starts and ends as a plain stand.
        double up = Keys(t, (0, 0), (0.18, 1), (0.82, 1), (1, 0));
        Arm(p, "_R", 1, 20 * up, 128 * up, 30 * up);
        // The forearm does the waving, on top of the bend that Arm has given it, so this must
        // follow the call above.
        p.Turn("forearm_R", 0, 0, Wave(t, 4) * 26 * up).Turn("head", 0, 4 * up, 7 * up).Turn("chest", 0, 0, -5 * up)
            .Move("hip", 0, Math.Abs(Wave(t, 2)) * 0.012 * up);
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
        // Only the upper halves of the wave lift the body; the lower ones are cut to 0 and leave
        // time on the ground.
        double up = Keys(t, (0, 0), (0.2, 1), (0.85, 1), (1, 0)), hop = Math.Max(0, Wave(t, 3, 0.1)) * up;
        // At a hop of 1 the hips are 0.11 up and the legs straight; at 0 the hips are down by 0.04
        // and the knees bent by 42 degrees.
        Jumping(p, hop * 0.11, 1 - hop);
        foreach ((string side, int x) in s_sides)
        {
            Arm(p, side, x, 10 * up, (138 + hop * 16) * up, 24 * up * (1 - hop));
        }
        p.Turn("head", -10 * up);
    }

    private static void Dance(Pose p, double t)
    {
        double side = Wave(t), beat = Math.Abs(Wave(t, 2));
        Stand(p, t, 0.2);
        p.Move("hip", side * 0.07, beat * 0.03 - 0.02).Turn("hip", 0, side * 18, side * 7).Turn("chest", 0, -side * 14, -side * 9)
            .Turn("head", beat * 6, -side * 10, side * 8);
        foreach ((string name, int x) in s_sides)
        {
            // Between 0 and 1, and opposite for the two sides. At 1 the arm is raised by 125
            // degrees and the leg lifted with its knee at 36; at 0 the arm is at 20 and the leg
            // straight.
            double high = 0.5 + 0.5 * side * x;
            Arm(p, name, x, 16, 20 + high * 105, 46);
            Leg(p, name, high * 22, high * 36, 0);
        }
        Swing(p, 0, side * 14);
    }

    private static void Sit(Pose p, double t, double down)
    {
        Stand(p, t, 1 - down * 0.5);
        // The sine is 0 both standing and seated and 1 half way, so the forward tilt and the shift
        // back of the hips happen only on the way.
        p.Move("hip", 0, -0.50 * down, -0.12 * Math.Sin(down * Math.PI)).Turn("hip", -6 * down + 24 * Math.Sin(down * Math.PI)).Turn("spine", 5 * down);
        foreach ((string side, int x) in s_sides)
        {
            // Half way down the thigh is at 39 degrees and the knee at 14 + 60 = 74, which tucks
            // the feet under the body; once seated these are 78 and 28.
            Leg(p, side, 78 * down, 28 * down + 60 * Math.Sin(down * Math.PI), 0);
            p.Turn("thigh" + side, 0, x * 12 * down);
            Arm(p, side, x, 20 * down, -2 * down, 26 * down);
        }
        p.Turn("cape_3", -28 * down).Turn("cape_2", -20 * down);
    }

    /// <summary>A lamp in the right hand, which goes on hanging straight down.</summary>
    private static void Carry(Pose p, double t)
    {
        Stand(p, t);
        double swing = Wave(t, 2, 0.15);
        Arm(p, "_R", 1, 20 + swing, 10, 12);
        // The lamp's up direction sways by a few hundredths with the arm. Aiming it here means
        // that Holding does not settle this hand.
        p.Aim(1, new((float)swing * 0.03f, 1, (float)swing * 0.05f));
    }

    private static void Hit(Pose p, double t, double force)
    {
        // The blow lands within the first fifth and takes the rest of the time to fade. The force
        // scales every angle: the spine goes back by 16 degrees for hit and by 27.2 for stagger.
        double back = force * Keys(t, (0, 0), (0.2, 1), (0.45, 0.75), (1, 0));
        Stand(p, t, 0.2);
        p.Turn("hip", -8 * back).Turn("spine", -16 * back, 10 * back).Turn("chest", -8 * back).Turn("head", 22 * back)
            .Move("hip", 0, -0.03 * back, -0.09 * back);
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
        // Is 0 at both ends and 1 half way, so knees, arms and spine bend only while falling and
        // the body lies flat afterwards.
        double knees = Math.Sin(down * Math.PI);
        // The root is tipped by 88 degrees, which carries the whole body along, and is moved as
        // well, since the turn alone would leave it in the wrong place on the ground.
        p.Turn("root", -88 * down).Move("root", 0, 0.14 * down, 0.42 * down).Move("hip", 0, -0.10 * knees).Turn("spine", 20 * knees).Turn("head", 16 * down);
        foreach ((string side, int x) in s_sides)
        {
            Arm(p, side, x, 40 * knees, -12 + 44 * down, 14 + 26 * knees);
            // What remains at 1 differs for the two legs, with the right knee at 22 degrees and
            // the left at 4, so the body does not lie stiffly even.
            Leg(p, side, 30 * knees + (x > 0 ? 10 * down : 0), 44 * knees + (x > 0 ? 22 * down : 4 * down), 0);
            p.Turn("thigh" + side, 0, x * 14 * down);
        }
        p.Turn("cape_1", 8 * down).Turn("cape_2", 8 * down);
        foreach ((string _, int x) in s_sides)
        {
            p.Aim(x, Vector3.Lerp(Hands.Upright, new(0.8f, 0.6f, 0), (float)down)); // a blade lies down too
        }
    }

    private static void GetUp(Pose p, double t)
    {
        // The two tracks overlap: down falls to 0.1 by 0.62, while crouch peaks near 0.43 and is
        // back at 0 by 0.87. Crouch is 0 at the start, so the motion begins exactly as lie holds
        // it.
        double down = Keys(t, (0, 1), (0.62, 0.1), (1, 0)), crouch = Math.Sin(Math.Clamp(t * 1.15, 0, 1) * Math.PI);
        Lie(p, down);
        // The factor 1 - down keeps the hips from sinking while the body is still flat on the
        // ground.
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
        // Splits one number into two amounts of which at least one is 0, so crouch and flight can
        // be tuned apart.
        double low = Math.Max(0, -up), high = Math.Max(0, up);
        // A full crouch gives 2.6 times the bend of Jumping: knees at 109.2 degrees and hips down
        // by 0.104.
        Jumping(p, 0, low * 2.6);
        p.Turn("chest", low * 16 - high * 6).Turn("head", -low * 10 + high * 6);
        foreach ((string side, int x) in s_sides)
        {
            Arm(p, side, x, -34 * low + 20 * high, -12 + 76 * high, 14 + 20 * high);
            // In flight the right knee is drawn up and the left leg trails. On the ground both
            // lines come to 0 and leave the legs to Jumping.
            Leg(p, side, (x > 0 ? 42 : 8) * high, (x > 0 ? 70 : 34) * high, -20 * high);
        }
        Swing(p, 26 * high, 0);
    }

    private static void Open(Pose p, double t)
    {
        // The hands begin to lift at 0.4, while the body is still down. At 0.7 both tracks are at
        // 1: the spine has come up from 22 to 8 degrees and the arms are forward by 74.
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
            // The knee bends twice as far as the thigh lifts, so the shin leans back as much as
            // the thigh leans forward and the foot stays below the hip. Leg then turns the foot by
            // 21 - 42 = -21, which makes it level.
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
        // The parts of the hair follow with less and less, so a back of 10 turns them by -10, -7
        // and -5. A negative back, as in Stride, tips them the other way. The cape takes about
        // half as much and sways less to the side.
        p.Turn("hair_1", -back, 0, side).Turn("hair_2", -back * 0.7, 0, side * 0.8).Turn("hair_3", -back * 0.5, 0, side * 0.6);
        p.Turn("cape_1", -back * 0.5, 0, side * 0.3).Turn("cape_2", -back * 0.6, 0, side * 0.3).Turn("cape_3", -back * 0.6, 0, side * 0.3);
    }
}
