/*
 * Tells the player's gacha points on request, by the account's own TellPoints.
 */
using static Wire.ProtocolIds;

namespace Server;

public sealed class GachaPointRequest : IGameRequest
{
    public int Id => CL_GACHA_POINT_REQUEST;

    public void Answer(ref MessageFields fields, Player player) => player.Roster.State<GachaAccount>().TellPoints(player);
}
