namespace ContentBuilder.Models.Scenes;

/// <summary>
/// Uneven triangles that are small before the eye and grow with the distance. The same grid lays a picture over the ground that is as fine
/// as the triangles: for shadows.
/// </summary>
/// <param name="From">Depth of the nearest row; all is in metres.</param>
/// <param name="First">Depth of a row at the eye. It grows by <paramref name="Grow"/> for each metre away.</param>
/// <param name="Spread">Half the width that is covered, for each metre away.</param>
/// <param name="Drift">How far the middle moves to the right, for each metre away.</param>
public sealed record GroundGrid(double EyeX, double EyeZ, double From, double To, double First = 0.42, double Grow = 0.026,
    double Spread = 1.05, double Drift = 0)
{
    private const int Columns = 76;
    private const double Margin = 1.03; // jitter reaches a little over the edge

    /// <param name="paint">The colour by centre and normal.</param>
    public Shape Mesh(Landscape land, Func<Vector3, Vector3, Vector3> paint)
    {
        var rows = new List<Vector3[]>();
        for (double z = From; z < To; z += Step(z))
        {
            double near = z;
            int row = rows.Count;
            rows.Add([.. Enumerable.Range(0, Columns + 1).Select(k =>
            {
                double x = ((k + (Noise.Hash(k, row, 1) - 0.5) * 0.8 + row % 2 * 0.5) / Columns * 2 - 1) * Half(near) + Middle(near);
                double far = near + (Noise.Hash(k, row, 2) - 0.5) * 0.8 * Step(near);
                return new Vector3((float)x, (float)land.Height(x, far), (float)far);
            })]);
        }
        var faces = new List<Face>();
        for (int r = 0; r + 1 < rows.Count; r++)
        {
            for (int k = 0; k < Columns; k++)
            {
                Vector3 a = rows[r][k], b = rows[r][k + 1], c = rows[r + 1][k + 1], d = rows[r + 1][k];
                Vector3[][] halves = r % 2 == 1 ? [[a, d, c], [a, c, b]] : [[a, d, b], [d, c, b]];
                faces.AddRange(halves.Select(Ground.AboveWater).Where(static t => t.Length > 2)
                    .Select(t => Ground.Facet(t, paint)).Select(f => f with { Uv = [.. f.Corners.Select(Uv)] }));
            }
        }
        return new(faces);
    }

    /// <summary>The place of the picture's point on the flat map.</summary>
    public (double X, double Z) Place(double u, double v)
    {
        double z = (Step(From) * Math.Pow(Step(To) / Step(From), v) - First) / Grow + EyeZ;
        return ((u * 2 - 1) * Half(z) * Margin + Middle(z), z);
    }

    private Vector2 Uv(Vector3 p) =>
        new((float)(((p.X - Middle(p.Z)) / (Half(p.Z) * Margin) + 1) / 2),
        (float)(Math.Log(Step(p.Z) / Step(From)) / Math.Log(Step(To) / Step(From))));

    private double Step(double z) => First + (z - EyeZ) * Grow;
    private double Half(double z) => (z - EyeZ) * Spread + 4;
    private double Middle(double z) => EyeX + (z - EyeZ) * Drift;
}
