using static RMQ.UpState;
using static Wire.FrontServerCodes;

namespace RMQ;

/// <summary>What the game asks for. The next step carries it out.</summary>
public abstract partial class SocketEngine
{
    protected int m_threadControl { get; set; }

    protected ConnectParameters Asked { get; private set; } = ConnectParameters.None;

    /// <summary>The line broke, and a new one for the session is not open yet.</summary>
    public bool IsComingBack => m_threadState == THREADST_ERR_INTERRUPTEDIO || m_threadControl is THREADCTRL_RESUMEREQ or THREADCTRL_RESUMEREQ_WAIT;

    /// <returns>False when a clean-up has to come first.</returns>
    public bool connectReq(ConnectParameters parameters)
    {
        if (m_threadState != THREADST_READY)
        {
            _report?.LogWarn("WebScoketスレッド側がREADYでない限りは、接続試行できません");
            return false;
        }
        if (m_threadControl == THREADCTRL_CLEANUPREQ)
        {
            CleanUp(); // it was asked for in this very frame
        }
        Asked = parameters;
        m_threadControl = THREADCTRL_CONNECTREQ;
        m_errorReason = IRMQState.ERROR_REASON.NONE;
        _report?.Start();
        return true;
    }

    /// <summary>Goes on with an interrupted session.</summary>
    public bool resumeReq()
    {
        if (m_threadState != THREADST_ERR_INTERRUPTEDIO)
        {
            _report?.LogWarn("WebSocketスレッド側がTHREADST_ERR_INTERRUPTEDIOでない限りは、接続試行できません");
            return false;
        }
        socketClose();
        EmptyRings();
        m_threadState = THREADST_READY;
        m_threadControl = THREADCTRL_RESUMEREQ;
        return true;
    }

    public void cleanup()
    {
        m_threadControl = THREADCTRL_CLEANUPREQ;
        socketClose();
        _history.m_reason = REASON_INVALID;
    }

    /// <summary>Makes ready for another game server; the session stays.</summary>
    public void cleanup2nd()
    {
        m_threadControl = THREADCTRL_CLEANUP2NDREQ;
        _history.m_reason = REASON_INVALID;
        m_upState = UPST_UNKNOWN;
    }

    /// <summary>After <see cref="cleanup2nd"/> has been carried out.</summary>
    public void secondConnectReq(int nextGSID)
    {
        if (m_threadState == THREADST_SESSION_UP && m_upState == UPST_SECOND_REQUEST)
        {
            Asked = Asked with { m_gsId = nextGSID };
            m_upState = UPST_CONNECT_GS;
        }
    }

    public abstract bool socketClose();
}
