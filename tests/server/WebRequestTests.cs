/*
 * Starts a LocalWorld on this machine and checks over HTTP what its web side answers and what it
 * refuses. xUnit makes a new instance for each test and awaits InitializeAsync before it and
 * DisposeAsync after it, so no test sees the sessions or tokens of another. Forms go through Post
 * and pages through _client, while the token test asks _world.Accounts directly. Two tests start a
 * further world, because they must set the environment or its hooks beforehand.
 */
using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Text.Json;
using Server;
using Xunit;

namespace ServerTests;

public sealed class WebRequestTests : IAsyncLifetime
{
    /// <summary>
    /// Redirects are not followed, so that the login test sees the redirect itself and its
    /// Location. Otherwise the client would go on to that address and report its status instead.
    /// </summary>
    private readonly HttpClient _client = new(new HttpClientHandler { AllowAutoRedirect = false });
    private LocalWorld _world = null!;

    public async ValueTask InitializeAsync()
    {
        _world = await LocalWorld.Start();
        _client.BaseAddress = new($"http://{_world.Address}");
    }

    public async ValueTask DisposeAsync()
    {
        _client.Dispose();
        await _world.DisposeAsync();
    }

    [Theory]
    [InlineData("/initial_information", "app_id=1&app_version=1.0.0001&locale=ja", "\"result\":1")]
    [InlineData("/initial_information", "app_id=x&app_version=1.0.0001&locale=ja", null)]
    [InlineData("/initial_information", "app_id=1&app_version=1.0.0001&locale=fr", null)]
    [InlineData("/agreement_data?lang=en", "", "\"version\":2")]
    [InlineData("/qlmr/en/index_qlmr.php?branchId=Location&leafId=ToBuyPoint&connect_app_id=1&jump_id=23&lang=en", "", "Mini KX come from playing")]
    [InlineData("/qlmr/en/index_qlmr.php?branchId=Search&leafId=Index&connect_app_id=1&jump_id=45&lang=zh-tw", "", "玩家網站")]
    [InlineData("/connect_account_auth", "connect_app_id=1&connect_session_id=0123456789abcdef0123456789abcdef", "\"errCode\":3")]
    [InlineData("/connect_account_auth", "connect_app_id=1&connect_session_id=../../etc", null)]
    [InlineData("/connect_token_auth", "connect_app_id=1&token=0123456789abcdef0123456789abcdef", "\"errCode\":3")]
    [InlineData("/starting?bid=MirelCnct&lid=MemberCheck", "connSessId=", "\"status\":\"NOMEMBER\"")]
    [InlineData("/get_search_info?connect_app_id=1", "uid=1", "{}")]
    [InlineData("/get_search_info?connect_app_id=1&connect_app_id=2", "uid=1", null)]
    public async Task Each_field_is_checked(string path, string form, string? expected)
    {
        (HttpStatusCode status, string body) = await Post(path, form);
        // A null expectation stands for a refusal: status 400 and the common words of complaint.
        // Any other value must be found in a body that comes with status 200.
        Assert.Equal(expected is null ? HttpStatusCode.BadRequest : HttpStatusCode.OK, status);
        Assert.Contains(expected ?? "is missing or wrong", body);
    }

    [Fact]
    public async Task A_guest_is_known_by_the_portal_until_the_session_is_deleted()
    {
        string answer = (await Post("/connect_account_create", $"connect_app_id=1&uuid={new string('a', 32)}&guest_id=")).Body;
        // Cuts the 32 characters after the key out of the raw text. A missing or shorter session
        // makes the index or the range throw, which fails the test too.
        string session = answer.Split("connect_session_id\":\"")[1][..32];
        string news = (await Post("/starting?bid=MirelCnct&lid=MemberCheck", $"connSessId={session}")).Body;
        Assert.Contains($"\"session_id\":\"{session}\"", news);
        foreach (string block in (string[])["membercheck", "gameinfo", "appverinfo", "slinfo", "qlmrauth"])
        {
            // Splitting at a word that stands once gives two pieces; a second occurrence would
            // give three, a missing one a single piece.
            Assert.Equal(2, news.Split(block).Length); // the client takes the first place where it stands
        }
        using JsonDocument answered = JsonDocument.Parse(news);
        string banners = answered.RootElement.GetProperty("chrselbannerinfo").GetProperty("chr_sel_banner_data").GetString()!;
        using JsonDocument told = JsonDocument.Parse(Convert.FromBase64String(banners));
        JsonElement beside = told.RootElement.GetProperty("character_select_banner_info");
        // data_count says how many numbered links there are, from link_url0 upwards. The browser:
        // prefix is cut off before the fetch, since the HTTP client knows no such scheme.
        for (int i = 0; i < beside.GetProperty("data_count").GetInt32(); i++)
        {
            string page = beside.GetProperty($"link_url{i}").GetString()!.Replace("browser:", "");
            Assert.Contains("Lantern Festival", await _client.GetStringAsync(page, TestContext.Current.CancellationToken));
        }
        await Post("/connect_session_delete", $"session_id={session}");
        Assert.Contains("NOMEMBER", (await Post("/starting?bid=MirelCnct&lid=MemberCheck", $"connSessId={session}")).Body);
    }

