using System.Globalization;

namespace util;

/// <summary>
/// Cuts the text of a quest into pieces of one colour each. "@n" breaks the line, "@c" and six hex digits set the colour, "@l" is a
/// numbered item.
/// </summary>
public static partial class Util
{
    /// <returns>Null when there is nothing, or more than <paramref name="max"/> pieces.</returns>
    [Spare]
    public static TextFormat[]? QuestDetailConvertFormattedTextEx(string text, int max)
    {
        List<TextFormat> entries = [];
        text = text.Replace("\r", "").Replace("\n", "");
        int colour = 0;
        int colourSince = -1; // how many entries there were when the colour changed
        int items = 0;
        var buffer = new System.Text.StringBuilder();
        for (int start = 0; start < text.Length && entries.Count < max;)
        {
            int end = text.IndexOf("@n", start, StringComparison.Ordinal);
            if (end == start)
            {
                entries.Add(new() { m_fonrColor = colour, m_break = true });
                start += 2;
                continue;
            }
            end = end < 0 ? text.Length : end;
            for (int i = start; i < end; i++)
            {
                char code = text[i] == '@' && i + 1 < end ? text[i + 1] : '\0';
                if (code == 'c')
                {
                    if (i + 8 > end)
                    {
                        continue; // the "@" goes, the rest stays as text
                    }
                    if (buffer.Length > 0)
                    {
                        entries.Add(new() { m_fonrColor = colour, m_str = buffer.ToString() });
                        buffer.Clear();
                    }
                    colour = Graphics.getColorOfRGB(HexPair(text, i + 2), HexPair(text, i + 4), HexPair(text, i + 6), 255);
                    colourSince = entries.Count;
                    i += 7;
                }
                else if (code == 'l')
                {
                    entries.Add(new() { m_fonrColor = colourSince == entries.Count ? colour : 0, m_line = true, m_dec = items++, m_break = true });
                    i++;
                }
                else
                {
                    buffer.Append(text[i]);
                }
            }
            if (buffer.Length > 0)
            {
                entries.Add(new() { m_fonrColor = colour, m_str = buffer.ToString(), m_break = true });
                buffer.Clear();
            }
            start = end < text.Length ? end + 2 : end;
        }
        return entries.Count == 0 || entries.Count > max ? null : [.. entries];
    }

    private static int HexPair(string text, int ofs)
    {
        ReadOnlySpan<char> pair = text.AsSpan(ofs, 2);
        int digits = !char.IsAsciiHexDigit(pair[0]) ? 0 : !char.IsAsciiHexDigit(pair[1]) ? 1 : 2;
        return digits == 0 ? 0 : int.Parse(pair[..digits], NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture);
    }

    /// <summary>A piece of a quest's text.</summary>
    public sealed class TextFormat
    {
        /// <summary>The font's colour, as <see cref="Graphics"/> packs colours.</summary>
        public int m_fonrColor;

        /// <summary>A numbered item without text.</summary>
        public bool m_line;

        /// <summary>Its number, from 0.</summary>
        public int m_dec;

        public string m_str = "";

        /// <summary>The line ends behind it.</summary>
        public bool m_break;

        public void initialize() => (m_fonrColor, m_line, m_str, m_break) = (0, false, "", false);
    }
}
