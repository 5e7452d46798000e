/*
 * Builds small scenes of coloured squares, draws them and compares pixels read back with colours
 * worked out by hand. DrawingFixture opens one hidden window for the class, before SmallCamera
 * makes its texture. Each test gets a new object and so a new camera, and Dispose clears the scene
 * and looks for errors that no pixel shows. That camera is switched off, so tests call Draw
 * themselves; those about whole frames use Host.Frame or FrameLoop. SceneLook, Pace and
 * SceneRenderer hold static settings that outlive a test's objects.
 */
using Engine;
using Xunit;

namespace EngineTests;

public sealed class DrawingTests : IClassFixture<DrawingFixture>, IDisposable
{
    private static readonly Colour s_red = new(1, 0, 0), s_green = new(0, 1, 0), s_blue = new(0, 0, 1);
    private readonly SmallCamera _camera = new();
    /// <summary>
    /// Taken before the test's own code runs, so that Dispose can tell whether the test added to
    /// the log's errors.
    /// </summary>
    private readonly long _errors = Log.ErrorCount;

    public void Dispose()
    {
        // The scene goes first, since a failed check below throws and would leave the nodes to the
        // next test. Some tests draw without looking at a pixel, and these two checks are then
        // what they rest on.
        Scene.Clear();
        Assert.Equal(_errors, Log.ErrorCount);
        Assert.Equal(0, (int)Gpu.Gl!.GetError());
    }

    /// <summary>
    /// At distance 10 the view reaches 10 units to each side, so x = 5 is seen at 0.5. The blue
    /// square at distance 20 covers -0.35 to 1.15 across and -0.75 to 0.75 in height: it lies
    /// behind the red one at (0.5, 0) and shows alone at (0.5, -0.6).
    /// </summary>
    [Fact]
    public void Right_is_right_up_is_up_near_hides_far_and_turns_go_the_right_way()
    {
        SmallCamera.Square(new(5, 0, 10), 4, s_red);
        SmallCamera.Square(new(0, 5, 10), 4, s_green);
        SmallCamera.Square(new(8, 0, 20), 30, s_blue);
        var arm = new Node("arm") { Position = new(0, 0, 10), Euler = new(0, 90, 0) };
        Node tip = SmallCamera.Square(default, 3, Colour.White).Node;
        tip.SetParent(arm);
        tip.LocalPosition = new(0, 0, -5); // behind it; a quarter turn brings z to x
        // With the arm's 90 degrees this makes a full turn, so the square faces the camera again.
        // Without it, it would be seen edge on and leave no pixel.
        tip.LocalEuler = new(0, 270, 0);
        _camera.Draw();
        Same(s_red, _camera.At(0.5f, 0));
        Same(s_green, _camera.At(0, 0.5f));
        Same(s_blue, _camera.At(0.5f, -0.6f));
        Same(Colour.White, _camera.At(-0.5f, 0));
        Same(Colour.Black, _camera.At(-0.9f, -0.9f));
        // On the screen 0.5 becomes (0.5 + 1) / 2 * 64 = 48 and the middle is 32. The third number
        // is the distance, which ScreenToWorld needs to find the way back.
        Vector3 seen = _camera.Camera.WorldToScreen(new(5, 0, 10));
        Assert.True((seen - new Vector3(48, 32, 10)).Length() < 0.01f, $"{seen}");
        Assert.True((_camera.Camera.ScreenToWorld(seen) - new Vector3(5, 0, 10)).Length() < 0.01f);
    }

    [Fact]
    public void A_camera_draws_only_its_layers_and_what_is_in_front_and_switched_on()
    {
        MeshRenderer square = SmallCamera.Square(new(0, 0, 10), 4, s_red);
        square.Node.Layer = 9;
        _camera.Camera.Mask = ~(1u << 9);
        Same(Colour.Black, _camera.Draw().At(0, 0));
        Assert.False(square.IsSeen);
        _camera.Camera.Mask = 1u << 9;
        Same(s_red, _camera.Draw().At(0, 0));
        Assert.True(square.IsSeen);
        // A renderer on demand is left out by the camera's own round and appears when a painter on
        // the camera hands it over. Switching its node off wins even over the painter.
        square.OnDemand = true;
        Same(Colour.Black, _camera.Draw().At(0, 0));
        _camera.Camera.Node.Add(new Painter { Draws = [square] });
        Same(s_red, _camera.Draw().At(0, 0));
        square.Node.Active = false;
        Same(Colour.Black, _camera.Draw().At(0, 0));
    }

