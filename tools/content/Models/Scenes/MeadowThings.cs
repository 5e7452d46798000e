/*
 * Decides what stands on the meadow and where, and bakes the shapes for it. The constructor runs
 * Town, Landmarks and Trees; through Put and Tree they fill two collections, the shapes by name
 * and the places that refer to them. Trees must come last, since it keeps its distance from places
 * already taken and counts them. Standing joins all places into one shape and is built anew at
 * each read. Plants and FarWoods are static and use neither collection.
 */
using ContentBuilder.Models.Files;
using ContentBuilder.Models.Props;

namespace ContentBuilder.Models.Scenes;

/// <summary>What stands on the meadow: a few shapes, each of them in many places.</summary>
public sealed class MeadowThings
{
    private const double Away = 200; // where the far woods end
    /// <summary>
    /// A place's scale is the wanted height divided by this: a tree 9 high gets 9 / 7, about 1.29.
    /// </summary>
    private const double Grown = 7; // the height that trees are made in

    /// <param name="Turn">About y, in radians.</param>
    public readonly record struct Place(ModelNode Node, double X, double Z, double Turn, float Scale, double Raise);

    private readonly List<Place> _places = [];
    /// <summary>
    /// The name decides the shape: the first call with a name makes it, and later calls only add
    /// places. So whatever changes the shape must also change the name.
    /// </summary>
    private readonly Dictionary<string, ModelNode> _nodes = [];

    public MeadowThings()
    {
        Town();
        Landmarks();
        Trees();
    }

    public IReadOnlyList<Place> Places => _places;

    /// <summary>Each shape once; a tree has one for its trunk and one for its crown.</summary>
    public IEnumerable<ModelNode> Nodes => _nodes.Values;

    /// <summary>Everything in its place, for the shadows.</summary>
    public Shape Standing => Shape.Of(_places.Select(p => p.Node.Shape!.Scaled(p.Scale).TurnedY(p.Turn).Moved(p.X, MeadowLand.Height(p.X, p.Z) + p.Raise, p.Z)));

    /// <summary>Grass and flowers in squares, for the parts of the meadow that people see from near.</summary>
    public static IEnumerable<ModelNode> Plants()
    {
        // Squares are found with Floor, not a plain cast: x = -3 falls in square -1, while a cast
        // would give 0 and join it with x = 3. The sorted dictionary gives the nodes a fixed
        // order.
        const double Square = 16;
        var dice = new Dice(31);
        var squares = new SortedDictionary<(int, int), Landscape>();
        for (int k = 0; k < 7400; k++)
        {
            // All four numbers are drawn before the test below, so a skipped plant doesn't shift
            // the draws of those after it.
            double x = (dice.Next() * 2 - 1) * 62, z = MeadowLand.MiddleZ - 8 + (dice.Next() * 2 - 1) * 62, chance = dice.Next(), size = dice.Next();
            if (MeadowLand.PathShare(x, z) > 0.1 || MeadowLand.SquareShare(x, z) > 0.1 || MeadowLand.Height(x, z) < 1.6)
            {
                continue;
            }
            (int, int) square = ((int)Math.Floor(x / Square), (int)Math.Floor(z / Square));
            if (!squares.TryGetValue(square, out Landscape? land))
            {
                squares[square] = land = new(MeadowLand.Height);
            }
            // Three tries in four are grass. The fourth is a flower, and only where the noise is
            // high enough, so flowers stand in patches.
            if (k % 4 != 0)
            {
                land.Sow(Props.Plants.Grass(k, chance < 0.5 ? "7CCB63" : "B6DC68", 0.7 + size * 0.6), x, z);
            }
            else if (Noise.Rough(x * 0.12, z * 0.12, 66) >= 0.42)
            {
                land.Sow(Props.Plants.PlainFlower(k + 1, Props.Plants.Petal(chance)), x, z, 1.1 + size * 0.5);
            }
        }
        return squares.Select(static s =>
        {
            Shape all = s.Value.Bake(DayLight.Day);
            return new ModelNode($"plants_{s.Key.Item1}_{s.Key.Item2}") { Shape = all, Far = new(all.Where(static (_, i) => i % 2 == 0)) };
        });
    }

