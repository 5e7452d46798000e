/*
 * Routes messages about the player's progress to the road map, the menu's notices, and the windows
 * for collections and titles. ListenToProgress registers a handler for each message; most pass the
 * body on, while the road map, finished quests and chapter rewards are read here. A road map or
 * reward that is cut does not reach the game data. Notices of finished quests depend on a road map
 * that has been stored before.
 */
namespace yxMobile;

/// <summary>The road map of quests, collections, titles, and pictures for photos.</summary>
public sealed partial class RecvMessageMainGame
{
    private void ListenToProgress(RecvMessage rm)
    {
        addProtocolFuncMap(rm, SV_QUEST_ROADMAP_NOTIFY, static (game, body) =>
        {
            RoadMapData map = RoadMapData.Read(body);
            // The map is read in full before the check, since the reader knows just afterwards
            // whether the body was long enough. A cut one leaves the stored map alone.
            if (!body.IsCut)
            {
                game.setRoadMapData(map);
            }
        });
        addProtocolFuncMap(rm, SV_QUEST_CHAPTER_REWARD_RESULT, TakeChapterReward);
        addProtocolFuncMap(rm, SV_QUEST_COMPLETE_NOTIFY, static (game, body) =>
        {
            const int opensRoadMap = 16;
            // Without a road map the notice is dropped and its body stays unread.
            if (game.m_roadMapData is not null)
            {
                int quest = body.readInt32();
                bool open = body.readInt8() != 0;
                bool chapterDone = body.readInt8() != 0;
                // The first argument is 16 when the message asks to open the road map, otherwise
                // 0.
                game.m_gameMenu.m_menuNavi.registerQuestCompleteNavi(open ? opensRoadMap : 0, quest, chapterDone);
            }
        });
        // The number and the three texts are read as the arguments are evaluated, from left to
        // right, so their order here is that of the message.
        addProtocolFuncMap(rm, SV_VIEW_COLLECTION_ITEM_NOTIFY, static (game, body) =>
            game.m_gameMenu.m_menuNavi.registerViewCollectionItem(body.readInt32(), body.readStringS(), body.readStringS(), body.readStringS()));
        addProtocolFuncMap(rm, SV_COLLECTION_DATA_LIST_NOTIFY, static (game, body) => game.m_collectionWindow.recvRandomCollectionDataListNotify(body));
        addProtocolFuncMap(rm, SV_COLLECTION_ITEM_DATA_LIST_NOTIFY,
            static (game, body) => game.m_collectionWindow.recvRandomCollectionItemDataListNotify(body));
        addProtocolFuncMap(rm, SV_COLLECTION_COMPLETE_REWARD_RESULT,
            static (game, body) => game.m_collectionWindow.recvRandomCollectionCompleteRewardResult(body));
        Pass(rm, SV_YOUR_DESIGNATION_LIST_NOTIFY, static (game, bytes, length) => game.m_degreeWindow.recvDegreeListFromByte(bytes, length));
        Pass(rm, SV_DESIGNATION_CHANGE_RESULT_NOTIFY, static (game, bytes, length) => game.m_degreeWindow.recvDegreeChangeFromByte(bytes, length));
        Pass(rm, SV_DESIGNATION_NEW_NOTIFY, static (game, bytes, length) =>
        {
            game.m_degreeWindow.recvDegreeNewDataFromByte(bytes, length);
        });
        // When the reader gives null, the present status is put in again, so a failed read does
        // not wipe it.
        addProtocolFuncMap(rm, SV_CHARACTER_TUTORIAL_STATUS_LIST_NOTIFY, static (game, body) =>
            game.updateCharacterTutoriStatus(TutorialStatusData.recvTutorialStatusListNotify(body) ?? game.getCharacterTutorialStatus()));
        addProtocolFuncMap(rm, SV_SCREENSHOT_FRAME_DATA_NOTIFY, static (game, body) => game.m_screenShot.recvScreenShotFrameDataNotify(body));
        addProtocolFuncMap(rm, SV_SCREENSHOT_STAMP_DATA_NOTIFY, static (game, body) => game.m_screenShot.recvScreenShotStampDataNotify(body));
    }

    /// <summary>
    /// Reads the outcome of claiming a chapter's reward, and its prizes if there are any, then
    /// stores both in one step.
    /// </summary>
    private static void TakeChapterReward(GameDataSet game, BinaryAdapter body)
    {
        var reward = new GameDataSet.QuestPrizeResult(body.readInt32(), body.readInt32(), body.readStringS());
        // A count follows just for result 0. For other results nothing more is read, and the
        // result is stored with no prizes added.
        int count = reward.m_result == 0 ? body.readInt8() : 0;
        // When the prize list cannot be read, the whole result is dropped, not just the prizes.
        if (body.ReadList(count, static entry => (Name: entry.readStringS(), Count: entry.readInt8())) is not { } prizes)
        {
            return;
        }
        foreach ((string name, int amount) in prizes)
        {
            // Prizes are keyed by name, so of two entries with the same name the later amount
            // stays.
            reward.m_prizeList[name] = amount;
        }
        game.setQuestPrizeResult(reward);
    }
}
