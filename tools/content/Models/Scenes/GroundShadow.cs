namespace ContentBuilder.Models.Scenes;

/// <summary>The shadows of things that never move, as a picture that lies on the ground and darkens it.</summary>
public static class GroundShadow
{
    private const float Farthest = 60, Lift = 0.02f, ShoreHeight = 3;
    private const int Stride = 8;

    public static byte[] ToPng(Vector3[] factors, int width)
    {
        int height = factors.Length / width;
        var canvas = new Vectors.Canvas(width, height);
        for (int i = 0; i < factors.Length; i++)
        {
            canvas.Pixels[(height - 1 - i / width) * width + i % width] = new(factors[i], 1);
        }
        return canvas.ToPng();
    }

    /// <summary>
    /// Shadows are blue: they make that channel brighter than the ground alone. The picture is divided by this, the material multiplies by
    /// it.
    /// </summary>
    public const float Range = 1.3f;

    /// <param name="place">Where a point of the picture lies on the flat map.</param>
    /// <param name="paint">The ground's colour by place and normal.</param>
    /// <param name="strength">How far the shadow covers the ground, by its depth z.</param>
    /// <returns>A row after the other from the bottom: the factor for the ground's colour, divided by <see cref="Range"/>.</returns>
    public static Vector3[] Cast(int width, int height, Func<double, double, (double X, double Z)> place, Landscape land,
        Func<Vector3, Vector3, Vector3> paint, Shape things, DayLight light, string colour, Func<double, double> strength)
    {
        var tree = new TriangleTree(things.Where(static f => f.Casts));
        float[] dark = new float[width * height];
        Parallel.For(0, height, y =>
        {
            float left = 0, right = 0;
            for (int x = 0; x < width; x++)
            {
                (double px, double pz) = place((x + 0.5) / width, (y + 0.5) / height);
                if (x % Stride == 0) // the ground is smooth enough to know only some of its heights
                {
                    (double nextX, double nextZ) = place((x + Stride + 0.5) / width, (y + 0.5) / height);
                    (left, right) = (x == 0 ? (float)land.Height(px, pz) : right, (float)land.Height(nextX, nextZ));
                }
                float ground = float.Lerp(left, right, x % Stride / (float)Stride);
                dark[y * width + x] = ground > 0 && tree.Hits(new((float)px, ground + Lift, (float)pz), light.ToSun, Farthest) ? 1 : 0;
            }
        });
        Vector3 shade = Paint.Hex(colour), sun = light.On(Vector3.UnitY, 1);
        var factors = new Vector3[dark.Length];
        Parallel.For(0, height, y =>
        {
            for (int x = 0; x < width; x++)
            {
                (double px, double pz) = place((x + 0.5) / width, (y + 0.5) / height);
                float share = (float)strength(pz) * Soft(x, y);
                Vector3 lit = share > 0 ? paint(new((float)px, ShoreHeight, (float)pz), Vector3.UnitY) * sun : Vector3.One;
                factors[y * width + x] = Vector3.Min(Vector3.Lerp(Vector3.One, share > 0 ? shade / lit : Vector3.One, share) / Range, Vector3.One);
            }
        });
        return factors;

        float Soft(int x, int y)
        {
            float sum = 0;
            for (int dy = -1; dy <= 1; dy++)
            {
                for (int dx = -1; dx <= 1; dx++)
                {
                    sum += dark[Math.Clamp(y + dy, 0, height - 1) * width + Math.Clamp(x + dx, 0, width - 1)] * (2 - Math.Abs(dx)) * (2 - Math.Abs(dy));
                }
            }
            return sum / 16;
        }
    }
}
