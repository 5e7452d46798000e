/*
 * Checks the client's web access against a local LoopServer: the request functions of Util,
 * Util.WWWConnect, and the retrying TbxNetRequestWeb, along with helpers for JSON, queries and
 * addresses. Time comes from a ClockAt that only moves when told, so timeouts need no real
 * waiting, while network traffic runs in real time and is awaited by Finish. TbxNetRequestWeb runs
 * as a routine and advances only in frames, so Pass and RunToEnd move clock and frames together.
 */
using System.Net;
using System.Net.Sockets;
using Engine;
using RMQ;
using tbx;
using util;
using wrap;
using Xunit;
using zq3d;
using WebRequest = tbx.WebRequest;

namespace ClientTests;

public sealed class WebTests : IDisposable
{
    private readonly ClockAt _clock = new(DateTimeOffset.UnixEpoch.AddYears(50));

    /// <summary>
    /// Fixes the reachability, so that the tests do not depend on the network of the machine they
    /// run on.
    /// </summary>
    public WebTests() => Device.FixedReachability = Reachability.LocalNetwork;

    public void Dispose()
    {
        _clock.Dispose();
        Device.FixedReachability = null;
        // Util's request functions share one static request, which must not reach the next test.
        Util.httpRequestDispose();
        Scene.Clear();
    }

    /// <summary>
    /// The value is cut out of the text, not parsed. It is taken as a string only if the quote
    /// follows the colon directly, and ends at the next quote, even an escaped one. Anything else
    /// ends at a comma or brace, so an array gives its first part. Without an end the result is
    /// null.
    /// </summary>
    [Theory]
    [InlineData("""{"a":{"b":"x\/y"}}""", "a", "b", "x/y")]
    [InlineData("""{"a":{"b": "x"}}""", "a", "b", " \"x\"")]
    [InlineData("""{"a":{"b":"x\"y"}}""", "a", "b", "x\\")]
    [InlineData("""{"a":{"b":[1,2]}}""", "a", "b", "[1")]
    [InlineData("""{"a":{"b":12}}""", "c", "b", null)]
    [InlineData("""{"a":{"b":""", "a", "b", null)]
    public void Values_are_found_by_searching_the_text(string json, string block, string key, string? expected) =>
        Assert.Equal(expected, Util.jsonGetValue2(json, block, key));

    [Fact]
    public void Numbers_queries_and_addresses()
    {
        // An empty block name searches the whole text. Quoted and bare numbers both count, and a
        // word such as true gives -1.
        Assert.Equal((12, 12, -1),
            (Util.jsonGetNumValue2("{\"n\":\"12\"}", "", "n"), Util.jsonGetNumValue2("{\"n\":12}", "", "n"),
            Util.jsonGetNumValue2("{\"n\":true}", "", "n")));
        Assert.Equal((12, -1), (Util.jsonGetNumValue("{\"a\":{\"n\":12}}", "a", "n"), Util.jsonGetNumValue("{}", "a", "n")));
        // Unlike jsonGetNumValue2 this one throws when a value is there but is no number; only a
        // missing one gives -1.
        Assert.Throws<FormatException>(() => Util.jsonGetNumValue("{\"a\":{\"n\":x}}", "a", "n"));
        Assert.Equal("x", Util.jsonGetValue("{\"a\":{\"n\":\"x\"}}", "a", "n"));
        // The first parameter is joined with ?, the second with &, as the address then has a
        // query.
        Assert.Equal("http://a?b&connect_id=1", Util.addUrlParamDocomoUID(Util.addUrlParam("http://a", "b"), "1"));
        // getUrl needs a slash behind the host and gives empty text without one; getSourceUrl
        // drops the last part of the path.
        Assert.Equal(("http://a", "", "http://a/b"), (Util.getUrl("http://a/b/c"), Util.getUrl("http://a"), Util.getSourceUrl("http://a/b/c")));
        // The later a wins, and its value ends at the second equals sign. The empty piece between
        // && is skipped, and b without a value is empty.
        Dictionary<string, string> query = Utilzq3d.analyzeUri("a=1&&b&a=%E3%81%82=x");
        Assert.Equal(("あ", "", "none"), (query["a"], query["b"], Utilzq3d.getListValue(query, "c", "none")));
        Assert.Equal("a+%26%E3%81%82", Utilzq3d.urlEncode("a &あ"));
    }

