namespace drawLib;

/// <summary>Guides the player through the game.</summary>
public sealed partial class MenuNavi
{
    public Mode m_mode;

    public bool enable => NotBuilt.Yet<bool>();

    public void proceed() => NotBuilt.Yet();

    public void draw() => NotBuilt.Yet();

    public void keyEventProceed(MultiKeyInput keys) => NotBuilt.Yet();

    public bool containsAction(Mode mode) => NotBuilt.Yet<bool>();

    public void registerRudIzuOperation(RudIzuNaviControl.DispMode dispMode, string message) => NotBuilt.Yet();

    public void registerStoreReview(string appealText) => NotBuilt.Yet();
}
