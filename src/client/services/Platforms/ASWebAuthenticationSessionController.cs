namespace yxMobile;

/// <summary>A login that comes back to the game through a link.</summary>
[Spare]
public sealed class ASWebAuthenticationSessionController : BrowserSession<ASWebAuthenticationSessionController>
{
    /// <summary>The player is back.</summary>
    /// <param name="url">The link. It may hold a token.</param>
    public void OnTokenSession(string url)
    {
        GameLoop.OnDeeplinkActivated(url);
        m_isOpened = false;
    }

    public void OnErrorSession(string url) => m_isOpened = false;
}
