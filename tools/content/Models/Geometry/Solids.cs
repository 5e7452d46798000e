namespace ContentBuilder.Models.Geometry;

/// <summary>The few bodies that everything is built from. All look outwards and stand on or around y = 0.</summary>
public static class Solids
{
    private static readonly (Vector3[] Points, int[][] Triangles)[] s_balls = [Ball(0), Ball(1), Ball(2)];

    /// <summary>Turns an outline about the y axis.</summary>
    /// <param name="outline">Radius and height from bottom to top; a radius of 0 closes the body.</param>
    /// <param name="even">Rings above each other give four-sided facets; otherwise they are twisted and give triangles.</param>
    /// <param name="cap">Closes open ends.</param>
    /// <param name="rough">How far corners stray, as a share of the radius.</param>
    /// <param name="arc">Less than a full turn leaves the body open.</param>
    /// <param name="depth">Squeezes along z.</param>
    public static Shape Lathe((double Radius, double Y)[] outline, int sides, string colour, bool even = false, bool cap = true,
        double rough = 0, int seed = 1, double arc = Math.Tau, double start = 0, double width = 1, double depth = 1)
    {
        var dice = new Dice(seed);
        bool full = arc >= Math.Tau - 1e-6;
        Vector3[][] rings = [.. outline.Select((ring, k) => Enumerable.Range(0, full ? sides : sides + 1).Select(i =>
        {
            double angle = start + arc * i / sides + (k % 2 == 1 && !even && full ? Math.PI / sides : 0);
            double radius = ring.Radius * (1 + dice.Off() * rough);
            double y = ring.Y + dice.Off() * rough * (ring.Radius > 0.001 ? 0.3 : 0);
            return new Vector3((float)(Math.Sin(angle) * radius * width), (float)y, (float)(Math.Cos(angle) * radius * depth));
        }).ToArray())];

        var corners = new List<Vector3[]>();
        for (int k = 0; k + 1 < rings.Length; k++)
        {
            for (int i = 0; i < sides; i++)
            {
                int j = full ? (i + 1) % sides : i + 1;
                Vector3 a = rings[k][i], b = rings[k][j], c = rings[k + 1][j], d = rings[k + 1][i];
                corners.AddRange(
                    outline[k + 1].Radius < 1e-4 ? [[a, b, c]] :
                    outline[k].Radius < 1e-4 ? [[a, c, d]] :
                    even ? [[a, b, c, d]] :
                    k % 2 == 1 ? [[a, b, c], [a, c, d]] :
                    (Vector3[][])[[a, b, d], [b, c, d]]);
            }
        }
        if (cap && full)
        {
            if (outline[0].Radius > 1e-4)
            {
                corners.Add([.. rings[0].Reverse()]);
            }
            if (outline[^1].Radius > 1e-4)
            {
                corners.Add(rings[^1]);
            }
        }
        return Of(corners, colour);
    }

    /// <summary>An uneven ball.</summary>
    /// <param name="fine">0 gives 20 facets, 1 gives 80, 2 gives 320.</param>
    /// <param name="floor">Nothing lies below this height.</param>
    public static Shape Blob(double width, double height, double depth, string colour, int fine = 1, double rough = 0, int seed = 1, double floor = -9)
    {
        (Vector3[] points, int[][] triangles) = s_balls[fine];
        var dice = new Dice(seed * 7919 + 13);
        Vector3[] corners = [.. points.Select(p =>
        {
            double k = 1 + dice.Off() * rough;
            return new Vector3((float)(p.X * width * k), (float)Math.Max(floor, p.Y * height * k), (float)(p.Z * depth * k));
        })];
        return Of(triangles.Select(t => Array.ConvertAll(t, i => corners[i])), colour).Outwards(Vector3.Zero);
    }

    /// <summary>A box that stands on y = 0.</summary>
    /// <param name="top">Width of the top as a share of the bottom.</param>
    public static Shape Box(double width, double height, double depth, string colour, double top = 1)
    {
        float a = (float)width / 2, b = (float)depth / 2, h = (float)height, t = (float)top;
        Vector3[] p = [new(-a, 0, -b), new(a, 0, -b), new(a, 0, b), new(-a, 0, b),
            new(-a * t, h, -b * t), new(a * t, h, -b * t), new(a * t, h, b * t), new(-a * t, h, b * t)];
        int[][] sides = [[0, 1, 2, 3], [4, 5, 6, 7], [0, 1, 5, 4], [1, 2, 6, 5], [2, 3, 7, 6], [3, 0, 4, 7]];
        return Of(sides.Select(s => Array.ConvertAll(s, i => p[i])), colour).Outwards(new(0, h / 2, 0));
    }

    /// <summary>A roof with its ridge along z.</summary>
    public static Shape Gable(double width, double height, double depth, string colour, double over = 0.2)
    {
        float a = (float)(width / 2 + over), b = (float)(depth / 2 + over), h = (float)height;
        Vector3[] p = [new(-a, 0, -b), new(a, 0, -b), new(a, 0, b), new(-a, 0, b), new(0, h, -b), new(0, h, b)];
        int[][] sides = [[0, 1, 2, 3], [0, 3, 5, 4], [1, 2, 5, 4], [0, 1, 4], [2, 3, 5]];
        return Of(sides.Select(s => Array.ConvertAll(s, i => p[i])), colour).Outwards(new(0, h * 0.3f, 0));
    }

