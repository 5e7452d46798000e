using static Wire.ProtocolIds;

namespace Server;

/// <summary>How long a message takes.</summary>
public sealed class Ping : IGameRequest
{
    private const int OwnTime = 10;

    public int Id => CL_CLIENT_PING_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        int time = fields.Number("time");
        fields.Number("last time");
        player.Send(SV_CLIENT_PING_RESPONSE, to => to
            .Number("time", time)
            .Number("own time", OwnTime)
            .Number("own average", OwnTime));
    }
}
