using System.Buffers;
using System.Diagnostics.CodeAnalysis;
using System.Net.WebSockets;

namespace RMQ;

/// <summary>A WebSocket that works on threads of its own; the main thread asks it each frame what has arrived.</summary>
public sealed class GameSocket : IDisposable
{
    /// <summary>What a peer that sends faster than the game reads can make us hold.</summary>
    private const int MostWaiting = 16 << 20;
    private const int LeastBuffer = 4096;

    /// <summary>For opening and the first message that is no text.</summary>
    private static readonly TimeSpan s_openingLimit = TimeSpan.FromSeconds(30);
    private static readonly TimeSpan s_closingLimit = TimeSpan.FromSeconds(2);
    private static readonly TimeSpan s_fullPause = TimeSpan.FromMilliseconds(10);

    private static readonly HttpMessageInvoker s_opener = new(new SocketsHttpHandler
    {
        UseCookies = false,
        ConnectCallback = tbx.OwnServers.Connect,
        Proxy = new OutsideProxy(),
    });

    [SuppressMessage("Usage", "CA2213", Justification = "The workers may still ask it. Cancelled, it holds nothing to free.")]
    private readonly CancellationTokenSource _cancel = new(s_openingLimit);
    private readonly ClientWebSocket _socket = new();
    private readonly Queue<SocketMessage> _received = new();
    private readonly Queue<SocketMessage> _outgoing = new();
    private readonly int _longest;
    private readonly Action _sent;
    private int _waiting;
    private volatile int _given, _arrived;
    private bool _sending;
    private volatile bool _ended;

    /// <param name="longest">Bytes of a message. After a longer one nothing more is received.</param>
    /// <param name="sent">Called on any thread when a message has gone out or was lost.</param>
    public GameSocket(string url, int longest, Action sent)
    {
        (_longest, _sent) = (longest, sent);
        // It pings by itself, so that nobody on the way takes the line for dead.
        _socket.Options.KeepAliveInterval = TimeSpan.FromSeconds(10);
        _socket.Options.KeepAliveTimeout = TimeSpan.FromMinutes(5); // the game itself gives up earlier
        Uri address = new(url);
        _ = Task.Run(() => Work(address));
    }

    public enum ReadyState
    {
        Connecting, Open, Closing, Closed
    }

    public ReadyState State => _ended ? ReadyState.Closed : _socket.State switch
    {
        WebSocketState.None or WebSocketState.Connecting => ReadyState.Connecting,
        WebSocketState.Open => ReadyState.Open,
        WebSocketState.CloseSent or WebSocketState.CloseReceived => ReadyState.Closing,
        _ => ReadyState.Closed,
    };

    /// <summary>Messages that were given to <see cref="Send"/>, and messages that have arrived.</summary>
    public (int Sent, int Arrived) Traffic => (_given, _arrived);

    /// <returns>False when no message waits.</returns>
    public bool TryPeek(out int length)
    {
        lock (_received)
        {
            bool any = _received.TryPeek(out SocketMessage next);
            length = any ? next.Length : 0;
            return any;
        }
    }

    /// <returns>The caller disposes of the message.</returns>
    public bool TryTake(out SocketMessage message)
    {
        lock (_received)
        {
            bool any = _received.TryDequeue(out message);
            _waiting -= any ? message.Length : 0;
            return any;
        }
    }

    /// <summary>Messages go out one after the other.</summary>
    public void Send(ReadOnlySpan<byte> message)
    {
        byte[] bytes = ArrayPool<byte>.Shared.Rent(message.Length);
        message.CopyTo(bytes);
        lock (_outgoing)
        {
            _outgoing.Enqueue(new(bytes, message.Length, true));
            _given++;
            if (_sending)
            {
                return;
            }
            _sending = true;
        }
        _ = SendAll();
    }

    /// <summary>Says good-bye when the other side still listens.</summary>
    public void Dispose() => _ = Leave();

    private async Task Work(Uri address)
    {
        try
        {
            await _socket.ConnectAsync(address, s_opener, _cancel.Token).ConfigureAwait(false);
            await Receive().ConfigureAwait(false);
        }
        catch (Exception e)
        {
            if (!_ended)
            {
                Log.Info($"The connection to {address.Host} has ended after {Traffic} messages to and fro: {e.GetBaseException().Message}");
            }
        }
        _ended = true;
    }

    private async Task Receive()
    {
        byte[] bytes = ArrayPool<byte>.Shared.Rent(LeastBuffer);
        int count = 0;
        while (true)
        {
            ValueWebSocketReceiveResult got = await _socket.ReceiveAsync(bytes.AsMemory(count), _cancel.Token).ConfigureAwait(false);
            if (got.MessageType == WebSocketMessageType.Close)
            {
                return;
            }
            count += got.Count;
            if (count > _longest)
            {
                Log.Warning($"A message of more than {_longest} bytes: nothing more is received on this connection.");
                await Task.Delay(Timeout.Infinite, _cancel.Token).ConfigureAwait(false);
            }
            if (got.EndOfMessage)
            {
                bool isBinary = got.MessageType == WebSocketMessageType.Binary;
                if (isBinary)
                {
                    _cancel.CancelAfter(Timeout.Infinite);
                }
                await Keep(new(bytes, count, isBinary)).ConfigureAwait(false);
                (bytes, count) = (ArrayPool<byte>.Shared.Rent(LeastBuffer), 0);
            }
            else if (count == bytes.Length)
            {
                byte[] longer = ArrayPool<byte>.Shared.Rent(2 * bytes.Length);
                bytes.CopyTo(longer, 0);
                ArrayPool<byte>.Shared.Return(bytes);
                bytes = longer;
            }
        }
    }

    /// <summary>Reads no further while too much waits, so that the other side has to wait too.</summary>
    private async ValueTask Keep(SocketMessage message)
    {
        int waiting;
        lock (_received)
        {
            _received.Enqueue(message);
            _arrived++;
            waiting = _waiting += message.Length;
        }
        while (waiting > MostWaiting)
        {
            await Task.Delay(s_fullPause, _cancel.Token).ConfigureAwait(false);
            waiting = Volatile.Read(ref _waiting);
        }
    }

    private async Task SendAll()
    {
        while (true)
        {
            SocketMessage message;
            lock (_outgoing)
            {
                _sending = _outgoing.TryDequeue(out message);
                if (!_sending)
                {
                    return;
                }
            }
            try
            {
                await _socket.SendAsync(message.Memory, WebSocketMessageType.Binary, true, _cancel.Token).ConfigureAwait(false);
            }
            catch (Exception e)
            {
                Log.Info($"A message was not sent: {e.GetBaseException().Message}");
            }
            message.Dispose();
            _sent();
        }
    }

    private async Task Leave()
    {
        _ended = true;
        try
        {
            using var limit = new CancellationTokenSource(s_closingLimit);
            await _socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, limit.Token).ConfigureAwait(false);
        }
        catch (Exception)
        {
            // it was not open, or is so no longer
        }
        await _cancel.CancelAsync().ConfigureAwait(false);
        _socket.Dispose();
    }
}
