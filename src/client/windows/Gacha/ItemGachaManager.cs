namespace yxMobile;

/// <summary>Runs the draws of the gacha.</summary>
public sealed partial class ItemGachaManager
{
    public void proceed(float oneFrameSpeed) => NotBuilt.Yet();
}
