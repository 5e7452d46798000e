/*
 * Writes the content of one map: it gathers a model, pictures and materials in a list, builds a
 * tree of templates that refers to them by path and node name, and hands both to the output. Far
 * and Looks supply the background nodes and the materials; Places and PlaceTable turn one list of
 * starting points into nodes and a table. Positions are in the meadow's metres and take their
 * height through On, until the node "land" shifts its children onto the game's grid. Names tie all
 * this together, so a renamed node, material or picture must be renamed wherever it is used.
 */
using System.Globalization;
using ContentBuilder.Models.Files;
using ContentBuilder.Models.Motions;
using ContentBuilder.Models.Props;
using static ContentBuilder.Models.Motions.Timing;

namespace ContentBuilder.Models.Scenes;

/// <summary>
/// The first zone, 000010: the map's package, its walls and its small map. The same map ships with the client as "meadow", for scenes and tests.
/// </summary>
public sealed class MeadowMaker : IContentMaker
{
    private const string Zone = "000010", Model = "meadow/meadow.glb", Folder = "meadow";
    /// <summary>
    /// 207, 227, 242 is CFE3F2 in hex, and 1000 and 15500 are Near and End in Looks. Node names and
    /// materials state the same fog, so change them together.
    /// </summary>
    private const string Fog = "207_227_242_1000_15500";
    private const int ShadowSide = 1024, GroundLayer = 10, FarLayer = 9, FootstepLayer = 16;

    /// <summary>The game's grid begins at x = 0 and runs toward -x and +z; the meadow lies in its middle.</summary>
    private static readonly Vector3 s_origin = new(-MeadowMap.Side / 2, 0, MeadowMap.Side / 2 - (float)MeadowLand.MiddleZ);

    /// <summary>Where the zone's people and beasts begin, in metres, and where they look.</summary>
    private static readonly (string Name, double X, double Z, double Turn)[] s_places = [
        ("player_0", 0, 2.2, 0), ("player_1", -2.4, -1.5, 10), ("player_2", 2.6, -2, 352), ("player_3", 0.4, -5, 0),
        ("npc_trader", -7, 14.5, 160), ("npc_smith", 25.6, 80, 120), ("npc_guard", 10, 73.6, 200), ("npc_well", 29, 76.4, 40), ("npc_keeper", 6, 37.5, 190),
        ("monster_boar_0", 1.9, 9.3, 200), ("monster_boar_1", -24, 52, 90), ("monster_puff_0", -1.8, 16.5, 150), ("monster_puff_1", 18, 30, 250), ("monster_puff_2", 14, 33, 20),
        ("monster_cap_0", -22, 20, 100), ("monster_cap_1", -26, 16, 60), ("monster_tortoise_0", 24, 46, 230)];

    /// <summary>
    /// The names must be those of the two nodes that Make animates. A turn of 360 * t is back at
    /// its start when t reaches 1, so the loop shows no jump.
    /// </summary>
    private static readonly MotionSketch s_life = new("life", 6, static (p, t) =>
        p.Swell("gate_flame", Wave(t, 2) * 0.05, Wave(t, 3) * 0.08).Turn("gate_flame", 0, 360 * t).Move("gate_flame", 0, Wave(t) * 0.08)
            .Turn("tower_flame", 0, 360 * t).Swell("tower_flame", Wave(t, 3) * 0.05, Wave(t, 2) * 0.08), Loops: true);

