/*
 * Checks how ServerStateGetter reads the server list, from JSON text directly and over HTTP from a
 * local server. The parsing tests feed it the text in Two, whole or with one value replaced, and
 * read the result back through its getters. The HTTP test polls initialize under a clock of its
 * own. BootOption, Device and the HTTP state of Util are static, so Dispose resets them after each
 * test.
 */
using Engine;
using util;
using Xunit;
using yxMobile;

namespace ClientTests;

public sealed class ServerListTests : IDisposable
{
    private const string Two = """
        {"server_info":{"my_character_num":1,"server_num":2,"server_list_update_interval":60,"server_0_svid":"1","server_0_name":"\u3042","server_0_challengemap":2,"server_0_over_channel_pnum":3,
        "server_0_httpuri":"\/gs1\/","server_0_channel_id":7,"server_0_connect_gs_id":4,"server_0_map_num":2,"server_0_map_0_mapname":"A","server_0_map_0_state":1,"server_0_map_1_mapname":"B",
        "server_1_name":"Second","server_1_channel_id":7,"server_1_state":3},"fe_server_info":{"fe_server_num":1,"fs_over_connect":1,"fe_server_0_feid":"f","fe_server_0_port":80}}
        """;

    private readonly ServerStateGetter _list = new();

    public void Dispose()
    {
        BootOption.m_charaNumDebug = false;
        Device.FixedReachability = null;
        Util.httpRequestDispose();
    }

    [Fact]
    public void A_list_is_read()
    {
        Assert.Equal(1, _list.parseDataWithEscpaed(Two));
        ServerStateGetter.ServerInfo first = _list.getServerInfo(0)!;
        Assert.Equal((2, "あ", "/gs1/", 4), (_list.getServerTotal(), first.m_serverName, first.m_uri, first.m_connectGsId));
        // A challengemap of 2 reads as false, and a hint that is absent as null.
        Assert.Equal((false, null), (first.m_challengeMap, first.m_hint));
        // Map B names no state and gets 255.
        Assert.Equal([new("A", 1), new("B", 255)], first.m_mapInfo!);
        // A server without maps and an index past the end both give 0.
        Assert.Equal((2, 0, 0), (_list.getMapTotal(0), _list.getMapTotal(1), _list.getMapTotal(9)));
        // Both servers are on channel 7; the first one's name is returned.
        Assert.Equal(("あ", null), (_list.getServerNameFromChannelId(7), _list.getServerNameFromChannelId(8)));
        Assert.Equal((1, "f", 80, 60, 1),
            (_list.getFeServerTotal(), _list.getFeServerInfo(0)!.m_feId, _list.getFeServerInfo(0)!.m_port, _list.getServerInfoInterval(),
            _list.getFsOverConnect()));
        Assert.Null(_list.getServerInfo(-1));
    }

    /// <summary>
    /// A count of 0 gives -1, while a missing count is accepted as an empty list. A huge server
    /// count ends at the two servers present, but a map count beyond the maps present gives 0 and
    /// drops every server, even with a valid second one.
    /// </summary>
    [Theory]
    [InlineData("\"server_num\":2", "\"server_num\":0", -1, 0)]
    [InlineData("\"server_num\":2,", "", 1, 0)]
    [InlineData("\"server_num\":2", "\"server_num\":2000000000", 1, 2)]
    [InlineData("server_0_map_num\":2", "server_0_map_num\":3", 0, 0)]
    [InlineData("server_0_map_num\":2", "server_0_map_num\":2000000000", 0, 0)]
    public void Wrong_numbers_cost_the_list_and_no_time(string part, string with, int result, int servers)
    {
        Assert.Equal(result, _list.parseData(Two.Replace(part, with)));
        Assert.Equal(servers, _list.getServerTotal());
    }

    [Fact]
    public void Testers_have_a_character_at_least()
    {
        _list.parseData(Two.Replace("my_character_num\":1", "my_character_num\":0"));
        Assert.Equal(0, _list.getMyCharacterNum());
        BootOption.m_charaNumDebug = true;
        Assert.Equal(1, _list.getMyCharacterNum());
    }

    [Fact]
    public void A_request_that_fails_is_made_three_times()
    {
        Device.FixedReachability = Reachability.LocalNetwork;
        using var clock = new ClockAt(new(2026, 5, 4, 3, 2, 1, TimeSpan.Zero));
        int asked = 0;
        // Answers 500 to the first two requests and the list to the third, so the first Fetch
        // succeeds on its last try.
        using var server = new LoopServer(_ => ++asked == 3 ? (200, Two) : (500, ""));
        Assert.Equal(1, Fetch());
        Assert.Equal(2, _list.getServerTotal());
        // Counting on from 3, the next requests are numbers 4, 5 and 6 and all get 500. The second
        // Fetch gives up after three, which makes six in total.
        asked = 3;
        Assert.Equal(-1, Fetch());
        Assert.Equal(6, server.All.Count);

        int Fetch()
        {
            int result = 0;
            // A result of 0 means the request is still going on, so initialize is called until it
            // returns something else. The limit of 10000 is in real milliseconds and does not
            // follow the test's clock.
            Assert.True(SpinWait.SpinUntil(() =>
            {
                clock.Pass(Util.httpResponseProgress() == 1 ? 0.5 : 0); // only between requests: one that is under way would time out
                Thread.Sleep(1);
                return (result = _list.initialize(server.Url)) != 0;
            }, 10000));
            return result;
        }
    }
}
