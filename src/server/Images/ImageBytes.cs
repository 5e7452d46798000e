using System.Buffers.Binary;
using System.Text;

namespace Server;

/// <summary>Writes values at fixed places of an image. Numbers are big-endian.</summary>
internal readonly struct ImageBytes(byte[] image, int start = 0)
{
    public ImageBytes From(int at) => new(image, start + at);

    public ImageBytes U8(int at, int value)
    {
        image[start + at] = (byte)value;
        return this;
    }

    public ImageBytes U16(int at, int value)
    {
        BinaryPrimitives.WriteUInt16BigEndian(image.AsSpan(start + at), (ushort)value);
        return this;
    }

    public ImageBytes I32(int at, int value)
    {
        BinaryPrimitives.WriteInt32BigEndian(image.AsSpan(start + at), value);
        return this;
    }

    public ImageBytes I64(int at, long value)
    {
        BinaryPrimitives.WriteInt64BigEndian(image.AsSpan(start + at), value);
        return this;
    }

    /// <param name="width">Of the field with its count of two bytes. A text that is too long is cut between letters.</param>
    public ImageBytes Text(int at, string text, int width)
    {
        Span<byte> field = image.AsSpan(start + at, width);
        Encoder utf8 = Encoding.UTF8.GetEncoder();
        utf8.Convert(text, field[2..], flush: true, out _, out int count, out _);
        BinaryPrimitives.WriteUInt16BigEndian(field, (ushort)count);
        return this;
    }
}