    public void Make(ContentOutput output)
    {
        var files = new List<(string Path, byte[] Bytes, object? Options)>();
        // One instance serves the model, the shadow, the placed templates and the small map, so
        // that these agree on what stands where.
        var things = new MeadowThings();
        ModelNode[] ground = [.. MeadowGround.Near().Select(static g => new ModelNode(g.Name) { Shape = g.Shape })], plants = [.. MeadowThings.Plants()];
        // Far builds its shapes while it is walked; the array keeps them, since both the model and
        // the templates go through them.
        ModelNode[] far = [.. Far()];
        var gateFlame = new ModelNode("gate_flame", On(MeadowLand.PathX(34) + 0.3, 34, Horns.GateFlameHeight * 1.25)) { Shape = Horns.GateFlame().Scaled(1.25).Made("light") };
        // This repeats the tower's place in Far: 44, 176, 6.5 and the scale 1.1 have to change in
        // both, or the flame leaves its tower.
        var towerFlame = new ModelNode("tower_flame", On(44, 176, 6.5 + LampTower.FlameHeight * 1.1)) { Shape = LampTower.Flame().Scaled(1.1).Made("light") };

        files.Add((Model, GlbFile.Write([.. ground, .. plants, .. things.Nodes, .. far, gateFlame, towerFlame], [s_life.Make([gateFlame, towerFlame])]),
            new { frameRate = MotionSketch.FrameRate, loops = (string[])[s_life.Name], farFrom = 1300 }));
        // 1024 pixels over 160 m make about 16 cm each. The colour function must be the one that
        // paints the ground, because Cast works out its factors from it. The strength ignores
        // depth here.
        files.Add(($"{Folder}/shadow.png", GroundShadow.ToPng(GroundShadow.Cast(ShadowSide, ShadowSide, MeadowGround.Place, new(MeadowLand.Height), MeadowLand.Colour, things.Standing, DayLight.Day, "3A4A9A", static _ => 0.36), ShadowSide), null));
        files.Add(($"{Folder}/kinds.png", MeadowMap.GroundKinds(), new { readable = true, filter = "point" }));
        files.Add(($"{Folder}/halo.png", Vista.HaloPicture(), null));
        files.AddRange(Looks());

        Template map = new Template($"MP{Zone}_prefab")
        {
            Tag = "map",
            Children = [
                new("land")
                {
                    // Brings the meadow's middle, x = 0 and z = 30, to (-Side / 2, Side / 2) on
                    // the game's grid; the children keep the meadow's own metres.
                    Position = s_origin,
                    Children = [
                        new("ground") { Layer = GroundLayer, Children = [.. ground.Select(n => Show(n).With("Collider", new { Kind = "Mesh", Mesh = $"{Model}#{n.Name}" }))] },
                        new("plants") { Children = [.. plants.Select(Show)] },
                        new("things") { Children = [.. things.Places.Select(Place)] },
                        new("far") { Layer = FarLayer, Children = [.. far.Select(Show)] },
                        new Template("lights") { Children = [Show(gateFlame), Halo(gateFlame.Position), Show(towerFlame)] }.With("ClipPlayer", new { Default = $"{Model}#{s_life.Name}" }),
                        new("places") { Children = [.. Places()] },
                        Volume("volume_footstep_stone_5", MeadowLand.TownX, MeadowLand.TownZ, new(14, 6, 14))],
                },
                .. Settings()],
        }.With("MapBehaviour", new { charaAmbientColor = "FFFFFFFF" });
        string text = map.ToText();

        // The sky's material goes into the package alone and the table of places into the built-in
        // content alone; the prefab and the gathered files go to both.
        ContentPackage package = output.Package($"MP{Zone}").Add($"MP{Zone}_prefab.prefab", text).Add("sky.mat", Materials.Text("Sky"));
        output.BuiltIn("meadow.prefab", text);
        // The table mirrors what the nodes from Places say: player_1 at x = -2.4 with turn 10 is
        // written with x = (Side / 2 + 2.4) * PerMetre and turn 350. A turn of 0 stays 0 through
        // the remainder.
        output.BuiltIn($"{Folder}/places.csv", PlaceTable());
        foreach ((string path, byte[] bytes, object? options) in files)
        {
            package.Add(path, bytes, options: options);
            output.BuiltIn(path, bytes, options);
        }
        output.Raw($"MW{Zone}", MeadowMap.Walls());
        output.Raw($"MM{Zone}", MeadowMap.Picture(things));
    }

    private static Template Show(ModelNode node) => new Template(node.Name) { Position = node.Position }.Showing(Model, node, Folder, casts: false);

    /// <summary>A single grain that never ends: it looks at every camera.</summary>
    private static Template Halo(Vector3 flame) => new Template("halo") { Position = flame + Vector3.UnitY }.With("Particles", new
    {
        Shared = (string[])[$"{Folder}/halo.mat"],
        Burst = 1,
        Rate = 0,
        Loop = false,
        Lifetime = 1e9,
        StartSpeed = 0,
        StartSize = 4.4 * Units.PerMetre,
        EndColour = "FFFFFFFF",
    });

