namespace yxMobile;

/// <summary>How the bright places of a map glow.</summary>
public sealed class BloomSettings
{
    public bool m_useBloom;
    public float m_intensity = 0.3f, m_threshold = 0.5f;
    public Colour m_thresholdColor = Colour.White;
    public int m_iterations = 2;
}
