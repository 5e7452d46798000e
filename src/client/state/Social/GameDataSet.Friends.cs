namespace yxMobile;

/// <summary>Friends and guilds.</summary>
public sealed partial class GameDataSet
{
    public readonly CFriendList m_snsFriendList = new(), m_mergeFriendList = new();
    public readonly CGuildList m_guildList = new();
    public readonly SnsFriend m_snsFriend = new();

    /// <summary>Must be asked for anew.</summary>
    public bool m_isDirtyBlockedAccountDataCache = true;
    public readonly Dictionary<string, object> m_blockedAccountDataCache = [];

    public void cleanupFriendList()
    {
        m_snsFriendList.cleanup();
        m_mergeFriendList.cleanup();
    }
}
