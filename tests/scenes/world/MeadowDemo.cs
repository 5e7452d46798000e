namespace Scenes.World;

/// <summary>The first zone as players see it when they arrive, and from above.</summary>
public sealed class MeadowDemo : Demo
{
    private Camera _camera = null!;

    public override void Build()
    {
        BuiltIn.Load<Node>("meadow")!.Copy();
        _camera = new Node("camera").Add(new Camera { IsMain = true, Clear = ClearMode.Sky, Fov = 44, Near = 5, Far = 40000 });
        SceneLook.FogStart = 1000;
        SceneLook.FogEnd = 15500;
        Step("arrival", () => Look("player_0", new(0, 4.7f * 25, -8.6f * 25), 14.6f, 0));
        Step("town", () => Look("npc_guard", new(-100, 90, -260), 9, 42));
        Step("back", () => Look("player_0", new(0, 110, 200), 12, 180));
        Step("from above", () => Look("player_0", new(-600, 1300, -1500), 32, 20));
        Check("nothing is missing", static () => BuiltIn.Missing.Count == 0);
    }

    private void Look(string place, Vector3 from, float down, float right)
    {
        _camera.Node.Position = Scene.Find(place)!.Position + from;
        _camera.Node.Euler = new(down, right, 0);
    }
}
