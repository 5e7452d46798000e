using ContentBuilder.Models.Files;
using ContentBuilder.Models.Scenes;

namespace ContentBuilder.Models.Zones;

/// <summary>The ground of a zone: small facets where people walk, the plants on them, and a wide ring of hills around.</summary>
public sealed class ZoneGround(ZonePlan plan)
{
    private const int Rows = 120, Columns = 80, Tiles = 5, Sectors = 48;
    private const double RingGrowth = 1.19, LastRing = 900;

    /// <summary>In square tiles, so that a camera draws only some.</summary>
    /// <param name="lit">Changes a colour by the lamps around its place.</param>
    public IEnumerable<ModelNode> Near(Func<Vector3, Vector3, Vector3> lit)
    {
        Vector3[][] grid = [.. Enumerable.Range(0, Rows + 1).Select(r => Enumerable.Range(0, Columns + 1).Select(k => Corner(r, k)).ToArray())];
        var faces = new List<Face>();
        for (int r = 0; r < Rows; r++)
        {
            for (int k = 0; k < Columns; k++)
            {
                Vector3 a = grid[r][k], b = grid[r][k + 1], c = grid[r + 1][k + 1], d = grid[r + 1][k];
                faces.AddRange(((Vector3[][])(r % 2 == 1 ? [[a, d, c], [a, c, b]] : [[a, d, b], [d, c, b]]))
                    .Select(t => Ground.Facet(t, (at, normal) => lit(at, plan.Colour(at, normal))))
                    .Select(f => f with { Uv = [.. f.Corners.Select(Uv)] }));
            }
        }
        return faces.GroupBy(f => (X: Tile(Uv(f.Centre).X), Z: Tile(Uv(f.Centre).Y))).OrderBy(static g => g.Key)
            .Select(static g => new ModelNode($"ground_{g.Key.X}_{g.Key.Z}") { Shape = new(g) });

        static int Tile(float share) => Math.Clamp((int)(share * Tiles), 0, Tiles - 1);
    }

    /// <summary>The hills around, which nobody reaches. They lie a little lower where both meet.</summary>
    public Shape Far()
    {
        var faces = new List<Face>();
        for (int ring = 0; RadiusOf(ring) < LastRing; ring++)
        {
            for (int i = 0; i < Sectors; i++)
            {
                Vector3 a = At(ring, i), b = At(ring, i + 1), c = At(ring + 1, i + 1), d = At(ring + 1, i);
                faces.AddRange(((Vector3[][])((ring + i) % 2 == 1 ? [[a, b, c], [a, c, d]] : [[a, b, d], [b, c, d]]))
                    .Select(Ground.AboveWater).Where(static t => t.Length > 2).Select(t => Ground.Facet(t, plan.Colour)));
            }
        }
        return new(faces);
    }

    /// <summary>Grass and flowers in squares, for the parts that people see from near.</summary>
    /// <param name="chests">Nothing grows through them.</param>
    public IEnumerable<ModelNode> Plants(Vector2[] chests)
    {
        const double Square = 16, Margin = 8, TriesInSquareMetre = 0.46, ChestRoom = 1;
        double half = plan.Half - Margin;
        var dice = new Dice(31);
        var squares = new SortedDictionary<(int X, int Z), Landscape>();
        for (int k = 0; k < 4 * half * half * TriesInSquareMetre; k++)
        {
            double x = plan.Middle.X + dice.Between(-half, half), z = plan.Middle.Y + dice.Between(-half, half);
            if (Array.TrueForAll(chests, chest => double.Hypot(x - chest.X, z - chest.Y) > ChestRoom) && plan.PlantAt(x, z, k + 1) is { } plant)
            {
                (int, int) square = ((int)Math.Floor(x / Square), (int)Math.Floor(z / Square));
                squares.TryAdd(square, new(plan.Height));
                squares[square].Sow(plant, x, z);
            }
        }
        return squares.Select(square =>
        {
            Shape all = square.Value.Bake(plan.Look.Light);
            return new ModelNode($"plants_{square.Key.X}_{square.Key.Z}") { Shape = all, Far = new(all.Where(static (_, i) => i % 2 == 0)) };
        });
    }

    /// <summary>The place of a point of the ground's picture.</summary>
    public (double X, double Z) Place(double u, double v) => (plan.Middle.X + (u * 2 - 1) * plan.Half, plan.Middle.Y + (v * 2 - 1) * plan.Half);

    private Vector2 Uv(Vector3 p) => ((new Vector2(p.X, p.Z) - plan.Middle) / (float)plan.Half + Vector2.One) / 2;

    private Vector3 Corner(int r, int k)
    {
        bool edge = k is 0 or Columns || r is 0 or Rows;
        double row = r + (edge ? 0 : (Noise.Hash(k, r, 2) - 0.5) * 0.8);
        double column = k + (edge ? 0 : (Noise.Hash(k, r, 1) - 0.5) * 0.8 + r % 2 * 0.5);
        double z = plan.Middle.Y + (row / Rows * 2 - 1) * plan.Half;
        return plan.On(plan.GridX(column / Columns * 2 - 1, z), z);
    }

    private double RadiusOf(int ring) => (plan.Half - 1) * Math.Pow(RingGrowth, ring);

    private Vector3 At(int ring, int sector)
    {
        int i = sector % Sectors;
        double angle = Math.Tau * (i + ring % 2 * 0.5) / Sectors, rough = ring == 0 ? 0 : (Noise.Hash(i, ring, 5) - 0.5) * 0.1;

        // The first ring is square, as the near ground is; the next ones grow round.
        double square = 1 / Math.Max(Math.Abs(Math.Sin(angle)), Math.Abs(Math.Cos(angle)));
        double radius = RadiusOf(ring) * (1 + rough) * double.Lerp(square, 1, Math.Min(1, ring / 5.0));
        return plan.On(plan.Middle.X + Math.Sin(angle) * radius, plan.Middle.Y + Math.Cos(angle) * radius, ring == 0 ? -0.3 : 0);
    }
}
