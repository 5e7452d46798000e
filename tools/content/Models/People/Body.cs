/*
 * Builds a figure's trunk, arms and legs as shapes from the measures of Skeleton and the choices
 * of an Outfit. Upper stacks the torso, then adds two calls of Arm and one of Loose; Lower joins
 * two calls of Leg. A part is first made as a solid, then coloured with In, and last tied to
 * bones, with On for a rule of Rigging or Hang for one named bone. The front lies at negative z
 * and the "_R" side at negative x, so one method serves both sides through a factor of -1 or 1.
 * Side counts up to Far drop the small parts.
 */
namespace ContentBuilder.Models.People;

/// <summary>Everything below the head, in the bind pose and the figure's own space.</summary>
public static class Body
{
    private const double W = Skeleton.Waist, HipY = Skeleton.HipY, ShoulderY = Skeleton.ShoulderY;
    /// <summary>
    /// The solids ask for a colour, but the shapes made with this one go through In afterwards,
    /// which names their swatch.
    /// </summary>
    private const string Any = Paint.White;

    /// <summary>The number of sides from which on a body is meant for far away.</summary>
    public const int Far = 5;

    /// <summary>Chest, arms and what hangs from the shoulders.</summary>
    /// <param name="sides">10 near the eye, <see cref="Far"/> far away.</param>
    public static Shape Upper(Outfit outfit, int sides = 10)
    {
        double skirt = outfit.Skirt;
        // Pairs are radius and height, from the hem up. The trim band is wider than the cloth it
        // covers (W * 1.02 against W at the hem) and starts 0.008 lower, so it shows outside; both
        // widen and drop with the skirt, and must be changed together.
        Shape torso = Ring([(W + skirt * 0.3, HipY - 0.07 - skirt * 0.10), (W * 1.02 + skirt * 0.12, HipY + 0.02), (W * 0.86, HipY + 0.09),
            (W * 1.02, ShoulderY - 0.06),
                (W * 0.94, ShoulderY + 0.012), (0.045, ShoulderY + 0.045)], sides, 0.76).In(Swatch.Top)
            + Ring([(W * 1.02 + skirt * 0.32, HipY - 0.078 - skirt * 0.10), (W * 1.03 + skirt * 0.27, HipY - 0.048 - skirt * 0.08)], sides,
            0.77).In(Swatch.Trim);
        if (sides > Far)
        {
            // The buckle's 0.72 is the belt's radius of 0.90 times its depth of 0.80, so it sits
            // on the front of the belt for any waist.
            torso += Ring([(W * 0.90 + 0.006, HipY + 0.065), (W * 0.90 + 0.009, HipY + 0.1)], sides, 0.80).In(Swatch.Leather)
                + Solids.Box(0.05, 0.05, 0.02, Any).Moved(0, HipY + 0.058, -W * 0.72 - 0.012).In(Swatch.Trim);
        }
        if (outfit.Apron)
        {
            // A single flat panel whose lower corners follow the skirt down and forward. Outwards
            // gets a point behind it, so that it faces the front.
            torso += Solids.Of([[P(-0.07, HipY - 0.05 - skirt * 0.08, -0.086 - skirt * 0.24), P(-0.05, HipY + 0.06, -0.094),
                P(0.05, HipY + 0.06, -0.094), P(0.07, HipY - 0.05 - skirt * 0.08, -0.086 - skirt * 0.24)]], Any)
                .Outwards(Vector3.UnitZ).Moved(0, 0, -0.01).In(Swatch.Apron);
        }
        // Ties all that is stacked so far in one go. The neck comes after it because it follows
        // its own bone alone; its open lower end is hidden in the collar, which reaches ShoulderY
        // + 0.045.
        torso = torso.On(Rigging.Torso);
        torso += Solids.Stick(P(0, ShoulderY + 0.02, 0), P(0, ShoulderY + 0.10, 0), 0.036, 0.036, 6, Any, cap: false).In(Swatch.Skin).Hang("neck");
        return torso + Arm(-1, "_R", outfit, sides) + Arm(1, "_L", outfit, sides) + Loose(outfit, sides <= Far);
    }

