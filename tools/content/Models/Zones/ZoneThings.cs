using ContentBuilder.Models.Files;
using ContentBuilder.Models.Props;

namespace ContentBuilder.Models.Zones;

/// <summary>What a plan puts into its zone: a few shapes, each in many places, and its lights, waters and volumes.</summary>
public sealed class ZoneThings(ZonePlan plan)
{
    /// <summary>The height that trees are made in.</summary>
    private const double Grown = 7;

    /// <summary>It stops whoever walks, never the camera.</summary>
    public const int TrunkLayer = 6;

    private const int WaterLayer = 4, AmbientLayer = 13, WeatherLayer = 14, FootstepLayer = 16, SolidLayer = 19, FadingLayer = 21, SunLayer = 31;

    private readonly List<Place> _places = [];
    private readonly Dictionary<string, ModelNode> _nodes = [];
    private readonly List<(Vector3 At, Vector3 Colour, double Reach)> _pools = [];

    public IReadOnlyList<Place> Places => _places;

    /// <summary>Each shape once; a tree has one for its trunk and one for its crown.</summary>
    public IEnumerable<ModelNode> Nodes => _nodes.Values;

    /// <summary>They flicker and turn.</summary>
    public List<ModelNode> Flames { get; } = [];

    /// <summary>The flames with their halos. A ball around each lets both fade when the camera flies through, as it does below an arch.</summary>
    public List<Template> Lights { get; } = [];

    /// <summary>Volumes and halos: what has no mesh.</summary>
    public List<Template> Extras { get; } = [];

    /// <summary>Everything in its place, for the shadows.</summary>
    public Shape Standing => Shape.Of(_places.Select(place => InPlace(place, place.Node.Shape!)));

    /// <summary>Everything but water.</summary>
    public IEnumerable<Shape> Solid => _places.Where(static place => place.Layer != WaterLayer).Select(place => InPlace(place, place.Node.Shape!));

    public Shape InPlace(Place place, Shape shape) => shape.Scaled(place.Scale).TurnedY(place.Turn).Moved(plan.On(place.X, place.Z, place.Raise));

    /// <summary>A colour of the ground with the light of the lamps around it.</summary>
    public Vector3 Lit(Vector3 at, Vector3 colour) => _pools.Aggregate(colour, (lit, pool) =>
        Paint.Mix(lit, pool.Colour, 0.6 * Noise.Step(pool.Reach, 0, double.Hypot(at.X - pool.At.X, at.Z - pool.At.Z))));

    public bool IsClear(double x, double z, double room) => _places.TrueForAll(p => Math.Abs(p.X - x) + Math.Abs(p.Z - z) > room);

    /// <summary>
    /// Things of one name share their shape. Its shade is baked for the turn of the first. One that begins with a trunk is a trunk as a whole. From
    /// its first crown on, as from the roof of a stall, a thing has a node that fades by itself.
    /// </summary>
    /// <param name="turn">About y, in radians.</param>
    /// <param name="reach">How far its parts shade each other.</param>
    public void Put(string name, Func<Shape> make, double x, double z, double turn = 0, double scale = 1, double raise = 0, double reach = 1)
    {
        string crownName = $"{name}_crown";
        if (!_nodes.TryGetValue(name, out ModelNode? node))
        {
            Shape whole = ShadeBaker.Bake(make().TurnedY(turn), plan.Look.Light, (float)reach, 0).TurnedY(-turn);
            int below = whole.TakeWhile(static face => face.Material != Materials.Crown).Count();
            _nodes[name] = node = new(name) { Shape = new(whole.Take(below)) };
            if (below < whole.Count)
            {
                _nodes[crownName] = new(crownName) { Shape = new(whole.Skip(below)) };
            }
        }
        _places.Add(new(node, x, z, turn, (float)scale, raise, node.Shape!.First().Material == Materials.Trunk ? TrunkLayer : null));
        if (_nodes.TryGetValue(crownName, out ModelNode? crown))
        {
            _places.Add(new(crown, x, z, turn, (float)scale, raise));
        }
    }

