/*
 * Makes a strip of ground for one viewpoint as a mesh of uneven triangles, cut off at the water.
 * Make lays jittered rows from near to far, joins neighbouring rows into triangles, sends these
 * through AboveWater and gives what is left to Paint for its direction and colour. The colours
 * come from the caller's function.
 */
namespace ContentBuilder.Models.Scenes;

/// <summary>Uneven triangles that are small near the eye and grow with the distance.</summary>
public static class GroundMesh
{
    private const int Columns = 76;

    /// <param name="first">Depth of the nearest row; the others grow by <paramref name="grow"/> for each metre of distance from <paramref name="eyeZ"/>.</param>
    /// <param name="paint">The colour by centre and normal.</param>
    public static Shape Make(Landscape land, double eyeX, double eyeZ, double from, double to, Func<Vector3, Vector3, Vector3> paint,
        double first = 0.42, double grow = 0.026, double spread = 1.05, double drift = 0)
    {
        var rows = new List<Vector3[]>();
        // The step must stay above 0, or the loop never ends. With 0.42 and 0.026, a row 10 m from
        // the eye is followed by one 0.68 m farther. If from is not below to, the shape is empty.
        for (double z = from; z < to;)
        {
            double distance = z - eyeZ, step = first + distance * grow, half = distance * spread + 4;
            int row = rows.Count;
            rows.Add([.. Enumerable.Range(0, Columns + 1).Select(k =>
            {
                double x = ((k + (Noise.Hash(k, row, 1) - 0.5) * 0.8 + row % 2 * 0.5) / Columns * 2 - 1) * half + eyeX + distance * drift;
                double far = z + (Noise.Hash(k, row, 2) - 0.5) * 0.8 * step;
                return new Vector3((float)x, (float)land.Height(x, far), (float)far);
            })]);
            z += step;
        }
        var faces = new List<Face>();
        for (int r = 0; r + 1 < rows.Count; r++)
        {
            for (int k = 0; k < Columns; k++)
            {
                Vector3 a = rows[r][k], b = rows[r][k + 1], c = rows[r + 1][k + 1], d = rows[r + 1][k];
                // Odd rows are shifted by half a column, so the shorter diagonal changes with the
                // row: d to b after an even row, a to c after an odd one.
                Vector3[][] halves = r % 2 == 1 ? [[a, d, c], [a, c, b]] : [[a, d, b], [d, c, b]];
                faces.AddRange(halves.Select(AboveWater).Where(static t => t.Length > 2).Select(t => Paint(t, paint)));
            }
        }
        return new(faces);
    }

    /// <summary>The colours of grass, meadow, shore and cliff, without paths.</summary>
    public static Vector3 Grassland(Vector3 centre, Vector3 normal, double meadowFrom = 0.55, double meadowTo = 0.8)
    {
        Vector3 colour = Geometry.Paint.Mix(Geometry.Paint.GrassDeep, Geometry.Paint.Grass, Noise.Step(0.3, 0.62, Noise.Rough(centre.X * 0.06, centre.Z * 0.06, 21)));
        colour = Mix(Geometry.Paint.Meadow, Noise.Step(meadowFrom, meadowTo, Noise.Rough(centre.X * 0.09, centre.Z * 0.09, 5)) * 0.75);
        colour = Mix(Geometry.Paint.Sand, Noise.Step(1.6, 0.5, centre.Y) * 0.95);
        // Each mix covers the ones before, so cliff comes last and wins on steep shores: it begins
        // where normal.Y falls below 0.8 and is full at 0.62.
        return Mix(Geometry.Paint.Cliff, Noise.Step(0.8, 0.62, normal.Y));

        Vector3 Mix(string other, double share) => Geometry.Paint.Mix(colour, Geometry.Paint.Hex(other), share);
    }

    private static Face Paint(Vector3[] corners, Func<Vector3, Vector3, Vector3> paint)
    {
        var face = new Face(corners, Vector3.One) { Finish = Finish.Ground };
        // Turned before painting, so that the colour function gets a normal that looks up.
        if (face.Normal.Y < 0)
        {
            face = face.Turned();
        }
        Vector3 centre = face.Centre;
        double grain = 1 + (Noise.Hash((int)(centre.X * 9), (int)(centre.Z * 9), 4) - 0.5) * 0.07;
        return face with { Colour = paint(centre, face.Normal) * (float)grain };
    }

    private static Vector3[] AboveWater(Vector3[] triangle)
    {
        var above = new List<Vector3>();
        for (int i = 0; i < triangle.Length; i++)
        {
            Vector3 p = triangle[i], q = triangle[(i + 1) % triangle.Length];
            if (p.Y >= 0)
            {
                above.Add(p);
            }
            if (p.Y >= 0 != q.Y >= 0)
            {
                // The edge crosses the water: heights 1 and -3 put the new corner at 1 / 4 of the
                // way. The signs differ, so the divisor is not 0, and setting Y removes rounding.
                // A triangle leaves 0, 3 or 4 corners.
                above.Add((p + (q - p) * (p.Y / (p.Y - q.Y))) with { Y = 0 });
            }
        }
        return [.. above];
    }
}
