/*
 * Checks what is particular to the client over single web requests: how messages are bundled and
 * paced, what is sent while the game is busy, and which errors or silences end the connection. The
 * inherited tests run here as well. Time limits are tested by moving Clock to just before and just
 * past them, while Step runs many frames without touching the clock. Posts.Spoil replaces the
 * bytes of an answer on its way out, and Server.Script decides what the server puts into it.
 */
using Engine;
using RMQ;
using Wire;
using Xunit;
using static RMQ.IRMQState;
using static Wire.FrontServerCodes;

namespace ClientTests;

public sealed class HttpConnectionTests() : ConnectionTests(Carrier.Http)
{
    private PostServer Posts => (PostServer)Server;

    /// <summary>
    /// Whole messages are taken while they stay within about 1024 bytes: of five times 300, three
    /// go. A first message that is longer goes alone. Exactly 1024 goes if the queue ends there,
    /// but with 8 more bytes behind it just the first 512 do. A damaged length gives -1.
    /// </summary>
    [Theory]
    [InlineData("300 300 300 300 300", 900)]
    [InlineData("1300", 1300)]
    [InlineData("1300 10", 1300)]
    [InlineData("512 512", 1024)]
    [InlineData("512 512 8", 512)]
    [InlineData("512 -600", -1)]
    public void About_one_kilobyte_of_whole_messages_goes_out_together(string sizes, int together)
    {
        var queued = new ByteWriter();
        foreach (int size in sizes.Split(' ').Select(int.Parse))
        {
            // A size includes the 4 bytes of its length field: 300 becomes the number 296 and 296
            // bytes.
            queued.I32(size - 4).Bytes(new byte[Math.Abs(size) - 4]); // a negative one is damaged
        }
        Assert.Equal(together, RMQHttpThread.CutFrames(queued.Written));
    }

    [Fact]
    public void Messages_go_out_once_a_second()
    {
        GoUp();
        Assert.True(Say(1, 1));
        Until(() => Sent.Count == 1);
        Assert.True(Say(2, 2));
        Frame();
        Clock.Pass(1);
        Frame();
        // At exactly one second the second message is still held; a thousandth more releases it.
        Assert.Single(Sent);
        Clock.Pass(0.001);
        Until(() => Sent.Count == 2);
        Assert.Equal(Game(2, 2), Sent[1]);
        Assert.Equal(2, Client.sendRecvCount());
        // Just the leading digits of the time are compared, as the later ones move with the clock.
        Assert.StartsWith("/.cmd?connect_id=&t=1777863", Posts.Paths[^1]);
    }

    [Fact]
    public void Heartbeats_go_out_while_the_game_writes_and_questions_while_it_does_not()
    {
        GoUp();
        Until(() => Server.Requests.Any(static r => r.Command == FS_CMD_GSGETREPONSE));
        // Without time passing, 300 busy frames must bring no heartbeat; after the 10 seconds
        // below one has to come.
        Step(300, gameWrites: true);
        Assert.DoesNotContain(Server.Requests, static r => r.Code == DPOH_CLIENT_HEARTBEAT);
        Clock.Pass(10);
        for (int i = 0; i < 1000 && Server.Requests.Last().Code != DPOH_CLIENT_HEARTBEAT; i++)
        {
            Step(10, gameWrites: true);
        }
        Assert.Equal(DPOH_CLIENT_HEARTBEAT, Server.Requests.Last().Code);
    }

    /// <summary>
    /// The number borne falls as the rate grows: 2000 times 8 and 500 times 32 are both 16000. A
    /// rate of 0 behaves like 2000.
    /// </summary>
    [Theory]
    [InlineData(2000, 8)]
    [InlineData(500, 32)]
    [InlineData(0, 8)]
    public void So_many_empty_answers_in_a_row_are_borne(int rate, int most)
    {
        GoUp();
        Client.setErrCheckRate(rate);
        int answers = 0;
        Posts.Spoil = _ =>
        {
            answers++;
            // A well-formed block whose result carries no data: its length 6 is 2 bytes of code
            // and 4 of a zero count.
            return Server.Make(static to => ServerFrame.CloseBlock(to.U32(6).U16(FS_RESULT_SENDDATA).I32(0), 4));
        };
        Until(() => Client.getState() != IRMQ_STATE_UP);
        // The connection bears the given number and ends with the next, hence one more.
        Assert.Equal((ERROR_REASON.ERROR_COUNT_OVER, most + 1), (Client.getErrorReason(), answers));
    }

