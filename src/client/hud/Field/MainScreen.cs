namespace yxMobile;

/// <summary>The view of the main screen.</summary>
public sealed partial class MainScreen : Behaviour
{
    public static MainScreen? m_instance;
    public Node? m_statusBar;
    public MainScreenShowPadIconController? m_showPadIconController;

    public void SetTargetMessage(bool show, string message) => NotBuilt.Yet();
}
