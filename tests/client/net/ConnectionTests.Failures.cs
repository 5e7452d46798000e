/*
 * Runs a client against a scripted front server and checks what it reports after refusals,
 * throttling, maintenance and nonsense. A test sets Server.Script or calls RefuseGame before
 * Connect, so that the answer is in place when the first request arrives; Until and Frame then let
 * the client work until a state or counter shows the outcome. A script that returns true has dealt
 * with the request itself, while false hands it to the server's ordinary answer. Going back to a
 * script that returns false is how a test lets the client in after a refusal.
 */
using Wire;
using Xunit;
using static RMQ.IRMQState;
using static Wire.FrontServerCodes;

namespace ClientTests;

/// <summary>What can happen to a connection, and how the client comes out of it. The clock is moved instead of waiting.</summary>
public abstract partial class ConnectionTests
{
    /// <summary>
    /// The first two rows differ just in the login state and still give the same state and error,
    /// so the reason decides those, while the login state decides whether the next login asks for a
    /// reset.
    /// </summary>
    [Theory]
    [InlineData(FS_LOGIN_STATE_ERROR, FS_LOGIN_REASON_SESSION_MAX, IRMQ_STATE_CONGESTION, ERROR_REASON.FS_LOGIN_STATE_SESSION_MAX, true)]
    [InlineData(5, FS_LOGIN_REASON_SESSION_MAX, IRMQ_STATE_CONGESTION, ERROR_REASON.FS_LOGIN_STATE_SESSION_MAX, false)]
    [InlineData(5, FS_LOGIN_REASON_MAINTENANCE, IRMQ_STATE_MEAINTENANCE, ERROR_REASON.FS_LOGIN_STATE_MAINTENANCE, false)]
    [InlineData(5, 1, IRMQ_STATE_CONNECTFAIL, ERROR_REASON.FS_LOGIN_STATE_ATTESTATION_FAILED, false)]
    public void A_refused_login_tells_why_and_the_next_one_may_ask_for_a_reset(int login, int reason, int state, ERROR_REASON error, bool resets)
    {
        Server.Script = request =>
        {
            // Answers with the refusal alone; returning true keeps the server from adding its own
            // welcome.
            request.Line.Send(Server.Make(to => ServerReply.Login(to, login, reason, FrontServer.SessionKey)));
            return true;
        };
        Connect();
        Until(state);
        Assert.Equal(error, Client.getErrorReason());
        Server.Script = static _ => false;
        Restart();
        GoUp();
        // The queue still holds the refused login, so the last one has to be looked at. Over HTTP
        // the suffix is expected to be missing in the first row too.
        Assert.Equal(resets && Carrier == Carrier.WebSocket, SessionCreate.TryRead(Server.Requests.Last(static r => r.NetType == C2W_TCP_CMD_LOGIN)
            .Data)!.Target.Extra.EndsWith("&resetResession=1"));
    }

