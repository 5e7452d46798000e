namespace yxMobile;

/// <summary>Draws items.</summary>
public sealed partial class Gacha2Window() : ExclusiveLayer(GameDataSet.CTRLMODE_GACHA2_WINDOW, "Gacha2Window")
{
    /// <summary>Null while it is closed.</summary>
    public Behaviour? m_storageView;
}
