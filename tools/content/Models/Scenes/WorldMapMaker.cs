/*
 * Makes the world map's island: one model with ground, things, sea and clouds, three materials and
 * a prefab. Height is the root of it all, since the grid, the sea's depth, the boats and the trees
 * are worked out from it. The fixed places and the road steer both the shape of the land and its
 * colours, and keep trees away. Everything is built in map units, and Part scales it at the very
 * end.
 */
using ContentBuilder.Models.Files;
using ContentBuilder.Models.Props;

namespace ContentBuilder.Models.Scenes;

/// <summary>
/// The island of the world map: the harbour in the south-east, the meadow in the middle, the hollow under the northern mountains.
/// One step here is four units of the model; "content/server/waystones.csv" has the places in those units.
/// </summary>
public sealed class WorldMapMaker : IContentMaker
{
    private const string Folder = "WorldMap", Model = $"{Folder}/area1.glb", Haze = "BFE4F2FF";
    private const double Scale = 4 / Units.PerMetre, Mesh = 1.7, HalfWidth = 100, HalfDepth = 76, SeaEnd = 1200;

    /// <summary>
    /// The second value of these vectors is the map's z. They must stand before s_road, because
    /// static fields are set in the order of the text.
    /// </summary>
    private static readonly Vector2 s_town = new(33, -22), s_meadow = new(-3, 3), s_hollow = new(-35, 22), s_lake = new(22, 12);
    private static readonly Vector2[] s_road = [s_town, new(22, -17), new(14, -7), new(4, -4), s_meadow, new(-13, 5), new(-22, 14), s_hollow];

    public void Make(ContentOutput output)
    {
        var land = new Landscape(Height);
        Settle(land);
        Plant(land);
        // The land is cut at the water, and what keeps fewer than three corners has no area and is
        // dropped.
        Shape ground = new(Triangles().Select(Ground.AboveWater).Where(static t => t.Length > 2).Select(static t => Ground.Facet(t, Colour)));
        ModelNode[] nodes = [Part("ground", ground, "land"), Part("things", land.Bake(DayLight.Day), "land"), Part("sea", Sea(), "sea"),
            Part("clouds", Sky(), "cloud")];
        output.BuiltIn(Model, GlbFile.Write(nodes));
        // These names must match the materials given to the parts above; "land" serves both ground
        // and things.
        foreach ((string name, string shader) in ((string, string)[])[("land", "BackGround/1"), ("sea", "BackGround"), ("cloud", "BackGround/2")])
        {
            output.BuiltIn($"{Folder}/{name}.mat", Materials.Text(shader, colours: new { _FogColor = Haze }, floats: new { _FogNear = 800, _FogFar = 1200 }));
        }
        output.BuiltIn($"{Folder}/area1.prefab", new Template("area1") { Children = [.. nodes.Select(static n => Vista.Show(n, Model, Folder))] }.ToText());
    }

    private static ModelNode Part(string name, Shape shape, string material) => new(name) { Shape = shape.Made(material).Scaled(Scale) };

    /// <summary>
    /// 1 within "full" of the place, 0 beyond "none", and a slope between them.
    /// </summary>
    private static double Near(double x, double z, Vector2 place, double full, double none) => Noise.Step(none, full, double.Hypot(x - place.X, z - place.Y));

    private static double Height(double x, double z)
    {
        // An oval distance from the island's middle, made uneven by noise. Up to 0.8 it is land;
        // by 1.3 the ground has sunk to -7.
        double shore = double.Hypot(x / 72, (z - 6) / 46) + (Noise.Rough(x * 0.045, z * 0.045, 12) - 0.5) * 0.5;
        double height = double.Lerp(3 + (Noise.Rough(x * 0.07, z * 0.07, 3) - 0.4) * 4, -7, Noise.Step(0.8, 1.3, shore));
        double range = Noise.Hill(x, z, -30, 37, 26, 9) + Noise.Hill(x, z, -53, 21, 8, 13) * 0.8 + Noise.Hill(x, z, 8, 38, 22, 8) * 0.75;
        // Noise scales the range, which breaks it into peaks: a value of 0.5 gives a factor of 18.
        height += range * (6 + 24 * Noise.Rough(x * 0.14, z * 0.14, 7));
        // Three lone hills off the main range; the last one carries the lamp tower.
        height += 9 * Noise.Hill(x, z, -62, -36, 9, 6) + 9.5 * Noise.Hill(x, z, 76, 38, 8, 7) + 9 * Noise.Hill(x, z, 60, -40, 7, 6);
        // From here each step pulls the ground to a fixed height and overrides the ones before.
        // The harbour basin comes after the town, so it cuts into the town's level edge. The
        // town's middle is about 19 from the basin's, out of its reach of 13, and stays at 2.2.
        height = double.Lerp(height, -2, Near(x, z, s_lake, 4, 12));
        height = double.Lerp(height, 2.2, Near(x, z, s_town, 10, 16));
        height = double.Lerp(height, -3, Near(x, z, s_town + new Vector2(6, -18), 7, 13));
        return double.Lerp(height, 4, Near(x, z, s_hollow, 6, 12));
    }