    /// <summary>
    /// 99 stands for a reason the client has no case for: it must end in CONNECT_NG_UNKNOWN and not
    /// be ignored.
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
        // A start of 0 means that none was given and must come out as DateTime.MinValue, not as
        // 1970; the end is in Unix seconds and comes out in local time.
        RefuseGame(REASON_MAINTENANCE, 0, 1_800_000_000);
        Connect();
        Until(IRMQ_STATE_MEAINTENANCE);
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
            // Taken anew in each round, so that the wait below ends with the refusal of this round
            // and not with an earlier one.
            long seen = Statistics.m_totalRecvBytes;
            Until(() => Statistics.m_totalRecvBytes > seen);
            Frame(); // one frame of the server a step
            Clock.Pass(9.9);
            Frame();
            Frame();
            // After 9.9 seconds the client must still hold back, so there are as many requests as
            // refusals; the 9.2 seconds that follow let the next one go. Three rounds and the
            // first request make the 4 counted at the end.
            Assert.Equal(refused, Server.Requests.Count);
            Clock.Pass(9.2);
        }
        Until(IRMQ_STATE_SESSION_PER_SEC_MAX);
        Assert.Equal(4, Server.Requests.Count);
    }

    [Fact]
    public void While_the_client_waits_to_ask_again_another_game_server_may_be_chosen()
    {
        RefuseGame(REASON_SESSION_PERSEC_MAX);
        Connect();
        long seen = Statistics.m_totalRecvBytes;
        Until(() => Statistics.m_totalRecvBytes > seen);
        Frame();
        Server.Script = static _ => false;
        // The || goes on as long as the answer is false, so all three calls are made and all must
        // be turned down.
        Assert.False(ChangeGameServer(9) || ChangeGameServer(9) || ChangeGameServer(9)); // not before a step has made it ready
        Until(() => ChangeGameServer(9));
        Until(IRMQ_STATE_UP);
        FrontServer.Request asked = Server.Requests.Last(static r => r.Command == FS_CMD_CONNECT_GS);
        // The body of the command lies between 24 bytes in front and 2 behind, hence 26 less: a
        // request of 100 bytes leaves 74.
        Assert.Equal(9, ConnectGs.TryRead(asked.Data.AsSpan(24, asked.Data.Length - 26))!.GameServer);
    }

    /// <summary>Rightly sealed, with right checksums, and nonsense inside: what a faulty server would send.</summary>
    [Fact]
    public void No_results_break_the_client()
    {
        // A fixed seed repeats the same damage in each run, so a failing round can be found again.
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
            // Damage may rightly end the connection, so the client is brought back in before the
            // next round.
            if (Client.getState() != IRMQ_STATE_UP)
            {
                Restart();
                GoUp();
            }
            Say(1, round); // carries the receipt for what came before; without it the server's next bytes wait
            // Cuts the envelope off, 16 bytes in front and 4 behind. The range makes a new array,
            // so the damage below does not pile up in the samples.
            byte[] results = samples[round % samples.Length][16..^4];
            // Changes one to three bytes, as the upper bound of Next is exclusive; 0xFF and 0 are
            // favoured because they make extreme counts and lengths.
            for (int i = random.Next(1, 4); i > 0; i--)
            {
                results[random.Next(results.Length)] = (byte)(random.Next(3) switch { 0 => 0xFF, 1 => 0, _ => random.Next(256) });
            }
            long seen = Statistics.m_totalRecvBytes;
            Server.Last!.Send(Server.Make(to =>
            {
                int frame = ServerFrame.Open(to, 3), block = ServerFrame.OpenBlock(to);
                // Often cuts the results short as well, down to 2 bytes; the frame is closed
                // around what is left, so its lengths and checksums fit.
                to.Bytes(results.AsSpan(0, random.Next(2, results.Length + 1)));
                ServerFrame.CloseBlock(to, block);
                ServerFrame.Close(to, frame);
            }));
            Until(() =>
            {
                Clock.Pass(Carrier == Carrier.Http ? 1 : 0); // a refusal may make it wait before it asks again
                return Statistics.m_totalRecvBytes > seen || Client.getState() != IRMQ_STATE_UP;
            });
            // Lets the client work on what arrived. There is no Assert, since staying up and going
            // down are both allowed; an exception is what would fail the test.
            Frame();
        }
    }

    /// <summary>
    /// Lets the login through and refuses the game server in the same message. Later requests, such
    /// as a repeated connect, get the refusal alone, so the client stays refused until the script
    /// is replaced.
    /// </summary>
    private void RefuseGame(int reason, uint start = 0, uint end = 0) => Server.Script = request =>
    {
        if (request.NetType == C2W_TCP_CMD_LOGIN)
        {
            request.Line.Send(Server.Make(to =>
            {
                ServerReply.Login(to, FS_LOGIN_STATE_LOGINED, 0, FrontServer.SessionKey);
                ServerReply.Refused(to, reason, start, end);
            }));
        }
        else
        {
            request.Line.Send(Server.Make(to => ServerReply.Refused(to, reason, start, end)));
        }
        return true;
    };
}
