namespace yxMobile;

/// <summary>The view of one line of the controller guide: its glyphs, then its text, to the right of its node.</summary>
public sealed class JoyConInformationItem : Component
{
    public const int GlyphHeight = 26;

    public required Label m_textLabel { get; init; }

    public required (DisplayKeyCode Key, Sprite Glyph)[] m_iconMap { get; init; }

    public int Width { get; private set; }

    public static JoyConInformationItem Init(Node node, List<DisplayKeyCode> keyCodeList, string text)
    {
        JoyConInformationItem item = node.Add(new JoyConInformationItem
        {
            m_textLabel = node.Text("Label", text, TextStyle.Small, Tones.OnInk.Main, pivot: Pivot.Left).Outlined(),
            m_iconMap = [.. keyCodeList.Distinct().Select(key => (key, node.Add($"{key}").Sprite("", 2)))],
        });
        item.UpdateIcon();
        item.Arrange();
        return item;
    }

    /// <summary>Takes the glyphs of the pad that is in use. A key for which it has none keeps what it shows.</summary>
    /// <returns>True when the line has changed.</returns>
    public bool UpdateIcon()
    {
        bool changed = false;
        foreach ((DisplayKeyCode key, Sprite glyph) in m_iconMap)
        {
            if (JoyConInformation.GetJoyconArtSpriteName(key) is { Length: > 0 } name && name != glyph.SpriteName)
            {
                glyph.SpriteName = name;
                changed = true;
            }
        }
        if (changed)
        {
            Arrange();
        }
        return changed;
    }

    private void Arrange()
    {
        int x = 0;
        foreach ((_, Sprite glyph) in m_iconMap)
        {
            int width = glyph.Entry is { Height: > 0 } picture ? GlyphHeight * picture.Width / picture.Height : 0;
            glyph.At(x + width / 2f, 0, width, GlyphHeight);
            x += width;
        }
        m_textLabel.Node.LocalPosition = new(x + Sizes.Small, 0, 0);
        Width = x + Sizes.Small + (int)MathF.Ceiling(m_textLabel.PrintedSize.X);
    }
}
