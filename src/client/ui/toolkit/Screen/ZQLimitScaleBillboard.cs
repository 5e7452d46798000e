namespace yxMobile;

/// <summary>As <see cref="ZQScaleBillboard"/>, but it gets neither too small nor too large, and it grows with the screen.</summary>
public sealed class ZQLimitScaleBillboard : ZQBillboard
{
    public float m_baseScale = 1, m_limitMinScale = 0.1f, m_limitMaxScale = 0.6f;

    /// <summary>May be larger than its base.</summary>
    public bool m_showFixedSize;

    private ZQResolutionSettings? m_resoSettings;

    public void adjustScale(Camera camera)
    {
        float scale = UnitsPerPixel(camera);
        scale = scale == 0 ? 0 : scale < m_limitMinScale ? m_limitMinScale : Math.Min(scale, m_limitMaxScale);
        scale = m_showFixedSize ? scale : Math.Min(scale, m_baseScale);
        Node.LocalScale = new(scale * (m_resoSettings.Live() ? m_resoSettings.GetScale(ZQResolutionSettings.ScaleType.RESO_SCALE) : 1));
    }

    protected override void Started()
    {
        base.Started();
        m_resoSettings = ZQUITools.FindResolutionSettings();
    }

    protected override void Adjust(Camera camera) => adjustScale(camera);
}
