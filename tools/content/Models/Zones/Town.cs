using ContentBuilder.Models.Files;
using ContentBuilder.Models.Props;
using ContentBuilder.Models.Scenes;

namespace ContentBuilder.Models.Zones;

/// <summary>A harbour town in the evening. The people of all services stand around its square, at zero, and along its streets.</summary>
public sealed class Town : ZonePlan
{
    private const double Level = 3, QuayZ = 36, SquareRadius = 11.5, TowerScale = 1.2;
    private const string Lamp = "FFE2A0";

    /// <summary>Streets, gardens, and houses by the side that their door is on.</summary>
    private static readonly CellPlan s_cells = new(topZ: 32,
        "#:::::::#",
        "#.^^:^^.#",
        "#.<v:v>.#",
        ">.>:::<.<",
        ">:::::::<",
        ">.>:::<.<",
        "#.<:::>.#", // open: the camera of whoever stands on the square looks from here
        "#..>:<..#",
        "##^>:<^##");

    private static readonly (double X, double Z)[] s_streets = s_cells.Find(":");
    private static readonly string[] s_roofs = [Paint.RoofCoral, Paint.RoofTeal, Paint.RoofCoral, "E9A352", "7C7FD0"];
    private static readonly string[] s_awnings = [Paint.RoofTeal, Paint.Gold, "7C7FD0", Paint.RoofCoral];
    private static readonly Vector3 s_towerFoot = new(-9, 0, 112);

    public override int Id => 20;

    public override string Key => "town";

    public override ZoneLook Look { get; } = new(
        new(Vector3.Normalize(new(-0.56f, 0.56f, -0.6f)), new(1.1f, 0.92f, 0.78f), new(0.66f, 0.61f, 0.86f), new(0.64f, 0.52f, 0.68f), -0.1f, 0.8f),
        "E9A48F", 700, 11000, "45306E", "FFC58A", ["4A4B9C", "9A6BB0", "EE9A93", "FFD19A"], Glow: 35)
    {
        CloudLight = new(0.745f, 0.549f, 0.745f),
        CloudShade = new(0.588f, 0.431f, 0.667f),
    };

    public override double Half => 56;

    public override Vector2 Middle => new(4, 4);

    public override IEnumerable<ZoneGate> Gates { get; } = [new("meadow", 0, -40, 180)];

    public override IEnumerable<(string Name, double X, double Z, double Turn)> Places =>
    [
        ("player_0", 0, -9, 0), ("player_1", -3, -6, 20), ("player_2", 4, 4, 200), ("player_3", 1.5, -20, 0),
        ("npc_grocer", -6.2, -4.6, 60), ("npc_cook", 6.2, -4.6, 300), ("npc_weapons", -6.2, 5.4, 120), ("npc_armour", 6.2, 5.4, 240),
        ("npc_inn", -8, 10.4, 180), ("npc_guild", 8, 10.4, 180), ("npc_forge", -10.4, 8, 90), ("npc_repair", -10.4, -8, 90),
        ("npc_bank", 10.4, 8, 270), ("npc_storage", 10.4, -8, 270), ("npc_post", 2.4, -24, 270), ("npc_jobs", -2.4, -24, 90),
        ("npc_elder", -2.6, -3.6, 170), ("npc_fortune", 26.4, 0, 270), ("npc_ore", -26.4, 0, 90),
        ("npc_warp", 4.5, 31, 200), ("npc_tower", -4.5, 31, 160), ("ferry", -24, 32, 270),
    ];

    public override double Height(double x, double z)
    {
        double hills = (Noise.Rough(x * 0.03, z * 0.03, 9) + 0.2) * 20 * Noise.Step(44, 130, double.Hypot(x, z));
        double bay = Noise.Step(QuayZ + 0.4, QuayZ + 2.6, z - Math.Max(0, Math.Abs(x) - 34) * 0.7);
        return double.Lerp(Level + hills, -1.5 - 6 * Noise.Step(QuayZ, 90, z), bay);
    }

