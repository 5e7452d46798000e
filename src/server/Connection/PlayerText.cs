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

    /// <summary>Readers would take one name for the other: only capitals, blanks or accents that not every font draws part them.</summary>
    public static bool AreAlike(string name, string other) => Letters(name).Equals(Letters(other), StringComparison.OrdinalIgnoreCase);

    /// <summary>The same with a name that has several languages.</summary>
    public static bool AreAlike(string name, Words other) => AreAlike(name, other.Ja) || AreAlike(name, other.En) || AreAlike(name, other.Tw);

    private static string Letters(string name) => string.Concat(name.EnumerateRunes().Where(static letter => !Rune.IsWhiteSpace(letter)
        && Rune.GetUnicodeCategory(letter) is not (UnicodeCategory.NonSpacingMark or UnicodeCategory.EnclosingMark or UnicodeCategory.Format or UnicodeCategory.Control)));
}
