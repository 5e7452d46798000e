/*
 * Checks one call to the portal's point interface from the request to the moment its result can be
 * read. A local server gives the prepared answer, and the client either finishes quietly or opens
 * a message box that holds the result back until OK is tapped. The cases cover both outcomes, with
 * and without a message, and each ends with one request sent and no touch mask left active.
 */
using Engine;
using Widgets;
using Xunit;
using yxMobile;
using static yxMobile.HttpRequestToConnectAPI;

namespace ClientTests;

/// <summary>The portal is asked for points and items, one thing at a time.</summary>
public sealed class PortalPointTests : IDisposable
{
    private readonly GameBench _bench = new();

    public PortalPointTests() => UiRoot.Open();

    public void Dispose()
    {
        _bench.Dispose();
        Scene.Clear();
    }

    /// <summary>
    /// A success opens a message only for UpdateORVPoint and only if tells is true; a failure opens
    /// one in each case here. An empty body or a respondFlag of "0" is a failure in spite of status
    /// 200. The test uses the message number just to tell whether a box is expected.
    /// </summary>
    [Theory]
    [InlineData(ConnectApi.UpdateORVPoint, true, 200, """{"respondFlag":"1","nowPoints":"250"}""", Result.Success, 3454)]
    [InlineData(ConnectApi.UpdateORVPoint, false, 200, """{"respondFlag":"1","nowPoints":"250"}""", Result.Success, 0)]
    [InlineData(ConnectApi.GetItemList, true, 200, """{"respondFlag":"1"}""", Result.Success, 0)]
    [InlineData(ConnectApi.GetItemList, true, 200, "", Result.Failed, 1928)]
    [InlineData(ConnectApi.UpdateORVPoint, true, 200, """{"respondFlag":"0","nowPoints":"250"}""", Result.Failed, 1928)]
    [InlineData(ConnectApi.UpdateORVPoint, true, 500, "", Result.Failed, 1926)]
    public void A_call_ends_when_the_player_has_read_its_outcome(ConnectApi api, bool tells, int status, string answer, Result result, int message)
    {
        using var portal = new LoopServer(_ => (status, answer));
        (AppInfo.buildSetting, Device.FixedReachability) = (AppInfo.BUILD_TYPE.BUILD_CONNECT_DEV, Reachability.LocalNetwork);
        ORV_url.LocalServer = new Uri(portal.Url).Authority;
        ORV_url.loadAccessUrl(ORV_url.getCurrentAccessType(), true);
        HttpRequestToConnectAPI client = new Node("points").Add<HttpRequestToConnectAPI>();
        client.ConnectAPI(api, tells);
        // Must change nothing: the portal counts one request at the end, and the opposite tells
        // would otherwise alter whether a box opens.
        client.ConnectAPI(ConnectApi.None, !tells); // comes too late
        // Without a message the client returns to None by itself; with one it waits for the
        // player, so either state ends the wait.
        Road.Until(() => client.m_stat == NetworkStat.None || client.IsDialogOpen);
        Assert.Equal(message > 0, client.IsDialogOpen);
        if (message > 0)
        {
            // The outcome is settled but not yet handed out, so a caller that polls GetResult goes
            // on waiting while the box is open.
            Assert.Equal(Result.None, client.GetResult());
            Road.Find<FinderMessageBox>()!.tapOKButton();
            Road.Frames(2);
        }
        Assert.Equal((result, NetworkStat.None), (client.GetResult(), client.m_stat));
        // The points are read from the text "250", also when no message is shown. After a failure
        // they stay 0, even if the answer contained them.
        Assert.Equal(api == ConnectApi.UpdateORVPoint && result == Result.Success ? 250 : 0, client.m_point);
        Assert.Equal((1, false), (portal.All.Count, Scene.Find("TouchMask")?.Active ?? false));
    }
}
