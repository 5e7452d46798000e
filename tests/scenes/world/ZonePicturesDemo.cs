namespace Scenes.World;

/// <summary>
/// Takes the pictures that the game shows while the player travels. After a change of the land, run it with --picture and put the results
/// into content/pictures/map2D as JPEG, each under the name of its step.
/// </summary>
public sealed class ZonePicturesDemo : Demo
{
    private const float Metre = 25;

    public override void Build()
    {
        Step("map_2001", static () => Title("title", LightMood.Day, 34, -9, 1));
        Step("map_7005", static () => Title("title", LightMood.Day, 19, 15, -4));
        Step("map_7006", static () => Title("title_dusk", LightMood.Dusk, 19, 10.5f, -4.5f));
        Step("map_11001", static () => Title("title_dusk", LightMood.Dusk, 30, 8, -4));
        Step("warp", static () => Title("title_dusk", LightMood.Dusk, 9, 14.8f, -6.6f));
        Step("map_10", Meadow);
    }

    /// <param name="right">Degrees from the first screen's own view.</param>
    private static void Title(string template, LightMood mood, float fieldOfView, float right, float down)
    {
        Scene.Clear(keep: true);
        SceneLook.Mood = mood;
        Node land = BuiltIn.Load<Node>(template)!.Copy();
        Camera camera = land.GetBelow<Camera>()!;
        camera.Fov = fieldOfView;
        camera.Node.Euler += new Vector3(down, right, 0);
        Scene.Find("traveller")!.Active = false;
    }

    private static void Meadow()
    {
        Scene.Clear(keep: true);
        SceneLook.Mood = LightMood.Day;
        SceneLook.FogStart = 1000;
        SceneLook.FogEnd = 15500;
        BuiltIn.Load<Node>("meadow")!.Copy();
        var camera = new Node("camera") { Position = Scene.Find("player_0")!.Position + new Vector3(-6, 14, -10) * Metre, Euler = new(13, 14, 0) };
        camera.Add(new Camera { IsMain = true, Clear = ClearMode.Sky, Fov = 44, Near = 5, Far = 40000 });
    }
}
