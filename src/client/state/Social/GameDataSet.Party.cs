namespace yxMobile;

/// <summary>The party.</summary>
public sealed partial class GameDataSet
{
    public readonly PartyRecruitManager m_partyRecruitManager = new();
    public int m_partyLeaderId;
    public object[]? m_partyMemberInfo;
    public List<int>? availablePartyMemberIdList;
    public bool m_isPartyOperation;
    public int m_finderInfoId = -1;

    // What the player has set at the server.
    public bool m_svoptPartyAutoJoin, m_svoptAlwaysMonsterLockOpen, m_svoptAutoTrackingQuest = true, m_svoptFriendInvitePermission = true;

    public void ClearPartyMemberId() => NotBuilt.Yet();
}