    private static double RoadShare(double x, double z) => Noise.Step(1.7, 0.8, s_road.Zip(s_road.Skip(1)).Min(leg =>
    {
        Vector2 at = new((float)x, (float)z), way = leg.Second - leg.First;
        // The nearest point on a leg, with the share held between 0 and 1 so that it can't leave
        // the ends. From (33, -25) the first leg gives about -0.1, held at 0, so the distance is 3
        // and there is no road. Neighbouring points must differ, or this divides by zero.
        return Vector2.Distance(at, leg.First + way * Math.Clamp(Vector2.Dot(at - leg.First, way) / way.LengthSquared(), 0, 1));
    }));

    private static Vector3 Colour(Vector3 at, Vector3 normal)
    {
        // Later layers cover earlier ones: the hollow's tint, rock from 6.5 up, snow from 15 up,
        // the town's ground, and the road over all.
        Vector3 colour = Ground.Grassland(at, normal);
        colour = Paint.Mix(colour, Paint.Hex("5B64B4"), Near(at.X, at.Z, s_hollow, 8, 21) * 0.85);
        colour = Paint.Mix(colour, Paint.Hex(Paint.Mountain), Noise.Step(6.5, 10, at.Y));
        colour = Paint.Mix(colour, Paint.Hex(Paint.Cloud), Noise.Step(15, 18, at.Y));
        colour = Paint.Mix(colour, Paint.Hex("E6D8CC"), Near(at.X, at.Z, s_town, 7, 11));
        return Paint.Mix(colour, Paint.Hex(Paint.Path), RoadShare(at.X, at.Z));
    }

    /// <summary>An uneven grid over the island and the water near it.</summary>
    private static IEnumerable<Vector3[]> Triangles()
    {
        for (int row = 0; row < 2 * HalfDepth / Mesh; row++)
        {
            for (int column = 0; column < 2 * HalfWidth / Mesh; column++)
            {
                Vector3 a = Corner(column, row), b = Corner(column + 1, row), c = Corner(column + 1, row + 1), d = Corner(column, row + 1);
                // The diagonal changes from row to row, so the facets don't all lean one way. Both
                // halves of a cell must use the same one.
                yield return row % 2 == 0 ? [a, d, b] : [a, d, c];
                yield return row % 2 == 0 ? [d, c, b] : [a, c, b];
            }
        }

        static Vector3 Corner(int column, int row)
        {
            // The shift depends only on column and row, so cells that share a corner agree and no
            // gaps open. It is at most 0.3 of a cell for a hash between 0 and 1, so corners can't
            // pass each other. Ground and sea both run through this grid and get the same points.
            double x = (column + (Noise.Hash(column, row, 1) - 0.5) * 0.6) * Mesh - HalfWidth;
            double z = (row + (Noise.Hash(column, row, 2) - 0.5) * 0.6) * Mesh - HalfDepth;
            return Vista.At(x, Height(x, z), z);
        }
    }

    /// <summary>Shallows in facets, over one plain of deep water.</summary>
    private static Shape Sea()
    {
        // Must stay a little above -7, the bed of the open sea, so that triangles lying wholly out
        // there are left to the plain.
        const double Deep = 6.9;
        // The plain lies 0.4 below the shallows, so the two don't fight for the same depth.
        Vector3[] plain = [Vista.At(-SeaEnd, -0.4, -SeaEnd), Vista.At(-SeaEnd, -0.4, SeaEnd), Vista.At(SeaEnd, -0.4, SeaEnd), Vista.At(SeaEnd, -0.4, -SeaEnd)];
        return new(Triangles().Where(static t => t.Any(static c => c.Y < 0) && t.Any(static c => c.Y > -Deep)).Select(static t =>
        {
            // Colour follows the mean depth: corners at -1, -2 and -3 give 2, which is plain water
            // between shore and deep.
            double depth = -t.Average(static c => c.Y);
            Vector3 shallow = Paint.Mix(Paint.WaterShore, Paint.Water, Noise.Step(0, 2, depth));
            return new Face([.. t.Select(static c => c with { Y = 0 })], Paint.Mix(shallow, Paint.Hex(Paint.WaterDeep), Noise.Step(2, Deep, depth)));
        }).Append(new Face(plain, Paint.Hex(Paint.WaterDeep))).Select(static f => f.Normal.Y < 0 ? f.Turned() : f));
    }

