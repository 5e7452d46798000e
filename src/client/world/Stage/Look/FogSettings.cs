/*
 * Carries one set of fog values and copies them all into the scene's shared look on Apply;
 * replacing a field afterwards changes nothing there until Apply runs again.
 */
namespace yxMobile;

/// <summary>The fog that a map asks for.</summary>
public sealed class FogSettings
{
    public bool m_useFog = true;
    public FogMode m_fogMode = FogMode.Linear;
    public Colour m_fogColor = Colour.FromBytes(145, 203, 255);
    public float m_startDistance = 1000, m_endDistance = 10000, m_density = 0.01f;

    public void Apply()
    {
        SceneLook.Fog = m_useFog;
        SceneLook.FogMode = m_fogMode;
        SceneLook.FogColour = m_fogColor;
        SceneLook.FogStart = m_startDistance;
        SceneLook.FogEnd = m_endDistance;
        SceneLook.FogDensity = m_density;
    }
}
