/*
 * Lays out the land as a pure function of x and z, then sets trees, houses, rocks and plants on
 * it. Height and PathX decide nearly everything: the mesh, the colours and the tests for free
 * ground all ask them, so a change there moves the whole scene. The constructor fills Things and
 * Plants once, and one Dice runs through Woods and then Meadow.
 */
using ContentBuilder.Models.Props;

namespace ContentBuilder.Models.Scenes;

/// <summary>The land behind the first screen: a bay with the lamp tower, seen from a hill.</summary>
public sealed class TitleLandscape
{
    public const double TowerX = 58, TowerZ = 176, TowerScale = 1.15, TowerSink = -0.6;

    /// <summary>Picture and camera were made for each other.</summary>
    public static readonly Vector3 Eye = new(0, (float)(Height(0, -10) + 4.6), -10), LookAt = new(5, Eye.Y - 5.2f, 50);

    public const float FieldOfView = 44;

    public TitleLandscape()
    {
        // The order of draws is part of the picture: one draw more or less in Woods shifts each
        // later tree and also the whole meadow.
        var dice = new Dice(77);
        Woods(dice);
        Village();
        Foreground();
        Meadow(dice);
    }

    /// <summary>What stands firm.</summary>
    public Landscape Things { get; } = new(Height);

    /// <summary>Flowers and grass before the eye.</summary>
    public Landscape Plants { get; } = new(Height);

    /// <summary>
    /// The ground mesh and the shadow picture are both made from this grid, so they share one
    /// layout.
    /// </summary>
    public static readonly GroundGrid Grid = new(0, -10, -8.5, 360, Drift: 0.06);

    public static Shape GroundMesh() => Grid.Mesh(new(Height), Colour);

    public static Vector3 Colour(Vector3 at, Vector3 normal) => Paint.Mix(Ground.Grassland(at, normal), Paint.Hex(Paint.Path), PathShare(at.X, at.Z));

    public static Shape Glints(string colour) => new(Enumerable.Range(0, 90).Select(k =>
    {
        // The places come from k by hashing, not from dice, so each call gives the same glints in
        // the same order. TitleMaker calls this once for each group and relies on it.
        double z = 118 + Noise.Hash(k, 1, 5) * 150, x = (Noise.Hash(k, 2, 5) * 2 - 1) * z * 0.72 + 20;
        // Null stands for a glint on land, in water too shallow, or in the ellipse around the
        // tower's rock. OfType drops these, so fewer than 90 may remain.
        return Height(x, z) > -2.2 || Math.Pow((x - TowerX) / 17, 2) + Math.Pow((z - TowerZ) / 16, 2) < 1 ? null
            : SeaMesh.Glint(x, z, 1.2 + Noise.Hash(k, 3, 5) * 2.6, Paint.Hex(colour));
    }).OfType<Face>());

    /// <summary>
    /// The bends are a sine that fades in with z. Beyond z = 8 the path also drifts right by 0.3
    /// for each unit, which makes 30 at z = 108.
    /// </summary>
    public static double PathX(double z) => 2.2 + Math.Sin(z * 0.075 - 0.2) * 6.5 * Noise.Step(-6, 30, z) + Math.Max(0, z - 8) * 0.3;

    public static double Height(double x, double z)
    {
        double h = 2.6 + Noise.Rough(x * 0.03, z * 0.03, 3) * 4 - 1;
        h += 15 * Noise.Hill(x, z, -4, -6, 34, 27) + 3.2 * Noise.Hill(x, z, -26, 16, 16, 18) + 2.4 * Noise.Hill(x, z, 22, 10, 13, 13);
        h += 13 * Noise.Hill(x, z, -84, 80, 44, 60) + 8 * Noise.Hill(x, z, 128, 90, 46, 50);
        h += 12 * Noise.Hill(x, z, 190, 230, 80, 60) + 15 * Noise.Hill(x, z, -150, 250, 90, 70);
        // The minus holds for the whole sum, so both hills are hollows here and together dig the
        // bay.
        h -= 13 * Noise.Hill(x, z, 46, 190, 104, 76) + 9 * Noise.Hill(x, z, -30, 172, 58, 40);
        // Centred on zero, this roughness lifts and lowers alike. It fades in from z = 6 to 50, so
        // the ground near the girl stays smooth.
        h += (Noise.Rough(x * 0.11, z * 0.11, 9) - 0.5) * 1.7 * Noise.Step(6, 50, z);
        // Lifts the tower's rock out of the bay dug above.
        return h + 10 * Noise.Hill(x, z, TowerX, TowerZ, 15, 13);
    }