    [Fact]
    public void An_answer_longer_than_any_of_the_game_is_an_error()
    {
        // One character over the limit, all ASCII, so characters and bytes are the same number.
        string tooLong = new('x', WebRequest.LargestAnswer + 1);
        using var server = new LoopServer(_ => (200, tooLong));
        Util.httpRequestAccess(server.Url);
        Finish(static () => Util.httpRequestState());
        Assert.Equal(("The answer is too long.", null), (Util.httpRequestError(), Util.httpResponseText()));
    }

    [Fact]
    public void A_form_is_posted_and_its_answer_read()
    {
        using var server = new LoopServer(static asked => asked.Path == "/bad" ? (404, "lost") : (200, "答え"));
        var form = new WWWForm();
        form.AddField("a", "1 &2");
        form.AddField("b", 3);
        Util.httpRequestPostAccess(server.Url + "good", form);
        Finish(static () => Util.httpRequestState());
        Assert.Equal((null, "答え"), (Util.httpRequestError(), Util.httpResponseText()));
        // The order of the fields is kept, a space becomes + and & is escaped so that it cannot
        // split the field.
        Assert.Equal(new LoopServer.Asked("/good", "a=1+%262&b=3", WWWForm.FormType, "Android"), server.All[0]);
        using var own = new Util.WWWConnect();
        // Before any request the state is "finished" with an error text, so a caller polling it
        // does not wait forever.
        Assert.Equal(("httpCon is null", true, 0), (own.httpRequestError(), own.httpRequestState(), own.httpResponseCode));
        own.httpRequestAccess(server.Url + "bad");
        Finish(own.httpRequestState);
        // A 404 is an HTTP error but no network error, and its body can still be read.
        Assert.Equal((404, true, false, "lost"), (own.httpResponseCode, own.isHttpError, own.isNetworkError, own.httpResponseText()));
        Assert.Contains("404", own.httpRequestError());
    }

    [Fact]
    public void The_player_reads_what_a_status_means()
    {
        using var server = new LoopServer(static asked => (asked.Path == "/busy" ? 504 : 418, ""));
        // 504 has a text of its own in en and zh-tw. Another language, or a status without a text,
        // shows the number.
        foreach ((string path, string language,
            string message) in new[] { ("busy", "en", "busy"), ("busy", "zh-tw", "伺服器"), ("busy", "fr", "504"), ("tea", "en", "418") })
        {
            using var request = new Util.WWWConnect();
            request.httpRequestAccess(server.Url + path);
            Finish(request.httpRequestState);
            // Time that passes after the answer must not turn it into a timeout.
            _clock.Pass(31);
            Assert.Contains(message, request.httpRequestErrorMessage(language)); // the answer stays
        }
    }

    [Fact]
    public void A_silent_server_is_given_up_and_each_retry_has_more_time()
    {
        using var server = new LoopServer(static _ => null);
        using var request = new Util.WWWConnect();
        // Two retries are granted, the third is refused and starts the count anew, so the fourth
        // is granted again.
        Assert.Equal((true, true, false, true),
            (request.httpTimeErrorRetry(), request.httpTimeErrorRetry(), request.httpTimeErrorRetry(), request.httpTimeErrorRetry()));
        request.httpRequestAccess(server.Url);
        // With one retry counted the limit is 35 seconds: exactly 35 is still in time, a
        // millisecond more is not.
        _clock.Pass(35);
        Assert.Null(request.httpRequestError());
        _clock.Pass(0.001);
        Assert.Equal(("TimeOutError", "TimeOutError", true), (request.httpRequestError(), request.httpRequestError(), request.httpRequestState()));
        request.httpRequestAccess(server.Url);
        // A new request clears the timeout of the one before.
        Assert.False(request.httpRequestState());
        _clock.Pass(36);
        Assert.Equal((true, "TimeOutError"), (request.httpRequestState(), request.httpRequestError())); // also when nobody asked for errors
        Device.FixedReachability = Reachability.None;
        request.httpRequestAccess(server.Url);
        Assert.Equal("Not Reachable", request.httpRequestError());
    }

