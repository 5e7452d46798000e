namespace yxMobile;

/// <summary>Texts with names that players have chosen: what looks like a mark in a name is only letters.</summary>
internal static class ChosenNames
{
    public static string Naming(this string text, string name) => text.Replace("{0}", name.Replace("@", "@@"));

    public static string Naming(this string text, string name, string second) => text.Naming(name).Replace("{1}", second.Replace("@", "@@"));

    /// <summary>For dialogs whose texts need no colours.</summary>
    public static void ShowNames(this DialogFrame paper) => paper.Message.UseCodes = paper.Detail.UseCodes = false;
}
