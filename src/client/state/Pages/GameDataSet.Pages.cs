namespace yxMobile;

/// <summary>Opens web pages.</summary>
public sealed partial class GameDataSet
{
    private const int StorePage = 41;

    /// <summary>A page lies over the window that opened it.</summary>
    private const int AboveWindows = 1000;

    /// <summary>Opens one of the host app's pages.</summary>
    public bool openWebIndex(int id) => openWeb(0, id, "", true);

    /// <summary>Opens a page beside the game.</summary>
    public bool openWebString(string url) => openWeb(1, -1, url, true);

    /// <param name="id">Number of the page for the host app; the game is picked up again when the player comes back.</param>
    /// <param name="auth">The player is signed in there.</param>
    public bool openWebString(string url, int id, bool auth) => openWeb(1, id, url, auth);

    /// <param name="type">0: by number. 1: by address.</param>
    public bool openWeb(int type, int id, string url, bool auth)
    {
        clearCheckLastGameState();
        switch (type)
        {
            case 0:
                if (!IsEditorBuild)
                {
                    JavaNativeInterface.onBrowser(id, m_myCharacterId, m_myMaxCharacterLevel);
                    setResumePhase(ResumePhase.OPEN_WEB, false);
                }
                break;
            case 1:
                OpenAddress(id, ORV_url.replaceUrlHostAndLanguage(url, BootOption.getAppliLanguage()), auth);
                break;
        }
        Music.resume();
        return true;
    }

    public void openTstoreWindow() => openWebIndex(StorePage);

    /// <summary>Opens a page inside the game.</summary>
    /// <param name="onCallFromJS">Hears what the page's script says.</param>
    /// <returns>False where no page can be shown.</returns>
    public bool openWebView(string url, Action<string>? onCallFromJS, Action? onClose, string windowTitle)
    {
        if (ZQUITools.OpenPrefab(null, Template.Find(MirelWebView.Path), addDepth: AboveWindows)?.Get<MirelWebView>() is not { } view)
        {
            return false;
        }
        if (windowTitle.Length > 0)
        {
            view.SetTitle(windowTitle);
        }
        view.Url = url;
        view.onCallback += onCallFromJS;
        view.onClose += onClose;
        return true;
    }

    /// <summary>A page may open another one in the browser, and nothing else.</summary>
    public static void DefOnMirelWebViewCallFromJS(string msg)
    {
        const string Open = "openweb:";
        if (!msg.StartsWith(Open, StringComparison.Ordinal))
        {
            return;
        }
        string url = ORV_url.replaceUrlHostAndLanguage(msg[Open.Length..], BootOption.getAppliLanguage());
        if (url.StartsWith("http", StringComparison.Ordinal))
        {
            OpenWebUtil.OpenNewTab(url);
        }
    }

    private void OpenAddress(int id, string url, bool auth)
    {
        int signedIn = auth ? 1 : 0;
        string told = OpenWebUtil.HoldsSecret(url) ? DeepLink.WithoutQuery(url) : url;
        if (m_nowGameMode == GAMEMODE.MAIN)
        {
            m_userActionLog.addUserActionLog(UserActionLog.ActionType.OPEN_URL_WEB, id, signedIn, 0, told);
        }
        else
        {
            clientAccountActionNotify(ACCOUNT_ACTION_TYPE_OPEN_URL_WEB, id, signedIn, 0, told, "openWeb");
        }
        if (id == -1)
        {
            OpenWebUtil.OpenNewTab(url);
        }
        else if (!IsEditorBuild)
        {
            JavaNativeInterface.startBrowserURL(url, id, m_myMaxCharacterLevel);
            setResumePhase(ResumePhase.OPEN_WEB, false);
        }
    }
}
