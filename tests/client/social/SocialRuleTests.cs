/*
 * Checks pure calculations without a window or a server: how a guild's steps are chained, what a
 * tower challenge costs and how a waiting time is written.
 */
using Xunit;
using yxMobile;
using static yxMobile.CCMTowerEnterWindow;
using static yxMobile.GuildFundItemListWindow;

namespace ClientTests;

/// <summary>The sums behind the windows of guilds, towers and the finder.</summary>
public sealed class SocialRuleTests
{
    /// <param name="steps">Each as id, room, price and next id.</param>
    /// <param name="expected">Each step with a price as room before, room after; then how many are bought.</param>
    [Theory]
    [InlineData("1 10 0 2, 2 15 200 3, 3 25 500 4, 4 50 900 0", 4, "10-15 15-25 25-50: 2")]
    [InlineData("1 10 0 2, 2 15 200 3, 3 25 500 4, 4 50 900 0", 2, "10-15 15-25 25-50: 0")]
    [InlineData("1 10 0 2, 2 15 200 1", 2, "10-15: 0")] // in a circle
    [InlineData("1 10 0 9, 2 15 200 0", 2, ": 0")] // the next one is not there
    [InlineData("1 10 0 0", 1, ": 0")]
    [InlineData("", 1, ": 0")]
    public void The_steps_of_a_guild_follow_one_another(string steps, int offer, string expected)
    {
        FundItemData[] entries = [.. steps.Split(", ", StringSplitOptions.RemoveEmptyEntries).Select(static step => step.Split(' ').Select(int.Parse).ToArray())
            .Select(static step => new FundItemData { m_fundId = step[0], m_maxNum = step[1], m_miniKorb = step[2], m_nextId = step[3] })];

        (List<GuildFundAddCapacity.FundItemInfo> found, int bought) = GuildFundAddCapacity.StepsOf(entries, offer);

        // Offer 4 in the first row is the third step with a price, so two are already bought; its
        // part 25-50 runs from the room of step 3 to its own.
        Assert.Equal(expected, $"{string.Join(' ', found.Select(static step => $"{step.num}-{step.maxNum}"))}: {bought}");
    }

    [Theory]
    [InlineData(0, 100)]
    [InlineData(2, 100)]
    [InlineData(4, 500)]
    [InlineData(90, 500)]
    public void The_price_of_a_tower_follows_the_number_of_the_challenge(int challenges, long fee)
    {
        var tower = new TowerEnterInfoData { m_challengeCount = challenges };
        // The second fee begins at the fourth challenge and has -1 for no end, so 90 still costs
        // 500 and the full list shows it once.
        tower.m_admissionFeeList.AddRange([new(1, 3, 100), new(4, -1, 500)]);

        Assert.Equal(fee, tower.NextFee());
        Assert.Equal([100, 100, 100, 500], tower.AllFees());
    }

    [Fact]
    public void A_server_cannot_make_the_list_of_prices_endless()
    {
        var tower = new TowerEnterInfoData();
        tower.m_admissionFeeList.Add(new(1, int.MaxValue, 100));

        // A range up to int.MaxValue must not be written out fee by fee, so the list is capped.
        Assert.InRange(tower.AllFees().Count, 1, 1000);
        Assert.Equal(-1, new TowerEnterInfoData().NextFee());
    }

    /// <summary>
    /// 3725999 milliseconds are 1 hour, 2 minutes and 5.999 seconds, with the fraction cut off.
    /// 360000000 are 100 hours and stop at the largest text.
    /// </summary>
    [Theory]
    [InlineData(0, "00'00\"00")]
    [InlineData(3725_999, "01'02\"05")]
    [InlineData(360_000_000, "99'59\"59")]
    public void The_clock_of_a_wait_never_grows_wider(long milliseconds, string shown) => Assert.Equal(shown, FinderResultController.ClockText(milliseconds));
}
