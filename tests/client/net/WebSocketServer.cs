/*
 * Plays the front server over web sockets for the client tests. Accept upgrades each HTTP request
 * and wraps the socket in a SocketLine, which sends its seed unsealed and is then served on a task
 * of its own. The seed and the codec's keys come from the same connection number, and later frames
 * are sealed with those keys. Send and Receive share the codec and therefore take the same lock.
 */
using System.Net;
using System.Net.WebSockets;
using Wire;

namespace ClientTests;

public sealed class WebSocketServer : FrontServer
{
    private readonly HttpListener _listener = new();

    public WebSocketServer()
    {
        _listener.Prefixes.Add($"http://127.0.0.1:{Port}/");
        _listener.Start();
        Task.Run(Accept);
    }

    public override void Dispose()
    {
        base.Dispose();
        // Makes the pending GetContextAsync throw, which ends the accept loop.
        _listener.Close();
    }

    private async Task Accept()
    {
        try
        {
            while (true)
            {
                HttpListenerContext context = await _listener.GetContextAsync();
                WebSocket socket = (await context.AcceptWebSocketAsync(null)).WebSocket;
                SocketLine line = Open(number => new SocketLine(socket, (byte)number));
                _ = Task.Run(() =>
                {
                    // Has to go out before any sealed frame, because the keys of this line are
                    // made from the seed.
                    line.SendRaw(line.Seed);
                    return Serve(line);
                });
            }
        }
        catch (Exception e) when (e is HttpListenerException or ObjectDisposedException)
        {
        }
    }

    public sealed class SocketLine(WebSocket socket, byte number) : Line
    {
        private readonly MessageCodec _codec = new(MessageKeys.From([.. Enumerable.Repeat(number, 16)], KeyTexts.Development));
        private readonly ByteWriter _message = new();
        /// <summary>
        /// Holds one whole message from the client, so 100000 bytes is the most it may have.
        /// </summary>
        private readonly byte[] _received = new byte[100000];

        public byte[] Seed { get; } = [.. Enumerable.Repeat(number, 16)];

        public override void Send(ReadOnlySpan<byte> frame)
        {
            // Keeps a test's own sends apart from the work of the serving task, which uses the
            // same codec and buffer.
            lock (_message)
            {
                _codec.Seal(frame, _message.Clear());
                SendRaw(_message.Written.ToArray());
            }
        }

        /// <summary>
        /// Blocks until the message is handed over, so that calls made one after another keep their
        /// order.
        /// </summary>
        public void SendRaw(byte[] message, WebSocketMessageType type = WebSocketMessageType.Binary) =>
            socket.SendAsync(message, type, true, CancellationToken.None).Wait();

        public override async Task<Request?> Receive()
        {
            int count = 0;
            ValueWebSocketReceiveResult got;
            // A message may come in fragments, which are laid end to end: after a first one of 300
            // bytes the next goes to position 300.
            do
            {
                got = await socket.ReceiveAsync(_received.AsMemory(count), CancellationToken.None);
                count += got.Count;
            }
            while (!got.EndOfMessage);
            if (got.MessageType == WebSocketMessageType.Close)
            {
                return null;
            }
            // Taken after the whole message is in, so that waiting for the client does not block
            // Send.
            lock (_message)
            {
                return _codec.Open(_received.AsSpan(0, count), 100000, out ReadOnlySpan<byte> frame) == OpenResult.Opened
                    && ClientFrame.TryRead(frame, out int type, out ReadOnlySpan<byte> data)
                    ? new(this, type, data.ToArray())
                    : throw new WebSocketException("The client sent nonsense.");
            }
        }

        /// <summary>
        /// Sends the close without waiting for the client's own, so the test goes on at once and
        /// can watch how the client takes it.
        /// </summary>
        public override void Close() => socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, CancellationToken.None).Wait();

        public override void Dispose()
        {
            // Drops the socket without a closing handshake and also ends a Receive that is still
            // waiting.
            socket.Abort();
            _codec.Dispose();
        }
    }
}
