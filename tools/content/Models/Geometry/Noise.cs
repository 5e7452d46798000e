namespace ContentBuilder.Models.Geometry;

/// <summary>Hills, woods and colour patches grow from these fields. All answers lie in 0 to 1.</summary>
public static class Noise
{
    /// <summary>A number of its own for each whole place.</summary>
    public static double Hash(int x, int y, int seed = 0)
    {
        int h = unchecked(x * 374761393 + y * 668265263 + seed * 1442695041);
        h = unchecked((h ^ (int)((uint)h >> 13)) * 1274126177);
        return (uint)(h ^ (int)((uint)h >> 16)) / 4294967296.0;
    }

    /// <summary>Smooth between the whole places.</summary>
    public static double Soft(double x, double y, int seed = 0)
    {
        int left = (int)Math.Floor(x), low = (int)Math.Floor(y);
        double u = Ease(x - left), v = Ease(y - low);
        return (Hash(left, low, seed) * (1 - u) + Hash(left + 1, low, seed) * u) * (1 - v)
            + (Hash(left, low + 1, seed) * (1 - u) + Hash(left + 1, low + 1, seed) * u) * v;
    }

    /// <summary>Several sizes of <see cref="Soft"/> on top of each other.</summary>
    public static double Rough(double x, double y, int seed = 0, int layers = 4)
    {
        double sum = 0, weight = 0.5, all = 0;
        for (int i = 0; i < layers; i++)
        {
            sum += Soft(x, y, seed + i) * weight;
            all += weight;
            weight *= 0.5;
            x *= 2.03;
            y *= 2.03;
        }
        return sum / all;
    }

    /// <summary>0 at <paramref name="from"/>, 1 at <paramref name="to"/>, eased in between. The ends may be in either order.</summary>
    public static double Step(double from, double to, double x) => Ease(Math.Clamp((x - from) / (to - from), 0, 1));

    /// <summary>A round hill of height 1 around a place.</summary>
    public static double Hill(double x, double z, double centreX, double centreZ, double reachX, double reachZ)
    {
        double dx = (x - centreX) / reachX, dz = (z - centreZ) / reachZ;
        return Math.Exp(-(dx * dx + dz * dz));
    }

    private static double Ease(double t) => t * t * (3 - 2 * t);
}
