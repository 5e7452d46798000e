/*
 * Builds hats as shapes around the middle of the head. Make picks the outline, Lathe and Hood turn
 * it into facets, and In ties each part to a field of the colour picture, so one shape serves all
 * dyes. Last, Make lifts the hat to the head's height and hangs it on the head bone.
 */
namespace ContentBuilder.Models.People;

public enum Hat
{
    /// <summary>
    /// ItemMaker adds the value to 2100 to get the model number, so Witch is 2100 and Crown 2104;
    /// putting a new hat before others would renumber them.
    /// </summary>
    Witch, Hood, Band, Cap, Crown
}

/// <summary>Hats are made to sit on hair; their colour is that of the coat.</summary>
public static class HeadGear
{
    private const string Any = Paint.White;

    /// <summary>Hats under which no hair would fit.</summary>
    public static bool HidesHair(Hat hat) => hat == Hat.Hood;

    public static Shape Make(Hat hat)
    {
        Shape shape = hat switch
        {
            Hat.Witch => (Lathe([(0.15, 0), (0.275, -0.012), (0.278, 0.004), (0.158, 0.028), (0.125, 0.11), (0.075, 0.20), (0.03, 0.27),
                (0, 0.30)], 11, 0.03).In(Swatch.Top)
                + Lathe([(0.163, 0.02), (0.152, 0.056)], 11).In(Swatch.Trim)).TurnedZ(0.10).TurnedX(0.12).Moved(0, 0.078, 0.018),
            Hat.Hood => Hood(),
            Hat.Band => Lathe([(0.165, 0.052), (0.168, 0.086)], 12).In(Swatch.Trim),
            Hat.Cap => (Lathe([(0.184, 0), (0.188, 0.05), (0.145, 0.118), (0, 0.14)], 11).In(Swatch.Top)
                + Lathe([(0.196, -0.01), (0.198, 0.024)], 11).In(Swatch.Trim)
                + Solids.Tuft(new(0.12f, 0.04f, 0.03f), new(0.20f, 0.23f, 0.10f), 0.03, Any, 0.4).In(Swatch.Scarf)).TurnedZ(-0.06).Moved(0, 0.068, 0.01),
            _ => Lathe([(0.112, 0.145), (0.128, 0.205)], 8).In(Swatch.Trim).TwoSided(),
        };
        return shape.Moved(0, Skeleton.HeadY, 0).Hang("head");
    }

    private static Shape Hood()
    {
        (Vector3[] points, int[][] triangles) = Solids.BallParts(2);
        Shape hood = Solids.Of(triangles.Select(t =>
            Array.ConvertAll(t, i => points[i] * new Vector3(0.183f, 0.186f, 0.178f) + new Vector3(0, 0.012f, 0.022f))).Where(static t =>
        {
            Vector3 c = (t[0] + t[1] + t[2]) / 3;
            // Keeps or drops whole triangles by their middle: one at (0, 0, -0.15) goes, to open
            // the face, one at (0, 0.12, -0.1) stays above it, and those below -0.115 go, to leave
            // the neck free.
            return !(c.Z < -0.035f && c.Y < 0.105f && Math.Abs(c.X) < 0.15f) && c.Y >= -0.115f;
        }), Any).Outwards(new(0, 0.012f, 0.022f)).TwoSided();
        return (hood + Solids.Tuft(new(0, 0.13f, 0.13f), new(0, 0.02f, 0.30f), 0.08, Any, 0.8, 5)).In(Swatch.Top);
    }

    private static Shape Lathe((double, double)[] outline, int sides, double rough = 0) =>
        Solids.Lathe(outline, sides, Any, even: true, cap: false, rough: rough);
}