    /// <summary>The woods on the hills, with few facets.</summary>
    public static Shape FarWoods()
    {
        var land = new Landscape(MeadowLand.Height);
        var dice = new Dice(47);
        for (int k = 0; k < 900; k++)
        {
            // The power crowds the trees toward the inner edge: a draw of 0.5 gives about 0.33, so
            // a radius near 124 instead of 143.
            double angle = dice.Next() * Math.Tau, radius = 86 + Math.Pow(dice.Next(), 1.6) * (Away - 86);
            double x = Math.Sin(angle) * radius, z = Math.Cos(angle) * radius + MeadowLand.MiddleZ, which = dice.Next();
            // Keeps the woods outside the meadow's square with 3 to spare, off low ground, and in
            // clumps. More numbers are drawn after this test, so a changed limit also changes the
            // trees that follow.
            if (Math.Max(Math.Abs(x), Math.Abs(z - MeadowLand.MiddleZ)) < MeadowLand.Half + 3 || MeadowLand.Height(x, z) < 2 || Noise.Rough(x * 0.03, z * 0.03, 44) < 0.45)
            {
                continue;
            }
            TreeKind kind = which < 0.45 ? TreeKind.Round : which < 0.8 ? TreeKind.Pine : TreeKind.Tall;
            land.Put(Props.Trees.Make(k, 5 + dice.Next() * 4, kind, dice.Next() < 0.08 ? Foliage.Gold : Foliage.Of(kind), 0), x, z, dice.Next() * 6);
        }
        return land.Bake(DayLight.Day);
    }

    private void Town()
    {
        // The cast gives the list its type; a collection expression has none of its own to loop
        // over.
        foreach ((double x, double z, double width, string roof, double turn, int floors) in ((double, double, double, string, double, int)[])[
            (30, 90, 4.6, Paint.RoofCoral, 0.1, 1), (38, 88, 4.2, Paint.RoofTeal, -0.35, 2), (23, 87, 4.4, Paint.RoofCoral, 0.45, 1),
            (42, 80, 4.4, Paint.RoofCoral, -1.35, 2), (41, 71, 4, Paint.RoofTeal, -1.9, 1), (35, 99, 4.6, Paint.RoofCoral, 0, 2)])
        {
            // The count grows with each new node, so every house gets its own name and shape. The
            // height of the ground is taken at the middle only, and the house is sunk 0.4 below
            // it.
            Put($"house_{_nodes.Count}", () => Houses.Make((int)x, width, width * 1.2, roof, floors), x, z, turn, raise: -0.4, reach: 2);
        }
        Put("well", TownThings.Well, MeadowLand.TownX, MeadowLand.TownZ);
        foreach ((double x, double z, double turn) in ((double, double, double)[])[(25.5, 75, 0.3), (36.5, 74, 2.6), (35.5, 83.5, 4), (9.2, 72, 0.5), (3.6, 36.5, 0.2), (-4.4, 25, 0)])
        {
            Put("lamp_post", TownThings.LampPost, x, z, turn, reach: 0.6);
        }
        Put("stall", MarketStall.Make, 27.5, 82, -0.5, 1.15, reach: 0.8);
        foreach ((double x, double z, double size) in ((double, double, double)[])[(24.7, 80.8, 1), (24.9, 79.7, 0.8), (-11.4, 17.6, 0.9)])
        {
            Put("crate", () => TownThings.Crate(), x, z, x * 3, size, reach: 0.6);
        }
        foreach ((double x, double z, double turn) in ((double, double, double)[])[(18, 70, -0.1), (13.6, 70.2, 0.03), (46, 76, 1.5)])
        {
            Put("fence", TownThings.Fence, x, z, turn, reach: 0.5);
        }
        Put("sign", TownThings.SignPost, 8.6, 75.6, 0.3, reach: 0.5);
    }

    private void Landmarks()
    {
        // Shares the node that Town made under this name, so only the place, turn and scale count
        // here.
        Put("stall", MarketStall.Make, -9, 16.4, -0.45, 1.15, reach: 0.8);
        Put("gate", Horns.Gate, MeadowLand.PathX(34) + 0.3, 34, 0.1, 1.25, reach: 1.2);
        foreach ((double x, double z, double size) in ((double, double, double)[])[(7.6, 5.4, 0.5), (8.3, 6.2, 0.3), (-6.8, 8.4, 0.55), (9.6, 17, 0.8), (-4.6, 1.6, 0.24), (-14, 40, 1.1), (18, 52, 0.9), (-24, 6, 0.8), (12, -18, 0.7), (-9, -24, 1.2), (26, 20, 0.9)])
        {
            // Three shapes serve all rocks. Size 0.5 gives 5 % 3 = 2, so "rock_2", made with 6;
            // name and shape come from the same number and must stay in step.
            Put($"rock_{(int)(size * 10) % 3}", () => Rocks.Make((int)(size * 10) % 3 + 4, 1), x, z, x, size, -0.06, 0.5);
        }
        foreach ((double x, double z) in ((double, double)[])[(-9.2, 7.5), (10.4, 9.5), (8.6, 14), (-12, 30), (14, 40), (-16, -8), (17, -12), (21, 64), (-10, 62)])
        {
            Put($"bush_{(x < 0 ? 0 : 1)}", () => Props.Trees.Bush(x < 0 ? 14 : 112, 0.9), x, z, reach: 0.7);
        }
    }

