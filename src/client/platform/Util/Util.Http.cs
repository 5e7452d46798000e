namespace util;

/// <summary>The one shared web request. Starting a new one ends the one before, whoever started it. Main thread.</summary>
public static partial class Util
{
    public static int iHttpState = 100;

    private static WWWConnect? httpCon;

    private static WWWConnect Shared => httpCon ?? throw new InvalidOperationException("No web request was started.");

    public static void httpRequestAccess(string url) => Renew().httpRequestAccess(url);

    /// <summary>Posts the form; a development build asks without it.</summary>
    [Spare]
    public static void httpRequestAccess(string url, WWWForm form) => Renew().httpRequestAccess(url, form);

    public static void httpRequestAccess(string url, byte[] bytes) => Renew().httpRequestPostAccess(url, bytes);

    public static void httpRequestPostAccess(string url, WWWForm form) => Renew().httpRequestPostAccess(url, form);

    /// <returns>True when it has ended.</returns>
    public static bool httpRequestState() => httpCon?.httpRequestState() ?? true;

    /// <returns>Null while it runs and when it went well.</returns>
    public static string? httpRequestError() => httpCon is null ? "httpCon is null" : httpCon.httpRequestError();

    public static bool httpTimeErrorRetry() => Shared.httpTimeErrorRetry();

    public static byte[]? httpResponseData() => Shared.httpResponseData();

    [Spare]
    public static string? httpResponseText() => Shared.httpResponseText();

    /// <returns>An empty text when there is no request.</returns>
    public static string? httpRequestResponseText() => httpCon is null ? "" : httpCon.httpResponseText();

    [Spare]
    public static int httpRequestSize() => Shared.httpResponseSize();

    public static float httpResponseProgress() => httpCon?.httpResponseProgress() ?? 0;

    /// <returns>Milliseconds since something arrived.</returns>
    public static int httpResponseStopProgressTime() => httpCon?.httpResponseStopProgressTime() ?? 0;

    [Spare]
    public static void httpResponseHeaderDebug() => Shared.httpResponseHeaderDebug();

    /// <param name="mode">0 for the whole answer; there is no other.</param>
    public static byte[]? httpRequestDownload(int mode)
    {
        iHttpState = 100;
        byte[]? bytes = mode == 0 ? httpCon?.httpResponseData() : null;
        iHttpState = bytes is null ? iHttpState : 101;
        return bytes;
    }

    public static bool httpRequestErrorClose()
    {
        httpRequestDispose();
        return true;
    }

    public static void httpRequestDispose()
    {
        httpCon?.Dispose();
        httpCon = null;
    }

    /// <returns>How many bytes were read.</returns>
    [Spare]
    public static int httpResponseRead(Stream stream, byte[] data) => httpResponseRead(stream, data, data.Length);

    [Spare]
    public static int httpResponseRead(Stream stream, byte[] data, int size) => stream.Read(data, 0, size);

    private static WWWConnect Renew()
    {
        httpRequestDispose();
        return httpCon = new();
    }
}
