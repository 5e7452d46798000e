using System.Globalization;

namespace yxMobile;

/// <summary>All addresses that the client talks to. A name in brackets inside an address stands for a host of the same table. Main thread.</summary>
public static partial class ORV_url
{
    public const int REGION_INDEX_JAPAN = 0;
    public const int REGION_INDEX_ASIA = 1;
    public const int REGION_INDEX_GLOBAL = 2;

    private const string Folder = "AccessUrl/";
    private const string ListFile = "access_csv_list.csv";
    private const string HostPrefix = "R_";
    private const string GAME_SERVER_PLACE_TYPE_KEY = "GAMESERVER_PLACE_TYPE";
    private const string LocalPlace = "local";
    private const string ThisMachine = "127.0.0.1";

    public static readonly string[] REGION_IDS = ["japan", "singapore", "global"];

    private static readonly ACCESS_INDEX[] ms_replaceIndexList =
        [.. Enum.GetValues<ACCESS_INDEX>().Where(static i => i.ToString().StartsWith(HostPrefix, StringComparison.Ordinal))];

    private static readonly Dictionary<ACCESS_TYPE, Dictionary<ACCESS_INDEX, string>> ms_connectUrlTypeMap = [];

    private static ACCESS_TYPE ms_currentAccessType = ACCESS_TYPE.KILN_DEV;
    private static string ms_gameServerPlaceType = "aws";
    private static bool ms_localGameServerType;
    private static string ms_localIpAddress = "";

    /// <summary>The region that was chosen at the start; many requests carry it.</summary>
    public static string CurrentRegionId { get; set; } = "";

    /// <summary>Takes the place of 127.0.0.1 in tables that are loaded afterwards.</summary>
    public static string localIpAddress
    {
        get => ms_localIpAddress;
        set => ms_localIpAddress = value;
    }

    /// <summary>
    /// Host and port of servers on this very machine: all hosts on this machine become this one in tables that are loaded afterwards, and tables
    /// that have it already follow when it changes. Empty for none.
    /// </summary>
    public static string LocalServer
    {
        get;
        set
        {
            if (field.Length > 0 && value.Length > 0 && field != value)
            {
                foreach (Dictionary<ACCESS_INDEX, string> table in ms_connectUrlTypeMap.Values)
                {
                    Array.ForEach(Array.FindAll(ms_replaceIndexList, host => table.GetValueOrDefault(host) == field), host => table[host] = value);
                }
                MoveSites(field, value);
            }
            field = value;
        }
    } = "";

    /// <summary>The game server is on this network: no answer of the portal may replace the hosts.</summary>
    public static bool isLocalGameServerType
    {
        get => ms_localGameServerType;
        private set => ms_localGameServerType = value;
    }

    public static ACCESS_TYPE getCurrentAccessType() => ms_currentAccessType;

    public static void setCurrentAccessType(ACCESS_TYPE type) => ms_currentAccessType = type;

    /// <summary>Reads the tables of all types. Throws when the list of tables is missing or empty.</summary>
    /// <param name="isReload">False leaves loaded tables alone.</param>
    public static bool loadAccessUrl(ACCESS_TYPE useAccessType, bool isReload)
    {
        if (!isReload && ms_connectUrlTypeMap.Count > 0)
        {
            return true;
        }
        ms_connectUrlTypeMap.Clear();
        Dictionary<ACCESS_TYPE, string> files = [];
        foreach ((string name, string file) in Pairs(ListFile))
        {
            if (TryName(name, out ACCESS_TYPE type))
            {
                files[type] = file;
            }
        }
        if (files.Count == 0)
        {
            throw new InvalidDataException(ListFile + " 定義エラー");
        }
        foreach ((ACCESS_TYPE type, string file) in files)
        {
            LoadTable(type, file);
        }
        return true;
    }

    /// <returns>An empty text when there is no such address.</returns>
    public static string getAccess(ACCESS_INDEX index) => CurrentTable?.GetValueOrDefault(index) is { } url ? FillHosts(url) : "";

    public static string getAccessWithLanguage(ACCESS_INDEX index, string lang) => getAccess(index).Replace("[lang]", lang);

    /// <summary>For an address that is not from the tables but written like theirs.</summary>
    public static string replaceUrlHostAndLanguage(string baseUrl, string lang) =>
        baseUrl.Contains('[') ? FillHosts(baseUrl).Replace("[lang]", lang) : baseUrl;

    /// <returns>True when the address is another than before.</returns>
    public static bool replaceAccess(ACCESS_INDEX index, string url)
    {
        if (checkExcludeReplaceKey(index) || CurrentTable is not { } table)
        {
            return false;
        }
        bool changed = table.GetValueOrDefault(index) != url;
        table[index] = url;
        return changed;
    }

    /// <summary>By the name of the index; an unknown one changes nothing.</summary>
    public static bool replaceAccess(string accessIndex, string url) => TryName(accessIndex, out ACCESS_INDEX index) && replaceAccess(index, url);

    /// <returns>True for a host that must stay.</returns>
    public static bool checkExcludeReplaceKey(ACCESS_INDEX index) => isLocalGameServerType && ms_replaceIndexList.Contains(index);

    private static Dictionary<ACCESS_INDEX, string>? CurrentTable => ms_connectUrlTypeMap.GetValueOrDefault(ms_currentAccessType);

    private static void LoadTable(ACCESS_TYPE type, string file)
    {
        foreach ((string key, string value) in Pairs(file))
        {
            if (key == GAME_SERVER_PLACE_TYPE_KEY)
            {
                ms_gameServerPlaceType = value;
                isLocalGameServerType |= ms_gameServerPlaceType == LocalPlace;
            }
            else if (TryName(key, out ACCESS_INDEX index))
            {
                ms_connectUrlTypeMap.TryAdd(type, []);
                bool isHere = LocalServer.Length > 0 && ms_replaceIndexList.Contains(index) && value.StartsWith(ThisMachine, StringComparison.Ordinal);
                ms_connectUrlTypeMap[type][index] = isHere ? LocalServer : ms_localIpAddress.Length > 0 ? value.Replace(ThisMachine, ms_localIpAddress) : value;
            }
        }
    }

    private static string FillHosts(string url)
    {
        if (url.Contains('['))
        {
            foreach (ACCESS_INDEX host in ms_replaceIndexList)
            {
                string mark = $"[{host}]";
                if (CurrentTable?.GetValueOrDefault(host) is { } address)
                {
                    url = url.Replace(mark, address);
                }
                else if (url.Contains(mark, StringComparison.Ordinal))
                {
                    Log.Warning($"The table of addresses has no host {host}."); // the request then fails in the usual way
                }
            }
        }
        return url.Replace("[appId]", AppInfo.appId.ToString(CultureInfo.InvariantCulture));
    }

    private static IEnumerable<(string Key, string Value)> Pairs(string file)
    {
        var csv = new CsvLoad();
        if (!csv.load(Folder + file))
        {
            Log.Warning($"There is no table {Folder}{file}.");
            yield break;
        }
        while (csv.readCsv() is { } record)
        {
            if (record.m_datas is ["*", var key, var value, ..])
            {
                yield return (key, value);
            }
        }
    }

    /// <summary>Exactly the name: numbers are none.</summary>
    private static bool TryName<T>(string name, out T value) where T : struct, Enum =>
        Enum.TryParse(name, out value) && Enum.GetName(value) == name;
}
