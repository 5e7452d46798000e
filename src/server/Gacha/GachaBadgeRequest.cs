using static Wire.ProtocolIds;

namespace Server;

/// <summary>An offer that the marks on the menu tell of has ended.</summary>
public sealed class GachaBadgeRequest : IGameRequest
{
    public int Id => CL_ITEM_GACHA_BADGE_INFO_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        fields.Text("gacha with a free play");
        player.World.Feature<Gachas>().TellBadges(player);
    }
}
