using System.Globalization;
using System.Text;

namespace Server;

/// <summary>What players write and others see. Every letter is allowed; signs without a shape are not, as clients obey them or show nothing.</summary>
internal static class PlayerText
{
    /// <param name="breaks">Line breaks stay. Else they become blanks, and those at the ends go.</param>
    public static string Clean(string text, bool breaks)
    {
        var clean = new StringBuilder(text.Length);
        foreach (Rune letter in text.EnumerateRunes())
        {
            switch (Rune.GetUnicodeCategory(letter))
            {
                case UnicodeCategory.Control or UnicodeCategory.LineSeparator or UnicodeCategory.ParagraphSeparator:
                    clean.Append(breaks ? '\n' : ' ');
                    break;
                case not UnicodeCategory.Format:
                    clean.Append(letter.ToString());
                    break;
            }
        }
        return breaks ? clean.ToString() : clean.ToString().Trim();
    }
}
