using System.Buffers.Binary;

namespace Wire;

/// <summary>Large status records travel as an image of bytes: once in full with its runs shortened, then only what has changed.</summary>
/// <remarks>There are two families of codes, for images of up to 65535 bytes and for wider ones.</remarks>
public static class CodedImage
{
    public const uint Magic = 0x74627566; // "tbuf"

    /// <summary>Comes before a count and a value. All other bytes stand for themselves.</summary>
    private const byte Run = 0x7F;
    private const int WorthARun = 4;

    /// <summary>Adds a whole image with its head.</summary>
    /// <param name="wide">Of the family for wide images.</param>
    public static void Write(ByteWriter to, ReadOnlySpan<byte> image, int dataId, bool wide, int frame, int request = 0)
    {
        int head = CodedImageHead.Open(to);
        for (int i = 0; i < image.Length;)
        {
            byte value = image[i];
            int same = image[i..].IndexOfAnyExcept(value);
            int count = same < 0 ? image.Length - i : same;
            if (value == Run || count >= WorthARun)
            {
                count = Math.Min(count, wide ? 0xFFFFFF : 0xFFFF);
                to.U8(Run);
                WriteNumber(to, count, wide);
                to.U8(value);
            }
            else
            {
                to.Add(count).Fill(value);
            }
            i += count;
        }
        CodedImageHead.Close(to, head, image, dataId, wide, changesOnly: false, frame, request);
    }

    /// <summary>Adds what has changed, with its head.</summary>
    /// <param name="frame">One more than that of the image before, and 1 after 65535.</param>
    public static void WriteChanges(ByteWriter to, ReadOnlySpan<byte> before, ReadOnlySpan<byte> image, int dataId, bool wide, int frame, int request = 0)
    {
        int head = CodedImageHead.Open(to);
        for (int i = 0; i < image.Length;)
        {
            i += image[i..].CommonPrefixLength(before[i..]);
            int end = i;
            for (int same = 0; end < image.Length && same < WorthARun; end++)
            {
                same = image[end] == before[end] ? same + 1 : 0;
            }
            while (end > i && image[end - 1] == before[end - 1])
            {
                end--;
            }
            if (end > i)
            {
                int count = Math.Min(end - i, wide ? 0xFFFFFF : 0xFFFF);
                WriteNumber(to, i, wide);
                WriteNumber(to, count, wide);
                to.Bytes(image.Slice(i, count));
                i += count;
            }
        }
        CodedImageHead.Close(to, head, image, dataId, wide, changesOnly: true, frame, request);
    }

    /// <returns>False when it would write behind the end of the image.</returns>
    public static bool TryExpand(ReadOnlySpan<byte> coded, Span<byte> image, bool wide)
    {
        while (coded.Length > 0)
        {
            int plain = coded.IndexOf(Run);
            plain = plain < 0 ? coded.Length : plain;
            if (plain > image.Length)
            {
                return false;
            }
            coded[..plain].CopyTo(image);
            coded = coded[plain..];
            image = image[plain..];
            if (coded.Length == 0)
            {
                break;
            }
            coded = coded[1..];
            if (!TryReadNumber(ref coded, wide, out int count) || coded.Length == 0)
            {
                break;
            }
            if (count > image.Length)
            {
                return false;
            }
            image[..count].Fill(coded[0]);
            coded = coded[1..];
            image = image[count..];
        }
        return true;
    }

    /// <returns>False when it would write behind the end of the image.</returns>
    public static bool TryChange(ReadOnlySpan<byte> coded, Span<byte> image, bool wide)
    {
        while (coded.Length > 2 && TryReadNumber(ref coded, wide, out int at) && TryReadNumber(ref coded, wide, out int count) && count <= coded.Length)
        {
            if (at > image.Length - count)
            {
                return false;
            }
            coded[..count].CopyTo(image[at..]);
            coded = coded[count..];
        }
        return true;
    }

    private static void WriteNumber(ByteWriter to, int number, bool wide)
    {
        if (number < (wide ? 254 : 255))
        {
            to.U8(number);
        }
        else if (!wide || number <= 0xFFFF)
        {
            to.U8(wide ? 254 : 255).U16(number);
        }
        else
        {
            to.U8(255).U24(number);
        }
    }

    private static bool TryReadNumber(ref ReadOnlySpan<byte> coded, bool wide, out int number)
    {
        number = coded.Length > 0 ? coded[0] : 0;
        int size = number switch { 255 => wide ? 4 : 3, 254 when wide => 3, _ => 1 };
        if (coded.Length < size)
        {
            return false;
        }
        number = size switch { 3 => BinaryPrimitives.ReadUInt16BigEndian(coded[1..]), 4 => BinaryPrimitives.ReadInt32BigEndian(coded) & 0xFFFFFF, _ => number };
        coded = coded[size..];
        return true;
    }
}
