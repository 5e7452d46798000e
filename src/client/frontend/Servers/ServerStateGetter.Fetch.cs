namespace yxMobile;

/// <summary>Asks the portal for the list by itself, through the shared web request.</summary>
public sealed partial class ServerStateGetter
{
    private enum Case
    {
        Idle, WaitToRetry, Request, Running
    }

    private Case m_listHttpCase;
    private long m_waitStartTime;
    private int m_retryCount;

    /// <summary>Once a frame until it gives something else than 0.</summary>
    /// <returns>0 while it runs, -1 when it failed, else what <see cref="parseData"/> gives.</returns>
    [Spare]
    public int initialize(string url)
    {
        Forget();
        switch (m_listHttpCase)
        {
            case Case.Running:
                return Follow();
            case Case.WaitToRetry when JavaSystem.currentTimeMillisStatic() < m_waitStartTime + m_retryCount * AutoConnect.RetryWait:
                return 0;
            case Case.Idle:
                (m_waitStartTime, m_retryCount) = (0, 0);
                break;
        }
        Util.httpRequestAccess(url);
        m_listHttpCase = Case.Running;
        return 0;
    }

    [Spare]
    public string? getServerInfoData() => Util.httpRequestResponseText();

    private int Follow()
    {
        if (Util.httpRequestError() is not null)
        {
            bool again = Util.httpTimeErrorRetry() && ++m_retryCount <= AutoConnect.MostRetries;
            m_waitStartTime = JavaSystem.currentTimeMillisStatic();
            m_listHttpCase = again ? Case.WaitToRetry : Case.Idle;
            return again ? 0 : -1;
        }
        if (!Util.httpRequestState())
        {
            return 0;
        }
        m_listHttpCase = Case.Idle;
        return getServerInfoData() is { Length: > 0 } text ? parseDataWithEscpaed(text) : -1;
    }
}
