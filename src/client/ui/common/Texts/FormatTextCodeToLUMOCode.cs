namespace yxMobile;

/// <summary>Turns the markup of the game's texts into what labels understand.</summary>
public static partial class FormatTextCodeToLUMOCode
{
    public static string ConvertToLUMOCode(string text) => text.Replace("@n", "\n");
}
