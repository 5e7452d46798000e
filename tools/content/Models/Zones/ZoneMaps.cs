using ContentBuilder.Vectors;

namespace ContentBuilder.Models.Zones;

/// <summary>A zone as the game's grid and its flat pictures see it. Columns run toward -x, rows toward +z.</summary>
public sealed class ZoneMaps(ZonePlan plan)
{
    /// <summary>Cells along a side, and the side in metres.</summary>
    public const int Cells = 64;

    public const float Side = Cells * (float)ZonePlan.Cell;

    private const int Pixels = Cells * 24, Kinds = 128;

    /// <summary>The middles of all cells, row by row.</summary>
    public IEnumerable<(double X, double Z)> CellMiddles =>
        Enumerable.Range(0, Cells * Cells).Select(i => Place((i % Cells + 0.5) / Cells, (i / Cells + 0.5) / Cells));

    /// <summary>One byte a cell: 1 where people may walk.</summary>
    public byte[] Walls() => [Cells, Cells, 0, .. CellMiddles.Select(cell => (byte)(plan.IsOpen(cell.X, cell.Z) ? 1 : 0))];

    /// <summary>What feet hear: the colour of each place tells the kind of ground.</summary>
    public byte[] GroundKinds(ZoneGround ground)
    {
        var canvas = new Canvas(Kinds, Kinds);
        for (int i = 0; i < canvas.Pixels.Length; i++)
        {
            (double x, double z) = ground.Place((i % Kinds + 0.5) / Kinds, 1 - (i / Kinds + 0.5) / Kinds);
            canvas.Pixels[i] = new(Paint.Hex($"{(int)plan.KindAt(x, z):X6}"), 1);
        }
        return canvas.ToPng();
    }

    /// <summary>The land from above, darker where nobody can go. What no map ever shows is one colour, which keeps the file small.</summary>
    public byte[] Picture(ZoneThings things)
    {
        const double Margin = 16, FadesOver = 24;
        Vector3 beyond = Paint.Mix(ColourAt(plan.Middle.X + plan.Half, plan.Middle.Y), Paint.Hex(plan.Look.Shade), 0.3);
        var canvas = new Canvas(Pixels, Pixels);
        bool[] open = [.. CellMiddles.Select(cell => plan.IsOpen(cell.X, cell.Z))];
        Parallel.For(0, Pixels, y =>
        {
            for (int x = 0; x < Pixels; x++)
            {
                (double px, double pz) = Place((x + 0.5) / Pixels, (y + 0.5) / Pixels);
                double away = Noise.Step(plan.Half + Margin, plan.Half + Margin + FadesOver, plan.Reach(px, pz));
                Vector3 colour = away < 1 ? ColourAt(px, pz) : default;
                bool reachable = open[x * Cells / Pixels + y * Cells / Pixels * Cells];
                colour = reachable ? colour : Paint.Mix(colour, Paint.Hex(plan.Look.Shade), 0.3);
                canvas.Pixels[y * Pixels + x] = new(Paint.Mix(colour, beyond, away), 1);
            }
        });
        foreach (ZoneThings.Place place in things.Places.OrderBy(static place => place.Node.Shape!.Max(static f => f.Centre.Y) * place.Scale))
        {
            foreach (Face face in things.InPlace(place, place.Node.Far ?? place.Node.Shape!).Where(static f => f.Normal.Y > 0.2f)
                .OrderBy(static f => f.Centre.Y))
            {
                Vector3 colour = Vector3.Min(face.Colour * DayLight.Day.On(face.Normal, 1), Vector3.One);
                var outline = new Outline();
                outline.Add(face.Corners.Select(PixelOf), true);
                canvas.Fill(outline, new Brush(new Colour(colour.X, colour.Y, colour.Z)));
            }
        }
        return canvas.ToPng();
    }

    private Vector3 ColourAt(double x, double z)
    {
        double height = plan.Height(x, z);
        if (height < 0)
        {
            Vector3 shallow = Paint.Mix(Paint.WaterShore, Paint.Water, Noise.Step(0, 2.4, -height));
            return Paint.Mix(shallow, Paint.Hex(Paint.WaterDeep), Noise.Step(2, 10, -height) * 0.75);
        }
        Vector3 normal = Vector3.Normalize(new((float)(height - plan.Height(x + 1, z)), 1, (float)(height - plan.Height(x, z + 1))));
        return Vector3.Min(plan.Colour(new((float)x, (float)height, (float)z), normal) * DayLight.Day.On(normal, 1), Vector3.One);
    }

    private (double X, double Z) Place(double u, double v) => (plan.Middle.X + (0.5 - u) * Side, plan.Middle.Y + (v - 0.5) * Side);

    private Vector2 PixelOf(Vector3 at) => (new Vector2(plan.Middle.X - at.X, at.Z - plan.Middle.Y) / Side + new Vector2(0.5f)) * Pixels;
}
