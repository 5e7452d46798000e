namespace Scenes.Widgets;

/// <summary>Every way to draw a picture of an atlas.</summary>
public sealed class SpritesDemo : Demo
{
    public override void Build()
    {
        Node page = SampleLook.Open();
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
            Sprite small = Show(page, 0, 2, "smaller than its borders");
            small.SetSize(30, 100);
            Show(page, 1, 2, "turned").Node.LocalEuler = new(0, 0, 20);
            Picture picture = page.Add("picture").Picture(Atlas.Default!.Texture).At(-60, -180, 128, 128);
            picture.UvRect = new(0, 0.5f, 0.5f, 0.5f);
        });
        Step("fill amounts", () => Array.ForEach(filled, static s => s.FillAmount = 0.8f));
    }

    private static Sprite Fill(Node page, int column, FillDirection direction, bool inverted)
    {
        Sprite sprite = Show(page, column, 1, $"{direction}{(inverted ? ", inverted" : "")}", direction == FillDirection.Radial ? "tile" : "button");
        sprite.Kind = SpriteKind.Filled;
        sprite.FillDirection = direction;
        sprite.FillInverted = inverted;
        sprite.FillAmount = 0.35f;
        return sprite;
    }

    private static Sprite Show(Node page, int column, int row, string title, string name = "box")
    {
        float x = 20 + column * 210, y = 30 + row * 220;
        page.Write(x, y, 15, title, SampleLook.Strong, SampleLook.Title);
        return page.Add(title).Sprite(name).At(x - 640 + 90, 360 - y - 100, 180, 130);
    }
}
