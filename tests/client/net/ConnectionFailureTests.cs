/*
 * Leads a WebSocket client into silence, refusals, timeouts and damaged data, and checks the state
 * and error reason it ends in. The server's Script decides about each request: true means the
 * script has dealt with it, even by staying silent, and false leaves it to the server's usual
 * answer. A test sets the script before the request it is meant for, then runs frames until the
 * state changes. After a failure, cleanup and one frame come before the next connection, while
 * IRMQ_STATE_INTERRUPTEDIO allows a resume.
 */
using System.Reflection;
using System.Net.WebSockets;
using Engine;
using RMQ;
using Wire;
using Xunit;
using static RMQ.IRMQState;
using static Wire.FrontServerCodes;

namespace ClientTests;

/// <summary>What can happen to a connection, and how the client comes out of it. The clock is moved instead of waiting.</summary>
public sealed class ConnectionFailureTests : ConnectionBench
{
    [Fact]
    public void After_long_silence_the_session_goes_on_over_a_new_socket()
    {
        GoUp();
        // From here on the server takes every request and answers none, which makes the silence.
        Server.Script = static _ => true;
        // Exactly 180 seconds are still allowed; the millisecond added below interrupts the
        // connection.
        Clock.Pass(180);
        Frame();
        Assert.Equal(IRMQ_STATE_UP, Client.getState());
        Clock.Pass(0.001);
        Frame();
        Until(IRMQ_STATE_INTERRUPTEDIO);
        // Emptied so that the first request found later is surely one sent after the resume.
        Server.Requests.Clear();
        Server.Script = static _ => false;
        Assert.True(Client.resumeReqWebSocket());
        Until(IRMQ_STATE_UP);
        Until(() => !Server.Requests.IsEmpty);
        Assert.Equal(2, Server.Opened);
        FrontServer.Request beat = Server.Requests.First();
        Assert.Equal(DPOH_CLIENT_HEARTBEAT, beat.Code);
        // Bytes 4 to 19 hold the session key and a game packet begins at byte 24; both must still
        // name the old session, or the server would see a new player.
        Assert.Equal(FrontServer.SessionKey, beat.Data[4..20]);
        Assert.True(GamePacket.TryRead(beat.Data.AsSpan(24), out GamePacket packet));
        Assert.Equal((FrontServer.SessionId, FrontServer.Pass), (packet.SessionId, packet.Pass));
        Assert.True(Say(1, 1));
        // A connection that is up has nothing to resume.
        Assert.False(Client.resumeReqWebSocket());
    }

    [Fact]
    public void On_a_closed_socket_the_second_message_ends_the_connection()
    {
        GoUp();
        Server.Last!.Close();
        GameSocket socket = Hidden<GameSocket>(Hidden<RMQWebSocketThread>(Client, "m_thread"), "m_websocket");
        // Waits without running a frame, so the client gets no turn between the closing and its
        // first send.
        Assert.True(SpinWait.SpinUntil(() => socket.State == GameSocket.ReadyState.Closed, TimeSpan.FromSeconds(10)));
        Assert.True(Say(1, 1));
        Frame();
        Assert.Equal(IRMQ_STATE_UP, Client.getState());
        Say(1, 1);
        Frame();
        // One message into the closed socket is tolerated, as the state after the first frame
        // shows; the second one reaches the limit.
        Assert.Equal((IRMQ_STATE_CONNECTFAIL, ERROR_REASON.SOCKET_CLOSED_ERR_COUNT), (Client.getState(), Client.getErrorReason()));
        Client.cleanup();
        Frame();
        GoUp();
    }

