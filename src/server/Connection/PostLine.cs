using Wire;

namespace Server;

/// <summary>A client that asks by single web requests: what the world has for it waits for the next one.</summary>
internal sealed class PostLine : ILine
{
    /// <summary>Bytes of results that wait before the client's next request has to wait too.</summary>
    private const int Enough = 1 << 22;

    private readonly ByteWriter _results = new(), _answer = new();

    public bool HasRoom => _results.Length < Enough;

    public void Send(ReadOnlySpan<byte> frame) => ServerFrame.CopyResults(frame, _results);

    public void Drop() => _results.Clear();

    /// <returns>All that has waited, as one answer.</returns>
    public byte[] TakeAll()
    {
        if (_results.Length == 0)
        {
            ServerReply.Nothing(_answer.Clear()); // the client takes an answer without results for a fault
            Send(_answer.Written);
        }
        int block = ServerFrame.OpenBlock(_answer.Clear());
        _answer.Bytes(_results.Written);
        ServerFrame.CloseBlock(_answer, block);
        _results.Clear();
        return _answer.Written.ToArray();
    }
}
