namespace yxMobile;

/// <summary>What the game state holds for others to find.</summary>
public sealed partial class GameDataSet
{
    public MirelAdsManager? m_mirelAdsManager;
}
