/*
 * Runs a web request as a coroutine: GetWeb builds an attempt, sends it, waits in WaitFor, then
 * ends or pauses and goes round again. Abort sets m_cancel, which the waiting loops poll and
 * GetWeb checks after each wait. WaitFor reports through _stalled, as an iterator returns no
 * value. Whoever runs GetWeb must finish a yielded inner enumerator before resuming the outer one.
 * Read the results after GetWeb ends and before Dispose, which drops the bytes by way of Abort.
 */
using System.Collections;

namespace tbx;

public sealed partial class TbxNetRequestWeb
{
    private const string Aborted = "abort";
    private const string TimedOut = "timeout";
    private const int MostConnectionErrors = 1;
    private const int Accepted = 202;

    private bool m_cancel;
    private int m_rparam;
    /// <summary>
    /// Set from before Send until WaitFor ends and null during pauses; by this Abort tells whether
    /// there is an attempt to stop.
    /// </summary>
    private WebRequest? m_webReq;
    private long m_responseCode;
    private string m_responseMessage = "";
    private string? m_error;
    private byte[]? m_resultBytes;
    private bool m_done, m_isHttpError;
    private float m_progress;

    /// <summary>Nothing came for too long.</summary>
    private bool _stalled;

    /// <summary>HTTP status of the last attempt that ended.</summary>
    public long responseCode => m_responseCode;

    public string responseMessage => m_responseMessage;

    public byte[]? bytes => m_resultBytes;

    /// <summary>An answer came, also one with an error status. False after the end of <see cref="GetWeb"/> means failure.</summary>
    public bool isDone => m_done;

    /// <summary>Why there is no answer.</summary>
    public string? error => m_error;

    public bool isHttpError => m_isHttpError;

    /// <summary>Of the attempt, 0 to 1.</summary>
    public float progress => m_progress;

    public IEnumerator GetWeb()
    {
        // Stalls and connection errors share this count, so a stall followed by a connection error
        // already ends the run. A 202 sets it back to 0.
        int failures = 0;
        int polls = 0;
        int timeout = m_timeoutSec;
        (m_rparam, m_cancel) = (0, false);
        while (true)
        {
            m_progress = 0;
            if (IsCancelled())
            {
                yield break;
            }
            if (!NetState.isReachable)
            {
                m_error = Util.WWWConnect.NotReachable;
                yield break;
            }
            using WebRequest attempt = createWebRequest();
            // Raised after the request is built: the first attempt carries no retry parameter, the
            // second carries 1.
            m_rparam++;
            m_webReq = attempt;
            attempt.Send();
            yield return WaitFor(attempt, timeout);
            m_webReq = null;
            if (IsCancelled())
            {
                yield break;
            }
            m_progress = attempt.Progress;
            if (_stalled)
            {
                // Stays raised for the rest of the run: with 5 and 3 the first attempt may be
                // silent for 5 s, the next for 8 s. With m_retryMax at 1 a second stall ends the
                // run.
                timeout += m_addTimeoutSec;
                if (++failures > m_retryMax)
                {
                    m_error = TimedOut;
                    yield break;
                }
                yield return Pause(m_waitRetrySec);
                if (IsCancelled())
                {
                    yield break;
                }
                // The stalled attempt stays open during the pause; if it finished meanwhile, its
                // result is used below. Otherwise continue disposes it and a new one is built.
                if (!attempt.IsDone)
                {
                    continue; // it came to nothing
                }
            }
            if (attempt.IsConnectionError)
            {
                if (!NetState.isReachable || ++failures > MostConnectionErrors)
                {
                    m_error = !NetState.isReachable ? Util.WWWConnect.NotReachable
                        : string.IsNullOrEmpty(attempt.Error) ? "web request error!" : attempt.Error;
                    yield break;
                }
                yield return Pause(m_waitRetrySec);
                if (IsCancelled())
                {
                    yield break;
                }
                continue;
            }
            // Stored before the 202 check, so a run that gives up polling leaves 202 here beside
            // the timeout error.
            m_responseCode = attempt.Status;
            if (attempt.IsHttpError)
            {
                (m_isHttpError, m_responseMessage) = (true, attempt.Error ?? "");
            }
            else if (attempt.Status == Accepted && retry202Max > 0)
            {
                if (++polls > retry202Max)
                {
                    m_error = TimedOut;
                    yield break;
                }
                // With the defaults the pauses are 3, 4, 5 and so on up to 10 s, then stay at 10;
                // the eleventh 202 ends the run.
                yield return Pause(Math.Min(m_retry202WaitSecMax, m_waitRetrySec + polls - 1));
                if (IsCancelled("abort 202"))
                {
                    yield break;
                }
                failures = 0;
                continue;
            }
            // An error status gets here as well: its body is treated like any other, and it is not
            // tried again.
            Keep(attempt);
            m_done = true;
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
        else if (m_done)
        {
            m_resultBytes = null;
        }
        else
        {
            (m_error, m_done) = ("Abort", true);
        }
    }

    public void Dispose()
    {
        Abort();
        m_webReq?.Dispose();
    }

    private bool IsCancelled(string error = Aborted)
    {
        m_error = m_cancel ? error : m_error;
        return m_cancel;
    }

    /// <summary>Ends with the attempt, or when it makes no progress any more.</summary>
    /// <param name="timeout">Seconds.</param>
    private IEnumerator WaitFor(WebRequest attempt, int timeout)
    {
        _stalled = false;
        for (long since = ZQTime.currentTimeMillis(); !attempt.IsDone && !m_cancel;)
        {
            long now = ZQTime.currentTimeMillis();
            // A change of progress restarts the clock, so timeout limits the silence and not the
            // length of the whole transfer.
            if (attempt.Progress != progress)
            {
                (m_progress, since) = (attempt.Progress, now);
            }
            if (now - since >= timeout * 1000L)
            {
                _stalled = true;
                yield break;
            }
            yield return null;
        }
    }

    private void Keep(WebRequest attempt)
    {
        // An empty body, or one of a TEXT request, leaves m_resultBytes as it was.
        if (attempt.Bytes.Length == 0)
        {
            return;
        }
        if (m_dataType == DataType.BINARY)
        {
            m_resultBytes = attempt.Bytes;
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
