/*
 * Checks what the map manager builds from a tree of named nodes: scene settings, layers,
 * colliders, shaders and volumes. Tests hang nodes below one model, call Build, and then read the
 * results from the scene, the camera or the static look and ambient settings. The wall test stands
 * apart and makes a collision mesh straight from a cell grid. Because much of this state is
 * static, the constructor starts from a cleared scene and Dispose takes the map down again.
 */
using Engine;
using Xunit;
using yxLibTest;
using yxMobile;
using static yxMobile.ModelBehaviour;

namespace ClientTests;

/// <summary>What the builder makes of a map's nodes and their names.</summary>
public sealed class MapTests : IDisposable
{
    private readonly Node _model = Node.Asleep("zone");
    private readonly MapManager _map = new();
    private readonly Camera _camera;

    public MapTests()
    {
        Scene.Clear();
        InstanceManager.getInstance().setInstance(new GameOptionDataSet(), INSTANCEID.GAMEOPTIONDATASET);
        _camera = new Node("CameraMain", new Node("Main Camera")).Add<Camera>();
        _camera.Node.Add<MainCameraBehaviour>();
        _model.Tag = "map";
        _model.Add<MapBehaviour>();
    }

    public void Dispose()
    {
        _map.destroy();
        Scene.Clear();
        // The ambient class is static and would otherwise keep this map's colliders for the next
        // test.
        CharaAmbient.SetMapCollider();
    }

    [Fact]
    public void Markers_set_fog_camera_and_light_and_nothing_outlives_the_map()
    {
        // Numbers in a name are split by underscores, and a leading m or M means minus. Colours
        // run from 0 to 255, so 51 becomes 0.2.
        Add("NULL_I_FOG1_255_0_51_m100_900");
        // A scale of zero makes this marker count. The next one keeps its normal scale, so its 77
        // must not replace the 4000.
        Add("NULL_I_CAM_4000").LocalScale = Vector3.Zero;
        Add("NULL_I_CAM_77"); // not flattened
        // The first two numbers are hundredths: 150 gives an intensity of 1.5 and 40 a threshold
        // of 0.4.
        Add("NULL_I_BLOOM_150_40_255_255_255_3");
        Add("NULL_I_AMB_0_255_0").LocalScale = Vector3.Zero;
        // Here 35 is a strength of 0.35, and the last three numbers are the rotation.
        Add("DLIGHT_1_2_35_M45_90_0").Add<LightSource>();
        Build();

        Assert.Equal((true, new Colour(1, 0, 0.2f), -100f, 900f), (SceneLook.Fog, SceneLook.FogColour, SceneLook.FogStart, SceneLook.FogEnd));
        Assert.Equal(4000, _camera.Far);
        Assert.True(_camera.Node.Get<Bloom>() is { Enabled: true, Intensity: 1.5f, Threshold: 0.4f, Iterations: 3 });
        Assert.Equal((new Colour(0, 1, 0), 0.35f, new Vector3(-45, 90, 0)), (CharaAmbient.globalColor, CharaAmbient.dlightStrength, CharaAmbient.dlightRot));

        // Taking the map down must undo what it set outside its own nodes. The bloom component
        // stays on the camera, but switched off.
        _map.destroy();
        Assert.Null(Scene.FindTag("map"));
        Assert.Null(SceneLook.FogColour);
        Assert.False(_camera.Node.Get<Bloom>()!.Enabled);
    }

