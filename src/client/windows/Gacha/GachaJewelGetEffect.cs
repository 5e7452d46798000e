namespace yxMobile;

/// <summary>A jewel flies to the button of the draws.</summary>
public sealed class GachaJewelGetEffect
{
    public static GachaJewelGetEffect? Instantiate() => NotBuilt.Yet<GachaJewelGetEffect?>();

    public void SetPosition(float x, float y) => NotBuilt.Yet();

    public void Play() => NotBuilt.Yet();

    public bool IsPlaying() => NotBuilt.Yet<bool>();

    public void Destroy() => NotBuilt.Yet();
}
