namespace yxMobile;

/// <summary>Draws garments.</summary>
public sealed partial class CDressUpGachaWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_DRESSUP_GACHA_WINDOW, "DressUpGachaWindow")
{
    public void setOpenGachaId(int gachaId) => NotBuilt.Yet();

    /// <summary>The player is back from the shop.</summary>
    public void resumeOpenWeb() => NotBuilt.Yet();

    public void updateGachaPoint() => NotBuilt.Yet();

    public void cleanup() => NotBuilt.Yet();

    public void requestCancelTutorial() => NotBuilt.Yet();
}
