namespace yxMobile;

/// <summary>The action button and the jump button of the main screen.</summary>
public sealed partial class ActionButtonControl : Behaviour
{
    public bool enabelFlag => NotBuilt.Yet<bool>();

    public ActionButtonEffect? actionButtonEffect => NotBuilt.Yet<ActionButtonEffect?>();
}
