/*
 * Models hair from a HairStyle in two halves: UnderHats gives what fits below a hat, Top what a
 * hat must hide, and Make joins them. Both work in coordinates about the head, with the face at
 * negative z, and Placed lifts the result to the head's height before it is tied to bones. Colour
 * has an order too: Lock, Cap, Fringe and Braid return shapes without a swatch, which their
 * callers colour, while ribbons and tied-up hair bring their own.
 */
namespace ContentBuilder.Models.People;

public static class Hair
{
    private const string Any = Paint.White;

    public static Shape Make(HairStyle style, bool far = false) => far ? UnderHats(style, far) : UnderHats(style) + Top(style);

    /// <summary>What stands up or out, and has no room under a hat.</summary>
    public static Shape Top(HairStyle style)
    {
        Shape top = Bound(style.Cut) + (style.Fringe == HairFringe.Spiky ? Spikes() : Shape.Empty)
            + (style.Extra == HairExtra.Cowlick ? Cowlick() : Shape.Empty);
        // The cut stands in the loop's condition, so other cuts get no locks here. Odd places rise
        // 0.012 higher, to 0.197 instead of 0.185, which makes the crown uneven.
        for (int i = -2; i <= 2 && style.Cut == HairCut.Short; i++)
        {
            top += Lock(i * 0.04, 0.14, 0.02 + i * 0.01, i * 0.075, 0.185 + Math.Abs(i) % 2 * 0.012, 0.075, 0.045, 0.8).In(Swatch.Hair);
        }
        return Placed(top).Hang("head");
    }

    public static Shape UnderHats(HairStyle style, bool far = false)
    {
        HairCut cut = style.Cut;
        // Cuts with longer hair get a cap that reaches further down and longer locks at the sides;
        // Short and Knot leave the neck free.
        bool long_ = cut is not (HairCut.Short or HairCut.Knot);
        Shape hair = Cap(long_, far ? 1 : 2);
        if (!far)
        {
            // Both are still without a swatch here and get Hair further down, together with cap
            // and locks.
            hair += Fringe(style.Fringe) + (style.Extra == HairExtra.Braid ? Braid() : Shape.Empty);
        }
        foreach (int x in (int[])[-1, 1])
        {
            hair += Lock(x * 0.135, 0.06, -0.035, x * (long_ ? 0.150 : 0.142), long_ ? -0.135 : -0.075, -0.055, 0.038, 0.6);
        }
        // Near the eye, seven places run across the back of the head; far away only the middle one
        // is left.
        for (int i = far ? 0 : -3; i <= (far ? 0 : 3); i++)
        {
            int off = Math.Abs(i);
            // Tips rise and come forward away from the middle: a Long lock ends at -0.27 in the
            // middle and at -0.204 at place 3, for a rounded edge. Far away, Long and Bob widen
            // their single lock to 0.15 to stand for the row. Short uses five places, and the
            // other cuts have nothing here.
            hair += cut switch
            {
                HairCut.Long => Lock(i * 0.038, 0.03, 0.12, i * 0.050, -0.27 + off * 0.022, 0.105 - off * 0.012, far ? 0.15 : 0.052, 0.6),
                HairCut.Bob => Lock(i * 0.040, 0.03, 0.115, i * 0.050, -0.15 + off * 0.008, 0.10 - off * 0.012, far ? 0.15 : 0.05, 0.6),
                HairCut.Short when off < 3 => Lock(i * 0.045, 0.06, 0.125, i * 0.058, -0.075, 0.135 - off * 0.012, 0.048, 0.6),
                _ => Shape.Empty,
            };
        }
        // The twin tails join after In, so that their ribbons keep the trim colour.
        hair = Placed(hair.In(Swatch.Hair) + (cut == HairCut.TwinTails ? TwinTails() : Shape.Empty)).Hang("head");
        if (cut == HairCut.Tail)
        {
            // Added after the rest is hung from the head, because the tail swings by its own rule.
            // Its radius shrinks to almost nothing at the end, so it needs no cap.
            hair += Placed(Solids.Stick(new(0, 0.09f, 0.13f), new(0.05f, -0.26f, 0.24f),
                [(0.0385, 0), (0.062, 0.18), (0.07, 0.32), (0.056, 0.52), (0.0434, 0.7), (0.022, 0.86), (0.00005, 1)],
                6, Any, cap: false, 0.9).In(Swatch.Hair)).On(Rigging.Tail);
            // Sits at the root of the tail and covers where it begins, but stays with the head.
            hair += Placed(Solids.Blob(0.03, 0.03, 0.03, Any, fine: 0).Moved(0, 0.085, 0.15).In(Swatch.Trim)).Hang("head");
        }
        return hair;
    }

