/*
 * Holds the free plays, tickets and offers that the menu marks announce, and tells which of them
 * still count now. Read fills it and clear empties it; the questions in between compare the stored
 * dates with the local clock at each call, so an answer can change without new data. Three kinds
 * of ticket are kept as a number and a date, the others as entries of m_ticketInfoList. A single
 * lapsed item makes expiration true, which is the sign to load everything again.
 */
using static yxMobile.ItemGachaDataSet;

namespace yxMobile;

/// <summary>What the marks on menus tell of: free plays, tickets and offers that wait. Times are local.</summary>
public sealed partial class ItemGachaBadgeInfo
{
    /// <summary>
    /// Tells real end dates from placeholders: a Unix time of 0 falls around the start of 1970 and
    /// so means no end.
    /// </summary>
    private const int FirstYearOfTickets = 2000;

    /// <summary>The gacha with a free play; empty for none.</summary>
    public string m_freePlayGachaId = "";
    /// <summary>
    /// Has a meaning only while m_freePlayGachaId is not empty.
    /// </summary>
    public DateTime m_freePlayDateTo;

    // Tickets held. A date before 2000 never ends
    public int m_freeTicketNum, m_premiumFreeTicketNum, m_specialFreeTicketNum;
    public DateTime m_freeTicketExpire, m_premiumFreeTicketExpire, m_specialFreeTicketExpire;
    public int m_lotteryPlayCount, m_rareLotteryPlayCount;

    /// <summary>The least that any play costs.</summary>
    public int m_minimumNeedGachaPoint;
    public TicketInfo[] m_ticketInfoList = [];

    // Gachas whose first play is free, and whose second costs half
    public FirstFreeInfo[] m_firstFreeInfoList = [];
    public SecondHalfInfo[] m_secondHalfInfoList = [];

    /// <summary>It is on its way.</summary>
    public bool m_loading;

    private static DateTime Now => JavaSystem.Source.GetLocalNow().DateTime;

    /// <summary>
    /// Afterwards expiration is false, since there is no id, no ticket and no entry left to lapse.
    /// An emptied object therefore does not call for a reload by itself.
    /// </summary>
    public void clear()
    {
        m_freePlayGachaId = "";
        m_freeTicketNum = m_premiumFreeTicketNum = m_specialFreeTicketNum = m_lotteryPlayCount = m_rareLotteryPlayCount = m_minimumNeedGachaPoint = 0;
        m_freePlayDateTo = m_freeTicketExpire = m_premiumFreeTicketExpire = m_specialFreeTicketExpire = default;
        m_ticketInfoList = [];
        m_firstFreeInfoList = [];
        m_secondHalfInfoList = [];
        m_loading = false;
    }

    /// <summary>
    /// Without an id both this and expirationOfFreePlayFlag are false; with one, the date decides
    /// which of them holds.
    /// </summary>
    public bool isFreePlayFlag() => m_freePlayGachaId.Length > 0 && !HasLapsed(m_freePlayDateTo);

    public bool expirationOfFreePlayFlag() => m_freePlayGachaId.Length > 0 && HasLapsed(m_freePlayDateTo);

    /// <summary>
    /// The plain number held, whether or not the tickets have lapsed; expirationOfFreeTicket tells
    /// that.
    /// </summary>
    public int getFreeTicketNum() => m_freeTicketNum;

    public int getPremiumFreeTicketNum() => m_premiumFreeTicketNum;

    public int getSpecialFreeTicketNum() => m_specialFreeTicketNum;

    public bool expirationOfFreeTicket() => HaveLapsed(m_freeTicketNum, m_freeTicketExpire);

    public bool expirationOfPremiumFreeTicket() => HaveLapsed(m_premiumFreeTicketNum, m_premiumFreeTicketExpire);

    public bool expirationOfSpecialFreeTicket() => HaveLapsed(m_specialFreeTicketNum, m_specialFreeTicketExpire);

    public bool isGeneralPremiumTicket() => HasTicket(ORVTicketType.PREMIUM);

    public bool isGeneralSpecialTicket() => HasTicket(ORVTicketType.SPECIAL);

    public bool isGeneralNormalTicket() => HasTicket(ORVTicketType.NORMAL);