    public void Tree(TreeSort sort, double x, double z, double height)
    {
        string trunkName = $"{sort.Name}_trunk", crownName = $"{sort.Name}_crown";
        if (!_nodes.ContainsKey(trunkName))
        {
            (Shape trunk, Shape crown) = Parts(sort.Fine);
            _nodes[trunkName] = new(trunkName) { Shape = trunk };
            _nodes[crownName] = new(crownName) { Shape = crown, Far = Parts(0).Crown };
        }

        // Turned only a little: the sun has its side.
        double turn = (Noise.Hash((int)(x * 7), (int)(z * 7), 3) - 0.5) * 0.7;
        _places.Add(new(_nodes[trunkName], x, z, turn, (float)(height / Grown), 0, Hangs: true));
        _places.Add(new(_nodes[crownName], x, z, turn, (float)(height / Grown), 0, Trunk: _nodes[trunkName]));

        (Shape Trunk, Shape Crown) Parts(int fine)
        {
            Shape tree = ShadeBaker.Bake(Trees.Make(sort.Seed, Grown, sort.Kind, sort.Foliage, fine), plan.Look.Light, ground: 0);
            int split = Trees.TrunkFacets(fine);
            return (new Shape(tree.Take(split)).Made(Materials.Trunk), new Shape(tree.Skip(split)).Made(Materials.Crown));
        }
    }

    /// <summary>Places along the outer side of the zone's walls, so that something can be seen where the way ends.</summary>
    /// <param name="beyond">Metres behind the wall.</param>
    public IEnumerable<(double X, double Z, double Turn)> Border(int perCell, double beyond, Func<double, double, bool> isOutside)
    {
        foreach ((double x, double z) in new ZoneMaps(plan).CellMiddles.Where(cell => plan.IsWalkable(cell.X, cell.Z)))
        {
            foreach ((int dx, int dz) in ((int, int)[])[(1, 0), (-1, 0), (0, 1), (0, -1)])
            {
                (double nextX, double nextZ) = (x + dx * ZonePlan.Cell, z + dz * ZonePlan.Cell);
                for (int i = 0; i < perCell && !plan.IsOpen(nextX, nextZ) && isOutside(nextX, nextZ); i++)
                {
                    double along = ((i + 0.5) / perCell - 0.5) * ZonePlan.Cell, across = ZonePlan.Cell / 2 + beyond;
                    yield return (x + dx * across + dz * along, z + dz * across + dx * along, Math.Atan2(dx, dz));
                }
            }
        }
    }

    /// <summary>An arch of horns with a flame between their tips.</summary>
    public void Arch(double x, double z, double turn, double scale = 1.25)
    {
        Put("arch", Horns.Gate, x, z, turn, scale, reach: 1.2);
        Flame(Horns.GateFlame().Scaled(scale), plan.On(x, z, Horns.GateFlameHeight * scale), halo: 3.5 * scale);
    }

    public void Flame(Shape flame, Vector3 at, double halo)
    {
        ModelNode node = new($"flame_{Flames.Count}", at) { Shape = flame.Made("light") };
        Flames.Add(node);
        Lights.Add(new Template("light")
        {
            Layer = FadingLayer,
            Children = [new Template(node.Name) { Position = at }.Showing($"{plan.Key}/{plan.Key}.glb", node, plan.Key, casts: false), HaloOf(at, halo)],
        }.With("Collider", new
        {
            Kind = "Ball",
            Centre = Template.Numbers(at * Units.PerMetre),
            Radius = flame.Max(static face => face.Corners.Max(static corner => corner.Length())) * Units.PerMetre,
        }));
    }

    /// <summary>A screen over the way, between two posts. Whoever looks along +z sees its front.</summary>
    /// <param name="number">By which the servers name it.</param>
    public void VideoBoard(int number, double x, double z)
    {
        const double Above = 4.6;
        const int BoardLayer = 8;
        Put("board_frame", TownThings.BoardFrame, x, z, reach: 0.5);
        ModelNode screen = _nodes["board_screen"] = new("board_screen") { Shape = TownThings.BoardScreen().Made("screen") };
        Extras.Add(new Template($"board_{number}") { Layer = BoardLayer, Position = plan.On(x, z, Above) - new Vector3(0, 0, 0.12f) }
            .Showing($"{plan.Key}/{plan.Key}.glb", screen, plan.Key, casts: false).With("SignagePlayerController", new { m_displayNo = number }));
    }

