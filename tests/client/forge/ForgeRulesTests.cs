/*
 * Checks the forge's arithmetic and its reading of messages, with no window or server running. The
 * constructor feeds a CReinforceWindow two tables as raw bytes, put together by Message and
 * WriteRule, and the first three tests query or replace them. xUnit makes a new instance of the
 * class for each test case, so a replaced table cannot leak into another case. The other tests
 * hand literal figures straight to static helpers.
 */
using util;
using Wire;
using Xunit;
using yxMobile;
using static yxMobile.ItemDataSet;

namespace ClientTests;

/// <summary>The rules of the forge, with figures worked out by hand.</summary>
public sealed class ForgeRulesTests
{
    private const int Common = 1100000, Fine = 1200000, Unknown = 7;

    private readonly CReinforceWindow _rules = new();

    /// <summary>Levels up to 40 with 5 limits, 1000 Korb for a break and 5 % more for each level; 100 experience, half of it from another place.</summary>
    public ForgeRulesTests()
    {
        _rules.recvReinforceSettingNotify2(Message(static to =>
        {
            to.I32(2);
            // Shares count in ten-thousandths: 5000 is half, 10000 the whole.
            WriteRule(to, Common, otherPlace: 5000);
            WriteRule(to, Fine, otherPlace: 10000);
        }));
        _rules.recvLimitBreakSettingNotify(Message(static to =>
            to.I32(1).I32(Common).U8(5).I64(1000).I32(500).U8(1).I32(572).U8(2).Text16("Stone").I32(573).I32(1000)));
    }

    [Fact]
    public void Each_limit_that_is_whole_costs_a_level_and_a_break_costs_by_the_cap()
    {
        // Three of the five limits are still whole, so the level stops at 40 - 3 = 37. The break
        // costs 1000 plus 5 % for each of those 37 levels, 1000 + 1850 = 2850; with no limit left
        // it is 1000 + 2000 = 3000.
        var item = new ItemDataSet { nRareId = Common, nLimitBreakLv = 2 };
        Assert.Equal((37, 40, 2850L), (_rules.getReinforceSettingMaxLv(item), _rules.getLimitBreakSettingMaxLv(item), _rules.getLimitBreakSettingCost(item)));
        item.nLimitBreakLv = 5;
        Assert.Equal((40, 3000L), (_rules.getReinforceSettingMaxLv(item), _rules.getLimitBreakSettingCost(item)));
        item.nRareId = Fine; // without limits
        // Fine has a cap of 40 in the level table, yet without a limit rule the level cap is -1 as
        // well, which callers must not take for a level.
        Assert.Equal((-1, -1, -1L), (_rules.getReinforceSettingMaxLv(item), _rules.getLimitBreakSettingMaxLv(item), _rules.getLimitBreakSettingCost(item)));
    }

    /// <summary>
    /// The target is worn at place 2. From place 4 half of 175 counts, and 87.5 is cut to 87;
    /// Fine's share of 10000 leaves its 100 whole. A rarity without a rule gives 0.
    /// </summary>
    [Theory]
    [InlineData(Common, 2, 175)]
    [InlineData(Common, 4, 87)] // worn in another place
    [InlineData(Fine, 4, 100)] // gives the same to all
    [InlineData(Unknown, 2, 0)]
    public void A_material_passes_on_some_of_its_own_experience(int rarity, int place, int exp)
    {
        var material = new ItemDataSet { nRareId = rarity, nSrcEquipPointBit = place, nReinforceExp = 250 };
        Assert.Equal(exp, _rules.getReinforceSettingExp(new() { nRareId = Common, nSrcEquipPointBit = 2 }, material));
    }

    [Fact]
    public void A_damaged_table_changes_nothing_and_an_empty_one_forgets()
    {
        // The count promises far more rules than the four bytes behind it can hold. The old table
        // must survive that, so Common is still known.
        _rules.recvReinforceSettingNotify2(Message(static to => to.I32(int.MaxValue).I32(3)));
        Assert.NotNull(_rules.getReinforceSettingDataSet(Common));
        _rules.recvReinforceSettingNotify(Message(static to => to.I32(0)));
        Assert.Null(_rules.getReinforceSettingDataSet(Common));
        // A count of zero cleared the rules above, but here it leaves the experience table as it
        // was.
        _rules.recvReinforceExpTableNotify(Message(static to => to.I32(2).I32(20).I32(60)));
        _rules.recvReinforceExpTableNotify(Message(static to => to.I32(0)));
        Assert.Equal([20, 60], _rules.getReinforceExpTable()!);
    }

