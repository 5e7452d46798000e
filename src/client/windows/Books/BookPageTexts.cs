namespace yxMobile;

/// <summary>Takes the texts of a page apart, and turns their marks into those of the interface.</summary>
public static class BookPageTexts
{
    private const string ColourMark = "@c", TurnPage = "←ページをめくって";
    private const int ColourLength = 6;

    /// <summary>The word before the reward in a hint.</summary>
    public static string RewardMarker(string language) => language switch { "ja" => "報酬詳細", "zh-tw" => "報酬詳情", _ => "Reward Detail" };

    /// <summary>
    /// Parts a hint at the marker. On the first page the character before it, a line break, belongs to neither part; a later page goes to the
    /// reward as a whole.
    /// </summary>
    public static (string Hint, string Reward) Split(string text, string marker)
    {
        string[] pages = text.Split(FormatTextCodeToUICode.PageEnd);
        int page = Array.FindIndex(pages, one => one.Contains(marker));
        if (page < 0)
        {
            return (text, "");
        }
        if (page > 0)
        {
            return (string.Join(FormatTextCodeToUICode.PageEnd, pages[..page]), Join(pages[page..]));
        }
        int at = pages[0].IndexOf(marker, StringComparison.Ordinal);
        return (pages[0][..Math.Max(at - 1, 0)], pages[0][at..] + (pages.Length > 1 ? FormatTextCodeToUICode.PageEnd : "") + Join(pages[1..]));

        static string Join(string[] pages) => string.Concat(pages.Select(static one => one.TrimEnd('\n')));
    }

    /// <summary>Without what only a book of paper needs.</summary>
    public static string Story(string text) => text.Split(TurnPage)[0];

    public static string ToMarkup(string text)
    {
        text = text.Replace("@n\n", "\n").Replace(FormatTextCodeToUICode.PageEnd, "\n").Replace("@n", "\n").Trim('\n');
        for (int at = text.IndexOf(ColourMark, StringComparison.Ordinal); at >= 0; at = text.IndexOf(ColourMark, StringComparison.Ordinal))
        {
            int from = at + ColourMark.Length, to = Math.Min(from + ColourLength, text.Length);
            text = to - from == ColourLength ? $"{text[..at]}[{text[from..to]}]{text[to..]}" : text.Remove(at, ColourMark.Length);
        }
        return text;
    }
}
