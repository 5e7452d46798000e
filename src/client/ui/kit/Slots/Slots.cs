/*
 * Builds the node of an item slot from layered sprites and two labels, and hands them to an
 * ItemSlot that switches them later. The ground is drawn lowest, then rarity, picture, choice and
 * shade, with marks and letters on top. The optional layers start hidden, so a new slot looks
 * empty until its ItemSlot is told otherwise.
 */
namespace Kit;

public static class Slots
{
    private const int Inset = 6, WornSize = 22;

    public static ItemSlot Slot(this Node parent, string name, float x, float y, int size = Sizes.Slot, int depth = 2)
    {
        Node node = parent.Add(name);
        node.Sprite("slot", depth).At(x, y, size, size);
        node.Steered();
        Sprite Layer(string part, string picture, int above, int side)
        {
            Sprite sprite = node.Add(part).Sprite(picture, depth + above);
            sprite.SetSize(side, side);
            sprite.Node.Active = false;
            return sprite;
        }
        // From the middle to the inset corner: a size of 64 gives 26.
        int edge = size / 2 - Inset;
        // ItemSlot has no reference to this layer, so its name is the way to find it.
        Sprite shade = Layer("Shade", "shade", 4, size);
        shade.Kind = SpriteKind.Filled;
        shade.FillDirection = FillDirection.Vertical;
        shade.FillInverted = true;

        Sprite worn = Layer("Worn", "tag", 5, WornSize), locked = Layer("Lock", "shade", 4, size);
        (worn.Colour, worn.Node.LocalPosition) = (Tones.Yes, new(-edge, edge + 2, 0));
        worn.Node.Add("Sign").Sprite("glyph_check", depth + 6).At(0, 0, WornSize - 4, WornSize - 4).Colour = Tones.OnButton.Bright;
        // Multiplied before dividing, since 3 / 8 alone is 0 in integers.
        locked.Node.Add("Sign").Sprite("glyph_lock", depth + 5).At(0, 0, size * 3 / 8, size * 3 / 8).Colour = Tones.OnInk.Disabled;
        // Dot makes it visible, unlike Layer, so it is hidden by hand.
        Node isNew = node.Dot("New", Tones.Danger, edge + 2, edge + 2, depth + 5).Node;
        isNew.Active = false;

        // Labels take their spacing from Line less Size, here 1 instead of 7.
        TextStyle counts = TextStyle.Small with { Line = TextStyle.Tiny.Line, Weight = 900 };
        return node.Add(new ItemSlot
        {
            Worn = worn.Node,
            New = isNew,
            Lock = locked.Node,
            Ring = Layer("Rarity", "slot_rarity", 1, size),
            Icon = Layer("Icon", "glyph_help-circle", 2, size * 3 / 4),
            Chosen = Layer("Chosen", "slot_chosen", 3, size),
            Letters = node.Text("Letters", "", counts, Tones.OnInk.Main, -edge, -edge, Pivot.BottomLeft, depth + 5).Outlined(),
            Count = node.Text("Count", "", counts, Tones.OnInk.Main, edge, -edge, Pivot.BottomRight, depth + 5).Outlined(),
        });
    }
}
