namespace yxMobile;

/// <summary>Names a resource and tells what it must be.</summary>
public sealed partial class ResourceIdDataSet(string id, byte[] hash, int size, bool nocheckHash = false)
{
    public string m_id = id;

    /// <summary>MD5.</summary>
    public byte[] m_hash = hash;
    public int m_size = size;
    public bool m_nocheckHash = nocheckHash;
}
