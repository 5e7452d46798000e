using System.Buffers.Binary;
using System.Text;
using static RMQ.UpState;

namespace RMQ;

/// <summary>One game message at a time is written; those that have arrived are read from a ring.</summary>
public abstract partial class SocketConnection
{
    private readonly RingBuff m_oneSendBuff = new();

    /// <summary>Game frames for the receive loop.</summary>
    private readonly RingBuff m_gameProtocolBuff = new();
    private byte[] _closed = [];

    /// <summary>A message is open.</summary>
    private bool m_writing;

    /// <summary>Part of it found no room. The server would misread the rest.</summary>
    private bool _incomplete;

    public bool isWriteOk() => m_thread?.m_writeOkMode ?? false;

    public void setWriteOkMode(bool writeOk) => Engine.m_writeOkMode = writeOk;

    public bool writeBeginCheck()
    {
        if (m_state != IRMQ_STATE_UP)
        {
            return false;
        }
        string? refusal = !Engine.m_writeOkMode ? "書き込みは許可されていません"
            : m_writing ? "書き込み中にさらに書き込みを呼び出しました"
            : Engine.isSuspendNetwork() ? "IRMQ suspend中."
            : isInterruptedIO() ? "割り込みにより切断されています"
            : null;
        return refusal is null || Refuse(nameof(writeBeginCheck), refusal);
    }

    public bool writeBegin()
    {
        if (!writeBeginCheck())
        {
            return false;
        }
        m_oneSendBuff.cleanup();
        (m_writing, _incomplete) = (true, false);
        return true;
    }

    public bool writeInt64(long v)
    {
        Span<byte> bytes = stackalloc byte[8];
        BinaryPrimitives.WriteInt64BigEndian(bytes, v);
        return Write(bytes, nameof(writeInt64));
    }

    public bool writeInt32(int v)
    {
        Span<byte> bytes = stackalloc byte[4];
        BinaryPrimitives.WriteInt32BigEndian(bytes, v);
        return Write(bytes, nameof(writeInt32));
    }

    public bool writeInt16(int v) => Write([unchecked((byte)(v >> 8)), unchecked((byte)v)], nameof(writeInt16));

    public bool writeInt8(int v) => writeByte(unchecked((byte)v));

    public bool writeByte(byte v) => Write([v], nameof(writeByte));

    public bool writeData(byte[] data, int size)
    {
        if (size > data.Length)
        {
            _incomplete = true;
            return Refuse(nameof(writeData), $"RMQWebSocket.writeData: {size} bytes of {data.Length}");
        }
        return Write(data.AsSpan(0, Math.Max(size, 0)), nameof(writeData));
    }

    public bool writeString32(string text)
    {
        int count = Encoding.UTF8.GetByteCount(text);
        if (!writeInt32(count))
        {
            return false;
        }
        Span<byte> bytes = count <= 1024 ? stackalloc byte[count] : new byte[count];
        Encoding.UTF8.GetBytes(text, bytes);
        return Write(bytes, nameof(writeData));
    }

    public virtual bool writeEnd() => End(answer: false);

    public virtual bool writeResEnd() => End(answer: true);

    public bool readBegin() => m_gameProtocolBuff.stackSize() > 0;

    public int readInt32() => m_gameProtocolBuff.readInt32();

    public int readData(byte[] data, int size)
    {
        if (size <= data.Length)
        {
            return m_gameProtocolBuff.read(data, size);
        }
        Refuse(nameof(readData), $"RMQWebSocket.readData: {size} bytes into {data.Length}");
        return 0;
    }

    public bool readEnd() => true;

    private bool Write(ReadOnlySpan<byte> bytes, string what)
    {
        string? refusal = !isWriteOk() ? "書き込みは許可されていません"
            : !m_writing ? "まずはwriteBeginを呼び出してください"
            : null;
        if (refusal is null && !m_oneSendBuff.write(bytes))
        {
            (refusal, what) = ("データ量が多すぎ、あふれました。", nameof(writeData));
        }
        _incomplete |= refusal is not null;
        return refusal is null || Refuse(what, refusal);
    }

    private bool End(bool answer)
    {
        string? refusal = !Engine.m_writeOkMode ? "書き込みは許可されていません"
            : !m_writing ? "writemodeがoffです。writeEnd()できません"
            : null;
        if (refusal is not null)
        {
            return Refuse(nameof(writeEnd), refusal);
        }
        m_writing = false;
        if (_incomplete)
        {
            return false; // told when it happened
        }
        int size = m_oneSendBuff.stackSize();
        if ((answer ? Engine.sendFreeResSize() : Engine.sendFreeSize()) < size)
        {
            return Refuse(nameof(writeEnd), "送信バッファが足りません");
        }
        if (_closed.Length < size)
        {
            _closed = new byte[m_oneSendBuff.size()];
        }
        m_oneSendBuff.read(_closed, size);
        return size == 0 || (answer ? Engine.writeResData(_closed, size) : Engine.writeData(_closed, size));
    }

    protected bool Refuse(string what, string why)
    {
        m_thread?.Report?.LogError($"[{what}]{why}");
        return false;
    }

    /// <summary>What finds no room now waits in the engine.</summary>
    private void recvProceed()
    {
        if (Engine.getState() == SocketEngine.THREADST_SESSION_UP || Engine.getUpState() == UPST_CONNECTED)
        {
            Engine.readData(m_gameProtocolBuff, Engine.stackSize());
        }
    }
}
