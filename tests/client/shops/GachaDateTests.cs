using Xunit;
using yxMobile;

namespace ClientTests;

public sealed class GachaDateTests
{
    [Fact]
    public void A_day_of_another_year_has_its_year_and_one_far_away_is_left_out()
    {
        using var clock = new ClockAt(new(2026, 12, 27, 12, 0, 0, TimeZoneInfo.Local.GetUtcOffset(new DateTime(2026, 12, 27))));
        Assert.Equal("12/30 8:49", Say(new(2026, 12, 30, 8, 49, 0)));
        Assert.Equal("2027/12/22 8:49", Say(new(2027, 12, 22, 8, 49, 0)));
        Assert.Equal("", Say(new(2028, 1, 1)));
        Assert.Equal("", Gacha2Detail.PeriodOf(long.MaxValue, new(2026, 12, 27)));

        static string Say(DateTime end) => ItemGachaDataSet.getExpireDateText(end, dispYear: false, ItemGachaDataSet.DispExpireDateTimeType.DISP_AUTO);
    }
}