    /// <summary>Else the own world cannot be reached, and the player's session lies open in somebody else's program.</summary>
    [Fact]
    public async Task Only_other_machines_are_reached_through_the_proxy()
    {
        IWebProxy before = HttpClient.DefaultProxy;
        // Port 0 lets the system pick a free one.
        using var proxy = new TcpListener(IPAddress.Loopback, 0);
        proxy.Start();
        // This setting holds for the whole process, so the finally block has to restore it.
        HttpClient.DefaultProxy = new WebProxy($"http://{proxy.LocalEndpoint}");
        try
        {
            using var own = new LoopServer(static _ => (200, "own"));
            using WebRequest inside = new(own.Url + "page"), outside = new("http://elsewhere.example/page");
            // Two requests and two sockets, one of each to the own server and one to a foreign
            // host. The proxy must see just the foreign pair, the own server the other.
            inside.Send();
            outside.Send();
            using GameSocket insideToo = new($"ws{own.Url[4..]}game", 100, static () => { }), outsideToo = new("ws://elsewhere.example/game", 100, static () => { });
            using TcpClient one = await Caller(), other = await Caller();
            // The socket asks for a tunnel with CONNECT, the plain request sends its full address.
            // Either may arrive first, hence the sorting.
            Assert.Equal(["CONNECT elsewhere.example:80", "GET http://elsewhere.example/page"], new[] { FirstWords(one), FirstWords(other) }.Order());
            Assert.True(SpinWait.SpinUntil(() => own.All.Count == 2, TimeSpan.FromSeconds(20)));
        }
        finally
        {
            HttpClient.DefaultProxy = before;
        }

        // The time limit makes a missing connection fail the test instead of blocking it.
        Task<TcpClient> Caller() => proxy.AcceptTcpClientAsync().WaitAsync(TimeSpan.FromSeconds(20), TestContext.Current.CancellationToken);

        static string FirstWords(TcpClient caller)
        {
            string line = new StreamReader(caller.GetStream()).ReadLine()!;
            // Drops the HTTP version behind the last space.
            return line[..line.LastIndexOf(' ')];
        }
    }

    [Fact]
    public void A_request_asks_again_until_the_result_is_ready()
    {
        int asked = 0;
        // 202 means that the result is not ready yet; the third request gets it.
        using var server = new LoopServer(_ => ++asked < 3 ? (202, "") : (200, "ready"));
        using var request = new TbxNetRequestWeb { retryParamKey = "n" };
        request.InitGet(server.Url, TbxNetRequestWeb.DataType.TEXT);
        RunToEnd(request);
        Assert.Equal((true, 200L), (request.isDone, request.responseCode));
        // The first request carries no parameter; each retry adds its number under retryParamKey.
        Assert.Equal(["/", "/?n=1", "/?n=2"], server.All.Select(static a => a.Path));
    }

    /// <summary>
    /// Ten retries make eleven requests with 72 seconds of waiting in all. With 0 a 202 is accepted
    /// as the final answer, without error or wait.
    /// </summary>
    [Theory]
    [InlineData(10, "timeout", 11, 72)]
    [InlineData(0, null, 1, 0)]
    public void A_result_that_never_gets_ready_is_asked_for_less_and_less_often(int most, string? error, int asked, int seconds)
    {
        using var server = new LoopServer(static _ => (202, ""));
        using var request = new TbxNetRequestWeb { retry202Max = most };
        request.InitGet(server.Url, TbxNetRequestWeb.DataType.TEXT);
        double took = RunToEnd(request);
        Assert.Equal((error is null, error, asked), (request.isDone, request.error, server.All.Count));
        Assert.Equal(seconds, took, 2.0);
    }

