/*
 * Run sends a random seed, derives the keys from it, then reads and writes side by side until the
 * connection ends. Incoming messages are opened, parsed and handed to the world's sessions.
 * Outgoing frames wait in a bounded queue, which Send fills from outside and the writer empties,
 * sealing each one. Completing that queue is what lets the writer finish, so the paths that end
 * the connection do it.
 */
using System.IO.Compression;
using System.Net.WebSockets;
using System.Security.Cryptography;
using System.Threading.Channels;
using Wire;

namespace Server;

/// <summary>One WebSocket: enciphered messages on one side, frames on the other. One thread reads, one writes.</summary>
internal sealed class GameSocket(WebSocket socket, LocalWorld world) : IDisposable
{
    /// <summary>More than the client ever sends at once.</summary>
    private const int MostMessage = 1 << 18;

    /// <summary>Who lets so many messages wait does not read any more.</summary>
    private const int MostWaiting = 1024;

    private readonly Channel<byte[]> _out = Channel.CreateBounded<byte[]>(MostWaiting);
    private readonly CancellationTokenSource _end = new();
    /// <summary>
    /// Starts at 1 because the seed bypasses Send, which counts the rest.
    /// </summary>
    private int _taken, _given = 1; // the seed comes first

    /// <summary>Messages that were dealt with, and messages that were sent or wait to be.</summary>
    public (int Taken, int Given) Traffic => (Volatile.Read(ref _taken), Volatile.Read(ref _given));

    /// <summary>Runs until either side ends it.</summary>
    public async Task Run()
    {
        world.Faults.Dropped += Drop;
        try
        {
            byte[] seed = RandomNumberGenerator.GetBytes(MessageKeys.SeedSize);
            // Goes out unsealed and before the writer starts, since the keys are derived from it.
            await socket.SendAsync(seed, WebSocketMessageType.Binary, true, _end.Token).ConfigureAwait(false);
            MessageKeys keys = MessageKeys.From(seed, KeyTexts.Development);
            Task writing = Write(keys);
            await Read(keys).ConfigureAwait(false);
            // The reader is done, so no more frames are accepted; the writer still sends those
            // already queued, and is awaited for that.
            _out.Writer.TryComplete();
            await writing.ConfigureAwait(false);
        }
        catch (Exception e) when (e is WebSocketException or OperationCanceledException or IOException)
        {
            // The other side has gone, or the world ends
        }
        catch (Exception e)
        {
            world.Note($"A fault of the world ends a connection: {e}");
        }
        finally
        {
            _out.Writer.TryComplete(); // lets the writer end, too
            // Otherwise the world's event would go on holding this socket and calling Drop on it.
            world.Faults.Dropped -= Drop;
            world.Sessions.Lose(this);
        }
    }

    /// <param name="frame">A whole server frame.</param>
    public void Send(ReadOnlySpan<byte> frame)
    {
        if (world.Faults.Silent)
        {
            return;
        }
        Interlocked.Increment(ref _given);
        // The span is valid only during this call, so the queue gets a copy. TryWrite does not
        // wait: it is false when 1024 frames are queued or the queue is completed.
        if (!_out.Writer.TryWrite(frame.ToArray()))
        {
            Drop();
        }
    }

    /// <summary>Ends it without a word.</summary>
    public void Drop()
    {
        _out.Writer.TryComplete();
        // Makes a pending receive or send fail, which brings Run to its end.
        socket.Abort();
    }

    public void Dispose()
    {
        _end.Dispose();
        socket.Dispose();
    }

    private async Task Read(MessageKeys keys)
    {
        using var codec = new MessageCodec(keys);
        byte[] message = new byte[MostMessage];
        while (true)
        {
            // One message can arrive in several parts; each is put behind the last until the end
            // mark comes or the buffer is full.
            int count = 0;
            ValueWebSocketReceiveResult part;
            do
            {
                part = await socket.ReceiveAsync(message.AsMemory(count), _end.Token).ConfigureAwait(false);
                count += part.Count;
            }
            while (!part.EndOfMessage && count < message.Length);
            if (part.MessageType == WebSocketMessageType.Close)
            {
                await socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, _end.Token).ConfigureAwait(false);
                return;
            }
            // A full buffer without the end mark means a message above 262144 bytes. Only binary
            // messages are taken; a text message is counted and otherwise ignored.
            if (!part.EndOfMessage || part.MessageType == WebSocketMessageType.Binary && !Take(codec, message.AsSpan(0, count)))
            {
                Drop();
                return;
            }
            Interlocked.Increment(ref _taken);
        }
    }

    /// <returns>False when the sender made it wrong.</returns>
    private bool Take(MessageCodec codec, ReadOnlySpan<byte> message)
    {
        OpenResult result = codec.Open(message, MostMessage, out ReadOnlySpan<byte> frame);
        if (result == OpenResult.Refused)
        {
            // The message is skipped, but the connection goes on.
            return true; // it says nothing about the sender
        }
        // Each step needs the one before: only an opened message has a frame, and only a
        // well-formed frame has a type and data for the sessions.
        bool good = result == OpenResult.Opened && ClientFrame.TryRead(frame, out int netType, out ReadOnlySpan<byte> data)
            && world.Sessions.Take(this, netType, data);
        if (!good)
        {
            world.Note("A damaged message ends its connection.");
        }
        return good;
    }

    /// <summary>
    /// Has its own codec, apart from the reader's, as both run at the same time.
    /// </summary>
    private async Task Write(MessageKeys keys)
    {
        using var codec = new MessageCodec(keys, CompressionLevel.Fastest);
        var message = new ByteWriter();
        await foreach (byte[] frame in _out.Reader.ReadAllAsync(_end.Token).ConfigureAwait(false))
        {
            // Takes one damage from the world's queue, so it hits whichever connection writes
            // next.
            Damage? damage = world.Faults.Next();
            // The frame is spoiled before sealing, so the seal itself still fits the spoiled
            // bytes.
            codec.Seal(Spoil(frame, damage), message.Clear());
            byte[] bytes = message.Written.ToArray();
            if (damage == Damage.Signature)
            {
                // Changed after sealing, so here it is the sealed message that no longer fits.
                bytes[^1] ^= 1;
            }
            await socket.SendAsync(bytes, WebSocketMessageType.Binary, true, _end.Token).ConfigureAwait(false);
        }
    }

    private static ReadOnlySpan<byte> Spoil(byte[] frame, Damage? damage)
    {
        switch (damage)
        {
            case Damage.Checksum:
                // Changing the array in place is possible because Send queued a copy.
                frame[^1] ^= 1;
                break;
            case Damage.Noise:
                // Seeded with the length, so frames of equal length become the same noise.
                new Random(frame.Length).NextBytes(frame);
                break;
            case Damage.Half:
                // Rounds down: 101 bytes leave 50.
                return frame.AsSpan(0, frame.Length / 2);
        }
        return frame;
    }
}
