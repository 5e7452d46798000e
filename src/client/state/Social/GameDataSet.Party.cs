namespace yxMobile;

/// <summary>The party.</summary>
public sealed partial class GameDataSet
{
    public readonly PartyRecruitManager m_partyRecruitManager = new();
    public int m_partyLeaderId;
    public object[]? m_partyMemberInfo;
    public List<int>? availablePartyMemberIdList;
    public bool m_isPartyOperation;

    /// <summary>The challenge that the player looks for a party for; its id is -1 for none.</summary>
    public readonly FinderInfo m_finderInfo = new();

    /// <summary>What others' effects do, by skill.</summary>
    public readonly Dictionary<int, PartyCommonBuffInfo> m_partyCommonBuffInfo = [];

    // What the player has set at the server.
    public bool m_svoptPartyAutoJoin, m_svoptAlwaysMonsterLockOpen, m_svoptAutoTrackingQuest = true, m_svoptFriendInvitePermission = true;

    public void ClearPartyMemberId() => NotBuilt.Yet();

    public sealed record PartyCommonBuffInfo(int skillId, string skillName, string skillExposion);

    public bool isPartyMember(int characterId) => NotBuilt.Yet<bool>();

    public PlayerDataSet? getPartyMemberInfo(int characterId) => NotBuilt.Yet<PlayerDataSet?>();
}
