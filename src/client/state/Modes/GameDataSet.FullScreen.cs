namespace yxMobile;

/// <summary>A window may hide the world.</summary>
public sealed partial class GameDataSet
{
    public bool m_fullScreenMode { get; private set; }

    /// <summary>How many windows want it.</summary>
    private int m_fullScreenModeCnt;

    [Spare]
    public void setFullScreenMode(bool on)
    {
        m_fullScreenMode = on;
        m_fullScreenModeCnt = Math.Max(0, m_fullScreenModeCnt + (on ? 1 : -1));
    }

    public void resetFullScreenMode() => (m_fullScreenMode, m_fullScreenModeCnt) = (false, 0);
}
