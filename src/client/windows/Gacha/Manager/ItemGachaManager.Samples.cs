/*
 * Makes up gachas, prizes and results from one fixed table of sample items. makeDummyDataSub turns
 * the whole table into a lineup and adds outfits, a user record and a bulk offer.
 * makeDummyPlayResultData and makeDummyBunusGetItemResultData take their wins from the same table,
 * so that a win has the same gacha item id as its prize in the lineup. The table holds text
 * labels, which become texts only when a name or description is read.
 */
using static yxMobile.ItemGachaDataSet;

namespace yxMobile;

/// <summary>Sample prizes, so that the window can be tried without a server. They are things of the game's own catalogue.</summary>
public sealed partial class ItemGachaManager
{
    /// <summary>
    /// SampleBulk is used twice, as the amount of the bulk offer and as the number of items that a
    /// bulk play yields, so the two agree.
    /// </summary>
    private const int SampleBulk = 11, SampleDiscount = 300, SampleBonuses = 10, SampleStars = 3, SampleStarsAfterPlay = 6, BestRareLevel = 10;
    private const string SampleTicketEnd = "2014/08/31";

    /// <summary>
    /// Bit positions, not masks: Sample shifts 1 by them, so Body (4) becomes 16.
    /// </summary>
    private const int Weapon = 1, Head = 3, Body = 4, Legs = 5, Back = 6, Shoulders = 7;

    /// <summary>
    /// The first number becomes the gacha item id and must be unique, since the search by id stops
    /// at the first match. The second serves as both pay item id and source id. Sample(4, 212, 9,
    /// ...) thus has the id "4", both item ids 212, type NORMAL, model 0 and weapon type -1. At
    /// least one entry must have a rare level other than BestRareLevel, or the draw in
    /// makeDummyPlayResultData would never end.
    /// </summary>
    private static readonly DummyItemData[] ms_dummyItemList =
    [
        Sample(1, 116, 10, nameof(Texts.GACHA_SAMPLE_SWORD), Weapon, attach: 0, model: 2000, weaponType: 0),
        Sample(2, 392, 10, nameof(Texts.GACHA_SAMPLE_WINGS), Back, attach: 6, model: 2200),
        Sample(3, 353, 9, nameof(Texts.GACHA_SAMPLE_CROWN), Head, attach: 4, model: 2104),
        Sample(4, 212, 9, nameof(Texts.GACHA_SAMPLE_COAT_ELDER), Body, attach: 8, texture: 12),
        Sample(5, 312, 9, nameof(Texts.GACHA_SAMPLE_TROUSERS_ELDER), Legs, attach: 9, texture: 12),
        Sample(6, 393, 9, nameof(Texts.GACHA_SAMPLE_MANTLE), Shoulders, attach: 7, model: 2301),
        Sample(7, 115, 8, nameof(Texts.GACHA_SAMPLE_KATANA), Weapon, attach: 0, model: 2024, weaponType: 14),
        Sample(8, 112, 8, nameof(Texts.GACHA_SAMPLE_LANCE), Weapon, attach: 0, model: 2021, weaponType: 11),
        Sample(9, 113, 7, nameof(Texts.GACHA_SAMPLE_SICKLE), Weapon, attach: 0, model: 2022, weaponType: 12),
        Sample(10, 351, 7, nameof(Texts.GACHA_SAMPLE_HAT), Head, attach: 4, model: 2100, texture: 3),
        Sample(11, 211, 7, nameof(Texts.GACHA_SAMPLE_COAT_DUSK), Body, attach: 8, texture: 11),
        Sample(12, 311, 7, nameof(Texts.GACHA_SAMPLE_TROUSERS_DUSK), Legs, attach: 9, texture: 11),
        Sample(13, 361, 7, nameof(Texts.GACHA_SAMPLE_QUIVER), Back, attach: 6, model: 2201),
        Sample(14, 371, 7, nameof(Texts.GACHA_SAMPLE_PAULDRONS), Shoulders, attach: 7, model: 2300),
        Sample(15, 391, 6, nameof(Texts.GACHA_SAMPLE_BAND), Head, attach: 4, model: 2102, texture: 5),
        Sample(16, 210, 6, nameof(Texts.GACHA_SAMPLE_COAT_CLOUD), Body, attach: 8, texture: 10),
        Sample(17, 310, 6, nameof(Texts.GACHA_SAMPLE_TROUSERS_CLOUD), Legs, attach: 9, texture: 10),
        Sample(18, 107, 6, nameof(Texts.GACHA_SAMPLE_WAND), Weapon, attach: 0, model: 2016, weaponType: 6),
    ];