    [Fact]
    public void Fog_grows_with_the_distance_up_to_its_most_and_a_material_may_have_its_own()
    {
        SceneLook.Fog = true;
        SceneLook.FogColour = s_green;
        (SceneLook.FogStart, SceneLook.FogEnd) = (0, 20);
        MeshRenderer square = SmallCamera.Square(new(0, 0, 10), 2, s_red);
        // Distance 10 of 20 is half the way, and the fog covers at most 0.9, so 0.5 * 0.9 = 0.45.
        // At 50, beyond the end, the full 0.9 is reached and the red still shines through.
        Same(Colour.Mix(s_red, s_green, 0.45f), _camera.Draw().At(0, 0));
        square.Node.Position = new(0, 0, 50);
        // Five times as far away the square would be little more than a pixel wide; three times
        // the size keeps it safely over the middle.
        square.Node.LocalScale = new(3, 3, 3);
        Same(Colour.Mix(s_red, s_green, 0.9f), _camera.Draw().At(0, 0));
        // The material's own fog replaces colour and range together: 50 of 100 is half the way
        // again, hence 0.45, now of blue.
        square.Own[0]!.Set("_FogCol", s_blue);
        square.Own[0]!.Set("_FogNear", 0f);
        square.Own[0]!.Set("_FogFar", 100f);
        Same(Colour.Mix(s_red, s_blue, 0.45f), _camera.Draw().At(0, 0));
    }

    [Fact]
    public void Pictures_are_cut_mixed_and_moved_by_the_material()
    {
        // The left texel is solid red, the right one green with no alpha. Point filtering keeps a
        // hard edge between them, so each half of the square shows one texel.
        var texture = new Texture(2, 1, [255, 0, 0, 255, 0, 255, 0, 0]) { Filter = TextureFilter.Point };
        SmallCamera.Square(new(0, 0, 20), 40, s_blue);
        MeshRenderer square = SmallCamera.Square(new(0, 0, 10), 20, Colour.White, "CharacterAlpha");
        square.Own[0]!.MainTexture = texture;
        square.Own[0]!.Set("_Emissive", 1);
        square.Own[0]!.Set("_EmissiveColor", new Colour(1, 1, 0, 1)); // one colour whatever the light
        Same(new(1, 1, 0), _camera.Draw().At(-0.5f, 0));
        Same(s_blue, _camera.At(0.5f, 0));
        // The left half now reads at 0.25 + 0.5 = 0.75, the clear texel, and the right half at
        // 1.25, which Repeat turns into 0.25, the solid one.
        square.Own[0]!.SetOffset("_MainTex", new(0.5f, 0));
        texture.Wrap = TextureWrap.Repeat;
        Same(s_blue, _camera.Draw().At(-0.5f, 0));
        Same(new(1, 1, 0), _camera.At(0.5f, 0));
        // These shaders show the texel's red and not the glow set above. EffectAlpha mixes half of
        // it with half of the blue behind; Effect adds half of it and leaves the blue whole, hence
        // (0.5, 0, 1).
        square.Own[0]!.Shader = Shader.Find("EffectAlpha")!;
        square.Own[0]!.Colour = Colour.White.WithAlpha(0.5f);
        Same(new(0.5f, 0, 0.5f), _camera.Draw().At(0.5f, 0));
        square.Own[0]!.Shader = Shader.Find("Effect")!;
        Same(new(0.5f, 0, 1), _camera.Draw().At(0.5f, 0));
    }

