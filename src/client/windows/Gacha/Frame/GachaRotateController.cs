namespace yxMobile;

/// <summary>Holds the frames of a window for wide and for high screens, and shows the one that fits.</summary>
[Spare]
public sealed class GachaRotateController : Behaviour
{
    public Node? m_frameH, m_frameV, m_mainFrame;

    // Where the window's body stands in each
    public Vector2 m_mainFrameOfsH, m_mainFrameOfsV;

    private ZQResolutionSettings? m_resoSetting;
    private bool m_isPortrait;

    public Node? currentFrame => m_isPortrait ? m_frameV : m_frameH;

    /// <param name="force">Also when the screen has not turned.</param>
    public void ChangeRotate(bool force)
    {
        bool portrait = m_resoSetting.Live() && m_resoSetting.IsPortrait;
        if (!force && portrait == m_isPortrait)
        {
            return;
        }
        m_isPortrait = portrait;
        ZQUITools.SetObjActive(m_frameH, !portrait);
        ZQUITools.SetObjActive(m_frameV, portrait);
        m_mainFrame?.LocalPosition = new(portrait ? m_mainFrameOfsV : m_mainFrameOfsH, 0);
    }

    protected override void Started()
    {
        m_resoSetting = ZQUITools.FindResolutionSettings();
        ChangeRotate(force: true);
    }

    protected override void Frame() => ChangeRotate(force: false);
}
