using yxLibTest;

namespace Scenes.World;

/// <summary>
/// Takes the pictures that the game shows while the player travels. After a change of the land or the figures, run it with --picture and put
/// the results into content/pictures/map2D as JPEG, each under the name of its step. The two of "outfit" belong into
/// content/pictures/guidance: 1000 shows both people with an arrow between them, 1001 the one with the outfit.
/// </summary>
public sealed class ContentPicturesDemo : Demo
{
    private const float Metre = 25;

    public override void Build()
    {
        SharedState.MakeObjects();
        Step("map_2001", static () => Title("title", LightMood.Day, 34, -9, 1));
        Step("map_7005", static () => Title("title", LightMood.Day, 19, 15, -4));
        Step("map_7006", static () => Title("title_dusk", LightMood.Dusk, 19, 10.5f, -4.5f));
        Step("map_11001", static () => Title("title_dusk", LightMood.Dusk, 30, 8, -4));
        Step("warp", static () => Title("title_dusk", LightMood.Dusk, 9, 14.8f, -6.6f));
        Step("map_10", Meadow);
        Step("map_20", Town);
        Step("map_30", static () => Zone("MP000030", new(-2, 11, 22), down: 10, right: 5));
        Step("plain", static () => Outfit(person: 4));
        Step("outfit", static () => Outfit(person: 14));
    }

    /// <param name="eye">Metres from where players begin.</param>
    private static void Zone(string id, Vector3 eye, float down, float right)
    {
        Scene.Clear(keep: true);
        MapManager map = new();
        map.mapCreate(AssetPackage.OpenNow(Served(id))!.Load<Node>($"{id}_prefab"), new(), scale: 1, rotation: 0, null, null);
        map.draw();
        Look(eye, down, right);
    }

    /// <summary>The board is white until a server tells it what to show.</summary>
    private static void Town()
    {
        Zone("MP000020", new(9, 15, -19), down: 15, right: -14);
        Scene.Find("board_1")!.Get<Renderer>()!.Own[0]!.MainTexture = Texture.Decode(Served("VB000011"));
    }

    private static byte[] Served(string id)
    {
        using Stream served = Server.Packages.Open(id)!;
        using var file = new MemoryStream();
        served.CopyTo(file);
        return file.ToArray();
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
        Look(new(-6, 14, -10), down: 13, right: 14);
    }

    private static void Look(Vector3 eye, float down, float right)
    {
        var camera = new Node("camera") { Position = Scene.Find("player_0")!.Position + eye * Metre, Euler = new(down, right, 0) };
        camera.Add(new Camera { IsMain = true, Clear = ClearMode.Sky, Fov = 44, Near = 5, Far = 40000 });
    }

    /// <summary>The same head in different clothes, on the stage of the characters.</summary>
    private static void Outfit(int person)
    {
        const int head = 11;
        Scene.Clear(keep: true);
        SceneLook.Mood = LightMood.Day;
        BuiltIn.Load<Node>("select")!.Copy().GetBelow<Camera>()!.Fov *= 0.74f;
        Node stage = Scene.Find("stage")!;
        SceneLook.ShadowFocus = stage;
        SceneLook.ShadowRange = 60;
        Cast.Person(person, "stand", stage.Position, stage.Euler.Y, head);
    }
}
