using util;
using Wire;

namespace ClientTests;

/// <summary>Helps to write the bytes of a message by hand.</summary>
public static class HandWritten
{
    /// <summary>Fields behind a byte count of 32 bits.</summary>
    public static ByteWriter Counted(this ByteWriter to, Action<ByteWriter> fields)
    {
        int opened = to.Open();
        fields(to);
        return to.Close(opened);
    }

    /// <summary>Fields behind a byte count of 16 bits.</summary>
    public static ByteWriter Counted16(this ByteWriter to, Action<ByteWriter> fields)
    {
        byte[] bytes = BytesOf(fields);
        return to.U16(bytes.Length).Bytes(bytes);
    }

    /// <summary>The numbers from 1 to the last, of 32 bits each.</summary>
    public static void CountTo(this ByteWriter to, int last)
    {
        for (int number = 1; number <= last; number++)
        {
            to.I32(number);
        }
    }

    public static byte[] BytesOf(Action<ByteWriter> fields)
    {
        var to = new ByteWriter();
        fields(to);
        return to.Written.ToArray();
    }

    public static BinaryAdapter ReaderOf(Action<ByteWriter> fields)
    {
        byte[] bytes = BytesOf(fields);
        return new(bytes, 0, bytes.Length);
    }
}
