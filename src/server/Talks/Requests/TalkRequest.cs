using static Wire.ProtocolIds;

namespace Server;

/// <summary>The client asks for the commands of an event.</summary>
public sealed class TalkRequest : IGameRequest
{
    public int Id => CL_NPC_ACTION_SELSTART;

    public void Answer(ref MessageFields fields, Player player)
    {
        Character me = player.Here;
        fields.Number("character", me.Id, me.Id);
        int villager = fields.Number("villager", 0);
        Talks.Send(me, villager, fields.Number("event"));
    }
}
