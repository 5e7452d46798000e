using System.Diagnostics.CodeAnalysis;

namespace yxMobile;

/// <summary>One list of the cache, with the size of all that is in it.</summary>
internal sealed class CacheList
{
    private readonly Dictionary<string, CacheLib.CacheFileInfo> _files = [];

    /// <summary>Bytes.</summary>
    public long Total { get; private set; }

    /// <summary>It differs from the one on the disk.</summary>
    public bool IsChanged { get; set; }

    public IReadOnlyDictionary<string, CacheLib.CacheFileInfo> Files => _files;

    public CacheLib.CacheFileInfo this[string key]
    {
        set
        {
            Remove(key);
            _files[key] = value;
            Total += value.m_fileSize;
        }
    }

    public bool Has(string key) => _files.ContainsKey(key);

    public bool TryGet(string key, [NotNullWhen(true)] out CacheLib.CacheFileInfo? file) => _files.TryGetValue(key, out file);

    /// <returns>False when it was not in the list.</returns>
    public bool Remove(string key)
    {
        if (!_files.Remove(key, out CacheLib.CacheFileInfo? file))
        {
            return false;
        }
        Total -= file.m_fileSize;
        return true;
    }

    public void Clear()
    {
        _files.Clear();
        Total = 0;
    }
}
