/*
 * Draws four pictures into one pixel array by arithmetic, then makes the texture and the atlas
 * that names their places. Box works out each pixel from its distance to a rounded outline, and
 * Set writes it. The places given to Box and to the sprite list must agree, as nothing else links
 * them.
 */
namespace Scenes.Widgets;

/// <summary>A small atlas made by arithmetic: a leaf-shaped box with an edge, a white button, a disc and a checked tile.</summary>
internal static class SampleAtlas
{
    private const int Size = 256;

    public static Atlas Atlas { get; } = Make();

    private static Atlas Make()
    {
        byte[] pixels = new byte[Size * Size * 4];
        Box(pixels, 0, 0, 96, 40, 16, Colour.Hex("2A3368"), Colour.Hex("D3A25F"), 4);
        Box(pixels, 100, 0, 96, 40, 16, Colour.White, Colour.Hex("10142E"), 4);
        // Radii of 32 in a box of 64 make a full disc, and an edge of 0 leaves no rim.
        Box(pixels, 0, 100, 64, 32, 32, Colour.White, Colour.White, 0);
        for (int y = 0; y < 64; y++)
        {
            for (int x = 0; x < 64; x++)
            {
                Set(pixels, 100 + x, 100 + y, (x / 8 + y / 8) % 2 == 0 ? Colour.Hex("FFB238") : Colour.Hex("62DCC3"), 1);
            }
        }
        var texture = new Texture(Size, Size, pixels);
        // Comes after the last Set, since pixels written later would miss the multiplication by
        // their alpha.
        texture.Premultiply();
        // Borders of 44 hold the largest corner, with its radius of 40, and leave 8 of the 96 to
        // stretch.
        return new("Sample", texture,
        [
            new("box", 0, 0, 96, 96) { Border = new(44, 44, 44, 44) },
            new("button", 100, 0, 96, 96) { Border = new(44, 44, 44, 44) },
            new("disc", 0, 100, 64, 64),
            new("tile", 100, 100, 64, 64),
        ])
        { PixelSize = 0.5f };
    }

    /// <summary>The upper left and lower right corners take the first radius, the other two the second.</summary>
    private static void Box(byte[] pixels, int left, int top, int size, float large, float small, Colour fill, Colour edge, float edgeWidth)
    {
        float half = size * 0.5f;
        for (int y = 0; y < size; y++)
        {
            for (int x = 0; x < size; x++)
            {
                Vector2 p = new(x + 0.5f - half, y + 0.5f - half);
                // Y grows downwards here, so a positive product means upper left or lower right.
                float radius = p.X * p.Y > 0 ? large : small;
                Vector2 q = Vector2.Abs(p) - new Vector2(half - radius);
                // Distance to the outline, negative inside. In a box of 96, pixel (0, 48) has p =
                // (-47.5, 0.5), radius 16 and q = (15.5, -31.5), which gives -0.5: fully opaque
                // and all edge colour.
                float distance = Vector2.Max(q, Vector2.Zero).Length() + Math.Min(Math.Max(q.X, q.Y), 0) - radius;
                Colour colour = Colour.Mix(fill, edge, Math.Clamp(distance + edgeWidth + 0.5f, 0, 1));
                Set(pixels, left + x, top + y, colour, Math.Clamp(0.5f - distance, 0, 1));
            }
        }
    }

    private static void Set(byte[] pixels, int x, int y, Colour colour, float alpha)
    {
        // Y is counted from the top but rows are stored from the bottom, so y = 0 goes to row 255.
        BitConverter.TryWriteBytes(pixels.AsSpan(((Size - 1 - y) * Size + x) * 4), colour.WithAlpha(alpha).ToRgba32());
    }
}
