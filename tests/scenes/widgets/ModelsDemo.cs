/*
 * Puts a 3D model between two panels of different depth and proves the order from the colours on
 * the screen. One step builds everything; the check then samples three points through IsLike.
 */
namespace Scenes.Widgets;

/// <summary>3D models stand between the layers of the interface, and are cut where their panel ends.</summary>
public sealed class ModelsDemo : Demo
{
    public override void Build()
    {
        Node page = SampleLook.Open();
        Node stand = page.Add("stand"), dialog = page.Add("dialog");
        Step("a stone between two panels", () =>
        {
            stand.Panel(1);
            stand.Add("ground").Sprite("panel_ink").At(-200, 0, 400, 400);
            Node model = new Drawing.Facets().Blob(default, new(110, 150, 110), Colour.Hex("B9ABCB")).ToNode("stone");
            // The model takes the interface's layer, so that the interface's camera draws it along
            // with the panels.
            model.Layer = UiRoot.Layer;
            model.SetParent(stand);
            model.LocalPosition = new(-150, 0, 0);
            dialog.Panel(2);
            dialog.Add("paper").Sprite("panel_paper").At(0, -60, 260, 140);
            dialog.Add("text", 0, -60).Label(20, 1, "in front of the stone").Colour = SampleLook.Ink;
        });
        // The paper spans -130 to 130 across and -130 to 10 up. The first point lies left of it
        // and must show the stone; the other two lie on it.
        Check("the stone covers its panel and the dialog covers the stone", () =>
            IsLike(-150, 50, Colour.Hex("B9ABCB")) && !IsLike(-100, -60, Colour.Hex("B9ABCB")) && IsLike(-100, -20, Colour.Hex("FFF6E0")));
    }

    /// <summary>
    /// Takes interface units from the screen's middle; rows count from the bottom, four bytes a
    /// pixel. With a PixelSize of 1 on 1280 by 720, (-150, 50) is row 410, column 490. The
    /// differences of the three channels are added, and a sum under 0.4 leaves room for shading.
    /// </summary>
    private static bool IsLike(int x, int y, Colour wanted)
    {
        byte[] pixels = Host.ReadScreen();
        float pixel = 1 / UiRoot.Current!.PixelSize;
        int i = ((int)(y * pixel + Screen.Height / 2) * Screen.Width + (int)(x * pixel) + Screen.Width / 2) * 4;
        return Math.Abs(pixels[i] / 255f - wanted.R) + Math.Abs(pixels[i + 1] / 255f - wanted.G) + Math.Abs(pixels[i + 2] / 255f - wanted.B) < 0.4f;
    }
}
