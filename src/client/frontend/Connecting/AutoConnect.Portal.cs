namespace yxMobile;

/// <summary>Signs in at the portal again when that was too long ago.</summary>
public sealed partial class AutoConnect
{
    /// <summary>Milliseconds before the first retry; the second waits twice as long.</summary>
    internal const int RetryWait = 5000;
    internal const int MostRetries = 2;

    /// <summary>When the last try failed; 0 while no retry is due.</summary>
    private long m_waitStartTime;
    private int m_retryCount;

    private ConnectAuthApi? m_connectAuthApi;

    private bool IsRetryDue => m_waitStartTime != 0 && JavaSystem.currentTimeMillisStatic() >= m_waitStartTime + m_retryCount * RetryWait;

    private void StepPortal()
    {
        switch (ConnectPhase)
        {
            case CONNECT_PHASE.QLMR_AUTH_RETRY when IsRetryDue:
                AskPortal();
                break;
            case CONNECT_PHASE.QLMR_AUTH_WAIT:
                WaitForPortal();
                break;
            case CONNECT_PHASE.CONNECT_AUTH_RETRY when IsRetryDue:
                changeConnectPhase(CONNECT_PHASE.CONNECT_AUTH_START);
                break;
            case CONNECT_PHASE.CONNECT_AUTH_START:
                m_connectAuthApi?.Dispose();
                m_connectAuthApi = new();
                m_connectAuthApi.Request(nameof(AutoConnect));
                Go(CONNECT_PHASE.CONNECT_AUTH_WAIT, CONNECT_STATE.QLMR_AUTHING);
                break;
            case CONNECT_PHASE.CONNECT_AUTH_WAIT when m_connectAuthApi is { isDone: true } answered:
                TakeSession(answered);
                break;
        }
    }

    private void AskPortal()
    {
        var form = new WWWForm();
        string url = Game.makeGameSessionAuthUrl(form);
        Util.httpRequestPostAccess(url, form);
        changeConnectPhase(CONNECT_PHASE.QLMR_AUTH_WAIT);
    }

    private void WaitForPortal()
    {
        if (Util.httpRequestError() is not null)
        {
            if (!Util.httpTimeErrorRetry() || !MayRetry(CONNECT_PHASE.QLMR_AUTH_RETRY))
            {
                Go(CONNECT_PHASE.QLMR_AUTH_ERROR, CONNECT_STATE.QLMR_AUTH_ERROR);
            }
            return;
        }
        if (!Util.httpRequestState() || !HeldModels.initialized)
        {
            return;
        }
        QuillmarchAuth.ResultData result = QuillmarchAuth.autoAuth(out string sessionId, out string docomoUid);
        updateAuthStatus(result, sessionId, true, true, true);
        switch (result.m_result)
        {
            case QuillmarchAuth.QLMRRESULT_OK:
            case QuillmarchAuth.QLMRRESULT_FS_OVER_CONNECT when Game.isTokken():
                (m_retryCount, m_waitStartTime) = (0, 0);
                changeConnectPhase(CONNECT_PHASE.INIT);
                break;
            case QuillmarchAuth.QLMRRESULT_ACCOUNTSTOP:
                Go(CONNECT_PHASE.QLMR_AUTH_ACCOUNT_ERROR, CONNECT_STATE.QLMR_AUTH_ACCOUNT_ERROR);
                break;
            default:
                Go(CONNECT_PHASE.QLMR_AUTH_ERROR, CONNECT_STATE.QLMR_AUTH_ERROR);
                break;
        }
    }

    private void TakeSession(ConnectAuthApi answered)
    {
        if (answered.m_connectId.Length > 0)
        {
            (m_retryCount, m_waitStartTime) = (0, 0);
            changeConnectPhase(CONNECT_PHASE.INIT);
        }
        else if ((answered.m_errCode != SessionAnswer.TryAgain && !answered.isTimeErrorRetry()) || !MayRetry(CONNECT_PHASE.CONNECT_AUTH_RETRY))
        {
            Go(CONNECT_PHASE.CONNECT_AUTH_ERROR, CONNECT_STATE.QLMR_AUTH_ERROR);
        }
        answered.Dispose();
        m_connectAuthApi = null;
    }

    private bool MayRetry(CONNECT_PHASE phase)
    {
        m_waitStartTime = JavaSystem.currentTimeMillisStatic();
        m_retryCount++;
        changeConnectPhase(phase);
        return m_retryCount <= MostRetries;
    }
}
