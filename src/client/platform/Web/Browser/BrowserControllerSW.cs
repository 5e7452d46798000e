using System.Diagnostics.CodeAnalysis;

namespace yxMobile;

/// <summary>Shows pages of the player portal in the browser, and notices when the player comes back. It stands on the root object.</summary>
[SuppressMessage("Reliability", "CA1001", Justification = "Destroyed lets go of the request.")]
public sealed partial class BrowserControllerSW : Behaviour
{
    public enum BrowserStat
    {
        None, GetToken, ResultToken, OpenBrowser, ExitBrowser, Error, DirectBrowse
    }

    private static BrowserControllerSW? s_registered;

    /// <summary>Lies over everything while the player is away. A click on it says that the player is here.</summary>
    public Node? m_touchMask;

    /// <summary>Only where pages are shown inside the game.</summary>
    public MirelWebView? m_webview;

    private BrowserStat m_browserStat;
    private bool m_isBackFromBrowser;
    private string m_browserURL = "";
    private GameDataSet? m_iGDS;

    public BrowserStat GetBrowserStat => m_browserStat;

    /// <summary>The player has come back from the last page.</summary>
    public bool IsBackFromBrowser => m_isBackFromBrowser;

    public static string ConnectAppId => connectAppID;

    /// <summary>Starts a visit, unless one is under way.</summary>
    /// <param name="auth">Fetches a token from the portal first.</param>
    public void StartBrowser2(string url, string appver, int maxCharaLevel, bool auth)
    {
        if (GetBrowserStat != BrowserStat.None)
        {
            return;
        }
        m_browserURL = url;
        m_browserStat = auth ? BrowserStat.GetToken : BrowserStat.DirectBrowse;
        m_getTokenTask = GetTokenTask.UpdatePoints;
        m_isBackFromBrowser = false;
        Mask(true);
    }

    [Spare]
    public void StartBrowserURL(string url, string param, string appver, int maxCharaLevel, bool auth) => StartBrowser2(url, appver, maxCharaLevel, auth);

    /// <summary>The player is back. The visit itself ends when its owner says so.</summary>
    public void BackFromBrowser()
    {
        m_isBackFromBrowser = true;
        Mask(false);
    }

    public void onApplicationPause(bool pause)
    {
        if (!pause && !m_isBackFromBrowser)
        {
            BackFromBrowser();
        }
    }

    /// <summary>What a page inside the game says; "close" ends the visit.</summary>
    [Spare]
    public void WebviewCallback(string message)
    {
        Log.Info("scheme callback:" + DeepLink.WithoutQuery(message));
        if (message != "close")
        {
            return;
        }
        if (m_webview.Live())
        {
            m_webview.Node.Active = false;
        }
        m_browserStat = BrowserStat.ExitBrowser;
    }

    public void ResetStat() => m_browserStat = BrowserStat.None;

    protected override void Created()
    {
        if (s_registered.Live())
        {
            Scene.Destroy(this); // there is one for the whole process
            return;
        }
        s_registered = this;
        App.FocusChanged += OnFocus;
    }

    protected override void Destroyed()
    {
        App.FocusChanged -= OnFocus;
        m_wwwConnect.Dispose();
        if (s_registered == this)
        {
            s_registered = null;
        }
    }

    protected override void Frame()
    {
        var game = Services.Find<GameDataSet>(INSTANCEID.GAMEDATASET);
        if (game is not null && game != m_iGDS)
        {
            m_iGDS = game;
            game.setBrowserController(this);
        }
        switch (GetBrowserStat)
        {
            case BrowserStat.GetToken:
                GetToken();
                break;
            case BrowserStat.DirectBrowse:
                m_browserStat = BrowserStat.OpenBrowser;
                if (!OpenWebUtil.OpenNewTab(m_browserURL))
                {
                    BackFromBrowser(); // there is no browser to come back from
                }
                break;
            case BrowserStat.ExitBrowser:
                m_wwwConnect.Dispose();
                m_browserStat = BrowserStat.None;
                BackFromBrowser();
                break;
            case BrowserStat.Error:
                ShowError();
                break;
        }
    }

    /// <summary>On a desktop the game stays in sight: the player is back when its window has the keys again.</summary>
    private void OnFocus(bool focus)
    {
        if (focus && GetBrowserStat == BrowserStat.OpenBrowser)
        {
            BackFromBrowser();
        }
    }

    private void Mask(bool on) => m_touchMask = TouchMask.Show(m_touchMask, on, BackFromBrowser);
}
