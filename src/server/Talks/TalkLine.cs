/*
 * Splits a line of a talk into its first word and the rest, and reads the rest as texts or numbers
 * when TalkBook asks. Whatever does not fit throws through Bad, which names the place.
 */
using System.Globalization;

namespace Server;

/// <summary>One line of a ".talk" file: a word and what follows it.</summary>
public sealed record TalkLine(string Where, string Word, string Rest)
{
    /// <summary>
    /// One text serves all languages; two, or more than three, throw.
    /// </summary>
    public Words Words => Rest.Split('~') switch
    {
        [string same] => same,
        [string ja, string en, string tw] => new Words(ja, en, tw),
        _ => throw Bad("needs a text for each of the three languages"),
    };

    /// <summary>The first word of the rest, and what follows that.</summary>
    public TalkLine Shifted => Of(Where, Rest);

    /// <summary>
    /// Trim also removes the "\r" of Windows line ends. "&gt; trip Yes please" gives "&gt;" and
    /// "trip Yes please"; Shifted then gives "trip" and "Yes please".
    /// </summary>
    public static TalkLine Of(string where, string text) =>
        text.Trim().Split(' ', 2, StringSplitOptions.TrimEntries) is [string word, .. var rest] ? new(where, word, string.Concat(rest)) : new(where, "", "");

    public int[] Numbers(int count)
    {
        string[] words = Rest.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        return words.Length == count ? Array.ConvertAll(words, Number) : throw Bad($"needs {count} numbers");
    }

    public int Number(string word) =>
        int.TryParse(word, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out int number) ? number : throw Bad($"has \"{word}\" for a number");

    public InvalidDataException Bad(string why) => new($"{Where}: \"{Word}\" {why}.");
}
