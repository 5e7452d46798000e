/*
 * Steps AutoConnect by hand, with GameBench answering for the network library. State sets what
 * IRMQ.getState answers, Frames calls proceed, and the bench's Asked shows which library methods
 * were called. The constructor leaves a portal session that is still fresh, so a test goes
 * straight to connecting; Ask clears that session and puts a LoopServer in the portal's place.
 * Some of the addresses are static, so Dispose empties them for the tests that follow.
 */
using Engine;
using RMQ;
using util;
using Xunit;
using yxMobile;
using static yxMobile.AutoConnect;

namespace ClientTests;

public sealed class AutoConnectTests : IDisposable
{
    private readonly GameBench _bench = new();
    private readonly AutoConnect _auto = new();

    public AutoConnectTests()
    {
        // A fixed answer keeps the tests independent of the network of the machine they run on.
        Device.FixedReachability = Reachability.LocalNetwork;
        (GameDataSet.m_GameServerURI, GameDataSet.m_LastGameServerURI) = ("/gs1/", "");
        Game.m_connectionType = GameDataSet.CONNECTION_WEBSOCKET;
        Game.m_connectionWebSocketDomain = "ws://host";
        // The session is stamped with the present time. Without a valid one AutoConnect would turn
        // to the portal first, which is what Ask brings about by clearing it.
        Game.setQuillMarchSessionId("session", wrap.JavaSystem.currentTimeMillisStatic());
        _auto.cleanup();
        State(IRMQState.IRMQ_STATE_READY);
        // The request to connect is reported as accepted; whether the connection then stands is
        // told separately, through State.
        _bench.Answers[nameof(IRMQ.connectReqWebSocket)] = true;
    }

    private GameDataSet Game => _bench.Game;

    public void Dispose()
    {
        (GameDataSet.m_GameServerURI, GameDataSet.m_LastGameServerURI, GameDataSet.m_ServerWsPort) = ("", "", "");
        Util.httpRequestDispose();
        Device.FixedReachability = null;
        _bench.Dispose();
    }

    [Fact]
    public void It_connects_and_waits_for_the_login()
    {
        GameDataSet.m_ServerWsPort = "5080";
        _auto.UseConnect = USE_CONNECT.ON;
        Frames(2);
        Assert.Equal((CONNECT_PHASE.CONNECT_WAIT, CONNECT_STATE.CONNECTING), (_auto.ConnectPhase, _auto.ConnectState));
        Assert.Equal("ws://host:5080" + GameDataSet.getWebSocketGameServerUri() + "a", _auto.ConnectUrl);
        Assert.Contains(nameof(IRMQ.addObserver), _bench.Asked);
        Game.m_NetworkManager_lastGameMode_sub = GameDataSet.LASTGAMEMODESUB_CONNECTREQ_AUTO_CONNECT;
        Game.StartLoginWait();
        // The bench's clock jumps 79.9 seconds ahead, and the wait for the login must still be
        // running after that.
        _bench.Clock.Pass(79.9);
        Frames(2);
        Assert.Equal(CONNECT_STATE.LOGINING, _auto.ConnectState);
        // The login's result and the state UP are both set before the next frame, which then
        // counts as connected.
        _auto.loginResultOK();
        State(IRMQState.IRMQ_STATE_UP);
        Frames(1);
        Assert.True(_auto.isConnected());
        State(IRMQState.IRMQ_STATE_CONNECTFAIL);
        Frames(1);
        Assert.Equal(CONNECT_STATE.CONNECTED_ERROR, _auto.ConnectState);
        // Switching off and on again does not clear an error after a connection. DETACH does: it
        // puts phase and state back to NONE.
        _auto.UseConnect = USE_CONNECT.OFF;
        _auto.UseConnect = USE_CONNECT.ON;
        Frames(1);
        Assert.Equal(CONNECT_STATE.CONNECTED_ERROR, _auto.ConnectState);
        _auto.UseConnect = USE_CONNECT.DETACH;
        Assert.Equal((CONNECT_PHASE.NONE, CONNECT_STATE.NONE), (_auto.ConnectPhase, _auto.ConnectState));
    }

