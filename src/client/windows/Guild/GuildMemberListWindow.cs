/*
 * Answers both messages about a member's permission with NotBuilt.Yet, leaving their bodies
 * unread.
 */
namespace yxMobile;

/// <summary>The members of a guild.</summary>
public sealed partial class GuildMemberListWindow : Behaviour
{
    public void recvGuildMemberPermissionNotify(BinaryAdapter body) => NotBuilt.Yet();

    public void recvGuildMemberPermissionResult(BinaryAdapter body) => NotBuilt.Yet();
}