    [Fact]
    public void What_fades_before_somebody_is_open_around_them_and_right_before_the_camera()
    {
        _camera.Camera.Far = 1000;
        SmallCamera.Square(new(0, 0, 400), 800, s_blue);
        MeshRenderer wall = SmallCamera.Square(new(0, 0, 200), 400, s_red, "MapAlphaCutoutFade");
        wall.Own[0]!.Colour = Colour.White.WithAlpha(0.5f);
        wall.Own[0]!.Set("_Emissive", 1);
        wall.Own[0]!.Set("_EmissiveColor", s_red); // one colour whatever the light
        wall.Own[0]!.Set("_Opens", 1);
        Colour veiled = new(0.5f, 0, 0.5f);
        Same(veiled, _camera.Draw().At(0, 0));
        // The two places lie at distance 300, behind the wall at 200, and are seen at 0 and at 210
        // / 300 = 0.7. There the wall opens fully, while at -0.7 and at half height it keeps its
        // veil.
        SceneLook.InSight = (new(0, 0, 300, 60), new(210, 0, 300, 60));
        _camera.Draw();
        Same(s_blue, _camera.At(0, 0));
        Same(s_blue, _camera.At(0.7f, 0));
        Same(veiled, _camera.At(-0.7f, 0));
        Same(veiled, _camera.At(0, 0.5f));
        // So close to the camera the wall is open even at -0.7, where nobody stands behind it.
        wall.Node.Position = new(0, 0, 45);
        Same(s_blue, _camera.Draw().At(-0.7f, 0));
    }

    [Fact]
    public void Values_of_one_renderer_win_over_the_shared_material_and_still_go_in_one_call()
    {
        MeshRenderer one = SmallCamera.Square(new(-5, 0, 10), 4, s_red);
        MeshRenderer two = SmallCamera.Square(new(5, 0, 10), 4, s_red);
        (two.Mesh, two.Shared) = (one.Mesh, one.Shared);
        var values = new Overrides();
        values.Set("_Color", s_green);
        two.Override(values);
        values.Set("_Color", s_blue); // it was copied
        // The camera is switched off, so these frames draw nothing themselves. The draw by hand
        // lies between the two, and the numbers are read after the second: one call with two
        // instances, although their colours differ.
        FrameLoop.Run(0);
        Same(s_red, _camera.Draw().At(-0.5f, 0));
        Same(s_green, _camera.At(0.5f, 0));
        FrameLoop.Run(0);
        Assert.Equal(1, DrawStats.Calls);
        Assert.Equal(2, DrawStats.Instances);
        two.Override(null);
        Same(s_red, _camera.Draw().At(0.5f, 0));
    }

    /// <summary>
    /// The picture reaches 5 units to each side of its middle. On the ground at distance 20 that is
    /// 5 / 20 = 0.25 of the view, so 0.2 is red, even in both directions at once, and 0.3 is blue
    /// again.
    /// </summary>
    [Fact]
    public void A_picture_falls_on_the_ground_that_faces_it_and_nowhere_else()
    {
        SmallCamera.Square(new(0, 0, 20), 60, s_blue).Node.Layer = 10;
        SmallCamera.Square(new(0, 3, 12), 3, s_green);
        // It is not on the ground's layer but lies just 0.4 before it, and takes the picture too.
        // The green square at distance 12 stands 8 before the ground and stays green.
        SmallCamera.Square(new(0, -3, 19.6f), 3, s_green); // a slab of paving
        Node rock = SmallCamera.Square(new(-3, 0, 15), 3, s_green).Node;
        (rock.Layer, rock.Euler) = (10, new(0, 65, 0));
        var node = new Node("projector") { Position = new(0, 0, 10) };
        GroundProjector projector = node.Add<GroundProjector>();
        projector.Size = 5;
        projector.Material = new Material(Shader.Find("Projector")!) { Colour = s_red, MainTexture = new Texture(1, 1, [255, 255, 255, 255]) };
        _camera.Draw();
        Same(s_red, _camera.At(0, 0));
        Same(s_red, _camera.At(0.2f, -0.2f));
        Same(s_green, _camera.At(0, 0.25f));
        Same(s_red, _camera.At(0, -0.15f));
        Same(s_green, _camera.At(-0.2f, 0));
        Same(s_blue, _camera.At(0.3f, 0));
        // Moved 10 to the right, the middle of the picture falls at 10 / 20 = 0.5. Turned round,
        // the projector has the ground behind it and paints nothing.
        node.Position = new(10, 0, 10);
        Same(s_blue, _camera.Draw().At(0, 0));
        Same(s_red, _camera.At(0.5f, 0));
        node.Euler = new(0, 180, 0);
        Same(s_blue, _camera.Draw().At(0.5f, 0));
    }

