namespace Server;

/// <summary>How a request about a guild ends, in the client's numbers.</summary>
internal enum GuildAnswer
{
    Done = 1, NameTaken = -2, TooLittleMoney = -4, NoRight = -105, NoMember = -106, NoGuild = -110, NameTooLong = -114, CommentTooLong = -115
}

internal static class GuildAnswers
{
    private const int LongestName = 20, LongestComment = 512;

    /// <summary>The client has the request; the outcome comes in another message.</summary>
    public static void Confirm(this Player player, int id) => player.Answer(id, GuildAnswer.Done);

    public static void Answer(this Player player, int id, GuildAnswer answer, Action<MessageWriter>? more = null) => player.Send(id, to =>
    {
        to.Number("result", (int)answer);
        if (answer == GuildAnswer.Done)
        {
            more?.Invoke(to);
        }
    });

    public static GuildAnswer CheckName(string name) => WidthOf(name) <= LongestName ? GuildAnswer.Done : GuildAnswer.NameTooLong;

    public static GuildAnswer CheckComment(string comment) => WidthOf(comment.Replace("@n", "")) <= LongestComment ? GuildAnswer.Done : GuildAnswer.CommentTooLong;

    /// <summary>Letters above Latin-1 count twice, but for narrow Japanese ones.</summary>
    private static int WidthOf(string text) => text.Sum(static c => c > 255 && c is not (>= '\uFF61' and <= '\uFF9F' or '\u203E') ? 2 : 1);
}
