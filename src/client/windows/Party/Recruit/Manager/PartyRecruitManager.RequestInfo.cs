namespace orvParty;

/// <summary>Follows each request from its sending to its end.</summary>
public sealed partial class PartyRecruitManager
{
    private const int LIST_REQUEST_TIMEOUT = 30_000, LIST_WAIT_TIMEOUT = 60_000;

    private readonly RequestInfo m_listRequestInfo = new(RequestState.LIST), m_detailRequestInfo = new(RequestState.INFO);
    private readonly RequestInfo m_startRequestInfo = new(RequestState.START), m_stopRequestInfo = new(RequestState.STOP);
    private readonly RequestInfo m_leaveRequestInfo = new(RequestState.LEAVE), m_editRequestInfo = new(RequestState.EDIT);
    private readonly RequestInfo m_joinRequestInfo = new(RequestState.JOIN), m_memberReadyRequestInfo = new(RequestState.MEMBER_READY);
    private readonly RequestInfo m_ownerReadyRequestInfo = new(RequestState.OWNER_READY);
    private readonly RequestInfo m_autoJoinRequestInfo = new(RequestState.AUTO_JOIN), m_autoJoinCancelRequestInfo = new(RequestState.AUTO_JOIN_CANCEL);

    /// <summary>In the order in which their time-outs are reported.</summary>
    private readonly RequestInfo[] m_trackers;

    public PartyRecruitManager() => m_trackers =
    [
        m_listRequestInfo, m_detailRequestInfo, m_startRequestInfo, m_stopRequestInfo, m_leaveRequestInfo, m_editRequestInfo, m_joinRequestInfo,
        m_memberReadyRequestInfo, m_ownerReadyRequestInfo, m_autoJoinRequestInfo, m_autoJoinCancelRequestInfo,
    ];

    /// <summary>Nobody answered this kind of request in time.</summary>
    public event Action<RequestState>? onRecruitReqeustTimeout;

    /// <summary>Once in each frame of the world.</summary>
    public void proceed()
    {
        foreach (RequestInfo tracker in m_trackers)
        {
            if (!tracker.checkTimeout(LIST_REQUEST_TIMEOUT, LIST_WAIT_TIMEOUT))
            {
                tracker.timeout();
                recruitReqeustTimeout(tracker.Kind);
            }
        }
    }

    public void recruitReqeustTimeout(RequestState state) => onRecruitReqeustTimeout?.Invoke(state);

    /// <summary>One kind of request. The server first answers that it has taken it, and then responds with the result.</summary>
    public sealed class RequestInfo(RequestState kind)
    {
        /// <summary>Milliseconds of the clock.</summary>
        private long m_startTime, m_waitStartTime;

        public enum State
        {
            NONE, REQUESTED, ANSWERED, FINISHED, ERROR, TIMEOUT
        }

        public RequestState Kind => kind;

        public State state { get; private set; }

        /// <summary>The recruitment that the request is about; 0 for none.</summary>
        public int recruitId { get; private set; }

        public bool isLoading => state is State.REQUESTED or State.ANSWERED;

        /// <summary>A new request takes the place of the one before.</summary>
        public void start(int id)
        {
            clear();
            (state, recruitId, m_startTime) = (State.REQUESTED, id, JavaSystem.currentTimeMillisStatic());
        }

        public void answered() => (state, m_waitStartTime) = (State.ANSWERED, JavaSystem.currentTimeMillisStatic());

        public void finished() => state = State.FINISHED;

        public void AnswerIfMatching(int id)
        {
            if (state == State.REQUESTED && Matches(id))
            {
                answered();
            }
        }

        /// <returns>True when the request has just ended.</returns>
        public bool FinishIfMatching(int id)
        {
            bool ends = state == State.ANSWERED && Matches(id);
            if (ends)
            {
                finished();
            }
            return ends;
        }

        /// <returns>False when the time is over.</returns>
        public bool checkTimeout(int requestTimeoutMs, int waitTimeoutMs) => state switch
        {
            State.REQUESTED => JavaSystem.currentTimeMillisStatic() - m_startTime < requestTimeoutMs,
            State.ANSWERED => JavaSystem.currentTimeMillisStatic() - m_waitStartTime < waitTimeoutMs,
            _ => true,
        };

        public void timeout() => state = State.TIMEOUT;

        public void clear() => (state, recruitId, m_startTime, m_waitStartTime) = (State.NONE, 0, 0, 0);

        private bool Matches(int id) => recruitId == 0 || recruitId == id;
    }
}
