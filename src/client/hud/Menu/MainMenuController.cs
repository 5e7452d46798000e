namespace drawLib;

/// <summary>The view of the main menu.</summary>
public sealed partial class MainMenuController : Behaviour
{
    public bool m_isSelected;
    public Action? m_closeAction;

    public int GetCurrentSelectMenuExecId() => NotBuilt.Yet<int>();

    public void OnMenuOff() => NotBuilt.Yet();
}