    /// <summary>
    /// The login state, not the reason, decides about the reset: the first two rows share reason,
    /// state and error, yet only FS_LOGIN_STATE_ERROR makes the next login ask for one.
    /// </summary>
    [Theory]
    [InlineData(FS_LOGIN_STATE_ERROR, FS_LOGIN_REASON_SESSION_MAX, IRMQ_STATE_CONGESTION, ERROR_REASON.FS_LOGIN_STATE_SESSION_MAX, true)]
    [InlineData(5, FS_LOGIN_REASON_SESSION_MAX, IRMQ_STATE_CONGESTION, ERROR_REASON.FS_LOGIN_STATE_SESSION_MAX, false)]
    [InlineData(5, FS_LOGIN_REASON_MAINTENANCE, IRMQ_STATE_MEAINTENANCE, ERROR_REASON.FS_LOGIN_STATE_MAINTENANCE, false)]
    [InlineData(5, 1, IRMQ_STATE_CONNECTFAIL, ERROR_REASON.FS_LOGIN_STATE_ATTESTATION_FAILED, false)]
    [InlineData(FS_LOGIN_STATE_RESESSION, 0, IRMQ_STATE_CONNECTFAIL, ERROR_REASON.FS_LOGIN_STATE_RESESSION, true)]
    public void A_refused_login_tells_why_and_the_next_one_may_ask_for_a_reset(int login, int reason, int state, ERROR_REASON error, bool resets)
    {
        Server.Script = request =>
        {
            request.Line.Send(Server.Make(to => ServerReply.Login(to, login, reason, FrontServer.SessionKey)));
            return true;
        };
        Connect();
        Until(state);
        Assert.Equal(error, Client.getErrorReason());
        // The server answers normally again, so the second login can succeed and its request can
        // be examined.
        Server.Script = static _ => false;
        Client.cleanup();
        Frame();
        GoUp();
        // The last login is the one that counts, because the refused one is still in the list.
        Assert.Equal(resets, SessionCreate.TryRead(Server.Requests.Last(static r => r.NetType == C2W_TCP_CMD_LOGIN)
            .Data)!.Target.Extra.EndsWith("&resetResession=1"));
    }

    /// <summary>
    /// These refusals come after a successful login, so they carry CONNECT_NG errors and not
    /// FS_LOGIN ones. The 99 matches no known reason and ends as CONNECT_NG_UNKNOWN.
    /// </summary>
    [Theory]
    [InlineData(REASON_ATTESTATION_FAILED, IRMQ_STATE_CONNECTFAIL, ERROR_REASON.CONNECT_NG_ATTESTATION_FAILED)]
    [InlineData(REASON_SESSION_MAX, IRMQ_STATE_CONGESTION, ERROR_REASON.CONNECT_NG_SESSION_MAX)]
    [InlineData(REASON_SESSION_FAILED, IRMQ_STATE_SESSION_FAILED, ERROR_REASON.CONNECT_NG_SESSION_FAILED)]
    [InlineData(REASON_AUTH_FALES, IRMQ_STATE_CONNECTFAIL, ERROR_REASON.CONNECT_NG_AUTH_FAILED)]
    [InlineData(REASON_NO_SERVER, IRMQ_STATE_NO_SERVER, ERROR_REASON.CONNECT_NG_NO_SERVER)]
    [InlineData(99, IRMQ_STATE_CONNECTFAIL, ERROR_REASON.CONNECT_NG_UNKNOWN)]
    public void A_game_server_refuses(int reason, int state, ERROR_REASON error)
    {
        RefuseGame(reason);
        Connect();
        Until(state);
        Assert.Equal(error, Client.getErrorReason());
    }

    [Fact]
    public void Maintenance_has_a_beginning_and_an_end()
    {
        RefuseGame(REASON_MAINTENANCE, 0, 1_800_000_000);
        Connect();
        Until(IRMQ_STATE_MEAINTENANCE);
        // A start of 0 means that none is given and becomes DateTime.MinValue; the end is read as
        // Unix seconds and turned into local time.
        Assert.Equal(DateTime.MinValue, Client.getMainteStartTime());
        Assert.Equal(DateTimeOffset.FromUnixTimeSeconds(1_800_000_000).LocalDateTime, Client.getMainteEndTime());
    }

    [Fact]
    public void When_too_many_connect_at_once_the_client_tries_three_times_more()
    {
        RefuseGame(REASON_SESSION_PERSEC_MAX);
        Connect();
        for (int refused = 1; refused <= 3; refused++)
        {
            // The field is static and keeps the last refusal; without this the wait below would be
            // over before the new answer arrives.
            RMQWebSocketThread.m_reason = REASON_INVALID;
            Until(static () => RMQWebSocketThread.m_reason == REASON_SESSION_PERSEC_MAX);
            Clock.Pass(9.9);
            Frame();
            Frame();
            // After 9.9 seconds nothing new has been sent. The further 9.2 make 19.1 in all, by
            // which time the next try is due.
            Assert.Equal(refused, Server.Requests.Count);
            Clock.Pass(9.2);
        }
        Until(IRMQ_STATE_SESSION_PER_SEC_MAX);
        // The first request and three repeats; the fourth refusal is final.
        Assert.Equal(4, Server.Requests.Count);
    }

