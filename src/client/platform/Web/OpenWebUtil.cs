namespace util;

/// <summary>Opens pages in the player's own browser.</summary>
public static class OpenWebUtil
{
    public static void OpenNewTab(string url)
    {
        // Addresses come from servers too. Anything but a page could start a program on this machine.
        if (Uri.TryCreate(url, UriKind.Absolute, out Uri? address) && (address.Scheme == Uri.UriSchemeHttp || address.Scheme == Uri.UriSchemeHttps))
        {
            App.OpenUrl(address.AbsoluteUri);
        }
        else
        {
            Log.Warning("An address was not opened, because it is no web page.");
        }
    }

    /// <summary>The window's name and features mean nothing here.</summary>
    public static void OpenNewByParam(string url, string name, string features) => OpenNewTab(url);
}