    /// <summary>Tied below the brim of a hat.</summary>
    private static Shape TwinTails() => Both(static x =>
        Solids.Tuft(P(x * 0.165, 0.07, 0.04), P(x * 0.255, -0.22, 0.06), 0.066, Any, 0.9, 5).In(Swatch.Hair) + Ribbon(x * 0.158, 0.06, 0.02));

    /// <summary>What is tied up on top, with its ribbons.</summary>
    private static Shape Bound(HairCut cut) => cut switch
    {
        HairCut.Buns => Both(static x =>
            Solids.Blob(0.066, 0.064, 0.064, Any, fine: 1).Moved(x * 0.135, 0.16, 0.03).In(Swatch.Hair) + Ribbon(x * 0.15, 0.115, -0.025)),
        HairCut.Knot => Solids.Tuft(P(0, 0.17, 0.05), P(0, 0.31, 0.13), 0.058, Any, 0.9, 5).In(Swatch.Hair) + Ribbon(0, 0.185, 0.03),
        _ => Shape.Empty,
    };

    /// <summary>
    /// The sides are mirrored only if the function multiplies its x values by the factor it gets.
    /// </summary>
    private static Shape Both(Func<int, Shape> side) => side(-1) + side(1);

    private static Shape Ribbon(double x, double y, double z) => Solids.Blob(0.03, 0.03, 0.03, Any, fine: 0).Moved(x, y, z).In(Swatch.Trim);

    /// <summary>
    /// The second lock starts close to the first one's tip, so the two look like one bent strand.
    /// </summary>
    private static Shape Cowlick() =>
        (Lock(0, 0.17, -0.03, 0.035, 0.265, -0.04, 0.016, 0.7) + Lock(0.03, 0.255, -0.04, 0.095, 0.235, -0.05, 0.013, 0.7)).In(Swatch.Hair);

    /// <summary>
    /// Runs from -2 to 2; the middle spike reaches 0.235, the outer ones 0.183.
    /// </summary>
    private static Shape Spikes() => Shape.Of(Enumerable.Range(-2, 5)
        .Select(static i => Lock(i * 0.042, 0.1, -0.1 + Math.Abs(i) * 0.012, i * 0.085, 0.235 - Math.Abs(i) * 0.026, -0.12, 0.04, 0.7))).In(Swatch.Hair);

    /// <summary>
    /// Five beads down one side of the face, each 0.042 lower and a little further forward than the
    /// last. The odd ones shift by 0.008, which gives the zigzag of a plait.
    /// </summary>
    private static Shape Braid() => Shape.Of(Enumerable.Range(0, 5).Select(static i =>
        Solids.Blob(0.034 - i * 0.003, 0.034, 0.03, Any, fine: 0).Moved(0.142 - i * 0.011 + i % 2 * 0.008, -0.075 - i * 0.042, -0.06 - i * 0.014)));

    /// <summary>A ball over the head, open at the face and below.</summary>
    private static Shape Cap(bool long_, int fine)
    {
        (Vector3[] points, int[][] triangles) = Solids.BallParts(fine);
        var dice = new Dice(9);
        // Corners are moved before the triangles look them up by index, so neighbours share the
        // same moved corner and the bumps tear no gaps.
        Vector3[] w = Array.ConvertAll(points, p =>
        {
            double k = 1 + dice.Off() * 0.05;
            return new Vector3((float)(p.X * 0.160 * k), (float)(p.Y * 0.163 * k + 0.018), (float)(p.Z * 0.158 * k + 0.010));
        });
        // A triangle goes by its centre: one at y 0.03 and z -0.1 falls into the opening for the
        // face and is dropped, one at y 0.1 stays as forehead. The point for Outwards is the
        // ball's centre, the same 0.018 and 0.010 that were added above.
        return Solids.Of(triangles.Select(t => Array.ConvertAll(t, i => w[i])).Where(t =>
        {
            Vector3 c = (t[0] + t[1] + t[2]) / 3;
            return !(c.Z < -0.045f && c.Y < 0.074f) && c.Y >= (long_ ? -0.075f : -0.045f);
        }), Any).Outwards(new(0, 0.018f, 0.01f)).TwoSided();
    }

