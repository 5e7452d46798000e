/*
 * Builds 2000 made-up entries for the friend list and for the block list, each with a random
 * online state.
 */
using static yxMobile.GameDataSet;

namespace yxMobile;

/// <summary>Long lists of players who do not exist, for developers who want to see how a list copes.</summary>
public static class DummyPlayers
{
    private const int Count = 2000;

    public static CFriendList Friends()
    {
        var friends = new CFriendList();
        // Must come before the first addList: a new list has a limit of 0 and would turn down each
        // entry.
        friends.setup(Count);
        for (int i = 1; i <= Count; i++)
        {
            bool isOnline = Random.Shared.Next(2) == 0;
            friends.addList(new()
            {
                m_friendIndex = i,
                m_friendCharacterId = i,
                m_friendCharacterName = $"キャラ{i}",
                m_friendCharacterNameId = "ABCD",
                m_friendOnline = isOnline,
                m_enableTellChat = isOnline,
                m_friendClassLevel = 1,
                m_friendPlatformAccountId = $"{i}",
                m_friendPlatformViewId = $"アカウント{i}",
                m_friendChannelId = 1,
            });
        }
        return friends;
    }

    /// <summary>
    /// Evaluated lazily: each pass over the result makes new objects and draws the online states
    /// again, so a caller who needs them steady must keep a copy.
    /// </summary>
    public static IEnumerable<BlockListAccountDataCache> Blocked() => Enumerable.Range(1, Count).Select(static i => new BlockListAccountDataCache
    {
        PlatformAccountId = $"AccountID{i}",
        PlatformViewId = $"キャラ{i}",
        m_isOnline = Random.Shared.Next(2) == 0,
        m_isBlocked = true,
    });
}
