/*
 * Turns message bodies into gacha, prize, ticket and user records. Everything is read in sequence
 * from one BinaryAdapter, so a field without use must still be skipped and the order of the reads
 * is the format itself. ReadHeader takes the start of a message and stores its result code;
 * recvInfoCommon, ReadUser and ReadOther read whole records and call the smaller readers for their
 * lists. Those three begin with a version number that decides which later fields are present, and
 * each counts its versions on its own.
 */
using static yxMobile.ItemGachaDataSet;

namespace yxMobile;

/// <summary>The records of the messages, field by field.</summary>
public sealed partial class ItemGachaManager
{
    // From which version on a record has a field
    private const int HasStars = 2, HasSecondHalf = 3, HasTicketRate = 4, HasMasterId = 2, HasTickets = 2, HasTicketRateInList = 3;

    /// <summary>
    /// Local time of the game's clock, without its offset.
    /// </summary>
    private static DateTime Now => JavaSystem.Source.GetLocalNow().DateTime;

    private static DateTime ReadTime(BinaryAdapter body) => ItemGachaBadgeInfo.ReadTime(body);

    /// <summary>
    /// Only 1 counts as set; any other value reads as false.
    /// </summary>
    private static bool ReadFlag(BinaryAdapter body) => body.readInt8() == 1;

    /// <summary>A list with a count of one byte: from 128 on there is none.</summary>
    /// <returns>Null for none, and when the message ends inside it.</returns>
    private static T[]? ReadShortList<T>(BinaryAdapter body, Func<BinaryAdapter, T> read) => body.readInt8() is > 0 and var count ? body.ReadList(count, read) : null;

    /// <summary>
    /// The same with a count of two bytes. A count of zero or below gives null, not an empty array,
    /// so users of these lists must expect null.
    /// </summary>
    private static T[]? ReadLongList<T>(BinaryAdapter body, Func<BinaryAdapter, T> read) => body.readInt16() is > 0 and var count ? body.ReadList(count, read) : null;

    /// <summary>Keeps the code for the window.</summary>
    /// <returns>Null when there is no such kind of gacha.</returns>
    private Header? ReadHeader(BinaryAdapter body, bool hasSession = true, bool hasTransaction = false)
    {
        body.skipInt32();
        var type = (GachaType)body.readInt8();
        int code = body.readInt32();
        // The two flags tell which strings this message carries. A wrong flag would shift every
        // field after it.
        if (hasSession)
        {
            body.skipString8();
        }
        if (hasTransaction)
        {
            body.skipString8();
        }
        body.skipString16();
        // The cast above accepts any byte, so an unknown kind shows only here, by having no state.
        // The check stands after the last header field, to notice a message that ended within it,
        // and before the code is stored, so that a dropped message leaves the state alone.
        if (getStateData(type) is null || body.IsCut)
        {
            body.ReportDamage($"A message about a gacha of kind {(int)type} was dropped.");
            return null;
        }
        setLastResultCode(type, code);
        return new(type, code);
    }

