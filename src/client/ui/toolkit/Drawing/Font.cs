using System.Text;

namespace drawLib;

/// <summary>Measures texts in columns, as on a screen where each letter is as wide as the next: enough to cut names and break lines.</summary>
public static class Font
{
    public const int FONT_SIZE = 20, FONT_HEIGHT = 20;

    /// <summary>Narrow kana, of half the usual width.</summary>
    public const int FONT_HARFSIZE_START = 0xFF65, FONT_HARFSIZE_END = 0xFFA0;

    private const int CapitalExtra = 4;

    /// <param name="addx">The width of a Japanese letter.</param>
    /// <returns>The width of the longest line.</returns>
    public static int getBBoxWidth(string str, int addx) => Widest(str, addx);

    /// <returns>The text, or as much of it as fits; a single letter always does. The last two letters go together.</returns>
    [Spare]
    public static string getBBoxSubString(string? str, int width, int addx)
    {
        if (str is null || str.Length < 2 || Widest(str, addx) <= width)
        {
            return str ?? "";
        }
        int length = str.Length - 2;
        while (length > 0 && Widest(str.AsSpan(0, length), addx) > width)
        {
            length--;
        }
        return str[..length];
    }

    /// <summary>Breaks each line behind the letter with which it is full.</summary>
    public static string insertCR(string str, int nWidth, int addx)
    {
        var broken = new StringBuilder(str.Length + 8);
        int width = 0;
        foreach (char letter in str)
        {
            if (letter == '\n')
            {
                width = 0;
            }
            else
            {
                if (width >= nWidth)
                {
                    broken.Append('\n');
                    width = 0;
                }
                width += IsNarrow(letter) ? addx / 2 : addx;
            }
            broken.Append(letter);
        }
        return broken.ToString();
    }

    private static int Widest(ReadOnlySpan<char> text, int addx)
    {
        int widest = 0, width = 0;
        foreach (char letter in text)
        {
            width = letter == '\n' ? 0 : width + (IsNarrow(letter) ? addx / 2 + (char.IsAsciiLetterUpper(letter) ? CapitalExtra : 0) : addx);
            widest = Math.Max(widest, width);
        }
        return widest;
    }

    private static bool IsNarrow(char letter) => letter < 128 || letter is >= (char)FONT_HARFSIZE_START and <= (char)FONT_HARFSIZE_END;
}
