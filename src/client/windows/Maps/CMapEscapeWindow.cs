namespace yxMobile;

/// <summary>Asks whether to leave the place.</summary>
public sealed partial class CMapEscapeWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_MAPESCAPE_WINDOW, "MapEscapeWindow")
{
    public void cleanup() => NotBuilt.Yet();
}
