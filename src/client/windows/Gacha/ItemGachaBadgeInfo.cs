namespace yxMobile;

/// <summary>Which draws are new.</summary>
public sealed partial class ItemGachaBadgeInfo
{
    public int m_freePlayGachaId;

    public void clear() => NotBuilt.Yet();
}
