using yxMobile;

namespace Bench;

/// <summary>What the player's hands cost: pointing, scrolling and typing, without drawing.</summary>
internal sealed class TouchFigures : Measurement
{
    private static int s_moves;

    public override void Run()
    {
        Screen.SetSize(1280, 720);
        Node root = UiRoot.Open().Node;
        for (int i = 0; i < 600; i++)
        {
            root.Add("button").Widget().At(i % 30 * 42 - 610, i / 30 * 35 - 330, 40, 33).Click(static () => { });
        }
        FrameLoop.Run(0.016);
        Tell("a resting mouse over 600 buttons, the whole frame", Time(static () => FrameLoop.Run(0.016)), "ms");
        Tell("a moving one", Time(Move), "ms");
        Scene.Clear();
        Scrolling(UiRoot.Open().Node);
        Scene.Clear();
    }

    private static void Move()
    {
        RawInput.InjectMouse(100 + s_moves++ % 1000, 300);
        FrameLoop.Run(0.016);
    }

    private static void Scrolling(Node root)
    {
        Panel panel = root.Add("list").Panel(3).At(0, 0, 400, 600);
        panel.Clips = true;
        ScrollView view = panel.Node.Add<ZQUIVrScrollView>();
        Node rows = panel.Node.Add("rows");
        ZQUIVrWrapContent list = rows.Add<ZQUIVrWrapContent>();
        rows.Add<ZQUIVrScrollBounds>();
        int count = list.SetupItemBegin(10000, 60, out bool scrolls);
        for (int i = 0; i < count; i++)
        {
            Node row = rows.Add("row", 0, -60 * i);
            row.Widget().Pivot = Pivot.Top;
            row.Add<ZQUIVrItem>();
            for (int part = 0; part < 8; part++)
            {
                row.Add("part").Widget();
            }
        }
        list.SetupItemEnd(10000, 60, scrolls);
        FrameLoop.Run(0.016);
        Tell("a list of 10,000 items, a row further", Time(() => view.Move(new(0, 60, 0))), "ms");
        Tell("its rows", count, "");
    }
}
