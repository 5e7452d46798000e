using System.Text;

namespace Widgets;

/// <summary>Lines, sizes and places of characters. Everything here is in units and does not depend on the screen.</summary>
public partial class Label
{
    private const float Smallest = 0.5f; // a text that must fit is never made smaller than this share
    private const float Endless = 1e6f;
    private static readonly StringBuilder s_wrapped = new();

    /// <summary>Nothing is left out or made smaller, and a text of one line is not broken: the label's owner cuts it off.</summary>
    internal bool Spills
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                TextChanged();
            }
        }
    }

    private TextLayout _layout = new();
    private bool _layoutIsOld = true;
    private int _laidOutShape = -1;
    private float _shownSize = 20;

    /// <summary>Breaks a text at the label's width. What comes back never changes when it is wrapped again.</summary>
    /// <returns>False when the text does not fit into the height; then <paramref name="wrapped"/> holds what does.</returns>
    public bool Wrap(string text, int height, out string wrapped)
    {
        wrapped = text;
        LaidOut();
        if (Breaker(_shownSize) is not { } breaker)
        {
            return true;
        }
        int most = LinesIn(height), lines = 1, start = 0;
        s_wrapped.Clear();
        bool isBroken = false;
        while (true)
        {
            int end = lines < most ? breaker.EndOfEvenLine(text, start, Width, out _) : breaker.EndOfLine(text, start, Width, out _);
            s_wrapped.Append(text, start, end - start);
            if (end >= text.Length)
            {
                break;
            }
            if (lines == most)
            {
                wrapped = s_wrapped.ToString();
                return false;
            }
            lines++;
            s_wrapped.Append('\n');
            bool hadEnd = text[end] == '\n';
            isBroken |= !hadEnd;
            start = hadEnd ? end + 1 : end;
        }
        if (isBroken)
        {
            wrapped = s_wrapped.ToString();
        }
        return true;
    }

    /// <summary>Where the caret stands before the character at that place of <see cref="Text"/>: the foot of its line, around the node.</summary>
    public Vector2 CaretAt(int index)
    {
        TextLayout layout = LaidOut();
        if (layout.Lines.Count == 0)
        {
            return new(LeftOf(0), TopOfText(1) - _shownSize);
        }
        int number = 0;
        while (number + 1 < layout.Lines.Count && index >= layout.Lines[number + 1].Start)
        {
            number++;
        }
        TextLine line = layout.Lines[number];
        float x = 0;
        for (int i = line.FirstGlyph; i < line.FirstGlyph + line.GlyphCount; i++)
        {
            TextGlyph glyph = layout.Glyphs[i];
            if (glyph.Source >= index)
            {
                x = glyph.X;
                break;
            }
            x = glyph.X + glyph.Advance;
        }
        return new(LeftOf(line.Width) + x, TopOfText(layout.Lines.Count) - number * LineHeight - _shownSize);
    }

    /// <summary>The place in <see cref="Text"/> that is nearest to a point around the node.</summary>
    public int IndexAt(Vector2 point)
    {
        TextLayout layout = LaidOut();
        if (layout.Lines.Count == 0)
        {
            return 0;
        }
        int number = Math.Clamp((int)MathF.Floor((TopOfText(layout.Lines.Count) - point.Y) / LineHeight), 0, layout.Lines.Count - 1);
        TextLine line = layout.Lines[number];
        float x = point.X - LeftOf(line.Width);
        for (int i = line.FirstGlyph; i < line.FirstGlyph + line.GlyphCount; i++)
        {
            TextGlyph glyph = layout.Glyphs[i];
            if (x < glyph.X + glyph.Advance * 0.5f)
            {
                return glyph.Source;
            }
        }
        return line.End;
    }

    /// <summary>Takes the size of a new text now, not only when it is drawn.</summary>
    internal void Fit() => LaidOut();

    private protected override void Settle() => LaidOut();

    private TextLayout LaidOut()
    {
        if (_fontSwaps != Font.SwapCount)
        {
            _fontSwaps = Font.SwapCount;
            _layoutIsOld = true;
        }
        if (_layoutIsOld)
        {
            _layoutIsOld = false;
            LayOut();
            base.Changed();
        }
        return _layout;
    }

    private void LayOut()
    {
        _shownSize = FontSize;
        _laidOutShape = Shape;
        if (Text.Length == 0 || Breaker(FontSize) is not { } breaker)
        {
            _layout.Clear();
            FitSize(0, FontSize);
            return;
        }
        if (Spills)
        {
            _layout.Set(Text, breaker, MaxLines == 1 ? Endless : Width, 0, ellipsis: false, even: false);
            return;
        }
        switch (Overflow)
        {
            case Overflow.FreeSize:
                _layout.Set(Text, breaker, Endless, MaxLines, Ellipsis);
                FitSize(_layout.Width, HeightOf(_layout.Lines.Count));
                break;
            case Overflow.FreeHeight:
                _layout.Set(Text, breaker, Width, MaxLines, Ellipsis);
                FitSize(Width, HeightOf(_layout.Lines.Count));
                break;
            case Overflow.Clamp:
                int most = Math.Max(LinesIn(Height), 1);
                _layout.Set(Text, breaker, Width, MaxLines > 0 ? Math.Min(most, MaxLines) : most, Ellipsis);
                break;
            default:
                Shrink(breaker);
                break;
        }
    }

    /// <summary>Halves of units are small enough steps. Words are cut only when nothing else helps.</summary>
    private void Shrink(LineBreaker breaker)
    {
        const float Step = 0.5f;
        for (; ; _shownSize -= Step)
        {
            bool isLast = _shownSize - Step < FontSize * Smallest;
            int most = Math.Max(LinesIn(Height), 1);
            _layout.Set(Text, breaker with { Size = _shownSize }, Width, MaxLines > 0 ? Math.Min(most, MaxLines) : most, Ellipsis && isLast);
            if (isLast || (!_layout.IsCut && !_layout.CutsWord))
            {
                return;
            }
        }
    }

    private void FitSize(float width, float height)
    {
        if (Overflow is Overflow.FreeSize)
        {
            SetSize((int)MathF.Ceiling(width), (int)MathF.Ceiling(height));
        }
        else if (Overflow is Overflow.FreeHeight)
        {
            SetSize(Width, (int)MathF.Ceiling(height));
        }
        _laidOutShape = Shape;
        _layoutIsOld = false;
    }

    private LineBreaker? Breaker(float size) => ShownFont is { } font ? new(font, size, Spacing.X, UseCodes) : null;

    private int LinesIn(float height) => (int)((height + Spacing.Y + 0.01f) / Math.Max(LineHeight, 1));

    private float HeightOf(int lines) => Math.Max(lines * LineHeight - Spacing.Y, 0);

    /// <summary>The left end of a line of that width, around the node.</summary>
    private float LeftOf(float lineWidth)
    {
        float share = Align switch
        {
            Align.Left => 0,
            Align.Centre => 0.5f,
            Align.Right => 1,
            _ => Pivot.Offset().X,
        };
        RectF rect = Rect;
        return rect.X + (rect.Width - lineWidth) * share;
    }

    /// <summary>The upper end of the first line: the pivot says where the text stands in a label that is higher.</summary>
    private float TopOfText(int lines)
    {
        RectF rect = Rect;
        return rect.Y + HeightOf(lines) + (rect.Height - HeightOf(lines)) * Pivot.Offset().Y;
    }
}
