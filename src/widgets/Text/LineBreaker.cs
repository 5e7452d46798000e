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

    private static bool MayBreak(int before, int character) =>
        !IsSpace(character) && !(character <= char.MaxValue && NeverFirst.Contains((char)character))
        && (IsSpace(before) || IsIdeographic(before) || IsIdeographic(character));

    /// <summary>Kana, kanji, their punctuation and full-width forms.</summary>
    private static bool IsIdeographic(int c) =>
        c is >= 0x2E80 and <= 0xA4CF or >= 0xAC00 and <= 0xD7A3 or >= 0xF900 and <= 0xFAFF or >= 0xFE30 and <= 0xFE4F or >= 0xFF00 and <= 0xFFEF or >= 0x20000 and <= 0x3FFFF;
}
