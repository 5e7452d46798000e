using static Wire.ProtocolIds;

namespace Server;

/// <summary>The same request under the id that the client uses for a warp with a price.</summary>
public sealed class PaidAreaWarp : AreaWarp
{
    public override int Id => CL_AREA_WARP_WITH_KORB_REQUEST;
}
