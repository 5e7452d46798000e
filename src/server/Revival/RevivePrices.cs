using static Wire.ProtocolIds;

namespace Server;

/// <summary>The client asks what it costs to get up on the spot.</summary>
public sealed class RevivePrices : IGameRequest
{
    public int Id => CL_PAY_REVIVE_DATA_REQUEST;

    public void Answer(ref MessageFields fields, Player player) => Revival.TellPrices(player);
}
