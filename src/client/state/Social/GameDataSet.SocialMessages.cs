/*
 * Takes the server's messages on friends, guilds and the party; each handler goes straight to
 * NotBuilt.Yet without reading its body or bytes.
 */
namespace yxMobile;

/// <summary>What the server tells of other players.</summary>
public sealed partial class GameDataSet
{
    public void recvFriendSetMemoResult(BinaryAdapter body) => NotBuilt.Yet();

    public void renewFriendCommandNotify3FromByte(BinaryAdapter body) => NotBuilt.Yet();

    public void renewFriendList3FromByte(BinaryAdapter body) => NotBuilt.Yet();

    public void renewGuildListFromByte(byte[] bytes, int length) => NotBuilt.Yet();

    public void renewPartyMemberFromByte(byte[] bytes, int length) => NotBuilt.Yet();
}
