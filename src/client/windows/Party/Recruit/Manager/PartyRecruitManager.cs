namespace orvParty;

/// <summary>
/// The parties that look for members: the list, the one that was asked for, and the player's own. It alone speaks to the server about them; the
/// windows read its fields, call its requests and hear of answers by its events. Main thread.
/// </summary>
public sealed partial class PartyRecruitManager
{
    public const int INVALID_PARTY_RECRUIT_ID = 0;

    /// <summary>How many a party holds.</summary>
    public const int MostMembers = 4;

    /// <summary>Null before the first answer.</summary>
    public RecruitListInfo[]? m_recruitList;

    /// <summary>What the list was last searched by; null for all.</summary>
    public PartyRecruitFilterInfo? m_listFilter;

    public RecruitDetailInfo? m_detailInfo;

    /// <summary>The recruitment that the player leads or has joined; 0 for none.</summary>
    public int m_myRecruitId;

    /// <summary>Null until it arrives. It stays when the player leaves: <see cref="m_myRecruitId"/> tells whether it counts.</summary>
    public RecruitDetailInfo? m_myRecruitInfo;

    /// <summary>What the player wrote into the form last.</summary>
    public RecruitDetailInfo? m_myEditRecruitInfo;

    public bool m_isMemberReady;
    public bool m_isOwnerReady;

    /// <summary>The server looks for a party for the player.</summary>
    public bool m_autoJoinRequesting;

    /// <summary>Null before the first.</summary>
    public ConditionData? m_conditionData;

    /// <summary>How many recruitments there are for each target, by its id.</summary>
    private readonly Dictionary<RecruitType, Dictionary<int, int>> m_typeCountMap = [];

    /// <summary>The world was entered or left. What is known stays; answers that were waited for do not come any more.</summary>
    public void cleanup()
    {
        m_trackers.ForEach(static tracker => tracker.clear());
        m_autoJoinRequesting = false;
    }

    /// <summary>Another character plays.</summary>
    public void startCharacterCleanUp() => clearMyRecruitId();

    public void clearMyRecruitId()
    {
        m_myRecruitId = INVALID_PARTY_RECRUIT_ID;
        m_isMemberReady = m_isOwnerReady = m_autoJoinRequesting = false;
    }

    /// <returns>Whole seconds; below 0 once the time has passed.</returns>
    internal static int SecondsUntil(DateTime time) => (int)(time.ToUniversalTime() - JavaSystem.Source.GetUtcNow().UtcDateTime).TotalSeconds;
}
