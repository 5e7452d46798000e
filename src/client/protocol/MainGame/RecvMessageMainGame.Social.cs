/*
 * Routes the messages on friends, the block list, reports and the player comment to the game data
 * or to the window concerned. Some handlers give away the whole body, others read the leading ints
 * and pass plain values.
 */
namespace yxMobile;

/// <summary>Friends, blocked players, and reports.</summary>
public sealed partial class RecvMessageMainGame
{
    private void ListenToPlayers(RecvMessage rm)
    {
        addProtocolFuncMap(rm, SV_FRIEND_COMMAND_NOTIFY3, static (game, body) => game.renewFriendCommandNotify3FromByte(body));
        addProtocolFuncMap(rm, SV_FRIEND_LIST_NOTIFY3, static (game, body) => game.renewFriendList3FromByte(body));
        addProtocolFuncMap(rm, SV_FRIEND_SET_MEMO_RESULT, static (game, body) => game.recvFriendSetMemoResult(body));
        // Offset 0 and the count of bytes left fit together because the body is still at its start
        // here.
        Pass(rm, SV_SNS_FRIEND_COMMAND_NOTIFY, static (game, bytes, length) => game.m_snsFriend.recvCommandNotify(bytes, 0, length));
        addProtocolFuncMap(rm, SV_BLOCKLIST_RESULT, static (game, body) => game.m_blockListWindow.recvBlockListResult(body.readInt32()));
        addProtocolFuncMap(rm, SV_BLOCKLIST_NOTIFY, static (game, body) => game.m_blockListWindow.recvBlockListNotify(body));
        // The body holds the result first and the command second, while the window takes them the
        // other way round.
        addProtocolFuncMap(rm, SV_BLOCKLIST_COMMAND_RESULT, static (game, body) =>
        {
            int result = body.readInt32();
            int command = body.readInt32();
            game.m_blockListWindow.recvBlockListCommandResult((SendMessage.BlockListCommandId)command, result);
        });
        // Read once and kept, because both windows need the number and a second read would take
        // the bytes behind it.
        addProtocolFuncMap(rm, SV_REPORT_VIOLATOR_RESULT, static (game, body) =>
        {
            int result = body.readInt32();
            game.m_PlayerStatusWindow.recvReportViolatorResultNotify(result);
            game.m_chatSpeakerListWindow.recvReportViolatorResultNotify(result);
        });
        addProtocolFuncMap(rm, SV_UPDATE_PLAYER_COMMENT_RESULT, static (game, body) => game.m_PlayerStatusWindow.recvUpdatePlayerCommentResult(body));
    }
}
