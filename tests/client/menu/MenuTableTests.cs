/*
 * Checks how menu rows are read from CSV text, how warp pages are built for game masters, and how
 * equipment offers queue up. The table tests put one doubtful row between two good ones and go
 * through Read, so the result tells whether the row, the whole table or nothing was lost. The
 * other two tests fill the game's own lists directly and look at what comes out.
 */
using System.Text;
using drawLib;
using util;
using Xunit;
using yxMobile;

namespace ClientTests;

public sealed class MenuTableTests
{
    private const string Good = "*,0x30401,Status,0x30400,0,-1,ALL,101,0,info\n";

    /// <summary>
    /// The good rows around the broken one must vanish too: a missing column, a capital X, an empty
    /// name or a number too large for 32 bits rejects everything.
    /// </summary>
    [Theory]
    [InlineData("*,0x30402,Short,0,0,-1,ALL,102,0")]
    [InlineData("*,0X30402,Capital,0,0,-1,ALL,102,0,info")]
    [InlineData("*,0x30402,,0,0,-1,ALL,102,0,info")]
    [InlineData("*,0x30402,Huge,0,0,-1,ALL,99999999999,0,info")]
    public void ABrokenRowRejectsTheTable(string row) => Assert.Empty(Read($"{Good}{row}\n{Good}", new()));

    /// <summary>
    /// Here both good rows survive, which also shows that two rows with the same id are kept.
    /// </summary>
    [Theory]
    [InlineData(" *,0x30402,Comment,0,0,-1,ALL,102,0")]
    [InlineData("*,0x30503,Retired,0,0,-1,ALL,102,0,info")]
    [InlineData("*,0x10100,No parties,0,0,-1,ALL,102,0,info")]
    public void ACommentOrAForeignRowCostsThatRow(string row) =>
        Assert.Equal([0x30401, 0x30401], Read($"{Good}{row}\n{Good}", new()).Select(static entry => entry.id));

    /// <summary>
    /// Names are tried from left to right: "|E|T" passes over the empty part and E and ends at T,
    /// while "E" alone leaves CLASS_ALL.
    /// </summary>
    [Theory]
    [InlineData("F|W", GameMenu.CLASS_FIGHTER)]
    [InlineData("E", GameMenu.CLASS_ALL)]
    [InlineData("|E|T", GameMenu.CLASS_THIEF)]
    public void TheFirstKnownClassCounts(string column, int expected) => Assert.Equal(expected, Read(Good.Replace("ALL", column), new())[0].filterClass);

    [Theory]
    [InlineData(9, 0x21000)]
    [InlineData(10, 0x21002)]
    public void WarpsOfGameMastersGetPagesFromTenZonesOn(int zones, int parentOfLast)
    {
        using GameBench bench = new();
        bench.Game.setMyPermission("D");
        // Two exits for each zone: rows 0 and 1 belong to zone 0, and with 9 zones the last row is
        // 17 with parameter 517.
        bench.Game.m_GM_areaWarpDataList = [.. Enumerable.Range(0, 2 * zones).Select(static row => new GameDataSet.GMAreaWarpData(row / 2, 1, 500 + row, ""))];
        GameMenu menu = bench.Game.m_gameMenu;
        menu.initialize(new());

        GameMenu.MenuData lastExit = menu.Find(0x22000 + 2 * zones)!;
        Assert.Equal((0x21100 + zones, 499 + 2 * zones), (lastExit.rootId, lastExit.execParam));
        Assert.Equal(parentOfLast, menu.searchPalent(lastExit.rootId));
    }

    [Fact]
    public void OffersOfEquipmentComeOldestFirstAndOnlyTheBestOfASlot()
    {
        static AutoEquipInfoList.AutoEquipInfo Offer(long item, int slot, int score) => new(item, slot, score, 0, 0, 0, 0, "", 0);
        AutoEquipInfoList offers = new();
        // Item 3 only equals the score in slot 1 and is turned away; item 4 beats item 1 in slot
        // 4, replaces it and queues behind item 2.
        Assert.Equal(
            [true, true, false, true, false],
            new[] { Offer(1, 4, 100), Offer(2, 1, 100), Offer(3, 1, 100), Offer(4, 4, 200), Offer(5, 22, 900) }.Select(offer => offers.addInfo(offer, false)));
        // Item 2 is taken out and put back in front, so it must come out first again.
        offers.addInfo(offers.popInfo(), reregistTop: true);
        Assert.Equal((2, 4), (offers.popInfo().m_itemId, offers.popInfo().m_itemId));
        Assert.False(offers.isData() || offers.popInfo().isData());
    }

    private static GameMenu.MenuData[] Read(string table, GameDataSet game)
    {
        CsvLoad csv = new();
        csv.Set(new("menu", Encoding.UTF8.GetBytes(table)));
        // A rejected table may come back as null, which counts as empty here.
        return GameMenu.ReadMenuTable(csv, game) ?? [];
    }
}
