/*
 * Replaces the guild's comment if its master sends one that passes CheckComment. Guilds.Own ends
 * the request with an exception if another guild is named.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>The master writes the guild's introduction anew.</summary>
public sealed class GuildInfoEditRequest : IGameRequest
{
    public int Id => CL_GUILD_INFO_EDIT_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        (Guild guild, GuildMember me) = Guilds.Own(player, fields.Text("guild"), SV_GUILD_INFO_EDIT_NOTIFY);
        string comment = fields.Line("comment", shortest: 1, longest: 2048);
        player.Confirm(SV_GUILD_INFO_EDIT_RESULT);
        // The role is checked first, so others get NoRight whatever they wrote.
        GuildAnswer answer = me.Role == GuildRole.Master ? GuildAnswers.CheckComment(comment) : GuildAnswer.NoRight;
        if (answer == GuildAnswer.Done)
        {
            guild.Comment = comment;
        }
        player.Answer(SV_GUILD_INFO_EDIT_NOTIFY, answer);
    }
}
