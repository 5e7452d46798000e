using static Wire.ProtocolIds;

namespace Server;

/// <summary>The gesture was made at another player, who reads of it. A made-up player makes it back.</summary>
public sealed class EmoteLineRequest : IGameRequest
{
    private const double SecondsToAnswer = 1;

    public int Id => CL_EMOTE_TARGET_MESSAGE_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        Character me = player.Here;
        Being? target = me.Zone.Find(fields.Number("target group", Being.Players, Being.Players), fields.Number("target"));
        Emote emote = Emote.Find(fields.Number("emote")) ?? throw Fields.Bad("emote");
        if (target is Character other)
        {
            Tell(emote, me, other);
        }
        else if (target is not null)
        {
            player.World.Feature<SmallTalk>().After(SecondsToAnswer, player.World, () =>
            {
                target.Turn(me.Position);
                emote.Play(target);
                Tell(emote, target, me);
            });
        }
    }

    private static void Tell(Emote emote, Being from, Character target)
    {
        if (!BlockedAccounts.Has(target, from))
        {
            target.Player?.Send(SV_EMOTE_TARGET_MESSAGE_NOTIFY, to => to
                .Text("line", emote.Line)
                .Text16("from", from.Name)
                .Text16("target", target.Name));
        }
    }
}