    /// <param name="colour">Null for the light of a flame.</param>
    public void Halo(Vector3 at, double size, string? colour = null) => Extras.Add(HaloOf(at, size, colour));

    private Template HaloOf(Vector3 at, double size, string? colour = null) =>
        Glow("halo", at, size, $"{plan.Key}/{(colour is null ? "halo" : "spot")}.mat", colour);

    /// <summary>A single grain that never ends: it looks at every camera.</summary>
    public static Template Glow(string name, Vector3 at, double size, string material, string? colour = null) => new Template(name) { Position = at }.With("Particles", new
    {
        Shared = (string[])[material],
        Burst = 1,
        Rate = 0,
        Loop = false,
        Lifetime = 1e9,
        StartSpeed = 0,
        StartSize = size * Units.PerMetre,
        StartColour = colour ?? Paint.White,
        EndColour = "FFFFFFFF",
    });

    /// <summary>Light on the ground around a lamp.</summary>
    public void Pool(double x, double z, string colour, double reach) => _pools.Add((plan.On(x, z), Paint.Hex(colour), reach));

    /// <summary>A round sheet of water that one wades through. Its rim should lie in the ground.</summary>
    public void Water(double x, double z, double level, double radius, string shore, string deep)
    {
        Shape sheet = Solids.Lathe([(radius, 0), (radius * 0.62, 0), (radius * 0.3, 0), (0, 0)], 18, deep, cap: false)
            .Outwards(new(0, -1, 0))
            .Each(f => f with { Colour = Paint.Mix(deep, shore, f.Centre.Length() / radius), Casts = false })
            .Varied(3, 0.03).Made("water");
        ModelNode node = _nodes[$"water_{_nodes.Count}"] = new($"water_{_nodes.Count}") { Shape = sheet };
        _places.Add(new(node, x, z, 0, 1, level - plan.Height(x, z), WaterLayer));
    }

    /// <summary>Characters within take this colour.</summary>
    public void Tint(string colour, double x, double z, double side) => Volume($"volume_ambient_tint_{ZoneLook.Fields(colour)}", AmbientLayer, x, z, side);

    /// <summary>Half a ball that cannot be seen. Whoever walks passes around or over it.</summary>
    public void Round(double x, double z, double radius) => Extras.Add(new Template("round") { Layer = SolidLayer, Position = plan.On(x, z) }
        .With("Collider", new { Kind = "Ball", Radius = radius * Units.PerMetre }));

    /// <param name="weather">The client's number for it.</param>
    public void Weather(int weather, double x, double z, double side) => Volume($"volume_weather_kind_{weather}", WeatherLayer, x, z, side);

    /// <param name="type">The client's number for what steps raise.</param>
    public void Footsteps(int type, double x, double z, double side) => Volume($"volume_footstep_type_{type}", FootstepLayer, x, z, side);

    /// <summary>While the player is within, shadows are so strong, in percent.</summary>
    public void Shadows(int strength, double x, double z, double side) =>
        Volume($"volume_shadow_light_{strength}_{ZoneWriter.SunFields(plan.Look.Light)}", SunLayer, x, z, side);

    private void Volume(string name, int layer, double x, double z, double side)
    {
        const double High = 12;
        Extras.Add(new Template(name) { Layer = layer, Position = plan.On(x, z) }.With("Collider", new
        {
            Kind = "Box",
            Trigger = true,
            Size = (double[])[side * Units.PerMetre, High * Units.PerMetre, side * Units.PerMetre],
        }));
    }

    /// <param name="Turn">About y, in radians.</param>
    /// <param name="Layer">For a thing that has a collider on a layer of its own; the client sorts all others.</param>
    /// <param name="Trunk">Of a tree's crown: it hangs below it, so that both fade together.</param>
    /// <param name="Hangs">It is such a trunk, and needs no node of its own.</param>
    public readonly record struct Place(ModelNode Node, double X, double Z, double Turn, float Scale, double Raise, int? Layer = null, ModelNode? Trunk = null, bool Hangs = false);
}
