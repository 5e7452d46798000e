namespace Kit;

/// <summary>Texts in the look of the game.</summary>
public static class Labels
{
    /// <summary>A text that is as large as it needs; its pivot says which point of it stands at the place.</summary>
    public static Label Text(this Node parent, string name, string text, TextStyle style, Colour colour, float x = 0, float y = 0,
        Pivot pivot = Pivot.Centre, int depth = 2)
    {
        Label label = parent.Add(name, x, y).Label(style.Size, depth, text, pivot);
        label.Font = Fonts.Of(style.Weight);
        label.Colour = colour;
        label.Spacing = new(0, style.Line - style.Size);
        return label;
    }

    /// <summary>For reading: it wraps within the width and grows downward from the place.</summary>
    public static Label Paragraph(this Node parent, string name, string text, TextStyle style, Colour colour, float x, float y, int width, int depth = 2)
    {
        Label label = parent.Text(name, text, style, colour, x, y, Pivot.Top, depth);
        label.Overflow = Overflow.FreeHeight;
        label.SetSize(width, style.Line);
        return label;
    }

    /// <summary>Text over the world always has an edge of ink.</summary>
    public static Label Outlined(this Label label, float width = Sizes.TextOutline)
    {
        label.Effect = TextEffect.Outline;
        label.EffectColour = Tones.InkEdge;
        label.EffectDistance = new(width, width);
        return label;
    }

    /// <summary>Ends in "…" instead of running over the width.</summary>
    public static Label Within(this Label label, int width)
    {
        label.Overflow = Overflow.Clamp;
        label.Ellipsis = true;
        label.MaxLines = 1;
        label.SetSize(width, (int)MathF.Ceiling(label.LineHeight)); // it may still be empty
        return label;
    }
}
