/*
 * Sends the player's wishes about recruitments to the server and starts the tracker for each one
 * that gets an answer. The tracker is started before the message goes out, so that the answer
 * finds it in REQUESTED; the handlers then move it on and write the result. A method returns false
 * when it sends nothing because an earlier request or the present state forbids it, but some also
 * return true without sending when there is nothing to do. The own id is not changed here: it
 * follows from the server's messages.
 */
using static orvParty.PartyRecruitManager.RecruitType;

namespace orvParty;

/// <summary>What goes to the server. A request that is refused leaves everything as it was.</summary>
public sealed partial class PartyRecruitManager
{
    /// <param name="info">Null for all recruitments.</param>
    /// <param name="useName">Looks for the name alone.</param>
    public bool recruitListRequest(PartyRecruitFilterInfo? info, bool useName)
    {
        // There is no check for a list that is still loading: a new search simply takes the place
        // of the one before.
        m_listRequestInfo.start(INVALID_PARTY_RECRUIT_ID);
        if (info is null || useName)
        {
            // The whole stored filter is replaced: by nothing when all are wanted, or by one that
            // holds only the name. Type, target and levels of an earlier search are lost, matching
            // the zeros that are sent.
            m_listFilter = info is null ? null : new() { m_recruitName = info.m_recruitName };
            Requests.clientPartyRecruitListRequest(type: 0, questId: 0, zoneId: 0, towerId: 0, m_listFilter?.m_recruitName ?? "", lvMin: 0, lvMax: 0,
                conditionFlags: 0);
            return true;
        }
        // The stored filter is filled anew instead of keeping the caller's object.
        PartyRecruitFilterInfo filter = m_listFilter ??= new();
        filter.copySearchFrom(info);
        // A search by criteria does not look at names, so a name from the settings must not stay
        // in the stored filter.
        filter.m_recruitName = "";
        // Without a type the level bounds go out as 0, though the filter keeps them. A quest
        // search with quest 5, zone 3 and levels 10 to 20 sends quest 5, zone 0 and 10 to 20; the
        // same settings without a type send 0 for all of these. The condition flags are sent in
        // both cases.
        bool anyType = filter.m_recruitType == RECRUIT_TYPE_NONE;
        Requests.clientPartyRecruitListRequest(
            (int)filter.m_recruitType,
            questId: filter.m_recruitType == RECRUIT_TYPE_QUEST ? filter.m_questId : 0,
            zoneId: filter.m_recruitType == RECRUIT_TYPE_ZONE ? filter.m_zoneId : 0,
            towerId: filter.m_recruitType == RECRUIT_TYPE_TOWER ? filter.m_towerId : 0,
            name: "",
            lvMin: anyType ? 0 : filter.m_lvFilterMin,
            lvMax: anyType ? 0 : filter.m_lvFilterMax,
            (int)filter.m_recruitConditionFlags);
        return true;
    }

    public bool recruitDetailRequest(int partyRequestId)
    {
        // Asking for another recruitment replaces the id that is waited for. After 5 and then 8,
        // details for 5 no longer end the request and do not become the shown ones.
        m_detailRequestInfo.start(partyRequestId);
        Requests.clientPartyRecruitInfoRequest(partyRequestId, password: "");
        return true;
    }

    /// <returns>False while another one is on its way.</returns>
    public bool recruitJoinRequest(int partyRecruitId, string password)
    {
        if (m_joinRequestInfo.isLoading)
        {
            return false;
        }
        // A player who already belongs to a recruitment sends nothing, yet gets true; true thus
        // does not prove that an answer will come.
        if (m_myRecruitId == INVALID_PARTY_RECRUIT_ID)
        {
            m_joinRequestInfo.start(partyRecruitId);
            Requests.clientPartyRecruitJoinRequest(partyRecruitId, password);
        }
        return true;
    }

    /// <summary>The server finds a party for the player.</summary>
    public bool recruitAutoJoinRequest(RecruitType type, int questId, int zoneId, int towerId, int lvMin, int lvMax, RecruitConditionFlag conditionFlags)
    {
        // The flag is checked beside the tracker because the two are kept separately, and either
        // one means that a search may still be going on.
        if (m_autoJoinRequestInfo.isLoading || m_myRecruitId != INVALID_PARTY_RECRUIT_ID || m_autoJoinRequesting)
        {
            return false;
        }
        m_autoJoinRequestInfo.start(INVALID_PARTY_RECRUIT_ID);
        // Stays set until a refusal, the response or the response to a cancel clears it;
        // isRecruitProcessing is true all that time.
        m_autoJoinRequesting = true;
        Requests.clientPartyRecruitAutoJoinRequest((int)type, questId, zoneId, towerId, lvMin, lvMax, (int)conditionFlags);
        return true;
    }

    [Spare]
    public bool recruitAutoJoinRequestForAutoParty() => AutoJoin(RECRUIT_TYPE_ZONE, zoneId: Game.m_zoneId);

    public bool recruitAutoJoinRequestForAutoQuest(int questId) => AutoJoin(RECRUIT_TYPE_QUEST, questId);

