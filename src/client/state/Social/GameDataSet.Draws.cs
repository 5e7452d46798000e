namespace yxMobile;

public sealed partial class GameDataSet
{
    /// <summary>Boxes to draw from.</summary>
    public readonly List<Gacha2Info> m_gachaInfoList = [];

    /// <summary>The box that the menu shows; null for none.</summary>
    public Gacha2Info? m_menuGachaBannerInfo { get; private set; }

    /// <summary>The player has come to the draws by that box.</summary>
    private bool m_isGachaSelectedBanner;

    public readonly ItemGachaBadgeInfo m_gachaBadgeInfo = new();

    /// <summary>Of the last draw.</summary>
    public Gacha2ResultDataSet? m_gacha2Result { get; private set; }

    public void setMenuGachaBannerInfo(Gacha2Info? box) => m_menuGachaBannerInfo = box;

    public void setGacha2Result(Gacha2ResultDataSet result) => m_gacha2Result = result;

    /// <returns>The box by which the player has come, once; else null.</returns>
    public Gacha2Info? TakeSelectedBanner()
    {
        Gacha2Info? chosen = m_isGachaSelectedBanner ? m_menuGachaBannerInfo : null;
        m_isGachaSelectedBanner &= chosen is null;
        return chosen;
    }

    public sealed class Gacha2ResultDataSet(string gachaId, string transactionId, List<Gacha2DataItem> itemList)
    {
        public readonly string m_gachaId = gachaId, m_transactionId = transactionId;
        public readonly List<Gacha2DataItem> m_itemList = itemList;
    }
}
