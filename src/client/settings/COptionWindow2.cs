namespace yxMobile;

/// <summary>The settings.</summary>
public sealed partial class COptionWindow2() : ExclusiveLayer(GameDataSet.CTRLMODE_OP_WINDOW, "OptionWindow"), IGameOptionObserver
{
    /// <summary>Opened in the world.</summary>
    public bool m_isGameMain;

    public void cleanup() => NotBuilt.Yet();

    public void optionUpdated() => NotBuilt.Yet();
}
