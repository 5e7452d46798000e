using System.Globalization;

namespace yxMobile;

public sealed partial class ItemGachaDataSet
{
    public enum FreePlayStatus
    {
        /// <summary>The first play is still to come.</summary>
        FIRST_FREE,

        /// <summary>The second is.</summary>
        SECOND_HALF,
        NORMAL
    }

    public enum TicketType
    {
        NONE = 0, GENERAL = 6
    }

    /// <summary>Kinds of general tickets.</summary>
    public enum ORVTicketType
    {
        NONE, ALL, PREMIUM, SPECIAL, NORMAL
    }

    /// <summary>How far the player is with one gacha.</summary>
    public sealed class UserData
    {
        public DateTime m_getDate, m_cacheExpireDate, m_freePlayExpireDate;
        public string m_gachaId = "";
        public FreePlayStatus m_freePlayStatus = FreePlayStatus.NORMAL;

        /// <summary>Bonus prizes that may still be taken.</summary>
        public int m_canBonusExchange;
        public int m_silverStarNum, m_goldStarNum;

        /// <summary>Prizes that were won before.</summary>
        public string[]? m_gotItemGachaIdList;
        public FreeTicketData[]? m_freeTicketList;

        /// <summary>Lottery plays left.</summary>
        public int m_grandTotal;

        public bool isFreePlay(bool canFreePlayFlag) => canFreePlayFlag && m_freePlayStatus == FreePlayStatus.FIRST_FREE || m_grandTotal > 0;

        public bool isSecondHalfPlay(bool canSecondHalfFlag) => canSecondHalfFlag && m_freePlayStatus == FreePlayStatus.SECOND_HALF;

        public bool isGeneralFreeTicket() => Array.Exists(m_freeTicketList ?? [], static ticket => ticket.m_type == TicketType.GENERAL);

        public int getGeneralFreeTicketCount() =>
            (m_freeTicketList ?? []).Where(static ticket => ticket.m_type == TicketType.GENERAL).Sum(static ticket => ticket.m_ticketNum);

        public bool isCollected(string gachaItemId) => m_gotItemGachaIdList?.Contains(gachaItemId) == true;

        public int getCollectionNum() => m_gotItemGachaIdList?.Length ?? 0;

        /// <summary>A ticket without a kind gives way to any other that has a date.</summary>
        public TicketType getFastExpireTicketType()
        {
            (TicketType Type, DateTime Date) first = default;
            foreach (FreeTicketData ticket in m_freeTicketList ?? [])
            {
                if (ticket.Expires is { } date && (first.Type == TicketType.NONE || date < first.Date))
                {
                    first = (ticket.m_type, date);
                }
            }
            return first.Type;
        }

        public string getFastExpireTicketDate() => FindFirstToExpire(static _ => true) is (_, var date)
            ? getExpireDateText(date, dispYear: true, DispExpireDateTimeType.DISP_NONE)
            : "";

        /// <returns>Null when no such ticket has a date.</returns>
        internal (FreeTicketData Ticket, DateTime Date)? FindFirstToExpire(Predicate<FreeTicketData> isWanted)
        {
            (FreeTicketData, DateTime Date)? first = null;
            foreach (FreeTicketData ticket in m_freeTicketList ?? [])
            {
                if (isWanted(ticket) && ticket.Expires is { } date && !(date >= first?.Date))
                {
                    first = (ticket, date);
                }
            }
            return first;
        }
    }

    public sealed class FreeTicketData
    {
        public TicketType m_type;
        public int m_masterId, m_ticketNum;

        /// <summary>Year, month and day as the server writes them.</summary>
        public string m_expireDate = "";

        /// <summary>Null when the text is no date.</summary>
        internal DateTime? Expires => DateTime.TryParse(m_expireDate, CultureInfo.InvariantCulture, out DateTime date) ? date : null;
    }
}
