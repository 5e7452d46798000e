/*
 * Moves money from the character's purse into the guild's fund. The client first gets a
 * confirmation, then the outcome, which carries the fund and the purse only on success.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>A member pays into the guild's fund.</summary>
public sealed class FundDepositRequest : IGameRequest
{
    public int Id => CL_GUILD_FUND_DEPOSIT_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        (Guild guild, GuildMember me) = Guilds.Own(player, fields.Text("guild"), SV_GUILD_FUND_DEPOSIT_NOTYFY);
        long amount = fields.Long("amount");
        Belongings mine = player.Here.Belongings;
        player.Confirm(SV_GUILD_FUND_DEPOSIT_RESULT);
        // Zero and negative amounts stop before Spend and get the same answer as too small a
        // purse. PayIn has to wait for Spend, or the fund would grow by money that nobody paid.
        bool isPaid = amount > 0 && mine.Spend(new Goods(Korb: amount));
        if (isPaid)
        {
            guild.PayIn(me, amount);
        }
        player.Answer(SV_GUILD_FUND_DEPOSIT_NOTYFY, isPaid ? GuildAnswer.Done : GuildAnswer.TooLittleMoney, to => to.Long("fund", guild.Fund).Purse(mine));
    }
}
