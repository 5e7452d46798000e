using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Net.WebSockets;
using Wire;
using static Wire.FrontServerCodes;

namespace ClientTests;

/// <summary>A front server on this machine. By itself it lets everybody in and answers heartbeats; a test says where it shall not.</summary>
public sealed class FrontServer : IDisposable
{
    public static readonly byte[] SessionKey = [.. Enumerable.Range(0xA0, 16).Select(static i => (byte)i)];
    public const uint SessionId = 0x11223344, Pass = 0x55667788;

    private readonly HttpListener _listener = new();
    private readonly ByteWriter _made = new();

    public FrontServer()
    {
        using var free = new TcpListener(IPAddress.Loopback, 0);
        free.Start();
        Url = $"ws://127.0.0.1:{((IPEndPoint)free.LocalEndpoint).Port}/";
        free.Stop();
        _listener.Prefixes.Add(Url.Replace("ws:", "http:"));
        _listener.Start();
        Task.Run(Accept);
    }

    public string Url { get; }

    /// <summary>What the clients have asked, in order.</summary>
    public ConcurrentQueue<Request> Requests { get; } = [];

    /// <summary>The connection that was opened last.</summary>
    public Line? Last { get; private set; }

    public int Opened { get; private set; }

    /// <summary>Answers a request instead of the server; false leaves it to that.</summary>
    public Func<Request, bool> Script { get; set; } = static _ => false;

    public byte[] Make(Action<ByteWriter> write)
    {
        lock (_made)
        {
            write(_made.Clear());
            return _made.Written.ToArray();
        }
    }

    public void Dispose()
    {
        Last?.Dispose();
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
                Opened++;
                Last = new Line(socket, (byte)Opened);
                _ = Task.Run(() => Serve(Last));
            }
        }
        catch (Exception e) when (e is HttpListenerException or ObjectDisposedException)
        {
        }
    }

    private async Task Serve(Line line)
    {
        try
        {
            line.SendRaw(line.Seed);
            while (await line.Receive() is { } request)
            {
                Requests.Enqueue(request);
                if (!Script(request))
                {
                    Answer(request);
                }
            }
        }
        catch (Exception e) when (e is WebSocketException or OperationCanceledException or ObjectDisposedException)
        {
        }
    }

    private void Answer(Request request)
    {
        if (request.NetType == C2W_TCP_CMD_LOGIN)
        {
            request.Line.Send(Make(static to =>
            {
                ServerReply.Login(to, FS_LOGIN_STATE_LOGINED, 0, SessionKey);
                ServerReply.Connected(to, SessionId, Pass); // in one message: two small ones make the system wait
            }));
        }
        else if (request.Command == FS_CMD_CONNECT_GS)
        {
            request.Line.Send(Make(static to => ServerReply.Connected(to, SessionId, Pass)));
        }
        else if (request.Code == DPOH_CLIENT_HEARTBEAT)
        {
            request.Line.Send(Make(static to => ServerReply.Nothing(to)));
        }
    }

    public sealed record Request(Line Line, int NetType, byte[] Data)
    {
        public int Command => ClientCommand.TryRead(Data, out _, out int command, out _) ? command : 0;

        /// <summary>Of the packet to the game server.</summary>
        public uint Code => Command == FS_CMD_GSSENDDATA && GamePacket.TryRead(Data.AsSpan(24), out GamePacket packet) ? packet.Code : 0;

        public byte[] Frames => GamePacket.TryRead(Data.AsSpan(24), out GamePacket packet) ? packet.Frames.ToArray() : [];
    }

    /// <summary>One connection.</summary>
    public sealed class Line(WebSocket socket, byte number) : IDisposable
    {
        private readonly MessageCodec _codec = new(MessageKeys.From([.. Enumerable.Repeat(number, 16)], KeyTexts.Development));
        private readonly ByteWriter _message = new();
        private readonly byte[] _received = new byte[100000];

        public byte[] Seed { get; } = [.. Enumerable.Repeat(number, 16)];

        public void Send(ReadOnlySpan<byte> frame)
        {
            lock (_message)
            {
                _codec.Seal(frame, _message.Clear());
                SendRaw(_message.Written.ToArray());
            }
        }

        public void SendRaw(byte[] message, WebSocketMessageType type = WebSocketMessageType.Binary) =>
            socket.SendAsync(message, type, true, CancellationToken.None).Wait();

        public async Task<Request?> Receive()
        {
            int count = 0;
            ValueWebSocketReceiveResult got;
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
            lock (_message)
            {
                return _codec.Open(_received.AsSpan(0, count), 100000, out ReadOnlySpan<byte> frame) == OpenResult.Opened
                    && ClientFrame.TryRead(frame, out int type, out ReadOnlySpan<byte> data)
                    ? new(this, type, data.ToArray())
                    : throw new WebSocketException("The client sent nonsense.");
            }
        }

        public void Close() => socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, CancellationToken.None).Wait();

        public void Dispose()
        {
            socket.Abort();
            _codec.Dispose();
        }
    }
}
