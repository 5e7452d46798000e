/*
 * Covers the game's visits to a browser: starting and ending one, the addresses of numbered pages,
 * the token asked for before a signed-in visit, and the window that asks first. App.Browser is
 * replaced by a function that notes each address, so nothing is really opened. A visit starts on a
 * later frame and ends when focus returns, the page is closed or opening fails, so the tests step
 * the frame loop between actions. The settings they change are static, and Dispose puts them back.
 */
using Engine;
using Widgets;
using Xunit;
using yxMobile;

namespace ClientTests;

public sealed class BrowserTests : IDisposable
{
    private readonly List<string> _opened = [];
    private readonly AppInfo.BUILD_TYPE _build = AppInfo.buildSetting;

    public BrowserTests()
    {
        App.Browser = url =>
        {
            _opened.Add(url);
            // An address that ends in "none" counts as one that the device could not open.
            return !url.EndsWith("none", StringComparison.Ordinal);
        };
        UiRoot.Open();
    }

    public void Dispose()
    {
        App.Browser = null;
        AppInfo.buildSetting = _build;
        Device.FixedReachability = null;
        ORV_url.LocalServer = "";
        // Loaded after LocalServer is emptied, so that no address of the test's own server stays
        // behind for later tests.
        ORV_url.loadAccessUrl(ORV_url.getCurrentAccessType(), true);
        Scene.Clear();
    }

    [Fact]
    public void One_visit_at_a_time_and_the_player_is_back_when_the_window_is()
    {
        BrowserControllerSW browser = new Node("GameLoop").Add(new BrowserControllerSW());
        browser.StartBrowser2("https://a", "", 0, false);
        // Ignored, because the first visit is not over; this address never appears in the list at
        // the end.
        browser.StartBrowser2("https://b", "", 0, false);
        FrameLoop.Run(0.03);
        // Losing focus means that the browser is in front. The touch mask stays up until focus
        // comes back.
        App.TellFocus(false);
        Assert.Equal((BrowserControllerSW.BrowserStat.OpenBrowser, false, true),
            (browser.GetBrowserStat, browser.IsBackFromBrowser, browser.m_touchMask!.Active));
        App.TellFocus(true);
        Assert.Equal((true, false), (browser.IsBackFromBrowser, browser.m_touchMask.Active));
        browser.StartBrowser2("https://c", "", 0, false);
        // The visit is reset before a frame has run, so its address is never opened and the next
        // visit can start.
        browser.ResetStat();
        browser.StartBrowser2("https://none", "", 0, false);
        FrameLoop.Run(0.03);
        // Opening failed, so the player counts as back without any change of focus.
        Assert.True(browser.IsBackFromBrowser);
        Assert.Equal(["https://a", "https://none"], _opened);
    }

    /// <summary>
    /// Page 1000 ends with the given parameters and no jump_id, while page 13 leaves them out and
    /// carries the second argument, 42, as cid.
    /// </summary>
    [Theory]
    [InlineData(1000, "&p=1", "branchId=Profile&leafId=MyPage&connect_app_id=1&p=1")]
    [InlineData(13, "&p=1", "branchId=Profile&leafId=PlayLogView&cid=42&connect_app_id=1&jump_id=13")]
    [InlineData(30, "", "?connect_app_id=1&jump_id=30")]
    public void Pages_of_the_portal_have_numbers(int index, string param, string end)
    {
        AppInfo.buildSetting = AppInfo.BUILD_TYPE.BUILD_CONNECT_REAL;
        Assert.EndsWith(end, BrowserControllerSW.getURL(index, 42, param));
    }

    [Fact]
    public void Development_has_pages_of_its_own_and_a_wrong_number_has_none()
    {
        AppInfo.buildSetting = AppInfo.BUILD_TYPE.BUILD_CONNECT_DEV;
        Assert.EndsWith("?bid=Profile&lid=MyPage&connect_app_id=1&jump_id=7", BrowserControllerSW.getURL(7, 0, ""));
        Assert.Contains($"/sns/index.php?siteId={AppInfo.siteId}&branchId=BASE_Comment", BrowserControllerSW.getURL(22, 0, ""));
        // A number without a page gives an empty address and no exception.
        Assert.Equal(("", ""), (BrowserControllerSW.getURL(49, 0, ""), BrowserControllerSW.getURL(-1, 0, "")));
    }

    /// <summary>
    /// A missing token stands for failure: either the answer says so with status 200, or the status
    /// is 500 whatever the body holds.
    /// </summary>
    [Theory]
    [InlineData(200, """{"result":true,"token":"t1"}""", "t1")]
    [InlineData(200, """{"result":false}""", null)]
    [InlineData(500, "true", null)]
    public void A_signed_in_visit_asks_for_a_token_first_and_a_failure_ends_it_with_a_notice(int status, string answer, string? token)
    {
        using var bench = new GameBench();
        // Point updates get a fixed answer of their own, so the row's answer goes to the token
        // request.
        using var portal = new LoopServer(asked => asked.Path.Contains("UpdatePoint", StringComparison.Ordinal)
            ? (200, """{"respondFlag":"1","nowPoints":"3"}""")
            : (status, answer));
        (AppInfo.buildSetting, Device.FixedReachability) = (AppInfo.BUILD_TYPE.BUILD_CONNECT_DEV, Reachability.LocalNetwork);
        ORV_url.LocalServer = new Uri(portal.Url).Authority;
        ORV_url.loadAccessUrl(ORV_url.getCurrentAccessType(), true);
        new Node("points").Add<HttpRequestToConnectAPI>();
        BrowserControllerSW browser = new Node("GameLoop").Add(new BrowserControllerSW());
        browser.StartBrowser2("https://a", "", 0, true);
        // Either outcome ends the wait: a page was opened or a notice came up.
        Road.Until(() => _opened.Count > 0 || Road.Find<FinderMessageBox>() is not null);
        Assert.EndsWith("leafId=GetOnetimeToken&connect_app_id=1", portal.All[^1].Path);
        // With a token the visit is still going on and keeps touches blocked; after a failure the
        // mask must be gone, or the notice could not be tapped.
        Assert.Equal(token is not null, browser.m_touchMask!.Active);
        if (token is null)
        {
            Road.Find<FinderMessageBox>()!.tapOKButton();
        }
        else
        {
            // A successful visit ends by the page's own "close", a failed one by the OK of its
            // notice. Both must lead to the same idle state.
            browser.WebviewCallback("close");
        }
        Road.Frames(3);
        Assert.Equal((BrowserControllerSW.BrowserStat.None, true), (browser.GetBrowserStat, browser.IsBackFromBrowser));
        Assert.Null(Road.Find<FinderMessageBox>());
    }

    [Fact]
    public void A_page_opens_after_a_yes()
    {
        int finished = 0;
        JumpBrowserConfirmWindow.Create("https://a", false, false, 0, 0, () => finished++);
        Node window = ZQUITools.FindUIRoot(true)!.Children[0];
        Assert.False(window.Get<JumpBrowserConfirmWindow>()!.m_urlLabel.Node.Active);
        window.FindBelow("BtnNo")!.Get<Button>()!.OnClick.Run();
        Assert.Empty(_opened);
        FrameLoop.Run(0.03);
        JumpBrowserConfirmWindow.Create("https://a", false, true, 0, 0, () => finished++);
        ZQUITools.FindUIRoot(true)!.FindBelow("BtnYes")!.Get<Button>()!.OnClick.Run();
        // The callback ran for No and for Yes, which makes two, but only Yes opened the address.
        Assert.Equal(("https://a", 2), (Assert.Single(_opened), finished));
    }
}
