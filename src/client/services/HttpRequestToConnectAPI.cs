/*
 * Runs one call to the portal as a state machine that Frame drives. ConnectAPI sets m_stat to
 * Communicate; later frames send the request, poll it and hand the answer to Take, which chooses
 * Result, Exit or, through Fail, Error. Release then sets m_result and puts m_stat back to None,
 * which frees the object for the next call. A caller therefore waits for None before it reads
 * GetResult or m_point.
 */
using System.Diagnostics.CodeAnalysis;
using System.Globalization;

namespace yxMobile;

/// <summary>
/// Asks the portal for the player's items or points, one thing at a time. Who starts a call asks each frame whether it has ended. It stands on
/// the root object.
/// </summary>
[SuppressMessage("Design", "CA1001", Justification = "The request ends with the component.")]
public sealed partial class HttpRequestToConnectAPI : Behaviour
{
    /// <summary>Milliseconds.</summary>
    public static int HTTP_PAYMENT_TIMEOUT_MSEC = 125000;

    public NetworkStat m_stat;
    private Result m_result;

    /// <summary>One of <see cref="ErrorCodeIds"/>.</summary>
    private int m_errorCode = (int)ErrorCodeIds.NONE;

    /// <summary>After the purchase that was made last.</summary>
    public int m_point;

    // Paths alone: the hosts stand in the table of addresses, which has one for each kind of servers.
    private static readonly Dictionary<ConnectApi, string> ApiURLs = new()
    {
        [ConnectApi.GetItemList] = "/index.php?branchId=Api&leafId=GetItemList",
        [ConnectApi.UpdateORVPoint] = "/index.php?branchId=Api&leafId=UpdatePoint",
    };

    private const string PaymentSite = "/payment";

    private readonly Util.WWWConnect m_wwwConnect = new();
    private GameDataSet? m_iGDS;
    private Node? m_touchMask;
    private string m_appId = "";
    private ConnectApi m_currentApi = ConnectApi.None;

    /// <summary>The player is told of the points.</summary>
    private bool m_optionFlag;

    private CommunicateTask m_communicateTask;

    public enum ConnectApi
    {
        GetItemList = 0, UpdateORVPoint = 1, None = 99
    }

    public enum NetworkStat
    {
        None, Communicate, Result, Exit, Error
    }

    public enum Result
    {
        None, Success, Failed
    }

    /// <summary>As the portal has them.</summary>
    public enum ErrorCodeIds
    {
        NONE = -1, PARAM_ERROR = 1, DB_ERROR = 2, CONNECT_SESSION_ERROR = 3, INVALID_AUTHCODE = 5, PAYMENT_ERROR = 7, INITIALIZE_ERROR = 9,
        CONNECT_API_ERROR = 10, OVER_CALL_PSNAPI = 101
    }

    private enum CommunicateTask
    {
        StartCommunicate, WaitConnect
    }

    public int ErrorCode => m_errorCode;

    public Result GetResult() => m_result;

    /// <summary>Only while nothing else runs.</summary>
    /// <param name="option">Tells the player how many points there are now.</param>
    public void ConnectAPI(ConnectApi api, bool option)
    {
        // A second call while one runs is ignored and leaves the running one as it is, so look at
        // m_stat first.
        if (m_stat != NetworkStat.None)
        {
            return;
        }
        (m_communicateTask, m_currentApi, m_optionFlag, m_result) = (CommunicateTask.StartCommunicate, api, option, Result.None);
        // Nothing is sent yet: Frame does that, and m_result stays None until Release.
        m_stat = NetworkStat.Communicate;
        Mask(true);
    }

    /// <summary>
    /// For UpdateORVPoint the address is the base host, PaymentSite, the path from ApiURLs and then
    /// connect_app_id; under KILN_DEV, and for the item list, PaymentSite is left out. An api
    /// without a path, such as None, adds nothing in its place.
    /// </summary>
    public string GetURL(ConnectApi api)
    {
        bool isPayment = api == ConnectApi.UpdateORVPoint && ORV_url.getCurrentAccessType() != ORV_url.ACCESS_TYPE.KILN_DEV;
        string host = ORV_url.getAccess(ORV_url.ACCESS_INDEX.BASE_AUTH) + (isPayment ? PaymentSite : "");
        return AppendUrlParam(host + ApiURLs.GetValueOrDefault(api), "connect_app_id=" + m_appId);
    }

    /// <returns>The text inside an object of its own, unchanged.</returns>
    public static string wrapJsonObject(string bigKey, string jsonObject) => BrowserControllerSW.wrapJsonObject(bigKey, jsonObject);

    public static string AppendUrlParam(string url, string param) => Util.addUrlParam(url, param);