    /// <summary>
    /// Seven sides count as near, since they are more than Far; pass Far for the distant legs.
    /// </summary>
    public static Shape Lower(int sides = 7) => Leg(-1, "_R", sides) + Leg(1, "_L", sides);

    private static Shape Arm(int x, string side, Outfit outfit, int sides)
    {
        // The joints are read from the rig, so the arm follows when the bind pose changes.
        // Shoulder and elbow must not coincide, or the direction between them has no length to
        // normalize.
        Vector3 shoulder = Skeleton.Rig.At("arm" + side), elbow = Skeleton.Rig.At("forearm" + side), hand = Skeleton.Rig.At("hand" + side),
            palm = Skeleton.Rig.At("item_Hand_0" + side);
        int around = sides > Far ? 8 : 4;
        Vector3 up = Vector3.Normalize(shoulder - elbow);

        // The sleeve ends in a dome about the joint, half sunk in the chest: however the arm turns, no gap opens.
        (Vector3, double)[] path = sides > Far
            ? [(shoulder + up * 0.047f, 0.001), (shoulder + up * 0.036f, 0.031), (shoulder + up * 0.008f, 0.049), (elbow, 0.041), (hand, 0.033)]
            : [(shoulder + up * 0.03f, 0.03), (shoulder - up * 0.02f, 0.047), (elbow, 0.041), (hand, 0.034)];
        // The near path's second and third points lie about 0.048 and 0.050 from the joint (from
        // 0.036 and 0.031, and from 0.008 and 0.049), which makes the round end.
        Shape sleeve = Solids.Hose(path, around, Any)
            .In(Swatch.Top).On(Rigging.Arm(side));
        // Kept apart from the sleeve because they stay stiff: one hangs from the upper arm, the
        // other from the forearm. Without details both stay empty.
        Shape upper = Shape.Empty, lower = Shape.Empty;
        if (sides > Far)
        {
            // The cuff's 0.042 clears the sleeve, which has narrowed from 0.041 to about 0.036
            // where the cuff begins.
            lower += Solids.Stick(Vector3.Lerp(elbow, hand, 0.62f), Vector3.Lerp(elbow, hand, 0.86f), 0.042, 0.042, around, Any).In(Swatch.Trim);
        }
        if (outfit.ShoulderPlates && sides > Far)
        {
            // Shaped about the origin, tilted, and only then moved out to the shoulder, so that
            // the tilt turns the plate in its place. The factor x mirrors both tilt and offset.
            upper += (Solids.Lathe([(0.075, 0), (0.066, 0.035), (0.035, 0.062), (0, 0.07)], 8, Any, even: true, cap: false).In(Swatch.Metal)
                + Solids.Lathe([(0.079, -0.006), (0.077, 0.012)], 8, Any, even: true, cap: false).In(Swatch.Trim)).TurnedZ(x * -0.5)
                .Moved(x * (W - 0.002), ShoulderY - 0.012, 0);
        }
        return sleeve + upper.Hang("arm" + side) + lower.Hang("forearm" + side)
            + Knob(0.038, 0.04, 0.038, sides).Moved(palm).In(Swatch.Skin).Hang("hand" + side);
    }

    private static Shape Leg(int x, string side, int sides)
    {
        double at = x * (Skeleton.Stance + 0.012);
        (double, double)[] thigh = sides > Far ? [(0.056, 0), (0.051, 0.48), (0.049, 0.66), (0.046, 0.8)] : [(0.044, 0), (0.047, 0.6), (0.046, 0.8)];
        // Thigh pairs are radius and share of the way down. The trousers end open at a share of
        // 0.8 with a radius of 0.046, and the boot widens to 0.062 at its top to leave room for
        // them.
        Shape leg = Solids.Stick(P(x * 0.055, HipY + 0.02, 0), P(at, 0.07, 0), thigh, sides, Any, cap: false).In(Swatch.Pants)
            + Solids.Stick(P(at, 0.03, 0), P(x * (Skeleton.Stance + 0.014), 0.17, 0), [(0.056, 0), (0.05, 0.5), (0.062, 1)], sides, Any).In(Swatch.Leather);
        // The floor flattens the sole: the ball would reach down to -0.05, is cut at -0.03, and
        // after the move of 0.032 stands at 0.002.
        Shape foot = Knob(0.058, 0.05, 0.088, sides, floor: -0.03).Moved(x * (Skeleton.Stance + 0.016), 0.032, -0.03).In(Swatch.Leather);
        return (leg + foot).On(Rigging.Leg(side));
    }

