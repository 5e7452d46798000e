/*
 * Plays the client's connection in memory by answering calls according to the method's name.
 * Writes gather in _open between writeBegin and writeEnd, which stores the finished message in
 * Sent. Reads look at the head of Arrived, and only readEnd removes it. Names without a case go on
 * to the base class.
 */
using System.Reflection;
using RMQ;
using Wire;

namespace ClientTests;

/// <summary>A connection that keeps what is written and hands out what a test lets arrive.</summary>
public class GameLine : GameBench.FakeConnection
{
    /// <summary>
    /// One buffer for all messages, so writeEnd must store a copy.
    /// </summary>
    private readonly ByteWriter _open = new();
    /// <summary>
    /// Counts the readInt32 calls since readBegin, because the first one is answered differently.
    /// </summary>
    private int _read;

    public bool Takes { get; set; } = true;

    /// <summary>Id and body of each message.</summary>
    public List<byte[]> Sent { get; } = [];

    /// <summary>
    /// Each entry is a four-byte big-endian id followed by the body, without a length.
    /// </summary>
    public Queue<byte[]> Arrived { get; } = [];

    public int LastId => System.Buffers.Binary.BinaryPrimitives.ReadInt32BigEndian(Sent[^1]);

    /// <summary>Body of the last message in hex.</summary>
    public string Last => Convert.ToHexString(Sent[^1].AsSpan(4)).ToLowerInvariant();

    protected override object? Invoke(MethodInfo? method, object?[]? args)
    {
        switch (method!.Name)
        {
            case "getState":
                return Answers.GetValueOrDefault("getState", IRMQState.IRMQ_STATE_UP);
            case "isWriteOk" or "writeBeginCheck" or "sendWaitTest":
                return Takes;
            case "setWriteOkMode":
                // The client can change Takes too; the call then also reaches the base class.
                Takes = (bool)args![0]!;
                break;
            case "writeBegin":
                _open.Clear();
                return Takes;
            case "writeEnd":
                // Stores the message whatever Takes says, so a refusal works only if the caller
                // heeds writeBegin.
                Sent.Add(_open.Written.ToArray());
                return true;
            case "writeInt64":
                _open.I64((long)args![0]!);
                return true;
            case "writeInt32":
                _open.I32((int)args![0]!);
                return true;
            case "writeInt16":
                // Unboxing to int needs an int parameter in the interface, although two bytes are
                // written.
                _open.U16((int)args![0]!);
                return true;
            case "writeInt8":
                _open.U8((int)args![0]!);
                return true;
            case "writeString32":
                _open.Text32((string)args![0]!);
                return true;
            case "writeData":
                _open.Bytes(((byte[])args![0]!).AsSpan(0, (int)args[1]!));
                return true;
            case "readBegin":
                _read = 0;
                return Arrived.Count > 0;
            case "readInt32":
                // First the length of id and body together, then the id: a body of 12 bytes gives
                // 16.
                return _read++ == 0 ? Arrived.Peek().Length : System.Buffers.Binary.BinaryPrimitives.ReadInt32BigEndian(Arrived.Peek());
            case "readData":
                // The caller's array must have room for the whole body, or the copy throws.
                Arrived.Peek().AsSpan(4).CopyTo((byte[])args![0]!);
                return args[1];
            case "readEnd":
                Arrived.Dequeue();
                return true;
        }
        return base.Invoke(method, args);
    }
}
