/*
 * Sends one and the same request for leaving, sending away and disbanding; an empty target account
 * means the player. The request opens the wait dialog and keeps callback and target until the
 * answer comes. recvGuildMemberLeaveResult reports only a failure, while
 * recvGuildMemberLeaveNotify brings the outcome. There is one slot for callback and target, so a
 * second request replaces those of the first.
 */
namespace yxMobile;

/// <summary>Leaving the guild, sending a member away, and disbanding: the master leaves as the last one.</summary>
public sealed partial class GuildInfoWindow
{
    private Action<bool>? m_guildMemberLeaveCallback;

    /// <summary>Empty when the player leaves.</summary>
    private string m_guildMemberLeaveTargetPlatformAccountId = "";

    private GuildDisbandDialog? m_guildDisbandDialog;

    /// <summary>The player leaves.</summary>
    public void sendGuildMemberLeaveRequest(string guildId, string waitDialogMessage, Action<bool> callback) =>
        sendGuildMemberLeaveRequest(guildId, "", waitDialogMessage, callback);

    /// <param name="callback">Hears whether it went well, once the player has read the outcome.</param>
    public void sendGuildMemberLeaveRequest(string guildId, string targetPlatformAccountId, string waitDialogMessage, Action<bool> callback)
    {
        Requests.clientGuildMemberLeaveRequest(guildId, targetPlatformAccountId);
        m_guildWindow.OpenWaitDialogMessage(waitDialogMessage);
        (m_guildMemberLeaveCallback, m_guildMemberLeaveTargetPlatformAccountId) = (callback, targetPlatformAccountId);
    }

    /// <summary>
    /// On 1 nothing happens here and the wait goes on until the notice comes.
    /// </summary>
    public void recvGuildMemberLeaveResult(BinaryAdapter body) => m_guildWindow.TakeResult(body.readInt32(), FailToLeave);

    public void recvGuildMemberLeaveNotify(BinaryAdapter body)
    {
        int result = body.readInt32();
        if (result != 1)
        {
            m_guildWindow.OpenErrorDialog(result, FailToLeave);
            return;
        }

        Info.memberNum = body.readInt8();
        Info.memberMax = body.readInt8();
        // The order of the tests matters: 0 members left means the guild is gone, even though the
        // target is empty then as well. With 4 left, an empty target means the player has left,
        // and a filled one that a member was sent away.
        string message = Info.memberNum == 0 ? Texts.MES_INDEX_GUILD_TOP_DISSOLUTION_MSG
            : m_guildMemberLeaveTargetPlatformAccountId.Length == 0 ? Texts.MES_INDEX_GUILD_MEMBER_LIST_DIALOG_LEAVE_OK.Naming(Info.guildName)
            : Texts.MES_INDEX_GUILD_TOP_KICK_MSG;
        // The callback runs when the result dialog closes, so a window that closes with it does
        // not take the message away unread.
        m_guildWindow.OpenResultDialogMessage01(message, () => m_guildMemberLeaveCallback?.Invoke(obj: true));
    }

    public void OnClickMemberLeave() => m_guildWindow.dialogWindow.open(answer =>
    {
        // Any answer but the left button sends nothing.
        if (answer == DialogWindow.Status.ClickButtonLeft)
        {
            sendGuildMemberLeaveRequest(Info.guildId, Texts.MES_INDEX_GUILD_TOP_CONNECTING_LEAVE, CloseWhenGone);
        }
    }, Texts.MES_INDEX_GUILD_MEMBER_LIST_DIALOG_LEAVE.Naming(Info.guildName), Texts.MES_INDEX_DRAWLIB_03001, Texts.MES_INDEX_DRAWLIB_03002,
        defaultLeftButton: true, isLoading: false);

    public void OnClickMemberDisband()
    {
        // With 3 members, for example, only a warning appears; the master must be alone before the
        // question is asked.
        if (Info.memberNum != 1)
        {
            m_guildWindow.dialogWindow.open(null, Texts.MES_INDEX_GUILD_TOP_DISSOLUTION_WARNING, Texts.MES_INDEX_COMMON_CLOSE_STR, isLoading: false);
            return;
        }

        m_guildDisbandDialog = Popups.Open<GuildDisbandDialog>(m_guildWindow.popupRoot, GuildDisbandDialog.Path, Sizes.WindowDepth);
        m_guildDisbandDialog.open(Info.guildName, isDecided =>
        {
            if (isDecided)
            {
                // Disbanding is the leave request of the last member; the answer then counts 0
                // members.
                sendGuildMemberLeaveRequest(Info.guildId, Texts.MES_INDEX_GUILD_MEMBER_LIST_CONNECTING_05, CloseWhenGone);
            }
        });
    }

    private void FailToLeave() => m_guildMemberLeaveCallback?.Invoke(obj: false);

    /// <summary>
    /// After a failure the window stays open, and the player can try again.
    /// </summary>
    private void CloseWhenGone(bool isGone)
    {
        if (isGone)
        {
            m_guildWindow.Close();
        }
    }
}
