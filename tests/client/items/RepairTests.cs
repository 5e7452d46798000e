/*
 * Checks the repair price, the key of the older price table and the colour of a worn piece against
 * fixed numbers.
 */
using Xunit;
using yxMobile;

namespace ClientTests;

/// <summary>The price of a repair and how worn a piece looks, worked out by hand.</summary>
public sealed class RepairTests
{
    /// <summary>
    /// The price is unit * (most - left) / most, rounded down: 999 * 2 / 1000 gives 1. A piece with
    /// -1 for both costs nothing.
    /// </summary>
    [Theory]
    [InlineData(1000, 250, 1000, 750)]
    [InlineData(999, 998, 1000, 1)]
    [InlineData(1000, 1000, 1000, 0)]
    [InlineData(1000, -1, -1, 0)]
    [InlineData(4_000_000_000, 0, 2_000_000_000, 4_000_000_000)]
    public void Only_what_is_missing_costs(long unit, int left, int most, long cost) => Assert.Equal(cost, RepairCost.Share(unit, left, most));

    /// <summary>
    /// The key is grade * 1000 + level, so 3 and 45 give 3045, but grade 0 gives 0 whatever the
    /// level.
    /// </summary>
    [Fact]
    public void Older_prices_are_found_by_grade_and_level() =>
        Assert.Equal([3007, 3045, 3120, 0], [RepairCost.LegacyKey(3, 7), RepairCost.LegacyKey(3, 45), RepairCost.LegacyKey(3, 120), RepairCost.LegacyKey(0, 7)]);

    /// <summary>
    /// Yellow runs from 30 down to 11, and red begins at 10.
    /// </summary>
    [Fact]
    public void The_colour_warns_in_time() => Assert.Equal(
        [RepairBaseItem.CND_COLOR_GREEN, RepairBaseItem.CND_COLOR_YELLOW, RepairBaseItem.CND_COLOR_YELLOW, RepairBaseItem.CND_COLOR_RED],
        Array.ConvertAll([31, 30, 11, 10], RepairBaseItem.ConditionColour));
}
