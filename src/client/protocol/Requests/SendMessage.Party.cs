/*
 * Asks the server to list, join, start, edit and stop the recruiting of party members, and to put
 * parties together by itself. Each method is one chain: Begin takes the message id, the calls
 * after it append the values, and Send hands the request over. The values carry no names, so the
 * order of the calls is the layout of the message, and moving one changes what is read at that
 * place. The methods are void and drop what Send returns, so a caller does not learn here whether
 * the request went out.
 */
namespace yxMobile;

/// <summary>Parties, and those that look for members.</summary>
public sealed partial class SendMessage
{
    public void clientPartyInviteResult(int resultReason) => Begin(CL_PARTY_INVITE_RESULT).Int32(resultReason).Send();

    /// <summary>
    /// The name stands between towerId and lvMin in the message, so the numbers cannot go in one
    /// array as they do for the automatic join.
    /// </summary>
    public void clientPartyRecruitListRequest(int type, int questId, int zoneId, int towerId, string name, int lvMin, int lvMax, int conditionFlags) =>
        Begin(CL_PARTY_RECRUIT_LIST_REQUEST).Int32(type).Int32(questId).Int32(zoneId).Int32(towerId).Text(name).Int32(lvMin).Int32(lvMax)
            .Int32(conditionFlags).Send();

    /// <param name="password">Of the party, as the player typed it.</param>
    public void clientPartyRecruitInfoRequest(int partyRecruitId, string password) =>
        Begin(CL_PARTY_RECRUIT_INFO_REQUEST).Int32(partyRecruitId).Text(password).Send();

    /// <summary>
    /// Same two fields as the info request; the password goes along again, as nothing is remembered
    /// here between the two calls.
    /// </summary>
    public void clientPartyRecruitJoinRequest(int partyRecruitId, string password) =>
        Begin(CL_PARTY_RECRUIT_JOIN_REQUEST).Int32(partyRecruitId).Text(password).Send();

    /// <summary>Into any party that fits.</summary>
    public void clientPartyRecruitAutoJoinRequest(int type, int questId, int zoneId, int towerId, int lvMin, int lvMax, int conditionFlags) =>
        Begin(CL_PARTY_RECRUIT_AUTO_JOIN_REQUEST).Int32s([type, questId, zoneId, towerId, lvMin, lvMax, conditionFlags]).Send();

    [Spare]
    public void clientPartyRecruitAutoJoinCancelRequest(bool recruitStopOnly) => Begin(CL_PARTY_RECRUIT_AUTO_JOIN_CANCEL_REQUEST).Int32(recruitStopOnly).Send();

    /// <summary>
    /// Seven numbers come first and then the three texts, so name, comment and password must keep
    /// this order: swapped strings would still compile.
    /// </summary>
    public void clientPartyRecruitStartRequest(int type, int questId, int zoneId, int towerId, int lvMin, int lvMax, int conditionFlags,
        string name, string comment, string password) =>
        Begin(CL_PARTY_RECRUIT_START_REQUEST).Int32s([type, questId, zoneId, towerId, lvMin, lvMax, conditionFlags]).Text(name)
            .Text(comment).Text(password).Send();

    /// <summary>
    /// As for the start, with the id as an eighth number in front. The whole recruitment is sent,
    /// so values that did not change must be passed too.
    /// </summary>
    public void clientPartyRecruitEditRequest(int partyRequestId, int type, int questId, int zoneId, int towerId, int lvMin, int lvMax,
        int conditionFlags, string name, string comment, string password) =>
        Begin(CL_PARTY_RECRUIT_EDIT_REQUEST).Int32s([partyRequestId, type, questId, zoneId, towerId, lvMin, lvMax, conditionFlags])
            .Text(name).Text(comment).Text(password).Send();

    public void clientPartyRecruitStopRequest(int partyRecruitId) => Begin(CL_PARTY_RECRUIT_STOP_REQUEST).Int32(partyRecruitId).Send();

    public void clientPartyRecruitLeaveRequest(int partyRecruitId) => Begin(CL_PARTY_RECRUIT_LEAVE_REQUEST).Int32(partyRecruitId).Send();

    public void clientPartyRecruitMemberReadyRequest(int partyRecruitId) => Begin(CL_PARTY_RECRUIT_MEMBER_READY_REQUEST).Int32(partyRecruitId).Send();

    /// <summary>
    /// Differs from the member's request by its message id alone.
    /// </summary>
    public void clientPartyRecruitOwnerReadyRequest(int partyRecruitId) => Begin(CL_PARTY_RECRUIT_OWNER_READY_REQUEST).Int32(partyRecruitId).Send();

    [Spare]
    public void clientPartyRecruitConditionDataRequest(bool full) => Begin(CL_PARTY_RECRUIT_CONDITION_DATA_REQUEST).Int32(full).Send();

    /// <summary>
    /// The enum travels as its number, so renumbering RecruitType would change the message.
    /// </summary>
    public void clientPartyRecruitCountMapRequest(PartyRecruitManager.RecruitType recruitType) =>
        Begin(CL_PARTY_RECRUIT_COUNT_MAP_REQUEST).Int32((int)recruitType).Send();

    // Parties that the server puts together

    public void clientFinderContentsRequest(int mode) => Begin(CL_PARTY_MATCHING_AREA_LIST_REQUEST).Int32(mode).Send();

    public void clientFinderMatchingRequest(int mode, int id) => Begin(CL_PARTY_MATCHING_JOIN_REQUEST).Int32(mode).Int32(id).Send();

    /// <summary>
    /// Without fields: the request does not say which mode or id is withdrawn.
    /// </summary>
    public void clientFinderMatchingCancelRequest() => Begin(CL_PARTY_MATCHING_WITHDRAW_REQUEST).Send();
}
