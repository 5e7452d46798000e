namespace yxMobile;

/// <summary>Names a resource and tells what it must be.</summary>
public sealed class ResourceIdDataSet
{
    /// <summary>Bytes of an MD5.</summary>
    public const int HashSize = 16;

    public string m_id = "";

    /// <summary>MD5; empty or all zero when nobody knows it.</summary>
    public byte[] m_hash = [];

    /// <summary>Bytes; 0 when nobody knows.</summary>
    private int m_size;

    /// <summary>Any version will do.</summary>
    public bool m_nocheckHash;

    public ResourceIdDataSet()
    {
    }

    public ResourceIdDataSet(string id, byte[]? hash, int dataSize, bool nocheckHash = false) => init(id, hash, dataSize, nocheckHash);

    /// <param name="hash">Is kept, not copied.</param>
    public void init(string id, byte[]? hash, int dataSize, bool nocheckHash = false) =>
        (m_id, m_hash, m_size, m_nocheckHash) = (id, hash ?? [], dataSize, nocheckHash);

    public string getId() => m_id;

    public byte[] getHash() => m_hash;

    public int getSize() => m_size;

    /// <returns>32 digits; empty without a hash.</returns>
    public string getHashString() => Util.MD5ToStringS(m_hash);

    public bool emptyHash() => !m_hash.AsSpan().ContainsAnyExcept((byte)0);

    public bool compareHash(byte[]? hash) => m_nocheckHash || m_hash.Length > 0 && Util.compareHash(m_hash, hash);

    [Spare]
    public bool compareHash(byte[]? hash, int ofs, int hashSize) => m_nocheckHash || m_hash.Length > 0 && Util.compareHash(m_hash, hash, ofs, hashSize);

    /// <summary>Writes into the hash that it has.</summary>
    [Spare]
    public void updateHash(byte[] data, int ofs) => data.AsSpan(ofs, m_hash.Length).CopyTo(m_hash);

    public void updateDataSize(int size) => m_size = size;

    /// <summary>With a hash of its own.</summary>
    public void copyData(ResourceIdDataSet src) => init(src.m_id, [.. src.m_hash], src.m_size, src.m_nocheckHash);

    internal ResourceIdDataSet Copy() => new(m_id, [.. m_hash], m_size, m_nocheckHash);
}
