/*
 * Checks NetSizeAve, which averages traffic over units of time, and its short text for the length
 * of a unit. The clock is moved by hand, so a unit ends exactly where the test wants it.
 */
using util;
using Xunit;

namespace ClientTests;

public sealed class TrafficTests : IDisposable
{
    private readonly ClockAt _clock = new(new(2026, 5, 4, 3, 2, 1, TimeSpan.Zero));

    public void Dispose() => _clock.Dispose();

    [Fact]
    public void Only_units_that_have_ended_count()
    {
        var ave = new NetSizeAve(10);
        ave.addBytes(100);
        _clock.Pass(5);
        ave.addBytes(200);
        Assert.Equal("0 B", ave.aveSizeString);
        _clock.Pass(5);
        ave.addBytes(50);
        // 100 + 200 fall into the first unit; the 50 open the next one and do not count yet.
        Assert.Equal(300, ave.aveSize);
        _clock.Pass(3600);
        ave.addBytes(1_000_000_000);
        // (300 + 50) / 2: the idle hour adds no empty units.
        Assert.Equal(175, ave.aveSize);
        for (int i = 0; i < 10; i++)
        {
            _clock.Pass(10);
            ave.addBytes(1_000_000_000);
        }
        // The early 300 and 50 have dropped out of the average. Ten units of this size add up to
        // more than an int holds.
        Assert.Equal("1,000,000,000 B", ave.aveSizeString);
        ave.clear();
        Assert.Equal(0, ave.aveSize);
    }

    [Theory]
    [InlineData(10, "10s")]
    [InlineData(60, "m")]
    [InlineData(90, "m")]
    [InlineData(600, "10m")]
    [InlineData(3600, "h")]
    [InlineData(7200, "2h")]
    public void Units_have_a_text(int seconds, string text) => Assert.Equal(text, new NetSizeAve(seconds).aveTimeString);
}