    /// <summary>
    /// The path widens with distance: at z = 100 the divisor is 1.6, so full colour reaches 1.52
    /// from the middle and the edge ends at 2.8. Between z = 104 and 118 it fades out.
    /// </summary>
    private static double PathShare(double x, double z) =>
        Noise.Step(1.75, 0.95, Math.Abs(x - PathX(z)) / (1 + Math.Max(0, z) * 0.006)) * Noise.Step(118, 104, z);

    /// <summary>
    /// The strip kept free widens as well: 3.4 at z = 0, 4.6 at z = 100.
    /// </summary>
    private static bool IsFree(double x, double z) => Height(x, z) > 1.4 && Math.Abs(x - PathX(z)) > 3.4 + z * 0.012;

    private void Woods(Dice dice)
    {
        // Ends at 120 trees or after 420 tries, whichever comes first, so a stricter test below
        // may simply give a thinner wood.
        for (int k = 0, trees = 0; k < 420 && trees < 120; k++)
        {
            double z = 26 + dice.Next() * 230, x = (dice.Next() * 2 - 1) * (z * 0.98 + 8), path = PathX(z);
            // The draw inside this condition happens only where the tests before it let the place
            // through and it lies in that rectangle. Reordering the tests therefore changes all
            // later draws. There, about one tree in five is kept.
            if (Noise.Rough(x * 0.025, z * 0.025, 44) < 0.47 || !IsFree(x, z) || Height(x, z) < 2
                || (x > path - 10 && x < path + 52 && z > 54 && z < 130) // the village
                || Math.Abs(x - path) < 5 + z * 0.05
                || (z < 62 && x > 2 && x < 26 && dice.Next() < 0.8)
                || Math.Pow((x - TowerX) / 26, 2) + Math.Pow((z - TowerZ) / 22, 2) < 1)
            {
                continue;
            }
            double which = dice.Next();
            TreeKind kind = which < 0.5 ? TreeKind.Round : which < 0.8 ? TreeKind.Pine : TreeKind.Tall;
            Foliage foliage = dice.Next() < 0.12 ? Foliage.Gold : Foliage.Of(kind);
            // Trees beyond z = 110 get the lowest detail, and the seed is the try's number, not
            // the tree's.
            Things.Put(Trees.Make(k, 5 + dice.Next() * 4.2, kind, foliage, z > 110 ? 0 : 1), x, z, dice.Next() * 6);
            trees++;
        }
    }

    private void Village()
    {
        (double X, double Z, double Turn, string Roof, double Width)[] village = [
            (24, 70, 0.5, Paint.RoofCoral, 4.4), (33, 76, -0.3, Paint.RoofTeal, 4), (42, 71, 0.15, Paint.RoofCoral, 5), (29, 88, 0.2, Paint.RoofCoral, 4.2),
            (39, 90, -0.4, Paint.RoofCoral, 4.6), (50, 83, 0.5, Paint.RoofTeal, 4.4), (20, 84, -0.2, Paint.RoofTeal, 4), (58, 74, -0.15, Paint.RoofCoral, 4.4),
            (48, 97, 0.1, Paint.RoofCoral, 4.2), (66, 86, 0.3, Paint.RoofCoral, 4)];
        for (int i = 0; i < village.Length; i++)
        {
            (double x, double z, double turn, string roof, double width) = village[i];
            // Houses too near the water are left out. Seed and form come from the place in the
            // list, so the others stay as they are.
            if (Height(x, z) > 0.8)
            {
                Things.Put(Houses.Make(i + 1, width, width * 1.2, roof, i % 3 == 0 ? 2 : 1), x, z, turn, raise: -0.5, reach: 2);
            }
        }
        // TitleMaker works out the lamp's place from the same constants, so the tower must be
        // moved through them.
        Things.Put(LampTower.Make(), TowerX, TowerZ, scale: TowerScale, raise: TowerSink, reach: 4);
        foreach ((double x, double z, double size) in ((double, double, double)[])[(46, 169, 2.4), (68, 171, 2), (52, 165, 1.5),
            (64, 164, 1.3), (72, 179, 2.6), (43, 177, 2)])
        {
            Things.Put(Rocks.Make((int)x, size), x, z, raise: -0.4);
        }
    }

