using ContentBuilder.Models.Props;

namespace ContentBuilder.Models.Zones;

public sealed partial class Meadow
{
    private const double TowerScale = 1.1;

    private Vector3 TowerFoot => On(44, 176, 6.5);

    public override void Furnish(ZoneThings things)
    {
        BuildHamlet(things);
        Landmarks(things);
        WeatherRing(things);
        Woods(things);
    }

    /// <summary>The roofs that one sees through the northern gate.</summary>
    private Shape FarTown() => Shape.Of(Enumerable.Range(0, 10).Select(i =>
    {
        double x = 13 + (i % 2 == 0 ? -1 : 0.6) * (7 + i % 3 * 5), z = 138 + i * 3.4;
        return Houses.Make(i + 1, 5.5, 6.5, i % 3 == 1 ? Paint.RoofTeal : Paint.RoofCoral, 1 + i / 2 % 2).TurnedY(i % 3 * 0.3).Moved(On(x, z, -0.6));
    }));

    private static void BuildHamlet(ZoneThings things)
    {
        foreach ((double x, double z, double width, string roof, double turn, int floors) in ((double, double, double, string, double, int)[])
        [
            (30, 90, 4.6, Paint.RoofCoral, 0.1, 1), (38, 88, 4.2, Paint.RoofTeal, -0.35, 2), (23, 87, 4.4, Paint.RoofCoral, 0.45, 1),
            (42, 80, 4.4, Paint.RoofCoral, -1.35, 2), (41, 71, 4, Paint.RoofTeal, -1.9, 1), (35, 99, 4.6, Paint.RoofCoral, 0, 2),
        ])
        {
            things.Put($"house_{x}", () => Houses.Make((int)x, width, width * 1.2, roof, floors), x, z, turn, raise: -0.4, reach: 2);
        }
        things.Put("well", TownThings.Well, HamletX, HamletZ);
        foreach ((double x, double z, double turn) in ((double, double, double)[])
            [(25.5, 75, 0.3), (36.5, 74, 2.6), (35.5, 83.5, 4), (9.2, 72, 0.5), (3.6, 36.5, 0.2), (-4.4, 25, 0)])
        {
            things.Put("lamp_post", TownThings.LampPost, x, z, turn, reach: 0.6);
        }
        things.Put("arms_stall", MarketStall.Arms, 27.5, 82, -0.5, 1.15, reach: 0.8);
        foreach ((double x, double z, double size) in ((double, double, double)[])[(24.7, 80.8, 1), (24.9, 79.7, 0.8), (-11.4, 17.6, 0.9)])
        {
            things.Put("crate", static () => TownThings.Crate(), x, z, x * 3, size, reach: 0.6);
        }
        foreach ((double x, double z, double turn) in ((double, double, double)[])[(18, 70, -0.1), (14.01, 69.86, 0.03), (46, 76, 1.5)])
        {
            things.Put("fence", TownThings.Fence, x, z, turn, reach: 0.5);
        }
        things.Put("sign", TownThings.SignPost, 8.6, 75.6, 0.3, reach: 0.5);
    }

    /// <summary>Each stone calls one kind of weather for whoever stands by it.</summary>
    private static void WeatherRing(ZoneThings things)
    {
        const int LastKind = 32, NoKind = 27;
        string[] colours = ["8FD4FF", "FFB3C7", "FFD978", "8FF0A4"];
        int[] kinds = [.. Enumerable.Range(1, LastKind).Where(static kind => kind != NoKind)];
        foreach ((int i, int kind) in kinds.Index())
        {
            (double sin, double cos) = Math.SinCos(Math.Tau * i / kinds.Length);
            string colour = colours[i % colours.Length];
            things.Put($"waystone_{colour}", () => Ruins.Waystone(colour), RingX + sin * RingRadius, RingZ + cos * RingRadius, raise: -0.1, reach: 0.6);
            things.Weather(kind, RingX + sin * (RingRadius - 1), RingZ + cos * (RingRadius - 1), 2);
        }
    }