    /// <summary>
    /// A renderer's node hears before the drawing, the camera's own node after it. Behind the
    /// camera the square is not drawn and hears nothing, so the second round adds one line and not
    /// two.
    /// </summary>
    [Fact]
    public void Behaviours_hear_of_the_cameras_that_see_them()
    {
        MeshRenderer square = SmallCamera.Square(new(0, 0, 10), 4, s_red);
        var heard = new List<string>();
        square.Node.Add(new Listener { Heard = heard });
        _camera.Camera.Node.Add(new Listener { Heard = heard });
        _camera.Draw();
        square.Node.Position = new(0, 0, -10);
        _camera.Draw();
        Assert.Equal(["square will be drawn", "camera drew", "camera drew"], heard);
    }

    [Fact]
    public void A_half_gone_figure_hides_its_own_inside()
    {
        SmallCamera.Square(new(0, 0, 30), 100, s_blue);
        MeshRenderer near = SmallCamera.Square(new(0, 0, 10), 8, s_red, "CommonDiffuse");
        Mesh mesh = near.Mesh!;
        // A second square 3 units behind the first, in the same mesh and first in the list of
        // triangles. If both were blended, the middle would be (0.75, 0, 0.25); with the inside
        // hidden it is one layer of red over blue.
        mesh.Positions = [.. mesh.Positions, .. mesh.Positions.Select(static p => p + new Vector3(0, 0, 3))];
        mesh.Normals = [.. mesh.Normals, .. mesh.Normals];
        // Four places would not fit eight corners, and this shader needs no texture here.
        mesh.Uv = [];
        mesh.Parts = [[4, 5, 6, 4, 6, 7, 0, 1, 2, 0, 2, 3]];
        mesh.Changed();
        near.Own[0]!.Colour = s_red.WithAlpha(0.5f);
        Same(new(0.5f, 0, 0.5f), _camera.Draw().At(0, 0));

        // Trees before the camera: clearer the nearer they are, down to 0.3.
        near.Own[0]!.Shader = Shader.Find("PORV/porv_base_orm_fade")!;
        near.Own[0]!.Colour = Colour.Black;
        // At distance 10 of 20 the figure is half clear, so its black leaves half of the blue.
        near.Own[0]!.Set("_Distance", 20f);
        Same(new(0, 0, 0.5f), _camera.Draw().At(0, 0));
    }

    [Fact]
    public void The_sun_lights_what_faces_it_and_a_shadow_takes_its_light()
    {
        // The normals point straight to the sun of the day, so the wall gets its full light
        // whatever way the square itself is turned.
        MeshRenderer wall = SmallCamera.Square(new(0, 0, 20), 60, new(0.5f, 0.5f, 0.5f), "MapNormal", LightMood.Day.SunFrom);
        Colour lit = _camera.Draw().At(0, 0);
        Same(new(0.535f, 0.505f, 0.455f), lit);
        SceneLook.Mood = LightMood.Dusk;
        Assert.True(_camera.Draw().At(0, 0).B < lit.B - 0.1f);
        // The camera's own mood goes before that of the scene, which is still dusk here. Both are
        // put back before the shadows are tried, since these are compared with the daylight
        // colour.
        _camera.Camera.Mood = LightMood.Day;
        Same(lit, _camera.Draw().At(0, 0));
        (_camera.Camera.Mood, SceneLook.Mood) = (null, LightMood.Day);
        SceneLook.ShadowFocus = wall.Node;
        SceneLook.ShadowRange = 50;
        Vector3 way = Vector3.Normalize(LightMood.Day.SunFrom);
        // It hangs 12 units from the wall on the way to the sun, so its shadow falls on the
        // middle. It throws a shadow without being seen, or its red would cover the spot that is
        // looked at.
        MeshRenderer cover = SmallCamera.Square(wall.Node.Position + way * 12, 6, s_red, "MapNormal");
        cover.Shadow = ShadowMode.OnlyShadow;
        cover.Own[0]!.Set("_Culling", 0);
        Colour shaded = _camera.Draw().At(0, 0);
        // What is left in the shade is bluer than the sunlight, in which red is the strongest. The
        // corner at (0.8, -0.8) lies outside the shadow and must not change.
        Assert.True(shaded.R < lit.R - 0.1f && shaded.B > shaded.R, $"{lit} became {shaded}");
        Same(lit, _camera.At(0.8f, -0.8f));
        SceneLook.ShadowMapSize /= 2; // another map, while nothing has moved
        Same(shaded, _camera.Draw().At(0, 0));
        SceneLook.ShadowMapSize *= 2;
        SceneLook.HasShadows = false;
        Same(lit, _camera.Draw().At(0, 0));
        // Switched on again first, or the wall would be lit whatever its own TakesShadow says.
        SceneLook.HasShadows = true;
        wall.TakesShadow = false;
        Same(lit, _camera.Draw().At(0, 0));
    }

