namespace Scenes.World;

/// <summary>A hundred people with looks and motions of their own on the meadow. Arrow keys and the mouse fly the camera.</summary>
public sealed class CrowdDemo : Demo
{
    private static readonly string[] s_motions = ["stand", "walk", "run", "talk", "wave", "cheer", "clap", "dance", "sit", "ready", "slash", "chop", "cast", "bow", "carry"];

    public override void Build()
    {
        BuiltIn.Load<Node>("meadow")!.Copy();
        SceneLook.FogStart = 1000;
        SceneLook.FogEnd = 15500;
        Vector3 middle = Scene.Find("player_0")!.Position;
        Node camera = new Node("camera") { Position = middle + new Vector3(0, 190, -330), Euler = new(22, 0, 0) }.Add(new Camera { IsMain = true, Clear = ClearMode.Sky, Fov = 44, Near = 5, Far = 40000 }).Node;
        camera.Add<FlyingCamera>();
        SceneLook.ShadowFocus = new Node("middle") { Position = middle + new Vector3(0, 0, 120) };
        SceneLook.ShadowRange = 420;
        Step("a hundred", () =>
        {
            for (int i = 0; i < 100; i++)
            {
                float x = (i % 10 - 4.5f) * 38 + i / 10 % 2 * 17, z = i / 10 * 44 - 60;
                Vector3 at = middle + new Vector3(x, 0, z);
                Cast.Person(i, s_motions[i % s_motions.Length], Casts.Ray(at + new Vector3(0, 500, 0), -Vector3.UnitY, out Hit hit, 2000, 1 << 10) ? hit.Point : at, i * 47 % 360);
            }
        }, 2);
        Step("from near", () => (camera.Position, camera.Euler) = (middle + new Vector3(0, 60, -130), new(8, 0, 0)), 1);
    }
}
