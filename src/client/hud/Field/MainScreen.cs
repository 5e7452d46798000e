namespace yxMobile;

/// <summary>The view of the main screen.</summary>
public sealed partial class MainScreen : Behaviour
{
    public Node? m_escapedButtonAnchorTarget;

    public MainScreen_LeftLogChat? m_leftLogChat;

    public static MainScreen? m_instance;
    public Node? m_statusBar;
    public BalloonUIController? m_ballonControl;

    /// <summary>The chat log.</summary>
    public MainScreen_LeftLogChat? m_CenterMessage;
    public MainScreenShowPadIconController? m_showPadIconController;

    public void SetTargetMessage(bool show, string message) => NotBuilt.Yet();

    /// <summary>A line of news at the left.</summary>
    /// <param name="text">Colours as 0xAARRGGBB.</param>
    public void ShowGameInfoText(string message, int text, int shadow) => NotBuilt.Yet();

    public void ShowGameInfoTextCenter(string message, int text, int shadow) => NotBuilt.Yet();

    public void HideGameInfoText() => NotBuilt.Yet();

    public void SetFloorInfoText(bool show, string message) => NotBuilt.Yet();
}