    /// <summary>
    /// Every number after "i:" is the item number of a sample above; 116, for instance, is that of
    /// the first one. Removing a sample there means looking for its number here.
    /// </summary>
    private static readonly DummyAppExtData[] ms_dummyAppExtDataList =
    [
        new("s:1 i:116 i:392 i:353 i:212 i:312 i:393 i:391", "draws/dawn"),
        new("s:1 i:113 i:351 i:211 i:311 i:361 i:371 i:107", "draws/dusk"),
        new("s:1 i:107 i:391 i:210 i:310 i:392 i:393 i:351", "draws/treasury"),
        new("s:1 i:115 i:353 i:211 i:312 i:361 i:371 i:391", "draws/lottery"),
    ];

    /// <summary>
    /// Seeded with the millisecond of the game's clock, 0 to 999; the same millisecond gives the
    /// same sequence of draws.
    /// </summary>
    private readonly Random m_rand = new(JavaSystem.Source.GetLocalNow().Millisecond);

    [Spare]
    public void makeDummyData()
    {
        updateItemGachaDataSet(GachaType.DRESSUP, makeDummyDataSub());
        updateItemGachaDataSet(GachaType.SPECIAL, makeDummyDataSub());
    }

    /// <summary>
    /// Builds a new record with new prizes at each call, so kinds filled from it share none. Names
    /// and descriptions are looked up now and stay in the language of this moment.
    /// </summary>
    public static ItemGachaDataSet makeDummyDataSub()
    {
        var gacha = new ItemGachaDataSet
        {
            m_gachaName = Texts.GACHA_SAMPLE_NAME,
            m_giftText = Texts.GACHA_SAMPLE_GIFT,
            m_lineupItemList = Array.ConvertAll(ms_dummyItemList, makeDummyPrizeData),
            m_appExtDataList = Array.ConvertAll(ms_dummyAppExtDataList, static sample =>
                new AppExtData { m_dataText = sample.m_dataText, m_imagePath = sample.m_imagePath, m_description = sample.m_description }),
            m_userData = new() { m_freeTicketList = [SampleTicket()], m_canBonusExchange = SampleBonuses, m_silverStarNum = SampleStars },
            m_bulkBuyDataList = [new() { m_amount = SampleBulk, m_discountPrice = SampleDiscount }],
        };
        // Has to wait until the initialiser above has set the texts that it works on.
        Array.ForEach(gacha.m_appExtDataList, static entry => entry.analyze(force: false));
        return gacha;
    }

    public static PrizeData makeDummyPrizeData(DummyItemData dmyItem)
    {
        var item = new ItemDataSet
        {
            nPayItemId = dmyItem.m_payItemId,
            nItemSrcId = dmyItem.m_itemSrcId,
            nStackCnt = 1,
            nMaxStackCnt = 1,
            nItemNum = dmyItem.m_itemNum,
            stName = dmyItem.m_name,
            nCategory = dmyItem.m_category,
        };
        // The category is tested as a bit mask. Fields about wearing are copied only for equipment
        // and otherwise keep their defaults.
        if ((dmyItem.m_category & GameDataSet.ITEM_CATEGORY_EQUIP) != 0)
        {
            item.nEquipDispModelId = dmyItem.m_modelId;
            item.nEquipDispTextureId = dmyItem.m_texId;
            item.nAttachId = dmyItem.m_attachId;
            item.nWeaponType = dmyItem.m_weaponType;
            item.nSrcEquipPointBit = dmyItem.m_equipPointBit;
        }
        return new()
        {
            m_gachaItemId = dmyItem.m_gachaItemId,
            m_payItemId = dmyItem.m_payItemId,
            m_itemCount = dmyItem.m_itemNum,
            m_type = dmyItem.m_type,
            m_name = dmyItem.m_name,
            m_description = dmyItem.m_desctiption,
            m_rareLevel = dmyItem.m_rareLevel,
            m_item = item,
        };
    }

    /// <summary>
    /// The upper bound of Next is exclusive, so the length itself is never drawn and each sample is
    /// equally likely.
    /// </summary>
    public DummyItemData getRandomDummyItem() => ms_dummyItemList[m_rand.Next(ms_dummyItemList.Length)];

    /// <summary>
    /// Null for an unknown id; the bonus then falls back to a random sample.
    /// </summary>
    public static DummyItemData? getDummyItemFromGachaItemId(string gachaItemId) => Array.Find(ms_dummyItemList, item => item.m_gachaItemId == gachaItemId);

