namespace mainMode;

public sealed partial class ModeCharaSel2
{
    /// <summary>A web page that waits to be shown.</summary>
    public sealed class WebviewPopupRequestData(string url)
    {
        public string m_url = url;
    }
}