    public override Vector3 Colour(Vector3 at, Vector3 normal)
    {
        Vector3 stone = Paint.Mix("CFC3D6", "E6D8CC", Noise.Hash((int)(at.X * 5), (int)(at.Z * 5), 3));
        return Paint.Mix(Ground.Grassland(at, normal), stone, StreetShare(at.X, at.Z));
    }

    public override GroundKind KindAt(double x, double z) => StreetShare(x, z) > 0.5 ? GroundKind.Stone : GroundKind.Grass;

    public override bool IsWalkable(double x, double z) => s_cells.At(x, z) is ':' or '.';

    public override Shape? PlantAt(double x, double z, int seed) => s_cells.At(x, z) != '.' || StreetShare(x, z) > 0.1 ? null
        : seed % 2 == 0 ? Plants.Grass(seed, "7CCB63") : Plants.PlainFlower(seed, Plants.Petal(Noise.Hash(seed, 1))).Scaled(1.5);

    public override IEnumerable<ModelNode> Horizon()
    {
        var far = new Distance(this);
        return
        [
            .. far.Woods([.. TreeSort.Wood, TreeSort.Gold, TreeSort.Blossom]), .. far.Tower(s_towerFoot, TowerScale), far.Sea(QuayZ, ("9A6BB0", 0.5)),
            far.Solid("island", Rocks.Make(4, 12).Scaled(1, 0.35, 1).Moved(s_towerFoot)),
            far.Solid("boats", Shape.Of(((double[])[-22, -7, 13, 27])
                .Select(static (x, i) => TownThings.Boat(s_awnings[i]).TurnedY(x).Moved(x, 0, 50 + i % 2 * 12)))),
            .. Distance.Ranges("C98FB2", "F0AC98"), .. Distance.Sky("F7B79C"),
        ];
    }

    public override void Furnish(ZoneThings things)
    {
        BuildHouses(things);
        BuildSquare(things);
        BuildStreets(things);
        Plant(things);
        things.Flame(LampTower.Flame().Scaled(TowerScale), s_towerFoot + Vector3.UnitY * (float)(LampTower.FlameHeight * TowerScale), halo: 34);
    }

    private static double StreetShare(double x, double z)
    {
        double outside = s_streets.Min(cell => Math.Max(Math.Abs(x - cell.X), Math.Abs(z - cell.Z))) - Cell / 2;
        return Math.Max(Noise.Step(1.2, 0.4, outside), z < 0 ? Noise.Step(2.8, 1.8, Math.Abs(x)) * Noise.Step(-70, -50, z) : 0);
    }

    private static void BuildHouses(ZoneThings things)
    {
        const string Doors = "v<^>";
        foreach ((int i, (double x, double z)) in s_cells.Find(Doors).Index())
        {
            int floors = Noise.Hash(i, 4) < 0.55 ? 2 : 1;
            double turn = Doors.IndexOf(s_cells.At(x, z), StringComparison.Ordinal) * Math.PI / 2;
            things.Put($"house_{i}", () => TownHouses.Make(i + 1, s_roofs[i % s_roofs.Length], floors, s_awnings[i % s_awnings.Length]), x,
                z, turn, reach: 1.6);
        }
    }

    private static void LampPost(ZoneThings things, double x, double z, double turn)
    {
        const double Scale = 1.25, Arm = 0.55 * Scale, LanternHeight = 2 * Scale;
        things.Put("lamp_post", TownThings.LampPost, x, z, turn, Scale, reach: 0.6);
        (double lanternX, double lanternZ) = (x + Math.Cos(turn) * Arm, z - Math.Sin(turn) * Arm);
        things.Halo(new((float)lanternX, (float)(Level + LanternHeight), (float)lanternZ), 2);
        things.Pool(lanternX, lanternZ, Lamp, 3.5);
    }

