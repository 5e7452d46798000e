using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>A page inside the game, with a title, a way back and forward, and an offer to go on in the player's browser.</summary>
public sealed partial class MirelWebView : WindowView
{
    public const string Path = "prefabs/orvLUMO/MirelWebView";

    /// <summary>A web address, or the name of a page that ships with the game.</summary>
    private string m_url = "";

    /// <summary>False leaves the start to <see cref="OnInit"/>.</summary>
    public bool m_startInit = true;

    /// <summary>False leaves a closed view hidden for its owner.</summary>
    public bool m_closeToDestroy = true;

    /// <summary>Pixels around the page where there is no <see cref="m_referenceMarginRect"/>.</summary>
    public int m_marginLeft, m_marginTop, m_marginRight, m_marginBottom;

    /// <summary>The page lies on it.</summary>
    public Widget? m_referenceMarginRect;

    public Label? m_title;
    public Button? m_backBtn, m_forwardBtn;

    /// <summary>What the page says.</summary>
    public Action<string>? onCallback;

    /// <summary>Once.</summary>
    public Action? onClose;

    /// <summary>The view takes itself away.</summary>
    public Action? onDestroyed;

    private const int NavigationButton = 48;

    private static readonly MultiKeyInput s_keys = new();

    private readonly WaitingFlame _waiting;
    private WebViewObject? m_webViewObject;
    private bool m_closed;

    private MirelWebView(Node root) : base(root.Window("", WindowSize.Large, "sign_web"))
    {
        m_title = Window.Title;
        m_backBtn = Window.Header.IconButton("PageBack", "glyph_chevron-left", size: NavigationButton);
        m_forwardBtn = Window.Header.IconButton("PageForward", "glyph_chevron-right", size: NavigationButton);
        Flow page = Window.Body.Pile("PageArea").Grow().Holding(Pivot.Centre);
        m_referenceMarginRect = page.Widget;
        _waiting = page.Put(page.Node.Waiting(depth: page.Depth));
        Window.Footer.Hints((DisplayKeyCode.KEY_SELECT, Texts.HINT_CONFIRM), (DisplayKeyCode.KEY_CLEAR, Texts.MES_INDEX_COMMON_CLOSE_STR));
        Window.Footer.Button("Browser", Texts.WEB_PAGE_BROWSER, icon: "glyph_open-in-new").OnClick.Add(OpenBrowser);

        m_backBtn.OnClick.Add(GoBack);
        m_forwardBtn.OnClick.Add(GoForward);
        Window.OnClose.Add(OnCloseWebView);
        Window.CloseButton!.Node.Get<ClosingKeys>()!.Enabled = false; // the way back goes through the pages first
    }

    /// <summary>The next view takes its page from the server, not from a cache.</summary>
    public static bool ClearWebViewCache { get; set; }

    public string Url
    {
        get => m_url;
        set => m_url = value;
    }

    public static void ClearWebCache() => ClearWebViewCache = true;

    /// <summary>It takes all input while it exists.</summary>
    public override bool CheckFocus() => true;

    /// <summary>Starts a view that does not start by itself.</summary>
    [Spare]
    public void OnInit()
    {
        if (!m_startInit)
        {
            Run(StartPage());
        }
    }

    public void SetTitle(string title) => SetText(m_title, title);

    /// <summary>The text stays, also on a label that has one of the text table.</summary>
    public void SetText(Label? label, string text)
    {
        if (!label.Live())
        {
            return;
        }
        label.Node.Get<ZQUILocaleText>()?.Enabled = false;
        if (label.Text != text)
        {
            label.Plain(text);
        }
    }

    public void SetInteractable(Button? button, bool interactable)
    {
        if (button.Live())
        {
            button.IsEnabled = interactable;
        }
    }

    public void GoBack()
    {
        if (!m_closed)
        {
            m_webViewObject?.GoBack();
        }
    }

    public void GoForward()
    {
        if (!m_closed)
        {
            m_webViewObject?.GoForward();
        }
    }

    public void OnCloseWebView()
    {
        if (m_closed)
        {
            return;
        }
        m_closed = true;
        onClose?.Invoke();
        m_webViewObject?.SetVisibility(false);
        if (m_closeToDestroy)
        {
            OnDestroyWebView();
        }
        else
        {
            Node.Active = false;
        }
    }

    public void OnDestroyWebView()
    {
        onDestroyed?.Invoke();
        Scene.Destroy(Node);
    }

    protected override void Started()
    {
        if (m_startInit)
        {
            Run(StartPage());
        }
    }

    protected override void Frame()
    {
        if (m_closed || m_webViewObject is not { } page)
        {
            return;
        }
        page.Proceed();
        FollowLayout();
        ShowHistory(page);
        if (Window.Focus.IsTop && s_keys.oneCheckBack())
        {
            if (page.CanGoBack)
            {
                page.GoBack();
            }
            else
            {
                OnCloseWebView();
            }
        }
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new MirelWebView(root)));

    private void ShowHistory(WebViewObject page)
    {
        SetInteractable(m_backBtn, page.CanGoBack);
        SetInteractable(m_forwardBtn, page.CanGoForward);
    }

    /// <summary>A token is good for one visit: the browser gets one of its own.</summary>
    private void OpenBrowser()
    {
        string url = m_webViewObject?.Address is { Length: > 0 } address ? address : m_url;
        if (COttOpenWeb.WithoutToken(url) is var plain && plain != url)
        {
            Game.OttOpenWeb(plain, opened =>
            {
                if (!opened)
                {
                    OpenWebUtil.OpenNewTab(plain); // the portal gave no token: the page asks the player to sign in
                }
            }, GameDataSet.POrvSitePageConfig.Default, GameDataSet.ResumePhase.NONE);
        }
        else
        {
            OpenWebUtil.OpenNewTab(url);
        }
    }
}
