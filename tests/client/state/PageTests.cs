/*
 * Checks the addresses, forms and messages of the web pages around the game. The constructor loads
 * a small address table from built-in files, which the calls under test then use to build or open
 * pages. Session id and browser are static, so Dispose resets them between tests.
 */
using Engine;
using util;
using Xunit;
using yxMobile;
using static yxMobile.GameDataSet;

namespace ClientTests;

public sealed class PageTests : IDisposable
{
    /// <summary>
    /// Declared before the bench, so the files are in place when the bench is built; Dispose takes
    /// them down in reverse order.
    /// </summary>
    private readonly OwnBuiltIn _files = new(("AccessUrl/access_csv_list.csv", "*,CONNECT_DEV,dev.csv\n"),
        ("AccessUrl/dev.csv", "*,BASE_AUTH,https://portal.example\n*,STARTING,/start\n*,GAME,https://game.example\n"));
    private readonly GameBench _bench = new();

    public PageTests()
    {
        ORV_url.loadAccessUrl(ORV_url.ACCESS_TYPE.CONNECT_DEV, true);
        ORV_url.setCurrentAccessType(ORV_url.ACCESS_TYPE.CONNECT_DEV);
    }

    public void Dispose()
    {
        App.Browser = null;
        setConnectSessionId("", "test", false);
        _bench.Dispose();
        _files.Dispose();
    }

    [Fact]
    public void Secrets_of_the_member_check_travel_in_its_form()
    {
        setConnectSessionId("secret", "test", false);
        WWWForm form = new();
        // The address joins BASE_AUTH and STARTING from the table, while the session id goes into
        // the form's body.
        string url = _bench.Game.makeGameSessionAuthUrl(form);
        Assert.StartsWith("https://portal.example/start?bid=MirelCnct&lid=MemberCheck&platformtype=", url);
        Assert.EndsWith("&screen_type=1&gameinfoget=1&slget=1&alsend=1", url);
        Assert.DoesNotContain("secret", url);
        Assert.StartsWith("connSessId=secret&connect_id=", System.Text.Encoding.UTF8.GetString(form.data));
    }

    [Fact]
    public void An_unknown_page_or_a_portal_without_pages_opens_nothing()
    {
        Assert.False(_bench.Game.OpenWebPOrvSitePage(POrvSitePageId.None, null));
        // The table has no entry for this page, so nothing opens and the answer is false.
        Assert.False(_bench.Game.OpenWebPOrvSitePage(POrvSitePageId.NftLp, null));
    }

    [Fact]
    public void Maintenance_without_times_is_told_without_them()
    {
        DateTime end = new(2026, 5, 4, 9, 30, 0);
        Assert.DoesNotContain("@n", _bench.Game.getMaintenanceMessage(0, DateTime.MinValue, end, false));
        Assert.Contains("@n", _bench.Game.getMaintenanceMessage(0, end, end, false));
    }

    [Theory]
    [InlineData("openweb:https://a.example/x", "https://a.example/x")]
    [InlineData("openweb:file:///etc/passwd", null)]
    [InlineData("openweb:httpx://a.example", null)]
    [InlineData("https://a.example", null)]
    public void A_page_inside_the_game_can_only_open_web_pages(string said, string? opened)
    {
        string? url = null;
        // Notes the address and returns true, since the comparison follows the assignment. A
        // refused message leaves url null; httpx shows that the scheme must match as a whole.
        App.Browser = u => (url = u) == u;
        DefOnMirelWebViewCallFromJS(said);
        Assert.Equal(opened, url);
    }
}