    /// <summary>Folded locks over the forehead.</summary>
    private static Shape Fringe(HairFringe fringe)
    {
        (double Top, double Tip, double TipY, double Half, double Off)[] locks = fringe switch
        {
            HairFringe.Parted => [(-0.112, -0.14, -0.03, 0.04, 0.004), (-0.07, -0.116, 0, 0.042, 0.01), (-0.03, -0.078, 0.036, 0.032, 0.016),
                (0.112, 0.14, -0.03, 0.04, 0.004), (0.07, 0.116, 0, 0.042, 0.01), (0.03, 0.078, 0.036, 0.032, 0.016)],
            HairFringe.Straight => [.. Enumerable.Range(-5, 11).Select(static i => (i * 0.024, i * 0.026, 0.03, 0.03, 0.008 + (i & 1) * 0.004))],
            HairFringe.Spiky => [.. Enumerable.Range(-2, 5).Select(static i => (i * 0.056, i * 0.062, 0.058 - Math.Abs(i) * 0.012, 0.04, 0.008))],
            _ => [(-0.112, -0.136, -0.010, 0.040, 0.004), (-0.066, -0.094, 0.022, 0.042, 0.010), (0.112, 0.138, -0.012, 0.040, 0.004),
                (0.072, 0.096, 0.016, 0.042, 0.009), (-0.014, -0.046, 0.034, 0.042, 0.016), (0.034, 0.046, 0.040, 0.040, 0.013)],
        };
        return Solids.Of(locks.SelectMany(l =>
        {
            double x = l.Top, tip = l.Tip, middle = (x + tip) / 2, h = l.Half;
            // Front gives the head's surface as a negative z, -0.158 in the middle and about
            // -0.126 at x 0.1. The factors 0.86 and 0.90 draw the upper edge back into the cap, so
            // no rim stands off.
            Vector3 a = P(x - h, 0.118, Front(x - h) * 0.86), b = P(x + h, 0.118, Front(x + h) * 0.86), m = P(x, 0.128, Front(x, l.Off) * 0.90);
            Vector3 left = P(middle - h * 0.9, 0.068, Front(middle - h * 0.9, l.Off * 0.6)),
                right = P(middle + h * 0.9, 0.068, Front(middle + h * 0.9, l.Off * 0.6));
            // The fold stands 0.010 further out than the tip's offset and so forms a ridge along
            // the lock.
            Vector3 fold = P(middle, 0.072, Front(middle, l.Off + 0.010)), end = P(tip, l.TipY, Front(tip, l.Off));
            // Two four-cornered faces meet along the ridge from m to fold, and two triangles close
            // the lock to its tip.
            return (Vector3[][])[[a, m, fold, left], [m, b, right, fold], [left, fold, end], [fold, right, end]];
        }), Any).Outwards(Vector3.UnitZ).TwoSided();
    }

    /// <summary>The head's front at a place beside its middle.</summary>
    private static double Front(double x, double off = 0) => -Math.Sqrt(Math.Max(0.0016, 0.158 * 0.158 - x * x * 0.92)) - off;

    private static Shape Lock(double x, double y, double z, double toX, double toY, double toZ, double width, double flat) =>
        Solids.Tuft(P(x, y, z), P(toX, toY, toZ), width, Any, flat);

    /// <summary>
    /// Wraps finished parts once; a second call would lift them by the head's height again.
    /// </summary>
    private static Shape Placed(Shape shape) => shape.Moved(0, Skeleton.HeadY, 0);
    private static Vector3 P(double x, double y, double z) => new((float)x, (float)y, (float)z);
}
