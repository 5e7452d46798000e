using System.Globalization;
using System.Text;
using ContentBuilder.Models.Files;
using ContentBuilder.Models.Motions;
using ContentBuilder.Models.Scenes;
using static ContentBuilder.Models.Motions.Timing;

namespace ContentBuilder.Models.Zones;

/// <summary>Turns a plan into its files: the map's package (MP), its walls (MW), its small map (MM), and for servers its places and its free ground.</summary>
public sealed class ZoneWriter(ZonePlan plan)
{
    private const int ShadowSide = 1024, GroundLayer = 10, FarLayer = 9, FarClip = 15500;

    /// <summary>Metres from the middle of a gate's cell to its arch, to its arrow, and to where travellers arrive.</summary>
    private const double ArchAt = 4.6, ArrowAt = 6, ArrivalAt = 15;

    private readonly ZoneGround _ground = new(plan);
    private readonly ZoneMaps _maps = new(plan);
    private readonly ZoneThings _things = new(plan);
    private readonly string _model = $"{plan.Key}/{plan.Key}.glb";

    private IEnumerable<(string Name, double X, double Z, double Turn)> Places => plan.Places.Concat(plan.Gates.SelectMany(static gate =>
        ((string, double, double, double)[])
        [
            ($"gate_{gate.To}", gate.X, gate.Z, gate.Turn),
            ($"pointer_{gate.To}", gate.Before(ArrowAt).X, gate.Before(ArrowAt).Z, gate.Turn),
            ($"from_{gate.To}", gate.Before(ArrivalAt).X, gate.Before(ArrivalAt).Z, (gate.Turn + 180) % 360),
        ]));

    /// <summary>The turn of the sun's node as the names of a map's nodes tell it.</summary>
    public static string SunFields(DayLight light) => $"{(int)SunEuler(light).X}_{(int)SunEuler(light).Y}_0";

    public void Write(ContentOutput output)
    {
        foreach (ZoneGate gate in plan.Gates)
        {
            _things.Arch(gate.Before(ArchAt).X, gate.Before(ArchAt).Z, double.DegreesToRadians(gate.Turn));
        }
        plan.Furnish(_things);
        ModelNode[] ground = [.. _ground.Near(_things.Lit)], plants = [.. _ground.Plants([.. Chests(output)])];
        ModelNode[] far = [new Distance(plan).Solid("hills", _ground.Far()), .. plan.Horizon()];
        MotionSketch life = new("life", 6, (pose, t) => _things.Flames.ForEach(flame => pose
            .Swell(flame.Name, Wave(t, 2) * 0.05, Wave(t, 3) * 0.08).Turn(flame.Name, 0, 360 * t).Move(flame.Name, 0, Wave(t) * 0.08)), Loops: true);

        byte[] model = GlbFile.Write([.. ground, .. plants, .. _things.Nodes, .. far, .. _things.Flames], [life.Make([.. _things.Flames])]);
        (string Path, byte[] Bytes, object? Options)[] files =
        [
            (_model, model, new { frameRate = MotionSketch.FrameRate, loops = (string[])[life.Name], farFrom = 1300 }),
            ($"{plan.Key}/shadow.png", ShadowPicture(), null),
            ($"{plan.Key}/kinds.png", _maps.GroundKinds(_ground), new { readable = true, filter = "point" }),
            ($"{plan.Key}/halo.png", Vista.HaloPicture(), null),
            .. Looks().Select(look => ($"{plan.Key}/{look.Name}.mat", Encoding.UTF8.GetBytes(look.Text), (object?)null)),
        ];
        string id = $"{plan.Id:000000}", map = new Template($"MP{id}_prefab")
        {
            Tag = "map",
            Children = [Land(ground, plants, far, life.Name), .. Settings()],
        }.With("MapBehaviour", new { charaAmbientColor = "FFFFFFFF", mood = plan.Look.Mood }).ToText();

        ContentPackage package = output.Package($"MP{id}").Add($"MP{id}_prefab.prefab", map).Add("sky.mat", Materials.Text("Sky"));
        Array.ForEach(files, file => package.Add(file.Path, file.Bytes, options: file.Options));
        if (plan.IsBuiltIn)
        {
            output.BuiltIn($"{plan.Key}.prefab", map);
            Array.ForEach(files, file => output.BuiltIn(file.Path, file.Bytes, file.Options));
        }
        output.BuiltIn($"{plan.Key}/places.csv", PlaceTable());
        output.BuiltIn($"{plan.Key}/free.bytes", new FreeGround(plan, _things).ToBytes());
        output.Raw($"MW{id}", _maps.Walls());
        output.Raw($"MM{id}", _maps.Picture(_things));
    }

    private static Vector3 SunEuler(DayLight light) =>
        Vector3.Round(Vector3.RadiansToDegrees(new(MathF.Asin(light.ToSun.Y), MathF.Atan2(-light.ToSun.X, -light.ToSun.Z), 0)));

    private Template Land(ModelNode[] ground, ModelNode[] plants, ModelNode[] far, string clip) => new("land")
    {
        Position = plan.Origin,
        Children =
        [
            new("ground") { Layer = GroundLayer, Children = [.. ground.Select(tile => Colliding(Show(tile), tile))] },
            new("plants") { Children = [.. plants.Select(Show)] },
            new("things") { Children = [.. _things.Places.Where(static place => !place.Hangs).Select(Show)] },
            new("far") { Layer = FarLayer, Children = [.. far.Select(Show)] },
            new Template("flames") { Children = _things.Lights }.With("ClipPlayer", new { Default = $"{_model}#{clip}" }),
            new("places") { Children = [.. Places.Select(p => new Template(p.Name) { Position = plan.On(p.X, p.Z), Euler = new(0, (float)p.Turn, 0) })] },
            .. _things.Extras,
        ],
    };

