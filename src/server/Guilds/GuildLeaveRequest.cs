using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player leaves the guild, or sends a member away. The master goes last, and the guild with them.</summary>
public sealed class GuildLeaveRequest : IGameRequest
{
    public int Id => CL_GUILD_MEMBER_LEAVE_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        (Guild guild, GuildMember me) = Guilds.Own(player, fields.Text("guild"), SV_GUILD_MEMBER_LEAVE_NOTIFY);
        string account = fields.Text("member");
        GuildMember? leaves = account.Length == 0 ? me : guild.Find(account);
        player.Confirm(SV_GUILD_MEMBER_LEAVE_RESULT);
        bool mayGo = leaves == me ? me.Role != GuildRole.Master || guild.Members.Count == 1
            : leaves is { Role: not GuildRole.Master } && me.Role is GuildRole.Master or GuildRole.Vice;
        if (mayGo)
        {
            player.World.Feature<Guilds>().Leave(guild, leaves!, player.World);
        }
        player.Answer(SV_GUILD_MEMBER_LEAVE_NOTIFY, mayGo ? GuildAnswer.Done : GuildAnswer.NoRight, to => to
            .Byte("members", guild.Members.Count)
            .Byte("most members", guild.MostMembers));
    }
}
