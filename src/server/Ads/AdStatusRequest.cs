using static Wire.ProtocolIds;

namespace Server;

/// <summary>The client wants to know which ads pay today.</summary>
public sealed class AdStatusRequest : IGameRequest
{
    public int Id => CL_REWARD_AD_STATUS_REQUEST;

    public void Answer(ref MessageFields fields, Player player) => player.Roster.State<WatchedAds>().Tell(player);
}
