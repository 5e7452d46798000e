/*
 * Buys a guild's next step of some kind out of its fund. Answer looks the item up among the
 * guild's offers, Buy checks right, name and money in that order, and a success goes through
 * Guilds.Tell before the player gets the outcome.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>The master buys something from the fund.</summary>
public sealed class FundPurchase : IGameRequest
{
    public int Id => CL_GUILD_FUND_ITEM_BUY_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        (Guild guild, GuildMember me) = Guilds.Own(player, fields.Text("guild"), SV_GUILD_FUND_ITEM_BUY_NOTYFY);
        int kind = fields.Number("kind"), id = fields.Number("item");
        long price = fields.Long("price");
        string name = fields.Line("new name");
        player.Confirm(SV_GUILD_FUND_ITEM_BUY_RESULT);
        // Id, kind and price must all match an offer. A step that is not the next one, or a price
        // other than the table's, gives null, which Buy answers with NoRight.
        GuildAnswer answer = Buy(guild, me, guild.Offers.FirstOrDefault(item => item.Id == id && item.Kind == kind && item.Price == price), name, player.World);
        if (answer == GuildAnswer.Done)
        {
            Guilds.Tell(guild, player.World);
        }
        player.Answer(SV_GUILD_FUND_ITEM_BUY_NOTYFY, answer, to => to.Number("kind", kind).Long("fund", guild.Fund));
    }

    private static GuildAnswer Buy(Guild guild, GuildMember me, FundItem? item, string name, LocalWorld world)
    {
        if (me.Role != GuildRole.Master || item is null)
        {
            return GuildAnswer.NoRight;
        }
        if (item.Kind == FundItem.NewName && GuildAnswers.CheckName(name) is var wrong and not GuildAnswer.Done)
        {
            return wrong;
        }
        if (item.Kind == FundItem.NewName && world.Feature<Guilds>().IsTaken(name))
        {
            return GuildAnswer.NameTaken;
        }
        // Comes after the other checks because it takes the money and notes the move: a refused
        // name costs nothing.
        if (!guild.Buy(me, item))
        {
            return GuildAnswer.TooLittleMoney;
        }
        guild.Name = item.Kind == FundItem.NewName ? name : guild.Name;
        return GuildAnswer.Done;
    }
}
