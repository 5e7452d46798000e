namespace yxMobile;

/// <summary>Darkens the window's frames while a page is shown.</summary>
internal sealed class GachaFrameMasks(params GachaBGFrameControl?[] frames)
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
        foreach (GachaBGFrameControl frame in frames.OfType<GachaBGFrameControl>())
        {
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
}
