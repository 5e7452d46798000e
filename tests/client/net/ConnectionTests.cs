using RMQ;
using Wire;
using Xunit;
using static Wire.FrontServerCodes;

namespace ClientTests;

/// <summary>The ordinary life of a connection.</summary>
public sealed class ConnectionTests : ConnectionBench
{
    private static readonly byte[] s_answer = Game(0x10010, 1001);

    [Fact]
    public void The_client_gets_in_and_talks()
    {
        Assert.False(Say(1, 2));
        GoUp();
        Assert.True(Server.Requests.TryDequeue(out FrontServer.Request? create));
        Assert.Equal(268, create.Data.Length);
        Assert.Equal("phone", SessionCreate.TryRead(create.Data)!.DeviceName);
        Assert.Equal(IRMQState.SessionType.Normal, Client.getSessionType());

        Assert.True(Say(0x10003, 7));
        Until(() => !Server.Requests.IsEmpty);
        Server.Requests.TryDequeue(out FrontServer.Request? login);
        Assert.Equal(Game(0x10003, 7), login!.Frames);
        Assert.True(RMQWebSocket.m_totalSendBytes > 300);

        Server.Last!.Send(Server.Make(to => ServerReply.GameData(to, [.. s_answer, .. s_answer])));
        Until(Client.readBegin);
        AssertAnswer();
        AssertAnswer();
        Assert.False(Client.readBegin());
        Assert.Equal("2026/05/04 3:02:01", Client.getLastRecvDate()[..10] + " 3:02:01");
    }

    [Fact]
    public void A_frame_may_arrive_in_pieces_cut_anywhere()
    {
        GoUp();
        byte[] frame = Server.Make(to => ServerReply.GameData(to, s_answer));
        for (int cut = 1; cut < frame.Length; cut++)
        {
            Server.Last!.Send(frame.AsSpan(0, cut));
            Server.Last!.Send(frame.AsSpan(cut));
            Until(Client.readBegin);
            AssertAnswer();
        }
    }

    [Fact]
    public void Large_data_is_deflated_and_arrives_whole()
    {
        GoUp();
        byte[] data = new byte[900000];
        new System.Random(1).NextBytes(data.AsSpan(0, 400000));
        var frames = new ByteWriter();
        int opened = GameFrame.Open(frames, 5);
        frames.Bytes(data).Close(opened);
        Server.Last!.Send(Server.Make(to => ServerReply.GameData(to, frames.Written)));
        Until(Client.readBegin);
        byte[] got = new byte[data.Length];
        Assert.Equal((data.Length + 4, 5, data.Length), (Client.readInt32(), Client.readInt32(), Client.readData(got, data.Length)));
        Assert.Equal(data, got);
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
        Until(() => Server.Requests.Count == 2);
        Thread.Sleep(20);
        Frame();
        Assert.Equal(2, Server.Requests.Count);
        Clock.Pass(1.1);
        Until(() => Server.Requests.Count == 3);
        Assert.Equal(DPOH_CLIENT_HEARTBEAT, Server.Requests.Last().Code);
        Client.setForceHeartBeat(true);
        Until(() => Server.Requests.Count == 4);
    }

    [Fact]
    public void The_session_moves_to_another_game_server()
    {
        GoUp();
        Client.setWriteOkMode(false);
        Until(() => Client.secondConnectReqWebSocket(9));
        Assert.Equal(IRMQState.IRMQ_STATE_CONNECTING, Client.getState());
        Until(IRMQState.IRMQ_STATE_UP);
        FrontServer.Request asked = Server.Requests.Last();
        Assert.Equal(9, ConnectGs.TryRead(asked.Data.AsSpan(24, asked.Data.Length - 26))!.GameServer);
        Assert.True(Say(1, 1));
        Assert.Equal(1, Server.Opened);
    }

    [Fact]
    public void An_echo_of_the_server_is_answered_and_lengthens_the_wait()
    {
        Server.Script = request =>
        {
            if (request.NetType != C2W_TCP_CMD_LOGIN)
            {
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
        Assert.False(Client.writeData(new byte[20480], 20480));
        Assert.False(Client.writeInt32(2) && Client.writeEnd());
        Until(() => Server.Requests.Count == 2);
        Assert.Equal("000000110000" + "0002c3a9fffe03" + "0000000000000004", Convert.ToHexStringLower(Server.Requests.Last().Frames));
        Assert.True(Client.writeBegin());
        Frame(); // whoever wrote it has failed
        Assert.True(Client.writeBegin() && Client.writeEnd());
        Client.setWriteOkMode(false);
        Assert.False(Client.writeBegin());
    }

    [Fact]
    public void All_observers_hear_of_an_error()
    {
        var (first, second) = (new Observer(true), new Observer(false));
        Assert.False(Client.execErrorObserver(5));
        Client.addObserver(first);
        Client.addObserver(first);
        Client.addObserver(null);
        Client.addObserver(second);
        Assert.True(Client.execErrorObserver(5));
        Client.removeObserver(first);
        Assert.False(Client.execErrorObserver(6));
        Assert.Equal([5], first.Heard);
        Assert.Equal([5, 6], second.Heard);
    }

    private static byte[] Game(int id, int number)
    {
        var to = new ByteWriter();
        int opened = GameFrame.Open(to, id);
        to.I32(number).Close(opened);
        return to.Written.ToArray();
    }

    private void AssertAnswer()
    {
        byte[] body = new byte[4];
        Assert.Equal((8, 0x10010, 4, true), (Client.readInt32(), Client.readInt32(), Client.readData(body, 4), Client.readEnd()));
        Assert.Equal([0, 0, 3, 0xE9], body);
    }

    private sealed class Observer(bool answer) : IRMQObserver
    {
        public List<int> Heard { get; } = [];

        public bool RMQStateError(int state)
        {
            Heard.Add(state);
            return answer;
        }
    }
}
