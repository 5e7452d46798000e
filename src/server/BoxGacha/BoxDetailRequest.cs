using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player has chosen another box.</summary>
public sealed class BoxDetailRequest() : BoxRequest(CL_BOXGACHA_DETAIL_REQUEST, SV_BOXGACHA_DETAIL_RESULT)
{
    protected override void Tell(Player player, PrizeBox box) => box.TellDetail(player);
}
