/*
 * Passes guild messages to the parts of the guild window that read them. ListenToGuilds registers
 * nearly all of them through ToGuild, which looks for the window when a message arrives and drops
 * the message if there is none. The guild list and the answers to applications take other ways, so
 * they don't depend on that window.
 */
namespace yxMobile;

/// <summary>Guilds. Their window takes the answers while it is open.</summary>
public sealed partial class RecvMessageMainGame
{
    private void ListenToGuilds(RecvMessage rm)
    {
        Pass(rm, SV_SNS_GUILD_LIST_NOTIFY, static (game, bytes, length) => game.renewGuildListFromByte(bytes, length));
        addProtocolFuncMap(rm, SV_GUILD_COMMAND_NOTIFY, static (game, body) =>
        {
            int result = body.readInt32();
            int command = body.readInt32();
            int param = body.readInt32();
            // Commands other than 0 and 1 are read but go no further.
            if (command is 0 or 1)
            {
                game.m_guildApplyWindow.recvGuildCommandNotify(result, command, param);
            }
        });
        // From here on requests mostly have two messages, a RESULT and a NOTIFY, and both go to
        // the same part of the window so that it sees the whole exchange.
        ToGuild(rm, SV_GUILD_CREATE_RESULT, static (window, body) => window.m_guildCreateWindow.recvGuildCreateResult(body));
        ToGuild(rm, SV_GUILD_CREATE_NOTIFY, static (window, body) => window.m_guildCreateWindow.recvGuildCreateNotify(body));
        ToGuild(rm, SV_GUILD_INFO_RESULT, static (window, body) => window.m_guildInfoWindow.recvGuildInfoResult(body));
        ToGuild(rm, SV_GUILD_INFO_NOTIFY, static (window, body) => window.m_guildInfoWindow.recvGuildInfoNotify(body));
        ToGuild(rm, SV_GUILD_INFO_EDIT_RESULT, static (window, body) => window.m_guildInfoWindow.recvGuildInfoEditResult(body));
        ToGuild(rm, SV_GUILD_INFO_EDIT_NOTIFY, static (window, body) => window.m_guildInfoWindow.recvGuildInfoEditNotify(body));
        ToGuild(rm, SV_GUILD_MEMBER_LEAVE_RESULT, static (window, body) => window.m_guildInfoWindow.recvGuildMemberLeaveResult(body));
        ToGuild(rm, SV_GUILD_MEMBER_LEAVE_NOTIFY, static (window, body) => window.m_guildInfoWindow.recvGuildMemberLeaveNotify(body));
        ToGuild(rm, SV_GUILD_MEMBER_PERMISSION_RESULT, static (window, body) => window.m_guildMemberListWindow.recvGuildMemberPermissionResult(body));
        ToGuild(rm, SV_GUILD_MEMBER_PERMISSION_NOTIFY, static (window, body) => window.m_guildMemberListWindow.recvGuildMemberPermissionNotify(body));
        ToGuild(rm, SV_GUILD_FUND_DEPOSIT_RESULT, static (window, body) => window.m_guildFundPaymentWindow.recvGuildFundDepositResult(body));
        ToGuild(rm, SV_GUILD_FUND_DEPOSIT_NOTYFY, static (window, body) => window.m_guildFundPaymentWindow.recvGuildFundDepositNotify(body));
        ToGuild(rm, SV_GUILD_FUND_HISTORY_RESULT, static (window, body) => window.m_guildFundPaymentWindow.recvGuildFundHistoryResult(body));
        ToGuild(rm, SV_GUILD_FUND_HISTORY_NOTYFY, static (window, body) => window.m_guildFundPaymentWindow.recvGuildFundHistoryNotify(body));
        ToGuild(rm, SV_GUILD_FUND_ITEM_BUY_RESULT, static (window, body) => window.m_guildFundItemListWindow.recvGuildFundItemBuyResult(body));
        ToGuild(rm, SV_GUILD_FUND_ITEM_BUY_NOTYFY, static (window, body) => window.m_guildFundItemListWindow.recvGuildFundItemBuyNotyfy(body));
        // Goes to the info window, not to the item list window that takes the two purchase
        // messages above.
        ToGuild(rm, SV_GUILD_FUND_ITEM_INFO_NOTYFY, static (window, body) => window.m_guildInfoWindow.recvGuildFundItemInfoNotyfy(body));
        ToGuild(rm, SV_GUILD_ONLINE_LIST_NOTYFY, static (window, body) => window.m_guildInfoWindow.recvGuildOnlineListNotify(body));
    }

    /// <summary>
    /// Wraps a handler so that it gets the window in place of the game. The lambda can't be static
    /// like the others, because it captures take.
    /// </summary>
    private void ToGuild(RecvMessage rm, int id, Action<GuildWindow, BinaryAdapter> take) => addProtocolFuncMap(rm, id, (game, body) =>
    {
        // The pattern fails if either the outer or the inner window is null. It is tested for each
        // message and not at registration, so a window made later still gets its messages; without
        // one, the body stays unread.
        if (game.m_guildWindow is { m_guildWindow: { } window })
        {
            take(window, body);
        }
    });
}
