/*
 * Routes messages about books, achievements, collections and titles to whatever shows or stores
 * them. ListenToRecords does nothing but register: handlers under Pass forward raw bytes and their
 * length, and the others forward a reader. The receivers decode the content themselves, except for
 * a newly seen collection item, whose fields are read here.
 */
namespace yxMobile;

/// <summary>What the player has achieved and collected.</summary>
public sealed partial class RecvMessageMainGame
{
    private void ListenToRecords(RecvMessage rm)
    {
        Pass(rm, SV_BOOKLIST_NOTIFY, static (game, bytes, length) => game.renewBookListFromByte(bytes, length));
        Pass(rm, SV_BOOKPAGELIST_NOTIFY2, static (game, bytes, length) => game.renewBookPageListFromByte2(bytes, length));
        Pass(rm, SV_UPDATE_COLLECT_DATA_NOTIFY, static (game, bytes, length) => game.recvUpdateCollectDataFromByte(bytes, length));
        addProtocolFuncMap(rm, SV_ACHIEVEMENT_LIST_NOTIFY, static (game, body) => game.m_achievementWindow.recvAchievementList(body));
        addProtocolFuncMap(rm, SV_ACHIEVEMENT_REWARD_RESULT, static (game, body) => game.m_achievementWindow.recvAchievementRewardResult(body));
        // One number and three texts are taken from the body in the order of the arguments, so
        // swapping arguments would also swap what is read.
        addProtocolFuncMap(rm, SV_VIEW_COLLECTION_ITEM_NOTIFY, static (game, body) =>
            game.m_gameMenu.m_menuNavi.registerViewCollectionItem(body.readInt32(), body.readStringS(), body.readStringS(), body.readStringS()));
        // The list of collections, their items and the reward for completing one arrive as
        // separate messages, and the collection window takes all three.
        addProtocolFuncMap(rm, SV_COLLECTION_DATA_LIST_NOTIFY, static (game, body) => game.m_collectionWindow.recvRandomCollectionDataListNotify(body));
        addProtocolFuncMap(rm, SV_COLLECTION_ITEM_DATA_LIST_NOTIFY,
            static (game, body) => game.m_collectionWindow.recvRandomCollectionItemDataListNotify(body));
        addProtocolFuncMap(rm, SV_COLLECTION_COMPLETE_REWARD_RESULT,
            static (game, body) => game.m_collectionWindow.recvRandomCollectionCompleteRewardResult(body));
        // Titles work the same way: full list, result of a change, and new title each have their
        // own method in the title window.
        Pass(rm, SV_YOUR_DESIGNATION_LIST_NOTIFY, static (game, bytes, length) => game.m_degreeWindow.recvDegreeListFromByte(bytes, length));
        Pass(rm, SV_DESIGNATION_CHANGE_RESULT_NOTIFY, static (game, bytes, length) => game.m_degreeWindow.recvDegreeChangeFromByte(bytes, length));
        Pass(rm, SV_DESIGNATION_NEW_NOTIFY, static (game, bytes, length) =>
        {
            game.m_degreeWindow.recvDegreeNewDataFromByte(bytes, length);
        });
    }
}