    [Spare]
    public bool recruitAutoJoinRequestForAutoTower(int towerId) => AutoJoin(RECRUIT_TYPE_TOWER, towerId: towerId);

    [Spare]
    public bool recruitAutoJoinCancelRequest(bool recruitStopOnly)
    {
        // Only a second cancel is held back. Whether an automatic join is running is not checked,
        // and m_autoJoinRequesting stays set until the server responds.
        if (m_autoJoinCancelRequestInfo.isLoading)
        {
            return false;
        }
        m_autoJoinCancelRequestInfo.start(INVALID_PARTY_RECRUIT_ID);
        Requests.clientPartyRecruitAutoJoinCancelRequest(recruitStopOnly);
        return true;
    }

    public bool recruitStartRequest(RecruitDetailInfo info)
    {
        // Prevents a second recruitment from a repeated click while the first start is still
        // unanswered.
        if (m_startRequestInfo.isLoading)
        {
            return false;
        }
        // The new recruitment has no id yet, so the tracker gets the invalid one, and the handlers
        // pass the same to match it.
        m_startRequestInfo.start(INVALID_PARTY_RECRUIT_ID);
        Requests.clientPartyRecruitStartRequest((int)info.m_recruitType, info.IdFor(RECRUIT_TYPE_QUEST), info.IdFor(RECRUIT_TYPE_ZONE),
            info.IdFor(RECRUIT_TYPE_TOWER), info.m_lvFilterMin, info.m_lvFilterMax, (int)info.m_recruitConditionFlags, info.m_recruitName, info.m_comment,
            info.m_password);
        return true;
    }

    /// <summary>No more members are looked for; the recruitment stays.</summary>
    public bool recruitStopRequest()
    {
        // Without an own recruitment there is nothing to stop, which counts as success.
        if (m_myRecruitId != INVALID_PARTY_RECRUIT_ID)
        {
            m_stopRequestInfo.start(m_myRecruitId);
            Requests.clientPartyRecruitStopRequest(m_myRecruitId);
        }
        return true;
    }

    /// <summary>Also looks for members again after a stop.</summary>
    public bool recruitEditRequest(RecruitDetailInfo info)
    {
        // Unlike stop and leave, an edit without an own recruitment is reported as false, since
        // the settings would be lost.
        if (m_myRecruitId == INVALID_PARTY_RECRUIT_ID)
        {
            return false;
        }
        m_editRequestInfo.start(INVALID_PARTY_RECRUIT_ID);
        Requests.clientPartyRecruitEditRequest(m_myRecruitId, (int)info.m_recruitType, info.IdFor(RECRUIT_TYPE_QUEST),
            info.IdFor(RECRUIT_TYPE_ZONE), info.IdFor(RECRUIT_TYPE_TOWER), info.m_lvFilterMin, info.m_lvFilterMax, (int)info.m_recruitConditionFlags,
            info.m_recruitName, info.m_comment, info.m_password);
        return true;
    }

    public bool recruitMemberReadyRequest()
    {
        if (m_memberReadyRequestInfo.isLoading)
        {
            return false;
        }
        // The tracker holds the own id, so an answer for another recruitment does not move it on.
        // m_isMemberReady changes only when the response says yes.
        m_memberReadyRequestInfo.start(m_myRecruitId);
        Requests.clientPartyRecruitMemberReadyRequest(m_myRecruitId);
        return true;
    }

    /// <summary>The group departs.</summary>
    public bool recruitOwnerReadyRequest()
    {
        if (m_ownerReadyRequestInfo.isLoading)
        {
            return false;
        }
        // Here too the flag, m_isOwnerReady, waits for the response.
        m_ownerReadyRequestInfo.start(m_myRecruitId);
        Requests.clientPartyRecruitOwnerReadyRequest(m_myRecruitId);
        return true;
    }

    public bool recruitLeaveRequest()
    {
        // The own id stays until the leave notice comes, which clears it and tells the listeners.
        // Until then the player still counts as belonging to the recruitment.
        if (m_myRecruitId != INVALID_PARTY_RECRUIT_ID)
        {
            m_leaveRequestInfo.start(m_myRecruitId);
            Requests.clientPartyRecruitLeaveRequest(m_myRecruitId);
        }
        return true;
    }

    /// <summary>For the numbers on buttons: see <see cref="getRecruitCount"/>.</summary>
    public void recruitCountMapRequest(RecruitType recruitType) => Requests.clientPartyRecruitCountMapRequest(recruitType);

    /// <summary>
    /// Fills in what the automatic joins have in common: no level bounds, sent as 0, and anyone
    /// welcome. The targets that do not fit the type stay 0.
    /// </summary>
    private bool AutoJoin(RecruitType type, int questId = 0, int zoneId = 0, int towerId = 0) =>
        recruitAutoJoinRequest(type, questId, zoneId, towerId, lvMin: 0, lvMax: 0, RecruitConditionFlag.RECRUIT_CONDITION_FLAG_ANYONE_OK);
}
