namespace yxMobile;

/// <summary>Sets the fog and the camera effects of a scene that is no zone. Its camera settings and colour are only offered for reading.</summary>
[Spare]
public sealed class MapController : MapLookBehaviour
{
    public Colour m_charaAmbientColor = Colour.Black;
    public bool m_started;

    public MapController()
    {
        m_cameraSettings = new() { m_clearFlags = ClearMode.Colour, m_farClip = 1000 };
        m_fogSettings = new() { m_fogColor = Colour.White, m_startDistance = 0, m_endDistance = 300 };
        m_bloomSettings.m_useBloom = true;
        m_sunShaftsSettings.m_useSunShafts = true;
    }

    public Colour charaAmbientColor => m_charaAmbientColor;

    protected override void Started()
    {
        fogSettings.Apply();
        ApplyBloomSettins();
        ApplySunShaftsSettings();
        m_started = true;
    }
}
