namespace yxMobile;

/// <summary>Light, for those who make the game. It has nothing to show yet.</summary>
public sealed class CHDREditWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_HDR_EDIT_WINDOW, "HDREditWindow")
{
    public override bool openLayer(int param) => false;

    public void cleanup() => closeLayer();
}