    /// <summary>
    /// Fills an existing record in place. The prizes come before the items they refer to, so the
    /// two are joined only once both are read.
    /// </summary>
    private void recvInfoCommon(ItemGachaDataSet to, BinaryAdapter body)
    {
        int version = body.readInt16();
        to.m_getDate = Now;
        to.m_cacheExpireDate = ReadTime(body);
        to.m_gachaId = body.readString8S();
        to.m_publicFrom = ReadTime(body);
        to.m_publicTo = ReadTime(body);
        to.m_price = body.readInt64();
        to.m_gachaName = body.readString8S();
        to.m_gachaDescription = body.readString16S(); // JSON, in which a real line break would be an error
        to.m_gachaAppExtText = body.readString16S();
        to.m_lImagePath = body.readString16S();
        to.m_mImagePath = body.readString16S();
        to.m_sImagePath = body.readString16S();
        to.m_aImagePath = body.readString16S();
        to.m_appImagePath = body.readString16S();
        to.m_siteDetailPageUrl = body.readString16S();
        to.m_giftText = convertLabelLineBreaks(body.readString16S());
        to.m_canFreePlayFlag = ReadFlag(body);
        to.m_canFreePlayDateFrom = ReadTime(body);
        to.m_canFreePlayDateTo = ReadTime(body);
        to.m_lineupItemList = ReadLongList(body, ReadPrize);
        to.m_bulkBuyDataList = ReadShortList(body, ReadBulkBuy);
        to.m_appExtDataList = ReadShortList(body, ReadAppExtData);
        // The number only tells whether items follow; it is not used as a count. The sync item
        // manager reads them from the same body and so moves the position past them.
        if (body.readInt32() > 0)
        {
            List<ItemDataSet?> items = [];
            Game.m_syncItemManager.analyzeSyncItemDataStream(items, body);
            MatchItems(to.m_lineupItemList ?? [], items);
        }
        // The version is tested first, so that in an older record no byte is consumed for a flag
        // it does not have. Version 1 ends before this field, version 2 has the flag, version 3
        // adds the second half and version 4 the ticket rate.
        to.m_enableStar = version >= HasStars && ReadFlag(body);
        (to.m_canSecondHalfDateFrom, to.m_canSecondHalfDateTo) = (to.m_canFreePlayDateFrom, to.m_canFreePlayDateTo);
        // A record without a second half keeps the free-play period, which was copied just above
        // as the default.
        if (version >= HasSecondHalf)
        {
            to.m_canSecondHalfFlag = ReadFlag(body);
            to.m_canSecondHalfDateFrom = ReadTime(body);
            to.m_canSecondHalfDateTo = ReadTime(body);
        }
        to.m_ticketRatePoint = version >= HasTicketRate ? body.readInt32() : 0;
    }

    /// <summary>
    /// Joins prizes with their items by pay item id, where 0 means that there is none. An id not
    /// among the items leaves m_item as it was.
    /// </summary>
    private static void MatchItems(PrizeData[] prizes, List<ItemDataSet?> items)
    {
        foreach (PrizeData prize in prizes)
        {
            if (prize.m_payItemId != 0 && items.Find(item => item?.nPayItemId == prize.m_payItemId) is { } won)
            {
                prize.m_item = won;
                // Texts sent with the prize win; the item's own only fill in what is empty.
                prize.m_name = prize.m_name.Length > 0 ? prize.m_name : won.stName;
                prize.m_description = prize.m_description.Length > 0 ? prize.m_description : won.getComment(0);
            }
            if (prize.m_transformPayItemId != 0)
            {
                prize.m_transformItem = items.Find(item => item?.nPayItemId == prize.m_transformPayItemId);
            }
        }
    }

    /// <summary>
    /// The fields are read in the order of the message, and SkipReserve has to end the record, or
    /// the next prize of the list would start at the wrong place.
    /// </summary>
    private static PrizeData ReadPrize(BinaryAdapter body)
    {
        var prize = new PrizeData();
        body.skipInt16();
        prize.m_gachaItemId = body.readString8S();
        prize.m_name = body.readString8S();
        prize.m_payItemId = body.readInt32();
        prize.m_description = convertLabelLineBreaks(body.readString16S());
        prize.m_itemCount = body.readInt16();
        prize.m_sortOrder = body.readInt16();
        prize.m_type = (PrizeItemType)body.readInt8();
        prize.m_rareLevel = body.readInt32();
        prize.m_appExtText = body.readString16S();
        prize.m_transformPayItemId = body.readInt32();
        SkipReserve(body);
        // Only possible here, since the count comes after the name in the record. An empty name
        // stays empty, so that MatchItems can still fill it in.
        prize.m_name = WithCount(prize.m_name, prize.m_itemCount);
        return prize;
    }

    private static BulkBuyData ReadBulkBuy(BinaryAdapter body)
    {
        // Initialisers run in the order written, so the amount is read before the price.
        // Reordering them would change what is read into which field.
        var offer = new BulkBuyData { m_amount = body.readInt32(), m_discountPrice = body.readInt64() };
        body.skipString8();
        body.skipString8();
        body.skipInt32();
        body.skipString8();
        return offer;
    }

