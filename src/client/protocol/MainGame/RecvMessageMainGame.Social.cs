namespace yxMobile;

/// <summary>Parties, friends, blocked players, reports and emotes.</summary>
public sealed partial class RecvMessageMainGame
{
    private void ListenToPlayers(RecvMessage rm)
    {
        Pass(rm, SV_PARTYLIST_NOTIFY, static (game, bytes, length) => game.renewPartyMemberFromByte(bytes, length));
        Pass(rm, SV_PARTY_INVITE_REQUEST, static (game, bytes, length) => game.m_PartyManageInfo.recvMessage(SV_PARTY_INVITE_REQUEST, bytes, length));
        Pass(rm, SV_PARTY_INVITE_INVITERLEAVE_NOTIFY,
            static (game, bytes, length) => game.m_PartyManageInfo.recvMessage(SV_PARTY_INVITE_INVITERLEAVE_NOTIFY, bytes, length));
        Pass(rm, SV_PARTY_MATCHING_AREA_LIST_RESULT, static (game, bytes, length) => game.m_finderWindow.recvContentsFromByte(bytes, length));
        Pass(rm, SV_PARTY_MATCHING_JOIN_RESULT, static (game, bytes, length) => game.m_finderWindow.recvMatchingResultfromByte(bytes, length));
        Pass(rm, SV_PARTY_MATCHING_WITHDRAW_RESULT, static (game, bytes, length) => game.m_finderWindow.recvMatchingCancelFromByte(bytes, length));
        addProtocolFuncMap(rm, SV_PARTY_MATCHING_STATUS_NOTIFY, static (_, _) => { }); // the window's own clock tells enough
        addProtocolFuncMap(rm, SV_FRIEND_COMMAND_NOTIFY3, static (game, body) => game.renewFriendCommandNotify3FromByte(body));
        addProtocolFuncMap(rm, SV_FRIEND_LIST_NOTIFY3, static (game, body) => game.renewFriendList3FromByte(body));
        addProtocolFuncMap(rm, SV_FRIEND_SET_MEMO_RESULT, static (game, body) => game.recvFriendSetMemoResult(body));
        Pass(rm, SV_SNS_FRIEND_COMMAND_NOTIFY, static (game, bytes, length) => game.m_snsFriend.recvCommandNotify(bytes, 0, length));
        addProtocolFuncMap(rm, SV_BLOCKLIST_RESULT, static (game, body) => game.m_blockListWindow.recvBlockListResult(body.readInt32()));
        addProtocolFuncMap(rm, SV_BLOCKLIST_NOTIFY, static (game, body) => game.m_blockListWindow.recvBlockListNotify(body));
        addProtocolFuncMap(rm, SV_BLOCKLIST_COMMAND_RESULT, static (game, body) =>
        {
            int result = body.readInt32();
            int command = body.readInt32();
            game.m_blockListWindow.recvBlockListCommandResult((SendMessage.BlockListCommandId)command, result);
        });
        addProtocolFuncMap(rm, SV_REPORT_VIOLATOR_RESULT, static (game, body) =>
        {
            int result = body.readInt32();
            game.m_PlayerStatusWindow.recvReportViolatorResultNotify(result);
            game.m_chatSpeakerListWindow.recvReportViolatorResultNotify(result);
        });
        addProtocolFuncMap(rm, SV_UPDATE_PLAYER_COMMENT_RESULT, static (game, body) => game.m_PlayerStatusWindow.recvUpdatePlayerCommentResult(body));
        ListenToEmotes(rm);
        ListenToGuilds(rm);
        addProtocolFuncMap(rm, SV_CM_TOWER_INFO_RESULT, static (game, body) => game.m_cmTowerInfoWindow.recvTowerInfoResult(body));
        addProtocolFuncMap(rm, SV_CM_TOWER_BUY_INFO_REQUEST_RESULT, static (game, body) => game.m_cmTowerInfoWindow.recvTowerBuyInfoResult(body));
        addProtocolFuncMap(rm, SV_CM_TOWER_BUY_INFO_NOTIFY, static (game, body) => game.m_cmTowerInfoWindow.recvTowerBuyInfoNotify(body));
        addProtocolFuncMap(rm, SV_CM_TOWER_ENTER_INFO_RESULT, static (game, body) => game.m_cmTowerEnterWindow.recvTowerEnterInfoResult(body));
        addProtocolFuncMap(rm, SV_CM_TOWER_ENTER_REQUEST_RESULT, static (game, body) => game.m_cmTowerEnterWindow.recvTowerEnterResult(body));
        addProtocolFuncMap(rm, SV_CM_TOWER_ENTER_NOTIFY, static (game, body) => game.m_cmTowerEnterWindow.recvTowerEnterNotify(body));
    }

    private void ListenToEmotes(RecvMessage rm)
    {
        addProtocolFuncMap(rm, SV_EMOTE_MESSAGE_NOTIFY,
            static (game, body) => game.recvEmoteMessageNotify(body.readInt32(), body.readString16S(), body.readString16S(), false));
        addProtocolFuncMap(rm, SV_EMOTE_TARGET_MESSAGE_NOTIFY,
            static (game, body) => game.recvEmoteTargetMessageNotify(body.readStringS(), body.readString16S(), body.readString16S()));
        addProtocolFuncMap(rm, SV_CHARACTER_EMOTE_DATA_NOTIFY, static (game, body) =>
        {
            if (game.m_characterEmoteDataSet.Init(body))
            {
                game.EmoteDataDisplayUpdate();
            }
        });
        addProtocolFuncMap(rm, SV_CHARACTER_EMOTE_DATA_NOTIFY2, static (game, body) =>
        {
            if (game.m_characterEmoteDataSet.Init_V2(body))
            {
                game.EmoteDataDisplayUpdate();
            }
        });
        addProtocolFuncMap(rm, SV_SCREENSHOT_EMOTE_DATA_NOTIFY2, static (game, body) => game.recvScreenshotEmoteDataNotify_V2(body));
    }
}