    private void Foreground()
    {
        foreach ((double x, double z, double height, TreeKind kind, bool blossom) in ((double, double, double, TreeKind, bool)[])[
            (-13.5, 11, 9.5, TreeKind.Round, false), (-17.5, 17, 11, TreeKind.Round, false), (-10.8, 19, 6.5, TreeKind.Tall, false),
            (-21, 26, 10, TreeKind.Pine, false),
            (15.5, 13.5, 8.6, TreeKind.Round, true), (20, 20, 8, TreeKind.Pine, false), (24.5, 25, 9, TreeKind.Round, false),
                (19, 28, 6, TreeKind.Tall, false)])
        {
            // The turn is simply x, so neighbours don't face the same way. These trees get detail
            // 2, more than any in Woods.
            Things.Put(Trees.Make(Seed(x * 3 + z + 40), height, kind, blossom ? Foliage.Blossom : Foliage.Of(kind), 2), x, z, x);
        }
        foreach ((double x, double z, double size) in ((double, double, double)[])[(7.4, 4.2, 0.55), (8.3, 5, 0.32), (-6.5, 6.5, 0.7),
            (11, 10, 0.8), (-4.4, 3, 0.26)])
        {
            Things.Put(Rocks.Make(Seed(x * 7 + 50), size), x, z, raise: -0.08, reach: 0.5);
        }
        foreach ((double x, double z) in ((double, double)[])[(9, 8), (-8.5, 9), (13, 16), (-7, 15)])
        {
            Things.Put(Trees.Bush((int)(x * 5 + 40), 1.1), x, z, reach: 0.8);
        }
    }

    private void Meadow(Dice dice)
    {
        for (int k = 0; k < 150; k++)
        {
            // The power crowds flowers toward the eye: a draw of 0.5 gives z of about 5 rather
            // than 8.5. The width grows with z, much like the view from the eye at z = -10.
            double z = -3.5 + Math.Pow(dice.Next(), 1.5) * 24, x = (dice.Next() * 2 - 1) * (z + 9) * 0.95;
            if (IsFree(x, z) && Noise.Rough(x * 0.2, z * 0.2, 66) >= 0.46)
            {
                Plants.Sow(Props.Plants.Flower(k + 1, Props.Plants.Petal(dice.Next())), x, z, 1 + dice.Next() * 0.5);
            }
        }
        for (int k = 0; k < 420; k++)
        {
            double z = -4 + Math.Pow(dice.Next(), 1.6) * 34, x = (dice.Next() * 2 - 1) * (z + 9) * 0.95;
            if (IsFree(x, z))
            {
                // Colour and size are drawn only for free places, so a change to IsFree also
                // alters the tufts that follow.
                string colour = dice.Next() < 0.5 ? "7CCB63" : "B6DC68";
                Plants.Sow(Props.Plants.Grass(k, colour, 1 + dice.Next() * 0.8), x, z);
            }
        }
    }

    /// <summary>
    /// Rounds halves upward, below zero too: 4.5 gives 5, where Math.Round would give 4. Some
    /// places above do end in a half.
    /// </summary>
    private static int Seed(double value) => (int)Math.Floor(value + 0.5);
}
