/*
 * Lays the square that people walk in and the hills around it as separate sets of faces. Near
 * bends a grid so that its middle follows the path, then splits it into tiles; Far builds rings
 * whose inner edge slips under the square. Both take heights through P and colours through
 * Ground.Facet. Place and Uv are inverses: the shadow picture is made with one and read with the
 * other, so they must change together.
 */
namespace ContentBuilder.Models.Scenes;

/// <summary>The ground of the meadow: small triangles along the path, larger ones beside it, and a wide ring of hills around.</summary>
public static class MeadowGround
{
    private const int Rows = 120, Columns = 72, Tiles = 5, Sectors = 48;
    private const double Half = MeadowLand.Half, FirstRing = 79, RingGrowth = 1.19, LastRing = 900;

    /// <summary>In square tiles, so that a camera draws only some.</summary>
    public static IEnumerable<(string Name, Shape Shape)> Near()
    {
        Vector3[][] grid = [.. Enumerable.Range(0, Rows + 1).Select(static r => Enumerable.Range(0, Columns + 1).Select(k =>
        {
            // The outline gets neither jitter nor shift, so it stays an exact square for Far to
            // meet.
            bool edge = k is 0 or Columns || r is 0 or Rows;
            double row = r + (edge ? 0 : (Noise.Hash(k, r, 2) - 0.5) * 0.8), side = (k + (edge ? 0 : (Noise.Hash(k, r, 1) - 0.5) * 0.8 + r % 2 * 0.5)) / Columns * 2 - 1;
            // Columns crowd toward the path: at side 0.5 the share is 0.13 + 0.16 = 0.29, so half
            // the columns of a side cover 29 % of its width. At the edge the share is 1 and the
            // path's bend has no effect left.
            double z = MeadowLand.MiddleZ + (row / Rows * 2 - 1) * Half, share = 0.26 * Math.Abs(side) + 0.74 * Math.Pow(Math.Abs(side), 2.2);
            return P(Math.Sign(side) * share * Half + MeadowLand.PathX(z) * (1 - share), z);
        }).ToArray())];
        var faces = new List<Face>();
        for (int r = 0; r < Rows; r++)
        {
            for (int k = 0; k < Columns; k++)
            {
                Vector3 a = grid[r][k], b = grid[r][k + 1], c = grid[r + 1][k + 1], d = grid[r + 1][k];
                faces.AddRange(((Vector3[][])(r % 2 == 1 ? [[a, d, c], [a, c, b]] : [[a, d, b], [d, c, b]]))
                    .Select(static t => Ground.Facet(t, MeadowLand.Colour)).Select(static f => f with { Uv = [.. f.Corners.Select(Uv)] }));
            }
        }
        return faces.GroupBy(static f => (Tile(f.Centre.X), Tile(f.Centre.Z - MeadowLand.MiddleZ))).OrderBy(static g => g.Key).Select(static g => ($"ground_{g.Key.Item1}_{g.Key.Item2}", new Shape(g)));
    }

    /// <summary>The hills around, which nobody reaches. They lie a little lower where both meet.</summary>
    public static Shape Far()
    {
        var faces = new List<Face>();
        int ring = 0;
        for (double radius = FirstRing; radius < LastRing; radius *= RingGrowth, ring++)
        {
            for (int i = 0; i < Sectors; i++)
            {
                Vector3 a = At(ring, i), b = At(ring, i + 1), c = At(ring + 1, i + 1), d = At(ring + 1, i);
                faces.AddRange(((Vector3[][])((ring + i) % 2 == 1 ? [[a, b, c], [a, c, d]] : [[a, b, d], [b, c, d]]))
                    .Select(Ground.AboveWater).Where(static t => t.Length > 2).Select(static t => Ground.Facet(t, MeadowLand.Colour)));
            }
        }
        return new(faces);
    }

    /// <summary>The place of a point of the ground's picture.</summary>
    public static (double X, double Z) Place(double u, double v) => ((u * 2 - 1) * Half, (v * 2 - 1) * Half + MeadowLand.MiddleZ);

    private static Vector2 Uv(Vector3 p) => new((float)(p.X / Half + 1) / 2, (float)((p.Z - MeadowLand.MiddleZ) / Half + 1) / 2);

    /// <summary>
    /// Tiles are 160 / 5 = 32 m wide; 0 gives 2.5 and so tile 2. The clamp keeps a value on the far
    /// edge in tile 4.
    /// </summary>
    private static int Tile(double from) => Math.Clamp((int)((from / Half + 1) / 2 * Tiles), 0, Tiles - 1);

    private static Vector3 At(int ring, int sector)
    {
        // Sector 48 is sector 0 again, with the same jitter, which closes the ring.
        int i = sector % Sectors;
        double radius = FirstRing * Math.Pow(RingGrowth, ring) * (1 + (ring == 0 ? 0 : (Noise.Hash(i, ring, 5) - 0.5) * 0.1)), angle = Math.Tau * (i + ring % 2 * 0.5) / Sectors;
        // The first ring is square, as the meadow is.
        double square = ring == 0 ? 1 / Math.Max(Math.Abs(Math.Sin(angle)), Math.Abs(Math.Cos(angle))) : 1;
        Vector3 p = P(Math.Sin(angle) * radius * square, Math.Cos(angle) * radius * square + MeadowLand.MiddleZ);
        // The square's corners reach 113 m from the middle, so the rings at about 94 and 112 m
        // pass under it too and are lowered like the first.
        return p with { Y = p.Y - (ring < 3 ? 0.3f : 0) };
    }

    private static Vector3 P(double x, double z) => new((float)x, (float)MeadowLand.Height(x, z), (float)z);
}