    /// <summary>
    /// One match is enough: a ticket whose id is in the list and whose date has not passed. An
    /// empty list gives false.
    /// </summary>
    public bool isGeneralTicket(int[] ticketIdList)
    {
        foreach (TicketInfo ticket in m_ticketInfoList)
        {
            if (Array.IndexOf(ticketIdList, ticket.m_ticketId) >= 0 && !HasLapsed(ticket.m_ticketExpire))
            {
                return true;
            }
        }
        return false;
    }

    [Spare]
    public bool hasFreeTreeTicket() => m_freeTicketNum > 0 || m_premiumFreeTicketNum > 0 || m_specialFreeTicketNum > 0
        || Array.Exists(m_ticketInfoList, static ticket => !HasLapsed(ticket.m_ticketExpire));

    /// <summary>
    /// With isNewest false any running offer of the type will do; with true it must be marked as
    /// the newest.
    /// </summary>
    public bool isFirstFreeGacha(ItemGachaManager.GachaType gachaType, bool isNewest) => HasOffer(m_firstFreeInfoList, gachaType, isNewest);

    public bool isMatchFirstFreeGacha(string gachaId) => HasOffer(m_firstFreeInfoList, gachaId);

    public bool isSecondHalfGacha(ItemGachaManager.GachaType gachaType, bool isNewest) => HasOffer(m_secondHalfInfoList, gachaType, isNewest);

    public bool isMatchSecondHalfGacha(string gachaId) => HasOffer(m_secondHalfInfoList, gachaId);

    /// <summary>Something in here has ended: ask for it anew.</summary>
    public bool expiration() => expirationOfFreePlayFlag() || expirationOfSpecialFreeTicket() || expirationOfPremiumFreeTicket() || expirationOfFreeTicket()
        || Array.Exists(m_ticketInfoList, static ticket => HasLapsed(ticket.m_ticketExpire))
        || Array.Exists(m_firstFreeInfoList, static offer => HasLapsed(offer.m_expire))
        || Array.Exists(m_secondHalfInfoList, static offer => HasLapsed(offer.m_expire));

    /// <summary>
    /// The end itself still counts: a date of 12:00:00 lapses only once the clock is past it.
    /// </summary>
    private static bool HasLapsed(DateTime date) => Now > date;

    /// <summary>
    /// With 0 tickets nothing can lapse, whatever the date. Three tickets dated 1970 never lapse,
    /// while three dated yesterday have.
    /// </summary>
    private static bool HaveLapsed(int tickets, DateTime date) => tickets != 0 && date.Year >= FirstYearOfTickets && HasLapsed(date);

    /// <summary>
    /// Lapsed entries are passed over rather than ending the search, as a later one of the same
    /// kind may still be good.
    /// </summary>
    private bool HasTicket(ORVTicketType kind)
    {
        foreach (TicketInfo ticket in m_ticketInfoList)
        {
            if (ticket.m_orvTicketType == kind && !HasLapsed(ticket.m_ticketExpire))
            {
                return true;
            }
        }
        return false;
    }

    private static bool HasOffer(OfferInfo[] offers, ItemGachaManager.GachaType gachaType, bool isNewest)
    {
        foreach (OfferInfo offer in offers)
        {
            // For isNewest true, a running offer of the right type with m_isNewest false is
            // skipped and the search goes on.
            if (offer.m_gachaType == gachaType && (!isNewest || offer.m_isNewest) && !HasLapsed(offer.m_expire))
            {
                return true;
            }
        }
        return false;
    }

    private static bool HasOffer(OfferInfo[] offers, string gachaId)
    {
        foreach (OfferInfo offer in offers)
        {
            // The id must match exactly, including upper and lower case.
            if (offer.m_gachaId == gachaId && !HasLapsed(offer.m_expire))
            {
                return true;
            }
        }
        return false;
    }

    /// <summary>
    /// The order of the parameters matches the order of the reads in Read, where the arguments are
    /// evaluated from left to right.
    /// </summary>
    public readonly record struct TicketInfo(int m_ticketId, ORVTicketType m_orvTicketType, int m_ticketNum, DateTime m_ticketExpire);
}