    private void Trees()
    {
        // The tall ones around the arrival, then the wood.
        foreach ((double x, double z, double height, string kind) in ((double, double, double, string)[])[(-11.5, 10, 7.6, "round_big"), (-15, 17, 9, "pine_a"), (-19, 13, 9, "round_big"), (12.8, 13.5, 7.6, "blossom"),
            (17.5, 18, 8.6, "pine_b"), (13.5, 23, 6.5, "tall_a"), (21, 15, 9, "round_big"), (-16, 27, 8, "gold"), (20, 84, 6, "blossom"), (45, 92, 7, "gold")])
        {
            Tree(kind, x, z, height);
        }
        string[] kinds = ["round_a", "round_b", "round_c", "pine_a", "pine_b", "tall_a", "tall_b"];
        var dice = new Dice(31);
        // A tree takes two places, trunk and crown, so the limit counts places and not trees, and
        // the last tree may pass it by one.
        for (int k = 0; k < 900 && _places.Count < 430; k++)
        {
            double x = (dice.Next() * 2 - 1) * 78, z = MeadowLand.MiddleZ + (dice.Next() * 2 - 1) * 78, height = 5 + dice.Next() * 4, edge = Math.Max(Math.Abs(x), Math.Abs(z - MeadowLand.MiddleZ)) / 78;
            string kind = dice.Next() < 0.07 ? "gold" : kinds[(int)(dice.Next() * kinds.Length)];
            // The noise limit falls from 0.56 in the middle to 0.40 at the edge, so the wood
            // thickens outward; halfway, at edge 0.5, it is 0.52. The spacing is the sum of both
            // distances and holds against houses and rocks too.
            if (MeadowLand.IsFree(x, z) && Noise.Rough(x * 0.04, z * 0.04, 44) > 0.56 - 0.16 * edge * edge && _places.TrueForAll(p => Math.Abs(p.X - x) + Math.Abs(p.Z - z) > 3))
            {
                Tree(kind, x, z, height);
            }
        }
    }

    private void Tree(string name, double x, double z, double height)
    {
        (TreeKind kind, int fine, int seed) = name switch
        {
            "round_big" => (TreeKind.Round, 2, 55),
            "blossom" or "gold" => (TreeKind.Round, 2, name == "gold" ? 60 : 131),
            "round_a" => (TreeKind.Round, 1, 7),
            "round_b" => (TreeKind.Round, 1, 12),
            "round_c" => (TreeKind.Round, 1, 21),
            "pine_a" => (TreeKind.Pine, 1, 52),
            "pine_b" => (TreeKind.Pine, 1, 88),
            "tall_a" => (TreeKind.Tall, 1, 61),
            _ => (TreeKind.Tall, 1, 33),
        };
        // Trunk and crown are always added together, so one key answers for both.
        if (!_nodes.ContainsKey($"{name}_trunk"))
        {
            Foliage foliage = name switch { "gold" => Foliage.Gold, "blossom" => Foliage.Blossom, _ => Foliage.Of(kind) };
            (Shape trunk, Shape crown) = Parts(fine);
            _nodes[$"{name}_trunk"] = new($"{name}_trunk") { Shape = trunk };
            // From afar the crown is swapped for the same tree made with fine 0; the trunk has no
            // far shape.
            _nodes[$"{name}_crown"] = new($"{name}_crown") { Shape = crown, Far = Parts(0).Crown };

            (Shape Trunk, Shape Crown) Parts(int fine)
            {
                Shape tree = ShadeBaker.Bake(Props.Trees.Make(seed, Grown, kind, foliage, fine), DayLight.Day, ground: 0);
                // The trunk's facets come first in the list, so this count must match what Make
                // builds for the same fineness, or bits of trunk land in the crown.
                int split = Props.Trees.TrunkFacets(fine);
                return (new Shape(tree.Take(split)).Made("trunk"), new Shape(tree.Skip(split)).Made("crown"));
            }
        }
        // Turned only a little: the sun has its side.
        double turn = (Noise.Hash((int)(x * 7), (int)(z * 7), 3) - 0.5) * 0.7;
        // Both halves get the same turn and scale, or the crown would slip off its trunk.
        _places.Add(new(_nodes[$"{name}_trunk"], x, z, turn, (float)(height / Grown), 0));
        _places.Add(new(_nodes[$"{name}_crown"], x, z, turn, (float)(height / Grown), 0));
    }

    /// <summary>Where a thing stands in one place only, its shade is baked for that turn.</summary>
    private void Put(string name, Func<Shape> make, double x, double z, double turn = 0, double scale = 1, double raise = 0, double reach = 1)
    {
        if (!_nodes.TryGetValue(name, out ModelNode? node))
        {
            // The shape is turned as it will stand, shaded, and turned back, because the place
            // adds the turn again. With several places the first one's turn sets the shade for
            // all.
            _nodes[name] = node = new(name) { Shape = ShadeBaker.Bake(make().TurnedY(turn), DayLight.Day, (float)reach, 0).TurnedY(-turn) };
        }
        _places.Add(new(node, x, z, turn, (float)scale, raise));
    }
}