    [Fact]
    public void A_login_that_is_not_answered_ends_after_30_seconds_and_the_next_after_60()
    {
        Server.Script = static _ => true;
        // The longer wait holds although cleanup runs between the logins. Each limit is tested
        // from both sides: a millisecond before it the client still connects, at the limit it
        // gives up.
        foreach (int seconds in new[] { 30, 60, 60 })
        {
            Connect();
            // The request must have reached the server before the clock moves, or the timeout
            // could strike ahead of the login. Clearing the list makes the next round wait for its
            // own request.
            Until(() => !Server.Requests.IsEmpty);
            Server.Requests.Clear();
            Clock.Pass(seconds - 0.001);
            Frame();
            Assert.Equal(IRMQ_STATE_CONNECTING, Client.getState());
            Clock.Pass(0.001);
            Frame();
            Assert.Equal((IRMQ_STATE_CONNECTFAIL, ERROR_REASON.SESSION_CREATE_TIMEOUT), (Client.getState(), Client.getErrorReason()));
            Client.cleanup();
            Frame();
        }
    }

    [Fact]
    public void Nobody_at_the_address()
    {
        // The address is read while the server still lives. The bench disposes of the server once
        // more at the end, so a second Dispose has to be harmless.
        string url = Server.Url;
        Server.Dispose();
        Connect(url);
        Until(IRMQ_STATE_CONNECTFAIL);
        Assert.Equal(ERROR_REASON.CONNECT_REQ, Client.getErrorReason());
        Client.cleanup();
        FrameTime.TargetRate = 60;
        Frame();
        // This text cannot be parsed, so the host stays empty and the port 0. The client does not
        // fail in the first frame but is still connecting, and changes state only once the clock
        // has moved on.
        Connect("no address");
        Frame();
        Assert.Equal(IRMQ_STATE_CONNECTING, Client.getState());
        Clock.Pass(8);
        Until(IRMQ_STATE_SOCKETCON);
    }

    [Fact]
    public void A_portal_session_that_is_none_fails_at_once()
    {
        // Five characters in place of the usual 32; the error is that of the request itself, not
        // of an answer or a timeout.
        Connect(portalSession: "short");
        Until(IRMQ_STATE_CONNECTFAIL);
        Assert.Equal(ERROR_REASON.SESSION_CREATE_REQ, Client.getErrorReason());
    }

    [Fact]
    public void Strange_messages_are_dropped_and_the_connection_goes_on()
    {
        GoUp();
        Server.Last!.SendRaw("hello"u8.ToArray(), WebSocketMessageType.Text);
        Server.Last!.SendRaw([]);
        Server.Last!.SendRaw(new byte[100]);
        // the second one is longer than what comes
        Server.Last!.Send(Server.Make(static to => ServerReply.GameData(to, [0, 0, 0, 4, 0, 0, 0, 1, 0, 0, 9, 9, 5])));
        Until(Client.readBegin);
        // The first message reads as its length 4 and its number 1. The second claims 0x0909, or
        // 2313, bytes with a single one present, so readBegin refuses it and the connection stays
        // up.
        Assert.Equal((4, 1, false, IRMQ_STATE_UP), (Client.readInt32(), Client.readInt32(), Client.readBegin(), Client.getState()));
    }

    /// <summary>
    /// Each row changes one byte of a good frame, and the place decides which check catches it. A
    /// negative place counts from the end, so -1 is the last byte.
    /// </summary>
    [Theory]
    [InlineData(-1, 1, ERROR_REASON.RECV_PROCEED_CHECK_SUM)]
    [InlineData(20, 1, ERROR_REASON.RECV_PROCEED_CHECK_SUM)]
    [InlineData(7, 1, ERROR_REASON.RECV_PROCEED_RESPONSE_CODE)]
    [InlineData(8, 1, ERROR_REASON.RECV_PROCEED_BUFF_STACK_SIZE)]
    [InlineData(0, 1, ERROR_REASON.RECV_PROCEED_BUFF_STACK_SIZE)]
    [InlineData(11, 32 ^ 5, ERROR_REASON.RECV_PROCEED_RECV_BLOCK_SIZE)]
    public void A_damaged_frame_ends_the_connection(int at, byte with, ERROR_REASON error)
    {
        GoUp();
        byte[] frame = Server.Make(static to => ServerReply.Connected(to, 1, 2));
        // XOR with a value other than 0 changes the byte whatever it was; 32 ^ 5 turns a 32 into a
        // 5.
        frame[at < 0 ? frame.Length + at : at] ^= with;
        Server.Last!.Send(frame);
        Until(() => Client.getState() != IRMQ_STATE_UP);
        Assert.Equal((IRMQ_STATE_CONNECTFAIL, error), (Client.getState(), Client.getErrorReason()));
        Assert.Contains(",logStack:{[[", Client.getErrorReasonMemo());
    }

