namespace yxMobile;

/// <summary>Darkens the window's ground while a page is shown.</summary>
internal sealed class GachaFrameMasks(GachaBGFrameControl frame)
{
    private bool m_masked;

    /// <summary>Counts once, however often it is called.</summary>
    public void Set(bool dark)
    {
        if (m_masked == dark)
        {
            return;
        }
        m_masked = dark;
        if (dark)
        {
            frame.AddDispMask();
        }
        else
        {
            frame.ReleaseDispMask();
        }
    }
}
