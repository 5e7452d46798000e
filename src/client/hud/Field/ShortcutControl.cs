namespace yxMobile;

/// <summary>The palette of shortcuts on the main screen.</summary>
public sealed partial class ShortcutControl : Behaviour
{
    public void ActiveShortcut(bool f) => NotBuilt.Yet();

    public void OnClickSwitch() => NotBuilt.Yet();

    public void OnClickSkillCancel() => NotBuilt.Yet();

    public void FireShortcut(int index) => NotBuilt.Yet();

    public void ShowShortcutMessageDirect(int index) => NotBuilt.Yet();

    public void ClearMessage() => NotBuilt.Yet();

    /// <summary>Builds it into <see cref="MainScreen.ShortcutPlace"/>.</summary>
    public static ShortcutControl? Create(MainScreen screen) => NotBuilt.Yet<ShortcutControl?>();
}