    /// <summary>What swings behind and around the shoulders.</summary>
    private static Shape Loose(Outfit outfit, bool far)
    {
        Shape loose = Shape.Empty;
        if (outfit.Cape)
        {
            // The arc of 2.7 starts at -1.35 and so ends at 1.35, the same on both sides of the
            // back. It is an open sheet, hence two-sided.
            loose += (Solids.Lathe([(0.15, HipY - 0.20), (0.145, HipY - 0.05), (0.125, HipY + 0.12), (0.10, ShoulderY - 0.03), (0.062, ShoulderY + 0.055)],
                    far ? 3 : 7, Any, even: true, arc: 2.7, start: -1.35, depth: 1.05).In(Swatch.Cape)
                + Solids.Lathe([(0.152, HipY - 0.205), (0.149, HipY - 0.17)], 7, Any, even: true, arc: 2.7, start: -1.35, depth: 1.06)
                .In(Swatch.Trim)).TwoSided().On(Rigging.Cape);
        }
        if (outfit.Scarf && far)
        {
            loose += Solids.Lathe([(0.088, ShoulderY + 0.02), (0.06, ShoulderY + 0.08)], 5, Any, even: true, cap: false).In(Swatch.Scarf).Hang("chest");
        }
        else if (outfit.Scarf)
        {
            // Only the wrap hangs stiffly from the chest. The loose end takes the cape's rule and
            // swings, also on an outfit without a cape.
            loose += Solids.Lathe([(0.058, ShoulderY + 0.01), (0.088, ShoulderY + 0.028), (0.084, ShoulderY + 0.068), (0.05, ShoulderY + 0.085)],
                    9, Any, even: true, cap: false, depth: 0.92, rough: 0.1).In(Swatch.Scarf).Hang("chest")
                + Solids.Tuft(P(0.05, ShoulderY + 0.04, 0.05), P(0.13, ShoulderY - 0.14, 0.13), 0.036, Any, 0.4).In(Swatch.Scarf).On(Rigging.Cape);
        }
        if (outfit.Pack)
        {
            // The brackets gather bag, roll and pocket under one Hang, so they move as one piece.
            loose += (Solids.Box(0.17, 0.17, 0.09, Any, top: 0.86).Moved(0, HipY + 0.09, 0.115).In(Swatch.Pack)
                + Solids.Stick(P(-0.10, HipY + 0.295, 0.115), P(0.10, HipY + 0.295, 0.115), 0.04, 0.04, 8, Any).In(Swatch.Trim)
                + Solids.Box(0.10, 0.07, 0.03, Any).Moved(0, HipY + 0.1, 0.17).In(Swatch.Leather)).Hang("chest");
        }
        return loose;
    }

    /// <summary>Hands and toes: a small ball with few facets.</summary>
    private static Shape Knob(double width, double height, double depth, int sides, double floor = -9)
    {
        // The default floor of -9 lies far below these small balls and cuts nothing.
        bool far = sides <= Far;
        (double, double)[] outline = far ? [(0, -height), (width, 0), (0, height)]
            : [(0, -height), (width * 0.8, -height * 0.55), (width, height * 0.15), (width * 0.68, height * 0.78), (0, height)];
        // Lathe takes depth as a ratio to the width, so width must not be zero: the foot's 0.088
        // over 0.058 gives about 1.52.
        return Solids.Lathe(outline, far ? 4 : 6, Any, even: true, cap: false, depth: depth / width).Bent(p => p with { Y = Math.Max(p.Y, (float)floor) });
    }

    private static Shape Ring((double, double)[] outline, int sides, double depth) => Solids.Lathe(outline, sides, Any, even: true, cap: false, depth: depth);
    private static Vector3 P(double x, double y, double z) => new((float)x, (float)y, (float)z);
}
