namespace Bench;

/// <summary>The two landscapes that players see first, with all that stands in them.</summary>
public sealed class LandFigures : Measurement
{
    public override void Run()
    {
        Host.Open("Bench", hidden: true);
        BuiltIn.Load<Node>("title")!.Copy();
        Show("the title");
        Scene.Clear();
        BuiltIn.Load<Node>("meadow")!.Copy();
        (SceneLook.FogStart, SceneLook.FogEnd) = (1000, 15500);
        Node arrival = Scene.Find("player_0")!;
        SceneLook.ShadowFocus = arrival;
        new Node("camera") { Position = arrival.Position + new Vector3(0, 118, -215), Euler = new(14.6f, 0, 0) }.Add(new Camera { Clear = ClearMode.Sky, Fov = 44, Near = 5, Far = 40000 });
        Show("the first zone");
        Scene.Clear();
        Host.Close();
    }

    private static void Show(string name)
    {
        Tell($"{name}, whole frame", Time(static () =>
        {
            Host.Frame(1 / 60.0);
            Gpu.Gl!.Finish();
        }), "ms");
        Tell($"    its triangles, in {DrawStats.Calls} calls", DrawStats.Triangles, "");
    }
}
