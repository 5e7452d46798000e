using ContentBuilder.Models.Files;
using ContentBuilder.Models.Props;

namespace ContentBuilder.Models.Zones;

/// <summary>A gorge at night, lit by crystals and mushrooms. Its path leads through a narrow pass into a ring of ruins, where a boss has room.</summary>
public sealed class Hollow : ZonePlan
{
    private const double RingZ = 40, RingRadius = 14, PoolX = 16, PoolZ = -4, PoolRadius = 6, PoolLevel = 2.75;
    private const string Teal = "6FF2DC", Violet = "C9A4FF", Rose = "FF9BD0";

    private static readonly CellPlan s_cells = new(topZ: 56,
        "###...###",
        "##.....##",
        "##.....##",
        "##.....##",
        "###...###",
        "####.####",
        "#......##",
        "#..#....#",
        "#.......#",
        "##....###",
        "###...###");

    private static readonly (double X, double Z)[] s_open = [.. s_cells.Find("."), (0, -32), (0, -40)];
    private static readonly string[] s_lights = [Teal, Violet, Teal, Rose];

    private static readonly TreeSort[] s_trees =
    [
        new("night_pine", TreeKind.Pine, new("3C6F8F", "5C9CB0"), 52), new("night_fir", TreeKind.Pine, new("4A5AA0", "7C86CC"), 88),
        new("night_round", TreeKind.Round, new("6A55A8", "9A7CD0"), 12),
    ];

    public override int Id => 30;

    public override string Key => "hollow";

    public override ZoneLook Look { get; } = new(
        new(Vector3.Normalize(new(-0.42f, 0.76f, -0.5f)), new(0.92f, 0.94f, 1.06f), new(0.52f, 0.52f, 0.76f), new(0.46f, 0.40f, 0.62f), -0.2f, 0.8f),
        "2E3470", 250, 3800, "171A45", "9FE3F0", ["0F1236", "1B2056", "2E3470", "47508F"], Glow: 70);

    public override double Half => 60;

    public override Vector2 Middle => new(4, 12);

    public override IEnumerable<ZoneGate> Gates { get; } = [new("meadow", 0, -32, 180)];

    public override IEnumerable<(string Name, double X, double Z, double Turn)> Places =>
    [
        ("player_0", 0, -9, 0), ("player_1", -3, -14, 10), ("player_2", 2, 10, 180),
        ("monster_cap_0", -6, -8, 150), ("monster_cap_1", -18, -5, 90), ("monster_cap_2", -21, 5, 120),
        ("monster_wolf_0", 9, 3, 220), ("monster_wolf_1", -13, 8, 130), ("monster_wisp_0", 20, -7, 280), ("monster_wisp_1", 14, -2, 200),
        ("monster_drake_0", 0, RingZ + 3, 180), ("water", PoolX, PoolZ, 0),
    ];

    public override double Height(double x, double z)
    {
        double floor = 3 + (Noise.Rough(x * 0.08, z * 0.08, 13) - 0.5) * 1.2 * Noise.Step(RingRadius + 2, RingRadius + 8, Ring(x, z));
        floor += 1.6 * Noise.Step(8, 24, z); // the pass climbs to the ring
        double bed = PoolLevel + 0.25 - 0.6 * Noise.Step(PoolRadius, PoolRadius - 3, Pool(x, z));
        floor = double.Lerp(floor, bed, Noise.Step(PoolRadius + 5, PoolRadius + 1, Pool(x, z)));
        double outside = Outside(x, z);
        return floor + (2.5 * Noise.Step(1, 8, outside) + 12 * Noise.Step(8, 70, outside)) * (0.5 + Noise.Rough(x * 0.05, z * 0.05, 7));
    }

    public override Vector3 Colour(Vector3 at, Vector3 normal)
    {
        Vector3 colour = Paint.Mix("2C5C74", "3D4A8C", Noise.Step(0.35, 0.65, Noise.Rough(at.X * 0.09, at.Z * 0.09, 21)));
        colour = Paint.Mix(colour, Paint.Hex("7F7BB4"), PathShare(at.X, at.Z));
        return Paint.Mix(colour, Paint.Hex("514B8C"), Noise.Step(0.92, 0.75, normal.Y));
    }

    public override GroundKind KindAt(double x, double z) => Pool(x, z) < PoolRadius - 1.3 ? GroundKind.Water
        : Ring(x, z) < RingRadius ? GroundKind.Stone
        : PathShare(x, z) > 0.4 ? GroundKind.Gravel : GroundKind.Grass;

    public override bool IsWalkable(double x, double z) => s_cells.At(x, z) == '.';

    public override Shape? PlantAt(double x, double z, int seed) => Outside(x, z) > 2 || PathShare(x, z) > 0.1 || Pool(x, z) < PoolRadius ? null
        : Plants.Grass(seed, seed % 3 == 0 ? "8FD8E0" : "5C9CB0", 0.8 + Noise.Hash(seed, 2));

    public override IEnumerable<ModelNode> Horizon()
    {
        const int Stars = 260;
        var dice = new Dice(77);
        Shape stars = Shape.Of(Enumerable.Range(0, Stars).Select(_ => Solids.Disc(0, 0, 1500, 2.4, 2.4, "DDE6FF", sides: 4)
            .Scaled(1, 1, dice.Between(0.7, 1.6)).TurnedX(-dice.Between(0.1, 1.2)).TurnedY(dice.Next() * Math.Tau)));
        Shape moon = Solids.Disc(0, 0, 1500, 78, 78, "F2F0FF", sides: 20).TurnedX(-0.27).TurnedY(0.16);
        return [.. new Distance(this).Woods(s_trees), .. Distance.Ranges("272C66", "343B7C"), Distance.Shining("stars", stars + moon)];
    }

