using static Wire.ProtocolIds;

namespace Server;

/// <summary>The client wants a talk to start once the player is free.</summary>
public sealed class ReservedTalkRequest : IGameRequest
{
    public int Id => CL_NPC_ACTION_RESERVED_EVENT_ID_STR;

    public void Answer(ref MessageFields fields, Player player)
    {
        Character me = player.Here;
        fields.Number("character", me.Id, me.Id);
        fields.Number("villager", 0);
        Talks.Start(me, NamedTalkRequest.ReadName(ref fields));
    }
}
