/*
 * Makes the entries that buildMenu appends for game masters: one root, the warp tree below it, and
 * the commands from a table file. AddWarps puts exits under their target zone and, when there are
 * many zones, zones under pages. It relies on rows with the same target zone standing next to each
 * other.
 */
namespace drawLib;

/// <summary>The entries of game masters: a tree of all exits by the zone that they lead to, and a table of commands.</summary>
public sealed partial class GameMenu
{
    public const int EXECID_GM_AREAWARP = 20000;

    /// <summary>
    /// Ids are a start plus a running index, so the ranges must not meet: there is room for 256
    /// pages before the zones and 3840 zones before the exits.
    /// </summary>
    private const int WarpRoot = 0x21000, FirstWarpPage = 0x21001, FirstWarpZone = 0x21101, FirstWarpExit = 0x22001;
    private const int ZonesOnPage = 9;

    private MenuData[]? m_menuGMData;

    private List<MenuData> GameMasterEntries(GameDataSet game)
    {
        List<MenuData> entries = [GameMasterEntry(MenuIds.GameMaster, "GMメニュー", rootId: 0)];
        if (game.m_GM_areaWarpDataList is { Length: > 0 } warps)
        {
            entries.Add(GameMasterEntry(WarpRoot, "エリアワープ", MenuIds.GameMaster));
            AddWarps(entries, warps, game);
        }
        // The file is read once and kept; a null result is not kept, so the next build tries
        // again.
        m_menuGMData ??= loadMenuDataCsv(GuiManager.getLocalDataPath() + "/menudatagm.csv");
        entries.AddRange(m_menuGMData ?? []);
        return entries;
    }

    private static void AddWarps(List<MenuData> entries, GameDataSet.GMAreaWarpData[] warps, GameDataSet game)
    {
        bool BeginsZone(int row) => row == 0 || warps[row].m_toZoneId != warps[row - 1].m_toZoneId;

        bool hasPages = Enumerable.Range(0, warps.Length).Count(BeginsZone) > ZonesOnPage;
        int zone = -1;
        for (int row = 0; row < warps.Length; row++)
        {
            (int to, int from, int warpId, _) = warps[row];
            if (BeginsZone(row))
            {
                // Nine zones hang directly under the root. With ten, the last has index 9, which
                // gives page 1 and, as 9 % 9 is 0, opens that page first.
                int page = ++zone / ZonesOnPage;
                if (hasPages && zone % ZonesOnPage == 0)
                {
                    entries.Add(GameMasterEntry(FirstWarpPage + page, $"エリア{page + 1}({to}～)", WarpRoot));
                }
                entries.Add(GameMasterEntry(FirstWarpZone + zone, $"{to}:{game.getGMZoneName(to)}", hasPages ? FirstWarpPage + page : WarpRoot));
            }
            string name = $"{game.getGMZoneName(from)}からの出口({warpId})";
            entries.Add(GameMasterEntry(FirstWarpExit + row, name, FirstWarpZone + zone, EXECID_GM_AREAWARP, warpId));
        }
    }

    private static MenuData GameMasterEntry(int id, string name, int rootId, int code = -1, int parameter = 0) =>
        new(id, name, rootId) { modeFilter = MenuData.ForGameMasters, execId = code, execParam = parameter };
}
