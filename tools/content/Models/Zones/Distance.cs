using ContentBuilder.Models.Files;
using ContentBuilder.Models.Props;
using ContentBuilder.Models.Scenes;

namespace ContentBuilder.Models.Zones;

/// <summary>What lies far around a zone. It is drawn behind everything, whatever the camera's far end is: the nodes' names tell the client so.</summary>
public sealed class Distance(ZonePlan plan)
{
    /// <summary>The client's shaders for far things.</summary>
    private const int Unlit = 0, Land = 1, Cloud = 2, Water = 3;

    /// <summary>A haze that is about as thick at any distance ends here, and begins far behind the eye.</summary>
    private const int HazeEnd = 100000;

    private static readonly (double X, double Y, double Z, double Size, int Seed)[] s_clouds =
    [
        (-380, 170, 1250, 60, 1), (60, 185, 1300, 66, 2), (560, 165, 1280, 70, 3), (-60, 330, 900, 26, 5), (380, 300, 900, 30, 8),
        (1250, 200, -100, 64, 4), (-1250, 190, 200, 60, 6), (-200, 210, -1250, 66, 7), (500, 300, -900, 30, 9),
    ];

    /// <summary>Shines through any fog.</summary>
    public static ModelNode Shining(string name, Shape shape) => Far(name, Unlit, $"0_0_0_{HazeEnd}_{HazeEnd * 2}", shape, "light");

    public static IEnumerable<ModelNode> Ranges(string nearHaze, string farHaze)
    {
        for (int side = 0; side < 4; side++)
        {
            Shape near = Mountains.Make(8 + side * 3, 560, 120, side == 0 ? 70 : 90, 0.0062, "97A6DC", 640);
            Shape far = Mountains.Make(3 + side * 4, 820, 190, 190, 0.0042, Paint.Mountain, 900);
            yield return Far($"mountains_{side}", Land, Haze(nearHaze, 90000), near.TurnedY(side * Math.PI / 2), "near");
            yield return Far($"peaks_{side}", Land, Haze(farHaze, 150000), far.TurnedY(side * Math.PI / 2), "far");
        }
    }

    public static IEnumerable<ModelNode> Sky(string haze) => s_clouds.Select(cloud => Far($"cloud_{cloud.Seed}", Cloud, Haze(haze, 20000),
        Clouds.Make(cloud.Seed, cloud.Size).TurnedY(Math.Atan2(cloud.X, cloud.Z)).Moved(cloud.X, cloud.Y, cloud.Z), "cloud"));

    public ModelNode Solid(string name, Shape shape) => Far(name, Land, plan.Look.FogFields, shape, "hills");

    /// <param name="from">It lies north of this z.</param>
    public ModelNode Sea(double from, (string Colour, double Share)? tint = null) =>
        Far("sea", Water, plan.Look.FogFields, SeaMesh.Make(new(plan.Height), from, 900, tint), "water");

    public IEnumerable<ModelNode> Tower(Vector3 foot, double scale)
    {
        Shape tower = ShadeBaker.Bake(LampTower.Make().Scaled(scale), plan.Look.Light, 4).Moved(foot);
        return [Solid("tower", tower.Only(static f => f.Finish != Finish.Glow)), Shining("windows", tower.Only(static f => f.Finish == Finish.Glow))];
    }

    /// <summary>Trees with few facets on the hills, in slices, so that only those before the camera are drawn.</summary>
    public IEnumerable<ModelNode> Woods(params TreeSort[] sorts)
    {
        const int Tries = 900, Slices = 8;
        const double Depth = 114;
        var land = new Landscape(plan.Height);
        var dice = new Dice(47);
        for (int k = 0; k < Tries; k++)
        {
            double angle = dice.Next() * Math.Tau, radius = plan.Half + 6 + Math.Pow(dice.Next(), 1.6) * Depth;
            double x = plan.Middle.X + Math.Sin(angle) * radius, z = plan.Middle.Y + Math.Cos(angle) * radius;
            TreeSort sort = sorts[(int)(dice.Next() * sorts.Length)];
            if (plan.Reach(x, z) > plan.Half + 3 && plan.Height(x, z) > 2 && Noise.Rough(x * 0.03, z * 0.03, 44) > 0.45)
            {
                land.Put(Trees.Make(k, dice.Between(5, 9), sort.Kind, sort.Foliage, 0), x, z, dice.Next() * 6);
            }
        }
        return land.Bake(plan.Look.Light)
            .GroupBy(f => (int)((Math.Atan2(f.Centre.X - plan.Middle.X, f.Centre.Z - plan.Middle.Y) / Math.Tau + 0.5) * Slices) % Slices)
            .Select(slice => Solid($"woods_{slice.Key}", new(slice)));
    }

    private static string Haze(string colour, int thickness) => $"{ZoneLook.Fields(colour)}_M{thickness}_{HazeEnd}";

    private static ModelNode Far(string name, int shader, string fog, Shape shape, string material) =>
        new($"{name}_bgobj{shader}_{fog}") { Shape = shape.Made(material) };
}
