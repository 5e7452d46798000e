namespace yxMobile;

/// <summary>Texts from outside the game.</summary>
internal static class PlainText
{
    /// <summary>Shows a text as it is, without the game's colour codes.</summary>
    public static void Plain(this Label label, string text)
    {
        label.UseCodes = false;
        label.Text = text;
    }
}
