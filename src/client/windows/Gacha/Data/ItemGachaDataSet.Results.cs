namespace yxMobile;

public sealed partial class ItemGachaDataSet
{
    /// <summary>One prize that was won.</summary>
    public sealed class GetItemData
    {
        public string m_gachaItemId = "", m_name = "", m_description = "", m_appExtText = "";
        public int m_payItemId, m_itemCount;
        public bool m_isNewItem;

        /// <summary>Its entry in the line-up; null when it has none.</summary>
        public PrizeData? m_prizeData;

        public int getRareLevel() => m_prizeData?.m_rareLevel ?? 0;

        public PrizeItemType getItemType() => m_prizeData?.m_type ?? PrizeItemType.UNKNOWN;
    }

    public sealed class PlayResultData
    {
        private const int FullOfStars = 10;

        public string m_gachaId = "", m_gachaName = "";

        /// <summary>What the player has left.</summary>
        public MiniKxPair m_miniKxPoint;
        public DateTime m_getDate, m_publicFrom, m_publicTo;
        public bool m_isComplete, m_isNewItem;
        public int m_rareLevel;

        /// <summary>In the order of the line-up.</summary>
        public GetItemData[]? m_getItemList;

        /// <summary>After the play.</summary>
        public UserData? m_userData;

        // Stars before the play
        public int m_prevSliverStarNum, m_prevGoldStarNum;
        public string m_giftText = "";

        public int getNewSilverStarNum() => (m_userData?.m_silverStarNum ?? m_prevSliverStarNum) - m_prevSliverStarNum;

        public int getNewGoldStarNum() => (m_userData?.m_goldStarNum ?? m_prevGoldStarNum) - m_prevGoldStarNum;

        /// <summary>This play brought the star that was missing.</summary>
        public bool isCompleteStar() => getNewGoldStarNum() > 0 || m_userData?.m_silverStarNum >= FullOfStars && m_prevSliverStarNum < FullOfStars;
    }

    public sealed class BonusGetItemResultData
    {
        public string m_gachaId = "", m_gachaName = "";

        public DateTime m_getDate, m_publicFrom, m_publicTo;
        public GetItemData m_getItem = new();
        public UserData? m_userData;
    }
}
