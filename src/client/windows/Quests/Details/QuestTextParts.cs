namespace yxMobile;

/// <summary>The text of a quest, cut at the black squares that begin its sections.</summary>
public readonly record struct QuestTextParts(string Title, string ClearCondition, string Reward, string Detail)
{
    private const char Marker = '■';

    /// <summary>Of a colour in front of a marker, in brackets: it belongs to the next section.</summary>
    private const int ColourTag = 8;

    public static QuestTextParts Of(string text)
    {
        string title = CutAt(text, text.IndexOf(Marker));
        text = text[title.Length..];
        string condition = CutAt(text, Next(text));
        text = text[condition.Length..];
        string reward = Next(text) is >= 0 and var next ? CutAt(text, next) : text.Contains(Marker) ? text : "";
        return new(Joined(title), Joined(condition), Joined(reward), text[reward.Length..]);
    }

    /// <summary>The marker of the section after the first one.</summary>
    private static int Next(string text) => text.Length > ColourTag ? text.IndexOf(Marker, ColourTag + 1) : -1;

    private static string CutAt(string text, int marker) =>
        marker <= 0 ? "" : text[..(text[marker - 1] == ']' ? Math.Max(marker - ColourTag, 0) : marker)];

    private static string Joined(string part) => part.Replace("\n\n", "");
}
