using static Wire.ProtocolIds;

namespace Server;

/// <summary>The client has lost track of the members' values.</summary>
public sealed class PartyValuesRequest : IGameRequest
{
    public int Id => CL_PARTY_STATUS_REQUEST7;

    public void Answer(ref MessageFields fields, Player player) => Party.Of(player.Here)?.Tell();
}