    /// <summary>
    /// These cameras have no target and draw to the window. The first two have an empty mask and
    /// show just their background; the third keeps the colours and draws one square across the
    /// border at 0.5, so that both halves are tried.
    /// </summary>
    [Fact]
    public void Cameras_share_the_screen_in_depth_order_and_each_keeps_to_its_part()
    {
        Camera back = Screen(0, ClearMode.Colour, new(0, 0, 1, 1)), front = Screen(1, ClearMode.Colour, new(0.5f, 0, 0.5f, 1)),
            over = Screen(2, ClearMode.DepthOnly, new(0, 0, 1, 1));
        (back.Background, front.Background) = (s_red, s_green);
        over.Mask = 1u << 7;
        SmallCamera.Square(new(0, 5, 10), 4, s_blue).Node.Layer = 7;
        Host.Frame(0.02);
        byte[] pixels = Host.ReadScreen();
        Same(s_red, Pixel(0.2f, 0.2f));
        Same(s_green, Pixel(0.8f, 0.2f));
        Same(s_blue, Pixel(0.45f, 0.75f));
        Same(s_blue, Pixel(0.55f, 0.75f));

        static Camera Screen(float depth, ClearMode clear, RectF part)
        {
            // An aspect of 1 makes the view as wide as it is high, whatever the shape of the
            // window. The square then reaches from 0.4 to 0.6 across and from 0.65 to 0.85 in
            // height.
            Camera camera = new Node("screen").Add<Camera>();
            (camera.Depth, camera.Clear, camera.Viewport, camera.Fov, camera.Mask, camera.Aspect) = (depth, clear, part, 90, 0, 1);
            return camera;
        }

        Colour Pixel(float x, float y)
        {
            // The rows come from the bottom up, so y grows upwards as in the views. The type is
            // written in full because the local function Screen hides its name here.
            int i = ((int)(y * Engine.Screen.Height) * Engine.Screen.Width + (int)(x * Engine.Screen.Width)) * 4;
            return Colour.FromBytes(pixels[i], pixels[i + 1], pixels[i + 2]);
        }
    }

    [Fact]
    public void A_camera_that_clears_nothing_draws_over_the_sky_but_not_over_what_it_can_compare()
    {
        SmallCamera.Square(new(0, 0, 50_000), 200_000, s_blue).Node.Layer = 9;
        MeshRenderer tree = SmallCamera.Square(new(0, 0, 5000), 20_000, s_red);
        Camera sky = _camera.Camera, world = new Node("world").Add<Camera>();
        (sky.Mask, sky.Near, sky.Far) = (1u << 9, 10, 500_000);
        (world.Enabled, world.Mask, world.Near, world.Far, world.Target, world.Clear) = (false, ~sky.Mask, 10, 6000, sky.Target, ClearMode.Nothing);
        sky.Draw();
        world.Draw();
        Same(s_red, _camera.At(0, 0));
        // With the same near and far, both cameras measure depth on one scale. The tree at 60,000
        // is then behind the blue at 50,000 and stays hidden, though it is drawn later.
        world.Far = sky.Far;
        tree.Node.Position = new(0, 0, 60_000);
        sky.Draw();
        world.Draw();
        Same(s_blue, _camera.At(0, 0));
    }

