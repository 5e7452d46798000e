/*
 * Answers questions of windows and menus from the state that the message handlers and request
 * trackers keep, without asking the server. Questions about the own recruitment go through
 * MyRecruit, which needs both an id and received details, while the loading questions read the
 * trackers. Lookups in lists that have not come yet give null or 0 instead of failing. The create
 * methods make fresh settings for the form and the search; setEditQuestRecruitInfo and
 * setSearchQuestFilter do change state, as they replace the stored settings.
 */
namespace orvParty;

/// <summary>What windows and menus ask. Nothing changes by it.</summary>
public sealed partial class PartyRecruitManager
{
    /// <summary>Levels of a new recruitment around the own one, and the highest that it offers by itself.</summary>
    private const int LevelsAround = 5, HighestOffered = 30;

    /// <summary>
    /// Null also between joining and the first details, when the id is known but m_myRecruitInfo is
    /// still empty. In that time the questions built on it answer as if there were no recruitment,
    /// while isRecruitProcessing already says true.
    /// </summary>
    private RecruitDetailInfo? MyRecruit => m_myRecruitId != INVALID_PARTY_RECRUIT_ID ? m_myRecruitInfo : null;

    public static string getTypeLabel(RecruitType type) => type switch
    {
        RecruitType.RECRUIT_TYPE_ZONE => Texts.MES_INDEX_PT_RECRUIT_TYPE_LABEL_ZONE,
        RecruitType.RECRUIT_TYPE_QUEST => Texts.MES_INDEX_PT_RECRUIT_TYPE_LABEL_QUEST,
        RecruitType.RECRUIT_TYPE_TOWER => Texts.MES_INDEX_PT_RECRUIT_TYPE_LABEL_TOWER,
        _ => Texts.MES_INDEX_PT_RECRUIT_TYPE_LABEL_NONE,
    };

    /// <summary>The player is in a recruitment, or on the way into one.</summary>
    public bool isRecruitProcessing() => m_myRecruitId != INVALID_PARTY_RECRUIT_ID || m_autoJoinRequesting || m_autoJoinRequestInfo.isLoading
        || m_autoJoinCancelRequestInfo.isLoading || m_joinRequestInfo.isLoading || m_startRequestInfo.isLoading;

    /// <summary>The own recruitment is for this quest.</summary>
    public bool isRecruitingQuest(int questId) => MyRecruit is { m_recruitType: RecruitType.RECRUIT_TYPE_QUEST } mine && mine.m_questId == questId;

    /// <summary>
    /// Despite the similar name it does not cover a join that is under way: it stays false until
    /// the details of the own recruitment are there.
    /// </summary>
    public bool isRecruitProcessingTower() => MyRecruit is { m_recruitType: RecruitType.RECRUIT_TYPE_TOWER };

    /// <summary>
    /// Goes by m_ownerId, whereas the handler for details fills the edit form by m_leaderId.
    /// </summary>
    public bool isRecruitLeader() => MyRecruit is { } mine && mine.m_ownerId == Game.m_myCharacterId;

    /// <summary>With these settings the own recruitment would have another goal.</summary>
    public bool checkChangedRecruitType(RecruitDetailInfo? info) => info is not null && m_myRecruitInfo is { } mine
        && (info.m_recruitType != mine.m_recruitType || info.TargetId != mine.TargetId);

    /// <summary>
    /// True in both stages, from the sending until the list has come or the time is up.
    /// </summary>
    public bool isListLoading() => m_listRequestInfo.isLoading;

    public bool isListError() => m_listRequestInfo.state == RequestInfo.State.ERROR;

    /// <summary>
    /// Stays true until the next list request starts or the tracker is cleared.
    /// </summary>
    public bool isListTimeout() => m_listRequestInfo.state == RequestInfo.State.TIMEOUT;

    public bool isDetailLoading() => m_detailRequestInfo.isLoading;

    /// <summary>
    /// The tracker keeps its id after the request has ended, so the id is given out only while
    /// loading.
    /// </summary>
    public int getDetailLoadingRecruitId() => isDetailLoading() ? m_detailRequestInfo.recruitId : INVALID_PARTY_RECRUIT_ID;

    public bool isStartRequesting() => m_startRequestInfo.isLoading;

    public bool isEditRequesting() => m_editRequestInfo.isLoading;

    public bool isJoinRequesting() => m_joinRequestInfo.isLoading;

    public bool isMemberReadyRequesting() => m_memberReadyRequestInfo.isLoading;

    public bool isOwnerReadyRequesting() => m_ownerReadyRequestInfo.isLoading;

