/*
 * Holds what a request consists of and turns it into a WebRequest. An Init method stores address,
 * kind of data and payload and sends nothing; GetWeb later calls createWebRequest for each
 * attempt, which builds address, body and headers from the fields anew. So Init comes before
 * GetWeb, and a payload changed between two attempts changes the next one. m_paramType decides
 * which payload field is read; the others may still hold values of an earlier Init.
 */
using System.Globalization;
using System.Text;

namespace tbx;

/// <summary>A web request that tries again when it stalls, when the connection fails, and while the server is still at work (status 202).</summary>
/// <remarks>Set it up, run <see cref="GetWeb"/> on a dispatcher, then read the results. Main thread.</remarks>
public sealed partial class TbxNetRequestWeb : IDisposable
{
    private string m_url = "";
    private ParamType m_paramType;
    private WWWForm? m_wwwForm;
    private Dictionary<string, string>? m_formFields;
    private string? m_postData;
    private byte[]? m_rawData;
    private Dictionary<string, string>? m_headers;
    private DataType m_dataType;
    /// <summary>
    /// Times are in seconds. An attempt may be silent for m_timeoutSec, and for m_addTimeoutSec
    /// more after each stall. m_retryMax counts the retries after stalls, not the attempts: 1
    /// allows two.
    /// </summary>
    private int m_timeoutSec = 5, m_addTimeoutSec = 3, m_waitRetrySec = 3, m_retryMax = 1, m_retry202Max = 10, m_retry202WaitSecMax = 10;
    private string m_retryParamKey = "";
    private bool m_useHttpContinue = true;

    /// <summary>
    /// None comes first and is thus the default: as long as no Init has run, there is no body.
    /// </summary>
    public enum ParamType
    {
        None, WWWForm, PostData, FormFields, RawData
    }

    /// <summary>
    /// Decides the size limit of the answer and whether Keep stores its bytes.
    /// </summary>
    public enum DataType
    {
        TEXT, BINARY
    }

    /// <summary>How often a 202 is asked again; 0 takes it as an answer.</summary>
    public int retry202Max
    {
        get => m_retry202Max;
        set => m_retry202Max = value;
    }

    /// <summary>Name of a query parameter that counts the retries; empty for none.</summary>
    public string retryParamKey
    {
        get => m_retryParamKey;
        set => m_retryParamKey = value;
    }

    public void InitGet(string url, DataType dataType) => Set(url, dataType, ParamType.None);

    [Spare]
    public void InitPost(string url, DataType dataType, WWWForm form)
    {
        Set(url, dataType, ParamType.WWWForm);
        m_wwwForm = form;
    }

    [Spare]
    public void InitPost(string url, DataType dataType, string postData)
    {
        Set(url, dataType, ParamType.PostData);
        m_postData = postData;
    }

    [Spare]
    public void InitPost(string url, DataType dataType, Dictionary<string, string> formFields)
    {
        Set(url, dataType, ParamType.FormFields);
        m_formFields = formFields;
    }

    /// <summary>
    /// The array is kept, not copied, so it must stay unchanged until GetWeb has ended.
    /// </summary>
    [Spare]
    public void InitPost(string url, DataType dataType, byte[] rawData)
    {
        Set(url, dataType, ParamType.RawData);
        m_rawData = rawData;
    }

    /// <summary>Names are compared without case; the last of two equal ones wins.</summary>
    [Spare]
    public void SetRequestHeaders(IReadOnlyDictionary<string, string> headers)
    {
        // A new dictionary drops the headers of an earlier call, and later changes to the caller's
        // one have no effect. The Init methods leave the headers alone.
        m_headers = new(StringComparer.OrdinalIgnoreCase);
        foreach ((string name, string value) in headers)
        {
            m_headers[name] = value;
        }
    }

    /// <returns>"a=1&amp;b=2".</returns>
    public static string FormFieldsToString(IReadOnlyDictionary<string, string> formFields, bool escapeUrl) =>
        string.Join('&', formFields.Select(f => $"{f.Key}={(escapeUrl ? Uri.EscapeDataString(f.Value) : f.Value)}"));

    private void Set(string url, DataType dataType, ParamType paramType) => (m_url, m_dataType, m_paramType) = (url, dataType, paramType);

    private WebRequest createWebRequest()
    {
        string address = m_url;
        // m_rparam is 0 for the first attempt, so the address changes from the second on: a key
        // "n" gives n=1, then n=2. Asking again after a 202 counts too.
        if (retryParamKey.Length > 0 && m_rparam > 0)
        {
            address = Util.addUrlParam(address, string.Create(CultureInfo.InvariantCulture, $"{retryParamKey}={m_rparam}"));
        }
        (byte[]? body, string type) = m_paramType switch
        {
            ParamType.WWWForm => (m_wwwForm!.data, m_wwwForm.headers["Content-Type"]),
            ParamType.PostData => (Encoding.UTF8.GetBytes(m_postData!), WWWForm.FormType),
            ParamType.FormFields => (FormOf(m_formFields!).data, WWWForm.FormType),
            ParamType.RawData => (m_rawData!, WWWForm.FormType + "; charset=UTF-8"),
            _ => (null, ""),
        };
        var request = new WebRequest(address, body)
        {
            UseContinue = m_useHttpContinue,
            MostBytes = m_dataType == DataType.BINARY ? WebRequest.LargestFile : WebRequest.LargestAnswer, // films come as such
        };
        // A null body goes without a type; an empty array still gets one.
        if (body is not null)
        {
            request.Headers["Content-Type"] = type;
        }
        // Set after the type of the body, so that a Content-Type from the caller comes last.
        foreach ((string name, string value) in m_headers ?? [])
        {
            request.Headers[name] = value;
        }
        return request;
    }

    private static WWWForm FormOf(Dictionary<string, string> fields)
    {
        var form = new WWWForm();
        foreach ((string name, string value) in fields)
        {
            form.AddField(name, value);
        }
        return form;
    }
}
