/*
 * Fills one row of the ore pool's list. The constructor builds the labels once, and SetItemData
 * writes them again for whichever item the row stands for. Stock of zero swaps the count for the
 * sold-out label, while missing stock data shows question marks and no time. RefillText takes the
 * present moment as an argument, so the row tests and words the refill by the same instant.
 */
using static yxMobile.ItemPoolInfoStockData;

namespace yxMobile;

/// <summary>A row of the pool: an item, how many there are, and when more come.</summary>
public sealed class OreInfoVrItem
{
    private const int IconSize = 56, NextMessage = 3762, AgoMessage = 3763, DaysMessage = 3764, HoursMessage = 3765, MinutesMessage = 3766;
    private const string Unknown = "??????";

    private readonly EquipThumbnail m_itemIcon;
    private readonly Label m_name, m_numLabel, m_emptyLabel, m_timeLabel;

    public OreInfoVrItem(Flow row)
    {
        m_itemIcon = new(row.Padded(Sizes.Small, 0), IconSize);
        Flow lines = row.Column("Lines", Sizes.Hair / 2).Grow();
        m_name = lines.Text("Name");
        m_timeLabel = lines.Text("Refill", style: TextStyle.Small, tone: Tone.Second);
        m_numLabel = row.Text("Stock", style: TextStyle.Strong with { Weight = 900 });
        m_emptyLabel = row.Text("Empty", style: TextStyle.Small, tone: Tone.Bad);
    }

    /// <summary>When more come, or how long ago they came.</summary>
    public static string RefillText(StockData stock, DateTime now)
    {
        DateTime next = stock.m_nextChargeDateTime;
        if (!stock.m_nextCharge)
        {
            return Texts.ORE_NO_REFILL;
        }

        if (next <= now)
        {
            // Ninety minutes is 1.5 hours and under a day, so the hours message gets 1: the cast
            // cuts the fraction off.
            TimeSpan ago = now - next;
            (int unit, double number) = ago.TotalHours < 1 ? (MinutesMessage, ago.TotalMinutes)
                : ago.TotalDays < 1 ? (HoursMessage, ago.TotalHours)
                : (DaysMessage, ago.TotalDays);
            return Fill(AgoMessage, Fill(unit, $"{(int)number}"));
        }

        // The span decides, not the calendar day: at 23:00 a refill at 1:05 is about two hours off
        // and reads "1:05" without a date.
        return Fill(NextMessage, (next - now).TotalDays switch
        {
            < 1 => $"{next.Hour}:{next.Minute:D2}",
            < 365 => $"{next.Month}/{next.Day} {next.Hour}:{next.Minute:D2}",
            _ => $"{next.Year}/{next.Month}/{next.Day} {next.Hour}:{next.Minute:D2}",
        });
    }

    /// <param name="data">Null for a pool that does not tell its stock.</param>
    public void SetItemData(ItemDataSet item, StockData? data)
    {
        DateTime now = JavaSystem.Source.GetLocalNow().DateTime;
        // Without data this compares null with 0, which is false, so an unknown stock does not
        // count as empty.
        bool isEmpty = data?.m_stock == 0;
        m_itemIcon.setIcon(item, isDressUp: false, thumbnailDownload: false);
        m_name.Text = item.getName();
        m_numLabel.SetShown(!isEmpty);
        m_numLabel.Text = data is null ? Unknown : $"{data.m_stock:N0}{Texts.MES_INDEX_COMMON_COUNT_SUFFIX}";
        m_emptyLabel.SetShown(isEmpty);
        m_emptyLabel.Text = data is { m_nextCharge: true } && data.m_nextChargeDateTime <= now ? Texts.ORE_REFILL_SOLD_OUT : Texts.ORE_SOLD_OUT;
        m_timeLabel.SetShown(data is not null);
        m_timeLabel.Text = data is null ? "" : RefillText(data, now);
    }

    private static string Fill(int message, string value) => string.Format(Util.getGameMessage(message), value);
}
