using Wire;

namespace Server;

/// <summary>A client that asks by single web requests: what the world has for it waits for the next one.</summary>
internal sealed class PostLine : ILine
{
    private ByteWriter _results = new();

    /// <summary>Bytes of answers that the client is still reading.</summary>
    private int _unread;

    public bool HasRoom => _results.Length + Volatile.Read(ref _unread) < GameLine.Enough;

    public Faults Faults { get; } = new();

    public void Send(ReadOnlySpan<byte> frame) => ServerFrame.CopyResults(frame, _results);

    public void Keep()
    {
        // each of its requests may be another connection
    }

    public void Release()
    {
    }

    public void Drop() => _results.Clear();

    /// <returns>All that has waited, as one answer. Call <see cref="HasRead"/> when it is gone.</returns>
    public byte[] TakeAll()
    {
        var answer = new ByteWriter();
        if (_results.Length == 0)
        {
            ServerReply.Nothing(answer); // the client takes an answer without results for a fault
            Send(answer.Written);
            answer.Clear();
        }
        int block = ServerFrame.OpenBlock(answer);
        answer.Bytes(_results.Written);
        ServerFrame.CloseBlock(answer, block);
        _results = new(); // nobody knows whether the client asks again: a long answer's memory would stay until the session ends
        Interlocked.Add(ref _unread, answer.Length);
        return answer.Written.ToArray();
    }

    /// <summary>The client has got an answer, or will not get it any more. From any thread.</summary>
    public void HasRead(byte[] answer) => Interlocked.Add(ref _unread, -answer.Length);
}
