using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player talks to somebody. This comes every time, also when the client knows the talk already.</summary>
public sealed class TalkBegun : IGameRequest
{
    public int Id => CL_NPC_ACTION_LOGING_NORTIFY;

    public void Answer(ref MessageFields fields, Player player)
    {
        Character me = player.Here;
        fields.Number("character", me.Id, me.Id);
        if (me.Zone.Find(Being.People, fields.Number("villager")) is Villager villager)
        {
            player.World.Raise(feature => feature.Talked(me, villager));
        }
    }
}
