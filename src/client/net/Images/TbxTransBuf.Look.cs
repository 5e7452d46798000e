using System.Buffers.Binary;
using Wire;

namespace zq3d;

/// <summary>Reading values out of the image: <see cref="expand_tmp"/> first. A value that is not all inside the image is 0.</summary>
public sealed partial class TbxTransBuf
{
    /// <summary>Transfers are decoded into it, and all reads come from it.</summary>
    private byte[]? m_gbuf2;

    /// <summary>It equals the image.</summary>
    private bool _expanded;

    private byte[] Image => m_gbuf2 ?? throw new InvalidOperationException("expand_tmp comes first.");

    /// <summary>Makes the last good image readable.</summary>
    public void expand_tmp()
    {
        if (m_sgbuf is null || (_expanded && m_gbuf2 is not null))
        {
            return;
        }
        if (m_gbuf2?.Length != m_sgbuf.Length)
        {
            m_gbuf2 = new byte[m_sgbuf.Length];
        }
        m_sgbuf.CopyTo(m_gbuf2, 0);
        _expanded = true;
    }

    public void release_tmp()
    {
    }

    /// <summary>What was decoded becomes the image.</summary>
    public void apply_tmp()
    {
        if (m_gbuf2 is not null)
        {
            m_gbuf2.CopyTo(m_sgbuf!, 0);
            _expanded = true;
        }
    }

    /// <returns>0 to 255.</returns>
    public int gbuf_lookbyte(int ofs) => Has(ofs, 1) ? Image[ofs] : 0;

    /// <returns>0 to 65535.</returns>
    public int gbuf_lookbe2(int ofs) => Has(ofs, 2) ? BinaryPrimitives.ReadUInt16BigEndian(Image.AsSpan(ofs)) : 0;

    public int gbuf_lookbe2s(int ofs) => (short)gbuf_lookbe2(ofs);

    public int gbuf_lookbe4(int ofs) => Has(ofs, 4) ? BinaryPrimitives.ReadInt32BigEndian(Image.AsSpan(ofs)) : 0;

    public long gbuf_lookbe8(int ofs) => Has(ofs, 8) ? BinaryPrimitives.ReadInt64BigEndian(Image.AsSpan(ofs)) : 0;

    /// <param name="length">Of the place that is kept for the text. The text itself has a count of 16 bits in front.</param>
    public string gbuf_lookbe2string(int ofs, int length)
    {
        int count = ofs < Image.Length - length ? gbuf_lookbe2(ofs) : 0;
        return Has(ofs + 2, count) ? Utf8.ToText(Image.AsSpan(ofs + 2, count)) : "";
    }

    /// <summary>The bytes of a text with a count of 16 bits in front, without a copy; none when they are not all inside the image.</summary>
    public ReadOnlySpan<byte> LookText(int ofs) => gbuf_lookbe2(ofs) is var count && Has(ofs + 2, count) ? Image.AsSpan(ofs + 2, count) : [];

    [Spare]
    public bool gbuf_lookhash(int ofs, TbxHashKey16 key)
    {
        bool has = Has(ofs, TbxHashKey16.KEY_SIZE);
        if (has)
        {
            key.set_key_bin(Image, ofs);
        }
        return has;
    }

    [Spare]
    public bool gbuf_lookdata(int ofs, byte[] buf, int size)
    {
        bool has = Has(ofs, size);
        if (has)
        {
            Image.AsSpan(ofs, size).CopyTo(buf);
        }
        return has;
    }

    /// <summary>One byte a number.</summary>
    [Spare]
    public bool gbuf_lookdata(int ofs, int[] buf, int size)
    {
        bool has = Has(ofs, size);
        for (int i = 0; has && i < size; i++)
        {
            buf[i] = Image[ofs + i];
        }
        return has;
    }

    private bool Has(int ofs, int size) => ofs >= 0 && size >= 0 && ofs <= Image.Length - size;
}
