using System.Text;

namespace Server;

/// <summary>The page on which a master chooses the guild's icon. It opens with a token of the portal; choosing needs no other.</summary>
public sealed class GuildIconPage : IWebRequest
{
    private const string Title = "Guild icon";

    public string Path => "/web_guild_make_icon_url";

    public object Answer(Fields fields, LocalWorld world)
    {
        if (world.Accounts.SignIn(fields.Text("token")) is not { } visit)
        {
            // Whoever loads it again comes with a token that was used
            return new Page(Title, "<p>もう一度ゲームから開いてください。</p><p>Please open this page from the game again.</p><p>請從遊戲中重新開啟此頁面。</p>");
        }
        var choices = new StringBuilder();
        foreach (string name in GuildIcon.Names)
        {
            choices.Append($"<p><a href=\"{GuildIconChoice.Address}?session={visit.Session}&icon={name}\"><img width=128 src=\"{GuildIcon.Folder}{name}\"></a></p>");
        }
        return new Page(Title, choices.ToString());
    }
}