    /// <summary>
    /// The order of the cases matters: while members are still looked for, the first matching case
    /// wins even if a departure is set. The owner then sees WANTED and the others DETAIL.
    /// </summary>
    public IconState getIconState() => MyRecruit switch
    {
        null => IconState.NONE,
        { m_recruitState: RecruitState.RECRUIT_STATE_REQUESTED } => isRecruitLeader() ? IconState.WANTED : IconState.DETAIL,
        { IsWarpSet: true } => IconState.WARP_OK,
        _ => IconState.DETAIL,
    };

    /// <returns>Seconds until the group departs; below 0 afterwards, 0 while that is not known.</returns>
    [Spare]
    public int getWarpOKLeftTime() => MyRecruit is { IsWarpSet: true } mine ? SecondsUntil(mine.m_warpStartTime) : 0;

    /// <summary>
    /// A type that was never asked for and a target without recruitments both give 0. If zone 12
    /// came with a count of 3, the call with RECRUIT_TYPE_ZONE and 12 gives 3.
    /// </summary>
    public int getRecruitCount(RecruitType recruitType, int id) => m_typeCountMap.GetValueOrDefault(recruitType)?.GetValueOrDefault(id) ?? 0;

    /// <summary>
    /// Searches only the list received last; null when the id is not in it or no list has come.
    /// </summary>
    public RecruitListInfo? findRecruitListInfo(int partyRecruitId) => Array.Find(m_recruitList ?? [], row => row.m_recruitId == partyRecruitId);

    /// <summary>
    /// Null before the condition data has come and for a zone that it does not contain; the same
    /// holds for quests and towers below.
    /// </summary>
    public ConditionZoneInfo? getConditionZoneInfo(int zoneId) =>
        Array.Find(m_conditionData?.m_conditionZoneInfoList ?? [], zone => zone.m_zoneId == zoneId);

    public ConditionQuestInfo? getConditionQuestInfo(int questId) =>
        Array.Find(m_conditionData?.m_conditionQuestInfoList ?? [], quest => quest.m_questId == questId);

    public ConditionTowerInfo? getConditionTowerInfo(int towerId) =>
        Array.Find(m_conditionData?.m_conditionTowerInfoList ?? [], tower => tower.m_towerId == towerId);

    /// <summary>For a new recruitment: here, with players of about the own level.</summary>
    public RecruitDetailInfo createEditRecruitInfo()
    {
        // At level 3 the range is 1 to 8, because 3 - 5 is raised to 1. At level 28 it is 23 to
        // 30, because 33 is cut to HighestOffered.
        int level = Game.m_myStatus.GetLevel();
        return new()
        {
            m_recruitType = RecruitType.RECRUIT_TYPE_ZONE,
            m_zoneId = Game.m_zoneId,
            m_zoneName = Game.m_mapName,
            m_lvFilterMin = Math.Max(level - LevelsAround, 1),
            m_lvFilterMax = Math.Min(level + LevelsAround, HighestOffered),
        };
    }

    /// <summary>The form opens for this quest next time.</summary>
    public void setEditQuestRecruitInfo(int questId, string questName)
    {
        // Replaces the stored form entirely, so earlier edits are dropped; the level range comes
        // from the own level.
        m_myEditRecruitInfo = createEditRecruitInfo();
        (m_myEditRecruitInfo.m_recruitType, m_myEditRecruitInfo.m_questId, m_myEditRecruitInfo.m_questName) =
            (RecruitType.RECRUIT_TYPE_QUEST, questId, questName);
        m_myEditRecruitInfo.SetConditionFlag(RecruitConditionFlag.RECRUIT_CONDITION_FLAG_ANYONE_OK, enable: true);
    }

    public PartyRecruitFilterInfo createSearchRecruitInfo()
    {
        // The lower and the upper bound are both the own level, narrower than the range offered
        // for a new recruitment.
        int level = Game.m_myStatus.GetLevel();
        return new() { m_lvFilterMin = level, m_lvFilterMax = level };
    }

    /// <summary>The list shows only recruitments for this quest next time.</summary>
    [Spare]
    public void setSearchQuestFilter(int questId, string questName)
    {
        // Sends nothing. It only replaces the filter, which a later recruitListRequest without
        // settings would drop again.
        m_listFilter = createSearchRecruitInfo();
        (m_listFilter.m_recruitType, m_listFilter.m_questId, m_listFilter.m_questName) = (RecruitType.RECRUIT_TYPE_QUEST, questId, questName);
        m_listFilter.SetConditionFlag(RecruitConditionFlag.RECRUIT_CONDITION_FLAG_ANYONE_OK, enable: true);
    }
}
