/*
 * Feeds GameMain.networkManager made-up states of the connection and checks what the game does
 * with them: show an error, resume, log in or go on waiting. GameBench stands in for the line: a
 * test puts return values into Answers by method name, calls networkManager, then reads the game's
 * mode and the names collected in Asked. The last test leaves the line alone and checks how the
 * address tables become the game's addresses.
 */
using RMQ;
using Xunit;
using yxMobile;
using static yxMobile.GameDataSet.GAMEMODE;

namespace ClientTests;

public sealed class ConnectionHandlingTests : IDisposable
{
    private readonly GameBench _bench = new();

    private GameDataSet Game => _bench.Game;

    public void Dispose() => _bench.Dispose();

    /// <summary>
    /// A time is how many milliseconds from now the error's start lies, and null means that no
    /// error may show. Congestion gives 30000, a failed session 3000 and maintenance 0, so 0 and
    /// null are different cases.
    /// </summary>
    [Theory]
    [InlineData(IRMQState.IRMQ_STATE_CONGESTION, ERRMESSAGE, 30000)]
    [InlineData(IRMQState.IRMQ_STATE_SESSION_FAILED, ERRMESSAGE, 3000)]
    [InlineData(IRMQState.IRMQ_STATE_MEAINTENANCE, ERRMESSAGE, 0)]
    [InlineData(IRMQState.IRMQ_STATE_CONNECTING, MAIN, null)]
    [InlineData(IRMQState.IRMQ_STATE_ONMAP_TIMEOUT, MAIN, null)]
    public void A_refused_connection_shows_its_message(int state, GameDataSet.GAMEMODE mode, int? time)
    {
        Game.setGameMode(MAIN, "test");
        _bench.Answers["getState"] = state;
        _bench.Main.networkManager();
        Assert.Equal(mode, Game.getGameMode());
        // This is compared to the millisecond, so it relies on the bench's clock standing still
        // between the call and this line.
        Assert.Equal(time is null ? 0 : wrap.JavaSystem.currentTimeMillisStatic() + time, Game.m_errMessageStartTime);
        Assert.Equal(time is null, !_bench.Asked.Contains("cleanup"));
        Assert.Equal(time is not null, Game.m_serverErrorRetryOFF); // only then the screen shows it
        Assert.Equal(time is null ? 0 : state, Game.m_errLogNet.State);
    }

    [Fact]
    public void Who_watches_the_connection_may_deal_with_an_error_which_is_recorded_still()
    {
        Game.setGameMode(MAIN, "test");
        _bench.Answers["getState"] = IRMQState.IRMQ_STATE_CONGESTION;
        // An observer that answers true has dealt with the error, so the mode stays and the line
        // is not cleaned up, unlike the same state in the test above. The log entry is written all
        // the same.
        _bench.Answers["execErrorObserver"] = true;
        _bench.Answers["getErrorReason"] = IRMQState.ERROR_REASON.CONNECT_NG_SESSION_MAX;
        _bench.Answers["getErrorReasonMemo"] = "full";
        _bench.Main.networkManager();
        Assert.Equal(MAIN, Game.getGameMode());
        Assert.DoesNotContain("cleanup", _bench.Asked);
        Assert.Contains("netState(17);netErrorReason(CONNECT_NG_SESSION_MAX, 'full');", Game.getClientErrorLog());
    }

    [Fact]
    public void An_interrupted_session_is_resumed()
    {
        _bench.Answers["getState"] = IRMQState.IRMQ_STATE_INTERRUPTEDIO;
        _bench.Main.networkManager();
        // The whole list is compared, so an extra call, such as a cleanup, or another order fails
        // too.
        Assert.Equal(["getState", "resumeReqTcp", "resumeReqWebSocket"], _bench.Asked);
    }

    [Fact]
    public void Only_a_new_session_needs_a_login()
    {
        _bench.Answers["getState"] = IRMQState.IRMQ_STATE_UP;
        Game.m_NetworkManager_lastGameMode_sub = 3;
        _bench.Main.networkManager(); // nothing takes the request yet
        Assert.Equal(3, Game.m_NetworkManager_lastGameMode_sub);
        // With a resumed session the step goes from 3 to 4 though no login request has been taken;
        // without this answer it stayed at 3.
        _bench.Answers["getSessionType"] = IRMQState.SessionType.Resession;
        _bench.Main.networkManager();
        Assert.Equal(4, Game.m_NetworkManager_lastGameMode_sub);
    }

    /// <summary>
    /// Only a line that is up keeps the halt. An interrupted one ends it after 30 seconds but stays
    /// in MAIN, while connecting and congestion lead to the zone's login. Congestion shows no error
    /// here, as it does outside a halt.
    /// </summary>
    [Theory]
    [InlineData(IRMQState.IRMQ_STATE_UP, 0, true, MAIN)]
    [InlineData(IRMQState.IRMQ_STATE_INTERRUPTEDIO, 30, false, MAIN)]
    [InlineData(IRMQState.IRMQ_STATE_CONNECTING, 0, false, ZONELOGIN)]
    [InlineData(IRMQState.IRMQ_STATE_CONGESTION, 30, false, ZONELOGIN)]
    public void On_the_way_to_another_zone_any_break_leads_to_its_login(int state, int seconds, bool stillOnTheWay, GameDataSet.GAMEMODE mode)
    {
        Game.setGameMode(MAIN, "test");
        Game.StartZoneHalt();
        _bench.Clock.Pass(seconds);
        _bench.Answers["getState"] = state;
        _bench.Main.networkManager();
        Assert.Equal((stillOnTheWay, mode), (Game.m_zoneHalt, Game.getGameMode()));
    }

    [Fact]
    public void Addresses_come_from_the_tables()
    {
        using OwnBuiltIn files = new(("AccessUrl/access_csv_list.csv", "*,CONNECT_DEV,dev.csv\n"),
            ("AccessUrl/dev.csv", "*,BASE_HTTP,https://play.example:8080/game/a/index.html\n*,BASE_WEBSOCKET,ws://127.0.0.1:9000/\n"));
        // The reload is needed because addresses loaded by an earlier test would otherwise stay in
        // use.
        ORV_url.loadAccessUrl(ORV_url.ACCESS_TYPE.CONNECT_DEV, true);
        ORV_url.setCurrentAccessType(ORV_url.ACCESS_TYPE.CONNECT_DEV);
        GameMain.SetSourceUrl();
        GameMain.SetTcpDomain();
        // Only scheme, host and port are kept of the page's address, while the web socket's
        // address is taken whole, with its last slash.
        Assert.Equal("https://play.example:8080", GameDataSet.m_domainUrl);
        Assert.Equal((GameDataSet.CONNECTION_WEBSOCKET, "ws://127.0.0.1:9000/"), (Game.m_connectionType, Game.m_connectionWebSocketDomain));
    }
}
