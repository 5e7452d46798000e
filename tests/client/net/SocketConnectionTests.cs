/*
 * Checks what a healthy lasting connection does, whatever its carrier: receiving frames in pieces,
 * sending heartbeats, answering echoes and writing messages. A test brings up a session, lets the
 * scripted server send frames or record requests, and steps the client with Frame or Until.
 * Received messages are read after readBegin has returned true; outgoing ones are built between
 * writeBegin and writeEnd. Derived classes pass in the carrier and so run the same tests over TCP
 * and web sockets.
 */
using RMQ;
using Wire;
using Xunit;
using static Wire.FrontServerCodes;

namespace ClientTests;

/// <summary>The ordinary life of a lasting connection.</summary>
public abstract partial class SocketConnectionTests(Carrier carrier) : ConnectionTests(carrier)
{
    [Fact]
    public void A_frame_may_arrive_in_pieces_cut_anywhere()
    {
        GoUp();
        byte[] frame = Server.Make(to => ServerReply.GameData(to, s_answer));
        // One connection serves the whole loop, so a byte lost or left over at one cut would spoil
        // the next round.
        for (int cut = 1; cut < frame.Length; cut++)
        {
            // On a web socket each piece is sealed as a message of its own; on TCP the two may
            // still arrive together.
            Server.Last!.Send(frame.AsSpan(0, cut));
            Server.Last!.Send(frame.AsSpan(cut));
            Until(Client.readBegin);
            AssertAnswer();
        }
    }

    [Fact]
    public void A_received_message_costs_the_main_thread_no_memory()
    {
        GoUp();
        byte[] frame = Server.Make(static to => ServerReply.GameData(to, Game(5, 1000))),
            large = Server.Make(static to => ServerReply.GameData(to, [.. Enumerable.Repeat(Game(5, 1000), 400).SelectMany(static b => b)]));
        byte[] room = new byte[10000];
        long used = 0;
        for (int i = 0; i < 220; i++)
        {
            Say(1, i); // carries the receipt for what came before
            Server.Last!.Send(i % 2 == 0 ? frame : large);
            for (int wait = 0; wait < 1000 && !Client.readBegin(); wait++)
            {
                Thread.Sleep(1);
                long before = GC.GetAllocatedBytesForCurrentThread();
                Frame();
                // The first 20 rounds warm up and do not count. The other 200 share the limit
                // below, about 81 bytes a round. The sleep and readBegin stay outside the
                // measurement.
                used = i < 20 ? 0 : used + GC.GetAllocatedBytesForCurrentThread() - before;
            }
            Assert.InRange(Client.readData(room, room.Length), 12, 5000);
        }
        Assert.InRange(used, 0, 16384); // 80 bytes a message would show; the collector's own counting is no finer
    }

    [Fact]
    public void A_heartbeat_goes_out_after_20_seconds_without_a_message()
    {
        GoUp();
        Clock.Pass(19);
        Say(1, 1);
        Clock.Pass(19);
        // 38 seconds have passed, but 19 since the message, which restarted the count. So the
        // message is the second request and no heartbeat has followed.
        Until(() => Server.Requests.Count == 2);
        // Real time, in which a heartbeat sent too early could still reach the server.
        Thread.Sleep(20);
        Frame();
        Assert.Equal(2, Server.Requests.Count);
        // 19 + 1.1 makes 20.1 seconds since the message.
        Clock.Pass(1.1);
        Until(() => Server.Requests.Count == 3);
        Assert.Equal(DPOH_CLIENT_HEARTBEAT, Server.Requests.Last().Code);
        Client.setForceHeartBeat(true);
        Until(() => Server.Requests.Count == 4);
    }

    [Fact]
    public void An_echo_of_the_server_is_answered_and_lengthens_the_wait()
    {
        Server.Script = request =>
        {
            if (request.NetType != C2W_TCP_CMD_LOGIN)
            {
                // An echo is left to the server. Other requests are swallowed, so the one for the
                // game server stays unanswered and the client ends up in GSWAIT.
                return request.NetType != C2W_TCP_CMD_ECHO;
            }
            request.Line.Send(Server.Make(static to => ServerReply.Login(to, FS_LOGIN_STATE_LOGINED, 0, FrontServer.SessionKey)));
            request.Line.Send(Server.Make(static to => ServerReply.Echo(to, 5)));
            return true;
        };
        Connect();
        Until(() => Server.Requests.Any(static r => r.NetType == C2W_TCP_CMD_ECHO));
        Assert.NotNull(EchoRequest.TryRead(Server.Requests.Last().Data));
        Clock.Pass(30);
        Until(IRMQState.IRMQ_STATE_GSWAIT);
        Assert.Equal(IRMQState.ERROR_REASON.CONNECT_GS_WAIT1, Client.getErrorReason());
    }

    [Fact]
    public void Only_what_fits_between_begin_and_end_is_written()
    {
        GoUp();
        Assert.False(Client.writeInt32(1));
        Assert.True(Client.writeBegin());
        Assert.False(Client.writeBegin());
        Assert.True(Client.writeString32("é") && Client.writeInt16(-2) && Client.writeInt8(3) && Client.writeInt64(4));
        Assert.True(Client.writeEnd());
        Assert.False(Client.writeEnd());
        Assert.True(Client.writeBegin() && Client.writeInt32(1));
        // 4 + 20480 bytes are too many. The failed write gives up the whole message: nothing of it
        // is sent, and the next writeBegin succeeds although no writeEnd did.
        Assert.False(Client.writeData(new byte[20480], 20480));
        Assert.False(Client.writeInt32(2) && Client.writeEnd());
        Until(() => Server.Requests.Count == 2);
        // The length 0x11 is 17: 2 zero bytes, 2 + 2 for the text and its length, 2 + 1 for the
        // small numbers and 8 for the long one.
        Assert.Equal("000000110000" + "0002c3a9fffe03" + "0000000000000004", Convert.ToHexStringLower(Server.Requests.Last().Frames));
        Assert.True(Client.writeBegin());
        Frame(); // whoever wrote it has failed
        Assert.True(Client.writeBegin() && Client.writeEnd());
        Client.setWriteOkMode(false);
        Assert.False(Client.writeBegin());
    }
}