    private static Shape Sky() => Shape.Of((((int X, int Z, double Size)[])[(-84, 40, 7), (52, 56, 8), (92, -8, 6), (-36, -52, 5), (-96, -14, 5), (-8, 72, 8)])
        .Select(static (cloud, i) => Clouds.Make(i + 1, cloud.Size).Moved(cloud.X, 16, cloud.Z)));

    private static void Settle(Landscape land)
    {
        string[] roofs = [Paint.RoofCoral, Paint.RoofTeal, "8A7BD0"];
        for (int i = 0; i < 14; i++)
        {
            // Close to the golden angle in radians, so the houses spiral outward without forming
            // rows. The radius runs from 3.5 to 10, stretched in x and pressed in z.
            double angle = i * 2.4, radius = 3.5 + i * 0.5;
            (double x, double z) = (s_town.X + Math.Sin(angle) * radius * 1.2, s_town.Y + 2 + Math.Cos(angle) * radius * 0.7);
            land.Put(Houses.Make(i, 5, 4.4, roofs[i % 3], 1 + i % 2), x, z, angle, scale: 0.5);
        }
        land.Put(Upright(LampTower.Make(), 60), 60, -40, scale: 0.4);
        foreach ((double x, double z, string sail) in ((double, double, string)[])[(39, -39, Paint.Wall), (45, -45, Paint.Blossom), (-20, -50, Paint.Gold)])
        {
            // Raising by the negative height cancels the ground and sets the boat at sea level. It
            // is turned before it is leaned, because the lean is meant in the map's directions.
            land.Put(Upright(TownThings.Boat(sail).TurnedY(x), x), x, z, scale: 0.8, raise: -Height(x, z));
        }
        foreach ((double x, double z) in ((double, double)[])[(3, 4), (-9, 10), (6, 8), (-12, 0)])
        {
            land.Put(Houses.Make((int)x + 20, 5, 4.4, Paint.RoofCoral), x, z, z, scale: 0.45);
        }
        // Nine steps of 0.7 stay just short of a full circle, so the ring closes without overlap.
        // Each third one is a crystal.
        for (int i = 0; i < 9; i++)
        {
            (double x, double z) = (s_hollow.X + Math.Sin(i * 0.7) * 6, s_hollow.Y + Math.Cos(i * 0.7) * 5);
            land.Put(i % 3 == 0 ? Ruins.Crystals("9FF0FF") : Ruins.Pillar(whole: i % 2 == 0), x, z, i, scale: i % 3 == 0 ? 1.8 : 0.7);
        }
    }

    /// <summary>
    /// Leans a thing back, and toward the middle, so that it stands upright on the map: the camera looks down steeply, and what is high would lie
    /// on its side near the edges.
    /// </summary>
    private static Shape Upright(Shape thing, double x) => thing.Bent(p => p + new Vector3((float)x * -0.0033f, 0, 0.8f) * Math.Max(p.Y, 0));

    private static void Plant(Landscape land)
    {
        var dice = new Dice(5);
        for (int i = 0; i < 2600; i++)
        {
            // All three draws come before any test, so a rejected try uses as many as it must and
            // only a planted tree draws once more, for its scale.
            double x = dice.Between(-82, 82), z = dice.Between(-46, 52), height = Height(x, z), chance = dice.Next();
            bool dark = Near(x, z, s_hollow, 0, 20) > 0;
            // Any share above zero forbids a tree. The road is asked a second time 1.5 further
            // north, which also keeps a strip south of it clear.
            double cleared = Near(x, z, s_town, 0, 15) + Near(x, z, s_meadow, 0, 14) + Near(x, z, s_hollow, 0, 8) + RoadShare(x, z) + RoadShare(x, z + 1.5);
            // Noise gathers the trees into woods, a little more densely in the hollow. A chance
            // below 0.08 lowers the bar by 1, which lets single trees stand outside them.
            if (height is < 1.4 or > 8 || cleared > 0 || Noise.Rough(x * 0.06, z * 0.06, 31) + (dark ? 0.1 : 0) < 0.53 - (chance < 0.08 ? 1 : 0))
            {
                continue;
            }
            TreeKind kind = z > 16 || chance > 0.85 ? TreeKind.Pine : TreeKind.Round;
            Foliage foliage = dark ? new("6C5CC0", "A68BE8") : kind == TreeKind.Round && chance < 0.05 ? Foliage.Blossom : Foliage.Of(kind);
            // Seeds repeat after seven, so variety comes from turn and scale.
            land.Put(Trees.Make(i % 7, 4.5, kind, foliage, fine: 0), x, z, i, scale: dice.Between(0.65, 1));
        }
    }
}
