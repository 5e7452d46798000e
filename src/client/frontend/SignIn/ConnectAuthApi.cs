namespace yxMobile;

/// <summary>Asks the portal whether the stored session is still good. Main thread.</summary>
public sealed class ConnectAuthApi : IDisposable
{
    /// <summary>Milliseconds.</summary>
    public static long HTTP_TIMEOUT_MSEC = 60000;

    /// <summary>Empty when the portal refused or did not answer.</summary>
    public string m_connectId = "";

    /// <summary>The portal's own code; -1 for an answer that cannot be read.</summary>
    public int m_errCode;

    private readonly Util.WWWConnect m_www = new();
    private bool _asked;

    internal SessionAnswer? Answer { get; private set; }

    /// <summary>There was no answer at all.</summary>
    internal bool IsFailed { get; private set; }

    /// <summary>Ask each frame. Once it is true after a good answer, session and account are stored.</summary>
    public bool isDone
    {
        get
        {
            if (!_asked)
            {
                return true;
            }
            if (m_www.httpRequestError() is { } error)
            {
                Log.Warning($"Session check: {error}");
                IsFailed = true;
            }
            else if (!m_www.httpRequestState())
            {
                return false;
            }
            else
            {
                Answer = SessionAnswer.Read(m_www.httpResponseText());
                m_errCode = Answer.errCode;
                if (Answer.IsSignedIn)
                {
                    Answer.Keep(nameof(ConnectAuthApi));
                    m_connectId = Answer.connect_id!;
                }
            }
            _asked = false;
            return true;
        }
    }

    /// <param name="from">A label for the log.</param>
    public void Request(string from)
    {
        Log.Debug($"[{from}] asks for the stored session.");
        (m_connectId, m_errCode, Answer, IsFailed, _asked) = ("", 0, null, false, true);
        var form = new WWWForm();
        form.AddField("connect_app_id", BrowserControllerSW.connectAppID);
        form.AddField("connect_session_id", GameDataSet.connectSessionId);
        m_www.httpRequestPostAccess(ORV_url.getAccess(ORV_url.ACCESS_INDEX.CONNECT_ACCOUNT_AUTH), form);
        m_www.httpTimeoutMSec = HTTP_TIMEOUT_MSEC;
    }

    /// <summary>A failure may be tried again, twice in a row.</summary>
    public bool isTimeErrorRetry() => m_www.httpTimeErrorRetry();

    public void Dispose()
    {
        m_www.Dispose();
        _asked = false;
    }
}
