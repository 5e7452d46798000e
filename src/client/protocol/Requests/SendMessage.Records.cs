/*
 * Asks for achievements, collections, titles and results of play, claims their rewards, and
 * reports trophies that differ. Most methods write a fixed row of values and send it. The trophy
 * report is the one with a list: it writes a count and then that many pairs.
 */
namespace yxMobile;

/// <summary>What the player has achieved and collected.</summary>
public sealed partial class SendMessage
{
    public void clientAchievementRewardRequest(int achievementId) => Begin(CL_ACHIEVEMENT_REWARD_REQUEST).Int32(achievementId).Send();

    /// <summary>
    /// Names no achievement, unlike the request above, which is for a single one.
    /// </summary>
    public void clientAchievementAcceptRewardRequest() => Begin(CL_ACHIEVEMENT_ACCEPT_REWARD_REQUEST).Send();

    public void clientCollectionItemDataListRequest(int collectionId) => Begin(CL_COLLECTION_ITEM_DATA_LIST_REQUEST).Int32(collectionId).Send();

    public void clientCollectionCompleteRewardReceive(int collectionId) => Begin(CL_COLLECTION_COMPLETE_REWARD_RECEIVE).Int32(collectionId).Send();

    public void clientDegreeListRequest() => Begin(CL_MY_DESIGNATION_LIST_REQUEST).Send();

    /// <summary>The three parts of a title.</summary>
    public void clientDegreeChangeRequest(int leftId, int centerId, int rightId) =>
        Begin(CL_DESIGNATION_CHANGE_REQUEST).Int16(leftId).Int16(centerId).Int16(rightId).Send();

    public void clientBookCommandNotify(int bookCommand, int id, int param) => Begin(CL_BOOK_COMMAND_NOTIFY).Int32(bookCommand).Int32(id).Int32(param).Send();

    [Spare]
    public void clientPlayDiaryRequest() => Begin(CL_PLAY_DIARY_REQUEST).Send();

    /// <summary>What the player has gained; before a logout.</summary>
    public void clientGameResultRequest() => Begin(CL_GAME_RESULT_REQUEST).Send();

    [Spare]
    public void sendDiffTrophyStatusRequest(Dictionary<int, bool>? diffList)
    {
        // The pattern fails for null as well as for an empty dictionary, so neither sends a
        // message with a count of 0.
        if (diffList is not { Count: > 0 })
        {
            return;
        }
        // The count goes before the pairs, so the reader knows where they end: two trophies give
        // 2, then number and flag twice.
        GameRequest request = Begin(CL_TROPHY_STATUS_DIFF_LIST_NOTIFY).Int16(diffList.Count);
        foreach ((int trophy, bool won) in diffList)
        {
            // Each pair carries its own trophy number, so the order in which the dictionary yields
            // them does not matter.
            request.Int32(trophy).Byte(won);
        }
        request.Send();
    }
}