    /// <summary>
    /// A connection that is up is taken over within one frame. One that is half made counts as an
    /// error. In neither case may a second request to connect go out.
    /// </summary>
    [Theory]
    [InlineData(IRMQState.IRMQ_STATE_UP, CONNECT_STATE.CONNECTED)]
    [InlineData(IRMQState.IRMQ_STATE_CONNECTING, CONNECT_STATE.CONNECT_ERROR)]
    public void A_connection_that_is_there_is_used_or_dropped(int state, CONNECT_STATE expected)
    {
        State(state);
        _auto.UseConnect = USE_CONNECT.ON;
        Frames(1);
        Assert.Equal(expected, _auto.ConnectState);
        Assert.DoesNotContain(nameof(IRMQ.connectReqWebSocket), _bench.Asked);
    }

    [Fact]
    public void A_session_that_was_still_there_needs_no_login()
    {
        _auto.UseConnect = USE_CONNECT.ON;
        Frames(2);
        State(IRMQState.IRMQ_STATE_UP);
        // A resumed session takes the place of loginResultOK, which this test does not call.
        _bench.Answers[nameof(IRMQ.getSessionType)] = IRMQState.SessionType.Resession;
        Frames(1);
        Assert.True(_auto.isConnected());
    }

    [Fact]
    public void An_old_portal_session_is_renewed_first()
    {
        using var server = new LoopServer(static _ => (200, """{"qlmrauth":{"result":1,"session_id":"new","game_uid":"7","fs_uri":"/gs2/","fs_port":9}}"""));
        // CONNECT_WAIT is reached after the portal's answer has been taken in, so the new session,
        // player, address and port must be in place by then.
        Ask(server, () => _auto.ConnectPhase == CONNECT_PHASE.CONNECT_WAIT);
        Assert.Equal(("new", "7", "/gs2/", 9), (Game.getQuillMarchSessionId(), Game.getGameUid(), GameDataSet.m_GameServerURI, Game.m_connectionTCPPort));
    }

    /// <summary>
    /// A refusal, 5 or 6, is final after one request, and 5 has a state of its own. Status 500,
    /// sent here for result 0, is tried three times before it becomes an error. The refusal's body
    /// is no complete JSON, and its result is read all the same.
    /// </summary>
    [Theory]
    [InlineData(5, CONNECT_STATE.QLMR_AUTH_ACCOUNT_ERROR, 1)]
    [InlineData(6, CONNECT_STATE.QLMR_AUTH_ERROR, 1)]
    [InlineData(0, CONNECT_STATE.QLMR_AUTH_ERROR, 3)]
    public void The_portal_refuses_or_fails(int result, CONNECT_STATE state, int asked)
    {
        using var server = new LoopServer(_ => result == 0 ? (500, "") : (200, $"\"qlmrauth\",\"result\":{result},"));
        Ask(server, _auto.isError);
        Assert.Equal((state, asked), (_auto.ConnectState, server.All.Count));
    }

    /// <summary>
    /// The return value tells whether AutoConnect deals with the error itself; if not, the phase
    /// stays as it was. The phase counts too: CONNECTFAIL is left to others while CONNECTED, but
    /// handled in CONNECTED_ERROR. The last error is recorded in either case.
    /// </summary>
    [Theory]
    [InlineData(IRMQState.IRMQ_STATE_INTERRUPTEDIO, CONNECT_PHASE.CONNECT_WAIT, false, CONNECT_PHASE.CONNECT_WAIT)]
    [InlineData(IRMQState.IRMQ_STATE_MEAINTENANCE, CONNECT_PHASE.CONNECT_WAIT, true, CONNECT_PHASE.CONNECT_ERROR)]
    [InlineData(IRMQState.IRMQ_STATE_CONGESTION, CONNECT_PHASE.CONNECTED, false, CONNECT_PHASE.CONNECTED)]
    [InlineData(IRMQState.IRMQ_STATE_NO_SERVER, CONNECT_PHASE.CONNECT_WAIT, true, CONNECT_PHASE.CONNECT_ERROR)]
    [InlineData(IRMQState.IRMQ_STATE_CONNECTFAIL, CONNECT_PHASE.CONNECTED, false, CONNECT_PHASE.CONNECTED)]
    [InlineData(IRMQState.IRMQ_STATE_CONNECTFAIL, CONNECT_PHASE.CONNECTED_ERROR, true, CONNECT_PHASE.CONNECTED_ERROR)]
    [InlineData(IRMQState.IRMQ_STATE_ONMAP_TIMEOUT, CONNECT_PHASE.CONNECT_WAIT, false, CONNECT_PHASE.CONNECT_WAIT)]
    public void Some_errors_are_its_own(int error, CONNECT_PHASE phase, bool handled, CONNECT_PHASE after)
    {
        _auto.changeConnectPhase(phase);
        Assert.Equal(handled, _auto.RMQStateError(error));
        Assert.Equal((after, error), (_auto.ConnectPhase, _auto.getLastErrorState()));
        Assert.Equal((error == IRMQState.IRMQ_STATE_NO_SERVER, error == IRMQState.IRMQ_STATE_MEAINTENANCE), (_auto.isNoGsError(), _auto.isMaintenance()));
        // With the trap mode on, the same CONNECTFAIL while CONNECTED is handled after all.
        _auto.setConnectedConnectFailTrapMode(true);
        _auto.changeConnectPhase(CONNECT_PHASE.CONNECTED);
        Assert.True(_auto.RMQStateError(IRMQState.IRMQ_STATE_CONNECTFAIL));
    }

