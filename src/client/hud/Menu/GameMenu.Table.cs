using static drawLib.MenuIds;

namespace drawLib;

/// <summary>Reads the menu tables, without the rows that are not for this account, zone and platform.</summary>
public sealed partial class GameMenu
{
    private const int TableColumns = 10;
    private const string PrivilegedMark = "[GM]";

    private MenuData[] m_menuBaseData = [];

    private enum RowUse
    {
        Skipped, Kept, Privileged
    }

    /// <returns>False when there is no table: the menu then has one entry that does nothing.</returns>
    public bool loadBaseMenuData()
    {
        MenuData[]? table = loadMenuDataCsv(GuiManager.getLocalDataPath() + "/menudata.csv");
        m_menuBaseData = table ?? [new(0, "ﾒﾆｭｰ", rootId: -1) { modeFilter = MenuData.ForDevelopers }];
        return table is not null;
    }

    /// <returns>Null when the file is missing, rejected or has no entries.</returns>
    public MenuData[]? loadMenuDataCsv(string path)
    {
        CsvLoad csv = new();
        if (!LocalizeAssetResources.IsEmptyLanguage()
            && LocalizeAssetResources.LoadByFileName<TextAsset>(Path.GetFileNameWithoutExtension(path)) is { } asset)
        {
            csv.Set(asset);
        }
        else if (!csv.load(path))
        {
            return null;
        }
        return ReadMenuTable(csv, Game);
    }

    /// <summary>A malformed row rejects the whole table: half a menu would hide the mistake. The log has each such row.</summary>
    /// <returns>Null for a table that is rejected or has no entries.</returns>
    public static MenuData[]? ReadMenuTable(CsvLoad csv, GameDataSet game)
    {
        List<MenuData> entries = [];
        bool isSound = true;
        while (csv.readCsv() is { } record)
        {
            if (record.m_datas is ["*", ..] row && !TryAddRow(row, game, entries))
            {
                isSound = false;
                Log.Error($"A menu table is rejected for this row: {string.Join(',', row)}");
            }
        }
        return isSound && entries.Count > 0 ? [.. entries] : null;
    }

    private static bool TryAddRow(string[] row, GameDataSet game, List<MenuData> entries)
    {
        if (row.Length < TableColumns || !TableNumber.TryParse(row[1], out int id) || row[2].Length == 0 || !TableNumber.TryParse(row[3], out int rootId))
        {
            return false;
        }
        RowUse use = id == -1 || IsNotOfferedHere(id, game) ? RowUse.Skipped : UseOfChatRow(id, rootId, game);
        if (use == RowUse.Skipped)
        {
            return true;
        }
        if (!TableNumber.TryParse(row[4], out int mode) || !TableNumber.TryParse(row[5], out int level)
            || !TableNumber.TryParse(row[7], out int code) || !TableNumber.TryParse(row[8], out int parameter))
        {
            return false;
        }
        entries.Add(new(id, use == RowUse.Privileged ? PrivilegedMark + row[2] : row[2], rootId)
        {
            modeFilter = mode,
            needLevel = level,
            filterClass = ReadClass(row[6]),
            execId = code,
            execParam = parameter,
            m_menuInfo = row[9],
        });
        return true;
    }

    private static int ReadClass(string column) => column.Split('|').FirstOrDefault(static token => token is "ALL" or "F" or "W" or "C" or "T") switch
    {
        "F" => CLASS_FIGHTER,
        "W" => CLASS_WIZARD,
        "C" => CLASS_CLERIC,
        "T" => CLASS_THIEF,
        _ => CLASS_ALL,
    };

    private static bool IsNotOfferedHere(int id, GameDataSet game) => id switch
    {
        0x30503 or 0x80000 or 0x80003 or 0x160000 => true, // retired entries that older tables still hold
        PartyFinder or PartyChat or FreePartyChat or TowerRecruit when !game.isPartyOperation() => true,
        NotInChallenges => game.isChallengeMapZoneType(),
        0x30506 or 0x40240 => !BootOption.isAppPlatformTypeKETO(), // pages of one portal
        0x30507 or 0x40250 or 0x40230 => !BootOption.isAppPlatformTypeZQ(), // and of the other
        Escape => game.isChallengeMapZoneType_BA() || game.isTutorialZone(),
        Tower or TowerEnter or TowerRecruit or TowerLeave => game.isDisableDragonTowerWarpMenuZone(),
        PartyRecruit => game.isRaidBossZone(),
        _ => false,
    };

    /// <summary>A privileged account keeps the ways of chatting that the chat mode takes from others.</summary>
    private static RowUse UseOfChatRow(int id, int rootId, GameDataSet game)
    {
        bool chat = game.isEnableChat();
        if (chat ? id == ChatTop && rootId == 0 : id == Phrases)
        {
            return RowUse.Skipped;
        }
        bool restricted = chat
            ? id is FreeChat or FreePartyChat && !game.isEnableGMMenu && !game.isEnableFreeChat()
            : id == PartyPhrases || id is Say or SayOther or FreeChat or PartyChat or FreePartyChat && !game.isEnableGMMenu;
        return !restricted ? RowUse.Kept : game.isTokken() ? RowUse.Privileged : RowUse.Skipped;
    }
}
