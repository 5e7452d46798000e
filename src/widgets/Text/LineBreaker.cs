using System.Text;

namespace Widgets;

/// <summary>
/// Finds where lines end: after spaces, and in Japanese best where a phrase ends, else between any two characters. A word that is longer than
/// a line is cut.
/// </summary>
/// <param name="Size">The font size; the limits have the same unit.</param>
/// <param name="Spacing">Added between characters.</param>
internal readonly record struct LineBreaker(Font Font, float Size, float Spacing, bool UseCodes)
{
    private const float Tolerance = 0.01f;

    /// <summary>How well a line ends at a place.</summary>
    private enum Pause
    {
        None, Phrase, Sign, Sentence
    }

    /// <summary>Signs that close something, and small kana: they take the character before them along to the next line.</summary>
    private const string NeverFirst = "、。，．！？：；）」』】〉》…ーぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮヵヶ";

    /// <summary>Signs after which a reader pauses anyway.</summary>
    private const string Pauses = "、。，．！？：；）」』】…";

    /// <summary>Honorifics: in hiragana, but the phrase only begins with them.</summary>
    private const string Honorifics = "おご";

    /// <summary>A line that ends with a phrase keeps at least this share of the length that it could have.</summary>
    private const float PhraseLine = 0.6f;

    /// <summary>Below this share of the limit the last line of a paragraph looks forgotten.</summary>
    private const float ShortLine = 0.28f;

    /// <summary>
    /// For texts that are read, not written: lines end with a phrase where one ends near, and no paragraph ends with a lone character or
    /// word: the line before it ends sooner, best at a pause.
    /// </summary>
    public int EndOfEvenLine(string text, int start, float limit, out bool cutsWord)
    {
        int end = EndOfLine(text, start, limit, byPhrase: true, out cutsWord);
        if (cutsWord || EndsParagraph(text, end))
        {
            return end;
        }
        int last = EndOfLine(text, end, limit, byPhrase: true, out _);
        if (!EndsParagraph(text, last))
        {
            return end;
        }
        bool isForgotten = WidthOf(text, end, last) < limit * ShortLine && !text.AsSpan(end, last - end).Contains(' '); // two short words are enough
        return SoonerEnd(text, start, end, last, limit, isForgotten ? Pause.None : Pause.Sentence);
    }

    /// <summary>Measures always from the start of a line, so that a text that was broken here is never broken elsewhere.</summary>
    /// <param name="cutsWord">The line ends inside a word.</param>
    /// <returns>Where the next line starts, or the place of the line end that stands in the text.</returns>
    public int EndOfLine(string text, int start, float limit, out bool cutsWord) => EndOfLine(text, start, limit, byPhrase: false, out cutsWord);

    private int EndOfLine(string text, int start, float limit, bool byPhrase, out bool cutsWord)
    {
        cutsWord = false;
        float x = 0, toPhrase = 0, toChance = 0;
        int before = -1, chance = -1, phrase = -1, afterLast = start;
        bool hasKana = false;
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
                (chance, toChance) = (afterLast, x); // codes go to the next line with the character that they colour
                if (PauseBetween(before, character) != Pause.None)
                {
                    (phrase, toPhrase) = (chance, x);
                }
            }
            float advance = AdvanceOf(before, character);
            if (x + advance > limit + Tolerance && before >= 0 && !IsSpace(character))
            {
                cutsWord = chance < 0;
                return cutsWord ? afterLast : byPhrase && hasKana && toPhrase >= toChance * PhraseLine ? phrase : chance;
            }
            hasKana |= IsKana(character);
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
    /// <param name="least">The line ends sooner only for such a pause.</param>
    private int SoonerEnd(string text, int start, int end, int last, float limit, Pause least)
    {
        float x = 0, both = WidthOf(text, start, last);
        int before = -1, afterLast = start, best = end;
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
                Pause pause = PauseBetween(before, character);
                (best, least) = pause >= least ? (afterLast, pause) : (best, least);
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

    /// <summary>Japanese has no spaces, but its phrases mostly end in hiragana and begin with something else. "を" always ends one.</summary>
    private static Pause PauseBetween(int before, int character) =>
        before is '。' or '！' or '？' ? Pause.Sentence
        : IsSpace(before) || (before is >= 0 and <= char.MaxValue && Pauses.Contains((char)before)) ? Pause.Sign
        : before == 'を' || (IsHiragana(before) && !IsHiragana(character) && !Honorifics.Contains((char)before)) ? Pause.Phrase
        : Pause.None;

    private static bool IsHiragana(int c) => c is >= 0x3041 and <= 0x309F;

    private static bool IsKana(int c) => c is >= 0x3041 and <= 0x30FF;

    /// <summary>Kana, kanji, their punctuation and full-width forms.</summary>
    private static bool IsIdeographic(int c) =>
        c is >= 0x2E80 and <= 0xA4CF or >= 0xAC00 and <= 0xD7A3 or >= 0xF900 and <= 0xFAFF or >= 0xFE30 and <= 0xFE4F or >= 0xFF00 and <= 0xFFEF or >= 0x20000 and <= 0x3FFFF;
}
