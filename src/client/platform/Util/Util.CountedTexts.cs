/*
 * Writes and reads UTF-8 texts that follow their own length in bytes, in byte arrays and in a
 * RingBuff. Writers return the offset behind the text, and array readers return it with the text,
 * so calls can be chained over consecutive fields. The readers differ in the width of the count
 * and share TextAt for arrays and ReadText for rings.
 */
using System.Text;
using Wire;

namespace util;

/// <summary>UTF-8 texts with their byte count in front.</summary>
public static partial class Util
{
    /// <summary>A 16-bit count, the bytes and a zero byte.</summary>
    /// <returns>The offset behind them.</returns>
    [Spare]
    public static int getByteFromTextToSZ2(byte[] dst, int ofs, string text) => getByteFromTextToSZ2(dst, ofs, Encoding.UTF8.GetBytes(text));

    [Spare]
    public static int getByteFromTextToSZ2(byte[] dst, int ofs, byte[] bytes)
    {
        // With ofs 10 and 5 bytes, the count takes 10 and 11, the text 12 to 16 and the zero 17,
        // so 18 is returned. The length must fit the 16-bit count.
        getByteFromShort(dst, ofs, bytes.Length);
        bytes.CopyTo(dst, ofs + 2);
        dst[ofs + 2 + bytes.Length] = 0;
        return ofs + 3 + bytes.Length;
    }

    /// <summary>A 32-bit count and the bytes.</summary>
    /// <returns>The offset behind them.</returns>
    [Spare]
    public static int getByteFromTextLenInt(byte[] dst, int ofs, string text) => getByteFromTextLenInt(dst, ofs, Encoding.UTF8.GetBytes(text));

    [Spare]
    public static int getByteFromTextLenInt(byte[] dst, int ofs, byte[] bytes)
    {
        getByteFromInt(dst, ofs, bytes.Length);
        bytes.CopyTo(dst, ofs + 4);
        return ofs + 4 + bytes.Length;
    }

    [Spare]
    public static string getTextFromSz2(RingBuff ring)
    {
        string text = ReadText(ring, ring.readInt16());
        // The closing zero is there for an empty text too, and leaving it unread would shift the
        // next field.
        ring.readUByte();
        return text;
    }

    [Spare]
    public static string getTextFromSz2(BinaryAdapter payload) => payload.readSz2();

    [Spare]
    public static string getTextFromIntLenStr(RingBuff ring) => ReadText(ring, ring.readInt32());

    [Spare]
    public static string getTextFromIntLenStr8(RingBuff ring) => ReadText(ring, ring.readUByte());

    [Spare]
    public static GetTextFromByteResult getTextFromByte(byte[] src, int ofs) => TextAt(src, ofs + 4, getIntFromByte(src, ofs));

    [Spare]
    public static GetTextFromByteResult getTextFromByte8(byte[] src, int ofs) => TextAt(src, ofs + 1, src[ofs]);

    /// <summary>
    /// For a count below 1 the offset returned is the one right behind the count. A count that runs
    /// past the array throws in AsSpan.
    /// </summary>
    private static GetTextFromByteResult TextAt(byte[] src, int ofs, int count) =>
        count < 1 ? new("", ofs) : new(Utf8.ToText(src.AsSpan(ofs, count)), ofs + count);

    private static string ReadText(RingBuff ring, int count)
    {
        if (count < 1)
        {
            return "";
        }
        // With a count of 100 and a stackSize() of 8, only 8 bytes are allocated and turned into
        // text.
        byte[] bytes = new byte[Math.Min(count, ring.stackSize())]; // the count comes from the other side
        ring.read(bytes, bytes.Length);
        return Utf8.ToText(bytes);
    }
}