    [Fact]
    public void The_first_bad_answer_after_coming_back_only_interrupts()
    {
        GoUp();
        // Tells the client that the application is back in front. That buys leniency for one bad
        // answer: the first interrupts and can be resumed, the same frame sent again ends the
        // connection.
        Client.onApplicationPause(false);
        byte[] frame = Server.Make(static to => ServerReply.Nothing(to));
        // Spoils the same byte that gives RECV_PROCEED_RESPONSE_CODE in the test of damaged
        // frames.
        frame[7] = 1;
        Server.Last!.Send(frame);
        Until(IRMQ_STATE_INTERRUPTEDIO);
        Assert.True(Client.resumeReqWebSocket());
        Until(IRMQ_STATE_UP);
        Server.Last!.Send(frame);
        Until(IRMQ_STATE_CONNECTFAIL);
    }

    /// <summary>Rightly sealed, with right checksums, and nonsense inside: what a faulty server would send.</summary>
    [Fact]
    public void No_results_break_the_client()
    {
        // The fixed seed gives the same changes in every run, so a failure can be repeated.
        var random = new Random(11);
        byte[][] samples =
        [
            Server.Make(static to => ServerReply.Login(to, FS_LOGIN_STATE_RESESSION2, 0, FrontServer.SessionKey, new(1, 2, 3, 4, 5, "Meadow"))),
            Server.Make(static to => ServerReply.Connected(to, 1, 2, again: true)),
            Server.Make(static to => ServerReply.Refused(to, REASON_MAINTENANCE, 5, 6)),
            Server.Make(static to => ServerReply.GameData(to, new byte[30])),
            Server.Make(static to => ServerReply.Echo(to, 7)),
            Server.Make(static to => ServerReply.ConnectGs(to, true)),
        ];
        for (int round = 0; round < 200; round++)
        {
            // Nonsense may well end the connection, and that is allowed; the next round then
            // starts on a fresh one.
            if (Client.getState() != IRMQ_STATE_UP)
            {
                Client.cleanup();
                Frame();
                GoUp();
            }
            Say(1, round); // carries the receipt for what came before; without it the server's next bytes wait
            // Cuts off the first 16 and the last 4 bytes and keeps what lies between. The range
            // makes a new array, so the sample stays whole for its next turn six rounds later.
            byte[] results = samples[round % samples.Length][16..^4];
            // One to three bytes are overwritten, with 0xFF and 0 favoured because extreme lengths
            // and counts are likeliest to upset a reader.
            for (int i = random.Next(1, 4); i > 0; i--)
            {
                results[random.Next(results.Length)] = (byte)(random.Next(3) switch { 0 => 0xFF, 1 => 0, _ => random.Next(256) });
            }
            // Read before sending, so that the arrival of this round's frame can be told from
            // earlier traffic.
            long seen = RMQWebSocket.m_totalRecvBytes;
            Server.Last!.Send(Server.Make(to =>
            {
                int frame = ServerFrame.Open(to, 3), block = ServerFrame.OpenBlock(to);
                // Between 2 bytes and all of them are sent, so results are also cut short. Closing
                // block and frame afterwards fits the outer layers to what was really written.
                to.Bytes(results.AsSpan(0, random.Next(2, results.Length + 1)));
                ServerFrame.CloseBlock(to, block);
                ServerFrame.Close(to, frame);
            }));
            // Either the bytes have come in or the connection has ended. No certain outcome is
            // demanded; only an exception or ten seconds of standstill fails the test.
            Until(() => RMQWebSocket.m_totalRecvBytes > seen || Client.getState() != IRMQ_STATE_UP);
            Frame();
        }
    }

    /// <summary>
    /// Lets the login succeed and sends the game server's refusal right behind it; a request of
    /// another type gets the refusal alone. It returns true so that the server adds no answer of
    /// its own.
    /// </summary>
    private void RefuseGame(int reason, uint start = 0, uint end = 0) => Server.Script = request =>
    {
        if (request.NetType == C2W_TCP_CMD_LOGIN)
        {
            request.Line.Send(Server.Make(static to => ServerReply.Login(to, FS_LOGIN_STATE_LOGINED, 0, FrontServer.SessionKey)));
        }
        request.Line.Send(Server.Make(to => ServerReply.Refused(to, reason, start, end)));
        return true;
    };

    /// <summary>Nothing that the client offers tells of a closed socket before it sends.</summary>
    private static T Hidden<T>(object owner, string field) =>
        (T)owner.GetType().GetField(field, BindingFlags.Instance | BindingFlags.NonPublic)!.GetValue(owner)!;
}
