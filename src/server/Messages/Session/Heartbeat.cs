using static Wire.ProtocolIds;

namespace Server;

/// <summary>The client waits for something and shows that it is there.</summary>
public sealed class Heartbeat : IGameRequest
{
    public int Id => CL_HEARTBEAT_NOTIFY;

    public void Answer(ref MessageFields fields, Player player) => player.Send(SV_HEARTBEAT_RESPONSE, static _ => { });
}
