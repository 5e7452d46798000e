namespace wrap;

/// <summary>Web pages and reminders.</summary>
public static partial class JavaNativeInterface
{
    /// <summary>A popup was started, so its state may be asked.</summary>
    private static bool m_popupViewFlag;

    /// <summary>Opens one of the portal's pages in the player's browser.</summary>
    public static bool onBrowser(int index, int characterId, int maxCharacterLevel) =>
        IsDevelopment || Ask(h => h.onBrowser(index, characterId, maxCharacterLevel), false);

    /// <summary>Opens the player's browser.</summary>
    /// <param name="jumpId">Which place in the game leads there; -1 for a link in a popup.</param>
    public static bool startBrowserURL(string url, int jumpId, int maxCharacterLevel) =>
        IsDevelopment || Ask(h => h.startBrowserURL(url, jumpId, maxCharacterLevel), false);

    /// <summary>Opens a dialog with information.</summary>
    [Spare]
    public static bool openInfomationDialog(int type) => IsDevelopment || Ask(h => h.openInfomationDialog(type), false);

    /// <summary>Shows a page above the game. Then ask <see cref="getStatusPopup"/> once a frame.</summary>
    [Spare]
    public static bool startPopup(string url, string appVer, bool hitClose = true)
    {
        if (IsDevelopment)
        {
            return true;
        }
        m_popupViewFlag = false;
        return m_popupViewFlag = Ask(h => h.startPopup(url, appVer, hitClose), false);
    }

    /// <returns>0 none, 1 and 2 showing, 3 closed, 4 a link was chosen, -1 failed.</returns>
    [Spare]
    public static int getStatusPopup() => m_popupViewFlag ? Ask(static h => h.getStatusPopup(), -1) : 0;

    public static void initStatusPopup() => m_popupViewFlag = false;

    [Spare]
    public static string getPopupSelectURL() => IsDevelopment ? "" : Ask(static h => h.getPopUpUrl());

    public static bool closePopup() => IsDevelopment || Ask(static h => h.closeWebDialog(), false);

    public static bool setPopupUrl(string url) => false;

    [Spare]
    public static bool setMail(string title, string body) => IsDevelopment || Ask(h => h.startMail(title, body), false);

    [Spare]
    public static bool webAccess(string url) => Ask(h => h.contact(url), false);

    [Spare]
    public static bool startActivityAppli() => Ask(static h => h.startActivityAppli(), false);

    [Spare]
    public static bool releaseBrowser() => Ask(static h => h.ReleaseBrowser(), false);

    /// <param name="sec">Seconds from now.</param>
    public static bool setLocalNotify(int id, int cat, int sec, string text) =>
        IsDevelopment || Ask(h => h.setLocalNotify(id.ToString(), cat, sec, text), false);

    /// <param name="id">-1 for all.</param>
    public static bool clearLocalNotify(int id = -1) => IsDevelopment || Ask(h => h.clearLocalNotify(id.ToString()), false);

    public static int getCountOfLocalNotify() => 0;
}
