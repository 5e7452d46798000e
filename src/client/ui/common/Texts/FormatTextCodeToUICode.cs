using System.Text;

namespace yxMobile;

/// <summary>Turns the marks in the game's texts into what labels understand.</summary>
public static class FormatTextCodeToUICode
{
    private const int ColourDigits = 6;
    private const string DefaultColour = "default";

    /// <summary>Parts the pages of a text.</summary>
    public const string PageEnd = "@p";

    /// <summary>
    /// "@n" breaks the line, "@cRRGGBB" colours what follows until "@cdefault", "@m[...]" is for others and goes, "@@" is one "@". "@p"
    /// stays: it parts pages.
    /// </summary>
    public static string ConvertToUICode(string? text)
    {
        if (text is null || text.AsSpan().IndexOfAny('@', '\r') < 0)
        {
            return text ?? "";
        }
        var shown = new StringBuilder(text.Length);
        int colours = 0;
        for (int i = 0; i < text.Length;)
        {
            i += text[i] == '@' ? ConvertMark(text.AsSpan(i), shown, ref colours) : Copy(text[i], shown);
        }
        return shown.ToString();
    }

    private static int Copy(char letter, StringBuilder shown)
    {
        if (letter != '\r')
        {
            shown.Append(letter);
        }
        return 1;
    }

    /// <returns>How many characters of the text the mark takes.</returns>
    private static int ConvertMark(ReadOnlySpan<char> text, StringBuilder shown, ref int colours)
    {
        ReadOnlySpan<char> rest = text.Length > 2 ? text[2..] : [];
        switch (text.Length > 1 ? text[1] : '\0')
        {
            case 'n':
                shown.Append('\n');
                return rest.StartsWith("\r\n") ? 4 : rest is ['\n', ..] ? 3 : 2; // a raw break behind it is the same one
            case '@':
                shown.Append('@');
                return 2;
            case 'm' when rest is ['[', ..] && rest.IndexOf(']') is >= 0 and var end:
                return 2 + end + 1;
            case 'c' when rest.Length >= ColourDigits && !rest[..ColourDigits].ContainsAnyExcept("0123456789ABCDEFabcdef"):
                shown.Append('[').Append(rest[..ColourDigits]).Append(']');
                colours++;
                return 2 + ColourDigits;
            case 'c' when rest.StartsWith(DefaultColour):
                for (; colours > 0; colours--)
                {
                    shown.Append("[-]");
                }
                return 2 + DefaultColour.Length;
            default:
                shown.Append('@');
                return 1;
        }
    }
}
