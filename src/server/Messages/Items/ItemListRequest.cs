using static Wire.ProtocolIds;

namespace Server;

/// <summary>What the character carries: sent when it enters a zone, and again when the client has lost track.</summary>
public sealed class ItemListRequest : IGameRequest, IFeature
{
    public int Id => CL_ITEMLIST_REQUEST;

    public void Answer(ref MessageFields fields, Player player) => player.Here.Bag.TellAll(player);

    public void Entered(Character character) => character.Bag.TellAll(character.Player!);
}
