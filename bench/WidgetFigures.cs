/*
 * Times the interface in a hidden window, in four trials after an empty frame. Each trial opens a
 * page of its own, fills it, measures, and clears the scene for the next. Three depths of work are
 * timed: Gather lets the painter collect its quads, FrameLoop.Run takes a step of the program, and
 * Frame runs a whole frame and waits for the graphics card. The host must be open before any of
 * them.
 */
namespace Bench;

/// <summary>The interface: building, drawing, laying out and opening windows.</summary>
/// <remarks>Without a graphics card the whole frames depend on how many cores are free: compare them only on a quiet machine.</remarks>
internal sealed class WidgetFigures : Measurement
{
    private const string Sample = "村のはずれにある古い門の向こうには、まだ誰も見たことのない森が広がっています。";

    public override void Run()
    {
        Host.Open("Bench", hidden: true);
        Kit.Skin.Wear("ja");
        Tell("an empty frame", Time(Frame), "ms");
        Quads();
        Text();
        Layout();
        Window();
        Host.Close();
    }

    private static void Quads()
    {
        Node page = Open();
        for (int i = 0; i < 3000; i++)
        {
            // 75 columns and 40 rows, 16 apart, so the quads never touch.
            page.Add("quad").Sprite("dot").At(i % 75 * 16 - 600, i / 75 * 16 - 320, 14, 14);
        }
        // The page's first frame is left out of the timing.
        Frame();
        Tell("3000 quads, gathering", Time(Gather), "ms", "0.03", "the first trial had no widgets: here each is asked whether it changed, is seen and is cut");
        Tell("3000 quads, the whole frame", Time(Frame), "ms", "3.7", "they are sprites with soft edges, blended");
        Tell("3000 quads that all move, gathering", Time(() =>
        {
            // Only the page is moved, between x = 0 and 1; the quads move because they hang below
            // it.
            page.LocalPosition = new(1 - page.LocalPosition.X, 0, 0); // to and fro: what has left the screen costs nothing
            Gather();
        }), "ms");
        Frame();
        Tell("draw calls", Painter.Statistics.Draws, "");
        Scene.Clear();
    }

    /// <summary>Twice the quads of the first trial: outlines lie under all letters, so that none cuts into its neighbour.</summary>
    private static void Text()
    {
        Node page = Open();
        Label[] lines = new Label[34];
        for (int i = 0; i < lines.Length; i++)
        {
            // 39 + 24 = 63 characters, which at size 20 are 1260 wide if each is as wide as it is
            // high: from -630 to 630.
            lines[i] = page.Add("line").Label(20, 1, Sample + Sample[..24], Pivot.Left);
            lines[i].Node.LocalPosition = new(-630, 340 - i * 20, 0);
            lines[i].Effect = TextEffect.Outline;
        }
        int next = 0;
        Tell("a new kanji: drawn, outlined and uploaded", Time(() =>
        {
            // Each round needs 100 characters not yet drawn. After 20,000 of them the row starts
            // again at 0x4E00, but one size larger, so they are new once more. Dividing by 100
            // below gives the time for one.
            lines[0].FontSize = 20 + next / 20000;
            lines[0].Text = string.Concat(Enumerable.Range(next % 20000, 100).Select(static i => (char)(0x4E00 + i)));
            next += 100;
            Gather();
        }) / 100, "ms", "0.05");
        // Gives the first line its size and length back, so that all 34 lines are alike for what
        // follows.
        lines[0].FontSize = 20;
        lines[0].Text = lines[1].Text;
        Tell("34 lines of outlined text, all changed", Time(() =>
        {
            foreach (Label line in lines)
            {
                // Moves the last letter to the front, as ABC becomes CAB. The text changes while
                // its length and letters stay, so no new letter has to be drawn.
                line.Text = line.Text[^1..] + line.Text[..^1];
            }
            Gather();
        }), "ms", "0.09 to 0.13", "the lines are broken and measured anew, and outlines are quads of their own");
        Tell("the same, unchanged", Time(Gather), "ms");
        Tell("the same, the whole frame", Time(Frame), "ms");
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 100; i++)
        {
            Frame();
        }
        Tell("memory taken by such a frame", (GC.GetAllocatedBytesForCurrentThread() - before) / 100.0, "bytes", "0");
        Tell("its quads", Painter.Statistics.Quads, "", "2416", "outlines lie under all letters, so that none cuts into its neighbour");
        Label log = page.Add("log").Label(20).At(0, 0, 600, 100000);
        // The division rounds down: 12199 / 39 = 312 copies are only 12,168 characters. One more
        // makes 12,207, which is then cut.
        string text = string.Concat(Enumerable.Repeat(Sample, 12199 / Sample.Length + 1))[..12199];
        Tell("wrapping 12,199 characters", Time(() => log.Wrap(text, 1000000, out _)), "ms", "0.03", "colour codes are read and the wrapped text is built");
        Scene.Clear();
    }

    private static void Layout()
    {
        Node page = Open();
        Widget frame = page.Add("frame").Widget().At(0, 0, 1000, 600);
        for (int i = 0; i < 1000; i++)
        {
            Widget held = frame.Node.Add("held").Widget();
            // The last two offsets count from the frame's far sides: 1000 - 980 = 20 wide and 600
            // - 570 = 30 high. The 50 columns and 20 rows just fill the frame.
            held.AnchorTo(frame.Node, i % 50 * 20, i / 50 * 30, i % 50 * 20 - 980, i / 50 * 30 - 570);
        }
        FrameLoop.Run(1 / 60.0);
        Tell("1000 widgets laid out again", Time(() =>
        {
            // Switches between 1000 and 1002, so every round finds a width that differs from the
            // last.
            frame.Width ^= 2;
            FrameLoop.Run(1 / 60.0);
        }), "ms", "2, a budget");
        Tell("the same, at rest", Time(static () => FrameLoop.Run(1 / 60.0)), "ms");
        Scene.Clear();
    }

    private static void Window()
    {
        Node page = Open();
        // The root, the ground, ten rows and their ten labels make the 22 nodes.
        var template = new Template("Window", static root =>
        {
            root.Panel(10).Fill();
            root.Add("Ground").Sprite("panel_ink").At(0, 0, 600, 500);
            for (int i = 0; i < 10; i++)
            {
                Sprite row = root.Add("Row").Sprite("row", 1).At(0, 200 - i * 45, 500, 40);
                row.Node.Add("Label").Label(20, 2, "新しい行");
            }
        });
        Tell("building a window of 22 nodes", Time(() => template.Copy()), "ms", "0.04 to 0.1");
        Tell("opening, gathering and closing it", Time(() =>
        {
            Node window = template.Open(page);
            FrameLoop.Run(1 / 60.0);
            // Closed at once, so that the next round opens its window on an empty page again.
            Scene.DestroyNow(window);
        }), "ms");
        Scene.Clear();
    }

    /// <summary>
    /// Looked up at each use, because every trial opens the interface anew after a cleared scene.
    /// Needs an open root.
    /// </summary>
    private static UiPainter Painter => UiRoot.Current!.Node.Child("Camera")!.Get<UiPainter>()!;

    private static Node Open() => UiRoot.Open().Node.Add("page");

    /// <summary>Until the last pixel is there.</summary>
    private static void Frame()
    {
        Host.Frame(1 / 60.0);
        // Drawing commands are only queued; without waiting for them, the time would leave out
        // what the card still has to do.
        Gpu.Gl!.Finish();
    }

    private static void Gather() => Painter.Gather(Painter.Node.Get<Camera>()!);
}
