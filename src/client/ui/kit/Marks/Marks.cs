namespace Kit;

/// <summary>Small signs: counts, keys, dots.</summary>
public static class Marks
{
    private const int KeyHeight = 26, BadgeHeight = 22;

    /// <summary>A count or a word on a coloured tag, as wide as it needs. It stands at the upper right corner of what it belongs to.</summary>
    public static Sprite Badge(this Node parent, string name, string text, Colour colour, float x, float y, int depth = 8)
    {
        Node node = parent.Add(name);
        Label label = node.Text("Label", text, TextStyle.Tiny with { Weight = 900 }, Tones.OnButton.Bright, depth: depth + 1);
        Sprite tag = node.Sprite("tag", depth);
        tag.Colour = colour;
        return tag.At(x, y, Math.Max(BadgeHeight, (int)MathF.Ceiling(label.PrintedSize.X) + 14), BadgeHeight);
    }

    /// <summary>A key or a pad's button, and beside it what it does.</summary>
    /// <returns>The width of both.</returns>
    public static int KeyHint(this Node parent, string name, string glyph, string text, float x, float y, bool overWorld, int depth = 2)
    {
        Node node = parent.Add(name, x, y);
        Sprite key = node.Add("Key").Sprite(glyph, depth);
        int width = key.Entry is { Height: > 0 } picture ? KeyHeight * picture.Width / picture.Height : KeyHeight; // keys with a word on them are wide
        key.At(width / 2f, 0, width, KeyHeight).WithSign();
        Label label = node.Text("Label", text, TextStyle.Small, overWorld ? Tones.OnInk.Main : Tones.OnInk.Second, width + Sizes.Small, 0, Pivot.Left, depth);
        if (overWorld)
        {
            label.Outlined();
        }
        return text.Length > 0 ? width + Sizes.Small + (int)MathF.Ceiling(label.PrintedSize.X) : width;
    }

    /// <summary>A flame that says "please wait". It needs no words.</summary>
    public static WaitingFlame Waiting(this Node parent, float x = 0, float y = 0, int depth = 2)
    {
        Node node = parent.Add("Waiting", x, y);
        node.Sprite("focus_flame", depth).SetSize(44, 54);
        return node.Add<WaitingFlame>();
    }

    /// <summary>A state light, or the sign that something is new.</summary>
    public static Sprite Dot(this Node parent, string name, Colour colour, float x, float y, int depth = 2)
    {
        Sprite dot = parent.Add(name).Sprite("dot", depth).At(x, y, 12, 12);
        dot.Colour = colour;
        return dot;
    }
}