    /// <summary>What an answer counts, and how many of them end the connection.</summary>
    [Theory]
    [InlineData("", 3)]
    [InlineData("3c68746d6c3e6e6f3c2f68746d6c3e", 3)]
    [InlineData("000000020000ffff", 8)]
    public void Answers_that_are_none_end_the_connection(string answer, int most)
    {
        GoUp();
        int answers = 0;
        Posts.Spoil = _ =>
        {
            answers++;
            return Convert.FromHexString(answer);
        };
        Until(() => Client.getState() != IRMQ_STATE_UP);
        // Here the number includes the answer that ends the connection, unlike with the empty
        // answers above.
        Assert.Equal((IRMQ_STATE_CONNECTDOWN, ERROR_REASON.CHECK_ERROR_COUNT1, most), (Client.getState(), Client.getErrorReason(), answers));
    }

    [Fact]
    public void Without_a_network_the_connection_ends_at_once()
    {
        GoUp();
        Reachability? before = Device.FixedReachability;
        Device.FixedReachability = Reachability.None;
        Step(101, gameWrites: false);
        // Put back before the assertion, because the setting belongs to Device and would otherwise
        // reach other tests if the assertion failed.
        Device.FixedReachability = before;
        Assert.Equal((IRMQ_STATE_CONNECTDOWN, ERROR_REASON.CHECK_ERROR_COUNT2), (Client.getState(), Client.getErrorReason()));
    }

    [Fact]
    public void A_request_that_stands_still_for_90_seconds_ends_the_connection()
    {
        GoUp();
        using var held = new ManualResetEventSlim();
        // Blocks the server's loop inside the request, so no answer goes out until held is set at
        // the end.
        Server.Script = _ =>
        {
            held.Wait();
            return true;
        };
        // Emptied so that the wait below ends with a request that is really being held, not with
        // an older one.
        Server.Requests.Clear();
        Until(() => !Server.Requests.IsEmpty);
        Clock.Pass(90);
        // 90 seconds exactly are still allowed. The state is read right after the clock moves,
        // with no frame between.
        Assert.Equal(IRMQ_STATE_UP, Client.getState());
        Clock.Pass(0.001);
        Assert.Equal(IRMQ_STATE_CONNECTDOWN30, Client.getState());
        held.Set();
    }

    [Fact]
    public void Nobody_at_the_address()
    {
        Server.Dispose();
        Connect();
        Until(IRMQ_STATE_CONNECTFAIL);
        // With the listener closed each attempt fails, and the eighth error ends it.
        Assert.Equal((ERROR_REASON.CHECK_ERROR_COUNT1, 8), (Client.getErrorReason(), Client.getErrCount()));
    }

    [Fact]
    public void A_game_server_that_does_not_answer_is_awaited_for_30_seconds_and_then_for_60()
    {
        // Accepts the login but says nothing of the game server, and leaves later questions
        // without news, so the client stays connecting until its own limit.
        Server.Script = request =>
        {
            if (request.NetType == C2W_TCP_CMD_LOGIN)
            {
                request.Line.Send(Server.Make(static to => ServerReply.Login(to, FS_LOGIN_STATE_RESESSION, 0, FrontServer.SessionKey)));
            }
            return true;
        };
        // The longer wait outlasts Restart: the first attempt gets 30 seconds, the following ones
        // 60. Here the limit itself already counts as too late.
        foreach (int seconds in new[] { 30, 60, 60 })
        {
            Server.Requests.Clear();
            Connect();
            // More than one from the login on means that the client has gone past the login and is
            // asking, so the wait for the game server has begun.
            Until(() => Server.Requests.SkipWhile(static r => r.NetType != C2W_TCP_CMD_LOGIN).Count() > 1); // a question of the last round may come late
            Clock.Pass(seconds - 0.001);
            Frame();
            Assert.Equal(IRMQ_STATE_CONNECTING, Client.getState());
            Clock.Pass(0.001);
            Frame();
            Assert.Equal((IRMQ_STATE_CONNECTFAIL, ERROR_REASON.CONNECT_GS_WAIT1), (Client.getState(), Client.getErrorReason()));
            Restart();
        }
    }

    /// <summary>Messages of the game that have reached the server.</summary>
    private List<byte[]> Sent => [.. Server.Requests.Select(static r => r.Frames).Where(static f => f.Length > 0)];

    /// <summary>
    /// Runs frames without moving the clock. With gameWrites the send wait is cleared in each
    /// frame, as by a game that keeps writing.
    /// </summary>
    private void Step(int frames, bool gameWrites)
    {
        for (int i = 0; i < frames; i++)
        {
            Client.run();
            Client.proceed();
            if (gameWrites)
            {
                Client.sendWaitClear();
            }
            if (i % 10 == 0)
            {
                Thread.Sleep(1); // for the server
            }
        }
    }
}
