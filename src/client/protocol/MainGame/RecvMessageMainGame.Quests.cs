namespace yxMobile;

/// <summary>Quests, books, notices, and what the player learns.</summary>
public sealed partial class RecvMessageMainGame
{
    private void ListenToQuests(RecvMessage rm)
    {
        Pass(rm, SV_ACTIVEQUEST_NOTIFY, static (game, bytes, length) =>
        {
            game.m_adventureNoteWindow.setReload(true);
            game.renewQuestListFromByte(bytes, length);
        });
        Pass(rm, SV_QUEST_DETAIL_RESULT, static (game, bytes, length) => game.renewQuestDetailFromByte(bytes, length));
        addProtocolFuncMap(rm, SV_QUEST_COMMAND_RESULT, static (game, body) =>
        {
            game.recvQuestCommandResultFromByte(body);
            game.m_adventureNoteWindow.setReload(true);
        });
        Pass(rm, SV_FINISHEDQUEST_NOTIFY2, static (game, bytes, length) =>
        {
            game.m_QuestWindow.recvFinishedQuestList2FromByte(bytes, length);
            game.m_adventureNoteWindow.recvFinishedQuestList();
        });
        addProtocolFuncMap(rm, SV_TRACKING_QUEST_RESULT, TakeTracking);
        Pass(rm, SV_TRACKING_QUEST_NAVI_PATH_NOTIFY, static (game, bytes, length) => game.renewTrackingQuestNaviPath(bytes, length));
        addProtocolFuncMap(rm, SV_TRACKING_QUEST_PROGRESS_INFO_NOTIFY, TakeProgress);
        Pass(rm, SV_OPEN_ADVENTURE_NOTE_QUEST_DETAILS2, static (game, bytes, length) => game.openAdventureNoteQuestDetailsFromByte(bytes, length));
        Pass(rm, SV_ADVENTURE_NOTE_QUEST_INFO_RESULT4, static (game, bytes, length) => game.renewAdventureNoteQuestResultFromByte4(bytes, length));
        Pass(rm, SV_MISSION_ACTIVE_VARIABLE_DATA_NOTIFY, static (game, bytes, length) => game.renewMissionActiveVariableDataFromByte(bytes, length));
        Pass(rm, SV_BOOKLIST_NOTIFY, static (game, bytes, length) => game.renewBookListFromByte(bytes, length));
        Pass(rm, SV_BOOKPAGELIST_NOTIFY2, static (game, bytes, length) => game.renewBookPageListFromByte2(bytes, length));
        Pass(rm, SV_UPDATE_COLLECT_DATA_NOTIFY, static (game, bytes, length) => game.recvUpdateCollectDataFromByte(bytes, length));
        ListenToNotices(rm);
    }

    private void ListenToNotices(RecvMessage rm)
    {
        addProtocolFuncMap(rm, SV_NOTICE_EVENT_NOTIFY, static (game, body) =>
        {
            int id = body.readInt32();
            long param = body.readInt64();
            string extra = body.readString16S();
            game.recvNoticeEventNotify(id, param, Utilzq3d.analyzeUri(extra), extra);
        });
        addProtocolFuncMap(rm, SV_FIRST_NOTICE_EVENT_NOTIFY, static (game, body) =>
        {
            int id = body.readInt32();
            string extra = body.leftSize() >= 1 ? body.readString16S() : "";
            game.recvFirstNoticeEventNotify(id, Utilzq3d.analyzeUri(extra), extra);
        });
        addProtocolFuncMap(rm, SV_ACHIEVEMENT_LIST_NOTIFY, static (game, body) => game.m_achievementWindow.recvAchievementList(body));
        addProtocolFuncMap(rm, SV_ACHIEVEMENT_REWARD_RESULT, static (game, body) => game.m_achievementWindow.recvAchievementRewardResult(body));
        addProtocolFuncMap(rm, SV_NAVIGATION_ID_NOTIFY, static (_, body) => MenuNavi.setNavigation(body.readInt32()));
        Pass(rm, SV_INSTRUCTION_INFO_NOTIFY, static (game, bytes, length) => game.recvInstructionInfoFromByte(bytes, length));
        Pass(rm, SV_SUPPORT_DATA_NORTIFY, static (game, bytes, length) => game.recvSupportDataFromByte(bytes, length));
        addProtocolFuncMap(rm, SV_OPTION_SETTING_NOTIFY, TakeOptions);
    }

    /// <summary>Goes to the window that asked.</summary>
    private static void TakeTracking(GameDataSet game, BinaryAdapter body)
    {
        if (game.m_controlMode == GameDataSet.CTRLMODE_QUEST_WINDOW || game.m_QuestWindow.m_bOpenFlag)
        {
            game.m_QuestWindow.recvTrackingQuestResultFromByte(body);
        }
        else if (game.m_controlMode == GameDataSet.CTRLMODE_ADVENTURE_NOTE_WINDOW || game.m_adventureNoteWindow.m_bOpenFlag)
        {
            game.m_adventureNoteWindow.recvTrackingQuestResultFromByte(body);
        }
    }

    private static void TakeProgress(GameDataSet game, BinaryAdapter body)
    {
        int questId = body.readInt32();
        if (body.ReadList(body.readInt16(), static entry => entry.readString8S()) is not { } lines)
        {
            return;
        }
        string map = body.leftSize() >= 1 ? body.readString8S() : "";
        int type = body.leftSize() >= 1 ? body.readInt8() : 0;
        string[]? told = lines.Length == 0 ? null : lines;
        game.setQuestProgressInfo(questId, told, map, type);
        game.m_gameMenu.updateTrackingQuestInfo(told, map);
    }

    /// <summary>What the player has set at the server.</summary>
    private static void TakeOptions(GameDataSet game, BinaryAdapter body)
    {
        body.skipInt8(); // joins parties by itself
        body.skipInt8();
        bool tracks = body.readUByte() != 0;
        game.setServerOptions(tracks, body.leftSize() >= 1 ? body.readInt8() != 0 : game.m_svoptFriendInvitePermission);
    }
}
