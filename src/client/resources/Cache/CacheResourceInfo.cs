namespace yxMobile;

/// <summary>A resource that came out of the cache.</summary>
public sealed class CacheResourceInfo : DownloadResourceInfo
{
    /// <summary>Off: nobody minds which version it is.</summary>
    public static bool isCompareHash = true;

    /// <summary>The MD5 that the file had when it was stored; empty when nobody knows.</summary>
    private readonly string _stored = "";

    public CacheResourceInfo(byte[] data, string id, bool isAlwaysSameHash) : base(data, id) => m_isAlwaysSameHash = isAlwaysSameHash;

    /// <param name="stored">The MD5 that the file had when it was stored. A file that was changed since is an error.</param>
    public CacheResourceInfo(string id, string path, Type type, bool isAlwaysSameHash = false, string stored = "") : base(id, path, type) =>
        (m_isAlwaysSameHash, _stored) = (isAlwaysSameHash, stored);

    /// <summary>Told once, when the load is there.</summary>
    public CacheLib.LoadCallback? callback { get; set; }

    /// <summary>Whoever asks for it wants any version.</summary>
    public bool m_isAlwaysSameHash { get; }

    public override bool compareHash(byte[]? hash) => !isCompareHash || m_isAlwaysSameHash || base.compareHash(hash);

    protected override bool IsWanted(byte[]? hash) => hash is null || CacheLib.IsSameHash(_stored, Util.MD5ToStringS(hash));
}