    [Fact]
    public void The_portals_answer_is_spread_over_the_game()
    {
        var reply = new QuillmarchAuth.ResultData
        {
            m_result = 8,
            m_gameUid = "7",
            m_fsUri = "/a/",
            m_popupInfo = """{"popupinfo":{"url":"http%3A%2F%2Fa","version":"2","interval":3,"update_date":null}}""",
            m_connectInfo = """{"connectinfo":{"status":0,"session_id":"x"}}""",
            m_slGetData = """{"server_info":{"my_character_num":2,"server_num":1,"server_0_name":"A"},"fe_server_info":{"fe_server_num":0}}""",
        };
        string before = GameDataSet.connectSessionId;
        // With the first flag false the session stays "session"; the same reply with true brings
        // in "s1".
        _auto.updateAuthStatus(reply, "s1", false, true, false);
        Assert.Equal("session", Game.getQuillMarchSessionId());
        _auto.updateAuthStatus(reply, "s1", true, true, false);
        Assert.Equal(("s1", "7", "/a/", 2),
            (Game.getQuillMarchSessionId(), Game.getGameUid(), GameDataSet.m_GameServerURI, Game.getMyCharacterNum()));
        // The popup's address arrives percent-encoded and is stored decoded. The session id inside
        // the connect info, which has status 0, must not replace the present one.
        Assert.Equal(("http://a", before), (Game.strPopupURL, GameDataSet.connectSessionId));
        // A reply that lists no server still renews the session, but the earlier address "/a/" and
        // the count of two characters stay.
        reply.m_fsUri = "/b/";
        reply.m_slGetData = "server_info\"server_num\":0,";
        _auto.updateAuthStatus(reply, "s2", true, true, false);
        Assert.Equal(("s2", "/a/", 2), (Game.getQuillMarchSessionId(), GameDataSet.m_GameServerURI, Game.getMyCharacterNum()));
    }

    private void Ask(LoopServer server, Func<bool> done)
    {
        ORV_url.loadAccessUrl(ORV_url.ACCESS_TYPE.CONNECT_DEV, true);
        // This must follow loadAccessUrl, which fills the table of addresses in which the one for
        // sign-in is replaced.
        ORV_url.replaceAccess(ORV_url.ACCESS_INDEX.BASE_AUTH, server.Url);
        Game.clearQlmrLoginSession();
        ResourceBench.Finish(HeldModels.load()); // the answer waits for them
        _auto.UseConnect = USE_CONNECT.ON;
        // The requests are real ones, so the loop gives them real time, up to ten seconds, while
        // the pauses between tries pass on the bench's clock at half a second a turn.
        Assert.True(SpinWait.SpinUntil(() =>
        {
            _bench.Clock.Pass(Util.httpResponseProgress() == 1 ? 0.5 : 0); // only between requests: one that is under way would time out
            Thread.Sleep(1);
            _auto.proceed();
            return done();
        }, 10000));
    }

    private void State(int state) => _bench.Answers[nameof(IRMQ.getState)] = state;

    /// <summary>
    /// No time passes on the bench's clock here; a test that needs it calls Pass.
    /// </summary>
    private void Frames(int count)
    {
        for (int i = 0; i < count; i++)
        {
            _auto.proceed();
        }
    }
}
