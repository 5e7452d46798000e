namespace yxMobile;

/// <summary>The action button and the jump button of the main screen.</summary>
public sealed partial class ActionButtonControl : Behaviour
{
    public bool dispFlag, enabelFlag = true;

    public ActionButtonEffect? actionButtonEffect => NotBuilt.Yet<ActionButtonEffect?>();

    /// <summary>Builds it into <see cref="MainScreen.ActionPlace"/>.</summary>
    public static ActionButtonControl? Create(MainScreen screen) => NotBuilt.Yet<ActionButtonControl?>();

    public void rotateSetting() => NotBuilt.Yet();
}
