namespace ContentBuilder.Models.Scenes;

/// <summary>How ground looks and ends, whatever grid it is made of.</summary>
public static class Ground
{
    /// <summary>The colours of grass, meadow, shore and cliff, without paths.</summary>
    public static Vector3 Grassland(Vector3 centre, Vector3 normal, double meadowFrom = 0.55, double meadowTo = 0.8)
    {
        Vector3 colour = Paint.Mix(Paint.GrassDeep, Paint.Grass, Noise.Step(0.3, 0.62, Noise.Rough(centre.X * 0.06, centre.Z * 0.06, 21)));
        colour = Mix(Paint.Meadow, Noise.Step(meadowFrom, meadowTo, Noise.Rough(centre.X * 0.09, centre.Z * 0.09, 5)) * 0.75);
        colour = Mix(Paint.Sand, Noise.Step(1.6, 0.5, centre.Y) * 0.95);
        return Mix(Paint.Cliff, Noise.Step(0.8, 0.62, normal.Y));

        Vector3 Mix(string other, double share) => Paint.Mix(colour, Paint.Hex(other), share);
    }

    /// <summary>A facet that looks up, with a little grain in its colour.</summary>
    public static Face Facet(Vector3[] corners, Func<Vector3, Vector3, Vector3> paint)
    {
        var face = new Face(corners, Vector3.One) { Finish = Finish.Ground };
        if (face.Normal.Y < 0)
        {
            face = face.Turned();
        }
        Vector3 centre = face.Centre;
        double grain = 1 + (Noise.Hash((int)(centre.X * 9), (int)(centre.Z * 9), 4) - 0.5) * 0.07;
        return face with { Colour = paint(centre, face.Normal) * (float)grain };
    }

    /// <summary>What is left of a triangle above y = 0; fewer than three corners for nothing.</summary>
    public static Vector3[] AboveWater(Vector3[] triangle)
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
                above.Add((p + (q - p) * (p.Y / (p.Y - q.Y))) with { Y = 0 });
            }
        }
        return [.. above];
    }
}
