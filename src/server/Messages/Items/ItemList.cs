using static Wire.ProtocolIds;

namespace Server;

/// <summary>What the character carries.</summary>
public sealed class ItemList : IGameRequest, IFeature
{
    public int Id => CL_ITEMLIST_REQUEST;

    public void Answer(ref MessageFields fields, Player player) => Send(player);

    public void Entered(Character character) => Send(character.Player!);

    internal static void Send(Player player) => player.Send(SV_SYNC_ITEMDATA_LIST_NOTIFY, to => player.Here.Bag.Write(to.Raw, player.Language));
}
