using System.Collections;

namespace tbx;

public sealed partial class TbxNetRequestWeb
{
    private const string Aborted = "abort";
    private const string NotReachable = "Not Reachable";
    private const string TimedOut = "timeout";
    private const int MostConnectionErrors = 1;
    private const int Accepted = 202;

    private bool m_cancel;
    private int m_rparam;
    private WebRequest? m_webReq;

    /// <summary>HTTP status of the last attempt that ended.</summary>
    public long responseCode { get; private set; }

    public string responseMessage { get; private set; } = "";

    public string? text { get; private set; }

    public byte[]? bytes { get; private set; }

    /// <summary>An answer came, also one with an error status. False after the end of <see cref="GetWeb"/> means failure.</summary>
    public bool isDone { get; private set; }

    /// <summary>Why there is no answer.</summary>
    public string? error { get; private set; }

    public bool isNetworkError { get; private set; }

    public bool isHttpError { get; private set; }

    public bool isTimeout { get; private set; }

    /// <summary>Of the attempt, 0 to 1.</summary>
    public float progress { get; private set; }

    public IEnumerator GetWeb()
    {
        int failures = 0;
        int polls = 0;
        int timeout = timeoutSec;
        (m_rparam, m_cancel) = (0, false);
        while (true)
        {
            progress = 0;
            if (m_cancel)
            {
                error = Aborted;
                yield break;
            }
            if (!NetState.isReachable)
            {
                (isNetworkError, error) = (true, NotReachable);
                yield break;
            }
            using WebRequest attempt = createWebRequest();
            m_rparam++;
            m_webReq = attempt;
            attempt.Send();
            bool stalled = false;
            for (long since = ZQTime.currentTimeMillis(); !attempt.IsDone && !m_cancel;)
            {
                long now = ZQTime.currentTimeMillis();
                if (attempt.Progress != progress)
                {
                    (progress, since) = (attempt.Progress, now);
                }
                if (now - since >= timeout * 1000L)
                {
                    stalled = true;
                    break;
                }
                yield return null;
            }
            m_webReq = null;
            if (m_cancel)
            {
                error = Aborted;
                yield break;
            }
            progress = attempt.Progress;
            if (stalled)
            {
                timeout += addTimeoutSec;
                if (++failures > retryMax)
                {
                    (isTimeout, error) = (true, TimedOut);
                    yield break;
                }
                yield return Pause(retryWaitSec);
                if (m_cancel)
                {
                    error = Aborted;
                    yield break;
                }
                if (!attempt.IsDone)
                {
                    continue; // it came to nothing
                }
            }
            if (attempt.IsConnectionError)
            {
                if (!NetState.isReachable || ++failures > MostConnectionErrors)
                {
                    isNetworkError = true;
                    error = !NetState.isReachable ? NotReachable : string.IsNullOrEmpty(attempt.Error) ? "web request error!" : attempt.Error;
                    yield break;
                }
                yield return Pause(retryWaitSec);
                if (m_cancel)
                {
                    error = Aborted;
                    yield break;
                }
                continue;
            }
            responseCode = attempt.Status;
            if (attempt.IsHttpError)
            {
                (isHttpError, responseMessage) = (true, attempt.Error ?? "");
            }
            else if (attempt.Status == Accepted && retry202Max > 0)
            {
                if (++polls > retry202Max)
                {
                    (isTimeout, error) = (true, TimedOut);
                    yield break;
                }
                yield return Pause(Math.Min(retry202WaitSecMax, retryWaitSec + polls - 1));
                if (m_cancel)
                {
                    error = "abort 202";
                    yield break;
                }
                failures = 0;
                continue;
            }
            Keep(attempt);
            isDone = true;
            yield break;
        }
    }

    public void Abort()
    {
        m_cancel = true;
        if (m_webReq is not null)
        {
            m_webReq.Abort();
        }
        else if (isDone)
        {
            (bytes, text) = (null, "");
        }
        else
        {
            (error, isDone) = ("Abort", true);
        }
    }

    public void Dispose()
    {
        Abort();
        m_webReq?.Dispose();
    }

    private void Keep(WebRequest attempt)
    {
        if (attempt.Bytes.Length == 0)
        {
            return;
        }
        if (m_dataType == DataType.BINARY)
        {
            bytes = attempt.Bytes;
        }
        else
        {
            text = attempt.Text;
        }
    }

    private IEnumerator Pause(int seconds)
    {
        for (long end = ZQTime.currentTimeMillis() + seconds * 1000L; !m_cancel && ZQTime.currentTimeMillis() < end;)
        {
            yield return null;
        }
    }
}
