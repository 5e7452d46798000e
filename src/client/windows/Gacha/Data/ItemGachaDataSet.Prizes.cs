namespace yxMobile;

public sealed partial class ItemGachaDataSet
{
    public enum PrizeItemType
    {
        UNKNOWN, NORMAL, COMPLETE, GIFT, STAR_PROV,

        /// <summary>To be chosen as a bonus.</summary>
        STAR_REL
    }

    /// <summary>One prize of the line-up.</summary>
    public sealed class PrizeData
    {
        public string m_gachaItemId = "";

        /// <summary>0 for none.</summary>
        public int m_payItemId;
        public PrizeItemType m_type;

        /// <summary>Pieces in one draw.</summary>
        public int m_itemCount;
        public int m_sortOrder;
        public ItemDataSet? m_item;
        public string m_name = "", m_description = "", m_appExtText = "";

        /// <summary>How many stars it shows.</summary>
        public int m_rareLevel;

        /// <summary>What it can turn into; 0 and null for nothing.</summary>
        public int m_transformPayItemId;
        public ItemDataSet? m_transformItem;

        public int getItemSrcId() => m_item?.nItemSrcId ?? 0;

        public int getIconNo(GameDataSet? gameDataSet) => gameDataSet is null
            ? (int)GuiImageIndex.IMAGE_NO.IMAGE_NONE
            : DrawItemUtility.getItemIconNo(gameDataSet, m_item, forceUseBaseItemSrcId: false, isThumbnail: true);
    }

    /// <summary>So many plays at once, for so much less.</summary>
    public sealed class BulkBuyData
    {
        public int m_amount;
        public long m_discountPrice;
    }

    /// <summary>One of the other gachas on offer.</summary>
    public sealed class GachaListInfoData
    {
        public ItemGachaManager.GachaType m_gachaType = ItemGachaManager.GachaType.NONE;
        public string m_gachaId = "", m_gachaName = "", m_gachaDescription = "", m_gachaAppExtText = "";
        public DateTime m_publicFrom, m_publicTo;
        public long m_price;
        public string m_lImagePath = "", m_mImagePath = "", m_sImagePath = "", m_aImagePath = "", m_appImagePath = "", m_siteDetailPageUrl = "";

        /// <summary>The general tickets that it takes.</summary>
        public int[] m_generalTicketIdList = [];
        public bool m_canGachaBonus;

        /// <summary>Silver stars.</summary>
        public int m_sliverStarNum;
        public int m_canBonusExchange, m_ticketRatePoint;

        public string getSmallImagePath() => m_sImagePath.Length > 0 ? m_sImagePath : m_lImagePath;

        public string getExpireDateText() => ItemGachaDataSet.getExpireDateText(m_publicTo, dispYear: false, DispExpireDateTimeType.DISP_AUTO);
    }
}
