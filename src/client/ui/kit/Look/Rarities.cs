namespace Kit;

public static class Rarities
{
    private static readonly Colour[] s_colours = [.. new[] { "C3CBE6", "8FE07A", "74BEFF", "CBA6FF", "FFB655", "FF96BE" }.Select(static c => Colour.Hex(c))];

    public static Colour Tone(this Rarity rarity) => s_colours[(int)rarity];

    public static string Letters(this Rarity rarity) => rarity >= Rarity.SR ? rarity.ToString() : "";
}