    /// <summary>A round stick from one point to another.</summary>
    public static Shape Stick(Vector3 from, Vector3 to, double radiusFrom, double radiusTo, int sides, string colour, bool cap = true) =>
        Stick(from, to, [(radiusFrom, 0), (radiusTo, 1)], sides, colour, cap);

    /// <param name="outline">Radius and place along the way, 0 to 1.</param>
    /// <param name="flat">Squeezes the stick to a leaf.</param>
    public static Shape Stick(Vector3 from, Vector3 to, (double Radius, double At)[] outline, int sides, string colour, bool cap = true, double flat = 1)
    {
        Vector3 way = to - from;
        float length = way.Length();
        Vector3 z = way / length, x = Vector3.Normalize(Vector3.Cross(Math.Abs(z.Y) > 0.95f ? Vector3.UnitX : Vector3.UnitY, z)), y = Vector3.Cross(z, x);
        return Lathe([.. outline.Select(o => (o.Radius, o.At * length))], sides, colour, even: true, cap: cap, depth: flat)
            .Bent(p => from + x * p.X - y * p.Z + z * p.Y);
    }

    /// <summary>A sleeve or a neck: one skin over several points, so that it may bend at them.</summary>
    public static Shape Hose((Vector3 At, double Radius)[] path, int sides, string colour)
    {
        Vector3 z = Vector3.Normalize(path[^1].At - path[0].At);
        Vector3 x = Vector3.Normalize(Vector3.Cross(Math.Abs(z.Y) > 0.95f ? Vector3.UnitX : Vector3.UnitY, z)), y = Vector3.Cross(z, x);
        Vector3[][] rings = [.. path.Select(p => Enumerable.Range(0, sides).Select(i =>
        {
            double angle = Math.Tau * i / sides;
            return p.At + (x * (float)Math.Sin(angle) - y * (float)Math.Cos(angle)) * (float)p.Radius;
        }).ToArray())];
        return Of(Enumerable.Range(0, path.Length - 1).SelectMany(k => Enumerable.Range(0, sides).Select(i =>
            new[] { rings[k][i], rings[k][(i + 1) % sides], rings[k + 1][(i + 1) % sides], rings[k + 1][i] })), colour);
    }

    /// <summary>A lock of hair, an ear, a leaf: thick in the first third, pointed at the end.</summary>
    public static Shape Tuft(Vector3 from, Vector3 to, double width, string colour, double flat = 0.5, int sides = 4) =>
        Stick(from, to, [(width * 0.55, 0), (width, 0.32), (width * 0.62, 0.7), (0.00005, 1)], sides, colour, cap: false, flat);

    /// <summary>A flat round mark that looks toward -z.</summary>
    public static Shape Disc(double x, double y, double z, double width, double height, string colour, int sides = 8) =>
        Of([[.. Enumerable.Range(0, sides).Select(i =>
    {
        double angle = -Math.Tau * i / sides;
        return new Vector3((float)(x + Math.Cos(angle) * width), (float)(y + Math.Sin(angle) * height), (float)z);
    })]], colour).Outwards(new(0, 0, 1)).Marking();

    public static Shape Of(IEnumerable<Vector3[]> corners, string colour)
    {
        Vector3 paint = Paint.Hex(colour);
        return new(corners.Select(c => new Face(c, paint)));
    }

    /// <summary>The corners and triangles of a ball with radius 1, for shapes that keep only a part of it.</summary>
    public static (Vector3[] Points, int[][] Triangles) BallParts(int fine) => s_balls[fine];

    private static (Vector3[], int[][]) Ball(int fine)
    {
        float t = (1 + MathF.Sqrt(5)) / 2;
        List<Vector3> points = [.. new Vector3[] { new(-1, t, 0), new(1, t, 0), new(-1, -t, 0), new(1, -t, 0), new(0, -1, t), new(0, 1, t),
            new(0, -1, -t), new(0, 1, -t), new(t, 0, -1), new(t, 0, 1), new(-t, 0, -1), new(-t, 0, 1) }.Select(Vector3.Normalize)];
        int[][] triangles = [[0, 11, 5], [0, 5, 1], [0, 1, 7], [0, 7, 10], [0, 10, 11], [1, 5, 9], [5, 11, 4], [11, 10, 2], [10, 7, 6], [7, 1, 8],
            [3, 9, 4], [3, 4, 2], [3, 2, 6], [3, 6, 8], [3, 8, 9], [4, 9, 5], [2, 4, 11], [6, 2, 10], [8, 6, 7], [9, 8, 1]];
        for (int i = 0; i < fine; i++)
        {
            var middles = new Dictionary<(int, int), int>();
            triangles = [.. triangles.SelectMany(f =>
            {
                int x = Middle(f[0], f[1]), y = Middle(f[1], f[2]), z = Middle(f[2], f[0]);
                return (int[][])[[f[0], x, z], [f[1], y, x], [f[2], z, y], [x, y, z]];
            })];
            int Middle(int a, int b)
            {
                (int, int) key = (Math.Min(a, b), Math.Max(a, b));
                if (!middles.TryGetValue(key, out int index))
                {
                    middles[key] = index = points.Count;
                    points.Add(Vector3.Normalize((points[a] + points[b]) / 2));
                }
                return index;
            }
        }
        return ([.. points], triangles);
    }
}
