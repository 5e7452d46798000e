/*
 * Checks that the clock used for waits adds up passed time and forward jumps of the machine's
 * clock, while wall time follows every change.
 */
using wrap;
using Xunit;

namespace ClientTests;

public sealed class ClockTests
{
    [Fact]
    public void Waits_count_the_time_that_the_machine_slept_and_never_go_back()
    {
        using var clock = new ClockAt(DateTimeOffset.UnixEpoch.AddDays(20_000));
        long start = JavaSystem.currentTimeMillisStatic();
        // Seconds passed, shift of the clock, expected total: setting it back by 3600 leaves 603,
        // and a shift of 0.05 is too small to count.
        foreach ((double passes, double set, double expected) in ((double, double, double)[])
        [
            (1, 0, 1), (0, 600, 601), (2, 0, 603), (0, -3600, 603), (1, 0, 604), (0, 300, 904), (0, 0.05, 904),
        ])
        {
            clock.Pass(passes);
            clock.Set(set);
            Assert.Equal(expected, (JavaSystem.currentTimeMillisStatic() - start) / 1000.0);
        }
        Assert.Equal(start / 1000.0 + 4 + 600 - 3600 + 300 + 0.05, JavaSystem.wallTimeMillis() / 1000.0, 0.001);
    }
}
