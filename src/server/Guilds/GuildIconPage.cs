using System.Text;

namespace Server;

/// <summary>The page on which a master chooses the guild's icon. It opens with a token of the portal; choosing needs no other.</summary>
public sealed class GuildIconPage : IWebRequest
{
    public string Path => "/web_guild_make_icon_url";

    public object Answer(Fields fields, LocalWorld world)
    {
        string token = fields.Text("token", 1);
        if (world.Accounts.SignIn(token) is not { } visit)
        {
            throw Fields.Bad("token");
        }
        var choices = new StringBuilder();
        foreach (string name in GuildIcon.Names)
        {
            choices.Append($"<p><a href=\"{GuildIconChoice.Address}?session={visit.Session}&icon={name}\"><img width=128 src=\"{GuildIcon.Folder}{name}\"></a></p>");
        }
        return new Page("Guild icon", choices.ToString());
    }
}
