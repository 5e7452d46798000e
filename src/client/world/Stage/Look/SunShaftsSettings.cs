/*
 * Holds plain values for the main camera's sun shafts, which stay off unless m_useSunShafts is
 * set.
 */
namespace yxMobile;

/// <summary>The rays around a map's sun.</summary>
public sealed class SunShaftsSettings
{
    public bool m_useSunShafts;
    public int m_iterations = 3;
    public Colour m_color = Colour.White;
    public float m_blurRadius = 2.5f, m_intensity = 1.15f, m_maxRadius = 0.4f;
    public Node? m_sunTransform;
}
