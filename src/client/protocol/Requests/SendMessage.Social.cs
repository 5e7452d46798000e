namespace yxMobile;

/// <summary>Friends, blocked players, the search for players, and reports about them.</summary>
public sealed partial class SendMessage
{
    public enum BlockListCommandId
    {
        Register = 1, Unregister
    }

    public void clientFriendCommandRequest(int friendCommand, int commandId, int param, string? platformAccountId) =>
        Begin(CL_FRIEND_COMMAND_REQUEST).Int32(friendCommand).Int32(commandId).Int32(param).Text(platformAccountId).Send();

    [Spare]
    public void clientFriendSetMemoRequest(int characterId, string platformAccountId, string memo) =>
        Begin(CL_FRIEND_SET_MEMO_REQUEST).Int32(characterId).Text(platformAccountId).Text(memo).Send();

    /// <param name="messageKey">The greeting that the player chose.</param>
    public bool clientSnsFriendRequest(string messageKey) => Begin(CL_SNS_FRIEND_COMMAND_NOTIFY).Int32(2).Text(messageKey).Send();

    public bool clientBlockListRequest() => Begin(CL_BLOCKLIST_REQUEST).SendSurely();

    public bool clientBlockListCommandRequest(BlockListCommandId commandId, string targetPlatformAccountId) =>
        Begin(CL_BLOCKLIST_COMMAND_REQUEST).Int32((int)commandId).Text(targetPlatformAccountId).SendSurely();

    [Spare]
    public bool clientBlockListSetMemoRequest(string targetPlatformAccountId, string memo) =>
        Begin(CL_BLOCKLIST_SET_MEMO_REQUEST).Text(targetPlatformAccountId).Text(memo).SendSurely();

    public void clientPlayerSearchRequest(string? stSearch, int filter, int filterOption) =>
        Begin(CL_PLSEARCH_REQUEST).Text(stSearch).Int32(filter).Int32(filterOption).Send();

    /// <summary>What others find of this player.</summary>
    public void clientPlayerSearchSetting(string stInfomation, int nFlag, int nFlagOption) =>
        Begin(CL_PLSEARCH_SETTING_REQUEST).Int32(nFlag).Int32(nFlagOption).Text(stInfomation).Send();

    public void sendUpdatePlayerCommentRequest(string comment) => Begin(CL_UPDATE_PLAYER_COMMENT_REQUEST).Text(comment).Send();

    /// <param name="message">What the player has to say; without it nothing is sent.</param>
    /// <param name="evidenceList">Lines of chat as <see cref="ReportChatJsonData"/> in JSON.</param>
    public bool clientReportViolatorRequest(int targetCharacterId, string? targetCharaName, string? targetCharaNameId,
        ReportViolator.Reason reason, string? message, string?[]? evidenceList)
    {
        if (string.IsNullOrEmpty(message))
        {
            return false;
        }
        string?[] evidence = evidenceList ?? [];
        GameRequest request = Begin(CL_REPORT_VIOLATOR_REQUEST).Int32(targetCharacterId).Text(targetCharaName).Text(targetCharaNameId)
            .Text(reason.ToString().ToLowerInvariant()).Text(message).Int32(evidence.Length);
        Array.ForEach(evidence, line => request.Text(line));
        return request.Int64(JavaSystem.wallTimeMillis() / 1000).Text(Utilzq3d.makeNowDateTimeString()).SendSurely();
    }

    /// <summary>One line of chat in a report. Its fields go into JSON by their names, in this order.</summary>
    /// <param name="chat_unixtime">Seconds.</param>
    public sealed record ReportChatJsonData(int message_type, int character_id, string name, string name_id, string message, int zone_id, long chat_unixtime);
}
