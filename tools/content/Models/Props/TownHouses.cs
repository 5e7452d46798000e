namespace ContentBuilder.Models.Props;

/// <summary>Houses that fill one cell of a zone, so that the wall around the cell is where their own walls are.</summary>
public static class TownHouses
{
    private const double Width = 5.6, Grown = 1.22, FloorHeight = 2.6, Front = -Width / 2 * 1.045;

    /// <summary>The door looks toward -z.</summary>
    public static Shape Make(int seed, string roof, int floors, string awning)
    {
        Shape house = Houses.Make(seed, Width, Width, roof, floors)
            + Awnings.Make(2.3, awning, edge: (2.3, Front - 0.75), back: (2.72, Front)).Moved(-0.9, 0, 0)
            + FlowerBox(seed).Moved(Width * 0.26, 0.92, Front - 0.2);
        for (int floor = 1; floor <= floors; floor++)
        {
            house += Solids.Box(Width * 1.06, 0.16, Width * 1.06, Paint.Beam).Moved(0, 0.22 + floor * FloorHeight, 0);
        }
        return Solids.Box(7.6, 0.5, 7.6, Paint.Rock, top: 0.97).Moved(0, -0.3, 0) + house.Scaled(Grown, 1, Grown);
    }

    private static Shape FlowerBox(int seed) => Solids.Box(1.1, 0.24, 0.3, Paint.Trunk) + Shape.Of(Enumerable.Range(-1, 3).Select(i =>
        Solids.Blob(0.2, 0.16, 0.17, i == 0 ? Paint.LeafTop : Plants.Petal(0.4 + Noise.Hash(seed, i) * 0.6), fine: 0).Moved(i * 0.35, 0.32, 0)));
}