    [Fact]
    public void The_sky_fills_what_is_left_and_every_effect_of_the_picture_runs()
    {
        bool had = SceneRenderer.Effects;
        SceneRenderer.Effects = true;
        Camera camera = _camera.Camera;
        camera.Clear = ClearMode.Sky;
        Node focus = SmallCamera.Square(new(0, 0, 10), 6, s_red).Node;
        LightMood mood = LightMood.Day;
        Same(mood.SkyTop, _camera.Draw().At(0.5f, 0.9f));
        Same(mood.Horizon, _camera.At(0.8f, -0.9f));
        Same(s_red, _camera.At(0, 0));
        camera.Clear = ClearMode.Colour;
        // The red square ends at 3 / 10 = 0.3, so 0.36 is about two pixels outside it. It is black
        // until the bloom carries some of the red across the edge.
        Same(Colour.Black, _camera.Draw().At(0.36f, 0));
        camera.Node.Add(new Bloom { Threshold = 0.3f, Intensity = 1 });
        Assert.InRange(_camera.Draw().At(0.36f, 0).R, 0.1f, 0.7f);
        camera.Node.Add<SunShafts>().Sun = focus;
        camera.Node.Add<DepthOfField>().Focus = focus;
        camera.Node.Add<TiltShift>();
        camera.Node.Add<FlareLayer>();
        focus.Add<LensFlare>();
        // No pixel is compared for these four. The draw has to run through, and Dispose then looks
        // for errors in the log and in OpenGL.
        _camera.Draw();
        SceneRenderer.Effects = had;
    }

    /// <summary>
    /// Half the window's height is 180 pixels. The red square reaches 15 / 20 of that, so it is 270
    /// wide; the green one reaches 1 / 30, so it is 12 wide.
    /// </summary>
    [Fact]
    public void On_a_slow_machine_the_world_gets_fewer_pixels_but_the_interface_all()
    {
        Care usual = Pace.Care;
        Pace.Care = Care.Swift;
        Camera world = new Node("world").Add(new Camera { Fov = 90, Near = 1, Far = 100, Mask = 1 });
        Camera face = new Node("interface").Add(new Camera { Fov = 90, Near = 1, Far = 100, Depth = 1, Clear = ClearMode.DepthOnly, Mask = 2 });
        SmallCamera.Square(new(0, 0, 20), 30, s_red);
        MeshRenderer square = SmallCamera.Square(new(0, 0, 30), 2, s_green);
        square.Node.Layer = 1;
        square.OnDemand = true;
        face.Node.Add(new Painter { Draws = [square] });
        Host.Frame(0.02);
        byte[] pixels = Host.ReadScreen();
        // Set back before the first check, so that a failure does not leave the other tests with
        // this setting.
        Pace.Care = usual;
        int half = Screen.Height / 2, middle = (half * Screen.Width + Screen.Width / 2) * 4;
        Assert.Equal((0, 255, 0), (pixels[middle], pixels[middle + 1], pixels[middle + 2]));
        // Counts pixels at full strength. An interface drawn small and stretched would have soft
        // edges and miss the narrow range for green. The world may have such edges, so red has
        // more room, and the part that green covers is taken off its lower limit.
        int green = Enumerable.Range(0, Screen.Width * Screen.Height).Count(i => pixels[i * 4 + 1] == 255),
            red = Enumerable.Range(0, Screen.Width * Screen.Height).Count(i => pixels[i * 4] == 255);
        Assert.InRange(green, 12 * 12 - 24, 12 * 12 + 24);
        Assert.InRange(red, 265 * 265 - green, 275 * 275);
    }

    [Fact]
    public void Every_shader_can_be_built_for_every_kind_of_mesh()
    {
        var texture = new Texture(1, 1, [255, 255, 255, 255]);
        SceneLook.ShadowFocus = _camera.Camera.Node;
        new Node("lamp").Add(new LightSource { Kind = LightKind.Point });
        // Stops a name from being lost unnoticed. Whoever adds a shader to the list must raise
        // this number too.
        Assert.Equal(65, ShaderNames.Length);
        for (int i = 0; i < ShaderNames.Length; i++)
        {
            // Building one takes time, so each name gets one kind of mesh; neighbours share most of their text.
            int joints = i % 4 == 3 ? 4 : i % 4;
            Renderer square = joints == 0 ? SmallCamera.Square(new(0, 0, 10), 4, s_red, ShaderNames[i]) : Skin(joints, ShaderNames[i]);
            Material material = square.Own[0]!;
            // Every third shader goes without a picture. As 3 and 4 share no factor, twelve names
            // in a row meet each pairing of picture and kind of mesh once.
            material.MainTexture = i % 3 > 0 ? texture : null;
            material.Set("_Stone", 1);
            material.Set("_GlowOpacity", 1);
            _camera.Draw();
            // Removed at once, so that the next round draws one shader and an error belongs to the
            // name just tried.
            Scene.DestroyNow(square.Node);
        }
    }

