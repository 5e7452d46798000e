using System.Text;

namespace util;

public static partial class Util
{
    /// <summary>
    /// One web request with a time-out, asked each frame. Main thread.
    /// </summary>
    public sealed class WWWConnect : IDisposable
    {
        internal const string NotReachable = "Not Reachable";
        private const string TimedOut = "TimeOutError";
        private const int MoreAfterRetry = 5000;
        private const int MostRetries = 2;

        /// <summary>Milliseconds.</summary>
        public static long HTTPTIMEOUT = 30000;

        private WebRequest? m_httpCon;
        private bool _started;

        /// <summary>The end of the request was seen. Callers ask for the error and for the end one after the other, and it may come between.</summary>
        private bool _sawEnd;
        private string m_error = "";
        private float m_httpProgress;
        private float m_lastHttpProgress;
        private long m_lastHttpProgressTime;
        private long m_httpTime;
        private int m_httpTimeErrorCount;

        /// <summary>Every start sets it back to <see cref="HTTPTIMEOUT"/>.</summary>
        public long httpTimeoutMSec { get; set; } = HTTPTIMEOUT;

        public bool isNetworkError => m_httpCon is { IsDone: true, IsConnectionError: true };

        public bool isHttpError => m_httpCon is { IsDone: true, IsHttpError: true };

        public int httpResponseCode => m_httpCon is { IsDone: true } r ? r.Status : 0;

        public string webError => m_httpCon is { IsDone: true, Error: { } error } ? error : "";

        public string webUrl => m_httpCon?.Url ?? "";

        public void httpRequestAccess(string url) => Start(url, null, null);

        /// <summary>Posts the form; a development build asks without it.</summary>
        public void httpRequestAccess(string url, WWWForm form)
        {
            if (AppInfo.buildSetting == AppInfo.BUILD_TYPE.BUILD_KILN_DEV)
            {
                httpRequestAccess(url);
            }
            else
            {
                httpRequestPostAccess(url, form);
            }
        }

        public void httpRequestPostAccess(string url, WWWForm form) => Start(url, form.data, form.headers);

        public void httpRequestPostAccess(string url, byte[] bytes) => Start(url, bytes, null);

        [Spare]
        public void httpRequestPostJsonAccess(string url, string json) =>
            Start(url, Encoding.UTF8.GetBytes(json), new Dictionary<string, string> { ["Content-Type"] = "application/json" });

        /// <returns>True when it has ended, in time or not, or none was started.</returns>
        public bool httpRequestState()
        {
            bool sawEnd = _sawEnd;
            _ = httpRequestError(); // ends a request that takes too long, also for those who ask nothing else
            return sawEnd || m_httpCon is null;
        }

        /// <returns>Null while it runs and when it went well.</returns>
        public string? httpRequestError()
        {
            if (m_error.Length > 0)
            {
                return m_error;
            }
            if (!_started)
            {
                return "httpCon is null";
            }
            long now = JavaSystem.currentTimeMillisStatic();
            float progress = m_httpCon?.Progress ?? 0;
            if (progress != m_lastHttpProgress)
            {
                (m_lastHttpProgress, m_lastHttpProgressTime) = (progress, now);
            }
            if (m_httpCon is null || !_sawEnd && now - m_httpTime > httpTimeoutMSec + MoreAfterRetry * m_httpTimeErrorCount)
            {
                m_httpCon?.Dispose();
                m_httpCon = null;
                return TimedOut;
            }
            m_httpProgress = progress;
            _sawEnd |= m_httpCon.IsDone;
            return _sawEnd ? m_httpCon.Error : null;
        }

        /// <summary>Each retry that is granted gives the next request more time.</summary>
        public bool httpTimeErrorRetry()
        {
            if (!isNetworkEnable())
            {
                return false;
            }
            m_httpTimeErrorCount = (m_httpTimeErrorCount + 1) % (MostRetries + 1);
            return m_httpTimeErrorCount > 0;
        }

        /// <returns>0 to 1.</returns>
        public float httpResponseProgress() => _started ? m_httpProgress : 0;

        /// <returns>Milliseconds since something arrived.</returns>
        public int httpResponseStopProgressTime() => _started ? (int)(JavaSystem.currentTimeMillisStatic() - m_lastHttpProgressTime) : 0;

        public byte[]? httpResponseData() => m_httpCon is { IsDone: true } r ? r.Bytes : null;

        public string? httpResponseText() => m_httpCon is { IsDone: true, Bytes.Length: > 0 } r ? r.Text : null;

        /// <returns>Bytes that have arrived so far.</returns>
        [Spare]
        public int httpResponseSize() => m_httpCon?.Received ?? 0;

        public void httpResponseHeaderDebug()
        {
        }

        /// <returns>What to tell the player.</returns>
        /// <param name="lang">"ja", "en" or "zh-tw".</param>
        public string? httpRequestErrorMessage(string lang)
        {
            string message = HttpErrorMessageTable.GetInstance()?.GetMessage(httpResponseCode, lang) ?? "";
            if (message.Length > 0)
            {
                return message;
            }
            string url = webUrl;
            string? error = httpRequestError();
            return string.IsNullOrEmpty(error) ? error : AppendMessageEnviromentCode(url, error);
        }

        /// <summary>Marks errors of the test environments.</summary>
        public static string AppendMessageEnviromentCode(string url, string msg) =>
            EnvironmentMarker.Length > 0 && url.Contains(EnvironmentMarker, StringComparison.Ordinal) ? msg + "(1)" : msg;

        /// <summary>A part of the host names of the test servers; empty for none.</summary>
        public static string EnvironmentMarker { get; set; } = "";

        public void Dispose()
        {
            m_httpCon?.Dispose();
            (m_httpCon, _started, m_error) = (null, false, "");
        }

        private void Start(string url, byte[]? body, IReadOnlyDictionary<string, string>? headers)
        {
            if (!CheckReachable())
            {
                return;
            }
            m_httpCon?.Dispose();
            m_httpTime = JavaSystem.currentTimeMillisStatic();
            _sawEnd = false;
            initHttpProgress();
            m_httpCon = new WebRequest(url, body);
            SetRequestHeaders(m_httpCon, makeHeaders().Concat(headers ?? new Dictionary<string, string>()));
            _started = true;
            m_httpCon.Send();
        }

        private bool CheckReachable()
        {
            bool reachable = isNetworkEnable();
            m_error = reachable ? m_error : NotReachable;
            return reachable;
        }

        private void initHttpProgress() => (m_httpProgress, m_lastHttpProgress, m_lastHttpProgressTime, httpTimeoutMSec) = (0, 0, m_httpTime, HTTPTIMEOUT);

        /// <summary>Of two with the same name the later one holds.</summary>
        private static void SetRequestHeaders(WebRequest request, IEnumerable<KeyValuePair<string, string>> headers)
        {
            foreach ((string name, string value) in headers)
            {
                request.Headers[name] = value;
            }
        }
    }
}
