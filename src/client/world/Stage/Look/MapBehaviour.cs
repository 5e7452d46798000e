namespace yxMobile;

/// <summary>On the root of every map: its sky, its light, and the colour that lies on the characters in it.</summary>
public sealed class MapBehaviour : Behaviour
{
    public Colour skyBoxBackGroundColor;
    public ClearMode skyBoxCameraClearFlags = ClearMode.Colour;

    /// <summary>With alpha 0 the map's ambient marker decides.</summary>
    public Colour charaAmbientColor;

    /// <summary>The colours of sun, shade and sky.</summary>
    public LightMood mood = LightMood.Day;
}
