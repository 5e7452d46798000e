using System.Net.WebSockets;
using System.Threading.Channels;
using Wire;

namespace Server;

/// <summary>Carries frames between one client and the world. One thread reads, one writes.</summary>
/// <param name="closed">Cancelled when the connection is closed, by either side. What the client had sent before can still be read.</param>
/// <param name="given">Messages that the client gets before any frame.</param>
internal abstract class GameLine(LocalWorld world, Visits.Visit visit, CancellationToken closed, int given = 0) : ILine, IDisposable
{
    /// <summary>Bytes. More than the client ever sends at once.</summary>
    public const int MostMessage = 1 << 18;

    /// <summary>Bytes that wait for the client before its next request has to wait too.</summary>
    public const int Enough = 1 << 20;

    /// <summary>Who lets so many frames wait does not read any more.</summary>
    private const int MostWaiting = 1024;

    /// <summary>Bytes. Who lets so much wait does not read either. The client's own requests never lead there, as they wait for <see cref="HasRoom"/>.</summary>
    private const int MostBytesWaiting = 1 << 24;

    /// <summary>Who takes nothing for so long, while the system's own buffers are full, does not read either.</summary>
    private static readonly TimeSpan s_patience = TimeSpan.FromSeconds(30);

    private readonly Channel<byte[]> _out = Channel.CreateBounded<byte[]>(MostWaiting);
    private int _taken, _given = given, _bytesWaiting;

    /// <summary>Messages that were dealt with, and messages that were sent or wait to be.</summary>
    public (int Taken, int Given) Traffic => (Volatile.Read(ref _taken), Volatile.Read(ref _given));

    public bool HasRoom => Volatile.Read(ref _bytesWaiting) < Enough;

    public Faults Faults { get; } = new();

    protected LocalWorld World => world;

    /// <summary>Runs until either side ends it.</summary>
    public async Task Run()
    {
        world.Faults.Dropped += Drop;
        try
        {
            await Begin().ConfigureAwait(false);
            Task writing = WriteAll();
            await ReadAll().ConfigureAwait(false);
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
            world.Faults.Dropped -= Drop;
            world.Sessions.Lose(this);
        }
    }

    public void Send(ReadOnlySpan<byte> frame)
    {
        if (world.Faults.Silent || Faults.Silent)
        {
            return;
        }
        Interlocked.Increment(ref _given);
        if (Interlocked.Add(ref _bytesWaiting, frame.Length) > MostBytesWaiting || !_out.Writer.TryWrite(frame.ToArray()))
        {
            Drop();
        }
    }

    public void Keep() => world.Visits.Mark(visit, hasPlayer: true);

    public void Release() => world.Visits.Mark(visit, hasPlayer: false);

    public void Drop()
    {
        _out.Writer.TryComplete();
        Cut();
    }

    public abstract void Dispose();

    /// <summary>What goes before all frames.</summary>
    protected virtual Task Begin() => Task.CompletedTask;

    /// <returns>False when the client has said good-bye.</returns>
    protected abstract Task<bool> Read();

    /// <param name="damage">What the frame suffers on the way.</param>
    protected abstract ValueTask Write(ReadOnlyMemory<byte> frame, Damage? damage);

    protected abstract void Cut();

    /// <returns>False when the frame is malformed.</returns>
    protected bool Take(ReadOnlySpan<byte> frame) =>
        ClientFrame.TryRead(frame, out int netType, out ReadOnlySpan<byte> data) && world.Sessions.Take(this, netType, data);

    private async Task ReadAll()
    {
        while (await Read().ConfigureAwait(false))
        {
            while (world.Sessions.AnswerNext(this) is { } pause)
            {
                if (pause > 0)
                {
                    await Task.Delay(pause, closed).ConfigureAwait(false); // who has left gets answers to the last words, but not to what has to wait
                }
            }
            Interlocked.Increment(ref _taken);
        }
    }

    private async Task WriteAll()
    {
        await foreach (byte[] frame in _out.Reader.ReadAllAsync(closed).ConfigureAwait(false))
        {
            Damage? damage = Faults.Next() ?? world.Faults.Next();
            try
            {
                await Write(Faults.Spoil(frame, damage), damage).AsTask().WaitAsync(s_patience, closed).ConfigureAwait(false);
            }
            catch (TimeoutException)
            {
                Drop();
                return;
            }
            Interlocked.Add(ref _bytesWaiting, -frame.Length);
        }
    }
}
