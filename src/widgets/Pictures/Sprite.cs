/*
 * Finds a named entry in the shown atlas and draws it as one quad, as up to nine fields around its
 * borders, or as a part for a fill. Entry caches the lookup and repeats it when the name, the
 * atlas or Atlas.SwapCount has changed. MakeQuads takes the rectangle from DrawingArea, works out
 * the matching piece of the texture, and lets Add cut each field to what the fill leaves visible.
 * Four-sided values run left, bottom, right, top throughout, so Flipped can mirror all of them
 * alike.
 */
namespace Widgets;

/// <summary>Shows one picture of an atlas. An unknown name draws nothing.</summary>
public class Sprite : Widget
{
    private AtlasSprite? _entry;
    /// <summary>
    /// The Atlas.SwapCount at the last lookup. That counter starts at 0 and goes up, so -1 forces a
    /// new lookup.
    /// </summary>
    private int _swapCount = -1;

    /// <summary>Null stands for <see cref="Atlas.Default"/>.</summary>
    public Atlas? Atlas
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                LookAgain();
            }
        }
    }

    public string SpriteName
    {
        get;
        set
        {
            if (field != value)
            {
                field = value ?? "";
                LookAgain();
            }
        }
    } = "";

    /// <summary>The picture that is shown now.</summary>
    public AtlasSprite? Entry
    {
        get
        {
            if (_swapCount != Atlas.SwapCount)
            {
                _swapCount = Atlas.SwapCount;
                AtlasSprite? entry = ShownAtlas?.Find(SpriteName);
                if (_entry != entry)
                {
                    _entry = entry;
                    Changed();
                }
            }
            return _entry;
        }
    }

    public SpriteKind Kind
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
    } = SpriteKind.Sliced;

    public Flip Flip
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

    /// <summary>Leaves the middle field of a sliced sprite out.</summary>
    public bool HideCentre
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

    /// <summary>0 to 1.</summary>
    public float FillAmount
    {
        get;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (field != value)
            {
                field = value;
                Changed();
            }
        }
    } = 1;

    public FillDirection FillDirection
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

    /// <summary>Fills from the other end.</summary>
    public bool FillInverted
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

    /// <summary>Units for one pixel of the picture.</summary>
    public float PixelSize => ShownAtlas?.PixelSize ?? 1;

    /// <summary>
    /// What is really drawn, in units around the node: left, bottom, right, top. It leaves out the padding and goes as far as the picture
    /// reaches.
    /// </summary>
    public Vector4 DrawingArea
    {
        get
        {
            RectF rect = Rect;
            var area = new Vector4(rect.X, rect.Y, rect.Right, rect.Top);
            if (Entry is not { } entry)
            {
                return area;
            }
            // Reach moves the edges outwards and padding moves them inwards. With reach 4, padding
            // 10 and a PixelSize of 0.5 an edge moves in by 3 units.
            Vector4 more = (entry.Reach - entry.Padding) * PixelSize;
            if (entry.Padding != Vector4.Zero && (Kind == SpriteKind.Simple || entry.Border == Vector4.Zero))
            {
                // The whole picture with its empty space is stretched over the widget.
                Vector4 padding = entry.Padding;
                // Units for one pixel, with the padding counted in. A picture 80 wide with 10
                // empty on both sides, on a widget of 200, gives 2, so each side moves in by 20.
                float wide = rect.Width / (entry.Width + padding.X + padding.Z), high = rect.Height / (entry.Height + padding.Y + padding.W);
                more = entry.Reach * PixelSize - padding * new Vector4(wide, high, wide, high);
            }
            // The amounts belong to sides of the picture, so they must be mirrored before they are
            // added to sides of the widget.
            more = Flipped(more);
            return area + new Vector4(-more.X, -more.Y, more.Z, more.W);
        }
    }

    /// <summary>Takes the size of the picture.</summary>
    public void SizeToPicture()
    {
        if (Entry is { } entry)
        {
            // The reverse of DrawingArea: the widget covers the empty space but not the reach. A
            // width of 80 with 10 empty on both sides and a PixelSize of 0.5 makes 50 units.
            Vector4 empty = entry.Padding - entry.Reach;
            SetSize((int)MathF.Round((entry.Width + empty.X + empty.Z) * PixelSize), (int)MathF.Round((entry.Height + empty.Y + empty.W) * PixelSize));
        }
    }

    protected internal override void MakeQuads(Quads quads)
    {
        Texture? texture = ShownAtlas?.TextureOf(Entry);
        if (Entry is not { } entry || !texture.Live())
        {
            return;
        }
        quads.Use(texture);
        Vector4 area = DrawingArea;
        // Left, bottom, right, top of the picture in the texture; changed over when the sprite is mirrored.
        var outer = new Vector4(entry.X, texture.Height - entry.Y - entry.Height, entry.X + entry.Width, texture.Height - entry.Y) / SizeOf(texture);
        // Mirroring swaps the texture edges, so left may be greater than right; the negative width
        // is what turns the picture round.
        Vector4 uv = Flipped(outer);
        // A radial fill stretches the picture as a whole and ignores its borders.
        if (Kind == SpriteKind.Filled && FillDirection == FillDirection.Radial)
        {
            RadialFill.Add(quads, area, uv, Tint, FillAmount, FillInverted);
            return;
        }
        // The fill only limits what is seen. The fields below are still laid out over the full
        // area, so borders are cut off by a small amount and not squeezed.
        Vector4 seen = Kind == SpriteKind.Filled ? Filled(area) : area;
        if (Kind == SpriteKind.Simple || entry.Border == Vector4.Zero)
        {
            Add(quads, area, uv, seen);
            return;
        }
        Vector4 border = Flipped(entry.Border), wanted = border * PixelSize;
        // Factors for borders that do not fit: two of 20 in a room of 30 give 0.75, so each gets
        // 15 and the middle has no width left.
        float wide = Shrink(area.Z - area.X, wanted.X + wanted.Z), high = Shrink(area.W - area.Y, wanted.Y + wanted.W);
        Vector4 inner = area + new Vector4(wanted.X * wide, wanted.Y * high, -wanted.Z * wide, -wanted.W * high);
        // The borders are taken off in the picture's own order and the result is mirrored
        // afterwards, because the signs fit only edges that are not yet swapped.
        Vector4 innerUv = Flipped(outer + new Vector4(entry.Border.X, entry.Border.Y, -entry.Border.Z, -entry.Border.W) / SizeOf(texture));
        // Four lines each way bound three columns and three rows; u and v hold the texture places
        // of the same lines.
        ReadOnlySpan<float> x = [area.X, inner.X, inner.Z, area.Z], y = [area.Y, inner.Y, inner.W, area.W];
        ReadOnlySpan<float> u = [uv.X, innerUv.X, innerUv.Z, uv.Z], v = [uv.Y, innerUv.Y, innerUv.W, uv.W];
        for (int row = 0; row < 3; row++)
        {
            for (int column = 0; column < 3; column++)
            {
                if (row != 1 || column != 1 || !HideCentre)
                {
                    Add(quads, new(x[column], y[row], x[column + 1], y[row + 1]), new(u[column], v[row], u[column + 1], v[row + 1]), seen);
                }
            }
        }
    }

    /// <summary>
    /// Entry is read for its side effect: after a swap of atlases it looks the sprite up again and
    /// calls Changed if the entry differs.
    /// </summary>
    private protected override void BeforeDrawing() => _ = Entry;

    private Atlas? ShownAtlas => (Atlas ?? Atlas.Default)?.Shown;

    private void LookAgain()
    {
        _swapCount = -1;
        Changed();
    }

    /// <summary>Adds the part of a rectangle that is seen.</summary>
    private void Add(Quads quads, Vector4 area, Vector4 uv, Vector4 seen)
    {
        float width = area.Z - area.X, height = area.W - area.Y;
        var cut = new Vector4(Math.Max(area.X, seen.X), Math.Max(area.Y, seen.Y), Math.Min(area.Z, seen.Z), Math.Min(area.W, seen.W));
        // Fields without any visible size end here, which also keeps the divisions below from
        // meeting a width or height of 0.
        if (cut.Z <= cut.X || cut.W <= cut.Y)
        {
            return;
        }
        // Texture share for one unit. For an area from 0 to 100 with u from 0.2 to 0.6 it is
        // 0.004, so a cut at 25 shows u from 0.2 to 0.3. Mirrored edges make it negative, and the
        // sums still hold.
        float perX = (uv.Z - uv.X) / width, perY = (uv.W - uv.Y) / height;
        quads.Add(new RectF(cut.X, cut.Y, cut.Z - cut.X, cut.W - cut.Y),
            new RectF(uv.X + (cut.X - area.X) * perX, uv.Y + (cut.Y - area.Y) * perY, (cut.Z - cut.X) * perX, (cut.W - cut.Y) * perY), Tint);
    }

    private Vector4 Filled(Vector4 area)
    {
        // Keeps the edge where the fill begins and moves the opposite one. From 10 to 110 with an
        // amount of 0.25, it leaves 10 to 35, or 85 to 110 when inverted.
        float width = (area.Z - area.X) * FillAmount, height = (area.W - area.Y) * FillAmount;
        return (FillDirection, FillInverted) switch
        {
            (FillDirection.Horizontal, false) => area with { Z = area.X + width },
            (FillDirection.Horizontal, true) => area with { X = area.Z - width },
            (_, false) => area with { W = area.Y + height },
            _ => area with { Y = area.W - height },
        };
    }

    /// <summary>Sides of the picture as they lie on the widget.</summary>
    private Vector4 Flipped(Vector4 sides)
    {
        if (Flip is Flip.Horizontal or Flip.Both)
        {
            sides = new(sides.Z, sides.Y, sides.X, sides.W);
        }
        // Works on what the first step left, so Both swaps both pairs.
        return Flip is Flip.Vertical or Flip.Both ? new(sides.X, sides.W, sides.Z, sides.Y) : sides;
    }

    /// <summary>
    /// Width and height stand twice so that one division turns all four edges from pixels into
    /// shares of the texture.
    /// </summary>
    private static Vector4 SizeOf(Texture texture) => new(texture.Width, texture.Height, texture.Width, texture.Height);

    /// <summary>Borders that have no room get smaller together.</summary>
    private static float Shrink(float room, float borders) => borders > room ? Math.Max(room, 0) / borders : 1;
}
