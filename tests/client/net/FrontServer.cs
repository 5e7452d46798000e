using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Net.WebSockets;
using Wire;
using static Wire.FrontServerCodes;

namespace ClientTests;

/// <summary>A front server on this machine. By itself it lets everybody in and answers heartbeats; a test says where it shall not.</summary>
public abstract class FrontServer : IDisposable
{
    public static readonly byte[] SessionKey = [.. Enumerable.Range(0xA0, 16).Select(static i => (byte)i)];
    public const uint SessionId = 0x11223344, Pass = 0x55667788;

    private readonly ByteWriter _made = new();

    protected FrontServer()
    {
        using var free = new TcpListener(IPAddress.Loopback, 0);
        free.Start();
        Port = ((IPEndPoint)free.LocalEndpoint).Port;
    }

    public int Port { get; }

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

    public virtual void Dispose()
    {
        Last?.Dispose();
        GC.SuppressFinalize(this);
    }

    protected T Open<T>(Func<int, T> make) where T : Line
    {
        Opened++;
        T line = make(Opened);
        Last = line;
        return line;
    }

    protected async Task Serve(Line line)
    {
        try
        {
            while (await line.Receive() is { } request)
            {
                Take(request);
            }
        }
        catch (Exception e) when (e is WebSocketException or OperationCanceledException or ObjectDisposedException or IOException)
        {
        }
    }

    protected void Take(Request request)
    {
        Requests.Enqueue(request);
        if (!Script(request))
        {
            Answer(request);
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
    public abstract class Line : IDisposable
    {
        /// <param name="frame">One or more server frames, or a piece of one.</param>
        public abstract void Send(ReadOnlySpan<byte> frame);

        /// <returns>Null when the client has closed it.</returns>
        public abstract Task<Request?> Receive();

        public abstract void Close();

        public abstract void Dispose();
    }
}
