namespace util;

/// <summary>Opens pages in the player's own browser.</summary>
public static class OpenWebUtil
{
    private static readonly string[] s_secrets = ["token=", "connSessId=", "state="];
    private static ResizableYesOrNoDialog? s_notice;

    /// <summary>The notice about the missing browser has the keys.</summary>
    public static bool IsAsking => s_notice?.CheckFocus() == true;

    /// <summary>Who saw the address could sign in as the player, or take part in the sign-in.</summary>
    public static bool HoldsSecret(string url) =>
        Array.Exists(s_secrets, secret => url.Contains(secret, StringComparison.Ordinal));

    /// <summary>Without a browser the player gets the address, instead of a button that does nothing.</summary>
    /// <returns>False when no browser opened.</returns>
    public static bool OpenNewTab(string url)
    {
        bool opened = App.OpenUrl(url, HoldsSecret(url));
        if (!opened && !s_notice.Live())
        {
            ResizableYesOrNoDialog notice = s_notice = ResizableYesOrNoDialog.CreateWindow(addDepth: Sizes.OverEverything);
            notice.SetMessageText($"{Texts.PAGE_NO_BROWSER}\n{(HoldsSecret(url) ? url.Split('?')[0] : url)}"); // others may see the screen
            notice.SetButtonText(0, Texts.PAGE_COPY_ADDRESS);
            notice.SetButtonText(1, Texts.MES_INDEX_COMMON_CLOSE_STR);
            notice.SetButtonAction(0, () =>
            {
                Device.Clipboard = url;
                notice.Close();
            });
            notice.SetButtonAction(1, notice.Close);
        }
        return opened;
    }

    /// <summary>The window's name and features mean nothing here.</summary>
    public static void OpenNewByParam(string url, string name, string features) => OpenNewTab(url);
}
