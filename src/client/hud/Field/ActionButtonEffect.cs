namespace yxMobile;

/// <summary>Makes the action button flash.</summary>
public sealed partial class ActionButtonEffect : Behaviour
{
    public void startUseAnim() => NotBuilt.Yet();
}
