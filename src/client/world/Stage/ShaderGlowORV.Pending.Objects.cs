/*
 * Here lightOn and lightOff do nothing but call NotBuilt.Yet.
 */
namespace yxMobile;

public sealed partial class ShaderGlowORV : Behaviour
{
    public void lightOn() => NotBuilt.Yet();

    public void lightOff() => NotBuilt.Yet();
}
