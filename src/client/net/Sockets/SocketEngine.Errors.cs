/*
 * Records a failure as an engine state, a reason and a memo for the report; stateObserve later
 * turns the state into one the game sees. A failed send may instead leave the session open to a
 * resume.
 */
namespace RMQ;

/// <summary>How a connection fails.</summary>
public abstract partial class SocketEngine
{
    private IRMQState.ERROR_REASON m_errorReason;

    public IRMQState.ERROR_REASON getErrorReason() => m_errorReason;

    protected void Fail(int state, IRMQState.ERROR_REASON reason, string memo)
    {
        m_threadState = state;
        m_errorReason = reason;
        _report?.setErrorReason(memo);
    }

    /// <summary>A frame could not be written.</summary>
    protected void SendFailed(string why)
    {
        if (!m_errorResumeMode)
        {
            Fail(THREADST_ERR_CONNECTFAIL, IRMQState.ERROR_REASON.SEND_NET, "sendNet: e=" + why);
        }
        else if (m_errCount < m_errCountLimit)
        {
            // Each failed send weighs 1 against the limit of 4: a count of 3 becomes 4 and the
            // state turns to interrupted, while at 4 neither changes.
            m_errCount += SendWeight;
            m_threadState = THREADST_ERR_INTERRUPTEDIO;
        }
    }

    /// <summary>Drops what waits to be sent. The line stays open.</summary>
    private void errorDisconnect(IRMQState.ERROR_REASON reason, string memo)
    {
        m_DPOPSendBuff.cleanup();
        m_DPOPSendResBuff.cleanup();
        Fail(THREADST_ERR_CONNECTFAIL, reason, memo);
    }

    private void ClearErrorReason()
    {
        m_errorReason = IRMQState.ERROR_REASON.NONE;
        _report?.clearErrorReason();
    }
}
