namespace mainMode;

/// <summary>What the entries of the menus do in the world: each has a number, and the table tells which action it stands for.</summary>
public sealed partial class ModeGameMain
{
    private const string GestureTable = "gesturedata.csv", GestureTableOfGameMasters = "/gesturedatagm.csv";

    private const int FirstSkillCode = 19000;
    private const int AreaWarpId = 5;

    private static readonly GestureData[] s_noGestures = [new(99999, -1, -1)];

    private GestureData[] m_gestureBaseData = s_noGestures;
    private GestureData[]? m_gestureGMData;
    private GestureData[] m_gestureData = [];

    /// <returns>Null when the table is missing, empty, or has one row that is wrong.</returns>
    public static GestureData[]? loadGestureDataCsv(string filename)
    {
        CsvLoad csv = new();
        if (!LocalizeAssetResources.IsEmptyLanguage()
            && LocalizeAssetResources.LoadByFileName<TextAsset>(Path.GetFileNameWithoutExtension(filename)) is { } asset)
        {
            csv.Set(asset);
        }
        else if (!csv.load(filename))
        {
            return null;
        }
        List<GestureData> rows = [];
        while (csv.readCsv() is { } record)
        {
            if (record.m_datas is not ["*", ..] fields)
            {
                continue;
            }
            if (fields.Length < 5 || !TableNumber.TryParse(fields[1], out int code)
                || !TableNumber.TryParse(fields[2], out int group) || !TableNumber.TryParse(fields[3], out int id))
            {
                Log.Warning($"{filename}: a row is wrong, so the table is not used: {string.Join(',', fields)}");
                return null;
            }
            if (code != -1 && group != -1 && id != -1)
            {
                rows.Add(new(code, group, id));
            }
        }
        return rows.Count == 0 ? null : [.. rows];
    }

    public bool loadGestureBaseData()
    {
        GestureData[]? table = loadGestureDataCsv(GestureTable);
        m_gestureBaseData = table ?? s_noGestures;
        return table is not null;
    }

    /// <summary>Call when the skill list, the right of a game master or the warps that it brings have changed.</summary>
    public void buildGestureMenu()
    {
        List<GestureData> all = [.. m_gestureBaseData];
        for (int i = 0; i < Game.m_skillListView?.Length; i++)
        {
            all.Add(new(FirstSkillCode + i, ActionGroup.Skill, Game.m_skillListView[i].m_id));
        }
        if (Game.isEnableGMMenu)
        {
            if (Game.getGMAreaWarpListNum() > 0)
            {
                all.Add(new(GameMenu.EXECID_GM_AREAWARP, ActionGroup.ServerCommand, AreaWarpId));
            }
            m_gestureGMData ??= loadGestureDataCsv(GuiManager.getLocalDataPath() + GestureTableOfGameMasters);
            all.AddRange(m_gestureGMData ?? []);
        }
        m_gestureData = [.. all];
    }

    /// <returns>-1 for an unknown number.</returns>
    [Spare]
    public int getGestureGroupID(int execCode) => Array.Find(m_gestureData, g => g.execCode == execCode)?.gestureGroupId ?? -1;

    /// <summary>Does what the entry stands for; some stand for several actions.</summary>
    public void gestureMenuExec(int execCode, int execParam, string execName)
    {
        foreach (GestureData gesture in m_gestureData)
        {
            if (gesture.execCode == execCode && (gesture.gestureGroupId != -1 || gesture.gestureId != -1))
            {
                Requests.clientActionCommandNotify(Game.m_myPos, Game.getJumpCounter(), gesture.gestureGroupId, gesture.gestureId, execParam, execName);
            }
        }
    }

    /// <param name="execCode">Number of the menu's entry.</param>
    public sealed record GestureData(int execCode, int gestureGroupId, int gestureId);
}
