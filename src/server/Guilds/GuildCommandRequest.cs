/*
 * Passes a player's guild command on to GuildInvitations, which keeps the open invitations and
 * sends the notices. The other person is looked up by id among the people of the player's world,
 * and the pair of command and detail code picks the method to call.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>A player invites another one into a guild, or answers an invitation.</summary>
public sealed class GuildCommandRequest : IGameRequest
{
    /// <summary>
    /// The first two are commands, the rest are details of an answer. Under Inviting, 0 invites and
    /// anything else withdraws.
    /// </summary>
    private const int Inviting = 0, Answering = 1, Accepts = 0, Refuses = 1, IsBusy = 2, IsAsked = 3;

    public int Id => CL_GUILD_COMMAND_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        int command = fields.Number("command", Inviting, Answering);
        int otherId = fields.Number("other");
        int what = fields.Number("what", Accepts, IsAsked);
        fields.Text("account");
        Character me = player.Here;
        // Null when nobody has this id; the methods called below accept that.
        Being? other = ChatRequest.People(player.World).FirstOrDefault(one => one.Id == otherId);
        GuildInvitations invitations = player.World.Feature<GuildInvitations>();
        switch (command, what)
        {
            case (Inviting, 0):
                invitations.Invite(me, other);
                break;
            case (Inviting, _):
                invitations.Withdraw(me, other);
                break;
            case (Answering, Accepts):
                invitations.Accept(me, other);
                break;
            case (Answering, Refuses):
                invitations.Refuse(me, other, GuildInvitations.Notice.Refused);
                break;
            // Answering with IsAsked matches no case, so the invitation stays open.
            case (Answering, IsBusy):
                invitations.Refuse(me, other, GuildInvitations.Notice.Busy);
                break;
        }
    }
}
