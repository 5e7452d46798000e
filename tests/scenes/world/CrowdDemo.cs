namespace Scenes.World;

/// <summary>A hundred people with looks and motions of their own on the meadow. Arrow keys and the mouse fly the camera.</summary>
public sealed class CrowdDemo : Demo
{
    private static readonly string[] s_motions = ["stand", "walk", "run", "talk", "wave", "cheer", "clap", "dance", "sit", "ready", "slash",
        "chop", "cast", "bow", "carry"];

    public override void Build()
    {
        var land = new Land(new(0, 190, -330), 22);
        SceneLook.ShadowFocus!.Position += new Vector3(0, 0, 120);
        SceneLook.ShadowRange = 420;
        Step("a hundred", () =>
        {
            for (int i = 0; i < 100; i++)
            {
                Cast.Person(i, s_motions[i % s_motions.Length], land.At((i % 10 - 4.5f) * 38 + i / 10 % 2 * 17, i / 10 * 44 - 60), i * 47 % 360);
            }
        }, 1);
        Check("equal bodies share their calls", static () => DrawStats.Calls < 1000);
        Step("from near", () => (land.Camera.Node.Position, land.Camera.Node.Euler) = (land.Middle + new Vector3(0, 60, -130), new(8, 0, 0)));
    }
}
