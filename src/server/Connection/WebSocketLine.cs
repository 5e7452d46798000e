using System.IO.Compression;
using System.Net.WebSockets;
using System.Security.Cryptography;
using Wire;

namespace Server;

/// <summary>A WebSocket: its messages are enciphered with keys that come from the first one.</summary>
internal sealed class WebSocketLine(WebSocket socket, LocalWorld world, Visits.Visit visit, CancellationToken closed)
    : GameLine(world, visit, closed, given: 1)
{
    private readonly byte[] _received = new byte[MostMessage];
    private readonly ByteWriter _message = new();
    private MessageCodec? _reading, _writing;

    public override void Dispose()
    {
        _reading?.Dispose();
        _writing?.Dispose();
        socket.Dispose();
    }

    protected override async Task Begin()
    {
        byte[] seed = RandomNumberGenerator.GetBytes(MessageKeys.SeedSize);
        await socket.SendAsync(seed, WebSocketMessageType.Binary, true, CancellationToken.None).ConfigureAwait(false);
        MessageKeys keys = MessageKeys.From(seed, KeyTexts.Development);
        _reading = new(keys);
        _writing = new(keys, CompressionLevel.Fastest);
    }

    protected override async Task<bool> Read()
    {
        int count = 0;
        ValueWebSocketReceiveResult part;
        do
        {
            part = await socket.ReceiveAsync(_received.AsMemory(count), CancellationToken.None).ConfigureAwait(false);
            count += part.Count;
        }
        while (!part.EndOfMessage && count < _received.Length);
        if (part.MessageType == WebSocketMessageType.Close)
        {
            await socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, CancellationToken.None).ConfigureAwait(false);
            return false;
        }
        if (part.EndOfMessage && (part.MessageType != WebSocketMessageType.Binary || Open(_received.AsSpan(0, count))))
        {
            return true;
        }
        World.Note("A damaged message ends its connection.");
        Drop();
        return false;
    }

    protected override ValueTask Write(ReadOnlyMemory<byte> frame, Damage? damage)
    {
        _writing!.Seal(frame.Span, _message.Clear());
        ReadOnlyMemory<byte> message = _message.Memory; // the next one is written when this one is sent
        if (damage == Damage.Signature)
        {
            byte[] damaged = message.ToArray();
            damaged[^1] ^= 1;
            message = damaged;
        }
        return socket.SendAsync(message, WebSocketMessageType.Binary, true, CancellationToken.None);
    }

    protected override void Cut() => socket.Abort();

    private bool Open(ReadOnlySpan<byte> message) => _reading!.Open(message, MostMessage, out ReadOnlySpan<byte> frame) switch
    {
        OpenResult.Refused => true, // it says nothing about the sender
        OpenResult.Opened => Take(frame),
        _ => false,
    };
}
