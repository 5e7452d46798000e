namespace zq3d;

/// <summary>How the model layer uses the common resource pool. It asks for many things that need not exist, so a miss is silent.</summary>
internal static class PoolLookup
{
    private static ResPool Pool => ResPool.getCommonPool();

    /// <summary>The container of a thing that is loaded or built in, with a hold.</summary>
    public static ResPool.ResourceContainer? Hold(string name, string refName) =>
        Pool.isExistsResource(ResPool.getNameOnly(name)) || BuiltIn.Has(name) ? Pool.getResourceToResourceContainer(name, refName) : null;

    /// <summary>The thing, without a hold: use or copy it at once.</summary>
    public static T? Peek<T>(string name, string refName) where T : EngineObject
    {
        ResPool.ResourceContainer? container = Hold(name, refName);
        container?.decRefCounter(refName);
        return container?.findObject(name, refName) is T thing && thing.Live() ? thing : null;
    }

    /// <summary>Takes a delivered package into the pool, with a hold, and into the cache on the device.</summary>
    /// <returns>Null when the bytes are no package.</returns>
    public static ResPool.ResourceContainer? Register(IDownloadResource data, ResPool.PoolType poolType, string refName)
    {
        string id = data.downloadID;
        if (Pool.isExistsResourceContiner(id))
        {
            return Pool.getResourceContiner(id, refName);
        }
        byte[]? bytes = data is CacheResourceInfo ? null : data.getbyte;
        string hash = bytes is null ? "" : data.getHashString();
        ResPool.ResourceContainer container = Pool.registResourceContainer(id, data, poolType, refName);
        if (container.getLoadedAssets() is null)
        {
            container.decRefCounter(refName);
            Pool.fastRelease(id);
            return null;
        }
        if (bytes is not null)
        {
            CacheLib.caching(bytes, hash, id, direct: false);
        }
        return container;
    }
}
