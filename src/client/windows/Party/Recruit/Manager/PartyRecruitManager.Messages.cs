/*
 * Turns the server's messages about recruitments into state and events. registerRecvMessage has to
 * run first, because it enters this object as the receiver of each id in Handlers; recvMessage
 * then picks the handler from the same table. A join, for example, is told of twice: the request
 * answer moves its tracker from REQUESTED to ANSWERED, or ends it on a refusal, and the later
 * response brings the result. Handlers read their fields in wire order, then update the own
 * recruitment (m_myRecruitId, m_myRecruitInfo, the ready flags) and the trackers, and raise events
 * last, so listeners see the new state.
 */
using static Wire.ProtocolIds;

namespace orvParty;

/// <summary>What the server tells. A message that comes in another mode waits until the player is in the world.</summary>
public sealed partial class PartyRecruitManager : IRecvMessageObserver
{
    /// <summary>Of a notice that the player has left: it is about the own recruitment, whichever that is.</summary>
    private const int AboutOwn = 2;

    /// <summary>Of an automatic join: the player is not told how to go on.</summary>
    private const int WithoutGuidance = 1;

    /// <summary>
    /// Built on first use, since the entries are bound to this instance and a field initializer
    /// could not refer to it. The keys serve both registration and dispatch, so a new message needs
    /// only its entry here.
    /// </summary>
    private Dictionary<int, Action<BinaryAdapter>> Handlers => field ??= new()
    {
        [SV_PARTY_RECRUIT_LIST_REQUEST_ANSWER] = recvRecruitListRequestAnswer,
        [SV_PARTY_RECRUIT_LIST_NOTIFY] = recvRecruitListNotify,
        [SV_PARTY_RECRUIT_INFO_REQUEST_ANSWER] = recvRecruitInfotRequestAnswer,
        [SV_PARTY_RECRUIT_INFO_NOTIFY] = recvRecruitInfoNotify,
        [SV_PARTY_RECRUIT_JOIN_REQUEST_ANSWER] = recvRecruitJoinRequestAnswer,
        [SV_PARTY_RECRUIT_JOIN_RESPONSE] = recvRecruitJoinResponse,
        [SV_PARTY_RECRUIT_AUTO_JOIN_REQUEST_ANSWER] = recvRecruitAutoJoinRequestAnswer,
        [SV_PARTY_RECRUIT_AUTO_JOIN_RESPONSE] = recvRecruitAutoJoinResponse,
        [SV_PARTY_RECRUIT_AUTO_JOIN_CANCEL_REQUEST_ANSWER] = recvRecruitAutoJoinCancelRequestAnswer,
        [SV_PARTY_RECRUIT_AUTO_JOIN_CANCEL_RESPONSE] = recvRecruitAutoJoinCancelResponse,
        [SV_PARTY_RECRUIT_START_REQUEST_ANSWER] = recvRecruitStartRequestAnswer,
        [SV_PARTY_RECRUIT_START_RESPONSE] = recvRecruitStartResponse,
        [SV_PARTY_RECRUIT_STOP_REQUEST_ANSWER] = recvRecruitStopRequestAnswer,
        [SV_PARTY_RECRUIT_STOP_RESPONSE] = recvRecruitStopResponse,
        [SV_PARTY_RECRUIT_EDIT_REQUEST_ANSWER] = recvRecruitEditRequestAnswer,
        [SV_PARTY_RECRUIT_EDIT_RESPONSE] = recvRecruitEditResponse,
        [SV_PARTY_RECRUIT_MEMBER_READY_REQUEST_ANSWER] = recvRecruitMemberReadyRequestAnswer,
        [SV_PARTY_RECRUIT_MEMBER_READY_RESPONSE] = recvRecruitMemberReadyResponse,
        [SV_PARTY_RECRUIT_OWNER_READY_REQUEST_ANSWER] = recvRecruitOwnerReadyRequestAnswer,
        [SV_PARTY_RECRUIT_OWNER_READY_RESPONSE] = recvRecruitOwnerReadyResponse,
        [SV_PARTY_RECRUIT_WARP_START_NOTIFY] = recvRecruitWarpStartNotify,
        [SV_PARTY_RECRUIT_CONDITION_DATA_NOTIFY] = recvRecruitConditionDataNotity,
        [SV_PARTY_RECRUIT_LEAVE_NOTIFY] = recvRecruitLeaveNotify,
        [SV_PARTY_RECRUIT_LEAVE_REQUEST_ANSWER] = recvRecruitLeaveRequestAnswer,
        [SV_PARTY_RECRUIT_COUNT_MAP_RESPONSE] = recvRecruitCountMapResponse,
    };

