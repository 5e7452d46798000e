namespace yxMobile;

/// <summary>A page to look at.</summary>
[Spare]
public sealed class SafariViewController : BrowserSession<SafariViewController>
{
    public void OnCompleted(string url) => m_isOpened = false;

    public void OnURL(string url)
    {
    }
}
