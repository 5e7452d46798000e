/*
 * Makes weathered stones and the glowing things that stand among them. Shading is often written
 * straight into the face colours, by side or by normal, before a part is turned into place.
 * Crystals and Pillar borrow boulders from Rocks, and Pillar takes its horn from Horns. Runes is
 * the flat one: its marks lie 0.016 above the ground and are turned to face up.
 */
namespace ContentBuilder.Models.Props;

/// <summary>Old stones, and what shines among them.</summary>
public static class Ruins
{
    private const string Stone = "635E9E";

    /// <summary>A knee-high stone with a gem above it.</summary>
    public static Shape Waystone(string gem) => Solids.Lathe([(0.42, 0), (0.3, 0.25), (0.24, 0.95), (0.34, 1.05)], 5, Paint.HornOld)
        + Solids.Lathe([(0, 1.15), (0.18, 1.42), (0, 1.75)], 4, gem, even: true, cap: false).Varied(2, 0.1).As(Finish.Glow);

    public static Shape Crystals(string colour)
    {
        // The fixed seed gives the same cluster each time; only the colour differs.
        var dice = new Dice(11);
        return Rocks.Make(5, 0.7).Painted(Stone) + Shape.Of(Enumerable.Range(0, 5).Select(i =>
        {
            // The first crystal is the tall, nearly upright one and uses no dice. The others lean
            // by 0.45 to 0.8 and are then turned in steps of 1.5 radians, which spreads them
            // around it.
            double height = i == 0 ? 2.2 : dice.Between(0.9, 1.5);
            return Solids.Lathe([(0.1 * height, 0), (0.16 * height, 0.7 * height), (0, height)], 5, colour, even: true, cap: false)
                .Each(static (f, side) => f with { Colour = f.Colour * (0.62f + side % 5 * 0.095f) })
                .As(Finish.Glow).TurnedX(i == 0 ? 0.08 : dice.Between(0.45, 0.8)).TurnedY(i * 1.5);
        }));
    }

    public static Shape Mushroom(string colour)
    {
        // Only the cap glows. Its colour is scaled by the normal: 0.96 for a face looking straight
        // up, 0.48 for one looking straight down.
        Shape one = Solids.Lathe([(0.24, 0), (0.15, 0.7), (0.17, 1.4)], 6, "E6E0FF", cap: false)
            + Solids.Lathe([(0.15, 1.4), (0.95, 1.3), (0.8, 1.65), (0.42, 1.92), (0, 2)], 9, colour, cap: false)
                .Each(static f => f with { Colour = f.Colour * (0.72f + 0.24f * f.Normal.Y - 0.1f * f.Normal.X) }).As(Finish.Glow);
        // The small one is a copy, so it keeps the shading of the upright one although it is
        // tilted afterwards.
        return one + one.Scaled(0.45).TurnedZ(-0.25).Moved(0.7, 0, -0.4);
    }

    /// <summary>A rock about 4 high, for the side of a gorge.</summary>
    public static Shape Crag(int seed) =>
        Solids.Lathe([(2, -1), (1.85, 1.2), (1.35, 2.6), (0.6, 3.4 + seed % 3 * 0.5)], 6, Stone)
            .Bent(p => p + new Vector3(Off(p, seed), Off(p, seed + 9), Off(p, seed + 17)) * 0.8f).Varied(seed, 0.06);

    /// <summary>A horn that leans toward -z, or what is left of one.</summary>
    public static Shape Pillar(bool whole) => Solids.Box(1.9, 0.8, 1.9, Stone, top: 0.84) + (whole
        ? Horns.One([(0, 0.6), (0.35, 2.8), (0.1, 4.8), (-0.9, 6.4), (-2, 7.3)], [0.66, 0.55, 0.45, 0.3, 0.04], Paint.HornOld)
        : Horns.One([(0, 0.6), (0.25, 2.2)], [0.66, 0.56], Paint.HornOld) + Rocks.Make(6, 0.6).Moved(1.4, 0, -0.8));

    /// <summary>A shining ring of marks on flat ground.</summary>
    public static Shape Runes(double radius, string colour) => Shape.Of(Enumerable.Range(0, 24).Select(i =>
        Solids.Disc(0, 0, 0, i % 2 == 0 ? 0.6 : 0.16, i % 2 == 0 ? 0.1 : 0.5, colour, sides: 4)
            .TurnedX(Math.PI / 2).Moved(0, 0.016, radius).TurnedY(i * Math.Tau / 24))).Outwards(new(0, -1, 0)).As(Finish.Glow).Marking();

    /// <summary>
    /// The shift depends only on the rounded position and the seed, so corners that several faces
    /// share move together and the rock does not tear open. Crag passes three seeds to get a
    /// separate shift for each axis.
    /// </summary>
    private static float Off(Vector3 corner, int seed) =>
        (float)Noise.Hash((int)MathF.Round(corner.X * 20 + corner.Y * 70), (int)MathF.Round(corner.Z * 20), seed) - 0.5f;
}
