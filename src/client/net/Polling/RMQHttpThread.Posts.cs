using System.Buffers.Binary;
using System.Globalization;
using Wire;

namespace RMQ;

/// <summary>A POST and its answer: [u32 size][results][u16 checksum of the results].</summary>
public sealed partial class RMQHttpThread
{
    private const int LeastAnswer = 5;

    // What a failure counts, in an error count that every good answer sets back
    private const int FailedLogin = 4;
    private const int FailedPost = 3;

    private readonly ByteWriter _request = new();

    /// <summary>Clock of the last good answer; 0 when there was none.</summary>
    private long _lastExchange;
    private bool m_post_connecting;
    private long m_post_start_time;

    /// <summary>The next answer to game messages is thrown away.</summary>
    public bool LoadFlag { get; set; }

    /// <summary>Good answers so far.</summary>
    public int m_requestCount { get; private set; }

    public string getLastSendRecvTime() => _lastExchange == 0 ? "" : Utilzq3d.makeDateTimeString(_lastExchange);

    /// <returns>The share of the answer that has arrived.</returns>
    public float getProgress() => Util.httpResponseProgress();

    /// <returns>Milliseconds since something arrived.</returns>
    public int getStopProgressTime() => Util.httpResponseStopProgressTime();

    /// <returns>False when a POST has stood still for so many milliseconds.</returns>
    public bool checkPostConnectTimeout(int limit_ms) =>
        !m_post_connecting || Now - m_post_start_time <= limit_ms || getProgress() != 0 && getStopProgressTime() <= limit_ms;

    /// <summary>An answer is arriving, and has not stood still for so many milliseconds.</summary>
    public bool IsMoving(int limit) => !Util.httpRequestState() && getProgress() > 0 && getStopProgressTime() < limit;

    /// <summary>Posts what was written into the request.</summary>
    /// <param name="ending">Of the address.</param>
    /// <param name="what">One of the HTTP_GAMECASE numbers.</param>
    private void methodPOSTAccess(string ending, int what)
    {
        string url = Util.addUrlParamDocomoUID(_asked.m_url + ending, _asked.m_nullgwdocomo);
        Util.httpRequestAccess(Util.addUrlParam(url, "t=" + Now.ToString(CultureInfo.InvariantCulture)), _request.Written.ToArray());
        RMQHttp.Statistics.addSendBytes(_request.Length);
        (m_post_start_time, m_post_connecting) = (Now, true);
        m_gameHttpCase = what;
    }

    /// <returns>True when the answer can be read. Nothing is on its way then, nor after a failure.</returns>
    private bool HasEnded()
    {
        bool ended = Util.httpRequestState();
        bool failed = Util.httpRequestError() is not null;
        if (failed)
        {
            m_errCount2 += m_gameHttpCase == HTTP_GAMECASE_LOADLOGIN ? FailedLogin : FailedPost;
            m_post_connecting = false;
        }
        m_gameHttpCase = ended || failed ? HTTP_GAMECASE_ACCESS : m_gameHttpCase;
        return ended && !failed;
    }

    /// <returns>Bytes of results in the answer.</returns>
    private int methodPOSTLoading()
    {
        ReadOnlySpan<byte> answer = Util.httpResponseData();
        if (answer.Length == 0)
        {
            m_errCount2 += FailedPost;
            return 0;
        }
        RMQHttp.Statistics.addRecvBytes(answer.Length);
        m_post_connecting = false;
        if (answer.Length < LeastAnswer)
        {
            return 0;
        }
        if (BinaryPrimitives.ReadUInt32BigEndian(answer) + 6L != answer.Length)
        {
            m_errCount2 += FailedPost; // it may be the page of a proxy
            return 0;
        }
        _lastExchange = Now;
        if (!ServerFrame.TryNextBlock(ref answer, out ReadOnlySpan<byte> results))
        {
            m_errCount2++;
            return 0;
        }
        m_requestCount++;
        m_errCount2 = 0;
        if (!m_oneRecvBuff.write(results))
        {
            FailSession(IRMQState.ERROR_REASON.RECV_PROCEED_WRITE_BUFFER);
        }
        return results.Length;
    }
}
