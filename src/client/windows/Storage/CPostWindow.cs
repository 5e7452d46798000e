namespace yxMobile;

/// <summary>Parcels of the player.</summary>
public sealed partial class CPostWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_STORAGE_WINDOW, "PostWindow")
{
    public int m_npcId;

    /// <summary>Its menu leads to the postal storage of the same post office.</summary>
    public void OpenPostalStorage() => NotBuilt.Yet();

    public void OpenBuyPostalStorageSlot() => NotBuilt.Yet();
}
