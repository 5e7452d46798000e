namespace yxMobile;

/// <summary>Shows how to move and to look around.</summary>
public sealed partial class RudIzuNaviControl : Behaviour
{
    public enum DispMode
    {
        Chara, Camera, All
    }
}