    [Theory]
    [InlineData("http://127.0.0.1:4000/back", true)]
    [InlineData("http://example.com/back", false)]
    [InlineData("http://127.0.0.1@example.com/", false)]
    [InlineData("javascript:alert(1)", false)]
    public async Task A_login_is_sent_back_to_this_machine_only(string back, bool allowed)
    {
        string page = $"/social_login?connect_app_id=1&lang=en&region_id=global&state={new string('b', 32)}&back={Uri.EscapeDataString(back)}&player=Tobin";
        using HttpResponseMessage answer = await _client.GetAsync(page, TestContext.Current.CancellationToken);
        Assert.Equal(allowed ? HttpStatusCode.Redirect : HttpStatusCode.BadRequest, answer.StatusCode);
        Assert.Equal(allowed, answer.Headers.Location?.Host == "127.0.0.1");
    }

    /// <summary>Anybody can ask for them without end.</summary>
    [Fact]
    public void Tokens_that_nobody_uses_are_dropped_at_last()
    {
        string[] tokens = [.. Enumerable.Range(0, 20_000).Select(_ => _world.Accounts.MakeToken("tobin"))];
        // Of 20,000 tokens the first must be gone, while the one at index 19,000, a thousand from
        // the end, still signs in. So old ones are dropped, but not the newest thousand.
        Assert.Null(_world.Accounts.SignIn(tokens[0]));
        Assert.NotNull(_world.Accounts.SignIn(tokens[^1000]));
    }

    /// <summary>A page from elsewhere could act for the player: it can call this machine by a name of its own.</summary>
    [Theory]
    [InlineData("Host", "gifts.example", false)]
    [InlineData("Origin", "http://gifts.example", false)]
    [InlineData("Origin", "null", false)]
    [InlineData("Sec-Fetch-Site", "cross-site", false)]
    [InlineData("Sec-Fetch-Site", "same-site", false)] // another user's, on this machine
    [InlineData("Accept", "text/html", true)]
    public async Task Pages_from_elsewhere_get_nothing(string header, string value, bool allowed)
    {
        using var request = new HttpRequestMessage(HttpMethod.Get, "/agreement_data?lang=en");
        request.Headers.Add(header, value);
        using HttpResponseMessage answer = await _client.SendAsync(request, TestContext.Current.CancellationToken);
        Assert.Equal(allowed ? HttpStatusCode.OK : HttpStatusCode.Forbidden, answer.StatusCode);
    }

    /// <summary>A listener that somebody else's settings ask for would answer whoever calls.</summary>
    [Fact]
    public async Task The_environment_opens_no_other_door()
    {
        const string Setting = "Kestrel__Endpoints__Other__Url";
        using var other = new TcpListener(IPAddress.Loopback, 0);
        other.Start(); // who opens that door too fails
        // Double underscores in a variable's name stand for colons in .NET configuration, so this
        // reads as Kestrel:Endpoints:Other:Url. A world that heeded it would try to bind the port
        // held above, and Start would throw.
        Environment.SetEnvironmentVariable(Setting, $"http://{other.LocalEndpoint}");
        try
        {
            await using LocalWorld world = await LocalWorld.Start();
        }
        finally
        {
            // The variable belongs to the whole process, so it is removed even when the start
            // fails; null deletes it.
            Environment.SetEnvironmentVariable(Setting, null);
        }
    }

    /// <summary>Another user could ask and go, and one of the player's own programs call from the same port before anybody looks whose it is.</summary>
    [Fact]
    public async Task Who_has_gone_gets_nothing_done()
    {
        var look = new TaskCompletionSource();
        var notes = new ConcurrentQueue<string>();
        await using LocalWorld world = await LocalWorld.Start(prepare: own =>
        {
            own.Noted += notes.Enqueue;
            // Holds back the verdict on the caller until look is set, and then says yes. So only
            // the caller's being gone can keep its requests from being handled.
            own.IsOwn = async (_, _) =>
            {
                await look.Task;
                return true;
            };
        });
        // Lingering for zero seconds makes Close reset the connection at once and throw away what
        // is unsent.
        using var stranger = new Socket(SocketType.Stream, ProtocolType.Tcp) { LingerState = new(true, 0) };
        CancellationToken cancel = TestContext.Current.CancellationToken;
        await stranger.ConnectAsync(IPEndPoint.Parse(world.Address), cancel);
        byte[] requests = [.. Enumerable.Repeat("GET / HTTP/1.1\r\nHost: x\r\n\r\n"u8.ToArray(), 1 << 19).SelectMany(static one => one)];
        await Task.WhenAny(stranger.SendAsync(requests, cancel).AsTask(), Task.Delay(500, cancel)); // more than the world takes before it has answered, so it does not see the end
        stranger.Close();
        // Released only after the socket is closed; the other way round the caller could still be
        // there when the check passes.
        look.SetResult();
        await Task.Delay(100, cancel);
        Assert.Empty(notes);
    }

    private async Task<(HttpStatusCode Status, string Body)> Post(string path, string form)
    {
        using var content = new StringContent(form, null, "application/x-www-form-urlencoded");
        using HttpResponseMessage answer = await _client.PostAsync(path, content);
        return (answer.StatusCode, await answer.Content.ReadAsStringAsync());
    }
}
