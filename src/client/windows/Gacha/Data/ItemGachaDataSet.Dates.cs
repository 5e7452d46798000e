using System.Globalization;
using static yxMobile.ItemGachaDataSet.DispExpireDateTimeType;

namespace yxMobile;

/// <summary>Dates as the windows of the gacha write them.</summary>
public sealed partial class ItemGachaDataSet
{
    public enum DispExpireDateTimeType
    {
        /// <summary>The end of the day.</summary>
        DISP_NONE,
        DISP_TIME,
        DISP_AUTO
    }

    public string getExpireDateText() => getExpireDateText(dispYear: false, DISP_AUTO);

    public string getExpireDateText(bool dispYear, DispExpireDateTimeType dispTimeType) => getExpireDateText(m_publicTo, dispYear, dispTimeType);

    /// <returns>Empty for a year or more from now: such a period counts as open.</returns>
    public static string getExpireDateText(DateTime publicTo, bool dispYear, DispExpireDateTimeType dispTimeType)
    {
        if (publicTo >= Now.AddYears(1))
        {
            return "";
        }
        bool showsTime = dispTimeType == DISP_TIME || dispTimeType == DISP_AUTO && publicTo is not { Hour: 23, Minute: 59 };
        return publicTo.ToString((dispYear ? "yyyy'/'M'/'d" : "M'/'d") + (showsTime ? " H':'mm" : " '23:59'"), CultureInfo.InvariantCulture);
    }

    public string getFreePlayExpireDateText() => m_userData is { } user ? getExpireDateText(user.m_freePlayExpireDate, dispYear: true, DISP_TIME) : "";

    public string getSecondHalfExpireDateText() => m_userData is null ? "" : getExpireDateText(m_canSecondHalfDateTo, dispYear: true, DISP_TIME);

    /// <summary>Of the ticket that ends first.</summary>
    public string getFreeTicketFastExpireDateText(bool useGeneralFreeTicket) =>
        m_userData?.FindFirstToExpire(ticket => !useGeneralFreeTicket || ticket.m_type == TicketType.GENERAL) is (_, var date)
            ? getExpireDateText(date, dispYear: true, DISP_NONE)
            : "";
}
