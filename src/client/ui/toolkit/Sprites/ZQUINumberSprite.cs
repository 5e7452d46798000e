/*
 * Shows a string as a row of child sprites, one for each character that FontNumberMap has a name
 * for. SetNumber compares all inputs with those of the last build and, if any differ, destroys the
 * children and has AddNumberData make new ones, which AlignmentNumber then places. A mere change
 * of size goes through Changed, which only places the existing children again.
 */
namespace yxMobile;

/// <summary>A number out of pictures, one for each sign.</summary>
[Spare]
public sealed class ZQUINumberSprite : Widget
{
    public Atlas? m_atlas;
    public string m_spriteNamePrefix = "", m_spriteNamePostfix = "", m_number = "";
    public Vector2 m_scale = Vector2.One;
    public float m_spacingX;
    public Alignment m_alignment = Alignment.Center;

    private FontNumberMap? m_fontNumberMap;
    /// <summary>
    /// The size the signs were last placed for; -1 until the first time.
    /// </summary>
    private int m_lastWidth = -1, m_lastHeight = -1;
    /// <summary>
    /// Null when no build is on record, which makes the next SetNumber build.
    /// </summary>
    private Shown? _shown;

    public Atlas? atlas
    {
        get => m_atlas;
        set => m_atlas = value.Live() ? value : null;
    }

    public string GetNumber() => m_number;

    /// <summary>
    /// Both names must be set first, because the call below reads them from the fields.
    /// </summary>
    public void SetNumber(string number, string prefix, string postfix)
    {
        (m_spriteNamePrefix, m_spriteNamePostfix) = (prefix, postfix);
        SetNumber(number);
    }

    public void SetNumber(string number)
    {
        // The public fields are read here, so a change to scale, spacing or atlas shows only with
        // the next SetNumber, even for the same number.
        var wanted = new Shown(number, m_spriteNamePrefix, m_spriteNamePostfix, m_atlas?.Shown, m_scale, m_spacingX, m_alignment, Depth, Rect);
        (m_number, m_lastWidth, m_lastHeight) = (number, Width, Height);
        if (wanted == _shown)
        {
            return; // views set their numbers in every frame
        }
        // Must come before _shown is set, since it clears that record.
        DeleteAllChild();
        _shown = wanted;
        m_fontNumberMap = new(m_spriteNamePrefix, m_spriteNamePostfix);
        AddNumberData(number, Depth + 1);
    }

    public void DeleteAllChild()
    {
        _shown = null;
        ZQUITools.DestroyAllChild(Node, false);
    }

    public void AddNumberData(string number, int depth)
    {
        // Without an atlas or prefix nothing is drawn, though the number stays stored.
        if (!m_atlas.Live() || m_spriteNamePrefix.Length == 0)
        {
            return;
        }
        FontNumberMap names = m_fontNumberMap ??= new(m_spriteNamePrefix, m_spriteNamePostfix);
        List<Sprite> signs = [];
        for (int i = 0; i < number.Length; i++)
        {
            if (names.Find(number[i]) is { Length: > 0 } name)
            {
                Sprite sign = AddSprite(Node, name, $"num_{number[i]}");
                // The index counts skipped characters too: in "1a2" with depth 5, the signs get 5
                // and 7 added.
                sign.Depth += depth + i;
                signs.Add(sign);
            }
        }
        AlignmentNumber(signs);
    }

    public Sprite AddSprite(Node parent, string spriteName, string name)
    {
        Sprite sign = parent.Add(name).Sprite(spriteName);
        sign.Node.Layer = Node.Layer;
        sign.Atlas = m_atlas;
        if (m_atlas?.Shown.Find(spriteName) is { } entry)
        {
            // The size includes the entry's padding, so signs trimmed in the atlas keep their full
            // width in the row.
            sign.SetSize((int)MathF.Round(m_scale.X * (entry.Padding.X + entry.Width + entry.Padding.Z)),
                (int)MathF.Round(m_scale.Y * (entry.Padding.Y + entry.Height + entry.Padding.W)));
        }
        else
        {
            // A picture missing from the atlas takes no width, but its sign still counts for the
            // spacing.
            sign.SetSize(0, 0);
        }
        return sign;
    }

    /// <summary>
    /// Inactive children and those without a sprite are left out, so they take no room in the row.
    /// </summary>
    public List<Sprite> MakeChildList()
    {
        List<Sprite> signs = [];
        foreach (Node child in Node.Children)
        {
            if (child.Active && child.Get<Sprite>() is { } sign)
            {
                signs.Add(sign);
            }
        }
        return signs;
    }

    public void AlignmentNumber(List<Sprite> signs)
    {
        if (signs.Count == 0)
        {
            return;
        }
        // Three signs of width 20 with spacing 2 make 64. Centred in a rect from -50 to 50, the
        // row starts at -32 and the signs stand at -22, 0 and 22.
        float total = m_spacingX * (signs.Count - 1) + signs.Sum(static s => s.Width);
        RectF rect = Rect;
        float left = m_alignment switch
        {
            Alignment.Left => rect.X,
            Alignment.Right => rect.Right - total,
            _ => rect.X + (rect.Width - total) / 2,
        };
        foreach (Sprite sign in signs)
        {
            // A position is the middle of a sign, hence the half width.
            sign.Node.LocalPosition = new(left + sign.Width / 2f, rect.Y + rect.Height / 2, 0);
            left += m_spacingX + sign.Width;
        }
    }

    public override void Changed()
    {
        // SetNumber records the size as well, so the row is not placed again for a size it was
        // built with.
        if (IsOn && (Width != m_lastWidth || Height != m_lastHeight))
        {
            (m_lastWidth, m_lastHeight) = (Width, Height);
            AlignmentNumber(MakeChildList());
        }
        base.Changed();
    }

    protected override void Started()
    {
        base.Started();
        // Shows a number that was only set in the field; one already built with the same inputs is
        // left alone.
        SetNumber(m_number);
    }

    public enum Alignment
    {
        Left, Center, Right
    }

    /// <summary>All that the signs were made from.</summary>
    private readonly record struct Shown(string Number, string Prefix, string Postfix, Atlas? Atlas, Vector2 Scale, float Spacing,
        Alignment Alignment, int Depth, RectF Rect);

    /// <summary>Which picture shows a sign.</summary>
    public sealed class FontNumberMap(string prefix, string postfix)
    {
        /// <returns>Empty when there is none.</returns>
        public string Find(char sign) => sign switch
        {
            >= '0' and <= '9' => $"{prefix}_{sign}{postfix}",
            ',' => $"{prefix}_COMMA{postfix}",
            '.' => $"{prefix}_DOT{postfix}",
            '-' => $"{prefix}_MINUS{postfix}",
            '+' => $"{prefix}_PLUS{postfix}",
            '/' => $"{prefix}_SLASH{postfix}",
            '%' => $"{prefix}_PERCENT{postfix}",
            _ => "",
        };
    }
}
