/*
 * Checks how pages open: in the browser, with a one-time token added for the portal, and inside
 * the game, as a simple view of texts, links and pictures. A local server plays the portal; its
 * answers come from _page and _token, which a test sets before it opens anything. App.Browser is
 * replaced by a function that notes the address, and log lines are collected as well. Open builds
 * a view through the game and waits until it is active, and Content then gives its lines.
 */
using Engine;
using Kit;
using Widgets;
using Xunit;
using yxMobile;
using static yxMobile.GameDataSet;

namespace ClientTests;

/// <summary>Pages of the portal and of others, inside the game and in the browser.</summary>
public sealed class PortalPageTests : IDisposable
{
    private const string Token = "t0ken";

    private readonly List<string> _opened = [], _log = [];
    private readonly GameBench _bench = new();
    private readonly LoopServer _portal;
    private string _page = "", _token = $$"""{"result":true,"token":"{{Token}}"}""";

    public PortalPageTests()
    {
        // The lambda reads the fields at each request, so a test can still change them after the
        // constructor. An empty _token means that the request for a token gets no answer at all.
        _portal = new LoopServer(asked => asked.Path.StartsWith("/connect_get_onetimetoken", StringComparison.Ordinal)
            ? _token.Length > 0 ? (200, _token) : null
            : (200, asked.Path == "/picture" ? LargePicture : _page));
        AppInfo.buildSetting = AppInfo.BUILD_TYPE.BUILD_CONNECT_DEV;
        Device.FixedReachability = Reachability.LocalNetwork;
        // The server's host and port are set before loadAccessUrl, so that the addresses loaded
        // there can lead to it.
        ORV_url.LocalServer = new Uri(_portal.Url).Authority;
        ORV_url.loadAccessUrl(ORV_url.getCurrentAccessType(), true);
        App.Browser = url =>
        {
            _opened.Add(url);
            return true;
        };
        setConnectSessionId("session", "test", false);
        UiRoot.Open();
        // The event is static. Dispose has to remove this handler, or it would go on collecting
        // the lines of later tests.
        Log.Written += Note;
    }

    public void Dispose()
    {
        Log.Written -= Note;
        _bench.Dispose();
        _portal.Dispose();
        Scene.Clear();
    }

    /// <summary>As BMP: with one bit a pixel it is a text of zeros.</summary>
    private static string LargePicture =>
        "BM" + new string('\0', 8) + "\x3E\0\0\0\x28\0\0\0\0\x08\0\0\0\x08\0\0\x01\0\x01\0" + new string('\0', 32 + 2048 * 2048 / 8);

    /// <summary>A small file can hold a picture of 16 MB, and a page can have many.</summary>
    [Fact]
    public void The_pictures_of_a_page_have_a_limit_in_all()
    {
        _page = string.Concat(Enumerable.Repeat("<img src=picture>", 8));
        var view = ZQUITools.OpenPrefab(null, Template.Find(MirelWebView.Path))!.Get<MirelWebView>()!;
        view.Url = _portal.Url;
        // One request for the page and eight for its pictures: all are fetched, and four are then
        // turned down with a log line. The four that are shown take 4 x 16 = 64 MB.
        Road.Until(() => _portal.All.Count == 9 && _log.Count(static line => line.Contains("more pictures", StringComparison.Ordinal)) == 4);
        List<Picture> pictures = [];
        UiRoot.Current!.Node.CollectBelow(pictures, inactiveToo: true);
        Assert.Equal(4, pictures.Count(static picture => picture.Texture?.Width == 2048));
    }

    /// <summary>
    /// The token is joined with "?" or, if the address already has a query, with "&amp;". The
    /// address of another host is opened unchanged.
    /// </summary>
    [Theory]
    [InlineData("site", "site?token=" + Token)]
    [InlineData("site?page=a", "site?page=a&token=" + Token)]
    [InlineData("https://elsewhere.example/a", "https://elsewhere.example/a")] // who gets a token can sign in as the player
    public void Only_the_portal_gets_a_token(string page, string opened)
    {
        bool? finished = null;
        // True means that the request was accepted. Whether the page opened is told later through
        // the callback.
        Assert.True(_bench.Game.OttOpenWeb(Address(page), done => finished = done, POrvSitePageConfig.Default, ResumePhase.NONE));
        Road.Until(() => finished is not null);
        Assert.Equal((true, Address(opened)), (finished, Assert.Single(_opened)));
        // The token must not turn up in the log either.
        Assert.DoesNotContain(_log, static line => line.Contains(Token, StringComparison.Ordinal));
    }

    /// <summary>
    /// A token does not count if the result is false, and an empty one or an answer that is no JSON
    /// is of no use. In all four cases the callback gets false.
    /// </summary>
    [Theory]
    [InlineData("""{"result":false,"token":"t0ken"}""")]
    [InlineData("""{"result":true,"token":""}""")]
    [InlineData("<html>")]
    [InlineData("")] // no answer: the player breaks it off
    public void Without_a_token_nothing_opens(string answer)
    {
        _token = answer;
        bool? finished = null;
        _bench.Game.OttOpenWeb(Address("site"), done => finished = done, POrvSitePageConfig.Default, ResumePhase.NONE);
        // The first request is still under way, so a second one is refused at once.
        Assert.False(_bench.Game.OttOpenWeb(Address("other"), null, POrvSitePageConfig.Default, ResumePhase.NONE));
        if (answer.Length == 0)
        {
            Road.Frames(3);
            Assert.True(_bench.Game.isOpen_ExclusiveWindow());
            _bench.Game.close_ExclusiveWindow();
        }
        Road.Until(() => finished is not null);
        Assert.False(finished);
        Assert.Empty(_opened);
        Road.Frames(1);
        Assert.Null(Road.Find<DialogConnectingWindow>());
    }

