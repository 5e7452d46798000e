/*
 * Runs the real boot scene against small local servers that play the central server, and checks
 * where it ends: in the error window or in the game's scene. Start writes the address tables that
 * lead the boot to a server, replaces the game's scene with an empty one and loads the boot; a
 * test then waits for the error state or calls Finish. Addresses, region, language and launch link
 * are static and outlive a test, so the constructor sets what the boot reads and Dispose puts
 * things back.
 */
using System.Net;
using System.Reflection;
using Engine;
using Widgets;
using Xunit;
using yxMobile;

namespace ClientTests;

/// <summary>What the boot does with the answers of the central server.</summary>
public sealed class BootAnswerTests : IDisposable
{
    /// <summary>
    /// The test of the player's region has "japan" find the first entry and "singapore", which
    /// matches neither, end at the global one.
    /// </summary>
    private const string Regions = """
        [{"region_id":"r-japan-1","region_name":"J","url_map":[{"key":"region_api_host","value":"japan"}]},
         {"region_id":"r-global","region_name":"G","url_map":[{"key":"region_api_host","value":"global"}]}]
        """;

    private readonly OwnDataFolder _data = new();
    /// <summary>
    /// Made in Start, since the tables hold the address of a server that a test opens first; it
    /// stays null when a test fails before that.
    /// </summary>
    private OwnBuiltIn? _tables;

    public BootAnswerTests()
    {
        typeof(ORV_url).GetProperty(nameof(ORV_url.isLocalGameServerType))!.SetValue(null, false);
        ORV_url.CurrentRegionId = "";
        Device.FixedReachability = Reachability.LocalNetwork;
        Device.Language = "zh-CN";
    }

    public void Dispose()
    {
        Scene.Clear();
        // Start put an empty scene in place of the game's, so the scenes are registered again.
        GameScenes.Register();
        StartDownload.flag = 0;
        typeof(StartDownload).GetField("ms_appDeepLinkToken", BindingFlags.Static | BindingFlags.NonPublic)!.SetValue(null, "");
        // The folder must be back before the addresses are loaded again, or they would come from
        // this test's tables.
        _tables?.Dispose();
        ORV_url.loadAccessUrl(ORV_url.ACCESS_TYPE.CONNECT_DEV, true);
        ORV_url.CurrentRegionId = "";
        LocalizeSettings.SetRegionConfig(null);
        (Device.FixedReachability, App.LaunchLink) = (null, "");
        // The data folder goes last, so that whatever the lines above store still lands in the
        // test's own folder.
        _data.Dispose();
    }

    /// <summary>
    /// The rows are no answer, broken JSON, a success that lacks the rest, and a refusal, whose own
    /// errMsg is shown in place of a fixed text.
    /// </summary>
    [Theory]
    [InlineData("", "response is empty")]
    [InlineData("{", "Parse error.")]
    [InlineData("""{"result":1}""", "Parse error.")]
    [InlineData("""{"result":0,"errCode":7,"errMsg":"Closed today"}""", "Closed today")]
    public void Bad_answers_end_in_the_error_window(string answer, string message)
    {
        using var server = new LoopServer(_ => (200, answer));
        StartDownload boot = Start(server);
        Road.Until(() => boot.m_state == StartDownload.State.Error);
        Assert.Equal((message, true, false), (boot.m_errorMessage.Text, boot.m_errorWindow.Active, boot.m_loadingWindow.Active));
    }

    [Fact]
    public void A_chosen_region_without_addresses_ends_in_the_error_window()
    {
        LocalizeSettings.SetSelectedRegion("japan");
        // Both ways of lacking addresses are here: the chosen region has a null url_map, and the
        // global one has none at all.
        using var server = new LoopServer(_ => (200, Answer("[]", """[{"region_id":"r-japan-1","url_map":null},{"region_id":"r-global"}]""")));
        StartDownload boot = Start(server);
        Road.Until(() => boot.m_state == StartDownload.State.Error);
        Assert.Equal("Parse error.", boot.m_errorMessage.Text);
    }

