/*
 * Lets the master change another member's role, shows the change to all members online and tells
 * the one concerned. Handing over the lead changes two roles at once, so the guild keeps a single
 * master.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>The master gives a member another role. Who makes somebody else the master is a member like the others afterwards.</summary>
public sealed class GuildRoleRequest : IGameRequest
{
    private static readonly Words s_leads = new("ギルド「{0}」のマスターになりました。", "You are now the master of \"{0}\".", "你成為公會「{0}」的會長了。"),
        s_helps = new("ギルド「{0}」の副マスターになりました。", "You are now an officer of \"{0}\".", "你成為公會「{0}」的副會長了。"),
        s_rests = new("ギルド「{0}」の副マスターではなくなりました。", "You are no longer an officer of \"{0}\".", "你不再是公會「{0}」的副會長。");

    public int Id => CL_GUILD_MEMBER_PERMISSION_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        (Guild guild, GuildMember me) = Guilds.Own(player, fields.Text("guild"), SV_GUILD_MEMBER_PERMISSION_NOTIFY);
        GuildMember? member = guild.Find(fields.Text("member"));
        var role = (GuildRole)fields.Number("role", (int)GuildRole.Master, (int)GuildRole.Member);
        player.Confirm(SV_GUILD_MEMBER_PERMISSION_RESULT);
        // Only a new vice master needs a free place: with two of two taken, a third is refused.
        // Masters cannot change their own role.
        bool isAllowed = me.Role == GuildRole.Master && member is not null && member != me && (role != GuildRole.Vice || guild.Vices < guild.MostVices);
        if (isAllowed)
        {
            // The sender steps down only when giving the lead away; with any other role they stay
            // master.
            me.Role = role == GuildRole.Master ? GuildRole.Member : me.Role;
            member!.Role = role;
            Guilds.Tell(guild, player.World);
            Words news = role switch { GuildRole.Master => s_leads, GuildRole.Vice => s_helps, _ => s_rests };
            Guilds.Inform(member, news.Naming(guild.Name), player.World);
        }
        // A missing member is reported before a missing right, so a sender who is not master also
        // gets NoMember for an unknown account.
        player.Answer(SV_GUILD_MEMBER_PERMISSION_NOTIFY, isAllowed ? GuildAnswer.Done : member is null ? GuildAnswer.NoMember : GuildAnswer.NoRight);
    }
}