    public PlayResultData makeDummyPlayResultData(GachaType type, int resultCode, PlayMode playMode)
    {
        var result = new PlayResultData();
        // With any code but OK the result stays as constructed, without items or user data.
        if (resultCode != (int)ResultCode.OK)
        {
            return result;
        }
        // A bulk play yields 11 items, any other mode one.
        result.m_getItemList = new GetItemData[playMode == PlayMode.BULK ? SampleBulk : 1];
        // By reference, so that the assignment at the end of the loop writes into the array
        // itself.
        foreach (ref GetItemData won in result.m_getItemList.AsSpan())
        {
            DummyItemData item = getRandomDummyItem();
            // Draws again until the item is not of the best level. The first two samples, of level
            // 10, are therefore in the lineup but never come from a play.
            while (item.m_rareLevel == BestRareLevel)
            {
                item = getRandomDummyItem();
            }
            won = Won(item, bonus: false);
        }
        result.m_userData = SampleUserAfterPlay();
        result.m_giftText = Texts.GACHA_SAMPLE_GIFT;
        return result;
    }

    public BonusGetItemResultData makeDummyBunusGetItemResultData(GachaType type, int resultCode, string bonusGachaItemId)
    {
        var result = new BonusGetItemResultData();
        if (resultCode == (int)ResultCode.OK)
        {
            // The chosen sample if the id is known, otherwise a random one. Unlike in a play, it
            // may be of the best level.
            result.m_getItem = Won(getDummyItemFromGachaItemId(bonusGachaItemId) ?? getRandomDummyItem(), bonus: true);
            result.m_userData = SampleUserAfterPlay();
            // SampleUserAfterPlay does not set the number of exchanges, so it is counted down here
            // from the user data that the gacha holds: 10 becomes 9.
            result.m_userData.m_canBonusExchange = (getItemGachaDataSet(type)?.m_userData?.m_canBonusExchange ?? 0) - 1;
        }
        return result;
    }

    private static FreeTicketData SampleTicket() => new() { m_type = TicketType.GENERAL, m_ticketNum = 1, m_expireDate = SampleTicketEnd };

    private static UserData SampleUserAfterPlay() => new()
    {
        m_silverStarNum = SampleStarsAfterPlay,
        m_freeTicketList = [SampleTicket()],
    };

    /// <summary>
    /// The prize is built afresh for each win, so it equals the one in the lineup by id but is not
    /// the same object.
    /// </summary>
    private static GetItemData Won(DummyItemData item, bool bonus) => new()
    {
        m_gachaItemId = item.m_gachaItemId,
        m_name = item.m_name,
        m_itemCount = item.m_itemNum,
        m_isNewItem = true,
        m_prizeData = makeDummyPrizeData(item),
        m_description = makeGetItemDescription(item.m_name, item.m_itemNum, item.m_rareLevel, bonus),
    };

    /// <param name="item">Of the catalogue; the gacha sells it under the same number.</param>
    private static DummyItemData Sample(int number, int item, int rareLevel, string name, int equipPoint, int attach, int model = 0, int texture = 1,
        int weaponType = -1) => new(GameDataSet.ITEM_CATEGORY_EQUIP, $"{number}", item, item, itemNum: 1, rareLevel,
        rareLevel == BestRareLevel ? PrizeItemType.STAR_REL : PrizeItemType.NORMAL, name, weaponType, attach, model, texture,
        1 << equipPoint, equipPoint == Weapon ? nameof(Texts.GACHA_SAMPLE_ABOUT_WEAPON) : nameof(Texts.GACHA_SAMPLE_ABOUT_GARMENT));

    /// <param name="name">Label of its text, as the description's: the table outlives a change of the language.</param>
    public sealed class DummyItemData(int category, string gachaItemId, int payItemId, int itemSrcId, int itemNum, int rareLevel, PrizeItemType type,
        string name, int weaponType, int attachId, int modelId, int texId, int equipPointBit, string description)
    {
        public readonly int m_category = category, m_payItemId = payItemId, m_itemSrcId = itemSrcId, m_itemNum = itemNum, m_rareLevel = rareLevel;
        public readonly int m_weaponType = weaponType, m_modelId = modelId, m_attachId = attachId, m_texId = texId, m_equipPointBit = equipPointBit;
        public readonly string m_gachaItemId = gachaItemId;
        public readonly PrizeItemType m_type = type;

        /// <summary>
        /// Put together at each reading, so it follows the current language. The rare level is part
        /// of the name: one of level 10 ends in "★10".
        /// </summary>
        public string m_name => $"{Util.getGameMessageFromLabel(name)}★{m_rareLevel}";

        public string m_desctiption => Util.getGameMessageFromLabel(description);
    }

    public sealed record DummyAppExtData(string m_dataText, string m_imagePath, string m_description = "");
}
