using System.Globalization;
using System.Text;

namespace yxMobile;

/// <summary>Makes what other players wrote safe to show: it stays on its own line, and keeps the colour that the log gives it.</summary>
public static class ChatText
{
    /// <summary>Well above what a player can type or a phrase can say.</summary>
    public const int LongestText = 200, LongestName = 32;

    /// <summary>Two codes that cancel each other, and so part a bracket from what follows it.</summary>
    private const string EmptyCode = TextCodes.Unseen + "[-]";

    private const char Joiner = '\u200D';

    /// <summary>Line breaks and runs of blanks become one blank, invisible marks go, and what is too long ends in "…".</summary>
    public static string OneLine(string text, int longest)
    {
        var line = new StringBuilder();
        foreach (Rune letter in text.EnumerateRunes())
        {
            if (line.Length >= longest)
            {
                return line.Append('…').ToString();
            }
            if (Rune.IsWhiteSpace(letter) || Rune.IsControl(letter))
            {
                line.Append(line is [.., ' '] ? "" : " ");
            }
            else if (Rune.GetUnicodeCategory(letter) != UnicodeCategory.Format || letter.Value == Joiner)
            {
                line.Append(letter.ToString());
            }
        }
        return line.Equals(text.AsSpan()) ? text : line.ToString();
    }

    /// <summary>For a label that reads colour codes: it shows this text as it stands.</summary>
    public static string Literal(string text) => Label.Strip(text).Length == text.Length ? text : text.Replace("[", "[" + EmptyCode);

    /// <summary>A player's name inside a line or a dialog of the game. Nothing in it is a colour code or a mark such as "@n".</summary>
    public static string Name(string name) => Literal(OneLine(name, LongestName)).Replace("@", "@" + EmptyCode);

    public static string Coloured(string text, int rgb) => $"[{rgb & 0xFFFFFF:X6}]{text}[-]";
}
