using static Wire.ProtocolIds;

namespace Server;

/// <summary>The client is ready to leave for another zone, as <see cref="Character.TravelTo"/> told it.</summary>
public sealed class ZoneChangeAccepted : IGameRequest
{
    public int Id => CL_ZONE_CHANGE_REQUEST_RESULT_OK;

    public void Answer(ref MessageFields fields, Player player) => Logout.Send(player, Logout.ChangeZone);
}