    private static void BuildSquare(ZoneThings things)
    {
        const int Confetti = 11, Film = 1;

        things.Put("paving", static () => TownThings.Paving(SquareRadius).Made("decor"), 0, 0);
        things.Put("fountain", TownThings.Fountain, 0, 0);
        things.Put("fountain_column", TownThings.FountainColumn, 0, 0);
        things.VideoBoard(Film, 4.3, 11.9); // who arrives sees it beside the fountain
        things.Water(0, 0, Level + 0.42, 2.4, Paint.WaterShore, Paint.Water);
        things.Flame(Horns.GateFlame().Scaled(0.6), new(0, (float)Level + 3.5f, 0), halo: 4);
        things.Tint("FFE9C8", 0, 0, 10);
        things.Weather(Confetti, 0, 0, 7);
        foreach ((int dx, int dz) in ((int, int)[])[(-1, -1), (1, -1), (-1, 1), (1, 1)])
        {
            things.Put($"stall_{dx}_{dz}", dz < 0 ? MarketStall.Fruit : dx < 0 ? MarketStall.Arms : MarketStall.Armour, dx * 7.6, dz * 5.8 + 0.4, Math.Atan2(dx * 1.5, dz), 1.1, reach: 0.8);
            things.Put("crate", static () => TownThings.Crate(), dx * 11.65, dz * 11.65, dx + dz * 2, reach: 0.6);
            things.Put("barrel", TownThings.Barrel, dx * 11.55, dz * 10.1, reach: 0.6);
            LampPost(things, dx * 5, dz * 9.6, dx < 0 ? 0 : Math.PI);
            LampPost(things, dx * 20.5, dz * 3.6, dz * Math.PI / 2);
        }
    }

    private static void BuildStreets(ZoneThings things)
    {
        const int SeaWind = 24, Fireworks = 4;

        foreach (double z in (double[])[-28, 12, 20, 27.5])
        {
            things.Put("garland", static () => TownThings.Garland(Cell).Made("decor") + TownThings.GarlandLanterns(Cell), 0, z);
            things.Pool(0, z, Lamp, 4);
        }
        foreach (double x in (double[])[-24, -12, 12, 24])
        {
            LampPost(things, x, QuayZ - 0.8, Math.PI / 2);
            things.Put("barrel", TownThings.Barrel, x + 1.4, QuayZ - 0.45, scale: 0.9, reach: 0.6);
        }
        foreach (int side in (int[])[-1, 1]) // the gaps between houses that meet at a corner look like ways, but are closed
        {
            things.Put("crate", static () => TownThings.Crate(), side * 12.14, -20.14, Math.PI / 4, 1.4, reach: 0.6);
            things.Put("crate", static () => TownThings.Crate(), side * 12.14, -20.14, side, 0.9, raise: 1.17, reach: 0.6);
            things.Put("barrel", TownThings.Barrel, side * 11.38, -19.38, reach: 0.6);
            things.Put("bush", static () => Trees.Bush(14, 1.2), side * 12.3, -27.7, side * Math.PI / 4, reach: 0.7);
        }
        things.Put("waystone", static () => Ruins.Waystone("8FD4FF"), 6.4, 32.6, scale: 1.6, reach: 0.6);
        things.Weather(Fireworks, 24, 32, Cell);
        things.Weather(SeaWind, -20, 32, 2 * Cell);
        foreach ((double x, double z, double turn) in things.Border(perCell: 2, beyond: 0.2, static (x, z) => s_cells.At(x, z) == CellPlan.Outside))
        {
            things.Put("wall", TownThings.LowWall, x, z, turn, reach: 0.5);
        }
    }

    private void Plant(ZoneThings things)
    {
        foreach ((int i, (double x, double z)) in s_cells.Find(".").Index().Where(static cell => cell.Index % 3 != 1))
        {
            things.Tree(i % 2 == 0 ? TreeSort.Blossom : TreeSort.Gold, x + Math.Sign(x) * 2, z + 1.5, 5.5 + i % 3);
        }
        var dice = new Dice(5);
        for (int k = 0; k < 330; k++)
        {
            double x = Middle.X + dice.Between(-Half, Half), z = Middle.Y + dice.Between(-Half, Half);
            if ((Math.Abs(x) > 39 || z < -39) && Math.Abs(x) > 6 && Height(x, z) > 2.5 && things.IsClear(x, z, 4))
            {
                things.Tree(k % 9 == 0 ? TreeSort.Blossom : TreeSort.Wood[k % TreeSort.Wood.Length], x, z, dice.Between(6, 10));
            }
        }
    }
}
