/*
 * Answers both messages about founding a guild with NotBuilt.Yet, leaving their bodies unread.
 */
namespace yxMobile;

/// <summary>Founds a guild.</summary>
public sealed partial class GuildCreateWindow : Behaviour
{
    public void recvGuildCreateNotify(BinaryAdapter body) => NotBuilt.Yet();

    public void recvGuildCreateResult(BinaryAdapter body) => NotBuilt.Yet();
}
