namespace yxMobile;

/// <summary>A list of friends with a limit.</summary>
public sealed class CFriendList : LimitedList<CFriendList.CFriendData>
{
    /// <summary>Kinds of friends. The server knows only accounts of the platform.</summary>
    public const int FRIEND_TYPE_GAME = 1, FRIEND_TYPE_SNS = 2;

    /// <summary>Adds a copy.</summary>
    /// <returns>False when the list is full.</returns>
    public override bool addList(CFriendData data) => base.addList(data with { });

    public int getLimitSize() => Limit;

    public CFriendData? findDataFromCharacterId(int friendCharacterId) => getDataFromIndex(findDataIndexFromCharacterId(friendCharacterId));

    public int findDataIndexFromCharacterId(int friendCharacterId) =>
        friendCharacterId == 0 ? -1 : Entries.FindIndex(friend => friend.m_friendCharacterId == friendCharacterId);

    public CFriendData? findDataFromPlatformAccountId(string platformAccountId) =>
        platformAccountId.Length == 0 ? null : Entries.Find(friend => friend.m_friendPlatformAccountId == platformAccountId);

    /// <summary>An account of the platform, with the character that it plays now.</summary>
    public sealed record CFriendData
    {
        public int m_friendType, m_friendIndex;
        public string m_friendPlatformAccountId = "", m_friendPlatformViewId = "", m_friendMemo = "";
        public int m_friendCharacterId, m_friendClassId, m_friendClassLevel;
        public string m_friendCharacterName = "", m_friendCharacterNameId = "", m_friendClassName = "";
        public bool m_friendOnline, m_enableTellChat, m_friendOtherChannel;
        public int m_friendZoneId, m_friendChannelId;
        public string m_friendMapName = "";
    }
}
