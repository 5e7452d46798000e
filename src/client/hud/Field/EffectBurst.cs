namespace yxMobile;

/// <summary>The banner of a burst skill.</summary>
public sealed partial class EffectBurst : Behaviour
{
    public const string Path = "prefabs/orvLUMO/MainScreen/EffectBurst";

    public void start(string skillName) => NotBuilt.Yet();
}
