namespace util;

/// <summary>Opens pages in the player's own browser.</summary>
public static class OpenWebUtil
{
    public static void OpenNewTab(string url) => App.OpenUrl(url);

    /// <summary>The window's name and features mean nothing here.</summary>
    public static void OpenNewByParam(string url, string name, string features) => OpenNewTab(url);
}
