/*
 * Picks the first one around the character who has no party and sends an invitation in that one's
 * name, provided that the character has no party either.
 */
namespace Server;

/// <summary>The nearest made-up player invites the character.</summary>
public sealed class InviteCommand : IChatCommand
{
    public string Usage => "!invite";

    public Words Help => new("近くの冒険者がパーティにさそってくる", "a player nearby invites you to a party", "附近的玩家邀請你加入隊伍");

    public bool Run(Character me, string argument)
    {
        if (Party.Of(me) is null && SmallTalk.Around(me).FirstOrDefault(static one => Party.Of(one) is null) is { } host)
        {
            Invitation.Send(host, me, purpose: 1);
        }
        // Also true when no invitation went out.
        return true;
    }
}
