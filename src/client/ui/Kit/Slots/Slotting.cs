/*
 * Builds a slot from sprites and labels stacked under one node and gives them to an ItemSlot,
 * through which the caller changes them. The layers start hidden and the labels empty, so a new
 * slot shows only its ground.
 */
namespace Kit;

public static class Slotting
{
    private const int Inset = 6;

    public static ItemSlot Slot(this Node parent, string name, float x, float y, int size = Sizes.Slot, int depth = 2)
    {
        Node node = parent.Add(name);
        node.Sprite("slot", depth).At(x, y, size, size);
        node.Steered();
        // Counted from the slot's own depth, the layers take 1 to 4, which leaves 5 and 6 for the
        // labels on top.
        Sprite Layer(string part, string picture, int above, int side)
        {
            Sprite sprite = node.Add(part).Sprite(picture, depth + above);
            sprite.SetSize(side, side);
            sprite.Node.Active = false;
            return sprite;
        }
        // A size of 128 puts the corner labels 58 from the middle. The icon's side is 84; it
        // multiplies first, as 21 / 32 alone would be 0 in whole numbers.
        int edge = size / 2 - Inset;
        Sprite shade = Layer("Shade", "shade", 4, size);
        shade.Kind = SpriteKind.Filled;
        shade.FillDirection = FillDirection.Vertical;
        shade.FillInverted = true;
        return node.Add(new ItemSlot
        {
            Ring = Layer("Rarity", "slot_rarity", 1, size),
            Icon = Layer("Icon", "glyph_help-circle", 2, size * 21 / 32),
            Chosen = Layer("Chosen", "slot_chosen", 3, size),
            Shade = shade,
            Letters = node.Text("Letters", "", TextStyle.Tiny, Tones.OnInk.Main, -edge, -edge, Pivot.BottomLeft, depth + 5).Outlined(),
            Count = node.Text("Count", "", TextStyle.Tiny, Tones.OnInk.Main, edge, -edge, Pivot.BottomRight, depth + 5).Outlined(),
            Wait = node.Text("Wait", "", TextStyle.Title, Tones.OnInk.Main, 0, 0, Pivot.Centre, depth + 6).Outlined(),
        });
    }
}
