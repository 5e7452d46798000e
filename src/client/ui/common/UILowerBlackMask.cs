namespace yxMobile;

/// <summary>Darkens what lies below the interface.</summary>
public sealed partial class UILowerBlackMask : Behaviour
{
    public static UILowerBlackMask? Instance { get; private set; }

    public bool IsVisible => NotBuilt.Yet<bool>();

    public void SetVisible(bool visible) => NotBuilt.Yet();
}
