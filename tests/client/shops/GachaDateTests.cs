/*
 * Checks the end date that is shown without its year, with the clock held at noon on 27 December
 * 2026.
 */
using Xunit;
using yxMobile;

namespace ClientTests;

public sealed class GachaDateTests
{
    [Fact]
    public void An_end_within_a_year_is_a_day_and_one_beyond_counts_as_open()
    {
        using var clock = new ClockAt(new(2026, 12, 27, 12, 0, 0, TimeZoneInfo.Local.GetUtcOffset(new DateTime(2026, 12, 27))));
        Assert.Equal("12/30 8:49", Say(new(2026, 12, 30, 8, 49, 0)));
        Assert.Equal("1/5 23:59", Say(new(2027, 1, 5, 23, 59, 0)));
        // Exactly one year ahead already gives the empty text, so the limit itself is excluded.
        Assert.Equal("", Say(new(2027, 12, 27, 12, 0, 0)));

        static string Say(DateTime end) => ItemGachaDataSet.getExpireDateText(end, dispYear: false, ItemGachaDataSet.DispExpireDateTimeType.DISP_AUTO);
    }
}
