/*
 * Builds one stall and fills it with different wares. Each public method lines up its goods with
 * Row, around x = 0 and on y = 0, and hands them to Make, which lifts them onto the counter and
 * adds posts and awning. Only the roof with its posts is given the Crown material.
 */
using ContentBuilder.Models.Files;
using ContentBuilder.Models.People;

namespace ContentBuilder.Models.Props;

/// <summary>The trader stands before it, toward -z.</summary>
public static class MarketStall
{
    /// <summary>What people hold is made for a figure one metre high.</summary>
    private const double OwnSize = 1.9;

    private const double Counter = 0.9;

    public static Shape Fruit() => Make(Row(0.6, ["FFC95E", "FF8F7E", Paint.LeafTop],
        static colour => Solids.Blob(0.23, 0.21, 0.21, colour).Moved(0, 0.14, -0.1)).Moved(-0.3, 0, 0));

    /// <summary>They lean against a rail.</summary>
    public static Shape Arms() => Make(Solids.Box(2.4, 0.08, 0.08, Paint.Trunk).Moved(0, 0.66, 0.4)
        + Row(0.5, [Weapons.Mace(), Weapons.Sword(), Weapons.Katana(), Weapons.Rapier(), Weapons.Sickle()],
            static weapon => weapon.Scaled(OwnSize).Moved(0, 0.14, 0).TurnedX(0.25).Moved(0, 0, 0.16)));

    public static Shape Armour() => Make(Solids.Box(2.4, 0.08, 0.08, Paint.Trunk).Moved(0, 0.66, 0.4)
        + Row(0.75, [Paint.RoofTeal, Paint.RoofCoral, "7C7FD0"],
            static colour => HandItems.Shield(colour).Scaled(OwnSize * 1.2).TurnedX(0.2).Moved(0, 0.36, 0.26)));

    /// <summary>
    /// Centres the things on x = 0: five at a step of 0.5 stand at -1, -0.5, 0, 0.5 and 1.
    /// </summary>
    private static Shape Row<T>(double step, T[] things, Func<T, Shape> make) =>
        Shape.Of(things.Select((thing, i) => make(thing).Moved((i - (things.Length - 1) / 2.0) * step, 0, 0)));

    /// <param name="wares">Stand on y = 0.</param>
    private static Shape Make(Shape wares)
    {
        Shape roof = Awnings.Make(3, Paint.RoofCoral, edge: (2.2, -0.85), back: (2.65, 0.55));
        foreach (double x in (double[])[-1.25, 1.25])
        {
            // The post heights follow the slope of the awning and must change with it. At z = -0.4
            // the cloth spans about 2.345 to 2.415, so a post of 2.37 ends inside it; at z = 0.4
            // it starts at about 2.60, hence 2.63.
            roof += Solids.Box(0.12, 2.37, 0.12, Paint.Trunk).Moved(x, 0, -0.4) + Solids.Box(0.12, 2.63, 0.12, Paint.Trunk).Moved(x, 0, 0.4);
        }
        return Solids.Box(2.6, Counter, 0.9, "C98F6B") + roof.Made(Materials.Crown) + wares.Moved(0, Counter, 0);
    }
}
