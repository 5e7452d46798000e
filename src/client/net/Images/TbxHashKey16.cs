using System.Buffers.Binary;

namespace zq3d;

/// <summary>A key of 16 bytes out of an image.</summary>
[Spare]
public sealed class TbxHashKey16
{
    public const int KEY_SIZE = 16;

    private const int SetFromBytes = unchecked((int)0xEE0000EE);
    private const int SetFromNumber = unchecked((int)0xBB0000BB);

    private readonly byte[] m_md5 = new byte[KEY_SIZE];

    /// <summary>0 while the key is empty.</summary>
    private int m_used;

    public TbxHashKey16(int n = 0)
    {
        BinaryPrimitives.WriteInt32LittleEndian(m_md5, n);
        m_used = n;
    }

    public TbxHashKey16(TbxHashKey16 key)
    {
        key.m_md5.CopyTo(m_md5, 0);
        m_used = key.m_used;
    }

    public int get_key_size() => KEY_SIZE;

    /// <summary>16 zeros make the key empty.</summary>
    public void set_key_bin(byte[] bytes, int ofs)
    {
        bytes.AsSpan(ofs, KEY_SIZE).CopyTo(m_md5);
        m_used = m_md5.AsSpan().ContainsAnyExcept((byte)0) ? SetFromBytes : 0;
    }

    /// <summary>Changes the first four bytes.</summary>
    public void set_int_key(int num)
    {
        BinaryPrimitives.WriteInt32BigEndian(m_md5, num);
        m_used = SetFromNumber;
    }

    public void clear()
    {
        Array.Clear(m_md5);
        m_used = 0;
    }

    public bool empty() => m_used == 0;

    public bool equals(TbxHashKey16 key) => m_md5.AsSpan().SequenceEqual(key.m_md5);

    /// <returns>The key's own bytes.</returns>
    public byte[] get_key_bin() => m_md5;

    /// <returns>False when they find no room.</returns>
    public bool get_key_bin(byte[] dst, int ofs) => ofs >= 0 && ofs <= dst.Length && m_md5.AsSpan().TryCopyTo(dst.AsSpan(ofs));

    /// <returns>32 lower-case hex digits.</returns>
    public string get_string() => Convert.ToHexStringLower(m_md5);
}
