namespace yxMobile;

/// <summary>Finds what the guide says among the texts, and marks it.</summary>
public static class ZozavurUtil
{
    private const string m_zozavurMarker = "zozavur", PageEnd = "@p";

    /// <summary>The guide's names.</summary>
    private static readonly int[] s_keywords = [745, 746, 747];

    public static string getZozavurMarker() => m_zozavurMarker;

    /// <returns>True when the guide is named.</returns>
    public static bool findZozavurKeyword(string? text) =>
        !string.IsNullOrEmpty(text) && Array.Exists(s_keywords, k => Util.getGameMessage(k) is { Length: > 0 } word && text.Contains(word, StringComparison.Ordinal));

    /// <summary>Gives the guide's pages its mark and its colour.</summary>
    public static string convertZozavurControlMessage(string message) =>
        string.Join(PageEnd, message.Split(PageEnd).Select(static page => findZozavurKeyword(page) ? $"@m[{m_zozavurMarker}]@cC0FFC0{page}@cdefault" : page));
}
