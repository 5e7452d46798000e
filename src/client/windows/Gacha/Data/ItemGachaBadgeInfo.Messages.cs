/*
 * Fills the badge info from one server message, read strictly front to back. Read empties the
 * object first, then takes the five fixed values and as many of the later groups as the message
 * still holds. The order of the reads is the format itself, so no read may be moved, added or left
 * out on this side alone.
 */
using static yxMobile.ItemGachaDataSet;

namespace yxMobile;

public sealed partial class ItemGachaBadgeInfo
{
    /// <summary>Older servers end the message after any of its groups; what is missing is empty.</summary>
    public void Read(BinaryAdapter body)
    {
        // Groups missing from the message are not assigned below, so old tickets would otherwise
        // survive. This also ends m_loading.
        clear();
        m_freePlayGachaId = body.readString8S();
        m_freePlayDateTo = ReadTime(body);
        m_freeTicketNum = body.readInt32();
        m_lotteryPlayCount = body.readInt32();
        m_rareLotteryPlayCount = body.readInt32();
        // One check covers all five values, which come together or not at all.
        if (body.leftSize() > 0)
        {
            m_freeTicketExpire = ReadTime(body);
            m_premiumFreeTicketNum = body.readInt32();
            m_premiumFreeTicketExpire = ReadTime(body);
            m_specialFreeTicketNum = body.readInt32();
            m_specialFreeTicketExpire = ReadTime(body);
        }
        m_ticketInfoList = ReadGroup(body, static from => new TicketInfo(from.readInt32(), (ORVTicketType)from.readInt8(), from.readInt32(), ReadTime(from)));
        m_secondHalfInfoList = ReadGroup(body, OfferInfo.Read<SecondHalfInfo>);
        m_firstFreeInfoList = ReadGroup(body, OfferInfo.Read<FirstFreeInfo>);
        m_minimumNeedGachaPoint = body.leftSize() > 0 ? body.readInt32() : 0;
    }

    internal static DateTime ReadTime(BinaryAdapter body) => Utilzq3d.FromUnixTime(body.readInt32());

    /// <summary>
    /// A group is a 16-bit count followed by its entries; no bytes left and a null list both give
    /// an empty array.
    /// </summary>
    private static T[] ReadGroup<T>(BinaryAdapter body, Func<BinaryAdapter, T> read) => body.leftSize() > 0 ? body.ReadList(body.readInt16(), read) ?? [] : [];

    /// <summary>A gacha with a special price for one of its plays.</summary>
    public abstract class OfferInfo
    {
        public string m_gachaId = "";
        public ItemGachaManager.GachaType m_gachaType;
        public DateTime m_expire;
        public bool m_isNewest;

        internal static T Read<T>(BinaryAdapter body) where T : OfferInfo, new() => new()
        {
            // Initializers run in written order, so these lines follow the message and may not be
            // sorted.
            m_gachaId = body.readString8S(),
            m_gachaType = (ItemGachaManager.GachaType)body.readInt8(),
            m_expire = ReadTime(body),
            m_isNewest = body.readInt8() == 1,
        };
    }

    public sealed class FirstFreeInfo : OfferInfo;

    public sealed class SecondHalfInfo : OfferInfo;
}
