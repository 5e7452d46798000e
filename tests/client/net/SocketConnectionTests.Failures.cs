/*
 * Drives a client over a lasting connection into silence, timeouts, refusals and damaged frames,
 * and checks the state and error reason it ends in. GoUp or Connect starts the session,
 * Server.Script or hand-made frames cause the trouble, and Clock.Pass with Frame or Until brings
 * the client to notice it. A script that returns true keeps the server from answering a request;
 * false leaves the request to the server. INTERRUPTEDIO can be resumed on a new socket, while
 * CONNECTFAIL is the end of the connection.
 */
using Wire;
using Xunit;
using static RMQ.IRMQState;
using static Wire.FrontServerCodes;

namespace ClientTests;

/// <summary>What can happen to a lasting connection.</summary>
public abstract partial class SocketConnectionTests
{
    /// <summary>
    /// In seconds of the test clock. The limit itself is still allowed: 60 leaves a TCP connection
    /// up, 60.001 interrupts it.
    /// </summary>
    private int LongestSilence => Carrier == Carrier.WebSocket ? 180 : 60;

    [Fact]
    public void After_long_silence_the_session_goes_on_over_a_new_socket()
    {
        GoUp();
        // Swallows the client's requests, so that nothing comes back and the silence is real.
        Server.Script = static _ => true;
        Clock.Pass(LongestSilence);
        Frame();
        Assert.Equal(IRMQ_STATE_UP, Client.getState());
        Clock.Pass(0.001);
        Frame();
        Until(IRMQ_STATE_INTERRUPTEDIO);
        // Must come before Resume, or the new socket would get no answer either.
        Server.Script = static _ => false;
        Assert.True(Resume());
        Until(IRMQ_STATE_UP);
        Until(() => Server.Opened == 2 && Server.Requests.Any(r => r.Line == Server.Last));
        // The first request on the new socket is a heartbeat with the known session key, not a
        // login: that is how the session goes on.
        FrontServer.Request beat = Server.Requests.First(r => r.Line == Server.Last);
        Assert.Equal(DPOH_CLIENT_HEARTBEAT, beat.Code);
        Assert.Equal(FrontServer.SessionKey, beat.Data[4..20]);
        Assert.True(GamePacket.TryRead(beat.Data.AsSpan(24), out GamePacket packet));
        Assert.Equal((FrontServer.SessionId, FrontServer.Pass), (packet.SessionId, packet.Pass));
        Assert.True(Say(1, 1));
        Assert.False(Resume());
    }

    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    public void A_line_that_breaks_during_the_change_of_game_server_is_opened_again_first(int callsBefore)
    {
        GoUp();
        for (int i = 0; i < callsBefore; i++, Frame())
        {
            Assert.False(ChangeGameServer(9));
        }
        Clock.Pass(LongestSilence + 1);
        Frame();
        // ChangeGameServer is polled until it reports true. The result of Resume is dropped, as it
        // is called just in the interrupted state.
        Until(() =>
        {
            _ = Client.getState() == IRMQ_STATE_INTERRUPTEDIO && Resume();
            return ChangeGameServer(9);
        });
        Until(IRMQ_STATE_UP);
        // Two means that one new socket was enough for both the repair and the change.
        Assert.Equal(2, Server.Opened);
    }

    [Fact]
    public void A_login_that_is_not_answered_ends_after_30_seconds_and_the_next_after_60()
    {
        Server.Script = static _ => true;
        // The wait doubles once, from 30 to 60, and stays there; Restart does not set it back.
        foreach (int seconds in new[] { 30, 60, 60 })
        {
            Connect();
            // The login must have reached the server before the clock moves. The list is then
            // emptied, so that the next round waits for its own login.
            Until(() => !Server.Requests.IsEmpty);
            Server.Requests.Clear();
            Clock.Pass(seconds - 0.001);
            Frame();
            Assert.Equal(IRMQ_STATE_CONNECTING, Client.getState());
            Clock.Pass(0.001);
            Frame();
            Assert.Equal((IRMQ_STATE_CONNECTFAIL, ERROR_REASON.SESSION_CREATE_TIMEOUT), (Client.getState(), Client.getErrorReason()));
            Restart();
        }
    }

    [Fact]
    public void A_portal_session_that_is_none_fails_at_once()
    {
        // No time passes on the clock here, so the failure cannot be the timeout.
        Connect(portalSession: "short");
        Until(IRMQ_STATE_CONNECTFAIL);
        Assert.Equal(ERROR_REASON.SESSION_CREATE_REQ, Client.getErrorReason());
    }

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
        // A negative position counts from the end, so -1 is the last byte. Xor with a value other
        // than zero is sure to change the byte; 32 ^ 5 would turn 32 into 5.
        frame[at < 0 ? frame.Length + at : at] ^= with;
        Server.Last!.Send(frame);
        Until(() => Client.getState() != IRMQ_STATE_UP);
        Assert.Equal((IRMQ_STATE_CONNECTFAIL, error), (Client.getState(), Client.getErrorReason()));
        // Checked both ways: the memo must have this text on a web socket and must lack it on TCP.
        Assert.Equal(Carrier == Carrier.WebSocket, Client.getErrorReasonMemo().Contains(",logStack:{[["));
    }

    [Fact]
    public void Records_that_are_cut_short_end_the_connection_with_their_own_reason()
    {
        GoUp();
        Server.Last!.Send(Server.Make(static to =>
        {
            // Frame and block are closed in the regular way, so the fault shows when the record
            // inside is read, with a reason other than those of a damaged frame.
            int frame = ServerFrame.Open(to, C2W_TCP_CMD_COMMAND), block = ServerFrame.OpenBlock(to);
            to.U16(FS_RESULT_SENDDATA).I32(100).U8(1).U16(2);
            ServerFrame.CloseBlock(to, block);
            ServerFrame.Close(to, frame);
        }));
        Until(() => Client.getState() != IRMQ_STATE_UP);
        Assert.Equal((IRMQ_STATE_CONNECTFAIL, ERROR_REASON.RECV_PROCEED_BUFF_READ_SIZE), (Client.getState(), Client.getErrorReason()));
    }

    [Fact]
    public void The_first_bad_answer_after_coming_back_only_interrupts()
    {
        GoUp();
        Client.onApplicationPause(false);
        byte[] frame = Server.Make(static to => ServerReply.Nothing(to));
        frame[7] = 1;
        Server.Last!.Send(frame);
        Until(IRMQ_STATE_INTERRUPTEDIO);
        Assert.True(Resume());
        // Both conditions are needed: Server.Last must be the new socket before the same frame is
        // sent again.
        Until(() => Client.getState() == IRMQ_STATE_UP && Server.Opened == 2);
        // The first bad answer has used up the leniency, so the same frame is now fatal.
        Server.Last!.Send(frame);
        Until(IRMQ_STATE_CONNECTFAIL);
    }

    [Fact]
    public void Before_the_first_login_no_old_session_can_be_known() => A_refused_login_tells_why_and_the_next_one_may_ask_for_a_reset(
        FS_LOGIN_STATE_RESESSION, 0, IRMQ_STATE_CONNECTFAIL, ERROR_REASON.FS_LOGIN_STATE_RESESSION, resets: true);
}