    [Fact]
    public void A_bent_figure_stands_where_the_sums_say_and_finds_its_joints_by_name()
    {
        SkinRenderer skin = Skin(2, "CommonDiffuse");
        Node tip = Scene.Find("tip")!;
        tip.LocalPosition = new(0, 8, 0);
        tip.LocalEuler = new(0, 0, 30);
        Mesh mesh = skin.Mesh!;
        // Upper right corner: half of the root, half of the tip.
        Vector3 corner = mesh.Positions[2];
        // A bind pose takes the corner into its joint's own space, and the joint's matrix brings
        // it from there to where the joint is now. For the tip, (2, 2, 0) becomes (2, 0, 0) before
        // the turn of 30 degrees. The mean of the two places is right because both weights are
        // 0.5.
        Vector3 expected = (Vector3.Transform(corner, mesh.BindPoses[0] * skin.Bones[0]!.LocalToWorld)
            + Vector3.Transform(corner, mesh.BindPoses[1] * tip.LocalToWorld)) / 2;
        _camera.Draw();
        // The viewport runs from 0 to 1 and At takes -1 to 1. The corner itself may fall on either
        // side of a pixel's edge, so the checks look about two pixels inside and outside it.
        Vector3 seen = _camera.Camera.WorldToViewport(expected) * 2 - Vector3.One;
        Same(s_red, _camera.At(seen.X - 0.08f, seen.Y - 0.08f));
        Same(Colour.Black, _camera.At(seen.X + 0.05f, seen.Y + 0.08f));
        // Copied from the figure down, since the joints are not below the skin's own node. The
        // copy must follow its own tip and not that of the first figure.
        Node copy = skin.Node.Parent!.Copy();
        Assert.Same(copy.FindBelow("tip"), copy.GetBelow<SkinRenderer>()!.Bones[1]);
    }

    [Fact]
    public void A_frame_allocates_nothing_and_sends_only_what_changed()
    {
        // FrameLoop draws cameras that are switched on, and here the whole frame is measured, not
        // a single Draw.
        _camera.Camera.Enabled = true;
        SceneLook.ShadowFocus = _camera.Camera.Node;
        MeshRenderer square = SmallCamera.Square(new(0, 0, 10), 4, s_red, "MapNormal");
        Skin(4, "CharacterAlpha");
        Assert.Equal(0, Allocated(static () => { }));
        Assert.Equal(0, DrawStats.UploadBytes);
        Assert.Equal(2, DrawStats.Calls);
        // One corner moves in each frame and Changed tells of it. That may cost a small upload, at
        // most 200 bytes, but still no memory.
        Assert.Equal(0, Allocated(() =>
        {
            square.Mesh!.Positions[0].X -= 0.01f;
            square.Mesh.Changed();
        }));
        Assert.InRange(DrawStats.UploadBytes, 1, 200);

        static long Allocated(Action change) => Garbage.Of(20, () =>
        {
            change();
            FrameLoop.Run(0.016);
        });
    }

    /// <summary>
    /// Adds up the differences of the three channels; alpha is not compared. The limit of 0.03 is
    /// about seven steps of 1 / 255 in all, enough for rounding but not for a wrong mix.
    /// </summary>
    private static void Same(Colour expected, Colour seen) =>
        Assert.True(Math.Abs(expected.R - seen.R) + Math.Abs(expected.G - seen.G) + Math.Abs(expected.B - seen.B) < 0.03f,
            $"{expected} was expected, {seen} was seen.");

    /// <summary>A square whose upper half follows a node named "tip".</summary>
    private static SkinRenderer Skin(int joints, string shader)
    {
        var body = new Node("figure") { Position = new(0, 0, 10) };
        _ = new Node("tip", new Node("root", body)) { LocalPosition = new(0, 2, 0) };
        SkinRenderer skin = new Node("skin", body).Add<SkinRenderer>();
        MeshRenderer square = SmallCamera.Square(default, 4, s_red, shader);
        Mesh mesh = square.Mesh!;
        mesh.JointNames = ["root", "tip"];
        mesh.BindPoses = [Matrix4x4.Identity, Matrix4x4.CreateTranslation(0, -2, 0)];
        // Four joint numbers are packed into one value, a byte each. In 0x100 the second byte is
        // 1, so the second weight of the two upper corners belongs to the tip and the other
        // weights to the root.
        mesh.Joints = [0, 0x100, 0x100, 0];
        // With one joint the upper corners follow the root alone, with two they follow root and
        // tip by half. With four the tip has a quarter, since the other three slots all name the
        // root.
        Vector4 upper = joints switch
        {
            1 => Vector4.UnitX,
            2 => new(0.5f, 0.5f, 0, 0),
            _ => new(0.25f)
        };
        mesh.Weights = [Vector4.UnitX, upper, upper, Vector4.UnitX];
        (skin.Mesh, skin.Shared) = (mesh, square.Shared);
        // The square was made for its mesh and material, which the skin now holds. Left in the
        // scene, it would be drawn as well.
        Scene.DestroyNow(square.Node);
        return skin;
    }

