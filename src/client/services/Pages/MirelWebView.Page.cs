using System.Collections;

namespace yxMobile;

/// <summary>Loads the page, puts it into its place and hears what it says.</summary>
public sealed partial class MirelWebView
{
    /// <summary>What may belong to a page that ships with the game. The page itself comes last.</summary>
    private static readonly string[] s_companions = [".jpg", ".js", ".html"];

    private int m_lastMerginLeft = -1, m_lastMerginRight = -1, m_lastMerginTop = -1, m_lastMerginBottom = -1;

    /// <summary>Calculates what a widget covers.</summary>
    /// <returns>In pixels of the screen, from its lower left corner.</returns>
    [Spare]
    public static RectF CalcurateScreenSpaceRect(Widget widget)
    {
        RectF rect = OnScreen(widget);
        Log.Debug($"CalcurateScreenSpaceRect: rectTrans({widget.Width} x {widget.Height}) screenRect({rect})");
        return rect;
    }

    private static RectF OnScreen(Widget widget)
    {
        Vector3 root = UiRoot.Current?.Node.Position ?? Vector3.Zero;
        float unit = UiRoot.PixelsPerUnit;
        Vector3[] corners = widget.Corners;
        Vector3 low = (corners[0] - root) * unit, high = (corners[2] - root) * unit;
        return new(Screen.Width / 2f + low.X, Screen.Height / 2f + low.Y, high.X - low.X, high.Y - low.Y);
    }

    private IEnumerator StartPage()
    {
        SetInteractable(m_backBtn, false);
        SetInteractable(m_forwardBtn, false);
        if (m_referenceMarginRect.Live())
        {
            yield return null; // it gets its place with the first layout
        }
        m_webViewObject = Node.Add(nameof(WebViewObject)).Add(new WebViewObject
        {
            CallFromJS = HearPage,
            CallOnError = static why => Log.Warning($"CallOnError[{why}]"),
            CallOnStarted = static url => Log.Info($"CallOnStarted[{DeepLink.WithoutQuery(url)}]"),
            CallOnLoaded = ShowLoaded,
            SkipsCache = ClearWebViewCache,
            WindowTitle = m_title?.Text ?? "",
        });
        ClearWebViewCache = false;
        m_webViewObject.SetMargins(m_marginLeft, m_marginTop, m_marginRight, m_marginBottom);
        FollowLayout();
        m_webViewObject.SetVisibility(false);
        LoadPage(m_url);
    }

    /// <summary>The page stays on its widget when the window of the game changes its size.</summary>
    private void FollowLayout()
    {
        if (!m_referenceMarginRect.Live())
        {
            return;
        }
        RectF rect = OnScreen(m_referenceMarginRect);
        int left = (int)rect.X, top = (int)(Screen.Height - rect.Y - rect.Height);
        int right = (int)(Screen.Width - rect.X - rect.Width), bottom = (int)rect.Y;
        if ((left, top, right, bottom) != (m_lastMerginLeft, m_lastMerginTop, m_lastMerginRight, m_lastMerginBottom))
        {
            (m_lastMerginLeft, m_lastMerginTop, m_lastMerginRight, m_lastMerginBottom) = (left, top, right, bottom);
            m_webViewObject!.SetMargins(left, top, right, bottom);
        }
    }

    /// <summary>The listeners also hear the word that closes the view.</summary>
    private void HearPage(string message)
    {
        Log.Info($"CallFromJS[{DeepLink.WithoutQuery(message)}]");
        if (message == "forward")
        {
            GoForward();
        }
        else if (message == "back")
        {
            GoBack();
        }
        if (!m_closed)
        {
            onCallback?.Invoke(message);
        }
        if (message == "close")
        {
            OrvMainThreadDispatcher.Instance.EnqueueAuto(OnCloseWebView);
        }
    }

    private void ShowLoaded(string url)
    {
        Log.Info($"CallOnLoaded[{DeepLink.WithoutQuery(url)}]");
        _waiting.SetShown(false);
        m_webViewObject!.SetVisibility(true);
        ShowHistory(m_webViewObject);
        if (m_webViewObject.WindowTitle.Length == 0)
        {
            SetTitle(m_webViewObject.Title);
        }
        HearPage("ua=" + WebViewObject.UserAgent);
    }

    private void LoadPage(string url)
    {
        SetInteractable(m_backBtn, false);
        SetInteractable(m_forwardBtn, false);
        if (url.StartsWith("http", StringComparison.Ordinal))
        {
            m_webViewObject!.LoadURL(url.Replace(" ", "%20"));
        }
        else if (url.Length > 0)
        {
            m_webViewObject!.LoadURL(CopyOwnPage(url) is { Length: > 0 } page ? new Uri(page).AbsoluteUri : "");
        }
    }

    /// <summary>Copies a page of the game and what belongs to it into the data folder.</summary>
    /// <returns>The copy of the page.</returns>
    private static string CopyOwnPage(string name)
    {
        string page = "";
        foreach (string companion in s_companions)
        {
            string file = name.Replace(".html", companion);
            string source = Inside(BuiltIn.Folder, file);
            page = Inside(App.DataFolder, file);
            if (source.Length == 0 || page.Length == 0)
            {
                Log.Warning("A page of the game has a name that leaves its folder.");
                return "";
            }
            byte[] bytes;
            try
            {
                bytes = File.ReadAllBytes(source);
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                Log.Warning($"ReadAllBytes url={name} src={source} e={e.Message}");
                page = ""; // what else lies in the data folder is no page
                continue;
            }
            try
            {
                Directory.CreateDirectory(System.IO.Path.GetDirectoryName(page)!);
                File.WriteAllBytes(page, bytes);
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                Log.Warning($"ReadAllBytes url={name} dst={page} e={e.Message}");
            }
        }
        return page;
    }

    /// <returns>Empty for a name that leads out of the folder.</returns>
    private static string Inside(string folder, string name)
    {
        string root = System.IO.Path.GetFullPath(folder) + System.IO.Path.DirectorySeparatorChar;
        string path = System.IO.Path.GetFullPath(System.IO.Path.Combine(root, name));
        return path.StartsWith(root, StringComparison.Ordinal) ? path : "";
    }
}
