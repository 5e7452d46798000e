/*
 * Builds a house by stacking base, walls and roof, then laying door and windows on the walls as
 * flat faces without thickness. Make fixes the heights, and Openings repeats the windows for each
 * floor with the same FloorHeight. Front and Side make the single rectangles, and small steps in
 * depth decide which of them covers which.
 */
namespace ContentBuilder.Models.Props;

public static class Houses
{
    private const double FloorHeight = 2.6;

    /// <summary>The door looks toward -z.</summary>
    public static Shape Make(int seed, double width, double depth, string roof, int floors = 1)
    {
        double height = FloorHeight * floors;
        // The walls widen by 1.04 toward the top, and the roof is measured from that wider edge.
        // It sits at height + 0.38 while the walls end at height + 0.4, so the two overlap.
        Shape house = Solids.Box(width + 0.3, 0.5, depth + 0.3, Paint.Rock, top: 0.98)
            + Solids.Box(width, height, depth, Paint.Wall, top: 1.04).Moved(0, 0.4, 0)
            + Solids.Gable(width * 1.04, width * 0.62, depth * 1.04, roof, over: 0.45).Moved(0, height + 0.38, 0);
        foreach (int side in (int[])[-1, 1])
        {
            house += Solids.Box(0.22, height + 0.1, 0.22, Paint.Beam).Moved(side * width * 0.5, 0.4, -depth * 0.5)
                + Solids.Box(0.22, height + 0.1, 0.22, Paint.Beam).Moved(side * width * 0.5, 0.4, depth * 0.5);
        }
        // Outwards turns the flat faces away from a point inside the house, so Front and Side need
        // not order their corners differently for opposite walls. It is applied before the marks
        // join the solids.
        house += Openings(width, depth, floors).Outwards(new(0, 1, 0)).Marking();
        return (house + Solids.Box(0.6, 1.6, 0.6, Paint.RockDark).Moved(width * 0.24, height + width * 0.24, depth * 0.2)).Varied(seed, 0.025);
    }

    private static Shape Openings(double width, double depth, int floors)
    {
        // The factor 1.045 and the extra 0.03 keep the marks clear of the walls, which lean out to
        // 1.04 at the top. Smaller z is nearer the viewer: frame at -0.02, door boards at -0.04,
        // planks at -0.06, knob at -0.08.
        double front = -depth / 2 * 1.045 - 0.03;
        Shape marks = Front(-width * 0.16, 0.45, front - 0.02, 0.95, 1.7, Paint.Beam) + Door(-width * 0.16, front - 0.04);
        for (int floor = 0; floor < floors; floor++)
        {
            // On the ground floor the door takes the place of the left window.
            foreach (double x in floor > 0 ? (double[])[-0.26, 0.26] : [0.26])
            {
                // Only the pane glows, as the call binds to the second Front. It starts 0.1 higher
                // and is 0.2 smaller both ways, which leaves a frame of 0.1 all round.
                marks += Front(x * width, 1.2 + floor * FloorHeight, front - 0.02, 0.98, 1.06, Paint.Beam)
                    + Front(x * width, 1.3 + floor * FloorHeight, front - 0.04, 0.78, 0.86, Paint.Light).As(Finish.Glow);
            }
            foreach (int side in (int[])[-1, 1])
            {
                foreach (double z in (double[])[-0.22, 0.22])
                {
                    marks += Side(side * (width / 2 * 1.045 + 0.03), 1.25 + floor * FloorHeight, z * depth, 0.95, 1, Paint.Beam)
                        + Side(side * (width / 2 * 1.045 + 0.05), 1.34 + floor * FloorHeight, z * depth, 0.76, 0.82, Paint.Light).As(Finish.Glow);
                }
            }
        }
        return marks;
    }

    /// <summary>Three boards, two planks across them, and a knob.</summary>
    private static Shape Door(double x, double z) =>
        Shape.Of(((int[])[-1, 0, 1]).Select(i => Front(x + i * 0.235, 0.5, z, 0.215, 1.5, i == 0 ? "7E5860" : "75515A")))
        + Front(x, 0.5, z + 0.01, 0.7, 1.5, "4E3540")
        + Front(x, 0.74, z - 0.02, 0.66, 0.13, Paint.Trunk) + Front(x, 1.62, z - 0.02, 0.66, 0.13, Paint.Trunk)
        + Solids.Disc(x + 0.24, 1.2, z - 0.04, 0.055, 0.055, Paint.Hem, sides: 6);

    /// <summary>
    /// x is the middle of the rectangle, but y is its lower edge.
    /// </summary>
    private static Shape Front(double x, double y, double z, double width, double height, string colour) =>
        Solids.Of([[P(x - width / 2, y, z), P(x + width / 2, y, z), P(x + width / 2, y + height, z), P(x - width / 2, y + height, z)]], colour);

    private static Shape Side(double x, double y, double z, double width, double height, string colour) =>
        Solids.Of([[P(x, y, z - width / 2), P(x, y, z + width / 2), P(x, y + height, z + width / 2), P(x, y + height, z - width / 2)]], colour);

    private static Vector3 P(double x, double y, double z) => new((float)x, (float)y, (float)z);
}
