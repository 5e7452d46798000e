namespace yxMobile;

/// <summary>The light in a map's shade.</summary>
public sealed class AmbientSettings
{
    public Colour m_AmbientLight = Colour.FromBytes(100, 100, 100);
}
