using System.Text;

namespace Server;

/// <summary>The page on which a master chooses the guild's icon. Its links are good for one choice, as they stay in the browser's history.</summary>
public sealed class GuildIconPage : IWebRequest
{
    private const string Title = "Guild icon";

    /// <summary>Whoever loads a page again comes with a token that was used.</summary>
    internal static readonly Page OpenAgain =
        new(Title, "<p>もう一度ゲームから開いてください。</p><p>Please open this page from the game again.</p><p>請從遊戲中重新開啟此頁面。</p>");

    public string Path => "/web_guild_make_icon_url";

    public object Answer(Fields fields, LocalWorld world)
    {
        if (world.Accounts.Visit(fields.Text("token")) is not { } account)
        {
            return OpenAgain;
        }
        string token = world.Accounts.MakeToken(account.ConnectId);
        var choices = new StringBuilder();
        foreach (string name in GuildIcon.Names)
        {
            choices.Append($"<p><a href=\"{GuildIconChoice.Address}?token={token}&icon={name}\"><img width=128 src=\"{GuildIcon.Folder}{name}\"></a></p>");
        }
        return new Page(Title, choices.ToString());
    }
}
