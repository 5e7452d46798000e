namespace yxMobile;

public sealed partial class GameDataSet
{
    /// <summary>Boxes to draw from.</summary>
    public readonly List<Gacha2Info> m_gachaInfoList = [];

    /// <summary>The box that the menu shows; null for none.</summary>
    public Gacha2Info? m_menuGachaBannerInfo;

    public readonly ItemGachaBadgeInfo m_gachaBadgeInfo = new();

    /// <summary>Of the last draw.</summary>
    public Gacha2ResultDataSet? m_gacha2Result;

    public sealed class Gacha2ResultDataSet(string gachaId, string transactionId, List<Gacha2DataItem> itemList)
    {
        public readonly string m_gachaId = gachaId, m_transactionId = transactionId;
        public readonly List<Gacha2DataItem> m_itemList = itemList;
    }
}
