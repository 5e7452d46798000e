/*
 * Lays a grid of buttons over the screen and times whole frames, first with the mouse left alone,
 * then with a new mouse position before each frame.
 */
namespace Bench;

/// <summary>What the player's hands cost: pointing, without drawing.</summary>
internal sealed class TouchFigures : Measurement
{
    private static int s_moves;

    public override void Run()
    {
        Screen.SetSize(1280, 720);
        Node root = UiRoot.Open().Node;
        for (int i = 0; i < 600; i++)
        {
            // 30 columns and 20 rows, with gaps of 2 between the buttons.
            root.Add("button").Widget().At(i % 30 * 42 - 610, i / 30 * 35 - 330, 40, 33).Click(static () => { });
        }
        // Takes the first frame's work out of the timing.
        FrameLoop.Run(0.016);
        Tell("a resting mouse over 600 buttons, the whole frame", Time(static () => FrameLoop.Run(0.016)), "ms");
        Tell("a moving one", Time(Move), "ms");
        Scene.Clear();
    }

    private static void Move()
    {
        // Runs from x = 100 to 1099, then starts again, so no two frames in a row have the same
        // position.
        RawInput.InjectMouse(100 + s_moves++ % 1000, 300);
        FrameLoop.Run(0.016);
    }
}
