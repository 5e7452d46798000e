using System.Globalization;
using System.Text;

namespace wrap;

/// <summary>What a text may be. The field tells it while the player types.</summary>
/// <param name="Most">In the unit of <paramref name="Count"/>.</param>
/// <param name="IsName">Everybody must be able to read it: it takes only letters that the game can draw.</param>
public sealed record TextRule(int Most, Func<string, int> Count, bool IsName)
{
    public bool IsTooLong(string text) => Count(text) > Most;

    /// <summary>Signs that nobody sees count too: with them a name could look like another one.</summary>
    public bool HasStrangeLetters(string text) => IsName && Fonts.Medium is { } font
        && text.EnumerateRunes().Any(letter => Rune.GetUnicodeCategory(letter) is UnicodeCategory.Format or UnicodeCategory.Control || !font.Draws(letter));

    /// <returns>Empty while there is nothing to say.</returns>
    public string Note(string text) => HasStrangeLetters(text) ? Texts.MAKE_LETTERS : Count(text) * 4 > Most * 3 ? $"{Count(text)} / {Most}" : "";
}
