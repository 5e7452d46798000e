using System.Text;

namespace Widgets;

/// <summary>Finds where lines end: between any two Japanese characters and after spaces. A word that is longer than a line is cut.</summary>
/// <param name="Size">The font size; the limits have the same unit.</param>
/// <param name="Spacing">Added between characters.</param>
internal readonly record struct LineBreaker(Font Font, float Size, float Spacing, bool UseCodes)
{
    private const float Tolerance = 0.01f;

    /// <summary>Signs that close something, and small kana: they take the character before them along to the next line.</summary>
    private const string NeverFirst = "、。，．！？：；）」』】〉》…ーぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮヵヶ";

    /// <summary>Signs after which a reader pauses anyway.</summary>
    private const string Pauses = "、。，．！？：；）」』】…";

    /// <summary>Below this share of the limit the last line of a paragraph looks forgotten.</summary>
    private const float ShortLine = 0.28f;

    /// <summary>As <see cref="EndOfLine"/>, but no paragraph ends with a lone character or word: the line before it ends sooner, best at a pause.</summary>
    public int EndOfEvenLine(string text, int start, float limit, out bool cutsWord)
    {
        int end = EndOfLine(text, start, limit, out cutsWord);
        if (cutsWord || EndsParagraph(text, end))
        {
            return end;
        }
        int last = EndOfLine(text, end, limit, out _);
        return EndsParagraph(text, last) && WidthOf(text, end, last) < limit * ShortLine ? SoonerEnd(text, start, end, last, limit) : end;
    }

    /// <summary>Measures always from the start of a line, so that a text that was broken here is never broken elsewhere.</summary>
    /// <param name="cutsWord">The line ends inside a word.</param>
    /// <returns>Where the next line starts, or the place of the line end that stands in the text.</returns>
    public int EndOfLine(string text, int start, float limit, out bool cutsWord)
    {
        cutsWord = false;
        float x = 0;
        int before = -1, chance = -1, afterLast = start;
        for (int i = start; i < text.Length;)
        {
            if (text[i] == '\n')
            {
                return i;
            }
            if (UseCodes && TextCode.Read(text, i, out _) is > 0 and int code)
            {
                i += code;
                continue;
            }
            int character = CharacterAt(text, i, out int length);
            if (before >= 0 && MayBreak(before, character))
            {
                chance = afterLast; // codes go to the next line with the character that they colour
            }
            float advance = AdvanceOf(before, character);
            if (x + advance > limit + Tolerance && before >= 0 && !IsSpace(character))
            {
                cutsWord = chance < 0;
                return cutsWord ? afterLast : chance;
            }
            x += advance + Spacing;
            before = character;
            i += length;
            afterLast = i;
        }
        return text.Length;
    }

    /// <param name="before">The character before, or -1 at the start of a line.</param>
    public float AdvanceOf(int before, int character)
    {
        float advance = Font[character].Advance;
        return Size * (before >= 0 ? advance + Font.Kerning(before, character) : advance);
    }

    public static int CharacterAt(string text, int index, out int length)
    {
        if (Rune.TryGetRuneAt(text, index, out Rune rune))
        {
            length = rune.Utf16SequenceLength;
            return rune.Value;
        }
        length = 1;
        return Rune.ReplacementChar.Value;
    }

    public static bool IsSpace(int character) => character is ' ' or '\t' or 0x3000;

    private static bool EndsParagraph(string text, int end) => end >= text.Length || text[end] == '\n';

    private float WidthOf(string text, int start, int end)
    {
        float x = 0;
        int before = -1;
        for (int i = start; i < end;)
        {
            if (UseCodes && TextCode.Read(text, i, out _) is > 0 and int code)
            {
                i += code;
                continue;
            }
            int character = CharacterAt(text, i, out int length);
            x += AdvanceOf(before, character) + Spacing;
            before = character;
            i += length;
        }
        return x;
    }

    /// <param name="last">Where the line after this one ends.</param>
    private int SoonerEnd(string text, int start, int end, int last, float limit)
    {
        float x = 0, both = WidthOf(text, start, last);
        int before = -1, afterLast = start, best = end;
        bool pausesAtBest = false;
        for (int i = start; i < end;)
        {
            if (UseCodes && TextCode.Read(text, i, out _) is > 0 and int code)
            {
                i += code;
                continue;
            }
            int character = CharacterAt(text, i, out int length);
            bool fits = x >= limit * ShortLine && both - x >= limit * ShortLine && both - x < limit - 1;
            if (fits && MayBreak(before, character))
            {
                bool pauses = IsSpace(before) || (before <= char.MaxValue && Pauses.Contains((char)before));
                (best, pausesAtBest) = pauses || !pausesAtBest ? (afterLast, pauses) : (best, pausesAtBest);
            }
            x += AdvanceOf(before, character) + Spacing;
            before = character;
            i += length;
            afterLast = i;
        }
        return best;
    }

    private static bool MayBreak(int before, int character) =>
        !IsSpace(character) && !(character <= char.MaxValue && NeverFirst.Contains((char)character))
        && (IsSpace(before) || IsIdeographic(before) || IsIdeographic(character));

    /// <summary>Kana, kanji, their punctuation and full-width forms.</summary>
    private static bool IsIdeographic(int c) =>
        c is >= 0x2E80 and <= 0xA4CF or >= 0xAC00 and <= 0xD7A3 or >= 0xF900 and <= 0xFAFF or >= 0xFE30 and <= 0xFE4F or >= 0xFF00 and <= 0xFFEF or >= 0x20000 and <= 0x3FFFF;
}
