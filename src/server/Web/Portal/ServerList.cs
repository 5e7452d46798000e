namespace Server;

/// <summary>The game servers, as the portal tells of them: two channels, which lead into the same world.</summary>
internal static class ServerList
{
    /// <summary>Number of the world, of its first channel and of its game server.</summary>
    public const int Only = 1;

    public const int SecondChannel = 2;

    private const int Fine = 0, Crowded = 1;

    /// <param name="characters">How many the player has.</param>
    public static object Of(int characters) => new { server_info = Servers(characters), fe_server_info = new { fe_server_num = 0, fs_over_connect = 0 } };

    private static Dictionary<string, object> Servers(int characters)
    {
        Dictionary<string, object>[] servers = [Server(Only, "Fernhollow", Fine, percentFull: 18), Server(SecondChannel, "Lamp Bay", Crowded, percentFull: 82)];
        Dictionary<string, object> all = new() { ["my_character_num"] = characters, ["server_num"] = servers.Length, ["server_list_update_interval"] = 60 };
        for (int i = 0; i < servers.Length; i++)
        {
            foreach ((string key, object value) in servers[i])
            {
                all[$"server_{i}_{key}"] = value;
            }
        }
        return all;
    }

    private static Dictionary<string, object> Server(int channel, string name, int state, int percentFull) => new()
    {
        ["svid"] = $"{channel}",
        ["name"] = name,
        ["hint"] = "",
        ["chatmode"] = 1, // free chat
        ["challengemap"] = 0,
        ["httpuri"] = MemberCheck.FrontServer,
        ["tcpport"] = 0,
        ["state"] = state,
        ["tokken"] = 0,
        ["pnum"] = percentFull,
        ["ppct"] = percentFull,
        ["over_channel_pnum"] = 0,
        ["base_uri"] = "",
        ["base_port"] = 0,
        ["world_id"] = Only,
        ["channel_id"] = channel,
        ["connect_gs_id"] = Only,
        ["defstart"] = channel == Only ? 1 : 0,
        ["lang1"] = "en",
        ["lang_exclusive"] = 0,
        ["lang_all"] = 1,
    };
}