    /// <summary>The details of any recruitment have come. True: they are the first about the own one.</summary>
    public event Action<RecruitInfoResult, RecruitDetailInfo, bool>? onRecruitInfoNotify;

    /// <summary>A recruitment was begun, or edited.</summary>
    public event Action<StartRecruitResult>? onRecruitStartResponsed;

    /// <summary>
    /// Raised when the server refuses at the first answer. A failure that comes only with the later
    /// response goes out through onRecruitStartResponsed instead.
    /// </summary>
    public event Action<StartRecruitResult>? onRecruitStartError;

    /// <summary>
    /// As with a start, only a refusal in the first answer comes here; the result in the edit
    /// response goes to onRecruitStartResponsed.
    /// </summary>
    public event Action<StartRecruitResult>? onRecruitEditError;

    /// <summary>
    /// Carries the id from the message and the result. It is raised once per attempt: on a refusal
    /// in the request answer, or else with the response, whether that is good or bad.
    /// </summary>
    public event Action<int, JoinRecruitResult>? onRecruitJoinResponsed;

    /// <summary>The id is 0 when the server refuses to look for a party.</summary>
    public event Action<int, JoinRecruitResult>? onRecruitAutoJoinResponsed;

    /// <summary>The player belongs to this recruitment no more: it has ended or departed, or they have left it.</summary>
    public event Action<int>? onRecruitLeft;

    public void registerRecvMessage(RecvMessage rm)
    {
        // The ids are tied to GAMEMODE.MAIN, which is what makes messages wait outside the world.
        foreach (int id in Handlers.Keys)
        {
            rm.addRecvProcMap(id, this, GameDataSet.GAMEMODE.MAIN, nameof(PartyRecruitManager));
        }
    }

    public void recvMessage(int protocolType, BinaryAdapter binAdp)
    {
        // An id without an entry is passed over silently, with its body unread.
        if (Handlers.TryGetValue(protocolType, out Action<BinaryAdapter>? take))
        {
            take(binAdp);
        }
    }

    // Searching

    private void recvRecruitListRequestAnswer(BinaryAdapter body) => m_listRequestInfo.answered();

    private void recvRecruitListNotify(BinaryAdapter body)
    {
        body.skipInt32();
        body.skipInt32();
        // The count is read as the argument before the rows are. When no list can be read the
        // earlier one stays, but the request below still ends, so the window does not go on
        // loading.
        m_recruitList = body.ReadList(body.readInt16(), RecruitListInfo.Read) ?? m_recruitList;
        m_listRequestInfo.finished();
    }

    private void recvRecruitInfotRequestAnswer(BinaryAdapter body) => Answer(m_detailRequestInfo, body);