    [Fact]
    public void A_central_host_that_moves_is_asked_again_and_the_request_tells_who_asks()
    {
        // The second server is opened first because the answer of the first must name its address.
        using var second = new LoopServer(_ => (200, Answer("[]", "[]")));
        using var first = new LoopServer(_ => (200, Answer($$"""[{"key":"central_api_host","value":"{{Host(second)}}"}]""", "[]")));
        Finish(Start(first));
        Assert.Single(first.All);
        // The id and version come from the tables that Start writes. The locale is zh-tw although
        // the device says zh-CN.
        Assert.Equal("app_id=1000&app_version=5.3.0001&locale=zh-tw", WebUtility.UrlDecode(Assert.Single(second.All).Body));
    }

    [Fact]
    public void Central_hosts_that_name_each_other_end_in_the_error_window()
    {
        // The first server's answer reads this variable only when a request comes, and by then the
        // second server is open. Without the early declaration neither could name the other.
        LoopServer second = null!;
        using var first = new LoopServer(_ => (200, Answer($$"""[{"key":"central_api_host","value":"{{Host(second)}}"}]""", "[]")));
        using (second = new LoopServer(_ => (200, Answer($$"""[{"key":"central_api_host","value":"{{Host(first)}}"}]""", "[]"))))
        {
            StartDownload boot = Start(first);
            Road.Until(() => boot.m_state == StartDownload.State.Error);
        }
    }

    [Fact]
    public void A_move_that_is_not_the_last_entry_only_counts_later()
    {
        using var server = new LoopServer(_ => (200, Answer("""[{"key":"central_api_host","value":"later"},{"key":"other","value":""}]""", "[]")));
        Finish(Start(server));
        // One request means that the boot went on with this answer instead of asking the host
        // "later", yet the address built from the table already uses that host.
        Assert.Single(server.All);
        Assert.StartsWith("http://later/", ORV_url.getAccess(ORV_url.ACCESS_INDEX.INITIAL_INFORMATION));
    }

    /// <summary>
    /// The server's default is "global" in both rows. A stored "japan" wins over it, while
    /// "singapore" has no region in the answer and so falls to global.
    /// </summary>
    [Theory]
    [InlineData("japan", "r-japan-1", "http://japan")]
    [InlineData("singapore", "r-global", "http://global")]
    public void The_player_s_region_comes_before_the_server_s_choice(string stored, string region, string host)
    {
        LocalizeSettings.SetSelectedRegion(stored);
        App.LaunchLink = "game://open?a=1&token=abc";
        using var server = new LoopServer(_ => (200, Answer("[]", Regions)));
        Finish(Start(server));
        // The token is the part of the launch link after "token=", here "abc", and the answer's
        // flag of 1 makes isReview true.
        Assert.Equal((region, host, "abc", true),
            (ORV_url.CurrentRegionId, ORV_url.getAccess(ORV_url.ACCESS_INDEX.BASE_PHP), StartDownload.appDeepLinkToken,
            StartDownload.isReview));
    }

    private static string Host(LoopServer server) => new Uri(server.Url).Authority;

    private static string Answer(string central, string regions) =>
        $$"""{"result":1,"app_verup_url":"v","central_config":{"url_map":{{central}}},"region_config":{{regions}},"default_region_id":"global","flag":1}""";

    private static void Finish(StartDownload boot)
    {
        // The game's scene becomes active only when the boot is through, and the boot's own object
        // must be gone by then.
        Road.Until(static () => Scene.ActiveName == GameLoop.SceneName);
        Assert.True(boot.IsDestroyed);
    }

    private StartDownload Start(LoopServer server)
    {
        _tables = new(
            ("Config/config.csv", "*,BUILD_SETTING,CONNECT_REAL\n*,CONNECT_APP_ID_ANDROID,1000\n"),
            ("AppVer/ver_info.csv", "5.3.0001\n"),
            ("AccessUrl/access_csv_list.csv", "*,CONNECT_REAL,real.csv\n"),
            ("AccessUrl/real.csv", $"*,R_CENTRAL_API_HOST,{Host(server)}\n*,R_REGION_API_HOST,none\n*,INITIAL_INFORMATION,http://[R_CENTRAL_API_HOST]/start\n*,BASE_PHP,http://[R_REGION_API_HOST]\n"));
        GameScenes.Register();
        Scene.Register(GameLoop.SceneName, static () => { }); // the boot is all that counts here
        Scene.Load(StartDownload.SceneName);
        // One frame lets the loaded scene build its window, which the next line looks for.
        FrameLoop.Run(0.033);
        return UiRoot.Current!.Node.Get<StartDownload>()!;
    }
}
