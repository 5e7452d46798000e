using Wire;

namespace Server;

/// <summary>A player's way into the game. It lives on for a while when its line is gone, so that the client can go on with it over a new one.</summary>
internal sealed class Session(byte[] key, SessionCreate asked)
{
    /// <summary>Bytes of game frames in one reply. The client takes no message above 1.5 MB.</summary>
    private const int MostAtOnce = 1_000_000;

    private ByteWriter _message = new(), _frames = new(), _reply = new();

    public byte[] Key { get; } = key;

    /// <summary>With what the client came.</summary>
    public SessionCreate Asked { get; } = asked;

    /// <summary>With the pass, what the client must name in each packet.</summary>
    public uint Id { get; init; }

    public uint Pass { get; init; }

    /// <summary>Null while the client is cut off.</summary>
    public ILine? Line { get; private set; }

    /// <summary>Game frames of the client that were not answered yet.</summary>
    public ReadOnlyMemory<byte> Unanswered { get; set; }

    /// <summary>Seconds without a line, or since the last web request.</summary>
    public float Lost { get; set; }

    /// <summary>Null once the account is deleted.</summary>
    public Player? Player { get; set; }

    /// <summary>The client goes on over another line, or is cut off: null. What had to wait on the old one is forgotten.</summary>
    public void MoveTo(ILine? line)
    {
        Line?.Release();
        line?.Keep();
        (Line, Unanswered) = (line, default);
    }

    /// <summary>A message whose fields fail is left out whole: behind half of one the client finds no other.</summary>
    public void Send(int id, Action<ByteWriter> body)
    {
        ByteWriter message = _message.Clear(); // the flush may replace it
        int opened = GameFrame.Open(message, id);
        body(message);
        message.Close(opened);
        if (_frames.Length + message.Length > MostAtOnce)
        {
            Flush();
        }
        _frames.Bytes(message.Written);
    }

    /// <summary>Sends all messages since the last time as one.</summary>
    public void Flush()
    {
        if (_frames.Length > 0)
        {
            Reply(to => ServerReply.GameData(to, _frames.Written));
            if (_frames.Length > Thrift.Usual)
            {
                (_message, _frames, _reply) = (new(), new(), new()); // no other message may follow, and the session stays: the memory would, too
            }
            _frames.Clear();
        }
    }

    public void Reply(Action<ByteWriter> frame)
    {
        frame(_reply.Clear());
        Line?.Send(_reply.Written);
    }
}
