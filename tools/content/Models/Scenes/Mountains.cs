/*
 * Builds one mountain ridge as a faceted sheet. Make first lays a jittered grid of corners, from
 * the foot at z to the back at z + depth, then cuts each cell into two triangles and colours them
 * by height and steepness. The same arguments are fed to the noise each time, and nothing is
 * stored.
 */
namespace ContentBuilder.Models.Scenes;

/// <summary>Ridges far behind the land, with snow on top.</summary>
public static class Mountains
{
    private const int Rows = 7;

    /// <param name="z">Where the foot begins.</param>
    /// <param name="peaks">How close the peaks stand: 0.004 gives few wide ones.</param>
    public static Shape Make(int seed, double z, double depth, double highest, double peaks, string colour, double halfWidth = 900)
    {
        int columns = (int)Math.Round(halfWidth / 13);
        Vector3[][] grid = [.. Enumerable.Range(0, Rows + 1).Select(r => Enumerable.Range(0, columns + 1).Select(k =>
        {
            double x = (k + (Noise.Hash(k, r, seed) - 0.5) * 0.7 + r % 2 * 0.5) / columns * 2 * halfWidth - halfWidth, t = (double)r / Rows;
            // Climbs to full height just past the middle, then sinks only to 0.64 at the back,
            // where the sheet ends open.
            double slope = t < 0.55 ? Math.Pow(t / 0.55, 1.15) : 1 - (t - 0.55) * 0.8;
            double ridge = 1 - Math.Abs(Noise.Rough(x * peaks, seed * 7.3, seed, 3) * 2 - 1);
            double folds = 0.72 + 0.56 * (Noise.Rough(x * peaks * 4 + r * 0.31, r * 0.7 + seed, seed + 5, 2) - 0.2);
            // At the foot the slope is 0, so that edge lies at -6, below the sea's level of 0.
            // "highest" is a scale and not a cap: 126 with slope and ridge 1 and folds 0.888 gives
            // about 139.
            return new Vector3((float)x, (float)(-6 + highest * slope * Math.Pow(ridge, 2.1) * folds * 1.3),
                (float)(z + t * depth + (Noise.Hash(k, r, seed + 1) - 0.5) * depth * 0.07));
        }).ToArray())];

        var faces = new List<Face>();
        Vector3 stone = Paint.Hex(colour), foot = Paint.Hex("8FD0A8");
        for (int r = 0; r < Rows; r++)
        {
            for (int k = 0; k < columns; k++)
            {
                Vector3 a = grid[r][k], b = grid[r][k + 1], c = grid[r + 1][k + 1], d = grid[r + 1][k];
                // Odd rows are shifted by half a column, so the cut changes sides to follow the
                // shorter diagonal.
                foreach (Vector3[] corners in (Vector3[][])(r % 2 == 1 ? [[a, d, c], [a, c, b]] : [[a, d, b], [d, c, b]]))
                {
                    var face = new Face(corners, stone) { Finish = Finish.Ground };
                    face = face.Normal.Y < 0 ? face.Turned() : face;
                    double y = face.Centre.Y;
                    bool snow = y > highest * (0.62 + 0.16 * Noise.Hash(k, r, seed + 3)) && face.Normal.Y > 0.28;
                    faces.Add(face with
                    {
                        Colour = snow ? Vector3.One
                            : Paint.Mix(stone, foot, Noise.Step(highest * 0.3, 0, y) * 0.55) * (float)(1
                            + (Noise.Hash(k * 5, r, seed + 2) - 0.5) * 0.08),
                    });
                }
            }
        }
        return new(faces);
    }
}