    private static AppExtData ReadAppExtData(BinaryAdapter body)
    {
        body.skipInt16();
        var entry = new AppExtData { m_dataText = body.readStringS(), m_imagePath = body.readString16S(), m_description = body.readString16S() };
        body.skipString();
        // Works on the texts just read, so it has to follow them.
        entry.analyze(force: false);
        return entry;
    }

    private static UserData ReadUser(BinaryAdapter body)
    {
        int version = body.readInt16();
        var user = new UserData { m_getDate = Now };
        user.m_cacheExpireDate = ReadTime(body);
        user.m_gachaId = body.readString8S();
        user.m_canBonusExchange = body.readInt16();
        user.m_freePlayStatus = (FreePlayStatus)body.readInt8();
        user.m_freePlayExpireDate = ReadTime(body);
        user.m_gotItemGachaIdList = ReadLongList(body, static from => from.readString8S());
        user.m_goldStarNum = body.readInt16();
        user.m_silverStarNum = body.readInt16();
        user.m_grandTotal = body.readInt32();
        // Tickets carry no version of their own; the lambda hands them that of the user record
        // around them.
        user.m_freeTicketList = ReadLongList(body, from => ReadTicket(from, version));
        return user;
    }

    private static FreeTicketData ReadTicket(BinaryAdapter body, int version)
    {
        var ticket = new FreeTicketData { m_type = (TicketType)body.readInt8(), m_expireDate = body.readString8S(), m_ticketNum = body.readInt32() };
        // A record of version 1 has neither the id nor the string after it, so both are left
        // unread and the next ticket follows at once.
        if (version >= HasMasterId)
        {
            ticket.m_masterId = body.readInt32();
            body.skipString8();
        }
        return ticket;
    }

    /// <summary>
    /// A shorter record than that of recvInfoCommon: it has neither a cache expiry nor prizes. Here
    /// the description gets its line breaks converted.
    /// </summary>
    private static GachaListInfoData ReadOther(BinaryAdapter body)
    {
        int version = body.readInt16();
        var gacha = new GachaListInfoData { m_gachaType = (GachaType)body.readInt8() };
        gacha.m_gachaId = body.readString8S();
        gacha.m_publicFrom = ReadTime(body);
        gacha.m_publicTo = ReadTime(body);
        gacha.m_price = body.readInt64();
        gacha.m_gachaName = body.readString8S();
        gacha.m_gachaDescription = convertLabelLineBreaks(body.readString16S());
        gacha.m_gachaAppExtText = body.readString16S();
        gacha.m_lImagePath = body.readString16S();
        gacha.m_mImagePath = body.readString16S();
        gacha.m_sImagePath = body.readString16S();
        gacha.m_aImagePath = body.readString16S();
        gacha.m_appImagePath = body.readString16S();
        gacha.m_siteDetailPageUrl = body.readString16S();
        // Unlike in a prize, the reserve does not end the record: the versioned fields come after
        // it.
        SkipReserve(body);
        if (version >= HasTickets)
        {
            // Each id is followed by a string that has to be skipped to reach the next one. An
            // empty list becomes an empty array here, not null.
            gacha.m_generalTicketIdList = ReadLongList(body, static from =>
            {
                int id = from.readInt32();
                from.skipString8();
                return id;
            }) ?? [];
            gacha.m_canGachaBonus = ReadFlag(body);
            gacha.m_sliverStarNum = body.readInt32();
            gacha.m_canBonusExchange = body.readInt32();
        }
        // Version 2 has the tickets but no rate, which is then 0; version 3 has both.
        gacha.m_ticketRatePoint = version >= HasTicketRateInList ? body.readInt32() : 0;
        return gacha;
    }

    /// <summary>Fields at the end of many records that mean nothing here.</summary>
    private static void SkipReserve(BinaryAdapter body)
    {
        // Sixteen bytes, then a string of variable length.
        body.skipData(4 * sizeof(int));
        body.skipString();
    }

    /// <summary>
    /// "Potion" with a count of 3 becomes "Potion x 3"; with 1 or 0 it stays "Potion".
    /// </summary>
    private static string WithCount(string name, int count) => name.Length > 0 && count > 1 ? $"{name} x {count}" : name;

    private readonly record struct Header(GachaType Type, int Code);
}