    [Fact]
    public void A_request_that_stalls_twice_ends()
    {
        using var server = new LoopServer(static _ => null);
        using var request = new TbxNetRequestWeb();
        request.InitPost(server.Url, TbxNetRequestWeb.DataType.BINARY, "a=b"u8.ToArray());
        Routine routine = TbxMainThreadDispatcher.Instance.Run(request.GetWeb());
        // Waits in real time until the request has arrived, with the clock standing still.
        Finish(() => server.All.Count == 1);
        // Covers the stall of the first attempt and the pause before the second.
        Pass(5 + 3);
        Finish(() => server.All.Count == 2);
        Pass(7);
        Assert.False(routine.IsDone);
        // The second attempt is given up after eight seconds, not after seven.
        Pass(1);
        Assert.Equal((true, false, "timeout"), (routine.IsDone, request.isDone, request.error));
        Assert.Equal("application/x-www-form-urlencoded; charset=UTF-8", server.All[0].Type);
    }

    [Theory]
    [InlineData(1)] // while it waits for the answer
    [InlineData(6)] // while it waits to try again
    public void An_aborted_request_ends_at_once(int seconds)
    {
        using var server = new LoopServer(static _ => null);
        using var request = new TbxNetRequestWeb();
        request.InitGet(server.Url, TbxNetRequestWeb.DataType.TEXT);
        Routine routine = TbxMainThreadDispatcher.Instance.Run(request.GetWeb());
        Pass(seconds);
        request.Abort();
        // One frame is enough for the routine to notice the abort.
        FrameLoop.Run(0.03);
        Assert.Equal((true, "abort"), (routine.IsDone, request.error));
    }

    [Fact]
    public void No_server_at_all_is_a_network_error_and_an_error_status_is_an_answer()
    {
        using var server = new LoopServer(static _ => (500, "why"));
        using var request = new TbxNetRequestWeb();
        request.InitGet(server.Url, TbxNetRequestWeb.DataType.TEXT);
        RunToEnd(request);
        Assert.Equal((true, true), (request.isDone, request.isHttpError));
        // Nothing listens on the address any more, so the next request cannot connect.
        server.Dispose();
        using var lost = new TbxNetRequestWeb();
        lost.InitGet(server.Url, TbxNetRequestWeb.DataType.TEXT);
        RunToEnd(lost);
        Assert.False(lost.isDone);
        lost.Abort();
        // Aborting after the routine has ended sets the error directly, with a capital A; a
        // running routine reports "abort".
        Assert.Equal("Abort", lost.error);
    }

    /// <summary>
    /// Polls in real time for up to 60 seconds. The condition may itself do work, as in RunToEnd,
    /// where each poll runs a frame.
    /// </summary>
    private static void Finish(Func<bool> isDone) => Assert.True(SpinWait.SpinUntil(isDone, 60000));

    private void Pass(int seconds)
    {
        // Goes second by second with a frame each, so the routine sees every step and can start
        // its next attempt in between.
        for (int i = 0; i < seconds; i++)
        {
            _clock.Pass(1);
            FrameLoop.Run(0.03);
        }
    }

    /// <summary>The clock stands still while an attempt is under way, so a slow machine makes none stall.</summary>
    /// <returns>Seconds that the request waited between its attempts.</returns>
    private double RunToEnd(TbxNetRequestWeb request)
    {
        long start = JavaSystem.currentTimeMillisStatic();
        Routine routine = TbxMainThreadDispatcher.Instance.Run(request.GetWeb());
        Finish(() =>
        {
            // Progress is 1 once an attempt has ended, so seconds are counted only in the pauses.
            _clock.Pass(!routine.IsDone && request.progress == 1 ? 1 : 0);
            FrameLoop.Run(0.03);
            return routine.IsDone;
        });
        return (JavaSystem.currentTimeMillisStatic() - start) / 1000.0;
    }
}
