/*
 * Checks the last, average and highest values that the debug timer reports, in milliseconds, for
 * spans recorded in seconds.
 */
using Xunit;

namespace ClientTests;

public sealed class TimerTests
{
    [Fact]
    public void The_extremes_of_a_name_start_anew_with_every_25th_span()
    {
        var timer = new debugTools.Timer();
        Array.ForEach([0.5f, 1, 2], seconds => timer.Record("draw", seconds));
        // The average moves halfway to each new value: 500, then 750, then (750 + 2000) / 2 =
        // 1375.
        Assert.Equal((2000, 1375), (timer.GetRecord()[0].Value, timer.GetAveRecord()[0].Value));
        for (int span = 4; span <= 25; span++)
        {
            Assert.Equal(2000, timer.GetMaxRecord()[0].Value);
            timer.Record("draw", 1);
        }
        Assert.Equal(1000, timer.GetMaxRecord()[0].Value);
    }
}
