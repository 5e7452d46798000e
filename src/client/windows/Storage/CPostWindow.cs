namespace yxMobile;

/// <summary>Parcels of the player.</summary>
public sealed partial class CPostWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_STORAGE_WINDOW, "PostWindow")
{
    public int m_npcId;
}
