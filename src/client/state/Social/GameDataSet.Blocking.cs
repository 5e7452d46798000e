namespace yxMobile;

/// <summary>The accounts that the player has blocked, and the characters that the player has reported.</summary>
public sealed partial class GameDataSet
{
    /// <summary>Seconds until the same character may be reported again.</summary>
    private const int ReportInterval = 10;

    private readonly Dictionary<int, CharacterReportCacheData> m_lastReportCacheData = [];

    /// <summary>At most one for each account. One that was unblocked stays in it.</summary>
    public List<BlockListAccountDataCache> BlockedAccountDataCache { get; } = [];

    /// <summary>It has changed since the server last listed it.</summary>
    public bool IsDirtyBlockedAccountDataCache { get; set; } = true;

    [Spare]
    public bool IsUserBlocked(PlayerDataSet playerData) => IsUserBlocked(playerData.GetPlatformAccountId(), playerData.GetPlatformViewId());

    /// <summary>Only the account counts, whichever of its view ids is given.</summary>
    public bool IsUserBlocked(string platformAccountId, string platformViewId) => FindBlockEntry(platformAccountId)?.m_isBlocked == true;

    [Spare]
    public void AddBlockedUser(PlayerDataSet playerData) =>
        SetBlocked(playerData.GetPlatformAccountId(), playerData.GetPlatformViewId(), blocked: true, online: true);

    public void AddBlockedUser(string platformAccountId, string platformViewId) =>
        SetBlocked(platformAccountId, platformViewId, blocked: true, online: false);

    [Spare]
    public void RemoveBlockedUser(PlayerDataSet playerData) =>
        SetBlocked(playerData.GetPlatformAccountId(), playerData.GetPlatformViewId(), blocked: false, online: true);

    public void RemoveBlockedUser(string platformAccountId, string platformViewId) =>
        SetBlocked(platformAccountId, platformViewId, blocked: false, online: false);

    public void ClearBlockListDataCache() => BlockedAccountDataCache.Clear();

    /// <param name="transmissionTime">Unix seconds.</param>
    public void AddReportCacheData(int characterId, string message, long transmissionTime) =>
        m_lastReportCacheData[characterId] = new(characterId, message, transmissionTime);

    public CharacterReportCacheData? GetLastReportCacheData(int characterId) => m_lastReportCacheData.GetValueOrDefault(characterId);

    /// <summary>It is too early to report this character again.</summary>
    public bool IsReportInterval(int characterId) =>
        GetLastReportCacheData(characterId) is { } report && JavaSystem.currentTimeMillisStatic() / 1000 - report.m_transmissionTime < ReportInterval;

    private BlockListAccountDataCache? FindBlockEntry(string accountId) => BlockedAccountDataCache.Find(entry => entry.PlatformAccountId == accountId);

    private void SetBlocked(string accountId, string viewId, bool blocked, bool online)
    {
        if (FindBlockEntry(accountId) is not { } entry)
        {
            BlockedAccountDataCache.Add(entry = new() { PlatformAccountId = accountId });
        }
        entry.PlatformViewId = viewId;
        (entry.m_isBlocked, entry.m_isOnline) = (blocked, online);
        IsDirtyBlockedAccountDataCache = true;
        if (accountId.Length > 0 && m_StatusShow.GetPlatformAccountId() == accountId)
        {
            m_StatusShow.setUserBlocked(blocked);
        }
    }

    public sealed class BlockListAccountDataCache
    {
        public bool m_isBlocked;

        /// <summary>It was made from a player in the world, not from the ids alone.</summary>
        public bool m_isOnline;

        public string PlatformAccountId { get; init; } = "";

        public string PlatformViewId { get; set; } = "";
    }

    /// <param name="m_transmissionTime">Unix seconds.</param>
    public sealed record CharacterReportCacheData(int m_characterId, string m_message, long m_transmissionTime);
}
