namespace yxMobile;

/// <summary>Light, for those who make the game.</summary>
public sealed partial class CHDREditWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_HDR_EDIT_WINDOW, "HDREditWindow")
{
    public void cleanup() => NotBuilt.Yet();
}