    /// <summary>
    /// In the expected text "|" separates the lines of the view and "*" stands for its "More" line.
    /// A link appears within its text and again as a line of its own; with a javascript, file or
    /// malformed address it gets no such line, though its words stay. A heading equal to the title
    /// is left out, and so are scripts, styles and comments. Line breaks in the source become
    /// spaces unless pre-line keeps them.
    /// </summary>
    [Theory]
    [InlineData("<title>T</title><h1>T</h1><p>a\n b &lt;c&gt;<br>d</p>", "a b <c>\nd")]
    [InlineData("""<p>See <a href="/x">this</a> and <a href='//h/y'>that</a>.</p>""", "See this and that.|this|that")]
    [InlineData("""<a href="javascript:x">a</a><a href="file:///etc/passwd">b</a><p><a href=z>c</a>""", "ab|c")]
    [InlineData("<script>if (a < b) {}</script><style>p{}</style><!-- <p>no</p> --><ul><li>x</ul>1 < 2", "・x|1 < 2")]
    [InlineData("""<p style="white-space: pre-line">a""" + "\nb</p><form><button>Go</button></form>", "a\nb|*")]
    [InlineData("<p title='", "*")]
    [InlineData("<a href='game://['></a><p>a", "a")]
    public void A_page_shows_its_texts_and_its_links_to_the_web(string html, string shown)
    {
        _page = html;
        Open();
        string[] lines = [.. Content.Select(static line => line.Name == "More" ? "*" : line.GetBelow<Label>()!.Text)];
        Assert.Equal(shown, string.Join('|', lines));
    }

    /// <summary>One label would lay out a megabyte at once.</summary>
    [Fact]
    public void A_long_text_is_shown_in_parts()
    {
        // 20,000 characters, while no label may hold more than 4001.
        _page = string.Concat(Enumerable.Repeat("word ", 4000));
        Open();
        Assert.All(Content, static line => Assert.InRange(line.GetBelow<Label>()!.Text.Length, 1, 4001));
    }

    /// <summary>Links without words, all in one line.</summary>
    [Fact]
    public void A_page_has_an_end()
    {
        _page = string.Concat(Enumerable.Repeat("<a href='//h'></a>", 5000));
        Open();
        // The lower bound shows that links without words still make lines, the upper one that 5000
        // of them are cut off.
        Assert.InRange(Content.Count(), 100, 500);
    }

    [Fact]
    public void What_a_page_says_is_heard_until_it_closes()
    {
        _page = "<a href='game:'>0</a><br><a href='game:%00x'>1</a><br><a href='game:dance'>2</a><br><a href='game:openweb:file:///x'>3</a><br><a href='game:close'>4</a>";
        List<string> heard = [];
        int closed = 0;
        MirelWebView view = Open(said => heard.Add(said), () => closed++);
        // The buttons are collected before any is pressed, because the last one closes the view.
        Button[] links = [.. Content.Where(static line => line.Name == "Link").Select(static line => line.Get<Button>()!)];
        Array.ForEach(links, static link => link.OnClick.Run());
        view.OnCloseWebView();
        // An empty message and one with a control character are not passed on. "openweb" with a
        // file address is heard as text, but nothing reaches the browser. Messages starting with
        // "ua=" belong to no link and are filtered out.
        Assert.Equal(["dance", "openweb:file:///x", "close"], heard.Where(static said => !said.StartsWith("ua=", StringComparison.Ordinal)));
        // The page has closed the view already, so the second close is not reported again.
        Assert.Equal(1, closed);
        Assert.Empty(_opened);
        Road.Frames(1);
        Assert.False(view.Live());
    }

    /// <summary>It comes with a picture and without a script.</summary>
    [Fact]
    public void A_page_of_the_game_is_copied_with_what_belongs_to_it_and_none_leaves_its_folder()
    {
        using var data = new OwnDataFolder();
        using var files = new OwnBuiltIn(("my pages/a b.html", "<p>own</p>"), ("my pages/a b.jpg", "picture"));
        Open(url: "my pages/a b.html");
        Assert.Equal("own", Assert.Single(Content).GetBelow<Label>()!.Text);
        // The page does not mention the picture. It is copied because it lies beside the page
        // under the same name.
        Assert.Equal("picture", File.ReadAllText(Path.Combine(App.DataFolder, "my pages", "a b.jpg")));
        File.WriteAllText(Path.Combine(App.DataFolder, "mine.json"), "own");
        // One path climbs out of the folder, the other names a file that was put straight into the
        // data folder. Neither may show the text "own".
        foreach (string other in (string[])["../../secret.html", "mine.json"])
        {
            Open(url: other);
            Assert.DoesNotContain(Content, static line => line.GetBelow<Label>()!.Text == "own");
        }
    }

    /// <summary>
    /// Looked up anew at each use, so it follows the view that is open at that moment.
    /// </summary>
    private static IEnumerable<Node> Content => Scene.Find("WebViewObject")!.GetBelow<ScrollColumn>()!.Content.Node.Children;

    private MirelWebView Open(Action<string>? heard = null, Action? closed = null, string url = "")
    {
        // An earlier view goes first, or the wait below would be satisfied by its node.
        Scene.DestroyNow(Road.Find<MirelWebView>()?.Node);
        Assert.True(_bench.Game.openWebView(url.Length > 0 ? url : Address("page"), heard, closed, windowTitle: ""));
        Road.Until(static () => Scene.Find("WebViewObject") is { ActiveInScene: true });
        return Road.Find<MirelWebView>()!;
    }

    private string Address(string page) => page.StartsWith("http", StringComparison.Ordinal) ? page : _portal.Url + page;

    private void Note(LogLevel level, string line) => _log.Add(line);
}
