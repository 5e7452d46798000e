/*
 * Opens one web page at a time, in a popup, a web view or through Game.openWebString. StartOpenWeb
 * stores the address and hands the coroutine Open to the dispatcher; for an address of the portal,
 * Open first posts the session id and adds the token it gets back. m_routine is both the busy flag
 * and the identity of the current opening: Open compares it with its own reference, so a run
 * dropped by Cleanup does not disturb a newer one. Close only raises m_cancel, which Open looks at
 * while it waits.
 */
using System.Collections;
using System.Globalization;
using System.Text.Json;

namespace yxMobile;

/// <summary>Opens pages of the portal with the player signed in: each time it fetches a token that is good for one visit. Main thread.</summary>
public sealed partial class COttOpenWeb
{
    private const string TokenField = "token=";

    /// <summary>Only they may get a token.</summary>
    private static readonly ORV_url.ACCESS_INDEX[] s_portal =
    [
        ORV_url.ACCESS_INDEX.BASE_AUTH, ORV_url.ACCESS_INDEX.SITE_LOCATION, ORV_url.ACCESS_INDEX.SITE_TOP, ORV_url.ACCESS_INDEX.OTHER_MYPAGE,
        ORV_url.ACCESS_INDEX.WEB_MIREL_TOP,
    ];

    private string m_url = "";
    private bool m_cancel;

    /// <summary>The opening that runs; null when idle. One that was forgotten ends without a page.</summary>
    private IEnumerator? m_routine;

    public bool isOpened => m_routine is not null;

    /// <summary>Ends the request for a token. A page whose token has come opens all the same.</summary>
    public void Close() => m_cancel |= isOpened;

    /// <summary>Another character plays.</summary>
    public void Cleanup()
    {
        (m_url, m_routine, m_cancel) = ("", null, false);
        CloseConnecting();
    }

    /// <param name="onFinish">Hears whether the page was opened. Nobody else tells the player.</param>
    /// <returns>False while another page is being opened.</returns>
    public bool StartOpenWeb(string url, Action<bool>? onFinish, GameDataSet.POrvSitePageConfig config, GameDataSet.ResumePhase resumePhase)
    {
        if (isOpened)
        {
            return false;
        }
        OpenConnecting();
        // Both fields are set before Run, because an iterator's body starts only with its first
        // step and Open then reads its address and its own identity from them.
        m_url = url;
        m_routine = Open(onFinish, config, resumePhase);
        TbxMainThreadDispatcher.Instance.Run(m_routine);
        return true;
    }

    internal static string WithoutToken(string url)
    {
        int token = url.IndexOf(TokenField, StringComparison.Ordinal);
        // In "?mytoken=1" the match is only the end of another name, so the character before it
        // has to be a separator.
        if (token <= 0 || url[token - 1] is not ('?' or '&'))
        {
            return url;
        }
        // One separator goes with the pair: "?a=1&token=X" becomes "?a=1", and "?token=X&b=2"
        // becomes "?b=2".
        int end = url.IndexOf('&', token);
        return end < 0 ? url[..(token - 1)] : url[..token] + url[(end + 1)..];
    }

    /// <returns>Empty when the portal gives none.</returns>
    internal static string TokenFrom(string? answer)
    {
        try
        {
            // A missing answer is read as "{}", whose result is false; a JSON null or a null token
            // fails the pattern too.
            return JsonSerializer.Deserialize<GetOnetimeTokeResultJsonData>(answer ?? "{}") is { result: true, token: { } token } ? token : "";
        }
        catch (JsonException)
        {
            return "";
        }
    }

    /// <summary>
    /// Scheme, host and port have to match, the path does not. A relative address is never one of
    /// the portal.
    /// </summary>
    private static bool IsPortal(string url) => Uri.TryCreate(url, UriKind.Absolute, out Uri? page)
        && Array.Exists(s_portal, index => Uri.TryCreate(ORV_url.getAccess(index), UriKind.Absolute, out Uri? portal)
            && (page.Scheme, page.Authority) == (portal.Scheme, portal.Authority));

    private IEnumerator Open(Action<bool>? onFinish, GameDataSet.POrvSitePageConfig config, GameDataSet.ResumePhase resumePhase)
    {
        IEnumerator? mine = m_routine;
        string url = m_url;
        if (IsPortal(url))
        {
            string token = "";
            if (GameDataSet.connectSessionId.Length > 0)
            {
                using var request = new Util.WWWConnect();
                var form = new WWWForm();
                form.AddField("session_id", GameDataSet.connectSessionId);
                request.httpRequestPostAccess(ORV_url.getAccess(ORV_url.ACCESS_INDEX.CONNECT_GET_ONETIMETOKEN), form);
                string? error;
                // The wait ends on an error, an answer, Close, or when Cleanup has made this run a
                // forgotten one.
                while ((error = request.httpRequestError()) is null && !request.httpRequestState() && !m_cancel && m_routine == mine)
                {
                    ShowDots();
                    yield return null;
                }
                // The state is asked again because Close also ends the loop; without an answer the
                // token stays empty and no page opens.
                token = error is null && request.httpRequestState() ? TokenFrom(request.httpResponseText()) : "";
            }
            url = token.Length == 0 ? "" : $"{url}{(url.Contains('?') ? '&' : '?')}{TokenField}{Uri.EscapeDataString(token)}";
        }
        // A forgotten run leaves m_routine, m_cancel and the connecting display alone, since they
        // may already belong to the next opening.
        if (m_routine != mine)
        {
            onFinish?.Invoke(false);
            yield break;
        }
        if (url.Length > 0)
        {
            Show(url, config);
            if (resumePhase != GameDataSet.ResumePhase.NONE)
            {
                Game.setResumePhase(resumePhase, false);
            }
        }
        (m_routine, m_cancel) = (null, false);
        CloseConnecting();
        // Called last, when m_routine is null again, so the listener can start another page at
        // once.
        onFinish?.Invoke(url.Length > 0);
    }

    private static void Show(string url, GameDataSet.POrvSitePageConfig config)
    {
        // Popup wins where both options are set.
        if (config.m_options.HasFlag(GameDataSet.POrvSitePageOption.Popup))
        {
            OpenWebUtil.OpenNewByParam(url, "_blank", Features(config.m_width, config.m_height));
        }
        else if (config.m_options.HasFlag(GameDataSet.POrvSitePageOption.WebView))
        {
            Game.openWebView(url, GameDataSet.DefOnMirelWebViewCallFromJS, static () => { }, config.m_webViewTitle);
        }
        else
        {
            Game.openWebString(url);
        }
    }

    /// <summary>Of a browser window; a size of 0 is left to the browser.</summary>
    internal static string Features(int width, int height)
    {
        // Width 800 with height 0 gives "width=800"; with neither size the result is "toolbar=no".
        string[] sizes =
        [
            .. width > 0 ? [string.Create(CultureInfo.InvariantCulture, $"width={width}")] : Array.Empty<string>(),
            .. height > 0 ? [string.Create(CultureInfo.InvariantCulture, $"height={height}")] : Array.Empty<string>(),
        ];
        return sizes.Length > 0 ? string.Join(',', sizes) : "toolbar=no";
    }

    /// <summary>
    /// The parameter names are the keys of the JSON answer, matched by case; renaming one leaves
    /// its value unset.
    /// </summary>
    private sealed record GetOnetimeTokeResultJsonData(bool result, string? token);
}
