namespace RMQ;

/// <summary>A first-in, first-out queue of bytes with a fixed size.</summary>
public sealed class RingBuff
{
    public int stackSize() => NotBuilt.Yet<int>();

    public int read(byte[] dest, int n) => NotBuilt.Yet<int>();

    public int readInt16() => NotBuilt.Yet<int>();

    public int readInt32() => NotBuilt.Yet<int>();

    public int readUByte() => NotBuilt.Yet<int>();

    public int Skip(int n) => NotBuilt.Yet<int>();
}
