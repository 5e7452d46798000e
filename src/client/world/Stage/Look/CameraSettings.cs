namespace yxMobile;

/// <summary>What a map asks of the main camera.</summary>
public sealed class CameraSettings
{
    public ClearMode m_clearFlags = ClearMode.Nothing;
    public Colour m_background = Colour.Black;
    public float m_farClip = 8000;
}
