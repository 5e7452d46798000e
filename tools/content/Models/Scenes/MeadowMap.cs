/*
 * Turns the meadow's height, ground and things into three byte arrays: a walking grid with a short
 * header, a PNG of ground kinds and a PNG seen from above. Walls and Picture find their points
 * through Place below, while GroundKinds goes through MeadowGround.Place at a resolution of its
 * own. Picture fills the land first and then draws the things over it, in the order of their list.
 * Nothing is kept between calls.
 */
using ContentBuilder.Vectors;

namespace ContentBuilder.Models.Scenes;

/// <summary>The meadow as the game's grid and its maps see it. Columns run toward -x, rows toward +z.</summary>
public static class MeadowMap
{
    /// <summary>Cells along a side, and the side in metres.</summary>
    public const int Cells = 64;

    public const float Side = Cells * 200 / Units.PerMetre;

    private const int PixelsPerCell = 8, Kinds = 128;

    /// <summary>One byte a cell: 1 where people may walk.</summary>
    public static byte[] Walls() => [Cells, Cells, 0, .. Enumerable.Range(0, Cells * Cells).Select(static i =>
    {
        (double x, double z) = Place((i % Cells + 0.5) / Cells, (i / Cells + 0.5) / Cells);
        // The larger of the two distances from the middle makes the open area a square. A rim 6
        // wide inside Half stays closed, and so does ground at height 1 or lower.
        double reach = Math.Max(Math.Abs(x), Math.Abs(z - MeadowLand.MiddleZ));
        return (byte)(reach < MeadowLand.Half - 6 && MeadowLand.Height(x, z) > 1 ? 1 : 0);
    })];

    /// <summary>What feet hear: the colour of each place tells the kind of ground.</summary>
    public static byte[] GroundKinds()
    {
        var canvas = new Canvas(Kinds, Kinds);
        for (int i = 0; i < canvas.Pixels.Length; i++)
        {
            (double x, double z) = MeadowGround.Place((i % Kinds + 0.5) / Kinds, 1 - (i / Kinds + 0.5) / Kinds);
            // The square is tested first, so it wins over a path that crosses it.
            canvas.Pixels[i] = MeadowLand.SquareShare(x, z) > 0.5 ? new(1, 0, 0, 1) : MeadowLand.PathShare(x, z) > 0.4 ? new(0, 0, 1, 1) : new(0, 1, 0, 1);
        }
        return canvas.ToPng();
    }

    /// <summary>The land from above.</summary>
    public static byte[] Picture(MeadowThings things)
    {
        const int Pixels = Cells * PixelsPerCell;
        var canvas = new Canvas(Pixels, Pixels);
        // Each row writes only its own pixels, so the rows need no lock.
        Parallel.For(0, Pixels, y =>
        {
            for (int x = 0; x < Pixels; x++)
            {
                canvas.Pixels[y * Pixels + x] = new(Colour((x + 0.5) / Pixels, (y + 0.5) / Pixels), 1);
            }
        });
        foreach (MeadowThings.Place place in things.Places)
        {
            Face[] seen = [.. place.Node.Shape!.Where(static f => f.Normal.Y > 0.3f)];
            // A shape with no face turned upward has no colour from above, and the average below
            // would divide by zero.
            if (seen.Length == 0)
            {
                continue;
            }
            Vector3 colour = seen.Aggregate(Vector3.Zero, static (sum, f) => sum + f.Colour) / seen.Length * 1.15f;
            float radius = place.Node.Shape!.SelectMany(static f => f.Corners).Max(static c => new Vector2(c.X, c.Z).Length()) * place.Scale * 0.85f * Pixels / Side;
            // Place turned round: x = Side / 4 gives 0.25 of the width. Change both together, or
            // the things slide off their ground.
            Vector2 at = new Vector2((float)-place.X / Side + 0.5f, (float)(place.Z - MeadowLand.MiddleZ) / Side + 0.5f) * Pixels;
            canvas.Fill(Disc(at + new Vector2(-1, 1), radius), new Brush(new Colour(0.22f, 0.28f, 0.5f, 0.35f)));
            canvas.Fill(Disc(at, radius), new Brush(new Colour(colour.X, colour.Y, colour.Z)));
        }
        return canvas.ToPng();
    }

    private static Vector3 Colour(double u, double v)
    {
        (double x, double z) = Place(u, v);
        double height = MeadowLand.Height(x, z);
        if (height < 0)
        {
            return Paint.Mix(Paint.Mix(Paint.WaterShore, Paint.Water, Noise.Step(0, 2.4, -height)), Paint.Hex(Paint.WaterDeep), Noise.Step(2, 10, -height) * 0.75);
        }
        // The slope is measured over one metre: land that rises by 1 toward +x gives (-1, 1, 0)
        // before normalizing, which leans toward -x.
        Vector3 normal = Vector3.Normalize(new((float)(height - MeadowLand.Height(x + 1, z)), 1, (float)(height - MeadowLand.Height(x, z + 1))));
        return Vector3.Min(MeadowLand.Colour(new((float)x, (float)height, (float)z), normal) * DayLight.Day.On(normal, 1), Vector3.One);
    }

    private static (double X, double Z) Place(double u, double v) => ((0.5 - u) * Side, (v - 0.5) * Side + MeadowLand.MiddleZ);

    private static Outline Disc(Vector2 at, float radius)
    {
        var outline = new Outline();
        outline.Add(Enumerable.Range(0, 12).Select(i => at + new Vector2(MathF.Cos(i * MathF.Tau / 12), MathF.Sin(i * MathF.Tau / 12)) * radius), true);
        return outline;
    }
}
