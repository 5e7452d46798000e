/*
 * Removes the sender or another member from the guild, tells those concerned, and answers with the
 * new member count. Guilds.Leave does the removal and drops a guild that is left empty.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player leaves the guild, or sends a member away. The master goes last, and the guild with them.</summary>
public sealed class GuildLeaveRequest : IGameRequest
{
    private static readonly Words s_removed = new("ギルド「{0}」からはずされました。", "You were removed from the guild \"{0}\".", "你被移出了公會「{0}」。"),
        s_left = new("{0}さんがギルドから抜けました。", "{0} has left the guild.", "{0}離開了公會。");

    public int Id => CL_GUILD_MEMBER_LEAVE_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        (Guild guild, GuildMember me) = Guilds.Own(player, fields.Text("guild"), SV_GUILD_MEMBER_LEAVE_NOTIFY);
        string account = fields.Text("member");
        // An empty name means the sender.
        GuildMember? leaves = account.Length == 0 ? me : guild.Find(account);
        player.Confirm(SV_GUILD_MEMBER_LEAVE_RESULT);
        // Somebody who is no longer in the guild counts as sent away, so the answer is Done.
        bool maySendAway = me.Role is GuildRole.Master or GuildRole.Vice, isGone = leaves is null && maySendAway; // left meanwhile
        // A master among three members may not leave, but one who is alone may. A vice master can
        // send away another vice master, never the master.
        bool mayGo = leaves == me ? me.Role != GuildRole.Master || guild.Members.Count == 1 : leaves is { Role: not GuildRole.Master } && maySendAway;
        if (mayGo)
        {
            // Comes before the messages, so the loop below reaches only those who remain.
            player.World.Feature<Guilds>().Leave(guild, leaves!, player.World);
            if (leaves != me)
            {
                Guilds.Inform(leaves!, s_removed.Naming(guild.Name), player.World);
            }
            guild.Members.ForEach(member => Guilds.Inform(member, s_left.Naming(leaves!.LastCharacter), player.World));
        }
        player.Answer(SV_GUILD_MEMBER_LEAVE_NOTIFY, mayGo || isGone ? GuildAnswer.Done : GuildAnswer.NoRight, to => to
            .Byte("members", guild.Members.Count)
            .Byte("most members", guild.MostMembers));
    }
}
