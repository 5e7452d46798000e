using ContentBuilder.Models.Files;
using ContentBuilder.Models.Props;
using ContentBuilder.Models.Scenes;

namespace ContentBuilder.Models.Zones;

/// <summary>The first zone: a sunny valley. Its path leads north past a hamlet to the town, and south to the hollow. Players arrive at zero.</summary>
public sealed partial class Meadow : ZonePlan
{
    private const double HamletX = 31, HamletZ = 78;
    private const double PondX = 19, PondZ = -3, PondRadius = 6.5, PondLevel = 2.75;

    /// <summary>The farm fills one cell, so routes lead around it.</summary>
    private const double FarmX = -20, FarmZ = -14;

    private const double LedgeX = -17, LedgeZ = 2;

    /// <summary>The ring of stones that call the weather.</summary>
    private const double RingX = 46, RingZ = -14, RingRadius = 20;

    public override int Id => 10;

    public override string Key => "meadow";

    public override ZoneLook Look { get; } = new(DayLight.Day, "CFE3F2", 1000, 15500, "3A4A9A", "FFF3D6", ["3FA8E6", "7FCDF0", "C7ECF0", "FFF0D2"]);

    public override double Half => 80;

    public override Vector2 Middle => new(0, 30);

    public override bool IsBuiltIn => true;

    public override IEnumerable<ZoneGate> Gates { get; } = [new("town", 12, 106, 0), new("hollow", -4, -46, 180)];

    public override IEnumerable<(string Name, double X, double Z, double Turn)> Places =>
    [
        ("player_0", 0, 2.2, 0), ("player_1", -2.4, -1.5, 10), ("player_2", 2.6, -2, 352), ("player_3", 0.4, -5, 0),
        ("npc_trader", -7, 14.5, 160), ("npc_smith", 25.6, 80, 120), ("npc_guard", 10, 73.6, 200), ("npc_well", 29, 76.4, 200),
        ("npc_keeper", 6, 37.5, 190), ("trap_arch", 4, 34, 0),
        ("monster_boar_0", 18, 30, 250), ("monster_boar_1", -24, 52, 90),
        ("monster_puff_0", 1.9, 9.3, 200), ("monster_puff_1", -1.8, 16.5, 150), ("monster_puff_2", 12, 33.5, 20), // newcomers begin with these
        ("monster_cap_0", -22, 20, 100), ("monster_cap_1", -26, 16, 60), ("monster_tortoise_0", 24, 46, 230),
        ("monster_tortoise_1", -26, 40, 60), ("monster_tortoise_2", -26, 62, 110),
        ("water", PondX, PondZ, 0),
    ];

    public override double Height(double x, double z)
    {
        double h = 3 + (Noise.Rough(x * 0.05, z * 0.05, 3) - 0.5) * 1.6 * Noise.Step(4, 22, Apart(x, z, 0, 6));
        h += 7 * Noise.Hill(x, z, -46, 46, 22, 30) + 3 * Noise.Hill(x, z, -20, 90, 30, 20);
        h += 9 * Noise.Hill(x, z, 58, 70, 30, 30) * Noise.Step(3, 26, Hamlet(x, z));
        h -= 9 * Noise.Hill(x, z, 20, 170, 90, 50) * Noise.Step(96, 122, z);
        h = double.Lerp(h, 3.2, Noise.Step(44, 20, Math.Abs(x + 2)) * Noise.Step(96, 112, z) * Noise.Step(200, 170, z)); // the headland of the town

        // The valley is open toward the sea only.
        h += 14 * Noise.Step(80, 190, Apart(x, z, Middle.X, Middle.Y)) * Noise.Step(120, 30, z) * (0.35 + Noise.Rough(x * 0.013, z * 0.013, 61));
        double bed = PondLevel + 0.25 - 0.65 * Noise.Step(PondRadius, PondRadius - 3, Pond(x, z));
        return double.Lerp(h, bed, Noise.Step(PondRadius + 7, PondRadius + 1, Pond(x, z)));
    }

