namespace yxMobile;

/// <summary>The game servers and how full they are, as the portal tells in one flat text. A missing number is -1, a missing text null.</summary>
public sealed partial class ServerStateGetter
{
    private const string Servers = "server_info";
    private const string FrontServers = "fe_server_info";

    /// <summary>No count of the text is believed beyond it.</summary>
    private const int MostServers = 1000;

    private List<ServerInfo>? m_serverInfoList;
    private List<FeServerInfo>? m_feServerInfoList;
    private int m_getServerInfoInterval;
    private int m_myCharacterNum;
    private int m_fsOverConnect;

    public int getServerTotal() => m_serverInfoList?.Count ?? 0;

    /// <returns>Null when there is none.</returns>
    public ServerInfo? getServerInfo(int n) => m_serverInfoList?.ElementAtOrDefault(n);

    [Spare]
    public int getMapTotal(int n) => getServerInfo(n)?.m_mapInfo?.Count ?? 0;

    public string? getServerNameFromChannelId(int channelId) => m_serverInfoList?.Find(server => server.m_channelId == channelId)?.m_serverName;

    public int getFeServerTotal() => m_feServerInfoList?.Count ?? 0;

    public FeServerInfo? getFeServerInfo(int n) => m_feServerInfoList?.ElementAtOrDefault(n);

    public int getServerInfoInterval() => m_getServerInfoInterval;

    public int getFsOverConnect() => m_fsOverConnect;

    /// <returns>How many characters the player has.</returns>
    public int getMyCharacterNum() => m_myCharacterNum < 2 && BootOption.m_charaNumDebug ? 1 : m_myCharacterNum;

    /// <param name="text">As it came, with escaped characters.</param>
    public int parseDataWithEscpaed(string text) => parseData(ESCUTF16toSJIS.getSJIS(text)[0]);

    /// <returns>1, or less when it was no list.</returns>
    public int parseData(string text)
    {
        Forget();
        m_myCharacterNum = Math.Max(0, Util.jsonGetNumValue2(text, Servers, "my_character_num"));
        int count = Util.jsonGetNumValue2(text, Servers, "server_num");
        if (count == 0)
        {
            return -1;
        }
        m_getServerInfoInterval = Util.jsonGetNumValue2(text, Servers, "server_list_update_interval");
        m_serverInfoList = [];
        for (int k = 0; k < Math.Min(count, MostServers); k++)
        {
            if (!Has(text, $"server_{k}_"))
            {
                continue; // one that is closed leaves a gap
            }
            var server = new ServerInfo(text, $"server_{k}");
            if (!TryReadMaps(text, $"server_{k}_map_", out server.m_mapInfo))
            {
                return 0;
            }
            m_serverInfoList.Add(server);
        }
        m_feServerInfoList = [];
        count = Util.jsonGetNumValue2(text, FrontServers, "fe_server_num");
        m_fsOverConnect = Util.jsonGetNumValue2(text, FrontServers, "fs_over_connect");
        for (int j = 0; j < Math.Min(count, MostServers); j++)
        {
            if (Has(text, $"fe_server_{j}_"))
            {
                m_feServerInfoList.Add(new(text, $"fe_server_{j}"));
            }
        }
        return 1;
    }

    /// <summary>The keys of a server or a map may have gaps; its number of maps must be right.</summary>
    private static bool TryReadMaps(string text, string prefix, out List<MapInfo>? maps)
    {
        maps = null;
        if (!Has(text, prefix + "num\""))
        {
            return true;
        }
        int count = Util.jsonGetNumValue2(text, Servers, prefix + "num");
        maps = [];
        for (int i = 0; maps.Count < count; i++)
        {
            while (!Has(text, $"{prefix}{i}_mapname\""))
            {
                if (++i >= Math.Min(count, text.Length)) // more maps than letters: the number is wrong
                {
                    return false;
                }
            }
            maps.Add(new(Util.jsonGetValue2(text, Servers, $"{prefix}{i}_mapname"),
                unchecked((byte)Util.jsonGetNumValue2(text, Servers, $"{prefix}{i}_state"))));
        }
        return true;
    }

    private static bool Has(string text, string key) => text.Contains($"\"{key}", StringComparison.Ordinal);

    private void Forget()
    {
        (m_serverInfoList, m_feServerInfoList) = (null, null);
        m_myCharacterNum = m_fsOverConnect = 0;
    }

    /// <summary>One game server.</summary>
    public sealed class ServerInfo(string text, string prefix)
    {
        public const int SVINFO_STATE_FINE = 0;
        public const int SVINFO_STATE_CONGESTION1 = 1;
        public const int SVINFO_STATE_CONGESTION2 = 2;
        public const int SVINFO_STATE_MAINTENANCE = 3;

        public readonly string? m_serverId = Text(text, prefix, "svid");
        public readonly string? m_serverName = Text(text, prefix, "name");
        public readonly string? m_hint = Text(text, prefix, "hint");

        /// <summary>1 where players may write what they like, 0 where they choose phrases.</summary>
        public readonly int m_chatMode = Number(text, prefix, "chatmode");
        public readonly bool m_challengeMap = Number(text, prefix, "challengemap") == 1;
        public readonly string? m_uri = Text(text, prefix, "httpuri");

        /// <summary>One of the SVINFO_STATE constants.</summary>
        public readonly int m_state = Number(text, prefix, "state");
        public readonly int m_tokken = Number(text, prefix, "tokken");

        /// <summary>Players, and what share of the server they fill in percent.</summary>
        public readonly int m_ppct = Number(text, prefix, "ppct");
        public readonly int m_worldId = Number(text, prefix, "world_id"), m_channelId = Number(text, prefix, "channel_id");

        /// <summary>The game server to ask for.</summary>
        public readonly int m_connectGsId = Number(text, prefix, "connect_gs_id");
        public readonly int m_defstart = Number(text, prefix, "defstart");
        public readonly int m_lang_exclusive = Number(text, prefix, "lang_exclusive");

        /// <summary>Null when the server does not tell.</summary>
        public List<MapInfo>? m_mapInfo;

        private static string? Text(string text, string prefix, string key) => Util.jsonGetValue2(text, Servers, $"{prefix}_{key}");

        private static int Number(string text, string prefix, string key) => Util.jsonGetNumValue2(text, Servers, $"{prefix}_{key}");
    }

    /// <param name="m_state">One of the MAPINFO_STATE constants.</param>
    public sealed record MapInfo(string? m_name, byte m_state)
    {
        public const byte MAPINFO_STATE_FINE = 0;
        public const byte MAPINFO_STATE_CONGESTION1 = 1;
        public const byte MAPINFO_STATE_CONGESTION2 = 2;
    }

    /// <summary>A server that players meet first.</summary>
    public sealed class FeServerInfo(string text, string prefix)
    {
        public readonly string? m_feId = Util.jsonGetValue2(text, FrontServers, prefix + "_feid");
        public readonly string? m_uri = Util.jsonGetValue2(text, FrontServers, prefix + "_uri");
        public readonly int m_port = Util.jsonGetNumValue2(text, FrontServers, prefix + "_port");
        public readonly int m_connect_num = Util.jsonGetNumValue2(text, FrontServers, prefix + "_connect_num");
    }
}
