namespace ContentBuilder.Models.Scenes;

/// <summary>A valley with a path from the meadow through an old gate to the corner of a town. In metres around the place where players arrive.</summary>
public static class MeadowLand
{
    /// <summary>Half the side of the part that people walk in, and its middle.</summary>
    public const double Half = 80, MiddleZ = 30;

    public const double TownX = 31, TownZ = 78;

    public static double Height(double x, double z)
    {
        double from = Math.Sqrt(x * x + (z - 6) * (z - 6)), around = Math.Sqrt(x * x + (z - MiddleZ) * (z - MiddleZ));
        double h = 3 + (Noise.Rough(x * 0.05, z * 0.05, 3) - 0.5) * 1.6 * Noise.Step(4, 22, from);
        h += 7 * Noise.Hill(x, z, -46, 46, 22, 30) + 9 * Noise.Hill(x, z, 58, 70, 30, 30) * Noise.Step(3, 26, Town(x, z)) + 3 * Noise.Hill(x, z, -20, 90, 30, 20);
        h -= 9 * Noise.Hill(x, z, 20, 170, 90, 50);
        // The valley is open toward the sea only.
        return h + 14 * Noise.Step(80, 190, around) * Noise.Step(120, 30, z) * (0.35 + Noise.Rough(x * 0.013, z * 0.013, 61));
    }

    public static double PathX(double z) => -1.5 + Math.Sin(z * 0.07) * 3 + z * 0.1;

    /// <summary>0 beside the paths, up to 1 on them.</summary>
    public static double PathShare(double x, double z)
    {
        double main = Noise.Step(2.1, 1.2, Math.Abs(x - PathX(z))) * Noise.Step(150, 130, z), side = Noise.Step(1.9, 1.0, Math.Abs(z - SideZ(x))) * Noise.Step(4, 7, x) * Noise.Step(TownX, TownX - 2, x);
        return Math.Max(main, side) * (0.75 + 0.25 * Noise.Rough(x * 0.8, z * 0.8, 3));
    }

    /// <summary>The stones of the town's square.</summary>
    public static double SquareShare(double x, double z) => Noise.Step(7.6, 6.4, Town(x, z) + Noise.Rough(x * 0.6, z * 0.6, 8));

    public static Vector3 Colour(Vector3 at, Vector3 normal)
    {
        Vector3 colour = Paint.Mix(Ground.Grassland(at, normal, 0.5, 0.78), Paint.Hex(Paint.Path), PathShare(at.X, at.Z));
        return Paint.Mix(colour, Paint.Hex("E3D3DA"), SquareShare(at.X, at.Z));
    }

    /// <summary>Free for a tree or a bush.</summary>
    public static bool IsFree(double x, double z) => Height(x, z) > 1.6 && Math.Abs(x - PathX(z)) > 3.6 + Math.Max(0, z) * 0.03
        && !(Math.Abs(x) < 10 && z is > -8 and < 24) && Town(x, z) > 20 && !(x is > 0 and < TownX && Math.Abs(z - SideZ(x)) < 5);

    private static double SideZ(double x) => TownZ - 3 + Math.Sin(x * 0.2) * 1.5;
    private static double Town(double x, double z) => Math.Sqrt((x - TownX) * (x - TownX) + (z - TownZ) * (z - TownZ));
}