    public override double GridX(double side, double z)
    {
        double share = 0.26 * Math.Abs(side) + 0.74 * Math.Pow(Math.Abs(side), 2.2);
        return Math.Sign(side) * share * Half + PathX(z) * (1 - share);
    }

    public override Vector3 Colour(Vector3 at, Vector3 normal)
    {
        Vector3 colour = Paint.Mix(Ground.Grassland(at, normal, 0.5, 0.78), Paint.Hex(Paint.Path), PathShare(at.X, at.Z));
        colour = Paint.Mix(colour, Paint.Hex(Paint.Sand), Noise.Step(PondRadius + 1, PondRadius - 0.6, Pond(at.X, at.Z)));
        return Paint.Mix(colour, Paint.Hex("E3D3DA"), SquareShare(at.X, at.Z));
    }

    public override GroundKind KindAt(double x, double z) => Pond(x, z) switch
    {
        < PondRadius - 1.3 => GroundKind.Water,
        < PondRadius => GroundKind.Sand,
        _ => SquareShare(x, z) > 0.5 ? GroundKind.Stone : PathShare(x, z) > 0.4 ? GroundKind.Gravel : GroundKind.Grass,
    };

    public override bool IsWalkable(double x, double z) => Reach(x, z) < Half - Cell && Apart(x, z, FarmX, FarmZ) > 1;

    public override Shape? PlantAt(double x, double z, int seed)
    {
        double chance = Noise.Hash(seed, 1), size = Noise.Hash(seed, 2);
        if (PathShare(x, z) > 0.1 || SquareShare(x, z) > 0.1 || Pond(x, z) < PondRadius || Height(x, z) < 1.6)
        {
            return null;
        }
        return seed % 4 != 0 ? Plants.Grass(seed, chance < 0.5 ? "7CCB63" : "B6DC68", 0.7 + size * 0.6)
            : Noise.Rough(x * 0.12, z * 0.12, 66) >= 0.42 ? Plants.PlainFlower(seed, Plants.Petal(chance)).Scaled(1.1 + size * 0.5)
            : null;
    }

    public override IEnumerable<ModelNode> Horizon()
    {
        var far = new Distance(this);
        return
        [
            .. far.Woods([.. TreeSort.Wood, .. TreeSort.Wood, TreeSort.Gold]), .. far.Tower(TowerFoot, TowerScale), far.Sea(110),
            far.Solid("harbour", FarTown()),
            .. Distance.Ranges("B4C6F0", "D3DCF6"), .. Distance.Sky("D9ECF6"),
        ];
    }

    /// <summary>At both ends it bends toward the middle of its gate.</summary>
    private static double PathX(double z) => -1.5 + Math.Sin(z * 0.07) * 3 + z * 0.1 + Noise.Step(85, 102, z) + 2.3 * Noise.Step(-20, -42, z);

    /// <summary>0 beside the paths, up to 1 on them.</summary>
    private static double PathShare(double x, double z)
    {
        double main = Noise.Step(2.1, 1.2, Math.Abs(x - PathX(z))) * Noise.Step(150, 130, z) * Noise.Step(-70, -55, z);
        double side = Noise.Step(1.9, 1.0, Math.Abs(z - SideZ(x))) * Noise.Step(4, 7, x) * Noise.Step(HamletX, HamletX - 2, x);
        return Math.Max(main, side) * (0.75 + 0.25 * Noise.Rough(x * 0.8, z * 0.8, 3));
    }

    /// <summary>The stones of the hamlet's square.</summary>
    private static double SquareShare(double x, double z) => Noise.Step(7.6, 6.4, Hamlet(x, z) + Noise.Rough(x * 0.6, z * 0.6, 8));

    private static double SideZ(double x) => HamletZ - 3 + Math.Sin(x * 0.2) * 1.5;

    private static double Hamlet(double x, double z) => Apart(x, z, HamletX, HamletZ);

    private static double Pond(double x, double z) => Apart(x, z, PondX, PondZ);
}