    /// <summary>
    /// Unlike Show, this takes no position from the node: the ground's height plus Raise decides.
    /// Turn is in radians and Euler in degrees, so PI / 2 becomes 90.
    /// </summary>
    private static Template Place(MeadowThings.Place place) => new Template(place.Node.Name)
    {
        Position = On(place.X, place.Z, place.Raise),
        Euler = new(0, (float)(place.Turn * 180 / Math.PI), 0),
        Scale = new(place.Scale),
    }.Showing(Model, place.Node, Folder, casts: false);

    /// <summary>Hills, woods, water and mountains: drawn behind everything, whatever the camera's far end is. The names tell the map builder so.</summary>
    private static IEnumerable<ModelNode> Far()
    {
        yield return Background("hills", 1, Fog, MeadowGround.Far(), "hills");
        // In slices, so that only those before the camera are drawn.
        foreach (IGrouping<int, Face> slice in MeadowThings.FarWoods().GroupBy(static f => (int)((Math.Atan2(f.Centre.X, f.Centre.Z - MeadowLand.MiddleZ) / Math.Tau + 0.5) * 8) % 8))
        {
            // Each slice spans 45 degrees. A facet straight toward +z from the meadow's middle has
            // angle 0 and falls into slice 4; an angle of PI gives 8, which the remainder brings
            // back to 0.
            yield return Background($"woods_{slice.Key}", 1, Fog, new(slice), "hills");
        }
        Shape tower = ShadeBaker.Bake(LampTower.Make().Scaled(1.1), DayLight.Day, 4).Moved(On(44, 176, 6.5));
        // This filter and the next are opposites, so a facet of the tower lands in exactly one of
        // the two nodes, and glowing windows get a material of their own.
        yield return Background("tower", 1, Fog, tower.Only(static f => f.Finish != Finish.Glow), "hills");
        yield return Background("windows", 0, Fog, tower.Only(static f => f.Finish == Finish.Glow), "light");
        yield return Background("sea", 3, Fog, SeaMesh.Make(new(MeadowLand.Height), 110, 900), "sea");
        for (int side = 0; side < 4; side++)
        {
            Shape near = Mountains.Make(8 + side * 3, 560, 120, side == 0 ? 70 : 90, 0.0062, "97A6DC", 640), far = Mountains.Make(3 + side * 4, 820, 190, 190, 0.0042, Paint.Mountain, 900);
            // The colour is B4C6F0, as in the material "near". Fog that runs evenly from -90000 to
            // 100000 is 90000 / 190000 = 0.47 full at the eye, close to that material's 0.46. The
            // peaks and clouds pair with "far" and "cloud" in the same way.
            yield return Background($"mountains_{side}", 1, "180_198_240_-90000_100000", near.TurnedY(side * Math.PI / 2), "near");
            yield return Background($"peaks_{side}", 1, "211_220_246_-150000_100000", far.TurnedY(side * Math.PI / 2), "far");
        }
        // The seed is also the cloud's name, so two clouds must not share one: templates find
        // their meshes by node name.
        foreach ((double x, double y, double z, double size, int seed) in ((double, double, double, double, int)[])[(-380, 170, 1250, 60, 1), (60, 185, 1300, 66, 2), (560, 165, 1280, 70, 3),
            (-60, 330, 900, 26, 5), (380, 300, 900, 30, 8), (1250, 200, -100, 64, 4), (-1250, 190, 200, 60, 6), (-200, 210, -1250, 66, 7), (500, 300, -900, 30, 9)])
        {
            // Turned before it is moved, so that it turns in place, by its direction from the
            // origin: the cloud at x = 1250, z = -100 turns by about 95 degrees.
            Shape cloud = Clouds.Make(seed, size).TurnedY(Math.Atan2(x, z)).Moved(x, y, z);
            yield return Background($"cloud_{seed}", 2, "217_236_246_-20000_100000", cloud, "cloud");
        }
    }

    /// <summary>
    /// The shader number must fit the material: 0 goes with BackGround in Looks, and 1 to 3 with
    /// BackGround/1 to BackGround/3. The hills become hills_bgobj1_207_227_242_1000_15500; a minus
    /// sign in the fog is written as M.
    /// </summary>
    private static ModelNode Background(string name, int shader, string fog, Shape shape, string material) =>
        new($"{name}_bgobj{shader}_{fog.Replace('-', 'M')}") { Shape = shape.Made(material) };

