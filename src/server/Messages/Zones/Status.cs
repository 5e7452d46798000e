using static Wire.ProtocolIds;

namespace Server;

/// <summary>The client has lost track of its own status.</summary>
public sealed class Status : IGameRequest
{
    public int Id => CL_MY_PLSTATUS_REQUEST12;

    public void Answer(ref MessageFields fields, Player player) => StatusImage.Send(player.Here);
}
