namespace Kit;

/// <summary>The one family of the interface, in three weights.</summary>
public static class Fonts
{
    private static Font? s_medium, s_bold, s_black;

    public static Font? Medium => s_medium ??= Load("ZenMaruGothic_500Medium", 0);

    public static Font? Bold => s_bold ??= Load("ZenMaruGothic_700Bold", 0.014f);

    public static Font? Black => s_black ??= Load("ZenMaruGothic_900Black", 0.028f);

    public static Font? Of(int weight) => weight >= 900 ? Black : weight >= 700 ? Bold : Medium;

    /// <param name="strengthen">Brings the Chinese characters, which come from a font of medium weight, to the same strength.</param>
    private static Font? Load(string name, float strengthen)
    {
        Font? font = BuiltIn.Load<Font>($"fonts/{name}");
        if (font is not null)
        {
            font.Strengthen = strengthen;
        }
        return font;
    }
}