    private void recvRecruitInfoNotify(BinaryAdapter body)
    {
        int version = body.readInt32();
        var result = (RecruitInfoResult)body.readInt32();
        RecruitDetailInfo info = RecruitDetailInfo.Read(body, version, out bool isWhole);
        // Details that claim success must be complete. Returning here leaves all state untouched,
        // and a detail request that is under way then ends by its timeout. With another result a
        // short body is accepted and goes on to the listeners.
        if (!isWhole && result == RecruitInfoResult.RIR_OK)
        {
            body.ReportDamage("The details of a recruitment are cut short.");
            return;
        }

        int me = Game.m_myCharacterId;
        // Null when the player is not among the members, as with details that were only looked at
        // in the list.
        PartyRecruitMemberDataSet? own = Array.Find(info.m_members, member => member.m_characterId == me);
        if (own is not null)
        {
            // A member row for the player is enough to learn the own id when none is known yet. A
            // known id is kept. This has to come before the comparison with m_myRecruitId below,
            // or the first details would not be taken as the own ones.
            m_myRecruitId = m_myRecruitId == INVALID_PARTY_RECRUIT_ID ? info.m_recruitId : m_myRecruitId;
            if (info.m_leaderId == me)
            {
                (m_myEditRecruitInfo ??= new()).copyEditFrom(info);
            }
        }
        // True only if these details were asked for and the request was already taken. Details
        // that come unasked therefore do not replace what the detail window shows.
        if (m_detailRequestInfo.FinishIfMatching(info.m_recruitId))
        {
            m_detailInfo = info;
        }
        bool myInfo1st = false;
        if (info.m_recruitId == m_myRecruitId)
        {
            // Has to be read before the next line fills the field. Example: with no own id and no
            // stored details, details for 7 that list the player set the id to 7 and give true;
            // the next ones for 7 give false.
            myInfo1st = m_myRecruitInfo is null;
            m_myRecruitInfo = info;
            // Without a member row for the player the flag keeps its value.
            m_isMemberReady = own?.m_ready ?? m_isMemberReady;
            // The details carry the owner's flag for everyone, but it is taken over only if the
            // player is that owner.
            m_isOwnerReady = info.m_ownerId == me ? info.m_ownerReady : m_isOwnerReady;
        }
        onRecruitInfoNotify?.Invoke(result, info, myInfo1st);
    }

    private void recvRecruitCountMapResponse(BinaryAdapter body)
    {
        body.skipInt32();
        var type = (RecruitType)body.readInt8();
        // Without a readable list the counts already held for this type stay.
        if (body.ReadList(body.readInt16(), static one => (Id: one.readInt32(), Count: one.readInt16())) is not { } counts)
        {
            return;
        }
        // The whole set of the type is replaced, so a target that is missing from the message
        // counts as 0 afterwards. Other types are not touched.
        Dictionary<int, int> byTarget = m_typeCountMap[type] = [];
        foreach ((int id, int count) in counts)
        {
            byTarget[id] = count;
        }
    }

    /// <summary>
    /// The data held so far is passed to the reader and also stays in place when the reader gives
    /// null.
    /// </summary>
    private void recvRecruitConditionDataNotity(BinaryAdapter body) => m_conditionData = ConditionData.Read(body, m_conditionData) ?? m_conditionData;

    // Joining and leaving

    private void recvRecruitJoinRequestAnswer(BinaryAdapter body)
    {
        var result = (JoinRecruitResult)body.readInt32();
        int id = body.readInt32();
        // Has to come before FinishIfMatching, even on a refusal: a tracker ends only from
        // ANSWERED, so one still in REQUESTED would go on loading until its timeout.
        m_joinRequestInfo.AnswerIfMatching(id);
        if (result != JoinRecruitResult.JRR_OK)
        {
            m_joinRequestInfo.FinishIfMatching(id);
            onRecruitJoinResponsed?.Invoke(id, result);
        }
    }

    private void recvRecruitJoinResponse(BinaryAdapter body)
    {
        var result = (JoinRecruitResult)body.readInt32();
        int id = body.readInt32();
        if (result == JoinRecruitResult.JRR_OK)
        {
            // Done before the event, so that a listener who asks about the own recruitment already
            // finds the new id.
            Belong(id);
        }
        m_joinRequestInfo.FinishIfMatching(id);
        onRecruitJoinResponsed?.Invoke(id, result);
        if (result == JoinRecruitResult.JRR_OK)
        {
            GuideOn();
        }
    }

