/*
 * Lays out a table of sprites, six to a full row, each with its title: plain kinds and colours
 * first, partly filled ones second, special cases last. Show places and titles a sprite, and Fill
 * builds on it for the second row. The second step changes only the fill amounts, so the two
 * pictures can be compared.
 */
namespace Scenes.Widgets;

/// <summary>Every way to draw a picture of an atlas.</summary>
public sealed class SpritesDemo : Demo
{
    public override void Build()
    {
        Node page = SampleLook.Open();
        // Starts empty and is replaced within the first step; the second step reads the variable
        // when it runs, so it must come after.
        Sprite[] filled = [];
        Step("kinds", () =>
        {
            Show(page, 0, 0, "simple").Kind = SpriteKind.Simple;
            Show(page, 1, 0, "sliced");
            Show(page, 2, 0, "hidden centre").HideCentre = true;
            Show(page, 3, 0, "flipped").Flip = Flip.Horizontal;
            Show(page, 4, 0, "coloured", "button").Colour = Colour.Hex("62DCC3");
            Show(page, 5, 0, "faded", "button").Alpha = 0.5f;
            filled =
            [
                Fill(page, 0, FillDirection.Horizontal, false), Fill(page, 1, FillDirection.Horizontal, true), Fill(page, 2, FillDirection.Vertical, false),
                Fill(page, 3, FillDirection.Vertical, true), Fill(page, 4, FillDirection.Radial, false), Fill(page, 5, FillDirection.Radial, true),
            ];
            // 30 across is less than the picture's left and right borders together, so they have
            // to share what room there is.
            Sprite small = Show(page, 0, 2, "smaller than its borders");
            small.SetSize(30, 100);
            Show(page, 1, 2, "turned").Node.LocalEuler = new(0, 0, 20);
            // The rectangle takes a quarter of the texture's width and 0.14 of its height,
            // starting at the left edge and half way along the other axis.
            Show(page, 2, 2, "a piece of a texture").Node.Add("picture").Picture(Atlas.Default!.Texture, 1).At(0, 0, 128, 96)
                .UvRect = new(0, 0.5f, 0.25f, 0.14f);
            Show(page, 3, 2, "a shadow reaches beyond").Node.Add("shadow").Sprite("shadow_window", -1).SetSize(180, 130);
            Sprite button = Show(page, 4, 2, "so does the focus", "button");
            button.SetSize(150, 56);
            button.Colour = Colour.Hex("62DCC3");
            // Depths stack the parts: focus at 2 over the button, text at 3 over both.
            button.Node.Add("focus").Sprite("focus", 2).SetSize(150, 56);
            button.Node.Add("text", 0, 2).Label(20, 3, "はい").Colour = SampleLook.Ink;
        });
        Step("fill amounts", () => Array.ForEach(filled, static s => s.FillAmount = 0.8f));
    }

    private static Sprite Fill(Node page, int column, FillDirection direction, bool inverted)
    {
        // The middle row is kept for these. Show leaves the kind as it comes, so it is set to
        // Filled next; the direction and amount are for that kind.
        Sprite sprite = Show(page, column, 1, $"{direction}{(inverted ? ", inverted" : "")}",
            direction == FillDirection.Radial ? "ITEM_ICON_WEAPON_SWORD" : "button");
        sprite.Kind = SpriteKind.Filled;
        sprite.FillDirection = direction;
        sprite.FillInverted = inverted;
        sprite.FillAmount = 0.35f;
        return sprite;
    }

    private static Sprite Show(Node page, int column, int row, string title, string name = "panel_ink")
    {
        // Cells are 210 by 220, counted from the upper left, while At counts from the middle.
        // Column 0, row 0 gives (-530, 230): 90 is half the sprite's width, and 100 is half its
        // height plus 35 for the title. Column 5 ends at 1250, inside a page 1280 wide.
        float x = 20 + column * 210, y = 30 + row * 220;
        page.Write(x, y, 15, title, SampleLook.Strong, SampleLook.Title);
        return page.Add(title).Sprite(name).At(x - 640 + 90, 360 - y - 100, 180, 130);
    }
}