    private Template Show(ModelNode node) => new Template(node.Name) { Position = node.Position }.Showing(_model, node, plan.Key, casts: false);

    private Template Show(ZoneThings.Place place)
    {
        Template thing = new Template(place.Node.Name)
        {
            Layer = place.Layer,
            Position = plan.On(place.X, place.Z, place.Raise),
            Euler = new(0, (float)double.RadiansToDegrees(place.Turn), 0),
            Scale = new(place.Scale),
            Children = place.Trunk is { } trunk
                ? [Colliding(new Template(trunk.Name) { Layer = ZoneThings.TrunkLayer }.Showing(_model, trunk, plan.Key, casts: false), trunk)]
                : [],
        }.Showing(_model, place.Node, plan.Key, casts: false);
        return place.Layer is null ? thing : Colliding(thing, place.Node);
    }

    private Template Colliding(Template shown, ModelNode node) => shown.With("Collider", new { Kind = "Mesh", Mesh = $"{_model}#{node.Name}" });

    private byte[] ShadowPicture() => GroundShadow.ToPng(GroundShadow.Cast(
        ShadowSide, ShadowSide, _ground.Place, new(plan.Height), plan.Colour, _things.Standing, plan.Look.Light, plan.Look.Shade,
            static _ => 0.36), ShadowSide);

    /// <summary>The client gives far things their fog by their names; what stands here serves scenes that show the map without it.</summary>
    private (string Name, string Text)[] Looks()
    {
        const float Bright = GroundShadow.Range;
        return
        [
            ("ground", Materials.Text("PORV/porv_base_orm", new { _MainTex = "shadow.png", _AttrTex = "kinds.png" },
                vectors: new { _Color = (float[])[Bright, Bright, Bright, 1] })),
            ("plain", Materials.Text("MapNormalRim")),
            (Materials.Trunk, Materials.Text("PORV/porv_base_orm")), // the client leaves it in its layer
            (Materials.Crown, Materials.Text("MapAlphaCutout", floats: new { _Cutoff = 0 })),
            ("decor", Materials.Text("PORV/porv_base_orm")), // the client gives it no collider
            ("glow", Materials.Text("BackGround")),
            ("screen", Materials.Text("BackGround")),
            ("blade", Materials.World(Finish.Blade)),
            ("halo", Materials.Text("ORV/Particles/Alpha Blended", new { _MainTex = "halo.png" }, floats: new { _Opens = 1 })),
            ("spot", Materials.Text("ORV/Particles/Additive", floats: new { _Opens = 1 })),
            ("light", Fogged("BackGround")),
            ("hills", Fogged("BackGround/1")),
            ("water", Fogged("BackGround/3")),
            ("near", Hazy("BackGround/1", "B4C6F075")),
            ("far", Hazy("BackGround/1", "D3DCF699")),
            ("cloud", Hazy("BackGround/2", "D9ECF628")),
        ];

        string Fogged(string shader) => Materials.Text(shader,
            colours: new { _FogColor = plan.Look.Fog + "E6" }, floats: new { _FogNear = plan.Look.FogFrom, _FogFar = plan.Look.FogTo });

        static string Hazy(string shader, string colour) =>
            Materials.Text(shader, colours: new { _FogColor = colour }, floats: new { _FogNear = -2, _FogFar = -1 });
    }

    /// <summary>Where the servers put treasure chests: so many steps of the game from one of the places.</summary>
    private IEnumerable<Vector2> Chests(ContentOutput output)
    {
        const string Table = "server/chests.csv";
        foreach ((int line, string[] row) in CsvSource.Rows(output.ReadText(Table)))
        {
            if (row is [_, var zone, var place, var x, var z, ..] && zone == plan.Key)
            {
                (_, double fromX, double fromZ, _) = Places.First(one => one.Name == place);
                Vector2 chest = new((float)fromX - float.Parse(x, CultureInfo.InvariantCulture) / Units.PerMetre,
                    (float)fromZ + float.Parse(z, CultureInfo.InvariantCulture) / Units.PerMetre);
                yield return plan.IsOpen(chest.X, chest.Y) ? chest : throw new ContentException(Table, line, "The chest stands in a house or outside the zone.");
            }
        }
    }

    /// <summary>For servers: whole units of the game, whose x runs the other way, and degrees in its sense.</summary>
    private string PlaceTable() => "name,x,z,turn,ground\n" + string.Concat(Places.Select(place =>
    {
        Vector3 at = (plan.On(place.X, place.Z) + plan.Origin) * Units.PerMetre;
        return string.Create(CultureInfo.InvariantCulture, $"{place.Name},{-at.X:0},{at.Z:0},{(360 - place.Turn) % 360:0},{at.Y:0}\n");
    }));

    /// <summary>Nodes whose names hold the settings of sky, fog and light.</summary>
    private IEnumerable<Template> Settings()
    {
        yield return new("NULL_I_SKY_B");
        yield return new($"NULL_I_CAM_{FarClip}") { Scale = new(0, 1, 1) };
        yield return new($"NULL_I_FOG1_{plan.Look.FogFields}");
        yield return new Template($"MAP_DAY_DLIGHT_80_{SunFields(plan.Look.Light)}") { Euler = SunEuler(plan.Look.Light) }
            .With("LightSource", new { Kind = "Directional", ShadowStrength = 0.8f });
        if (plan.Look.Glow > 0)
        {
            yield return new($"NULL_I_BLOOM_{plan.Look.Glow}_78_255_255_255_2");
        }
    }
}
