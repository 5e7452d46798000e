namespace Kit;

/// <summary>Gives the toolkit the game's pictures and its font.</summary>
public static class Skin
{
    /// <summary>Reads the pictures and all weights of the font. Any thread.</summary>
    public static void Load(string language)
    {
        AtlasOf(language);
        _ = (Fonts.Medium, Fonts.Bold, Fonts.Black);
    }

    /// <param name="language">"ja", "en" or "zh-tw": some sprites hold words.</param>
    public static void Wear(string language)
    {
        Atlas.Default = AtlasOf(language);
        Font.Default = Fonts.Bold;
        Label.CodeColours = Tones.OfCode;
    }

    private static Atlas? AtlasOf(string language) => BuiltIn.Load<Atlas>($"UI/UI01Atlas_{language}");
}