    private sealed class Listener : Behaviour
    {
        public required List<string> Heard { get; init; }

        protected override void CameraWillDraw(Camera camera) => Heard.Add($"{Name} will be drawn");

        protected override void CameraDrew() => Heard.Add($"{Name} drew");
    }

    /// <summary>
    /// Draws its list whenever the camera it sits on asks its painters, which is how renderers on
    /// demand get into the picture.
    /// </summary>
    private sealed class Painter : Component, ICameraPainter
    {
        public required List<Renderer> Draws { get; init; }

        public void Paint(Camera camera) => SceneRenderer.Draw(camera, Draws);
    }

    /// <summary>
    /// The order matters: a name's place decides which kind of mesh and whether a picture it is
    /// tried with. A name put in the middle shifts this for all that follow.
    /// </summary>
    private static string[] ShaderNames { get; } =
    [
        "CommonDiffuse", "CommonDiffuseTexture", "CommonBlendAdd", "CommonAlphaTexture2D",
        "CharacterAlpha", "CharacterAlpha_NoCutoff", "CharacterAlphaFakeMetal", "CharacterAlpha_VColor", "CharacterAlpha_NoCutoff_VColor",
        "CharacterMatcapToonAlpha", "CharacterMatcapToonAlpha_NoCutoff", "CharacterMatcapToonAlphaFakeMetal", "CharacterMatcapToon",
        "PORV/PORV_Char_LTN", "PORV/PORV_Char_LTN_NoCutoff", "PORV/PORV_Char_LTN_FakeMetal",
        "PORV/porv_base_orm", "PORV/porv_base_orm_cutout", "PORV/porv_base_orm_chara", "PORV/porv_base_orm_chara_cutout", "PORV/porv_plant_cutout",
        "PORV/porv_base_orm_fade", "PORV/porv_base_orm_cutout_fade", "PORV/porv_base_orm_chara_fade",
        "PORV/porv_base_orm_chara_cutout_fade", "PORV/porv_plant_cutout_fade",
        "4x4ark/GlowHiddenORV", "4x4ark/GlowHiddenORV_NoCutoff", "4x4ark/GlowHiddenORV_NoCutoff_Metal",
        "4x4ark/GlowHiddenORV_MatcapToon", "4x4ark/GlowHiddenORV_MatcapToon_NoCutoff", "4x4ark/GlowHiddenORV_MatcapToon_NoCutoff_Metal",
        "4x4ark/GlowHiddenPORV_Char_LTN", "4x4ark/GlowHiddenPORV_Char_LTN_NoCutoff", "4x4ark/GlowHiddenPORV_Char_LTN_NoCutoff_Metal",
        "MapNormal", "MapNormalRim", "MapAlphaCutout", "MapAlphaCO2", "MapCutoutRim", "MapAlpha", "MapAlphaCutoutFade",
        "BackGround", "BackGround/1", "BackGround/2", "BackGround/3", "BackGround/4", "BackGround/5", "BackGroundCutout",
        "Effect", "EffectAlpha", "ORV/Particles/Alpha Blended", "ORV/Particles/Multiply", "ORV/Particles/Additive",
        "CharacterAlpha_ui", "CharacterMatcapToonAlpha_ui", "PORV/PORV_Char_LTN_ui", "Effect_ui", "ORV/Particles/Alpha Blended_ui",
        "ORV/Particles/Multiply_ui", "ORV/Particles/Additive_ui",
        "Hidden/Dof/DepthOfFieldHdr", "Sky", "Projector", "ProjectorAdditive",
    ];
}