    public override void Furnish(ZoneThings things)
    {
        const int Splashes = 2, Fog = 14, Ghosts = 5, PurpleMana = 29;

        BuildRing(things);
        BuildSides(things);
        things.Water(PoolX, PoolZ, PoolLevel, PoolRadius + 0.5, "4FC4D8", "1F5FB0");
        things.Pool(PoolX, PoolZ, Teal, PoolRadius + 4);
        things.Footsteps(Splashes, PoolX, PoolZ, PoolRadius);
        things.Tint("B4FFF0", PoolX, PoolZ, 2 * PoolRadius);
        things.Weather(Fog, PoolX, PoolZ, 2 * PoolRadius);
        things.Weather(Ghosts, -22, 0, 12);
        things.Tint("E6CCFF", 0, RingZ, 2 * RingRadius);
        things.Weather(PurpleMana, 0, RingZ, 2 * RingRadius);
        (double, double)[] lights =
            [(-5, -12), (6, -14), (7.5, -7), (-3.6, -4.6), (6, 9), (-4.5, 10), (-15, -13), (-26, 3), (22, 2), (-12.5, 4.5), (-8, -21), (9, -22)];
        foreach ((int i, (double x, double z)) in lights.Index())
        {
            Light(things, i, x, z, 0.75 + i % 3 * 0.25);
        }
    }

    private static double Ring(double x, double z) => Apart(x, z, 0, RingZ);

    private static double Pool(double x, double z) => Apart(x, z, PoolX, PoolZ);

    /// <summary>Metres from the nearest place that one can walk on.</summary>
    private static double Outside(double x, double z) =>
        s_open.Min(cell => double.Hypot(Math.Max(0, Math.Abs(x - cell.X) - Cell / 2), Math.Max(0, Math.Abs(z - cell.Z) - Cell / 2)));

    private static double PathShare(double x, double z)
    {
        double bend = 2.2 * Math.Sin((z + 14) * 0.13) * Noise.Step(-24, -14, z) * Noise.Step(16, 6, z);
        double path = Noise.Step(2.2, 1.1, Math.Abs(x - bend)) * Noise.Step(RingZ, RingZ - 4, z) * Noise.Step(-48, -40, z);
        return Math.Max(path * 0.85, Noise.Step(RingRadius + 2, RingRadius, Ring(x, z)));
    }

    /// <summary>A cluster of crystals or a mushroom, with its light on the ground.</summary>
    private void Light(ZoneThings things, int number, double x, double z, double size)
    {
        string colour = s_lights[number % s_lights.Length];
        bool crystal = number % 3 != 1;
        things.Put($"{(crystal ? "crystals" : "mushroom")}_{colour}", () => crystal ? Ruins.Crystals(colour) : Ruins.Mushroom(colour), x, z,
            number, size, -0.1, 0.6);
        things.Halo(On(x, z, 1.2 * size), 5 * size, colour + "70");
        things.Pool(x, z, colour, 4.2 * size);
    }

    private void BuildRing(ZoneThings things)
    {
        const int Pillars = 10;
        things.Put("paving", static () => TownThings.Paving(RingRadius, "7570AC", "585494").Made("decor") + Ruins.Runes(RingRadius * 0.6, Violet), 0, RingZ);
        for (int i = 0; i < Pillars; i++)
        {
            double angle = Math.Tau * (i + 0.5) / Pillars, x = Math.Sin(angle) * (RingRadius + 2), z = RingZ + Math.Cos(angle) * (RingRadius + 2);
            bool whole = i % 3 != 1;
            things.Put(whole ? "horn" : "stump", () => Ruins.Pillar(whole), x, z, angle, raise: -0.1, reach: 1.2);
            double between = angle + Math.Tau / Pillars / 2;
            if (i != Pillars / 2 - 1 && i != Pillars - 1) // the ways in and to the arch stay free
            {
                Light(things, i * 3, Math.Sin(between) * (RingRadius + 1.5), RingZ + Math.Cos(between) * (RingRadius + 1.5), 1.1);
            }
        }
        things.Arch(0, RingZ + RingRadius + 5, 0, scale: 2.1);
        Light(things, 5, -9, RingZ + 19, 2.4);
        Light(things, 0, 9, RingZ + 19, 2.2);
    }

    private void BuildSides(ZoneThings things)
    {
        foreach ((int i, (double x, double z, _)) in things.Border(perCell: 3, beyond: 1.7, static (_, _) => true).Index())
        {
            int sort = i % 4;
            things.Put($"crag_{sort}", () => Ruins.Crag(sort + 3), x, z, i, 0.8 + Noise.Hash(i, 9) * 0.55, -0.4);
            if (i % 11 == 5)
            {
                Light(things, i, x, z, 1.9);
            }
        }
        var dice = new Dice(19);
        for (int k = 0; k < 520; k++)
        {
            double x = Middle.X + dice.Between(-Half, Half), z = Middle.Y + dice.Between(-Half, Half);
            if (Outside(x, z) is > 3.5 and < 22 && things.IsClear(x, z, 3.5))
            {
                things.Tree(s_trees[k % s_trees.Length], x, z, dice.Between(6, 11));
            }
        }
    }
}