    private void recvRecruitAutoJoinRequestAnswer(BinaryAdapter body)
    {
        var result = (JoinRecruitResult)body.readInt32();
        m_autoJoinRequestInfo.AnswerIfMatching(INVALID_PARTY_RECRUIT_ID);
        if (result != JoinRecruitResult.JRR_OK)
        {
            // This flag is kept apart from the tracker and also blocks a new automatic join, so a
            // refusal has to clear both.
            m_autoJoinRequesting = false;
            m_autoJoinRequestInfo.FinishIfMatching(INVALID_PARTY_RECRUIT_ID);
            onRecruitAutoJoinResponsed?.Invoke(INVALID_PARTY_RECRUIT_ID, result);
        }
    }

    private void recvRecruitAutoJoinResponse(BinaryAdapter body)
    {
        var result = (JoinRecruitResult)body.readInt32();
        int id = body.readInt32();
        // The last two fields are optional. A body that ends after the id leaves the options at 0,
        // which means that guidance is given.
        if (body.leftSize() > 0)
        {
            body.skipInt8(); // whether the player leads it
        }
        int options = body.leftSize() > 0 ? body.readInt32() : 0;
        if (result == JoinRecruitResult.JRR_OK)
        {
            Belong(id);
        }
        m_autoJoinRequesting = false;
        m_autoJoinRequestInfo.FinishIfMatching(INVALID_PARTY_RECRUIT_ID);
        onRecruitAutoJoinResponsed?.Invoke(id, result);
        // Only the lowest bit counts: options 3 & 1 is 1 and shows nothing, while options 2 & 1 is
        // 0 and shows the guidance.
        if (result == JoinRecruitResult.JRR_OK && (options & WithoutGuidance) == 0)
        {
            GuideOn();
        }
    }

    private void recvRecruitAutoJoinCancelRequestAnswer(BinaryAdapter body) => m_autoJoinCancelRequestInfo.AnswerIfMatching(INVALID_PARTY_RECRUIT_ID);

    private void recvRecruitAutoJoinCancelResponse(BinaryAdapter body)
    {
        // Cleared whatever the body says; it is not read.
        m_autoJoinRequesting = false;
        m_autoJoinCancelRequestInfo.FinishIfMatching(INVALID_PARTY_RECRUIT_ID);
    }

    private void recvRecruitLeaveRequestAnswer(BinaryAdapter body) => Answer(m_leaveRequestInfo, body);

    private void recvRecruitLeaveNotify(BinaryAdapter body)
    {
        int id = body.readInt32();
        int flags = body.leftSize() > 0 ? body.readInt32() : 0;
        // Comes before the check below, so the request for this id ends even if the notice turns
        // out not to concern the present recruitment.
        m_leaveRequestInfo.FinishIfMatching(id);
        // With the own id 7, a notice for 7 goes on whatever its flags. One without a valid id
        // goes on only if it carries AboutOwn (flags 2), and one for 9 is ignored even with that
        // flag.
        if (id != m_myRecruitId && ((flags & AboutOwn) == 0 || id != INVALID_PARTY_RECRUIT_ID))
        {
            return;
        }
        // Kept before the clearing, because listeners are told which recruitment was left, and the
        // notice itself may not carry its id.
        int left = m_myRecruitId;
        clearMyRecruitId();
        Game.m_gameMenu.m_menuNavi.delAction(MenuNavi.Mode.PartyRecruit); // it may still wait to say that a party is wanted
        if (Game.m_finderInfo is { id: >= 0 } finder)
        {
            finder.id = -1;
        }
        onRecruitLeft?.Invoke(left);
    }

    // The own recruitment

