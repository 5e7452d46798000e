namespace yxMobile;

/// <summary>Which draws are new.</summary>
public sealed partial class ItemGachaBadgeInfo
{
    /// <summary>The draw that waits to be played for nothing; empty for none.</summary>
    public string m_freePlayGachaId = "";

    public void clear() => NotBuilt.Yet();
}
