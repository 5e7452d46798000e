/*
 * Keeps the open invitations, at most one for each invited being, and carries them to their end.
 * Invite opens one; Accept, Refuse, Withdraw and Leaving remove it and tell those concerned. The
 * first three of these go through Close, which lets only the matching pair of inviter and invited
 * proceed, so a late or mistaken answer changes nothing.
 */
using static Wire.ProtocolIds;

namespace Server;

/// <summary>Invitations that wait for an answer. Made-up players without a guild accept after a moment.</summary>
public sealed class GuildInvitations : IFeature
{
    private const double SecondsToAnswer = 1.5;

    /// <summary>By the one who is invited: who asks.</summary>
    private readonly Dictionary<Being, Being> _open = [];

    /// <summary>What the client is told.</summary>
    public enum Notice
    {
        /// <summary>
        /// Sent as numbers: Invited is 0, Joined 1, Failed 2, Busy 3, and 4 is left out.
        /// </summary>
        Invited, Joined, Failed, Busy, Withdrawn = 5, Refused = 6
    }

    /// <summary>The inviter needs the right and room, the other no guild.</summary>
    public void Invite(Being inviter, Being? invited)
    {
        // IsPossible is false for null, so the lookup after it and the code below can count on
        // somebody being there.
        if (!IsPossible(inviter, invited) || _open.ContainsKey(invited!))
        {
            Tell(inviter, invited is not null && _open.ContainsKey(invited) ? Notice.Busy : Notice.Failed, invited);
            return;
        }
        if (!Questions.MayAsk(inviter, invited!))
        {
            Tell(inviter, Notice.Busy, invited);
            return;
        }
        _open[invited!] = inviter;
        Tell(invited!, Notice.Invited, inviter);
        if (invited is Traveller)
        {
            LocalWorld world = inviter.Zone.World;
            // The invitation may be withdrawn within this time; Accept then finds nothing to close
            // and does nothing.
            world.Feature<SmallTalk>().After(SecondsToAnswer, world, () => Accept(invited, inviter));
        }
    }

    public void Accept(Being invited, Being? inviter)
    {
        if (!Close(invited, inviter))
        {
            return;
        }
        // Checked again, as things may have changed since the invitation: the guild may have
        // filled up, or one of them may have gone to another zone.
        bool joins = IsPossible(inviter!, invited);
        if (joins)
        {
            Guilds.Join(Guilds.Of(inviter!)!, invited);
        }
        Tell(invited, joins ? Notice.Joined : Notice.Failed, inviter);
        Tell(inviter!, joins ? Notice.Joined : Notice.Failed, invited);
    }

    /// <summary>The one who was asked says no, or cannot be asked now.</summary>
    public void Refuse(Being invited, Being? inviter, Notice how)
    {
        if (Close(invited, inviter))
        {
            Tell(inviter!, how, invited);
        }
    }

    public void Withdraw(Being inviter, Being? invited)
    {
        if (invited is not null && Close(invited, inviter))
        {
            Tell(invited, Notice.Withdrawn, inviter);
            Tell(inviter, Notice.Withdrawn, invited);
        }
    }

    /// <summary>Nobody waits for someone who is gone.</summary>
    public void Leaving(Character character)
    {
        // Copied first, as the loop removes entries from the dictionary it was read from.
        foreach ((Being invited, Being inviter) in _open.Where(open => open.Key == character || open.Value == character).ToArray())
        {
            _open.Remove(invited);
            // The notice goes to the one who stays, whichever side that is.
            Tell(invited == character ? inviter : invited, Notice.Failed, character);
        }
    }

    /// <summary>
    /// Both must be in the same zone, and null fails the first pattern.
    /// </summary>
    private static bool IsPossible(Being inviter, Being? invited) => invited is { Group: Being.Players } && invited.Zone == inviter.Zone
        && Guilds.RoleOf(inviter) is GuildRole.Master or GuildRole.Vice && Guilds.Of(inviter) is { IsFull: false } && Guilds.Of(invited) is null;

    /// <summary>
    /// A being that is no Character, or has no Player, is told nothing.
    /// </summary>
    private static void Tell(Being to, Notice notice, Being? other) => (to as Character)?.Player?.Send(SV_GUILD_COMMAND_NOTIFY, fields => fields
        .Number("notice", (int)notice)
        .Number("command", 0)
        .Number("other", other?.Id ?? 0));

    /// <summary>
    /// True only if this inviter's invitation was open, and it is removed in the same step, so it
    /// can be used once.
    /// </summary>
    private bool Close(Being invited, Being? inviter) => inviter is not null && _open.GetValueOrDefault(invited) == inviter && _open.Remove(invited);
}