    [Theory]
    [InlineData("rock", "MapNormal", MapLayers.Solid, true, "MapNormal")]
    [InlineData("rock_NoCollider", "MapNormalRim", MapLayers.Water, false, "MapNormalRim")]
    [InlineData("leaves", "MapAlphaCutout", MapLayers.Cutout, true, "MapAlphaCO2")]
    [InlineData("leaves_nocutfade", "MapAlphaCutout", MapLayers.NeverFaded, true, "MapAlphaCO2")]
    [InlineData("hill_bgobj9_1_2_3_M5_6", "BackGround", MapLayers.Background, false, "BackGround/5")]
    [InlineData("wall_setrim_1_2_3_4", "MapNormal", MapLayers.Solid, true, "MapNormalRim")]
    public void A_mesh_gets_its_layer_and_collider_on_every_visit(string name, string shader, int layer, bool collides, string drawnWith)
    {
        Add(name).Add<MeshRenderer>().Shared = [new Material(Shader.Find(shader)!)];
        // The second build meets nodes and materials the first has already changed, and has to end
        // with the same result.
        for (int visit = 0; visit < 2; visit++)
        {
            Build();
            Node mesh = Scene.Find(name)!;
            Assert.Equal((layer, collides, drawnWith), (mesh.Layer, mesh.Get<Collider>() is not null, mesh.Get<Renderer>()!.Shared[0]!.Shader.Name));
        }
    }

    [Fact]
    public void The_map_is_hidden_until_its_first_draw_and_a_bad_marker_does_not_throw()
    {
        Add("rock").Add<MeshRenderer>();
        // Switched off before the build, so the first draw must not turn it on with the rest.
        Add("rock_COL").Add(new MeshRenderer { Enabled = false });
        Build();
        Assert.False(Shows("rock"));
        _map.draw();
        Assert.Equal((true, false), (Shows("rock"), Shows("rock_COL")));

        // Too few numbers for a fog marker. The build has to go on, and the rock stays visible
        // without another draw.
        Add("NULL_I_FOG1_1_2");
        Build();
        Assert.True(Shows("rock"));

        static bool Shows(string name) => Scene.Find(name)!.Get<Renderer>()!.Enabled;
    }

    [Fact]
    public void Of_overlapping_volumes_the_first_in_the_map_counts()
    {
        for (int i = 0; i < 20; i++)
        {
            Node volume = Add($"volume_{i}");
            // Volume 0 comes first but lies on another layer, so the query has to skip it and find
            // volume 1.
            volume.Layer = i == 0 ? MapLayers.WeatherVolume : MapLayers.AmbientVolume;
            volume.Add(new Collider { Kind = ColliderKind.Box, Size = new(100), Trigger = true });
        }
        Build();
        Collider? found = null;
        for (int query = 0; query < 3; query++) // its buffer grows
        {
            CharaAmbient.TestSphereOBB(Vector3.Zero, 20, out found, MapLayers.AmbientVolume);
        }
        Assert.Equal("volume_1", found?.Name);
        // The box reaches 50 from its centre and the sphere 20, far short of 500.
        Assert.False(CharaAmbient.TestSphereOBB(new(500, 0, 0), 20, out _, MapLayers.AmbientVolume));
    }

    [Fact]
    public void The_walls_of_a_lone_cell_face_inward()
    {
        byte[] cells = new byte[32 * 32];
        // Column 17 in row 1. Cells are 200 wide and x runs to the negative side, so its middle is
        // at x -3500 and z 300, where the rays start; each wall is half a cell, 100, away.
        cells[17 + 32 * 1] = 1;
        Node walls = new("walls");
        walls.Add<MapWallMesh>().Initialize(32, 32, cells, MapLayers.Wall);
        FrameLoop.Run(0.02);

        Node piece = Assert.Single(walls.Children);
        Assert.Equal(("wall_collision_1", 8), (piece.Name, piece.Get<MeshHolder>()!.Mesh!.Positions.Length));
        Assert.All([Vector3.UnitX, -Vector3.UnitX, Vector3.UnitZ, -Vector3.UnitZ], static way =>
        {
            Assert.True(Casts.Ray(new(-3500, 10, 300), way, out Hit hit, mask: 1 << MapLayers.Wall));
            Assert.Equal(100, hit.Distance, 0.01);
        });
    }

    private Node Add(string name) => new(name, _model);

    private void Build() => _map.mapCreate(_model, new(), 1, 0, null, null);
}
