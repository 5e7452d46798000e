namespace yxMobile;

/// <summary>What a list of the server tells of a model, a texture or a sound.</summary>
public sealed class DownloadDataInfo(int dataId, string dataName, byte[]? hash, int size)
{
    public readonly int m_dataId = dataId;

    /// <summary>The resource that is asked for.</summary>
    private readonly string m_dataName = dataName;

    /// <summary>MD5.</summary>
    public readonly byte[] m_hash = hash ?? [];

    /// <summary>Bytes; 0 when the list does not tell.</summary>
    public readonly int m_size = size;

    /// <summary>Some file can have this hash.</summary>
    public readonly bool m_isValidHash = hash.AsSpan().ContainsAnyExcept((byte)0);

    public int getDataId() => m_dataId;

    public string getDataName() => m_dataName;

    public byte[] getHash() => m_hash;
}