    /// <summary>Ends the call.</summary>
    public void Release(bool success)
    {
        // Called from outside, Release also breaks off a running call: with m_stat at None, Frame
        // no longer looks at the request.
        m_wwwConnect.Dispose();
        (m_result, m_stat, m_optionFlag) = (success ? Result.Success : Result.Failed, NetworkStat.None, false);
        Mask(false);
    }

    protected override void Created() => m_appId = BrowserControllerSW.ConnectAppId;

    protected override void Destroyed() => m_wwwConnect.Dispose();

    protected override void Frame()
    {
        // Looked up each frame, so that a new GameDataSet is noticed and gets its reference to
        // this object; while it stays the same it is not told again.
        if (Services.Find<GameDataSet>(INSTANCEID.GAMEDATASET) is { } game && game != m_iGDS)
        {
            m_iGDS = game;
            game.setHttpRequestToConnectApi(this);
        }
        // Until there is a GameDataSet, a call that was started waits in Communicate with the mask
        // up.
        if (m_iGDS is null)
        {
            return;
        }
        switch (m_stat)
        {
            // There is nothing to send for None, so the call ends here without Release, and
            // m_result stays None, neither Success nor Failed.
            case NetworkStat.Communicate when m_currentApi == ConnectApi.None:
                m_stat = NetworkStat.None;
                Mask(false);
                break;
            // Has to stand before the two polls below, because until Send has run m_wwwConnect
            // still belongs to the call before.
            case NetworkStat.Communicate when m_communicateTask == CommunicateTask.StartCommunicate:
                Send();
                break;
            // Asked before the state, so that a failed request is not read as an answer. While
            // neither poll holds, no case matches and the next frame asks again.
            case NetworkStat.Communicate when m_wwwConnect.httpRequestError() is not null:
                Log.Warning("Error:http request error");
                Fail(ErrorTask.NetworkError);
                break;
            case NetworkStat.Communicate when m_wwwConnect.httpRequestState():
                // Take reads each value by two keys, the outer one and its name, so the answer is
                // first put under the Wrapper key.
                Take(wrapJsonObject(BrowserControllerSW.Wrapper, m_wwwConnect.httpResponseText() ?? ""));
                break;
            // The call ends one frame after Take: an item list answered in frame 9 is released in
            // frame 10.
            case NetworkStat.Exit:
                Release(true);
                break;
            case NetworkStat.Result or NetworkStat.Error:
                ShowMessage();
                break;
        }
    }

    private void Mask(bool on) => m_touchMask = TouchMask.Show(m_touchMask, on);

    private void Send()
    {
        m_errorCode = (int)ErrorCodeIds.NONE;
        m_wwwConnect.Dispose();
        if (m_currentApi == ConnectApi.UpdateORVPoint)
        {
            var form = new WWWForm();
            form.AddField("connect_session_id", GameDataSet.connectSessionId);
            form.AddField("connect_app_id", m_appId);
            form.AddField("locale", JavaNativeInterface.getNativePhoneLanguage());
            m_wwwConnect.httpRequestAccess(GetURL(m_currentApi), form);
            // This gives the points call 125 seconds; the item list has the limit of
            // ConnectAuthApi.
            m_wwwConnect.httpTimeoutMSec = HTTP_PAYMENT_TIMEOUT_MSEC;
        }
        else
        {
            m_wwwConnect.httpRequestAccess(GetURL(m_currentApi));
            m_wwwConnect.httpTimeoutMSec = ConnectAuthApi.HTTP_TIMEOUT_MSEC;
        }
        // From now on Frame polls; without this step it would send the request anew each frame.
        m_communicateTask = CommunicateTask.WaitConnect;
    }

    private void Take(string answer)
    {
        if (Util.jsonGetValue2(answer, BrowserControllerSW.Wrapper, "respondFlag") != "1")
        {
            // A points call that fails leaves 0 points, while a failed item list keeps the points
            // from before.
            m_point = m_currentApi == ConnectApi.UpdateORVPoint ? 0 : m_point;
            Log.Warning($"[Error]:{m_errorCode}");
            Fail(ErrorTask.ResultError);
        }
        else if (m_currentApi == ConnectApi.UpdateORVPoint)
        {
            // TryParse sets m_point to 0 when the number is missing or unreadable, and the call
            // goes on as answered.
            _ = int.TryParse(Util.jsonGetValue2(answer, BrowserControllerSW.Wrapper, "nowPoints"), NumberStyles.Integer,
                CultureInfo.InvariantCulture, out m_point);
            // ShowMessage leaves this at WaitClose, so without the reset a later call would end
            // without showing its points.
            m_resultTask = ResulTask.OpenResult;
            // Result ends when the player closes the box, Exit on the next frame with no message;
            // both give Success.
            m_stat = m_optionFlag ? NetworkStat.Result : NetworkStat.Exit;
        }
        else
        {
            m_stat = NetworkStat.Exit;
        }
    }
}