    /// <summary>Levels at 20, 60, 120 and 200 experience.</summary>
    [Theory]
    [InlineData(0, 4, 10, 0, 0.5f)]
    [InlineData(0, 4, 90, 2, 0.5f)]
    [InlineData(1, 3, 5000, 3, 0)] // up to the cap and no further
    [InlineData(3, 3, 130, 3, 1)] // it stood there before
    [InlineData(2, 9, 5000, 4, 0)] // the server's table ends before the cap
    public void Experience_lifts_the_level_up_to_the_cap(int level, int cap, int exp, int expected, float share) =>
        Assert.Equal(new ReinforcePreview(expected, share), ReinforcePreview.Of([20, 60, 120, 200], level, cap, exp));

    /// <summary>Each level is worth 2 percent of the base value.</summary>
    [Theory]
    [InlineData(200, 200, 0, 5, true, 20)]
    [InlineData(296, 200, 24, 25, true, 14)] // and 10 for the 25th level
    [InlineData(406, 200, 49, 50, true, 14)] // the 10 of before stay
    [InlineData(0, 0, 24, 25, true, 10)]
    [InlineData(0, 0, 24, 25, false, null)]
    [InlineData(204, null, 1, 2, false, 4)] // the server does not tell the base value
    [InlineData(200, 200, 5, 5, true, null)]
    public void Values_grow_with_the_level(int own, int? ofKind, int level, int next, bool isPlain, int? gain) =>
        Assert.Equal(gain, ReinforcePreview.GainOf(own, ofKind, level, next, isPlain, [.. Enumerable.Range(1, 60).Select(static at => 100 + 2 * at)]));

    /// <summary>
    /// Certainty is 10000. From 9000 two charms of 500 reach it, so the other three are useless;
    /// from 9800 even one would overshoot, so none counts. With room to spare, the number held is
    /// the limit.
    /// </summary>
    [Theory]
    [InlineData(5, 9000, 500, 2)]
    [InlineData(5, 9800, 500, 0)]
    [InlineData(1, 1000, 500, 1)]
    public void Charms_never_raise_a_chance_above_certainty(int held, int chance, int each, int useful) =>
        Assert.Equal(useful, LimitBreakMaterialItem.UsefulBonuses(held, chance, each));

    /// <summary>
    /// A plain comparison with 1300000 would not do, as 2300000 is refused and 5300000 passes.
    /// Level 0 is refused even at a rarity that passes at level 1.
    /// </summary>
    [Theory]
    [InlineData(1300000, 1, true)]
    [InlineData(1299999, 1, false)]
    [InlineData(2300000, 1, false)] // mithril
    [InlineData(5300000, 1, true)]
    [InlineData(1300000, 0, false)]
    public void Equipment_from_SR_on_can_be_refined(int rarity, int level, bool can) =>
        Assert.Equal(can, RefineWindowControl.CanRefine(new() { nCategory = 1, nRareId = rarity, nReinforceLv = level }));

    [Theory]
    [InlineData(3007, false)]
    [InlineData(2999, false)]
    [InlineData(13000, true)]
    public void Garments_from_SR_on_can_be_refined(int rank, bool can) => Assert.Equal(can,
        RefineWindowControl.CanRefineGarment(new() { nCategory = 1, nDressUpFlag = DressUpComposite, nDressUpRank = rank, nDressUpReinforceLv = 1 }));

    [Fact]
    public void Changes_of_extra_values_come_in_groups()
    {
        // The result is ordered by kind of change: new (DEX), grown (STR), unchanged (ATK), fallen
        // (VIT, 5 to 3) and gone (INT, 6 to 0). HIDDEN must not appear in it.
        CReinforceWindow.ReinforceExtPrm[] after = [new("VIT", "", 3), new("STR", "", 5), new("DEX", "", 4), new("ATK", "", 7), new("HIDDEN", "", 1)];
        DispEquipReinforceExtParam[] before =
            [new() { m_type = "STR", m_value = 3 }, new() { m_type = "VIT", m_value = 5 }, new() { m_type = "INT", m_value = 6 }, new() { m_type = "ATK", m_value = 7 }];
        Assert.Equal([new("DEX", 4, 4), new("STR", 5, 2), new("ATK", 7, 0), new("VIT", 3, -2), new("INT", 0, -6)], ExtraValueChange.Compare(after, before));
    }

    private static void WriteRule(ByteWriter to, int rarity, int otherPlace)
    {
        // Close needs the mark that Open returned. The order and width of the fields between them
        // must match the reader; 40 is the highest level, 100 the experience.
        int block = to.Open();
        to.I32(rarity).U8(40).I64(1).I32(0).U16(100).U16(1).U16(otherPlace).I32(0);
        to.Close(block);
    }

    private static BinaryAdapter Message(Action<ByteWriter> write)
    {
        var bytes = new ByteWriter();
        write(bytes);
        return new(bytes.Written.ToArray(), start: 0, bytes.Length);
    }
}
