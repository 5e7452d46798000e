namespace Kit;

/// <summary>Gives the toolkit the game's pictures and its font.</summary>
public static class Skin
{
    /// <param name="language">"ja", "en" or "zh-tw": some sprites hold words.</param>
    public static void Wear(string language)
    {
        Atlas.Default = BuiltIn.Load<Atlas>($"UI/UI01Atlas_{language}");
        Font.Default = Fonts.Bold;
        Label.CodeColours = Tones.OfCode;
    }
}
