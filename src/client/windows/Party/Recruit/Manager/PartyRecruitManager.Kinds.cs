/*
 * Names the kinds, states and results that the manager exchanges with its windows. Where a result
 * has written values, 0 is success and the refusals are negative; the others count up from 0. A
 * member without a written value gets its number from its place, so inserting one would renumber
 * those after it.
 */
namespace orvParty;

/// <summary>The numbers that travel in the messages.</summary>
public sealed partial class PartyRecruitManager
{
    /// <summary>What a party is looked for.</summary>
    public enum RecruitType
    {
        /// <summary>
        /// CompareGoals casts these to int and takes 1 off, so zone, quest and tower must stay 1, 2
        /// and 3 to fall into the groups 0, 1 and 2.
        /// </summary>
        RECRUIT_TYPE_NONE, RECRUIT_TYPE_ZONE, RECRUIT_TYPE_QUEST, RECRUIT_TYPE_TOWER, RECRUIT_TYPE_MAX
    }

    [Flags]
    public enum RecruitConditionFlag
    {
        RECRUIT_CONDITION_FLAG_NONE = 0,
        RECRUIT_CONDITION_FLAG_ANYONE_OK = 1,
        RECRUIT_CONDITION_FLAG_FIRST_LOOK = 16,
        RECRUIT_CONDITION_FLAG_MATTARI = 32,
        RECRUIT_CONDITION_FLAG_EARNEST = 64,
        /// <summary>
        /// The sum of the four flags above: 1 + 16 + 32 + 64 = 113. A new flag has to be added here
        /// too.
        /// </summary>
        RECRUIT_CONDITION_ENABLE_MASK = 113,
    }

    public enum RecruitState
    {
        RECRUIT_STATE_NONE, RECRUIT_STATE_STOPPED,

        /// <summary>It is open and looks for members.</summary>
        RECRUIT_STATE_REQUESTED,
    }

    public enum StartRecruitResult
    {
        SRR_OK = 0,
        SRR_ERROR = -1,
        SRR_NG_SAME_NAME = -2,
        SRR_NG_BADWORD_NAME = -3,
        SRR_NG_SPACE_NAME = -4,
        SRR_NG_BADMOJI_NAME = -5,
        SRR_NG_MIN_LENGTH_NAME = -6,
        SRR_NG_MAX_LENGTH_NAME = -7,
        SRR_NG_BADWORD_COMMENT = -8,
        /// <summary>
        /// The values do not run on from -8, as -9 has no name here; that is why each is written
        /// out.
        /// </summary>
        SRR_NG_BADMOJI_COMMENT = -10,
        SRR_NG_MAX_LENGTH_COMMENT = -11,
        SRR_NG_BADWORD_PASSWORD = -12,
        SRR_NG_BADMOJI_PASSWORD = -13,
        SRR_NG_MIN_LENGTH_PASSWORD = -14,
        SRR_NG_MAX_LENGTH_PASSWORD = -15,
        SRR_NG_BOSS_COOP = -16,
        SRR_NG_NOT_PARTY_LEADER = -17,
    }

    public enum RecruitInfoResult
    {
        RIR_OK = 0, RIR_NG_NOT_FOUND = -1
    }

    public enum JoinRecruitResult
    {
        JRR_OK = 0, JRR_ERROR = -1, JRR_NG = -2, JRR_NG_PASSWORD = -3, JRR_NG_NO_RECRUIT = -4, JRR_NG_BOSS_COOP = -5
    }

    public enum MemberReadyResult
    {
        MRR_OK, MRR_NG
    }

    public enum OwnerReadyResult
    {
        ORR_OK, ORR_NG, ORR_NG_NOT_OWNER
    }

    public enum QuestState
    {
        QUEST_STATE_NONE, QUEST_STATE_ACTIVE, QUEST_STATE_SATISFY, QUEST_STATE_COMPLETE
    }

    /// <summary>The kinds of request. Of each kind one can be on its way.</summary>
    public enum RequestState
    {
        NONE, LIST, INFO, JOIN, AUTO_JOIN, AUTO_JOIN_CANCEL, START, STOP, EDIT, MEMBER_READY, OWNER_READY, LEAVE
    }

    /// <summary>Which sign of the own recruitment the menu shows.</summary>
    public enum IconState
    {
        NONE, WANTED, DETAIL, MATCHING, WARP_OK
    }
}
