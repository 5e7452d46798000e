/*
 * Turns a text into positioned glyphs grouped into lines. Set asks the LineBreaker where each line
 * ends, and AddLine walks that stretch, applying colour codes and adding a glyph for each
 * character. AddShortened builds the last line instead when text is left over and an ellipsis is
 * wanted. Both end in Finish, which records the line and widens Width. A line refers to its glyphs
 * by index in the shared list, so glyphs may only be removed behind the last recorded line.
 */
namespace Widgets;

/// <summary>A text with the place of each character, in units. It does not depend on the screen.</summary>
internal sealed class TextLayout
{
    private const int Ellipsis = 0x2026;

    private readonly List<TextGlyph> _glyphs = [];
    private readonly List<TextLine> _lines = [];
    /// <summary>
    /// A stack of the colours opened by codes, the current one last. It lives through a whole Set,
    /// so a colour still open at a line's end goes on in the next.
    /// </summary>
    private readonly List<Colour> _colours = [];

    public List<TextGlyph> Glyphs => _glyphs;

    public List<TextLine> Lines => _lines;

    public float Width { get; private set; }

    /// <summary>Lines were left out.</summary>
    public bool IsCut { get; private set; }

    /// <summary>A word had no room in any line.</summary>
    public bool CutsWord { get; private set; }

    public void Clear()
    {
        _glyphs.Clear();
        _lines.Clear();
        Width = 0;
    }

    /// <param name="width">Lines are broken there.</param>
    /// <param name="mostLines">0 for all.</param>
    /// <param name="ellipsis">Ends the last line with "…" when something was left out.</param>
    /// <param name="even">Not for a text that is being written: its lines would jump.</param>
    public void Set(string text, in LineBreaker breaker, float width, int mostLines, bool ellipsis, bool even = true)
    {
        Clear();
        _colours.Clear();
        IsCut = CutsWord = false;
        int start = 0;
        while (true)
        {
            // With mostLines 0 this stays false, since the count plus one is at least 1.
            bool isLast = _lines.Count + 1 == mostLines, cutsWord;
            int end = even && !isLast ? breaker.EndOfEvenLine(text, start, width, out cutsWord) : breaker.EndOfLine(text, start, width, out cutsWord);
            CutsWord |= cutsWord;
            if (isLast && end < text.Length)
            {
                // Even lines end sooner and so may need more of them. The second pass has even
                // false and cannot come here again; with a single line it would change nothing.
                if (even && mostLines > 1)
                {
                    Set(text, breaker, width, mostLines, ellipsis, even: false); // full lines may hold it all
                    return;
                }
                IsCut = true;
                if (ellipsis)
                {
                    AddShortened(text, breaker, start, width);
                    return;
                }
            }
            AddLine(text, breaker, start, end);
            if (end >= text.Length || isLast)
            {
                return;
            }
            // A line break in the text is stepped over, so a text that ends with one gets an empty
            // last line.
            start = text[end] == '\n' ? end + 1 : end;
        }
    }

    private void AddLine(string text, in LineBreaker breaker, int start, int end)
    {
        int first = _glyphs.Count;
        float x = 0, seen = 0;
        int before = -1;
        for (int i = start; i < end;)
        {
            if (breaker.UseCodes && TextCode.Read(text, i, out Colour? colour) is > 0 and int code)
            {
                Take(colour);
                i += code;
                continue;
            }
            int character = LineBreaker.CharacterAt(text, i, out int length);
            float advance = breaker.AdvanceOf(before, character);
            FontGlyph glyph = breaker.Font[character];
            float own = glyph.Advance * breaker.Size;
            // Kerning moves the glyph, not its own width: at size 10, with x 20, advance 0.5 and
            // kerning -0.1, advance is 4 and own 5, so the glyph stands at 19 and ends at 24.
            _glyphs.Add(new(glyph.Font, glyph.Index, x + advance - own, own, i, character, _colours.Count > 0 ? _colours[^1] : null));
            x += advance;
            if (!LineBreaker.IsSpace(character))
            {
                seen = x;
            }
            x += breaker.Spacing;
            before = character;
            i += length;
        }
        Finish(first, seen, start, end);
    }

    /// <summary>The line takes as many characters as fit, wherever a word ends, and "…".</summary>
    private void AddShortened(string text, in LineBreaker breaker, int start, float width)
    {
        // The rest of the paragraph is laid out past the width, then its line and its effect on
        // Width are undone; only the glyphs stay, to be trimmed.
        int end = text.IndexOf('\n', start);
        float widest = Width;
        AddLine(text, breaker, start, end < 0 ? text.Length : end);
        TextLine line = _lines[^1];
        _lines.RemoveAt(_lines.Count - 1);
        Width = widest;
        FontGlyph dots = breaker.Font[Ellipsis];
        float own = dots.Advance * breaker.Size, x = 0;
        int count = line.GlyphCount;
        // Drops glyphs from the end until one is no space and leaves room for the dots. With width
        // 50 and dots of 10, a glyph ending at 43 with spacing goes, one ending at 35 stays. If
        // none stays, the dots stand alone at 0.
        for (; count > 0; count--)
        {
            TextGlyph last = _glyphs[line.FirstGlyph + count - 1];
            x = last.X + last.Advance + breaker.Spacing;
            if (x + own <= width && !LineBreaker.IsSpace(last.Character))
            {
                break;
            }
            x = 0;
        }
        // The first dropped character, which the dots stand for and where the line ends.
        int source = count < line.GlyphCount ? _glyphs[line.FirstGlyph + count].Source : line.End;
        Colour? colour = count > 0 ? _glyphs[line.FirstGlyph + count - 1].Colour : null;
        _glyphs.RemoveRange(line.FirstGlyph + count, line.GlyphCount - count);
        _glyphs.Add(new(dots.Font, dots.Index, x, own, source, Ellipsis, colour));
        Finish(line.FirstGlyph, x + own, start, source);
    }

    private void Finish(int first, float width, int start, int end)
    {
        _lines.Add(new(first, _glyphs.Count - first, width, start, end));
        Width = Math.Max(Width, width);
    }

    private void Take(Colour? colour)
    {
        if (colour is { } opened)
        {
            _colours.Add(opened);
        }
        else if (_colours.Count > 0)
        {
            // Closing returns to the colour opened before; a close with nothing open is ignored.
            _colours.RemoveAt(_colours.Count - 1);
        }
    }
}
