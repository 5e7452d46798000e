/*
 * Settles the invitation that Membership.InvitedBy holds for the player. Without one the player
 * hears that it is too late; otherwise Join tries to make the party, or a host who is a player in
 * the world hears of the refusal.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player joins, or does not want to.</summary>
public sealed class InvitationAnswer : IGameRequest
{
    private const int Accepts = 0, Later = 2;

    private static readonly Words s_declined = new("{0}さんは招待をことわりました。", "{0} declined the invitation.", "{0}拒絕了邀請。"),
        s_tooLate = new("その招待はもう使えません。", "That invitation is no longer open.", "這個邀請已經失效。");

    public int Id => CL_PARTY_INVITE_RESULT;

    public void Answer(ref MessageFields fields, Player player)
    {
        int answer = fields.Number("answer", Accepts, Later);
        Character me = player.Here;
        Membership own = me.State<Membership>();
        if (own.InvitedBy is not { } host)
        {
            player.Inform(s_tooLate);
            return;
        }
        // Cleared before the outcome is known, so an invitation takes one answer even when joining
        // then fails.
        own.InvitedBy = null;
        if (answer == Accepts)
        {
            Join(me, host);
        }
        else
        {
            (host as Character)?.Player?.Inform(s_declined.Naming(me.Name));
        }
    }

    /// <summary>A made-up player gives the lead to the one who plays.</summary>
    private static void Join(Character me, Being host)
    {
        // The first argument must lead or have no party. With a Traveller as host the player comes
        // first, and Join fails if that host has found a party since.
        if (!(host is Traveller ? Party.Join(me, host) : Party.Join(host, me)))
        {
            me.Player!.Inform(s_tooLate);
        }
    }
}
