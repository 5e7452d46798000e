namespace yxMobile;

/// <summary>Takes the key focus from the field to the regions of the display, and back.</summary>
public sealed class MainScreenTabFocusControl : TabFocusControl
{
    public override bool CheckFocus() => Game is { m_exclusiveLayer: null };

    protected override void ChangeTabId(int id) => Game.m_MainUI.m_mainScreenHUDFocus = id != -1;
}
