/*
 * Builds wings, a quiver, pauldrons and a mantle from simple solids, set at their final heights on
 * the figure. Each ends in Hang, which gives its facets bones; by these ItemMaker knows to write
 * the skeleton along with the shape. The pauldrons follow the arms, the others the chest.
 */
namespace ContentBuilder.Models.People;

/// <summary>What is worn on the back and the shoulders, in the figure's own space. It hangs on the body's bones and bends with them.</summary>
public static class Ornaments
{
    /// <summary>
    /// Further feathers are shorter and lower: the tips go from x 0.38, y 0.76 to x 0.23, y 0.415.
    /// </summary>
    public static Shape Wings() => Shape.Of(
        from x in (int[])[-1, 1]
        from feather in Enumerable.Range(0, 4)
        select Solids.Tuft(new(x * 0.03f, 0.54f, 0.1f), new(x * (0.38f - feather * 0.05f), 0.76f - feather * 0.115f, 0.19f), 0.05,
            feather % 2 == 0 ? Paint.White : "D8E6FF", 0.6)).Hang("chest");

    public static Shape Quiver() => (Solids.Stick(new(0, -0.13f, 0), new(0, 0.12f, 0), 0.036, 0.046, 7, Paint.Leather)
        + Solids.Stick(new(0, 0.09f, 0), new(0, 0.125f, 0), 0.05, 0.05, 7, Paint.Hem)
        + Shape.Of(((float[])[-1, 0, 1]).Select(static x => Solids.Tuft(new(x * 0.02f, 0.12f, 0), new(x * 0.035f, 0.24f, 0), 0.018, "E8605A"))))
        .TurnedZ(0.7).Moved(0, 0.49, 0.135).Hang("chest");

    /// <summary>
    /// Negative x is the right side; the turn takes its sign from x, so the two mirror each other.
    /// </summary>
    public static Shape Pauldrons() => Shape.Of(((int[])[-1, 1]).Select(static x =>
        (Solids.Lathe([(0.085, 0), (0.074, 0.04), (0.04, 0.068), (0, 0.076)], 8, Paint.Hem, even: true)
            + Solids.Stick(new(0, 0.06f, 0), new(0, 0.13f, 0), 0.02, 0, 5, Paint.Wall))
        .TurnedZ(x * -0.7).Moved(x * Skeleton.Waist, Skeleton.ShoulderY - 0.02, 0).Hang(x < 0 ? "arm_R" : "arm_L")));

    public static Shape Mantle() => (Solids.Lathe([(0.19, 0.535), (0.165, 0.61), (0.06, 0.665)], 10, "8A2F45", even: true, cap: false, depth: 0.72)
        + Solids.Lathe([(0.196, 0.52), (0.19, 0.545)], 10, Paint.Wall, even: true, cap: false, depth: 0.73)).TwoSided().Hang("chest");
}
