using static Wire.ProtocolIds;

namespace Server;

/// <summary>The client has built the zone anew: the player is behind the character again.</summary>
public sealed class ReconnectOnMap : IGameRequest
{
    public int Id => CL_RECONNECT_ONMAP_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        fields.Number("version", Login.Version, Login.Version);
        fields.Number("count", 0);
        fields.Skip("chat logs", 3 * 4);
        OnMap.Enter(player);
    }
}
