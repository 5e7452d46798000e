namespace mainMode;

public sealed partial class ModeCharaSel2
{
    /// <summary>A web page that waits to be shown.</summary>
    /// <param name="hitClose">A touch beside it closes it.</param>
    public sealed class WebviewPopupRequestData(string url, bool hitClose = true)
    {
        public string m_url = url;
        public bool m_hitClose = hitClose;
    }
}
