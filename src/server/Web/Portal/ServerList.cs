namespace Server;

/// <summary>The game servers, as the portal tells of them: one.</summary>
internal static class ServerList
{
    /// <summary>Number of the world, of its channel and of its game server.</summary>
    public const int Only = 1;

    /// <param name="characters">How many the player has.</param>
    public static object Of(int characters) => new { server_info = Servers(characters), fe_server_info = new { fe_server_num = 0, fs_over_connect = 0 } };

    private static Dictionary<string, object> Servers(int characters)
    {
        Dictionary<string, object> one = new()
        {
            ["svid"] = "1",
            ["name"] = "Fernhollow",
            ["hint"] = "",
            ["chatmode"] = 1, // free chat
            ["challengemap"] = 0,
            ["httpuri"] = MemberCheck.FrontServer,
            ["tcpport"] = 0,
            ["state"] = 0,
            ["tokken"] = 0,
            ["pnum"] = 1,
            ["ppct"] = 1,
            ["over_channel_pnum"] = 0,
            ["base_uri"] = "",
            ["base_port"] = 0,
            ["world_id"] = Only,
            ["channel_id"] = Only,
            ["connect_gs_id"] = Only,
            ["defstart"] = 1,
            ["lang1"] = "en",
            ["lang_exclusive"] = 0,
            ["lang_all"] = 1,
        };
        Dictionary<string, object> all = new() { ["my_character_num"] = characters, ["server_num"] = 1, ["server_list_update_interval"] = 60 };
        foreach ((string key, object value) in one)
        {
            all[$"server_0_{key}"] = value;
        }
        return all;
    }
}
