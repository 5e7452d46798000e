using Engine;
using Widgets;
using Xunit;
using yxMobile;

namespace ClientTests;

public sealed class BrowserTests : IDisposable
{
    private readonly List<string> _opened = [];

    public BrowserTests()
    {
        App.Browser = url =>
        {
            _opened.Add(url);
            return !url.EndsWith("none", StringComparison.Ordinal);
        };
        UiRoot.Open();
    }

    public void Dispose()
    {
        App.Browser = null;
        AppInfo.buildSetting = AppInfo.BUILD_TYPE.BUILD_CONNECT_DEV;
        Scene.Clear();
    }

    [Fact]
    public void One_visit_at_a_time_and_the_player_is_back_when_the_window_is()
    {
        BrowserControllerSW browser = new Node("GameLoop").Add(new BrowserControllerSW());
        browser.StartBrowser2("https://a", "", 0, false);
        browser.StartBrowser2("https://b", "", 0, false);
        FrameLoop.Run(0.03);
        App.TellFocus(false);
        Assert.Equal((BrowserControllerSW.BrowserStat.OpenBrowser, false, true), (browser.GetBrowserStat, browser.IsBackFromBrowser, browser.m_touchMask!.Active));
        App.TellFocus(true);
        Assert.Equal((true, false), (browser.IsBackFromBrowser, browser.m_touchMask.Active));
        browser.StartBrowser2("https://c", "", 0, false);
        browser.ResetStat();
        browser.StartBrowser2("https://none", "", 0, false);
        FrameLoop.Run(0.03);
        Assert.True(browser.IsBackFromBrowser);
        Assert.Equal(["https://a", "https://none"], _opened);
    }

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
        Assert.Equal(("https://a", 2), (Assert.Single(_opened), finished));
    }
}
