/*
 * Receives the messages about a guild's data, its editing, its fund items, leaving members and who
 * is online. Each handler stands alone and calls NotBuilt.Yet, so no body is read and no order
 * between them matters here.
 */
namespace yxMobile;

/// <summary>Shows a guild.</summary>
public sealed partial class GuildInfoWindow : Behaviour
{
    public void recvGuildFundItemInfoNotyfy(BinaryAdapter body) => NotBuilt.Yet();

    public void recvGuildInfoEditNotify(BinaryAdapter body) => NotBuilt.Yet();

    public void recvGuildInfoEditResult(BinaryAdapter body) => NotBuilt.Yet();

    public void recvGuildInfoNotify(BinaryAdapter body) => NotBuilt.Yet();

    public void recvGuildInfoResult(BinaryAdapter body) => NotBuilt.Yet();

    public void recvGuildMemberLeaveNotify(BinaryAdapter body) => NotBuilt.Yet();

    public void recvGuildMemberLeaveResult(BinaryAdapter body) => NotBuilt.Yet();

    public void recvGuildOnlineListNotify(BinaryAdapter body) => NotBuilt.Yet();
}
