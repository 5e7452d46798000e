/*
 * Checks login, talk in both directions, large data, a change of game server and error observers,
 * written once for each carrier: a derived class hands its carrier to the bench, which supplies
 * Client and Server. A test usually calls GoUp first, then sends with Say or through Server.Last
 * and waits with Until. Game builds the expected frames, and AssertAnswer reads one back.
 */
using RMQ;
using Wire;
using Xunit;
using static Wire.FrontServerCodes;

namespace ClientTests;

/// <summary>The ordinary life of a connection, whatever carries it.</summary>
public abstract partial class ConnectionTests(Carrier carrier) : ConnectionBench(carrier)
{
    protected static readonly byte[] s_answer = Game(0x10010, 1001);

    [Fact]
    public void The_client_gets_in_and_talks()
    {
        Assert.False(Say(1, 2));
        GoUp();
        // Takes the login out of the queue, so that the searches below see what came after it.
        Assert.True(Server.Requests.TryDequeue(out FrontServer.Request? create));
        Assert.Equal(Carrier == Carrier.Http ? 250 : 268, create.Data.Length);
        Assert.Equal("phone", SessionCreate.TryRead(create.Data)!.DeviceName);
        Assert.Equal(IRMQState.SessionType.Normal, Client.getSessionType());

        Assert.True(Say(0x10003, 7));
        Until(() => Server.Requests.Any(static r => r.Frames.Length > 0));
        Assert.Equal(Game(0x10003, 7), Server.Requests.First(static r => r.Frames.Length > 0).Frames);
        Assert.True(Statistics.m_totalSendBytes > 300);

        // Two messages in one reply must come out one by one. Until has already begun the first,
        // and after its readEnd the second can be read without another readBegin.
        Server.Last!.Send(Server.Make(to => ServerReply.GameData(to, [.. s_answer, .. s_answer])));
        Until(Client.readBegin);
        AssertAnswer();
        AssertAnswer();
        Assert.False(Client.readBegin());
        Assert.Equal("2026/05/04 3:02:01", Client.getLastRecvDate()[..10] + " 3:02:01");
    }

    [Fact]
    public void Large_data_arrives_whole()
    {
        GoUp();
        byte[] data = new byte[900000];
        // The first 400000 bytes are random and the rest stay zero, so both kinds of content pass
        // through.
        new System.Random(1).NextBytes(data.AsSpan(0, 400000));
        var frames = new ByteWriter();
        int opened = GameFrame.Open(frames, 5);
        frames.Bytes(data).Close(opened);
        Server.Last!.Send(Server.Make(to => ServerReply.GameData(to, frames.Written)));
        Until(Client.readBegin);
        byte[] got = new byte[data.Length];
        // The length in front counts the id as well: 900000 + 4.
        Assert.Equal((data.Length + 4, 5, data.Length), (Client.readInt32(), Client.readInt32(), Client.readData(got, data.Length)));
        Assert.Equal(data, got);
    }

    [Fact]
    public void The_session_moves_to_another_game_server()
    {
        GoUp();
        Client.setWriteOkMode(false);
        Until(() => ChangeGameServer(9));
        Assert.Equal(IRMQState.IRMQ_STATE_CONNECTING, Client.getState());
        Until(IRMQState.IRMQ_STATE_UP);
        FrontServer.Request asked = Server.Requests.Last(static r => r.Command == FS_CMD_CONNECT_GS);
        Assert.Equal(9, ConnectGs.TryRead(asked.Data.AsSpan(24, asked.Data.Length - 26))!.GameServer);
        Assert.True(Say(1, 1));
        // Still one opened connection: the change is asked for on the session at hand, without a
        // second login.
        Assert.Equal(1, Server.Opened);
    }

    [Fact]
    public void All_observers_hear_of_an_error()
    {
        var (first, second) = (new Observer(true), new Observer(false));
        // Without observers the result is false. With several, one true is enough, even if a later
        // one says false; adding twice counts once, null is passed over, and one removal suffices.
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

    protected static byte[] Game(int id, int number)
    {
        var to = new ByteWriter();
        int opened = GameFrame.Open(to, id);
        to.I32(number).Close(opened);
        return to.Written.ToArray();
    }

    /// <summary>
    /// Needs a message that has been begun. Length 8 is 4 for the id and 4 for the body; 1001 is
    /// 0x3E9, high byte first.
    /// </summary>
    protected void AssertAnswer()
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
