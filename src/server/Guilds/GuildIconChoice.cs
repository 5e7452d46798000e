/*
 * Takes the choice made on the icon page: the token gives the account, and Guilds decides whether
 * that account may set the icon.
 */
namespace Server;

/// <summary>The master has chosen an icon in the browser.</summary>
public sealed class GuildIconChoice : IWebRequest
{
    public const string Address = "/guild_icon_choice";

    public string Path => Address;

    public object Answer(Fields fields, LocalWorld world)
    {
        // An unknown name throws here, before the token is visited.
        string icon = fields.OneOf("icon", GuildIcon.Names);
        if (world.Accounts.Visit(fields.Text("token")) is not { } account)
        {
            return GuildIconPage.OpenAgain;
        }
        // Held over check and change together, so nothing else that takes the gate comes between.
        lock (world.Gate)
        {
            bool isChosen = world.Feature<Guilds>().ChooseIcon(account.ConnectId, GuildIcon.Folder + icon, world);
            return new Page("Guild icon", isChosen
                ? "<p>できました！ゲームに戻ってください。</p><p>Done! Go back to the game.</p><p>完成！請回到遊戲。</p>"
                : "<p>いまはかえられません。</p><p>It cannot be changed now.</p><p>目前無法更換。</p>");
        }
    }
}
