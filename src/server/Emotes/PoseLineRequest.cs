using static Wire.ProtocolIds;

namespace Server;

/// <summary>The character bows, waves or the like to another player, who reads of it. The client has the lines.</summary>
public sealed class PoseLineRequest : IGameRequest
{
    public int Id => CL_EMOTE_MESSAGE_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        Character me = player.Here;
        var target = me.Zone.Find(fields.Number("target group", Being.Players, Being.Players), fields.Number("target")) as Character;
        int line = fields.Number("line");
        if (target is not null && !BlockedAccounts.Has(target, me))
        {
            target.Player?.Send(SV_EMOTE_MESSAGE_NOTIFY, to => to
                .Number("line", line)
                .Text16("from", me.Name)
                .Text16("target", target.Name));
        }
    }
}
