/*
 * Draws a sliced sprite as up to five by five quads, so that borders and a central piece keep
 * their size while the strips between them stretch. MakeQuads hands the cases it can't slice to
 * the base class; Sliced5x5Fill lays six lines along each axis, in places and in texture
 * coordinates, and Bands picks which of them bound quads. The minimum sizes count here too, since
 * they decide when the central piece is given up.
 */
namespace yxMobile;

/// <summary>A sprite whose middle keeps its size too: only the strips between border and middle are stretched.</summary>
[Spare]
public sealed class ZQUIExtSlicedSprite : Sprite
{
    private const int Lines = 6;
    private static readonly int[] s_allBands = [0, 1, 2, 3, 4, 5], s_outerBands = [0, 1, 4, 5];

    /// <summary>From the middle of the picture to the edges of the piece that keeps its size, in pixels: left, bottom, right, top.</summary>
    public Vector4 mExtBorder
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                Changed();
            }
        }
    }

    /// <summary>From the edges of the picture to that piece.</summary>
    public int extBorderLeft => Entry is { } e ? (int)(e.Width * 0.5f - mExtBorder.X) : 0;

    /// <summary>
    /// The cast cuts the fraction off: width 101 and a Z of 20 give 30.5, so 30, and extBorder then
    /// has its right edge at 20.5.
    /// </summary>
    public int extBorderRight => Entry is { } e ? (int)(e.Width * 0.5f - mExtBorder.Z) : 0;

    public int extBorderTop => Entry is { } e ? (int)(e.Height * 0.5f - mExtBorder.W) : 0;

    public int extBorderBottom => Entry is { } e ? (int)(e.Height * 0.5f - mExtBorder.Y) : 0;

    /// <summary>The edges of that piece around the middle, after rounding: x and z from left to right, w and y from bottom to top.</summary>
    public Vector4 extBorder => Entry is not { } e ? Vector4.Zero
        : new(extBorderLeft - e.Width * 0.5f, e.Height * 0.5f - extBorderBottom, e.Width * 0.5f - extBorderRight, extBorderTop - e.Height * 0.5f);

    /// <summary>
    /// Room for both borders and the central piece with the strips at zero width.
    /// </summary>
    public override int MinWidth =>
        Entry is { } e ? Least(base.MinWidth, e.Border.X + e.Border.Z + extBorder.Z - extBorder.X, e.Padding.X + e.Padding.Z) : base.MinWidth;

    public override int MinHeight =>
        Entry is { } e ? Least(base.MinHeight, e.Border.Y + e.Border.W + extBorder.Y - extBorder.W, e.Padding.Y + e.Padding.W) : base.MinHeight;

    protected override void MakeQuads(Quads quads)
    {
        Texture? texture = (Atlas ?? Atlas.Default)?.Shown.TextureOf(Entry);
        if (Kind != SpriteKind.Sliced || Entry is not { } entry || entry.Border == Vector4.Zero || !texture.Live())
        {
            base.MakeQuads(quads);
            return;
        }
        quads.Use(texture);
        Sliced5x5Fill(quads, texture, entry);
    }

    private void Sliced5x5Fill(Quads quads, Texture texture, AtlasSprite entry)
    {
        Vector4 area = DrawingArea, border = entry.Border * PixelSize, ext = extBorder * PixelSize;
        // The entry's Y counts from the top of the texture but v from the bottom: height 256, Y 10
        // and entry height 40 put the foot at 206.
        float middleX = (area.X + area.Z) / 2, middleY = (area.Y + area.W) / 2, foot = texture.Height - entry.Y - entry.Height;
        // Borders hang on the outer edges and the central piece on the middle of the area, so the
        // strips take up the change in size.
        Span<float> x = [area.X, area.X + border.X, middleX + ext.X, middleX + ext.Z, area.Z - border.Z, area.Z];
        Span<float> y = [area.Y, area.Y + border.Y, middleY + ext.W, middleY + ext.Y, area.W - border.W, area.W];
        Span<float> u = [0, entry.Border.X, extBorderLeft, entry.Width - extBorderRight, entry.Width - entry.Border.Z, entry.Width];
        Span<float> v = [0, entry.Border.Y, extBorderBottom, entry.Height - extBorderTop, entry.Height - entry.Border.W, entry.Height];
        for (int i = 0; i < Lines; i++)
        {
            u[i] = (u[i] + entry.X) / texture.Width;
            v[i] = (v[i] + foot) / texture.Height;
        }
        if (Flip is Flip.Horizontal or Flip.Both)
        {
            Mirror(x, u);
        }
        if (Flip is Flip.Vertical or Flip.Both)
        {
            Mirror(y, v);
        }
        // Taken from the unmirrored ext, which is enough because a flip keeps the width of the
        // middle.
        int[] columns = Bands(ext.Z - ext.X, MinWidth, area.Z - area.X), rows = Bands(ext.Y - ext.W, MinHeight, area.W - area.Y);
        for (int c = 0; c + 1 < columns.Length; c++)
        {
            for (int r = 0; r + 1 < rows.Length; r++)
            {
                (int left, int right, int low, int high) = (columns[c], columns[c + 1], rows[r], rows[r + 1]);
                if (!HideCentre || left is 0 or 4 || low is 0 or 4)
                {
                    quads.Add(new RectF(x[left], y[low], x[right] - x[left], y[high] - y[low]),
                        new RectF(u[left], v[low], u[right] - u[left], v[high] - v[low]), Tint);
                }
            }
        }
    }

    /// <summary>Without room or without a middle, the middle and its strips are one.</summary>
    private static int[] Bands(float middle, int least, float room) => middle == 0 || least >= MathF.Round(room) ? s_outerBands : s_allBands;

    /// <summary>
    /// Places 0, 10, 40, 60, 95, 100 become 0, 5, 40, 60, 90, 100: still rising, so the quads keep
    /// positive sizes. The texture lines now fall, which turns the picture round.
    /// </summary>
    private static void Mirror(Span<float> places, Span<float> texture)
    {
        float sum = places[0] + places[^1];
        places.Reverse();
        texture.Reverse();
        foreach (ref float place in places)
        {
            place = sum - place;
        }
    }

    private int Least(int least, float pixels, float padding)
    {
        if (Kind != SpriteKind.Sliced)
        {
            return least;
        }
        int size = (int)MathF.Round(pixels * PixelSize) + (int)padding;
        // Rounds an odd size up to an even one: 37 becomes 38.
        return Math.Max(least, size + (size & 1));
    }
}
