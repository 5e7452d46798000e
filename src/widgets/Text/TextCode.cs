using System.Globalization;

namespace Widgets;

/// <summary>The inline codes of a label: "[RRGGBB]", "[RRGGBBAA]" and "[-]". Everything else in brackets is plain text.</summary>
internal static class TextCode
{
    /// <param name="colour">Null when the code goes back to the colour before.</param>
    /// <returns>How many characters the code at this place takes; 0 for plain text.</returns>
    public static int Read(ReadOnlySpan<char> text, int at, out Colour? colour)
    {
        colour = null;
        if (text[at] != '[' || at + 2 >= text.Length)
        {
            return 0;
        }
        text = text[(at + 1)..];
        if (text[0] == '-' && text[1] == ']')
        {
            return 3;
        }
        foreach (int digits in (ReadOnlySpan<int>)[6, 8])
        {
            if (text.Length > digits && text[digits] == ']'
                && uint.TryParse(text[..digits], NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out _))
            {
                colour = Colour.Hex(text[..digits]);
                return digits + 2;
            }
        }
        return 0;
    }
}
