/*
 * Routes quest messages to the game data and to the quest and adventure note windows, and takes
 * over settings held at the server. ListenToQuests registers the handlers, some of which also mark
 * the adventure note for reloading because its content has become stale. TakeTracking picks one
 * window for an answer, TakeProgress feeds both the game data and the menu, and TakeChapterReward
 * stores a reward with its prizes. TakeOptions keeps a known setting when a shorter body leaves it
 * out.
 */
namespace yxMobile;

/// <summary>Quests, their road map, and what the player has set about them at the server.</summary>
public sealed partial class RecvMessageMainGame
{
    private void ListenToQuests(RecvMessage rm)
    {
        Pass(rm, SV_ACTIVEQUEST_NOTIFY, static (game, bytes, length) =>
        {
            // The note is marked for reloading as well, since it shows quests that the new list
            // may change.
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
            // The quest window takes the list first; the adventure note is then told without any
            // data of its own.
            game.m_QuestWindow.recvFinishedQuestList2FromByte(bytes, length);
            game.m_adventureNoteWindow.recvFinishedQuestList();
        });
        addProtocolFuncMap(rm, SV_TRACKING_QUEST_RESULT, TakeTracking);
        Pass(rm, SV_TRACKING_QUEST_NAVI_PATH_NOTIFY, static (game, bytes, length) => game.renewTrackingQuestNaviPath(bytes, length));
        addProtocolFuncMap(rm, SV_TRACKING_QUEST_PROGRESS_INFO_NOTIFY, TakeProgress);
        Pass(rm, SV_OPEN_ADVENTURE_NOTE_QUEST_DETAILS2, static (game, bytes, length) => game.openAdventureNoteQuestDetailsFromByte(bytes, length));
        Pass(rm, SV_ADVENTURE_NOTE_QUEST_INFO_RESULT4, static (game, bytes, length) => game.renewAdventureNoteQuestResultFromByte4(bytes, length));
        Pass(rm, SV_MISSION_ACTIVE_VARIABLE_DATA_NOTIFY, static (game, bytes, length) => game.renewMissionActiveVariableDataFromByte(bytes, length));
        addProtocolFuncMap(rm, SV_QUEST_ROADMAP_NOTIFY, static (game, body) =>
        {
            RoadMapData map = RoadMapData.Read(body);
            // A map that was cut is thrown away here, and the one held before remains in use.
            if (!body.IsCut)
            {
                game.setRoadMapData(map);
            }
        });
        addProtocolFuncMap(rm, SV_QUEST_CHAPTER_REWARD_RESULT, TakeChapterReward);
        addProtocolFuncMap(rm, SV_QUEST_COMPLETE_NOTIFY, static (game, body) =>
        {
            const int opensRoadMap = 16;
            // Finished quests are announced just to a player whose road map has arrived; the body
            // is left unread otherwise.
            if (game.m_roadMapData is not null)
            {
                int quest = body.readInt32();
                bool open = body.readInt8() != 0;
                bool chapterDone = body.readInt8() != 0;
                // The road map is opened by passing 16; a message with its open byte at 0 passes 0
                // and still registers the quest.
                game.m_gameMenu.m_menuNavi.registerQuestCompleteNavi(open ? opensRoadMap : 0, quest, chapterDone);
            }
        });
        addProtocolFuncMap(rm, SV_OPTION_SETTING_NOTIFY, TakeOptions);
    }

    /// <summary>Goes to the window that asked.</summary>
    private static void TakeTracking(GameDataSet game, BinaryAdapter body)
    {
        // For either window the control mode or the open flag is enough. The quest window goes
        // first if both match, and with neither the answer is dropped.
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
        // A list that cannot be read ends the work before anything is stored, so the game data and
        // the menu keep the same older state.
        if (body.ReadList(body.readInt16(), static entry => entry.readString8S()) is not { } lines)
        {
            return;
        }
        // Map and type may be missing at the end of the body and then become an empty text and 0.
        string map = body.leftSize() >= 1 ? body.readString8S() : "";
        int type = body.leftSize() >= 1 ? body.readInt8() : 0;
        // An empty list becomes null, and both receivers below get that same value for a quest
        // without progress lines.
        string[]? told = lines.Length == 0 ? null : lines;
        game.setQuestProgressInfo(questId, told, map, type);
        game.m_gameMenu.updateTrackingQuestInfo(told, map);
    }

    /// <summary>What the player has set at the server.</summary>
    private static void TakeOptions(GameDataSet game, BinaryAdapter body)
    {
        body.skipInt8(); // joins parties by itself
        // Skipped bytes still have to be consumed, or the tracking flag would be read from the
        // wrong place.
        body.skipInt8();
        bool tracks = body.readUByte() != 0;
        // The permission for friend invitations is the last byte and may be missing; the value
        // known so far is then set again.
        game.setServerOptions(tracks, body.leftSize() >= 1 ? body.readInt8() != 0 : game.m_svoptFriendInvitePermission);
    }

    /// <summary>
    /// Gathers the answer to a claimed chapter reward completely before handing it to the game
    /// data, so no half-filled result is seen there.
    /// </summary>
    private static void TakeChapterReward(GameDataSet game, BinaryAdapter body)
    {
        var reward = new GameDataSet.QuestPrizeResult(body.readInt32(), body.readInt32(), body.readStringS());
        // Result 0 alone brings prizes; reading a count after another result would go beyond what
        // the message holds.
        int count = reward.m_result == 0 ? body.readInt8() : 0;
        if (body.ReadList(count, static entry => (Name: entry.readStringS(), Count: entry.readInt8())) is not { } prizes)
        {
            return;
        }
        foreach ((string name, int amount) in prizes)
        {
            // Setting by name lets a repeated prize overwrite the earlier amount: 2 and then 3 of
            // one name leaves 3, not 5.
            reward.m_prizeList[name] = amount;
        }
        game.setQuestPrizeResult(reward);
    }
}
