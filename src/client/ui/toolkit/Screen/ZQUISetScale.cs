/*
 * Multiplies the factor that GetScale has for m_scaleType by m_localScale: 0.85 and 2 give 1.7.
 */
namespace yxMobile;

/// <summary>Scales its node with the screen.</summary>
[Spare]
public sealed class ZQUISetScale : ScreenScale
{
    public ZQResolutionSettings.ScaleType m_scaleType = ZQResolutionSettings.ScaleType.MAIN_SCALE;
    public float m_localScale = 1;

    protected override void Work()
    {
        // Without settings it stays enabled and leaves the scale alone.
        if (m_zqResoSettings is { } settings)
        {
            Node.LocalScale = new(settings.GetScale(m_scaleType) * m_localScale);
            Enabled = false;
        }
    }
}