    /// <summary>
    /// The files are named after the materials that shapes receive through Made, such as "hills" or
    /// "light", so a new name there needs an entry here.
    /// </summary>
    private static IEnumerable<(string, byte[], object?)> Looks()
    {
        object fog = new { _FogColor = "CFE3F2E6" };
        const double Near = 1000, End = 15500;
        // The ground's colour multiplies by Range what Cast divided by it, so that ground without
        // shadow keeps its brightness: 1 / 1.3 * 1.3 = 1.
        foreach ((string name, string text) in ((string, string)[])[
            ("ground", Materials.Text("PORV/porv_base_orm", new { _MainTex = "shadow.png", _AttrTex = "kinds.png" }, vectors: new { _Color = (float[])[GroundShadow.Range, GroundShadow.Range, GroundShadow.Range, 1] })),
            ("plain", Materials.Text("MapNormalRim")), ("trunk", Materials.Text("MapNormal")), ("crown", Materials.Text("MapAlphaCutout", floats: new { _Cutoff = 0 })),
            ("glow", Materials.Text("BackGround")), ("light", Materials.Text("BackGround", colours: fog, floats: new { _FogNear = Near, _FogFar = End })),
            ("blade", Materials.World(Finish.Blade)), ("halo", Materials.Text("ORV/Particles/Alpha Blended", new { _MainTex = "halo.png" })),
            ("hills", Materials.Text("BackGround/1", colours: fog, floats: new { _FogNear = Near, _FogFar = End })),
            ("sea", Materials.Text("BackGround/3", colours: fog, floats: new { _FogNear = Near, _FogFar = End })),
            ("near", Haze("BackGround/1", "B4C6F075")), ("far", Haze("BackGround/1", "D3DCF699")), ("cloud", Haze("BackGround/2", "D9ECF628"))])
        {
            yield return ($"{Folder}/{name}.mat", System.Text.Encoding.UTF8.GetBytes(text), null);
        }

        // Both distances are below 0, so the fog is full at any distance, and the last two hex
        // digits of the colour set its share: 75 is 117 of 255, or 0.46.
        static string Haze(string shader, string colour) => Materials.Text(shader, colours: new { _FogColor = colour }, floats: new { _FogNear = -2, _FogFar = -1 });
    }

    /// <summary>Nodes that look the way that whoever begins there should.</summary>
    private static IEnumerable<Template> Places() =>
        s_places.Select(static p => new Template(p.Name) { Position = On(p.X, p.Z), Euler = new(0, (float)p.Turn, 0) });

    /// <summary>The same for servers: whole units of the game, whose x runs the other way, and degrees in its sense.</summary>
    private static string PlaceTable() => "name,x,z,turn\n" + string.Concat(s_places.Select(static p => string.Create(CultureInfo.InvariantCulture,
        $"{p.Name},{-(p.X + s_origin.X) * Units.PerMetre:0},{(p.Z + s_origin.Z) * Units.PerMetre:0},{(360 - p.Turn) % 360:0}\n")));

    /// <summary>Nodes whose names hold the settings of sky, fog and light.</summary>
    private static IEnumerable<Template> Settings()
    {
        yield return new("NULL_I_SKY_B");
        yield return new("NULL_I_CAM_15500") { Scale = new(0, 1, 1) };
        yield return new($"NULL_I_FOG1_{Fog}");
        yield return new("NULL_I_AMB_255_255_255") { Scale = new(0, 1, 1) };
        // The angles 41 and 42 stand both in the name and in Euler; keep them alike.
        yield return new Template("MAP_DAY_DLIGHT_80_41_42_0") { Euler = new(41, 42, 0) }.With("LightSource", new { Kind = "Directional", ShadowStrength = 0.8f });
    }

    /// <summary>
    /// The position is given in metres, but the collider's size is written out as it stands, so it
    /// is turned into the game's units here.
    /// </summary>
    private static Template Volume(string name, double x, double z, Vector3 size) => new Template(name) { Layer = FootstepLayer, Position = On(x, z) }
        .With("Collider", new { Kind = "Box", Trigger = true, Size = (float[])[size.X * Units.PerMetre, size.Y * Units.PerMetre, size.Z * Units.PerMetre] });

    /// <summary>
    /// The height comes from the function that also shapes the ground, so what is placed through
    /// here follows when the land changes.
    /// </summary>
    private static Vector3 On(double x, double z, double above = 0) => new((float)x, (float)(MeadowLand.Height(x, z) + above), (float)z);
}
