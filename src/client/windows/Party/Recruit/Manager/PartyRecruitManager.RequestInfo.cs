namespace orvParty;

/// <summary>Follows each request from its sending to its end.</summary>
public sealed partial class PartyRecruitManager
{
    private readonly RequestInfo m_listRequestInfo, m_detailRequestInfo, m_startRequestInfo, m_stopRequestInfo, m_leaveRequestInfo, m_editRequestInfo;
    private readonly RequestInfo m_joinRequestInfo, m_memberReadyRequestInfo, m_ownerReadyRequestInfo, m_autoJoinRequestInfo, m_autoJoinCancelRequestInfo;
    private readonly List<RequestInfo> m_trackers = [];

    public PartyRecruitManager()
    {
        m_listRequestInfo = Track(RequestState.LIST);
        m_detailRequestInfo = Track(RequestState.INFO);
        m_startRequestInfo = Track(RequestState.START);
        m_stopRequestInfo = Track(RequestState.STOP);
        m_leaveRequestInfo = Track(RequestState.LEAVE);
        m_editRequestInfo = Track(RequestState.EDIT);
        m_joinRequestInfo = Track(RequestState.JOIN);
        m_memberReadyRequestInfo = Track(RequestState.MEMBER_READY);
        m_ownerReadyRequestInfo = Track(RequestState.OWNER_READY);
        m_autoJoinRequestInfo = Track(RequestState.AUTO_JOIN);
        m_autoJoinCancelRequestInfo = Track(RequestState.AUTO_JOIN_CANCEL);
    }

    /// <summary>Nobody answered this kind of request in time.</summary>
    public event Action<RequestState>? onRecruitReqeustTimeout;

    private RequestInfo Track(RequestState kind)
    {
        var tracker = new RequestInfo(late: () => onRecruitReqeustTimeout?.Invoke(kind));
        m_trackers.Add(tracker);
        return tracker;
    }

    /// <summary>One kind of request. The server first answers that it has taken it, and then responds with the result.</summary>
    public sealed class RequestInfo(Action late)
    {
        /// <summary>Seconds for the result, once the request has been taken.</summary>
        private const double ResultTime = 60;

        private readonly AnswerWait _answer = new();

        public enum State
        {
            NONE, REQUESTED, ANSWERED, FINISHED, ERROR, TIMEOUT
        }

        public State state { get; private set; }

        /// <summary>The recruitment that the request is about; 0 for none.</summary>
        public int recruitId { get; private set; }

        public bool isLoading => state is State.REQUESTED or State.ANSWERED;

        /// <summary>A new request takes the place of the one before.</summary>
        public void start(int id)
        {
            (state, recruitId) = (State.REQUESTED, id);
            _answer.Begin(TimeOut);
        }

        public void answered()
        {
            state = State.ANSWERED;
            _answer.Begin(TimeOut, ResultTime);
        }

        public void finished()
        {
            state = State.FINISHED;
            _answer.End();
        }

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

        public void clear()
        {
            (state, recruitId) = (State.NONE, 0);
            _answer.End();
        }

        private void TimeOut()
        {
            state = State.TIMEOUT;
            late();
        }

        private bool Matches(int id) => recruitId == 0 || recruitId == id;
    }
}
