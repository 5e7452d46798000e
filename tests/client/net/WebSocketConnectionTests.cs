/*
 * Checks what is special to web sockets: how a closed socket is noticed, how a failed connect is
 * reported, and what becomes of large or malformed messages. It also runs the shared tests of
 * SocketConnectionTests over this carrier. Two tests reach past the common interface, one to the
 * client's own socket to wait for its state, one to the server's SocketLine to send unsealed
 * bytes.
 */
using System.Net.WebSockets;
using Engine;
using RMQ;
using Wire;
using Xunit;
using static RMQ.IRMQState;

namespace ClientTests;

public sealed class WebSocketConnectionTests() : SocketConnectionTests(Carrier.WebSocket)
{
    [Fact]
    public void On_a_closed_socket_the_second_message_ends_the_connection()
    {
        GoUp();
        Server.Last!.Close();
        var line = (RMQWebSocketThread)((RMQWebSocket)Client).Engine;
        // Waits until the client's own socket has seen the close; otherwise the first message
        // might still find it open.
        Assert.True(SpinWait.SpinUntil(() => line.Socket is not { State: GameSocket.ReadyState.Open }, TimeSpan.FromSeconds(10)));
        // The first message on the closed socket is accepted and forgiven; the second is fatal.
        Assert.True(Say(1, 1));
        Frame();
        Assert.Equal(IRMQ_STATE_UP, Client.getState());
        Say(1, 1);
        Frame();
        Assert.Equal((IRMQ_STATE_CONNECTFAIL, ERROR_REASON.SOCKET_CLOSED_ERR_COUNT), (Client.getState(), Client.getErrorReason()));
        Restart();
        GoUp();
    }

    [Fact]
    public void Nobody_at_the_address()
    {
        string url = $"ws://127.0.0.1:{Server.Port}/";
        Server.Dispose();
        Connect(url);
        // A refused connection is reported without any time passing on the clock. The unusable
        // address below leaves the client connecting until 8 seconds are over.
        Until(IRMQ_STATE_CONNECTFAIL);
        Assert.Equal(ERROR_REASON.CONNECT_REQ, Client.getErrorReason());
        Client.cleanup();
        FrameTime.TargetRate = 60;
        Frame();
        Connect("no address");
        Frame();
        Assert.Equal(IRMQ_STATE_CONNECTING, Client.getState());
        Clock.Pass(8);
        Until(IRMQ_STATE_SOCKETCON);
    }

    [Fact]
    public void What_was_short_on_the_way_waits_until_there_is_room_for_all_of_it()
    {
        GoUp();
        // 2.8 million bytes are sent before the test reads the first of them.
        for (int i = 0; i < 4; i++)
        {
            var frames = new ByteWriter();
            int opened = GameFrame.Open(frames, i);
            frames.Bytes(new byte[700_000]).Close(opened);
            Server.Last!.Send(Server.Make(to => ServerReply.GameData(to, frames.Written)));
        }
        byte[] got = new byte[700_000];
        for (int i = 0; i < 4; i++)
        {
            Until(Client.readBegin);
            // The length counts the 4 bytes of the number i as well, which makes 700,004. Tuple
            // items are evaluated from left to right, so the reads follow the order of the fields.
            Assert.Equal((got.Length + 4, i, got.Length), (Client.readInt32(), Client.readInt32(), Client.readData(got, got.Length)));
        }
        Assert.Equal(IRMQ_STATE_UP, Client.getState());
    }

    [Fact]
    public void Strange_messages_are_dropped_and_the_connection_goes_on()
    {
        GoUp();
        var line = (WebSocketServer.SocketLine)Server.Last!;
        // SendRaw skips the sealing, so none of these three is a message the client can open.
        line.SendRaw("hello"u8.ToArray(), WebSocketMessageType.Text);
        line.SendRaw([]);
        line.SendRaw(new byte[100]);
        // the second one is longer than what comes
        line.Send(Server.Make(static to => ServerReply.GameData(to, [0, 0, 0, 4, 0, 0, 0, 1, 0, 0, 9, 9, 5])));
        Until(Client.readBegin);
        // The second message announces 0x0909 = 2313 bytes and brings one, so readBegin stays
        // false for it while the connection stays up.
        Assert.Equal((4, 1, false, IRMQ_STATE_UP), (Client.readInt32(), Client.readInt32(), Client.readBegin(), Client.getState()));
    }
}
