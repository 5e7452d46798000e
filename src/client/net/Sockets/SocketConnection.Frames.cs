/*
 * Collects an outgoing message in m_oneSendBuff and hands it to the engine in one piece, and
 * serves reads from m_gameProtocolBuff. A caller goes through writeBegin, the typed writes and
 * writeEnd, which all need the write mode to be on. One refused write sets _incomplete, and End
 * then drops the whole message. In the other direction recvProceed, run by proceed, has the engine
 * fill the ring that readInt32 and readData empty.
 */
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
    /// <summary>
    /// The finished message as one flat block: the ring may wrap, and the engine takes an array.
    /// </summary>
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
        string? refusal = !Engine.m_writeOkMode ? "[writeBeginCheck]書き込みは許可されていません"
            : m_writing ? "[writeBeginCheck]書き込み中にさらに書き込みを呼び出しました"
            : Engine.isSuspendNetwork() ? "[writeBeginCheck]IRMQ suspend中."
            : isInterruptedIO() ? "[writeBeginCheck]割り込みにより切断されています"
            : null;
        return refusal is null || Refuse(refusal);
    }

    public bool writeBegin()
    {
        if (!writeBeginCheck())
        {
            return false;
        }
        // A message that End refused or dropped leaves its bytes here; they would go out in front
        // of the new one.
        m_oneSendBuff.cleanup();
        (m_writing, _incomplete) = (true, false);
        return true;
    }

    public bool writeInt64(long v)
    {
        Span<byte> bytes = stackalloc byte[8];
        BinaryPrimitives.WriteInt64BigEndian(bytes, v);
        return Write(bytes, "[writeInt64]書き込みは許可されていません", "[writeInt64]まずはwriteBeginを呼び出してください");
    }

    public bool writeInt32(int v)
    {
        Span<byte> bytes = stackalloc byte[4];
        BinaryPrimitives.WriteInt32BigEndian(bytes, v);
        return Write(bytes, "[writeInt32]書き込みは許可されていません", "[writeInt32]まずはwriteBeginを呼び出してください");
    }

    /// <summary>
    /// Sends the low 16 bits, high byte first: 0x12345 goes out as 23 45.
    /// </summary>
    public bool writeInt16(int v) => Write([unchecked((byte)(v >> 8)), unchecked((byte)v)],
        "[writeInt16]書き込みは許可されていません", "[writeInt16]まずはwriteBeginを呼び出してください");

    public bool writeInt8(int v) => writeByte(unchecked((byte)v));

    public bool writeByte(byte v) => Write([v], "[writeByte]書き込みは許可されていません", "[writeByte]まずはwriteBeginを呼び出してください");

    public bool writeData(byte[] data, int size)
    {
        if (size > data.Length)
        {
            // Write is not reached on this path, so the gap is marked here; otherwise End would
            // send the message without this field.
            _incomplete = true;
            return Refuse($"[writeData]RMQWebSocket.writeData: {size} bytes of {data.Length}");
        }
        return WriteData(data.AsSpan(0, Math.Max(size, 0)));
    }

    public bool writeString32(string text)
    {
        // The prefix counts UTF-8 bytes, not characters: "é" is one character and gives 2.
        int count = Encoding.UTF8.GetByteCount(text);
        if (!writeInt32(count))
        {
            return false;
        }
        Span<byte> bytes = count <= 1024 ? stackalloc byte[count] : new byte[count];
        Encoding.UTF8.GetBytes(text, bytes);
        return WriteData(bytes);
    }

    public virtual bool writeEnd() => End();

    public bool readBegin() => m_gameProtocolBuff.stackSize() > 0;

    /// <summary>
    /// With fewer than four bytes it gives RingBuff.None and leaves them in the ring.
    /// </summary>
    public int readInt32() => m_gameProtocolBuff.readInt32();

    public int readData(byte[] data, int size)
    {
        if (size <= data.Length)
        {
            return m_gameProtocolBuff.read(data, size);
        }
        Refuse($"[readData]RMQWebSocket.readData: {size} bytes into {data.Length}");
        return 0;
    }

    public bool readEnd() => true;

    private bool WriteData(ReadOnlySpan<byte> bytes) =>
        Write(bytes, "[writeData]書き込みは許可されていません", "[writeData]まずはwriteBeginを呼び出してください");

    /// <param name="forbidden">For the log, when nothing may be written.</param>
    /// <param name="notBegun">For the log, when no message is open.</param>
    private bool Write(ReadOnlySpan<byte> bytes, string forbidden, string notBegun)
    {
        // Storing comes last, so bytes enter the ring only in write mode and with a message open.
        string? refusal = !isWriteOk() ? forbidden
            : !m_writing ? notBegun
            : !m_oneSendBuff.write(bytes) ? "[writeData]データ量が多すぎ、あふれました。"
            : null;
        // Stays set until the next writeBegin: with 3 bytes free an int32 is refused, and a single
        // byte that still fits afterwards does not make the message whole.
        _incomplete |= refusal is not null;
        return refusal is null || Refuse(refusal);
    }

    private bool End()
    {
        string? refusal = !Engine.m_writeOkMode ? "[writeEnd]書き込みは許可されていません"
            : !m_writing ? "[writeEnd]writemodeがoffです。writeEnd()できません"
            : null;
        if (refusal is not null)
        {
            return Refuse(refusal);
        }
        // Closed before the checks below, so a message that fails them cannot block the next
        // writeBegin.
        m_writing = false;
        if (_incomplete)
        {
            return false; // told when it happened
        }
        int size = m_oneSendBuff.stackSize();
        if (Engine.sendFreeSize() < size)
        {
            return Refuse("[writeEnd]送信バッファが足りません");
        }
        if (_closed.Length < size)
        {
            // Sized for a full ring, so later messages reuse it until initialize sets a larger
            // one.
            _closed = new byte[m_oneSendBuff.size()];
        }
        m_oneSendBuff.read(_closed, size);
        return size == 0 || Engine.writeData(_closed, size);
    }

    protected bool Refuse(string why)
    {
        m_thread?.Report?.LogError(why);
        return false;
    }

    /// <summary>What finds no room now waits in the engine.</summary>
    private void recvProceed()
    {
        // The second condition still lets bytes through when the engine's state is no longer up
        // but its up state is UPST_CONNECTED.
        if (Engine.getState() == SocketEngine.THREADST_SESSION_UP || Engine.getUpState() == UPST_CONNECTED)
        {
            Engine.readData(m_gameProtocolBuff, Engine.stackSize());
        }
    }
}
