/*
 * Builds clipped panels with the same rows in each, one nested and one turned, scrolls two of
 * them, and then lays two panels over each other to show what decides their order. Window places a
 * titled panel and Tiles fills it, also for the inner panel. Later steps reuse the panels kept
 * from the first, so that one must run before them.
 */
namespace Scenes.Widgets;

/// <summary>Clipping with soft edges, panels inside panels, turned ones, and the order in which all are drawn.</summary>
public sealed class PanelsDemo : Demo
{
    public override void Build()
    {
        Node page = SampleLook.Open();
        UiPainter painter = page.Parent!.Child("Camera")!.Get<UiPainter>()!;
        Panel? soft = null, turned = null;
        Step("clipping", () =>
        {
            soft = Window(page, -440, 150, "soft edges");
            soft.Softness = new(0, 24);
            Panel both = Window(page, -40, 150, "inner panel cut by both");
            Panel inner = Tiles(both.Node, "inner");
            inner.At(90, -60, 200, 200);
            inner.Softness = new(20, 20);
            turned = Window(page, 380, 150, "turned");
            turned.Node.LocalEuler = new(0, 0, 15);
        });
        Check("three more draw calls for the cut panels and one for each inner one", () => painter.Statistics.Draws <= 8);
        Step("scrolled by 40", () =>
        {
            foreach (Panel panel in new[] { soft!, turned! })
            {
                // The node goes up by 40 and the clip goes back by 40, so the rows move and the
                // window stays. The node's shift is in its parent's space and must be turned
                // along: at 15 degrees it is about (-10.4, 38.6). The clip offset is in the
                // panel's own space and is not.
                panel.Node.LocalPosition += Vector3.Transform(new Vector3(0, 40, 0), panel.Node.LocalRotation);
                panel.ClipOffset -= new Vector2(0, 40);
            }
        });
        Step("a panel of higher depth covers one that comes later", () =>
        {
            Node low = page.Add("low"), high = page.Add("high");
            high.Panel(5);
            low.Panel(4);
            // Put first among its siblings, so only its depth of 5 can bring it to the front. The
            // 1000 on the other panel's sprite counts within that panel alone.
            high.Index = 0;
            high.Add("high").Sprite("button", 0).At(-300, -200, 240, 120).Colour = Colour.Hex("FFD27A");
            high.Add("text", -300, -200).Label(20, 1, "higher panel").Colour = SampleLook.Ink;
            low.Add("low").Sprite("button", 1000).At(-180, -250, 240, 120).Colour = Colour.Hex("FF9383");
        });
        Step("half faded, with all inside", () => page.Child("high")!.Get<Panel>()!.Alpha = 0.5f);
    }

    private static Panel Window(Node page, float x, float y, string title)
    {
        // Turns a place counted from the middle into one from the upper left. (-440, 150) gives
        // (50, 20), 60 above the panel's upper edge. The title belongs to the page, so the panel
        // does not clip it.
        page.Write(x + 640 - 150, 360 - y - 190, 15, title, SampleLook.Strong, SampleLook.Title);
        Panel panel = Tiles(page, title);
        return panel.At(x, y, 300, 260);
    }

    private static Panel Tiles(Node parent, string name)
    {
        Node node = parent.Add(name);
        Panel panel = node.Panel(1);
        // Rows run from 200 down to -220 while a window reaches only 130 each way, so some are
        // always cut.
        for (int i = 0; i < 8; i++)
        {
            int y = 200 - i * 60;
            node.Add($"row {i}").Sprite(i % 2 == 0 ? "row" : "row_chosen").At(0, y, 280, 54);
            node.Add($"text {i}", 0, y).Label(17, 1, $"{i}番目の行 row").Colour = i % 2 == 0 ? SampleLook.OnInk : SampleLook.Ink;
        }
        return panel;
    }
}
