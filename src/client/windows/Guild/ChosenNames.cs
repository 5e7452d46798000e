namespace yxMobile;

/// <summary>Texts with names that players have chosen: they stay on their line, and what looks like a mark in a name is only letters.</summary>
internal static class ChosenNames
{
    public static string Naming(this string text, string name) => text.Replace("{0}", Plain(name));

    public static string Naming(this string text, string name, string second) => text.Naming(name).Replace("{1}", Plain(second));

    /// <summary>For dialogs whose texts need no colours.</summary>
    public static void ShowNames(this DialogFrame paper) => paper.Message.UseCodes = paper.Detail.UseCodes = false;

    private static string Plain(string name) => ChatText.OneLine(name, ChatText.LongestName).Replace("@", "@@");
}
