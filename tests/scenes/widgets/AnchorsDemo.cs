/*
 * Ties a corner box, a bar and a middle panel to the sides of the page and of each other, then
 * changes the box and the screen to see the bar follow. The expected numbers are in interface
 * units, not pixels.
 */
namespace Scenes.Widgets;

/// <summary>Widgets held by the sides of others, at several sizes of the screen.</summary>
public sealed class AnchorsDemo : Demo
{
    public override void Build()
    {
        (int width, int height) = (Screen.Width, Screen.Height);
        Node page = SampleLook.Open();
        Node corner = page.Add("corner"), bar = page.Add("bar"), centre = page.Add("centre");
        Sprite fixedSize = corner.Sprite("panel_ink");
        fixedSize.SetSize(200, 120);
        fixedSize.Right = new(page, 1, -20);
        fixedSize.Top = new(page, 1, -20);
        Sprite stretched = bar.Sprite("panel_paper");
        stretched.SetSize(100, 60);
        stretched.Left = new(page, 0, 20);
        // The bar ends 20 before the box, which gives 20 + 20 + 200 + 20 = 260 less than the page,
        // and 460 less once the box is 400 wide.
        stretched.Right = new(corner, 0, -20);
        stretched.Top = new(page, 1, -20);
        Sprite middle = centre.Sprite("panel_ink");
        middle.AnchorTo(page, 200, 100, -200, -200);
        centre.Add("text", 0, 0).Label(20, 2, "200 from the sides,\n100 from below, 200 from above");
        Step("held at the corner", () => { });
        Check("the bar fills the rest", () => corner.Position == new Vector3(520, 280, 0) && stretched.Width == 1280 - 260);
        Step("the target grows", () => fixedSize.SetSize(400, 120));
        Check("the bar follows", () => stretched.Width == 1280 - 460);
        Step("a small screen", () => Host.Resize(960, 540));
        Check("the same layout, with fewer pixels", () => Screen.Height == 540 && stretched.Width == 1280 - 460);
        Step("a narrow screen", () => Host.Resize(960, 720));
        // At 960 by 720 the page is 960 units wide, so the bar keeps 500.
        Check("a shorter bar", () => stretched.Width == 960 - 460);
        // Puts back the size read at the start, as Resize acts on the host and not just on this
        // page.
        Step("as before", () => Host.Resize(width, height));
    }
}
