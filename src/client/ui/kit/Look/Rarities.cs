/*
 * Looks up a rarity's colour by its enum number in one of two tables, and gives its letters.
 */
namespace Kit;

public static class Rarities
{
    /// <summary>
    /// In the order of the enum, as is the paper table: a rarity without an entry in both throws on
    /// lookup.
    /// </summary>
    private static readonly Colour[] s_colours = [.. new[] { "C3CBE6", "8FE07A", "74BEFF", "CBA6FF", "FFB655", "FF96BE" }.Select(static c => Colour.Hex(c))];

    private static readonly Colour[] s_onPaper = [.. new[] { "545B82", "2F6F2B", "1C62A4", "7140BC", "94500A", "AD2C66" }.Select(static c => Colour.Hex(c))];

    public static Colour Tone(this Rarity rarity) => s_colours[(int)rarity];

    /// <summary>For a text on paper.</summary>
    public static Colour OnPaper(this Rarity rarity) => s_onPaper[(int)rarity];

    /// <summary>
    /// Compares by enum order: R gives "", SR gives "SR".
    /// </summary>
    public static string Letters(this Rarity rarity) => rarity >= Rarity.SR ? rarity.ToString() : "";
}
