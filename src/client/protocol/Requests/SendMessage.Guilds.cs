/*
 * Sends the requests for guilds: founding, information, members and the common fund. Each method
 * writes its arguments into one message and returns what Send gives, so true says nothing about
 * whether the server agreed. No guild state is kept here, and callers pass the guild id wherever
 * the message needs it.
 */
namespace yxMobile;

/// <summary>Guilds.</summary>
public sealed partial class SendMessage
{
    /// <summary>
    /// The account may be null, and is handed to Text as it is.
    /// </summary>
    public bool clientGuildCommandRequest(int guildCommand, int commandId, int param, string? platformAccountId) =>
        Begin(CL_GUILD_COMMAND_REQUEST).Int32(guildCommand).Int32(commandId).Int32(param).Text(platformAccountId).Send();

    public bool clientGuildCerateRequest(string guildName, string guildComment) => Begin(CL_GUILD_CREATE_REQUEST).Text(guildName).Text(guildComment).Send();

    public bool clientGuildInfoRequest(string guildId, int param) => Begin(CL_GUILD_INFO_REQUEST).Text(guildId).Int32(param).Send();

    public bool clientGuildInfoEditRequest(string guildId, string comment) => Begin(CL_GUILD_INFO_EDIT_REQUEST).Text(guildId).Text(comment).Send();

    /// <summary>The player leaves.</summary>
    [Spare]
    public bool clientGuildMemberLeaveRequest(string guildId) => clientGuildMemberLeaveRequest(guildId, "");

    /// <summary>
    /// Serves both cases: with an account it names the member who is to go, and the shorter
    /// overload passes an empty one when the player leaves.
    /// </summary>
    public bool clientGuildMemberLeaveRequest(string guildId, string targetPlatformAccountId) =>
        Begin(CL_GUILD_MEMBER_LEAVE_REQUEST).Text(guildId).Text(targetPlatformAccountId).Send();

    public bool clientGuildMemberPermissionRequest(string guildId, string targetPlatformAccountId, int memberType) =>
        Begin(CL_GUILD_MEMBER_PERMISSION_REQUEST).Text(guildId).Text(targetPlatformAccountId).Int32(memberType).Send();

    public bool clientGuildFundDepositRequest(string guildId, long miniKorb) => Begin(CL_GUILD_FUND_DEPOSIT_REQUEST).Text(guildId).Int64(miniKorb).Send();

    /// <summary>
    /// The limit is written as an Int16, so it has to fit in 16 bits.
    /// </summary>
    public bool clientGuildFundHistoryRequest(string guildId, int historyLimit) =>
        Begin(CL_GUILD_FUND_HISTORY_REQUEST).Text(guildId).Int16(historyLimit).Send();

    /// <summary>
    /// The fund type is sent as the enum's number, and the guild's name closes the message after
    /// the price.
    /// </summary>
    public bool clientGuildFundItemBuyRequest(string guildId, GuildFundItemListWindow.FundType fundType, int fundItemId, long miniKorb, string guildName) =>
        Begin(CL_GUILD_FUND_ITEM_BUY_REQUEST).Text(guildId).Int32((int)fundType).Int32(fundItemId).Int64(miniKorb).Text(guildName).Send();

    public bool clientGuildFundItemInfoRequest() => Begin(CL_GUILD_FUND_ITEM_INFO_REQUEST).Send();
}
