namespace yxMobile;

/// <summary>The files of zones that stay in memory between two visits, within a budget.</summary>
public sealed partial class ZoneResourceList : IResourceManagerObserver
{
    /// <summary>The request by which the zone login loads stored files ahead.</summary>
    public const int REQ_ID_ZONERESOURCELIST = 100005;

    /// <summary>Bytes in all, and bytes that are freed beyond the need when it is full.</summary>
    private const int m_maxCacheSize = 0x380000, Headroom = 0x100000;

    private readonly Dictionary<string, CacheData> m_resourceCache = [];

    /// <param name="force">Also on a device with little memory.</param>
    /// <returns>Whether it is kept.</returns>
    public bool setResourceCache(ResourceIdDataSet rds, IDownloadResource? dr, bool force)
    {
        if (!force && Util.isPoorMemoryTerminal())
        {
            return false;
        }
        if (dr is null || !rds.compareHash(dr.bytehash ?? Util.makeHash(null)))
        {
            removeResourceCache(rds.m_id);
            if (dr is null or CacheResourceInfo)
            {
                return false;
            }
        }

        // Held first: the entry that makes room may be the last holder of the same resource.
        CacheData entry = new(new(rds.m_id, dr.bytehash, dr.getbytesize, rds.m_nocheckHash), dr);
        safeResourceCacheSize(dr.getbytesize);
        removeResourceCache(rds.m_id);
        m_resourceCache[rds.m_id] = entry;
        return true;
    }

    /// <returns>Null unless this very version is here and can be used.</returns>
    public IDownloadResource? getResourceCache(ResourceIdDataSet rds) =>
        m_resourceCache.TryGetValue(rds.m_id, out CacheData? entry) && entry.isRightsData() && rds.compareHash(entry.resIds.m_hash) ? entry.dlRes : null;

    /// <summary>The cache holds it, and the list asks for no other version.</summary>
    public bool checkResourceHash(ResourceIdDataSet rds, ResourceIdDataSet[] resourceIdList, string from) =>
        !resourceIdList.Any(listed => listed.m_id == rds.m_id && !rds.compareHash(listed.m_hash)) && getResourceCache(rds) is not null;

    public void useResourceCache(string id) => m_resourceCache.GetValueOrDefault(id)?.m_tm = JavaSystem.currentTimeMillisStatic();

    public bool removeResourceCache(string id)
    {
        m_resourceCache.GetValueOrDefault(id)?.release();
        return m_resourceCache.Remove(id);
    }

    /// <param name="type">How the ids begin.</param>
    public void removeResourceCacheFromType(string type)
    {
        foreach (string id in m_resourceCache.Keys.Where(id => id.StartsWith(type, StringComparison.Ordinal)).ToArray())
        {
            removeResourceCache(id);
        }
    }

    /// <summary>
    /// Makes room for so many bytes more. Old and large entries go first, those of the present zone never: they would push each other out, and
    /// be missed at once.
    /// </summary>
    public void safeResourceCacheSize(int size)
    {
        long sum = m_resourceCache.Values.Sum(static entry => (long)entry.resIds.getSize());
        if (sum + size <= m_maxCacheSize)
        {
            return;
        }
        long target = (long)m_maxCacheSize - size - Headroom;
        List<CacheData> others = [.. m_resourceCache.Values.Where(static entry => Game.findZoneResourceIdSet(entry.resIds.m_id) is null)];
        while (others.Count > 0 && (target <= 0 || sum > target))
        {
            CacheData chosen = others.Aggregate(static (best, next) =>
                next.m_tm < best.m_tm || next.resIds.getSize() > best.resIds.getSize() ? next : best);
            sum -= chosen.resIds.getSize();
            others.Remove(chosen);
            removeResourceCache(chosen.resIds.m_id);
        }
    }

    public bool isLoadingResource(ResourceIdDataSet[]? idList, ResourceIdDataSet rds) => Named(idList, rds.m_id) is not null;

    public bool isRemovedCacheResource(List<string> removedIds, ResourceIdDataSet rds) => removedIds.Contains(rds.m_id);

    public void resourcesReady(long id, ResourceIdDataSet[] idList, IDownloadResource?[] datas)
    {
        if (id != REQ_ID_ZONERESOURCELIST)
        {
            return;
        }
        foreach ((ResourceIdDataSet rds, IDownloadResource? data) in idList.Zip(datas))
        {
            if (data is null)
            {
                continue;
            }
            string kind = rds.m_id[..Math.Min(2, rds.m_id.Length)];
            bool kept = kind == "MP" && setResourceCache(rds, data, force: false);
            if (kind is "MP" or "MM" or "MW" or "LO" or "ZD" && data is not CacheResourceInfo && data.getbyte is { } bytes)
            {
                CacheLib.caching(bytes, data.getHashString(), rds.m_id, direct: true);
            }
            if (!kept)
            {
                Resources.removeUpdateCache(rds.m_id, "ZoneResourceList.resourceReady");
            }
        }
    }

    public void requestDeleted(long id, ResourceIdDataSet[] idList)
    {
    }

    private static ResourceIdDataSet? Named(ResourceIdDataSet[]? list, string id) => list?.FirstOrDefault(entry => entry.m_id == id);

    /// <summary>One file in memory, with a hold on it.</summary>
    private sealed class CacheData
    {
        /// <summary>The last use, in milliseconds.</summary>
        public long m_tm = JavaSystem.currentTimeMillisStatic();

        public CacheData(ResourceIdDataSet ids, IDownloadResource resource)
        {
            resIds = ids;
            dlRes = resource;
            resource.incRefCounter(nameof(CacheData));
        }

        public ResourceIdDataSet resIds { get; }

        public IDownloadResource? dlRes { get; private set; }

        public bool isRightsData() => dlRes is { isAssetBundle: true, assetBundle: not null } or { isAssetBundle: false, getbyte: not null };

        public void release()
        {
            dlRes?.decRefCounter(nameof(CacheData));
            dlRes = null;
        }
    }
}
