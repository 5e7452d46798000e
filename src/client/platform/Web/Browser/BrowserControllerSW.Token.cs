/*
 * Runs the token steps that come before a page opens, and the notice when they fail. Frame calls
 * GetToken again and again while the visit is in that state: first the points are updated, then
 * the token is requested, then the answer is awaited. Success moves the visit to DirectBrowse,
 * where Frame opens the page. Fail moves it to Error, where ShowError takes over until the notice
 * is gone.
 */
namespace yxMobile;

/// <summary>A visit that begins with a token of the portal.</summary>
public sealed partial class BrowserControllerSW
{
    internal const string Wrapper = "bigkey";

    /// <summary>By <see cref="CONNECT_TYPE"/>.</summary>
    private static readonly string[] GetTokenURL = ["/index_api.php?branchId=ConnectApi&leafId=GetOnetimeToken"];

    /// <summary>
    /// One object serves every visit. It is used again after Dispose, which here only has to let go
    /// of the last request.
    /// </summary>
    private readonly Util.WWWConnect m_wwwConnect = new();
    private GetTokenTask m_getTokenTask;
    private ErrorTask m_errorTask;
    private FinderMessageBox? m_fbox;

    public enum CONNECT_TYPE
    {
        GetBrowserToken
    }

    private enum GetTokenTask
    {
        None, UpdatePoints, GetToken, WaitConnect
    }

    private enum ErrorTask
    {
        None, NetworkError, ResultError, WaitClose
    }

    /// <returns>The answer inside an object of its own, so that its members can be searched for.</returns>
    public static string wrapJsonObject(string bigKey, string json) => $"{{\"{bigKey}\":{json}}}";

    public static string getTokenUrl(CONNECT_TYPE kind) =>
        AppendUrlParam(ORV_url.getAccess(ORV_url.ACCESS_INDEX.BASE_AUTH) + GetTokenURL[(int)kind], "connect_app_id=" + connectAppID);

    /// <summary>
    /// Takes at most one step per call and never blocks. When no case fits, for instance because
    /// m_iGDS is not set yet, nothing changes and the next frame tries again.
    /// </summary>
    private void GetToken()
    {
        switch (m_getTokenTask)
        {
            // The state None is read in two ways: here the connection is free to start, in the
            // next case the points request has ended and its result can be read.
            case GetTokenTask.UpdatePoints when m_iGDS?.m_httpRequestToConnectApi is { m_stat: HttpRequestToConnectAPI.NetworkStat.None } api:
                Log.Info("[UpdateORVPoint]");
                api.ConnectAPI(HttpRequestToConnectAPI.ConnectApi.UpdateORVPoint, false);
                m_getTokenTask = GetTokenTask.GetToken;
                break;
            case GetTokenTask.GetToken when m_iGDS?.m_httpRequestToConnectApi is { m_stat: HttpRequestToConnectAPI.NetworkStat.None } api:
                if (api.GetResult() == HttpRequestToConnectAPI.Result.Failed)
                {
                    Log.Warning($"[Error]:{api.ErrorCode}");
                    Fail(ErrorTask.NetworkError);
                    break;
                }
                Log.Info("[Success]");
                var form = new WWWForm();
                form.AddField("session_id", GameDataSet.connectSessionId);
                form.AddField("extra", AppInfo.m_tokenExtra);
                m_wwwConnect.Dispose();
                m_wwwConnect.httpRequestAccess(getTokenUrl(CONNECT_TYPE.GetBrowserToken), form);
                m_getTokenTask = GetTokenTask.WaitConnect;
                break;
            // Errors are looked at before the state, so a failed request never gets as far as
            // having its text judged.
            case GetTokenTask.WaitConnect when m_wwwConnect.httpRequestError() is { } error:
                Log.Warning(error);
                Fail(ErrorTask.NetworkError);
                break;
            case GetTokenTask.WaitConnect when m_wwwConnect.httpRequestState():
                string answer = m_wwwConnect.httpResponseText() ?? "";
                // The answer is not parsed: "true" in small letters anywhere in it means success.
                // A missing text counts as a failure.
                if (answer.Contains("true", StringComparison.Ordinal))
                {
                    m_browserStat = BrowserStat.DirectBrowse;
                }
                else
                {
                    Fail(ErrorTask.ResultError);
                }
                break;
        }
    }

    private void Fail(ErrorTask task) => (m_browserStat, m_errorTask) = (BrowserStat.Error, task);

    /// <summary>Once the player has closed the notice, the visit is over.</summary>
    private void ShowError()
    {
        // Runs once per failure, since WaitClose is set at the end. The mask has to go first,
        // because it lies over everything and would take the clicks meant for the notice.
        if (m_errorTask is ErrorTask.NetworkError or ErrorTask.ResultError)
        {
            Mask(false);
            m_fbox = ZQUITools.OpenPrefab(null, ZQResources.Load<Template>(MessageBox3.Path, true))?.Get<FinderMessageBox>();
            m_fbox?.SetMessage((m_errorTask == ErrorTask.NetworkError ? Texts.MES_INDEX_SP_30220 : Texts.POINTS_AD_FAILED).Replace("@n", "\n"));
            m_errorTask = ErrorTask.WaitClose;
        }
        else if (!m_fbox.Live() || m_fbox.m_isClose)
        {
            // Also reached when no notice could be opened, so the visit cannot hang. ExitBrowser,
            // rather than None, lets Frame drop the request and report the player as back.
            Scene.Destroy(m_fbox?.Node);
            (m_browserStat, m_errorTask) = (BrowserStat.ExitBrowser, ErrorTask.None);
        }
    }
}