    private void recvRecruitStartRequestAnswer(BinaryAdapter body)
    {
        var result = (StartRecruitResult)body.readInt32();
        m_startRequestInfo.AnswerIfMatching(INVALID_PARTY_RECRUIT_ID);
        if (result != StartRecruitResult.SRR_OK)
        {
            m_startRequestInfo.FinishIfMatching(INVALID_PARTY_RECRUIT_ID);
            onRecruitStartError?.Invoke(result);
        }
    }

    private void recvRecruitStartResponse(BinaryAdapter body)
    {
        var result = (StartRecruitResult)body.readInt32();
        int id = body.readInt32();
        if (result == StartRecruitResult.SRR_OK)
        {
            // The event below carries no id, so listeners have to find it in the state that is set
            // here.
            Belong(id);
        }
        m_startRequestInfo.FinishIfMatching(INVALID_PARTY_RECRUIT_ID);
        onRecruitStartResponsed?.Invoke(result);
    }

    private void recvRecruitStopRequestAnswer(BinaryAdapter body) => Answer(m_stopRequestInfo, body);

    private void recvRecruitStopResponse(BinaryAdapter body)
    {
        // The result is not looked at: the request ends on success and on failure alike, and the
        // own id stays.
        body.skipInt32();
        m_stopRequestInfo.FinishIfMatching(body.readInt32());
    }

    private void recvRecruitEditRequestAnswer(BinaryAdapter body)
    {
        var result = (StartRecruitResult)body.readInt32();
        int id = body.readInt32();
        m_editRequestInfo.AnswerIfMatching(id);
        if (result != StartRecruitResult.SRR_OK)
        {
            m_editRequestInfo.FinishIfMatching(id);
            onRecruitEditError?.Invoke(result);
        }
    }

    private void recvRecruitEditResponse(BinaryAdapter body)
    {
        var result = (StartRecruitResult)body.readInt32();
        m_editRequestInfo.FinishIfMatching(body.readInt32());
        onRecruitStartResponsed?.Invoke(result);
    }

    private void recvRecruitMemberReadyRequestAnswer(BinaryAdapter body) => Answer(m_memberReadyRequestInfo, body);

    private void recvRecruitMemberReadyResponse(BinaryAdapter body)
    {
        // The flag is only ever set here; a refusal does not take back an earlier yes. The right
        // side of |= is evaluated even if the flag is already true, so the result is read in
        // either case and the id follows at its right place. Details with the player's member row
        // can set it back.
        m_isMemberReady |= (MemberReadyResult)body.readInt32() == MemberReadyResult.MRR_OK;
        m_memberReadyRequestInfo.FinishIfMatching(body.readInt32());
    }

    private void recvRecruitOwnerReadyRequestAnswer(BinaryAdapter body) => Answer(m_ownerReadyRequestInfo, body);

    private void recvRecruitOwnerReadyResponse(BinaryAdapter body)
    {
        // Works as for a member; only details whose owner is the player can set this flag back.
        m_isOwnerReady |= (OwnerReadyResult)body.readInt32() == OwnerReadyResult.ORR_OK;
        m_ownerReadyRequestInfo.FinishIfMatching(body.readInt32());
    }

    /// <summary>The time of departure comes with the details.</summary>
    private static void recvRecruitWarpStartNotify(BinaryAdapter body)
    {
    }

    /// <summary>A word that nobody needs, and the recruitment.</summary>
    private static void Answer(RequestInfo request, BinaryAdapter body)
    {
        // Since this word is not examined, a refusal does not end the request here. It stays in
        // ANSWERED until its closing message comes or the 60 seconds run out.
        body.skipInt32();
        request.AnswerIfMatching(body.readInt32());
    }

    private static void GuideOn() => Game.m_gameMenu.m_menuNavi.registerPartyRecruitNavi(delay: 0, skip_icon_anim: false);

    /// <summary>
    /// The old details go together with the old id, so they are not shown under the new one, and
    /// the next details count as the first.
    /// </summary>
    private void Belong(int id) => (m_myRecruitId, m_myRecruitInfo) = (id, null);
}