    private void Landmarks(ZoneThings things)
    {
        const int Petals = 2, Leaves = 13, Wind = 9, SeaWind = 24, Splashes = 2;

        things.Put("stall", MarketStall.Fruit, -9, 16.4, -0.45, 1.15, reach: 0.8);
        things.Arch(PathX(34) + 0.3, 34, 0.1);
        things.Flame(LampTower.Flame().Scaled(TowerScale), TowerFoot + Vector3.UnitY * (float)(LampTower.FlameHeight * TowerScale), halo: 18);
        things.Put("farm", static () => TownHouses.Make(5, Paint.RoofCoral, floors: 1, Paint.RoofTeal), FarmX, FarmZ, -Math.PI / 2, raise: -0.15, reach: 2);
        things.Put("ledge", Rocks.Ledge, LedgeX, LedgeZ, raise: -0.3, reach: 1.2);
        things.Water(PondX, PondZ, PondLevel, PondRadius + 0.5, Paint.WaterShore, Paint.Water);
        things.Footsteps(Splashes, PondX, PondZ, PondRadius);
        foreach ((double x, double z, double size) in ((double, double, double)[])
        [
            (7.6, 5.4, 0.5), (8.3, 6.2, 0.3), (-6.8, 8.4, 0.55), (9.6, 17, 0.8), (-4.6, 1.6, 0.24), (-14, 40, 1.1), (18, 52, 0.9),
            (-28, 8, 0.8), (12, -18, 0.7), (-11, -24, 1.2), (26, 20, 0.9), (23, 1.6, 0.8), (24.2, 0.4, 0.45), (14.6, -7.2, 0.5),
            (-14.2, 4.6, 0.9), (-14.3, 0.4, 0.55), (-19.8, 5, 1.1),
        ])
        {
            int sort = (int)(size * 10) % 3;
            things.Put($"rock_{sort}", () => Rocks.Make(sort + 4, 1), x, z, x, size, -0.06, 0.5);
        }
        foreach ((double x, double z) in ((double, double)[])
            [(-9.2, 7.5), (10.4, 9.5), (8.6, 14), (-12, 30), (14, 40), (-12, -19), (17, -12), (21, 64), (-10, 62), (-13.9, 2.4)])
        {
            things.Put($"bush_{(x < 0 ? 0 : 1)}_nocollider", () => Trees.Bush(x < 0 ? 14 : 112, 0.9), x, z, reach: 0.7);
            things.Round(x, z, radius: 0.85); // who walks would be caught between its leaves
        }

        things.Tint("B9C4F2", -11.5, 10, 5); // the shade of the great tree
        things.Shadows(35, -11.5, 10, 5);
        things.Weather(Petals, 12.8, 13.5, 7);
        things.Weather(Leaves, -16, 27, 7);
        things.Weather(Wind, -46, 46, 24);
        things.Weather(SeaWind, 12, 100, 20);
    }

    private void Woods(ZoneThings things)
    {
        const int Tries = 900, MostThings = 640;

        // The tall ones around the arrival.
        foreach ((double x, double z, double height, TreeSort sort) in ((double, double, double, TreeSort)[])
        [
            (-11.5, 10, 7.6, TreeSort.Big), (-15, 17, 9, TreeSort.Pine), (-19, 13, 9, TreeSort.Big), (12.8, 13.5, 7.6, TreeSort.Blossom),
            (17.5, 18, 8.6, TreeSort.Fir), (13.5, 23, 6.5, TreeSort.Tall), (21, 15, 9, TreeSort.Big), (-16, 27, 8, TreeSort.Gold),
            (20, 84, 6, TreeSort.Blossom), (45, 92, 7, TreeSort.Gold), (RingX, RingZ, 11, TreeSort.Blossom),
        ])
        {
            things.Tree(sort, x, z, height);
        }
        foreach ((double x, double z, double turn) in things.Border(perCell: 2, beyond: 0, (x, z) => Reach(x, z) > Half - Cell))
        {
            things.Put("fence", TownThings.Fence, x, z, turn, reach: 0.5);
        }
        var dice = new Dice(31);
        for (int k = 0; k < Tries && things.Places.Count < MostThings; k++)
        {
            double x = dice.Between(-78, 78), z = Middle.Y + dice.Between(-78, 78), height = dice.Between(5, 9), edge = Reach(x, z) / 78;
            TreeSort sort = dice.Next() < 0.07 ? TreeSort.Gold : TreeSort.Wood[(int)(dice.Next() * TreeSort.Wood.Length)];
            if (IsFree(x, z) && Noise.Rough(x * 0.04, z * 0.04, 44) > 0.56 - 0.16 * edge * edge && things.IsClear(x, z, 3))
            {
                things.Tree(sort, x, z, height);
            }
        }
    }

    /// <summary>Free for a tree.</summary>
    private bool IsFree(double x, double z) => Height(x, z) > 1.6
        && Math.Abs(x - PathX(z)) > 3.6 + Math.Abs(z) * 0.03
        && !(Math.Abs(x) < 10 && z is > -8 and < 24)
        && !(x is > 0 and < HamletX && Math.Abs(z - SideZ(x)) < 5)
        && Hamlet(x, z) > 20 && Pond(x, z) > PondRadius + 3 && Apart(x, z, RingX, RingZ) > RingRadius + 3
        && Apart(x, z, FarmX, FarmZ) > 11 && Apart(x, z, LedgeX, LedgeZ) > 9;
}
